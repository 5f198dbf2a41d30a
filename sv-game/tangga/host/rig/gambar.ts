import { ambilSprite } from '../../aset/pemuat';
import { PALET } from '../../gaya';
import { keadaanTangga as S } from '../../keadaan';
import { type Ctx, garisi, isiJalur } from '../../seni/kanvas';
import { gambarSpriteTangga } from '../../seni/sprite';
import { opsiSprite, pudarkan } from '../lukis';
import { masukBingkai } from './letak';
import { AMBANG_NET, netDorong } from './pilih';
import type { KeadaanHost, TataRig, TitikJangkarHost } from './tipe';
import { idPose, idPoseKiri, R_BADAN_HOST as R, SKALA_RIG } from './ukuran';

// biome-ignore format: a list
const TUTUP_BERBUNYI: ReadonlySet<KeadaanHost> = new Set([
  'diam', 'jalan', 'jalanSemangat', 'berjuang', 'mundur', 'siaga', 'menangJalan', 'pegas', 'angin', 'roket', 'takut',
  'tegang', 'pusing',
]);
const BERKERINGAT: ReadonlySet<KeadaanHost> = new Set(['takut', 'tegang', 'berjuang']);

let pernahLengkap = false;

/** All three of his sheets must have come once; from then on the rig's stands for them. */
export function adaSeniHost(): boolean {
  if (!ambilSprite('host.rig.badan')) return false;
  pernahLengkap ||= !!ambilSprite(idPose('jalan')) && !!ambilSprite(idPoseKiri('jalan'));
  return pernahLengkap;
}

function gambarRig(ctx: Ctx, { bagian }: TataRig, keKiri: boolean) {
  for (const { id, x, y, sudut, balik } of bagian) {
    if (id) gambarSpriteTangga(ctx, id, x, y, opsiSprite(SKALA_RIG, sudut, balik && keKiri));
  }
}

/** The context is already mirrored when he faces left, so a left-facing picture is mirrored back. */
function gambarPose(ctx: Ctx, nama: string, keKiri: boolean) {
  if (gambarSpriteTangga(ctx, keKiri ? idPoseKiri(nama) : idPose(nama), 0, 0, opsiSprite(undefined, 0, keKiri))) return;
  gambarSpriteTangga(ctx, idPose('diam'), 0, 0);
}

/** Draws his current frame. False when there is none, or no pictures for it. */
export function gambarSeniHost(ctx: Ctx): boolean {
  const { hp } = S.vis;
  if (!hp || !adaSeniHost()) return false;
  const { jenis, tata, id } = hp.bingkai;
  ctx.save();
  masukBingkai(ctx, hp);
  if (jenis === 'rig' && tata) gambarRig(ctx, tata, hp.hadapS < 0);
  else gambarPose(ctx, id, hp.hadapS < 0);
  ctx.restore();
  return true;
}

/** A drop that has run `lewat` (0 to 1) of its way down from (x, y). */
export function gambarKeringat(ctx: Ctx, x: number, y: number, lewat: number) {
  pudarkan(ctx, 1 - lewat);
  ctx.translate(x, y + 16 * lewat);
  ctx.beginPath();
  ctx.moveTo(0, -4);
  ctx.bezierCurveTo(4.5, 1, 3, 4, 0, 4);
  ctx.bezierCurveTo(-3, 4, -4.5, 1, 0, -4);
  isiJalur(ctx, '#8FE3FF', 1.5);
  ctx.restore();
}

function warnaBusur(): string {
  if (netDorong() > AMBANG_NET) return PALET.naikTerang;
  return netDorong() < -AMBANG_NET ? '#B266FF' : PALET.tutup;
}

function gambarBusurTutup(ctx: Ctx, t: number, { kenop, sudut }: TitikJangkarHost) {
  for (let i = 0; i < 2; i++) {
    const denyut = (1.6 * t - 0.3 * i + 1) % 1;
    pudarkan(ctx, 0.65 + 0.35 * Math.sin(Math.PI * denyut));
    ctx.translate(kenop.x, kenop.y - 2);
    ctx.rotate(0.12 * Math.sin(3.1 * t) + 0.6 * sudut);
    ctx.beginPath();
    ctx.arc(0, 0, i ? 14.5 : 8, -0.78 * Math.PI, -0.22 * Math.PI);
    garisi(ctx, 5);
    garisi(ctx, 2.6, warnaBusur());
    ctx.restore();
  }
}

/** The arcs over his knob, unless something holds the lid, and his sweat. */
export function gambarTutupHost(ctx: Ctx, t: number, tertutup: boolean) {
  const { titik } = S.vis;
  if (!titik) return;
  if (!tertutup && TUTUP_BERBUNYI.has(titik.keadaan)) gambarBusurTutup(ctx, t, titik);
  if (!BERKERINGAT.has(titik.keadaan)) return;
  const { badan, f } = titik;
  for (let i = 0; i < 2; i++)
    gambarKeringat(ctx, badan.x - f * (0.95 * R + 5 * i), badan.y - 0.75 * R, (1.7 * t + 0.5 * i) % 1);
}
