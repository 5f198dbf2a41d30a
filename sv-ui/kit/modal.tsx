import { type ReactNode, useId, useRef } from 'react';
import { createPortal } from 'react-dom';
import { Ikon } from '../icons';
import { pakaiJebakFokus } from './jebak-fokus';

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
  const id = useId();
  const dialog = useRef<HTMLDivElement>(null);
  pakaiJebakFokus(dialog, onClose);
  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: the backdrop is a shortcut; keys close the dialog by Escape.
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above.
    <div className="modal-tirai" onClick={(e) => e.target === e.currentTarget && onClose?.()}>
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
