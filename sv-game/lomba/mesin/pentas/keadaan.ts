import type { LaporanAset } from '../../../runtime/kanvas/sprite/kabar';
import { buatPeta, type Peta } from '../../../runtime/keadaan/jepit';
import { ambilMilik } from '../../../shared/bersih/saring';
import type { KindLomba, TierLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { perTim } from '../../../shared/tim';
import { nolPerTim } from '../inti/keadaan';
import type { HasilLomba, KeadaanInti, PerTim } from '../inti/tipe';
import { INDEKS_KUALITAS_LOMBA } from '../tetapan';
import type { RupaLomba } from './rupa';

// What the presentation keeps in the page's state record, beside the core's fields. None of it enters a snapshot.
// In these records `t` is an age and `t0` a race time, unless it is said otherwise.

export interface MomenKamera {
  jenis: 'dekat' | 'salip' | 'foto' | 'piala';
  zoom: number;
  fx: number;
  fy: number;
  tilt: number;
  sampai: number;
}

export interface KameraLomba {
  /** The zoom and its speed. */
  zoom: number;
  zv: number;
  /** The point that stays in its place while the world zooms and tilts. */
  fx: number;
  fy: number;
  tilt: number;
  momen: MomenKamera | null;
  /** No close-up starts before this time. */
  jedaT: number;
}

/** A prop that stays with the runner for as long as streams of its kind run. */
export interface TempelLomba {
  akey: KindLomba;
  sisi: Tim;
  tier: TierLomba | 0;
  /** Those streams. */
  n: number;
  ids: Set<number>;
  t0: number;
  /** When the last one ended. */
  akhir: number | null;
  nama: string;
}

/** What a card says: `n` gifts of `meter` metres each. */
interface IsiKartu {
  akey: KindLomba;
  sisi: Tim;
  nama: string;
  n: number;
  meter: number;
  tunda: boolean;
}

interface KartuHidup extends IsiKartu {
  t: number;
  dur: number;
  /** The bump when it grows, from 1 down to 0. */
  pop: number;
  hidup: boolean;
}

export interface KartuMiniLomba extends KartuHidup {
  warnaLv: string;
}

export interface KartuGiftLomba extends KartuHidup {
  jenis: 'samping' | 'besar';
  tier: TierLomba;
  /** Further givers that were folded into it. */
  lain: number;
  lainNama?: Set<string>;
  lahir: number;
  emas: boolean;
  ev: string;
  slot: number;
  tumpuk: number;
  duel: number;
}

export interface PermintaanKartuLomba extends IsiKartu {
  tier: TierLomba;
  ev: string;
  /** The race time at which it was queued. */
  tAntre: number;
  /** The gift's id, the steps waited, and the gift's givers who get no card. */
  seq: number;
  langkah: number;
  lain: number;
  /** The givers who were folded into it while the result card was up; only then is it set. */
  lainNama?: Set<string>;
  /** It has waited for that card to go. */
  tertahan?: boolean;
  /** Its big gift is more than all that wait for its team. */
  utama?: boolean;
  /** Its card has come, and sounded, on the page before this one. */
  berbunyi?: boolean;
}

export interface SpandukLomba {
  teks: string;
  sub: string;
  /** Colours of the text and of the plate. */
  warna: string;
  isi: string;
  /** Below 0 it still waits. */
  t: number;
  dur: number;
  prio: number;
}

export interface AngkaLomba {
  teks: string;
  warna: string;
  x: number;
  y: number;
  t: number;
  dur: number;
  px: number;
  /** Where it was when it had to give way, and the race time of that. */
  dari?: { x: number; y: number; t: number };
}

export interface FotoFinisLomba {
  t0: number;
  h: HasilLomba;
  zoom: number;
  label: string;
  /** The frozen picture, and where the runner's top and feet are in it. */
  beku: HTMLCanvasElement | OffscreenCanvas | null;
  atas: number;
  bawah: number;
}

/** A count, and the race time at which it last changed. */
export interface Hitungan {
  n: number;
  t: number;
}

/** What the engine reads of a game's pose record. */
export interface PoseLomba {
  /** Race time of the last mini card's sound, and of the last like's hit. */
  popT: number;
  likeT: number;
}

/** The scene; a game's visual reset makes all of it anew. */
export interface VisualLomba {
  vis: PoseLomba;
  cam: KameraLomba;
  getar: number;
  /** The flash: strength, colour, whether it comes from below, and its race time. */
  kilat: number;
  kilatWarna: string;
  kilatBawah: boolean;
  kilatT: number;
  /** By kind; a game may keep further props under keys of its own. */
  tempel: Partial<Record<string, TempelLomba>>;
  splash: KartuGiftLomba[];
  mini: PerTim<KartuMiniLomba[]>;
  splashAntre: PermintaanKartuLomba[];
  /** By giver and kind: the card last fed and when, and the gifts seen so far. */
  combo: Peta<{ s: KartuGiftLomba | KartuMiniLomba; akhir: number }>;
  identik: Peta<number>;
  /** By side and tier: when the last card started. */
  jatahSplash: Peta<number>;
  /** Bursts of likes and of tier 1. */
  like: PerTim<Hitungan>;
  spam1: PerTim<Hitungan>;
  angka: AngkaLomba[];
  spanduk: SpandukLomba[];
  /** The numbers of the ready count and of the last seconds. */
  siapAngka: Hitungan | null;
  hitungV: Hitungan | null;
  /** Timers that are due at race time `t`, and so follow slow motion and pauses. */
  acaraV: { t: number; fn(): void }[];
  /** The streams' rates, smoothed. */
  lajuVis: PerTim<number>;
  warp: number;
  foto: FotoFinisLomba | null;
  jumlahPartikel: number;
  fps: number;
  frameN: number;
  labelDemo: boolean;
}

/** What outlives a visual reset. */
export interface HalamanLomba {
  /** By `INDEKS_KUALITAS_LOMBA`. */
  kualitas: number;
  /** Each viewer's coins in this live. */
  kt: Peta<number>;
  /** This frame's room above the HUD. */
  atas: number;
  /** How the last load of pictures and sounds went. */
  asetLaporan?: LaporanAset;
}

/** The page's one state record. */
export type KeadaanLomba = KeadaanInti & VisualLomba & HalamanLomba;

const belumAda = (): Hitungan => ({ n: 0, t: -9 });

/** An empty scene, but for the game's own pose record. */
export const visualLombaAwal = ({ kamera }: RupaLomba): Omit<VisualLomba, 'vis'> => ({
  cam: { zoom: 1, zv: 0, fx: kamera.fokus.x, fy: kamera.fokus.y, tilt: 0, momen: null, jedaT: 0 },
  getar: 0,
  kilat: 0,
  kilatWarna: '#FFFFFF',
  kilatBawah: false,
  kilatT: -9,
  tempel: {},
  splash: [],
  mini: perTim(() => []),
  splashAntre: [],
  combo: buatPeta(),
  identik: buatPeta(),
  jatahSplash: buatPeta(),
  like: perTim(belumAda),
  spam1: perTim(belumAda),
  angka: [],
  spanduk: [],
  siapAngka: null,
  hitungV: null,
  acaraV: [],
  lajuVis: nolPerTim(),
  warp: 0,
  foto: null,
  jumlahPartikel: 0,
  fps: 60,
  frameN: 0,
  labelDemo: false,
});

export const halamanLombaAwal = (kualitas: unknown): HalamanLomba => ({
  kualitas: ambilMilik<number>(INDEKS_KUALITAS_LOMBA, kualitas) ?? INDEKS_KUALITAS_LOMBA.sedang,
  kt: buatPeta(),
  atas: 0,
});
