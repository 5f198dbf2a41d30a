interface TombolSentuh {
  kelas: string;
  teks: string;
  /** Its accessible name. */
  label: string;
  tekan(ev: PointerEvent): void;
  lepas?(): void;
}

/** A touch button that keeps the fingers which press it, and has the class `on` until the last of them lets go. */
export function pasangTombolSentuh(induk: Element, { kelas, teks, label, tekan, lepas }: TombolSentuh): void {
  const tombol = induk.appendChild(document.createElement('button'));
  const jari = new Set<number>();
  tombol.className = kelas;
  tombol.textContent = teks;
  tombol.setAttribute('aria-label', label);
  tombol.oncontextmenu = (ev) => ev.preventDefault();
  tombol.onpointerdown = (ev) => {
    ev.preventDefault();
    try {
      tombol.setPointerCapture(ev.pointerId);
    } catch {
      // The finger is already gone.
    }
    // The first finger on the glass: whichever is still listed has left unseen.
    if (ev.isPrimary) jari.clear();
    jari.add(ev.pointerId);
    tombol.classList.add('on');
    tekan(ev);
  };
  tombol.onpointerup = tombol.onpointercancel = (ev) => {
    jari.delete(ev.pointerId);
    if (jari.size > 0) return;
    tombol.classList.remove('on');
    lepas?.();
  };
}
