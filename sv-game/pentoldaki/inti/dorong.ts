import {
  AKSI_PENTOLDAKI,
  type AturanPentoldaki,
  DAFTAR_KIND_PENTOLDAKI,
  type KindPentoldaki,
  meterAksiPentoldaki,
} from '../../shared/pentoldaki';
import { perTim } from '../../shared/tim';
import { ALIRAN_DORONG_PENTOLDAKI, TOLERANSI } from './tetapan';
import type { DorongPentoldaki, KeadaanPentoldaki, PerTim } from './tipe';

/** What a team's pushes did in one step. */
export interface ArusTim {
  meter: number;
  koin: number;
  /** Any push ran; a paid one did. */
  jalan: boolean;
  berbayar: boolean;
  /** Coins that were still in its pushes before the step. */
  koinSisa: number;
}

const ARUS_DIAM: Readonly<ArusTim> = { meter: 0, koin: 0, jalan: false, berbayar: false, koinSisa: 0 };
/** Share of its rate that a push has from its first step. */
const RAMP_MIN = 0.15;

export const buatArus = (): PerTim<ArusTim> => perTim(() => ({ ...ARUS_DIAM }));

/** Merges into the running push of the kind, which then speeds up to be done by the later time. */
export function tambahDorong(S: KeadaanPentoldaki, kind: KindPentoldaki, meter: number) {
  if (!(meter > 0)) return;
  const { tim, koin, durasi, khusus } = AKSI_PENTOLDAKI[kind];
  const akhir = S.now + durasi;
  const ada = S.dorong.find((dorong) => dorong.kind === kind);
  if (ada) {
    ada.m += meter;
    ada.akhir = Math.max(ada.akhir, akhir);
    return;
  }
  const D = meterAksiPentoldaki(S.A, kind);
  S.dorong.push({ kind, tim, m: meter, D, r: koin / D, gift: !khusus, umur: 0, akhir });
}

function meterLangkah({ m, umur, akhir }: DorongPentoldaki, now: number, dt: number): number {
  const u = Math.min(1, umur / ALIRAN_DORONG_PENTOLDAKI.rampMasuk);
  const ramp = Math.max(RAMP_MIN, u * u * (3 - 2 * u));
  const laju = Math.min(ALIRAN_DORONG_PENTOLDAKI.vMaks, (m / Math.max(dt, akhir - (now - dt))) * ramp);
  return m - laju * dt < TOLERANSI ? m : laju * dt;
}

/** Advances every push by a step, and writes into `arus` what they moved. */
export function alirkanDorong(S: KeadaanPentoldaki, dt: number, arus: PerTim<ArusTim>) {
  Object.assign(arus.maju, ARUS_DIAM);
  Object.assign(arus.mundur, ARUS_DIAM);
  let hidup = 0;
  for (const dorong of S.dorong) {
    dorong.umur += dt;
    const meter = meterLangkah(dorong, S.now, dt);
    const jumlah = arus[dorong.tim];
    jumlah.meter += meter;
    jumlah.koin += meter * dorong.r;
    jumlah.koinSisa += dorong.m * dorong.r;
    jumlah.jalan = true;
    jumlah.berbayar ||= dorong.gift;
    S.akun.mJalan[dorong.tim] += meter;
    dorong.m -= meter;
    if (dorong.m > 0) S.dorong[hidup++] = dorong;
  }
  S.dorong.length = hidup;
  S.laju.maju = arus.maju.meter / dt;
  S.laju.mundur = arus.mundur.meter / dt;
}

/** Nothing that was paid for is lost with a round: what the pushes have left waits for the next race. */
export function bawaDorong(S: KeadaanPentoldaki) {
  for (const { kind, m } of S.dorong) S.tundaM[kind] = (S.tundaM[kind] ?? 0) + m;
  S.dorong.length = 0;
  S.laju.maju = S.laju.mundur = 0;
}

export function meterBawaan({ tundaM }: KeadaanPentoldaki): PerTim {
  const meter = perTim(() => 0);
  for (const kind of DAFTAR_KIND_PENTOLDAKI) meter[AKSI_PENTOLDAKI[kind].tim] += tundaM[kind] ?? 0;
  return meter;
}

/** After a change of `mKoin`: the metres under way take the new rate, so that a coin stays worth one HP. */
export function tukarMeter(S: KeadaanPentoldaki, lama: AturanPentoldaki) {
  for (const kind of DAFTAR_KIND_PENTOLDAKI) {
    const { tim, koin } = AKSI_PENTOLDAKI[kind];
    const D = meterAksiPentoldaki(S.A, kind);
    const kali = D / meterAksiPentoldaki(lama, kind);
    const dorong = S.dorong.find((satu) => satu.kind === kind);
    const bawa = S.tundaM[kind] ?? 0;
    S.akun.mMasuk[tim] += ((dorong?.m ?? 0) + bawa) * (kali - 1);
    if (dorong) Object.assign(dorong, { m: dorong.m * kali, D, r: koin / D });
    if (bawa) S.tundaM[kind] = bawa * kali;
  }
}
