export interface Penulis<A, B> {
  (a: A, b?: B): void;
  /** Makes the next call write even when the value is the same. */
  lupa(): void;
}

/** Wraps a write to the page, so that it happens only when what is written differs from last time. */
export function saatBerubah<A, B = undefined>(tulis: (a: A, b: B) => void): Penulis<A, B> {
  let segar = true;
  let lamaA: A;
  let lamaB: B | undefined;
  function penulis(a: A, b?: B) {
    if (!segar && Object.is(a, lamaA) && Object.is(b, lamaB)) return;
    segar = false;
    lamaA = a;
    lamaB = b;
    tulis(a, b as B);
  }
  penulis.lupa = () => {
    segar = true;
  };
  return penulis;
}
