import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import { panggilApi } from '../../inti/api';
import { kiniMaju } from '../../inti/dasar/jam';

export * from '../../host/sakelar-hp';
export * from '../../sambungan/live/sesi-hp';
export * from './ponsel/bacaan';
export { pesanGalatHp } from './ponsel/pesan-galat';

// ---------------------------------------------------------------- a live on the phone

/** How often the phone host calls the heartbeat address. */
export const jedaDetakMs = 25_000;
/** How long the live page waits for the game frame. */
export const batasSiapGameMs = 20_000;

export const buatUrlDetak = (api: string, sesi: string): string =>
  `${api.replace(/\/+$/, '')}/v1/sessions/${encodeURIComponent(sesi)}/detak`;

/** The ticket with which the game frame signs in. */
export const mintaTiketGame = (sesi: string): Promise<Jawaban['tiket']> =>
  panggilApi<'tiket'>(`/v1/sessions/${encodeURIComponent(sesi)}/tiket`, { method: 'POST' });

/** Allows `n` calls in any stretch of `jendelaMs`. */
export function buatPembatasLaju(n = 3, jendelaMs = 60_000, jam = kiniMaju): { boleh(): boolean } {
  let tercatat: number[] = [];
  return {
    boleh() {
      const kini = jam();
      tercatat = tercatat.filter((at) => kini - at < jendelaMs);
      if (tercatat.length >= n) return false;
      tercatat.push(kini);
      return true;
    },
  };
}

// ---------------------------------------------------------------- texts

/** An address of which only its owner recognises the rest. */
export function samarkanEmail(alamat: string): string {
  const at = alamat.indexOf('@');
  if (at < 1) return alamat && '***';
  return `${alamat.slice(0, Math.min(2, at))}***${alamat.slice(at)}`;
}

// ---------------------------------------------------------------- features

/** The groups of the feature menu, in its order. */
export const grupFitur = ['live', 'permainan', 'penonton', 'laporan', 'akun'] as const;
export type GrupFitur = (typeof grupFitur)[number];

interface IsianFitur {
  /** Why it is not on the phone, or where it will go. */
  alasan?: string;
  /** The planned stage. */
  target?: string;
  catatan?: string;
  /** How the phone shows it: in the feature menu, as a tab or as a screen of its own. */
  hp?: { menu: string; ikon: string; nada: string; kata: string } | { tab: string } | { layar: string };
}

/** A feature of the control app, as the phone sees it. */
export interface FiturHp extends Readonly<IsianFitur> {
  readonly id: string;
  readonly nama: string;
  readonly grup: GrupFitur;
  /** The desktop pages that it stands for. */
  readonly halaman: readonly string[];
  readonly android: 'ada' | 'segera' | 'khususPc';
}

export const buatFitur = (
  id: string,
  nama: string,
  grup: GrupFitur,
  halaman: readonly string[],
  android: FiturHp['android'],
  lain: IsianFitur = {},
): FiturHp => Object.freeze({ id, nama, grup, halaman: Object.freeze([...halaman]), android, ...lain });
