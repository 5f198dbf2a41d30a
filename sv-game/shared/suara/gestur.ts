/** What browsers take for a user's gesture, each for its own part. Only then may a silent page begin to sound. */
const GESTUR = ['pointerdown', 'touchend', 'click', 'keydown'] as const;

/** Calls the function at every gesture on this page, before what was touched hears of it; returns a remover. */
export function saatGestur(fungsi: () => void): () => void {
  const lepas = new AbortController();
  for (const jenis of GESTUR) addEventListener(jenis, () => fungsi(), { capture: true, signal: lepas.signal });
  return () => lepas.abort();
}

/** Lets another page, in a frame of this one, take a gesture here for its own. */
export function teruskanGestur(tujuan: Window | null | undefined): void {
  try {
    tujuan?.dispatchEvent(new Event('click'));
  } catch {
    // A page of another origin hears only what is done on itself.
  }
}
