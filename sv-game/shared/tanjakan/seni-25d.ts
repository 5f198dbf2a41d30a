/*
 * Builds the table of sound cues from short rows of lengths. Each call of `isyarat` turns one
 * group's rows into complete cues, with file paths, estimated sizes and loop points, and the
 * results are merged into `AUDIO` under the cue's key. A key used in two groups would keep only
 * the later cue, so keys must be unique across all of them.
 */
import { tabelKunci } from '../bersih/saring';

export interface Isyarat25 {
  /** The same sound in two formats, relative to the art folder. */
  ogg: string;
  mp3: string;
  /** About the two files' sizes; the loader weighs its progress by them. */
  byte: { ogg: number; mp3: number };
  /** Length, s. */
  durasi: number;
  /** Gain offset. */
  db: number;
  /** The mixer's bus. */
  grup: 'utama' | 'mesin' | 'benturan' | 'splash' | 'akhir' | 'musik' | 'suasana';
  /** Loop points, s. */
  loop?: { mulai: number; akhir: number };
}

/**
 * Assumed bytes for each second of sound: a cue of 2 s counts as 24,000 bytes in ogg and 32,000 in
 * mp3.
 */
const BYTE_SEDETIK = { ogg: 12_000, mp3: 16_000 };

/**
 * A bare number is the length of a cue that plays once; a pair adds the end of its loop.
 */
type BarisIsyarat = Readonly<Record<string, number | readonly [durasi: number, akhirLoop: number]>>;

/**
 * The key doubles as the file name, so renaming a cue means renaming both of its files.
 */
function isyarat(grup: Isyarat25['grup'], baris: BarisIsyarat, folder = 'audio'): [string, Isyarat25][] {
  return Object.entries(baris).map(([kunci, isi]) => {
    // For a bare number `akhir` stays undefined, and the spread below then adds no `loop` key. For
    // `tnMesin` the loop runs from 0.1 to 2.8503 s.
    const [durasi, akhir] = typeof isi === 'number' ? [isi] : isi;
    const alamat = `${folder}/${kunci}`;
    return [
      kunci,
      {
        ogg: `${alamat}.ogg`,
        mp3: `${alamat}.mp3`,
        byte: { ogg: Math.ceil(durasi * BYTE_SEDETIK.ogg), mp3: Math.ceil(durasi * BYTE_SEDETIK.mp3) },
        durasi,
        db: 0,
        grup,
        ...(akhir && { loop: { mulai: 0.1, akhir } }),
      },
    ];
  });
}

/** Sound cues of the canvas views; a tiered vehicle's `suara` is a key of it. */
export const AUDIO: Record<string, Isyarat25> = tabelKunci(
  Object.fromEntries([
    ...isyarat('splash', {
      tnAngkot: 0.32,
      tnOjol: 0.72,
      tnPeluit: 1.8,
      tnPesawat: 2.75,
      tnPikap: 0.51,
      tnPop: 0.12,
      tnSplashBesar: 1.72,
      tnSplashTurun: 2.048,
      tnTanki: 1.71,
      tnTelolet: 1.057,
      tnTik: 0.3,
      tnTok: 0.3,
      tnWus: 0.908,
      tnWus2: 1,
    }),
    ...isyarat('benturan', {
      tnBanjir: 2.6,
      tnEkskavator: 2.4,
      tnHoreg: 1.45,
      tnJebol: 3,
      tnRetak: 0.734,
      tnSawit: 2.05,
      tnSeruduk: 2,
      tnTembok: 1,
    }),
    ...isyarat('akhir', {
      tnBeruntun: 1,
      tnDetak: 0.375,
      tnFinis: 4.012,
      tnJuara: 3.66,
      tnKalah: 1.88,
      tnMenang: 2.98,
      tnPiala: 2.5,
      tnSalip: 0.82,
    }),
    ...isyarat('utama', { tnGlug: 1.02, tnMundurTerus: 2.94, tnSorak: 2.86, tnTerus: 2.22 }),
    ...isyarat('mesin', { tnMesin: [2.95, 2.8503] }),
    ...isyarat('musik', { tnMusik: [93.132, 93.0317], tnMusikAkhir: [23.433, 23.3329] }),
    ...isyarat('splash', { tnGo: 2, tnSinema: 3, tnSorot: 2 }, 'poles/audio'),
    ...isyarat(
      'benturan',
      {
        tnBajaj: 3,
        tnBarongsai: 4,
        tnHeli: 4,
        tnKereta: 3,
        tnKonvoi: 3,
        tnMogokBeruntun: 3,
        tnMolen: 4,
        tnOndel: 3,
      },
      'poles/audio',
    ),
    ...isyarat(
      'suasana',
      Object.fromEntries(
        ['Kampung', 'Sawah', 'Hutan', 'Pantai', 'Pasar', 'Kota'].map((zona) => [`tnZona${zona}`, [8, 8.1] as const]),
      ),
      'poles/t2/suara',
    ),
  ]),
);
// Every cue starts with a `db` of 0, so an exception is set after the table is built, which
// requires its entries to stay writable.
AUDIO.tnOndel.db = 0.7;
