import { ambilMilik } from '../../../shared/bersih/saring';
import { AUDIO_KUALIBELANGA } from '../../../shared/kualibelanga/audio';
import {
  ketukMusikKualibelanga,
  LANGKAH_MUSIK_KUALIBELANGA,
  RESEP_SUARA_KUALIBELANGA,
} from '../../../shared/kualibelanga/resep-suara';
import {
  type BarisSuara,
  type BunyiGame,
  buatSuaraLomba,
  type MesinSuaraLomba,
  type OpsiSuaraLomba,
} from '../../mesin/suara';
import type { IntiKualibelanga } from '../inti';
import { audioAsetLomba } from '../seni/aset';

/** The sack race's sounds. A mode that uses its engine adds keys of its own. */
export const BUS_SUARA_KUALIBELANGA: Record<string, BarisSuara> = {
  kbLoncat: ['utama', 0.05],
  kbMulus: ['utama', 0.05],
  kbNgos: ['utama', 1.2],
  kbSorak: ['utama', 3],
  kbKrenyes: ['benturan', 0.12],
  kbKletak: ['benturan', 0.25],
  kbWuss: ['benturan', 0.2],
  kbTampah: ['benturan', 0.3],
  kbKomodo: ['benturan', 0.5],
  kbSret: ['benturan', 0.1],
  kbHah: ['benturan', 0.3],
  kbSoang: ['benturan', 0.4],
  kbGerobak: ['benturan', 0.4],
  kbOseng: ['benturan', 0.6],
  kbSplash1: ['splash', 0.035],
  kbSplash2: ['splash', 0.08],
  kbSplash3: ['splash', 0.15],
  kbSplash4: ['splash', 0.3],
  kbSplash5: ['splash', 0.4],
  kbJepret: ['adu', 0.4],
  kbSalip: ['akhir', 1],
  kbBel: ['akhir', 0.3],
  kbDetak: ['akhir', 0.3],
  kbCekrek: ['akhir', 1],
  kbMenang: ['akhir', 2],
  kbKalah: ['akhir', 2],
  kbSeri: ['akhir', 2],
  kbJuara: ['akhir', 4],
  kbPiala: ['akhir', 3],
  kbBeruntun: ['akhir', 1.5],
  kbPawai: ['splash', 4],
  kbPop: ['splash', 0.035],
};

// biome-ignore format: a list of short words
const SUARA_PENTING_KUALIBELANGA = new Set([
  'kbKomodo', 'kbOseng', 'kbSplash4', 'kbSplash5', 'kbJepret', 'kbSalip', 'kbBel', 'kbDetak', 'kbCekrek', 'kbMenang',
  'kbKalah', 'kbSeri', 'kbJuara', 'kbPiala',
]);

/** Files that may not play as loud as their entries say. */
const PLAFON_DB_KUALIBELANGA = { kbDetak: 0 };

const dbSuaraKualibelanga = (kunci: string): number =>
  Math.min(
    ambilMilik(AUDIO_KUALIBELANGA, kunci)?.db ?? 0,
    ambilMilik(PLAFON_DB_KUALIBELANGA, kunci) ?? Number.POSITIVE_INFINITY,
  );

/** The level of the last seconds' layer, and the second of its file at which it enters. */
const DB_LAPIS_AKHIR = -3;
const AWAL_LAPIS_AKHIR = 7.84;
/** Every sound counts as a voice for as long, whatever its length. */
const JATAH_SUARA = { lama: 0.6 };

const BUNYI_KUALIBELANGA: BunyiGame = {
  benih: 9,
  kunci: BUS_SUARA_KUALIBELANGA,
  penting: SUARA_PENTING_KUALIBELANGA,
  resep: RESEP_SUARA_KUALIBELANGA,
  berkas: AUDIO_KUALIBELANGA,
  db: dbSuaraKualibelanga,
  bernada: 'kbBel',
  jatah: () => JATAH_SUARA,
  aduLepas: 'kbJepret',
  salip: 'kbSalip',
  napas: { keadaan: 'DIAM', kunci: 'kbNgos' },
  musik: {
    utama: 'kbMusik',
    akhir: 'kbMusikAkhir',
    dbAkhir: DB_LAPIS_AKHIR,
    bar: AUDIO_KUALIBELANGA.kbMusik.bar ?? 16 * LANGKAH_MUSIK_KUALIBELANGA,
    awalAkhir: () => AWAL_LAPIS_AKHIR - (AUDIO_KUALIBELANGA.kbMusikAkhir.loop?.mulai ?? 0),
    langkah: LANGKAH_MUSIK_KUALIBELANGA,
    ketuk: ketukMusikKualibelanga,
  },
  dengung: {
    nada: (level, kini) => 70 + 18 * level + 4 * Math.sin(12 * kini),
    saring: (level) => 400 + 250 * level,
    ikutNada: 0.05,
    ikutSaring: 0.1,
  },
};

type IntiTerdengar = Pick<IntiKualibelanga, 'on'>;
export type SuaraKualibelanga = MesinSuaraLomba<IntiTerdengar>;

/** The race engine with the sack race's sounds, which also hears the hops and cheers. */
export function buatSuaraKualibelanga(opsi: Partial<OpsiSuaraLomba> = {}): SuaraKualibelanga {
  return buatSuaraLomba<IntiTerdengar>(BUNYI_KUALIBELANGA, { audio: audioAsetLomba, ...opsi }, (inti, bunyi) => {
    inti.on('mendarat', () => bunyi('kbLoncat', { kuat: 0.6 }));
    inti.on('loncat', ({ jenis, rantai }) => {
      if (jenis === 'mulus') bunyi('kbMulus', { rantai });
    });
    inti.on('sorak', () => bunyi('kbSorak'));
    inti.on('bangkit', () => bunyi('kbSorak', { kuat: 0.8 }));
  });
}
