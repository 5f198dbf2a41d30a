import type { CaraMenang } from '../../../inti/tipe-menang';
import type { AturanInti, KeadaanRonde, Lintasan, RuangInti } from '../../../tipe-inti';
import type { Ctx, Proyeksi2d } from '../../kuas';

/** Loaded before the first frame. */
export const SPRITE_GERBANG: readonly string[] = [
  'gerbangStart',
  'gerbangFinis',
  'tembokUtuh',
  'tembokRetak1',
  'tembokRetak2',
  'tembokRuntuh',
  'rangkaTimer',
  'papanJarak',
  'tiangBendera',
];

/** A gate is drawn this much taller than its picture. */
export const SKALA_TINGGI_GERBANG = 1.25;
/** The start lamps, in shares of the gate's picture. */
export const LAMPU_START = { x: [0.446, 0.5, 0.554], y: 0.47 } as const;

export interface Konfeti {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Angle and spin. */
  r: number;
  vr: number;
  fase: number;
  t: number;
  umur: number;
  w: number;
  warna: string;
}

export interface GarisFinis {
  konfeti: Konfeti[];
  flash: number;
  /** When the title began, by the own clock `t`, and what it says. */
  teks: number;
  teksIsi: string;
  t: number;
  /** The last frame: the car was in the finish zone, the round was won, the finish wall's latest press. */
  lalu: { masuk: boolean; menang: boolean; tekanFinis: number };
  /** The latest contact with a wall, by the view's clock. */
  tekanT: number;
}

export interface KonteksMarka {
  g: Ctx;
  P: Proyeksi2d;
  R: { readonly W: number; readonly H: number };
  S: Pick<KeadaanRonde, 'fase' | 'faseT' | 'hasil' | 'hp' | 'hpMax' | 'jebol' | 'finishT'> & {
    aturan: Pick<AturanInti, 'tahanFinish'>;
  };
  G: Pick<RuangInti, 'batasStart' | 'D'> & { track?: Pick<Lintasan, 'finish' | 'ujung'> };
  menang: Pick<CaraMenang, 'mode' | 'hitung' | 'akhirDetik' | 'zona'> & { st: Pick<CaraMenang['st'], 'fw'> };
  garis: GarisFinis;
  waktu: number;
}

/** Canvas x lies more than `tepi` px outside the canvas. */
export const diLuar = ({ R }: KonteksMarka, x: number, tepi: number): boolean => x < -tepi || x > R.W + tepi;
