import { cekIdGameLive, simpanGameLive } from '../katalog/game-aktif';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import { konteksRute, ubahRuteDesktopLama, uraiRuteDesktop } from './index';

const terbaru = (hash: string): string => ubahRuteDesktopLama(hash, konteksRute(ambilKeadaan())) || hash;

/** Goes to a desktop page: "akun", "/akun" and "#/akun" are the same. */
export function pindahRute(jalur: string): void {
  location.hash = terbaru(jalur.startsWith('#') ? jalur : `#/${jalur.replace(/^\//, '')}`);
}

function terimaHash(): void {
  const hash = terbaru(location.hash);
  if (hash !== location.hash) {
    // Replacing it raises the event again.
    location.replace(hash);
    return;
  }
  const route = uraiRuteDesktop(hash);
  if (route.scope === 'game' && cekIdGameLive(ambilKeadaan(), route.game)) simpanGameLive(route.game);
  ubahKeadaan({ route });
}

/** Follows the address from now on; an old address is replaced by its new form without a history entry. */
export function pantauHash(): void {
  const hash = terbaru(location.hash);
  if (hash !== location.hash) {
    location.replace(hash);
    ubahKeadaan({ route: uraiRuteDesktop(hash) });
  }
  addEventListener('hashchange', terimaHash);
}
