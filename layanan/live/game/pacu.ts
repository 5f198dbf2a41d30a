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

export const ATURAN_PACU: AturanGame<SetelanPacu> = {
  nama: 'Lomba Perahu',
  bersihkan: bersihkanSetelanPacu,
  bawaan: setelanBawaanPacu,
  main,
  aksi: aksiDari(AKSI_PACU),
  // The page adds up the gifts itself; a total that came before its gift would count it twice.
  koinPenonton: 'sesudah',
};
