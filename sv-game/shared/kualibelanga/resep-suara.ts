/*
 * Describes the race's sounds as lists of voices and plays nothing itself. The table gives each
 * sound name a recipe, which may scale with the strength, chain length or pitch it is handed;
 * several are the shared race recipes, used as they are or with voices added. The groove works
 * apart from the table: it is asked for one step at a time and returns the voices that begin on
 * that step.
 */
import { deret, KETUK, resepNapas, resepSorak, semiton, RESEP_LOMBA as UMUM } from '../lomba/resep-suara';
import type { ResepGame } from '../suara/pemutar/panggung';
import { nada, rendah, type Suara, tengah, tinggi, ulang } from '../suara/resep/suara';

// The sack race's synthesized sounds. A voice reads: frequency or glide, start, length, peak.

export const RESEP_SUARA_KUALIBELANGA: Readonly<Record<string, ResepGame>> = {
  kbLoncat: ({ kuat }) => [nada('sine', [130, 55], 0, 0.12, 0.5 * kuat), rendah(600, 0, 0.06, 0.15 * kuat, KETUK)],
  // Each hop of a chain lifts the tone a semitone, up to an octave: a chain of 3 gives about 1047
  // Hz, and from 12 on it stays at 1760 Hz. The second voice sounds an octave above.
  kbMulus: ({ rantai }) => {
    const f = semiton(880, Math.min(12, rantai));
    return [nada('sine', f, 0, 0.18, 0.22), nada('triangle', 2 * f, 0, 0.1, 0.06)];
  },
  kbNgos: resepNapas(0.12, 0.1),
  kbSorak: resepSorak(1.2),

  // Every burst draws its own pitch, so the crackle varies from one play to the next.
  kbKrenyes: (_, acak) => ulang(4, (i) => tinggi(3000 + 2000 * acak(), 0.03 * i, 0.03, 0.25, KETUK)),
  kbKletak: () => ulang(4, (i) => nada('square', [i % 2 ? 660 : 520, 300], 0.06 * i, 0.03, 0.06)),
  kbWuss: UMUM.wus,
  kbTampah: () => [tengah([300, 3200], 0, 0.5, 0.3, { Q: 1.4, serang: 0.12 })],
  kbKomodo: () => [
    nada('sine', [90, 45], 0, 0.25, 0.6),
    nada('sawtooth', [180, 120], 0.12, 0.5, 0.12, { serang: 0.05 }),
    tengah([600, 300], 0.1, 0.5, 0.2, { ...KETUK, Q: 2 }),
  ],
  kbSret: () => [nada('sine', [900, 200], 0, 0.22, 0.2), tinggi(2000, 0, 0.2, 0.12, KETUK)],
  kbHah: () => [
    ...ulang(2, (i) => tengah([1400, 1100], 0.2 * i, 0.12, 0.25, { ...KETUK, Q: 3 })),
    nada('sine', [1800, 2100], 0.1, 0.5, 0.06, { serang: 0.05 }),
  ],
  kbSoang: () => [nada('square', [420, 360], 0, 0.16, 0.12), nada('square', [440, 370], 0.22, 0.18, 0.12)],
  // The remainder makes the start pitch climb 160, 190, 220 Hz and then begin again, under one
  // long ringing tone.
  kbGerobak: () => [
    ...ulang(6, (i) => nada('square', [160 + 30 * (i % 3), 120], 0.07 * i, 0.04, 0.08)),
    nada('triangle', 1250, 0.05, 0.6, 0.12),
  ],
  // The two triangle tones lie a fifth apart, 620 to 930 Hz, and ring like one struck pan.
  kbOseng: () => [
    tinggi([4000, 3000], 0, 1.4, 0.18, { Q: 0.7, serang: 0.05 }),
    nada('triangle', [620, 600], 0.05, 0.8, 0.22),
    nada('triangle', [930, 900], 0.05, 0.6, 0.12),
    tengah([300, 2600], 0.25, 0.5, 0.25, { Q: 1.2, serang: 0.1 }),
  ],

  kbSplash1: UMUM.splash1,
  kbSplash2: UMUM.splash2,
  kbSplash3: UMUM.splash3,
  kbSplash4: UMUM.splash4,
  kbSplash5: () => [...UMUM.splash5(), nada('sawtooth', [220, 440], 0, 0.4, 0.06)],
  // The three pops take 0.44 s in all, so they are over before the swell begins at 0.5 s.
  kbPawai: () => [
    ...ulang(3, (i) => nada('sine', [900, 700], 0.18 * i, 0.08, 0.3)),
    tengah([900, 1300], 0.5, 1.5, 0.08, { Q: 0.7, serang: 0.2 }),
  ],
  kbPop: UMUM.pop,

  kbJepret: UMUM.aduLepas,
  kbSalip: UMUM.salip,
  // The pitch argument is renamed because its own name would hide the voice builder nada, which
  // the body calls.
  kbBel: ({ kuat, nada: tinggiNada }) => [
    nada('sine', 2000 * tinggiNada, 0, 0.4, 0.14 * kuat),
    nada('sine', 2600 * tinggiNada, 0.06, 0.3, 0.08 * kuat),
  ],
  kbDetak: UMUM.detak,
  kbCekrek: UMUM.cekrek,
  kbMenang: () => [...UMUM.menang(), ...ulang(2, (i) => nada('sine', [120, 60], 0.48 * i, 0.2, 0.4))],
  kbKalah: UMUM.kalah,
  kbSeri: () => deret('triangle', [660, 660], 0.35, 0.3, 0.14),
  kbJuara: () => [...UMUM.juara(), tengah([900, 1400], 0.4, 2.2, 0.1, { Q: 0.7, serang: 0.3 })],
  kbPiala: UMUM.piala,
  kbBeruntun: UMUM.beruntun,
};

