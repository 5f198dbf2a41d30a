import type { GiftSel } from '../aturan/gift';
import type { BarisGiftRoblox, CariGambar, GiftTanggaRoblox } from './tipe';

// A side's cells of the gift board, as the settings document and the overlay show them.

/** The side's column: a gift that is known only by name stays on the board, but gives no row. */
export const kolomDariSel = (
  sel: readonly (readonly GiftSel[])[],
  harga: readonly number[],
  urutAksi: readonly string[],
): BarisGiftRoblox[] =>
  urutAksi.flatMap((aksi, i) =>
    sel[i]
      .filter(({ giftId }) => giftId > 0)
      .map(({ giftId, gift, koin }) => ({ giftId: String(giftId), gift, koin: koin || harga[i], aksi, n: 1 })),
  );

/** A cell's gifts in the overlay's ladder. */
export const giftTangga = (sel: readonly GiftSel[], harga: number, gambar?: CariGambar): GiftTanggaRoblox[] =>
  sel.map(({ gift, giftId, img, koin }) => ({
    name: gift,
    img: img || gambar?.(String(giftId)) || '',
    koin: koin || harga,
    n: 1,
  }));
