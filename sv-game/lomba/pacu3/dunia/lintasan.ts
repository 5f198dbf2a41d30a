import { jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import { gambarSpanduk } from '../../../runtime/kanvas/gambar-spanduk';
import { taruhLomba } from '../../mesin/kanvas';
import { presetKualitasLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import type { PentasPacu3 } from '../pentas';
import type { PoseGapura, PoseLapis, PoseUi } from '../seni/daftar';
import { TATA_DUNIA_PACU3 } from '../seni/tata';
import { LAMA_KOMPANG_PACU3 } from '../tetapan';
import { gambarIkonUiPacu3 } from '../tokoh';
import { daftarGapuraPacu3, gambarGapuraPacu3 } from './gapura';
import { geserDuniaPacu3 } from './geser';
import { gambarAirPacu3, gambarBukitPacu3, gambarLangitPacu3, gambarTebingPacu3, gambarTepianPacu3 } from './latar';
import { gambarPelampungJalurPacu3, gambarPenandaPacu3 } from './tanda';

// The world's passes of a frame. The boats are drawn between the back one and the front one.

const PESAWAT = { W: LEBAR_PANGGUNG_LOMBA, y: 362, skala: 0.42 };
/** The zoom for each radian of tilt that keeps the stage's corners covered. */
const ZOOM_PER_MIRING = 3;
const KOMPANG = { jumlah: 6, sela: 128 };

const lapis: PoseLapis = { gx: 0 };
const gapura: PoseGapura = { x: 0, lapis: 'belakang', t: 0 };
const kompang: PoseUi = { kunci: 'kompang', skala: 0.85 };

function poseLapis(pentas: PentasPacu3): PoseLapis {
  lapis.gx = geserDuniaPacu3(pentas.keadaan);
  lapis.t = pentas.keadaan.now;
  lapis.riak = presetKualitasLomba(pentas).riak;
  return lapis;
}

/** The troupe's hand drums hop over the crowd, and ride with the bank. */
function gambarKompangTepianPacu3({ keadaan, konteks: { ctx } }: PentasPacu3) {
  const umur = keadaan.now - keadaan.vis.kompangT;
  if (umur < 0 || umur > LAMA_KOMPANG_PACU3) return;
  const geser = TATA_DUNIA_PACU3.tepian.paralaks * geserDuniaPacu3(keadaan);
  ctx.save();
  ctx.globalAlpha *= jepitSatu(umur / 0.15) * jepitSatu((LAMA_KOMPANG_PACU3 - umur) / 0.4);
  for (let i = 0; i < KOMPANG.jumlah; i++) {
    kompang.x = modulo(40 + KOMPANG.sela * i - geser, KOMPANG.jumlah * KOMPANG.sela) - 24;
    kompang.y = 376 - 12 * Math.abs(Math.sin(9 * umur + 1.7 * i));
    gambarIkonUiPacu3(ctx, kompang);
  }
  ctx.restore();
}

/** The plane with its banner makes way for the result. */
function gambarPesawat({ keadaan: { fase, faseT, hasil, now }, konteks: { ctx } }: PentasPacu3) {
  const pudar = fase === 'hasil' && hasil ? jepitSatu(faseT / 0.3) : 0;
  if (pudar >= 0.98) return;
  ctx.save();
  ctx.globalAlpha *= 1 - pudar;
  gambarSpanduk(ctx, now, PESAWAT);
  ctx.restore();
}

function gambarSemuaGapura(pentas: PentasPacu3, sisi: PoseGapura['lapis']) {
  gapura.lapis = sisi;
  gapura.t = pentas.keadaan.now;
  for (const { x, label } of daftarGapuraPacu3(pentas)) {
    gapura.x = x;
    gapura.label = label;
    gambarGapuraPacu3(pentas.konteks.ctx, gapura);
  }
}

/** Saves the context. When the camera steps back the landscape keeps its size, as it ends with the stage. */
function mulaiPemandangan({ keadaan: { cam }, konteks: { ctx } }: PentasPacu3) {
  taruhLomba(ctx, cam.fx, cam.fy, Math.max(1, (1 + ZOOM_PER_MIRING * Math.abs(cam.tilt)) / cam.zoom));
  ctx.translate(-cam.fx, -cam.fy);
}

export function gambarDuniaBelakangPacu3(pentas: PentasPacu3) {
  const { ctx } = pentas.konteks;
  const pose = poseLapis(pentas);
  mulaiPemandangan(pentas);
  gambarLangitPacu3(ctx, pose);
  gambarBukitPacu3(ctx, pose);
  gambarTepianPacu3(ctx, pose);
  gambarKompangTepianPacu3(pentas);
  gambarPesawat(pentas);
  gambarAirPacu3(ctx, pose);
  ctx.restore();
  gambarPenandaPacu3(pentas);
  gambarSemuaGapura(pentas, 'belakang');
  gambarPelampungJalurPacu3(pentas, 'mundur');
}

export function gambarDuniaDepanPacu3(pentas: PentasPacu3) {
  gambarPelampungJalurPacu3(pentas, 'maju');
  gambarSemuaGapura(pentas, 'depan');
}

export function gambarTebingDekatPacu3(pentas: PentasPacu3) {
  mulaiPemandangan(pentas);
  gambarTebingPacu3(pentas.konteks.ctx, poseLapis(pentas));
  pentas.konteks.ctx.restore();
}
