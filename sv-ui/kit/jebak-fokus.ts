import { type RefObject, useEffect, useRef } from 'react';

/** Open dialogs, oldest first; only the last one reacts to keys. */
export const tumpukanJebakFokus: { elemen: HTMLElement }[] = [];

const PEMILIH_FOKUS = [
  'a[href]',
  'button:not(:disabled)',
  'input:not(:disabled):not([type="hidden"])',
  'select:not(:disabled)',
  'textarea:not(:disabled)',
  'iframe',
  '[tabindex]',
  '[contenteditable]:not([contenteditable="false"])',
]
  .map((pemilih) => `${pemilih}:not([tabindex="-1"])`)
  .join();

const tampil = (elemen: Element): boolean => elemen.getClientRects().length > 0;

/** What the Tab key reaches inside an element, in document order. */
export const cariElemenFokus = (dalam: Element): HTMLElement[] =>
  [...dalam.querySelectorAll<HTMLElement>(PEMILIH_FOKUS)].filter(tampil);

function fokusAwal(dialog: HTMLElement, pilihan?: () => HTMLElement | null | undefined): HTMLElement {
  const isi = dialog.querySelector('.modal-body');
  return (
    pilihan?.() ??
    dialog.querySelector<HTMLElement>('[autofocus], [data-autofocus]') ??
    (isi && cariElemenFokus(isi)[0]) ??
    cariElemenFokus(dialog).find((elemen) => !elemen.closest('.modal-head')) ??
    dialog
  );
}

/** Where Tab must jump to stay inside the dialog; null where the browser's own step does. */
function lompatTab(dialog: HTMLElement, mundur: boolean): HTMLElement | null {
  const elemen = cariElemenFokus(dialog);
  const [pertama, terakhir] = [elemen[0], elemen.at(-1)];
  if (!pertama || !terakhir) return dialog;
  const kini = document.activeElement;
  const diLuar = !dialog.contains(kini);
  if (mundur) return diLuar || kini === pertama || kini === dialog ? terakhir : null;
  return diLuar || kini === terakhir ? pertama : null;
}

/**
 * Keeps the keyboard inside a dialog while it is open: Tab goes round, Escape calls `onClose`, and the focus returns to
 * where it was. `pertama` may name the element that gets the focus first.
 */
export function pakaiJebakFokus(
  dialog: RefObject<HTMLElement | null>,
  onClose?: (() => void) | null,
  pertama?: () => HTMLElement | null | undefined,
): void {
  const terbaru = useRef({ onClose, pertama });
  useEffect(() => {
    terbaru.current = { onClose, pertama };
  });
  useEffect(() => {
    const elemen = dialog.current;
    if (!elemen) return;
    const sebelum = document.activeElement;
    const entri = { elemen };
    tumpukanJebakFokus.push(entri);
    if (!elemen.contains(sebelum)) fokusAwal(elemen, terbaru.current.pertama).focus({ preventScroll: true });

    const tekan = (e: KeyboardEvent) => {
      if (tumpukanJebakFokus.at(-1) !== entri) return;
      if (e.key === 'Escape' && terbaru.current.onClose) {
        e.preventDefault();
        terbaru.current.onClose();
      } else if (e.key === 'Tab') {
        const tujuan = lompatTab(elemen, e.shiftKey);
        if (!tujuan) return;
        e.preventDefault();
        tujuan.focus();
      }
    };
    addEventListener('keydown', tekan);

    return () => {
      removeEventListener('keydown', tekan);
      tumpukanJebakFokus.splice(tumpukanJebakFokus.indexOf(entri), 1);
      const kini = document.activeElement;
      const lepas = !kini || kini === document.body || elemen.contains(kini);
      if (lepas && sebelum instanceof HTMLElement && sebelum.isConnected) sebelum.focus({ preventScroll: true });
    };
  }, [dialog]);
}