/** Seconds of one sixteenth of the groove that stands in for the recorded music. */
export const LANGKAH_MUSIK_KUALIBELANGA = 60 / 124 / 4;

// A bar each, in semitones above 55 and 220 Hz; null is a rest.
// biome-ignore format: a bar on a line
const POLA_BAS_KUALIBELANGA = [0, null, null, 7, null, null, 0, null, 5, null, null, 7, null, 0, null, null];
// biome-ignore format: a bar on a line
const POLA_MELODI_KUALIBELANGA = [12, null, 14, null, 16, null, 19, 16, null, 14, null, 12, null, 9, null, 12];

/** What sounds on a step of the two-bar groove; `akhir` adds the ticks and the riser of the last seconds. */
export function ketukMusikKualibelanga(hitungan: number, akhir: boolean): Suara[] {
  // Expects a whole count from 0 up; a negative one would give a negative index and read undefined
  // from the patterns.
  const posisi = hitungan % 32;
  const bas = POLA_BAS_KUALIBELANGA[posisi % 16];
  // The bass repeats in each bar, while the melody rests through the first and enters with the
  // second.
  const melodi = posisi >= 16 ? POLA_MELODI_KUALIBELANGA[posisi % 16] : null;
  // Climbs with the position: at 12 it glides from 6 to 7 semitones above 110 Hz, and it starts
  // over with the next two bars.
  const naik = [semiton(110, posisi / 2), semiton(110, posisi / 2 + 1)] as const;
  // Notes are tested against null because 0 is a real note, the root. Step 22 shows it: the extra
  // kick, the click, bass 0 at 55 Hz and melody 19 at about 659 Hz. Entries whose condition fails
  // are false, and the filter takes them out.
  return [
    (posisi % 8 === 0 || posisi === 22) && nada('sine', [120, 50], 0, 0.14, 0.45),
    posisi % 4 === 2 && tengah(1800, 0, 0.05, 0.12, { ...KETUK, Q: 3 }),
    posisi % 2 === 1 && tinggi(7000, 0, 0.02, 0.05, KETUK),
    bas !== null && nada('triangle', semiton(55, bas), 0, 0.2, 0.18),
    melodi !== null && nada('sine', semiton(220, melodi), 0, 0.25, 0.05),
    akhir && tengah(2500, 0, 0.04, 0.08, { ...KETUK, Q: 2 }),
    akhir && posisi % 4 === 0 && nada('sawtooth', naik, 0, 0.12, 0.03),
  ].filter((suara) => suara !== false);
}
