import { type ReactNode, useState } from 'react';
import { pakaiLewatKlikGanda, pakaiMasihTerpasang } from '../../kit/kait';
import { TEKS_HP } from '../../teks/teks-hp';

export interface PropsTanyaAkhiri {
  kelas: string;
  /** Stands below the question. */
  children?: ReactNode;
  onBatal: () => void;
  /** Ends the live; where that fails the question stays. */
  onAkhiri: () => Promise<unknown>;
}

/** Takes the place of the button that ends a live, where a double click on it would give the answer unread. */
export function TanyaAkhiri({ kelas, children, onBatal, onAkhiri }: PropsTanyaAkhiri) {
  const [sibuk, aturSibuk] = useState(false);
  const terpasang = pakaiMasihTerpasang();
  const terbaca = pakaiLewatKlikGanda();
  const akhiri = async () => {
    aturSibuk(true);
    await onAkhiri();
    if (terpasang()) aturSibuk(false);
  };
  return (
    <fieldset className={kelas} aria-label={TEKS_HP.akhiriTanya}>
      <b>{TEKS_HP.akhiriTanya}</b>
      {children}
      <div className="hp-dua-tombol">
        <button type="button" className="btn" disabled={sibuk} onClick={onBatal}>
          Batal
        </button>
        <button
          type="button"
          className="btn bahaya"
          disabled={sibuk || !terbaca}
          aria-busy={sibuk || undefined}
          onClick={akhiri}
        >
          {sibuk ? 'Mengakhiri…' : TEKS_HP.akhiriYa}
        </button>
      </div>
    </fieldset>
  );
}
