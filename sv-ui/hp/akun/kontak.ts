import type { AkunSaya } from '../../inti/toko/keadaan';
import { bukaTautanLuar } from '../host/jembatan-ponsel';

/** Our WhatsApp number as the account record names it, in digits; null without one. */
export function kontakWhatsApp(akun: AkunSaya | null | undefined): { wa: string } | null {
  const wa = String(akun?.kontak?.wa ?? '').replace(/\D/g, '');
  return wa ? { wa } : null;
}

/** Opens a chat with us in which the message already stands. */
export const bukaWhatsApp = ({ wa }: { wa: string }, pesan: string): void =>
  void bukaTautanLuar(`https://wa.me/${wa}?text=${encodeURIComponent(pesan)}`);
