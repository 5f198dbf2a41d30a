/*
 * Describes the one-shot sounds as data: each table entry joins playback limits with a function
 * that builds the voices. A play calls that function with its options and hands the resulting list
 * to the scheduler, which adds each voice's offset to the start time. Nothing here touches the
 * audio context, so a score can be built without one. Pieces used by several recipes, and the two
 * scores that grow with a level, are functions above the table.
 */
import { jepit } from '../../bersih/saring';
import type { KategoriSuara, OpsiResep } from '../katalog';
import { ketukMusik, PERIODE_KETUK } from './irama';
import { nada, rendah, type Suara, tengah, tinggi, ulang } from './suara';

/**
 * The scheduling in `resepBunyi` reads only `isi`. Changing the other fields alters how a sound is
 * counted, ranked and spaced, not the voices it consists of.
 */
export interface ResepBunyi {
  /** Also that of its catalogue entry. */
  bus: KategoriSuara;
  /** Seconds that it counts as a sounding voice. */
  lama: number;
  /** 2 is played however much sounds already. */
  prioritas: 0 | 1 | 2;
  /** The least time in seconds between two starts. */
  jeda: number;
  /**
   * Builds a new score on each call, so options and random offsets take effect per play. Options
   * may be missing, as in a call with an empty object, so a recipe must cope with undefined
   * values.
   */
  isi(opsi: OpsiResep): Suara[];
}

/**
 * Takes its arguments by position, so two numbers in the wrong order can still compile: the length
 * comes first, then the priority, then the least gap.
 */
const resep = (
  bus: KategoriSuara,
  lama: number,
  prioritas: 0 | 1 | 2,
  jeda: number,
  isi: (opsi: OpsiResep) => Suara[],
): ResepBunyi => ({ bus, lama, prioritas, jeda, isi });

/**
 * A random offset in seconds, from 0 up to but not including `maks`. It looks up Math.random at
 * each call, so a seeded replacement makes the scores repeatable.
 */
const acak = (maks: number) => Math.random() * maks;

// Pieces that several recipes share.
const ledakan = (pada: number, tambah = 0) => [
  rendah([700, 90], pada, 1.1 + 0.8 * tambah, 0.85, { serang: 0.01 }),
  nada('sine', [60, 28], pada, 1.2 + 0.6 * tambah, 0.7),
];
/**
 * Noise whose band sweeps up from 250 to 3200 Hz. In `tnt` the blast comes at 1.02 s, before this
 * 1.2 s sweep has ended, so no gap is heard between them.
 */
const luncuran = () => tengah([250, 3200], 0, 1.2, 0.5, { Q: 1.2, serang: 0.08 });
/**
 * Three noise bands start 0.05 s apart at 900, 1400 and 1900 Hz and drift to 1200, 1600 and 2000
 * Hz. The stagger and the slow attack blur them into one murmur. The last band ends 0.1 s after
 * `pada + lama`.
 */
const riuh = (pada: number, lama: number) =>
  ulang(3, (k) => tengah([900 + 500 * k, 1200 + 400 * k], pada + 0.05 * k, lama, 0.22, { Q: 0.7, serang: 0.25 }));
/**
 * The countdown beep, shared so that a single count in `hitung` sounds the same as the three in
 * `mulai`.
 */
const aba = (pada: number) => nada('sine', 660, pada, 0.12, 0.35);
/**
 * The start signal: a steady tone with a rising rush of noise under it. `gas` plays it at once,
 * `mulai` at 1.8 s, which is one 0.6 s step after its third beep.
 */
const pluit = (pada: number) => [
  nada('square', 990, pada, 0.45, 0.2, { lp: 3000 }),
  tengah([800, 2400], pada, 0.6, 0.25),
];

/**
 * A crash that grows with its level `T`, from 1 to 5. Higher levels keep the voices of the lower
 * ones and add to them, while the two basic voices get longer, louder and brighter. From T 1 to T
 * 5 the thump goes from 0.28 s at peak 0.68 to 0.52 s at peak 1.
 */
