/*
 * Paints the whole floating track from back to front for one frame. gambarDuniaMelayang measures
 * the view, clamps it to the steps that exist and stores that range in statDuniaM, from which both
 * passes over the stones take their limits. Between the back and the front row come the drifting
 * clouds, the islands or turning stones, the starting platform and the two walls, so the front
 * stones cover them. The order of these calls is therefore the depth of the picture.
 */
import { gambarAwalJalur } from '../../dunia/gerbang';
import { gambarLembah } from '../../dunia/lembah';
import { type Pandangan, tembokTerlihat, ukurPandangan } from '../../dunia/pandangan';
import { pilih, taruh } from '../../dunia/taruh';
import { gambarTembok } from '../../dunia/tembok';
import { gambarPuncak } from '../../host/puncak/gambar';
import { adaPulauPuncak } from '../../host/puncak/tata';
import type { NomorTembok } from '../../inti/tipe';
import { posisiJalurBaru, type TitikGambar, X_PUSAT } from '../../jalur';
import { dasarTangga, konteksTangga, puncakTangga, keadaanTangga as S } from '../../keadaan';
import { hashAcak } from '../../seni/acak';
import type { Ctx } from '../../seni/kanvas';
import { DALAM_ANAK_TANGGA, TANGGA_PER_RUAS } from '../../tetapan';
import { PIJAKAN_MULAI } from '../aset';
import { keadaanMelayang } from '../keadaan';
import { presetKualitasM } from '../kualitas';
import { gambarBatu, gambarBatuBelok, type JenisBatu } from './batu';
import { JARAK_PULAU, pulauKah, pusatBatu } from './letak';
import { gambarPulau } from './pulau';

/** Wider than the stair's: islands and shadows hang far from their step. */
const TEPI: Pandangan = { atas: 180, bawah: 160, kiri: 140, kanan: 140, tertinggi: 3, terendah: 6 };
const AWAN_ANTARA = ['dunia.sampel.awan-c', 'dunia.sampel.awan-d', 'dunia.sampel.awan-e', 'dunia.sampel.awan-f'];
const JARAK_AWAN = 260;
/** How far inside those margins a plain stone must lie to reach the screen, with its shadow and in a shake. */
const TEPI_BATU = { atas: 50, bawah: 90, samping: 40 };

const tapak = posisiJalurBaru();
const titik = { x: 0, y: 0 };

/**
 * Beside the summit, the steps just past an island, such as 101 and 201, count as 'pulau'; step 1
 * does not. The others draw their size from a hash of the step, not from a fresh random number, so
 * it does not flicker between frames.
 */
function jenisBatu(n: number): JenisBatu {
  if (n === puncakTangga() || (n > 1 && n % JARAK_PULAU === 1)) return 'pulau';
  return hashAcak(n, 5) < 0.16 ? 'sedang' : 'kecil';
}

/**
 * Leaves 100 of the 140 margin at the sides, 130 of 180 above and 70 of 160 below.
 */
function batuTerlihat({ atas, bawah, kiri, kanan }: Pandangan, { x, y }: TitikGambar): boolean {
  const mendatar = x >= kiri + TEPI_BATU.samping && x <= kanan - TEPI_BATU.samping;
  return mendatar && y >= atas + TEPI_BATU.atas && y <= bawah - TEPI_BATU.bawah;
}

/** The straight track has only a front row. */
function gambarBarisBatu(ctx: Ctx, t: number, pandangan: Pandangan, baris: 'depan' | 'belakang') {
  const { J } = konteksTangga;
  const stat = keadaanMelayang.statDuniaM;
  // Runs from the highest step down, so that a lower stone covers a higher one where they overlap.
  for (let n = stat.nHi; n >= stat.nLo; n--) {
    if (n === 0 || pulauKah(n)) continue;
    const { z } = J.pusatTapak(n, tapak);
    // Each step belongs to exactly one row, so the two passes together draw no stone twice.
    const miliknya = J.lurus() || z < DALAM_ANAK_TANGGA ? 'depan' : 'belakang';
    if (miliknya !== baris || !batuTerlihat(pandangan, pusatBatu(n, titik))) continue;
    gambarBatu(ctx, n, jenisBatu(n), t);
    stat.batu++;
  }
}

