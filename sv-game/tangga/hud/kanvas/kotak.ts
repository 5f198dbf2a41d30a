/*
 * Draws the boxes with the win count and the host's step, and passes the coin meter and the mini
 * tower to their own painters, all through `gambarDiLetak`, which applies the place set in the
 * overlay. Before drawing, each frame compares the win count with the one kept in `S` and starts
 * or ages the pop of the WIN box. It also leaves `S.barisKoin` there for the countdown to read.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { terapkanLetakKanvas } from '../../../runtime/kanvas/ukuran-render';
import { KOTAK_HUD_TANGGA } from '../../../shared/tangga/overlay';
import { PALET } from '../../gaya';
import { ruangAtas } from '../../kamera/layar';
import { konteksTangga, puncakTangga, keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { TINGGI } from '../../tetapan';
import { BAYANGAN, EMAS_TEKS, gambarKilap, gambarPelat, gradienTegak, masukKe } from '../pelat';
import { dibatasi, PUTIH, teksBulat } from '../teks';
import { gambarMenaraMini } from './menara';
import { gambarMeterKoin } from './meter';

const WIN = { x: 20, lebar: 172, tinggi: 94, jari: 24 };
const GRADASI_WIN = [PALET.emasTerang, PALET.emas, PALET.emasTua];
const GRADASI_RUGI = [PALET.turunTerang, PALET.turun, PALET.turunTua];
const UNGU_TEKS = ['#EBD2FF', '#B266FF'];
/**
 * Counted in drawn frames, not in seconds: the pop lasts longer where fewer frames are drawn.
 */
const BINGKAI_POP = 24;

const NILAI_WIN: OpsiTeksHias = { maksW: 88 };
const LABEL: OpsiTeksHias = { align: 'left', bayang: false };
const NILAI_POSISI: OpsiTeksHias = { align: 'right' };
const PUNCAK: OpsiTeksHias = { align: 'left', maksW: 114 };

const teksPuncak = ingat((puncak: number) => `/ ${puncak}`);
const yBaris = () => 0.195 * TINGGI + ruangAtas();

function gambarKotakWin(ctx: Ctx) {
  const { lebar, tinggi, jari } = WIN;
  const tengah = WIN.x + lebar / 2;
  const kiri = -lebar / 2;
  const atas = -tinggi / 2;
  // The origin goes to the middle of the box, so that the pop swells it evenly. `tengah` is 106,
  // and the label meant for x 66 is therefore drawn at -40.
  masukKe(ctx, tengah, yBaris() - atas, 1 + 0.12 * EASING.outCubic(S.popWin));
  gambarPelat(ctx, kiri, atas + 6, lebar, tinggi, jari, BAYANGAN);
  gambarPelat(
    ctx,
    kiri,
    atas,
    lebar,
    tinggi,
    jari,
    gradienTegak(S.win < 0 ? GRADASI_RUGI : GRADASI_WIN, atas, -atas),
    6,
  );
  gambarKilap(ctx, kiri + 9, atas + 6, lebar - 18, 0.36 * tinggi - 6);
  teksHias(ctx, 'WIN', 66 - tengah, 2, 30, PUTIH);
  teksHias(ctx, teksBulat(S.win), 144 - tengah, 2, 66, PUTIH, NILAI_WIN);
  ctx.restore();
}

/** The step that the box names: cut towards zero, forgiving the rounding of a sum of many flows. */
const tanggaTampil = (pos: number): number => Math.trunc(pos + (pos < 0 ? -1e-6 : 1e-6)) || 0;

function warnaPosisi(tangga: number) {
  if (tangga < 1) return UNGU_TEKS;
  return tangga >= puncakTangga() ? EMAS_TEKS : PUTIH;
}

function gambarKotakPosisi(ctx: Ctx) {
  const atas = yBaris() + 5;
  const y = atas + 43;
  // A sum of 41.9999999 shows as 42, 41.9 as 41 and -0.5 as a plain 0.
  const tangga = tanggaTampil(S.pos);
  gambarPelat(ctx, 206, atas, 362, 84, 22, PALET.pelat, 5);
  const lebarLabel = teksHias(ctx, 'Tangga', 228, y + 2, 25, '#F3E3CC', LABEL) || 86;
  // From the label's left edge to the number's right edge are 206 (434 - 228). With a label of 86
  // and a gap of 22 the number gets 98.
  const ruang = Math.min(126, 206 - lebarLabel - 22);
  teksHias(ctx, teksBulat(tangga), 434, y, 54, warnaPosisi(tangga), dibatasi(NILAI_POSISI, ruang));
  teksHias(ctx, teksPuncak(puncakTangga()), 444, y + 6, 29, '#D9C3A6', PUNCAK);
}

/** Draws an element where the streamer has put it. */
export function gambarDiLetak(
  ctx: Ctx,
  id: keyof typeof KOTAK_HUD_TANGGA,
  gambar: (ctx: Ctx, waktu: number) => void,
  waktu: number,
) {
  terapkanLetakKanvas(ctx, konteksTangga.ov, id, KOTAK_HUD_TANGGA[id].kotak, gambar, waktu);
}

/** The four boxes that a streamer can move: WIN, position, coin meter and mini tower. */
export function gambarKotakHud(ctx: Ctx, waktu: number) {
  // No pop on the first frame, when there is no earlier count to compare with.
  if (S.winLalu !== null && S.win !== S.winLalu) S.popWin = 1;
  S.winLalu = S.win;
  S.popWin = Math.max(0, S.popWin - 1 / BINGKAI_POP);
  gambarDiLetak(ctx, 'win', gambarKotakWin, waktu);
  gambarDiLetak(ctx, 'posisi', gambarKotakPosisi, waktu);
  // Set in each frame, with or without a meter: the countdown takes its upper limit from the coin
  // row only while this is true.
  S.barisKoin = konteksTangga.ov.meter;
  if (S.barisKoin) gambarDiLetak(ctx, 'meter', gambarMeterKoin, waktu);
  if (konteksTangga.ov.menara) gambarDiLetak(ctx, 'menara', gambarMenaraMini, waktu);
}
