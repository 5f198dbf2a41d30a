import { paskanKartu } from '../../runtime/hud/paskan-kartu';
import type { WidgetHud } from '../../shared/tanjakan/widget';

const SPLASH = { tegak: [720, 1280], datar: [1280, 720] } as const;
const UKURAN_SPLASH = { tegak: [1080, 1920], datar: [1920, 1080] } as const;
/** Room enough for any one widget at its own size. */
const LAIN = { tegak: [2000, 3200], datar: [3200, 2000] } as const;

/** Shows one widget alone, in the middle of the frame and as large as fits. `lapor` gets the card's own size. */
export function pasangKartu(
  root: HTMLElement,
  id: WidgetHud,
  arah: 'tegak' | 'datar',
  lapor: (w: number, h: number) => void,
): void {
  const splash = id === 'splash';
  const [lebar, tinggi] = (splash ? SPLASH : LAIN)[arah];
  Object.assign(root.style, { inset: '0 auto auto 0', width: `${lebar}px`, height: `${tinggi}px` });
  const cari = () => root.querySelector(`[data-w="${id}"]`);
  if (splash) {
    root.style.setProperty('--u0', '7.2px');
    const [w, h] = UKURAN_SPLASH[arah];
    paskanKartu(root, { cari, penuh: { w: lebar, h: tinggi }, lapor: () => lapor(w, h) });
  } else paskanKartu(root, { cari, lapor });
}
