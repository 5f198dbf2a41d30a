import type { ModeMenang } from '../../shared/tanjakan/pilihan';
import type { AlasanMenang, LapisMenang } from '../tipe';

export type { ModeMenang };

/** The wall at the road's end; its hit points are metres of pressing. */
export interface TembokFinis {
  hp: number;
  hpMax: number;
  jebol: boolean;
  /** Time of the last press in s, -9 before any. */
  tekanT: number;
}

export interface KeadaanMenang {
  /** The layer's own copy of the rules. */
  aturan: Record<string, unknown> | null;
  /** Time the car has spent behind the start line, s, and the whole seconds left there. */
  zS: number;
  detikS: number;
  fw: TembokFinis | null;
  alasan: AlasanMenang;
  on?: boolean;
}

export interface KunciMenang {
  mode: ModeMenang;
}

/** What outlives a reload of the page. */
export interface CatatanMenang {
  /** Time of writing in ms. */
  at: number;
  ronde: number;
  kunci: KunciMenang | null;
  alasan: string;
  zS: number;
  fw: { hp: number; hpMax: number; jebol: boolean } | null;
}

export interface MenangDitinggal extends Pick<KeadaanMenang, 'zS' | 'fw'> {
  ronde: number;
  kunci: KunciMenang;
}

export interface OpsiCaraMenang {
  aktif?(): boolean;
  /** The clock in s. */
  kini?(): number;
  simpan?(): void;
  /** Moves the drawn start wall back by this many metres; 0 puts it back. */
  geserBatas?(meter: number): void;
  sesudahSiap?(): void;
  sebelumLangkah?(): void;
}

export interface HitungMenang {
  sisi: 'start' | 'finis';
  sisa: number;
}

export interface CaraMenang extends LapisMenang {
  readonly kunci: KunciMenang | null;
  readonly st: KeadaanMenang;
  mode(): ModeMenang;
  modeAturan(): ModeMenang;
  kunciBaru(): void;
  siapkan(): void;
  mulaiRonde(): void;
  sesuaikan(): void;
  atur(aturan: unknown): void;
  matikan(): void;
  samakanTembok(): void;
  /** After each core step; `tick` tells that the phase clock advanced. */
  langkah(dt: number, tick: boolean): void;
  hitung(): HitungMenang | null;
  pulih(catatan: unknown): { kunci: KunciMenang | null; tahan: LapisMenang['tahanPulih']; alasan: string };
  lepasPulih(): void;
  /** Length of the start zone, m. */
  zona(): number;
  akhirDetik(): number;
  tahanDetik(): number;
  pasangBatasStart(on: boolean): void;
}

export interface OpsiPengendaliMenang extends Pick<OpsiCaraMenang, 'geserBatas' | 'sesudahSiap'> {
  kunciSesi?: string;
  /** Whether the rules switch the layer on. */
  syarat?(aturan: Record<string, unknown>): boolean;
  saatGanti?(on: boolean): void;
  bunyiHitung?(angka: number, akhir: boolean, paritas: 0 | 1): void;
}

export interface PengendaliMenang {
  readonly st: KeadaanMenang & { on: boolean };
  readonly cm: CaraMenang;
  /** The number shown (0 for none), its pulse, and the tick counter. */
  readonly hit: { angka: number; pulsa: number; tok: number };
  readonly on: boolean;
  readonly alasan: AlasanMenang;
  atur(aturan: unknown): void;
  /** The tiered vehicle that plays an incoming action, or null to keep the action. */
  ubahAksi(kind: string, koin?: number, aksi?: unknown): { kind: string; koin: number } | null;
  ronde(): void;
  langkah(dt: number, tick: boolean): void;
  hitung(): HitungMenang | null;
  perbaruiHitung(dt: number): void;
  pulih(): void;
  keadaan(): {
    on: boolean;
    menang: ModeMenang;
    menangAturan: ModeMenang;
    alasan: AlasanMenang;
    zonaStart: { detik: number; panjang: number; batas: number | undefined };
    tembokFinis: { hp: number; hpMax: number; jebol: boolean } | null;
    hitung: HitungMenang | null;
    perang: boolean;
  };
}
