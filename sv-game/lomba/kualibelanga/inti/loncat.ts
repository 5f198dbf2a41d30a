import { LAJU_LONCAT, LAJU_RANTAI } from '../../../shared/kualibelanga';
import type { Tim } from '../../../shared/tim';
import type { HostLomba } from '../../mesin/inti';
import { buangYangLama, izinkanTekan, MAKS_PERISTIWA_HOST } from '../../mesin/inti/rantai';
import { TOLERANSI } from '../../mesin/tetapan';
import { DURASI_LONCAT_LOMBA, JENDELA_MULUS_LOMBA, TAHAN_MAKS_LOMBA } from '../tetapan';

// The streamer in the sack. Presses count by their own time stamps, not by the step that finds them.

/** "mulus" lengthens the chain, "santai" comes by itself while the control is held, "pompa" never leaves the ground. */
export type JenisLoncat = 'biasa' | 'mulus' | 'santai' | 'pompa';
export type KeadaanLoncat = 'SIAP' | 'LONCAT' | 'SANTAI' | 'PELAN' | 'DIAM';

export interface HostLoncat extends HostLomba {
  /** The hop in the air. */
  hop: { mulai: number; mendarat: number; jenis: JenisLoncat } | null;
  /** Presses during this hop, those of them that spoil the rhythm, and those of the hop before. */
  tekanUdara: number;
  tapUdara: number;
  tapUdaraLalu: number;
  /** The hop that starts at the next landing. */
  pesanan: Exclude<JenisLoncat, 'pompa'> | null;
  /** The last hop of this race. */
  mulaiTerakhir: number | null;
  jenisTerakhir: JenisLoncat | null;
  mendaratTerakhir: number;
  /** Time of the last event; none is worked off before it. */
  tAkhir: number;
  /** The control is held: since when, whether for too long, and when it hops next. */
  tahan: boolean;
  tahanT: number;
  tahanHabis: boolean;
  tahanBerikut: number;
  antre: { t: number; j: 'tekan' | 'lepas' }[];
  /** Times of the last second's presses, and of the latest ones while he is carried back. */
  proses: number[];
  pompa: number[];
  bangkitT: number;
  keadaan: KeadaanLoncat;
  diamSejak: number;
  /** Presses counted, and dropped for coming too fast. */
  tekanN: number;
  buangN: number;
}

export type PeristiwaLoncat =
  | { e: 'loncat'; jenis: JenisLoncat; rantai: number; t: number }
  | { e: 'mendarat'; t: number; jenis: JenisLoncat }
  | { e: 'tahanHabis'; t: number }
  /** He rears up against being carried back. */
  | { e: 'bangkit'; t: number };

/** Seconds between two hops of a held control. */
const JEDA_SANTAI = 0.5;
/** So many presses within so many seconds make him rise, at most once in `JEDA_BANGKIT` seconds. */
const POMPA_BANGKIT = 6;
const RENTANG_POMPA = 1.5;
const JEDA_BANGKIT = 3;
/** Seconds after a hop's start until he slows, and until he stands. */
const LAMA_LONCAT = 0.75;
const LAMA_PELAN = 1.5;
/** Metres per second. */
const LAJU = { dasar: LAJU_LONCAT, santai: 0.05, diam: -1.5 };
const PENGALI_SPRINT = 2;

export const buatHostLoncat = (): HostLoncat => ({
  hop: null,
  tekanUdara: 0,
  tapUdara: 0,
  tapUdaraLalu: 0,
  pesanan: null,
  rantai: 0,
  rantaiMaks: 0,
  mulaiTerakhir: null,
  jenisTerakhir: null,
  mendaratTerakhir: -9,
  tAkhir: -1e9,
  tahan: false,
  tahanT: 0,
  tahanHabis: false,
  tahanBerikut: 0,
  antre: [],
  proses: [],
  pompa: [],
  bangkitT: -9,
  keadaan: 'SIAP',
  laju: 0,
  diamSejak: 0,
  tekanN: 0,
  buangN: 0,
});

/** A new race forgets the chain; a hop in the air and a held control go on. */
export function mulaiHostLoncat(host: HostLoncat) {
  host.rantai = 0;
  host.rantaiMaks = 0;
  host.mulaiTerakhir = null;
  host.jenisTerakhir = null;
  host.pompa = [];
}

/** What a step tells the model, and where the model leaves its events. One record serves every step. */
export interface LangkahLoncat {
  now: number;
  /** The rules let a held control hop. */
  santai: boolean;
  /** The side whose big prop carries him. */
  dibawa: Tim | null;
  main: boolean;
  tMulai: number;
  /** The factor on all his speeds. */
  kuat: number;
  sprint: boolean;
  readonly peristiwa: PeristiwaLoncat[];
}

function mulaiLoncat(host: HostLoncat, jenis: JenisLoncat, t: number, { dibawa, peristiwa }: LangkahLoncat) {
  if (jenis === 'mulus') host.rantai++;
  else if (jenis !== 'pompa') host.rantai = 0;
  host.rantaiMaks = Math.max(host.rantaiMaks, host.rantai);
  host.hop = dibawa ? null : { mulai: t, mendarat: t + DURASI_LONCAT_LOMBA, jenis };
  host.tekanUdara = 0;
  host.tapUdara = 0;
  host.pesanan = null;
  host.mulaiTerakhir = t;
  host.jenisTerakhir = jenis;
  peristiwa.push({ e: 'loncat', jenis, rantai: host.rantai, t });
}

function daratkan(host: HostLoncat, jenis: JenisLoncat, t: number, langkah: LangkahLoncat) {
  host.mendaratTerakhir = t;
  host.tapUdaraLalu = host.tapUdara;
  host.hop = null;
  langkah.peristiwa.push({ e: 'mendarat', t, jenis });
  if (host.pesanan) mulaiLoncat(host, langkah.dibawa ? 'pompa' : host.pesanan, t, langkah);
}

