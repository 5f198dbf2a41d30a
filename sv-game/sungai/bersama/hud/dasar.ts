/** A part of our own markup. */
export const cari = <T extends HTMLElement = HTMLElement>(induk: Element, pemilih: string) =>
  induk.querySelector<T>(pemilih)!;

/** A short swell from or to a size. Unlike a style animation it starts anew without a layout in between. */
export function letup(el: Element, skala: number, ms: number): void {
  // The style sheet's rule for reduced motion does not reach an animation that a script starts.
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  el.animate([{ scale: skala }, { scale: 1 }], { duration: ms, easing: 'ease-out' });
}

/** A timer on the wall clock, of which a new start replaces the running one. */
export function buatPewaktu() {
  let id: ReturnType<typeof setTimeout> | undefined;
  function batal() {
    clearTimeout(id);
    id = undefined;
  }
  return {
    batal,
    jalan: () => id !== undefined,
    nanti(ms: number, kerja: () => void) {
      batal();
      id = setTimeout(() => {
        id = undefined;
        kerja();
      }, ms);
    },
  };
}

export function sembunyikan(el: HTMLElement): HTMLElement {
  el.hidden = true;
  return el;
}
