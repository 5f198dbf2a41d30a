import type { TitikGambar } from '../../jalur';

// A frame's own coordinates have the feet at the origin, y downward, and face right. Angles are radians.

/** The states that are posed from parts. */
export type KeadaanRig =
  'diam' | 'jalan' | 'jalanSemangat' | 'berjuang' | 'mundur' | 'tegang' | 'pusing' | 'bola' | 'siaga' | 'menangJalan';

/** The states that have a whole picture. */
export type KeadaanPose =
  | 'menangAngkat'
  | 'menangPukul'
  | 'menang'
  | 'kalah'
  | 'takut'
  | 'lompat'
  | 'balon'
  | 'pegas'
  | 'angin'
  | 'roket'
  | 'terpeleset'
  | 'terseret'
  | 'tergantung'
  | 'terjungkal';

export type KeadaanHost = KeadaanRig | KeadaanPose;

/** Of feet and hands, 0 is the back one and 1 the front one. */
export type NamaTitik =
  'kaki0' | 'kaki1' | 'tangan0' | 'tangan1' | 'badan' | 'dada' | 'perut' | 'pinggang' | 'punggung' | 'label' | 'kenop';

export interface TitikHost extends Record<NamaTitik, TitikGambar> {
  /** The mallet's head, in the poses that hold one. */
  tabuh: TitikGambar | null;
}

/** The host's points in the world's drawing. The record is refilled in place: copy what you keep. */
export interface TitikJangkarHost extends TitikHost {
  /** His facing, 1 or -1, and his tilt as it is seen. */
  f: number;
  sudut: number;
  keadaan: KeadaanHost;
  sx: number;
  sy: number;
}

export type NamaAnggota = 'tb' | 'td' | 'kb' | 'kd';

/** The numbers of a rig pose: back and front arm (`tb`, `td`), back and front leg (`kb`, `kd`), and the rest. */
export interface PoseRig extends Record<NamaAnggota, { nama: string; sudut: number }> {
  wajah: string;
  /** The roll of body, face and lid. */
  rot: number;
  /** Arms and legs are drawn in. */
  sembunyi: boolean;
  tutupY: number;
  tutupA: number;
  angkat: number;
  sx: number;
  sy: number;
  sudut: number;
}

export interface BagianTata extends TitikGambar {
  /** Its sprite; "" for a part that is hidden. */
  id: string;
  sudut: number;
  /** It must read unmirrored when he faces left. */
  balik: boolean;
}

export interface TataRig {
  /** In drawing order. */
  bagian: readonly BagianTata[];
  titik: TitikHost;
}

export interface BingkaiHost {
  jenis: 'rig' | 'pose';
  /** The pose's name, in a pose frame. */
  id: string;
  /** The parts' places, in a rig frame. */
  tata: TataRig | null;
  dx: number;
  dy: number;
  sudut: number;
  /** The point about which it tilts and scales. */
  pv: TitikGambar;
  sx: number;
  sy: number;
  titikL: Readonly<TitikHost>;
}

export interface PoseHost {
  kunci: KeadaanHost;
  sejak: number;
  bingkai: BingkaiHost;
  /** The frame before a change of state, while the points glide away from it, and when that began. */
  lama: BingkaiHost | null;
  tPudar: number;
  /** His facing as shown, between -1 and 1 in a turn, and as wanted. */
  hadapS: number;
  hadapTuju: number;
  /** The track's direction, and since when it has been that. */
  arahCalon: number;
  arahT: number;
  /** The walk's phase, and the footstep that it is in. */
  fase: number;
  langkahN: number;
  /** The lid on its spring. */
  tutupY: number;
  tutupV: number;
  /** The stumble: its end, length and start. */
  jungkalSampai: number;
  jungkalDur: number;
  jungkalT: number;
  /** When he began to celebrate, and his strikes since. */
  tMenang: number;
  pukulN: number;
  /** How high he is in a bounce on the springs, 0 to 1. */
  pegasB: number;
  /** The limbs' angles from which a new rig state blends, and those last shown. */
  rigDari: Record<NamaAnggota, number> | null;
  rigNow: Record<NamaAnggota, number>;
  /** The clock at the last step. */
  tAkhir: number;
}
