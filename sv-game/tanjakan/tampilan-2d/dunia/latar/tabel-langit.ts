import type { KualitasDunia } from '../kamera';
import type { PerZona } from '../tabel-zona';

export interface InfoLangit {
  W: number;
  H: number;
  /** The road's scroll, px. */
  camPx: number;
  waktu: number;
  kual: KualitasDunia;
}

export interface RupaLangit {
  /** Colours of the clouds, of their shade and of the sun's glow; without the last there is no sun. */
  awan: string;
  bayang: string;
  mat?: string;
  /** How strongly cloud pictures take the cloud colour. */
  tint?: number;
  banyak?: boolean;
  burung?: boolean;
  /** The birds are herons. */
  camar?: boolean;
  layangan?: boolean;
  asap?: boolean;
  debu?: boolean;
  bulan?: boolean;
  bintang?: boolean;
}

export const LANGIT_ZONA: PerZona<RupaLangit> = {
  kampung: { awan: '#FFFFFF', bayang: '#D9E8F5', mat: '#FFE8A0', burung: true, layangan: true },
  pasar: { awan: '#FFF8EA', bayang: '#EBDDC2', mat: '#FFD98A', burung: true },
  sawit: { awan: '#FFFFFF', bayang: '#D3E5F2', mat: '#FFF0B0', burung: true },
  kebakaran: { awan: '#7E6254', bayang: '#4E382E', mat: '#FF8A3A', asap: true, banyak: true, tint: 0.62 },
  sawah: { awan: '#FFFFFF', bayang: '#DCEBF5', mat: '#FFEFAA', burung: true, layangan: true },
  kota: { awan: '#F2F6FA', bayang: '#C6D1DC', mat: '#FFF3C4', burung: true },
  tambang: { awan: '#FFFFFF', bayang: '#E2DCCB', mat: '#FFF4CC', debu: true },
  rob: { awan: '#A9B2BE', bayang: '#76818F', banyak: true, tint: 0.55 },
  pantai: { awan: '#FFFFFF', bayang: '#D6E7F4', mat: '#FFE9A8', burung: true, camar: true, layangan: true },
  malam: { awan: '#3E4372', bayang: '#262A52', bulan: true, bintang: true, tint: 0.72 },
};

export interface LapisAwan {
  benih: number;
  /** Share of the road's scroll, and drift in px/s. */
  geser: number;
  angin: number;
  /** The band that the clouds keep to, in shares of the canvas height. */
  atas: number;
  bawah: number;
  lebar: number;
  alfa: number;
  /** Share of the quality's number of clouds. */
  porsi: number;
  tipis?: boolean;
  gambar: readonly string[];
}

/** Back to front. */
export const LAPIS_AWAN: readonly LapisAwan[] = [
  {
    benih: 11,
    geser: 0.02,
    angin: 3,
    atas: 0.2,
    bawah: 0.4,
    lebar: 190,
    alfa: 0.5,
    porsi: 1,
    tipis: true,
    gambar: ['awan2', 'awan4'],
  },
  {
    benih: 23,
    geser: 0.045,
    angin: 7,
    atas: 0.14,
    bawah: 0.4,
    lebar: 250,
    alfa: 0.85,
    porsi: 1,
    gambar: ['awan1', 'awan5', 'awan6'],
  },
  {
    benih: 37,
    geser: 0.085,
    angin: 12,
    atas: 0.3,
    bawah: 0.46,
    lebar: 340,
    alfa: 0.96,
    porsi: 0.6,
    gambar: ['awan3', 'awan5', 'awan6'],
  },
];
