/** What a game says of one of its sound files. The sound build makes the file to these figures. */
export interface BarisAudio<Grup extends string = string> {
  /** The group of the sound settings that sets its level. */
  grup: Grup;
  /** Seconds. */
  durasi: number;
  /** Gain at which it is played, in decibels. */
  db: number;
  /** Seconds into the file at which its accent falls; of several, the first counts. */
  sinkron?: number | readonly number[];
  /** Loop points in seconds. The file repeats `mulai` seconds of the loop on both sides of them. */
  loop?: { mulai: number; akhir: number };
  bpm?: number;
  /** Seconds of one bar of music. */
  bar?: number;
  /** Never dropped when too many sounds play at once. */
  penting?: boolean;
}

export interface EntriAudio<Grup extends string = string> extends BarisAudio<Grup> {
  /** Paths in the game's asset folder. */
  ogg: string;
  mp3: string;
  /** About how large the files are: weights of a progress bar. */
  byte: { ogg: number; mp3: number };
}

const BYTE_PER_DETIK = { ogg: 8000, mp3: 10_000 };
const BYTE_KEPALA_OGG = 3500;

/** A game's table of sound files, each at `<folder><key>.ogg` and `.mp3`. */
export function susunTabelAudio<Kunci extends string, Grup extends string>(
  folder: string,
  baris: Record<Kunci, BarisAudio<Grup>>,
): Record<Kunci, EntriAudio<Grup>> {
  const entri = Object.entries<BarisAudio<Grup>>(baris).map(([kunci, isi]) => {
    const byte = {
      ogg: Math.round(BYTE_KEPALA_OGG + isi.durasi * BYTE_PER_DETIK.ogg),
      mp3: Math.round(isi.durasi * BYTE_PER_DETIK.mp3),
    };
    return [kunci, { ogg: `${folder}${kunci}.ogg`, mp3: `${folder}${kunci}.mp3`, byte, ...isi }];
  });
  return Object.fromEntries(entri);
}
