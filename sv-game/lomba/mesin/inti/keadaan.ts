import { buatPeta, type Peta } from '../../../runtime/keadaan/jepit';
import { type AturanLomba, LANGKAH_PER_DETIK, PANJANG } from '../../../shared/lomba';
import { perTim } from '../../../shared/tim';
import type { KeadaanInti, PerTim, SumbanganLomba } from './tipe';

export const nolPerTim = (): PerTim<number> => ({ maju: 0, mundur: 0 });

/** A book of viewers' names for each side; any name is a safe key in it. */
export const bukuPerTim = <T = number>(): PerTim<Peta<T>> => perTim(() => buatPeta<T>());
export function tambahBuku(buku: Peta<number>, nama: string, jumlah: number) {
  buku[nama] = (buku[nama] ?? 0) + jumlah;
}

export const sedangLomba = ({ fase }: Pick<KeadaanInti, 'fase'>): boolean => fase === 'main' || fase === 'akhir';
export const sedangSprint = ({ fase, A }: KeadaanInti): boolean => fase === 'akhir' && A.sprintAkhir;

/** A race's length under the rules. */
export const panjangLomba = ({ durasi }: AturanLomba) => ({
  K: Math.round(durasi * LANGKAH_PER_DETIK),
  laju: PANJANG / durasi,
  sisa: durasi,
});

/** A full clock. */
export const jamBaru = (aturan: AturanLomba) => ({
  faseT: 0,
  k: 0,
  ...panjangLomba(aturan),
  rata: 0,
  timeScale: 1,
  hitungN: 0,
});

/** What lives for one race. */
export const bukuLombaBaru = () => ({
  lambat: false,
  lanjut: false,
  pemimpin: null,
  salipJeda: 0,
  salipN: 0,
  koin: nolPerTim(),
  meter: nolPerTim(),
  top: bukuPerTim<SumbanganLomba>(),
  akhir10: bukuPerTim(),
  gelarSudah: buatPeta<boolean>(),
  rekorSudah: false,
});

/** What lives for one session of the service. */
export const bukuSesiBaru = () => ({
  mk: { menang: 0, kalah: 0 },
  piala: { ...nolPerTim(), seri: nolPerTim(), top: bukuPerTim() },
  malam: bukuPerTim(),
  lombaN: 0,
});

/** The ready phase of round 1. A game adds its rules under their own type, its host and its further fields. */
export const keadaanIntiAwal = (aturan: AturanLomba): Omit<KeadaanInti, 'A' | 'host'> => ({
  now: 0,
  fase: 'siap',
  ronde: 1,
  win: 0,
  streak: 0,
  juaraSudah: false,
  ...jamBaru(aturan),
  gap: 0,
  tMulai: 0,
  siapN: -1,
  arus: [],
  acara: [],
  seq: 0,
  tunda: [],
  lajuNom: nolPerTim(),
  lajuNow: nolPerTim(),
  net: 0,
  dominan: null,
  adu: { on: false, calon: 0, padam: 0, lv: 0, mulai: 0 },
  ...bukuLombaBaru(),
  ...bukuSesiBaru(),
  rekor: { lomba: 0, live: 0, semua: 0 },
  sesi: '',
  hasil: null,
  hasilDur: 0,
  galat: 0,
  akun: {
    terimaMaju: 0,
    terimaMundur: 0,
    alirMaju: 0,
    alirMundur: 0,
    host: 0,
    karet: 0,
    buang: 0,
    atur: 0,
    gift: 0,
    galatMeter: 0,
  },
});
