/*
 * Draws the light effects round the host from the shared state, without changing that state. The
 * strength of each side comes from `dayaSisi` and sets the size, speed and opacity of its chevrons
 * and beams, while `RUPA_SISI` gives their direction and colours. Movement is worked out from the
 * time passed in, so no effect keeps a position between frames. The only things kept are two
 * scratch points, which are refilled for each beam. Every `pudarkan` is paired with a
 * `ctx.restore()`, and a new early exit between the two would upset the context for later layers.
 */
import { campur, EASING, jepitSatu } from '../../runtime/kanvas/easing';
import type { PerSisi, Sisi } from '../../shared/tangga/sisi';
import { PALET } from '../gaya';
import type { TitikGambar } from '../jalur';
import { keadaanTangga as S } from '../keadaan';
import { barisAcak } from '../seni/acak';
import { gambarLingkaranRune } from '../seni/benda';
import { gambarBintang, pijar } from '../seni/cap';
import { type Ctx, garisi, isiJalur, jalurGores, jalurLingkaran, SEPUTARAN } from '../seni/kanvas';
import type { EfekTangga } from '../tipe-visual';
import { dayaSisi } from './daya';
import { setelTitik, titikBaru } from './geometri';
import { garisiPudar, pudarkan } from './lukis';
import { TINGGI_BADAN_HOST } from './rig/ukuran';

// The light round the host: of his speed, of the pushes on him, and of their hits.

const GARIS_EKSPRES = barisAcak(12, 4242);
const RUAS_PETIR = 12;

/** `arah` is the side's way on the screen. Chevrons alternate two colours; a beam has an edge, a body and a core. */
const RUPA_SISI: PerSisi<{ arah: number; panah: readonly string[]; petir: readonly string[] }> = {
  naik: { arah: -1, panah: [PALET.naikTerang, PALET.emasTerang], petir: [PALET.naik, PALET.naikTerang, '#FFF6C0'] },
  turun: { arah: 1, panah: [PALET.turunTerang, '#B266FF'], petir: ['#8E1F2A', PALET.turunTerang, '#FFE0DA'] },
};

/**
 * Scratch points shared by both beams, which saves making new ones each frame. Their values hold
 * only until the next `setelTitik`, so a beam must be drawn before the next one is set up.
 */
const pangkal = titikBaru();
const ujung = titikBaru();

/** A column of light, and streaks that run against his way. */
export function gambarAuraEkspres(ctx: Ctx, t: number) {
  const naik = S.eksArah > 0;
  const arah = naik ? 1 : -1;
  ctx.save();
  ctx.translate(S.vis.x, S.vis.y - 0.8 * TINGGI_BADAN_HOST);
  ctx.globalCompositeOperation = 'lighter';
  // Taken once, before the loop overwrites `globalAlpha`, so the streaks keep the caller's opacity
  // and do not dim one another.
  const dasar = ctx.globalAlpha * S.ekspres;
  ctx.save();
  ctx.scale(1, 5.5);
  pijar(ctx, 0, 0, 80, naik ? PALET.naikTerang : PALET.turunTerang, 0.34 * S.ekspres);
  ctx.restore();
  for (let i = 0; i < GARIS_EKSPRES.length; i++) {
    const { u: jarak, p: awal, l: panjang, w: lebar, a: terang } = GARIS_EKSPRES[i];
    // The fraction of its run that a streak has covered. The sine in the next line is 0 at both
    // ends, so the jump from 1 back to 0 is not seen.
    const lewat = (awal + t * (1.3 + 0.9 * lebar)) % 1;
    ctx.globalAlpha = dasar * (0.26 + 0.34 * terang) * Math.sin(Math.PI * lewat);
    ctx.beginPath();
    jalurGores(
      ctx,
      (i % 2 ? 1 : -1) * (26 + 48 * jarak),
      (lewat - 0.5) * 820 * arah,
      0,
      -arah,
      46 + 104 * panjang,
      4 + 3.5 * lebar,
    );
    isiJalur(ctx, naik ? PALET.emasTerang : '#C79BFF');
  }
  ctx.restore();
}

function jalurPanah(ctx: Ctx, x: number, y: number, ukuran: number, arah: number) {
  // With size 20, `y` 100 and `arah` -1 the tail lies at 104, the tip at 84 and the inner notch at
  // 95, which makes a chevron that points up.
  const belakang = y - arah * 0.2 * ukuran;
  ctx.beginPath();
  ctx.moveTo(x - ukuran, belakang);
  ctx.lineTo(x, y + arah * 0.8 * ukuran);
  ctx.lineTo(x + ukuran, belakang);
  ctx.lineTo(x + 0.55 * ukuran, belakang);
  ctx.lineTo(x, y + arah * 0.25 * ukuran);
  ctx.lineTo(x - 0.55 * ukuran, belakang);
  ctx.closePath();
}

function gambarPanah(ctx: Ctx, sisi: Sisi, x: number, y: number, t: number) {
  const daya = dayaSisi(sisi);
  if (daya <= 0.02) return;
  const { arah, panah } = RUPA_SISI[sisi];
  for (let i = 0; i < 3; i++) {
    // The three chevrons are a third of a cycle apart. Each starts 40 from `y` and fades to
    // nothing as it gets to its far end, which is 200 away at full strength.
    const lewat = (t * (1.2 + 2.2 * daya) + i / 3) % 1;
    pudarkan(ctx, (1 - lewat) * (0.35 + 0.55 * daya));
    jalurPanah(ctx, x, y + arah * (40 + lewat * (90 + 70 * daya)), 14 + 16 * daya, arah);
    isiJalur(ctx, panah[i % 2], 3);
    ctx.restore();
  }
}

