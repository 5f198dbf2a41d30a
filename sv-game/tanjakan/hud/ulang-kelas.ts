export interface UlangKelas {
  /** Plays the animation behind a class again. */
  ulang(el: HTMLElement, kelas: string): void;
  /** Takes classes away, also those that are still to come. */
  lepas(el: HTMLElement, ...kelas: string[]): void;
  /** Gives back at once the classes that wait for a layout. */
  tuntaskanUlang(): void;
}

type Antrean = Map<HTMLElement, Set<string>>;

/**
 * Restarts CSS animations: a class must be gone for one layout, and one layout serves all of a frame. Beside a canvas
 * view (`tunda`) none may be forced in the middle of a frame: there the classes come back two frames later.
 */
export function buatUlangKelas(tunda: () => boolean): UlangKelas {
  let tunggu: Antrean = new Map();
  let berikut: Antrean = new Map();
  const segera: Antrean = new Map();

  function ambil() {
    berikut = tunggu;
    tunggu = new Map();
    requestAnimationFrame(pasang);
  }
  function pasang() {
    for (const [el, kelas] of berikut) el.classList.add(...kelas);
  }
  function tuntaskanUlang() {
    if (segera.size === 0) return;
    for (const el of segera.keys()) void el.offsetWidth;
    for (const [el, kelas] of segera) el.classList.add(...kelas);
    segera.clear();
  }

  return {
    tuntaskanUlang,
    ulang(el, kelas) {
      el.classList.remove(kelas);
      const antrean = tunda() ? tunggu : segera;
      if (antrean.size === 0) {
        if (antrean === segera) queueMicrotask(tuntaskanUlang);
        else requestAnimationFrame(ambil);
      }
      const punya = antrean.get(el);
      if (punya) punya.add(kelas);
      else antrean.set(el, new Set([kelas]));
    },
    lepas(el, ...kelas) {
      el.classList.remove(...kelas);
      for (const antrean of [segera, tunggu, berikut]) for (const k of kelas) antrean.get(el)?.delete(k);
    },
  };
}
