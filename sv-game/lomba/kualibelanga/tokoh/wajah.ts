/*
 * Paints the faces of the two figures, choosing eyes, brows and mouth by expression. Each exported
 * function draws the left eye, the right eye and then the mouth, from helpers that both figures
 * share. Nothing is kept between calls; `t` matters only for the turning spiral of the dizzy eye.
 * Later shapes cover earlier ones, so the order of the calls is part of the picture.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import { type Ctx, gambarElipsLomba, gambarPelatLomba, isiGarisLomba } from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { EkspresiPelari, EkspresiSaingan } from './seni';

// The drawn faces, in the figure's own coordinates.

const PUPIL = '#2A120A';
const RONGGA = '#7A1F1A';
const LIDAH = '#FF7B8A';
/** Lines that have to show on black iron. */
const GARIS_TERANG = '#F3E3CC';

/** An eye that looks to the right; `turun` lowers the pupil. */
function mataBuka(ctx: Ctx, x: number, y: number, r: number, pupil: number, turun = 0) {
  gambarElipsLomba(ctx, x, y, r, 1.15 * r, PALET.putih, 3);
  // The shift to the right grows with the eye: at r = 12 and pupil = 6 the pupil's centre lies
  // 3.36 to the right, and its edge at 9.36 stays inside the white.
  gambarElipsLomba(ctx, x + 0.28 * r, y + turun, pupil, 1.1 * pupil, PUPIL);
  gambarElipsLomba(ctx, x + 0.28 * r + 0.35 * pupil, y + turun - 0.4 * pupil, pupil / 3, pupil / 3, PALET.putih);
}

/**
 * Running from π to 0 passes over the top, so this fills the upper half of the eye. It needs the
 * same `r` as the eye beneath and must be drawn after it.
 */
function kelopak(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  ctx.beginPath();
  ctx.ellipse(x, y, r, 1.15 * r, 0, Math.PI, 0);
  ctx.closePath();
  isiGarisLomba(ctx, warna, 3);
}

/**
 * The middle point lies above both ends, which makes the closed eye an upward arch.
 */
function mataPejam(ctx: Ctx, x: number, y: number, warna: string) {
  jalurLengkung(ctx, x - 11, y + 4, x, y - 13, x + 11, y + 4);
  isiGarisLomba(ctx, null, 4, warna);
}

/**
 * A spiral of 24 steps of 0.52 radians, about two turns, which ends 3 short of `r` to stay within
 * the white. `t` rotates the whole spiral.
 */
function mataPusing(ctx: Ctx, x: number, y: number, r: number, t: number) {
  gambarElipsLomba(ctx, x, y, r, 1.1 * r, PALET.putih, 3);
  ctx.beginPath();
  for (let i = 0; i <= 24; i++) {
    const jari = ((r - 3) * i) / 24;
    ctx.lineTo(x + jari * Math.cos(0.52 * i + 10 * t), y + jari * Math.sin(0.52 * i + 10 * t));
  }
  isiGarisLomba(ctx, null, 2);
}

/** `sisi` is −1 for the left eye; `miring` lowers the inner end. */
function alis(ctx: Ctx, x: number, y: number, sisi: number, miring: number, warna: string = PALET.garis) {
  // With `sisi` −1 and `miring` 4 the outer end is at (x − 11, y − 4) and the inner one at (x +
  // 11, y + 4), a stern look. A negative `miring` raises the inner end instead.
  jalurGaris(ctx, x + 11 * sisi, y - miring, x - 11 * sisi, y + miring);
  isiGarisLomba(ctx, null, 4.5, warna);
}

/**
 * The lower half of an ellipse with its flat edge at y − 5; the tongue goes in last, over the
 * cavity.
 */
function mulutTawa(ctx: Ctx, x: number, y: number, garis: string) {
  ctx.beginPath();
  ctx.ellipse(x, y - 5, 15, 16, 0, 0, Math.PI);
  ctx.closePath();
  isiGarisLomba(ctx, RONGGA, 3, garis);
  gambarElipsLomba(ctx, x + 1, y + 5, 7, 4, LIDAH);
}

// ---------------------------------------------------------------- Si Kuali

const MATA_KUALI = { x: 14, y: -142, jarak: 20, r: 12 };
const MULUT_KUALI = { x: 14, y: -118 };

function mataKuali(ctx: Ctx, ekspresi: EkspresiPelari, sisi: number, t: number) {
  const { y, r } = MATA_KUALI;
  // `sisi` is −1 or 1, so the eyes stand at x = −6 and x = 34.
  const x = MATA_KUALI.x + sisi * MATA_KUALI.jarak;
  const lesu = ekspresi === 'sedih' || ekspresi === 'ngos';
  if (ekspresi === 'bangga') mataPejam(ctx, x, y, PALET.garis);
  else if (ekspresi === 'pusing') mataPusing(ctx, x, y, r + 1, t);
  else if (ekspresi === 'kaget') mataBuka(ctx, x, y, 1.15 * r, 3.5);
  else mataBuka(ctx, x, y, r, 6, lesu ? 5 : 0);
  // The lid comes after the open eye and hides its upper half; the pupil, lowered by 5, still
  // shows below it.
  if (ekspresi === 'ngos') kelopak(ctx, x, y, r, PALET.kualiPipi);
  // Startled eyes are larger, reaching almost 16 above their centre, so their brows sit at 22
  // instead of 14.
  if (ekspresi === 'tekad') alis(ctx, x, y - 14, sisi, 4);
  else if (ekspresi === 'kaget') alis(ctx, x, y - 22, sisi, -1);
  else if (lesu) alis(ctx, x, y - 17, sisi, -3.5);
}

