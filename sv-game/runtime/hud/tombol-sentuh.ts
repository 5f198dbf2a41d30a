interface TombolSentuh {
  kelas: string;
  teks: string;
  /** Its accessible name. */
  label: string;
  tekan(ev: PointerEvent): void;
  lepas?(): void;
}

/** A touch button that keeps the finger which pressed it, and has the class `on` meanwhile. */
export function pasangTombolSentuh(induk: Element, { kelas, teks, label, tekan, lepas }: TombolSentuh): void {
  const tombol = induk.appendChild(document.createElement('button'));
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
    tombol.classList.add('on');
    tekan(ev);
  };
  tombol.onpointerup = tombol.onpointercancel = () => {
    tombol.classList.remove('on');
    lepas?.();
  };
}
