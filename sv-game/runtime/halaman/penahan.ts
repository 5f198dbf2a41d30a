/** Holds the first countdown for as long as anybody needs it: the streamer's rules, a view that still loads. */
export interface Penahan {
  /** Takes hold; the result lets go, however often it is called. */
  tahan(): () => void;
}

/** `atur` is told whether the countdown has to wait. */
export function buatPenahan(atur: (ditahan: boolean) => void): Penahan {
  const pemegang = new Set<() => void>();
  return {
    tahan() {
      function lepas() {
        if (pemegang.delete(lepas)) atur(pemegang.size > 0);
      }
      pemegang.add(lepas);
      atur(true);
      return lepas;
    },
  };
}
