/*
 * Holds a second table of recipes, made from the same building blocks as the first and joined to
 * its own sound rows by key. It takes `KUNCI` from the other table's module so that glitter and
 * fanfares share the key of the tune. Fanfare parts are written in C and handed that key, whereas
 * `frasa` lines already name the notes of D; copying a line from one kind to the other without
 * transposing it would put it out of tune. The four stones, at 587, 740, 784 and 880 Hz, are D5,
 * F#5, G5 and A5.
 */
import { ancang, angin, cebur, gelembung, kepak, ombak, siul, uap, wus } from '../bahan/alam';
import { batu, bonang, debum, derit, gemerisik, gong, kayu, klik, kring, ledakan, logam } from '../bahan/benda';
import { fanfar, kilau, simbal } from '../bahan/isyarat';
import { camar, dengus, elang, lenguh, sorak, tawa } from '../bahan/makhluk';
import {
  DEKAT,
  deret,
  desis,
  frasa,
  gabung,
  LAPANG,
  MEGAH,
  nada,
  pada,
  pita,
  rendah,
  resep,
  tabur,
  ulang,
} from '../lapis';
import { KUNCI } from './efek';

/** The stones are tuned to the tune, so that a run of hops is a scale. */
const tokBatu = (hz: number) => resep([batu(hz, 0.13), nada(0.15, hz, { luruh: 0.2, db: -2 })], { keras: -1 });

/**
 * A whistle of three pipes on one chord with a band of noise 5 dB lower. Each pipe starts flat,
 * rises to its pitch, holds it and sags at the end: the 587 Hz one goes from about 546 to 587 and
 * down to 575. The envelope lies on the whole group, so pipes and steam swell and stop as one, and
 * its zero at both ends keeps the edges from clicking. `lama` stretches all of it; `tgKereta`
 * plays 0.25 s, then 0.62 s from 0.32 s on.
 */
const pipaUap = (lama: number) =>
  gabung(
    [
      ...[587, 740, 880].map((hz) => nada(lama, [0.93 * hz, hz, hz, 0.98 * hz], { bentuk: 'segitiga' })),
      desis(lama, pita(1800, 1.5), { db: -5 }),
    ],
    {
      selubung: [0, 1, 1, 1, 0.9, 0],
    },
  );

/**
 * In `tgKereta` the puffs speed up by a quadratic: they fall at 0, 0.167, 0.328 and so on up to
 * 1.4 s, and the gap shrinks by 6 ms each time, down to 0.113 s. Far more puffs would turn the
 * times backwards, past an `i` of 28. The two fanfares are spread into new objects so that their
 * own `selubung` can fade the ending; it must stay after the spread. Layers that mark a climax
 * repeat the bar length: the gong at 1.2 s in `tgKuasai`, the glitter at 1.1 s in `tgPodium`, the
 * collision at 1.3 s in `tgAduRaksasa`.
 */
