/*
 * Shows a "?" button and, while `buka` is true, a bubble that is placed by hand beside it. Once
 * the bubble is rendered, a layout effect shows and positions it; a second effect listens on the
 * window and closes it on a press elsewhere, a scroll or a resize, since the place is worked out
 * only at opening. Screen readers get the text from the button's label, so the bubble is hidden
 * from them.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';

/**
 * In pixels: both the gap between button and bubble and the least distance to the screen's edge.
 */
const TEPI = 8;

/** A "?" that explains. A phone shows no tooltips, so the text also opens on a tap and with the focus. */
export function InfoTanya({ teks }: { teks?: string }) {
  const [buka, aturBuka] = useState(false);
  const tanda = useRef<HTMLButtonElement>(null);
  const balon = useRef<HTMLSpanElement>(null);

  // A layout effect runs before the browser paints, so the bubble is not seen at a wrong spot
  // first.
  useLayoutEffect(() => {
    const isi = balon.current;
    if (!buka || !isi || !tanda.current) return;
    // In the top layer no card or dialog cuts it off.
    isi.showPopover?.();
    const { left, right, top, bottom } = tanda.current.getBoundingClientRect();
    const { clientWidth, clientHeight } = document.documentElement;
    // Measured after the popover is shown, because a hidden one has no size.
    const { offsetWidth: lebar, offsetHeight: tinggi } = isi;
    // With the button's bottom at 700, a height of 80 and a screen of 800, 700 + 80 + 16 = 796
    // fits below. At 710 it would be 806, so the bubble goes above.
    const muatDiBawah = bottom + tinggi + 2 * TEPI <= clientHeight;
    // Centred on the button, then pushed inside the screen. The outer `max` wins for a bubble
    // wider than the screen, so the start of the text stays visible.
    isi.style.left = `${Math.max(TEPI, Math.min((left + right - lebar) / 2, clientWidth - lebar - TEPI))}px`;
    isi.style.top = `${muatDiBawah ? bottom + TEPI : Math.max(TEPI, top - tinggi - TEPI)}px`;
  }, [buka]);

  useEffect(() => {
    if (!buka) return;
    const lepas = new AbortController();
    // Events on the button itself are left out, or a press on it would close the bubble that its
    // focus and click open.
    const tutup = ({ target }: Event) => target === tanda.current || aturBuka(false);
    for (const jenis of ['pointerdown', 'wheel', 'resize']) {
      addEventListener(jenis, tutup, { capture: true, passive: true, signal: lepas.signal });
    }
    return () => lepas.abort();
  }, [buka]);

  // Comes after the hooks, which React needs to run in the same order on every render.
  if (!teks) return null;
  return (
    <>
      <button
        ref={tanda}
        type="button"
        className="sk-info"
        title={teks}
        aria-label={teks}
        onClick={() => aturBuka(true)}
        onFocus={() => aturBuka(true)}
        onBlur={() => aturBuka(false)}
        onKeyDown={({ key }) => key === 'Escape' && aturBuka(false)}
      >
        ?
      </button>
      {buka && (
        <span ref={balon} className="sk-balon" popover="manual" aria-hidden="true">
          {teks}
        </span>
      )}
    </>
  );
}
