import type { EventLive } from '../toko/keadaan';
import { namaGiftNormal } from './pemicu';
import type { GiftPerlawanan, SetelanPerlawanan } from './perlawanan';

export type GiftKhusus = 'serius' | 'batal' | 'skip' | 'sapu';

export function samaGift({ gift, giftId }: EventLive, nama: unknown, id: unknown): boolean {
  const milik = namaGiftNormal(gift);
  return (milik !== '' && milik === nama) || (Boolean(giftId) && Boolean(id) && String(giftId) === String(id));
}

const cocokGiftRef = (e: EventLive, ref: GiftPerlawanan | null): boolean =>
  ref !== null && samaGift(e, namaGiftNormal(ref), ref.id);

/** What a gift does to the streamer's actions as a whole, if it is one of the resistance gifts. */
export function cekGiftKhusus(
  e: EventLive,
  perlawanan: SetelanPerlawanan | null | undefined,
  serius: boolean,
): GiftKhusus | null {
  if (e.t !== 'gift' || !perlawanan) return null;
  const nyala = cocokGiftRef(e, perlawanan.serius.gift);
  const batal = cocokGiftRef(e, perlawanan.serius.batal);
  // One gift for both switches back and forth.
  if (nyala && batal) return serius ? 'batal' : 'serius';
  if (batal) return 'batal';
  if (nyala) return 'serius';
  if (cocokGiftRef(e, perlawanan.skip.gift)) return 'skip';
  return cocokGiftRef(e, perlawanan.sapu.gift) ? 'sapu' : null;
}
