/*
 * Draws a number setting as a titled card with a minus button, a typed field and a plus button.
 * The buttons work out the next value here, while typing is left to `InputAngkaPolos`, which gets
 * the same limits and callbacks. Both ways end in `onCommit`, and the number shown changes only
 * when the caller passes a new `value`.
 */
import type { ReactNode } from 'react';
import { bulatkan } from '../../../sv-game/shared/bersih/saring';
import { satuanTerbagi } from '../../kit/huruf';
import { InputAngkaPolos } from '../../kit/input-angka';
import { Lambang } from './gambar';
import { InfoTanya } from './info-tanya';

export interface PropsKartuAngka {
  id?: string;
  ikon?: string;
  gambar?: string;
  nama: string;
  ket?: string;
  sub?: ReactNode;
  value: number;
  min: number;
  max: number;
  /**
   * Defaults to 1 for the buttons.
   */
  step?: number;
  satuan?: string;
  /**
   * Allows fractions, in the field and for the buttons. Without it results are whole numbers, so a
   * `step` below 1 needs it.
   */
  desimal?: boolean;
  onCommit: (nilai: number) => void;
  /** The value while it is typed, and null when that ends. */
  onDraft?: (nilai: number | null) => void;
}

export function KartuAngka({
  ikon = 'sliders',
  gambar,
  nama,
  ket,
  sub,
  satuan,
  desimal = false,
  ...isian
}: PropsKartuAngka) {
  // `isian` also keeps `id` and `onDraft`, which go on to the field untouched. `desimal` was taken
  // out above because the field expects its opposite, `int`.
  const { value, min, max, step = 1, onCommit } = isian;
  // Rounded, or 1.4 + 0.2 would be stored as 1.5999999999999999.
  const langkah = (arah: number) => bulatkan(value + arah * step, desimal ? 3 : 0);
  return (
    <div className="sk-angka">
      <div className="sk-kepala">
        <Lambang gambar={gambar} ikon={ikon} />
        <b>{nama}</b>
        <InfoTanya teks={ket} />
      </div>
      <div className="sk-langkah">
        <button
          type="button"
          className="btn ikon"
          aria-label={`Kurangi ${nama}`}
          disabled={value <= min}
          onClick={() => onCommit(Math.max(min, langkah(-1)))}
        >
          −
        </button>
        <InputAngkaPolos {...isian} int={!desimal} label={nama} />
        {satuan && <span>{satuanTerbagi(satuan)}</span>}
        <button
          type="button"
          className="btn ikon"
          aria-label={`Tambah ${nama}`}
          disabled={value >= max}
          onClick={() => onCommit(Math.min(max, langkah(1)))}
        >
          +
        </button>
      </div>
      {sub ? <small className="sk-sub">{sub}</small> : null}
    </div>
  );
}

export const GridAngka = ({ children }: { children: ReactNode }) => <div className="sk-kisi-angka">{children}</div>;
