// The recorded sounds of the 2D view, for the view and for the control app's previews.
import { tabelKunci } from '../bersih/saring';
import { type BarisAudio, type EntriAudio, susunTabelAudio } from '../suara/tabel-audio';

/**
 * The type below is derived from this list, so a new group is added here and nowhere else.
 */
export const KELOMPOK_SUARA_T2 = ['musik', 'splash', 'benturan', 'mesin', 'akhir', 'penonton', 'suasana'] as const;
export type KelompokSuaraT2 = (typeof KELOMPOK_SUARA_T2)[number];

/** Paths are relative to the view's asset folder. The tunes have no MP3. */
export type IsyaratT2 = Omit<EntriAudio<KelompokSuaraT2>, 'mp3'> & { mp3?: string };

/** Tiered vehicle to the word in its two cues, `t2Aksi<word>Tiba` and `t2Aksi<word>Khas`. */
export const SUARA_AKSI_T2 = {
  ojol: 'Ojol',
  pikapSayur: 'Pikap',
  bajaj: 'Bajaj',
  busTelolet: 'Bus',
  trukTangki: 'Tanki',
  keretaKelinci: 'Kereta',
  heliDerek: 'Heli',
  barongsai: 'Barong',
  konvoiMudik: 'Konvoi',
  pesawatPenarik: 'Pesawat',
  angkotNgetem: 'Angkot',
  sapiLepas: 'Sapi',
  trukSawit: 'Sawit',
  ekskavator: 'Ekskavator',
  soundHajatan: 'Horeg',
  banjirRob: 'Rob',
  mogokBeruntun: 'Mogok',
  hujanBadai: 'Badai',
  trukMolen: 'Molen',
  ondelOndel: 'Ondel',
} as const;
/**
 * As a union of the words, it makes `LAMA_AKSI` demand a row for each: a vehicle with a new word
 * does not compile until its durations are given.
 */
export type KataAksiT2 = (typeof SUARA_AKSI_T2)[keyof typeof SUARA_AKSI_T2];

/** Scenery zone to its ambience. */
export const SUARA_ZONA_T2: Readonly<Record<string, string>> = {
  kota: 't2ZonaKota',
  kampung: 't2ZonaKampung',
  pasar: 't2ZonaPasar',
  sawah: 't2ZonaSawah',
  tambang: 't2ZonaTambang',
  rob: 't2ZonaRob',
  pantai: 't2ZonaPantai',
  malam: 't2ZonaMalam',
  kebakaran: 't2ZonaKebakaran',
  sawit: 't2ZonaSawit',
};

/** Seconds of a vehicle's arrival and of its signature. */
// biome-ignore format: a line a team and half
const LAMA_AKSI: Readonly<Record<KataAksiT2, readonly [tiba: number, khas: number]>> = {
  Ojol: [0.9, 0.75], Pikap: [1, 1.3], Bajaj: [1.3, 1], Bus: [1.5, 1.6], Tanki: [1.6, 1.6],
  Kereta: [1.6, 2], Heli: [2.2, 1.6], Barong: [1.6, 2.4], Konvoi: [2, 2], Pesawat: [2.6, 1.8],
  Angkot: [1, 1.2], Sapi: [1.2, 1.5], Sawit: [1.5, 1.5], Ekskavator: [1.7, 1.6], Horeg: [1.3, 2.2],
  Rob: [2.2, 1.8], Mogok: [1.8, 2], Badai: [2.2, 2.6], Molen: [1.9, 2], Ondel: [1.6, 2.6],
};

/** Where each tune's loop ends, in seconds, and its bars, of four beats. */
const LAGU = {
  t2MusikMenunggu: { akhir: 83.288, birama: 32 },
  t2MusikSantai1: { akhir: 64.1, birama: 28 },
  t2MusikSantai2: { akhir: 57.6773, birama: 28 },
  t2MusikTegang1: { akhir: 70.5508, birama: 40 },
  t2MusikTegang2: { akhir: 59.88, birama: 32 },
  t2MusikWar1: { akhir: 73.5117, birama: 44 },
  t2MusikWar2: { akhir: 62.2177, birama: 40 },
  t2MusikAkhir: { akhir: 56.6184, birama: 36 },
};
type KunciLagu = keyof typeof LAGU;

type Baris = [string, BarisAudio<KelompokSuaraT2>];

/**
 * Seconds of sound before a loop's start and after its end, so the loop points never lie on the
 * very edge of the recording.
 */
const TEPI_LOOP = 0.1;

/**
 * Four beats a bar times 60 seconds gives the 240. The lead before the loop is taken off, as the
 * bars fill the loop alone: `t2MusikSantai1` has 28 bars in 64.1 - 0.1 = 64 s, so 240 x 28 / 64 =
 * 105 beats a minute.
 */
