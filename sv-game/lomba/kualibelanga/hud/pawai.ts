/*
 * Queues the parades of the teams and draws the card on which one marches, as well as the strip
 * that fills towards the next. Events enter through antrekanPawai, which puts them in pawaiV or
 * behind it in pawaiAntre. Drawing the card calls pawaiTampil, and that call is what moves the
 * queue on, so a parade starts and ends only while the card is being drawn. The card shrinks and
 * loses its marchers while a big splash or a trophy ceremony needs the room.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { campur } from '../../../shared/kurva';
import type { Tim } from '../../../shared/tim';
import { kotakPanelTim } from '../../mesin/hud/panel-tim';
import { ingatUntuk, muatNama, selebar, TEKS } from '../../mesin/hud/teks';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  isiGarisLomba,
  jalurKotakBulatLomba,
  jalurPoligonLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { upacaraPialaAktifLomba } from '../../mesin/kartu/upacara';
import { type KartuGiftLomba, overlayAktifLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import type { PeristiwaPawai } from '../inti/pawai';
import type { PawaiTampilLomba } from '../keadaan';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import {
  DASAR_PAWAI_LOMBA,
  KOTAK_KARTU_PAWAI_LOMBA as KOTAK,
  LAMA_PAWAI,
  KOTAK_PAWAI_RINGKAS_LOMBA as RINGKAS,
  PAWAI_TERDORONG_LOMBA as TERDORONG,
} from '../tetapan';
import { adaSeniKualibelanga, cobaSeniKualibelanga, type PoseOrang, type PoseUi } from '../tokoh/seni';

/**
 * These wait behind the one in pawaiV, so five parades are held at a time and a sixth is dropped.
 */
const ANTRE_MAKS = 4;
/** Seconds that a parade waits at most for a big splash to go. */
const TUNGGU_MAKS = 3;
const PEJALAN = 7;
const LEBAR_TEKS = KOTAK.x1 - KOTAK.x0 - 24;
const PEMISAH = ' · ';
const WARNA_KULIT = '#E8B48A';
// biome-ignore format: one outline
const PANJI = [[11, -49], [27, -43], [11, -37]] as const;

/**
 * ORANG and BAWAAN are reused for every marcher to save allocations in each frame. Whatever
 * differs between marchers must be set again before each draw call.
 */
const ORANG: PoseOrang = { i: 0, skala: 0.55 };
const BAWAAN: PoseUi = { kunci: 'lampion', y: -18, skala: 0.32 };

/** Shows a parade, or lets it wait for its turn. */
export function antrekanPawai({ keadaan }: PentasKualibelanga, { sisi, n, top }: PeristiwaPawai) {
  // This t0 is only the time of arrival; pawaiTampil replaces it when the parade first shows.
  const pawai: PawaiTampilLomba = { tim: sisi, n, top, t0: keadaan.now };
  if (!keadaan.pawaiV) keadaan.pawaiV = pawai;
  else if (keadaan.pawaiAntre.length < ANTRE_MAKS) keadaan.pawaiAntre.push(pawai);
}

const splashBesar = ({ jenis }: KartuGiftLomba) => jenis === 'besar';

/** Moves the queue on, and gives the parade that shows now. */
export function pawaiTampil(pentas: PentasKualibelanga): PawaiTampilLomba | null {
  const { keadaan } = pentas;
  const { now } = keadaan;
  // Parades that nobody sees are not kept for the moment when the streamer switches them on.
  if (!overlayAktifLomba(pentas, 'pawai')) {
    keadaan.pawaiV = null;
    keadaan.pawaiAntre.length = 0;
  }
  // The check of tampil matters because t0 of a waiting parade is its arrival, which may be long
  // past. The successor goes on through the checks below in the same call, so without a big splash
  // it follows without a gap.
  if (keadaan.pawaiV?.tampil && now - keadaan.pawaiV.t0 >= LAMA_PAWAI)
    keadaan.pawaiV = keadaan.pawaiAntre.shift() ?? null;
  const pawai = keadaan.pawaiV;
  // A parade that has begun is not withdrawn when a big splash arrives later; the card shrinks
  // instead.
  if (!pawai || pawai.tampil) return pawai;
  // The wait counts from the first look at the head of the queue, not from arrival, so each parade
  // has its own three seconds at most.
  pawai.tunggu0 ??= now;
  if (now - pawai.tunggu0 < TUNGGU_MAKS && keadaan.splash.some(splashBesar)) return null;
  pawai.tampil = true;
  // Restarting the clock here gives the parade its full time on the stage, however long it waited.
  pawai.t0 = now;
  return pawai;
}

