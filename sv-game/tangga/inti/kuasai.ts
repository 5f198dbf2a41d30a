import { lebihDariSemua } from '../../runtime/terbesar';
import type { PerSisi } from '../../shared/tangga/sisi';
import { KATALOG_M } from '../lajur';
import { LANGKAH_DT } from '../tetapan';
import { durEntri } from './antrean';
import type { Arus } from './arus';
import type { KeadaanInti } from './tipe';

// Domination is no rule of movement: a dominating push is a long flow at the highest rate. This tells how long.

/** `naik` and `turun` are the seconds of each side's longest dominating lane. */
export interface KuasaiM extends PerSisi {
  /** The side's dominating pushes beside the first. */
  antreNaik: number;
  antreTurun: number;
  /** The flow of the longest lane that has one running. */
  utama: PerSisi<Arus | null>;
  /** Who has paid for most of that lane's time. */
  nama: PerSisi<string>;
}

export const kuasaiKosong = (): KuasaiM => ({
  ...{ naik: 0, turun: 0, antreNaik: 0, antreTurun: 0 },
  utama: { naik: null, turun: null },
  nama: { naik: '', turun: '' },
});

const LAJUR_KUASAI = Object.values(KATALOG_M).filter(({ kuasai }) => kuasai);

const ukuran = { detik: 0, dorongan: 0, arus: null as Arus | null, dibayar: 0, nama: '' };

/** `dibayar`: all the seconds of a push, of which `detik` are still to come. */
function tambah(nama: string, detik: number, dibayar = detik) {
  if (lebihDariSemua(dibayar, ukuran.dibayar)) ukuran.nama = nama;
  ukuran.dibayar += dibayar;
  ukuran.detik += detik;
  ukuran.dorongan += 1;
}

/** The result is used again by the next call. */
function ukurLajur(S: KeadaanInti, lajur: string) {
  ukuran.detik = ukuran.dorongan = ukuran.dibayar = 0;
  ukuran.arus = null;
  for (const arus of S.arus) {
    if (arus.akey !== lajur) continue;
    tambah(arus.nama, (arus.n - arus.k) * LANGKAH_DT, arus.dur);
    ukuran.arus ??= arus;
  }
  for (const { jenis, g } of S.acara) if (jenis === 'kena' && g.akey === lajur) tambah(g.nama, g.dur);
  if (lajur in S.antre) for (const entri of S.antre[lajur].daftar) tambah(entri.nama, durEntri(entri, S.A.lajuMaks));
  return ukuran;
}

function ukurSisi(S: KeadaanInti, sisi: keyof PerSisi, keluar: KuasaiM): number {
  let semua = 0;
  let detikUtama = -1;
  keluar[sisi] = 0;
  keluar.utama[sisi] = null;
  for (const aksi of LAJUR_KUASAI) {
    if (aksi.sisi !== sisi) continue;
    const { detik, dorongan, arus, nama } = ukurLajur(S, aksi.lajur);
    semua += dorongan;
    keluar[sisi] = Math.max(keluar[sisi], detik);
    if (!arus || detik <= detikUtama) continue;
    detikUtama = detik;
    keluar.utama[sisi] = arus;
    keluar.nama[sisi] = nama;
  }
  return Math.max(0, semua - 1);
}

export function hitungKuasai(S: KeadaanInti, keluar = kuasaiKosong()): KuasaiM {
  keluar.antreNaik = ukurSisi(S, 'naik', keluar);
  keluar.antreTurun = ukurSisi(S, 'turun', keluar);
  return keluar;
}
