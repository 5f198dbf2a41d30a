// Voices. A vowel is where the first two resonances lie; the size of the throat scales them all.
import { buatAcak } from '../../../sv-game/shared/acak';
import { deret, desis, frasa, gabung, type Lapis, nada, pada, pita, rendah, tinggi, ulang, vokal } from '../lapis';

const FORMAN: Readonly<Record<string, readonly number[]>> = {
  a: [800, 1250, 2700],
  e: [520, 1900, 2600],
  i: [310, 2250, 3000],
  o: [500, 880, 2550],
  u: [330, 760, 2400],
  m: [260, 1000, 2300],
};

/** The resonances of a mouth that goes through the `bunyi` ("miau"); a smaller throat has a `skala` above 1. */
const mulut = (bunyi: string, skala = 1): number[][] =>
  [0, 1, 2].map((i) => [...bunyi].map((huruf) => FORMAN[huruf][i] * skala));

/** A cat's cry rises as the mouth opens and falls as it closes. */
export const meong = (lama: number, hz = 620, skala = 1.5, serak = 0.08): Lapis =>
  vokal(
    lama,
    [0.75, 1.06, 1.2, 1.19, 1.1, 0.97, 0.8, 0.66].map((f) => f * hz),
    mulut('mieaaoou', skala),
    {
      serak,
      napas: 0.07,
      ayun: [7, [0, 0.2, 0.4]],
      saring: [tinggi(0.6 * hz)],
      selubung: [0.05, 0.5, 0.95, 1, 0.95, 0.75, 0.4, 0],
    },
  );

/** A purr is some 25 soft pulses a second, out and a little faster in. */
export function dengkur(lama: number): Lapis {
  const napas = (panjang: number, hz: number, skala: number) =>
    gabung(
      [
        vokal(panjang, hz, mulut('uou', skala), { serak: 0.2, napas: 0 }),
        desis(panjang, [pita(600 * skala, 1), rendah(1800)], { getar: [hz, 1], db: -6 }),
      ],
      { kotor: 1.5, selubung: [0, 0.8, 1, 1, 0.7, 0] },
    );
  return gabung([napas(0.56 * lama, 24, 0.8), pada(0.58 * lama, -4, napas(0.4 * lama, 28, 1.1))]);
}

/** A goose's honk is nasal and harsh, and breaks upward from a grunt. */
export const soang = (lama: number, hz = 430): Lapis =>
  gabung(
    [
      vokal(
        lama,
        [
          [0, 0.6 * hz],
          [0.035, 0.7 * hz],
          [0.05, hz],
          [0.6 * lama, 1.04 * hz],
          [lama, 0.86 * hz],
        ],
        [[800, 1250, 1150, 950], [1900, 2350, 2100], 3400],
        {
          serak: 0.35,
          napas: 0.08,
          saring: [tinggi(550)],
        },
      ),
    ],
    { kotor: 3, saring: [rendah(5500)], selubung: [0.25, 0.9, 1, 0.95, 0.7, 0] },
  );

/** Two hoots and three shrieks. */
export const monyet = (): Lapis =>
  gabung([
    deret(vokal(0.12, [380, 560, 470], mulut('uou', 1.3), { napas: 0.2, selubung: [0, 1, 0.8, 0] }), 2, 0.16, {
      lajuAkhir: 1.12,
      db: -3,
    }),
    deret(
      vokal(0.13, [750, 1250, 1150, 850], mulut('aae', 1.6), { serak: 0.5, napas: 0.2, selubung: [0, 1, 0.9, 0] }),
      3,
      0.175,
      { t: 0.35, lajuAkhir: 1.14 },
    ),
  ]);

export const elang = (lama: number): Lapis =>
  vokal(
    lama,
    [
      [0, 1900],
      [0.06, 2900],
      [0.35 * lama, 2750],
      [lama, 1750],
    ],
    [
      [2400, 2900, 1900],
      [4600, 5400, 3700],
    ],
    {
      serak: 0.6,
      napas: 0.25,
      ayun: [[70, 40], 0.35],
      selubung: [
        [0, 0],
        [0.04, 1],
        [0.5 * lama, 0.7],
        [lama, 0],
      ],
    },
  );

export const camar = (): Lapis =>
  vokal(0.3, [950, 1500, 1380, 1150, 900], mulut('ieaa', 2.1), { serak: 0.25, selubung: [0, 1, 0.8, 0.5, 0] });

export const lenguh = (lama: number, hz = 125): Lapis =>
  vokal(
    lama,
    [0.75, 0.95, 1.15, 1.2, 1.15, 1.05, 0.75].map((f) => f * hz),
    mulut('mmoaaou', 0.85),
    {
      serak: 0.25,
      kotor: 1.5,
      selubung: [0, 0.5, 0.85, 1, 1, 0.7, 0],
    },
  );