const tulisanPawai = ingatUntuk(({ tim, n, top }: PawaiTampilLomba, label: Readonly<Record<Tim, string>>) => {
  // If the joined names do not fit, each gets an equal share of the width less 8 for the
  // separator: with three givers, a third of LEBAR_TEKS minus 8. Without givers the string is
  // empty, and the line falls back to the team's label.
  const utuh = top.map(({ nama }) => nama).join(PEMISAH);
  const muat = muatNama(utuh, 16, LEBAR_TEKS) === utuh;
  const dipotong = () => top.map(({ nama }) => muatNama(nama, 16, LEBAR_TEKS / top.length - 8)).join(PEMISAH);
  return {
    judul: `PAWAI TIM ${label[tim]}${n > 1 ? ` ×${n}` : ''}`,
    nama: (muat ? utuh : dipotong()) || `Tim ${label[tim]}`,
  };
});

function gambarPejalanSeni(ctx: Ctx, tim: Tim, i: number, t: number) {
  BAWAAN.kunci = i % 2 ? 'lampion' : 'benderaTongkat';
  // The lantern hangs to the left of its pole, the flag to the right.
  BAWAAN.x = i % 2 ? -11 : 11;
  BAWAAN.warna = WARNA_TIM_KUALIBELANGA[tim].utama;
  BAWAAN.putar = 8 * Math.sin(9 * t + 1.3 * i);
  cobaSeniKualibelanga('ui', ctx, BAWAAN);
  // The offset gives the teams different figures: maju uses 0 to 6, mundur 3 to 9.
  ORANG.i = tim === 'mundur' ? i + 3 : i;
  ORANG.tim = tim;
  ORANG.pose = (Math.floor(4 * t) + i) % 2 ? 'b' : 'a';
  cobaSeniKualibelanga('kerumunan', ctx, ORANG);
}

/**
 * Draws a marcher from plain shapes, with the feet at the origin, so the caller must have moved
 * the canvas there. The pole comes first, and body and head last.
 */
function gambarPejalanPolos(ctx: Ctx, tim: Tim, i: number) {
  const { utama, terang } = WARNA_TIM_KUALIBELANGA[tim];
  jalurGaris(ctx, 11, -14, 11, -49);
  isiGarisLomba(ctx, null, 2.5, PALET.goniGelap);
  if (i % 2) gambarElipsLomba(ctx, 15, -42, 6, 7, PALET.lampu, 2);
  else {
    jalurPoligonLomba(ctx, PANJI);
    isiGarisLomba(ctx, utama, 2);
  }
  gambarPelatLomba(ctx, -9, -30, 18, 30, 7, i % 2 ? terang : utama, 2.5);
  gambarElipsLomba(ctx, 0, -36, 8, 8, WARNA_KULIT, 2.5);
}

function gambarBarisan(ctx: Ctx, tim: Tim, t: number, x1: number) {
  // Plain shapes are used for all marchers unless both sets of pictures are there, so that a drawn
  // figure does not carry a missing prop.
  const berseni = adaSeniKualibelanga('kerumunan') && adaSeniKualibelanga('ui');
  ctx.save();
  jalurKotakBulatLomba(ctx, KOTAK.x0 + 4, KOTAK.y0 + 4, x1 - KOTAK.x0 - 8, KOTAK.y1 - KOTAK.y0 - 8, 14);
  ctx.clip();
  for (let i = 0; i < PEJALAN; i++) {
    // The marchers go left at 120 a second and re-enter at the right after 392. Seven at 58 apart
    // take up 348, which leaves a gap of 44 at the wrap. They start 8 beyond the box, so the clip
    // is needed.
    taruhLomba(ctx, KOTAK.x1 + 8 - ((120 * t + 58 * i) % 392), KOTAK.y1 - 28 - 4 * Math.abs(Math.sin(9 * t + 1.3 * i)));
    if (berseni) gambarPejalanSeni(ctx, tim, i, t);
    else gambarPejalanPolos(ctx, tim, i);
    ctx.restore();
  }
  ctx.restore();
}

