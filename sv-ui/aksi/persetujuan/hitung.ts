/*
 * Decides after each change which actions are approved. A run makes a record for every action,
 * marks unknown ones as foreign if the change came from outside, merges in what the host
 * remembers, and then approves known actions and acceptable local edits. It ends by reporting,
 * storing and publishing the result. Runs share the approval sets and the last result, which is
 * why the retry goes through the queue.
 */
import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { ambilKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { antreIzin, dokTermuat, hitunganTerakhir, simpanHitungan, terbitkanIzinTunda } from './hasil';
import { catatanDiterima, cekSetuju, disetujui, sebarkanTanda, setujuiCatatan, tandaiDariLuar } from './himpunan';
import { ambilStatusIzin, bacaUlangStatusIzin, belumDilaporkan, laporkanSetuju } from './host';
import { mintaMigrasi } from './migrasi';
import { buatCatatanIzin, type CatatanIzin, konteksSidik } from './sidik';
import { tanyaIzinOtomatis } from './tanya';

// Which actions are approved, worked out anew after every change of the documents that they come from.

/** Why: an edit in this app, a change from outside, or another attempt, which neither marks nor approves. */
export type AlasanHitung = 'lokal' | 'server' | 'ulang';

const COBA_LAGI_MS = 3000;

let migrasiDicoba = false;
/**
 * The state is read when the queued work starts, not when the timer is set, so a retry sees the
 * latest documents.
 */
const cobaLagi = (): void => {
  setTimeout(() => antreIzin(() => hitungUlangIzin(ambilKeadaan(), 'ulang')), COBA_LAGI_MS);
};

// ---------------------------------------------------------------- the computation

async function buatSemuaCatatan(keadaan: KeadaanAplikasi): Promise<CatatanIzin[]> {
  const konteks = konteksSidik(keadaan);
  const aksi = (keadaan.docs.aksi?.data?.actions ?? []).filter((isi) => adalahRekam(isi) && isi.id);
  const catatan = await Promise.all(aksi.map((isi) => buatCatatanIzin(isi, konteks)));
  return catatan.filter((isi) => isi !== null);
}

/**
 * A null answer means trying again later, so the flag is taken back. After any other answer the
 * migration is not asked for again while the page lives.
 */
async function migrasiIzin(catatan: readonly CatatanIzin[], keadaan: KeadaanAplikasi): Promise<void> {
  migrasiDicoba = true;
  const ok = await mintaMigrasi(catatan, keadaan);
  if (ok) catatan.forEach(setujuiCatatan);
  if (ok === null) {
    migrasiDicoba = false;
    cobaLagi();
  }
  await bacaUlangStatusIzin();
}

export async function hitungUlangIzin(keadaan: KeadaanAplikasi, masuk: AlasanHitung): Promise<void> {
  const terakhir = hitunganTerakhir();
  // Without an earlier result there is nothing to compare with, so unknown actions count as
  // foreign whatever the caller said.
  const alasan = terakhir ? masuk : 'server';
  const semua = await buatSemuaCatatan(keadaan);
  if (alasan === 'server') {
    // This may mark steps that the host is about to report as approved. That does no harm, since
    // an approval outweighs a mark.
    const asing = semua.filter((isi) => !cekSetuju(isi) && !disetujui.mentah.has(isi.mentah));
    tandaiDariLuar(asing.flatMap(({ kunci }) => kunci));
  }
  const status = await ambilStatusIzin();
  if (status && !status.migrasi && !migrasiDicoba && dokTermuat(keadaan)) await migrasiIzin(semua, keadaan);

  const dikenal = semua.filter((isi) => cekSetuju(isi) || disetujui.mentah.has(isi.mentah));
  const belum = semua.filter((isi) => !dikenal.includes(isi));
  // Must be picked before the next line approves them all, or cekSetuju would hold for each.
  const lapor = dikenal.filter((isi) => !cekSetuju(isi) || belumDilaporkan(isi));
  dikenal.forEach(setujuiCatatan);
  // Has to run before catatanDiterima is asked below, which reads these marks.
  sebarkanTanda(belum, semua);

  if (status && alasan === 'lokal') {
    // What the streamer edits here stays approved, unless it holds steps that came from outside.
    const bolehIkut = ({ id }: CatatanIzin) => {
      // An action that was already waiting can't become approved by being edited; a new one has no
      // earlier record and may.
      const lama = terakhir?.catatan.get(id);
      return !lama || cekSetuju(lama);
    };
    const ikut = belum.filter((isi) => bolehIkut(isi) && catatanDiterima(isi));
    ikut.forEach(setujuiCatatan);
    lapor.push(...ikut);
  }
  laporkanSetuju(lapor);
  // Publishing reads the stored result, so storing comes first.
  simpanHitungan(semua, keadaan);
  terbitkanIzinTunda();
  if (!status) cobaLagi();
  tanyaIzinOtomatis();
}
