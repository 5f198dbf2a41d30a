/*
 * Writes page-wide looks onto the root element, as an attribute for the theme and as CSS variables
 * for the insets and the tablet background. The three functions do not depend on each other.
 */
import { jepit } from '../../../sv-game/shared/bersih/saring';
import { temaTersimpan } from '../../inti/toko/tema';
import { dengarPonsel } from '../host/jembatan-ponsel';

// What the page needs before its first screen: theme, the phone's bars and cut-outs, the tablet's picture.

const SISI = ['atas', 'bawah', 'kiri', 'kanan'] as const;
const INSET_MAKS = 200;

export function pasangTemaAwal(): void {
  const tema = temaTersimpan();
  if (tema) document.documentElement.setAttribute('data-theme', tema);
}

export function pasangInsetHp(): void {
  dengarPonsel('inset', (inset) => {
    for (const sisi of SISI) {
      // A side that is missing or no number becomes 0 before the limits of 0 and 200 apply, so one
      // bad value cannot make the whole declaration invalid.
      const nilai = jepit(Number(inset[sisi]) || 0, 0, INSET_MAKS);
      document.documentElement.style.setProperty(`--hp-inset-${sisi}`, `${nilai}px`);
    }
  });
}

export function pasangLatarPad(): void {
  // Made absolute first, because a relative `url()` in a CSS variable is resolved where the
  // variable is used, which may be a stylesheet in another folder.
  const alamat = new URL('./hp/latar-pad.webp', document.baseURI).href;
  document.documentElement.style.setProperty('--hp-latar-pad', `url("${alamat}")`);
}
