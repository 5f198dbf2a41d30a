/*
 * Takes batches of game messages that the host hands over as unknown data and delivers the usable
 * ones through antar. Each batch is cut down to known message types and split into closing
 * commands and the rest. boleh decides whether the rest is used, while closing commands reach
 * jendela either way. A finished batch is remembered by its id, so that the same id is answered
 * with the earlier result instead of being applied again.
 */
import { adalahRekam } from '../../shared/bersih/saring';
import { adalahPesanGame, type HasilLokal, type PesanGameMasuk } from '../../shared/live/pesan';
import { coba } from '../coba';
import type { DaftarJendelaLokal } from './jendela-lokal';

const ISI_MAKS = 200;
const ID_MAKS = 200;
const JENIS = ['tn_aksi', 'tn_tim', 'tn_kt', 'tn_cmd'];

export interface OpsiInjeksi {
  /** False while the service may still send the same actions itself. */
  boleh(): boolean;
  siram(): void;
  antar(pesan: PesanGameMasuk): void;
  jendela: DaftarJendelaLokal;
}

export interface Injeksi {
  lokal(kumpulan: unknown): HasilLokal;
  readonly hitungan: { lokal: number; lokalKosong: number; lokalUlang: number; lokalSelesai: number };
}

function bacaKumpulan(kumpulan: unknown): { id: string; isi: PesanGameMasuk[] } {
  const { id, daftar } = adalahRekam(kumpulan) ? kumpulan : { id: undefined, daftar: kumpulan };
  const idSah = typeof id === 'string' ? id.length <= 128 : typeof id === 'number' && Number.isFinite(id);
  // The cut comes before the filter, so 200 limits the raw entries and not the usable ones. wseq
  // and umurMs are taken off each message that stays.
  const isi = (Array.isArray(daftar) ? daftar : [])
    .slice(0, ISI_MAKS)
    .filter((pesan): pesan is PesanGameMasuk => adalahPesanGame(pesan) && JENIS.includes(String(pesan.t)))
    .map(({ wseq, umurMs, ...pesan }) => pesan as PesanGameMasuk);
  return { id: idSah ? String(id) : '', isi };
}

const berisi = (nilai: unknown) =>
  adalahRekam(nilai) && (Number(nilai.n) > 0 || (Array.isArray(nilai.akhir) && nilai.akhir.length > 0));

/** The host's own state is sparse: a total of nothing or a team without members would wipe what the game shows. */
function kosong(pesan: PesanGameMasuk) {
  // NaN fails the comparison too, so a total that is no number counts as empty.
  if (pesan.t === 'tn_kt') return String(pesan.by ?? '').trim() === '' || !(Number(pesan.kt) > 0);
  return pesan.t === 'tn_tim' && !adalahRekam(pesan.baru) && !Object.values(pesan).some(berisi);
}

/** Takes the actions that the host resolved itself while the service was out of reach. */
export function buatInjeksi({ boleh, siram, antar, jendela }: OpsiInjeksi): Injeksi {
  const hitungan = { lokal: 0, lokalKosong: 0, lokalUlang: 0, lokalSelesai: 0 };
  const pernah = new Map<string, number>();

  function lokal(kumpulan: unknown): HasilLokal {
    const { id, isi } = bacaKumpulan(kumpulan);
    const sebelumnya = pernah.get(id);
    if (sebelumnya !== undefined) {
      hitungan.lokalUlang++;
      return { diterapkan: 0, tersambung: false, ulang: true, sebelumnya };
    }
    const penutup = isi.filter((pesan) => pesan.t === 'tn_cmd' && pesan.do === 'lokal_selesai');
    const lain = isi.filter((pesan) => !penutup.includes(pesan));
    const terbuka = boleh();
    const dipakai = terbuka ? lain.filter((pesan) => !kosong(pesan)) : [];
    const diabaikan = terbuka ? lain.length - dipakai.length : 0;

    if (terbuka) siram();
    let diterapkan = 0;
    for (const pesan of dipakai) if (coba(() => antar(pesan))) diterapkan++;
    hitungan.lokal += diterapkan;
    hitungan.lokalKosong += diabaikan;
    if (dipakai.length > 0) jendela.tandai();

    // Runs after tandai, which may have opened a period: in the other order that period would stay
    // open behind the closed one.
    for (const { at } of penutup) jendela.selesaikan(at);
    hitungan.lokalSelesai += penutup.length;
    diterapkan += penutup.length;

    const tuntas = terbuka || lain.length === 0;
    // A batch whose actions were refused is not remembered, so the host can send it again under
    // the same id. An empty id is never stored, so batches without a usable id do not count as
    // repeats.
    if (id && tuntas && dipakai.length + penutup.length > 0) {
      pernah.set(id, diterapkan);
      // A Map keeps insertion order, so the 201st id pushes out the oldest.
      if (pernah.size > ID_MAKS) pernah.delete(pernah.keys().next().value ?? '');
    }
    return { diterapkan, tersambung: !terbuka, ...(diabaikan > 0 && { diabaikan }) };
  }

  return { lokal, hitungan };
}
