import './lonceng.css';
import { Ikon } from '../../icons';
import { buatRuteHp } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { TEKS_HP } from '../../teks/teks-hp';
import { cekSesiJalan } from '../host/live-ponsel';
import { adaKabarBaru, kumpulkanKabar } from './daftar';

/** Whatever can change the news. */
const pilihKabar = (keadaan: KeadaanAplikasi) => {
  const { auth, me, hpApk, gameBaru, pengumumanKabar } = keadaan;
  return { tampil: auth === 'in' && me !== null && !cekSesiJalan(keadaan), me, hpApk, gameBaru, pengumumanKabar };
};

/** The bell in the header: leads to the news, with a dot while some are unseen. Gone while a live runs. */
export function TombolKabar() {
  const { tampil } = pakaiKeadaan(pilihKabar);
  if (!tampil) return null;
  const baru = adaKabarBaru(kumpulkanKabar(ambilKeadaan()));
  return (
    <a
      className="hp-bulat hp-lonceng"
      href={buatRuteHp('kabar')}
      aria-label={baru ? TEKS_HP.kabarLabelBaru : TEKS_HP.kabarLabel}
    >
      <Ikon name="lonceng" size={20} />
      {baru && <i className="hp-lonceng-titik" aria-hidden="true" />}
    </a>
  );
}
