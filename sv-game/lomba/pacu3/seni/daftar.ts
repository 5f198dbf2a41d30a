import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import type { Tim } from '../../../shared/tim';
import { buatDaftarSeni, type SeniTerpasang } from '../../mesin/kanvas/daftar-seni';
import type { Ctx } from '../../mesin/kanvas/jalur';
import type { TitikJalur } from '../jalur/titik';

// The art sets and the poses that they draw. Angles are radians and `t` is seconds, unless it is said otherwise.
// Callers refill one pose record every frame, so a set must not keep it.

export interface PoseLapis {
  /** The world's scroll. */
  gx: number;
  t?: number;
  /** Rows of ripples. */
  riak?: number;
}

export interface PoseGapura {
  /** Of the front foot. */
  x: number;
  label?: 'START' | 'FINIS';
  lapis: 'belakang' | 'depan';
  t: number;
}

/** A distance marker with its text, or a buoy of a team's lane. */
export interface PoseTandaJarak {
  jenis: 'penanda' | 'pelampung';
  x: number;
  y: number;
  teks?: string;
  tim?: Tim;
  r?: number;
}

export interface PoseLambung {
  tim: Tim;
  /** The far side behind the rowers, the near side, and the foam. */
  lapis: 'dalam' | 'lambung' | 'buih';
  lentur?: number;
  t?: number;
  /** Metres a second, for the wake. */
  laju?: number;
}

export type GayaDayung = 'kayuh' | 'capek' | 'sorak' | 'runduk';

export interface PosePendayung {
  bagian: 'badan' | 'dayung';
  pose?: GayaDayung;
  /** The stroke's phase, from 0 to 1. */
  u: number;
  lv?: number;
  /** Of the shirt; without one, the team's. */
  warna?: string;
  tim?: Tim;
  emas?: boolean;
  kulit?: string;
}

// biome-ignore format: a list of names
export type NamaPosePenari =
  | 'zapin-1' | 'zapin-2' | 'zapin-lompat' | 'zapin-mundur' | 'ganda-1' | 'ganda-2' | 'putar-depan' | 'putar-belakang'
  | 'kincir-1' | 'kincir-2' | 'stop' | 'kaget' | 'runduk' | 'loncat' | 'peluk' | 'selancar' | 'tada'
  | 'hormat' | 'jempol' | 'angkat';

export interface PosePenari {
  /** "tanjak" is the loose headdress, at `x` and `y`. */
  pose?: NamaPosePenari | 'tanjak';
  x?: number;
  y?: number;
  alpha?: number;
  cermin?: boolean;
  t?: number;
  /** False bares her head. */
  tanjak?: boolean;
  /** The trophy, in the pose "angkat". */
  piala?: boolean;
}

export interface PoseBingkaiAksi {
  bingkai: string;
  alpha?: number;
}

export interface PoseUi {
  kunci: 'gendang' | 'piala' | 'medali' | 'panji' | 'bunting' | 'bingkai' | 'kepala' | 'kompang';
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  skala?: number;
  t?: number;
  /** The drum's radius, and how far it is pressed, from 0 to 1. */
  r?: number;
  tekan?: number;
  warna?: string;
  /** A medal's place, from 1 to 3. */
  peringkat?: number;
  /** Degrees. */
  putar?: number;
  /** The size of a frame's corner. */
  sudut?: number;
  tim?: Tim | 'kancil';
  tinggi?: number;
}

export type NamaSeniJalur = 'jalur-tuan' | 'jalur-saingan';
export type NamaSeniAksi = 'aksi-kawan' | 'gajah' | 'aksi-lawan' | 'buaya' | 'harimau';
export type KindSplash = `${Tim}${4 | 5}`;
export type NamaSeniSplash = `splash-${KindSplash}`;

interface PoseSeniPacu3
  extends Record<'langit' | 'bukit' | 'tepian' | 'air' | 'tebing', PoseLapis>,
    Record<NamaSeniJalur, PoseLambung>,
    Record<NamaSeniAksi, PoseBingkaiAksi>,
    Record<NamaSeniSplash, object> {
  gapura: PoseGapura;
  hias: PoseTandaJarak;
  pendayung: PosePendayung;
  penari: PosePenari;
  stiker: { kunci: string };
  ui: PoseUi;
}

export type Kotak = readonly [w: number, h: number];

/** A frame's named point from its pivot, and its size, in stage units. Null for what the set does not have. */
export interface UkuranBingkai {
  titik(bingkai: string, nama: string): Titik | null;
  kotak(bingkai: string): Kotak | null;
}

/** How a big picture is cut and shown. */
export interface PotongSplash {
  sudut: 'kiri-bawah' | 'kanan-bawah';
  /** What is shown of the picture, in its pixels. */
  kotakIsi: readonly [x0: number, y0: number, x1: number, y1: number];
  /** The sides at which the figure runs out of the picture. */
  tepiPotong: readonly ('bawah' | 'kanan')[];
  /** Its height on the stage. */
  tampil: number;
}

/** Points are measured from the middle of the bottom edge; `wajahRel` is the face's place as a share of the height. */
interface UkuranSplash extends Omit<PotongSplash, 'kotakIsi'> {
  kotak: Kotak;
  pivot: Titik;
  wajah: Titik | null;
  wajahRel: number;
}

interface UkuranSeni
  extends Record<NamaSeniJalur, { titik: TitikJalur }>,
    Record<NamaSeniAksi, UkuranBingkai & { bingkai: readonly string[]; k: number }>,
    Record<NamaSeniSplash, UkuranSplash> {
  penari: UkuranBingkai;
  stiker: { kotak: Readonly<Partial<Record<string, Kotak>>> };
}

export type NamaSeniPacu3 = keyof PoseSeniPacu3;
export type SeniPacu3<Nama extends NamaSeniPacu3> = NonNullable<SeniTerpasang<PoseSeniPacu3, UkuranSeni>[Nama]>;

/** Read it for a set's measures; only `pasangSeniPacu3` writes it. */
export const seniTerpasangPacu3: SeniTerpasang<PoseSeniPacu3, UkuranSeni> = {
  langit: null,
  bukit: null,
  tepian: null,
  air: null,
  tebing: null,
  gapura: null,
  hias: null,
  'jalur-tuan': null,
  'jalur-saingan': null,
  pendayung: null,
  penari: null,
  'aksi-kawan': null,
  gajah: null,
  'aksi-lawan': null,
  buaya: null,
  harimau: null,
  stiker: null,
  'splash-maju4': null,
  'splash-maju5': null,
  'splash-mundur4': null,
  'splash-mundur5': null,
  ui: null,
};

const daftar = buatDaftarSeni<PoseSeniPacu3, UkuranSeni>(seniTerpasangPacu3);
export const { pasang: pasangSeniPacu3, ada: adaSeniPacu3, versi: versiSeniPacu3 } = daftar;

/** Draws with a set and leaves the context as it was. False when the set is absent, declines or fails. */
export function gambarSeniPacu3<Nama extends NamaSeniPacu3>(nama: Nama, ctx: Ctx, pose: PoseSeniPacu3[Nama]): boolean {
  if (!adaSeniPacu3(nama)) return false;
  ctx.save();
  const tergambar = daftar.coba(nama, ctx, pose);
  ctx.restore();
  return tergambar;
}
