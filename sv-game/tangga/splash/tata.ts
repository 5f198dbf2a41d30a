import { campur, EASING, halusSatu, jepitSatu } from '../../runtime/kanvas/easing';
import { jepit } from '../../shared/bersih/saring';
import type { SpriteTangga } from '../aset/atlas';
import { arahSisi } from '../hud/teks';
import { keadaanTangga as S } from '../keadaan';
import { titikJangkar } from '../seni/sprite';
import { LEBAR, TINGGI, WAKTU_MASUK_TIER, waktuTier, Y_BATAS_BAWAH } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { PAHLAWAN, type Pahlawan, type PahlawanDepan, spritePahlawan } from './pahlawan';
import { mulaiKeluar } from './tetapan';

/** Where and how a card is drawn at this moment. */
export interface TataSplash {
  /** Both null for a card that shows its lane's gift picture. */
  pahlawan: Pahlawan | null;
  sprite: SpriteTangga | null;
  /** The hero's anchor in its sprite. */
  jangkar: [x: number, y: number];
  /** Where that anchor, or the gift picture, is on the screen. */
  x: number;
  y: number;
  /** The height at rest, and the hero's scale for it. */
  tinggi: number;
  skala: number;
  /** What its motion adds: scale, tilt and opacity. */
  sk: number;
  rot: number;
  a: number;
}

/** By rank: a card's size, and the share of the screen's width by which it stands nearer its own edge. */
const TUMPUKAN_SPLASH = { skala: [1, 0.84, 0.72], geser: [0, 0.09, 0.17] };
const TINGGI_MAKS = 0.55;
const LAMA_KETUK = 0.14;
/** A gift picture's height, and how far it reaches above its position, at full size. */
const [TINGGI_GAMBAR, JANGKAU_GAMBAR] = [450, 277];
export const Y_ATAS_SPLASH = Y_BATAS_BAWAH * TINGGI;

// biome-ignore format: one line
const tata: TataSplash = { pahlawan: null, sprite: null, jangkar: [0, 0], x: 0, y: 0, tinggi: 0, skala: 1, sk: 1, rot: 0, a: 1 };

function menurutUrut(nilai: readonly number[], { urutVis }: KartuSplash): number {
  const urut = jepit(urutVis, 0, 2);
  return urut < 1 ? campur(nilai[0], nilai[1], urut) : campur(nilai[1], nilai[2], urut - 1);
}

/** From a distance to the card's own edge to an x on the screen. */
const dariTepi = ({ sisi }: KartuSplash, jarak: number) => (sisi === 'naik' ? jarak : LEBAR - jarak);

/** A hero's x, from the shares of the screen's width at which it stands alone and in a duel. */
const xPahlawan = (kartu: KartuSplash, sendiri: number, duel: number) =>
  dariTepi(kartu, LEBAR * (campur(sendiri, duel, halusSatu(kartu.duel)) - menurutUrut(TUMPUKAN_SPLASH.geser, kartu)));

const lewatKeluar = (kartu: KartuSplash) =>
  jepitSatu((kartu.t - mulaiKeluar(kartu)) / Math.max(0.05, kartu.dur - mulaiKeluar(kartu)));

export const jangkauGambar = ({ skalaTier }: KartuSplash, skala: number): number => JANGKAU_GAMBAR * skalaTier * skala;

function tataPahlawan(kartu: KartuSplash, { wajah, tepi, turun = 0 }: PahlawanDepan, sprite: SpriteTangga) {
  const lebar = sprite.w * tata.skala;
  let kiri = xPahlawan(kartu, 0.42, 0.28) - wajah[0] * tata.skala;
  if (tepi === 'kiri') kiri = Math.min(kiri, 0);
  if (tepi === 'kanan') kiri = Math.max(kiri, LEBAR - lebar);
  tata.jangkar[0] = kartu.sisi === 'naik' ? 0 : sprite.w;
  tata.jangkar[1] = sprite.h;
  tata.x = kiri + tata.jangkar[0] * tata.skala;
  tata.y = TINGGI + turun * tata.tinggi;
}

function tataSamping(kartu: KartuSplash, sprite: SpriteTangga) {
  const alas = sprite.titik.bawahTengah ? titikJangkar(sprite, 'bawahTengah') : null;
  tata.jangkar[0] = alas ? alas[0] : sprite.w / 2;
  tata.jangkar[1] = alas ? Math.min(sprite.h, alas[1] + 3) : sprite.h;
  tata.x = xPahlawan(kartu, 0.34, 0.22);
  tata.y = 1.018 * TINGGI;
}

/** `luar` is towards the card's own edge; the tilt is that of a NAIK card. */
function gerakkan(kartu: KartuSplash, luar: number, turun: number, sk: number, rot: number, a: number) {
  tata.x -= arahSisi(kartu.sisi) * luar;
  tata.y += turun;
  tata.sk = sk;
  tata.rot = arahSisi(kartu.sisi) * rot;
  tata.a = Math.min(1, a);
}

