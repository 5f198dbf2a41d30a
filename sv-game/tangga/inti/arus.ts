import { halusSatu } from '../../runtime/kanvas/easing';
import { jepit } from '../../shared/bersih/saring';
import { kaliAksi } from '../../shared/tangga/aksi';
import type { IdMelayang } from '../../shared/tangga/melayang';
import type { Sisi } from '../../shared/tangga/sisi';
import { LANGKAH_DT } from '../tetapan';

// A gift never moves the host at once: its steps flow, eased at both ends and wobbling between them. Each tick has a
// weight and delivers that share of the sum of all weights, so the steps add up exactly.

/** Seconds of one wobble. */
const PERIODE_ARUS = 1.8;
/** The wobble's size: this share of the rate at most, and this many steps a second at most. */
const AMP_ARUS_MAKS = 0.15;
const AMP_ARUS_LAJU = 1.8;
const RAMP_ARUS_MAKS = 0.4;
const SURUT_ARUS_MAKS = 0.25;
/** Ticks above which the weights are not added one by one. */
const ARUS_SUM_TERTUTUP = 20_000;
const OMEGA = (2 * Math.PI) / PERIODE_ARUS;

export interface Arus {
  id: number;
  sisi: Sisi;
  kind: string;
  /** Its lane. */
  akey: string;
  tier: number;
  /** The first sender, and how many there are. */
  nama: string;
  pengirim: number;
  /** Coins and steps of one push, and the pushes that it carries: `mult` × `ulang`. */
  koin: number;
  unit: number;
  mult: number;
  ulang: number;
  /** All its steps, and those still to come. */
  delta: number;
  sisa: number;
  dur: number;
  /** Nominal steps a second. */
  laju: number;
  /** All its ticks, those done, and the sum of their weights. */
  n: number;
  k: number;
  cw: number;
  /** The last tick's rate, and that rate without the wobble. */
  lajuNow: number;
  lajuRamp: number;
  t0: number;
  ronde: number;
  fase: number;
  amp: number;
  /** Seconds of easing in and out. */
  ramp: number;
  surut: number;
  /** The sum of all weights. */
  S: number;
  /** Only in the melayang version. */
  km?: IdMelayang;
  tingkat?: number;
  kuasai?: boolean;
  lanjut?: boolean;
  av?: string;
}

export interface OpsiArus
  extends Pick<Arus, 'id' | 'sisi' | 'kind' | 'akey' | 'tier' | 'nama' | 'unit' | 'dur'>,
    Partial<Pick<Arus, 'pengirim' | 'koin' | 'ulang' | 'ronde'>> {
  /** All its steps. */
  jumlah: number;
  now?: number;
}

/** The easing of a tick, counted from 1. */
export function bobotRamp({ n, ramp, surut }: Arus, tick: number): number {
  const lewat = (tick - 0.5) * LANGKAH_DT;
  const sisa = n * LANGKAH_DT - lewat;
  const masuk = lewat < ramp ? halusSatu(lewat / ramp) ** 2 : 1;
  return sisa < surut ? masuk * halusSatu(sisa / surut) : masuk;
}

const ayunan = ({ amp, fase }: Arus, tick: number) => 1 + amp * Math.sin(OMEGA * (tick - 0.5) * LANGKAH_DT + fase);

export const bobotArus = (arus: Arus, tick: number): number => bobotRamp(arus, tick) * ayunan(arus, tick);

function jumlahBobot(arus: Arus, dari: number, sampai: number): number {
  let jumlah = 0;
  for (let tick = dari; tick <= sampai; tick++) jumlah += bobotArus(arus, tick);
  return jumlah;
}

/** A long flow's middle is not eased, and a sum of sines at even distances has a closed form. */
function sumBobotArus(arus: Arus): number {
  const { n, ramp, surut, amp, fase } = arus;
  if (n <= ARUS_SUM_TERTUTUP) return jumlahBobot(arus, 1, n);
  const awal = Math.ceil(ramp / LANGKAH_DT + 2.5);
  const akhir = Math.floor(n - surut / LANGKAH_DT - 2.5);
  const banyak = akhir - awal + 1;
  const sudut = OMEGA * LANGKAH_DT;
  const sinus = Math.sin((banyak * sudut) / 2) * Math.sin(fase + sudut * ((awal + akhir) / 2 - 0.5));
  const tengah = banyak + (amp * sinus) / Math.sin(sudut / 2);
  return jumlahBobot(arus, 1, awal - 1) + tengah + jumlahBobot(arus, akhir + 1, n);
}

export function buatArus(opsi: OpsiArus): Arus {
  const { sisi, dur, now = 0 } = opsi;
  const delta = Math.max(0, opsi.jumlah);
  const laju = delta / dur;
  const arus: Arus = {
    id: opsi.id,
    sisi,
    kind: opsi.kind,
    akey: opsi.akey,
    tier: opsi.tier,
    nama: opsi.nama,
    pengirim: kaliAksi(opsi.pengirim),
    koin: opsi.koin ?? 0,
    unit: Math.max(0, opsi.unit),
    mult: 1,
    ulang: kaliAksi(opsi.ulang),
    delta,
    sisa: delta,
    dur,
    laju,
    n: Math.max(1, Math.round(dur / LANGKAH_DT)),
    k: 0,
    cw: 0,
    lajuNow: 0,
    lajuRamp: 0,
    t0: now,
    ronde: opsi.ronde ?? 0,
    // A side's flows swing together, and the two sides against each other.
    fase: OMEGA * now + (sisi === 'turun' ? Math.PI : 0),
    amp: laju > 0 ? Math.min(AMP_ARUS_MAKS, AMP_ARUS_LAJU / laju) : 0,
    ramp: Math.min(RAMP_ARUS_MAKS, 0.3 * dur),
    surut: Math.min(SURUT_ARUS_MAKS, 0.2 * dur),
    S: 0,
  };
  arus.S = sumBobotArus(arus);
  return arus;
}

/** Advances a flow by one tick and returns the steps that it delivers. */
export function langkahArus(arus: Arus): number {
  const tick = ++arus.k;
  const ramp = bobotRamp(arus, tick);
  const bobot = ramp * ayunan(arus, tick);
  arus.cw += bobot;
  const tertinggal = (arus.delta * arus.cw) / arus.S - (arus.delta - arus.sisa);
  const tangga = tick >= arus.n ? arus.sisa : jepit(tertinggal, 0, arus.sisa);
  arus.sisa -= tangga;
  arus.lajuNow = (arus.delta * bobot) / arus.S / LANGKAH_DT;
  arus.lajuRamp = arus.laju * ramp;
  return tangga;
}

/** The share of the steps that is delivered after a share of the time. */
export const fArus = (arus: Arus, bagian: number): number =>
  jumlahBobot(arus, 1, Math.round(jepit(bagian, 0, 1) * arus.n)) / arus.S;

/** Opacity of a flow's props: they fade to 0.4 over its last tenth, or its last second when that is shorter. */
export function alfaArus({ k, n, dur }: Arus): number {
  const pudar = Math.min(0.1, 1 / Math.max(1, dur));
  const lewat = k / n - (1 - pudar);
  return lewat > 0 ? Math.max(0, 1 - (lewat / pudar) * 0.6) : 1;
}
