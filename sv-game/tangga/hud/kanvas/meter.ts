/*
 * Draws the coin row: a bar split between the sides, their totals on it, and a short list of
 * senders under each half. The split is eased from frame to frame through `S.porsiKoin` and also
 * decides how much room each total gets. The lists give way to the chips of `pita.ts`, whose count
 * comes from the positions last announced in `S.chipPos`. List rows are measured before anything
 * is painted, since the plate must fit the widest.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { keKiri } from '../../../shared/bersih/nama';
import { jepit } from '../../../shared/bersih/saring';
import { gelarLevel, levelDariKoin } from '../../../shared/hud/level';
import type { PerSisi, Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import type { Peringkat } from '../../inti/tipe';
import { konteksTangga, keadaanTangga as S } from '../../keadaan';
import { type Ctx, garisi, isiJalur, jalurKotakBulatTangga, jalurPoligon } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { GRADASI_SISI, gambarKilap, gambarPelat, gradienTegak, masukKe } from '../pelat';
import { BARIS_KOIN, yBarisKoin } from '../tata';
import { dibatasi, PUTIH, potongNama, rataSisi } from '../teks';
import { jumlahChip, yBarisChip } from './pita';

/** A side with any coins keeps this much of the bar. */
const PORSI_MIN = 0.12;
// biome-ignore format: a shape
const SEGITIGA = [[0, -9], [9, 7], [-9, 7]];
const TOTAL = rataSisi({});

const teksNaik = ingat((koin: number) => `NAIK ${koin}`);
const teksTurun = ingat((koin: number) => `${koin} TURUN`);

/** NAIK's share of the bar in this frame. */
export function porsiKoin({ naik, turun }: PerSisi): number {
  const tuju = naik + turun > 0 ? naik / (naik + turun) : 0.5;
  // Each call goes 18% of the way, so a second call in one frame would speed the bar up. With 30
  // coins against 10 the target is 0.75, and from 0.5 the first step leads to 0.545. The very
  // first call starts at its target.
  S.porsiKoin = campur(S.porsiKoin ?? tuju, tuju, 0.18);
  // Only the result is limited, not the kept value. At 99 coins to 1 the share of 0.99 is shown as
  // 0.88; a side without coins may shrink to nothing.
  return jepit(S.porsiKoin, naik > 0 ? PORSI_MIN : 0, turun > 0 ? 1 - PORSI_MIN : 1);
}

function gambarSegitiga(ctx: Ctx, x: number, y: number, sudut: number) {
  masukKe(ctx, x, y, 1, 1, sudut);
  jalurPoligon(ctx, SEGITIGA);
  isiJalur(ctx, PUTIH, 3);
  ctx.restore();
}

function gambarBilah(ctx: Ctx, atas: number, porsi: number) {
  const { x, lebar, tinggi } = BARIS_KOIN;
  const belah = x + lebar * porsi;
  gambarPelat(ctx, x, atas, lebar, tinggi, tinggi / 2, gradienTegak(GRADASI_SISI.turun, atas, atas + tinggi));
  ctx.save();
  // Clips to the rounded bar that `gambarPelat` has left as the current path; the square fills
  // below would otherwise stick out at its ends.
  ctx.clip();
  ctx.fillStyle = gradienTegak(GRADASI_SISI.naik, atas, atas + tinggi);
  ctx.fillRect(x, atas, belah - x, tinggi);
  gambarKilap(ctx, x + 10, atas + 5, lebar - 20, 9);
  ctx.fillStyle = PALET.garis;
  ctx.fillRect(belah - 2.5, atas, 5, tinggi);
  ctx.fillStyle = '#FFF3E0';
  ctx.fillRect(belah - 1, atas, 2, tinggi);
  ctx.restore();
  // Outlined after the `restore`, because the clip would cut off the outer half of the line.
  jalurKotakBulatTangga(ctx, x, atas, lebar, tinggi, tinggi / 2);
  garisi(ctx, 5);
}

const [BARIS_MAKS, TINGGI_BARIS, UKURAN] = [3, 23.5, 21];
const NOMOR = ['1. ', '2. ', '3. '];
const WARNA_BARIS: PerSisi<string> = { naik: '#A8ECFF', turun: '#FFC2BC' };
const BAGIAN: OpsiTeksHias = { align: 'left', tebal: 5 };

/** Donations are worth parts of a coin, whose sum would show its rounding error. */
const koinRapi = (koin: number) => Math.round(koin * 100) / 100;

