/*
 * Draws the hills between the sky and the scenery, either from sprite bands or as vector waves.
 * The near band's sprite decides which: when the theme has none, or it is not loaded, the whole
 * picture falls back to vectors. Both ways hang from the same horizon and shift sideways by a
 * share of the camera's way, smaller for the far layer, which gives the depth. Layers are painted
 * from far to near, since a near one covers the foot of the one behind it.
 */
import { modulo } from '../../runtime/kanvas/easing';
import { ingat } from '../../runtime/kanvas/hafalan';
import { ambilSpritePentoldaki, PITA_TEMA_PENTOLDAKI, type PitaTemaPentoldaki } from '../seni';
import { gambarPendar, type Lukisan, warnaLampu } from './lukisan';

/** The wave of a vector hill: its share of the camera's way, then its swing and height as shares of the screen. */
interface Gelombang {
  paralaks: number;
  ayun: number;
  tinggi: number;
}

const JAUH: Gelombang = { paralaks: 0.12, ayun: 0.05, tinggi: 0.2 };
const DEKAT: Gelombang = { paralaks: 0.25, ayun: 0.04, tinggi: 0.13 };
const TUNGGAL: Gelombang = { paralaks: 0.18, ayun: 0.045, tinggi: 0.16 };
/** Pixels between the points of a wave. */
const LANGKAH = 12;

/**
 * A theme without bands gives undefined here, whatever the type says, so gambarBukit tests `dekat`
 * before using it.
 */
const pitaTema = ingat((tema: string) => ({
  jauh: PITA_TEMA_PENTOLDAKI[`${tema}-jauh`],
  dekat: PITA_TEMA_PENTOLDAKI[`${tema}-dekat`],
}));

/** The line that the hills stand on. It sinks as the camera climbs. */
const cakrawala = ({ kam, lereng }: Lukisan) =>
  kam.CY - 0.4 * kam.K + (lereng.tinggiTanah(kam.x) / lereng.hP) * 0.07 * kam.H;

function nyalakanPita(
  { ctx, kam, t }: Lukisan,
  { lampu }: PitaTemaPentoldaki,
  kiri: number,
  atas: number,
  skala: number,
) {
  for (let i = 0; i < lampu.length; i++) {
    const x = kiri + lampu[i][0] * skala;
    // Lamp places are in sprite pixels, so they are scaled before this test. The 10 px margin
    // keeps a glow whose centre is just off screen.
    if (x < -10 || x > kam.W + 10) continue;
    // Swings between 0.2 and 0.9; adding `i` shifts the phase, so that the lamps do not pulse
    // together.
    const pekat = 0.55 + 0.35 * Math.sin(1.7 * t + i);
    gambarPendar(ctx, x, atas + lampu[i][1] * skala, lampu[i][2] * skala, warnaLampu(i), pekat);
  }
}

/** `naik` is the share of the screen by which its foot lies above the horizon. */
function gambarPita(lukisan: Lukisan, pita: PitaTemaPentoldaki, naik: number) {
  const { ctx, kam } = lukisan;
  const sprite = ambilSpritePentoldaki(pita.id);
  if (!sprite) return;
  const tinggi = pita.saranTinggi * kam.H * kam.tata.sAtas * (kam.tegak ? 1 : 1.15);
  const skala = tinggi / sprite.h;
  const lebar = sprite.w * skala;
  const kaki = cakrawala(lukisan) - naik * kam.H;
  // Zero or less, so the first copy reaches the left edge. A way of 1000 px with a band 300 px
  // wide leaves 100, and drawing starts at -100.
  const awal = -modulo(kam.x * kam.K * pita.paralaks, lebar);
  // Neighbouring copies overlap by 2 px, which hides the seam between them.
  for (let x = awal; x < kam.W; x += lebar) ctx.drawImage(sprite.bmp, x - 1, kaki - tinggi, lebar + 2, tinggi);
  ctx.fillStyle = pita.warnaBawah;
  ctx.fillRect(0, kaki - 1, kam.W, kam.H - kaki + 1);
  if (!lukisan.preset.kabut) return;
  // A second pass, after the copies and the fill, because either would paint over a glow that
  // crosses its edge.
  for (let x = awal; x < kam.W; x += lebar) nyalakanPita(lukisan, pita, x, kaki - tinggi, skala);
}

