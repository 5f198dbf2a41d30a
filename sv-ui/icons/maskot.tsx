/*
 * Draws the mascot in a chosen pose and gives the picture paths of feature icons. The pose list
 * feeds the rest: the type comes from it, the spoken texts are keyed by it and the file names are
 * built from it. A pose arrives as plain text, so it is checked against the list before it reaches
 * a text or a path.
 */
import type { CSSProperties } from 'react';

export const POSE_MASKOT = [
  'halo',
  'rayakan',
  'bingung',
  'menunggu',
  'live',
  'koin',
  'tidur',
  'maaf',
  'ide',
  'jempol',
  'aman',
  'lari',
] as const;

export type PoseMaskot = (typeof POSE_MASKOT)[number];

/**
 * Keyed by the pose type, so a pose added to the list without a text here fails to compile.
 */
const ALT_MASKOT: Readonly<Record<PoseMaskot, string>> = {
  halo: 'Si Kuali melambai menyapa',
  rayakan: 'Si Kuali bersorak gembira',
  bingung: 'Si Kuali kebingungan',
  menunggu: 'Si Kuali menunggu sambil melihat jam',
  live: 'Si Kuali siap siaran live',
  koin: 'Si Kuali memegang koin',
  tidur: 'Si Kuali tertidur',
  maaf: 'Si Kuali meminta maaf',
  ide: 'Si Kuali punya ide',
  jempol: 'Si Kuali mengacungkan jempol',
  aman: 'Si Kuali memegang perisai',
  lari: 'Si Kuali berlari',
};

/** Largest size that the 128-pixel file still serves. */
const UKURAN_KECIL_MAKS = 64;

export interface PropsMaskot {
  pose?: string;
  /** Side in pixels. */
  size?: number;
  /** Replaces the pose's own text; the empty text marks a decoration. */
  alt?: string;
  class?: string;
  style?: CSSProperties;
  /** Load at once instead of when it scrolls into view. */
  segera?: boolean;
}

/**
 * The cast is needed because the narrow tuple type lets includes take only the listed poses.
 */
const adalahPose = (x: string): x is PoseMaskot => (POSE_MASKOT as readonly string[]).includes(x);

export function Maskot({ pose = 'halo', size = 96, alt, class: kelas, style, segera = false }: PropsMaskot) {
  const dipakai = adalahPose(pose) ? pose : 'halo';
  const kecil = `./maskot/kuali-${dipakai}-128.webp`;
  const besar = `./maskot/kuali-${dipakai}-256.webp`;
  // Size 64 takes the small file and offers the large one to 2x screens; size 65 takes the large
  // file alone.
  const pakaiBesar = size > UKURAN_KECIL_MAKS;
  return (
    <img
      className={kelas ? `maskot ${kelas}` : 'maskot'}
      src={pakaiBesar ? besar : kecil}
      srcSet={pakaiBesar ? undefined : `${kecil} 1x, ${besar} 2x`}
      width={size}
      height={size}
      alt={alt ?? ALT_MASKOT[dipakai]}
      loading={segera ? 'eager' : 'lazy'}
      decoding="async"
      draggable={false}
      style={style}
    />
  );
}

/** Line icon name of a feature to the name of its 3D picture. */
export const IKON_3D: Readonly<Record<string, string>> = {
  permainan: 'game',
  game: 'game',
  aksi: 'aksi',
  overlay: 'overlay',
  suara: 'suara',
  donasi: 'donasi',
  riwayat: 'riwayat',
  peringkat: 'peringkat',
  panduan: 'panduan',
  lainnya: 'lainnya',
  grafik: 'statistik',
  statistik: 'statistik',
  perisai: 'moderasi',
  moderasi: 'moderasi',
  pengaturan: 'pengaturan',
};

/**
 * The name "grafik" gives ./hp/ikon3d/statistik.webp; a name without its own row gives the empty
 * text.
 */
export const gambarIkon3d = (kunci: string): string =>
  Object.hasOwn(IKON_3D, kunci) ? `./hp/ikon3d/${IKON_3D[kunci]}.webp` : '';
