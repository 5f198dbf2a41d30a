import type { WidgetHud } from '../../shared/tanjakan/widget';

const PERIKSA_MS = 400;
const SPLASH = { tegak: [720, 1280], datar: [1280, 720] } as const;
const UKURAN_SPLASH = { tegak: [1080, 1920], datar: [1920, 1080] } as const;
/** Room enough for any one widget at its own size. */
const LAIN = { tegak: [2000, 3200], datar: [3200, 2000] } as const;
const SKALA_MAKS = 1.4;

/** Shows one widget alone, in the middle of the frame and as large as fits. `lapor` gets the card's own size. */
export function pasangKartu(
  root: HTMLElement,
  id: WidgetHud,
  arah: 'tegak' | 'datar',
  lapor: (w: number, h: number) => void,
): void {
  const splash = id === 'splash';
  const [lebar, tinggi] = (splash ? SPLASH : LAIN)[arah];
  Object.assign(root.style, {
    inset: '0 auto auto 0',
    width: `${lebar}px`,
    height: `${tinggi}px`,
    transformOrigin: '0 0',
  });
  if (splash) root.style.setProperty('--u0', '7.2px');
  let skala = 1;
  let geserX = 0;
  let geserY = 0;
  let dilaporkan = '';

  function kotakKartu() {
    if (splash) return { x: 0, y: 0, w: lebar, h: tinggi };
    const el = root.querySelector(`[data-w="${id}"]`);
    if (!el) return null;
    const { left, top, width, height } = el.getBoundingClientRect();
    if (width < 4 || height < 4) return null;
    return { x: (left - geserX) / skala, y: (top - geserY) / skala, w: width / skala, h: height / skala };
  }

  function paskan() {
    const kotak = kotakKartu();
    if (!kotak) return;
    const { x, y, w, h } = kotak;
    skala = splash
      ? Math.min(innerWidth / w, innerHeight / h)
      : Math.min(SKALA_MAKS, (0.9 * innerWidth) / w, (0.84 * innerHeight) / h);
    geserX = (innerWidth - w * skala) / 2 - x * skala;
    geserY = (innerHeight - h * skala) / 2 - y * skala;
    root.style.transform = `translate(${geserX.toFixed(1)}px,${geserY.toFixed(1)}px) scale(${skala.toFixed(4)})`;
    const ukuran = splash ? UKURAN_SPLASH[arah] : ([Math.round(w), Math.round(h)] as const);
    if (ukuran.join() === dilaporkan) return;
    dilaporkan = ukuran.join();
    lapor(...ukuran);
  }

  addEventListener('resize', paskan);
  setInterval(paskan, PERIKSA_MS);
  requestAnimationFrame(paskan);
}
