import type { OpsiResep } from './katalog';
import type { SetelanSuara } from './setelan';

export interface OpsiBunyi extends OpsiResep {
  /** Delay in seconds. */
  tunda?: number;
}

export interface MesinSuara {
  /** Makes or wakes the audio context; browsers let it run only after a gesture. */
  siap(): AudioContext | null;
  atur(setelan: unknown): void;
  /** Origin of the service, from which the streamer's own sound files come. */
  sumber(asal: string): void;
  /** Plays one sound, by its recipe name. */
  bunyi(nama: string, opsi?: OpsiBunyi): void;
  /** Rain in the background, level 0 to 1. */
  hujanLatar(level?: number): void;
  /** Engine and tyres, called every frame: level 0 to 1, more gas, tyres that slip. */
  mesin(level?: number, dorong?: boolean, selip?: boolean): void;
  /** Rumble of a duel, level 0 to 1. */
  gemuruh(level?: number): void;
  /** The music loop, with an intensity of 1 to 3. */
  musik(nyala: boolean, intensitas?: number): void;
  /** Sirens of the vehicles that are active, by action kind. */
  kendaraan(jumlah?: Readonly<Record<string, number>>): void;
  /** Plays a siren of DAFTAR_SIRINE for a while. */
  cobaKendaraan(sirine: string, detik?: number): void;
  /** Fades out everything that goes on by itself. */
  diam(): void;
  readonly volume: SetelanSuara;
}

/** The synthesized sound of a game page. */
export declare function createSuara(): MesinSuara;
