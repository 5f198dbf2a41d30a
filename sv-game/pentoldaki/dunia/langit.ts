/*
 * Fills the screen with a vertical blend, then lays one of four skies over it: night or day, each
 * drawn from sprites or from plain shapes. Nothing about stars or clouds is stored between frames.
 * Each place is worked out afresh from an index, the seconds `t` and the pixels the camera has
 * come, so equal inputs give an equal picture. Small fractions of that distance (0.02 to 0.08)
 * make the far things lag behind the road, and `modulo` brings back on one side what leaves on the
 * other.
 */
import { modulo } from '../../runtime/kanvas/easing';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { type Ctx, jalurLingkaran, SEPUTARAN } from '../../runtime/kanvas/jalur';
import { lingkaranPentoldaki } from '../rupa';
import { adaSpritePentoldaki, ambilSpritePentoldaki } from '../seni';
import { gambarPendar, isiGradasi, type Lukisan, mulaiSentimeter, skalaSprite, taruh } from './lukisan';

const AWAN = ['langit.awan-1', 'langit.awan-2', 'langit.awan-3', 'langit.awan-4'];
const BINTANG = ['langit.bintang-kecil', 'langit.bintang-sedang', 'langit.bintang-besar'];
const JUMLAH_AWAN = 5;
/** The discs of a vector cloud: x, y and radius in centimetres. */
// biome-ignore format: a short table
const GUMPAL_AWAN = [[0, 0, 66], [60, -20, 55], [116, 0, 60], [55, 16, 55]];

/** How far the camera has come, in pixels. */
const tempuh = ({ kam }: Lukisan) => kam.x * kam.K;

function gambarDasarLangit({ ctx, kam, palet }: Lukisan) {
  ctx.beginPath();
  ctx.rect(0, 0, kam.W, kam.H);
  // The blend ends at 70% of the height; below that the canvas carries on the last colour.
  isiGradasi(ctx, palet.langitA, palet.langitB, 0, 0.7 * kam.H);
}

/** `ayun` is how deeply they twinkle; they fill `tinggi` pixels from `atas` down. */
function gambarTitikBintang(lukisan: Lukisan, jumlah: number, ayun: number, atas: number, tinggi: number) {
  const { ctx, kam, t } = lukisan;
  ctx.fillStyle = '#fff';
  for (let i = 0; i < jumlah; i++) {
    // Stars 0, 7, 14 and so on are the larger ones.
    const sisi = i % 7 ? 1.4 : 2.2;
    // Opacity runs from 1 - 2 * `ayun` to 1, so 0.45 gives 0.1 to 1. Above 0.5 it would turn
    // negative, which canvas ignores, keeping the previous star's value. Adding `i` puts
    // neighbours out of step.
    ctx.globalAlpha = 1 - ayun + ayun * Math.sin(1.3 * t + i);
    ctx.fillRect(modulo(997 * i - 0.02 * tempuh(lukisan), kam.W), atas + ((131 * i) % tinggi), sisi, sisi);
  }
  ctx.globalAlpha = 1;
}

/**
 * The gradient is centred on the origin, and canvas applies the current transform when filling.
 * One remembered gradient therefore serves wherever `gambarSinar` has moved the origin.
 */
const sinarMatahari = hafalkan((ctx: Ctx, dalam: number, pekat: number) => {
  const sinar = ctx.createRadialGradient(0, 0, dalam, 0, 0, 260);
  sinar.addColorStop(0, `rgba(255,236,160,${pekat})`);
  sinar.addColorStop(1, 'rgba(255,236,160,0)');
  return sinar;
});

/** `dalam` is the radius, in centimetres, from which the light fades. */
function gambarSinar({ ctx, kam, preset }: Lukisan, x: number, y: number, dalam: number, pekat: number) {
  if (!preset.kabut) return;
  mulaiSentimeter(ctx, x, y, kam.K);
  ctx.fillStyle = sinarMatahari(ctx, dalam, pekat);
  jalurLingkaran(ctx, 0, 0, 260);
  ctx.fill();
  ctx.restore();
}

function gambarMalamSprite(lukisan: Lukisan) {
  const { ctx, kam, t } = lukisan;
  gambarTitikBintang(lukisan, 60, 0.5, kam.yPita(0), 0.45 * kam.H);
  for (let i = 0; i < 7; i++) {
    const x = modulo(((0.31 * i + 0.07) % 1) * kam.W - 0.03 * tempuh(lukisan), kam.W);
    const y = kam.yPita(0.05 + ((0.17 * i) % 0.33));
    taruh(ctx, ambilSpritePentoldaki(BINTANG[i % 3]), x, y, kam.K * (0.85 + 0.15 * Math.sin(2 * t + i)));
  }
  // The halo comes before the moon, so that the moon lies on top of it.
  if (lukisan.preset.kabut) gambarPendar(ctx, 0.8 * kam.W, kam.yPita(0.12), 0.8 * kam.K, '#fff1c0', 0.55);
  taruh(ctx, ambilSpritePentoldaki('langit.bulan-purnama'), 0.8 * kam.W, kam.yPita(0.12), 1.05 * kam.K);
}

