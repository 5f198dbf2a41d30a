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

/** A button looks pressed for at least so many ms: viewers would miss a quick tap. */
const TANDA_MS = 160;

/** Hears the fingers on a button, also one that slides off it. It has the class `on` until the last of them lets go. */
export function dengarJari(tombol: HTMLElement, { tekan, lepas }: KaitJari): void {
  const jari = new Map<number, string>();
  let ditekan = 0;
  function pergi(e: PointerEvent, siapa = [e.pointerId]) {
    if (jari.size === 0) return;
    for (const id of siapa) jari.delete(id);
    if (jari.size > 0) return;
    setTimeout(() => jari.size > 0 || tombol.classList.remove('on'), ditekan + TANDA_MS - e.timeStamp);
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
    jari.set(e.pointerId, e.pointerType);
    ditekan = e.timeStamp;
    tombol.classList.add('on');
    tekan(e);
  });
  for (const akhir of ['pointerup', 'pointercancel'] as const) tombol.addEventListener(akhir, (e) => pergi(e));
  const sejenis = (e: PointerEvent) => [...jari.keys()].filter((id) => jari.get(id) === e.pointerType);
  // The first finger on the glass, wherever it is: whichever is still listed has left unseen. A mouse beside it is no finger.
  addEventListener('pointerdown', (e) => e.isPrimary && pergi(e, sejenis(e)), true);
}

export function pasangTombolSentuh(induk: Element, { kelas, teks, label, ...kait }: TombolSentuh): void {
  const tombol = induk.appendChild(document.createElement('button'));
  tombol.className = kelas;
  tombol.textContent = teks;
  tombol.setAttribute('aria-label', label);
  dengarJari(tombol, kait);
}
