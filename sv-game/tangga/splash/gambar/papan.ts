import { campur, EASING, halusSatu, jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { fmtAngka } from '../../../shared/angka';
import { jepit } from '../../../shared/bersih/saring';
import type { Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { GRADASI_SISI, gambarKilap, gradienTegak, masukKe } from '../../hud/pelat';
import { dibatasi, PUTIH, TANDA_SISI, TEKS_MAKS } from '../../hud/teks';
import { keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { TABEL_GIFT } from '../../tabel-gift';
import { LEBAR, LEBAR_CHIP, SINEMA_SPLASH, TINGGI, WAKTU_MASUK_TIER, Y_SPLASH, Y_SPLASH_SISI } from '../../tetapan';
import type { KartuSplash } from '../../tipe-visual';
import { pasanganDuel } from '../duel';
import { mulaiKeluar, PORSI_HANTAM } from '../tetapan';

/** By tier: the plate's share of the screen's width, its height, and the sizes of its two lines. */
const UKURAN_PAPAN: Readonly<Record<number, Record<'lebar' | 'tinggi' | 'nama' | 'baris', number>>> = {
  1: { lebar: 0.56, tinggi: 70, nama: 29, baris: 23 },
  2: { lebar: 0.62, tinggi: 76, nama: 31, baris: 25 },
  3: { lebar: 0.7, tinggi: 84, nama: 34, baris: 27 },
  4: { lebar: 0.8, tinggi: 98, nama: 38, baris: 30 },
};
const GRADASI_EMAS = [PALET.emasTerang, '#E39B12'];
const WARNA_BARIS = { naik: PALET.emasTerang, turun: '#FFF2C4' };
/** What the texts leave free at a plate's right end for the "VS" of a duel. */
const RUANG_VS = 42;

/** What a version changes about the plates. */
export interface UbahanPapan {
  /** Words the gift's title on a side's plates. */
  judul(judul: string, sisi: Sisi): string;
  /** What the texts leave free at a plate's outer end. */
  ruangAvatar: number;
}

const ukuranPapan = ({ gratis, tier }: KartuSplash) => UKURAN_PAPAN[gratis ? 1 : tier];
const lebarPapan = (kartu: KartuSplash) => ukuranPapan(kartu).lebar * LEBAR * campur(1, 0.9, halusSatu(kartu.duel));

/** How far a cutscene's title card has come up. It lies over the plates, which make way for it. */
export function pekatJudulSinema(): number {
  const { info, t, bar } = S.sinemaV;
  return info ? jepitSatu((t - SINEMA_SPLASH + 0.1) / 0.3) * halusSatu(bar) : 0;
}

/** How far a card's plate has grown in. */
export const tumbuhPapan = ({ t, tier }: KartuSplash): number =>
  jepitSatu((t - PORSI_HANTAM * WAKTU_MASUK_TIER[tier]) / 0.22);

const letak = { x: 0, y: 0, lebar: 0, tinggi: 0, skala: 1, alfa: 1 };

/** A plate's middle and size. As its card leaves it flies into the sender's chip. The record is used again. */
export function letakPapan(kartu: KartuSplash): Readonly<typeof letak> {
  const { tinggi } = ukuranPapan(kartu);
  const tumbuh = tumbuhPapan(kartu);
  const keluar = jepitSatu((kartu.t - mulaiKeluar(kartu)) / (kartu.dur - mulaiKeluar(kartu)));
  const duel = halusSatu(kartu.duel);
  const chip = keluar > 0 ? S.chipPos[kartu.sisi][kartu.kunciLencana] : undefined;
  letak.x = LEBAR / 2;
  letak.y = TINGGI * campur(Y_SPLASH, Y_SPLASH_SISI[kartu.sisi === 'naik' ? 0 : 1], duel) + 24 * keluar;
  letak.lebar = lebarPapan(kartu);
  letak.tinggi = campur(tinggi, Math.min(tinggi, 76), duel);
  letak.skala = EASING.outBackKuat(tumbuh) * (1 + 0.1 * kartu.pop);
  letak.alfa = Math.min(1, 3 * tumbuh) * (1 - (chip ? jepitSatu((keluar - 0.72) / 0.28) : keluar ** 2));
  letak.alfa *= 1 - pekatJudulSinema();
  if (!chip) return letak;
  const terbang = EASING.inOutCubic(keluar);
  letak.x = campur(letak.x, chip.x, terbang);
  letak.y = campur(letak.y, chip.y, terbang);
  letak.skala *= campur(1, (0.95 * LEBAR_CHIP) / letak.lebar, terbang);
  return letak;
}

const barisPengirim = hafalkan(
  (nama: string, n: number, lain: number) => `${nama}${n > 1 ? `  ×${n}` : ''}${lain > 0 ? `  +${lain} penonton` : ''}`,
  TEKS_MAKS,
);

const barisGift = hafalkan(
  (judul: string, sisi: Sisi, tangga: number) => `${judul} · ${TANDA_SISI[sisi]}${fmtAngka(tangga)} tangga`,
  TEKS_MAKS,
);

/** A ribbon around (0, 0) with notched ends. */
export function gambarPitaNama(
  ctx: Ctx,
  { emas, sisi }: Pick<KartuSplash, 'emas' | 'sisi'>,
  lebar: number,
  tinggi: number,
) {
  const x = lebar / 2;
  const y = tinggi / 2;
  const ujung = x + 0.32 * tinggi;
  ctx.beginPath();
  ctx.moveTo(-ujung, -y);
  ctx.lineTo(ujung, -y);
  ctx.lineTo(x, 0);
  ctx.lineTo(ujung, y);
  ctx.lineTo(-ujung, y);
  ctx.lineTo(-x, 0);
  ctx.closePath();
  isiJalur(ctx, gradienTegak(emas ? GRADASI_EMAS : GRADASI_SISI[sisi], -Math.round(y), Math.round(y)), 6);
  gambarKilap(ctx, 4 - x, 7 - y, lebar - 8, 0.24 * tinggi);
}

const BARIS: OpsiTeksHias = {};
/** What is taken of the plate's two ends. */
const terpakai = { kiri: 0, kanan: 0 };

/** The "VS" hangs at the end of the TURUN plate, which may be the shorter one. */
function ruangVs(kartu: KartuSplash): number {
  const turun = pasanganDuel()?.turun ?? kartu;
  return RUANG_VS + Math.max(0, (lebarPapan(kartu) - lebarPapan(turun)) / 2);
}

/** A line in the plate's middle, moved and shrunk only as far as its ends demand. */
function tulisBaris(ctx: Ctx, teks: string, y: number, px: number, warna: string, tepi: number) {
  const kiri = Math.max(tepi, terpakai.kiri) - letak.lebar / 2;
  const kanan = letak.lebar / 2 - Math.max(tepi, terpakai.kanan);
  const separuh = Math.min(kanan - kiri, ukurTeksTangga(teks, px)) / 2;
  teksHias(ctx, teks, jepit(0, kiri + separuh, kanan - separuh), y, px, warna, dibatasi(BARIS, kanan - kiri));
}

/** The ribbon with the sender, the gift and its steps. `bobot` is 1 for a side's main card. */
export function gambarPapanNama(ctx: Ctx, kartu: KartuSplash, bobot: number, { judul, ruangAvatar }: UbahanPapan) {
  const { x, y, lebar, tinggi, skala, alfa } = letakPapan(kartu);
  if (alfa * bobot < 0.02) return;
  const { sisi, emas, duel } = kartu;
  const { nama, baris } = ukuranPapan(kartu);
  const huruf = campur(1, 0.88, halusSatu(duel));
  const gift = barisGift(judul(TABEL_GIFT[kartu.akey]?.nama ?? '', sisi), sisi, Math.round(kartu.tanggaTotal));
  terpakai.kiri = sisi === 'naik' ? ruangAvatar : 0;
  terpakai.kanan = Math.max(sisi === 'turun' ? ruangAvatar : 0, duel > 0.5 ? ruangVs(kartu) : 0);
  masukKe(ctx, x, y, skala * campur(0.9, 1, bobot), alfa * bobot);
  gambarPitaNama(ctx, kartu, lebar, tinggi);
  tulisBaris(ctx, barisPengirim(kartu.nama, kartu.n, kartu.lain), -0.2 * tinggi, nama * huruf, PUTIH, 15);
  tulisBaris(ctx, gift, 0.25 * tinggi, baris * huruf, emas ? PUTIH : WARNA_BARIS[sisi], 12);
  ctx.restore();
}
