/*
 * Draws one team's panel on the canvas, from the plate up: head row, distance, badges of the best
 * givers, then a row of stream strips. Everything is placed from the team's box and the `y` passed
 * in, so one set of functions serves both sides. The giver ranking is kept per stage and team
 * between frames. The head pose, the stream list and the record from `selebar` are shared scratch
 * objects, so each must be used up before the next call fills it again.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { bandingNama, namaUji } from '../../../shared/aturan/penonton';
import type { Tim } from '../../../shared/tim';
import { perTim } from '../../../shared/tim';
import type { ArusGift, SumbanganLomba } from '../inti';
import { gambarPelatLomba, type OpsiTeksLomba, tulisTeksLomba, ukurTeksLomba } from '../kanvas';
import { overlayAktifLomba, type PentasLomba, perPentas, teksAngkaLomba } from '../pentas';
import { KOTAK_PANEL_LOMBA, MAKS_PITA_LOMBA } from '../tetapan';
import { gambarAvatarKecilLomba } from './avatar';
import type { GambarHias, PoseHias } from './rupa';
import { angkaMeter, ingat, jarakMeter, KIRI, selebar, TEKS_KANAN } from './teks';

const PEMBERI_MAKS = 3;
const JUDUL: OpsiTeksLomba = { align: 'left', tebal: 3.5 };
const TEKS_PITA: OpsiTeksLomba = { huruf: 'teks', tebal: 2.5, bayang: false, maksW: 46 };
const KEPALA: PoseHias = { kunci: 'kepala', x: 0, y: 0 };

/**
 * Nobody joined gives an empty text, which the head row takes as a sign to reserve no width.
 */
const teksIkut = ingat((n: number) => (n > 0 ? `${teksAngkaLomba(n)} ikut` : ''));
const teksTim = ingat((label: string) => `TIM ${label}`);

export const kotakPanelTim = (sisi: Tim) => (sisi === 'maju' ? KOTAK_PANEL_LOMBA.kiri : KOTAK_PANEL_LOMBA.kanan);

/** Puts an entry at its rank in a short sorted list, whose last entry may fall out. */
function sisipkan<T, B>(daftar: T[], maks: number, isi: T, unggul: (ini: T, itu: T, bekal: B) => boolean, bekal: B) {
  // Walks up from the end and shifts every beaten entry down one place. With `maks` 3 and a list
  // a, b, c, a newcomer that beats c and b drops c, moves b to index 2 and lands at index 1. One
  // that beats nobody in a full list stops at index 3 and is not stored.
  let i = daftar.length;
  for (; i > 0 && unggul(isi, daftar[i - 1], bekal); i--) if (i < maks) daftar[i] = daftar[i - 1];
  if (i < maks) daftar[i] = isi;
}

type BukuPemberi = Record<string, SumbanganLomba>;
/**
 * Negative means `ini` goes first: 120 m against 80 m gives 80 - 120 = -40. Equal metres fall back
 * to the names, so the order does not hang on how the book is walked.
 */
const lebihBanyak = (ini: string, itu: string, buku: BukuPemberi) =>
  (buku[itu].meter - buku[ini].meter || bandingNama(ini, itu)) < 0;
const lebihCepat = (ini: ArusGift, itu: ArusGift) => (itu.laju - ini.laju || ini.id - itu.id) < 0;

/**
 * The book starts as null so that the first call does not take the empty list for a finished
 * ranking.
 */
const peringkatDari = perPentas(() =>
  perTim<{ buku: BukuPemberi | null; meter: number; nama: string[] }>(() => ({ buku: null, meter: 0, nama: [] })),
);

/** A team's best givers of this race. Its book may hold thousands, so it is read only after a gift. */
export function pemberiTeratas(pentas: PentasLomba, sisi: Tim): readonly string[] {
  const peringkat = peringkatDari(pentas)[sisi];
  const buku = pentas.keadaan.top[sisi];
  const meter = pentas.keadaan.meter[sisi];
  // The ranking stands while both the book object and the team's metres are unchanged. A book
  // edited in place is noticed only through the metres.
  if (peringkat.buku === buku && peringkat.meter === meter) return peringkat.nama;
  peringkat.buku = buku;
  peringkat.meter = meter;
  // The same array is refilled, so a list handed out earlier changes with it; callers should read
  // it at once and not keep it.
  peringkat.nama.length = 0;
  for (const nama in buku) if (!namaUji(nama)) sisipkan(peringkat.nama, PEMBERI_MAKS, nama, lebihBanyak, buku);
  return peringkat.nama;
}

