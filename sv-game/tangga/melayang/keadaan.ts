import type { IdMelayang } from '../../shared/tangga/melayang';
import type { JenisAdu, PendukungTampil } from '../../shared/tangga/pendukung';
import type { PerSisi, Sisi } from '../../shared/tangga/sisi';
import type { KuasaiM } from '../inti/kuasai';
import type { StatusAksiBaru } from './aksi/lacak';
import type { GiftTerakhir, KabarGabung } from './hud/kabar-gabung';
import type { PodiumTampil } from './hud/podium';
import type { HasilRegu, PendukungM } from './penonton/tipe';

/** Who dominates the host, and what kind of duel that makes. */
export interface KeadaanKuasai extends KuasaiM {
  /** A dominating flow runs on that side. */
  aktif: PerSisi<boolean>;
  jenis: JenisAdu;
  net: number;
}

/** A face in the world, by its middle and the half of its width. */
export interface WajahTokoh {
  x: number;
  y: number;
  jari: number;
}

export type KotakLayar = readonly [x: number, y: number, lebar: number, tinggi: number];

/** The stones over which one flow carried the host: from the first to the furthest, and how many it crossed. */
export interface JejakM {
  id: number;
  nama: string;
  av: string;
  sisi: Sisi;
  n0: number;
  n1: number;
  jumlah: number;
}

/** What several rooms of this version share beside the engine's state. */
export interface KeadaanMelayang {
  /** Of this tick; null before the first one and after a reset. */
  kuasaiM: KeadaanKuasai | null;
  /** The duel pill of the last frame, which the spectators keep clear of. */
  pilKotak: KotakLayar | null;
  /** Its opacity. */
  pilA: number;
  podiumM: PodiumTampil | null;
  /** Who joined, and by sender the last gift, which may be how. Both the oldest first. */
  kabarGabung: KabarGabung[];
  giftGabung: Map<string, GiftTerakhir>;
  /** The supporters that each side shows, the best first. */
  penontonM: PerSisi<PendukungTampil<PendukungM>['tampil']>;
  /** The spectators as the last frame placed them. */
  reguM: HasilRegu | null;

  /** By step: when its stone was last knocked, the oldest first. */
  goyangM: Map<number, number>;
  /** By step: the side that last moved the host across its stone. */
  tandaM: Map<number, Sisi>;
  jejakM: JejakM[];
  /** The round to which the marks and trails belong. */
  rondeTandaM: number;
  /** The stones drawn in the last frame, and the steps that were in view. */
  statDuniaM: { batu: number; nLo: number; nHi: number };

  // The actions' animations set these anew in every frame; the next tick and frame go by them.
  /** The stone that the buffalo presses down: its step, how deep, and its tilt. */
  amblasM: { n: number; y: number; rot: number } | null;
  /** The steps whose stones lie under the slide. */
  batuSembunyi: ReadonlySet<number> | null;
  /** How far the rainbow's arch lifts the host. */
  pelangiM: { dy: number } | null;
  /** The faces of those who came for a big gift. Spectators, who are drawn after them, keep clear. */
  wajahM: WajahTokoh[];
  /** The animations drawn, and the action that has hold of the host. */
  statAksiM: number;
  hostAksiM: IdMelayang | null;
  /** The new actions that are on the stair. */
  aksiM: StatusAksiBaru;
}

const melayangAwal = (): KeadaanMelayang => ({
  kuasaiM: null,
  pilKotak: null,
  pilA: 0,
  podiumM: null,
  kabarGabung: [],
  giftGabung: new Map(),
  penontonM: { naik: [], turun: [] },
  reguM: null,
  goyangM: new Map(),
  tandaM: new Map(),
  jejakM: [],
  rondeTandaM: 0,
  statDuniaM: { batu: 0, nLo: 0, nHi: 0 },
  amblasM: null,
  batuSembunyi: null,
  pelangiM: null,
  wajahM: [],
  statAksiM: 0,
  hostAksiM: null,
  aksiM: { aktif: [], dominan: null, datang: null },
});

export const keadaanMelayang: KeadaanMelayang = melayangAwal();

/** For a new game, and for one that begins anew. */
export function resetMelayang() {
  Object.assign(keadaanMelayang, melayangAwal());
}
