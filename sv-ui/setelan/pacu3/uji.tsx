import { cleanPapan } from '../../../sv-game/shared/aturan/papan-gift';
import { ATURAN_BAWAAN, efekAksi, efekGift, kindPapan, LIKE, meterKoinAturan } from '../../../sv-game/shared/pacu3';
import { formatAngka } from '../../inti/dasar/angka';
import { teksJarakMeter } from '../dua-kubu/model';
import { pakaiSetelanGame } from '../toko';
import { PanelUjiGift } from '../uji';
import { ujiPacu3, WARNA_PACU3 } from './game';

const JUDUL_TIM = { maju: '▶ Tim KAWAN', mundur: '◀ Tim LAWAN' };
/** The tiers of the elephant, which the crocodiles share, and of the tiger. */
const TINGKAT_GAJAH = 5;
const TINGKAT_HARIMAU = 7;

export function UjiGiftPacu3() {
  const { data } = pakaiSetelanGame('pacu3');
  const aturan = data?.aturan ?? ATURAN_BAWAAN;
  const harga = cleanPapan(data?.papan).koin;
  const teksHarga = (tingkat: number) => `${formatAngka(harga[tingkat - 1])} koin`;

  /** Neither request waits for the other: the game must get both gifts in one moment. */
  const lawanGajah = (tingkat: number) => () => {
    void ujiPacu3.aksi(kindPapan('maju', TINGKAT_GAJAH), 1, harga[TINGKAT_GAJAH - 1]);
    void ujiPacu3.aksi(kindPapan('mundur', tingkat), 1, harga[tingkat - 1]);
  };

  return (
    <PanelUjiGift
      uji={ujiPacu3}
      idKoin="p3CobaKoin"
      warna={WARNA_PACU3}
      judul={(tim) => JUDUL_TIM[tim]}
      tingkat={(tim) =>
        harga.map((koin, i) => ({
          kind: kindPapan(tim, i + 1),
          koin,
          title: `Tingkat ${i + 1}: gift ${teksHarga(i + 1)}, ${efekGift(aturan, tim, koin)}`,
        }))
      }
      like={LIKE}
      gratisLike="like"
      titleLike={(tim) => `10 dorongan like (${efekAksi(LIKE[tim], 10, data)})`}
      nilai={(koin) => teksJarakMeter(meterKoinAturan(aturan, koin))}
      ekstra={[
        {
          teks: 'Coba ADU KUAT',
          title: `Dua gift ${teksHarga(TINGKAT_GAJAH)} bersamaan, satu per tim`,
          coba: lawanGajah(TINGKAT_GAJAH),
        },
        {
          teks: 'Coba DUA RAJA SUMATRA',
          title: `Gift ${teksHarga(TINGKAT_GAJAH)} KAWAN dan ${teksHarga(TINGKAT_HARIMAU)} LAWAN bersamaan`,
          coba: lawanGajah(TINGKAT_HARIMAU),
        },
      ]}
    />
  );
}
