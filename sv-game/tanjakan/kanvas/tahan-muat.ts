import type { Penahan } from '../../runtime/halaman';
import type { KeadaanRonde } from '../tipe';

/**
 * Holds a round's first countdown while a view loads, beside whoever else holds it. The result lets go once the load
 * has taken `minMs` in all and the world has been seen for `jedaMs`.
 */
export function tahanSelamaMuat(S: Pick<KeadaanRonde, 'fase'>, penahan: Penahan) {
  const lepas = S.fase === 'siap' ? penahan.tahan() : undefined;
  const awal = performance.now();
  return async (minMs: number, jedaMs: number): Promise<void> => {
    await new Promise((lanjut) => setTimeout(lanjut, Math.max(jedaMs, minMs - (performance.now() - awal))));
    lepas?.();
  };
}
