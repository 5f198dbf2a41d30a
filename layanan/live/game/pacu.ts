import {
  AKSI_PACU,
  aturanEventPacu,
  bersihkanSetelanPacu,
  LIKE_PACU,
  panduanPacu,
  type SetelanPacu,
  setelanBawaanPacu,
} from '../../../sv-game/shared/pacu';
import type { AturanGame, CaraMain } from '../aturan-game';
import { giftMenurutBaris } from './baris';
import { aksiDari, batasDari, evGratis, pesanDenganPanduan } from './umum';

function main(setelan: SetelanPacu): CaraMain {
  const { events, join, aturan } = setelan;
  return {
    // Every action has a fixed price, so coins that no rule takes are split over the ladder and none is lost.
    ...giftMenurutBaris(events, {
      kit: aturanEventPacu,
      ikutKoin: () => false,
      menurutKoin: (koin, tim) =>
        aturanEventPacu.pecahTangga(koin, join, tim).map(({ kind, kali }) => ({ kind, n: kali })),
    }),
    gabung: join,
    batas: batasDari(aturan),
    like: (n, tim) => [{ kind: LIKE_PACU[tim], n, ev: evGratis(tim, 'like') }],
    gratis: (cara, tim) => [{ kind: join.tanggaAksi[tim][join[cara].tingkat], ev: evGratis(tim, cara) }],
    pesanSetelan: () => pesanDenganPanduan(setelan, panduanPacu(setelan)),
  };
}

/** It sends no coin totals: one would overtake its gift in the page's bus, and the coins would count twice. */
export const ATURAN_PACU: AturanGame<SetelanPacu> = {
  nama: 'Lomba Perahu',
  bersihkan: bersihkanSetelanPacu,
  bawaan: setelanBawaanPacu,
  main,
  aksi: aksiDari(AKSI_PACU),
};
