/*
 * Draws the middle panel of the HUD: race number and clock on top, a progress bar below, then the
 * WIN line and the trophy series sharing the last row. The WIN line grows from the left and
 * reports where it ends; the trophies are set from the right and drop their label when the two
 * would meet.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { PANJANG } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { sedangLomba } from '../inti/keadaan';
import {
  gambarElipsLomba,
  gambarPelatLomba,
  isiGarisLomba,
  jalurApiLomba,
  tulisTeksLomba,
  ukurTeksLomba,
} from '../kanvas';
import { overlayAktifLomba, type PentasLomba, teksWaktuLomba } from '../pentas';
import { KOTAK_PANEL_LOMBA, TOLERANSI } from '../tetapan';
import { ingat, KANAN, KIRI, MERAH_HUD, TEKS_KANAN, TEKS_KIRI, teksKali } from './teks';

/**
 * A longer series still shows five pips a team, as the row has no room for more.
 */
const PIP_MAKS = 5;
const X_KIRI = 198;

const teksRonde = ingat((ronde: number) => `LOMBA ${ronde}`);
const teksSisa = ingat((detik: number) => `SISA ${teksWaktuLomba(detik)}`);
const teksTarget = ingat((target: number) => `/${target}`);
export const teksWin = ingat((win: number) => `WIN ${win}`);

export const warnaWin = ({ rupa }: PentasLomba, win: number): string => (win < 0 ? MERAH_HUD : rupa.palet.emas);

/** The trophy pips that each team shows: none when trophies are off. */
export const jumlahPip = (pentas: PentasLomba): number =>
  overlayAktifLomba(pentas, 'piala') ? Math.min(PIP_MAKS, pentas.keadaan.A.seriPiala) : 0;

/** The flame of a run of wins or losses; gives its colour, or null when the run is too short for one. */
export function gambarApiBeruntun(pentas: PentasLomba, streak: number, x: number, y: number, besar: number) {
  // Runs of 0, 1 and -1 give no flame, and the null tells the caller to leave out the count as
  // well.
  if (Math.abs(streak) < 2) return null;
  const warna = pentas.rupa.warnaTim[streak > 0 ? 'maju' : 'mundur'].terang;
  jalurApiLomba(pentas.konteks.ctx, x, y, besar);
  isiGarisLomba(pentas.konteks.ctx, warna, 2.5);
  return warna;
}

function teksStatus({ keadaan }: PentasLomba): string {
  // Rounding up shows 10 for 9.2 seconds left. The tolerance keeps a remainder just above a whole
  // second from showing one too many, and the floor of 0 prevents a negative clock.
  if (sedangLomba(keadaan)) return teksSisa(Math.max(0, Math.ceil(keadaan.sisa - TOLERANSI)));
  return keadaan.fase === 'siap' ? 'SIAP' : 'FINIS';
}

/** Gives the x at which the line ends. */
function gambarBarisWin(pentas: PentasLomba, y: number): number {
  const { ctx } = pentas.konteks;
  const { win, streak, A } = pentas.keadaan;
  // The text call gives the width it drew, from which the next x follows: a label 60 wide leads to
  // 198 + 60 + 4 = 262.
  let x = X_KIRI + tulisTeksLomba(ctx, teksWin(win), X_KIRI, y, 22, warnaWin(pentas, win), KIRI) + 4;
  const warnaApi = gambarApiBeruntun(pentas, streak, x + 9, y, 9);
  // The count starts 22 further on to clear the flame; without a flame x stays, and the target
  // moves up close to the WIN count.
  if (warnaApi) x += 22 + tulisTeksLomba(ctx, teksKali(Math.abs(streak)), x + 22, y, 18, warnaApi, KIRI) + 6;
  return x + tulisTeksLomba(ctx, teksTarget(A.targetWin), x, y, 16, pentas.rupa.palet.kremRedup, TEKS_KIRI);
}

function gambarPip({ keadaan, konteks, rupa }: PentasLomba, sisi: Tim, x: number, y: number, jumlah: number) {
  for (let i = 0; i < jumlah; i++) {
    // Won trophies fill from the left, and the rest stay faint. Wins beyond the number of pips
    // don't show.
    const warna = i < keadaan.piala.seri[sisi] ? rupa.warnaTim[sisi].utama : 'rgba(255,255,255,.12)';
    gambarElipsLomba(konteks.ctx, x + 15 * i, y, 6, 6, warna, 2);
  }
}

function gambarSeriPiala(pentas: PentasLomba, y: number, xBebas: number) {
  const jumlah = jumlahPip(pentas);
  if (jumlah <= 0) return;
  // The start moves left by 30 for each pip per team, so the last pip stays at 513. With three,
  // the start is 418, one team's pips are at 426, 441 and 456, the other's at 483, 498 and 513.
  const dasar = 508 - 30 * jumlah;
  // A long run of wins needs the label's room.
  if (dasar - 6 - ukurTeksLomba('PIALA', 16, 'teks') > xBebas + 8) {
    tulisTeksLomba(pentas.konteks.ctx, 'PIALA', dasar - 6, y, 16, pentas.rupa.palet.krem, TEKS_KANAN);
  }
  gambarPip(pentas, 'maju', dasar + 8, y, jumlah);
  gambarPip(pentas, 'mundur', dasar + 8 + 15 * jumlah + 12, y, jumlah);
}

/** The race's number, clock and progress, the WIN count and the trophy series, in a panel whose top is at `y`. */
export function gambarPanelRondeLomba(pentas: PentasLomba, y: number) {
  const { ctx } = pentas.konteks;
  const { palet } = pentas.rupa;
  const { ronde, fase, rata } = pentas.keadaan;
  const { x0, x1 } = KOTAK_PANEL_LOMBA.tengah;
  const akhir = fase === 'akhir';
  gambarPelatLomba(ctx, x0, y, x1 - x0, KOTAK_PANEL_LOMBA.y1 - KOTAK_PANEL_LOMBA.y0, 14, palet.pelat, 4, palet.garis);
  tulisTeksLomba(ctx, teksRonde(ronde), X_KIRI, y + 20, 22, palet.krem, KIRI);
  tulisTeksLomba(ctx, teksStatus(pentas), 522, y + 22, akhir ? 38 : 34, akhir ? palet.emasTerang : palet.putih, KANAN);
  gambarPelatLomba(ctx, 210, y + 42, 300, 8, 4, 'rgba(255,255,255,.14)', 0);
  // The share is clamped to 0 to 1, so the fill can't leave its 300-wide track; half the distance
  // gives 150.
  gambarPelatLomba(ctx, 210, y + 42, 300 * jepitSatu(rata / PANJANG), 8, 4, palet.emas, 0);
  // The inner call runs first: it draws the WIN line, and its end tells the trophy series how much
  // room is left.
  gambarSeriPiala(pentas, y + 68, gambarBarisWin(pentas, y + 68));
}
