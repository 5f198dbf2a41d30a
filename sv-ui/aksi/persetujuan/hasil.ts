import { ambilHost } from '../../host/desktop';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { cekSetuju, setujuiDaun } from './himpunan';
import { statusIzinTerakhir } from './host';
import { type CatatanIzin, uraianLangkahIzin } from './sidik';

// The last result of working out the approvals, and the line in which such work waits.

interface Hitungan {
  catatan: Map<string, CatatanIzin>;
  sumber: unknown[];
}

let terakhir: Hitungan | null = null;
let tunda = new Set<string>();

const sumberHitungan = ({ docs: { aksi, kontrol, tangga } }: KeadaanAplikasi): unknown[] => [
  aksi?.data,
  kontrol?.data,
  tangga?.data,
];

export const hitunganTerakhir = (): Hitungan | null => terakhir;

export function simpanHitungan(semua: readonly CatatanIzin[], keadaan: KeadaanAplikasi): void {
  terakhir = { catatan: new Map(semua.map((isi) => [isi.id, isi])), sumber: sumberHitungan(keadaan) };
}

export const catatanTerakhir = (): CatatanIzin[] => [...(terakhir?.catatan.values() ?? [])];

/** The last result still describes the documents. */
export const hitunganTerkini = (): boolean =>
  terakhir !== null && sumberHitungan(ambilKeadaan()).every((isi, i) => isi === terakhir?.sumber[i]);

export const sedangTunda = ({ sidik }: CatatanIzin): boolean => tunda.has(sidik);

/** Both documents that decide what an action does are there, or were never asked for. */
export const dokTermuat = ({ docs: { kontrol, tangga } }: KeadaanAplikasi): boolean =>
  [kontrol, tangga].every((dok) => !dok || dok.data !== undefined);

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
