// Waiting that the streamer can pause and cancel.

/** Pauses and releases what belongs to one run. */
export interface SinyalJeda {
  readonly paused: boolean;
  set(paused: boolean): void;
  /** Calls the listener after every change; returns the function that ends it. */
  on(dengar: (paused: boolean) => void): () => void;
}

export function buatSinyalJeda(): SinyalJeda {
  let paused = false;
  const pendengar = new Set<(paused: boolean) => void>();
  return {
    get paused() {
      return paused;
    },
    set(baru) {
      if (baru === paused) return;
      paused = baru;
      for (const dengar of [...pendengar]) dengar(paused);
    },
    on(dengar) {
      pendengar.add(dengar);
      return () => void pendengar.delete(dengar);
    },
  };
}

/** Ends once the run is not paused, or is cancelled. */
export function tungguLanjut(jeda?: SinyalJeda | null, signal?: AbortSignal | null): Promise<void> {
  if (!jeda?.paused || signal?.aborted) return Promise.resolve();
  return new Promise((selesai) => {
    const akhiri = () => {
      lepas();
      signal?.removeEventListener('abort', akhiri);
      selesai();
    };
    const lepas = jeda.on((paused) => paused || akhiri());
    signal?.addEventListener('abort', akhiri);
  });
}

/** Ends after the time, or at once when cancelled. The time stands still while the run is paused. */
export function tungguMs(ms: number, signal?: AbortSignal | null, jeda?: SinyalJeda | null): Promise<void> {
  if (signal?.aborted) return Promise.resolve();
  return new Promise((selesai) => {
    let sisa = ms;
    let mulai = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const jalan = () => {
      mulai = performance.now();
      timer = setTimeout(akhiri, sisa);
    };
    const tahan = () => {
      clearTimeout(timer);
      sisa = Math.max(0, sisa - (performance.now() - mulai));
    };
    const lepas = jeda?.on((paused) => (paused ? tahan() : jalan()));
    function akhiri() {
      clearTimeout(timer);
      lepas?.();
      signal?.removeEventListener('abort', akhiri);
      selesai();
    }
    signal?.addEventListener('abort', akhiri);
    if (!jeda?.paused) jalan();
  });
}

/** The result when it arrives, or nothing once the run is cancelled. */
export function tungguAtauBatal<T>(janji: Promise<T>, signal?: AbortSignal | null): Promise<T | undefined> {
  if (!signal) return janji;
  return new Promise((selesai, gagal) => {
    const batal = () => selesai(undefined);
    if (signal.aborted) batal();
    signal.addEventListener('abort', batal);
    janji.then(selesai, gagal).finally(() => signal.removeEventListener('abort', batal));
  });
}
