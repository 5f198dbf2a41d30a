import type { Sprite } from '../../../runtime/kanvas/sprite/tipe';
import type { Tim } from '../../../shared/tim';
import { buatDaftarSeni, type SeniTerpasang } from '../../mesin/kanvas/daftar-seni';
import { SKALA_SAINGAN_LOMBA } from '../tetapan';

// The art sets and the poses that they draw. Angles are radians and `t` is seconds, unless it is said otherwise.
// Callers refill one pose record every frame, so a set must not keep it.

export type BentukKarung = 'tegak' | 'tinggi' | 'regang' | 'mampat' | 'gencet' | 'terbang';
export type EkspresiPelari = 'senang' | 'bangga' | 'tekad' | 'sedih' | 'ngos' | 'kaget' | 'pedas' | 'pusing';
export type TanganPelari = 'pegang' | 'angkat' | 'jempol' | 'pompa' | 'peluk' | 'buka';
export type EkspresiSaingan = 'sombong' | 'kesal' | 'kaget' | 'pamer' | 'tawa' | 'pusing';

export interface PoseKarung {
  /** The ribbon's colour. */
  pita?: string;
  tinggi?: number;
  nomor?: string;
  /** Only the sprite art bends the sack. */
  keadaan?: BentukKarung;
}

export interface PosePelari extends Omit<PoseKarung, 'tinggi'> {
  t?: number;
  ekspresi?: EkspresiPelari;
  tangan?: TanganPelari;
  pegang?: 'centong' | null;
  /** From 0 to 1: red flush, sweat, and the flutter of the headband. */
  merah?: number;
  keringat?: number;
  kibar?: number;
  /** Only the sprite art lifts the lid. */
  tutupNaik?: number;
}

export interface PoseSaingan extends Pick<PosePelari, 'pita' | 't' | 'keadaan'> {
  /** The hero's moods get the nearest face that he has. */
  ekspresi?: EkspresiSaingan | EkspresiPelari;
  /** How high the spatula is, from 0 to 1; above 0 the towel wipes; the medal sparkles. */
  angkatSutil?: number;
  lap?: number;
  kilau?: boolean;
}

interface PoseBenda {
  skala?: number;
  t?: number;
  rot?: number;
  /** Which of several copies it is. */
  i?: number;
}

export interface PoseAksiMaju extends PoseBenda {
  kunci: 'kerupuk' | 'bakiak' | 'kipas' | 'tampah';
  jangkar?: 'sol';
}

export interface PoseAksiMundur extends PoseBenda {
  kunci: 'minyak' | 'cabai' | 'gerobak' | 'oseng' | 'sutil';
  jangkar?: 'ujung';
  /** The cart's wheels, the wok's flames, the spatula's place. */
  gulir?: number;
  api?: number;
  x?: number;
  y?: number;
}

export interface PoseKomodo extends Pick<PoseBenda, 'skala' | 't'> {
  lari?: number;
  buka?: boolean;
  /** A sprite to be drawn in place of one of the rig's frames. */
  pengganti?(id: string): Sprite | null;
}

export interface PoseSoang extends Pick<PoseBenda, 'skala' | 't'> {
  patuk?: number;
  sayap?: number;
}

export interface PoseLapis {
  /** The world's scroll. */
  gx: number;
  t?: number;
  pendar?: boolean;
  baris?: 'kecil' | 'besar';
}

export interface PoseGapura {
  /** Of the front foot. */
  x: number;
  label: 'START' | 'FINIS';
  t: number;
  lapis: 'belakang' | 'depan';
  pendar?: boolean;
}

export interface PoseOrang {
  i: number;
  pose?: 'a' | 'b';
  tim?: Tim;
  warna?: string;
  skala?: number;
}

export interface PoseUi extends Omit<PoseBenda, 'i'> {
  kunci: 'piala' | 'centong' | 'medali' | 'bunting' | 'bingkai' | 'benderaTongkat' | 'lampion' | 'kepala';
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** The size of a frame's corner. */
  sudut?: number;
  warna?: string;
  /** Degrees. */
  putar?: number;
  tim?: Tim;
  tinggi?: number;
}