export const dengus = (lama = 0.3): Lapis =>
  vokal(lama, [70, 50], mulut('eo', 0.9), { napas: 0.8, getar: [38, 0.6], selubung: [0.2, 1, 0.5, 0.2, 0] });

/** A large beast: two hoarse throats a fifth apart, and their breath. */
export function raung(lama: number, hz: number): Lapis {
  const jalur = (dasar: number) => [0.7, 1.1, 1.25, 1.15, 0.95, 0.6].map((f) => f * dasar);
  return gabung(
    [
      vokal(lama, jalur(hz), mulut('oaaaou', 0.75), { serak: 0.65, napas: 0.08 }),
      vokal(lama, jalur(1.52 * hz), mulut('oeaaou', 1.05), { serak: 0.55, napas: 0.25, db: -3 }),
    ],
    { kotor: 3, saring: [rendah(4500)], getar: [[34, 22], 0.45], selubung: [0, 0.85, 1, 1, 0.85, 0.5, 0] },
  );
}

/** "Ha ha ha", each lower than the last. */
export function tawa(n: number, jarak: number, hz: number, skala: number): Lapis {
  const ha = gabung(
    [
      vokal(0.07, hz, mulut('a', skala), { napas: 1, selubung: [0, 1, 0.5], db: -10 }),
      vokal(0.75 * jarak, [1.2 * hz, 1.1 * hz, 0.8 * hz], mulut('aao', skala), {
        t: 0.04,
        serak: 0.45,
        napas: 0.15,
        selubung: [0.3, 1, 0.7, 0],
      }),
    ],
    { kotor: 2 },
  );
  return deret(ha, n, jarak, { lajuAkhir: 0.82 });
}

export const bisik = (lama: number, jalur: readonly number[]): Lapis =>
  vokal(lama, 100, mulut('iaou'), { napas: 1, laju: jalur, selubung: [0.2, 1, 0.6, 0] });

export const ucap = (lama: number, hz: readonly number[], bunyi: string): Lapis =>
  vokal(lama, hz, mulut(bunyi), { napas: 0.25, selubung: [0, 1, 0.9, 0.5, 0] });

/** A crowd that shouts "hore" and "yeaa", men, women and children, with whistles and applause. */
export function sorak(lama: number): Lapis {
  const acak = buatAcak(17);
  const orang = Array.from({ length: 20 }, (_, i) => {
    const hz = 190 + 17 * i + 25 * acak();
    const t = 0.25 * lama * acak() ** 3;
    const jalur = [0.8, 1.1 + 0.15 * acak(), 1.15, 1 + 0.15 * acak(), 0.75].map((f) => f * hz);
    return vokal((0.55 + 0.4 * acak()) * (lama - t), jalur, mulut(['oeee', 'ieaa', 'uoaa'][i % 3], 0.95 + 0.016 * i), {
      t,
      db: -5 * acak(),
      serak: 0.25,
      napas: 0.3,
      ayun: [4 + 3 * acak(), 0.35],
      selubung: [0, 1, 1, 0.9, 0.7, 0.4, 0],
    });
  });
  return gabung([
    gabung(orang),
    frasa('tepukTangan', lama, 'C4', {
      db: -4,
      selubung: [
        [0, 1],
        [0.65 * lama, 1],
        [lama, 0],
      ],
    }),
    ulang(
      nada(0.35, [1700, 2700, 2800, 2000], { selubung: [0, 1, 1, 0] }),
      [0.2 * lama, { t: 0.42 * lama, laju: 1.12, db: -4 }],
      { db: -12 },
    ),
  ]);
}

/** People who talk all at once, too far off to be understood. */
export function riuh(lama: number, n: number): Lapis {
  const acak = buatAcak(n);
  const kalimat = Array.from({ length: n }, (_, i) => {
    const suku = 5 + Math.floor(6 * acak());
    const wanita = acak() < 0.5;
    const hz = (wanita ? 200 : 110) * (1 + 0.3 * acak());
    const bunyi = Array.from({ length: suku }, () => 'aaeiou'[Math.floor(6 * acak())]).join('');
    const jalur = [...bunyi].map((_, j) => hz * (1.15 - (0.25 * j) / suku + 0.25 * acak()));
    return vokal(suku / 5.5, jalur, mulut(bunyi, wanita ? 1.15 : 1), {
      t: (lama * (i + acak())) / n,
      db: -8 * acak(),
      napas: 0.2,
      getar: [4.5 + 2 * acak(), 0.85],
      selubung: [0, 1, 0.8, 0.9, 0],
    });
  });
  return gabung(kalimat, { saring: [rendah(2600)] });
}

/** One chirp of a cricket. */
export const jangkrik = (hz = 4400): Lapis => nada(0.13, hz, { getar: [31, 1], selubung: [0, 1, 1, 0] });
