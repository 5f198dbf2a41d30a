import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { ambilHost } from '../../host/desktop';
import type { KeadaanAplikasi } from '../../inti/keadaan';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import { buatCatatanIzin, type CatatanIzin, konteksSidik, uraianLangkahIzin } from '../sidik';
import {
  catatanDiterima,
  cekSetuju,
  disetujui,
  sebarkanTanda,
  setujuiCatatan,
  setujuiDaun,
  tandaiDariLuar,
} from './himpunan';
import { ambilStatusIzin, bacaUlangStatusIzin, belumDilaporkan, laporkanSetuju, statusIzinTerakhir } from './host';
import { mintaMigrasi } from './migrasi';
import { tanyaIzinOtomatis } from './tanya';

// Which actions are approved, worked out anew after every change of the documents that they come from.

/** Why: an edit in this app, a change from outside, or another attempt, which neither marks nor approves. */
export type AlasanHitung = 'lokal' | 'server' | 'ulang';

const COBA_LAGI_MS = 3000;

interface Hitungan {
  catatan: Map<string, CatatanIzin>;
  sumber: unknown[];
}

let terakhir: Hitungan | null = null;
let migrasiDicoba = false;
let tunda = new Set<string>();

const sumberHitungan = ({ docs: { aksi, kontrol, tangga } }: KeadaanAplikasi): unknown[] => [
  aksi?.data,
  kontrol?.data,
  tangga?.data,
];

export const catatanTerakhir = (): CatatanIzin[] => [...(terakhir?.catatan.values() ?? [])];

/** The last result still describes the documents. */
export const hitunganTerkini = (): boolean =>
  terakhir !== null && sumberHitungan(ambilKeadaan()).every((isi, i) => isi === terakhir?.sumber[i]);

export const sedangTunda = ({ sidik }: CatatanIzin): boolean => tunda.has(sidik);

/** Both documents that decide what an action does are there, or were never asked for. */
export const dokTermuat = ({ docs: { kontrol, tangga } }: KeadaanAplikasi): boolean =>
  [kontrol, tangga].every((dok) => !dok || dok.data !== undefined);

// ---------------------------------------------------------------- one thing after the other

let rantai: Promise<unknown> = Promise.resolve();

/** Queues work on the approvals; checks wait for it. */
export function antreIzin(kerja: () => unknown): void {
  rantai = rantai.then(kerja).catch((galat: unknown) => {
    console.error('Approvals', galat);
    terakhir = null;
  });
}

export const tungguAntreanIzin = (): Promise<unknown> => rantai;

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
  const alasan = terakhir ? masuk : 'server';
  const semua = await buatSemuaCatatan(keadaan);
  if (alasan === 'server') {
    const asing = semua.filter((isi) => !cekSetuju(isi) && !disetujui.mentah.has(isi.mentah));
    tandaiDariLuar(asing.flatMap(({ kunci }) => kunci));
  }
  const status = await ambilStatusIzin();
  if (status && !status.migrasi && !migrasiDicoba && dokTermuat(keadaan)) await migrasiIzin(semua, keadaan);

  const dikenal = semua.filter((isi) => cekSetuju(isi) || disetujui.mentah.has(isi.mentah));
  const belum = semua.filter((isi) => !dikenal.includes(isi));
  const lapor = dikenal.filter((isi) => !cekSetuju(isi) || belumDilaporkan(isi));
  dikenal.forEach(setujuiCatatan);
  sebarkanTanda(belum, semua);

  if (status && alasan === 'lokal') {
    // What the streamer edits here stays approved, unless it holds steps that came from outside.
    const bolehIkut = ({ id }: CatatanIzin) => {
      const lama = terakhir?.catatan.get(id);
      return !lama || cekSetuju(lama);
    };
    const ikut = belum.filter((isi) => bolehIkut(isi) && catatanDiterima(isi));
    ikut.forEach(setujuiCatatan);
    lapor.push(...ikut);
  }
  laporkanSetuju(lapor);
  terakhir = { catatan: new Map(semua.map((isi) => [isi.id, isi])), sumber: sumberHitungan(keadaan) };
  terbitkanIzinTunda();
  if (!status) cobaLagi();
  tanyaIzinOtomatis();
}

/** Shows the streamer which actions wait for approval. */
export function terbitkanIzinTunda(): void {
  if (!ambilHost('izin')) return;
  const semua = catatanTerakhir();
  const belum = semua.filter((isi) => !cekSetuju(isi));
  semua.filter(cekSetuju).forEach(setujuiDaun);
  tunda = new Set(belum.map(({ sidik }) => sidik));
  const daftar = belum.map(({ id, sidik, aksi, on, pemicu, daun }) => [
    id,
    { sidik, aksi, on, pemicu, langkah: [...new Set(daun.map(uraianLangkahIzin))] },
  ]);
  const { jendela = [], hp = [] } = statusIzinTerakhir() ?? {};
  ubahKeadaan({ izinAksi: { tunda: Object.fromEntries(daftar), jendela, hp } });
}
