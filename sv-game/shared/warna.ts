/** Red, green and blue from 0 to 255, then alpha. */
export type Warna = [number, number, number, number];

const HEX = /^#(?:[0-9a-f]{3}){1,2}$/i;
const RGB = /^rgba?\( *([\d.]+)[ ,]+([\d.]+)[ ,]+([\d.]+)(?:[ ,/]+([\d.]+))?/i;

/** Reads "#rgb", "#rrggbb" and rgb()/rgba() with plain numbers; anything else is null. */
export function bacaWarna(teks: unknown): Warna | null {
  if (typeof teks !== 'string') return null;
  if (HEX.test(teks)) {
    const hex = teks.length === 4 ? teks.replace(/[0-9a-f]/gi, '$&$&') : teks;
    const kanal = (i: number) => Number.parseInt(hex.slice(i, i + 2), 16);
    return [kanal(1), kanal(3), kanal(5), 1];
  }
  const cocok = RGB.exec(teks);
  if (!cocok) return null;
  const [r, g, b] = cocok.slice(1, 4).map(Number);
  const warna: Warna = [r, g, b, cocok[4] === undefined ? 1 : Number(cocok[4])];
  return warna.every(Number.isFinite) ? warna : null;
}

const rgba = ([r, g, b]: readonly number[], alfa: number) => `rgba(${r},${g},${b},${alfa})`;

/** The colour between two, `t` of the way from a to b; an unreadable a gives b back. */
export function campurWarna(a: string, b: string, t: number, alfa = 1): string {
  const dari = bacaWarna(a);
  if (!dari) return b;
  const ke = bacaWarna(b) ?? [0, 0, 0, 1];
  return rgba(
    dari.map((kanal, i) => Math.round(kanal + (ke[i] - kanal) * t)),
    alfa,
  );
}

export function warnaAlfa(warna: string, alfa: number): string {
  const kanal = bacaWarna(warna);
  return kanal ? rgba(kanal, alfa) : warna;
}

/** The colour itself when it is a clear one, else the fallback: greys and faint colours make no accent. */
export function warnaTegas(warna: unknown, cadangan: string): string {
  const kanal = bacaWarna(warna);
  if (!kanal || kanal[3] < 0.3) return cadangan;
  const [r, g, b] = kanal;
  return Math.max(r, g, b) - Math.min(r, g, b) < 40 ? cadangan : `rgb(${r},${g},${b})`;
}
