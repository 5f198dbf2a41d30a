/*
 * Draws the touch buttons in a layer of their own and passes each press and release on, under the
 * button's name, to whoever steers the zombie.
 */
import { pasangTombolSentuh } from '../../runtime/hud/tombol-sentuh';
import { tambah } from './elemen';

const TOMBOL = [
  ['kiri', '◀', 'geser kiri'],
  ['kanan', '▶', 'geser kanan'],
  ['lompat', 'LOMPAT', 'lompat'],
] as const;

type NamaTombol = (typeof TOMBOL)[number][0];

export interface KendaliSentuh {
  tekanSentuh(tombol: NamaTombol): void;
  lepasSentuh(tombol: NamaTombol): void;
}

export function pasangTombol(akar: HTMLElement, kendali?: KendaliSentuh): void {
  const lapis = tambah(akar, 'zb-lapis-tombol');
  for (const [nama, teks, label] of TOMBOL) {
    pasangTombolSentuh(lapis, {
      kelas: `zb-tombol zb-tombol-${nama}`,
      teks,
      label,
      // Without kendali the buttons are still drawn, but pressing them does nothing.
      tekan: () => kendali?.tekanSentuh(nama),
      lepas: () => kendali?.lepasSentuh(nama),
    });
  }
}
