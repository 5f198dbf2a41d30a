/*
 * Draws a phone as a shaded case, a coloured screen with the caller's markup cut to its outline,
 * and a notch and glint on top.
 */
import { bayangan, gradasi, liat, potong } from '../cat';
import { type Letak, taruh } from '../lapis';

/**
 * Rounded outline from (-66, -94) to (66, 94). It serves as both clip and background, so the two
 * cannot drift apart.
 */
const LAYAR = 'M-52 -94h104a14 14 0 0 1 14 14v160a14 14 0 0 1 -14 14h-104a14 14 0 0 1 -14 -14v-160a14 14 0 0 1 14 -14z';

/** A phone round (0, 0), 148 by 212 units; its screen is 132 by 188. */
export const ponsel = (layar: string, warna: readonly [string, string], letak: Letak = {}) =>
  taruh(
    `<g filter="${bayangan(8, 8, 0.4)}"><g filter="${liat(8, '#000018', 0.55)}"><rect x="-74" y="-104" width="148" height="208" rx="24" fill="${gradasi(20, '#6b5f92', '#3a3158')}"/></g></g>` +
      `<g clip-path="${potong(LAYAR)}"><path d="${LAYAR}" fill="${gradasi(15, ...warna)}"/>${layar}</g>` +
      '<rect x="-16" y="-89" width="32" height="7" rx="3.5" fill="#1c1630" opacity=".7"/>' +
      '<path d="M-58 -60v-20a12 12 0 0 1 12 -12h20" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="4" stroke-linecap="round"/>',
    letak,
  );
