const PERIKSA_MS = 400;
const SKALA_MAKS = 1.4;
/** A smaller box has not been laid out yet. */
const SISI_MIN = 4;

export interface OpsiPaskanKartu {
  /** The widget's element, once it is there. */
  cari(): Element | null | undefined;
  /** Gets the card's own size whenever that changes. */
  lapor(w: number, h: number): void;
  /** For a widget that covers the screen: the card is this much of the root, and fills the frame. */
  penuh?: { w: number; h: number };
}

/** Keeps one widget in the middle of the frame and as large as fits, by moving and scaling `root` from its top left. */
export function paskanKartu(root: HTMLElement, { cari, lapor, penuh }: OpsiPaskanKartu): void {
  root.style.transformOrigin = '0 0';
  let skala = 1;
  let geserX = 0;
  let geserY = 0;
  let dilaporkan = '';

  function kotakKartu() {
    if (penuh) return { x: 0, y: 0, ...penuh };
    const layar = cari()?.getBoundingClientRect();
    if (!layar) return null;
    const { left, top, width, height } = layar;
    const kotak = { x: (left - geserX) / skala, y: (top - geserY) / skala, w: width / skala, h: height / skala };
    return kotak.w >= SISI_MIN && kotak.h >= SISI_MIN ? kotak : null;
  }

  function paskan() {
    const kotak = kotakKartu();
    // A frame without a size would give a scale of 0, from which no box can be measured again.
    if (!kotak || innerWidth === 0 || innerHeight === 0) return;
    const { x, y, w, h } = kotak;
    skala = penuh
      ? Math.min(innerWidth / w, innerHeight / h)
      : Math.min(SKALA_MAKS, (0.9 * innerWidth) / w, (0.84 * innerHeight) / h);
    geserX = (innerWidth - w * skala) / 2 - x * skala;
    geserY = (innerHeight - h * skala) / 2 - y * skala;
    root.style.transform = `translate(${geserX.toFixed(1)}px,${geserY.toFixed(1)}px) scale(${skala.toFixed(4)})`;
    const ukuran = [Math.round(w), Math.round(h)] as const;
    if (ukuran.join() === dilaporkan) return;
    dilaporkan = ukuran.join();
    lapor(...ukuran);
  }

  addEventListener('resize', paskan);
  setInterval(paskan, PERIKSA_MS);
  requestAnimationFrame(paskan);
}
