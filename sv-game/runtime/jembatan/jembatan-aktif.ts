import type { PesanInduk } from './induk';

export const TINGKAT_KUALITAS = ['rendah', 'sedang', 'tinggi'] as const;
export type Kualitas = (typeof TINGKAT_KUALITAS)[number];

/** What a game hands to the phone app's bridge. */
export interface KontrolGame {
  setKualitas?(level: Kualitas): void;
  setSuara?(on: boolean): void;
  fps?(): number;
}

/** The bridge between the phone app's live page and whichever game runs in its frame. */
export interface JembatanHp {
  readonly versi: number;
  aktif: boolean;
  readonly game: string;
  /** A ticket is known for the game. */
  readonly token: boolean;
  tampak: boolean;
  /** Frame-rate cap; 0 means none. */
  batasFps: number;
  kualitas: Kualitas;
  komentar: boolean;
  suara: boolean;
  /** The accepted parent origin, "" when none. */
  readonly asalUi: string;
  pasang(kontrol: KontrolGame): void;
  pesan(pesan: unknown): void;
  ws(kejadian: string, data?: unknown): void;
  on(kejadian: string, fungsi: (kejadian: string, data?: unknown) => void): void;
  kirimUi(pesan: PesanInduk): boolean;
  /** Added by the measurement overlay; called every processed frame. */
  bingkai?(t: number): void;
}

declare global {
  var __svHp: JembatanHp | undefined;
}

export const jembatanAktif = (): JembatanHp | undefined => {
  const jembatan = globalThis.__svHp;
  return jembatan?.aktif ? jembatan : undefined;
};

/** True when the page runs in a frame of the phone app. */
export const hostAktif = () => jembatanAktif() !== undefined;
export const cekModeHost = hostAktif;
