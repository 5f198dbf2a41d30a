import { bandingNama, namaUji, type Pendukung, type PodiumPendukung } from '../aturan/penonton';
import { timSahM } from './melayang';
import type { Sisi } from './sisi';

// Who leads: among the supporters, and between the two sides.

/** A podium from left to right, as indexes into the ranking. */
export const URUT_PODIUM: readonly number[] = Object.freeze([1, 0, 2]);

const hingga = (nilai: unknown): number => (typeof nilai === 'number' && Number.isFinite(nilai) ? nilai : 0);

const yangBernama = <P extends Pendukung>(daftar: readonly P[] | null | undefined): P[] =>
  Array.isArray(daftar) ? daftar.filter((satu) => typeof satu?.nama === 'string' && satu.nama !== '') : [];

export interface PendukungTampil<P extends Pendukung = Pendukung> {
  tampil: (P & { mahkota: boolean })[];
  /** How many more the team has. */
  lebih: number;
}

/** The first n of a team, of equal ones the more recent. `total` also counts members that are known only by number. */
export function urutPendukungM<P extends Pendukung>(
  daftar: readonly P[] | null | undefined,
  n = 5,
  total = 0,
): PendukungTampil<P> {
  const semua = yangBernama(daftar).sort(
    (a, b) => hingga(b.koin) - hingga(a.koin) || hingga(b.t) - hingga(a.t) || bandingNama(a.nama, b.nama),
  );
  const tampil = semua
    .slice(0, Math.max(0, Math.floor(n) || 0))
    .map((satu, i) => ({ ...satu, mahkota: i === 0 && hingga(satu.koin) > 0 }));
  return { tampil, lebih: Math.max(semua.length, Math.floor(total) || 0) - tampil.length };
}

/** The three best of both teams together, of equal ones the earlier. */
export const podiumTigaM = (daftar: readonly Pendukung[] | null | undefined): PodiumPendukung[] =>
  yangBernama(daftar)
    .filter(({ nama, koin }) => !namaUji(nama) && hingga(koin) > 0)
    .sort((a, b) => b.koin - a.koin || hingga(a.t) - hingga(b.t) || bandingNama(a.nama, b.nama))
    .slice(0, 3)
    .map(({ nama, koin, tim, av }, i) => ({
      ...{ peringkat: i + 1, nama, koin: Math.round(koin), tim: timSahM(tim) || 'maju' },
      ...(typeof av === 'string' && av !== '' && { av }),
    }));

export type JenisAdu = '' | 'biasa' | 'kecil' | 'raksasa';

/** The kind of a duel goes by how many of its sides dominate. */
export function jenisAduM({ lajuNaik = 0, lajuTurun = 0, kuasaiNaik = false, kuasaiTurun = false } = {}): {
  jenis: JenisAdu;
  net: number;
} {
  const naik = Math.max(0, lajuNaik) || 0;
  const turun = Math.max(0, lajuTurun) || 0;
  const net = naik - turun;
  if (naik === 0 || turun === 0) return { jenis: '', net };
  if (kuasaiNaik && kuasaiTurun) return { jenis: 'raksasa', net };
  return { jenis: kuasaiNaik || kuasaiTurun ? 'kecil' : 'biasa', net };
}

/** The side with the longer time of domination. */
export function unggulKuasaiM(naik: number, turun: number): Sisi | '' {
  if (hingga(naik) === hingga(turun)) return '';
  return hingga(naik) > hingga(turun) ? 'naik' : 'turun';
}
