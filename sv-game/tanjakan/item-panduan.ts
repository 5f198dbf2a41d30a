import type { IkonPanduan } from '../shared/aturan/event';
import { bentuk, bulat, pilihan, teks } from '../shared/bersih/bentuk';
import { adalahRekam } from '../shared/bersih/saring';
import type { ItemPanduan } from '../shared/tanjakan/panduan';
import { DAFTAR_TIM } from '../shared/tim';

const IKON: readonly IkonPanduan[] = ['', 'koin', 'donasi', 'komentar', 'like', 'follow', 'share'];

const ITEM = bentuk({
  id: teks('', 80),
  tim: pilihan(DAFTAR_TIM, 'maju'),
  kind: teks('', 40),
  nama: teks('', 80),
  ket: teks('', 80),
  img: teks('', 600),
  gift: teks('', 80),
  ikon: pilihan(IKON, ''),
  koin: bulat(0, { min: 0, maks: 1_000_000 }),
  km: teks('', 40),
});

/** The gift guide as it comes in a message; `undefined` when the message has none. */
export const bersihkanItemPanduan = (masuk: unknown): ItemPanduan[] | undefined =>
  Array.isArray(masuk) ? masuk.filter(adalahRekam).map(ITEM.bersihkan) : undefined;
