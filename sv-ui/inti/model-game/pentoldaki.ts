/*
 * Turns the shared rules of the `pentoldaki` game into the definition that the general game
 * screens read. Gift distances start as coins, become metres either at the streamer's rate or tier
 * by tier, and end as an Indonesian text. The definition spreads the common base first and then
 * sets its own fields, so the later ones win.
 */
import { hitungMeterKoin } from '../../../sv-game/shared/aturan/penonton';
import { ambilMilik, bulatkan } from '../../../sv-game/shared/bersih/saring';
import {
  AKSI_PENTOLDAKI,
  AKSI_TIM_PENTOLDAKI,
  FOLLOW_PENTOLDAKI,
  fmtMeterPentoldaki,
  LIKE_PENTOLDAKI,
  teksAksiPentoldaki,
} from '../../../sv-game/shared/pentoldaki/aksi';
import { dorongKoinPentoldaki, pecahKoinPentoldaki } from '../../../sv-game/shared/pentoldaki/koin';
import {
  aturanEventPentoldaki,
  bersihkanSetelanPentoldaki,
  type SetelanPentoldaki,
  setelanBawaanPentoldaki,
} from '../../../sv-game/shared/pentoldaki/setelan';
import { BATAS_GRATIS_PENTOLDAKI, JUDUL_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/tetapan';
import type { Tim } from '../../../sv-game/shared/tim';
import { dasarDefinisi } from './dasar-definisi';
import type { DefinisiGame } from './tipe';

/**
 * Null or a missing `mKoin` means that no rate is set, and the tiers decide.
 */
type AturanMeter = { readonly mKoin?: number } | null;

/**
 * Splits the coins into tier prices and adds up count times push for each. Rounding to six
 * decimals removes the residue of adding fractions.
 */
const meterPerTingkat = (koin: number): number =>
  bulatkan(
    pecahKoinPentoldaki(koin).reduce((meter, { koin: harga, n }) => meter + n * dorongKoinPentoldaki(harga).meter, 0),
    6,
  );

/** Metres of a gift as the game pays them: tier by tier, unless the streamer has set a rate. */
export const meterKoinPentoldaki = (aturan: AturanMeter, koin: number): number =>
  hitungMeterKoin(aturan?.mKoin, Math.floor(koin), meterPerTingkat);

/**
 * Coins are floored on the way: 7.9 coins at a rate of 0.5 count as 7 and give `naik 3,5 m`.
 */
export const teksMeterPentoldaki = (aturan: AturanMeter, tim: Tim, koin: number): string =>
  `${tim === 'mundur' ? 'turun' : 'naik'} ${fmtMeterPentoldaki(meterKoinPentoldaki(aturan, koin))}`;

/**
 * Read from the shared limits so that the share note below quotes the numbers kept there.
 */
const { shareJeda, shareMaks } = BATAS_GRATIS_PENTOLDAKI;

export const DEFINISI_PENTOLDAKI: DefinisiGame<SetelanPentoldaki> = {
  ...dasarDefinisi({
    id: 'pentoldaki',
    awalan: 'pd',
    AKSI: AKSI_PENTOLDAKI,
    AKSI_TIM: AKSI_TIM_PENTOLDAKI,
    kit: aturanEventPentoldaki,
    sub: {
      maju: 'Bersama host: dorong gerobak naik sampai gerbang Pasar Malam terbuka',
      mundur: 'Dorong gerobak turun sampai nyebur ke kolam',
    },
  }),
  nama: JUDUL_PENTOLDAKI,
  clean: bersihkanSetelanPentoldaki,
  setelanBawaan: setelanBawaanPentoldaki,
  latar: ['tegak'],
  // The board decides under any rules, so edits to the gift rows would not count.
  lewatPapan: () => true,
  // Passes on the kind and the count only; the rules that a caller may give as third argument are
  // not used.
  efekAksi: (kind, n) => teksAksiPentoldaki(kind, n),
  kendali:
    'Mang Bakso berjalan sendiri menaiki tanjakan: Spasi / W / ↑ atau klik layar = lompat rintangan (layar sentuh: tombol LOMPAT). Lompat otomatis saat Anda diam bisa diatur atau dimatikan di Aturan main.',
  ketLike: (tim) => teksAksiPentoldaki(LIKE_PENTOLDAKI[tim]),
  // Looks up own keys only, so an unknown or inherited name gives 0 metres.
  meter: (kind) => ambilMilik(AKSI_PENTOLDAKI, kind)?.meter ?? 0,
  gratisTetap: {
    follow: { kind: FOLLOW_PENTOLDAKI, ket: 'Sekali per penonton tiap ronde' },
    share: { kind: LIKE_PENTOLDAKI, ket: `Jeda ${shareJeda} dtk · maks ${shareMaks}× per penonton tiap ronde` },
  },
  kolomKunci: true,
  tanggaTetap: true,
  donasiKode: false,
};