const xPetir = (dari: TitikGambar, ke: TitikGambar, bagian: number, fase: number) =>
  campur(dari.x, ke.x, bagian) +
  Math.sin(9 * bagian + 22 * fase) * (S.adu.on ? 5 + 5 * S.adu.kuat : 2) * Math.sin(Math.PI * bagian);

/** One side's beam in a duel, with a spark that runs along it. */
function gambarPetirAdu(ctx: Ctx, sisi: Sisi, dari: TitikGambar, ke: TitikGambar, fase: number) {
  const daya = dayaSisi(sisi);
  const tebal = 4 + 8 * daya;
  const { 0: tepi, 1: badan, 2: inti } = RUPA_SISI[sisi].petir;
  ctx.beginPath();
  // On an empty path the first `lineTo` acts as a `moveTo`. The one path is then stroked from the
  // wide glow to the thin core, each over the last.
  for (let i = 0; i <= RUAS_PETIR; i++)
    ctx.lineTo(xPetir(dari, ke, i / RUAS_PETIR, fase), campur(dari.y, ke.y, i / RUAS_PETIR));
  garisiPudar(ctx, 2.4 * tebal, badan, 0.35);
  garisi(ctx, tebal + 3, tepi);
  garisi(ctx, tebal, badan);
  garisi(ctx, Math.max(1.5, 0.3 * tebal), inti);
  // The spark uses the same `xPetir` and phase as the beam, so it follows the beam's sway on its
  // way from `dari` to `ke`.
  const bagian = (fase * (1.5 + 2 * daya)) % 1;
  jalurLingkaran(ctx, xPetir(dari, ke, bagian, fase), campur(dari.y, ke.y, bagian), 0.7 * tebal);
  isiJalur(ctx, inti);
}

function gambarTarikMenarik(ctx: Ctx, x: number, y: number, t: number) {
  const naik = dayaSisi('naik');
  const turun = dayaSisi('turun');
  const atas = y - 95 - 30 * naik;
  const bawah = S.vis.y + 22 + 8 * turun;
  if (naik > 0.02) {
    gambarPetirAdu(ctx, 'naik', setelTitik(pangkal, x, y - 10), setelTitik(ujung, x + 8 * Math.sin(3 * t), atas), t);
    pudarkan(ctx, 0.55 + 0.45 * naik);
    gambarBintang(ctx, x, atas, 10 + 8 * naik, 3 * t, PALET.emasTerang, 3);
    ctx.restore();
  }
  if (turun > 0.02) {
    gambarPetirAdu(
      ctx,
      'turun',
      setelTitik(pangkal, x, y + 20),
      setelTitik(ujung, x - 6 * Math.sin(3 * t), bawah),
      t + 1.3,
    );
    gambarLingkaranRune(ctx, x, bawah, 11 + 6 * turun, -4 * t, PALET.turunTerang, 0.9);
  }
}

/** Chevrons for each side's push, and in a duel their beams and the spark where they meet. */
export function gambarAuraArus(ctx: Ctx, t: number) {
  const { x, amp } = S.vis;
  const y = S.vis.y - TINGGI_BADAN_HOST;
  gambarPanah(ctx, 'naik', x, y, t);
  gambarPanah(ctx, 'turun', x, y, t);
  // The beams follow the fading `amp.adu`, but the spark below needs `S.adu.on`, so it goes out at
  // once while the beams still fade.
  if (!amp || amp.adu < 0.02) return;
  pudarkan(ctx, amp.adu);
  gambarTarikMenarik(ctx, x, y, t);
  ctx.restore();
  if (!S.adu.on) return;
  const ukuran = 12 + 6 * Math.abs(Math.sin(20 * t)) + 10 * S.adu.kuat;
  gambarBintang(ctx, x, y, ukuran, 9 * t, '#FFFFFF');
  gambarBintang(ctx, x, y, 0.6 * ukuran, -7 * t, PALET.emasTerang);
}

function gambarSinar(ctx: Ctx, { x, y, w, t }: EfekTangga, jauh: number, pekat: number) {
  pudarkan(ctx, pekat);
  ctx.translate(x, y);
  ctx.rotate(1.5 * t);
  ctx.beginPath();
  // Points are transformed as they are added to the path, so turning the context between rays
  // spreads all ten over a full circle, and one fill paints them.
  for (let i = 0; i < 10; i++) {
    ctx.moveTo(0, 0);
    ctx.lineTo(jauh, -12);
    ctx.lineTo(jauh, 12);
    ctx.rotate(SEPUTARAN / 10);
  }
  isiJalur(ctx, w);
  ctx.restore();
}

/** The magic circles and rays that hits leave in the world. */
export function gambarEfekHost(ctx: Ctx) {
  for (const efek of S.efek) {
    const { x, y, r, t } = efek;
    // With `r` 100 and half the time gone, `mekar` is 0.875: the outer circle has a radius of 90,
    // the inner one 53.75, and the outer opacity is 0.5.
    const lewat = jepitSatu(t / efek.dur);
    const mekar = EASING.outCubic(lewat);
    if (efek.jenis === 'sinar') {
      gambarSinar(ctx, efek, r * mekar + 40, 0.55 * (1 - lewat));
      continue;
    }
    gambarLingkaranRune(ctx, x, y, campur(20, r, mekar), 4 * t, efek.w, 1 - lewat);
    gambarLingkaranRune(ctx, x, y, campur(10, 0.6 * r, mekar), -6 * t, '#FFFFFF', 0.7 * (1 - lewat));
  }
}
