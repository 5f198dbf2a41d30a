import { useEffect } from 'react';
import { muatDok } from '../../inti/dokumen';
import { pakaiKeadaan } from '../../inti/toko';
import type { KumpulanDok, NamaDok } from '../../inti/toko/keadaan';
import { pakaiTontonan } from '../../inti/toko/simpanan';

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
