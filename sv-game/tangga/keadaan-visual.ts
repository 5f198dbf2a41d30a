import { buatPeta, type Peta } from '../runtime/keadaan/jepit';
import type { PerSisi, Sisi } from '../shared/tangga/sisi';
import { propertiAwal } from './host/prop/tipe';
import type { NomorTembok } from './inti/tipe';
import type { TitikGambar } from './jalur';
import { LEBAR } from './tetapan';
import type {
  AngkaMelayang,
  BannerTangga,
  EfekTangga,
  KartuSplash,
  KeadaanMenang,
  PanahAdu,
  ProyektilTangga,
  SlotFoto,
  VisualHost,
  VisualSinema,
} from './tipe-visual';

/** The fields of the state that the presentation owns. No core reads them and no snapshot holds them. */
export interface KeadaanVisual {
  // The host
  vis: VisualHost;
  /** At speed he glides up the middle: the blend eased and linear, whether it is on, and its direction. */
  ekspres: number;
  eksLin: number;
  eksOn: boolean;
  eksArah: number;
  /** Strength of the speed streaks. */
  warp: number;
  /** Until when he is dizzy. */
  pusingSampai: number;

  // The camera
  /** The point of the world that it looks at. */
  cam: TitikGambar;
  zoom: number;
  /** The share of the screen's height at which that point lies, its blend, and how long it is held. */
  fokus: number;
  fokusA: number;
  fokusTahan: number;
  /** How far it has made room for the flow ribbons, and its shift on the screen. */
  pitaA: number;
  kamSx: number;
  /** The zoom's spring and its rate. */
  kamZ: number;
  kamZV: number;
  /** The focus of a countdown or a big banner, and its weight. */
  fokusMomenY: number;
  fokusMomenA: number;
  menangV: KeadaanMenang;
  sinemaV: VisualSinema;

  // Splash cards
  splash: KartuSplash[];
  /** Cards opened in this tick, and requests that wait for another try. */
  splashFrame: number;
  splashTunda: number;
  /** Cards that wait until the one before them has been read. */
  splashAntre: PerSisi<KartuSplash[]>;
  /** By side and tier: when a card was last opened. */
  jatahSplash: Peta<number>;
  /** By sender and lane: the running combo, and the pushes so far. */
  combo: Map<string, { s: KartuSplash; akhir: number }>;
  identik: Map<string, number>;
  /** Opacity of the largest cards on the screen. */
  besarA: number;
  /** Timer of the sparks between two duelling cards. */
  duelT: number;

  // Effects
  proyektil: ProyektilTangga[];
  angka: AngkaMelayang[];
  efek: EfekTangga[];
  acaraV: { t: number; fn: () => void }[];
  /** When each side's last floating word was shown. */
  kataT: Partial<PerSisi>;
  /** Who led the duel at its last "HUP!", and when that was. */
  hup: { tanda: number; t: number };
  /** Duels that ended even, and with a winner. */
  seriN: number;
  lepasN: number;
  jumlahPartikel: number;
  getar: number;
  /** The flash: strength, colour, time, and whether it lights only the bottom band. */
  kilat: number;
  kilatWarna: string;
  kilatT: number;
  kilatBawah: boolean;

  // The HUD
  banner: BannerTangga[];
  panah: PanahAdu[];
  /** By flow group: the centre of its chip in this frame. */
  chipPos: Record<Sisi, Peta<TitikGambar>>;
  /** The photos of this frame's chips. */
  fotoChip: SlotFoto[];
  /** Whether the row above the chips is taken, by the coin meter or by who dominates. */
  barisKoin: boolean;
  /** Smoothed steps a second. */
  lajuVis: PerSisi;
  /** Opacity of the duel bar. */
  meterA: number;
  /** The WIN counter as it was last drawn, and what is left of its pop. */
  winLalu: number | null;
  popWin: number;
  /** NAIK's share of the coin bar, smoothed; null before the first frame. */
  porsiKoin: number | null;
  /** The countdown's numeral: its size, 0 between countdowns; the size that it moves to, and for which count. */
  ukuranHitung: { kini: number; tuju: number; angka: number };

  // The world, as it was last seen
  /** The round, and when the drum was struck for a new one. */
  rondeLalu: number | null;
  kentonganT: number;
  /** How far each wall was damaged; null before the first look. */
  rusakTembok: Record<NomorTembok, number | null>;

  // The frame
  /** The host's x on the screen, smoothed. */
  hxLayar: number;
  /** When the last new round's picture began. */
  irisBuka: number;
  frameN: number;
  /** For what the background layer was last drawn. */
  latarKunci: { x: number; y: number; p: number; kualitas: number; lebar: number } | null;
  fps: number;
  /** When the game was assembled. */
  mulaiT: number;
}

const hostAwal = (): VisualHost => ({
  ...{ p: 1, x: 0, y: 0, bx: 0, by: 0, dx: 0, dy: 0, rot: 0, pose: 'diam', arah: 1 },
  ...{ kec: 0, vx: 0, vy: 0, sq: 0, sqV: 0, belok: 0, tinggiUdara: 0, amp: null },
  ...{ hp: null, titik: null, tabuhSendiri: false, ...propertiAwal() },
});

const menangAwal = (): KeadaanMenang => ({
  ...{ aktif: false, dx: 0, dy: 0, geserLalu: false, fase: 'diam', uJalan: 0, hadap: 0 },
  ...{ dipukul: false, tPukul: -9, menangLalu: false, tabuhSudut: 0, kamA: 0, camX: 0, camY: 0, zoom: 1 },
});

export const sinemaAwal = (): VisualSinema => ({
  ...{ kamA: 0, zoom: 1, fokus: 0.6, camX: 0, camY: 0, bar: 0, gelap: 0, punch: 0 },
  ...{ info: null, t: 0, dur: 1, u: 0, pukul: false, tempel: false, nyala: false, pilY: null },
});

// biome-ignore format: a line for each group
export const visualAwal = (): KeadaanVisual => ({
  vis: hostAwal(), ekspres: 0, eksLin: 0, eksOn: false, eksArah: 1, warp: 0, pusingSampai: 0,
  cam: { x: 0, y: 0 }, zoom: 1, fokus: 0.565, fokusA: 0, fokusTahan: 0, pitaA: 0, kamSx: 0,
  kamZ: 1, kamZV: 0, fokusMomenY: 0.6, fokusMomenA: 0, menangV: menangAwal(), sinemaV: sinemaAwal(),
  splash: [], splashFrame: 0, splashTunda: 0, jatahSplash: buatPeta(), combo: new Map(), identik: new Map(),
  splashAntre: { naik: [], turun: [] }, besarA: 0, duelT: 0,
  proyektil: [], angka: [], efek: [], acaraV: [], kataT: {}, hup: { tanda: 0, t: -9 }, seriN: 0, lepasN: 0,
  jumlahPartikel: 0, getar: 0, kilat: 0, kilatWarna: '#FFFFFF', kilatT: -9, kilatBawah: false,
  banner: [], panah: [], chipPos: { naik: buatPeta(), turun: buatPeta() }, fotoChip: [], barisKoin: false,
  lajuVis: { naik: 0, turun: 0 }, meterA: 0,
  winLalu: null, popWin: 0, porsiKoin: null, ukuranHitung: { kini: 0, tuju: 0, angka: 0 },
  rondeLalu: null, kentonganT: -9, rusakTembok: { 1: null, 2: null },
  hxLayar: LEBAR / 2, irisBuka: -9, frameN: 0, latarKunci: null, fps: 60, mulaiT: 0,
});
