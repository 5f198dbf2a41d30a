export interface UlangKelas {
  /** Plays the animation behind a class again. */
  ulang(el: HTMLElement, kelas: string): void;
  /** Takes classes away, also those that are still to come. */
  lepas(el: HTMLElement, ...kelas: string[]): void;
}

type Antrean = Map<HTMLElement, Set<string>>;

/**
 * Restarts CSS animations. Beside a canvas view (`tunda`) no layout may be forced in the middle of a frame: there the
 * classes come back together, two frames later.
 */
export function buatUlangKelas(tunda: () => boolean): UlangKelas {
  let tunggu: Antrean = new Map();
  let berikut: Antrean = new Map();

  function ambil() {
    berikut = tunggu;
    tunggu = new Map();
    requestAnimationFrame(pasang);
  }
  function pasang() {
    for (const [el, kelas] of berikut) el.classList.add(...kelas);
  }

  return {
    ulang(el, kelas) {
      el.classList.remove(kelas);
      if (!tunda()) {
        void el.offsetWidth;
        el.classList.add(kelas);
        return;
      }
      if (tunggu.size === 0) requestAnimationFrame(ambil);
      const punya = tunggu.get(el);
      if (punya) punya.add(kelas);
      else tunggu.set(el, new Set([kelas]));
    },
    lepas(el, ...kelas) {
      el.classList.remove(...kelas);
      for (const antrean of [tunggu, berikut]) for (const k of kelas) antrean.get(el)?.delete(k);
    },
  };
}
