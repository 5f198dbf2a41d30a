/*
 * Draws one spectator in layers: cloud, face, figure, crown, welcome ring and name label. The
 * head's position is worked out from the sprite once per figure and kept in a module variable,
 * from which the crown and the ring take their place. Options objects are reused between figures,
 * so values that vary are set again before each use. Without a sprite, a plain rounded body with
 * the face above it takes the figure's place.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Sisi } from '../../../shared/tangga/sisi';
import type { SpriteTangga } from '../../aset/atlas';
import { ambilSprite } from '../../aset/pemuat';
import { PALET } from '../../gaya';
import { potongNama } from '../../hud/teks';
import { type Ctx, garisi, isiJalur, jalurBintang, jalurKotakBulatTangga, jalurLingkaran } from '../../seni/kanvas';
import { gambarSpriteTangga, type OpsiSprite, titikSpriteTangga } from '../../seni/sprite';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { wajahPenonton } from '../avatar';

// One spectator: his team's figure, with his own face behind the hole in its head.

export const SKALA_PENONTON = 0.8;

/**
 * Only team, name and time are required. Left out, the scale is `SKALA_PENONTON`, the pose
 * 'berdiri' and the opacity 1.
 */
export interface OpsiPenonton {
  tim: Sisi;
  nama: string;
  av?: string;
  t: number;
  /** Sets his motions apart from his neighbours'. */
  fase?: number;
  k?: number;
  pose?: string;
  /** The figure's point that stands on the place; its feet otherwise. */
  jangkar?: string;
  cermin?: boolean;
  mahkota?: boolean;
  /** Seconds since he joined. */
  pop?: number;
  /** He stands on a cloud. */
  awan?: boolean;
  tanpaNama?: boolean;
  alpha?: number;
}

const GAYA_TIM = {
  naik: { awan: 'awanPijak.terang', baju: PALET.naik, cincin: '#FFE27A', label: 'rgba(11,110,138,.94)' },
  turun: { awan: 'awanPijak.ungu', baju: '#9149C8', cincin: '#E9B8FF', label: 'rgba(110,40,160,.94)' },
};
/** Seconds in which a newcomer grows to his size, and in which the ring round him fades. */
const [LAMA_MUNCUL, LAMA_SAMBUT] = [0.6, 1.1];

const idSosok = hafalkan((tim: string, pose: string) => `penonton.${tim}-${pose}`);
const namaLabel = hafalkan((nama: string) => potongNama(nama, 9), 400);

const opsiBadan: OpsiSprite = {};
const opsiAwan: OpsiSprite = { jangkar: 'pijak' };
const opsiMahkota: OpsiSprite = { jangkar: 'alasTengah' };
const opsiLabel: OpsiTeksHias = { huruf: 'teks', tebal: 0 };
/**
 * Centre of the head on the screen, filled by `gambarSosok`; the crown and the welcome are right
 * only after that.
 */
const kepala: [x: number, y: number] = [0, 0];

function gambarMahkota(ctx: Ctx, jari: number, k: number, { t, fase = 0 }: OpsiPenonton) {
  const mahkota = ambilSprite('dunia.ui.mahkota');
  if (!mahkota) return;
  // Makes the crown 30 * k wide whatever the sprite's own width: at k 0.8 a sprite 60 wide is
  // scaled by 24 / 60 = 0.4.
  opsiMahkota.skala = (30 * k) / mahkota.w;
  opsiMahkota.sudut = 0.08 * Math.sin(2 * t + fase);
  gambarSpriteTangga(ctx, mahkota, kepala[0], kepala[1] - jari, opsiMahkota);
}

/**
 * `maju` runs from 0 to 1 while the ring widens and fades. With a head radius of 20 and k 0.8, the
 * ring's radius halfway is 20 + 6 + 10.4 = 36.4.
 */
function gambarSambutan(ctx: Ctx, jari: number, k: number, maju: number, tim: Sisi) {
  ctx.save();
  ctx.globalAlpha *= 1 - maju;
  jalurLingkaran(ctx, kepala[0], kepala[1], jari + 6 + 26 * k * maju);
  garisi(ctx, 3, GAYA_TIM[tim].cincin);
  const jauh = jari + 10 + 30 * k * maju;
  for (let i = 0; i < 5; i++) {
    // 1.257 is about a fifth of a full turn, which spreads the five stars evenly; all of them turn
    // by 2 radians in the course of the effect.
    const sudut = 1.257 * i + 2 * maju;
    jalurBintang(ctx, kepala[0] + jauh * Math.cos(sudut), kepala[1] + jauh * Math.sin(sudut), 5, 0, 4);
    isiJalur(ctx, '#FFFFFF');
  }
  ctx.restore();
}

