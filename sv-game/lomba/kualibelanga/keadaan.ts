import type { KindLomba, TierLomba } from '../../shared/lomba';
import type { Tim } from '../../shared/tim';
import type { HasilLomba } from '../mesin/inti';
import { type HalamanLomba, type PoseLomba, type VisualLomba, visualLombaAwal } from '../mesin/pentas/keadaan';
import type { KeadaanIntiKualibelanga } from './inti';
import type { JenisLoncat } from './inti/loncat';
import type { PeristiwaPawai } from './inti/pawai';
import { RUPA_KUALIBELANGA } from './rupa';
import { X_PELARI_LOMBA } from './tetapan';
import type { BentukKarung, EkspresiPelari, EkspresiSaingan, TanganPelari } from './tokoh/seni';

/** How the leading action moves the runner. */
export type GayaPelari =
  | 'pantul'
  | 'luncur'
  | 'dorong'
  | 'terbang'
  | 'tunggang'
  | 'peleset'
  | 'mundur-loncat'
  | 'seret'
  | 'gerobak'
  | 'lempar'
  | 'gencet';

/** The hero as he is drawn. Fields that end in T hold the race time at which something last happened. */
export interface PoseKuali extends PoseLomba {
  /** Height of the hop, lift by a prop, shove, lean and squash. */
  y: number;
  angkat: number;
  dx: number;
  rot: number;
  sx: number;
  sy: number;
  /** The action's style, the seconds in it, and the face and hands that it wishes for. */
  gaya: GayaPelari | null;
  gayaT: number;
  gayaEkspresi: EkspresiPelari | null;
  gayaTangan: TanganPelari;
  ekspresi: EkspresiPelari;
  tangan: TanganPelari;
  pegang: 'centong' | null;
  karung: BentukKarung;
  hopJenis: JenisLoncat;
  /** From 0 to 1: blush, sweat, shadow, jolt, and the squash of a landing. */
  merah: number;
  keringat: number;
  bayang: number;
  sentak: number;
  mampat: number;
  tutupNaik: number;
  pusingSampai: number;
  /** While the giant wok tosses him. */
  lempar: { t0: number; debu: boolean } | null;
  /** He has stood long enough to be urged on. */
  ayo: boolean;
  pompaT: number;
  bangkitT: number;
  sorakT: number;
  jempolT: number;
  mendaratT: number;
}

export interface PoseBelanga {
  /** Null after a restore, so that he is placed anew. `xT` is where he is heading. */
  x: number | null;
  xT: number;
  hopT: number;
  /** What he does, since when and for how long, and when he last showed off. */
  aksi: EkspresiSaingan;
  aksiT: number;
  aksiDur: number;
  pamerT: number;
  /** The face that is drawn. */
  ekspresiNow: EkspresiSaingan;
}

export interface ProyektilLomba {
  akey: KindLomba;
  tier: TierLomba | 0;
  sisi: Tim;
  /** Age and time of flight. */
  t: number;
  dur: number;
  masuk: 'lempar' | 'geser' | 'terbang' | 'aktor' | 'hati';
  /** The edge that it comes from: −1 is the left one. */
  dari: -1 | 1;
  rot: number;
}

export interface PenontonLomba {
  nama: string;
  tim: Tim;
  x: number;
  /** Order of arrival, and the supporter's level then. */
  seq: number;
  lv: number;
  t0: number;
  /** One of four looks. */
  gaya: number;
}

export interface PawaiTampilLomba extends Pick<PeristiwaPawai, 'n' | 'top'> {
  tim: Tim;
  t0: number;
  tampil?: boolean;
  /** Since when it has waited for room. */
  tunggu0?: number;
}

/** A hit's metres that wait for a free row. */
export interface AngkaTunda {
  sisi: Tim;
  meter: number;
  px: number;
  /** The gift's. */
  id: number;
}

export interface VisualKualibelanga extends VisualLomba {
  vis: PoseKuali;
  belanga: PoseBelanga;
  proyektil: ProyektilLomba[];
  angkaTunda: AngkaTunda[];
  /** The named viewers in the crowd. */
  penonton: PenontonLomba[];
  penontonSeq: number;
  reaksi: { jenis: HasilLomba['hasil']; t0: number } | null;
  /** The parade that is shown, and those that wait. */
  pawaiV: PawaiTampilLomba | null;
  pawaiAntre: PawaiTampilLomba[];
}

export type KeadaanKualibelanga = KeadaanIntiKualibelanga & VisualKualibelanga & HalamanLomba;

const poseKualiAwal = (): PoseKuali => ({
  y: 0,
  angkat: 0,
  dx: 0,
  rot: 0,
  sx: 1,
  sy: 1,
  gaya: null,
  gayaT: 0,
  gayaEkspresi: null,
  gayaTangan: 'pegang',
  ekspresi: 'senang',
  tangan: 'pegang',
  pegang: null,
  karung: 'tegak',
  hopJenis: 'biasa',
  merah: 0,
  keringat: 0,
  bayang: 1,
  sentak: 0,
  mampat: 0,
  tutupNaik: 0,
  pusingSampai: -9,
  lempar: null,
  ayo: false,
  pompaT: -9,
  bangkitT: -9,
  sorakT: -9,
  jempolT: -9,
  mendaratT: -9,
  likeT: -9,
  popT: -9,
});

export const visualKualibelangaAwal = (): VisualKualibelanga => ({
  ...visualLombaAwal(RUPA_KUALIBELANGA),
  vis: poseKualiAwal(),
  belanga: {
    x: X_PELARI_LOMBA,
    xT: X_PELARI_LOMBA,
    hopT: 0,
    aksi: 'sombong',
    aksiT: 0,
    aksiDur: 0,
    pamerT: Number.NEGATIVE_INFINITY,
    ekspresiNow: 'sombong',
  },
  proyektil: [],
  angkaTunda: [],
  penonton: [],
  penontonSeq: 0,
  reaksi: null,
  pawaiV: null,
  pawaiAntre: [],
});

/** Clears the scene. The race, the quality and the viewers' coin totals stay. */
export function resetVisualKualibelanga({ keadaan }: { keadaan: KeadaanKualibelanga }) {
  Object.assign(keadaan, visualKualibelangaAwal());
}
