/*
 * Flies the dragon through the camera phase, with `S.sinemaV.u` (0 to 1) as its clock. `letakkan`
 * works out the whole pose from `u` and the host's place, so the step that emits fire and the pass
 * that draws agree without passing anything on. Both fill the same `naga` object, so each must
 * call `letakkan` before reading it. The strike is kept to one per cutscene by the flag `pukul`.
 */
import { campur, EASING, jepitSatu } from '../../runtime/kanvas/easing';
import { jepit } from '../../shared/bersih/saring';
import { ambilSprite } from '../aset/pemuat';
import { gambarEmoji, TINT_NAGA } from '../efek/lukis';
import { bunyiTangga, guncang, kilatLayarTangga } from '../efek-layar';
import { titikBadanLayar } from '../kamera/layar';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { partikel, tanpaJatahPartikel } from '../partikel/kolam';
import { partikelCincin, semburPartikel } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';
import { type Ctx, isiJalur, jalurElips } from '../seni/kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from '../seni/sprite';
import { LEBAR, TINGGI } from '../tetapan';
import { INTIP, type LetakTerbang, lengkung, PEKAT_MIN } from './terbang';

// Team TURUN's cutscene: the dragon dives from the top right, breathes fire and strikes the host.

const SPRITE_NAGA_SINEMA = 'turun.turun4.naga-pahlawan-utuh';
/** The shares of the camera phase at which its fire begins, and at which it arrives. */
const NAGA_SEMBUR = 0.35;
/**
 * The flight is stretched to end here; for the remaining 22% of the phase it hovers by the host.
 */
const NAGA_PUKUL = 0.78;
const WARNA_API = ['#FF5A1F', '#FFB02E', '#FFE27A'];

/** It serves as the sprite's options too. */
const naga = { x: 0, y: 0, sudut: 0, skala: 1, jangkar: 'cakar' };
/**
 * Filled anew for each burst, so that no array is made per step.
 */
const mulut: [number, number] = [0, 0];

/**
 * The end of the curve is read from the host at each call, so the dive still meets him if he moves
 * on the screen.
 */
const jalurX = (t: number) => lengkung(1.2 * LEBAR, 0.92 * LEBAR, titikBadanLayar().x + 18, t);
const jalurY = (t: number) => lengkung(-0.05 * TINGGI, 0.2 * TINGGI, titikBadanLayar().y - 14, t);

function letakkan(letak: LetakTerbang) {
  // At `u` = 0.39 half of the flight's time is over, the easing gives 0.5, and the scale is 0.62.
  const jauh = EASING.inOutCubic(jepitSatu(S.sinemaV.u / NAGA_PUKUL));
  const depan = Math.min(1, jauh + INTIP);
  letak.x = jalurX(jauh);
  letak.y = jalurY(jauh);
  letak.skala = campur(0.5, 0.74, jauh);
  // The horizontal difference is reversed because it flies left: level flight gives 0, and a dive
  // of 45 degrees about 0.27 radians. On arrival there is no way ahead to measure, so a slight
  // sway takes over.
  const tukik = 0.35 * Math.atan2(jalurY(depan) - letak.y, letak.x - jalurX(depan));
  letak.sudut = jauh < 1 ? jepit(tukik, -0.5, 0.5) : 0.03 * Math.sin(9 * S.now);
}

function semburApi() {
  const sprite = ambilSprite(SPRITE_NAGA_SINEMA);
  // The mouth cannot be placed without the sprite. At quality 0.5 a draw of 0.6 still emits and
  // 0.7 does not.
  if (!sprite || acakVisual() > faktorKualitas() + 0.15) return;
  letakkan(naga);
  const [x, y] = titikSpriteTangga(sprite, 'api', naga.x, naga.y, naga, mulut);
  const badan = titikBadanLayar();
  // A speed of 2.2 times the distance reaches the host in about 0.45 s, the middle of a puff's
  // life.
  for (const w of WARNA_API) {
    // biome-ignore format: a line for each group
    partikel({
      j: 'asap', w, a: 0.9, layar: true, x: x + acakAntara(-10, 10), y: y + acakAntara(-10, 10),
      vx: 2.2 * (badan.x - x) + acakAntara(-80, 80), vy: 2.2 * (badan.y - y) + acakAntara(-80, 80),
      umur: acakAntara(0.35, 0.55), u: acakAntara(14, 22), u1: acakAntara(36, 60),
    });
  }
}

function sambar() {
  const { x, y } = titikBadanLayar();
  S.sinemaV.pukul = true;
  tanpaJatahPartikel(() => {
    partikelCincin(x, y, true, WARNA_API[0], 20, 260, 0.5, 18);
    semburPartikel(x, y, true, 18, { w: WARNA_API, v0: 220, v1: 620, ay: 300, u0: 3, u1: 6 });
  });
  kilatLayarTangga(0.45, '#E0403A', true);
  guncang(0.9);
  bunyiTangga('ledak', 0.8);
}

export function langkahNaga() {
  const { u, pukul } = S.sinemaV;
  // The strike asks for no upper bound, so a long step that skips the fire still lands it.
  if (u > NAGA_SEMBUR && u < NAGA_PUKUL) semburApi();
  else if (u >= NAGA_PUKUL && !pukul) sambar();
}

export function gambarNagaSinema(ctx: Ctx, t: number) {
  const { u } = S.sinemaV;
  // It fades in over the first 8% and out over the last 6%: at 0.04 and at 0.97 it is half
  // visible.
  const pekat = jepitSatu(u / 0.08) * (1 - jepitSatu((u - 0.94) / 0.06));
  if (pekat < PEKAT_MIN) return;
  letakkan(naga);
  const { x, y, skala, sudut } = naga;
  ctx.save();
  ctx.globalAlpha = 0.25 * pekat;
  jalurElips(ctx, x - 40, y + 120, 160 * skala, 34 * skala);
  isiJalur(ctx, '#1A0006');
  ctx.globalAlpha = pekat;
  // The shadow and the emoji use the values copied before this, so only the sprite pulses.
  // `letakkan` sets the scale afresh each time, so the factor does not build up.
  naga.skala *= 1 + 0.025 * Math.sin(11 * t);
  if (!gambarSpriteTangga(ctx, SPRITE_NAGA_SINEMA, x, y, naga)) gambarEmoji(ctx, '🐉', 160, x, y, sudut, TINT_NAGA);
  ctx.restore();
}
