import type { PengendaliMenang } from '../inti/cara-menang';
import type { KeadaanRonde, RuangInti } from '../tipe';

export interface OpsiLapisMenang {
  baru: PengendaliMenang;
  G: RuangInti;
  S: KeadaanRonde;
  parent?: HTMLElement;
}

/** The win mode's page elements over the game: countdown, red flash and the finish wall's bar. */
export interface LapisanMenang {
  perbarui(dt: number): void;
  keadaan(): { hitung: string; tembok: boolean };
  hapus(): void;
}

const belum = (): never => {
  throw new Error('in work');
};
export const pasangLapisMenang = (_opsi: OpsiLapisMenang): LapisanMenang => belum();