function gambarAwanAntara(ctx: Ctx, t: number, { atas, bawah }: Pandangan) {
  ctx.globalAlpha = 0.42;
  for (let baris = Math.floor(atas / JARAK_AWAN) - 1; baris <= Math.ceil(bawah / JARAK_AWAN) + 1; baris++) {
    const undian = hashAcak(baris, 77);
    if (undian < 0.35) continue;
    // Drifts and wraps after 900. With undian 0.5 the cloud starts 138.5 right of X_PUSAT, moves
    // 17 a second and jumps back to the left end after about 24 seconds.
    const x = X_PUSAT - 360 + ((997 * undian + t * (10 + 14 * undian)) % 900);
    const y = JARAK_AWAN * baris + 120 * hashAcak(baris, 78);
    taruh(ctx, pilih(AWAN_ANTARA, hashAcak(baris, 79)), x, y, 0.18 + 0.12 * hashAcak(baris, 80));
  }
  // Set outright rather than restored, so the caller must come in with full opacity.
  ctx.globalAlpha = 1;
}

/** The islands and, on the zig-zag, the stones on which it turns. */
function gambarUjungRuas(ctx: Ctx, t: number, terendah: number, tertinggi: number) {
  const berbelok = !konteksTangga.J.lurus();
  const puncak = puncakTangga();
  // One flight further down, because n is a flight's upper end: when the lowest step is itself
  // such an end, it belongs to the flight below.
  const ruasTerendah = Math.floor(terendah / TANGGA_PER_RUAS) - 1;
  for (let ruas = Math.floor(tertinggi / TANGGA_PER_RUAS); ruas >= ruasTerendah; ruas--) {
    const n = TANGGA_PER_RUAS * (ruas + 1);
    // Where the summit has an island of its own, no turning stone is put there.
    if (n === 0 || n < dasarTangga() || n > puncak || (n === puncak && adaPulauPuncak())) continue;
    if (pulauKah(n)) gambarPulau(ctx, n, t);
    else if (berbelok) gambarBatuBelok(ctx, n, ruas, t);
  }
}

function gambarPijakanMulai(ctx: Ctx) {
  const { x, y } = konteksTangga.J.posTembok(1, titik);
  taruh(ctx, PIJAKAN_MULAI, x - 8, y + 6, 0.4);
  gambarAwalJalur(ctx);
}

function gambarTembokTerlihat(ctx: Ctx, t: number, pandangan: Pandangan, nomor: NomorTembok) {
  const { x, y } = konteksTangga.J.posTembok(nomor, titik);
  if (tembokTerlihat(pandangan, x, y)) gambarTembok(ctx, nomor, S.tembok[nomor], t, x, y);
}

/** The track as floating stones, under the camera's transform. */
export function gambarDuniaMelayang(ctx: Ctx, t: number) {
  const pandangan = ukurPandangan(TEPI);
  const stat = keadaanMelayang.statDuniaM;
  // Starts the count afresh; both rows add to it.
  stat.batu = 0;
  stat.nLo = Math.max(dasarTangga(), pandangan.terendah);
  stat.nHi = Math.min(puncakTangga(), pandangan.tertinggi);
  gambarLembah(ctx, t, pandangan);
  if (stat.nHi >= puncakTangga() - 14) gambarPuncak(ctx, t);
  gambarBarisBatu(ctx, t, pandangan, 'belakang');
  if (presetKualitasM().awanAntara) gambarAwanAntara(ctx, t, pandangan);
  gambarUjungRuas(ctx, t, stat.nLo, stat.nHi);
  if (stat.nLo <= 2 && stat.nHi >= -2) gambarPijakanMulai(ctx);
  gambarTembokTerlihat(ctx, t, pandangan, 1);
  gambarTembokTerlihat(ctx, t, pandangan, 2);
  gambarBarisBatu(ctx, t, pandangan, 'depan');
}
