/**
 * Holds the HUD's icons as inline SVG text that callers put straight into markup. The helper wraps
 * bare shapes in a 24-unit frame, stroked without fill in the colour of the surrounding text, and
 * it must stand above the table, which calls it while the module loads. The coin keeps its own
 * fixed colours instead. A key that the table lacks yields undefined, although its type promises a
 * string.
 */
const garis = (tebal: number, isi: string) =>
  `<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="${tebal}" stroke-linecap="round" stroke-linejoin="round">${isi}</svg>`;

/** Markup of the icons for the free and paid ways in which viewers act. */
export const IKON_SVG: Readonly<Record<string, string>> = Object.freeze({
  koin: '<svg viewBox="0 0 24 24" fill="none" stroke="#a86a00" stroke-linecap="round"><circle cx="12" cy="12" r="10" fill="#ffc83a" stroke-width="2"/><circle cx="12" cy="12" r="6.9" stroke-width="1"/><path d="M12 8v8M9.9 9.7h4.2" stroke-width="2"/></svg>',
  like: '<svg viewBox="0 0 24 24" fill="currentColor"><path d="M12 21.2 3.9 13a5.6 5.6 0 0 1 0-7.8 5.4 5.4 0 0 1 7.7 0l.4.5.4-.5a5.4 5.4 0 0 1 7.7 0 5.6 5.6 0 0 1 0 7.8Z"/></svg>',
  follow: garis(
    2.6,
    '<circle cx="9.5" cy="7.6" r="4"/><path d="M2.5 20.5c.3-4 3-6.4 7-6.4s6.7 2.4 7 6.4M19 7.2v6.4M15.8 10.4h6.4"/>',
  ),
  share: garis(2.6, '<path d="m14.2 4.4 6.8 6.4-6.8 6.4M20.6 10.8H13c-5.4 0-9 3-9.8 8.8"/>'),
  komentar: garis(
    2.6,
    '<path d="M5.4 3.8h13.2a2.8 2.8 0 0 1 2.8 2.8v7.2a2.8 2.8 0 0 1-2.8 2.8h-6.8L6.4 21v-4.4h-1a2.8 2.8 0 0 1-2.8-2.8V6.6a2.8 2.8 0 0 1 2.8-2.8Z"/>',
  ),
  donasi: garis(
    2.4,
    '<rect x="2" y="5.6" width="20" height="12.8" rx="2.6"/><circle cx="12" cy="12" r="2.7" fill="currentColor" stroke="none"/><path d="M6 10.9v2.2M18 10.9v2.2"/>',
  ),
});

/**
 * Fixed colours, so it looks the same on any text colour; hidden from screen readers as mere
 * decoration.
 */
export const SVG_MAHKOTA =
  '<svg viewBox="0 0 16 10" aria-hidden="true"><path d="M2.2 9.2 1 2.6l3.6 2.6L8 .8l3.4 4.4L15 2.6l-1.2 6.6Z" fill="#ffd23f" stroke="#7a4a00" stroke-linejoin="round"/></svg>';

/**
 * Takes the text colour; the figure behind is set back by its opacity alone.
 */
export const SVG_ORANG =
  '<svg viewBox="0 0 24 24" fill="currentColor" aria-hidden="true"><g opacity=".75"><circle cx="16.6" cy="8.2" r="3.2"/><path d="M15.4 13c4 0 6.8 2.3 7.1 6.6h-5.2c-.2-2.6-1.2-4.7-3-6.2Z"/></g><circle cx="8.6" cy="7.4" r="3.9"/><path d="M1.2 20.4c.2-4.9 3-7.6 7.4-7.6s7.2 2.7 7.4 7.6Z"/></svg>';
