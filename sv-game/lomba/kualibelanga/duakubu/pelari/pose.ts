// How a runner moves and looks: by his push, by what holds him, and by the state of the race.
import { dekati, halusSatu } from '../../../../runtime/kanvas/easing';
import { DAFTAR_TIM, type Tim } from '../../../../shared/tim';
import { sedangJeda } from '../../../dua-kubu/inti/keadaan';
import {
  type BentukKarung,
  type EkspresiPelari,
  type EkspresiSaingan,
  type TanganPelari,
  tinggiBakiakKualibelanga,
} from '../../tokoh/seni';
import { LEBAR_BAKIAK, SKALA_KOMODO } from '../benda/dorong';
import { tinggiPelanaKomodoDuaKubu } from '../benda/klasik';
import type { KonteksDuaKubuKualibelanga } from '../konteks';
import { geserUntukDorong, type JenisTahan } from '../tetapan';

export type Ekspresi = EkspresiPelari | EkspresiSaingan;

/** What is absent is left to the runner's state. */
interface PoseDorong {
  angkat: number;
  zigzag: number;
  keadaan?: BentukKarung;
  ekspresi?: Ekspresi;
  tangan?: TanganPelari;
}

/** Hops in one unit of the hop phase. */
export const LONCAT_SEFASE = 2.3;
const LAJU_LONCAT: Readonly<Record<number, number | undefined>> = { 2: 2.2, 5: 1.8, 6: 2.6 };
const TINGGI_LONCAT: Readonly<Record<number, number | undefined>> = { 1: 46, 6: 30 };
/** Pushes that carry him, so that he does not hop. */
const tingkatTegak = (tk: number) => tk === 3 || tk === 4 || tk >= 7;

/** `goyang` is a sway in radians, at `laju` radians a second. */
export const POSE_TAHAN: Readonly<
  Record<JenisTahan, { ekspresi: Ekspresi; tangan: TanganPelari; goyang?: number; laju?: number }>
> = {
  gelembungKecil: { ekspresi: 'kaget', tangan: 'buka' },
  gelembung: { ekspresi: 'kaget', tangan: 'buka' },
  soang: { ekspresi: 'kaget', tangan: 'buka' },
  tampah: { ekspresi: 'pusing', tangan: 'pegang', goyang: 0.14, laju: 7 },
  gerobak: { ekspresi: 'kesal', tangan: 'peluk' },
  komodo: { ekspresi: 'ngos', tangan: 'peluk' },
  kerupuk: { ekspresi: 'senang', tangan: 'pegang', goyang: 0.02, laju: 3 },
};

export function langkahAdeganDuaKubu({ inti, S, V, vis }: KonteksDuaKubuKualibelanga, dt: number) {
  let geser = 0;
  for (const tim of DAFTAR_TIM) {
    // A push that waits counts too, or a clash would swing the camera to and fro.
    geser = Math.max(geser, geserUntukDorong(tim, V.gap, vis.dorong(tim)?.tingkat));
    const lari = S.fase === 'lomba' && !inti.ditahan(tim);
    V.hop[tim] += dt * (lari ? (LAJU_LONCAT[vis.dorongAktif(tim)?.tingkat ?? 0] ?? 1) : 0.3);
  }
  V.geser = dekati(V.geser, geser, geser > V.geser ? 8 : 2, dt);
  V.gap = dekati(V.gap, S.gap, sedangJeda(S) ? 3 : 8, dt);
  if (Math.abs(S.gap - V.gap) < 0.001) V.gap = S.gap;
}

export function tinggiLoncat(tk: number, fase: number, lomba: boolean): number {
  if (tingkatTegak(tk)) return 0;
  return Math.abs(Math.sin(LONCAT_SEFASE * fase * Math.PI)) * (lomba ? (TINGGI_LONCAT[tk] ?? 24) : 6);
}

function angkatDorong(tk: number, u: number): number {
  if (tk === 3) return tinggiBakiakKualibelanga(LEBAR_BAKIAK) || 34;
  if (tk === 4) return 4 + 3 * Math.abs(Math.sin(9 * u));
  if (tk === 7) return halusSatu((u - 0.35) / 0.5) * (70 + 10 * Math.sin(6 * u));
  if (tk === 8) return halusSatu((u - 0.45) / 0.3) * 96;
  return tk === 9 ? halusSatu((u - 0.5) / 0.35) * tinggiPelanaKomodoDuaKubu(SKALA_KOMODO) : 0;
}

const pose: PoseDorong = { angkat: 0, zigzag: 0 };

/** At the age `u` of a push; tier 0 is none. The answer is overwritten by the next call. */
export function poseDorong(tk: number, u: number, dur: number, tim: Tim): Readonly<PoseDorong> {
  pose.angkat = angkatDorong(tk, u);
  pose.zigzag = tk === 2 && u > 1 ? 7 * Math.sin(22 * u) : 0;
  pose.keadaan = tingkatTegak(tk) ? 'tegak' : undefined;
  pose.ekspresi = undefined;
  pose.tangan = tk >= 5 ? 'angkat' : undefined;
  if (tk === 2) pose.ekspresi = u > 0.75 && u < 2.6 ? 'pedas' : 'tekad';
  else if (tk === 6) {
    pose.ekspresi = 'kaget';
    pose.tangan = 'buka';
  } else if (tk === 10) {
    const naik = halusSatu((u - 0.8) / 0.4);
    const turun = halusSatu((u - (dur - 0.7)) / 0.5);
    pose.angkat = naik * (1 - turun) * ((tim === 'maju' ? 60 : 30) + 5 * Math.sin(3 * u));
    if (naik > 0.05 && turun < 0.95) pose.keadaan = 'terbang';
  }
  return pose;
}

const WAJAH = {
  maju: { menang: 'bangga', kalah: 'sedih', unggul: 'bangga', biasa: 'tekad' },
  mundur: { menang: 'pamer', kalah: 'kesal', unggul: 'sombong', biasa: 'kesal' },
} as const;

export function ekspresiKeadaan({ S, A }: KonteksDuaKubuKualibelanga, tim: Tim, ditahan: boolean): Ekspresi {
  const wajah = WAJAH[tim];
  if (sedangJeda(S) && S.hasil) {
    if (!S.hasil.menang) return wajah.biasa;
    return S.hasil.menang === tim ? wajah.menang : wajah.kalah;
  }
  if (ditahan) return 'pusing';
  if (A.adu) return 'tekad';
  return (tim === 'maju' ? S.gap : -S.gap) > 0.5 ? wajah.unggul : wajah.biasa;
}
