import type { SumberAudio } from '../../runtime/kanvas/audio';
import { ambilMilik } from '../../shared/bersih/saring';
import { JEDA_KENA_LIKE } from '../inti/luncur';
import type { NamaPeristiwa, Pendengar } from '../inti/peristiwa';
import type { DorongTangga, IntiTangga } from '../inti/tipe';
import { REDAM_DB, waktuTier } from '../tetapan';
import { tundaAksen } from './cue';
import type { OpsiSfx, Sfx } from './tipe';

const REDAM_AKHIR_DB = -16;
const REDAM_BESAR: OpsiSfx = { redam: REDAM_DB, tahan: 2.6 };
/** Seconds between two sounds of a wall that is being pushed. */
const JEDA_GESEK = 0.35;
/** Seconds into the dragon's roar at which its strike begins. */
const SAMBARAN_NAGA = 1.58;
const RAUNG_MAKS = 20;

/** By lane: the cue that starts with the gift, its accent on the hit. */
const CUE_GIFT: Readonly<Record<string, readonly [cue: string, opsi?: OpsiSfx]>> = {
  naik1: ['tgPluk'],
  naik3: ['tgJurus'],
  naik4: ['tgRoket', { redam: REDAM_DB, tahan: 2.2 }],
  turun2: ['tgSeruduk'],
};

/** What the wiring and the watcher need of the engine. */
export interface PemainCue {
  /** The recordings have taken over. */
  aktif(): boolean;
  sfx: Sfx;
  redam(db: number, tahan: number): void;
  /** One of the variants, by chance. */
  pilih(...cue: string[]): string;
  /** The audio clock. */
  kini(): number;
}

const saatKena = ({ kenaDlm, like, tier }: DorongTangga) =>
  kenaDlm > 0 ? kenaDlm : like ? JEDA_KENA_LIKE : waktuTier(tier).kena;

function bergantian(pertama: string, kedua: string) {
  let giliran = 0;
  return () => (giliran++ % 2 ? kedua : pertama);
}

/** The dragon roars while it dives, and the roar is cut to its strike when it hits. */
function buatRaungan({ sfx, kini }: PemainCue) {
  /** By the push's id. A cutscene's push hits under another id: any hit that brings no roar of its own ends those. */
  const ditahan = new Map<number, { suara: SumberAudio; sinema: boolean }>();

  function mulai(id: number, sinema: boolean, opsi: OpsiSfx) {
    const suara = sfx('tgNaga', opsi);
    if (ditahan.size > RAUNG_MAKS) ditahan.clear();
    if (suara) ditahan.set(id, { suara, sinema });
  }

  function sambar(idKena: number) {
    const punyaSendiri = ditahan.has(idKena);
    for (const [id, { suara, sinema }] of ditahan) {
      if (punyaSendiri ? id !== idKena : !sinema) continue;
      suara.gain.gain.setTargetAtTime(0, kini(), 0.05);
      suara.berhenti(kini() + 0.3);
      ditahan.delete(id);
    }
    sfx('tgNaga', { offset: SAMBARAN_NAGA, paksa: true });
  }

  return { mulai, sambar, lupakan: () => ditahan.clear() };
}

type Dengar = <N extends NamaPeristiwa>(nama: N, dengar: Pendengar<N>) => void;

function dengarDorongan(inti: IntiTangga, dengar: Dengar, pemain: PemainCue) {
  const { sfx, pilih } = pemain;
  const raung = buatRaungan(pemain);
  const jumlahArus = (lajur: string) => inti.S.arus.filter(({ akey }) => akey === lajur).length;

  const kena: Record<string, (dorong: DorongTangga) => void> = {
    naik1: () => sfx('tgMelayang', { db: -5 }),
    naik2: () => sfx('tgBoing'),
    turun1() {
      sfx(pilih('tgPisang', 'tgPisang2'));
      if (jumlahArus('turun1') <= 2) sfx('tgMeluncur', { db: -6 });
    },
    turun3: () => sfx('tgBayang'),
    turun4: ({ id }) => raung.sambar(id),
    likeNaik: () => sfx('tgUiPop', { db: -4, rendah: true }),
    likeTurun: () => sfx('tgUiPop', { db: -4, rendah: true }),
  };

  dengar('gift', (dorong) => {
    const { id, akey, sinema } = dorong;
    const [cue, opsi] = ambilMilik(CUE_GIFT, akey) ?? [];
    if (cue) sfx(cue, { ...opsi, tunda: tundaAksen(cue, saatKena(dorong)) });
    else if (akey === 'turun4' && sinema !== 'penuh') raung.mulai(id, sinema !== null, REDAM_BESAR);
  });
  dengar('sinemaMulai', ({ dur }) => pemain.redam(REDAM_DB, dur + 0.4));
  dengar('sinemaKamera', ({ id, akey }) => {
    if (akey === 'turun4') raung.mulai(id, true, { ...REDAM_BESAR, paksa: true });
    else sfx('tgKilau', { db: -2 });
  });
  dengar('kena', (dorong) => ambilMilik(kena, dorong.akey)?.(dorong));
  dengar('arusSelesai', (selesai) => {
    if (selesai.some(({ akey }) => akey === 'naik1') && !jumlahArus('naik1')) sfx(pilih('tgPop', 'tgPop2'));
  });
  dengar('reset', raung.lupakan);
}

function dengarRonde(inti: IntiTangga, dengar: Dengar, { sfx, kini }: PemainCue) {
  const cueTembok = bergantian('tgTembokKena', 'tgTembokKena2');
  const cueHitung = bergantian('tgTok', 'tgTik');
  let gesekLalu = Number.NEGATIVE_INFINITY;

  dengar('aduMulai', () => sfx('tgAdu'));
  dengar('aduLepas', (unggul) => {
    sfx('tgKilau', { db: unggul === 'seri' ? -4 : 0 });
    if (unggul !== 'seri') sfx(unggul === 'naik' ? 'tgWus' : 'tgWus2');
  });
  dengar('gesek', () => {
    if (kini() - gesekLalu < JEDA_GESEK) return;
    gesekLalu = kini();
    sfx(cueTembok(), { db: -3 });
  });
  dengar('jebol', () => sfx('tgJebol', REDAM_BESAR));
  dengar('lompat', ({ puncak }) => {
    if (!puncak) sfx('tgHop', { db: -2 });
  });
  dengar('mendarat', () => sfx('tgMendarat', { db: -3 }));
  dengar('hitungMulai', () => sfx('tgTik'));
  dengar('hitung', (angka) => sfx(angka <= inti.S.A.lambatAkhir ? 'tgDetak' : cueHitung()));
  dengar('batal', () => sfx('tgTembokKena2'));
  dengar('menang', () => sfx('tgGong', { redam: REDAM_AKHIR_DB, tahan: 3.6 }));
  dengar('kalah', () => sfx('tgKalah', { redam: REDAM_AKHIR_DB, tahan: 2.6 }));
  dengar('rondeBaru', () => sfx('tgKentongan'));
  dengar('ke', () => sfx('tgWus', { db: -6 }));
}

/** Gives the core's events their recorded cues, from the moment that those have taken over. */
export function pasangCuePeristiwa(inti: IntiTangga, pemain: PemainCue) {
  const dengar: Dengar = (nama, bunyikan) => {
    inti.on(nama, (...isi) => {
      if (pemain.aktif()) bunyikan(...isi);
    });
  };
  dengarDorongan(inti, dengar, pemain);
  dengarRonde(inti, dengar, pemain);
}
