import type { HudTanjakan, KeadaanRonde, KonteksInti, RuangInti } from '../../tipe';
import type { Dunia25 } from './dunia';
import type { Host25 } from './host';
import type { Partikel25 } from './partikel';

type Bunyi = (isyarat: string, opsi?: { kuat?: number; nada?: number; balik?: boolean; durasi?: number }) => unknown;

/** What the moment director hands to each of its parts. */
export interface KonteksMomen {
  G: RuangInti;
  S: KeadaanRonde;
  inti: KonteksInti;
  hud?: Partial<HudTanjakan>;
  host: Host25;
  dunia: Dunia25;
  partikel?: Partikel25 | null;
  /** A recorded cue, and a synthesized one. */
  bunyi: Bunyi;
  sintesis: Bunyi;
  /** The level of the rain's sound. */
  hujan(level: number): void;
  guncang?(kuat: number): void;
  kilat?(kuat: number, warna?: string): void;
  /** Asks for a close-up; a stronger one that is running keeps the camera. */
  dekat(zoom: number, detik: number): unknown;
}
