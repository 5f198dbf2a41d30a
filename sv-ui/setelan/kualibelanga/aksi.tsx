/*
 * Builds the classic action page of this game by handing its texts, its `KUALIBELANGA` object and
 * two of its own components to the shared `BingkaiAksi` and `IsiAksiKlasik`. The frame is drawn at
 * once; the content waits until `pakaiSetelanGame` has delivered the settings.
 */
import { durDorong, LAJU_MAKS, meterDariKoin } from '../../../sv-game/shared/kualibelanga';
import { BingkaiAksi, IsiAksiKlasik, teksEfekKoin, teksJarakKoin } from '../klasik';
import type { RupaGiftLain } from '../klasik/gift-lain';
import type { PropsGameRute } from '../rute/halaman';
import { pakaiSetelanGame } from '../toko';
import { KUALIBELANGA } from './game';
import { GratisKualibelanga } from './gratis';
import { UjiGiftKualibelanga } from './uji';

const CARA = {
  maju: 'Gift di kolom KUALI mendorong Si Kuali dari belakang. Waktu habis dan Kuali di depan = WIN +1.',
  mundur: 'Gift di kolom BELANGA menjegal Si Kuali dari depan. Waktu habis dan Si Belanga di depan = WIN −1.',
};

/**
 * The example figures in `catatanCombo` are worked out from the shared rules when the module
 * loads. The 99 coins are passed to `teksEfekKoin` but also written out in the sentence, so a
 * change of the example has to touch both.
 */
const GIFT_LAIN: RupaGiftLain = {
  // `durDorong` takes metres, so the coins have to go through `meterDariKoin` first.
  detikKoin: (koin) => durDorong(meterDariKoin(koin)),
  akhirTeks: ', di antaranya mengikuti koin.',
  kataLama: 'dalam',
  namaSatuan: 'meter',
  koinTabel: [1, 2, 5, 9, 10, 30, 99, 100, 199, 1000],
  catatanCombo: `Combo dihitung per gift: 5× gift 99 koin = 5 dorongan ${teksEfekKoin(KUALIBELANGA, 99, 'maju')} yang berjalan bersamaan. Dorongan di atas ${teksJarakKoin(KUALIBELANGA, 100)} berjalan paling cepat ${LAJU_MAKS} m/detik. Gift yang masuk sebelum finis selalu dihitung penuh di lomba itu.`,
};

/**
 * While `data` is empty only the title and the introduction show. `route.sub` is passed on as the
 * section to open.
 */
export function HalamanAksiGameKualibelangaKlasik({ game, route }: PropsGameRute) {
  const { data } = pakaiSetelanGame('kualibelanga');
  return (
    <BingkaiAksi
      game={KUALIBELANGA}
      nama={game.name}
      sub="Apa yang terjadi di lintasan saat penonton kirim gift, donasi, like, follow, atau share. Setiap gift langsung jalan dan dihitung penuh di lomba itu. Berlaku langsung, juga saat live."
    >
      {data && (
        <IsiAksiKlasik
          game={KUALIBELANGA}
          d={data}
          bagian={route.sub}
          cara={CARA}
          giftLain={GIFT_LAIN}
          teksGratis="Like, follow, share & komentar kata tim ikut main untuk tim penonton, tanpa koin."
          gratis={<GratisKualibelanga d={data} />}
          coba={<UjiGiftKualibelanga />}
        />
      )}
    </BingkaiAksi>
  );
}
