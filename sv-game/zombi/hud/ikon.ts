/**
 * Holds the HUD's small drawings as strings of SVG markup, to be placed in the page as HTML. Each
 * body goes through svg, which gives it a 32 × 32 box and the shared brown outline; a shape keeps
 * that outline unless it or its group sets another stroke. The door drawings are composed of
 * shared pieces, so a change to one piece shows in several stages.
 */
const svg = (isi: string) =>
  `<svg viewBox="0 0 32 32" stroke="#3a1e0e" stroke-width="1.5" stroke-linejoin="round" stroke-linecap="round" aria-hidden="true">${isi}</svg>`;

/**
 * Shapes are painted in the order they are written, so backgrounds come first. The zombie's eyes
 * and cheeks are arcs that end 0.1 beside their start, since an arc that ends where it begins
 * draws nothing.
 */
export const IKON_HUD_ZOMBI = {
  piala: svg(
    '<path d="M9 8H4c0 6 2 8 6 9M23 8h5c0 6-2 8-6 9" fill="none" stroke-width="2.4"/><path d="M9 4h14v8c0 5-2 7-5 8v4l4 1v3H10v-3l4-1v-4c-3-1-5-3-5-8Z" fill="#3a1e0e"/><path d="M12.5 7v5q0 2.5 1.5 4" fill="none" stroke="#ffd35a"/>',
  ),
  target: svg(
    '<circle cx="16" cy="16" r="14" fill="#e8402e"/><g stroke="none"><circle cx="16" cy="16" r="10" fill="#fff"/><circle cx="16" cy="16" r="6.6" fill="#e8402e"/><circle cx="16" cy="16" r="3" fill="#fff"/></g>',
  ),
  rumah: svg(
    '<path d="M21 10V3h4v10" fill="#8d5526"/><path d="M4.5 15h23v15h-23Z" fill="#ffe9bd"/><path d="M1 16.5Q6 13 10 5h12q4 8 9 11.5Z" fill="#d56a3a"/><path d="M10.5 9h11M7.5 13h17" stroke="#f2a070" stroke-width="1.1"/><path d="M13.3 30v-8q2.7-3.5 5.4 0v8Z" fill="#5e341a"/><path d="M7 20h4v4.6H7ZM21 20h4v4.6h-4Z" fill="#ffd23c" stroke-width="1"/>',
  ),
  mangkuk: svg(
    '<path d="M9.5 12q-2.5-2 0-4.5t0-4M16 12q-2.5-2 0-5t0-5M22.5 12q-2.5-2 0-4.5t0-4" fill="none" stroke="#fff" stroke-width="2"/><path d="M2.5 15.5h27c0 6-3 9.5-8 11.5v2.5h-11V27c-5-2-8-5.5-8-11.5Z" fill="#fff1d6"/><path d="M6.5 19.5h19" stroke="#e0560b"/>',
  ),
  tunas: svg(
    '<path d="M14 29q1-6 0-10C6 20 2 15 2.5 8.5 9 8 13.5 11 15.5 15 16 7 22 3 29.5 3.5 30 12 25 17 18 17.5q.8 5 0 11.5Z" fill="#fff"/><path d="m7 12 6 4M25 8l-6 6" stroke="#3db54a" stroke-width="1.2"/>',
  ),
  mahkota: svg(
    '<path d="M5 26 2 9l8 6 6-10 6 10 8-6-3 17Z" fill="#ffd23c" stroke-width="2"/><path d="M7.5 22.5h17" stroke="#e08f22" stroke-width="2"/>',
  ),
  zombi: svg(
    '<circle cx="16" cy="18" r="12.5" fill="#96e0b5"/><path d="M3.5 16 2 9l4.5.5L7 3.5l4.5 2.5L15.5 1 19 5.5 24.5 3l.5 6 5-.5-1.5 7.5-4-4.5-3.5 2.5-3-3.5-4 3.5-3-3-4 3.5Z" fill="#221e26" stroke-width="1"/><g stroke="none"><path d="M11 16a2.4 2.8 0 1 0 .1 0M21 16a2.4 2.8 0 1 0 .1 0" fill="#221e26"/><path d="M10.3 17a.9.9 0 1 0 .1 0M20.3 17a.9.9 0 1 0 .1 0" fill="#fff"/><path d="M8 22a2 1.4 0 1 0 .1 0M24 22a2 1.4 0 1 0 .1 0" fill="#ff93b3"/></g><path d="M13 24q3 3 6 0" fill="none"/>',
  ),
};

/**
 * The tag is left open; whoever uses it must add a fill and close it.
 */
const KUSEN = '<path d="M5 30V8q0-5 5-5h12q5 0 5 5v22Z"';
/**
 * A line of .01 with round caps shows as a dot as wide as its stroke, here 2.6, which makes the
 * two knobs.
 */
const PINTU_UTUH = `${KUSEN} fill="#a9692f"/><path d="M8.5 8h4.5v7H8.5ZM19 8h4.5v7H19ZM8.5 22h4.5v5H8.5ZM19 22h4.5v5H19Z" fill="#87511f" stroke="none"/><path d="M16 4.5V29" stroke="#ffe7a0" stroke-width="1.2"/><path d="M13 18.5h.01M19 18.5h.01" stroke="#ffd23c" stroke-width="2.6"/>`;
/**
 * Painted first in the last two stages, so that the broken wood lies over the bright opening.
 */
const AMBANG_TERANG = `${KUSEN} fill="#ffe27a"/><path d="M10 29V11q6-6 12 0v18Z" fill="#fffbe0" stroke="none"/>`;

/** By the door's stage. */
export const IKON_PINTU_ZOMBI = [
  svg(PINTU_UTUH),
  svg(
    `${PINTU_UTUH}<path d="m21 3.5-2 5 4 3-3 4.5M23 11.5l3.5 1M5.5 19l5 2.5-2 3 4 4.5M10 4l2 5-3 3" fill="none" stroke-width="1.3"/>`,
  ),
  svg(
    `${AMBANG_TERANG}<path d="M5 30V8q0-5 5-5h6l-2 6 2.5 4-3 4 2 5-2 8Z" fill="#a9692f"/><path d="M27 7v23l-6-4V10Z" fill="#7a451c"/><path d="m6 14 4 2-1 4 3 4" fill="none" stroke-width="1.2"/>`,
  ),
  svg(
    `${AMBANG_TERANG}<path d="m3 27 13-6-1 2.5 3 .5-13 6ZM16 26l1-5 2 1.5 1-1.5 10 6-2 3ZM9 27.5l14-.5-2 2 2 1.5H9Z" fill="#a9692f" stroke-width="1.2"/>`,
  ),
];
