import { cleanPapan } from '../../../sv-game/shared/aturan/papan-gift';
import {
  AKSI,
  ATURAN_BAWAAN,
  efekAksi,
  efekGift,
  kindGift,
  kindPapan,
  kindPapanHarga,
  LIKE,
  meterKoinAturan,
} from '../../../sv-game/shared/pacu3';
import type { Tim } from '../../../sv-game/shared/tim';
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
  const kind = kindPapanHarga(harga);
  const teksKoin = (koin: number) => `${formatAngka(koin)} koin`;

  /** An animal comes by the coins: at its tier's price, or at its own where the streamer's price calls another one. */
  function hewan(tim: Tim, tingkat: number) {
    const aksi = kindPapan(tim, tingkat);
    const koin = harga[tingkat - 1];
    return { aksi, koin: kindGift(koin, tim) === aksi ? koin : AKSI[aksi].koin };
  }
  const gajah = hewan('maju', TINGKAT_GAJAH);
  const buaya = hewan('mundur', TINGKAT_GAJAH);
  const harimau = hewan('mundur', TINGKAT_HARIMAU);

  /** Neither request waits for the other: the game must get both gifts in one moment. */
  const lawanGajah = (lawan: typeof gajah) => () => {
    for (const { aksi, koin } of [gajah, lawan]) void ujiPacu3.aksi(aksi, 1, koin);
  };

  return (
    <PanelUjiGift
      uji={ujiPacu3}
      idKoin="p3CobaKoin"
      warna={WARNA_PACU3}
      judul={(tim) => JUDUL_TIM[tim]}
      tingkat={(tim) =>
        harga.map((koin, i) => ({
          kind: kind[tim][i],
          koin,
          title: `Tingkat ${i + 1}: gift ${teksKoin(koin)}, ${efekGift(aturan, tim, koin)}`,
        }))
      }
      like={LIKE}
      gratisLike="like"
      titleLike={(tim) => `10 dorongan like (${efekAksi(LIKE[tim], 10, data)})`}
      nilai={(koin) => teksJarakMeter(meterKoinAturan(aturan, koin))}
      ekstra={[
        {
          teks: 'Coba ADU KUAT',
          title: `Dua gift ${teksKoin(gajah.koin)} bersamaan, satu per tim`,
          coba: lawanGajah(buaya),
        },
        {
          teks: 'Coba DUA RAJA SUMATRA',
          title: `Gift ${teksKoin(gajah.koin)} KAWAN dan ${teksKoin(harimau.koin)} LAWAN bersamaan`,
          coba: lawanGajah(harimau),
        },
      ]}
    />
  );
}
