import {
  AKSI_M,
  KIND_MELAYANG,
  type SetelanTangga,
  TINGKAT_SINEMA_M,
  tanggaGiftM,
} from '../../../sv-game/shared/tangga';
import { formatAngka } from '../../inti/dasar/angka';
import { panelUjiKlasik } from '../klasik/uji';
import { PanelUjiGift } from '../uji';
import { TANGGA } from './game';
import { kindUjiMelayang } from './tingkat';
import { tanggaVersiMelayang } from './versi';

/** The test panel of the document's version; the classic one while there is no document. */
export function UjiGiftTangga({ d }: { d: SetelanTangga | null }) {
  const dasar = panelUjiKlasik(TANGGA);
  // The keys start the free value anew when the other version arrives.
  if (!d || !tanggaVersiMelayang(d)) return <PanelUjiGift key="lama" {...dasar} />;
  const { koin } = d.papan;
  return (
    <PanelUjiGift
      key="melayang"
      {...dasar}
      koinAwal={koin[TINGKAT_SINEMA_M - 1]}
      tingkat={(tim) =>
        KIND_MELAYANG[tim].map((km, i) => ({
          kind: kindUjiMelayang(km),
          km,
          koin: koin[i],
          title: `${AKSI_M[km].label}: gift ${formatAngka(koin[i])} koin`,
        }))
      }
      nilai={(bebas) => `${formatAngka(tanggaGiftM(d.aturan, bebas))} tangga`}
    />
  );
}
