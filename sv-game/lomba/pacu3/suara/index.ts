import { jepit } from '../../../shared/bersih/saring';
import { AUDIO_PACU3 } from '../../../shared/pacu3/audio';
import { ketukMusikPacu3, LANGKAH_MUSIK_PACU3, RESEP_SUARA_PACU3 } from '../../../shared/pacu3/resep-suara';
import {
  type BarisSuara,
  type BunyiGame,
  buatSuaraLomba,
  type KeadaanSuara,
  type MesinSuaraLomba,
  type OpsiSuaraLomba,
} from '../../mesin/suara';
import type { IntiPacu3 } from '../inti';
import { audioAsetLomba } from '../seni/aset';

/** The long-boat race's sounds. */
export const BUNYI_PACU3: Readonly<Record<string, BarisSuara>> = {
  lpGendang: ['utama', 0.15],
  lpPercik: ['utama', 0.08],
  lpSerentak: ['utama', 0.12],
  lpKacau: ['utama', 0.3],
  lpSorak: ['utama', 2.5],
  lpGong: ['utama', 1],
  lpCapek: ['utama', 1.2],
  lpKompang: ['benturan', 0.25],
  lpCuit: ['benturan', 0.12],
  lpTelolet: ['benturan', 0.5],
  lpBersin: ['benturan', 0.6],
  lpBono: ['benturan', 0.8],
  lpBlup: ['benturan', 0.1],
  lpWek: ['benturan', 0.25],
  lpSrak: ['benturan', 0.3],
  lpBuk: ['benturan', 0.3],
  lpAum: ['benturan', 0.8],
  lpBoing: ['benturan', 0.2],
  lpTok: ['benturan', 0.1],
  lpWus: ['benturan', 0.2],
  lpSplash1: ['splash', 0.035],
  lpSplash2: ['splash', 0.08],
  lpSplash3: ['splash', 0.15],
  lpSplash4: ['splash', 0.3],
  lpSplash5: ['splash', 0.4],
  lpPop: ['splash', 0.035],
  lpLenting: ['adu', 0.4],
  lpDetak: ['akhir', 0.3],
  lpCekrek: ['akhir', 1],
  lpSalip: ['akhir', 1],
  lpMenang: ['akhir', 2],
  lpKalah: ['akhir', 2],
  lpJuara: ['akhir', 4],
  lpPiala: ['akhir', 3],
  lpBeruntun: ['akhir', 1.5],
  lpFinis: ['akhir', 1],
};

// biome-ignore format: a list of short words
const BUNYI_PENTING_PACU3 = [
  'lpGendang', 'lpDetak', 'lpCekrek', 'lpMenang', 'lpKalah', 'lpJuara', 'lpPiala', 'lpSalip', 'lpSplash4', 'lpSplash5',
  'lpLenting', 'lpGong', 'lpFinis', 'lpBono', 'lpAum',
];
/** What the streamer paddles by: no flood of gifts may drown it. */
const BUNYI_KETUKAN_PACU3 = ['lpGendang', 'lpSerentak', 'lpKacau'];

/** Seconds for which a recipe counts as a voice, and beyond which a file never overlaps itself. */
const LAMA_RESEP = 0.6;
const BERKAS_PANJANG = 1.5;

/** Seconds of a bar; the last layer has twelve, and plays two of them at least. */
const BIRAMA = AUDIO_PACU3.lpMusik.bar ?? 16 * LANGKAH_MUSIK_PACU3;
const BIRAMA_AKHIR = 12;

/** Seconds on the wall clock until the finish: the race's last ones run in slow motion. */
function sisaNyata(lomba: KeadaanSuara | null): number {
  if (!lomba) return 10;
  const sisa = Math.max(0, lomba.sisa);
  const lambat = Math.min(sisa, lomba.A.lambatAkhir);
  return sisa - lambat + lambat / Math.max(0.1, lomba.A.skalaLambat);
}

const SUARA_PACU3: BunyiGame = {
  benih: 13,
  kunci: BUNYI_PACU3,
  penting: new Set([...BUNYI_PENTING_PACU3, ...BUNYI_KETUKAN_PACU3]),
  resep: RESEP_SUARA_PACU3,
  berkas: AUDIO_PACU3,
  db: () => 0,
  bernada: 'lpTok',
  jatah: (durasi) => ({ lama: durasi ?? LAMA_RESEP, sekunci: (durasi ?? 0) > BERKAS_PANJANG ? 1 : 2 }),
  aduLepas: 'lpLenting',
  salip: 'lpSalip',
  napas: { keadaan: 'CAPEK', kunci: 'lpCapek' },
  musik: {
    utama: 'lpMusik',
    akhir: 'lpMusikAkhir',
    dbAkhir: -3,
    bar: BIRAMA,
    // At the bar from which it ends with the race.
    awalAkhir: (nanti, lomba) =>
      BIRAMA * jepit(Math.round(BIRAMA_AKHIR - (sisaNyata(lomba) - nanti) / BIRAMA), 0, BIRAMA_AKHIR - 2),
    langkah: LANGKAH_MUSIK_PACU3,
    ketuk: ketukMusikPacu3,
  },
  dengung: {
    nada: (level) => 70 + 18 * level,
    saring: (level) => 400 + 260 * level,
    ikutNada: 0.08,
    ikutSaring: 0.12,
    getar: { laju: (level) => 4 + 1.6 * level, dalam: (level) => 3 * level },
  },
};

type IntiTerdengar = Pick<IntiPacu3, 'on'>;
export type SuaraPacu3 = MesinSuaraLomba<IntiTerdengar>;

/** The race engine with the river's sounds, which also hears the drum and the strokes. */
export function buatSuaraPacu3(opsi: Partial<OpsiSuaraLomba> = {}): SuaraPacu3 {
  return buatSuaraLomba<IntiTerdengar>(SUARA_PACU3, { audio: audioAsetLomba, ...opsi }, (inti, bunyi) => {
    inti.on('ketuk', ({ pacu }) => bunyi('lpGendang', { kuat: pacu ? 0.8 : 0.55 }));
    inti.on('serentak', ({ rantai }) => bunyi('lpSerentak', { nada: 1 + Math.min(12, rantai % 20) / 24 }));
    inti.on('kacau', () => bunyi('lpKacau'));
  });
}
