// Paint for the drawings: gradients, filters and clips. Each is named after its content and kept here, so that a
// drawing is a plain text that mentions what it uses; `ambilDefinisi` collects that for one picture.
import { createHash } from 'node:crypto';

const definisi = new Map<string, string>();

/** Keeps a definition, which is given its id, and returns how a drawing mentions it. */
export function simpan(buat: (id: string) => string): string {
  const id = `d${createHash('sha1').update(buat('')).digest('hex').slice(0, 12)}`;
  definisi.set(id, buat(id));
  return `url(#${id})`;
}

/** The definitions that a drawing mentions, and those that they mention in turn. */
export function ambilDefinisi(isi: string): string {
  const dipakai = new Map<string, string>();
  const cari = (teks: string) => {
    for (const [, id] of teks.matchAll(/url\(#(d[0-9a-f]{12})\)/g)) {
      if (dipakai.has(id)) continue;
      const bentuk = definisi.get(id);
      if (!bentuk) throw new Error(`Unknown paint ${id}`);
      dipakai.set(id, bentuk);
      cari(bentuk);
    }
  };
  cari(isi);
  return [...dipakai.values()].join('');
}

type Henti = string | readonly [warna: string, letak: number, pekat?: number];

const hentian = (henti: readonly Henti[]) =>
  henti
    .map((h, i) => {
      const [warna, letak, pekat = 1] = typeof h === 'string' ? ([h, i / Math.max(1, henti.length - 1)] as const) : h;
      return `<stop offset="${letak}" stop-color="${warna}"${pekat < 1 ? ` stop-opacity="${pekat}"` : ''}/>`;
    })
    .join('');

/** A linear gradient; 0 degrees runs from top to bottom, 90 from left to right. */
export function gradasi(sudut: number, ...henti: Henti[]): string {
  const s = Math.sin((sudut * Math.PI) / 180) / 2;
  const c = Math.cos((sudut * Math.PI) / 180) / 2;
  const f = (x: number) => x.toFixed(3);
  return simpan(
    (id) =>
      `<linearGradient id="${id}" x1="${f(0.5 - s)}" y1="${f(0.5 - c)}" x2="${f(0.5 + s)}" y2="${f(0.5 + c)}">${hentian(henti)}</linearGradient>`,
  );
}

/** A radial gradient around a point of the shape's box (0 to 1). */
export const gradasiBulat = (cx: number, cy: number, r: number, ...henti: Henti[]) =>
  simpan((id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${hentian(henti)}</radialGradient>`);

/** A filter of these steps, which reaches `tepi` times a drawing's size beyond it. */
export const saring = (isi: string, tepi = 0.4) =>
  simpan(
    (id) =>
      `<filter id="${id}" x="${-tepi}" y="${-tepi}" width="${1 + 2 * tepi}" height="${1 + 2 * tepi}" color-interpolation-filters="sRGB">${isi}</filter>`,
  );

export const kabur = (sebar: number, tepi = 0.6) => saring(`<feGaussianBlur stdDeviation="${sebar}"/>`, tepi);

export const bayangan = (dy = 6, sebar = 6, pekat = 0.35, warna = '#1a0b05', dx = 0) =>
  saring(
    `<feDropShadow dx="${dx}" dy="${dy}" stdDeviation="${sebar}" flood-color="${warna}" flood-opacity="${pekat}"/>`,
  );

/**
 * An outline round whatever is drawn, as on a sticker; further outlines lie round the first. It is the picture's own
 * outline, blurred and cut off where the blur has fallen to the share that it has at that distance: corners stay round.
 */
export const tepian = (...lapis: readonly [tebal: number, warna: string][]) => {
  let jauh = 0;
  const isi = lapis.map(([tebal, warna], i) => {
    jauh += tebal;
    const tajam = 6 * jauh;
    return (
      `<feGaussianBlur in="SourceAlpha" stdDeviation="${(jauh * 0.6).toFixed(2)}" result="b${i}"/>` +
      `<feComponentTransfer in="b${i}" result="a${i}"><feFuncA type="linear" slope="${tajam.toFixed(1)}" intercept="${(0.5 - 0.048 * tajam).toFixed(3)}"/></feComponentTransfer>` +
      `<feFlood flood-color="${warna}"/><feComposite operator="in" in2="a${i}" result="t${i}"/>`
    );
  });
  const urut = lapis.map((_, i) => `<feMergeNode in="t${lapis.length - 1 - i}"/>`).join('');
  return saring(`${isi.join('')}<feMerge>${urut}<feMergeNode in="SourceGraphic"/></feMerge>`, 0.2);
};

/**
 * Turns flat colour into a soft solid, lit from the upper left: a light rim there, a deep one on the far side. `besar`
 * is the width of the rounding in drawing units; `tepi` widens the
 * filter's reach where strokes stand out of their path's box.
 */
export const liat = (besar = 10, gelap = '#4a0d3a', pekat = 0.42, tepi = 0.1, terang = '#ffffff', pekatTerang = 0.5) =>
  saring(
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${besar * 0.55}" result="b"/>` +
      `<feOffset in="b" dx="${-besar * 0.45}" dy="${-besar * 0.7}" result="g"/>` +
      `<feComposite in="SourceAlpha" in2="g" operator="out" result="gi"/>` +
      `<feFlood flood-color="${gelap}" flood-opacity="${pekat}"/><feComposite operator="in" in2="gi" result="gelap"/>` +
      `<feGaussianBlur in="SourceAlpha" stdDeviation="${besar * 0.3}" result="c"/>` +
      `<feOffset in="c" dx="${besar * 0.28}" dy="${besar * 0.42}" result="t"/>` +
      `<feComposite in="SourceAlpha" in2="t" operator="out" result="ti"/>` +
      `<feFlood flood-color="${terang}" flood-opacity="${pekatTerang}"/><feComposite operator="in" in2="ti" result="terang"/>` +
      `<feMerge result="semua"><feMergeNode in="SourceGraphic"/><feMergeNode in="gelap"/><feMergeNode in="terang"/></feMerge>` +
      `<feComposite in="semua" in2="SourceAlpha" operator="in"/>`,
    tepi,
  );

/** Clips to a path. */
export const potong = (d: string) => simpan((id) => `<clipPath id="${id}"><path d="${d}"/></clipPath>`);
