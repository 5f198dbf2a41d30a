// The zones' ground pictures. They are large, so only those near the car are held.
import { RENDER_25, SKALA_KUALITAS, urlAset } from '../../kanvas';
import { LATAR_ZONA } from '../../kanvas/seni/zona';
import { type ProfilJalan, zonaDi } from './profil';
import { ZONA_T2 } from './zona';

export const JURANG = 'jurang-sungai';
const JANGKAUAN_JURANG = 260;

export interface Latar {
  status: 'muat' | 'siap' | 'gagal';
  /** At which it is decoded. */
  skala: number;
  bmp?: ImageBitmap;
  pola?: CanvasPattern | null;
}

export type GudangLatar = ReturnType<typeof buatGudangLatar>;

/**
 * Below a scale of 1 the picture is shrunk while decoding, so the full size needn't be kept: 2000
 * px at 0.5 is held as 1000.
 */
async function ambilBitmap(id: string, skala: number) {
  const { b, w, h } = LATAR_ZONA[id];
  const jawab = await fetch(urlAset(b));
  // fetch doesn't reject on an HTTP error; throwing is what marks the picture as 'gagal'.
  if (!jawab.ok) throw new Error(String(jawab.status));
  const kecil = { resizeWidth: Math.round(w * skala), resizeHeight: Math.round(h * skala) };
  return createImageBitmap(await jawab.blob(), skala < 1 ? { ...kecil, resizeQuality: 'medium' } : {});
}

export function buatGudangLatar() {
  const semua = new Map<string, Latar>();

  function muatLatar(id: string) {
    // A failed picture keeps its entry, so it isn't fetched again every frame, only after it has
    // been released.
    if (semua.has(id) || !LATAR_ZONA[id] || typeof createImageBitmap !== 'function') return;
    const latar: Latar = { status: 'muat', skala: SKALA_KUALITAS[RENDER_25.kualitas] ?? 1 };
    semua.set(id, latar);
    ambilBitmap(id, latar.skala).then(
      (bmp) => {
        // The entry may have been released, or replaced by a newer one, while this was loading.
        // The late bitmap belongs to nobody then and is closed.
        if (semua.get(id) !== latar) return bmp.close();
        latar.bmp = bmp;
        latar.status = 'siap';
      },
      () => {
        latar.status = 'gagal';
      },
    );
  }

  function lepas(id: string) {
    // Closing frees the pixels at once instead of waiting for the garbage collector.
    semua.get(id)?.bmp?.close();
    semua.delete(id);
  }

  const pegang = (id: string, perlu: boolean) => (perlu ? muatLatar(id) : lepas(id));

  return {
    semua: semua as ReadonlyMap<string, Latar>,
    /** `keStart`: the car is about to be put back, and must not find the start's ground bare. */
    ikuti(profil: ProfilJalan, u: number, keStart = false) {
      const zona = zonaDi(profil, u);
      // A car in zone 2 holds zones 1, 2 and 3 and releases the others. The indexes of ZONA_T2
      // must match those of zonaDi.
      for (let i = 0; i < ZONA_T2.length; i++) pegang(ZONA_T2[i].id, Math.abs(i - zona) <= 1 || (keStart && i === 0));
      pegang(JURANG, Math.abs(u - (profil.jembatan.u0 + profil.jembatan.u1) / 2) < JANGKAUAN_JURANG);
    },
    lepasSemua() {
      for (const id of semua.keys()) lepas(id);
    },
  };
}
