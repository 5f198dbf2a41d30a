interface KaitJari {
  /** Each finger that comes. */
  tekan(e: PointerEvent): void;
  /** The last one has gone. */
  lepas?(e: PointerEvent): void;
}

interface TombolSentuh extends KaitJari {
  kelas: string;
  teks: string;
  /** Its accessible name. */
  label: string;
}

/** Hears the fingers on a button, also one that slides off it. It has the class `on` until the last of them lets go. */
export function dengarJari(tombol: HTMLElement, { tekan, lepas }: KaitJari): void {
  const jari = new Set<number>();
  function pergi(e: PointerEvent, siapa = [e.pointerId]) {
    if (siapa.filter((id) => jari.delete(id)).length === 0 || jari.size > 0) return;
    tombol.classList.remove('on');
    lepas?.(e);
  }
  tombol.addEventListener('contextmenu', (e) => e.preventDefault());
  tombol.addEventListener('pointerdown', (e) => {
    e.preventDefault();
    try {
      tombol.setPointerCapture(e.pointerId);
    } catch {
      // The finger is already gone.
    }
    jari.add(e.pointerId);
    tombol.classList.add('on');
    tekan(e);
  });
  for (const akhir of ['pointerup', 'pointercancel'] as const) tombol.addEventListener(akhir, (e) => pergi(e));
  // The first finger on the glass, wherever it is: whichever is still listed has left unseen.
  addEventListener('pointerdown', (e) => e.isPrimary && pergi(e, [...jari]), true);
}

export function pasangTombolSentuh(induk: Element, { kelas, teks, label, ...kait }: TombolSentuh): void {
  const tombol = induk.appendChild(document.createElement('button'));
  tombol.className = kelas;
  tombol.textContent = teks;
  tombol.setAttribute('aria-label', label);
  dengarJari(tombol, kait);
}
