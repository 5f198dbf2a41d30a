// The grandfather on his spring shoes.
import { taruh } from '../../../../lapis';
import { kawung } from '../../dunia/ragam';
import { BAHAN, type Bahan, bulat, gores, persegi, pulas, ulang } from '../../gaya';
import { type Kotak, kartuWajah, type Sosok, samping, type Tokoh } from '../baris';
import { di, sulur, type Titik } from '../bentuk';
import { sepatuPegas } from '../properti/pegas';
import * as anggota from './anggota';
import { hiasan, KANAN, KIRI, padat, type Raut, type Sikap } from './anggota';

/**
 * Draws a man in sarong and waistcoat on spring shoes, as strings of vector drawing joined end to
 * end, in a wind-up pose and a throwing pose. A Sikap gives the joints in figure coordinates, with
 * y growing downwards and the ground near zero; the limbs are built straight from those joints,
 * while body and head are drawn round their own origins and then placed. What is joined later is
 * painted over what came before, so the order of the parts matters. The drawing itself waits
 * inside a function, but the anchor points are worked out at once.
 */
const KULIT = BAHAN.kulit;
const UBAN: Bahan = ['#FFFFFF', '#EAE8F2', '#ABA6C2'];
const CELANA: Bahan = ['#6C7FC8', '#3E4C94', '#283066'];
const SKALA_SEPATU = 4.4;

/**
 * The three strands spring from roots close together near [70, -8]. A negative `sisi` mirrors the
 * whole tuft, so one set of knots serves both sides of the head.
 */
const jambul = (sisi: number) =>
  taruh(
    padat(
      sulur([70, -8, 18], [92, -30, 14], [100, -56, 2]) +
        sulur([72, -4, 16], [98, -12, 12], [118, -26, 2]) +
        sulur([70, -20, 14], [76, -46, 10], [72, -64, 2]),
      UBAN,
      '',
      5,
    ),
    { cermin: sisi < 0 },
  );

function wajah(raut: Raut): string {
  // Without `as const` the pair in `lirik` would widen to number[] and lose its fixed length of
  // two.
  const gaya = { iris: BAHAN.kayu, lirik: [0.3, -0.1], besar: 0.72 } as const;
  // Just 'seru' is told apart; another Raut gets the calmer face. It shuts the second eye too,
  // while the first is shut in both.
  const seru = raut === 'seru';
  const alis = seru
    ? sulur([-2, -46, 8], [-26, -46, 11], [-52, -26, 3]) + sulur([32, -48, 8], [54, -48, 10], [76, -30, 3])
    : sulur([0, -20, 8], [-24, -30, 11], [-52, -28, 3]) + sulur([32, -36, 8], [52, -50, 10], [74, -46, 3]);
  const mulut = seru ? 'M-20 42Q16 48 52 38Q48 82 16 82T-20 42Z' : 'M-22 42Q16 52 52 38Q44 68 16 68T-22 42Z';
  const kumis =
    sulur([14, 34, 10], [-14, 42, 13], [-42, 36, 7], [-52, 22, 2]) +
    sulur([24, 34, 10], [48, 39, 12], [72, 31, 6], [80, 18, 2]);
  // The moustache follows the mouth because it overlaps the upper lip, and the nose comes last to
  // cover the inner ends of the moustache.
  return (
    anggota.pipi(-44, 18, 17) +
    anggota.mataTerpejam([-20, seru ? -10 : -6], 18) +
    (seru ? anggota.mataTerpejam([50, -12], 16) : anggota.mata([48, -14], [15, 18], gaya)) +
    gores('M-44 -8l-10 -3M-43 0l-9 4', KULIT[2], 3) +
    hiasan(alis, UBAN) +
    anggota.mulut(mulut, [16, seru ? 82 : 74, 20], persegi(2, 44, 14, 17, 3) + persegi(19, 44, 13, 15, 3)) +
    hiasan(kumis, UBAN) +
    hiasan(bulat(20, 14, 20, 17), ['#FFD2B0', '#F59E7C', '#D2735A'], pulas(bulat(13, 7, 6, 4), '#FFFFFF', 0.8))
  );
}

function kepala(raut: Raut): string {
  const muka = 'M-76 -10C-82 -70 -44 -104 2 -104S84 -70 80 -12C92 44 60 94 14 94S-84 50 -76 -10Z';
  const dahi =
    gores('M-22 -74q28 -10 58 -2M-12 -63q20 -6 40 -1', KULIT[2], 3.4) +
    gores('M-54 -60Q-44 -84 -20 -90', '#FFFFFF', 8, 0.75);
  // The tufts go first so that the head hides their roots. The ear is painted after the head,
  // since it sits across its left edge.
  return (
    jambul(-1) +
    jambul(1) +
    anggota.coret('M-4 -104q-10 -16 2 -24M8 -104q2 -16 16 -16', 3.6) +
    padat(muka, KULIT, dahi, 8) +
    padat(bulat(-80, 12, 16, 21), KULIT, gores('M-76 2q-12 4 -4 20', KULIT[2], 4), 4) +
    wajah(raut)
  );
}

