/** The HUD's size in pixels. */
export interface UkuranHud {
  lebar: number;
  tinggi: number;
  /** The layout unit: a hundredth of the width of the largest 9:16 frame that fits. */
  u: number;
  /** The top space. */
  atas: number;
  lanskap: boolean;
}

/** Units below the top space that the counters and the boards take. */
export const PITA_ATAS = 46;

/** Measures the HUD's root now and whenever its size changes. The record that it returns is kept up to date. */
export function amatiUkuran(el: HTMLElement, berubah: (ukuran: UkuranHud) => void): UkuranHud {
  const ukuran = { lebar: 0, tinggi: 0, u: 0, atas: 0, lanskap: false };
  function ukur() {
    const lebar = el.clientWidth || innerWidth;
    const tinggi = el.clientHeight || innerHeight;
    const atas = (tinggi * Number(el.dataset.atas ?? 0)) / 100;
    berubah(
      Object.assign(ukuran, {
        lebar,
        tinggi,
        atas,
        u: Math.min(lebar, (tinggi * 9) / 16) / 100,
        lanskap: lebar > tinggi,
      }),
    );
  }
  if (typeof ResizeObserver === 'function') new ResizeObserver(ukur).observe(el);
  else addEventListener('resize', ukur);
  ukur();
  return ukuran;
}
