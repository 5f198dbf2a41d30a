/*
 * Draws the two boats with their crews, the dancer and the supporters from the state that the
 * motion code has prepared. A boat is built in layers: inner hull, bodies, outer hull, paddles,
 * then foam. Module-level records carry the pose, the hull and the current rower between the
 * functions and are overwritten for the next boat, so `gambarPerahu` has to run before the foam,
 * and the pose must be filled before the supporters are drawn.
 */
import type { Tim } from '../../../shared/tim';
import { sedangLomba } from '../../mesin/inti/keadaan';
import { taruhLomba } from '../../mesin/kanvas';
import { upacaraPialaAktifLomba } from '../../mesin/kartu/upacara';
import type { GeserPenari, KeadaanPacu3, PoseAwak } from '../keadaan';
import { WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';
import type { PoseLambung, PosePendayung } from '../seni/daftar';
import { gambarLambungPacu3, gambarPenariPacu3, gambarPendayungPacu3, gambarTanjakPacu3 } from '../tokoh';
import { poseJalurBaru, poseJalurSainganPacu3, poseJalurTuanPacu3, titikJalurTuanPacu3 } from './pose';
import { gambarPanahDorongPacu3, gambarPendukungPacu3 } from './tanda';
import { JUMLAH_KURSI_PACU3, lenturJalur, titikJalur, titikKursi } from './titik';

/**
 * Seats take these in turn by number, so a rower keeps the same tone from frame to frame.
 */
const KULIT_KURSI = ['#C68E5E', '#B07A4E', '#D9A574', '#A86F45'];
/** The seats at the bow that a net can hold. */
const KURSI_MACET = 2;
/** The dancer turns about this height. */
const PUSAT_PENARI = 45.5;
const DIAM: GeserPenari = {};

/**
 * Both boats share this record. What is drawn after a boat, such as its supporters, reads it
 * before the other boat fills it again.
 */
const letak = poseJalurBaru();
const dek = poseJalurBaru();
/** The boat that is being drawn, and one of its rowers. */
const lambung: Required<PoseLambung> = { tim: 'maju', lapis: 'dalam', lentur: 0, t: 0, laju: 0 };
/**
 * Refilled for each seat just before it is drawn; nothing may keep a reference to it.
 */
const pendayung: PosePendayung = { bagian: 'badan', u: 0 };

/**
 * An empty seat is still drawn, as level 1 without gold. A tangled crew uses the ordinary stroke
 * but with phases 0.37 apart by seat: at phase 0.5, seat 2 shows 0.24.
 */
function aturPendayung(keadaan: KeadaanPacu3, tim: Tim, nomor: number, fase: number, pose: PoseAwak) {
  const { vis, now } = keadaan;
  const kursi = keadaan.kursi[tim].at(nomor);
  // Seats are numbered from the stern, so the last two are the ones at the bow.
  const diLuan = tim === 'maju' && nomor >= JUMLAH_KURSI_PACU3 - KURSI_MACET;
  const macet = diLuan && now < vis.macetDepan && sedangLomba(keadaan);
  pendayung.pose = macet || pose === 'kacau' ? 'kayuh' : pose;
  // A caught rower trembles around phase 0.3 instead of following the crew's stroke.
  if (macet) pendayung.u = 0.3 + 0.02 * Math.sin(30 * now + nomor);
  else pendayung.u = pose === 'kacau' ? (fase + 0.37 * nomor) % 1 : fase;
  pendayung.lv = kursi?.lv ?? 1;
  pendayung.emas = kursi?.emas ?? false;
  pendayung.warna = WARNA_TIM_PACU3[tim].utama;
  pendayung.kulit = KULIT_KURSI[nomor % KULIT_KURSI.length];
}

function gambarAwakPacu3(pentas: PentasPacu3, bagian: PosePendayung['bagian'], fase: number, pose: PoseAwak) {
  const { ctx } = pentas.konteks;
  // Team and bend come from the shared hull record, so `gambarPerahu` must have set them first.
  const { tim, lentur } = lambung;
  pendayung.bagian = bagian;
  ctx.save();
  if (bagian === 'dayung') {
    // The blades vanish in the water.
    ctx.beginPath();
    // The box ends at y = 4, just under the boat's origin, and cuts off what lies deeper. The
    // outer save and restore confine this clip to the paddles.
    ctx.rect(-400, -300, 800, 304);
    ctx.clip();
  }
  for (let nomor = 0; nomor < JUMLAH_KURSI_PACU3; nomor++) {
    const duduk = titikKursi(nomor, tim);
    aturPendayung(pentas.keadaan, tim, nomor, fase, pose);
    // Seats follow the bent hull; without the added bend the rowers would float or sink during a
    // clash.
    taruhLomba(ctx, duduk[0], duduk[1] + lenturJalur(duduk[0], lentur));
    gambarPendayungPacu3(ctx, pendayung);
    ctx.restore();
  }
  ctx.restore();
}

function gambarLapisLambung({ konteks }: PentasPacu3, lapis: PoseLambung['lapis']) {
  lambung.lapis = lapis;
  gambarLambungPacu3(konteks.ctx, lambung);
}

/** The rowers sit between the hull's two sides, and their paddles lie over the near one. */
function gambarPerahu(pentas: PentasPacu3, tim: Tim, fase: number, pose: PoseAwak) {
  const { keadaan } = pentas;
  const tuan = tim === 'maju';
  lambung.tim = tim;
  lambung.t = keadaan.now;
  lambung.lentur = tuan ? keadaan.vis.lentur : 0;
  // The crew's own speed counts for the host's boat alone, and outside a race both hulls are drawn
  // at rest.
  lambung.laju = sedangLomba(keadaan) ? keadaan.laju + (tuan ? keadaan.host.laju : 0) : 0;
  gambarLapisLambung(pentas, 'dalam');
  gambarAwakPacu3(pentas, 'badan', fase, pose);
  gambarLapisLambung(pentas, 'lambung');
  gambarAwakPacu3(pentas, 'dayung', fase, pose);
}

export function gambarJalurSainganPacu3(pentas: PentasPacu3) {
  const { ctx } = pentas.konteks;
  const { saingan, reaksi } = pentas.keadaan;
  const { x, y, skala } = poseJalurSainganPacu3(pentas, letak);
  taruhLomba(ctx, x, y, skala);
  gambarPerahu(pentas, 'mundur', saingan.kayuh, reaksi?.jenis === 'kalah' ? 'sorak' : 'kayuh');
  // Relies on the hull record still describing the rival, as `gambarPerahu` left it.
  gambarLapisLambung(pentas, 'buih');
  ctx.restore();
  gambarPendukungPacu3(pentas, 'mundur', letak);
}

/** How far something that lasts has come, from 0 to 1; null outside its time. */
function kemajuan({ t0, dur }: { t0: number; dur: number }, now: number): number | null {
  // The end is exclusive: with `t0` 2 and `dur` 0.5, time 2.25 gives 0.5 and time 2.5 gives null.
  // A duration of 0 gives null too, so nothing is divided by it.
  return now >= t0 && now < t0 + dur ? (now - t0) / dur : null;
}

/** She fades from the deck while the trophy ceremony shows her large. */
function gambarPenariDiDek(pentas: PentasPacu3) {
  const pudar = upacaraPialaAktifLomba(pentas)?.a ?? 0;
  if (pudar >= 0.99) return;
  const { ctx } = pentas.konteks;
  const { penari, vis, now } = pentas.keadaan;
  const maju = penari.gerak && kemajuan(penari.gerak, now);
  // Progress 0 is a valid first frame, hence the test against null and not for a falsy value.
  const { dx = 0, dy = 0, skala = 1, putar = 0 } = penari.gerak && maju !== null ? penari.gerak.f(maju) : DIAM;
  const kaki = titikJalur('dekLuan');
  taruhLomba(ctx, kaki[0] + dx, kaki[1] + lenturJalur(kaki[0], vis.lentur) + dy, skala);
  // Multiplied, not set, so that a fade already on the canvas is kept.
  ctx.globalAlpha *= 1 - pudar;
  if (putar) {
    // Moves the pivot from her feet up to mid-body, turns, and moves back.
    ctx.translate(0, -PUSAT_PENARI);
    ctx.rotate(putar);
    ctx.translate(0, PUSAT_PENARI);
  }
  gambarPenariPacu3(ctx, penari);
  ctx.restore();
}

function gambarTanjakTerbang(pentas: PentasPacu3) {
  const { penari, now } = pentas.keadaan;
  const maju = penari.tanjakTerbang && kemajuan(penari.tanjakTerbang, now);
  if (maju === null) return;
  const { ctx } = pentas.konteks;
  const { x, y } = titikJalurTuanPacu3(pentas, 'dekLuan', dek);
  // Rises from 0 to 1 at half time and returns, so the hat peaks 60 to the side and 220 above the
  // deck and ends where it began, 100 above it.
  const lambungan = Math.sin(Math.PI * maju);
  taruhLomba(ctx, x + 60 * lambungan, y - 100 - 120 * lambungan, 1, 12 * maju);
  gambarTanjakPacu3(ctx, 0, 0, now);
  ctx.restore();
}

/** The host's boat between the layers of the scenes that are stuck to it, which `gambarAksi` draws. */
export function gambarJalurTuanPacu3(
  pentas: PentasPacu3,
  gambarAksi: (pentas: PentasPacu3, lapis: 'belakang' | 'depan' | 'atas') => void,
) {
  const { ctx } = pentas.konteks;
  const { vis } = pentas.keadaan;
  gambarAksi(pentas, 'belakang');
  const { x, y, skala, rot } = poseJalurTuanPacu3(pentas, letak);
  taruhLomba(ctx, x, y, skala, rot);
  gambarPerahu(pentas, 'maju', vis.kayuh, vis.pose);
  // Drawn before the restore, so she moves, scales and tilts with the boat, and the foam that
  // follows lies over her.
  gambarPenariDiDek(pentas);
  gambarLapisLambung(pentas, 'buih');
  ctx.restore();
  // The boat's transform is gone by now, so the arrow and the supporters place themselves by the
  // pose in `letak`.
  gambarPanahDorongPacu3(pentas, letak);
  gambarAksi(pentas, 'depan');
  gambarAksi(pentas, 'atas');
  gambarPendukungPacu3(pentas, 'maju', letak);
  gambarTanjakTerbang(pentas);
}
