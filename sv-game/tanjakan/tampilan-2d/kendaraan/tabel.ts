// Which vehicles the view knows, how long each is, and by which means it is drawn.
import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import { TANGGA_KOIN } from '../../../shared/tanjakan/tangga';
import type { Tim } from '../../../shared/tim';
import type { EntriRig } from '../kuas/manifes';

export interface Kendaraan2d {
  /** Metres. */
  panjang: number;
  /** One of four: a rig of body and wheels, a single picture, a row of other kinds, a shape drawn by code. */
  rig?: string;
  sprite?: string;
  deret?: readonly string[];
  kode?: 'rob' | 'badai';
  /** A flyer hovers `tinggi` metres above the road and likes to stay `jarak` metres from the host. */
  terbang?: boolean;
  tinggi?: number;
  jarak?: number;
  tanpaTali?: boolean;
  /** Colour and outline of the shape that stands in for missing pictures. */
  warna?: string;
  nama?: string;
  penumpang?: boolean;
  /** A character: it hops where a machine judders. */
  tokoh?: boolean;
  hazard?: boolean;
  /** A picture on top: its height in metres, and how far behind the middle, as a share of the length. */
  atas?: string;
  atasTinggi?: number;
  atasX?: number;
  /** The top piece is a turning drum. */
  putar?: boolean;
}

export const KENDARAAN_2D: Readonly<Record<string, Readonly<Kendaraan2d>>> = Object.freeze({
  van: { rig: 'van', panjang: 4.7 },
  angkot: { rig: 'angkot', panjang: 4.5 },
  truk: { rig: 'truk', panjang: 5.6 },
  mpv: { rig: 'mpv', panjang: 4.5 },
  sedan: { rig: 'sedan', panjang: 4.6 },
  jip: { rig: 'jip', panjang: 3.9 },
  listrik: { rig: 'listrik', panjang: 3.6 },
  engkel: { rig: 'engkel', panjang: 5.6 },
  ambulans: { rig: 'ambulans', panjang: 4.8 },
  sport: { rig: 'sport', panjang: 4.4 },
  klasik: { rig: 'klasik', panjang: 4.5 },
  pikap: { rig: 'pikap', panjang: 5 },
  koperasi: { rig: 'koperasi', panjang: 5 },
  ojol: { rig: 'ojol', panjang: 2.1, warna: '#2FA84F', nama: 'ojol' },
  heli: { rig: 'heli', panjang: 6.2, terbang: true, tinggi: 6.8, jarak: 7.5, warna: '#E04B3A', nama: 'heli' },
  pesawat: { rig: 'pesawat', panjang: 7.4, terbang: true, tinggi: 9, jarak: 11.5, warna: '#3C7BE0', nama: 'pesawat' },
  kopdes: { rig: 'pikap', panjang: 5, penumpang: true },
  bajaj: { sprite: 'k-bajaj', panjang: 2.7 },
  bus: { sprite: 'k-bus', panjang: 9 },
  tanki: { sprite: 'k-tanki', panjang: 8 },
  kereta: { sprite: 'k-kereta', panjang: 9.5 },
  barongsai: { sprite: 'k-barongsai', panjang: 4.2, tokoh: true },
  konvoi: { deret: ['jip', 'mpv', 'sedan'], panjang: 13.6 },
  sapi: { sprite: 'k-sapi', panjang: 2.5, tokoh: true },
  sawit: { rig: 'truk', panjang: 5.6 },
  ekskavator: { sprite: 'k-ekskavator', panjang: 6 },
  horeg: { rig: 'engkel', panjang: 6.8, atas: 'k-speaker', atasTinggi: 4.2, atasX: 0.3 },
  rob: { kode: 'rob', panjang: 5.5 },
  mogok: { deret: ['mpv', 'sedan', 'klasik'], panjang: 14.4, hazard: true },
  badai: { kode: 'badai', panjang: 7, terbang: true, tinggi: 7.5, jarak: 5.5, tanpaTali: true, nama: 'badai' },
  molen: { rig: 'truk', panjang: 5.6, atas: 'k-molen', atasTinggi: 2.2, atasX: 0.34, putar: true },
  ondel: { sprite: 'k-ondel', panjang: 2.6, tokoh: true },
});

