import { normalkanTeks } from '../../dasar/angka';
import { ambilKeadaan } from '../../toko';
import type { Gift, KeadaanAplikasi } from '../../toko/keadaan';
import type { ItemPanelAksi } from './item-panel';

/** An entry as it is built; cleaning adds what is missing. */
export type ItemBaru = Partial<ItemPanelAksi>;

/** Entries that cost nothing or any donation, and entries for one gift. */
export interface ItemTerpilah {
  event: ItemBaru[];
  gift: ItemBaru[];
}

export interface GiftPanel {
  name: string;
  id: string;
  coin: number;
  img: string;
}

/** The gift as the service knows it, which is what the overlay can match; else as the settings have it. */
export function giftItemPanel(
  { gift }: { gift?: unknown },
  cadangan: Partial<Gift> | null,
  { gifts }: Pick<KeadaanAplikasi, 'gifts'> = ambilKeadaan(),
): GiftPanel | null {
  const id = String(gift ?? '');
  const nama = normalkanTeks(cadangan?.name);
  const milik =
    gifts?.find((isi) => String(isi.id) === id) ?? (nama && gifts?.find((isi) => normalkanTeks(isi.name) === nama));
  if (milik) return { name: milik.name, id: String(milik.id), coin: Number(milik.coin) || 0, img: milik.img ?? '' };
  if (!cadangan) return null;
  const { name = '', coin, img = '' } = cadangan;
  return { name, id: /^\d+$/.test(id) ? id : '', coin: Number(coin) || 0, img };
}

/** The gift's fields of an entry. */
export const isiGift = ({ name, id, coin, img }: GiftPanel): ItemBaru => ({
  gift: name,
  giftId: id,
  coin,
  img,
});
