import { ambilMilik, jepit } from '../../shared/bersih/saring';
import {
  AKSI_ZOMBI,
  aksiBesarZombi,
  DAFTAR_KIND_ZOMBI,
  type KindZombi,
  lamaJedaZombi,
  TIM_ZOMBI,
  type TimZombi,
} from '../../shared/zombi/aksi';
import { meterAksiZombi } from '../../shared/zombi/meter';

export interface InfoAksiZombi {
  readonly kind: KindZombi;
  readonly label: string;
  readonly tim: TimZombi;
  readonly tingkat: number;
  readonly koin: number;
  readonly khusus: boolean;
  /** Along world z: -1 towards the kitchen, 1 towards MULAI. */
  readonly arahZ: number;
  /** It pauses the race and has a camera ride. */
  readonly puncak: boolean;
}

function buatInfo(kind: KindZombi): InfoAksiZombi {
  const { label, tim, tingkat, koin, khusus = false } = AKSI_ZOMBI[kind];
  const puncak = aksiBesarZombi(AKSI_ZOMBI[kind]);
  return Object.freeze({ kind, label, tim, tingkat, koin, khusus, arahZ: -TIM_ZOMBI[tim].arah, puncak });
}

export const INFO_AKSI_ZOMBI = Object.fromEntries(DAFTAR_KIND_ZOMBI.map((kind) => [kind, buatInfo(kind)])) as Readonly<
  Record<KindZombi, InfoAksiZombi>
>;

export const infoAksiZombi = (kind: unknown): InfoAksiZombi | null => ambilMilik(INFO_AKSI_ZOMBI, kind) ?? null;

export const KIND_LAPAR_ZOMBI = DAFTAR_KIND_ZOMBI.filter((kind) => AKSI_ZOMBI[kind].tim === 'lapar');

/** No scene is shorter, in seconds. */
export const LAMA_AKSI_MIN = 3;

/** Seconds of a scene by tier; a big one outlasts its pause by three. */
const LAMA_AKSI_ZOMBI: readonly number[] = [
  ...[3.2, 3.4, 3.8, 4.2, 4.6],
  ...[6, 7, 8, 9, 10].map((tingkat) => lamaJedaZombi(tingkat) + 3),
];

export function lamaAksiZombi(tingkat = 1, khusus = false, ditunda = false): number {
  const bulat = jepit(Math.round(tingkat) || 1, 1, LAMA_AKSI_ZOMBI.length);
  if (ditunda) return LAMA_AKSI_MIN;
  if (khusus) return bulat >= 2 ? 3.5 : LAMA_AKSI_MIN;
  return LAMA_AKSI_ZOMBI[bulat - 1];
}

/** The length of a scene of age t after one more gift has joined it: at most twice its base. */
export const perpanjangLama = (t: number, lama: number, dasar: number): number =>
  Math.min(2 * dasar, Math.max(lama, t + 1.5) + 0.5);

/** How much larger a prop is for n gifts. */
export const skalaJumlah = (n: number): number => Math.min(1.8, 1 + 0.22 * Math.log2(Math.max(1, n)));

const TEKS_EFEK_ZOMBI: Readonly<Record<TimZombi, readonly string[]>> = {
  lapar: ['maju sedikit', 'maju jauh', 'maju sangat jauh', 'sampai Pintu Dapur!'],
  kebun: ['mundur sedikit', 'mundur jauh', 'mundur sangat jauh', 'kembali ke MULAI!'],
};

/** The metres from which the next text is true. */
const BATAS_EFEK = [30, 300, 1500];

/** What a card says that a kind does which pushes so many metres. */
export function teksEfekZombi(kind: string, meter = meterAksiZombi(null, ambilMilik(AKSI_ZOMBI, kind))): string {
  const info = infoAksiZombi(kind);
  return info ? TEKS_EFEK_ZOMBI[info.tim][BATAS_EFEK.filter((batas) => meter >= batas).length] : '';
}
