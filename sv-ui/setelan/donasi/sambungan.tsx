import { PemuatDokumen } from '../bersama/pemuat';
import { BagianLanjut } from '../kartu';
import { KartuAturanDonasi, KartuDonasiJadiKoin } from './kartu';
import type { SetelanDonasi } from './setelan';

interface PropsSambunganDonasi {
  set: SetelanDonasi;
  /** Of the game on whose page it stands. */
  rpKoin: number;
  /** Named first in the summary. */
  platform?: string;
}

/** The fold at the end of a game's donation section: what is set once for the whole account. */
export function BagianSambunganDonasi({ set, rpKoin, platform }: PropsSambunganDonasi) {
  const ringkas = `${platform ? `${platform} · ` : ''}minimal efek, bacaan · berlaku untuk semua game`;
  return (
    <BagianLanjut judul="Sambungan & aturan donasi" ringkas={ringkas}>
      <PemuatDokumen kind="donasi" what="pengaturan donasi">
        {() => (
          <>
            <KartuAturanDonasi set={set} title="Aturan donasi" extra="berlaku untuk semua game" />
            <KartuDonasiJadiKoin set={set} rpKoin={rpKoin} title="Donasi jadi koin" />
          </>
        )}
      </PemuatDokumen>
    </BagianLanjut>
  );
}
