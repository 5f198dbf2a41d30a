// Addresses of the pictures that the HUD shows as page elements.
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { ambilMilik } from '../../shared/bersih/saring';
import { adalahKindPentoldaki, DAFTAR_KIND_PENTOLDAKI } from '../../shared/pentoldaki';
import { berbatas } from '../../shared/tunggu';
import { berkasIkonPentoldaki, SPLASH_KHUSUS_PENTOLDAKI, SPLASH_PENTOLDAKI } from './manifes';
import { ambilSpritePentoldaki, urlAsetPentoldaki } from './pemuat';

export function urlSplashPentoldaki(kind: string): string {
  const splash = ambilMilik(SPLASH_PENTOLDAKI, ambilMilik(SPLASH_KHUSUS_PENTOLDAKI, kind) ?? kind);
  return splash ? urlAsetPentoldaki(splash.b) : '';
}

export const urlIkonPentoldaki = (kind: string): string =>
  adalahKindPentoldaki(kind) ? urlAsetPentoldaki(berkasIkonPentoldaki(kind)) : '';

async function hangatkan(alamat: string) {
  const gambar = new Image();
  gambar.decoding = 'async';
  gambar.src = alamat;
  await gambar.decode();
}

/** Brings the splash pictures and icons into the page's cache. Neither a failure nor the time limit is an error. */
export async function pramuatGambarHudPentoldaki(batasMs = 6000): Promise<void> {
  const alamat = [
    ...Object.keys(SPLASH_PENTOLDAKI).map(urlSplashPentoldaki),
    ...DAFTAR_KIND_PENTOLDAKI.map(urlIkonPentoldaki),
  ];
  await berbatas(Promise.allSettled(alamat.map(hangatkan)), batasMs, 'waktu habis').catch(() => {});
}

const cacheUrlSpritePentoldaki = new Map<string, string>();

/** A sprite as a PNG data URL of this height; "" while it is not loaded. */
export function urlIkonSpritePentoldaki(id: string, tinggi = 96): string {
  const kunci = `${id}|${tinggi}`;
  const ada = cacheUrlSpritePentoldaki.get(kunci);
  if (ada) return ada;
  const sprite = ambilSpritePentoldaki(id);
  if (!sprite) return '';
  const ctx = buatPermukaan(Math.round((sprite.w * tinggi) / sprite.h), Math.round(tinggi));
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(sprite.bmp, 0, 0, ctx.canvas.width, ctx.canvas.height);
  const url = ctx.canvas.toDataURL('image/png');
  cacheUrlSpritePentoldaki.set(kunci, url);
  return url;
}
