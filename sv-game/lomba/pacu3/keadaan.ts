import type { KindLomba, TierLomba } from '../../shared/lomba';
import type { Tim } from '../../shared/tim';
import { perTim } from '../../shared/tim';
import type { HasilLomba, PerTim } from '../mesin/inti';
import { nolPerTim } from '../mesin/inti/keadaan';
import {
  type AngkaLomba,
  type HalamanLomba,
  type PoseLomba,
  type TempelLomba,
  type VisualLomba,
  visualLombaAwal,
} from '../mesin/pentas/keadaan';
import type { KeadaanIntiPacu3 } from './inti';
import { RUPA_PACU3 } from './rupa';
import type { GayaDayung, NamaPosePenari } from './seni/daftar';
import { X_JALUR_TUAN_PACU3 } from './tetapan';

/** A whole crew's pose. In `kacau` each rower strokes out of time with the others. */
export type PoseAwak = GayaDayung | 'kacau';

/** The host's boat as it is drawn. Fields that end in T hold the race time at which something last happened. */
export interface VisualJalur extends PoseLomba {
  /** Shift, nod (radians, lifting the bow) and lift, and how far a push and a hold act at once. Each follows its target. */
  dx: number;
  dxSasaran: number;
  angguk: number;
  anggukSasaran: number;
  angkat: number;
  angkatSasaran: number;
  ganda: number;
  gandaSasaran: number;
  /** Above 0 the hull arches. */
  lentur: number;
  /** From 0 to 1: the surge after a good stroke, and the stroke's phase. */
  lonjak: number;
  kayuh: number;
  pose: PoseAwak;
  /** The pose that an action imposes; with `mundur` the strokes run backwards. */
  poseAksi: { pose: PoseAwak; sampai: number; mundur: boolean } | null;
  /** Until this time the two paddles nearest the bow are stuck. */
  macetDepan: number;
  /** The crew has been tired long enough to be urged on. */
  ayo: boolean;
  serentakT: number;
  kacauT: number;
  sorakT: number;
  lentingT: number;
  kompangT: number;
  tekanT: number;
}

export interface KeadaanSaingan {
  /** NaN after a restore, so that the boat is placed anew. */
  x: number;
  kayuh: number;
}

/** How a motion moves the dancer from her place on the deck; she turns about her middle. */
export interface GeserPenari {
  dx?: number;
  dy?: number;
  skala?: number;
  putar?: number;
}

export interface KeadaanPenari {
  pose: NamaPosePenari;
  cermin: boolean;
  /** She wears her headdress. */
  tanjak: boolean;
  t: number;
  reaksi: { pose: NamaPosePenari; t0: number; dur: number; cermin: boolean; tanjak: boolean } | null;
  putar: { t0: number } | null;
  /** `f` is given the motion's progress, from 0 to 1. */
  gerak: { t0: number; dur: number; f(maju: number): GeserPenari } | null;
  tanjakTerbang: { t0: number; dur: number } | null;
}

export interface KursiPendayung {
  nama: string;
  /** The dress, from 1 to 4. */
  lv: number;
  /** When the seat was last taken or refreshed. */
  t0: number;
  emas: boolean;
}

/** What a scene notes during one run. */
export interface DataAksi {
  /** The age at which the run was first stepped; cues before it are skipped. */
  awal: number | null;
  /** The cues that are done, and the race time at which each repeated one last came. */
  sudah: Set<string>;
  terakhir: Map<string, number>;
  /** The shift of the boat that it asks for. */
  geser: number;
  /** The last bounce or step that it answered, and how much of its streams has paid out. */
  ketukan: number;
  maju: number;
}

/** A scene on the host's boat. An epilogue is kept under "~" and its kind, and holds no streams. */
export interface AksiTempel extends TempelLomba {
  data: DataAksi;
  epilog?: boolean;
}

export interface AngkaMelayang extends AngkaLomba {
  /** A hit's team and tier, and the metres that it shows. */
  sisi?: Tim;
  tier?: number;
  nilai?: number;
}

export interface OpsiAngkaPacu3
  extends Partial<Pick<AngkaMelayang, 'x' | 'y' | 'px' | 'dur' | 'sisi' | 'tier' | 'nilai'>> {
  /** Dropped when there is no room. */
  lewati?: boolean;
  /** How often it has waited for room. */
  tunda?: number;
}

/** A box round (x, y) that numbers keep out of. */
export interface ZonaAngka {
  x: number;
  y: number;
  w: number;
  h: number;
  sampai: number;
}

export interface ProyektilAksi {
  akey: KindLomba;
  tier: TierLomba | 0;
  sisi: Tim;
  /** Age and time of flight. */
  t: number;
  dur: number;
  tunda: boolean;
}

export interface PopKayuhPacu3 {
  teks: string;
  warna: string;
  jenis: 'serentak' | 'kacau' | 'capek' | 'pacu';
  t0: number;
}

export interface VisualPacu3 extends VisualLomba {
  vis: VisualJalur;
  penari: KeadaanPenari;
  saingan: KeadaanSaingan;
  /** Each boat's taken seats from the stern on, and how many newcomers it has had. */
  kursi: PerTim<KursiPendayung[]>;
  kursiN: PerTim<number>;
  /** Who has followed in this live. */
  follower: Set<string>;
  tempel: Partial<Record<string, AksiTempel>>;
  proyektil: ProyektilAksi[];
  angka: AngkaMelayang[];
  halang: ZonaAngka[];
  /** Numbers that try again at race time `t`. */
  angkaTunda: { t: number; teks: string; warna: string; opsi: OpsiAngkaPacu3 }[];
  popKayuh: PopKayuhPacu3[];
  /** The drum troupe's banner. */
  kompangV: { n: number; t0: number } | null;
  reaksi: { jenis: HasilLomba['hasil']; t0: number } | null;
}

export type KeadaanPacu3 = KeadaanIntiPacu3 & VisualPacu3 & HalamanLomba;

/** A time before any race. */
const BELUM = -9;

const visualJalurAwal = (): VisualJalur => ({
  dx: 0,
  dxSasaran: 0,
  angguk: 0,
  anggukSasaran: 0,
  angkat: 0,
  angkatSasaran: 0,
  ganda: 0,
  gandaSasaran: 0,
  lentur: 0,
  lonjak: 0,
  kayuh: 0,
  pose: 'kayuh',
  poseAksi: null,
  macetDepan: BELUM,
  ayo: false,
  serentakT: BELUM,
  kacauT: BELUM,
  sorakT: BELUM,
  lentingT: BELUM,
  kompangT: BELUM,
  tekanT: BELUM,
  popT: BELUM,
  likeT: BELUM,
});

export const visualPacu3Awal = (): VisualPacu3 => ({
  ...visualLombaAwal(RUPA_PACU3),
  vis: visualJalurAwal(),
  penari: {
    pose: 'zapin-1',
    cermin: false,
    tanjak: true,
    t: 0,
    reaksi: null,
    putar: null,
    gerak: null,
    tanjakTerbang: null,
  },
  saingan: { x: X_JALUR_TUAN_PACU3, kayuh: 0 },
  kursi: perTim(() => []),
  kursiN: nolPerTim(),
  follower: new Set(),
  tempel: {},
  proyektil: [],
  halang: [],
  angkaTunda: [],
  popKayuh: [],
  kompangV: null,
  reaksi: null,
});
