// The sprites of the manifest `real`, and the pictures and effect strips of `p2`. Asking for one starts its load.
import { hafalkan, ingat, ingatUntuk } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { jepit } from '../../../shared/bersih/saring';
import { GUDANG_2D, mintaGambar2d, muatJson2d, pesanGambar2d } from './gudang';
import type { EfekP2, EntriReal, KendaraanP2, ManifesP2 } from './manifes';
import type { Gambar2d } from './tipe';

export interface SpriteReal {
  entri: EntriReal;
  gambar: Gambar2d;
}

export interface KeadaanP2 {
  man: ManifesP2 | null;
  /** The manifest was read and its pictures are on their way. */
  siap: boolean;
}

export const KEADAAN_P2: KeadaanP2 = { man: null, siap: false };

const AWALAN_SEGERA = ['hud-', 'dp-', 'sp-', 'splashB', 'pn-', 'pen-sorak', 'sopir', 'livery-'];
const TUNDA_SISA_MS = 1500;
const TENGAH_DIAL: Titik = [0.5, 0.5];

const spriteDari = ingatUntuk((entri: EntriReal, gambar: Gambar2d): SpriteReal => ({ entri, gambar }));
const berkasP2 = ingat((nama: string) => `p2/${nama}.webp`);
const namaFx = ingat((nama: string) => `fx-${nama}`);

export function ambilReal(nama: string): SpriteReal | null {
  const entri = GUDANG_2D.real?.[nama];
  const gambar = entri && mintaGambar2d(entri.berkas);
  return gambar ? spriteDari(entri, gambar) : null;
}

const ronai = hafalkan(({ entri, gambar }: SpriteReal, warna: string, kuat: number): SpriteReal => {
  const ctx = buatPermukaan(gambar.width, gambar.height);
  ctx.drawImage(gambar, 0, 0);
  ctx.globalCompositeOperation = 'source-atop';
  ctx.globalAlpha = kuat;
  ctx.fillStyle = warna;
  ctx.fillRect(0, 0, gambar.width, gambar.height);
  return { entri, gambar: ctx.canvas };
});

/** The sprite under a colour. Every colour and strength keeps a copy for good, so neither may glide. */
export function ambilRealRona(nama: string, warna: string, kuat: number): SpriteReal | null {
  const sprite = ambilReal(nama);
  return sprite && ronai(sprite, warna, kuat);
}

/** One frame of a strip, standing on (x, y). */
export function gambarRealBingkai(
  ctx: Ctx,
  nama: string,
  x: number,
  y: number,
  tinggi: number,
  bingkai: number,
  alfa = 1,
  cermin = 1,
): boolean {
  const sprite = ambilReal(nama);
  if (!sprite) return false;
  const { entri, gambar } = sprite;
  const { n = 1, cw = gambar.width, ch = gambar.height } = entri;
  const lebar = (tinggi * cw) / ch;
  ctx.save();
  ctx.globalAlpha *= alfa;
  if (entri.mode) ctx.globalCompositeOperation = entri.mode;
  ctx.transform(cermin < 0 ? -1 : 1, 0, 0, 1, x, y);
  ctx.drawImage(gambar, (((Math.floor(bingkai) % n) + n) % n) * cw, 0, cw, ch, -lebar / 2, -tinggi, lebar, tinggi);
  ctx.restore();
  return true;
}

/** Reads the manifest and fetches what the first seconds show, then the rest. Vehicles come on first use. */
export async function muatManifesP2(): Promise<void> {
  const kosong: ManifesP2 = { gambar: {}, efek: {}, kendaraan: {} };
  const isi = await muatJson2d<Partial<ManifesP2>>('p2.json').catch(() => null);
  KEADAAN_P2.man = { ...kosong, ...isi };
  if (!isi) return;
  const sisa: string[] = [];
  for (const nama of Object.keys(KEADAAN_P2.man.gambar)) {
    if (AWALAN_SEGERA.some((awalan) => nama.startsWith(awalan))) pesanGambar2d(berkasP2(nama));
    else if (!nama.startsWith('k-')) sisa.push(berkasP2(nama));
  }
  setTimeout(() => sisa.forEach(pesanGambar2d), TUNDA_SISA_MS);
  KEADAAN_P2.siap = true;
}

export const ambilGambarP2 = (nama: string): HTMLImageElement | null =>
  KEADAAN_P2.man?.gambar[nama] ? mintaGambar2d(berkasP2(nama)) : null;

const ambilEfekP2 = (nama: string): EfekP2 | null => KEADAAN_P2.man?.efek[nama] ?? null;
export const ambilKendaraanP2 = (nama: string): KendaraanP2 | null => KEADAAN_P2.man?.kendaraan[nama] ?? null;
export const ambilDialP2 = (nama: string): Titik => KEADAAN_P2.man?.dial?.[nama] ?? TENGAH_DIAL;

/** A picture standing on (x, y). */
export function gambarSpriteP2(
  ctx: Ctx,
  nama: string,
  x: number,
  y: number,
  tinggi: number,
  cermin = 1,
  alfa = 1,
): boolean {
  const gambar = ambilGambarP2(nama);
  if (!gambar) return false;
  const lebar = (tinggi * gambar.width) / gambar.height;
  ctx.save();
  if (alfa < 1) ctx.globalAlpha *= alfa;
  ctx.transform(cermin < 0 ? -1 : 1, 0, 0, 1, x, y);
  ctx.drawImage(gambar, -lebar / 2, -tinggi, lebar, tinggi);
  ctx.restore();
  return true;
}

/** One frame of an effect around (x, y); `fase` runs from 0 to 1 over its life. */
export function gambarEfekFx(
  ctx: Ctx,
  nama: string,
  x: number,
  y: number,
  tinggi: number,
  fase: number,
  alfa = 1,
  putar = 0,
  cermin = 1,
): boolean {
  const efek = ambilEfekP2(nama);
  const gambar = efek && ambilGambarP2(namaFx(nama));
  if (!gambar) return false;
  const { n, cw, ch } = efek;
  const lebar = (tinggi * cw) / ch;
  ctx.save();
  ctx.globalAlpha *= alfa;
  if (efek.blend === 'lighter') ctx.globalCompositeOperation = 'lighter';
  ctx.translate(x, y);
  if (putar) ctx.rotate(putar);
  if (cermin < 0) ctx.scale(-1, 1);
  ctx.drawImage(gambar, jepit(Math.floor(fase * n), 0, n - 1) * cw, 0, cw, ch, -lebar / 2, -tinggi / 2, lebar, tinggi);
  ctx.restore();
  return true;
}
