import { TEKS_HP } from '../../teks/teks-hp';

/** A report that could not be loaded. */
export const GagalMuat = ({ error, onUlang }: { error: string; onUlang: () => void }) => (
  <div className="hp-kosong" role="alert">
    <img src="./hp/galat.webp" width={112} height={112} alt="" decoding="async" />
    <b>{error}</b>
    <button type="button" className="btn kecil" onClick={onUlang}>
      {TEKS_HP.cobaLagi}
    </button>
  </div>
);
