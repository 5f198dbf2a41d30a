import { useEffect } from 'react';
import { Ikon } from '../../icons';
import { ALAMAT_PERIKSA, saatTerjangkau } from '../../inti/api/terjangkau';
import { pakaiKeadaan } from '../../inti/toko';
import { TEKS_HP } from '../../teks/teks-hp';
import { periksaMasukHp } from '../masuk/masuk-hp';

/** While the stored sign-in is checked. */
export const GerbangMemuatHp = () => (
  <main className="hp-gerbang">
    <img src="./hp/pembuka.webp" width={168} height={168} alt="" fetchPriority="high" />
    <b>{TEKS_HP.splashJudul}</b>
    <p role="status">{TEKS_HP.splashIsi}</p>
  </main>
);

/** The service cannot be reached, so nobody knows yet who is signed in. As soon as it answers, the app goes on. */
export function GerbangLuringHp() {
  const galat = pakaiKeadaan(({ bootError }) => bootError);
  useEffect(() => saatTerjangkau(ALAMAT_PERIKSA, () => void periksaMasukHp()), []);
  return (
    <main className="hp-gerbang luring">
      <img src="./hp/galat.webp" width={152} height={152} alt="" />
      <h1>{TEKS_HP.offlineJudul}</h1>
      <p>
        {galat || TEKS_HP.offlineIsi} {TEKS_HP.offlineAman}
      </p>
      <button type="button" className="btn utama besar" onClick={() => void periksaMasukHp()}>
        <Ikon name="muat-ulang" size={18} />
        Coba lagi
      </button>
    </main>
  );
}
