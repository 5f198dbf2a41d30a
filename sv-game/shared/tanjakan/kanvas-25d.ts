import { tabelKunci } from '../bersih/saring';
import type { Tim } from '../tim';
import { type CaraDorong, KENDARAAN_TINGKAT } from './kendaraan';
import { NAMA_AKSI_25D } from './tanpa-teks.tetap';

export * from './adegan-25d';
export { AUDIO } from './seni-25d';

/** How the 2.5D look casts an action kind. */
export interface Peran25 {
  nama: string;
  tim: Tim;
  /** Path of its icon picture; tiered vehicles only. */
  ikon?: string;
  /** A tiered vehicle: its icon has a big variant. */
  poles?: true;
  /** The comic word of its splash card. */
  komik?: string;
  tingkat?: number;
  /** The sprite that plays it, and those for while it pushes and while it recedes. */
  peran?: string;
  dorong?: string;
  surut?: string;
  /** The sprite that spins on its wheels. */
  velg?: string;
  /** How it comes on. */
  cara?: CaraDorong | 'efek' | 'hati';
  /** Cues for when it comes in, and for when it reaches the car. */
  splash?: string;
  tiba?: string;
  /** Its big splash picture. */
  besar?: string;
  /** Small enough to be drawn before the pusher behind it. */
  kecil?: boolean;
  /** Texts for the quads of these names. */
  stiker?: string;
  stikerSisi?: string;
  /** A tiered vehicle's own id, and the base kind whose behaviour and big splash picture it borrows. */
  km?: string;
  alias?: string;
  /** Seconds that it takes to arrive. */
  tunda?: number;
  /** The anchors on which its senders sit. */
  bak?: readonly string[];
  /** A convoy: its number of vehicles, and the sprite of every second one. */
  deret?: number;
  selang?: string;
}

type Pemeran = Omit<Peran25, 'nama'> & { nama?: string };

const darat = (
  tim: Tim,
  tingkat: number,
  peran: string,
  velg: string,
  komik: string,
  lain: Partial<Pemeran>,
): Pemeran => ({ tim, tingkat, peran, velg: `host.velg-${velg}`, cara: 'darat', komik, ...lain });

const PERAN_DASAR: Record<string, Pemeran> = {
  gokartKawan: darat('maju', 1, 'maju.ojol', 'motor', 'TIN TIN!', { splash: 'tnOjol', kecil: true }),
  trukKawan: darat('maju', 2, 'maju.kopdes', 'mobil', 'BEEP BEEP!', { splash: 'tnPikap', stiker: 'KOPDES' }),
  buldoserKawan: darat('maju', 3, 'maju.bus', 'bus', 'TELOLET!', { splash: 'tnTelolet', stiker: 'PO BERANI JAYA' }),
  roket: darat('maju', 4, 'maju.tanki', 'truk', 'WUSS!', {
    splash: 'tnTanki',
    stikerSisi: 'TETES JAYA',
    besar: 'maju4',
  }),
  jetKawan: {
    tim: 'maju',
    tingkat: 5,
    peran: 'udara.pesawat',
    cara: 'udara',
    splash: 'tnPesawat',
    komik: 'NGUENG!',
    besar: 'maju5',
  },
  gokartLawan: darat('mundur', 1, 'mundur.angkot', 'mobil', 'TIN TIN!', { splash: 'tnAngkot' }),
  trukLawan: darat('mundur', 2, 'mundur.sawit', 'truk', 'GRUDUK!', { tiba: 'tnSawit' }),
  buldoserLawan: {
    tim: 'mundur',
    tingkat: 3,
    peran: 'mundur.ekskavator-jalan',
    dorong: 'mundur.ekskavator-dorong',
    cara: 'darat',
    tiba: 'tnEkskavator',
    komik: 'GRAAK!',
  },
  tnt: darat('mundur', 4, 'mundur.horeg', 'truk', 'DUM DUM!', { tiba: 'tnHoreg', besar: 'mundur4' }),
  jet: {
    tim: 'mundur',
    tingkat: 5,
    peran: 'udara.banjir-a',
    surut: 'udara.banjir-b',
    cara: 'banjir',
    tiba: 'tnBanjir',
    komik: 'BYUR!',
    besar: 'mundur5',
  },
  sapi: {
    tim: 'mundur',
    tingkat: 2,
    peran: 'tokoh.sapi-lari',
    dorong: 'tokoh.sapi-dorong',
    cara: 'tokoh',
    tiba: 'tnSeruduk',
    komik: 'MOOO!',
  },
  mobil: darat('mundur', 1, 'mundur.mogok', 'mobil', 'TIN!', { splash: 'tnAngkot' }),
  badai: { tim: 'mundur', tingkat: 4, peran: 'properti.awan-badai', cara: 'efek', komik: 'WUSSH!' },
  kuras: { tim: 'mundur', peran: 'properti.jeriken-tumpah', cara: 'efek', komik: 'BOCOR!' },
  bensin: { tim: 'maju', peran: 'properti.jeriken-parasut', cara: 'efek', komik: 'GLUG!' },
  winTambah: { tim: 'maju', peran: 'ui.piala', cara: 'efek' },
  winKurang: { tim: 'mundur', peran: 'ui.piala-retak', cara: 'efek' },
  like: { tim: 'mundur', peran: 'properti.lumpur-hati', cara: 'hati' },
  likeMaju: { tim: 'maju', peran: 'properti.tetes-hati', cara: 'hati' },
  likeMundur: { tim: 'mundur', peran: 'properti.lumpur-hati', cara: 'hati' },
  nitro: { nama: 'Nitro', tim: 'maju', cara: 'efek' },
  perisai: { nama: 'Perisai', tim: 'maju', cara: 'efek' },
  tukang: { nama: 'Tukang Jalan', tim: 'maju', cara: 'efek' },
  lumpur: { nama: 'Lumpur', tim: 'mundur', cara: 'efek' },
};

