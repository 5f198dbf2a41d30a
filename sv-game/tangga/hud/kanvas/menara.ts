/*
 * Draws the stair as an upright gauge with the host's marker on it. `gambarMenaraMini` moves the
 * origin to the top of the gauge, and the other painters rely on that until its closing `restore`.
 * Steps become heights through `keY`, which the colours, notches, wall 1 and marker share; wall 2
 * sits at the foot instead. The marker comes last, so that it lies over the walls and the crown.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { jepit } from '../../../shared/bersih/saring';
import { PALET } from '../../gaya';
import type { NomorTembok } from '../../inti/tipe';
import { ruangAtas } from '../../kamera/layar';
import { dasarTangga, hpTembokTangga, presetKualitas, puncakTangga, keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur, jalurElips, jalurLingkaran } from '../../seni/kanvas';
import { gambarSpriteTangga, type OpsiSprite } from '../../seni/sprite';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { TINGGI } from '../../tetapan';
import { type Gradasi, gambarPelat, gradienTegak, masukKe } from '../pelat';
import { PUTIH, teksBulat } from '../teks';

// The tower is drawn about the top of its gauge.

const X_MENARA = 690;
/**
 * From 0.2 to 0.66 of the screen's height. The 0.2 is also where `gambarMenaraMini` puts the
 * origin, so the two must change together.
 */
const PANJANG = (0.66 - 0.2) * TINGGI;
const JARAK_TAKIK = 250;
const TEMBOK = {
  1: { label: 'T1', warna: '#C9B79C', naikPerisai: 18 },
  2: { label: 'T2', warna: PALET.ungu, naikPerisai: 34 },
};
const GRADASI_KUALI = [PALET.kualiAtas, PALET.kualiBawah];
const PERISAI: OpsiSprite = { skala: 34 / 256 };
const MAHKOTA: OpsiSprite = { skala: 44 / 256 };
const HP: OpsiTeksHias = { align: 'right' };

/**
 * The summit is at 0 and the floor at `PANJANG`, so the summit must lie above the floor. With a
 * summit at 1000 and a floor at -500, step 250 falls on the middle: 750 / 1500.
 */
const keY = (tangga: number) => (PANJANG * (puncakTangga() - tangga)) / (puncakTangga() - dasarTangga());

/** By the share of the gauge that lies above wall 1. */
// biome-ignore format: the stops on two lines
const gradasiUkur = hafalkan((batas: number): Gradasi => [
  [0, PALET.emas], [0.3 * batas, '#9BE07A'], [0.65 * batas, PALET.naikTerang], [batas, PALET.naik],
  [campur(batas, 1, 0.02), '#5C2A86'], [1, '#2A1040'],
], 8);

function gambarUkur(ctx: Ctx) {
  gambarPelat(ctx, -13, -9, 26, PANJANG + 18, 13, PALET.pelat, 4);
  // The colour turns to purple almost at once below wall 1: with a share of 0.9 the change runs
  // only from 0.9 to 0.902.
  gambarPelat(ctx, -6, 0, 12, PANJANG, 6, gradienTegak(gradasiUkur(keY(0.5) / PANJANG), 0, PANJANG));
  ctx.beginPath();
  for (let tangga = JARAK_TAKIK; tangga < puncakTangga(); tangga += JARAK_TAKIK) ctx.rect(-6, keY(tangga) - 1, 12, 2);
  isiJalur(ctx, 'rgba(42,26,16,.6)');
}

function warnaHp(porsi: number): string {
  if (porsi < 0.25) return PALET.turunTeks;
  return porsi < 0.6 ? PALET.emasTerang : PUTIH;
}

function gambarTembokMini(ctx: Ctx, nomor: NomorTembok, y: number) {
  const { hpVis, jebol } = S.tembok[nomor];
  const { label, warna, naikPerisai } = TEMBOK[nomor];
  // A broken wall counts as empty whatever `hpVis` still says, which also gives it the cracked
  // shield and the colour of low HP. The 1 keeps the division from a zero maximum.
  const porsi = jebol ? 0 : hpVis / Math.max(1, hpTembokTangga());
  const isi = jebol ? '#6E6480' : warna;
  // The HP stands 27 below the shield, so at 9 below wall 1 but 7 above wall 2, which lies at the
  // gauge's foot.
  const yPerisai = y - naikPerisai;
  gambarPelat(ctx, -17, y - 5, 34, 10, 3, isi, 3);
  masukKe(ctx, -38, yPerisai, 1, jebol ? 0.65 : 1);
  const perisai = porsi < 0.5 ? 'dunia.ui.perisai-retak' : 'dunia.ui.perisai';
  if (!gambarSpriteTangga(ctx, perisai, 0, 0, PERISAI)) gambarPelat(ctx, -14, -15, 28, 30, 8, isi, 3);
  ctx.restore();
  teksHias(ctx, label, -38, yPerisai, 15, PUTIH);
  // Rounded up, so that a standing wall with 0.2 HP left reads 1 and not 0.
  teksHias(ctx, jebol ? 'JEBOL' : teksBulat(Math.ceil(hpVis)), -20, yPerisai + 27, jebol ? 15 : 18, warnaHp(porsi), HP);
}

function gambarPenanda(ctx: Ctx, waktu: number) {
  const napas = presetKualitas().hiasHud ? 1.2 * Math.sin(6 * waktu) : 0;
  // Held to the gauge's ends, however far the drawn position goes. The breath changes the size by
  // a tenth at most.
  masukKe(ctx, 0, keY(jepit(S.vis.p, dasarTangga(), puncakTangga())), 1 + napas / 12);
  jalurLingkaran(ctx, 0, 0, 12);
  isiJalur(ctx, gradienTegak(GRADASI_KUALI, -12, 12), 3.5, PALET.kualiGaris);
  jalurLingkaran(ctx, 0, -14.5, 3);
  isiJalur(ctx, PALET.tutup, 2, PALET.kualiGaris);
  jalurElips(ctx, 0, -8.5, 12, 4.5);
  isiJalur(ctx, PALET.tutup, 2.5, PALET.kualiGaris);
  ctx.restore();
}

/** The whole stair as a gauge: the summit, both walls with their HP, and the host. */
export function gambarMenaraMini(ctx: Ctx, waktu: number) {
  masukKe(ctx, X_MENARA, 0.2 * TINGGI + ruangAtas());
  gambarUkur(ctx);
  gambarTembokMini(ctx, 1, keY(0.5));
  gambarTembokMini(ctx, 2, PANJANG - 2);
  if (!gambarSpriteTangga(ctx, 'dunia.ui.mahkota', 0, -26, MAHKOTA)) teksHias(ctx, '★', 0, -26, 30, PALET.emas);
  gambarPenanda(ctx, waktu);
  ctx.restore();
}