export const bpmLagu = (kunci: KunciLagu): number => (240 * LAGU[kunci].birama) / (LAGU[kunci].akhir - TEPI_LOOP);

/**
 * Cues that play through once: the record maps each key to its length in seconds, and without
 * `loop` points nothing repeats.
 */
const sekali = (grup: KelompokSuaraT2, lama: Readonly<Record<string, number>>): Baris[] =>
  Object.entries(lama).map(([kunci, durasi]) => [kunci, { grup, durasi, db: 0 }]);

/**
 * `periode` is the length of the loop, not of the recording. With 4.7 the loop runs from 0.1 to
 * 4.8 and the whole lasts 4.9 s. For tunes the caller subtracts the lead from `akhir` first, so
 * that the loop ends exactly at the `akhir` in the table.
 */
const berulang = (grup: KelompokSuaraT2, kunci: string, periode: number): Baris => [
  kunci,
  { grup, durasi: periode + 2 * TEPI_LOOP, db: 0, loop: { mulai: TEPI_LOOP, akhir: TEPI_LOOP + periode } },
];

/**
 * Gathers the rows of all groups into one flat record before `susunTabelAudio` makes entries of
 * them. Keys must differ across groups too: in `Object.fromEntries` a repeated key silently
 * replaces the earlier row.
 */
function susun(): Record<string, IsyaratT2> {
  // The wider annotation is needed: with `mp3` optional in `IsyaratT2`, strict type checking
  // accepts the `delete` further down.
  const tabel: Record<string, IsyaratT2> = susunTabelAudio(
    'audio/',
    Object.fromEntries([
      ...Object.entries(LAGU).map(([kunci, { akhir }]) => berulang('musik', kunci, akhir - TEPI_LOOP)),
      ...sekali('akhir', {
        t2MomenStart: 1.6,
        t2MomenAduKuat: 2.4,
        t2MomenFinish: 2.6,
        t2MomenMenang: 3,
        t2MomenKalah: 1.9,
        t2MomenWinPlus: 2.5,
        t2MomenWinMinus: 2.2,
        t2MomenRekor: 3.7,
        t2TembokDetak: 0.4,
        t2Tembok321: 3.6,
        t2TembokBel: 1.8,
      }),
      ...Object.entries(LAMA_AKSI).flatMap(([kata, [tiba, khas]]) =>
        sekali('splash', { [`t2Aksi${kata}Tiba`]: tiba, [`t2Aksi${kata}Khas`]: khas }),
      ),
      ...sekali('splash', {
        t2HudKartu: 0.3,
        t2HudWinnaik: 1,
        t2HudMeter: 0.55,
        t2HudAngin: 0.7,
        t2HudPesawat: 2,
        t2HudHeli: 1.6,
      }),
      ...[0.35, 0.55, 0.85, 1.3, 2].flatMap((lama, i) => {
        // Pairs each duration with a size by position, so both lists need the same length and
        // order: the fourth, 1.3 s, belongs to `t2Benturan30`. Each size has two variants, `a` and
        // `b`, of equal length.
        const kunci = `t2Benturan${[1, 5, 10, 30, 100][i]}`;
        return sekali('benturan', { [`${kunci}a`]: lama, [`${kunci}b`]: lama });
      }),
      ...sekali('benturan', { t2TembokKena: 0.7, t2TembokRetak: 0.8, t2TembokRuntuh: 2.8 }),
      ...['t2MesinIdle', 't2MesinTanjak', 't2MesinKencang'].map((kunci) => berulang('mesin', kunci, 4.7)),
      ...sekali('mesin', { t2MesinGas: 0.9, t2MesinRem: 0.8, t2MesinSelip: 1, t2MesinSuspensi: 0.45 }),
      ...sekali('penonton', {
        t2PenontonSorakkecil: 1.5,
        t2PenontonSorakbesar: 3,
        t2PenontonHuuu: 2.2,
        t2PenontonTepuk: 3,
      }),
      berulang('penonton', 't2PenontonTegang', 4.7),
      ...Object.values(SUARA_ZONA_T2).map((kunci) => berulang('suasana', kunci, 7.7)),
    ]),
  );
  // Takes the keys from `LAGU`, the same source as the rows above, so each entry exists and a tune
  // added there is covered without a change here.
  for (const kunci of Object.keys(LAGU)) delete tabel[kunci].mp3;
  return tabelKunci(tabel);
}

/**
 * Built once when the module loads; all importers share this one table.
 */
export const TABEL_SUARA_2D: Readonly<Record<string, IsyaratT2>> = susun();
