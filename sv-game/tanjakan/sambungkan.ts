import type { BusGift } from '../runtime/bus-gift';
import type { CatatanKeadaan, PenulisKeadaan } from '../runtime/keadaan';
import type { LoopGame } from '../runtime/loop';
import type { PesanAksi, PesanLain, Sambungan } from '../runtime/sambungan';
import type { Tampilan } from '../runtime/tampilan';
import type { HudTanjakan, IntiTanjakan, KeadaanHud, PesanAtur } from './tipe';

/** The HUD calls that the mirror replays. */
export type PanggilanHud = 'toast' | 'sorot' | 'splash' | 'winGift' | 'targetCapai';

/** A HUD that notes its event calls while somebody watches the mirror. */
export interface BungkusHud {
  /** For the core and for drawing. */
  hud: HudTanjakan;
  hudAsli: HudTanjakan;
  /** Number of mirror watchers. */
  readonly minta: number;
  setMinta(n: number): void;
  ambilAntre(): [PanggilanHud, unknown[]][];
  /** The last state given to `update`. */
  readonly hudS: KeadaanHud | null;
}

export interface OpsiSambungkan {
  game: IntiTanjakan;
  bungkus: BungkusHud;
  bus: BusGift;
  loop: LoopGame;
  demo: boolean;
  q: URLSearchParams;
  /** The look that the mirror takes. */
  tampilan?: '3d' | '2.5d';
  /** The running view. */
  mesin?: Tampilan;
  aksiMasuk?(kind: string, n: number, by: string, ev: string): void;
  /** Another action in place of an incoming one, or null to keep it. */
  ubahAksi?(kind: string, koin: number | undefined, pesan: PesanAksi): { kind: string; koin: number } | null;
  onPesan?(pesan: PesanLain): void;
}

export type KirimAksi = (kind: unknown, n?: number, by?: string, ev?: string, av?: string, koin?: number) => boolean;

export interface TanjakanTersambung {
  kirim: KirimAksi;
  atur(pesan: PesanAtur): void;
  /** The restored snapshot. */
  pulihan: CatatanKeadaan | null;
  simpanK: PenulisKeadaan | null;
  sambungan: Sambungan | null;
}

/** The page's test handle; views add members of their own. */
export interface PeganganUji {
  kirim: KirimAksi;
  atur(pesan: PesanAtur): void;
  game: IntiTanjakan;
  bus: BusGift;
  loop: LoopGame;
  tampilan: string;
  mesin: string;
  keadaan: { simpan: PenulisKeadaan | null; pulihan: CatatanKeadaan | null; sambungan(): Sambungan | null };
}

const belum = (): never => {
  throw new Error('in work');
};
export const bungkusHud = (_hud: HudTanjakan): BungkusHud => belum();
export const tampilkanJurus = (_id: string, _nama?: string, _n?: number): void => belum();
export const sambungkanTanjakan = (_opsi: OpsiSambungkan): TanjakanTersambung => belum();
