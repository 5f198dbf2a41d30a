// Saves that wait for the end of a burst of edits. A page that closes takes its timers with it, so they go out first.

const menunggu = new Map<ReturnType<typeof setTimeout>, () => void>();

export function batalkanTunda(timer: ReturnType<typeof setTimeout> | undefined): void {
  clearTimeout(timer);
  if (timer !== undefined) menunggu.delete(timer);
}

export function tundaSimpan(simpan: () => void, ms: number): ReturnType<typeof setTimeout> {
  const timer = setTimeout(() => {
    menunggu.delete(timer);
    simpan();
  }, ms);
  menunggu.set(timer, simpan);
  return timer;
}

/** A hidden page may be closed, or ended by the phone, without a further word. */
export function simpanSaatDitinggalkan(): void {
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState !== 'hidden') return;
    for (const [timer, simpan] of [...menunggu]) {
      batalkanTunda(timer);
      simpan();
    }
  });
}
