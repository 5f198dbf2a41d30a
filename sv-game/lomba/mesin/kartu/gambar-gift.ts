import type { BarisPanduan } from '../../../shared/aturan/event';
import { saringUrlGambar } from '../../../shared/hud';
import { gambarElipsLomba } from '../kanvas';
import { overlayAktifLomba, type PentasLomba, perPentas } from '../pentas';

const gambarDari = perPentas(() => new Map<string, HTMLImageElement>());

/** Fetches the pictures of the guide's gifts ahead of their cards. */
export function muatGambarGiftLomba(pentas: PentasLomba, baris: readonly Partial<Pick<BarisPanduan, 'id' | 'img'>>[]) {
  const gudang = gambarDari(pentas);
  for (const { id, img } of baris) {
    const alamat = saringUrlGambar(img);
    // A row keeps its id when the streamer gives it another gift.
    if (!id || !alamat || gudang.get(id)?.getAttribute('src') === alamat) continue;
    const gambar = new Image();
    gambar.referrerPolicy = 'no-referrer';
    gambar.src = alamat;
    gudang.set(id, gambar);
  }
}

/** The picture of the gift behind an event id on a white disc, once it has arrived. */
export function gambarLencanaGift(pentas: PentasLomba, ev: string, x: number, y: number, jari: number) {
  const gambar = gambarDari(pentas).get(ev);
  if (!gambar?.complete || gambar.naturalWidth === 0 || !overlayAktifLomba(pentas, 'gift')) return;
  const { ctx } = pentas.konteks;
  gambarElipsLomba(ctx, x, y, jari + 3, jari + 3, pentas.rupa.palet.putih, 3);
  ctx.drawImage(gambar, x - jari, y - jari, 2 * jari, 2 * jari);
}
