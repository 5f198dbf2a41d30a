/*
 * Fetches the mode's pictures into two maps that drawing code can read by name at any time,
 * before, during or after loading. The frames are cut from one atlas first; then the big pictures
 * load side by side.
 */
import { BATAS_MUAT_MS, buatMuatGambar, type Lembar, potongBingkai } from '../../../../runtime/kanvas/aset';
import { tutupBitmap } from '../../../../runtime/kanvas/sprite/gudang';
import { keRekam } from '../../../../shared/bersih/saring';
import { alamatAsetLomba } from '../../seni';

/** The frames of the mode's own atlas, and its big pictures, by name. */
export const bingkaiDk = new Map<string, Lembar>();
export const gambarDk = new Map<string, Lembar>();

interface HasilMuat {
  ok: number;
  gagal: string[];
}

const muatGambar = buatMuatGambar(() => alamatAsetLomba('dk/'));
let pemuatan: Promise<HasilMuat> | undefined;

/**
 * Throws on a timeout or a bad status, which coba in muatSemua turns into a name in gagal.
 */
async function bacaTabel(berkas: string) {
  const jawab = await fetch(alamatAsetLomba(`dk/${berkas}`), { signal: AbortSignal.timeout(BATAS_MUAT_MS) });
  if (!jawab.ok) throw new Error(`HTTP ${jawab.status}`);
  return keRekam(await jawab.json());
}

async function muatSemua(): Promise<HasilMuat> {
  const gagal: string[] = [];
  const coba = (nama: string, kerja: () => Promise<unknown>) => kerja().catch(() => gagal.push(nama));

  // The calls are nested: a frame that fails names only itself and the loop goes on, while a
  // failed table or atlas gives up the whole group.
  await coba('dk/aksi', async () => {
    const { meta, frames } = await bacaTabel('aksi.json');
    const atlas = await muatGambar(String(keRekam(meta).atlas ?? 'aksi.webp'));
    for (const [nama, kotak] of Object.entries(keRekam(frames))) {
      const [x, y, w, h] = ['x', 'y', 'w', 'h'].map((sisi) => Number(keRekam(kotak)[sisi]));
      // Awaited one by one, so that the last cut is done before the atlas is closed.
      await coba(nama, async () => bingkaiDk.set(nama, await potongBingkai(atlas, { x, y, w, h }, 1)));
    }
    tutupBitmap(atlas);
  });
  await coba('dk/splash', async () => {
    const daftar = Object.keys(await bacaTabel('splash.json'));
    await Promise.all(
      daftar.map((nama) => coba(nama, async () => gambarDk.set(nama, await muatGambar(`${nama}.webp`)))),
    );
  });
  return { ok: bingkaiDk.size + gambarDk.size, gagal };
}

/** Loads the mode's pictures once for the page. It never rejects: what fails is named and absent. */
export function muatSeniDuaKubuPacu3(): Promise<HasilMuat> {
  // The promise itself is kept, so calls made during loading share it.
  pemuatan ??= muatSemua();
  return pemuatan;
}
