/*
 * Loads a document of the account on first need and passes it to the children, with texts for
 * waiting and failure.
 */
import { type ReactNode, useEffect } from 'react';
import { muatDok } from '../../inti/dokumen';
import { pakaiKeadaan } from '../../inti/toko';
import type { DokSetelan, IsiDok, NamaDok } from '../../inti/toko/keadaan';
import { pakaiTontonan } from '../../inti/toko/simpanan';
import { PemuatData } from '../../kit/pemuat-data';

interface PropsPemuatDokumen<N extends NamaDok> {
  kind: N;
  /** A noun for the loading and error texts. */
  what: string;
  children: (data: IsiDok[N], entri: DokSetelan<IsiDok[N]>) => ReactNode;
}

/** Shows its content once one of the account's documents is there. */
export function PemuatDokumen<N extends NamaDok>({ kind, what, children }: PropsPemuatDokumen<N>) {
  const entri: DokSetelan<IsiDok[N]> | undefined = pakaiKeadaan(({ docs }) => docs[kind]);
  pakaiTontonan(kind);
  const belumAda = !entri;
  // Runs only while there is no entry at all. A failed load that left an entry is not repeated
  // here, but by the retry button.
  useEffect(() => {
    if (belumAda) void muatDok(kind);
  }, [kind, belumAda]);
  // A failure counts only without data, so content that is already there stays up when a later
  // load fails.
  const gagal = !entri?.data && entri?.state === 'gagal';
  return (
    <PemuatData
      data={entri?.data}
      error={gagal ? entri.error || 'Periksa sambungan internet, lalu coba lagi.' : ''}
      onRetry={() => muatDok(kind)}
      what={what}
    >
      {(data) => entri && children(data, entri)}
    </PemuatData>
  );
}
