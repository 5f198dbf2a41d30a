/*
 * Builds the pot's face as one flat drawing with its own simplified shapes, independent of the
 * posable figure. Parts are stacked from back to front and the finished stack is shrunk slightly
 * about its centre.
 */
import { gradasi, gradasiBulat } from '../cat';
import { taruh } from '../lapis';

/** The brand's mark: Si Kuali's face, in a square of 128 units. No filters, so that it stays crisp and light anywhere. */
export function logo(): string {
  const mata = (x: number) =>
    `<ellipse cx="${x}" cy="74" rx="10" ry="12" fill="#fff"/><ellipse cx="${x + 1}" cy="75.5" rx="6.4" ry="8" fill="#33150f"/><circle cx="${x + 3.4}" cy="72" r="2.6" fill="#fff"/>`;
  const gagang = (cermin: boolean) =>
    taruh(
      '<path d="M-47 -11q-14 -4 -14 9t14 11" fill="none" stroke="#ffe0ad" stroke-width="8" stroke-linecap="round"/>',
      {
        x: 64,
        y: 66,
        cermin,
      },
    );
  // The rim comes after body and lid because it hides both edges: the body starts at y 52 and the
  // lid ends at 46, within the rim's 43 to 56.
  const isi =
    gagang(false) +
    gagang(true) +
    `<path d="M14 52C11 94 30 122 64 122S117 94 114 52Z" fill="${gradasiBulat(0.36, 0.2, 0.95, '#ffa04e', ['#f9592f', 0.52], '#c9242f')}"/>` +
    '<path d="M25 66q-1 15 5 26" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/>' +
    `<path d="M19 46C21 25 43 17 64 17S107 25 109 46Z" fill="${gradasi(0, '#ffbd66', '#f2622e')}"/>` +
    '<path d="M34 33q8 -7 20 -9" fill="none" stroke="#fff" stroke-opacity=".65" stroke-width="4.5" stroke-linecap="round"/>' +
    `<circle cx="64" cy="12" r="8" fill="${gradasi(20, '#fff6e2', '#f3c48a')}"/>` +
    `<rect x="9" y="43" width="110" height="13" rx="6.5" fill="${gradasi(0, '#fff3da', '#f1c083')}"/>` +
    '<ellipse cx="31" cy="91" rx="7.5" ry="4.6" fill="#ffa48f" opacity=".85"/><ellipse cx="97" cy="91" rx="7.5" ry="4.6" fill="#ffa48f" opacity=".85"/>' +
    mata(45) +
    mata(83) +
    '<path d="M50 91h28q-.5 17 -14 17t-14 -17z" fill="#7a1024"/><path d="M54 103q10 -7 20 0q-3 5 -10 5t-10 -5z" fill="#ff6f7d"/><path d="M52.5 91h23v3h-23z" fill="#fff"/>';
  // Centring on the origin first makes the scale act about the middle. The knob's top at y 4 ends
  // at 7.5 and the pot's bottom at 122 ends near 119.6, which leaves a margin at both ends.
  return taruh(taruh(isi, { x: -64, y: -64 }), { x: 64, y: 64.5, skala: 0.95 });
}
