// Where the parts of the figures sit. Units are those of a figure before its scale: the origin is the foot of the
// sack, x runs the way of the race and y downward. Angles are degrees, clockwise.
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import type { BentukKarung } from '../tokoh/seni';
import type { IdBingkai } from './aset';

export const KEADAAN_KARUNG: readonly BentukKarung[] = ['tegak', 'mampat', 'regang', 'tinggi', 'gencet', 'terbang'];

export interface BagianRig {
  bingkai: IdBingkai;
  pos: Titik;
  putar?: number;
  cermin?: boolean;
}

export interface KeadaanKarung {
  bingkai: `karung.karung-${BentukKarung}`;
  depan: IdBingkai;
  topeng: IdBingkai;
  /** The middle of the sack's lip, how far the figure in it is shifted, and how far it leans about that middle. */
  bibirTengah: Titik;
  geserBadan: Titik;
  miringMulut: number;
}

/** What both runners have. */
export interface DefinisiRig {
  karung: Readonly<Record<BentukKarung, KeadaanKarung>>;
  /** The hands on the lip of the standing sack. */
  tanganPegang: Readonly<Record<'kiri' | 'kanan', BagianRig>>;
  /** The foremost point. */
  hidung: Titik;
  tinggiTotal: number;
  ekspresiPeta: Readonly<Record<string, IdBingkai>>;
}

/** The point of the body that a layer hangs on (none for the body itself), its frame, and the one it may change to. */
export interface LapisRig<Sendi> {
  sendi: Sendi | null;
  bingkai: IdBingkai;
  ganti?: IdBingkai;
}

const karung = (nama: BentukKarung, bibirTengah: Titik, geserBadan: Titik, miringMulut: number): KeadaanKarung => ({
  bingkai: `karung.karung-${nama}`,
  depan: `karung.karung-${nama}-depan`,
  topeng: `karung.karung-${nama}-topeng`,
  bibirTengah,
  geserBadan,
  miringMulut,
});

const KARUNG: DefinisiRig['karung'] = {
  tegak: karung('tegak', [-0.6, -93.7], [0, 0], 3.4),
  mampat: karung('mampat', [-0.3, -75.3], [0.3, 18.4], 2.3),
  regang: karung('regang', [-0.9, -114.1], [-0.4, -20.4], 4.6),
  tinggi: karung('tinggi', [0.1, -148.7], [0.7, -55.1], -0.6),
  gencet: karung('gencet', [-0.6, -164.1], [-0.1, -70.5], 3.8),
  terbang: karung('terbang', [-4.9, -143.9], [-4.4, -50.3], 24.9),
};

const KUALI = {
  badanPusat: [0, -152.3],
  tutup: { bingkai: 'kuali.tutup', pos: [-1.5, -211], putar: -6 },
  wajah: { pos: [7.3, -161.1] },
  'dekal-perut': { bingkai: 'kuali.dekal-perut', pos: [2.9, -121.5] },
  karung: KARUNG,
  tanganPegang: {
    kiri: { bingkai: 'kuali.tangan-genggam', pos: [-71.9, -115.7], putar: -165, cermin: true },
    kanan: { bingkai: 'kuali.tangan-genggam', pos: [71.9, -115.7], putar: 165 },
  },
  ikatKepala: {
    pita: { bingkai: 'karung.ikat-pita', pos: [0, -205.1] },
    simpul: { bingkai: 'karung.ikat-simpul', pos: [-66, -199.3] },
    ekor: [
      { bingkai: 'karung.ikat-ekor-1', pos: [-60.7, -199.3], putar: 5 },
      { bingkai: 'karung.ikat-ekor-2', pos: [-62, -195.3], putar: -5 },
    ],
  },
  hidung: [76.6, -42.9],
  tinggiTotal: 260,
  /** The scale at which he stands 210 tall. */
  skalaUntuk210: 0.808,
  ekspresiPeta: {
    senang: 'kuali.wajah-senang',
    bangga: 'kuali.wajah-semangat',
    tekad: 'kuali.wajah-tekad',
    kaget: 'kuali.wajah-takut',
    ngos: 'kuali.wajah-sedih',
    sedih: 'kuali.wajah-sedih',
    pusing: 'kuali.wajah-pusing',
    pedas: 'kuali.wajah-takut',
  },
} as const;

