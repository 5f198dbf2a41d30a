/*
 * Lays out and draws the marks round the boats. Tags are tried from the newest seat to the oldest
 * against one shared list of taken boxes, which is emptied for each boat and, for the host's,
 * first given the places of the plate and the meter. The badge does not consult that list. The
 * arrows of both teams hang on the host's boat.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import type { Tim } from '../../../shared/tim';
import { ingat, ingatUntuk, muatLabel, selebar, TEKS_TIPIS } from '../../mesin/hud/teks';
import { sedangLomba } from '../../mesin/inti/keadaan';
import { gambarPelatLomba, isiGarisLomba, jalurPoligonLomba, taruhLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { overlayAktifLomba } from '../../mesin/pentas';
import type { KursiPendayung } from '../keadaan';
import { PALET_PACU3, WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { X_PELAT_ADU_PACU3, Y_AIR_PACU3 } from '../tetapan';
import { type PoseJalur, poseJalurBaru, titikJalurTuanPacu3, xHidungPacu3 } from './pose';
import { JUMLAH_KURSI_PACU3, titikJalur, titikKursi } from './titik';

// What is written round a boat: name tags, the count of further supporters, and the arrows of the pushes.

const LABEL = { maks: 3, lama: 6, tinggi: 24, diAtas: 62, selang: 20, px: 15 };

/** The boxes that a tag must keep off, as left, top, right and bottom: two reserved ones and the tags. */
const terpakai = new Float64Array(4 * (2 + LABEL.maks));
/**
 * Boxes from this count on are left over from an earlier pass and must not be read.
 */
let jumlahTerpakai = 0;

/**
 * There is room for five boxes: at most two are reserved, and tags stop at `LABEL.maks`. A further
 * one would be lost silently, as a typed array ignores writes past its end.
 */
function pakaiKotak(x: number, y: number, w: number, h: number) {
  const i = 4 * jumlahTerpakai++;
  terpakai[i] = x;
  terpakai[i + 1] = y;
  terpakai[i + 2] = x + w;
  terpakai[i + 3] = y + h;
}

function tempatKosong(x: number, y: number, w: number): boolean {
  for (let i = 0; i < 4 * jumlahTerpakai; i += 4) {
    // Tags keep 4 px clear at the sides and 2 px above and below. Beside a box that ends at 100, x
    // = 103 is refused and x = 104 is free.
    const sekolom = x - 4 < terpakai[i + 2] && x + w + 4 > terpakai[i];
    if (sekolom && y - 2 < terpakai[i + 3] && y + LABEL.tinggi + 2 > terpakai[i + 1]) return false;
  }
  return true;
}

/** The clash's plate and the gap's meter lie over the host's crew. */
function sisihkanTempat(pentas: PentasPacu3, tuan: PoseJalur) {
  const { adu, fase, gap } = pentas.keadaan;
  if (adu.on) pakaiKotak(X_PELAT_ADU_PACU3 - 118, tuan.y - 130, 236, 52);
  if (!overlayAktifLomba(pentas, 'meteran') || fase === 'siap' || Math.abs(gap) < 1) return;
  const hidungTuan = xHidungPacu3(pentas, 'maju');
  const hidungSaingan = xHidungPacu3(pentas, 'mundur');
  // The box reaches 112 px past both noses: for noses at 500 and 700 it runs from 388 to 812.
  pakaiKotak(Math.min(hidungTuan, hidungSaingan) - 112, 531, Math.abs(hidungTuan - hidungSaingan) + 224, 34);
}

/** The newest seat whose tag still shows and whose bit is not set in `sudah`, or −1. */
function kursiTerbaru(kursi: readonly KursiPendayung[], sudah: number, now: number): number {
  let terbaru = -1;
  for (let i = 0; i < kursi.length; i++) {
    if (sudah & (1 << i) || now - kursi[i].t0 >= LABEL.lama) continue;
    // Of two seats with the same time, the one nearer the stern wins.
    if (terbaru < 0 || kursi[i].t0 > kursi[terbaru].t0) terbaru = i;
  }
  return terbaru;
}

const isiLabel = ingatUntuk(({ nama }: KursiPendayung) => muatLabel(nama, LABEL.px, 8 + 9.5 * nama.length, 120));

/** False when the tag finds no room. */
function gambarLabel({ keadaan, konteks: { ctx } }: PentasPacu3, tim: Tim, pose: PoseJalur, nomor: number): boolean {
  const kursi = keadaan.kursi[tim][nomor];
  const { lebar: ruang, teks } = isiLabel(kursi, undefined);
  const lebar = ruang + 10;
  const duduk = titikKursi(nomor, tim);
  const x = pose.x + duduk[0] * pose.skala - lebar / 2;
  const bawah = pose.y + (duduk[1] - LABEL.diAtas) * pose.skala - LABEL.tinggi / 2;
  // An odd seat first tries a place 20 px higher and falls back to the common row when that is
  // taken.
  const y = nomor % 2 && tempatKosong(x, bawah - LABEL.selang, lebar) ? bawah - LABEL.selang : bawah;
  if (!tempatKosong(x, y, lebar)) return false;
  pakaiKotak(x, y, lebar, LABEL.tinggi);
  const umur = keadaan.now - kursi.t0;
  const { utama, terang } = WARNA_TIM_PACU3[tim];
  ctx.save();
  // The tag fades in over 0.2 seconds and out over its last 0.6: at an age of 5.7 the second
  // factor is 0.3 / 0.6 = 0.5.
  ctx.globalAlpha *= jepitSatu(umur / 0.2) * jepitSatu((LABEL.lama - umur) / 0.6);
  gambarPelatLomba(ctx, x, y, lebar, LABEL.tinggi, 8, PALET_PACU3.pelat, 2.5, utama);
  tulisTeksLomba(ctx, teks, x + lebar / 2, y + LABEL.tinggi / 2, LABEL.px, terang, selebar(ruang, TEKS_TIPIS));
  ctx.restore();
  return true;
}

