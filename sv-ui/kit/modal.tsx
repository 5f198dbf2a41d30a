/*
 * Draws a dialog through a portal into `document.body`, outside the layout of the component that
 * opens it. It holds no open state: the focus trap, the backdrop and the close button all receive
 * the same `onClose`, and the dialog stays until its owner stops rendering it.
 */
import { type ReactNode, useId, useRef } from 'react';
import { createPortal } from 'react-dom';
import { Ikon } from '../icons';
import { pakaiJebakFokus } from './jebak-fokus';
import { pakaiTirai } from './tirai';

export interface PropsModal {
  title: ReactNode;
  sub?: ReactNode;
  onClose?: () => void;
  footer?: ReactNode;
  /** Pixels. */
  width?: number;
  kelas?: string;
  children?: ReactNode;
}

export function Modal({ title, sub, onClose, footer, width = 640, kelas = '', children }: PropsModal) {
  // Gives each open dialog its own ids, so that with two of them on the page each is labelled by
  // its own title.
  const id = useId();
  const dialog = useRef<HTMLDivElement>(null);
  pakaiJebakFokus(dialog, onClose);
  const tirai = pakaiTirai(onClose);
  return createPortal(
    <div className="modal-tirai" {...tirai}>
      <div
        ref={dialog}
        className={`modal ${kelas}`}
        role="dialog"
        aria-modal="true"
        aria-labelledby={`${id}-judul`}
        aria-describedby={sub ? `${id}-sub` : undefined}
        tabIndex={-1}
        style={{ width }}
      >
        <div className="modal-head">
          <div>
            <h2 id={`${id}-judul`}>{title}</h2>
            {sub ? <p id={`${id}-sub`}>{sub}</p> : null}
          </div>
          <button type="button" className="btn ikon" aria-label="Tutup" onClick={onClose}>
            <Ikon name="x" size={18} />
          </button>
        </div>
        <div className="modal-body">{children}</div>
        {footer ? <div className="modal-foot">{footer}</div> : null}
      </div>
    </div>,
    document.body,
  );
}
