/** Keeps a browser's screen on while that is wanted. Browsers drop the lock whenever the page is hidden. */
export function buatLayarMenyala({ wakeLock }: Partial<Pick<Navigator, 'wakeLock'>>) {
  let mau = false;
  let kunci: WakeLockSentinel | null = null;
  let meminta = false;

  async function minta(): Promise<void> {
    if (!mau || kunci || meminta || !wakeLock) return;
    meminta = true;
    const baru = await wakeLock.request('screen').catch(() => null);
    meminta = false;
    if (!baru) return;
    kunci = baru;
    baru.addEventListener('release', () => {
      if (kunci === baru) kunci = null;
    });
    // Switched off while the browser was still answering.
    if (!mau) lepas();
  }

  function lepas(): void {
    kunci?.release().catch(() => {});
    kunci = null;
  }

  return {
    atur(on: boolean): void {
      mau = on;
      if (on) minta();
      else lepas();
    },
    /** The page is visible again. */
    minta,
  };
}
