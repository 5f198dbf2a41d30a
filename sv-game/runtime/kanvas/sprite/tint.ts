import type { Lembar } from '../aset';
import { buatPermukaan } from '../permukaan';
import { byteBitmap } from './gudang';
import type { Sprite } from './tipe';

/** Under a mask the picture is darkened to this first: white has no room for a hue. */
const ABU_TOPENG = 'rgb(199,199,199)';

interface Salinan {
  topeng: Sprite | null;
  warna: string;
  kuat: number;
  skala: number;
  /** The bitmap that it was made from, and when it was last asked for. */
  asal: Lembar;
  dipakai: number;
  hasil: Sprite;
}

export function tuang(ctx: CanvasRenderingContext2D, warna: string, cara: GlobalCompositeOperation) {
  ctx.globalCompositeOperation = cara;
  ctx.fillStyle = warna;
  ctx.fillRect(0, 0, ctx.canvas.width, ctx.canvas.height);
}

function timpa(ctx: CanvasRenderingContext2D, gambar: Lembar, cara: GlobalCompositeOperation) {
  ctx.globalCompositeOperation = cara;
  ctx.drawImage(gambar, 0, 0);
}

function lukisTopeng({ bmp, w, pivot }: Sprite, topeng: Sprite, warna: string): HTMLCanvasElement {
  const rapat = bmp.width / w;
  const hasil = buatPermukaan(bmp.width, bmp.height);
  const bentuk = buatPermukaan(bmp.width, bmp.height);
  const [x, y] = [pivot[0] - topeng.pivot[0], pivot[1] - topeng.pivot[1]];
  bentuk.drawImage(topeng.bmp, x * rapat, y * rapat, topeng.w * rapat, topeng.h * rapat);
  hasil.drawImage(bmp, 0, 0);
  tuang(bentuk, ABU_TOPENG, 'source-in');
  timpa(hasil, bentuk.canvas, 'multiply');
  tuang(bentuk, warna, 'source-in');
  timpa(hasil, bentuk.canvas, 'color');
  timpa(hasil, bmp, 'destination-in');
  return hasil.canvas;
}

function lukisRata({ bmp }: Sprite, warna: string, kuat: number, skala: number): HTMLCanvasElement {
  const ctx = buatPermukaan(Math.round(bmp.width * skala), Math.round(bmp.height * skala));
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(bmp, 0, 0, ctx.canvas.width, ctx.canvas.height);
  ctx.globalAlpha = Math.min(1, Math.max(0, kuat));
  tuang(ctx, warna, 'source-atop');
  return ctx.canvas;
}

/**
 * Recoloured copies of sprites, which are drawn like the sprites themselves. Each is made once, and again after its
 * sprite was loaded anew. Beyond `batasByte` those go that were not asked for longest.
 */
export function buatTint(batasByte = Number.POSITIVE_INFINITY) {
  const cache = new Map<string, Salinan[]>();
  let byte = 0;
  let giliran = 0;

  function buang(salinan: Salinan) {
    const daftar = cache.get(salinan.hasil.id) ?? [];
    daftar.splice(daftar.indexOf(salinan), 1);
    byte -= byteBitmap(salinan.hasil.bmp);
  }

  function beriTempat(perlu: number) {
    if (byte + perlu <= batasByte) return;
    for (const salinan of [...cache.values()].flat().sort((a, b) => a.dipakai - b.dipakai)) {
      if (byte + perlu > batasByte) buang(salinan);
    }
  }

  function buat(sprite: Sprite, topeng: Sprite | null, warna: string, kuat: number, skala: number): Sprite {
    const bmp = topeng ? lukisTopeng(sprite, topeng, warna) : lukisRata(sprite, warna, kuat, skala);
    const hasil = { ...sprite, bmp, skalaBmp: sprite.skalaBmp * skala };
    beriTempat(byteBitmap(bmp));
    byte += byteBitmap(bmp);
    const salinan = { topeng, warna, kuat, skala, asal: sprite.bmp, dipakai: ++giliran, hasil };
    cache.set(sprite.id, [...(cache.get(sprite.id) ?? []), salinan]);
    return hasil;
  }

  function ambil(sprite: Sprite, topeng: Sprite | null, warna: string, kuat: number, skala: number): Sprite {
    const daftar = cache.get(sprite.id);
    for (let i = 0; daftar && i < daftar.length; i++) {
      const satu = daftar[i];
      if (satu.warna !== warna || satu.topeng !== topeng || satu.kuat !== kuat || satu.skala !== skala) continue;
      satu.dipakai = ++giliran;
      if (satu.asal === sprite.bmp) return satu.hasil;
      buang(satu);
      break;
    }
    return buat(sprite, topeng, warna, kuat, skala);
  }

  return {
    /** Gives the part under the mask a colour and keeps its shading. Their pivots coincide. No mask, no change. */
    warnai: (sprite: Sprite | null, topeng: Sprite | null, warna: string): Sprite | null =>
      sprite && topeng ? ambil(sprite, topeng, warna, 1, 1) : sprite,
    /** Lays a colour over the whole sprite, `kuat` from 0 to 1. A `skala` below 1 makes a cheaper, softer copy. */
    rata: (sprite: Sprite | null, warna: string, kuat: number, skala = 1): Sprite | null =>
      sprite && ambil(sprite, null, warna, kuat, skala),
    semua: (): Sprite[] => [...cache.values()].flat().map(({ hasil }) => hasil),
    /** Bytes of all copies. */
    memori: () => byte,
    kosongkan() {
      cache.clear();
      byte = 0;
    },
  };
}
