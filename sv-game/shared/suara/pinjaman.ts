import { saatGestur } from './gestur';

declare global {
  /** On a page that opens game windows: a sound that may begin without a click; null while there is none. */
  var svPinjamSuara: (() => AudioContext | null) | undefined;
}

/** A click's sound takes a moment to open. What waits longer needs another click. */
const SABAR_MS = 2500;
/** A window that has not asked for so long is closed, or sounds by itself. */
const LUPA_MS = 3000;

/**
 * Keeps a sound ready for the window that this page opens: nobody clicks a window that is captured, and some browsers keep
 * it silent until then. `kabari` hears whether a window waits for a click on this page.
 */
export function sediakanSuara(kabari: (menunggu: boolean) => void): () => void {
  let ctx: AudioContext | null = null;
  let terbuka = false;
  let sejak = 0;
  let lupa: ReturnType<typeof setTimeout> | undefined;

  function buka() {
    if (terbuka) return;
    try {
      ctx ??= new AudioContext();
    } catch {
      return;
    }
    const ini = ctx;
    const jadi = () => {
      if (ini !== ctx || terbuka) return;
      terbuka = true;
      // Once opened it may be woken at any time.
      ini.suspend().catch(() => {});
    };
    ini.resume().then(jadi, () => {});
  }

  function selesai() {
    clearTimeout(lupa);
    sejak = 0;
    kabari(false);
  }

  globalThis.svPinjamSuara = () => {
    if (!ctx || !terbuka) {
      sejak ||= Date.now();
      if (Date.now() - sejak > SABAR_MS) kabari(true);
      clearTimeout(lupa);
      lupa = setTimeout(selesai, LUPA_MS);
      return null;
    }
    const dipinjam = ctx;
    ctx = null;
    terbuka = false;
    selesai();
    // Where one click opens every later sound, the next is ready at once.
    buka();
    return dipinjam;
  };
  const lepas = saatGestur(buka);
  return () => {
    lepas();
    selesai();
    globalThis.svPinjamSuara = undefined;
    ctx?.close().catch(() => {});
  };
}
