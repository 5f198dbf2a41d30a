/*
 * Builds the HUD's small pictures as markup strings. The fixed icons are put together once, when
 * the module loads, from a few shape helpers on a 24 by 24 grid. Sprites are looked up at each
 * call instead, because they may not be loaded yet.
 */
import { SVG_MAHKOTA } from '../../shared/hud/ikon';
import { WARNA_GARIS_PENTOLDAKI } from '../rupa';
import { urlIkonSpritePentoldaki } from '../seni';

/**
 * The stroke width and joins set here are inherited, but without a stroke colour no edge appears;
 * bertepi or a shape itself has to give one.
 */
const svg = (isi: string) =>
  `<svg viewBox="0 0 24 24" aria-hidden="true" stroke-width="1.3" stroke-linejoin="round">${isi}</svg>`;
/**
 * The group's stroke reaches each shape inside it, unless the shape sets its own, as the red band
 * of `mangkok` does.
 */
const bertepi = (isi: string) => svg(`<g stroke="${WARNA_GARIS_PENTOLDAKI}">${isi}</g>`);
const bulat = (x: number, y: number, r: number, warna: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${warna}"/>`;
const keping = (jalur: string, warna: string) => `<path d="${jalur}" fill="${warna}"/>`;

/**
 * Later shapes cover earlier ones, so the rings of `target` go from large to small and the balls
 * of `mangkok` come before the bowl.
 */
export const SVG_HUD_PENTOLDAKI = {
  piala: svg(
    keping(
      'M6 2h12v2h4v3a5 5 0 0 1-4.6 5A6 6 0 0 1 13.5 15.3V18H17v4H7v-4h3.5v-2.7A6 6 0 0 1 6.6 12 5 5 0 0 1 2 7V4h4ZM4 6v1a3 3 0 0 0 2 2.8V6Zm14 0v3.8A3 3 0 0 0 20 7V6Z',
      '#5a2a10',
    ),
  ),
  target: svg(
    bulat(12, 12, 11, '#e8513a') +
      bulat(12, 12, 8, '#fff') +
      bulat(12, 12, 5.2, '#e8513a') +
      bulat(12, 12, 2.2, '#fff'),
  ),
  gerbang: bertepi(
    keping('M2.5 22V12a9.5 9.5 0 0 1 19 0v10h-5v-9a4.5 4.5 0 0 0-9 0v9Z', '#e2b878') +
      bulat(5.8, 8.5, 2, '#ffd35a') +
      bulat(12, 4.5, 2, '#8fe3ee') +
      bulat(18.2, 8.5, 2, '#f5a3c4'),
  ),
  mangkok: bertepi(
    bulat(12, 7, 3.5, '#a36a3c') +
      bulat(7.5, 10, 3.5, '#a36a3c') +
      bulat(16.5, 10, 3.5, '#a36a3c') +
      keping('M1.5 11.5h21a10.5 10 0 0 1-21 0Z', '#fff') +
      '<path d="M3.2 15h17.6" stroke="#e8513a" stroke-width="2"/>',
  ),
  tapak: svg(
    bulat(4, 11, 2.6, '#fff') +
      bulat(8.8, 5.5, 2.8, '#fff') +
      bulat(15.2, 5.5, 2.8, '#fff') +
      bulat(20, 11, 2.6, '#fff') +
      keping('M12 10.5c3 0 7 5 7 8s-3.5 3-7 2c-3.5 1-7 1-7-2s4-8 7-8Z', '#fff'),
  ),
  gerobak: bertepi(
    keping('M5 6v4M19 6v4', 'none') +
      keping('M1.5 6.5 4 2.5h16l2.5 4Z', '#4f8fe0') +
      keping('M3 10h18v8H3Z', '#fff1d6') +
      '<path d="M3.7 13.2h16.6" stroke="#4fae62" stroke-width="2.2"/>' +
      bulat(7.5, 19, 3, '#7a5230') +
      bulat(16.5, 19, 3, '#7a5230'),
  ),
  hati: svg(
    keping(
      'M12 21.5C3 15 1.5 11.5 1.5 8.5A5.5 5.5 0 0 1 12 6.2 5.5 5.5 0 0 1 22.5 8.5c0 3-1.5 6.5-10.5 13Z',
      '#ff6a9a',
    ),
  ),
  ikut: bertepi(keping('m12 1.8 3.1 6.7 7.2.9-5.3 5 1.4 7.2L12 18l-6.4 3.6L7 14.4l-5.3-5 7.2-.9Z', '#ffd35a')),
  bagi: bertepi(keping('M13.5 3 22.5 11.5l-9 8.5v-5C8 15 4.5 16.5 1.5 21 2 13 6 8.5 13.5 8Z', '#5fd2e0')),
};

/** Markup of a sprite as a picture of so many pixels' height; "" while it is not loaded. */
export function htmlSpritePentoldaki(id: string, tinggi: number, kelas = ''): string {
  // `tinggi` only chooses the picture; the tag carries no size, so the style for `kelas` has to
  // set one.
  const url = urlIkonSpritePentoldaki(id, tinggi);
  return url && `<img class="${kelas}" src="${url}" alt="">`;
}

/**
 * A function and not a constant, so that markup made after loading gets the sprite while earlier
 * markup falls back to the SVG.
 */
export const htmlMahkotaPentoldaki = (): string => htmlSpritePentoldaki('ui.mahkota-kecil', 64, 'pd-mk') || SVG_MAHKOTA;
