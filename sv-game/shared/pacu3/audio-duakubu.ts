import { susunTabelAudio } from '../suara/tabel-audio';

/** The sound files that only the two-camp mode loads, with paths in `pacu3/`. */
export const AUDIO_DUAKUBU_PACU3 = susunTabelAudio('audio/', {
  lpBerang: { grup: 'benturan', durasi: 1.4, db: 0 },
  lpTapir: { grup: 'benturan', durasi: 1.9, db: 0 },
  lpPompong: { grup: 'benturan', durasi: 2.1, db: 0 },
});
