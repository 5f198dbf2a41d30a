import { useEffect, useReducer, useState } from 'react';
import { pesanGalat } from '../api';
import { pakaiKeadaan, ubahKeadaan } from './index';

export interface HasilMuat<T> {
  data: T | null;
  error: string;
  loading: boolean;
}

/** Server data changed: every `pakaiMuatData` on screen loads again. */
export const naikkanVersiData = (): void => ubahKeadaan(({ dataVersion }) => ({ dataVersion: dataVersion + 1 }));

/** Loads data for a screen, and again when a dependency or the server's data changes. Old data stays meanwhile. */
export function pakaiMuatData<T>(
  muat: () => Promise<T>,
  bergantung: readonly unknown[] = [],
): HasilMuat<T> & { reload: () => void } {
  const versi = pakaiKeadaan((keadaan) => keadaan.dataVersion);
  const [ke, reload] = useReducer((n: number) => n + 1, 0);
  const [hasil, aturHasil] = useState<HasilMuat<T>>({ data: null, error: '', loading: true });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what its loader depends on.
  useEffect(() => {
    let berlaku = true;
    const terima = (ubah: (lama: HasilMuat<T>) => HasilMuat<T>) => {
      if (berlaku) aturHasil(ubah);
    };
    terima((lama) => (lama.loading ? lama : { ...lama, loading: true }));
    (async () => muat())().then(
      (data) => terima(() => ({ data, error: '', loading: false })),
      (galat) => terima(({ data }) => ({ data, error: pesanGalat(galat), loading: false })),
    );
    return () => {
      berlaku = false;
    };
  }, [...bergantung, versi, ke]);

  return { ...hasil, reload };
}