function loncatSendiri(host: HostLoncat, t: number, langkah: LangkahLoncat) {
  host.tahanBerikut = (host.hop?.mendarat ?? t) + JEDA_SANTAI;
  if (host.hop) host.pesanan ??= 'santai';
  else mulaiLoncat(host, 'santai', t, langkah);
}

function pompa(host: HostLoncat, t: number, langkah: LangkahLoncat) {
  mulaiLoncat(host, 'pompa', t, langkah);
  if (langkah.dibawa !== 'mundur') return;
  buangYangLama(host.pompa, t, RENTANG_POMPA);
  host.pompa.push(t);
  if (host.pompa.length < POMPA_BANGKIT || t - host.bangkitT < JEDA_BANGKIT - TOLERANSI) return;
  host.bangkitT = t;
  host.pompa = [];
  langkah.peristiwa.push({ e: 'bangkit', t });
}

const dalamJendela = (selisih: number) => selisih <= JENDELA_MULUS_LOMBA + TOLERANSI;

function tekan(host: HostLoncat, t: number, langkah: LangkahLoncat) {
  if (!izinkanTekan(host.proses, t)) {
    host.buangN++;
    return;
  }
  host.tekanN++;
  host.tahan = true;
  host.tahanT = t;
  host.tahanHabis = false;
  host.tahanBerikut = t + JEDA_SANTAI;

  if (langkah.dibawa) pompa(host, t, langkah);
  else if (host.hop) {
    // Only a hop's first press can be smooth, so that drumming on the control earns no chain.
    const mulus = host.tekanUdara === 0 && dalamJendela(host.hop.mendarat - t);
    host.tekanUdara++;
    if (!mulus) host.tapUdara++;
    host.pesanan = mulus ? 'mulus' : 'biasa';
  } else {
    const mulus = host.tapUdaraLalu === 0 && dalamJendela(t - host.mendaratTerakhir);
    mulaiLoncat(host, mulus ? 'mulus' : 'biasa', t, langkah);
  }
}

/** Works off the earliest event that is due; false when none is. Of equal times the one asked for first here wins. */
function prosesSatu(host: HostLoncat, langkah: LangkahLoncat): boolean {
  const menahan = langkah.santai && host.tahan && !host.tahanHabis;
  const tMendarat = host.hop?.mendarat ?? Number.POSITIVE_INFINITY;
  const tHabis = menahan ? host.tahanT + TAHAN_MAKS_LOMBA : Number.POSITIVE_INFINITY;
  const tSendiri = menahan ? host.tahanBerikut : Number.POSITIVE_INFINITY;
  const terawal = Math.min(tMendarat, tHabis, tSendiri, host.antre.at(0)?.t ?? Number.POSITIVE_INFINITY);
  if (terawal > langkah.now + TOLERANSI) return false;

  const t = Math.max(terawal, host.tAkhir);
  host.tAkhir = t;
  if (host.hop && tMendarat <= terawal + TOLERANSI) daratkan(host, host.hop.jenis, tMendarat, langkah);
  else if (tHabis <= terawal + TOLERANSI) {
    host.tahanHabis = true;
    langkah.peristiwa.push({ e: 'tahanHabis', t });
  } else if (tSendiri <= terawal + TOLERANSI) loncatSendiri(host, t, langkah);
  else if (host.antre.shift()?.j === 'tekan') tekan(host, t, langkah);
  else {
    host.tahan = false;
    host.tahanHabis = false;
  }
  return true;
}

/** Brings landings, held hops and queued input up to now; their events replace those in `langkah.peristiwa`. */
export function prosesLoncat(host: HostLoncat, langkah: LangkahLoncat) {
  langkah.peristiwa.length = 0;
  for (let i = 0; i < MAKS_PERISTIWA_HOST; i++) if (!prosesSatu(host, langkah)) return;
}

function keadaanKini(host: HostLoncat, { now, main, tMulai }: LangkahLoncat): KeadaanLoncat {
  if (!main) return 'SIAP';
  if (host.tahanHabis) return 'DIAM';
  const mulai = host.mulaiTerakhir ?? Number.NEGATIVE_INFINITY;
  const sudahLoncat = mulai >= tMulai - TOLERANSI;
  const sejak = now - (sudahLoncat ? mulai : tMulai);
  if (sudahLoncat && sejak <= LAMA_LONCAT + TOLERANSI) return host.jenisTerakhir === 'santai' ? 'SANTAI' : 'LONCAT';
  return sejak <= LAMA_PELAN + TOLERANSI ? 'PELAN' : 'DIAM';
}

function lajuDasar({ keadaan, rantai }: HostLoncat, sprint: boolean): number {
  const pengali = sprint ? PENGALI_SPRINT : 1;
  if (keadaan === 'LONCAT') return (LAJU.dasar + LAJU_RANTAI.tiap * Math.min(rantai, LAJU_RANTAI.maks)) * pengali;
  if (keadaan === 'SANTAI') return LAJU.santai * pengali;
  return keadaan === 'DIAM' ? LAJU.diam : 0;
}

/** Sets his state and his speed, after `prosesLoncat`. */
export function perbaruiHostLoncat(host: HostLoncat, langkah: LangkahLoncat) {
  const keadaan = keadaanKini(host, langkah);
  if (keadaan === 'DIAM' && host.keadaan !== 'DIAM') {
    host.rantai = 0;
    host.diamSejak = langkah.now;
  }
  host.keadaan = keadaan;
  host.laju = lajuDasar(host, langkah.sprint) * langkah.kuat || 0;
}
