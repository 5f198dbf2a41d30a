import { buatPeta, type Peta } from '../../runtime/keadaan/jepit';
import { durDorong } from '../../shared/tangga/dorong';
import type { ModeSinema, Pengirim } from './tipe';

/** Entries of a lane. A full queue takes every further push into its last entry, so that none is lost. */
export const ANTRE_MAKS = 50;
const MAKS_NAMA_ENTRI = 3;

/** What makes two pushes the same. */
export interface DorongAntre {
  /** The classic kind or the melayang id. */
  kind: string;
  /** Coins and steps of one push. */
  koin: number;
  unit: number;
  tier: number;
  like: boolean;
  gratis: boolean;
  /** "lanjut" marks a push that was carried over from the other version. */
  sinema: ModeSinema | 'lanjut' | null;
}

/** Pushes that will flow as one. */
export interface EntriAntrean extends DorongAntre {
  n: number;
  /** The first sender. */
  nama: string;
  per: Peta<Pengirim>;
  /** Pushes of senders for whom `per` had no place. */
  lain: number;
  /** Pushes of another size, with their steps and seconds. */
  ekstraN: number;
  ekstraTangga: number;
  ekstraDur: number;
}

export interface AntreanLajur {
  /** Pushes and steps of all entries. */
  n: number;
  tangga: number;
  /** How many times faster it runs off. It slows down only when it is empty, or those who gave last would wait longest. */
  cepat: number;
  daftar: EntriAntrean[];
}

export const antreanBaru = (): AntreanLajur => ({ n: 0, tangga: 0, cepat: 1, daftar: [] });

export const jumlahEntri = (entri: EntriAntrean): number => entri.n + entri.ekstraN;
export const tanggaEntri = (entri: EntriAntrean): number => entri.unit * entri.n + entri.ekstraTangga;
export const durEntri = (entri: EntriAntrean, lajuMaks: number): number =>
  entri.n * durDorong(entri.unit, lajuMaks) + entri.ekstraDur;

function entriBaru(dorong: DorongAntre, n: number, nama: string, pengirim: Pengirim): EntriAntrean {
  const { kind, koin, unit, tier, like, gratis, sinema } = dorong;
  const per = buatPeta<Pengirim>();
  per[nama] = pengirim;
  return {
    kind,
    koin,
    unit,
    tier,
    like,
    gratis,
    sinema,
    n,
    nama,
    per,
    lain: 0,
    ekstraN: 0,
    ekstraTangga: 0,
    ekstraDur: 0,
  };
}

const sama = (a: DorongAntre, b: DorongAntre) =>
  a.kind === b.kind && a.koin === b.koin && a.unit === b.unit && a.gratis === b.gratis && a.sinema === b.sinema;

const hanyaDari = (entri: EntriAntrean, nama: string) =>
  entri.nama === nama && entri.lain === 0 && Object.keys(entri.per).length === 1;

function sambungKombo(entri: EntriAntrean, { n, ev, av }: Pengirim) {
  const pengirim = entri.per[entri.nama];
  entri.n += n;
  pengirim.n += n;
  if (ev) pengirim.ev = ev;
  if (av) pengirim.av = av;
}

function tambahEkstra(entri: EntriAntrean, n: number, tangga: number, dur: number) {
  entri.ekstraN += n;
  entri.ekstraTangga += tangga;
  entri.ekstraDur += dur;
}

function jejalkan(entri: EntriAntrean, dorong: DorongAntre, nama: string, pengirim: Pengirim, lajuMaks: number) {
  const { n } = pengirim;
  if (sama(entri, dorong)) entri.n += n;
  else tambahEkstra(entri, n, dorong.unit * n, n * durDorong(dorong.unit, lajuMaks));
  if (nama in entri.per) entri.per[nama].n += n;
  else if (Object.keys(entri.per).length < MAKS_NAMA_ENTRI) entri.per[nama] = pengirim;
  else entri.lain += n;
}

/** Queues one sender's pushes. His combo grows one entry; another sender gets his own while there is room. */
export function tambahAntrean(
  antrean: AntreanLajur,
  dorong: DorongAntre,
  nama: string,
  bagian: Partial<Pengirim>,
  lajuMaks: number,
) {
  const n = Math.floor(Number(bagian.n)) || 0;
  if (n <= 0) return;
  const pengirim = { n, ev: bagian.ev ?? '', av: bagian.av ?? '' };
  const akhir = antrean.daftar.at(-1);
  if (akhir && sama(akhir, dorong) && hanyaDari(akhir, nama)) sambungKombo(akhir, pengirim);
  else if (akhir && antrean.daftar.length >= ANTRE_MAKS) jejalkan(akhir, dorong, nama, pengirim, lajuMaks);
  else antrean.daftar.push(entriBaru(dorong, n, nama, pengirim));
  antrean.n += n;
  antrean.tangga += dorong.unit * n;
}

/** Queues one push whose steps and seconds are given, not taken from the curves. */
export function tambahAntreanUtuh(
  antrean: AntreanLajur,
  dorong: DorongAntre & { tangga: number; dur: number },
  nama: string,
  pengirim: Pengirim,
) {
  const { daftar } = antrean;
  if (daftar.length < ANTRE_MAKS) daftar.push(entriBaru(dorong, 0, nama, pengirim));
  tambahEkstra(daftar[daftar.length - 1], 1, dorong.tangga, dorong.dur);
  antrean.n += 1;
  antrean.tangga += dorong.tangga;
}

/** Takes out the oldest entry. No rest of rounding outlives an empty queue. */
export function ambilAntrean(antrean: AntreanLajur): EntriAntrean | null {
  const entri = antrean.daftar.shift();
  if (!entri) return null;
  const kosong = antrean.daftar.length === 0;
  antrean.n = kosong ? 0 : antrean.n - jumlahEntri(entri);
  antrean.tangga = kosong ? 0 : antrean.tangga - tanggaEntri(entri);
  return entri;
}