/** How much there is of a big splash or a trophy ceremony, which need the card's place. */
function hadirYangBesar(pentas: PentasKualibelanga): number {
  // The result runs from 0 to 1. A splash counts half 0.1 s after it starts and again 0.1 s before
  // it ends. The maximum keeps several at once from adding up.
  let hadir = upacaraPialaAktifLomba(pentas)?.a ?? 0;
  for (const kartu of pentas.keadaan.splash) {
    if (splashBesar(kartu)) hadir = Math.max(hadir, jepitSatu(Math.min(kartu.t, kartu.dur - kartu.t) / 0.2));
  }
  return hadir;
}

/** The card of a team's parade: marchers under the names of those who paid for it. */
export function gambarKartuPawaiKualibelanga(pentas: PentasKualibelanga) {
  const pawai = pawaiTampil(pentas);
  if (!pawai) return;
  const { ctx } = pentas.konteks;
  const t = pentas.keadaan.now - pawai.t0;
  const warna = WARNA_TIM_KUALIBELANGA[pawai.tim];
  const { judul, nama } = tulisanPawai(pawai, pentas.rupa.teks.labelTim);
  const alfa = jepitSatu(t / 0.3) * jepitSatu((LAMA_PAWAI - t) / 0.4);
  const ringkas = hadirYangBesar(pentas);
  const x0 = campur(KOTAK.x0, RINGKAS.x0, ringkas);
  const { atas } = pentas.keadaan;
  const tepi = campur(TERDORONG.x1, TERDORONG.x1Piala, upacaraPialaAktifLomba(pentas)?.a ?? 0);
  // Once the HUD is pushed down as far as TERDORONG.atas, the right edge is held back to tepi,
  // which itself shifts during a trophy ceremony.
  const x1 = Math.min(campur(KOTAK.x1, RINGKAS.x1, ringkas), atas < TERDORONG.atas ? LEBAR_PANGGUNG_LOMBA : tepi);
  const y = campur(KOTAK.y0, RINGKAS.y0, ringkas);
  const h = campur(KOTAK.y1 - KOTAK.y0, RINGKAS.y1 - RINGKAS.y0, ringkas);
  // The card moves down with the HUD, but its foot does not pass DASAR_PAWAI_LOMBA.
  const y0 = Math.min(y + atas, DASAR_PAWAI_LOMBA - h);
  const tengah = (x0 + x1) / 2;
  const lebar = Math.min(LEBAR_TEKS, x1 - x0 - 24);
  ctx.save();
  ctx.globalAlpha = alfa;
  gambarPelatLomba(ctx, x0, y0, x1 - x0, h, 18, PALET.pelat, 4, warna.utama);
  if (ringkas < 1) {
    ctx.globalAlpha = alfa * (1 - ringkas);
    // The marchers are drawn in the coordinates of the full box, so they are shifted by what the
    // plate was really pushed down, after the limit.
    taruhLomba(ctx, 0, y0 - y);
    gambarBarisan(ctx, pawai.tim, t, x1);
    ctx.restore();
    // The restore brings back the marchers' fainter alpha, which was set before taruhLomba, so the
    // text needs the card's own again.
    ctx.globalAlpha = alfa;
  }
  tulisTeksLomba(ctx, judul, tengah, y0 + 24, 26, warna.terang, selebar(lebar));
  tulisTeksLomba(ctx, nama, tengah, y0 + 52, 16, PALET.putih, selebar(lebar, TEKS));
  ctx.restore();
}

/** The strip at the foot of a team's panel that fills towards its next parade. */
export function gambarKemajuanPawai(pentas: PentasKualibelanga, sisi: Tim, yPanel: number) {
  const { A, pawai } = pentas.keadaan;
  // Leaving at a price of zero or less also keeps the division below from dividing by zero. With
  // 30 of 120 coins paid, a quarter of the strip is filled.
  if (A.pawaiKoin <= 0 || !overlayAktifLomba(pentas, 'pawai')) return;
  const { ctx } = pentas.konteks;
  const { x0, x1 } = kotakPanelTim(sisi);
  const w = x1 - x0 - 16;
  const terisi = w * jepitSatu(pawai[sisi] / A.pawaiKoin);
  gambarPelatLomba(ctx, x0 + 8, yPanel + 79, w, 4, 2, 'rgba(255,255,255,.15)', 0);
  gambarPelatLomba(ctx, x0 + 8, yPanel + 79, terisi, 4, 2, WARNA_TIM_KUALIBELANGA[sisi].terang, 0);
}
