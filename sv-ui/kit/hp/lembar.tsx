import { type ReactNode, useId, useRef } from 'react';
import { createPortal } from 'react-dom';
import { Ikon } from '../../icons';
import { TEKS_HP } from '../../teks/teks-hp';
import { pakaiJebakFokus } from '../jebak-fokus';
import { pakaiTirai } from '../tirai';
import { pakaiPenanganKembali } from './navigasi';

export interface PropsLembarHp {
  judul: ReactNode;
  onTutup: () => void;
  children?: ReactNode;
  kelas?: string;
  /** Full height. */
  penuh?: boolean;
  /** At the side instead of at the bottom. */
  samping?: boolean;
}

/** A modal sheet. Backdrop, close button, Escape and the hardware back button close it. */
export function LembarHp({ judul, onTutup, children, kelas, penuh = false, samping = false }: PropsLembarHp) {
  const id = useId();
  const lembar = useRef<HTMLDivElement>(null);
  pakaiJebakFokus(lembar, onTutup);
  pakaiPenanganKembali(onTutup);
  const tirai = pakaiTirai(onTutup);
  const rupa = [penuh && 'penuh', samping && 'samping', kelas].filter(Boolean).join(' ');
  // Below the body, because a blurred or moving ancestor would hold a fixed child captive.
  return createPortal(
    <div className={`hp-tirai ${samping ? 'samping' : ''}`} {...tirai}>
      <div
        ref={lembar}
        className={`hp-lembar ${rupa}`}
        role="dialog"
        aria-modal="true"
        aria-labelledby={id}
        tabIndex={-1}
      >
        <span className="hp-lembar-gagang" aria-hidden="true" />
        <div className="hp-lembar-kepala modal-head">
          <h2 id={id}>{judul}</h2>
          <button type="button" className="hp-bulat" aria-label={TEKS_HP.tutup} onClick={onTutup}>
            <Ikon name="tutup" size={20} />
          </button>
        </div>
        <div className="hp-lembar-isi modal-body">{children}</div>
      </div>
    </div>,
    document.body,
  );
}