function benturan(opsi: OpsiResep): Suara[] {
  // A missing level, 0 and text that is no number all become 1 before the limits apply. Without
  // that step NaN could reach the audio parameters, which reject it.
  const T = jepit(Number(opsi.T ?? 1) || 1, 1, 5);
  const isi = [
    nada('sine', [110 + 10 * T, 38], 0, 0.22 + 0.06 * T, 0.6 + 0.08 * T),
    rendah([900 + 500 * T, 300], 0, 0.12 + 0.07 * T, 0.5 + 0.06 * T),
  ];
  // Short high ticks like flying splinters, two more than the level: T 2 gives four, at 0.02,
  // 0.055, 0.09 and 0.125 s.
  if (T >= 2) isi.push(...ulang(T + 2, (k) => tinggi([3500, 3000], 0.02 + 0.035 * k, 0.05, 0.18)));
  if (T >= 3) {
    // The two square tones, near 330 and 487 Hz, stand in no simple ratio, so together they ring
    // like struck metal instead of forming a chord.
    isi.push(nada('square', [330, 300], 0, 0.18, 0.12, { lp: 2500 }));
    isi.push(nada('square', [487, 450], 0.01, 0.16, 0.1, { lp: 2500 }));
  }
  // The added size is 0 at T 4 and 1 at T 5, so the noise of the blast lasts 1.1 s or 1.9 s.
  if (T >= 4) isi.push(...ledakan(0.02, T - 4));
  // A slow rumble swells under the blast and lasts until 2.7 s, after the blast has died at about
  // 1.9 s.
  if (T >= 5) isi.push(rendah([220, 60], 0.3, 2.4, 0.4, { serang: 0.3 }));
  return isi;
}

/**
 * An engine-like rumble whose level `lv`, from 0 to 5, raises pitch, brightness and loudness
 * together. Level 3 gives a base of 50 * 1.36 = 68 Hz, a low-pass at 840 Hz and a peak of 0.27 for
 * each hum.
 */
function gemuruh(opsi: OpsiResep): Suara[] {
  // Unlike in `benturan`, 0 is a level of its own here. Only a missing level becomes 3; text that
  // is no number becomes 0.
  const L = jepit(Number(opsi.lv ?? 3) || 0, 0, 5);
  const f = 50 * (1 + 0.12 * L);
  // One hum at `kali` times the base, gliding up by a twentieth of the base over its length: at
  // level 3 the first goes from 68 to 71.4 Hz. The slow attack lets it swell in without a click.
  const dengung = (kali: number, detune: number) =>
    nada('sawtooth', [kali * f, (kali + 0.05) * f], 0, 2.6, 0.12 + 0.05 * L, {
      lp: 180 + 220 * L,
      serang: 0.6,
      detune,
    });
  // The factor 1.01 and the opposite detuning set the two hums about 33 cents apart. At 68 Hz they
  // beat against each other a little more than once a second, which keeps the drone moving.
  return [
    dengung(1, -8),
    dengung(1.01, 8),
    rendah([160 + 120 * L, 140 + 100 * L], 0, 2.6, 0.12 + 0.06 * L, { serang: 0.6 }),
  ];
}

