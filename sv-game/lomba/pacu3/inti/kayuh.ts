import { LAJU_RANTAI } from '../../../shared/pacu3';
import type { HostLomba } from '../../mesin/inti';
import { izinkanTekan, MAKS_PERISTIWA_HOST } from '../../mesin/inti/rantai';
import { TOLERANSI } from '../../mesin/tetapan';

// The streamer's part in the race: a drum keeps the beat, and taps on it make the crew paddle as one.

/** Seconds between two beats: 100 a minute, and 140 in the final sprint. */
const PERIODE = 60 / 100;
const PERIODE_PACU = 60 / 140;
const PENGALI_PACU = 2;
/** Seconds for which a good tap carries, a missing tap is forgiven, and a bad one tangles the crew. */
const LAMA_KAYUH = 1;
const LAMA_PELAN = 1.5;
const LAMA_KACAU = 0.5;
/** Metres a second that a tangled and a tired crew lose. */
const LAJU_KACAU = -0.8;
const LAJU_CAPEK = -1.5;
/** A time before any race. */
const BELUM = -9;

export const GELAR_RANTAI_PACU3: Readonly<Record<number, string>> = {
  10: 'KOMPAK!',
  20: 'SEIRAMA!',
  30: 'JAGO PACU!',
  40: 'RAJA JALUR!',
};

export type KeadaanKayuh = 'SIAP' | 'KACAU' | 'KAYUH' | 'PELAN' | 'CAPEK';

/** Plain data, and part of the snapshot. Times are race time. */
export interface KayuhPacu3 extends HostLomba {
  keadaan: KeadaanKayuh;
  /** The next beat, the last one, and the beats of this race. */
  ketukT: number;
  ketukLalu: number;
  ketukN: number;
  /** The drum plays; it plays faster. */
  jalan: boolean;
  pacu: boolean;
  /** The beat that has been hit already. */
  kenaKetuk: number;
  /** The last good tap, and the last tap of any kind. */
  serentakT: number | null;
  tekanT: number | null;
  kacauSampai: number;
  /** Seconds by which the last tap missed its beat; below 0 it was early. */
  selisih: number;
  /** The last beat or tap that was worked off. */
  tAkhir: number;
  antre: { t: number }[];
  /** The taps of the last second. */
  proses: number[];
  capekSejak: number;
  /** Good and bad taps of this race. */
  serentakN: number;
  kacauN: number;
  /** Over all races: taps that counted, that were too many, and that came outside a race. */
  tekanN: number;
  buangN: number;
  luarN: number;
}

export type PeristiwaKayuh =
  | { e: 'ketuk'; t: number; n: number; pacu: boolean }
  | { e: 'serentak'; t: number; rantai: number; d: number; ketuk: number }
  | { e: 'kacau'; t: number; d: number; alasan: 'ganda' | 'awal' | 'telat' };

/** What the model needs to know of the race in one step. */
export interface LangkahKayuh {
  now: number;
  main: boolean;
  pacu: boolean;
  /** Seconds round a beat in which a tap is on it. */
  jendela: number;
  tMulai: number;
  /** The streamer's strength, 1 by default, and the race's pace in metres a second. */
  kuat: number;
  laju: number;
}

const kayuhSatuLomba = () => ({
  pacu: false,
  ketukLalu: BELUM,
  ketukN: 0,
  kenaKetuk: BELUM,
  rantai: 0,
  rantaiMaks: 0,
  serentakT: null,
  tekanT: null,
  kacauSampai: BELUM,
  selisih: 0,
  serentakN: 0,
  kacauN: 0,
});

export const buatKayuhPacu3 = (): KayuhPacu3 => ({
  ...kayuhSatuLomba(),
  ketukT: 0,
  jalan: false,
  tAkhir: -1e9,
  antre: [],
  proses: [],
  keadaan: 'SIAP',
  laju: 0,
  capekSejak: 0,
  tekanN: 0,
  buangN: 0,
  luarN: 0,
});

/** The first beat falls on the start. */
export function mulaiKayuhPacu3(kayuh: KayuhPacu3, t: number) {
  Object.assign(kayuh, kayuhSatuLomba(), { jalan: true, ketukT: t });
}

export function hentiKayuhPacu3(kayuh: KayuhPacu3) {
  kayuh.jalan = false;
  kayuh.pacu = false;
}

export const periodeKetukan = ({ pacu }: KayuhPacu3) => (pacu ? PERIODE_PACU : PERIODE);

export const pengaliRantaiPacu3 = (rantai: number): number =>
  LAJU_RANTAI[Math.min(LAJU_RANTAI.length - 1, Math.floor(Math.max(0, rantai) / 10))];

function ketuk(kayuh: KayuhPacu3): PeristiwaKayuh {
  const t = kayuh.ketukT;
  kayuh.ketukLalu = t;
  kayuh.ketukT = t + periodeKetukan(kayuh);
  return { e: 'ketuk', t, n: ++kayuh.ketukN, pacu: kayuh.pacu };
}

