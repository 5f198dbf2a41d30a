/*
 * Sizes the canvas and paints the game on it, one frame for each call of `bingkai`. A frame first
 * moves the visual clock `G.tv`, the camera, the row and the effects on by one shared step, then
 * paints the scene from back to front, and last what covers the whole screen. The pixel ratio
 * found by `ukur` is the scale that `bingkai` draws with, so a change of quality reaches the
 * canvas's resolution only through another call of `ukur`.
 */
import { jepitSatu } from '../../runtime/kanvas/easing';
import { jepit } from '../../shared/bersih/saring';
import type { AkhirInfo } from '../barisan';
import type { KeadaanGerbangPentoldaki } from '../dunia';
import { HP_KRITIS } from '../hud';
import { AKHIR_PENTOLDAKI, skalaWaktuAkhirPentoldaki } from '../inti';
import { KOLAM_PENTOLDAKI } from '../lereng';
import { KUALITAS_PENTOLDAKI } from '../rupa';
import type { PentasPentoldaki } from './tipe';
import { buatVinyet, gambarBintangAdu, gambarIris } from './tirai';

/** A stalled frame does not make the animations jump. */
const LANGKAH_TAMPIL_MAKS = 0.1;
const SELANG_HATI = 0.5;

/** The cart falls into the pond, and the cats are content. */
function nyebur({ G, efek, kam, dunia, suara }: PentasPentoldaki, akhir: AkhirInfo | null, dt: number) {
  if (!akhir || akhir.maju) return;
  // This condition holds for many frames on end, so the flag keeps the splash, its sound and the
  // shake to a single time.
  if (akhir.u > 0.8 && !G.nyebur) {
    G.nyebur = true;
    efek.cipratan(KOLAM_PENTOLDAKI.x + 1.6, dunia.tinggiTanah(0) - 0.2, 40);
    suara?.main('nyebur');
    kam.guncang(0.8);
  }
  // True only in a frame in which the clock passes a multiple of half a second: from 1.48 to 1.51
  // the floor goes from 2 to 3. It needs the very `dt` that was just added to `G.tv`.
  const berdetak = Math.floor(G.tv / SELANG_HATI) > Math.floor((G.tv - dt) / SELANG_HATI);
  if (akhir.u >= 1 && berdetak) efek.hati(-3.2, 1.1, 3);
}

/** The canvas: its size, and a frame of the game on it. */
export function buatPelukis(kanvas: HTMLCanvasElement, pentas: PentasPentoldaki) {
  const { G, S, inti, dunia, kam, barisan, efek, raksasa, hud } = pentas;
  const ctx = kanvas.getContext('2d', { alpha: false })!;
  const gambarVinyet = buatVinyet(ctx);
  // This object and `kuat` are filled anew for each frame instead of being created again.
  const gerbang: KeadaanGerbangPentoldaki = { buka: 0, sambut: 0 };
  const kuat = { turbo: 0, rajaRaksasa: 0 };
  let dpr = 1;

  /** `atas` is the top space as a share of the height. */
  function ukur(atas: number) {
    const lebar = Math.max(1, kanvas.clientWidth || innerWidth);
    const tinggi = Math.max(1, kanvas.clientHeight || innerHeight);
    dpr = Math.min(devicePixelRatio || 1, KUALITAS_PENTOLDAKI[G.kualitas].dpr);
    const [w, h] = [Math.round(lebar * dpr), Math.round(tinggi * dpr)];
    // Assigning a size clears the canvas, even the same one.
    if (kanvas.width !== w) kanvas.width = w;
    if (kanvas.height !== h) kanvas.height = h;
    kam.ukur(lebar, tinggi, atas);
    hud.ukur();
  }

  function bukaanGerbang(akhir: AkhirInfo | null) {
    if (!akhir?.maju) return null;
    // Both run from 0 to 1: the opening takes 0.6 s from the crash on, the welcome lasts from 2.5
    // s to 3.3 s.
    gerbang.buka = jepitSatu((akhir.t - AKHIR_PENTOLDAKI.brak) / 0.6);
    gerbang.sambut = jepitSatu((akhir.t - 2.5) / 0.8);
    return gerbang;
  }

  function gambarAdegan(pintu: KeadaanGerbangPentoldaki | null) {
    const { tv } = G;
    const preset = KUALITAS_PENTOLDAKI[G.kualitas];
    kuat.turbo = efek.kuat('turbo');
    kuat.rajaRaksasa = efek.kuat('rajaRaksasa');
    // Later calls paint over earlier ones, so the order of these lines is the depth of the scene.
    dunia.gambarBelakang(ctx, kam, S, tv, preset);
    dunia.gambarGerbang(ctx, kam, S, tv, pintu);
    efek.gambarBelakang(ctx, kam, S, tv);
    barisan.gambar(ctx, kam, S, tv, kuat);
    raksasa.gambar(ctx, S);
    dunia.gambarSiKuali(ctx, kam, tv, pintu, S.fase === 'main' && S.hpGerbang <= HP_KRITIS * S.hpGerbangMax);
    gambarBintangAdu(ctx, pentas);
    efek.gambar(ctx, kam, S, tv);
    dunia.gambarDepan(ctx, kam, S, preset);
    raksasa.gambarLayar(ctx, S);
  }

  function bingkai(detik: number) {
    const laju = S.fase === 'akhir' ? skalaWaktuAkhirPentoldaki(S.akhirT) : 1;
    // The limit comes before the slowing: a frame of 0.5 s at half speed moves the picture on by
    // 0.05 s, not 0.1 s.
    const dt = jepit(detik, 0, LANGKAH_TAMPIL_MAKS) * laju;
    G.tv += dt;
    if (S.fase === 'sinema') raksasa.bidik(S);
    kam.perbarui(dt, S);
    barisan.perbarui(dt, S, G.tv, kam);
    efek.perbarui(dt, S);
    const akhir = barisan.akhirInfo(S);
    nyebur(pentas, akhir, dt);

    // Sets the scale afresh, since assigning a size to the canvas also resets its transform. From
    // here on everything is drawn in CSS pixels.
    ctx.setTransform(dpr, 0, 0, dpr, 0, 0);
    gambarAdegan(bukaanGerbang(akhir));
    if (laju < 1) gambarVinyet(kam);
    gambarIris(ctx, pentas);
    efek.gambarLayar(ctx);
    hud.perbarui(S, inti, barisan.label, G.tv);
  }

  return { ukur, bingkai };
}
