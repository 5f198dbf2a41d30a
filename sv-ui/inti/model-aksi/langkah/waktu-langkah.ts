import { angkaRentang } from '../../overlay/dasar';
import { type KunciLangkah, kunciLangkah, type LangkahAksi, type LangkahDari } from './katalog-langkah';

/** The input steps, which the runner presses again and again. */
export type LangkahBerulang = LangkahDari<'hp.ketuk' | 'hp.key' | 'hp.tombol' | 'pc.tombol' | 'pc.klik'>;

const JENIS_BERULANG: readonly KunciLangkah[] = ['hp.ketuk', 'hp.key', 'hp.tombol', 'pc.tombol', 'pc.klik'];

export const cekLangkahBerulang = (langkah: LangkahAksi): langkah is LangkahBerulang =>
  JENIS_BERULANG.includes(kunciLangkah(langkah));

/** ms between two presses. */
const jedaBawaanLangkah = (langkah: LangkahAksi): number =>
  kunciLangkah(langkah) === 'hp.ketuk' || kunciLangkah(langkah) === 'pc.klik' ? 200 : 120;

export interface WaktuLangkah {
  /** Number of presses. */
  ulang: number;
  /** ms between two presses. */
  jeda: number;
  /** Above 0: presses for this many seconds instead of `ulang` times. */
  terus: number;
  /** ms that a press is held, 0 = a plain press. */
  tahan: number;
}

export function waktuLangkah(langkah: LangkahAksi): WaktuLangkah {
  const { ulang, jeda, terus, tahan }: Record<string, unknown> = langkah;
  const lamaTahan = angkaRentang(tahan, 0, 600_000, 0);
  return {
    ulang: angkaRentang(ulang, 0, 9999, 1) || 1,
    jeda: angkaRentang(jeda, 20, 60_000, jedaBawaanLangkah(langkah)),
    terus: Number(terus) > 0 ? Math.min(3600, Number(terus)) : 0,
    tahan: lamaTahan && Math.max(25, lamaTahan),
  };
}

/** ms that an input step takes when one press takes `tekanMs`. */
export function durasiUlangLangkah(langkah: LangkahAksi, tekanMs = 60): number {
  const { ulang, jeda, terus, tahan } = waktuLangkah(langkah);
  return terus > 0 ? terus * 1000 : ulang * Math.max(tekanMs, tahan) + (ulang - 1) * jeda;
}
