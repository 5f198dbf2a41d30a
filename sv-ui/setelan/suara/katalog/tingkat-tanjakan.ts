import {
  AKSI_LAMA_25,
  KENDARAAN_TINGKAT,
  type KendaraanTingkat,
  ubahKeAksiLama,
} from '../../../../sv-game/shared/tanjakan/kendaraan';
import { TINGKAT_LAMA } from '../../../../sv-game/shared/tanjakan/tangga';

// Which of the gift board's ten tiers bring a sound. Their prices are the streamer's.

/** Such as "1, 3" or "4–5, 8". */
function ringkas(tingkat: readonly number[]): string {
  const urut = [...new Set(tingkat)].sort((a, b) => a - b);
  return urut
    .filter((n) => !urut.includes(n - 1))
    .map((dari) => {
      let sampai = dari;
      while (urut.includes(sampai + 1)) sampai++;
      return sampai > dari ? `${dari}–${sampai}` : String(dari);
    })
    .join(', ');
}

export const namaTim = ({ golongan }: Pick<KendaraanTingkat, 'golongan'>) => (golongan === 'maju' ? 'Maju' : 'Mundur');

const semua = Object.values(KENDARAAN_TINGKAT);
const milikTim = (cocok: (satu: KendaraanTingkat) => boolean) => {
  const daftar = semua.filter(cocok);
  return daftar.length ? `${namaTim(daftar[0])} ${ringkas(daftar.map(({ tingkat }) => tingkat))}` : '';
};

/** The tiers that show as these base kinds in the 3D view, and in the old 2.5D one. */
export const tingkat3d = (...kind: string[]): string => milikTim(({ id }) => kind.includes(ubahKeAksiLama(id)));
export const tingkatKlasik = (...kind: string[]): string => milikTim(({ id }) => kind.includes(AKSI_LAMA_25[id]));

/** The tiers that hit with one of the five strengths. */
export const tingkatBenturan = (kuat: number): string =>
  ringkas(TINGKAT_LAMA.flatMap((satu, i) => (satu === kuat ? i + 1 : [])));
