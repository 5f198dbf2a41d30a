/*
 * Builds the race state and holds the small rules for reading it. keadaanAwal makes a whole new
 * state from cleaned options and includes rondeKosong, the part that a new round resets; that in
 * turn includes jamBaru, the part that a fresh race clock resets. What must outlive a round, such
 * as wins, supporters, streams and waiting pushes, therefore belongs in keadaanAwal alone.
 */
import { buatPeta } from '../../../runtime/keadaan/jepit';
import { rapikanTeks } from '../../../shared/bersih/saring';
import { type AngkaDuaKubu, cleanAngkaDuaKubu, cleanTingkatDuaKubu, PANJANG_LINTASAN } from '../../../shared/dua-kubu';
import type { Tim } from '../../../shared/tim';
import { perTim } from '../../../shared/tim';
import { nolPerTim } from '../../mesin/inti/keadaan';
import { TOLERANSI } from '../../mesin/tetapan';
import type { KeadaanDuaKubu, PendukungDuaKubu, PerTim } from './tipe';

/**
 * Seconds. Less the 1.2 below, it leaves 3 for the count, so the two must change together.
 */
export const LAMA_SIAP_DUAKUBU = 4.2;
/** So far into the ready phase the pages begin to count 3, 2, 1. */
export const JEDA_HITUNG_SIAP_DUAKUBU = 1.2;
export const LAMA_AKHIR_DUAKUBU = 2.8;

const NAMA_MAKS = 48;
const FOTO_MAKS = 1000;

export interface OpsiIntiDuaKubu {
  aturan?: unknown;
  /** A board, or a bare list of the ten prices. */
  tangga?: unknown;
  nama?: Partial<PerTim<string>>;
}

export const sisiSah = (nilai: unknown): nilai is Tim => nilai === 'maju' || nilai === 'mundur';
export const bersihkanNama = (nilai: unknown): string => rapikanTeks(nilai, NAMA_MAKS);
/**
 * Takes an https address or a path that starts with / or ./ and gives '' for the rest. One that is
 * too long is dropped whole, as a cut address would not load.
 */
export const bersihkanFoto = (nilai: unknown): string =>
  typeof nilai === 'string' && nilai.length <= FOTO_MAKS && /^(https:\/\/|\.?\/)/.test(nilai) ? nilai : '';

/** Between time-up and the next round: what comes now counts for that one. */
export const sedangJeda = ({ fase }: KeadaanDuaKubu): boolean => fase === 'akhir' || fase === 'hasil';

/**
 * S.tahan is the clock time at which a hold ends, not its length: 20 at clock 17.5 leaves 2.5 s.
 * Outside the race it is 0.
 */
export function sisaTahan(S: KeadaanDuaKubu, tim: Tim): number {
  const sisa = S.tahan[tim] - S.jam;
  return S.fase === 'lomba' && sisa > TOLERANSI ? sisa : 0;
}

/**
 * The base speed covers the track in exactly the race's length, so it must change whenever durasi
 * does.
 */
export const panjangLomba = ({ durasi }: AngkaDuaKubu) => ({ durasi, laju: PANJANG_LINTASAN / durasi });
export const jamBaru = (A: AngkaDuaKubu) => ({ ...panjangLomba(A), faseT: 0, jam: 0, rata: 0, hitungN: 0 });

export const rondeKosong = (A: AngkaDuaKubu) => ({
  ...jamBaru(A),
  fase: 'siap' as const,
  gap: 0,
  jarak: nolPerTim(),
  tahan: nolPerTim(),
  kena: perTim(() => null),
  dorong: nolPerTim(),
  kirim: nolPerTim(),
  lajuNow: nolPerTim(),
  pemimpin: null,
});

export function keadaanAwal({ aturan, tangga, nama }: OpsiIntiDuaKubu): KeadaanDuaKubu {
  const A = cleanAngkaDuaKubu(aturan);
  return {
    ...rondeKosong(A),
    A,
    T: cleanTingkatDuaKubu(tangga),
    nama: perTim((tim) => bersihkanNama(nama?.[tim]) || tim.toUpperCase()),
    now: 0,
    ronde: 1,
    arus: perTim(() => []),
    seq: 0,
    tunda: { daftar: [], tahan: null },
    win: nolPerTim(),
    seri: 0,
    pendukung: perTim(() => buatPeta<PendukungDuaKubu>()),
    ukuran: nolPerTim(),
    anggota: nolPerTim(),
    anggotaDiberi: false,
    terpangkas: perTim(() => new Set<string>()),
    nTerpangkas: nolPerTim(),
    pseq: 0,
    hasil: null,
    akun: { kirim: nolPerTim(), alir: nolPerTim(), geser: nolPerTim(), buang: 0, gift: 0, like: 0, gratis: 0 },
  };
}
