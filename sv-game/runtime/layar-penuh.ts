type Layar = Omit<Screen, 'orientation'> & {
  orientation?: { lock?(arah: 'portrait'): Promise<void> };
};

export interface OpsiPenuh {
  dokumen?: Document;
  nav?: Navigator;
  layar?: Layar;
}

/** Turns the page full screen in portrait at the first touch and keeps the screen awake, for broadcasts of the screen. */
export function pasangPenuh({ dokumen = document, nav = navigator, layar = screen as Layar }: OpsiPenuh = {}): {
  readonly nyala: boolean;
} {
  let kunci: WakeLockSentinel | null = null;
  let diminta = false;
  const nyala = () => kunci !== null && !kunci.released;

  // Browsers refuse all of these without a gesture or when they lack them; the next press or showing tries again.
  async function jagaLayar() {
    if (nyala() || diminta || dokumen.hidden || !nav.wakeLock) return;
    diminta = true;
    try {
      kunci = await nav.wakeLock.request('screen');
    } catch {
      kunci = null;
    }
    diminta = false;
  }

  async function penuhkan() {
    if (dokumen.fullscreenElement || !dokumen.documentElement.requestFullscreen) return;
    try {
      await dokumen.documentElement.requestFullscreen({ navigationUI: 'hide' });
      await layar.orientation?.lock?.('portrait');
    } catch {
      // Stays as it is.
    }
  }

  function saatDitekan() {
    void penuhkan();
    void jagaLayar();
  }
  addEventListener('pointerdown', saatDitekan, { capture: true, passive: true });
  dokumen.addEventListener('visibilitychange', jagaLayar);
  void jagaLayar();
  return {
    get nyala() {
      return nyala();
    },
  };
}
