import { susunTabelAudio } from '../suara/tabel-audio';

/** The sound files that only the two-camp mode loads, with paths in `kualibelanga/`. */
export const AUDIO_DUAKUBU_KUALIBELANGA = susunTabelAudio('audio/', {
  kbDkHah: { grup: 'benturan', durasi: 1.1, db: 0 },
  kbDkBakiak: { grup: 'benturan', durasi: 1.3, db: 0 },
  kbDkKipas: { grup: 'benturan', durasi: 1.4, db: 0 },
  kbDkSembur: { grup: 'benturan', durasi: 1.2, db: 0 },
  kbDkPop: { grup: 'adu', durasi: 0.5, db: 0 },
  kbDkBel: { grup: 'benturan', durasi: 1.7, db: 0 },
  kbDkDengkur: { grup: 'benturan', durasi: 2.4, db: 0 },
  kbDkKapal: { grup: 'benturan', durasi: 2.6, db: 0 },
  kbDkKerupuk: { grup: 'benturan', durasi: 1.7, db: 0 },
});
