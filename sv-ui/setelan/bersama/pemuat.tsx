import { type ReactNode, useEffect } from 'react';
import { muatDok } from '../../inti/dokumen';
import type { SetelanDari } from '../../inti/model-game/tipe';
import { pakaiKeadaan } from '../../inti/toko';
import type { DokSetelan, IsiDok, KeadaanSetelanGame, NamaDok } from '../../inti/toko/keadaan';
import { PemuatData } from '../../kit/pemuat-data';
import { muatSetelanGame, pakaiSetelanGame } from '../toko';

interface PropsPemuatDokumen<N extends NamaDok> {
  kind: N;
  /** A noun for the loading and error texts. */
  what: string;
  children: (data: IsiDok[N], entri: DokSetelan<IsiDok[N]>) => ReactNode;
}

/** Shows its content once one of the account's documents is there. */
export function PemuatDokumen<N extends NamaDok>({ kind, what, children }: PropsPemuatDokumen<N>) {
  const entri: DokSetelan<IsiDok[N]> | undefined = pakaiKeadaan(({ docs }) => docs[kind]);
  const belumAda = !entri;
  useEffect(() => {
    if (belumAda) void muatDok(kind);
  }, [kind, belumAda]);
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

interface PropsPemuatSetelan<Id extends string> {
  id: Id;
  what: string;
  children: (data: SetelanDari<Id>, entri: KeadaanSetelanGame<SetelanDari<Id>>) => ReactNode;
}

/** The same for a game's settings. A failed save is no failed load: the page stays, with its edit. */
export function PemuatSetelan<Id extends string>({ id, what, children }: PropsPemuatSetelan<Id>) {
  const entri = pakaiSetelanGame(id);
  return (
    <PemuatData
      data={entri.data}
      error={entri.data ? '' : entri.error}
      onRetry={() => muatSetelanGame(id, true)}
      what={what}
    >
      {(data) => children(data, entri)}
    </PemuatData>
  );
}
