import { bacaTeks, type Penyimpanan, tulisTeks, uraiJson } from '../penyimpanan';
import type { JendelaLokal } from './tipe';

const SELA_MS = 3_000;
const DISIMPAN = 8;
const UMUR_MS = 900_000;
const UMUR_TERBUKA_MS = 60_000;

/** The periods in which the host applied actions itself, so that the service's copies of them do not count again. */
export interface DaftarJendelaLokal {
  /** True when an action that happened at that time was applied by the host. */
  mencakup(waktu: number): boolean;
  /** The host has just applied something. */
  tandai(): void;
  /** The service speaks again. */
  tutup(): void;
  /** The host says when it stopped; its word holds over the socket's. */
  selesaikan(at: unknown): void;
  salin(): JendelaLokal[];
}

const bacaJendela = (isi: unknown): JendelaLokal[] => {
  if (!Array.isArray(isi) || isi.length < 3) return [];
  const [mulai, akhir, terakhir, selesai] = isi;
  if (![mulai, akhir, terakhir].every((angka) => typeof angka === 'number' && Number.isFinite(angka))) return [];
  if (!(mulai > 0 && terakhir >= mulai && (akhir === 0 || akhir >= mulai))) return [];
  return [selesai === 1 && akhir !== 0 ? [mulai, akhir, terakhir, 1] : [mulai, akhir, terakhir]];
};

export function buatJendelaLokal(
  penyimpanan: Penyimpanan | null,
  game: string,
  kini: () => number,
): DaftarJendelaLokal {
  const kunci = `sv.lokal.${game || 'tanjakan'}`;

  const pangkas = (semua: JendelaLokal[]) =>
    semua.filter(([, akhir]) => akhir === 0 || kini() - akhir <= UMUR_MS).slice(-DISIMPAN);
  const simpan = () => tulisTeks(penyimpanan, kunci, JSON.stringify(daftar));

  const lama = uraiJson(bacaTeks(penyimpanan, kunci));
  let daftar = pangkas(
    (Array.isArray(lama) ? lama : []).flatMap(bacaJendela).map((jendela) => {
      const [mulai, akhir, terakhir] = jendela;
      return akhir === 0 && kini() - terakhir > UMUR_TERBUKA_MS ? [mulai, terakhir, terakhir] : jendela;
    }),
  );

  return {
    mencakup: (waktu) =>
      daftar.some(([mulai, akhir, , selesai]) => {
        const sampai = (akhir || kini()) + (selesai ? 0 : SELA_MS);
        return waktu >= mulai - SELA_MS && waktu <= sampai;
      }),
    tandai() {
      const akhir = daftar.at(-1);
      if (akhir?.[1] === 0) akhir[2] = Math.max(akhir[0], kini());
      else daftar.push([kini(), 0, kini()]);
      daftar = pangkas(daftar);
      simpan();
    },
    tutup() {
      const akhir = daftar.at(-1);
      if (akhir?.[1] !== 0) return;
      akhir[1] = Math.max(kini(), akhir[0]);
      simpan();
    },
    selesaikan(at) {
      const jendela = daftar.at(-1);
      if (!jendela || jendela[3]) return;
      const [mulai, akhir, terakhir] = jendela;
      const diminta = typeof at === 'number' && Number.isFinite(at) && at > 0 ? at : kini();
      const sampai = Math.max(mulai, akhir ? Math.min(akhir, diminta) : diminta);
      daftar[daftar.length - 1] = [mulai, sampai, terakhir, 1];
      simpan();
    },
    salin: () => daftar.map((jendela) => [...jendela]),
  };
}
