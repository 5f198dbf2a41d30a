import type { KonteksHud } from './konteks';

const JEDA_MS = 100;

export interface TundaTeks {
  /** Writes now, or marks the text as pending. */
  tulis(): void;
  /** Writes a pending text once its time has come. */
  susul(): void;
}

/** Beside a canvas view a text that grows with every gift is written at most ten times a second. */
export function buatTundaTeks(k: KonteksHud, tulis: () => void): TundaTeks {
  let terakhir = Number.NEGATIVE_INFINITY;
  let tertunda = false;

  function sekarang(kini: number) {
    terakhir = kini;
    tertunda = false;
    tulis();
  }
  return {
    tulis() {
      const kini = performance.now();
      if (k.tampilan === '2.5d' && kini - terakhir < JEDA_MS) tertunda = true;
      else sekarang(kini);
    },
    susul() {
      if (!tertunda) return;
      const kini = performance.now();
      if (kini - terakhir >= JEDA_MS) sekarang(kini);
    },
  };
}
