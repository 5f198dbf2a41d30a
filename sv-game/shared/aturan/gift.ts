import { bentuk, bulat, type IsiTabel, teks } from '../bersih/bentuk';
import { adalahRekam } from '../bersih/saring';

export const MEDAN_GIFT = {
  gift: teks('', 40),
  giftId: bulat(0, { min: 0, maks: 1e12 }),
  img: teks('', 500),
  koin: bulat(0, { min: 0, maks: 1_000_000 }),
};

/** A TikTok gift as settings name it: `gift` is its name, `koin` its coin value. */
export type GiftSel = IsiTabel<typeof MEDAN_GIFT>;

/** What tells one gift from another. */
export type TandaGift = Partial<Pick<GiftSel, 'gift' | 'giftId'>>;

const GIFT = bentuk(MEDAN_GIFT);

/** A value without a name and without an id is no gift. */
export function cleanGift(masuk: unknown): GiftSel | null {
  if (!adalahRekam(masuk)) return null;
  const gift = GIFT.bersihkan(masuk);
  return gift.gift || gift.giftId ? gift : null;
}

/** The name as it is compared. */
export const kunciNamaGift = (nama: unknown): string => (typeof nama === 'string' ? nama.trim().toLowerCase() : '');

const samaId = (a: TandaGift, b: TandaGift) => Boolean(a.giftId) && Number(a.giftId) === Number(b.giftId);

export function samaGift(a: TandaGift | null | undefined, b: TandaGift | null | undefined): boolean {
  if (!a || !b) return false;
  const nama = kunciNamaGift(a.gift);
  return samaId(a, b) || (nama !== '' && nama === kunciNamaGift(b.gift));
}
