// What the view remembers from frame to frame, and how it puts the road on the canvas.

import type { PosisiHalus } from '../kanvas';
import { buatKeadaanGerak, type KeadaanGerak, LAJU_LURUS_BAWAAN, LAJU_NYAMAN_BAWAAN, RENDER_25 } from '../kanvas';
import type { KonteksInti, RuangInti } from '../tipe';
import { type PoseHost, panjangKendaraan, rigHost } from './kendaraan';
import { type Proyeksi2d, PX_PER_METER_2D, type Titik2d } from './kuas';
import { FOKUS_X_2D, GARIS_JALAN_AWAL, SKALA_TINGGI_2D } from './tetapan';

export interface KeadaanTampilan2d extends PosisiHalus {
  /** Until the manifests are in, a frame only fills the canvas. */
  siapGambar: boolean;
  /** The car's position before and after the core's last step. */
  xa?: number;
  xb?: number;
  /** The blend into the fast mode, 0 to 1, and the limits of the shown speed, m/s. */
  diam: number;
  readonly kead: KeadaanGerak;
  batas1: number;
  batas2: number;
  /** The host in this frame, and its jitter in pixels. */
  pose: PoseHost | null;
  readonly shake: Titik2d;
  /** The road line as a share of the canvas's height, and the horizon in pixels. */
  ty: number;
  yHor?: number;
  /** The road shown is paved. */
  aspal: boolean;
  /** From the rules: the host's variant, its driver and how much it moves. */
  mobil: string;
  sopir: string;
  gerak: string;
  /** Screen shake and white flash. */
  getar: number;
  kilat: number;
  /** Blends 0 to 1: the sound truck's beat, the storm, the flood. */
  horeg: number;
  badai: number;
  rob: number;
  /** Seconds of play that a scene has held up. */
  bekuDtk: number;
}

/** What the view's pieces read of the game. */
export interface Pentas2d extends Pick<KonteksInti, 'G' | 'S' | 'antre'> {
  V: KeadaanTampilan2d;
  P: Proyeksi2d;
}

/** How a piece makes itself heard and felt. */
export interface Isyarat2d {
  /** True when something began to play. */
  bunyi(isyarat: string, opsi?: { kuat?: number }): boolean;
  guncang(kuat: number): void;
  kilat(kuat: number): void;
}

export const buatKeadaanTampilan2d = (): KeadaanTampilan2d => ({
  siapGambar: false,
  vT: 0,
  diam: 0,
  kead: buatKeadaanGerak(),
  batas1: LAJU_NYAMAN_BAWAAN,
  batas2: LAJU_LURUS_BAWAAN,
  pose: null,
  shake: { x: 0, y: 0 },
  ty: GARIS_JALAN_AWAL,
  aspal: false,
  mobil: 'mbg',
  sopir: '',
  gerak: 'sedang',
  getar: 0,
  kilat: 0,
  horeg: 0,
  badai: 0,
  rob: 0,
  bekuDtk: 0,
});

export function buatProyeksi2d(
  G: Pick<RuangInti, 'track'>,
  V: Pick<KeadaanTampilan2d, 'ty'>,
  kamera: Readonly<Titik2d & { zoom: number }>,
): Proyeksi2d {
  const px = () => PX_PER_METER_2D * kamera.zoom;
  const h = (x: number) => G.track?.h(x) ?? 0;
  const sy = (y: number) => RENDER_25.H * V.ty - (y - kamera.y) * px() * SKALA_TINGGI_2D;
  return {
    get zoom() {
      return kamera.zoom;
    },
    h,
    sx: (x) => RENDER_25.W * FOKUS_X_2D + (x - kamera.x) * px(),
    sy,
    syH: (x, naik) => sy(h(x)) - naik * px(),
  };
}

/** Where the host is shown on the road, and half its length, m. */
export const posisiHost = ({ V, G }: Pentas2d): number => V.xt ?? G.car?.x ?? 3.4;
export const setengahHost = ({ V }: Pentas2d): number => panjangKendaraan(rigHost(V.mobil)) / 2;