/** The kind that draws each tiered vehicle. */
export const KENDARAAN_AKSI_2D: Readonly<Record<string, string>> = Object.freeze({
  ojol: 'ojol',
  pikapSayur: 'kopdes',
  bajaj: 'bajaj',
  busTelolet: 'bus',
  trukTangki: 'tanki',
  keretaKelinci: 'kereta',
  heliDerek: 'heli',
  barongsai: 'barongsai',
  konvoiMudik: 'konvoi',
  pesawatPenarik: 'pesawat',
  angkotNgetem: 'angkot',
  sapiLepas: 'sapi',
  trukSawit: 'sawit',
  ekskavator: 'ekskavator',
  soundHajatan: 'horeg',
  banjirRob: 'rob',
  mogokBeruntun: 'mogok',
  hujanBadai: 'badai',
  trukMolen: 'molen',
  ondelOndel: 'ondel',
});

const AMBANG_KENDARAAN_KOIN = Object.freeze([
  [1, 'ojol'],
  [5, 'angkot'],
  [10, 'truk'],
  [30, 'heli'],
  [99, 'pesawat'],
] as const);

/** The pictures that face left. */
const HADAP_SPRITE: Readonly<Record<string, -1>> = Object.freeze({
  'k-bajaj': -1,
  'k-bus': -1,
  'k-kereta': -1,
  'sound-horeg-truk': -1,
});

const RIG_HOST: Readonly<Record<string, string>> = Object.freeze({
  mbg: 'van',
  kopdes: 'koperasi',
  jip: 'jip',
  sport: 'sport',
  angkot: 'angkot',
  pikap: 'pikap',
  mpv: 'mpv',
  sedan: 'sedan',
  listrik: 'listrik',
  engkel: 'engkel',
  ambulans: 'ambulans',
  klasik: 'klasik',
});

/** Loaded before the first frame: every rig that a pusher uses. */
export const RIG_AWAL: readonly string[] = Object.freeze([
  'van',
  'angkot',
  'truk',
  'ojol',
  'heli',
  'pesawat',
  'pikap',
  'engkel',
  'jip',
  'mpv',
  'sedan',
  'klasik',
]);

/** Seconds that a pusher stays after it arrives, and after each added push. */
export const TAHAN_PENDORONG = 3.4;
/** Metres from the pose line up to where bumpers meet. */
export const TINGGI_BEMPER = 0.25;

export const ambilKendaraan2d = (jenis: string): Readonly<Kendaraan2d> | undefined => ambilMilik(KENDARAAN_2D, jenis);
export const panjangKendaraan = (jenis: string): number => ambilKendaraan2d(jenis)?.panjang ?? 3;
export const kendaraanTerbang = (jenis: string): boolean => ambilKendaraan2d(jenis)?.terbang === true;

export const kendaraanDariKoin = (koin: number): string =>
  AMBANG_KENDARAAN_KOIN.findLast(([ambang]) => koin >= ambang)?.[1] ?? 'ojol';

const kendaraanDariTingkat = (tingkat: unknown): string =>
  kendaraanDariKoin(
    TANGGA_KOIN[jepit((typeof tingkat === 'number' && Math.trunc(tingkat)) || 1, 1, TANGGA_KOIN.length) - 1],
  );

export const jenisKendaraan2d = (aksi: string, tingkat: unknown): string =>
  ambilMilik(KENDARAAN_AKSI_2D, aksi) ?? kendaraanDariTingkat(tingkat);

export const hadapSprite = (gambar: string): 1 | -1 => ambilMilik(HADAP_SPRITE, gambar) ?? 1;
export const rigHost = (varian: unknown): string => ambilMilik(RIG_HOST, varian) ?? 'van';
export const normalTim = (tim: unknown): Tim => (tim === 'musuh' || tim === 'mundur' ? 'mundur' : 'maju');

export const berkasRig = ({ bodi, roda, muatan, pengendara }: EntriRig): string[] =>
  [bodi, roda, muatan?.berkas, pengendara?.berkas].filter((berkas) => berkas !== undefined);
