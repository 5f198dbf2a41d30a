/** This window's sound has ended with the page that it was borrowed from. */
export const SUARA_HILANG = 'sv-suara-hilang';

/** The page of ours that has opened this window. */
function cariPembuka(): (Window & typeof globalThis) | null {
  try {
    return window.opener?.location.origin === location.origin ? window.opener : null;
  } catch {
    // A page of another origin tells nothing of itself.
    return null;
  }
}

function pinjam(pembuka: Window, ctx: AudioContext) {
  const lepas = new AbortController();
  const { signal } = lepas;
  pembuka.addEventListener('pagehide', () => dispatchEvent(new Event(SUARA_HILANG)), { signal });
  // Loaded anew, that page itself has to be clicked again.
  pembuka.addEventListener('click', () => ctx.resume().catch(() => {}), { signal });
  // What belongs to that page would sound on when this one has gone.
  window.addEventListener('pagehide', () => {
    lepas.abort();
    ctx.close().catch(() => {});
  });
}

/**
 * Browsers let a page sound once it was clicked, and nobody clicks a window that is captured. The desktop page, which
 * opened it, was clicked: until this window is too, it sounds by that page's leave. Null where there is no audio.
 */
export function buatKonteksAudio(): AudioContext | null {
  try {
    const pembuka = navigator.userActivation?.hasBeenActive === false ? cariPembuka() : null;
    const Konteks = (pembuka ?? globalThis).AudioContext ?? Reflect.get(globalThis, 'webkitAudioContext');
    const ctx: AudioContext = new Konteks();
    if (pembuka) pinjam(pembuka, ctx);
    return ctx;
  } catch {
    return null;
  }
}
