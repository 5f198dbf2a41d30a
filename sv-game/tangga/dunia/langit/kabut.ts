/*
 * Lays moving fog over the screen, stronger the deeper the step. gambarKabutLembah turns the step
 * into one strength, which the chosen painter multiplies into its own opacity. It also saves and
 * restores the context's opacity, so the painters may overwrite it freely. Drift and pulse are
 * computed from the time, with nothing kept between frames.
 */
import { jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { isiPanggung } from '../../../runtime/kanvas/panggung';
import { spriteDunia } from '../../aset/pemuat';
import { presetKualitas, keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur, jalurElips } from '../../seni/kanvas';
import { LEBAR, TINGGI } from '../../tetapan';
import { taruh } from '../taruh';

/** The height is a share of the screen's, the drift in units a second. */
const KABUT_LEMBAH = [
  { id: 'dunia.lembah.kabut-a', tinggi: 0.3, laju: 14, awal: 0, besar: 0.62, pekat: 0.5 },
  { id: 'dunia.lembah.kabut-b', tinggi: 0.55, laju: -10, awal: 380, besar: 0.7, pekat: 0.42 },
  { id: 'dunia.lembah.kabut-c', tinggi: 0.82, laju: 18, awal: 160, besar: 0.8, pekat: 0.55 },
  { id: 'dunia.lembah.kabut-a', tinggi: 1.02, laju: -12, awal: 520, besar: 0.9, pekat: 0.6 },
];

/** It sets in softly, or its upper edge would lie across the sky as a line. */
const pita = hafalkan((ctx: Ctx) => {
  const gradien = ctx.createLinearGradient(0, 0.6 * TINGGI, 0, 0.9 * TINGGI);
  gradien.addColorStop(0, 'rgba(58,31,98,0)');
  gradien.addColorStop(1, 'rgb(58,31,98)');
  return gradien;
});

function gambarPitaKabut(ctx: Ctx, kuat: number) {
  ctx.globalAlpha = 0.22 * kuat;
  ctx.fillStyle = pita(ctx);
  isiPanggung(ctx, 0.6 * TINGGI);
}

function gambarKabutCadangan(ctx: Ctx, kuat: number, t: number) {
  for (let i = 0; i < 6; i++) {
    // Each ellipse fades between nothing and 0.45 of the strength, one radian apart from its
    // neighbour, so they don't all vanish together.
    ctx.globalAlpha = 0.45 * kuat * (0.5 + 0.5 * Math.sin(0.7 * t + i));
    jalurElips(ctx, modulo(190 * i + t * (14 + 4 * i), 1120) - 200, TINGGI * (0.2 + 0.14 * i), 260, 46);
    isiJalur(ctx, '#7A5BB0');
  }
}

function gambarLapisKabut(ctx: Ctx, kuat: number, t: number) {
  for (const { id, tinggi, laju, awal, besar, pekat } of KABUT_LEMBAH) {
    const kabut = spriteDunia(id);
    if (!kabut) continue;
    const skala = (kabut.logis ?? 1) * besar;
    const lebar = kabut.w * skala;
    // The range is the screen plus one picture's width, moved back by half a picture: x runs from
    // -lebar / 2 to LEBAR + lebar / 2.
    const x = modulo(awal + t * laju - 0.15 * S.cam.x, LEBAR + lebar) - lebar / 2;
    const y = TINGGI * tinggi + 10 * Math.sin(0.5 * t + awal) + ((0.04 * S.cam.y) % 60);
    // The pulse stays between half and full, so a layer never disappears while there is fog.
    ctx.globalAlpha = kuat * pekat * (0.75 + 0.25 * Math.sin(0.6 * t + awal));
    taruh(ctx, kabut, x, y, skala);
  }
}

/** The fog over the world, on the screen: it rises below step 40 and is full at -100. */
export function gambarKabutLembah(ctx: Ctx, pos: number, t: number) {
  // At step 5, for example, 35 / 140 gives a quarter of the full fog.
  const kuat = jepitSatu((40 - pos) / 140);
  if (kuat < 0.01) return;
  const { globalAlpha } = ctx;
  // The plain band serves presets without `sinar`. Otherwise the first picture alone decides
  // between the pictures and the ellipses; a later one that is missing is just skipped.
  if (!presetKualitas().sinar) gambarPitaKabut(ctx, kuat);
  else if (spriteDunia(KABUT_LEMBAH[0].id)) gambarLapisKabut(ctx, kuat, t);
  else gambarKabutCadangan(ctx, kuat, t);
  ctx.globalAlpha = globalAlpha;
}