function mulutKuali(ctx: Ctx, ekspresi: EkspresiPelari) {
  const { x, y } = MULUT_KUALI;
  switch (ekspresi) {
    case 'senang':
    case 'bangga':
      return mulutTawa(ctx, x, y, PALET.garis);
    case 'tekad':
      return gambarPelatLomba(ctx, x - 16, y - 5, 32, 11, 4, PALET.putih, 3);
    case 'sedih':
      jalurLengkung(ctx, x - 12, y + 5, x, y - 8, x + 12, y + 5);
      return isiGarisLomba(ctx, null, 3.5);
    case 'ngos':
    case 'pedas':
      gambarElipsLomba(ctx, x, y, 13, 9, RONGGA, 3);
      // The tongue reaches down to y + 17, past the mouth's lower edge at y + 9, so it hangs out.
      return gambarPelatLomba(ctx, x - 6, y + 1, 14, 16, 7, LIDAH, 2.5);
    case 'kaget':
      return gambarElipsLomba(ctx, x, y + 2, 8, 10, RONGGA, 3);
    case 'pusing':
      ctx.beginPath();
      // Six points from x − 15 to x + 15, alternately 4 below and 3 above the middle, make a
      // wavering mouth.
      for (let i = 0; i <= 5; i++) ctx.lineTo(x - 15 + 6 * i, y + (i % 2 ? -3 : 4));
      return isiGarisLomba(ctx, null, 3);
  }
}

export function gambarWajahKuali(ctx: Ctx, ekspresi: EkspresiPelari, t: number) {
  // The blush on the cheeks is left out for `pedas` alone.
  if (ekspresi !== 'pedas') {
    gambarElipsLomba(ctx, -20, -122, 9, 5.5, 'rgba(226,48,72,.45)');
    gambarElipsLomba(ctx, 50, -122, 9, 5.5, 'rgba(226,48,72,.45)');
  }
  mataKuali(ctx, ekspresi, -1, t);
  mataKuali(ctx, ekspresi, 1, t);
  mulutKuali(ctx, ekspresi);
}

// ---------------------------------------------------------------- Si Belanga

const MATA_BELANGA = { x: 41, y: -160, jarak: 17, r: 11 };
const MULUT_BELANGA = { x: 44, y: -128 };

function mataBelanga(ctx: Ctx, ekspresi: EkspresiSaingan | EkspresiPelari, sisi: number, t: number) {
  const { y, r } = MATA_BELANGA;
  const x = MATA_BELANGA.x + sisi * MATA_BELANGA.jarak;
  if (ekspresi === 'pamer' || ekspresi === 'tawa') mataPejam(ctx, x, y, GARIS_TERANG);
  else if (ekspresi === 'pusing') mataPusing(ctx, x, y, r + 1, t);
  else if (ekspresi === 'kaget') mataBuka(ctx, x, y, 1.25 * r, 4);
  else {
    // The lid covers everything above `y`. Lowering the pupil by 3 leaves only its top 2.5 units
    // hidden, which gives a half-closed look.
    mataBuka(ctx, x, y, r, 5, 3);
    kelopak(ctx, x, y, r, ekspresi === 'kesal' ? '#4A2A5E' : PALET.besiKilap);
  }
  if (ekspresi === 'kesal') alis(ctx, x, y - 14, sisi, 5, GARIS_TERANG);
}

/**
 * Expressions without a case of their own here get half-closed eyes and the lopsided smile of the
 * last branch. The laughing mouth strokes itself and returns early; the other branches only lay a
 * path.
 */
export function gambarWajahBelanga(ctx: Ctx, ekspresi: EkspresiSaingan | EkspresiPelari, t: number) {
  const { x, y } = MULUT_BELANGA;
  mataBelanga(ctx, ekspresi, -1, t);
  mataBelanga(ctx, ekspresi, 1, t);
  if (ekspresi === 'tawa') return mulutTawa(ctx, x, y, GARIS_TERANG);
  if (ekspresi === 'kaget') {
    ctx.beginPath();
    ctx.ellipse(x, y + 3, 5, 6.5, 0, 0, 2 * Math.PI);
  } else if (ekspresi === 'kesal') jalurLengkung(ctx, x - 12, y + 7, x, y - 3, x + 12, y + 7);
  else jalurLengkung(ctx, x - 13, y + 3, x + 4, y + 9, x + 15, y - 3);
  // Strokes whichever path was laid above; only the startled mouth is an opening and gets a fill.
  isiGarisLomba(ctx, ekspresi === 'kaget' ? RONGGA : null, 3, GARIS_TERANG);
}