function gerakPahlawan(kartu: KartuSplash) {
  const masuk = kartu.t / WAKTU_MASUK_TIER[kartu.tier];
  const keluar = lewatKeluar(kartu);
  if (masuk < 1) {
    const sisa = 1 - EASING.outCubic(masuk);
    const skala = campur(0.55, 1, EASING.outBackKuat(masuk));
    gerakkan(kartu, 0.55 * LEBAR * sisa, 0.42 * TINGGI * sisa, skala, -0.28 * sisa, 5 * masuk);
  } else if (keluar > 0) {
    const jauh = EASING.inCubic(keluar);
    gerakkan(kartu, 0.3 * LEBAR * jauh, 0.5 * TINGGI * jauh, 1 - 0.12 * keluar, -0.12 * jauh, 1 - keluar ** 2);
  } else {
    const t = kartu.t - WAKTU_MASUK_TIER[kartu.tier];
    const lewat = (S.now - kartu.ketukT) / LAMA_KETUK;
    const ketuk = lewat >= 0 && lewat < 1 ? Math.sin(Math.PI * lewat) * (1 - lewat / 2) : 0;
    const skala = 1 + 0.016 * Math.sin(5.2 * t) + 0.06 * ketuk;
    gerakkan(kartu, 3 + 3 * Math.sin(3.1 * t), 2.5 + 2.5 * Math.sin(4.3 * t + 1), skala, 0, 1);
  }
}

/** Moves a gift picture from its place of rest, which is `jarak` from its own edge. */
function gerakGambar(kartu: KartuSplash, jarak: number) {
  const masuk = kartu.t / WAKTU_MASUK_TIER[kartu.tier];
  const keluar = lewatKeluar(kartu);
  if (masuk < 1) {
    const luar = (jarak + 0.2 * LEBAR) * (1 - halusSatu(masuk));
    const turun = (1.18 * TINGGI - tata.y) * (1 - EASING.outBack(masuk));
    gerakkan(kartu, luar, turun, campur(0.3, 1, EASING.outBackKuat(masuk)), -0.7 * (1 - masuk), 4 * masuk);
  } else if (keluar > 0) {
    const jauh = EASING.inCubic(keluar);
    const turun = (1.25 * TINGGI - tata.y) * jauh;
    gerakkan(kartu, 0.25 * LEBAR * jauh, turun, 1 - 0.25 * keluar, -0.4 * keluar, 1 - keluar ** 2);
  } else {
    const t = kartu.t - WAKTU_MASUK_TIER[kartu.tier];
    const sentak = Math.sin(Math.PI * jepitSatu((kartu.t - waktuTier(kartu.tier).lepas) / 0.28));
    const skala = (1 + 0.025 * Math.sin(11 * t)) * (1 + 0.07 * sentak);
    const miring = 0.045 * Math.sin(9 * t) + 0.14 * sentak;
    gerakkan(kartu, -5 * Math.sin(7 * t) - 18 * sentak, 6 * Math.sin(5.3 * t), skala, miring, 1);
  }
}

function posisiKartu(kartu: KartuSplash) {
  const duel = halusSatu(kartu.duel);
  const skala = menurutUrut(TUMPUKAN_SPLASH.skala, kartu) * campur(1, 0.8, duel);
  const jarak = LEBAR * campur(0.46 - menurutUrut(TUMPUKAN_SPLASH.geser, kartu), 0.3, duel);
  tata.tinggi = TINGGI_GAMBAR * kartu.skalaTier;
  tata.skala = 1;
  tata.x = dariTepi(kartu, jarak);
  tata.y = Math.max(Y_ATAS_SPLASH + jangkauGambar(kartu, skala) + 8, TINGGI - 0.75 * tata.tinggi * skala);
  gerakGambar(kartu, jarak);
  tata.sk *= skala * (1 + 0.12 * kartu.pop);
  tata.y = Math.max(tata.y, Y_ATAS_SPLASH + jangkauGambar(kartu, tata.sk));
}

/** The record is used again by the next call. */
export function tataSplash(kartu: KartuSplash): Readonly<TataSplash> {
  const pahlawan = kartu.seni ? PAHLAWAN[kartu.akey] : undefined;
  const poseA = pahlawan && spritePahlawan(pahlawan, false);
  const sprite = pahlawan && spritePahlawan(pahlawan, kartu.poseB);
  if (!pahlawan || !poseA || !sprite) {
    tata.pahlawan = tata.sprite = null;
    posisiKartu(kartu);
    return tata;
  }
  const ukuran = kartu.skalaTier * menurutUrut(TUMPUKAN_SPLASH.skala, kartu) * (1 + 0.06 * kartu.pop);
  tata.pahlawan = pahlawan;
  tata.sprite = sprite;
  tata.tinggi = TINGGI * Math.min(TINGGI_MAKS, pahlawan.tinggi * campur(1, 0.9, halusSatu(kartu.duel)) * ukuran);
  tata.skala = tata.tinggi / poseA.h;
  if (pahlawan.jenis === 'depan') tataPahlawan(kartu, pahlawan, sprite);
  else tataSamping(kartu, sprite);
  gerakPahlawan(kartu);
  return tata;
}