function gambarKepalaPanel(pentas: PentasLomba, sisi: Tim, y: number, hias: GambarHias) {
  const { ctx, tim } = pentas.konteks;
  const { palet, warnaTim, teks } = pentas.rupa;
  const { x0, x1 } = kotakPanelTim(sisi);
  gambarPelatLomba(ctx, x0 + 4, y + 4, x1 - x0 - 8, 22, 9, warnaTim[sisi].utama, 0);
  KEPALA.x = x0 + 22;
  KEPALA.y = y + 14;
  KEPALA.tim = sisi;
  KEPALA.tinggi = pentas.rupa.hud.tinggiKepala;
  // Without head art the title moves left, from 40 to 12 units inside the box.
  const awal = x0 + (hias(ctx, KEPALA) ? 40 : 12);
  const ikut = teksIkut(tim[sisi]);
  // What is left for the title after the right margin of 10 and, if there is one, the count with a
  // gap of 6.
  const ruang = x1 - 10 - (ikut ? ukurTeksLomba(ikut, 13, 'teks') + 6 : 0) - awal;
  const lengkap = teksTim(teks.labelTim[sisi]);
  // The word TIM is dropped first; only a bare label that is still too wide is left to the width
  // limit.
  const judul = ukurTeksLomba(lengkap, 18) <= ruang ? lengkap : teks.labelTim[sisi];
  tulisTeksLomba(ctx, judul, awal, y + 15, 18, palet.putih, selebar(Math.max(40, ruang), JUDUL));
  // The title is granted at least 40 units, so the count keeps 44 clear of the title's start.
  tulisTeksLomba(ctx, ikut, x1 - 10, y + 15, 13, palet.putih, selebar(x1 - 10 - awal - 44, TEKS_KANAN));
}

/**
 * Filled and emptied within one call of `gambarPita`. Left full, it would mix one team's streams
 * into the other's row.
 */
const TERCEPAT: ArusGift[] = [];

function gambarPita({ keadaan, konteks: { ctx }, rupa }: PentasLomba, sisi: Tim, y: number) {
  const warna = rupa.warnaTim[sisi];
  for (const arus of keadaan.arus) {
    if (arus.sisi === sisi && arus.tier > 0) sisipkan(TERCEPAT, MAKS_PITA_LOMBA, arus, lebihCepat, null);
  }
  for (let i = 0; i < TERCEPAT.length; i++) {
    const { tier, sisa, delta } = TERCEPAT[i];
    // Strips are 50 wide and 54 apart, which leaves 4 between them; index 2 starts 114 from the
    // box's edge.
    const x = kotakPanelTim(sisi).x0 + 6 + 54 * i;
    gambarPelatLomba(ctx, x, y, 50, 16, 8, tier >= 4 ? warna.gelap : 'rgba(255,255,255,.12)', 0);
    // The bar shows what the stream still owes, so it shrinks as metres are paid: 10 left of 40
    // gives 12.5 of the 50 units.
    gambarPelatLomba(ctx, x, y, 50 * jepitSatu(sisa / delta), 16, 8, warna.utama, 0);
    tulisTeksLomba(ctx, angkaMeter(sisa), x + 25, y + 8, 12, rupa.palet.putih, TEKS_PITA);
  }
  TERCEPAT.length = 0;
}

/** A team's name, joined viewers, metres, best givers and fastest streams, in a panel whose top is at `y`. */
export function gambarPanelTimLomba(pentas: PentasLomba, sisi: Tim, y: number, hias: GambarHias) {
  const { ctx } = pentas.konteks;
  const { palet, warnaTim } = pentas.rupa;
  const { x0, x1 } = kotakPanelTim(sisi);
  gambarPelatLomba(ctx, x0, y, x1 - x0, KOTAK_PANEL_LOMBA.y1 - KOTAK_PANEL_LOMBA.y0, 14, palet.pelat, 4, palet.garis);
  gambarKepalaPanel(pentas, sisi, y, hias);

  const pemberi = pemberiTeratas(pentas, sisi);
  // Badges sit 24 apart and the last is fixed at `x1 - 22`, so three stand at -70, -46 and -22
  // from the right edge. Fewer givers leave more room for the distance, up to its limit of 86.
  const xPertama = x1 - 22 - 24 * (pemberi.length - 1);
  const ruang = Math.min(86, xPertama - 15 - (x0 + 10));
  const meter = jarakMeter(pentas.keadaan.meter[sisi]);
  tulisTeksLomba(ctx, meter, x0 + 10, y + 42, 23, warnaTim[sisi].terang, selebar(ruang, KIRI));
  // From the right, so that no badge covers its neighbour's level.
  for (let i = pemberi.length - 1; i >= 0; i--) {
    gambarAvatarKecilLomba(pentas, xPertama + 24 * i, y + 43, 12, pemberi[i], i === 0);
  }
  if (overlayAktifLomba(pentas, 'pita')) gambarPita(pentas, sisi, y + 64);
}
