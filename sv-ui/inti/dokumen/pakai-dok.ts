import { useEffect } from 'react';
import { pakaiKeadaan } from '../toko';
import type { KumpulanDok, NamaDok } from '../toko/keadaan';
import { pakaiTontonan } from '../toko/simpanan';
import { muatDok } from './index';

/** A settings document. One that never came, also because its first load failed, is asked for when the screen opens. */
export function pakaiDok<N extends NamaDok>(nama: N): KumpulanDok[N] {
  const dok = pakaiKeadaan(({ docs }) => docs[nama]);
  pakaiTontonan(nama);
  const perluMuat = !dok?.data && dok?.state !== 'memuat';
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time the screen opens.
  useEffect(() => {
    if (perluMuat) void muatDok(nama);
  }, [nama]);
  return dok;
}
