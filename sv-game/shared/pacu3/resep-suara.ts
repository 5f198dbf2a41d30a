/*
 * Describes the race's sounds as lists of synthesized voices, so that they can be made without a
 * recording. Effects are looked up by key in one table, where some entries are written here and
 * others are taken from the shared race recipes. Music works differently: `ketukMusikPacu3` is
 * asked for one step at a time and returns just the voices that start on it, with pitches drawn
 * from a melody pattern.
 */
import { deret, KETUK, resepNapas, resepSorak, semiton, RESEP_LOMBA as UMUM } from '../lomba/resep-suara';
import type { ResepGame } from '../suara/pemutar/panggung';
import { nada, rendah, type Suara, tengah, tinggi, ulang } from '../suara/resep/suara';

// The long-boat race's synthesized sounds. A voice reads: frequency or glide, start, length, peak.

const percik = (kuat: number) => tinggi([1800, 3800], 0, 0.18, 0.18 * kuat, { Q: 0.8, serang: 0.01 });

/**
 * Entries written as functions build their voices anew on a call, so strength and pitch can differ
 * each time; those that take no argument sound the same at any strength. The keys are plain
 * strings, so the compiler does not catch a misspelt one.
 */
export const RESEP_SUARA_PACU3: Readonly<Record<string, ResepGame>> = {
  lpGendang: ({ kuat }) => [
    nada('sine', [140, 62], 0, 0.16, 0.55 * kuat),
    tengah([900, 600], 0, 0.04, 0.12 * kuat, { ...KETUK, Q: 1.5 }),
  ],
  lpPercik: ({ kuat }) => [percik(kuat)],
  // Only the splash follows `kuat`, at four fifths of its usual peak; the tone keeps a peak of
  // 0.12 and follows the pitch factor instead, so a factor of 2 glides from 1320 to 1760 Hz.
  lpSerentak: ({ kuat, nada: kali }) => [percik(0.8 * kuat), nada('triangle', [660 * kali, 880 * kali], 0, 0.12, 0.12)],
  lpKacau: () => [nada('square', [220, 140], 0, 0.18, 0.08), tengah([500, 300], 0.05, 0.2, 0.12, KETUK)],
  lpSorak: resepSorak(1.1),
  lpGong: ({ kuat }) => [
    nada('sine', [196, 190], 0, 1.4, 0.3 * kuat, { serang: 0.01 }),
    nada('sine', [294, 290], 0, 1, 0.12 * kuat, { serang: 0.01 }),
  ],
  lpCapek: resepNapas(0.1, 0.08),

  // Hits start 0.15 s apart and last 0.06 s, which leaves 0.09 s of silence between them. Odd ones
  // glide down from 1400 Hz while even ones stay at 900, so the roll alternates.
  lpKompang: () => ulang(6, (i) => tengah([i % 2 ? 1400 : 900, 900], 0.15 * i, 0.06, 0.2, { ...KETUK, Q: 2 })),
  lpCuit: () => [
    nada('sine', [2400, 3200], 0, 0.08, 0.1),
    nada('sine', [2600, 3400], 0.1, 0.08, 0.08),
    tengah([3000, 2000], 0.2, 0.2, 0.06, { ...KETUK, Q: 3 }),
  ],
  lpTelolet: () => deret('square', [349, 440, 523], 0.18, 0.16, 0.08),
  // The slow swell ends at 0.5 s and the burst waits until 0.7 s; that gap keeps the two apart.
  lpBersin: () => [
    tengah([500, 900], 0, 0.5, 0.08, { Q: 0.8, serang: 0.3 }),
    tinggi([2500, 1200], 0.7, 0.25, 0.35, { ...KETUK, Q: 0.7 }),
  ],
  lpBono: () => [
    rendah([400, 1600], 0, 1.4, 0.3, { Q: 0.7, serang: 0.3 }),
    nada('sine', [70, 50], 0, 1, 0.3, { serang: 0.2 }),
  ],
  lpBlup: () => [nada('sine', [300, 900], 0, 0.08, 0.2)],
  lpWek: () => [nada('sawtooth', [520, 440], 0, 0.1, 0.08), nada('sawtooth', [520, 430], 0.16, 0.1, 0.08)],
  lpSrak: () => [tengah([2000, 900], 0, 0.4, 0.22, { Q: 1.2, serang: 0.02 })],
  lpBuk: () => [nada('sine', [120, 50], 0, 0.18, 0.5)],
  lpAum: () => [
    nada('sawtooth', [160, 110], 0, 0.7, 0.12, { serang: 0.06 }),
    rendah([600, 300], 0, 0.7, 0.12, { Q: 0.7, serang: 0.08 }),
  ],
  lpBoing: () => [nada('sine', [200, 600], 0, 0.25, 0.2)],
  lpTok: ({ nada: kali }) => [nada('square', 900 * kali, 0, 0.04, 0.08)],
  lpWus: UMUM.wus,

  lpSplash1: UMUM.splash1,
  lpSplash2: UMUM.splash2,
  lpSplash3: UMUM.splash3,
  lpSplash4: UMUM.splash4,
  lpSplash5: UMUM.splash5,
  lpPop: UMUM.pop,

  lpLenting: UMUM.aduLepas,
  lpDetak: UMUM.detak,
  lpCekrek: UMUM.cekrek,
  lpSalip: UMUM.salip,
  lpMenang: UMUM.menang,
  lpKalah: UMUM.kalah,
  lpJuara: UMUM.juara,
  lpPiala: UMUM.piala,
  lpBeruntun: UMUM.beruntun,
  lpFinis: () => [nada('sine', 1200, 0, 0.5, 0.12)],
};

/** Seconds of one sixteenth of the groove that stands in for the recorded music. */
export const LANGKAH_MUSIK_PACU3 = 0.15;

// In semitones above 220 Hz; null is a rest.
// biome-ignore format: a bar on a line
const POLA_MELODI = [7, null, 9, null, 12, null, 9, 7, null, 4, null, 2, null, 4, null, 7];

/** What sounds on a step of the two-bar groove; `akhir` adds the hi-hat of the last seconds. */
export function ketukMusikPacu3(hitungan: number, akhir: boolean): Suara[] {
  // The groove repeats after 32 sixteenths, or 4.8 s, and its melody plays in the second bar only.
  // Step 54 becomes position 22: the extra low drum, the offbeat hit and melody entry 6, nine
  // semitones above 220 Hz, sound together.
  const posisi = hitungan % 32;
  const melodi = posisi >= 16 ? POLA_MELODI[posisi - 16] : null;
  return [
    (posisi % 8 === 0 || posisi === 22) && nada('sine', [120, 55], 0, 0.14, 0.3),
    posisi % 4 === 2 && tengah(1300, 0, 0.05, 0.1, { ...KETUK, Q: 2.5 }),
    melodi !== null && nada('triangle', semiton(220, melodi), 0, 0.22, 0.04),
    akhir && posisi % 2 === 1 && tinggi(6000, 0, 0.03, 0.06, KETUK),
  ].filter((suara) => suara !== false);
}
