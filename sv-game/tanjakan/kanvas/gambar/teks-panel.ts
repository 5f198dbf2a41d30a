// Lettering on the pictures' blank panels.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { tutupBitmap } from '../../../runtime/kanvas/sprite/gudang';
import { catatCache } from '../aset';
import type { Titik25 } from '../seni/tipe';
import { hurufJudul, lebarTeks, lupakanUkuranTeks } from './teks';

export interface GambarTeks {
  img: HTMLCanvasElement | ImageBitmap;
  w: number;
  h: number;
}

export interface OpsiTeksPanel {
  warna?: string;
  latar?: string;
  /** The share of the panel that it may fill. */
  isi?: number;
  /** For a text that changes with every frame: it gets no picture. */
  langsung?: boolean;
}

const PX = 64;
const TINGGI_BARIS = 1.15 * PX;
const [TEPI_X, TEPI_Y] = [12, 6];
const ENTRI_MAKS = 60;

/** By text, so that a frame builds no key; and all of them, the oldest first. */
const menurutTeks = new Map<string, Entri[]>();
const urutan: Entri[] = [];
let byte = 0;
catatCache('teks', () => byte);

interface Entri extends GambarTeks {
  teks: string;
  warna: string;
  latar: string;
}

function tulis(ctx: Ctx, teks: string, w: number, i: number, warna: string) {
  ctx.font = hurufJudul(PX);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = warna;
  ctx.fillText(teks, w / 2, TEPI_Y + TINGGI_BARIS * (i + 0.5));
}

function isiLatar(ctx: Ctx, latar: string, w: number, h: number) {
  if (!latar) return;
  ctx.fillStyle = latar;
  ctx.fillRect(0, 0, w, h);
}

function lukis(teks: string, warna: string, latar: string): Entri {
  const baris = teks.split('\n');
  const h = Math.ceil(TINGGI_BARIS * baris.length + 2 * TEPI_Y);
  const ctx = buatPermukaan(1, h);
  const w = Math.ceil(Math.max(...baris.map((satu) => lebarTeks(ctx, satu, hurufJudul(PX)))) + 2 * TEPI_X);
  ctx.canvas.width = w;
  isiLatar(ctx, latar, w, h);
  for (const [i, satu] of baris.entries()) tulis(ctx, satu, w, i, warna);
  return { teks, warna, latar, img: ctx.canvas, w, h };
}

async function jadikanBitmap(entri: Entri) {
  const bmp = await globalThis.createImageBitmap?.(entri.img).catch(() => null);
  if (bmp && urutan.includes(entri)) entri.img = bmp;
  else bmp?.close();
}

function buangTertua() {
  const [entri] = urutan.splice(0, 1);
  const sisa = menurutTeks.get(entri.teks)?.filter((satu) => satu !== entri);
  if (sisa?.length) menurutTeks.set(entri.teks, sisa);
  else menurutTeks.delete(entri.teks);
  byte -= 4 * entri.w * entri.h;
  tutupBitmap(entri.img);
}

/** The picture of a text, with a line for each line break. Ask again in every frame: an old one is released. */
export function buatGambarTeks(teks: string, warna: string, latar = ''): Readonly<GambarTeks> {
  const sama = menurutTeks.get(teks);
  if (sama) for (const entri of sama) if (entri.warna === warna && entri.latar === latar) return entri;
  const baru = lukis(teks, warna, latar);
  menurutTeks.set(teks, [...(sama ?? []), baru]);
  urutan.push(baru);
  byte += 4 * baru.w * baru.h;
  void jadikanBitmap(baru);
  if (urutan.length > ENTRI_MAKS) buangTertua();
  return baru;
}

/** For when the fonts have arrived. */
export function kosongkanCacheTeks(): void {
  while (urutan.length) buangTertua();
  lupakanUkuranTeks();
}

const TANPA_OPSI: OpsiTeksPanel = {};

/** Centres a text on a quad of a picture that is being drawn with its point (ax, ay) on the origin. */
export function gambarTeksPanel(
  ctx: Ctx,
  teks: string | undefined,
  quad: readonly Titik25[] | null | undefined,
  ax: number,
  ay: number,
  skala: number,
  opsi = TANPA_OPSI,
): void {
  if (!teks || !quad || quad.length < 4) return;
  const { warna = '#1E2A55', latar = '', isi = 0.86 } = opsi;
  const gambar = opsi.langsung ? null : buatGambarTeks(teks, warna, latar);
  const w = gambar?.w ?? lebarTeks(ctx, teks, hurufJudul(PX)) + 2 * TEPI_X;
  const h = gambar?.h ?? TINGGI_BARIS + 2 * TEPI_Y;
  const awal = quad[0];
  const ux = (quad[1][0] - awal[0]) * skala;
  const uy = (quad[1][1] - awal[1]) * skala;
  const vx = (quad[3][0] - awal[0]) * skala;
  const vy = (quad[3][1] - awal[1]) * skala;
  const lebar = Math.hypot(ux, uy);
  const tinggi = Math.hypot(vx, vy);
  const muat = isi * Math.min(lebar / w, tinggi / h);
  if (!(muat > 0)) return;
  // A pixel of the text, and the margin around it, as shares of the two edges.
  const a = muat / lebar;
  const b = muat / tinggi;
  const tepiU = (1 - a * w) / 2;
  const tepiV = (1 - b * h) / 2;
  const x = (awal[0] - ax) * skala + ux * tepiU + vx * tepiV;
  const y = (awal[1] - ay) * skala + uy * tepiU + vy * tepiV;
  ctx.save();
  ctx.transform(ux * a, uy * a, vx * b, vy * b, x, y);
  if (gambar) ctx.drawImage(gambar.img, 0, 0);
  else {
    isiLatar(ctx, latar, w, h);
    tulis(ctx, teks, w, 0, warna);
  }
  ctx.restore();
}
