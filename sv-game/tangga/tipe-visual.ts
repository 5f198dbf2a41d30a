import type { Patungan } from '../runtime/terbesar';
import type { Sisi } from '../shared/tangga/sisi';
import type { KeadaanProperti } from './host/prop/tipe';
import type { KeadaanHost, PoseHost, TitikJangkarHost } from './host/rig/tipe';
import type { DorongTangga, ModeSinema } from './inti/tipe';

// The records in the state's visual lists. Times are seconds of the engine's clock; `t` is an age, `dur` a life.

/** The host as he is drawn. */
export interface VisualHost extends KeadaanProperti {
  /** His step. */
  p: number;
  /** In the world's drawing: the base (bx, by) on the stair plus the offset (dx, dy) of the gifts' motions. */
  x: number;
  y: number;
  bx: number;
  by: number;
  dx: number;
  dy: number;
  rot: number;
  pose: KeadaanHost;
  /** His pose record and his points; null before his first step. */
  hp: PoseHost | null;
  titik: TitikJangkarHost | null;
  /** His picture holds the gong's mallet itself. */
  tabuhSendiri: boolean;
  /** His facing along the track, 1 or -1. */
  arah: number;
  /** Smoothed speed: in steps, and in drawing units, a second. */
  kec: number;
  vx: number;
  vy: number;
  /** Squash and its rate. */
  sq: number;
  sqV: number;
  belok: number;
  tinggiUdara: number;
  /** How much each motion has hold of him, 0 to 1. */
  amp: Record<'naik1' | 'naik2' | 'naik3' | 'naik4' | 'turun3' | 'turun4' | 'adu', number> | null;
}

/** `per` has the steps of each sender. */
export interface KartuSplash extends Patungan {
  id: number;
  akey: string;
  sisi: Sisi;
  tier: number;
  /** The named sender's pushes, shown as ×N, and everybody's. */
  n: number;
  dorongan: number;
  t: number;
  dur: number;
  /** How fast it ages. */
  ts: number;
  hidup: boolean;
  /** The bump after a merge or a hit, 1 to 0. */
  pop: number;
  emas: boolean;
  kilauEmas: number;
  skalaTier: number;
  /** Its rank in its side, and that rank eased. */
  urut: number;
  urutVis: number;
  lahir: number;
  /** Steps of one push, and of all that the card stands for. */
  tangga: number;
  tanggaTotal: number;
  /** How far it stands in the duel's position, 0 to 1. */
  duel: number;
  /** Further senders, and each one's pushes. */
  lain: number;
  kali: Map<string, number>;
  /** It keeps the front until its sender has been read, for how many seconds he has been, and since when he waits for it. */
  disebut: boolean;
  dibaca: number;
  diminta: number;
  /** Its lane has a hero's picture. */
  seni: boolean;
  /** The hero has thrown; when he did, and when the last throw was planned. */
  poseB: boolean;
  ketukT: number;
  lemparJadwal: number;
  sinema: ModeSinema | null;
  gratis: boolean;
  /** The key of the sender's chip in the flow ribbons. */
  kunciLencana: string;
}

/** A sender of a push and the card that shows him. */
export interface KartuPengirim {
  nama: string;
  s?: KartuSplash | null;
}

/** A thrown prop, in screen units. */
export interface ProyektilTangga {
  g: DorongTangga;
  akey: string;
  x0: number;
  y0: number;
  x: number;
  y: number;
  /** When it was thrown and when it arrives. */
  t0: number;
  t1: number;
  rot: number;
  vx: number;
  vy: number;
  /** The share of its flight that is done. */
  u: number;
}

/** The floating number of a hit's steps. */
export interface AngkaMelayang {
  teks: string;
  nilai: number;
  /** Hits that it has merged. */
  n: number;
  sisi: Sisi;
  kunci: string;
  t: number;
  dur: number;
  lahir: number;
  pop: number;
  slotY: number;
}

export interface BannerTangga {
  teks: string;
  sub: string;
  /** Its colour. */
  w: string;
  t: number;
  dur: number;
  jenis: 'besar' | 'kecil' | 'stempel';
}

/** Where a sender's photo lies over his chip: centre and diameter on the screen, and opacity. */
export interface SlotFoto {
  x: number;
  y: number;
  d: number;
  url: string;
  a: number;
  sisi: Sisi;
}

/** A short effect in the world. */
export interface EfekTangga {
  jenis: 'rune' | 'sinar';
  x: number;
  y: number;
  /** Its colour. */
  w: string;
  t: number;
  dur: number;
  r: number;
}

/** The arrows of a won duel, from a point on the screen. */
export interface PanahAdu {
  sisi: Sisi;
  t: number;
  dur: number;
  x: number;
  y: number;
}

export type FaseMenang = 'diam' | 'jalan' | 'angkat' | 'pukul' | 'rayakan' | 'kembali';

/** The scene at the gong. */
export interface KeadaanMenang {
  /** The host is moved towards the gong in this step, by (dx, dy); and whether he was in the step before. */
  aktif: boolean;
  dx: number;
  dy: number;
  geserLalu: boolean;
  fase: FaseMenang;
  /** The share of the walk that is done. */
  uJalan: number;
  /** The facing that is forced on him; 0 leaves it alone. */
  hadap: number;
  /** The gong has been struck in this celebration, and when. */
  dipukul: boolean;
  tPukul: number;
  /** The last step was one of a win's celebration. */
  menangLalu: boolean;
  tabuhSudut: number;
  /** The scene's camera, and its weight against the one that follows the host. */
  kamA: number;
  camX: number;
  camY: number;
  zoom: number;
}

/** Whose cutscene it is, and with which action; `per` has the steps of all senders of his side. */
export interface InfoSinema extends Patungan {
  sisi: Sisi;
  akey: string;
  /** By lane: the side's pushes. */
  kali: Map<string, number>;
}

export interface VisualSinema {
  /** The cutscene's camera, and its weight against the others. */
  kamA: number;
  zoom: number;
  fokus: number;
  camX: number;
  camY: number;
  /** Weights of the letterbox and of the darkening. */
  bar: number;
  gelap: number;
  /** The short cutscene's bump of the zoom, 1 to 0. */
  punch: number;
  /** It outlasts the core's record until the picture has faded; so do `t` and `dur`. */
  info: InfoSinema | null;
  t: number;
  dur: number;
  /** The share of the camera phase that is done. */
  u: number;
  /** The dragon has struck; the rocket has docked, and is lit. */
  pukul: boolean;
  tempel: boolean;
  nyala: boolean;
  /** The pause pill's share of the screen's height; null until it is first drawn. */
  pilY: number | null;
}