function gambarLabelKursiPacu3(pentas: PentasPacu3, tim: Tim, pose: PoseJalur) {
  const { kursi, now } = pentas.keadaan;
  jumlahTerpakai = 0;
  if (tim === 'maju') sisihkanTempat(pentas, pose);
  for (let sudah = 0, tampil = 0; tampil < LABEL.maks; ) {
    const nomor = kursiTerbaru(kursi[tim], sudah, now);
    if (nomor < 0) return;
    // Marked before drawing, so a tag that finds no room is not picked again; it does not count as
    // shown, and the next older one gets its chance.
    sudah |= 1 << nomor;
    if (gambarLabel(pentas, tim, pose, nomor)) tampil++;
  }
}

const teksTambah = ingat((n: number) => `+${n}`);

/** How many have joined the team beyond its eight seats. */
function gambarLencanaPendukungPacu3({ konteks }: PentasPacu3, tim: Tim, pose: PoseJalur) {
  // With 11 in the team and 8 seats the badge reads "+3".
  const lebih = konteks.tim[tim] - JUMLAH_KURSI_PACU3;
  if (lebih <= 0) return;
  const { ctx } = konteks;
  const { utama, terang, gelap } = WARNA_TIM_PACU3[tim];
  const teks = teksTambah(lebih);
  const lebar = 26 + 10 * teks.length;
  const puncak = titikJalur('puncakBuritan', tim);
  taruhLomba(ctx, pose.x + (puncak[0] + 6) * pose.skala, pose.y + (puncak[1] - 16) * pose.skala, pose.skala);
  gambarPelatLomba(ctx, -lebar / 2, -13, lebar, 26, 10, gelap, 2.5, utama);
  tulisTeksLomba(ctx, teks, 0, 0, 17, terang, selebar(lebar - 8));
  ctx.restore();
}

export function gambarPendukungPacu3(pentas: PentasPacu3, tim: Tim, pose: PoseJalur) {
  if (!overlayAktifLomba(pentas, 'penonton')) return;
  gambarLabelKursiPacu3(pentas, tim, pose);
  gambarLencanaPendukungPacu3(pentas, tim, pose);
}

// biome-ignore format: a polygon
const MATA_PANAH = [[-9, -9.9], [9, 0], [-9, 9.9], [-2.7, 0]];
/**
 * Arrows start at one end of the hull and run inwards: `maju` from the stern to the right,
 * `mundur` from the bow to the left.
 */
const PANAH = {
  maju: { jangkar: 'buritanTempel', jarak: 40, arah: 1 },
  mundur: { jangkar: 'dasarLuan', jarak: 30, arah: -1 },
} as const;
const pangkal = poseJalurBaru();

function gambarPanah(pentas: PentasPacu3, tim: Tim, y: number) {
  const { lajuNow, lajuNom, now } = pentas.keadaan;
  if (lajuNow[tim] <= 0.5) return;
  const { ctx } = pentas.konteks;
  const { jangkar, jarak, arah } = PANAH[tim];
  const { x } = titikJalurTuanPacu3(pentas, jangkar, pangkal);
  // The present speed decides whether arrows show, the nominal one how many: 3 gives one, 4 two
  // and 15 three.
  const jumlah = 1 + Number(lajuNom[tim] >= 4) + Number(lajuNom[tim] >= 15);
  for (let i = 0; i < jumlah; i++) {
    // Each arrow drifts 12 px and jumps back, 2.5 times a second. The offset spreads them over the
    // cycle: of two, the second is 6 px ahead at time 0.
    const hanyut = 12 * ((2.5 * now + i / jumlah) % 1);
    taruhLomba(ctx, x + arah * (jarak + 22 * i + hanyut), y, 1, arah < 0 ? Math.PI : 0);
    ctx.globalAlpha *= 0.6 + 0.4 * Math.sin(8 * now + 1.3 * i);
    jalurPoligonLomba(ctx, MATA_PANAH);
    isiGarisLomba(ctx, WARNA_TIM_PACU3[tim].utama, 3);
    ctx.restore();
  }
}

/** Arrows under the host's boat that tell who pushes it, and how hard. */
export function gambarPanahDorongPacu3(pentas: PentasPacu3, tuan: PoseJalur) {
  if (!sedangLomba(pentas.keadaan) || pentas.keadaan.adu.on) return;
  // The arrows follow only 0.3 of the boat's rise and fall: lifted by 10 px, it takes them up by
  // 3.
  const y = 694 + 0.3 * (tuan.y - Y_AIR_PACU3.maju);
  gambarPanah(pentas, 'maju', y);
  gambarPanah(pentas, 'mundur', y);
}
