import { bentuk, boolean, bulat, type IsiTabel } from '../bersih/bentuk';
import { JUMLAH_TINGKAT_POLES } from './tangga';

const TEPI = /^[\s!.?]+|[\s!.?]+$/g;

/** The join words stay with the teams. */
export const rapikanKataGo = (teks = ''): string => teks.toLowerCase().replace(TEPI, '').replace(/\s+/g, ' ');

function kata(masuk: unknown): string {
  const isi = typeof masuk === 'string' ? rapikanKataGo(masuk).slice(0, 20).trim() : '';
  return isi === '' || isi === 'maju' || isi === 'mundur' ? 'go' : isi;
}

const MEDAN = {
  /** The challenge may be started, by hand or by itself. */
  on: boolean(true),
  /** The word that viewers type. */
  kata,
  /** Comments that one team needs to win. */
  target: bulat(100, { min: 5, maks: 10_000 }),
  /** Seconds to reach it, after the countdown. */
  detik: bulat(30, { min: 10, maks: 300 }),
  /** Tier of the winning team's free vehicle. */
  hadiah: bulat(5, { min: 1, maks: JUMLAH_TINGKAT_POLES }),
  /** Starts by itself in every round. */
  otomatis: boolean(false),
};

/** The comment challenge: the team that first types the word often enough wins a free vehicle. */
export type TantanganGo = IsiTabel<typeof MEDAN>;
export const { bersihkan: bersihkanTantanganGo, rentang: RENTANG_TANTANGAN_GO } = bentuk(MEDAN);

/** Only the side view and the polished look have a panel on which viewers can see the vote. */
export const adaPapanGo = ({ tampilan, versiPilih }: { tampilan: string; versiPilih: string }): boolean =>
  tampilan === '2.5d' && versiPilih !== 'klasik';
