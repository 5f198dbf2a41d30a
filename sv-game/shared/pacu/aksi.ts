import { ambilMilik } from '../bersih/saring';
import type { Tim } from '../tim';

/** The race's own words for the two teams: the streamer's boat and its rival. */
export const DAFTAR_SISI_PACU = ['kawan', 'lawan'] as const;
export type SisiPacu = (typeof DAFTAR_SISI_PACU)[number];

const SISI_TIM_PACU: Readonly<Record<Tim, SisiPacu>> = { maju: 'kawan', mundur: 'lawan' };
export const NAMA_SISI_PACU: Readonly<Record<SisiPacu, string>> = { kawan: 'Kawan', lawan: 'Lawan' };

export interface AksiPacu {
  readonly label: string;
  readonly golongan: Tim;
  /** From 1; the like kinds have no tier and no price. */
  readonly tingkat?: number;
  readonly koin?: number;
  /** Metres of push a unit, and the seconds over which they are spread. */
  readonly jarak: number;
  readonly detik: number;
  /** Drawn as a trap on the other boat. In the race's arithmetic it is a push like any other. */
  readonly jebakan?: true;
  /** A free kind. */
  readonly khusus?: true;
  readonly efek: string;
  readonly desk: string;
}

const satuDesimal = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });

/** Such as "+0,1 m" and "+1.500 m". */
export const tulisJarakPacu = (meter: number): string => `+${satuDesimal.format(Math.round(meter * 10) / 10)} m`;

const efekTim = (tim: Tim, meter: number) => `${NAMA_SISI_PACU[SISI_TIM_PACU[tim]]} ${tulisJarakPacu(meter)}`;

/** Both teams pay and gain the same in a tier. */
const TINGKAT = [
  { koin: 1, jarak: 3, detik: 1 },
  { koin: 5, jarak: 15, detik: 2.5 },
  { koin: 10, jarak: 30, detik: 3 },
  { koin: 30, jarak: 90, detik: 3.5 },
  { koin: 100, jarak: 300, detik: 5 },
];

function aksi(label: string, golongan: Tim, tingkat: number, desk: string): AksiPacu {
  const nilai = TINGKAT[tingkat - 1];
  return Object.freeze({ label, golongan, tingkat, ...nilai, efek: efekTim(golongan, nilai.jarak), desk });
}

const jebakan = (...isi: Parameters<typeof aksi>): AksiPacu => Object.freeze({ ...aksi(...isi), jebakan: true });

const like = (label: string, golongan: Tim, desk: string): AksiPacu =>
  Object.freeze({
    label,
    golongan,
    jarak: 0.1,
    detik: 0.6,
    khusus: true,
    efek: `${efekTim(golongan, 0.1)} per like`,
    desk,
  });

export const AKSI_PACU = Object.freeze({
  sorak: aksi('Sorak kampung', 'maju', 1, 'Pendayung pengirim berdiri bersorak, perahu Kawan maju.'),
  layang: aksi('Layang-layang', 'maju', 2, 'Layang-layang raksasa menarik perahu Kawan.'),
  meriam: jebakan('Meriam bambu', 'maju', 3, 'Meriam bambu menembakkan air ke perahu Lawan.'),
  gajah: aksi('Gajah Sumatera', 'maju', 4, 'Gajah menyemprotkan air mendorong perahu Kawan.'),
  bono: aksi('Ombak Bono', 'maju', 5, 'Ombak Bono membawa perahu Kawan melesat.'),
  sorakLawan: aksi('Sorak kampung', 'mundur', 1, 'Pendayung pengirim berdiri bersorak, perahu Lawan maju.'),
  gendangPerang: aksi('Gendang perang', 'mundur', 2, 'Gendang perang, dayung Lawan serempak.'),
  jaring: jebakan('Jaring nelayan', 'mundur', 3, 'Jaring menjerat perahu Kawan.'),
  buayaGigit: jebakan('Buaya', 'mundur', 4, 'Buaya menggigit buritan perahu Kawan.'),
  nagaHadang: jebakan('Naga sungai', 'mundur', 5, 'Naga sungai menghadang perahu Kawan.'),
  likeKawan: like('Tepuk tangan', 'maju', 'Like pemain Jalur Kawan.'),
  likeLawan: like('Sorakan lawan', 'mundur', 'Like pemain Jalur Lawan.'),
});

export type KindPacu = keyof typeof AKSI_PACU;

export const adalahKindPacu = (kind: unknown): kind is KindPacu => ambilMilik(AKSI_PACU, kind) !== undefined;

/** Per team its five paid kinds, the lowest tier first. */
export const KIND_TINGKAT_PACU: Readonly<Record<Tim, readonly KindPacu[]>> = Object.freeze({
  maju: Object.freeze(['sorak', 'layang', 'meriam', 'gajah', 'bono'] as const),
  mundur: Object.freeze(['sorakLawan', 'gendangPerang', 'jaring', 'buayaGigit', 'nagaHadang'] as const),
});

export const LIKE_PACU: Readonly<Record<Tim, KindPacu>> = Object.freeze({ maju: 'likeKawan', mundur: 'likeLawan' });

/** A kind as the race reads it; `tingkat` and `koin` of a like are 0. */
export interface AksiIntiPacu {
  readonly g: SisiPacu;
  readonly nama: string;
  readonly jarak: number;
  readonly detik: number;
  readonly tingkat: number;
  readonly koin: number;
}

export const AKSI_INTI_PACU = Object.freeze(
  Object.fromEntries(
    Object.entries(AKSI_PACU).map(([kind, { golongan, label, jarak, detik, tingkat = 0, koin = 0 }]) => [
      kind,
      Object.freeze({ g: SISI_TIM_PACU[golongan], nama: label, jarak, detik, tingkat, koin }),
    ]),
  ),
) as Readonly<Record<KindPacu, AksiIntiPacu>>;

/** What a team's full call meter brings. */
export const PUNCAK_PANGGIL_PACU = Object.freeze({
  kawan: { nama: 'OMBAK BONO', kind: 'bono' },
  lawan: { nama: 'NAGA SUNGAI', kind: 'nagaHadang' },
} as const);

/** The ids of the default gift rules. */
export const ID_EVENT_KIND_PACU: Readonly<Partial<Record<KindPacu, string>>> = Object.freeze({
  sorak: 'rose',
  sorakLawan: 'tiktok',
});

/** The groups of the test panel. */
export const URUT_PANEL_PACU = Object.freeze({
  bantuan: [...KIND_TINGKAT_PACU.maju, LIKE_PACU.maju],
  musuh: [...KIND_TINGKAT_PACU.mundur, LIKE_PACU.mundur],
});
export const JUDUL_PANEL_PACU = Object.freeze({ bantuan: 'Jalur Kawan', musuh: 'Jalur Lawan' });

/** Kinds that stored settings may still name. */
export const KIND_LAMA_PACU: Readonly<Record<string, KindPacu>> = Object.freeze({
  semangat: 'sorak',
  gendang: 'layang',
  dayungEmas: 'meriam',
  pesut: 'gajah',
  naga: 'bono',
  ranting: 'sorakLawan',
  kayu: 'gendangPerang',
  buaya: 'jaring',
  pusaran: 'buayaGigit',
  tongkang: 'nagaHadang',
});

/** What n units do, such as "Kawan +45 m"; empty for an unknown kind. */
export function ketAksiPacu(kind: string, n = 1): string {
  const aksi = ambilMilik(AKSI_PACU, kind);
  return aksi ? efekTim(aksi.golongan, aksi.jarak * n) : '';
}

/** The same text under the control app's name. */
export { ketAksiPacu as efekAksiPacu };
