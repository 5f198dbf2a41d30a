import { vi } from 'vitest';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatInti } from '../../inti/bantu-uji';
import { ADEGAN_25, RENDER_25 } from '../../kanvas';
import { buatKanvasUji, pasangSeniUji } from '../../kanvas/bantu-uji';
import { daftarkanSeni25 } from '../../kanvas/daftar-25d';
import { GAMBAR } from '../../kanvas/seni/gambar';
import type { HudTanjakan } from '../../tipe';
import { buatDunia25 } from './dunia';
import { buatHost25 } from './host';
import { buatPartikel25 } from './partikel';
import type { Kumpul } from './tugas';

daftarkanSeni25();
const ADEGAN_AWAL = structuredClone(ADEGAN_25);

/** For tests: a core in mid-round with the car at `x` and the camera on it, and all that a moment needs. */
export async function buatPanggungUji({ x = 100, seni = true, hud = {} as Partial<HudTanjakan> } = {}) {
  // The stand-in bitmaps are all large, and together pass the memory budget.
  const peringatan = vi.spyOn(console, 'warn').mockReturnValue();
  await pasangSeniUji(seni ? { ...GAMBAR } : {});
  peringatan.mockRestore();
  Object.assign(ADEGAN_25, structuredClone(ADEGAN_AWAL), { xt: x, tembokFinis: null });
  Object.assign(RENDER_25, { kualitas: 'sedang', pxs: 1, kurangGerak: false });
  Object.assign(RENDER_25.proj, { u0: x, zoom: 1 });
  const { inti: game, G, S, mulai, bus, main } = buatInti({}, { hud });
  mulai();
  if (G.car && G.track) Object.assign(G.car, { x, y: G.track.h(x) });
  const { inti } = game;
  const isyarat: string[] = [];
  const bunyi = (nama: string) => isyarat.push(nama);
  const bagian = { host: buatHost25(inti), dunia: buatDunia25(inti), partikel: buatPartikel25() };
  return { G, S, inti, hud, ...bagian, bunyi, sintesis: bunyi, hujan: vi.fn(), dekat: vi.fn(), isyarat, bus, main };
}

/** For tests: calls a step at 100 Hz for so many seconds. */
export function jalankan(langkah: (dt: number) => void, detik: number): void {
  for (let i = 0; i < Math.round(100 * detik); i++) langkah(0.01);
}

/** For tests: the context after a drawing. */
export function lukisUji(gambar: (ctx: Ctx) => void) {
  const kanvas = buatKanvasUji();
  gambar(kanvas.ctx);
  return kanvas;
}

/** For tests: what is collected, in the order of collecting. */
export function kumpulkanUji(kumpulTegak: (kumpul: Kumpul) => void) {
  const daftar: { kunci: number; gambar(ctx: Ctx): void }[] = [];
  kumpulTegak((kunci, gambar) => daftar.push({ kunci, gambar }));
  return daftar;
}
