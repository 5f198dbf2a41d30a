/*
 * Tells whether the ladder document uses the 'melayang' version, and loads that document anew when
 * the account's permission for the feature flips while the component is mounted.
 */
import { useEffect, useRef } from 'react';
import type { SetelanTangga } from '../../../sv-game/shared/tangga';
import { fiturTanggaMelayang } from '../../inti/katalog/fitur';
import { cekFiturBoleh } from '../../inti/katalog/rilis';
import { pakaiKeadaan } from '../../inti/toko';
import { ambilSetelanGame, muatSetelanGame } from '../toko';

export const tanggaVersiMelayang = (d: SetelanTangga | null): boolean => d?.aturan.versi === 'melayang';

/** Whether the document is melayang. The service decides that by the account's permission: a change asks it again. */
export function pakaiVersiTangga(d: SetelanTangga | null): boolean {
  const boleh = pakaiKeadaan((keadaan) => cekFiturBoleh(keadaan, fiturTanggaMelayang));
  // Starts at the present permission, so the effect's first run finds no change and loads nothing.
  const terakhir = useRef(boleh);
  useEffect(() => {
    if (terakhir.current === boleh) return;
    terakhir.current = boleh;
    if (ambilSetelanGame('tangga').simpan !== 'menyimpan') void muatSetelanGame('tangga', true);
  }, [boleh]);
  return tanggaVersiMelayang(d);
}