export const EFEK_MELAYANG = {
  /** Two giants answer each other on the big drums, and collide. */
  tgAduRaksasa: resep(
    [
      frasa('bedug', 1.3, 'D3! . A3! . D3 D3 A3,A3 A3,A3', { db: -5, geser: 12 }),
      frasa('trombon', 1.3, 'D3+A3 - Eb3+Bb3 - F3+C4 - A3+Eb4 -', { db: -6 }),
      pada(0.7, -10, ancang(0.58)),
      pada(1.3, 1, gabung([ledakan(1.4), gong(110, 2.6), pada(0, -3, logam(330, 1.2))])),
      frasa('tiup', 0.9, 'D3+A3+D4+A4', { t: 1.3, db: -5 }),
    ],
    { ...MEGAH, keras: 1 },
  ),
  /** Its bell, its chain, and a propeller that takes it up. */
  tgBecak: resep(
    [
      ulang(kring(2350, 0.7), [0, 0.27]),
      deret(klik(3600, 0.012), 30, 0.05, { t: 0.2, db: -14, lajuAkhir: 1.3 }),
      nada(1.9, [70, 120, 165, 150], {
        t: 0.35,
        bentuk: 'gergaji',
        saring: [pita([500, 1200, 800], 1.2)],
        getar: [[11, 30], 0.8],
        selubung: [0, 0.8, 1, 0.7, 0],
        db: -1,
      }),
      pada(0.8, -7, wus(1.4, [500, 1600, 2400], 0.4)),
    ],
    DEKAT,
  ),
  /** The giant's palm comes down, and he laughs. */
  tgButo: resep([ledakan(0.8, 95), pada(0.35, 0, tawa(5, 0.29, 118, 0.78))], LAPANG),
  tgElang: resep([elang(0.85), deret(kepak(430, 0.2), 4, 0.25, { t: 0.1, db: -7 })], { ...LAPANG, keras: -1 }),
  /** A tin bucket tips over. */
  tgEmber: resep(
    [ulang(logam(390, 0.35), [0, { t: 0.11, laju: 1.1, db: -5 }], { db: -2 }), pada(0.14, 0, cebur(1.2, 0.5))],
    DEKAT,
  ),
  /** Suckers, a wobble of wet arms, and a squirt of ink. */
  tgGurita: resep(
    [
      nada(0.7, [150, 260, 120], {
        bentuk: 'gergaji',
        ayun: [9, 3],
        saring: [rendah([400, 1400, 500, 1100, 300], 6)],
        selubung: [0.3, 1, 0.8, 0],
      }),
      tabur(gelembung(380, 0.11), 14, 0.9, { db: -1, sebar: 9 }),
      desis(0.35, pita([3200, 800], 3), { t: 0.62, getar: [42, 0.7], selubung: [0.4, 1, 0], db: -3 }),
    ],
    DEKAT,
  ),
  /** It sits down in the mud with its wooden bell, and lows. */
  tgKerbau: resep(
    [
      debum(115, 0.45),
      pada(0.02, -9, cebur(0.4, 0.8)),
      ulang(kayu(640), [0, 0.16], { t: 0.08, db: -9 }),
      pada(0.25, 0, lenguh(1.25)),
      pada(1.5, -9, dengus()),
    ],
    DEKAT,
  ),
  tgKereta: resep(
    [
      pipaUap(0.25),
      pada(0.32, 0, pipaUap(0.62)),
      ulang(
        gabung([uap(0.13, 1900), pada(0, -4, debum(170, 0.1))]),
        Array.from({ length: 11 }, (_, i) => ({ t: 0.17 * i - 0.003 * i * i, db: i % 2 ? -5 : 0 })),
        { db: -3 },
      ),
    ],
    DEKAT,
  ),
  tgKuasai: resep(
    [
      {
        ...fanfar(1.2, KUNCI, [
          'G4! - G4,G4 C5! - C5,C5 | G5! - - - - -',
          'C4+G4 - . C4+G4 - . | C4+G4+C5+E5! - - - - -',
          'C2 - . C2 - . | C2 - - - - -',
          'dum+tom . tom,tom dum+tom . tim,tom | dum+simbal! . . . . .',
        ]),
        selubung: [
          [2.3, 1],
          [2.9, 0.1],
        ],
      },
      pada(1.2, -2, gong(146.83, 2.8)),
    ],
    MEGAH,
  ),
  /** Paper flutters, and the bow on the kite hums in the wind. */
  tgLayangan: resep(
    [
      desis(1.5, pita([1500, 2600, 2000], 1.2), { getar: [[15, 27, 19], 0.95], selubung: [0.3, 1, 0.7, 0.8, 0] }),
      nada(1.6, [220, 294, 370, 440], {
        t: 0.1,
        bentuk: 'gergaji',
        ayun: [5, 0.4],
        saring: [pita(1100, 2)],
        selubung: [0, 0.7, 1, 0.6, 0],
        db: -4,
      }),
      pada(0, -4, angin(1.7, [500, 900, 1300])),
    ],
    DEKAT,
  ),
  /** Seven notes for seven colours, and a choir. */
  tgPelangi: resep(
    [
      frasa('harpa', 0.9, 'D4 F#4 G4 A4 C#5 D5 F#5 G5 A5 C#6 D6 F#6', { tahan: 4, db: -2 }),
      frasa('celesta', 1.4, 'D5 F#5 G5 A5 C#6 D6 F#6', { t: 0.1, tahan: 2 }),
      frasa('paduan', 1.9, 'D4+A4+F#5', { t: 0.3, db: -3 }),
      pada(1.5, -5, kilau(KUNCI)),
    ],
    { ...MEGAH, keras: -1 },
  ),
  /** A conch calls; timbers, a sail, the ship's bell and the sea. */
  tgPinisi: resep(
    [
      frasa('horn', 1.5, 'A3 D4+A3 - -'),
      pada(0, -4, ombak(2.65)),
      pada(0.1, -9, derit(0.6, [40, 80, 55], 480)),
      deret(kepak(380, 0.22), 2, 0.2, { t: 0.6, db: -6 }),
      ulang(bonang(1175, 1), [0, 0.22], { t: 1.45, db: -5 }),
      pada(1.9, -14, camar()),
    ],
    LAPANG,
  ),
  tgPodium: resep(
    [
      {
        ...fanfar(1.1, KUNCI, [
          'E5 - E5,E5 F5 - G5 | C6! - - - - -',
          'E4+G4+C5 - . F4+A4+C5 - G4+B4+D5 | E4+G4+C5+E5! - - - - -',
          'C3 - . F2 - G2 | C2 - - - - -',
          'dum+dang . tak,tak dum+dang tak,tak dut,dut | dum+simbal! . . . . .',
        ]),
        selubung: [
          [2.3, 1],
          [2.9, 0.1],
        ],
      },
      pada(0.9, -6, sorak(2)),
      pada(1.1, -7, kilau(KUNCI)),
      pada(0, -12, simbal(1.2)),
    ],
    LAPANG,
  ),
  tgPuyuh: resep(
    [
      angin(2.75, [300, 700, 520, 1150, 800, 1300, 420], [3, 9, 6]),
      pada(0.2, -5, wus(2.5, [250, 900, 400], 0.45)),
      pada(0.6, -11, gemerisik(2)),
      pada(0.9, -15, siul(1.5, [1100, 1700, 1300, 1900, 900])),
    ],
    LAPANG,
  ),
  tgTokBatu1: tokBatu(587),
  tgTokBatu2: tokBatu(740),
  tgTokBatu3: tokBatu(784),
  tgTokBatu4: tokBatu(880),
};
