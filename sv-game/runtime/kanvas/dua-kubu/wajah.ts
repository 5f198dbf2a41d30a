/**
 * Turns a name into a small cartoon face without loading a picture. The name is hashed to an
 * unsigned 32-bit number, and parts of that number choose the background, hair and skin colours.
 * Finished canvases stay in a module-wide map and are handed out again, so callers share them and
 * must not paint on them.
 */
export const UKURAN_AVATAR = 128;

export type KanvasAvatar = HTMLCanvasElement | OffscreenCanvas;
type CtxAvatar = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/** A small square canvas, or null where the page can make none. */
export function buatKanvas(ukuran: number): { kanvas: KanvasAvatar; ctx: CtxAvatar } | null {
  let kanvas: KanvasAvatar;
  if (typeof document !== 'undefined') {
    kanvas = document.createElement('canvas');
    kanvas.width = kanvas.height = ukuran;
  } else if (typeof OffscreenCanvas !== 'undefined') kanvas = new OffscreenCanvas(ukuran, ukuran);
  else return null;
  const ctx = kanvas.getContext('2d') as CtxAvatar | null;
  return ctx && { kanvas, ctx };
}

const LATAR = ['#F6A5C0', '#9AD0F5', '#B9E39A', '#FFD59A', '#C8B6FF', '#FFB4A2', '#A0E7E5', '#FBE7C6'];
const RAMBUT = ['#3A2418', '#1E1E28', '#6B3F2A', '#A0522D', '#2B2B3A'];
const KULIT = ['#F2C9A0', '#E8B48A', '#D9A074', '#F5D3B0'];
const MATA = '#2A1A10';
const WAJAH_MAKS = 200;

/** A name's number, from which its looks are chosen; the same on every page. */
export function hashNama(nama: unknown): number {
  let h = 7;
  // `>>> 0` keeps the hash unsigned; a negative one would give negative remainders and so no
  // colour. A missing name counts as '?': 7 * 31 + 63 = 280, and 280 % 8 = 0 picks the first
  // background.
  for (const huruf of String(nama || '?')) h = (Math.imul(h, 31) + huruf.charCodeAt(0)) >>> 0;
  return h;
}

export const latarNama = (nama: unknown): string => LATAR[hashNama(nama) % LATAR.length];

const wajah = new Map<string, KanvasAvatar>();

/** The round face that stands in for a viewer's picture; null where no canvas can be made. */
export function wajahNama(nama: string): KanvasAvatar | null {
  const ada = wajah.get(nama);
  if (ada) return ada;
  const baru = buatKanvas(UKURAN_AVATAR);
  if (!baru) return null;
  gambarWajah(baru.ctx, hashNama(nama));
  // A Map keeps insertion order, so this drops the face made first, even if it was asked for just
  // now. The check runs before the insertion, so the map peaks at 201.
  if (wajah.size > WAJAH_MAKS) wajah.delete(wajah.keys().next().value as string);
  wajah.set(nama, baru.kanvas);
  return baru.kanvas;
}

function gambarWajah(ctx: CtxAvatar, s: number) {
  const h = UKURAN_AVATAR / 2;
  const bulatan = (x: number, y: number, rx: number, ry: number, warna: string, dari = 0) => {
    ctx.fillStyle = warna;
    ctx.beginPath();
    ctx.ellipse(x, y, rx, ry, 0, dari, Math.PI * 2);
    ctx.fill();
  };
  bulatan(h, h, h, h, LATAR[s % LATAR.length]);
  // The background circle is still the current path, so it becomes the clip. It cuts off the
  // shoulders, which reach down to y 160 on a canvas of 128.
  ctx.clip();
  bulatan(h, h + 0.95 * h, 0.75 * h, 0.55 * h, '#fff');
  bulatan(h, h + 0.05 * h, 0.5 * h, 0.55 * h, KULIT[(s >>> 5) % KULIT.length]);
  // Starting at half a turn leaves only the upper half of the ellipse, painted over the head as
  // hair.
  bulatan(h, h - 0.3 * h, 0.55 * h, 0.36 * h, RAMBUT[(s >>> 3) % RAMBUT.length], Math.PI);
  for (const sisi of [-1, 1]) bulatan(h + sisi * 0.2 * h, h + 0.05 * h, 0.07 * h, 0.07 * h, MATA);
  ctx.strokeStyle = MATA;
  ctx.lineWidth = 0.07 * h;
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.arc(h, h + 0.2 * h, 0.18 * h, 0.15 * Math.PI, 0.85 * Math.PI);
  ctx.stroke();
}
