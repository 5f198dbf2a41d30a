import type { Tim } from '../../../shared/tim';
import { TOLERANSI } from '../../mesin/tetapan';
import type { AndilDuaKubu, ArusDuaKubu, DorongTunda, KeadaanDuaKubu } from './tipe';

export const MAKS_ARUS_DUAKUBU = 48;
/** A push joins a stream of its tier that began at most so long ago. */
const JENDELA_GABUNG = 0.1;
const DUR_MIN = 0.05;
/** The state is stored every second, so a stream remembers so many of its senders. */
const MAKS_ANDIL = 20;

const lajuArus = (meter: number, dur: number) => meter / Math.max(DUR_MIN, dur);

export function bukaArus(S: KeadaanDuaKubu, { tim, tk, m, dur, n, andil }: DorongTunda) {
  S.arus[tim].push({ id: ++S.seq, tk, m, sisa: m, laju: lajuArus(m, dur), n, t0: S.now, andil });
}

function cariArus(S: KeadaanDuaKubu, tim: Tim, tk: number): ArusDuaKubu | undefined {
  const daftar = S.arus[tim];
  const penuh = daftar.length >= MAKS_ARUS_DUAKUBU;
  for (let i = daftar.length - 1; i >= 0; i--) {
    if (!penuh && S.now - daftar[i].t0 > JENDELA_GABUNG + TOLERANSI) break;
    if (daftar[i].tk === tk) return daftar[i];
  }
  return penuh ? daftar.at(-1) : undefined;
}

function catatAndil(andil: AndilDuaKubu[], nama: string, m: number) {
  const milik = andil.find((satu) => satu.nama === nama);
  if (milik) milik.m += m;
  else if (andil.length < MAKS_ANDIL) andil.push({ nama, m });
  else {
    const terkecil = andil.reduce((ini, itu) => (itu.m < ini.m ? itu : ini));
    if (m > terkecil.m) Object.assign(terkecil, { nama, m });
  }
}

/** In a race the metres begin to flow; at any other time they wait for the start, one entry a side and tier. */
export function dorong(S: KeadaanDuaKubu, tim: Tim, tk: number, m: number, dur: number, nama: string) {
  if (!(m > 0)) return;
  const baru = (): DorongTunda => ({ tim, tk, m, dur, n: 1, andil: [{ nama, m }] });
  if (S.fase !== 'lomba') {
    const tunggu = S.tunda.daftar.find((satu) => satu.tim === tim && satu.tk === tk);
    if (!tunggu) return void S.tunda.daftar.push(baru());
    tunggu.m += m;
    tunggu.n++;
    catatAndil(tunggu.andil, nama, m);
    return;
  }
  const arus = cariArus(S, tim, tk);
  if (!arus) return bukaArus(S, baru());
  arus.m += m;
  arus.sisa += m;
  arus.laju += lajuArus(m, dur);
  arus.n++;
  catatAndil(arus.andil, nama, m);
}

/** Lets a side's streams flow for so long, books their metres, the lead included, and drops those that ran dry. */
export function alirkan(S: KeadaanDuaKubu, tim: Tim, detik: number) {
  const daftar = S.arus[tim];
  let meter = 0;
  let tinggal = 0;
  for (const arus of daftar) {
    const jatah = arus.laju * detik;
    if (jatah >= arus.sisa - TOLERANSI) meter += arus.sisa;
    else {
      meter += jatah;
      arus.sisa -= jatah;
      daftar[tinggal++] = arus;
    }
  }
  daftar.length = tinggal;
  S.jarak[tim] += meter;
  S.dorong[tim] += meter;
  S.akun.alir[tim] += meter;
  S.gap += tim === 'maju' ? meter : -meter;
}

export function siram(S: KeadaanDuaKubu) {
  alirkan(S, 'maju', Number.POSITIVE_INFINITY);
  alirkan(S, 'mundur', Number.POSITIVE_INFINITY);
}

export function jumlahLaju(S: KeadaanDuaKubu, tim: Tim): number {
  let laju = 0;
  for (const arus of S.arus[tim]) laju += arus.laju;
  return laju;
}

/** Metres that were sent and have not arrived. */
export function meterTertunda(S: KeadaanDuaKubu, tim: Tim): number {
  let meter = 0;
  for (const arus of S.arus[tim]) meter += arus.sisa;
  for (const tunggu of S.tunda.daftar) if (tunggu.tim === tim) meter += tunggu.m;
  return meter;
}
