import type { OverlayPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { PinNama } from '../barisan';
import type { IntiPentoldaki, KeadaanPentoldaki, KejadianPentoldaki, PenontonPentoldaki } from '../inti';
import type { KualitasPentoldaki, TataPentoldaki } from '../rupa';
import type { GiftPotret } from './kartu';

// Every `t` of the HUD is the hub's visual time, in seconds.

/** The join words, and whether viewers can join by comment. */
export interface CaraPentoldaki {
  kataMaju: string;
  kataMundur: string;
  komentar: boolean;
}

export interface KomentarPentoldaki extends PenontonPentoldaki {
  tim: Tim;
  teks: string;
}

export interface OpsiTeksBesar {
  lama?: number;
  kelas?: string;
  prio?: number;
}

/** What the parts of the HUD share. */
export interface LayarHud {
  readonly akar: HTMLElement;
  lebar: number;
  tinggi: number;
  tata: TataPentoldaki;
  overlay: OverlayPentoldaki;
  cara: CaraPentoldaki;
}

export interface OpsiHudPentoldaki {
  kendali?: { tekanSentuh(saat: number): void };
  demo?: boolean;
  /** Shows the touch button on any device. */
  sentuh?: boolean;
  onSentuh?(): void;
}

export interface HudPentoldaki {
  kejadian(kejadian: KejadianPentoldaki, S: KeadaanPentoldaki, t: number): void;
  perbarui(S: KeadaanPentoldaki, inti: Pick<IntiPentoldaki, 'barisan'>, pin: readonly PinNama[], t: number): void;
  besar(teks: string, t: number, opsi?: OpsiTeksBesar): void;
  /** `markup` goes into the page as it is. */
  spanduk(markup: string, t: number, lama?: number, kelas?: string): void;
  ukur(): void;
  komentar(komentar: KomentarPentoldaki, t: number): boolean;
  setOverlay(saklar: Partial<OverlayPentoldaki>): void;
  /** The top space, in percent of the height. */
  setAtas(persen: number): void;
  /** Puts the loaded sprites in place of the drawn icons. */
  pasangSeniUi(): void;
  setKualitas(level: KualitasPentoldaki): void;
  sinemaAktif(): boolean;
  belumDibaca(): GiftPotret[];
  datar(): boolean;
  setCara(cara: Partial<CaraPentoldaki>): void;
  /** Lets the loading screen go. */
  muatSelesai(): void;
}
