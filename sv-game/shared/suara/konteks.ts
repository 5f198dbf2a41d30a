import { teruskanGestur } from './gestur';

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

/** The browser keeps this window's sound off until it is clicked. */
const dibisukan = (ctx: AudioContext) => ctx.state === 'suspended' && navigator.userActivation?.hasBeenActive === false;

const KUNCI_ULANG = 'sv_muatDemiSuara';

/**
 * A window that was opened by a click may sound until the browser itself loads it anew, and again once it has loaded itself
 * anew. That is done here, once and before its game begins; true while it is.
 */
export function muatUlangDemiSuara(): boolean {
  try {
    const sudah = sessionStorage.getItem(KUNCI_ULANG) !== null;
    sessionStorage.removeItem(KUNCI_ULANG);
    if (sudah || !cariPembuka()) return false;
    const ctx = new AudioContext();
    const perlu = dibisukan(ctx);
    ctx.close().catch(() => {});
    if (!perlu) return false;
    sessionStorage.setItem(KUNCI_ULANG, '1');
    location.reload();
    return true;
  } catch {
    return false;
  }
}

/** In which the browser opens another output. */
const JEDA_PULIH_MS = 1000;

/** A headset that goes or a driver that starts anew halts the sound, and nobody clicks a captured window to wake it. */
function pulihkanKeluaran(ctx: AudioContext): AudioContext {
  ctx.addEventListener('error', () => {
    // At the event itself a context that sounded still takes itself for running. A muted one stays silent.
    if (ctx.state === 'running') setTimeout(() => ctx.resume().catch(() => {}), JEDA_PULIH_MS);
  });
  return ctx;
}

/** How often a window that may not sound asks again. */
const JEDA_TANYA_MS = 500;
let bertanya: ReturnType<typeof setInterval> | undefined;
/** Lent, and not yet taken by the game. */
let titipan: AudioContext | null = null;

function berhentiBertanya() {
  clearInterval(bertanya);
  bertanya = undefined;
}

function pinjam(): AudioContext | null {
  const ctx = cariPembuka()?.svPinjamSuara?.() ?? null;
  if (!ctx) return null;
  const lepas = new AbortController();
  const { signal } = lepas;
  cariPembuka()?.addEventListener('pagehide', () => dispatchEvent(new Event(SUARA_HILANG)), { signal });
  // What belongs to that page would sound on when this one has gone.
  window.addEventListener('pagehide', () => {
    lepas.abort();
    ctx.close().catch(() => {});
    // The browser's "back" may bring this page to life again.
    window.addEventListener('pageshow', () => dispatchEvent(new Event(SUARA_HILANG)), { once: true });
  });
  ctx.resume().catch(() => {});
  return pulihkanKeluaran(ctx);
}

/** That page may be loading, or nobody has clicked it yet: the game tries again as soon as it lends its sound. */
function tungguPinjaman() {
  bertanya ??= setInterval(() => {
    titipan = pinjam();
    if (!titipan) return;
    berhentiBertanya();
    teruskanGestur(window);
  }, JEDA_TANYA_MS);
}

/**
 * Browsers let a page sound once it was clicked, and nobody clicks a window that is captured. Where loading it anew has not
 * helped, it sounds by the leave of the page that opened it. Null where there is no audio, or none yet: the next gesture
 * tries again.
 */
export function buatKonteksAudio(): AudioContext | null {
  try {
    // Games ask in every frame, and browsers make a new context slowly. The timer brings the loan.
    if (bertanya !== undefined && !titipan && navigator.userActivation?.hasBeenActive === false) return null;
    const ctx: AudioContext = new (globalThis.AudioContext ?? Reflect.get(globalThis, 'webkitAudioContext'))();
    if (!dibisukan(ctx) || !cariPembuka()) {
      berhentiBertanya();
      return pulihkanKeluaran(ctx);
    }
    ctx.close().catch(() => {});
    const pinjaman = titipan ?? pinjam();
    titipan = null;
    if (!pinjaman) tungguPinjaman();
    return pinjaman;
  } catch {
    return null;
  }
}
