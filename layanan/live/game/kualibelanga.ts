/*
 * Builds the rules of a race whose classic mode goes by the streamer's list of rules; the race
 * builder adds the two-camp mode and the reading of results.
 */
import {
  AKSI,
  ATURAN_EVENT,
  cleanKualiBelanga,
  ikutKoin,
  kindGift,
  LIKE,
  NAMA,
  panduanKualiBelanga,
  type SetelanKualibelanga,
  setelanBawaan,
} from '../../../sv-game/shared/kualibelanga';
import { giftMenurutBaris } from './baris';
import { buatAturanLomba } from './lomba';
import { batasDari, evGratis } from './umum';

export const ATURAN_KUALIBELANGA = buatAturanLomba<SetelanKualibelanga>({
  id: 'kualibelanga',
  nama: NAMA,
  bersihkan: cleanKualiBelanga,
  bawaan: setelanBawaan,
  AKSI,
  panduan: panduanKualiBelanga,
  klasik: ({ events, join, aturan }) => ({
    ...giftMenurutBaris(events, {
      kit: ATURAN_EVENT,
      ikutKoin,
      // Coins without a rule become one action and go along with it: 30 coins for `maju` give
      // `maju4` with koin=30.
      menurutKoin: (koin, tim) => [{ kind: kindGift(koin, tim), koin }],
    }),
    gabung: join,
    batas: batasDari(aturan),
    like: (n, tim) => [{ kind: LIKE[tim], n, ev: evGratis(tim, 'like') }],
    // The tier is used as an index from 0, whereas the two-camp mode adds 1 to the same field.
    gratis: (cara, tim) => [{ kind: join.tanggaAksi[tim][join[cara].tingkat], ev: evGratis(tim, cara) }],
  }),
});
