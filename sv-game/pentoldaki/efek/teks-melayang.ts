/*
 * Keeps a short list of floating words, oldest first. `tambah` puts one in, `perbarui` ages them
 * and drops the finished ones, and `gambar` places them through the camera, higher and fainter as
 * their life runs out.
 */
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { KameraPentoldaki } from '../kamera';
import { HURUF_JUDUL_PENTOLDAKI, pakaiHurufPentoldaki, tulisBertepiPentoldaki } from '../rupa';
import type { TulisMelayang } from './tipe';

interface TeksMelayangPentoldaki {
  teks: string;
  /** Place and letter size in metres. */
  x: number;
  y: number;
  uk: number;
  t: number;
  lama: number;
  warna: string;
}

const TEKS_MAKS = 14;
/** Metres that a text rises in its life. */
const NAIK = 0.8;

/** Short words that rise from the road and fade. */
export function buatTeksMelayang() {
  const daftar: TeksMelayangPentoldaki[] = [];

  const tambah: TulisMelayang = (teks, x, y, warna = '#fff', uk = 0.32, lama = 1.1) => {
    // A fifteenth text pushes out the oldest, even in the middle of its life.
    if (daftar.length >= TEKS_MAKS) daftar.shift();
    daftar.push({ teks, x, y, uk, t: 0, lama, warna });
  };

  function perbarui(dt: number) {
    let sisa = 0;
    for (const satu of daftar) {
      satu.t += dt;
      // Survivors move to the front of the same array in their order; `sisa` never overtakes the
      // reading position.
      if (satu.t < satu.lama) daftar[sisa++] = satu;
    }
    daftar.length = sisa;
  }

  function gambar(ctx: Ctx, kam: KameraPentoldaki) {
    const tebal = Math.max(3, 0.08 * kam.skala());
    for (const { teks, x, y, uk, t, lama, warna } of daftar) {
      // Opaque until 40 per cent of the life is left; at 20 per cent it is 0.5.
      ctx.globalAlpha = Math.min(1, 2.5 * (1 - t / lama));
      pakaiHurufPentoldaki(ctx, HURUF_JUDUL_PENTOLDAKI, 800, uk * kam.skala());
      tulisBertepiPentoldaki(ctx, teks, kam.keX(x), kam.keY(y + (NAIK * t) / lama), warna, tebal);
    }
    ctx.globalAlpha = 1;
  }

  return { tambah, perbarui, gambar };
}
