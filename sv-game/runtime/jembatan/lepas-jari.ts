/**
 * Chromium sends no pointer events to the pages that follow in a frame whose page went while it held a finger: the phone
 * app's game would hear no touch for the rest of the live. So a page that goes lets go of its fingers first.
 */
export function lepasJariSaatPergi(): void {
  const jari = new Map<number, EventTarget[]>();
  const tekan = (e: PointerEvent) => {
    // The first finger on the glass: all before it are gone.
    if (e.isPrimary) jari.clear();
    jari.set(e.pointerId, e.composedPath());
  };
  addEventListener('pointerdown', tekan, true);
  addEventListener('pagehide', () => {
    for (const [id, jalur] of jari)
      for (const satu of jalur)
        if (satu instanceof Element && satu.hasPointerCapture(id)) satu.releasePointerCapture(id);
  });
}
