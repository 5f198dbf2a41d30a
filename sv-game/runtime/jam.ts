/** The time that a module runs on, so that a test can drive it. */
export interface Jam {
  now(): number;
  setTimeout(fungsi: () => void, ms: number): unknown;
  clearTimeout(waktu: unknown): void;
}

export interface JamBerulang extends Jam {
  setInterval(fungsi: () => void, ms: number): unknown;
  clearInterval(waktu: unknown): void;
}

export const JAM_SISTEM: JamBerulang = {
  now: () => Date.now(),
  setTimeout: (fungsi, ms) => setTimeout(fungsi, ms),
  clearTimeout: (waktu) => clearTimeout(waktu as number),
  setInterval: (fungsi, ms) => setInterval(fungsi, ms),
  clearInterval: (waktu) => clearInterval(waktu as number),
};

/** The page's own time, for what shows for a while: it does not follow the computer's clock when that is set. */
export const JAM_TAMPIL: JamBerulang = { ...JAM_SISTEM, now: () => performance.now() };
