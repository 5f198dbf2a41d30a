import { ruteKembali } from '../../inti/rute';
import { KepalaHp, KosongHp } from '../../kit/hp';
import { ruteHpSekarang } from '../../kit/hp/navigasi';
import { TEKS_HP } from '../../teks/teks-hp';

/** Stands where a screen is planned and not there yet. */
export const LayarBelumAda = () => (
  <>
    <KepalaHp kembali={ruteKembali(ruteHpSekarang())} />
    <KosongHp pose="menunggu" judul={TEKS_HP.fiturSegera} />
  </>
);
