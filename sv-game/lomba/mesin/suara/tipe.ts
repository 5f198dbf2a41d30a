import type { AudioAset } from '../../../runtime/kanvas/audio';
import type { Meja } from '../../../shared/suara/pemutar/meja';
import type { ResepGame } from '../../../shared/suara/pemutar/panggung';
import type { PermintaanSuara } from '../../../shared/suara/pemutar/penjaga';
import type { Panggung, Suara } from '../../../shared/suara/resep/suara';
import type { EntriAudio } from '../../../shared/suara/tabel-audio';
import type { IntiLomba, KeadaanInti } from '../inti';
import type { OpsiBunyi, SuaraPentas } from '../pentas';

export const BUS_LOMBA = ['utama', 'benturan', 'splash', 'adu', 'akhir', 'musik'] as const;
export type BusLomba = (typeof BUS_LOMBA)[number];

/** A sound's bus, and the seconds that must lie between two starts of it. */
export type BarisSuara = readonly [bus: BusLomba, jeda: number];

export interface MusikLomba {
  /** The recorded loop, the layer that joins it for the last seconds, and that layer's level in decibels. */
  utama: string;
  akhir: string;
  dbAkhir: number;
  /** Seconds of a bar. */
  bar: number;
  /** Seconds after its loop start at which the layer enters, `nanti` seconds from now. */
  awalAkhir(nanti: number, lomba: KeadaanSuara | null): number;
  /** The groove that plays when the recording cannot be had: seconds of a step, and what sounds on one. */
  langkah: number;
  ketuk(hitungan: number, akhir: boolean): readonly Suara[];
}

/** The clash's drone at a level from 0 to 5: pitch and cutoff in Hz, and the time constants with which they follow. */
export interface DengungLomba {
  nada(level: number, kini: number): number;
  saring(level: number): number;
  ikutNada: number;
  ikutSaring: number;
  /** A vibrato on the pitch: its rate and its depth, both in Hz. */
  getar?: { laju(level: number): number; dalam(level: number): number };
}

/** All that a game says of its sound. The tables are read at every use, so a mode may add keys to them. */
export interface BunyiGame {
  benih: number;
  kunci: Readonly<Record<string, BarisSuara>>;
  /** Never dropped for the number of voices. */
  penting: ReadonlySet<string>;
  resep: Readonly<Record<string, ResepGame>>;
  berkas: Readonly<Record<string, EntriAudio>>;
  /** The gain of a key's file in decibels. */
  db(kunci: string): number;
  /** The one key whose file follows `nada` with its speed. */
  bernada: string;
  /** How a sound counts as a voice, by the seconds of its file; null is a recipe. */
  jatah(durasi: number | null): Pick<PermintaanSuara, 'lama' | 'sekunci'>;
  /** The sounds of a clash's release and of an overtake. */
  aduLepas: string;
  salip: string;
  /** The host's state in which he pants, and the sound of it. */
  napas: { keadaan: string; kunci: string };
  musik: MusikLomba;
  dengung: DengungLomba;
}

export interface OpsiSuaraLomba {
  /** The asset loader's, so that a file is decoded once. */
  audio: AudioAset;
  /** False for a page that never plays music. */
  musik?: boolean;
}

/** The audio graph, once there is one. */
export interface GrafikLomba extends Meja<BusLomba> {
  readonly panggung: Panggung;
}

/** What the engine watches of a race. */
export interface KeadaanSuara extends Pick<KeadaanInti, 'fase' | 'sisa'> {
  A: Pick<KeadaanInti['A'], 'lambatAkhir' | 'skalaLambat'>;
  adu: Pick<KeadaanInti['adu'], 'on' | 'lv'>;
  host: Pick<KeadaanInti['host'], 'keadaan'>;
}

export interface StatusSuaraLomba {
  jalan: boolean;
  vol: Record<BusLomba, number>;
  musik: 'berkas+akhir' | 'berkas' | 'sintesis' | 'mati';
  berkasSiap: number;
  berkasTotal: number;
  /** By key: all plays, and those from a file. */
  putar: Record<string, number>;
  putarBerkas: Record<string, number>;
}

export type PemuatBunyi = (ctx: AudioContext, kunci: string) => Promise<AudioBuffer | null | undefined>;

/** A race's sound. While its context does not run, nothing sounds and nothing is booked. */
export interface MesinSuaraLomba<Inti extends Pick<IntiLomba, 'on'> = Pick<IntiLomba, 'on'>> extends SuaraPentas {
  readonly ctx: AudioContext | null;
  /** Makes the audio context or wakes it; a browser may let it run only after a gesture. */
  siap(): void;
  /** Lays levels from 0 to 3 over the present ones. */
  atur(level: Partial<Record<BusLomba, number>>): void;
  /** True when the sound was started. */
  bunyi(kunci: string, opsi?: OpsiBunyi): boolean;
  /** The clash's drone, from 1 to 5; 0 ends it. */
  tegang(level: number): void;
  /** Wishes for the music and for its last layer; they start when they can. */
  musik(on: boolean): void;
  musikAkhir(on: boolean): void;
  pasang(inti: Inti, keadaan: KeadaanSuara): void;
  perbarui(dt: number): void;
  /** A preview. */
  coba(kunci: string): boolean;
  /** Gives a key a buffer that wins over its file and its recipe. */
  pasangBerkas(kunci: string, buffer: AudioBuffer | null): void;
  /** Asks a loader for such a buffer for every key in turn; `gagal` lists those that got none. */
  muatBerkas(pemuat?: PemuatBunyi): Promise<{ ok: number; gagal: string[] }>;
  status(): StatusSuaraLomba;
}
