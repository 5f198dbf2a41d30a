/**
 * A clock for pauses and limits: ms that never run back, nor begin before `sejak`. When the computer's time is set back,
 * it goes on from where it was; else whatever waits until a moment would wait for that moment to come again.
 */
export function buatJamMaju(jam: () => number = () => Date.now(), sejak = Number.NEGATIVE_INFINITY): () => number {
  let lalu = sejak;
  let tambahan = 0;
  return () => {
    const kini = jam();
    if (kini < lalu) tambahan += lalu - kini;
    lalu = kini;
    return kini + tambahan;
  };
}
