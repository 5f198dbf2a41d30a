import type { InputGame } from '../../runtime/input';
import type { KonteksHud } from './konteks';

/** The gas and brake buttons of phones. */
export function pasangSentuh(k: KonteksHud, input: Pick<InputGame, 'touch'> | null): void {
  const q = new URLSearchParams(location.search);
  const bisa =
    'ontouchstart' in window || navigator.maxTouchPoints > 0 || q.get('sentuh') === '1' || q.get('hp') === '1';
  if (k.mode !== 'game' || !input || !bisa) return;
  k.root.classList.add('pakai-sentuh');
  for (const kendali of ['gas', 'rem'] as const) {
    const tombol = k.el(`h-${kendali}`);
    const pasang = (tekan: boolean) => (e: PointerEvent) => {
      e.preventDefault();
      input.touch[kendali] = tekan;
    };
    tombol.addEventListener('pointerdown', pasang(true));
    for (const akhir of ['pointerup', 'pointercancel', 'pointerleave'] as const) {
      tombol.addEventListener(akhir, pasang(false));
    }
  }
}
