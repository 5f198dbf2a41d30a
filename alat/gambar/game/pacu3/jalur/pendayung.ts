// The rowers: one figure with a pose and a dress, round his hip. He faces the bow, on the right.
import { SKALA_LEMBAR_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { type Bahan, bulat, diDalam, gores, kilau, pulas } from '../../../kuas';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, buatKuas, hapus, kutub, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';
import { RAMBUT } from '../../lomba/orang';
import { SONGKET, tenunEmas } from '../ukiran';

const { padat, batang, keping } = buatKuas(3.1);
const bidang = (d: string | string[], bahan: Bahan, corak?: string) => padat(d, bahan, { bulat: 4.5, corak });
const SAWO: Bahan = ['#FFE3C0', '#F0BC88', '#C4855A'];
/** The figure is drawn at this many pixels a unit, and so far above the seat that his chest shows over the rim. */
const BESAR = 1.14;
const DUDUK: Titik = [6, 5];
const PUNGGUNG = 40;
const JARI_KEPALA = 25;
/** From the upper hand to the lower one. */
const GENGGAM = 22;

/** A figure is a pile of layers: finished drawings, and cloth that the page gives a team's colour. */
type Lapis = string | { kain: string[]; corak?: string; letak?: Letak };

const pindah = (lapis: readonly Lapis[], letak: Letak): Lapis[] =>
  lapis.map((satu) => (typeof satu === 'string' ? taruh(satu, letak) : { ...satu, letak }));

const lukis = (lapis: readonly Lapis[], warna: Bahan) =>
  lapis
    .map((satu) => (typeof satu === 'string' ? satu : taruh(bidang(satu.kain, warna, satu.corak), satu.letak ?? {})))
    .join('');

/** What shows of the cloth. */
const topeng = (lapis: readonly Lapis[]) =>
  lapis.reduce<string>((bawah, satu) => {
    if (typeof satu === 'string') return bawah && hapus(bawah, satu);
    return bawah + taruh(satu.kain.map((d) => pulas(d, '#fff')).join(''), satu.letak ?? {});
  }, '');

// ---------------------------------------------------------------- dresses

interface Busana {
  /** How much of the arm the sleeve covers. */
  lengan: 'tanpa' | 'pendek' | 'panjang';
  /** Behind the body and over the shirt, upright from the seat; on the head, round its middle. */
  belakang?: Lapis[];
  dada: string;
  kepala: Lapis[];
}

const LIPATAN = BAHAN.netral[2];
const ujungIkat = [
  tabung([-22, -8, 3], [-33, -13, 5], [-43, -10, 1.5]),
  tabung([-22, -6, 3], [-31, 0, 4.5], [-39, 7, 1.5]),
];
const rambutPendek = bidang('M-25 8C-33 -32 22 -36 25 -10L-12 -6L-14 6Z', RAMBUT);
const selempang = bidang(tabung([-10, -38, 6], [3, -22, 7], [15, -4, 7]), SONGKET, tenunEmas(44, 8));

const busana = (): readonly Busana[] => [
  // A village lad in a singlet and a headband.
  {
    lengan: 'tanpa',
    dada: gores('M-17 -16Q0 -11 18 -16', '#FFF8EC', 4.5),
    kepala: [
      bidang(
        'M-25 8C-32 -12 -24 -24 -16 -27L-17 -34L-5 -30L0 -38L8 -29L19 -32L18 -23Q26 -18 25 -10L-12 -6L-14 6Z',
        RAMBUT,
      ),
      { kain: [...ujungIkat, 'M-26 -13Q0 -23 24 -19L26 -10Q0 -14 -26 -3Z'] },
    ],
  },
  // A crewman in a jersey and a knotted headcloth.
  {
    lengan: 'pendek',
    dada: gores('M-17 -22Q0 -17 18 -22M-17 -12Q0 -7 18 -12', '#FFF8EC', 4),
    kepala: [
      rambutPendek,
      {
        kain: [...ujungIkat, 'M-27 -4C-30 -24 -14 -32 0 -32L14 -45Q27 -28 26 -11Q0 -16 -27 -4Z'],
        corak: gores('M0 -32Q8 -26 10 -16', LIPATAN, 2),
      },
      gores('M-25 -10Q0 -21 24 -17', '#FFF8EC', 3.6),
    ],
  },
  // A champion in long sleeves, with a songket sash and a tall folded headdress.
  {
    lengan: 'panjang',
    dada: selempang,
    kepala: [
      rambutPendek,
      bidang('M-4 -20L8 -50Q22 -42 26 -16Z', BAHAN.emas),
      bidang(
        'M-26 -10C-22 -26 -24 -40 -35 -49C-10 -52 14 -40 22 -14Z',
        SONGKET,
        gores('M-24 -30Q-6 -30 8 -18M-29 -43Q0 -42 17 -20', BAHAN.emas[1], 2.6),
      ),
      {
        kain: ['M-27 -4L-28 -17Q2 -20 22 -33Q28 -22 26 -11Q0 -15 -27 -4Z'],
        corak: gores('M-27 -10Q2 -16 24 -24', LIPATAN, 2),
      },
      batang('M-26 -5Q0 -15 25 -11', BAHAN.emas, 3.6, 0.5),
    ],
  },
  // A lord of the river: crown, plume, gold collar and cape.
  {
    lengan: 'panjang',
    belakang: [
      { kain: ['M-6 -44C-24 -44 -34 -30 -50 -28Q-40 -20 -45 -10Q-32 -10 -30 6H0Z'] },
      batang('M-50 -28Q-40 -20 -45 -10Q-32 -10 -30 6', BAHAN.emas, 4, 0.6),
    ],
    dada: selempang + bidang('M-19 -41Q0 -47 19 -41Q20 -28 10 -28Q2 -17 -7 -28Q-20 -27 -19 -41Z', BAHAN.emas),
    kepala: [
      bidang(tabung([-6, -28, 3], [-14, -50, 8], [-34, -55, 2]), BAHAN.putih),
      rambutPendek,
      { kain: [bulat(-1, -29, 22, 17)] },
      bidang(
        'M-26 -6L-32 -34L-17 -23L-10 -42L1 -26L13 -47L19 -27L31 -38L26 -11Q0 -16 -26 -6Z',
        BAHAN.emas,
        gores('M-27 -13Q0 -23 27 -18', BAHAN.emas[2], 2),
      ),
      keping(bulat(12, -23, 3.8, 4.6), BAHAN.merah[1]) + kilau(-11, -29, 6),
    ],
  },
];

// ---------------------------------------------------------------- poses

const mata = (x: number) =>
  pulas(bulat(x, 1, 4.8, 5.8), '#fff') +
  pulas(bulat(x + 1.2, 1.2, 3.3, 4.4), '#2A120C') +
  pulas(bulat(x, -0.6, 1.4), '#fff');
const mulut = (d: string, isi: string) => keping(d, '#7A1024') + diDalam(d, isi);
const lidah = (x: number, y: number) => pulas(bulat(x, y, 5, 4), '#FF6F7D');

const WAJAH = {
  tekad: () =>
    mata(1) +
    mata(17) +
    gores('M-5 -7l10 2.5M22 -7l-8 2.5', WARNA_GARIS, 2.8) +
    gores('M3 14q7 4 13 -1', WARNA_GARIS, 2.6),
  ngotot: () =>
    mata(1) +
    mata(17) +
    gores('M-5 -8l10 4.5M22 -8l-8 4.5', WARNA_GARIS, 3) +
    keping('M2 12H17Q17 19 10 19T2 12Z', '#fff'),
  girang: () => gores('M-4 2q5 -8 9 0M13 2q4 -8 8 0', WARNA_GARIS, 3) + mulut('M1 9H17Q17 21 9 21T1 9Z', lidah(9, 21)),
  lunglai: () =>
    gores('M-4 1q4 5 9 1M13 2q4 4 8 -1M-4 -5l8 -3M21 -6l-7 -2', WARNA_GARIS, 2.6) +
    mulut(bulat(9, 15, 5, 4), '') +
    keping('M6 16h7v6a3.5 3.5 0 0 1 -7 0Z', '#FF6F7D'),
};

interface Sikap {
  /** The lean of back and head, in degrees towards the bow. */
  condong: number;
  tunduk: number;
  wajah: keyof typeof WAJAH;
  /** The far arm and the near one. With a paddle the far hand is the upper one. */
  siku: readonly [Titik, Titik];
  tangan: readonly [Titik, Titik];
  mendayung?: boolean;
}

const diDayung = (atas: Titik, sudut: number): [Titik, Titik] => [atas, kutub(sudut, GENGGAM, atas)];

// biome-ignore format: a pose a line
const SIKAP: Readonly<Record<string, Sikap>> = {
  raih: { condong: 24, tunduk: 8, wajah: 'tekad', siku: [[44, -36], [36, -20]], tangan: diDayung([63, -46], 74), mendayung: true },
  tarik: { condong: -13, tunduk: -9, wajah: 'ngotot', siku: [[16, -32], [-4, -17]], tangan: diDayung([31, -42], 106), mendayung: true },
  sorak: { condong: -3, tunduk: -10, wajah: 'girang', siku: [[28, -48], [-30, -42]], tangan: [[37, -80], [-47, -58]] },
  runduk: { condong: 52, tunduk: 34, wajah: 'lunglai', siku: [[36, -14], [16, -12]], tangan: [[44, -4], [22, -3]] },
};

const pusatKepala = ({ condong, tunduk }: Sikap) => kutub(tunduk - 90, JARI_KEPALA - 3, kutub(condong - 90, PUNGGUNG));

function lengan(sikap: Sikap, sisi: 0 | 1, { lengan: baju }: Busana): Lapis[] {
  const bahu = kutub(sikap.condong, sisi ? -6 : 8, kutub(sikap.condong - 90, PUNGGUNG - 9));
  const [siku, tangan] = [sikap.siku[sisi], sikap.tangan[sisi]];
  const sepanjang = (bagian: number): Titik => [
    siku[0] + (tangan[0] - siku[0]) * bagian,
    siku[1] + (tangan[1] - siku[1]) * bagian,
  ];
  // The fists of a rower at work are on his paddle, which swings apart from him.
  const kulit = bidang(
    [tabung([...bahu, 7], [...siku, 6], [...tangan, 5]), bulat(...tangan, sikap.mendayung ? 5 : 7.5)],
    SAWO,
  );
  if (baju === 'tanpa') return [kulit];
  const manset = baju === 'panjang' ? [[...sepanjang(0.55), 6.4] as const] : [];
  return [kulit, { kain: [tabung([...bahu, 8], [...siku, 7], ...manset)] }];
}

function kepala(wajah: keyof typeof WAJAH, { kepala: tutup }: Busana): Lapis[] {
  const pipi = pulas(bulat(-6, 10, 5, 3.2), '#FF6F6F', 0.5) + gores('M10 6q3 1 1 3', SAWO[2], 2);
  return [
    bidang(bulat(0, 0, JARI_KEPALA, JARI_KEPALA - 1), SAWO) + pipi,
    ...tutup,
    keping(bulat(-19, 6, 4.4, 5.4), SAWO[1]) + WAJAH[wajah](),
  ];
}

const keringat = (x: number, y: number) => keping(`M${x} ${y}q9 12 0 14q-9 -2 0 -14Z`, '#BFF3FF');

function sosok(sikap: Sikap, pakaian: Busana): Lapis[] {
  const [x, y] = pusatKepala(sikap);
  const badan = `M-13 ${-PUNGGUNG}H13Q21 -30 17 -10L18 8H-19Q-22 -24 -13 ${-PUNGGUNG}Z`;
  return [
    ...pindah(pakaian.belakang ?? [], { putar: sikap.condong * 0.6 }),
    ...lengan(sikap, 0, pakaian),
    ...pindah([{ kain: [badan] }, pakaian.dada], { putar: sikap.condong }),
    ...lengan(sikap, 1, pakaian),
    ...pindah(kepala(sikap.wajah, pakaian), { x, y, putar: sikap.tunduk }),
    ...(sikap.wajah === 'lunglai' ? [keringat(x + 36, y - 14) + keringat(x - 34, y - 30)] : []),
  ];
}

/** A team's head for the panels, round the origin. */
export const kepalaPendayung = (warna: Bahan, wajah: keyof typeof WAJAH) => lukis(kepala(wajah, busana()[1]), warna);

function bingkaiPendayung(lv: number, nama: string, sikap: Sikap): Bingkai[] {
  const [x, y] = pusatKepala(sikap);
  const kotak: Rancangan['kotak'] = [-62, Math.floor(y) - 74, Math.ceil(x) + 58, 26];
  const lapis = () => sosok(sikap, busana()[lv - 1]);
  const bersama = { kotak, skala: BESAR, pivot: DUDUK };
  const titik = {
    duduk: DUDUK,
    tanganAtas: sikap.tangan[0],
    tanganBawah: sikap.tangan[1],
    kepala: [x, y - JARI_KEPALA],
  };
  return [
    bingkai({ kunci: `lv${lv}-${nama}`, ...bersama, titik, gambar: () => lukis(lapis(), BAHAN.netral) }),
    bingkai({ kunci: `lv${lv}-${nama}-topeng`, ...bersama, titik: { duduk: DUDUK }, gambar: () => topeng(lapis()) }),
  ];
}

/** A paddle that hangs straight down from the upper fist. */
function dayung(kunci: string, kayu: Bahan, daun: Bahan, pita: string): Bingkai {
  const bilah = 'M0 52C13 60 15 84 11 104Q6 118 0 124Q-6 118 -11 104C-15 84 -13 60 0 52Z';
  const corak =
    gores('M-14 74L0 66L14 74M-14 90L0 82L14 90', pita, 7) + sapuan([0, 92], [0, 106], [0, 120], 3, kayu[2]);
  const kepalan = (y: number) => bidang(bulat(0, y, 7.4, 7), SAWO);
  return bingkai({
    kunci,
    skala: BESAR,
    kotak: [-18, -18, 18, 129],
    titik: { genggamAtas: [0, 0], genggamBawah: [0, GENGGAM], bilah: [0, 88], ujung: [0, 124] },
    gambar: () =>
      batang('M-6 -11H6M0 -11V58', kayu, 5.5, 0.8) + bidang(bilah, daun, corak) + kepalan(0) + kepalan(GENGGAM),
  });
}

export const LEMBAR_PENDAYUNG: Lembar = {
  berkas: 'jalur/pendayung.webp',
  awalan: 'pendayung.',
  ciri: { k: SKALA_LEMBAR_PACU3.jalur, grup: 'jalur' },
  bingkai: [
    ...[1, 2, 3, 4].flatMap((lv) =>
      Object.entries(SIKAP).flatMap(([nama, sikap]) => bingkaiPendayung(lv, nama, sikap)),
    ),
    dayung('dayung', BAHAN.kayu, BAHAN.putih, BAHAN.rotan[1]),
    dayung('dayung-emas', BAHAN.emas, ['#FFFBC0', '#FFD51E', '#F0A010'], BAHAN.emas[0]),
  ],
};