/** The core makes a new row whenever a sender's sums change. The mark keeps the sum behind an Arabic name. */
export const teksBaris = ingat(
  ({ nama, koin, tangga }: Pick<Peringkat, 'nama' | 'koin' | 'tangga'>) =>
    `${potongNama(nama, 12)}${keKiri(nama) ? '\u200e' : ''} ${koinRapi(koin) || Math.round(tangga)}`,
);

/**
 * Level 1 gives an empty text, so that such a row has neither a badge nor a gap for it.
 */
const levelKoin = ingat((koin: number) => {
  const level = levelDariKoin(koin);
  return { teks: level >= 2 ? `Lv${level} ` : '', warna: gelarLevel(level).warna };
});

const levelBaris = ({ nama }: Peringkat) => levelKoin(S.kt[nama] ?? 0);

/**
 * Must measure the same three pieces in the same size as `gambarTigaTeratas` draws, or the rows of
 * the right side lose their common edge.
 */
const lebarBaris = (baris: Peringkat, i: number) =>
  ukurTeksTangga(NOMOR[i], UKURAN) +
  ukurTeksTangga(levelBaris(baris).teks, UKURAN) +
  ukurTeksTangga(teksBaris(baris), UKURAN);

/** With a high margin at the top the chips lie over the list. It then has only the rows that can be read. */
function barisMuat(sisi: Sisi, atas: number): number {
  // A meter that has been moved has its own place, and without chips nothing is in the way: both
  // cases get the full list.
  if (konteksTangga.ov.letak.meter || jumlahChip(sisi) === 0) return BARIS_MAKS;
  // The 6 is the plate's padding. A gap of 60 leaves 54 / 23.5 = 2.3, so two rows; a negative gap
  // gives none.
  return jepit(Math.floor((yBarisChip(0) - atas - 6) / TINGGI_BARIS), 0, BARIS_MAKS);
}

function gambarTigaTeratas(ctx: Ctx, sisi: Sisi, atas: number) {
  const teratas = konteksTangga.inti?.teratas(sisi);
  const jumlah = Math.min(barisMuat(sisi, atas), teratas?.length ?? 0);
  if (!teratas || jumlah === 0) return;
  let lebar = 0;
  for (let i = 0; i < jumlah; i++) lebar = Math.max(lebar, lebarBaris(teratas[i], i) + 20);
  const kiri = sisi === 'naik' ? 19 : 625 - lebar;
  gambarPelat(ctx, kiri, atas, lebar, jumlah * TINGGI_BARIS + 6, 12, PALET.pelatTipis);
  for (let i = 0; i < jumlah; i++) {
    const baris = teratas[i];
    const level = levelBaris(baris);
    const warna = i === 0 ? PALET.emasTerang : WARNA_BARIS[sisi];
    const y = atas + 3 + (i + 0.5) * TINGGI_BARIS;
    // The pieces are drawn from left to right in their own colours, so a row that ends at the
    // right edge must start at its measured width before it.
    let x = sisi === 'naik' ? kiri + 10 : kiri + lebar - 10 - lebarBaris(baris, i);
    x += teksHias(ctx, NOMOR[i], x, y, UKURAN, warna, BAGIAN);
    x += teksHias(ctx, level.teks, x, y, UKURAN, level.warna, BAGIAN);
    teksHias(ctx, teksBaris(baris), x, y, UKURAN, warna, BAGIAN);
  }
}

/** This round's coins as a tug of war, and each side's three best senders under it. */
export function gambarMeterKoin(ctx: Ctx) {
  const { lebar, tinggi } = BARIS_KOIN;
  const atas = yBarisKoin();
  const y = atas + tinggi / 2;
  const porsi = porsiKoin(S.koin);
  gambarBilah(ctx, atas, porsi);
  gambarSegitiga(ctx, 42, y, 0);
  gambarSegitiga(ctx, 602, y, Math.PI);
  // At least 120, even where the side's part of the bar is narrower, so that a losing side's total
  // stays readable.
  const ruangNaik = Math.max(120, lebar * porsi - 50);
  const ruangTurun = Math.max(120, lebar * (1 - porsi) - 50);
  teksHias(ctx, teksNaik(koinRapi(S.koin.naik)), 58, y, 24, PUTIH, dibatasi(TOTAL.naik, ruangNaik));
  teksHias(ctx, teksTurun(koinRapi(S.koin.turun)), 586, y, 24, PUTIH, dibatasi(TOTAL.turun, ruangTurun));
  gambarTigaTeratas(ctx, 'naik', atas + tinggi + 4);
  gambarTigaTeratas(ctx, 'turun', atas + tinggi + 4);
}
