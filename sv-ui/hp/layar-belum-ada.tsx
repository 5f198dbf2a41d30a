import { KepalaHp, KosongHp } from '../kit/hp';
import { TEKS_HP } from '../teks/teks-hp';
import { ruteHpSekarang, ruteKembali } from './rute-hp';

/** Stands where a screen is planned and not there yet. */
export const LayarBelumAda = () => (
  <>
    <KepalaHp kembali={ruteKembali(ruteHpSekarang())} />
    <KosongHp pose="menunggu" judul={TEKS_HP.fiturSegera} />
  </>
);
