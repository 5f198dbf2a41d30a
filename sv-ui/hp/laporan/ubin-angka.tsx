import './ubin-angka.css';
import type { ReactNode } from 'react';

export const UbinAngka = ({ angka, label }: { angka: ReactNode; label: ReactNode }) => (
  <div className="lap-ubin">
    <b className="angka">{angka}</b>
    <small>{label}</small>
  </div>
);

export interface PropsBarisUbin {
  /** Names the row for screen readers. */
  label?: string;
  children: ReactNode;
}

/** Number tiles beside each other, as wide as there are tiles. */
export const BarisUbin = ({ label, children }: PropsBarisUbin) => (
  <fieldset className="lap-baris-ubin" aria-label={label}>
    {children}
  </fieldset>
);
