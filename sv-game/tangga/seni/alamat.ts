import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { ambilMilik } from '../../shared/bersih/saring';
import { BERKAS_ASET } from '../aset/atlas';
import { ambilSprite, spriteTanpaGambar, urlAsetTangga } from '../aset/pemuat';
import { SENI_GIFT } from '../aset/seni-gift';
import { isiJalur, jalurHati } from './kanvas';

// The game's pictures for page elements.

const WARNA_HATI: Readonly<Record<string, string>> = { likeNaik: '#FF8FB1', likeTurun: '#FF4D6D' };

const alamatLajur = new Map<string, string>();

function lukisLajur(lajur: string): HTMLCanvasElement | null {
  const warnaHati = ambilMilik(WARNA_HATI, lajur);
  if (warnaHati) {
    const ctx = buatPermukaan(96, 96);
    jalurHati(ctx, 48, 50, 26);
    isiJalur(ctx, warnaHati, 7);
    return ctx.canvas;
  }
  const seni = SENI_GIFT[lajur];
  const kartu = seni && ambilSprite(seni.kartu);
  if (!kartu) return null;
  const ctx = buatPermukaan(kartu.w, kartu.h);
  ctx.drawImage(kartu.bmp, 0, 0, kartu.w, kartu.h);
  return ctx.canvas;
}

function keAlamat(kanvas: HTMLCanvasElement): string {
  try {
    return kanvas.toDataURL('image/webp', 0.9);
  } catch {
    return '';
  }
}

/** A lane's picture as a data address; "" while its card is not loaded, so ask again later. */
export function urlGiftTangga(lajur: string): string {
  const gambar = alamatLajur.has(lajur) ? null : lukisLajur(lajur);
  if (gambar) alamatLajur.set(lajur, keAlamat(gambar));
  return alamatLajur.get(lajur) ?? '';
}

/** A style text that shows the walking host, so many pixels high, as an element's background. */
export function gayaLatarHost(tinggi: number): string {
  const pose = spriteTanpaGambar('host.pose.jalan');
  const lembar = pose && BERKAS_ASET[pose.b];
  if (!pose || !lembar) return '';
  const px = (panjang: number) => `${((panjang * tinggi) / pose.h).toFixed(1)}px`;
  return [
    `width:${px(pose.w)}`,
    `height:${tinggi}px`,
    `background-image:url('${urlAsetTangga(pose.b)}')`,
    `background-size:${px(lembar.w)} ${px(lembar.h)}`,
    `background-position:${px(-(pose.x ?? 0))} ${px(-(pose.y ?? 0))}`,
  ].join(';');
}
