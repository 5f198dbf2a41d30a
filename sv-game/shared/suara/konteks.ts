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

/**
 * Browsers let a page sound once it was clicked, and nobody clicks a window that is captured. The desktop page, which
 * opened it, was clicked: until this window is too, it sounds by that page's leave. Null where there is no audio.
 */
export function buatKonteksAudio(): AudioContext | null {
  try {
    const pembuka = navigator.userActivation?.hasBeenActive === false ? cariPembuka() : null;
    const Konteks = (pembuka ?? globalThis).AudioContext ?? Reflect.get(globalThis, 'webkitAudioContext');
    pembuka?.addEventListener('pagehide', () => dispatchEvent(new Event(SUARA_HILANG)));
    return new Konteks();
  } catch {
    return null;
  }
}
