/*
 * Keeps the bursts of hits going between frames. `picu` fills pooled slots and raises the levels
 * of shake, flash and colour split; `perbarui` ages and moves the slots and lets the levels sink.
 * `keadaan` hands out the one live record of levels, so its holder sees later changes too. Drawing
 * also uses up the full-screen frames, so `gambar` should run once a frame.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { kualitasAset } from '../../../runtime/kanvas/sprite/kualitas';
import { jepit } from '../../../shared/bersih/saring';
import { RENDER_25 } from '../render';
import { BATAS_EFEK, buatIsiEfek, type Unsur } from './kolam';
import { lukisEfek, lukisPendar } from './lukis';
import { PUTIH, pancarkan } from './pancar';

export interface Benturan {
  x: number;
  y: number;
  /** 0 to 1. */
  kuat?: number;
  warna?: string;
  /** Negative throws it to the left. */
  arah?: number;
}

/** What the view turns into camera shake, screen flash and colour split. */
export interface TingkatBenturan {
  getar: number;
  kilat: number;
  warnaKilat: string;
  aberasi: number;
}

export type EfekBenturan = ReturnType<typeof buatEfekBenturan>;

/** The strength of a hit by a tier from 1 to 5. */
export const hitungKuatTingkat = (tingkat: number): number =>
  jepit((((Math.trunc(tingkat) || 0) - 1) / 4) * 0.92 + 0.08, 0.08, 1);

/** The bursts where a pusher hits the car, in pools of a fixed size: a new burst takes the oldest slots. */
export function buatEfekBenturan({ kualitas }: { kualitas?: string } = {}) {
  const isi = buatIsiEfek(BATAS_EFEK[kualitasAset(kualitas)]);
  const { partikel, gelombang, garis, kerucut, kilau, pendar, layar } = isi;
  // One flat list for ageing and counting; the glow and the full-screen frames are outside it and
  // run on their own counters.
  const semua: readonly Unsur[] = [...partikel.isi, ...gelombang.isi, ...garis.isi, ...kerucut.isi, ...kilau.isi];
  const tingkat: TingkatBenturan = { getar: 0, kilat: 0, warnaKilat: PUTIH, aberasi: 0 };
  let nomor = 1;
  let hidup = 0;

  function picu({ x, y, kuat = 0.5, warna = '#FFD23F', arah = 1 }: Benturan) {
    const g = jepit(kuat || 0, 0, 1);
    nomor++;
    pancarkan(isi, { nomor, x, y, g, p: arah < 0 ? -1 : 1, b: 0.45 + 1.9 * g, warna });
    // Counted anew, not added up, because a burst may overwrite slots that were still in use.
    hidup = 0;
    for (const unsur of semua) if (unsur.on) hidup++;
    // `sisa` counts painted frames, not seconds: one from 0.7, two from 0.95.
    if (g >= 0.7 && !RENDER_25.kurangGerak) {
      const total = g >= 0.95 ? 2 : 1;
      Object.assign(layar, { x, y, seed: nomor, total, sisa: total });
    }
    // A weak hit never lowers a level that is still high. A full hit gives a shake of 1.2, so
    // levels may pass 1.
    tingkat.getar = Math.max(tingkat.getar, 0.3 + 0.9 * g);
    tingkat.kilat = Math.max(tingkat.kilat, 0.3 + (g >= 0.95 ? 1 : 0.7) * g);
    if (g > 0.45) tingkat.aberasi = Math.max(tingkat.aberasi, g);
  }

  function perbarui(dt: number) {
    pendar.t += dt;
    tingkat.getar = Math.max(0, tingkat.getar - 2.4 * dt);
    tingkat.kilat = Math.max(0, tingkat.kilat - 3.6 * dt);
    tingkat.aberasi = Math.max(0, tingkat.aberasi - 2.4 * dt);
    // The glow and the levels above must run on even when no slot is in use.
    if (!hidup) return;
    for (const unsur of semua) {
      if (!unsur.on) continue;
      unsur.t += dt;
      // A delayed element has a negative age, which is below its life too, so it stays on while it
      // waits.
      unsur.on = unsur.t < unsur.u;
      if (!unsur.on) hidup--;
    }
    for (const satu of partikel.isi) {
      if (!satu.on) continue;
      satu.x += satu.vx * dt;
      satu.y += satu.vy * dt;
      // y grows downwards: shards fall, dust drifts up, sparks keep their course.
      if (satu.tipe !== 'bunga') satu.vy += (satu.tipe === 'serpih' ? 600 : -25) * dt;
      // Without the floor of 0, a step above 0.3125 s at drag 3.2 would reverse the flight.
      satu.vx *= Math.max(0, 1 - (satu.tipe === 'bunga' ? 2.2 : 3.2) * dt);
      satu.rot += satu.w * dt;
    }
  }

  return {
    picu,
    perbarui,
    /** The glow, which belongs behind the vehicles. */
    gambarBelakang: (ctx: Ctx) => lukisPendar(ctx, isi),
    gambar(ctx: Ctx) {
      if (hidup || layar.sisa) lukisEfek(ctx, isi);
    },
    keadaan: (): Readonly<TingkatBenturan> => tingkat,
    /** Pooled elements in use. */
    hidup: () => hidup,
    batas: () => ({
      partikel: partikel.isi.length,
      gelombang: gelombang.isi.length,
      garis: garis.isi.length,
      kerucut: kerucut.isi.length,
      kilau: kilau.isi.length,
    }),
  };
}