const BELANGA = {
  mangkukPusat: [2.1, -139.9],
  wajah: { pos: [16.6, -134.5] },
  kumis: { bingkai: 'belanga.kumis', pos: [17.6, -123.3] },
  handuk: { bingkai: 'belanga.handuk', pos: [4.1, -100.9] },
  medali: { bingkai: 'belanga.medali', pos: [18.5, -98.8] },
  karung: KARUNG,
  tanganPegang: {
    kiri: { bingkai: 'belanga.tangan-genggam', pos: [-63.7, -117.3], putar: -150, cermin: true },
    kanan: { bingkai: 'belanga.tangan-genggam', pos: [69.9, -117.3], putar: 150 },
  },
  hidung: [76.6, -42.9],
  tinggiTotal: 199.1,
  ekspresiPeta: {
    senang: 'belanga.wajah-sombong',
    bangga: 'belanga.wajah-pamer',
    tekad: 'belanga.wajah-tekad',
    kaget: 'belanga.wajah-kaget',
    ngos: 'belanga.wajah-lelah',
    sedih: 'belanga.wajah-lelah',
    pusing: 'belanga.wajah-pusing',
    pedas: 'belanga.wajah-kaget',
    tawa: 'belanga.wajah-tawa',
    kesal: 'belanga.wajah-kesal',
    sombong: 'belanga.wajah-sombong',
    pamer: 'belanga.wajah-pamer',
  },
} as const;

export type SendiKomodo = 'pinggul' | 'pinggul2' | 'bahuDepan' | 'bahuDepan2' | 'ekor' | 'syalEkor' | 'leher' | 'syal';
export type SendiSoang = 'pinggulBelakang' | 'pinggulDepan' | 'leher' | 'sayap' | 'leher.kepala';

const KOMODO: readonly LapisRig<SendiKomodo>[] = [
  { sendi: 'pinggul2', bingkai: 'komodo.kaki-belakang-b', ganti: 'komodo.kaki-belakang-a' },
  { sendi: 'bahuDepan2', bingkai: 'komodo.kaki-depan-b', ganti: 'komodo.kaki-depan-a' },
  { sendi: 'ekor', bingkai: 'komodo.ekor' },
  { sendi: null, bingkai: 'komodo.badan' },
  { sendi: 'pinggul', bingkai: 'komodo.kaki-belakang-a', ganti: 'komodo.kaki-belakang-b' },
  { sendi: 'bahuDepan', bingkai: 'komodo.kaki-depan-a', ganti: 'komodo.kaki-depan-b' },
  { sendi: 'syalEkor', bingkai: 'komodo.syal-ekor' },
  { sendi: 'leher', bingkai: 'komodo.kepala-tutup', ganti: 'komodo.kepala-buka' },
  { sendi: 'syal', bingkai: 'komodo.syal-simpul' },
];

/** The goose's head hangs on its neck, not on its body. */
const SOANG: readonly LapisRig<SendiSoang>[] = [
  { sendi: 'pinggulBelakang', bingkai: 'soang.kaki-langkah', ganti: 'soang.kaki-diri' },
  { sendi: 'leher', bingkai: 'soang.leher' },
  { sendi: null, bingkai: 'soang.badan' },
  { sendi: 'pinggulDepan', bingkai: 'soang.kaki-diri', ganti: 'soang.kaki-langkah' },
  { sendi: 'sayap', bingkai: 'soang.sayap-lipat', ganti: 'soang.sayap-kepak' },
  { sendi: 'leher.kepala', bingkai: 'soang.kepala-tutup', ganti: 'soang.kepala-buka' },
];

/** The animals' layers are in the order in which they are drawn. */
export const RIG_KUALIBELANGA = {
  kuali: KUALI,
  belanga: BELANGA,
  komodo: { lapisan: KOMODO },
  soang: { lapisan: SOANG },
};

/** The scale of both runners. */
export const SKALA_PELARI_LOMBA = KUALI.skalaUntuk210;

/** The size of each subject against its frames' logical size. */
export const SKALA_SENI_LOMBA = {
  kerupuk: 0.545,
  bakiak: 0.736,
  kipas: 0.5,
  minyak: 0.52,
  cabai: 0.5,
  gerobak: 1,
  oseng: 0.93,
  sutil: 0.583,
  komodo: 0.72,
  soang: 0.62,
  piala: 0.79,
  centong: 1.68,
} as const;
