import { bentuk, bulat, pilihan, teks } from '../bersih/bentuk';
import { adalahRekam } from '../bersih/saring';
import { DAFTAR_TIM } from '../tim';
import type { BarisPanduan, IkonPanduan } from './event';

const IKON: readonly IkonPanduan[] = ['', 'koin', 'donasi', 'komentar', 'like', 'follow', 'share'];

/** The members of a row, for a game whose rows have more. */
export const MEDAN_BARIS_PANDUAN = {
  id: teks('', 80),
  tim: pilihan(DAFTAR_TIM, 'maju'),
  kind: teks('', 40),
  nama: teks('', 80),
  ket: teks('', 80),
  img: teks('', 600),
  gift: teks('', 80),
  ikon: pilihan(IKON, ''),
  koin: bulat(0, { min: 0, maks: 1_000_000 }),
};

const BARIS = bentuk(MEDAN_BARIS_PANDUAN);

/** The guide's rows as a message brought them; null when it has none, so that the present ones stay. */
export const bersihkanBarisPanduan = (masuk: unknown): BarisPanduan[] | null =>
  Array.isArray(masuk) ? masuk.filter(adalahRekam).map((baris) => BARIS.bersihkan(baris)) : null;