export type NamaSeniSplash = `splash-${Tim}${4 | 5}`;

export interface PoseSeniKualibelanga extends Record<NamaSeniSplash, object> {
  'kuali-rig': PosePelari;
  karung: PoseKarung;
  'belanga-rig': PoseSaingan;
  'aksi-maju': PoseAksiMaju;
  komodo: PoseKomodo;
  'aksi-mundur': PoseAksiMundur;
  soang: PoseSoang;
  langit: PoseLapis;
  'warung-a': PoseLapis;
  'warung-b': PoseLapis;
  'kerumunan-depan': PoseLapis;
  gapura: PoseGapura;
  kerumunan: PoseOrang;
  ui: PoseUi;
}

interface UkuranTokoh {
  skala: number;
  tinggi: number;
  /** From the anchor to the foremost point. */
  hidung: number;
}

interface UkuranSeni extends Record<NamaSeniSplash, { kotak: readonly [w: number, h: number] }> {
  /** `naikBadan` is how far a sack's state lifts the upper body, in stage units. */
  'kuali-rig': UkuranTokoh & { naikBadan(karung: BentukKarung): number };
  'belanga-rig': UkuranTokoh;
  'aksi-maju': { tinggiBakiak(lebar?: number): number };
  komodo: { pelana(skala?: number): number };
  /** Where the front foot stands when the gate's line runs through a point. */
  gapura: { kakiX(x: number, y: number): number };
  kerumunan: { bendera(orang?: number, skala?: number): number };
}

export type NamaSeniKualibelanga = keyof PoseSeniKualibelanga;
export type SeniKualibelanga<Nama extends NamaSeniKualibelanga> = NonNullable<
  SeniTerpasang<PoseSeniKualibelanga, UkuranSeni>[Nama]
>;

/** Read it for a set's measures; only `pasangSeniKualibelanga` writes it. */
export const seniTerpasangKualibelanga: SeniTerpasang<PoseSeniKualibelanga, UkuranSeni> = {
  'kuali-rig': null,
  karung: null,
  'belanga-rig': null,
  'aksi-maju': null,
  komodo: null,
  'aksi-mundur': null,
  soang: null,
  'splash-maju4': null,
  'splash-maju5': null,
  'splash-mundur4': null,
  'splash-mundur5': null,
  langit: null,
  'warung-a': null,
  'warung-b': null,
  'kerumunan-depan': null,
  gapura: null,
  kerumunan: null,
  ui: null,
};

export const {
  pasang: pasangSeniKualibelanga,
  ada: adaSeniKualibelanga,
  coba: cobaSeniKualibelanga,
  versi: versiSeniKualibelanga,
} = buatDaftarSeni<PoseSeniKualibelanga, UkuranSeni>(seniTerpasangKualibelanga);

/** How high a rider sits on the komodo. */
export const tinggiPelanaKualibelanga = (skala = 1): number =>
  seniTerpasangKualibelanga.komodo?.pelana(skala) ?? 74 * skala;

/** How far the wheeled clogs lift the sack. */
export const tinggiBakiakKualibelanga = (lebar = 130): number =>
  seniTerpasangKualibelanga['aksi-maju']?.tinggiBakiak(lebar) ?? 0;

/** From a runner's anchor to his foremost point, which is what crosses a line. */
export function jarakHidungLomba(saingan = false): number {
  const rig = seniTerpasangKualibelanga['kuali-rig'];
  return rig ? rig.hidung * (saingan ? SKALA_SAINGAN_LOMBA : 1) : 30;
}

/** How tall the hero stands in a state of his sack. */
export function tinggiPelariLomba(karung: BentukKarung): number {
  const rig = seniTerpasangKualibelanga['kuali-rig'];
  return rig ? rig.tinggi + Math.max(0, rig.naikBadan(karung)) : 231;
}
