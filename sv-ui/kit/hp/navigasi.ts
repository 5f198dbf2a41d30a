import { useEffect, useRef, useSyncExternalStore } from 'react';
import { type RuteHp, uraiRuteHp } from '../../inti/rute';

// The phone app's ways around: the address's hash, and the stack of whatever "back" closes first.

/** Goes to a route, with a history entry. */
export function bukaRute(rute: string): void {
  if (location.hash !== rute) location.hash = rute;
}

/** Goes to a route in place of the current history entry. */
export function gantiRute(rute: string): void {
  // Unlike `history.replaceState` this raises the hash event that screens and store follow.
  if (location.hash !== rute) location.replace(rute);
}

function dengarHash(dengar: () => void): () => void {
  addEventListener('hashchange', dengar);
  return () => removeEventListener('hashchange', dengar);
}

/** The address's hash; the component is drawn again when it changes. */
export const pakaiHash = (): string => useSyncExternalStore(dengarHash, () => location.hash);

export const ruteHpSekarang = (hash: string = location.hash): RuteHp => uraiRuteHp(hash) ?? { layar: 'beranda' };

// ---------------------------------------------------------------- back

/** Oldest first: "back" calls the last one. */
export const tumpukanKembali: (() => void)[] = [];

/** While active, the hardware back button calls `tangani` (as last drawn) instead of leaving the screen. */
export function pakaiPenanganKembali(tangani: () => void, aktif = true): void {
  const terbaru = useRef(tangani);
  useEffect(() => {
    terbaru.current = tangani;
  });
  useEffect(() => {
    if (!aktif) return;
    const entri = () => terbaru.current();
    tumpukanKembali.push(entri);
    return () => void tumpukanKembali.splice(tumpukanKembali.indexOf(entri), 1);
  }, [aktif]);
}

/** False when nothing waits for "back". */
export function jalankanKembali(): boolean {
  const tangani = tumpukanKembali.at(-1);
  tangani?.();
  return tangani !== undefined;
}
