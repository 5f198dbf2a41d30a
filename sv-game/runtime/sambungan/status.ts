/** Counts the page's animation frames, for games that do not tell their own rate. */
export interface PenghitungBingkai {
  /** Frames a second since the last call. */
  ambil(): number;
  berhenti(): void;
}

export function buatPenghitungBingkai(kini: () => number): PenghitungBingkai {
  let bingkai = 0;
  let sejak = kini();
  let minta = 0;

  function hitung() {
    bingkai++;
    minta = requestAnimationFrame(hitung);
  }
  if (typeof requestAnimationFrame === 'function') minta = requestAnimationFrame(hitung);

  return {
    ambil() {
      const detik = (kini() - sejak) / 1000;
      const fps = detik > 0 ? Math.round(bingkai / detik) : 0;
      bingkai = 0;
      sejak = kini();
      return fps;
    },
    berhenti: () => minta && cancelAnimationFrame(minta),
  };
}
