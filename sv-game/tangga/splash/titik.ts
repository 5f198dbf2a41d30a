import type { SpriteTangga } from '../aset/atlas';
import { arahSisi } from '../hud/teks';
import type { TitikGambar } from '../jalur';
import { type OpsiSprite, titikJangkar, titikSpriteTangga } from '../seni/sprite';
import type { KartuSplash } from '../tipe-visual';
import { jangkauGambar, type TataSplash, tataSplash } from './tata';

// A card's points on the screen. Whatever takes a `keluar` fills and returns it, so that a frame need not allocate.

export interface PusatSplash extends TitikGambar {
  r: number;
  a: number;
  sk: number;
}

const NAMA_PUSAT = ['massa', 'pusat'];
const NAMA_WAJAH = ['wajah'];
const NAMA_LEMPAR = ['tanganLempar', 'lepas', 'wajah'];

const opsi: OpsiSprite = {};
const diLayar: [x: number, y: number] = [0, 0];
const cadangan = [0, 0];

function keLayar(tata: Readonly<TataSplash>, sprite: SpriteTangga, titik: readonly number[], keluar: TitikGambar) {
  opsi.jangkar = tata.jangkar;
  opsi.skala = tata.skala * tata.sk;
  opsi.sudut = tata.rot;
  titikSpriteTangga(sprite, titik, tata.x, tata.y, opsi, diLayar);
  return isi(keluar, diLayar[0], diLayar[1]);
}

function isi(keluar: TitikGambar, x: number, y: number): TitikGambar {
  keluar.x = x;
  keluar.y = y;
  return keluar;
}

function titikTengah(sprite: SpriteTangga, porsiTinggi: number): readonly number[] {
  cadangan[0] = sprite.w / 2;
  cadangan[1] = sprite.h * porsiTinggi;
  return cadangan;
}

/** The first of the named points that the sprite has, else one on its middle line. */
function titikPertama(sprite: SpriteTangga, daftar: readonly string[], porsiTinggi: number): readonly number[] {
  for (const nama of daftar) if (sprite.titik[nama]) return titikJangkar(sprite, nama);
  return titikTengah(sprite, porsiTinggi);
}

/** A card's middle, with its radius, opacity and scale. */
export function pusatSplash(kartu: KartuSplash, keluar: PusatSplash = { x: 0, y: 0, r: 0, a: 0, sk: 1 }): PusatSplash {
  const tata = tataSplash(kartu);
  const { pahlawan, sprite } = tata;
  if (!sprite) isi(keluar, tata.x, tata.y);
  else if (pahlawan?.jenis === 'depan') keLayar(tata, sprite, titikTengah(sprite, 0.55), keluar);
  else keLayar(tata, sprite, titikPertama(sprite, NAMA_PUSAT, 0.5), keluar);
  keluar.sk = sprite ? 1 : tata.sk;
  keluar.r = (sprite ? 0.55 : 0.72) * tata.tinggi * keluar.sk;
  keluar.a = tata.a;
  return keluar;
}

/** The hero's face; of a gift picture, its position. */
export function titikWajah(tata: Readonly<TataSplash>, keluar: TitikGambar): TitikGambar {
  const { pahlawan, sprite } = tata;
  if (!pahlawan || !sprite) return isi(keluar, tata.x, tata.y);
  const wajah = pahlawan.jenis === 'depan' ? pahlawan.wajah : titikPertama(sprite, NAMA_WAJAH, 0.3);
  return keLayar(tata, sprite, wajah, keluar);
}

/** From where the card's prop is thrown. */
export function titikLempar(kartu: KartuSplash, keluar: TitikGambar = { x: 0, y: 0 }): TitikGambar {
  const tata = tataSplash(kartu);
  const { pahlawan, sprite } = tata;
  if (!pahlawan || !sprite) {
    return isi(keluar, tata.x + arahSisi(kartu.sisi) * 90 * tata.sk * kartu.skalaTier, tata.y - 30 * kartu.skalaTier);
  }
  const { lempar } = pahlawan;
  const ada = typeof lempar !== 'string' || sprite.titik[lempar];
  return keLayar(tata, sprite, ada ? titikJangkar(sprite, lempar) : titikPertama(sprite, NAMA_LEMPAR, 0.3), keluar);
}

/** Where a card is, for the test hooks; `atas` is its top edge. */
export function posisiSplash(kartu: KartuSplash): TitikGambar & Record<'sk' | 'a' | 'rot' | 'atas', number> {
  const lempar = titikLempar(kartu);
  const { sprite, jangkar, x, y, skala, sk, a, rot } = tataSplash(kartu);
  if (!sprite) return { x, y, sk, a, rot, atas: y - jangkauGambar(kartu, sk) };
  return {
    x: lempar.x - 90 * arahSisi(kartu.sisi),
    y: lempar.y + 30,
    sk,
    a,
    rot: 0,
    atas: y - jangkar[1] * skala * sk,
  };
}