/** A white singlet under an open batik waistcoat, and a chequered sarong tied round the belly. */
function badan(): string {
  const dada = 'M-50 -62Q0 -80 50 -62Q78 -10 70 56H-66Q-72 -10 -50 -62Z';
  const batik = kawung(-84, -84, 168, 150, 28, '#B9F3FF');
  const rompi =
    hiasan('M-80 -80H-20Q-4 -10 -28 60H-80Z', BAHAN.naik, batik) +
    hiasan('M80 -80H32Q34 -10 58 60H80Z', BAHAN.naik, batik);
  // The upright stripes start at x = -66 for i = 0 and step by 23, which puts i = 6 at 72, about
  // the width of the sarong.
  const kotak =
    gores(
      ulang(7, (i) => `M${-66 + 23 * i} 30v80`),
      BAHAN.emas[1],
      5,
      0.8,
    ) + gores('M-80 58Q0 78 80 56M-80 80Q0 102 80 78', '#FFF2D6', 4, 0.8);
  // The sarong overlaps the hem of the chest. The round knot comes last, over the spot near [-66,
  // 50] where both loose ends begin.
  return (
    padat(dada, BAHAN.gading, rompi) +
    padat('M-70 38Q0 58 73 36Q82 66 72 88Q0 116 -74 92Q-80 64 -70 38Z', BAHAN.turun, kotak, 7) +
    hiasan(
      sulur([-66, 50, 10], [-94, 56, 13], [-120, 44, 3]) + sulur([-66, 52, 10], [-86, 80, 12], [-108, 92, 3]),
      BAHAN.turun,
    ) +
    hiasan(bulat(-64, 52, 13), BAHAN.turun)
  );
}

const lengan = (sikap: Sikap, sisi: number) =>
  padat(anggota.tungkai(anggota.sendi(sikap, [52, -44], sisi), sikap.lengan[sisi], [21, 17, 14]), KULIT, '', 6) +
  taruh(hiasan(persegi(-18, -8, 36, 16, 6), BAHAN.naik), anggota.diTungkai(sikap.lengan[sisi], 0.58));

/**
 * The bare shin is painted before the trouser leg, which therefore covers the knee. The shoe hangs
 * from the heel, shifted by [8, 6], and turns with the foot's own angle.
 */
function kaki(sikap: Sikap, sisi: number, pegas: number): string {
  const [lutut, tumit, putar] = sikap.kaki[sisi];
  const paha = sulur([...anggota.sendi(sikap, [32, 78], sisi), 32], [...lutut, 25]);
  return (
    padat(sulur([...lutut, 17], [...tumit, 13]), KULIT, '', 5) +
    padat(paha, CELANA, '', 7) +
    anggota.bawa((garis) => sepatuPegas(pegas, garis), di([tumit[0] + 8, tumit[1] + 6], putar, SKALA_SEPATU))
  );
}

/** `pegas` is how far his springs are stretched, and `lemparan` where the shoe that he throws is. */
function kakek(sikap: Sikap, pegas: number, lemparan: Titik | null): Sosok {
  // He throws with one hand and winds up with the same one or the other according to `raut`. The
  // value is both an index into `sikap.lengan` and the truth test for the shoe's tilt: -20 when
  // throwing, 24 when winding up.
  const pelempar = sikap.raut === 'seru' ? KANAN : KIRI;
  // Legs and arms lie behind the body, the head before it. The hands follow the loose shoe so that
  // the fingers close over it.
  const gambar = () =>
    anggota.tumpuk(
      kaki(sikap, KIRI, pegas),
      kaki(sikap, KANAN, pegas),
      lengan(sikap, KIRI),
      lengan(sikap, KANAN),
      taruh(badan(), anggota.letakBadan(sikap)),
      taruh(kepala(sikap.raut), anggota.letakKepala(sikap)),
      lemparan ? anggota.bawa((garis) => sepatuPegas(26, garis), di(lemparan, pelempar ? -20 : 24, SKALA_SEPATU)) : '',
      anggota.tanganDi(sikap.lengan[KIRI], KIRI, KULIT),
      anggota.tanganDi(sikap.lengan[KANAN], KANAN, KULIT),
    );
  // The anchor is the hand of the chosen arm, not `lemparan`, so leaving the shoe out does not
  // move it.
  return { gambar, titik: anggota.titikSikap(sikap, sikap.lengan[pelempar][1]) };
}

// biome-ignore format: a line for the body, one for the arms, one for the legs
const ANCANG: Sikap = {
  kepala: [[-6, -440], -8], badan: [[-14, -290], -8], raut: 'ancang',
  lengan: [[[-150, -356], [-186, -450], 'kepal'], [[104, -322], [176, -362], 'buka']],
  kaki: [[[-96, -168], [-84, -98], 0], [[88, -184], [76, -98], 0]],
};

// biome-ignore format: as above
const LEMPAR: Sikap = {
  kepala: [[42, -478], 6], badan: [[4, -330], 14], raut: 'seru',
  lengan: [[[-112, -378], [-158, -322], 'kepal'], [[138, -378], [212, -440], 'buka']],
  kaki: [[[-84, -204], [-118, -150], 22], [[84, -222], [74, -152], -6]],
};

/**
 * Left, top, right and bottom edges. With the shoe the right edge must be 372, because the shoe
 * sits at x = 284; without it 280 is enough for the hand at 212.
 */
const KOTAK_LEMPAR: Kotak = [-232, -618, 280, 8];

export const KAKEK: Tokoh = {
  aksi: [
    samping('naik2-sepatu-pegas.samping-A', [-268, -618, 240, 8], 0.85, kakek(ANCANG, 21, [-186, -562])),
    samping('naik2-sepatu-pegas.samping-B', [-232, -618, 372, 8], 0.85, kakek(LEMPAR, 33, [284, -580])),
    samping('naik2-sepatu-pegas.samping-B-tanpa-lemparan', KOTAK_LEMPAR, 0.85, kakek(LEMPAR, 33, null)),
  ],
  kartu: kartuWajah('naik2', () => kepala('seru'), [0, -14], 0.5),
};