/** The one-shot sounds, each a short score that needs no sample file. */
export const PROFIL_BUNYI: Readonly<Record<string, ResepBunyi>> = {
  benturan: resep('benturan', 0.6, 1, 0.07, benturan),
  gokart: resep('splash', 0.4, 0, 0.2, () => [
    tengah([400, 2400], 0, 0.35, 0.4, { Q: 2 }),
    nada('square', 880, 0.12, 0.07, 0.12, { lp: 3000 }),
    nada('square', 880, 0.24, 0.07, 0.12, { lp: 3000 }),
  ]),
  polisi: resep('splash', 0.9, 0, 0.35, () => [
    ...ulang(3, (k) => nada('square', [760, 1250], 0.28 * k, 0.27, 0.07, { lp: 2600, serang: 0.02 })),
    tengah([400, 2400], 0, 0.35, 0.25, { Q: 2 }),
  ]),
  ambulans: resep('splash', 1.3, 0, 0.4, () => [
    nada('triangle', [650, 1000], 0, 0.6, 0.12, { serang: 0.05 }),
    nada('triangle', [1000, 650], 0.6, 0.6, 0.12, { serang: 0.05 }),
    nada('sawtooth', [70, 64], 0, 0.6, 0.2, { lp: 320, serang: 0.05 }),
  ]),
  damkar: resep('splash', 1.4, 1, 0.4, () => [
    nada('sawtooth', 110, 0, 0.45, 0.18, { lp: 900 }),
    nada('sawtooth', 147, 0, 0.45, 0.14, { lp: 900 }),
    nada('triangle', [500, 1100], 0.4, 0.9, 0.12, { serang: 0.1 }),
    nada('sine', [95, 35], 0.3, 0.35, 0.7),
  ]),
  truk: resep('splash', 0.7, 0, 0.2, () => [
    nada('sawtooth', [70, 64], 0, 0.7, 0.35, { lp: 320, serang: 0.05 }),
    nada('sawtooth', 165, 0.1, 0.55, 0.14, { lp: 1600 }),
    nada('sawtooth', 208, 0.1, 0.55, 0.12, { lp: 1600 }),
    rendah([400, 200], 0, 0.6, 0.15, { serang: 0.05 }),
  ]),
  buldoser: resep('splash', 0.6, 1, 0.2, () => [
    tengah([600, 2500], 0, 0.25, 0.3, { Q: 1.5 }),
    nada('sine', [95, 35], 0.22, 0.35, 0.9),
    rendah([1200, 200], 0.22, 0.3, 0.5),
    nada('triangle', [260, 250], 0.25, 0.25, 0.18),
  ]),
  roket: resep('splash', 1.3, 1, 0.3, () => [luncuran(), tinggi([4000, 6000], 0, 1.3, 0.25, { serang: 0.05 })]),
  tnt: resep('splash', 2.2, 1, 0.3, () => [
    luncuran(),
    ...ulang(6, (k) => tinggi(5000, 0.06 * k, 0.04, 0.15)),
    ...ledakan(1.02),
  ]),
  jet: resep('splash', 2.8, 2, 0.5, () => [
    tengah([2600, 380], 0, 2.6, 0.7, { Q: 1.4, serang: 0.9 }),
    nada('sawtooth', [1200, 300], 0, 2.6, 0.06, { lp: 4000, serang: 0.9 }),
    rendah([180, 60], 0.5, 2.4, 0.5, { serang: 0.6 }),
    ...[523, 659, 784, 1046].map((f, k) => nada('square', f, 1.1 + 0.11 * k, 0.22, 0.09, { lp: 3500 })),
  ]),
  naikLv: resep('adu', 1.1, 2, 0.3, () => [
    nada('sawtooth', [180, 900], 0, 0.55, 0.18, { lp: 3000, serang: 0.4 }),
    tengah([500, 4000], 0, 0.55, 0.25, { Q: 2, serang: 0.4 }),
    nada('sine', [120, 40], 0.55, 0.3, 0.7),
    rendah([1600, 300], 0.55, 0.26, 0.5),
  ]),
  momen: resep('adu', 1.8, 2, 1, () => [
    tengah([300, 3000], 0, 0.9, 0.35, { Q: 1.5, serang: 0.85 }),
    nada('sine', [70, 30], 0.9, 1, 1),
    rendah([2000, 150], 0.9, 0.8, 0.6),
    ...[262, 330, 392].map((f) => nada('sawtooth', f, 0.9, 0.8, 0.12, { lp: 2400, serang: 0.02 })),
  ]),
  detik: resep('adu', 0.1, 2, 0.3, ({ akhir }) => [nada('sine', akhir ? 1320 : 990, 0, 0.08, 0.35)]),
  bel: resep('adu', 0.5, 2, 0.5, () => [nada('square', [220, 200], 0, 0.45, 0.25, { lp: 1600 })]),
  pemenang: resep('adu', 1.6, 2, 1, ({ bonus }) => [
    ...[523, 659, 784, 1046, 784, 1046].map((f, k) =>
      nada('square', f, 0.1 * k, k === 5 ? 0.5 : 0.12, 0.13, { lp: 3800 }),
    ),
    ...(bonus ? [nada('sine', 1568, 0.75, 0.08, 0.25), nada('sine', 2093, 0.83, 0.25, 0.25)] : []),
  ]),
  sorak: resep('akhir', 2.6, 1, 1, ({ pendek }) => [
    ...riuh(0, pendek ? 1.4 : 2.6),
    ...ulang(10, (k) => tinggi(2500, 0.1 + 0.12 * k + acak(0.05), 0.03, 0.2)),
  ]),
  menang: resep('akhir', 3.2, 2, 2, () => [
    ...[392, 523, 659, 784].map((f, k) => nada('square', f, 0.14 * k, 0.16, 0.13, { lp: 3600 })),
    ...[523, 659, 784].map((f) => nada('sawtooth', f, 0.6, 0.9, 0.08, { lp: 3000, serang: 0.02 })),
    ...riuh(0.5, 2.6),
  ]),
  jebol: resep('akhir', 2.6, 2, 2, () => [
    rendah([900, 80], 0, 1.6, 0.8, { serang: 0.01 }),
    nada('sine', [70, 28], 0, 1, 0.9),
    ...ulang(9, (k) => tengah([1400, 900], 0.25 + 0.09 * k + acak(0.05), 0.06, 0.3, { Q: 3 })),
    ...ulang(4, (k) => {
      // Five notes for four slides: slide `k` reads `k + 1` too, so the list must stay one longer
      // than the count.
      const f = [330, 311, 294, 277, 196];
      // Each slide begins on the note where the one before ended. They start 0.32 s apart and last
      // 0.3 s, which leaves a short break; the last falls from 277 to 196 Hz and is held for 0.8
      // s.
      return nada('sawtooth', [f[k], f[k + 1]], 1.2 + 0.32 * k, k === 3 ? 0.8 : 0.3, 0.12, { lp: 1200, serang: 0.04 });
    }),
  ]),
  hitung: resep('akhir', 0.15, 2, 0.3, () => [aba(0)]),
  gas: resep('akhir', 0.6, 2, 0.5, () => pluit(0)),
  mulai: resep('akhir', 2.5, 2, 1, () => [...ulang(3, (k) => aba(0.6 * k)), ...pluit(1.8)]),
  mesin: resep('mesin', 3, 2, 0.5, () => [
    nada('sawtooth', 42, 0, 2.9, 0.5, {
      lp: 520,
      serang: 0.2,
      tahan: 2.1,
      luncur: [
        [95, 1.6],
        [70, 2.6],
      ],
    }),
  ]),
  ban: resep('mesin', 1.7, 2, 0.5, () => [tengah([900, 500], 0, 1.6, 0.35, { Q: 0.8, serang: 0.15, tahan: 0.9 })]),
  gemuruh: resep('adu', 2.7, 2, 0.5, gemuruh),
  musik: resep('musik', 8.5, 2, 1, ({ lv }) =>
    Array.from({ length: 16 }, (_, k) =>
      ketukMusik(k, Number(lv ?? 1)).map((suara) => ({ ...suara, pada: suara.pada + k * PERIODE_KETUK })),
    ).flat(),
  ),
  karung: resep('benturan', 0.4, 0, 0.12, () => [
    nada('sine', [120, 45], 0, 0.22, 0.55),
    rendah([1400, 300], 0, 0.25, 0.35),
  ]),
  palu: resep('benturan', 0.9, 0, 0.3, () => [
    ...ulang(3, (k) => nada('square', [820, 700], 0.24 * k, 0.06, 0.14, { lp: 3000 })),
    ...ulang(3, (k) => tengah([2400, 2000], 0.24 * k, 0.05, 0.25, { Q: 2 })),
  ]),
  pompa: resep('splash', 2.4, 1, 0.5, () => [
    nada('sawtooth', [62, 58], 0, 2.2, 0.28, { lp: 300, serang: 0.15 }),
    tengah([900, 1600], 0.3, 2, 0.35, { Q: 0.8, serang: 0.3 }),
  ]),
  heli: resep('splash', 2.6, 1, 0.6, () => [
    ...ulang(30, (k) => rendah([500, 200], 0.085 * k, 0.06, 0.08 + 0.32 * Math.sin((Math.PI * k) / 30))),
    nada('sawtooth', [180, 200], 0, 2.5, 0.05, { lp: 900, serang: 0.6 }),
  ]),
  klakson: resep('splash', 2.2, 2, 1, () => [
    nada('sawtooth', [98, 96], 0, 1.6, 0.22, { lp: 600, serang: 0.08 }),
    nada('sawtooth', [123, 121], 0, 1.6, 0.18, { lp: 600, serang: 0.08 }),
  ]),
  hujanSuara: resep('splash', 1.8, 0, 0.4, ({ deras }) => [
    tinggi([3000, 2400], 0, deras ? 1.7 : 1.2, deras ? 0.4 : 0.22, { serang: 0.25, tahan: 0.6 }),
    ...ulang(deras ? 14 : 6, () => tengah(2600, acak(1.2), 0.03, 0.12, { Q: 4 })),
  ]),
  guntur: resep('benturan', 2.6, 2, 0.6, () => [
    tinggi([2500, 1500], 0, 0.15, 0.6),
    rendah([600, 60], 0.08, 2.4, 0.9, { serang: 0.05 }),
    nada('sine', [55, 30], 0.1, 1.6, 0.6),
  ]),
  ombak: resep('splash', 2.4, 1, 0.4, ({ besar }) => {
    // As a number, the size option can scale lengths and peaks in the same formulas for both
    // waves.
    const B = besar ? 1 : 0;
    // The moment the wave breaks, 0.9 s or 1.5 s. The crash and the deep thump both start then,
    // while the swell, 1.2 s or 2.2 s long, is still fading, so the parts run into each other.
    const pecah = 0.9 + 0.6 * B;
    return [
      tengah([300, 1800], 0, 1.2 + B, 0.4 + 0.3 * B, { Q: 0.7, serang: 0.6 }),
      rendah([1600, 120], pecah, 1.2 + B, 0.7 + 0.2 * B, { serang: 0.02 }),
      nada('sine', [70, 30], pecah, 0.8 + B, 0.6 + 0.3 * B),
    ];
  }),
  ciprat: resep('splash', 0.6, 0, 0.1, () => [tengah([1800, 700], 0, 0.45, 0.35, { Q: 0.9 })]),
  gendang: resep('musik', 0.35, 2, 0.05, ({ aksen }) =>
    aksen
      ? [nada('sine', [120, 52], 0, 0.32, 0.75), rendah([900, 300], 0, 0.06, 0.35)]
      : [nada('sine', [210, 120], 0, 0.14, 0.42), tengah([2200, 1600], 0, 0.04, 0.28, { Q: 1.5 })],
  ),
  pas: resep('adu', 0.2, 1, 0.04, ({ sempurna }) => [
    nada('triangle', sempurna ? [1320, 1760] : [990, 1180], 0, 0.12, 0.16),
  ]),
  meleset: resep('adu', 0.25, 1, 0.08, () => [nada('square', [180, 120], 0, 0.16, 0.1, { lp: 900 })]),
  kilau: resep('splash', 0.9, 0, 0.25, () =>
    [1568, 2093, 2637, 3136].map((f, k) => nada('sine', f, 0.06 * k, 0.35, 0.1)),
  ),
  pesut: resep('splash', 0.8, 0, 0.3, () => ulang(2, (k) => nada('sine', [1300, 2600], 0.22 * k, 0.16, 0.12))),
  cicit: resep('benturan', 0.6, 0, 0.25, () => [
    nada('triangle', [820, 1250], 0, 0.12, 0.18),
    nada('triangle', [1250, 760], 0.12, 0.2, 0.16),
  ]),
  pusar: resep('splash', 2.2, 1, 0.5, () => [
    tengah([300, 1500], 0, 2, 0.4, { Q: 2, serang: 0.4 }),
    nada('sine', [90, 140], 0, 2, 0.2, { serang: 0.4 }),
  ]),
  kalah: resep('akhir', 2, 2, 2, () =>
    [392, 370, 349, 330].map((f, k) =>
      k === 3
        ? nada('sawtooth', [f, 0.94 * f], 0.42 * k, 0.9, 0.13, { lp: 1400 })
        : nada('sawtooth', f, 0.42 * k, 0.36, 0.13, { lp: 1400 }),
    ),
  ),
  gong: resep('akhir', 3.6, 2, 1, () => [
    nada('sine', [98, 96], 0, 3.4, 0.55),
    nada('sine', [98 * 2.76, 98 * 2.72], 0, 2.4, 0.18),
    nada('sine', [98 * 5.4, 98 * 5.3], 0, 1.2, 0.07),
    rendah([1400, 200], 0, 0.25, 0.25),
  ]),
  dentum: resep('benturan', 1.4, 2, 0.5, () => [
    rendah([900, 60], 0, 1.1, 0.85, { serang: 0.005 }),
    nada('sine', [64, 32], 0, 1.1, 0.8),
  ]),
  kembangApi: resep('splash', 1.6, 0, 0.25, () => [
    nada('sine', [700, 1900], 0, 0.55, 0.06),
    rendah([2400, 300], 0.6, 0.35, 0.55, { serang: 0.005 }),
    ...ulang(10, () => tengah(3500, 0.75 + acak(0.7), 0.03, 0.12, { Q: 3 })),
  ]),
  raung: resep('benturan', 1.8, 2, 0.8, () => [
    nada('sawtooth', [92, 58], 0, 1.6, 0.22, { lp: 700, serang: 0.15 }),
    nada('sawtooth', [138, 86], 0.05, 1.4, 0.12, { lp: 900, serang: 0.15 }),
    tengah([500, 260], 0, 1.4, 0.3, { Q: 0.8, serang: 0.2 }),
  ]),
  angin: resep('splash', 2.2, 0, 0.5, () => [
    tengah([500, 1400], 0, 2, 0.3, { Q: 1.2, serang: 0.5 }),
    tengah([1400, 700], 0.6, 1.4, 0.2, { Q: 1.5, serang: 0.3 }),
  ]),
  gajah: resep('splash', 1.6, 1, 0.5, () => [
    nada('sawtooth', [380, 820], 0, 0.55, 0.16, { lp: 2400, serang: 0.05 }),
    nada('sawtooth', [820, 560], 0.5, 0.7, 0.13, { lp: 2000 }),
    nada('square', [760, 1500], 0, 0.5, 0.04, { lp: 3000 }),
  ]),
  juara: resep('akhir', 3.4, 2, 2, () => [
    ...[523, 659, 784, 1047].map((f, k) => nada('sawtooth', f, 0.16 * k, 0.22, 0.11, { lp: 2600 })),
    ...[523, 659, 784, 1047].map((f) => nada('sawtooth', [f, 1.005 * f], 0.7, 2.2, 0.08, { lp: 2200 })),
    nada('sine', 131, 0.7, 2.2, 0.3),
  ]),
};