/** Judges a tap against the nearer beat; one that does not count gives nothing. */
function nilaiKetukanPacu3(kayuh: KayuhPacu3, t: number, { main, jendela }: LangkahKayuh): PeristiwaKayuh | null {
  if (!main || !kayuh.jalan) {
    kayuh.luarN++;
    return null;
  }
  if (!izinkanTekan(kayuh.proses, t)) {
    kayuh.buangN++;
    return null;
  }
  const sasaran = t - kayuh.ketukLalu <= kayuh.ketukT - t + TOLERANSI ? kayuh.ketukLalu : kayuh.ketukT;
  const d = t - sasaran;
  const tepat = Math.abs(d) <= jendela + TOLERANSI;
  kayuh.tekanN++;
  kayuh.tekanT = t;
  kayuh.selisih = d;
  if (tepat && kayuh.kenaKetuk !== sasaran) {
    kayuh.kenaKetuk = sasaran;
    kayuh.rantaiMaks = Math.max(kayuh.rantaiMaks, ++kayuh.rantai);
    kayuh.serentakT = t;
    kayuh.serentakN++;
    return { e: 'serentak', t, rantai: kayuh.rantai, d, ketuk: sasaran };
  }
  kayuh.rantai = 0;
  kayuh.kacauSampai = t + LAMA_KACAU;
  kayuh.kacauN++;
  if (tepat) return { e: 'kacau', t, d, alasan: 'ganda' };
  return { e: 'kacau', t, d, alasan: d < 0 ? 'awal' : 'telat' };
}

/** Works off the beats and taps that are due, in the order of their times, and tells each as it happens. */
export function prosesKetukanPacu3(kayuh: KayuhPacu3, langkah: LangkahKayuh, kabarkan: (p: PeristiwaKayuh) => void) {
  if (kayuh.jalan) kayuh.pacu = langkah.pacu;
  for (let i = 0; i < MAKS_PERISTIWA_HOST; i++) {
    const tKetuk = kayuh.jalan ? kayuh.ketukT : Number.POSITIVE_INFINITY;
    const tTekan = kayuh.antre[0]?.t ?? Number.POSITIVE_INFINITY;
    const giliranKetuk = tKetuk <= tTekan && tKetuk <= langkah.now + TOLERANSI;
    if (!giliranKetuk && tTekan > langkah.now) return;
    kayuh.tAkhir = Math.max(kayuh.tAkhir, giliranKetuk ? tKetuk : tTekan);
    if (!giliranKetuk) kayuh.antre.shift();
    const peristiwa = giliranKetuk ? ketuk(kayuh) : nilaiKetukanPacu3(kayuh, kayuh.tAkhir, langkah);
    if (peristiwa) kabarkan(peristiwa);
  }
}

function keadaanKayuh({ kacauSampai, serentakT, tekanT }: KayuhPacu3, { now, main, tMulai }: LangkahKayuh) {
  if (!main) return 'SIAP';
  if (now < kacauSampai) return 'KACAU';
  if (serentakT !== null && serentakT >= tMulai && now - serentakT <= LAMA_KAYUH + TOLERANSI) return 'KAYUH';
  return now - Math.max(tekanT ?? tMulai, tMulai) <= LAMA_PELAN + TOLERANSI ? 'PELAN' : 'CAPEK';
}

function lajuKayuh({ keadaan, rantai }: KayuhPacu3, { laju, pacu }: LangkahKayuh): number {
  if (keadaan === 'KAYUH') return (laju * pengaliRantaiPacu3(rantai) * (pacu ? PENGALI_PACU : 1)) / 100;
  if (keadaan === 'KACAU') return LAJU_KACAU;
  return keadaan === 'CAPEK' ? LAJU_CAPEK : 0;
}

/** Sets the crew's state and the boat's speed. A crew that tires loses its chain. */
export function perbaruiHostPacu3(kayuh: KayuhPacu3, langkah: LangkahKayuh) {
  const keadaan = keadaanKayuh(kayuh, langkah);
  if (keadaan === 'CAPEK' && kayuh.keadaan !== 'CAPEK') {
    kayuh.rantai = 0;
    kayuh.capekSejak = langkah.now;
  }
  kayuh.keadaan = keadaan;
  kayuh.laju = lajuKayuh(kayuh, langkah) * langkah.kuat || 0;
}

/** Where the drum stands, for the beat strip and the tap ring. */
export interface BacaanKetukan {
  /** Seconds to the next beat, since the last one, and between two. */
  sisa: number;
  lalu: number;
  periode: number;
  /** From 1 right after a beat down to 0 at the next. */
  u: number;
  /** A tap now would be on the beat. */
  emas: boolean;
}

export const bacaanKetukanBaru = (): BacaanKetukan => ({ sisa: 0, lalu: -BELUM, periode: PERIODE, u: 0, emas: false });

/** Fills `keluar`, so that a frame can keep one record. */
export function bacaKetukanPacu3(kayuh: KayuhPacu3, now: number, jendela: number, keluar: BacaanKetukan) {
  keluar.sisa = Math.max(0, kayuh.ketukT - now);
  keluar.lalu = kayuh.ketukN > 0 ? now - kayuh.ketukLalu : -BELUM;
  keluar.periode = periodeKetukan(kayuh);
  keluar.u = Math.min(1, keluar.sisa / keluar.periode);
  keluar.emas = kayuh.jalan && Math.min(keluar.sisa, keluar.lalu) <= jendela + TOLERANSI;
  return keluar;
}