function gambarAwanSprite(lukisan: Lukisan, i: number) {
  const { ctx, kam, t } = lukisan;
  const awan = ambilSpritePentoldaki(AWAN[i % AWAN.length]);
  if (!awan) return;
  const meter = kam.K * (i % 2 ? 0.6 : 0.78);
  const lebar = awan.w * skalaSprite(awan, meter);
  // The range is one cloud width wider than the screen on both sides, so the jump from left to
  // right happens out of sight. With a screen of 1000 and a cloud of 200, x runs from -200 to
  // 1200. The wind takes 6 pixels a second.
  const x = modulo(0.47 * i * kam.W - 0.08 * tempuh(lukisan) - 6 * t, kam.W + 2 * lebar) - lebar;
  taruh(ctx, awan, x, kam.yPita(0.07 + 0.065 * (i % 3)), meter, 0, 0.95);
}

function gambarSiangSprite(lukisan: Lukisan) {
  const { ctx, kam, t } = lukisan;
  const sore = lukisan.tema === 'pantai';
  const matahari = ambilSpritePentoldaki(sore ? 'langit.matahari-sore' : 'langit.matahari-pagi');
  const meter = kam.K * 0.72 * (1 + 0.02 * Math.sin(0.8 * t));
  gambarSinar(lukisan, 0.8 * kam.W, kam.yPita(0.12), 60, 0.4);
  taruh(ctx, matahari, 0.8 * kam.W, kam.yPita(0.12), meter, sore ? 0 : 0.05 * t);
  for (let i = 0; i < JUMLAH_AWAN; i++) gambarAwanSprite(lukisan, i);
}

function gambarMalamVektor(lukisan: Lukisan) {
  const { ctx, kam } = lukisan;
  gambarTitikBintang(lukisan, 70, 0.45, 0, 0.5 * kam.H);
  mulaiSentimeter(ctx, 0.78 * kam.W, 0.13 * kam.H, kam.K);
  // The bite is left out rather than painted over: no one colour matches the sky's blend.
  jalurLingkaran(ctx, 28, -12, 55);
  // The rectangle has to enclose both the moon and the whole bite, which spans -27 to 83 across
  // and -67 to 43 down. Under the even-odd rule the bite then counts twice and is cut out; any
  // part of it outside the rectangle would count once and stay paintable.
  ctx.rect(-70, -70, 160, 140);
  ctx.clip('evenodd');
  lingkaranPentoldaki(ctx, 0, 0, 65, '#fff1c0');
  ctx.restore();
}

function gambarSiangVektor(lukisan: Lukisan) {
  const { ctx, kam, t } = lukisan;
  gambarSinar(lukisan, 0.8 * kam.W, 0.12 * kam.H, 80, 0.35);
  lingkaranPentoldaki(ctx, 0.8 * kam.W, 0.12 * kam.H, 0.9 * kam.K, lukisan.tema === 'pantai' ? '#ff8f4f' : '#ffe27a');
  ctx.fillStyle = '#fff';
  for (let i = 0; i < JUMLAH_AWAN; i++) {
    // A cloud reaches 176 centimetres right of x, so the margin of 300 pixels hides the jump while
    // a metre is under about 170 pixels.
    const x = modulo(420 * i - 0.08 * tempuh(lukisan) - 6 * t, kam.W + 600) - 300;
    mulaiSentimeter(ctx, x, kam.H * (0.07 + 0.06 * (i % 3)), kam.K);
    ctx.beginPath();
    // `arc` joins each disc to the next with a straight line. These lines stay inside the third
    // disc, so they add nothing to the outline.
    for (const gumpal of GUMPAL_AWAN) ctx.arc(gumpal[0], gumpal[1], gumpal[2], 0, SEPUTARAN);
    ctx.fill();
    ctx.restore();
  }
}

/** The blend of the sky, with sun and clouds or moon and stars. */
export function gambarLangit(lukisan: Lukisan) {
  gambarDasarLangit(lukisan);
  // The first cloud decides for the whole sky. Another sprite that is absent is merely left out,
  // since `taruh` skips null.
  if (adaSpritePentoldaki(AWAN[0])) (lukisan.malam ? gambarMalamSprite : gambarSiangSprite)(lukisan);
  else (lukisan.malam ? gambarMalamVektor : gambarSiangVektor)(lukisan);
}
