import { type MouseEvent, useRef } from 'react';
import { pakaiLewatKlikGanda } from './kait';

/**
 * Closes a dialog by a click on its backdrop, a shortcut beside its button and Escape. The second click of a double
 * click that opened the dialog, and a text selection that ends out there, are no such click.
 */
export function pakaiTirai(onClose?: () => void) {
  const ditekan = useRef(false);
  const lewat = pakaiLewatKlikGanda();
  const diTirai = (e: MouseEvent) => e.target === e.currentTarget;
  return {
    onMouseDown(e: MouseEvent) {
      ditekan.current = diTirai(e) && lewat;
    },
    onClick(e: MouseEvent) {
      if (diTirai(e) && ditekan.current) onClose?.();
    },
  };
}
