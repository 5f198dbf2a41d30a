import { durDorong, jumlahAksi, LANGKAH_PER_DETIK } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { ArusGift } from './tipe';

/** A stream of so few steps pays equal shares. */
const LANGKAH_PENDEK = 3;
/** The wobble: radians a second, its largest share of the rate, and its largest size in metres a second. */
const PUTARAN_GOYANG = (2 * Math.PI) / 1.8;
const GOYANG_MAKS = 0.15;
const LAJU_GOYANG = 1.8;

export interface OpsiArus
  extends Pick<ArusGift, 'id' | 'sisi' | 'kind' | 'akey' | 'tier' | 'nama' | 'koin' | 'unit' | 'kAwal'> {
  now: number;
  gratis?: boolean;
  mult?: number;
  /** Seconds or steps in place of the curve's, and the most steps allowed; 0 is as if not given. */
  dur?: number;
  n?: number;
  nMaks?: number;
}

const halus = (t: number) => t * t * (3 - 2 * t);

/** The weight of a step, counted from 1 and taken at its middle. */
function bobotLangkah(arus: ArusGift, langkah: number): number {
  const lewat = (langkah - 0.5) / LANGKAH_PER_DETIK;
  const tersisa = arus.dur - lewat;
  const naik = lewat < arus.ramp ? halus(lewat / arus.ramp) ** 2 : 1;
  const turun = tersisa < arus.surut ? halus(tersisa / arus.surut) : 1;
  return naik * turun * (1 + arus.amp * Math.sin(PUTARAN_GOYANG * lewat + arus.fase));
}

/** A stream lasts as long as one of its gifts would, however many it carries. */
export function buatArusLomba(opsi: OpsiArus): ArusGift {
  const { id, sisi, kind, akey, tier, nama, koin, kAwal, now, gratis = false, nMaks = 0 } = opsi;
  const unit = Math.max(0, opsi.unit);
  const mult = jumlahAksi(opsi.mult);
  const langkahPenuh = Math.max(1, Math.round((opsi.dur || durDorong(unit)) * LANGKAH_PER_DETIK));
  const n = Math.max(1, Math.floor(Math.min(opsi.n || langkahPenuh, nMaks || Number.POSITIVE_INFINITY)));
  const dur = n / LANGKAH_PER_DETIK;
  const lajuSatu = unit / dur;
  const pendek = n <= LANGKAH_PENDEK;
  const arus: ArusGift = {
    id,
    sisi,
    kind,
    akey,
    tier,
    nama,
    koin,
    gratis,
    unit,
    mult,
    delta: unit * mult,
    sisa: unit * mult,
    dur,
    laju: lajuSatu * mult,
    n,
    k: 0,
    cw: 0,
    lajuNow: 0,
    t0: now,
    kAwal,
    padat: n < langkahPenuh,
    // Locked to race time, and opposed between the teams: their sum then sways like a tug of war.
    fase: PUTARAN_GOYANG * now + (sisi === 'mundur' ? Math.PI : 0),
    amp: pendek || lajuSatu <= 0 ? 0 : Math.min(GOYANG_MAKS, LAJU_GOYANG / lajuSatu),
    ramp: pendek ? 0 : Math.min(0.4, 0.3 * dur),
    surut: pendek ? 0 : Math.min(0.25, 0.2 * dur),
    S: 0,
  };
  for (let langkah = 1; langkah <= n; langkah++) arus.S += bobotLangkah(arus, langkah);
  return arus;
}

export const arusHabis = (arus: ArusGift): boolean => arus.k >= arus.n;

/** Takes one step and gives its metres. The last step pays all that is left, so no rounding is lost. */
export function alirkanArusLomba(arus: ArusGift): number {
  if (arusHabis(arus)) return 0;
  const bobot = bobotLangkah(arus, ++arus.k);
  arus.cw += bobot;
  const terutang = (arus.delta * arus.cw) / arus.S - (arus.delta - arus.sisa);
  const bayar = arusHabis(arus) ? arus.sisa : Math.min(arus.sisa, Math.max(0, terutang));
  arus.sisa -= bayar;
  arus.lajuNow = ((arus.delta * bobot) / arus.S) * LANGKAH_PER_DETIK;
  return bayar;
}

/** Adds gifts to a running stream, whose next step catches up on their share of the steps done. */
export function tambahArusLomba(arus: ArusGift, n: number): boolean {
  if (arusHabis(arus)) return false;
  const banyak = jumlahAksi(n);
  arus.mult += banyak;
  arus.delta += arus.unit * banyak;
  arus.sisa += arus.unit * banyak;
  arus.laju = (arus.unit * arus.mult) / arus.dur;
  return true;
}

/** Lets a stream that would outlast the race pay what it still owes within so many steps. */
export function padatkanArusLomba(arus: ArusGift, langkah: number): void {
  if (arus.n - arus.k <= langkah || arus.sisa <= 0) return;
  arus.padat = true;
  arus.n = arus.k + langkah;
  arus.dur = arus.n / LANGKAH_PER_DETIK;
  arus.laju = arus.delta / arus.dur;
  let bobot = 0;
  for (let k = arus.k + 1; k <= arus.n; k++) bobot += bobotLangkah(arus, k);
  // The weights behind it are set to what it has paid, so that the next step neither leaps nor waits.
  arus.S = (bobot * arus.delta) / arus.sisa;
  arus.cw = arus.S - bobot;
}

/** A side's fastest stream; the oldest of equals. */
export function arusTercepat(daftar: readonly ArusGift[], sisi: Tim): ArusGift | null {
  let tercepat: ArusGift | null = null;
  for (const arus of daftar) {
    if (arus.sisi === sisi && (!tercepat || arus.laju > tercepat.laju)) tercepat = arus;
  }
  return tercepat;
}
