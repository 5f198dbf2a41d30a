import { ubahKeadaan } from '../../inti/toko';
import { simpanSesiPengendali as simpanTanda } from '../../sambungan/live/sesi-hp';

// Which live this phone controls, and what the sign-in remembers for this browsing session.

/** Marks the live as controlled by this phone ("" = none), and lets the screens that show it follow. */
export function simpanSesiPengendali(id: string): void {
  simpanTanda(id);
  ubahKeadaan({});
}
