import { ambilMilik } from '../../shared/bersih/saring';
import type { EntriAudio } from '../../shared/suara/tabel-audio';
import { AUDIO_ASET } from '../../shared/tangga/audio';
import type { RESEP_SINTESIS } from './resep';

type PerCue<T> = Readonly<Record<string, T>> & Partial<Record<keyof typeof AUDIO_ASET, T>>;

/** A cue's row. The melayang version adds its rows to the table when it starts. */
export const entriCue = (cue: string) => ambilMilik<EntriAudio>(AUDIO_ASET, cue);

/** The delay with which a cue's accent falls `saat` seconds from now. */
export const tundaAksen = (cue: string, saat: number): number => saat - [entriCue(cue)?.sinkron ?? 0].flat()[0];

/** The recordings take over once these are decoded. */
export const CUE_WAJIB = ['tgPluk', 'tgBoing', 'tgWus', 'tgWus2', 'tgGong', 'tgHop', 'tgTik'];

/** Seconds between two starts of a cue. */
export const JEDA_CUE_BIASA = 0.05;
// biome-ignore format: a table
export const JEDA_CUE: PerCue<number> = {
  tgPluk: 0.07, tgMelayang: 1.2, tgPop: 0.06, tgPop2: 0.06, tgBoing: 0.09, tgJurus: 0.25, tgRoket: 0.6,
  tgPisang: 0.07, tgPisang2: 0.07, tgMonyet: 1.1, tgMeluncur: 1.6, tgSeruduk: 0.35, tgBayang: 0.25, tgNaga: 0.6,
  tgWus: 0.09, tgWus2: 0.09, tgSplashBesar: 0.4, tgSplashBesarTurun: 0.4,
  tgTembokKena: 0.3, tgTembokKena2: 0.3, tgRetak: 0.25,
  tgLangkah1: 0.12, tgLangkah2: 0.12, tgLangkah3: 0.12, tgLangkah4: 0.12, tgHop: 0.08, tgMendarat: 0.1,
  tgCombo: 0.22, tgUiPop: 0.15, tgKilau: 0.3,
};

/** These start however many others sound. */
// biome-ignore format: a list
export const CUE_PRIORITAS: readonly string[] = [
  'tgGong', 'tgGongDalam', 'tgGongTinggi', 'tgKalah', 'tgJebol', 'tgKentongan', 'tgTik', 'tgTok', 'tgDetak', 'tgAdu',
  'tgSplashBesar', 'tgSplashBesarTurun', 'tgNaga', 'tgRoket', 'tgKilau',
];

/** What sounds for a cue that is not decoded; the others stay silent. */
// biome-ignore format: a table
export const CADANGAN_CUE: PerCue<readonly [resep: keyof typeof RESEP_SINTESIS, gain?: number]> = {
  tgPluk: ['pop', 0.7], tgPop: ['pop', 0.8], tgPop2: ['pop', 0.8], tgBoing: ['boing'], tgJurus: ['rune'],
  tgRoket: ['ledak'], tgPisang: ['pop'], tgPisang2: ['pop'], tgSeruduk: ['ledak', 0.7], tgBayang: ['rune'],
  tgNaga: ['raung'], tgWus: ['whoosh', 0.6], tgWus2: ['whoosh', 0.6],
  tgSplashBesar: ['whoosh', 1.2], tgSplashBesarTurun: ['whoosh', 1.2],
  tgTembokKena: ['gesek'], tgTembokKena2: ['stempel'], tgRetak: ['gesek'], tgJebol: ['ledak', 1.2],
  tgTik: ['tik'], tgTok: ['tik'], tgDetak: ['detak'], tgGong: ['menang'], tgKalah: ['kalah'],
  tgHop: ['hop'], tgCombo: ['pop', 0.6], tgAdu: ['adu'], tgKilau: ['rune', 0.6], tgKentongan: ['whoosh'],
};
