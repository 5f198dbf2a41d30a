/*
 * Builds the state of a new game and of a new round. The round's part joins a runner at rest, no
 * pause and a freshly marked course; the game's part adds what outlives a round. Those fields are
 * left out of the round's type, so a caller has to supply or keep them itself.
 */
import type { AturanMainZombi, TimZombi } from '../../shared/zombi';
import { buatLintasanZombi, POLA_ZOMBI, type PolaZombi, ROMBONGAN_ZOMBI } from './lintasan';
import type { GerakZombi, KeadaanZombi, PerTim, PetaNama } from './tipe';

/** Seconds of the phases that have a fixed length. */
export const LAMA_FASE_ZOMBI = { ayo: 1.6, akhir: 5.5 } as const;

export const perTim = <T>(isi: (tim: TimZombi) => T): PerTim<T> => ({ lapar: isi('lapar'), kebun: isi('kebun') });

/**
 * Tallies are changed in place, so each team and each board needs a Map of its own.
 */
const papanKosong = () => perTim((): PetaNama => new Map());

/**
 * Also laid over the running state when a pause ends. jedaAwal is not among the fields, so the gap
 * to the next pause still counts from the last start.
 */
export const TANPA_JEDA = { jeda: 0, jedaLama: 0, jedaKind: '', jedaNama: '' } as const;

const GERAK_AWAL: Readonly<GerakZombi> = {
  pos: 0,
  x: 0,
  vx: 0,
  y: 0,
  vy: 0,
  diUdara: false,
  jedaDarat: 0,
  penyangga: 0,
  vMaju: 0,
  otomatis: false,
  menoleh: false,
  diam: 0,
  henti: 0,
  mundurLaju: 0,
  lambat: 1,
  lambatSisa: 0,
  kipas: 0,
  pegas: 0,
  bantal: 0,
  matiRintangan: 0,
  lolosBeruntun: 0,
  dorongLapar: false,
  dorongKebun: false,
};

/** A pattern's course as a round starts it. */
export function lintasanRonde(pola: PolaZombi): Pick<KeadaanZombi, 'pola' | 'rintangan' | 'bonus'> {
  // The course is a cached record that later rounds get again, so its entries are copied before
  // they are marked.
  const { rintangan, bonus } = buatLintasanZombi(pola);
  const bersih = { lewat: false, kena: false, tersapu: false, jalan: false };
  return {
    pola,
    rintangan: rintangan.map((r) => ({ ...r, ...bersih, rx: r.sisi * ROMBONGAN_ZOMBI.mulai })),
    bonus: bonus.map((b) => ({ ...b, diambil: false })),
  };
}

/** What outlives a round. */
type Lintas = 'aturan' | 'win' | 'mJalan' | 'tunda' | 'tundaDorong' | 'ayoTahan';
type LintasJeda = 'jedaTunggu' | 'jedaLebih' | 'jedaMeter';
type Catatan = 'mvpLive' | 'koinLive' | 'mvpV' | 'terapan' | 'ev';

/**
 * Rounds count from 1 and the patterns repeat: round 4 gives (4 - 1) % 3 = 0, pattern A again.
 * With jedaAwal at -99 and the clock at 0, the gap between pauses never holds up a round's first
 * one.
 */
export const keadaanRonde = (ronde: number, hp: number): Omit<KeadaanZombi, Lintas | LintasJeda | Catatan> => ({
  ...GERAK_AWAL,
  ...TANPA_JEDA,
  ...lintasanRonde(POLA_ZOMBI[(ronde - 1) % POLA_ZOMBI.length]),
  fase: 'ayo',
  t: 0,
  ronde,
  waktu: 0,
  hpPintu: hp,
  hpPintuMax: hp,
  tenaga: hp,
  tenagaMax: hp,
  dorong: [],
  antreJeda: [],
  jedaJam: 0,
  jedaAwal: -99,
  mvp: papanKosong(),
  mvpM: papanKosong(),
  koinRonde: perTim(() => 0),
  hasil: null,
});

export const keadaanAwal = (aturan: AturanMainZombi): KeadaanZombi => ({
  ...keadaanRonde(1, aturan.hp),
  aturan,
  win: 0,
  mJalan: 0,
  tunda: [],
  tundaDorong: [],
  ayoTahan: 0,
  jedaTunggu: [],
  jedaLebih: 0,
  jedaMeter: 0,
  mvpLive: papanKosong(),
  koinLive: perTim(() => 0),
  mvpV: 0,
  terapan: 0,
  ev: [],
});
