import type { ReactNode } from 'react';
import { Ikon } from '../../icons';
import { TEKS_HP } from '../../teks/teks-hp';

export interface PropsSakelarHp {
  on: boolean;
  onChange: (on: boolean) => void;
  label: string;
  nonaktif?: boolean;
}

export const SakelarHp = ({ on, onChange, label, nonaktif = false }: PropsSakelarHp) => (
  <button
    type="button"
    role="switch"
    className="hp-sakelar"
    aria-checked={on}
    aria-label={label}
    disabled={nonaktif}
    onClick={() => onChange(!on)}
  />
);

export interface PropsSakelarSamarNama {
  on: boolean;
  onChange: (on: boolean) => void;
  isi?: ReactNode;
}

export const SakelarSamarNama = ({ on, onChange, isi }: PropsSakelarSamarNama) => (
  <div className="hp-baris hp-baris-atur">
    <span className="hp-baris-ikon">
      <Ikon name="perisai" size={18} />
    </span>
    <span className="hp-baris-teks">
      <b>{TEKS_HP.samarJudul}</b>
      {isi ? <span className="hp-baris-isi">{isi}</span> : null}
    </span>
    <SakelarHp on={on} onChange={onChange} label={TEKS_HP.samarJudul} />
  </div>
);
