/*
 * Builds the long-boat race's table of sound files, giving each key its group, length and level,
 * and hands the whole to `susunTabelAudio` with the `audio/` prefix. The two music tracks take
 * their group, level, tempo and bar length from one shared record and add only their own length
 * and loop points. A change of tempo therefore reaches both at once.
 */
import { susunTabelAudio } from '../suara/tabel-audio';

/**
 * The bar follows from the tempo: four beats of 60 / 124.0239 s make 1.93511 s. Both loops below
 * span whole bars, so a repeat stays on the beat: 92.9853 − 0.1 is 48 bars, and 23.3213 − 0.1 is
 * 12. Change `bpm`, `bar` and the loop points together, or the loop jumps off the beat.
 */
const MUSIK = { grup: 'musik', db: 0, bpm: 124.0239, bar: 1.93511 } as const;

/** The sound files of the long-boat race, with paths in `pacu3/`. */
export const AUDIO_PACU3 = susunTabelAudio('audio/', {
  // The streamer taps to this one, so its accent is its very start.
  lpGendang: { grup: 'utama', durasi: 0.72, db: 0, sinkron: 0 },
  lpPercik: { grup: 'utama', durasi: 0.435, db: 0 },
  lpSerentak: { grup: 'utama', durasi: 0.435, db: 0 },
  lpKacau: { grup: 'utama', durasi: 0.695, db: 0 },
  lpSorak: { grup: 'utama', durasi: 2.86, db: 0 },
  lpGong: { grup: 'utama', durasi: 4.012, db: 0 },
  lpKompang: { grup: 'benturan', durasi: 0.3, db: 0 },
  lpCuit: { grup: 'benturan', durasi: 0.69, db: 0 },
  lpTelolet: { grup: 'benturan', durasi: 1.8, db: 0 },
  lpBersin: { grup: 'benturan', durasi: 2.52, db: 0 },
  lpBono: { grup: 'benturan', durasi: 1.8, db: 0 },
  lpBlup: { grup: 'benturan', durasi: 0.435, db: 0 },
  lpWek: { grup: 'benturan', durasi: 0.535, db: 0 },
  lpSrak: { grup: 'benturan', durasi: 1.6, db: 0 },
  lpBuk: { grup: 'benturan', durasi: 0.42, db: 0 },
  lpAum: { grup: 'benturan', durasi: 1.9, db: 0 },
  lpBoing: { grup: 'benturan', durasi: 0.944, db: 0 },
  lpTok: { grup: 'benturan', durasi: 0.3, db: 0 },
  lpWus: { grup: 'benturan', durasi: 0.908, db: 0 },
  lpSplash1: { grup: 'splash', durasi: 0.13, db: 0 },
  lpSplash2: { grup: 'splash', durasi: 1, db: 0 },
  lpSplash3: { grup: 'splash', durasi: 1, db: 0 },
  lpSplash4: { grup: 'splash', durasi: 1.72, db: 0 },
  lpSplash5: { grup: 'splash', durasi: 2.048, db: 0 },
  lpPop: { grup: 'splash', durasi: 0.12, db: 0 },
  lpDetak: { grup: 'akhir', durasi: 0.375, db: 0 },
  lpCekrek: { grup: 'akhir', durasi: 0.26, db: 0 },
  lpSalip: { grup: 'akhir', durasi: 0.82, db: 0 },
  lpMenang: { grup: 'akhir', durasi: 2.98, db: 0 },
  lpKalah: { grup: 'akhir', durasi: 1.88, db: 0 },
  lpJuara: { grup: 'akhir', durasi: 3.66, db: 0 },
  lpPiala: { grup: 'akhir', durasi: 2.5, db: 0 },
  lpBeruntun: { grup: 'akhir', durasi: 1, db: 0 },
  lpFinis: { grup: 'akhir', durasi: 4.012, db: 0 },
  lpMusik: { ...MUSIK, durasi: 93.085, loop: { mulai: 0.1, akhir: 92.9853 } },
  lpMusikAkhir: { ...MUSIK, durasi: 23.421, loop: { mulai: 0.1, akhir: 23.3213 } },
});
