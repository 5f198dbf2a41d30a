// A scene that fails must stop neither the step nor the frame.

/** Each hook's failure is told once: it would fail again sixty times a second. */
const sudahDilaporkan = new WeakSet<object>();

/** Calls a hook. False when it is missing, fails, or answers false. */
export function panggilKait<A, B, C = void>(
  kait: ((a: A, b: B, c: C) => unknown) | undefined,
  a: A,
  b: B,
  c: C,
): boolean {
  if (!kait) return false;
  try {
    return kait(a, b, c) !== false;
  } catch (galat) {
    if (!sudahDilaporkan.has(kait)) console.error('[pacu3] adegan aksi', galat);
    sudahDilaporkan.add(kait);
    return false;
  }
}