const KOMIK_KENDARAAN: Record<string, string> = {
  ojol: 'TIN TIN!',
  pikapSayur: 'BEEP BEEP!',
  bajaj: 'NGEEENG!',
  busTelolet: 'TELOLET!',
  trukTangki: 'WUSS!',
  keretaKelinci: 'TUT TUT!',
  heliDerek: 'DUG DUG DUG!',
  barongsai: 'DONG CHENG!',
  konvoiMudik: 'TIN TIN TIN!',
  pesawatPenarik: 'NGUENG!',
  angkotNgetem: 'TIN TIN!',
  sapiLepas: 'MOOO!',
  trukSawit: 'GRUDUK!',
  ekskavator: 'GRAAK!',
  soundHajatan: 'DUM DUM!',
  banjirRob: 'BYUR!',
  mogokBeruntun: 'TIN TIN TIN!',
  hujanBadai: 'WUSSH!',
  trukMolen: 'GRUNG GRUNG!',
  ondelOndel: 'HALO!',
};

/** The 2.5D cast, base kinds and tiered vehicles. The views may exchange entries. */
export const PERAN_25: Record<string, Peran25> = tabelKunci<Peran25>({
  ...Object.fromEntries(
    Object.entries(PERAN_DASAR).map(([kind, pemeran]) => [
      kind,
      { ...pemeran, nama: pemeran.nama ?? NAMA_AKSI_25D[kind] },
    ]),
  ),
  ...Object.fromEntries(
    Object.values(KENDARAAN_TINGKAT).map(({ id, label, golongan, ikon }) => [
      id,
      {
        nama: label,
        tim: golongan,
        ikon: `tanjakan25/poles/ikon/${ikon}.webp`,
        poles: true,
        komik: KOMIK_KENDARAAN[id],
      },
    ]),
  ),
});

const arahTim = (tim: string) => (tim === 'mundur' ? 'kiri' : 'kanan');
/** The way each big tier icon faces: each team's icons face its own way. */
const HADAP_IKON = new Map(Object.values(KENDARAAN_TINGKAT).map(({ ikon, golongan }) => [ikon, arahTim(golongan)]));

/** Whether a big tier icon has to be mirrored to face its team's way. */
export const perluCermin = (ikon: string, tim: string): boolean =>
  (HADAP_IKON.get(ikon) ?? arahTim(tim)) !== arahTim(tim);