function gambarGelombang(lukisan: Lukisan, { paralaks, ayun, tinggi }: Gelombang, warna: string) {
  const { ctx, kam } = lukisan;
  const tengah = cakrawala(lukisan) - tinggi * kam.H;
  ctx.beginPath();
  for (let x = 0; x < kam.W + LANGKAH; x += LANGKAH) {
    const jauh = x + kam.x * kam.K * paralaks;
    // The first lineTo on an empty path only sets the starting point, so no moveTo is needed.
    ctx.lineTo(x, tengah + kam.H * (ayun * Math.sin(0.006 * jauh) + 0.015 * Math.sin(0.017 * jauh)));
  }
  ctx.lineTo(kam.W + LANGKAH, kam.H);
  ctx.lineTo(0, kam.H);
  ctx.fillStyle = warna;
  ctx.fill();
}

function gambarBarisTeh(lukisan: Lukisan) {
  const { ctx, kam } = lukisan;
  ctx.beginPath();
  for (let baris = 0; baris < 5; baris++) {
    // Five rows, each 0.38 * kam.K below the last. Their sway has the swing, the main frequency
    // and the parallax of DEKAT, so they travel with that hill.
    const tengah = cakrawala(lukisan) - 0.1 * kam.H + 0.38 * kam.K * baris;
    for (let x = 0; x < kam.W + LANGKAH; x += LANGKAH) {
      const y = tengah + 0.04 * kam.H * Math.sin(0.006 * (x + 0.25 * kam.x * kam.K));
      if (x) ctx.lineTo(x, y);
      else ctx.moveTo(x, y);
    }
  }
  ctx.lineWidth = Math.max(2, 0.06 * kam.K);
  ctx.strokeStyle = 'rgba(30,96,44,.35)';
  ctx.stroke();
}

function gambarLaut(lukisan: Lukisan, warna: string) {
  const { ctx, kam } = lukisan;
  const atas = cakrawala(lukisan) - 0.2 * kam.H;
  const tinggi = 0.06 * kam.H;
  ctx.fillStyle = warna;
  ctx.fillRect(0, atas, kam.W, tinggi);
  ctx.fillStyle = 'rgba(255,255,255,.7)';
  for (let i = 0; i < 12; i++) {
    // Wraps over the screen plus kam.K, then shifts left by half of that, so a glint enters and
    // leaves out of sight.
    const x = modulo(137 * i - 0.05 * kam.x * kam.K, kam.W + kam.K) - 0.5 * kam.K;
    ctx.fillRect(x, atas + tinggi * (0.15 + 0.2 * (i % 4)), 0.5 * kam.K, 2);
  }
}

function gambarBukitVektor(lukisan: Lukisan) {
  const { palet, preset } = lukisan;
  const berlapis = preset.lapis >= 3;
  if (berlapis) gambarGelombang(lukisan, JAUH, palet.bukit);
  // Between the two hills, so that the near crest can cover the sea's lower edge.
  if (palet.laut) gambarLaut(lukisan, palet.laut);
  gambarGelombang(lukisan, berlapis ? DEKAT : TUNGGAL, palet.bukit2);
  if (lukisan.tema === 'kebunteh') gambarBarisTeh(lukisan);
}

/** The far and the near hills; a low quality has only the near ones. */
export function gambarBukit(lukisan: Lukisan) {
  const { jauh, dekat } = pitaTema(lukisan.tema);
  if (!dekat || !ambilSpritePentoldaki(dekat.id)) return gambarBukitVektor(lukisan);
  if (lukisan.preset.lapis >= 3) gambarPita(lukisan, jauh, 0.1);
  gambarPita(lukisan, dekat, 0.035);
}