function gambarSosok(ctx: Ctx, sprite: SpriteTangga, x: number, y: number, opsi: OpsiPenonton) {
  // A missing `pop` counts as a finished welcome, so neither the growth nor the ring is drawn.
  const { k: skala = SKALA_PENONTON, pop = LAMA_SAMBUT, jangkar = 'kaki', t, fase = 0 } = opsi;
  const k = pop < LAMA_MUNCUL ? skala * (0.4 + 0.6 * EASING.outBackKuat(pop / LAMA_MUNCUL)) : skala;
  // Only the figure hops, by up to 8 * 0.8 = 6.4 pixels at the usual scale. The cloud and the
  // label are drawn at the unchanged `y`.
  const pijak = opsi.pose === 'melompat' ? y - Math.abs(Math.sin(5 * t + fase)) * 8 * skala : y;
  opsiBadan.skala = (sprite.logis ?? 1) * k;
  // A sprite that lacks the wanted anchor point stands on its feet.
  opsiBadan.jangkar = jangkar in sprite.titik ? jangkar : 'kaki';
  opsiBadan.cermin = opsi.cermin;
  titikSpriteTangga(sprite, 'kepala', x, pijak, opsiBadan, kepala);
  // The extra 2 * k lets the face reach a little under the rim of the hole, so no gap shows. A
  // head radius of 20 at scale 0.8 gives 16 + 1.6 = 17.6.
  const jari = (sprite.info.data?.kepalaR ?? 20) * opsiBadan.skala + 2 * k;
  // Has to come before the figure, whose head then frames the face.
  ctx.drawImage(wajahPenonton(opsi.nama, opsi.av), kepala[0] - jari, kepala[1] - jari, 2 * jari, 2 * jari);
  gambarSpriteTangga(ctx, sprite, x, pijak, opsiBadan);
  if (opsi.mahkota) gambarMahkota(ctx, jari, k, opsi);
  if (pop < LAMA_SAMBUT) gambarSambutan(ctx, jari, k, pop / LAMA_SAMBUT, opsi.tim);
}

function gambarCadangan(ctx: Ctx, x: number, y: number, { tim, nama, av, k = SKALA_PENONTON }: OpsiPenonton) {
  jalurKotakBulatTangga(ctx, x - 9 * k, y - 30 * k, 18 * k, 30 * k, 7 * k);
  isiJalur(ctx, GAYA_TIM[tim].baju);
  // The face ends 28 * k above the feet and the body starts at 30 * k, so the two overlap
  // slightly.
  ctx.drawImage(wajahPenonton(nama, av), x - 13 * k, y - 54 * k, 26 * k, 26 * k);
}

function gambarLabel(ctx: Ctx, x: number, y: number, { tim, nama }: OpsiPenonton) {
  const teks = namaLabel(nama);
  // A text 50 wide gets a label of 62, of which 54 may hold text. Wide names stop at 96 and have
  // 88 for the text.
  const lebar = Math.min(96, ukurTeksTangga(teks, 12, 'teks') + 12);
  jalurKotakBulatTangga(ctx, x - lebar / 2, y + 3, lebar, 17, 8.5);
  isiJalur(ctx, GAYA_TIM[tim].label);
  opsiLabel.maksW = lebar - 8;
  teksHias(ctx, teks, x, y + 11.5, 12, '#FFFFFF', opsiLabel);
}

export function gambarPenonton(ctx: Ctx, x: number, y: number, opsi: OpsiPenonton) {
  const { tim, pose = 'berdiri', k = SKALA_PENONTON, alpha = 1 } = opsi;
  // A pose without a sprite falls back to the standing one; the plain body is used only if that is
  // missing too.
  const sprite = ambilSprite(idSosok(tim, pose)) ?? ambilSprite(idSosok(tim, 'berdiri'));
  const pekat = ctx.globalAlpha;
  // Multiplied into the caller's opacity, so a fade already in force still applies; the old value
  // is put back at the end.
  ctx.globalAlpha = pekat * alpha;
  opsiAwan.sx = opsiAwan.sy = 0.85 * k;
  // Drawn first, so that the figure stands in front of its cloud.
  if (opsi.awan) gambarSpriteTangga(ctx, GAYA_TIM[tim].awan, x, y + 2, opsiAwan);
  if (sprite) gambarSosok(ctx, sprite, x, y, opsi);
  else gambarCadangan(ctx, x, y, opsi);
  if (!opsi.tanpaNama) gambarLabel(ctx, x, y, opsi);
  ctx.globalAlpha = pekat;
}
