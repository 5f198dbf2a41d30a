import type { Tim } from '../../shared/tim';
import type { GiftAdu, KaitTampilan, KartuAdu, MomenAdu, RuangInti, StAdu } from '../tipe';
import { buatDorongan } from './dorong';
import { kalibrasiBonus } from './kalibrasi';

/** Times of a duel moment, s; `lv` is the heat level that starts one. */
export const WAKTU_ADU = Object.freeze({
  intro: 2.2,
  duel: 10,
  hasil: 3.4,
  /** From the end of one moment to the start of the next. */
  jeda: 30,
  lv: 3,
  /** Big gifts of both teams this close start a moment. */
  selang: 2,
});

/** How far the loser's pushers bounce off, m. */
const PENTAL = 3.2;

const kartu = (tim: Tim, gift: GiftAdu | null): KartuAdu => {
  const kind = tim === 'maju' ? 'gokartKawan' : 'gokartLawan';
  return gift ? { tim, ...gift } : { tim, by: '', kind, n: 1, ev: '' };
};

export interface BagianMomen {
  G: RuangInti;
  L: KaitTampilan;
  st: StAdu;
  aturan: { aduKuat: boolean; momenAdu: boolean; bonusAdu: number };
  pental(golongan: 'bantuan' | 'musuh', kuat: number): void;
}

/** The staged duel between the latest gifts of both teams, with a push for the winner. */
export function buatMomenAdu({ G, L, st, aturan, pental }: BagianMomen) {
  function mulai() {
    if (!aturan.momenAdu || !aturan.aduKuat || st.momen || G.S.fase !== 'main') return;
    if (G.t - st.momenT < WAKTU_ADU.jeda) return;
    st.momen = {
      fase: 'intro',
      t: 0,
      skor: { maju: 0, mundur: 0 },
      kartu: [kartu('maju', st.terakhir.maju), kartu('mundur', st.terakhir.mundur)],
      menang: '',
      bonus: 0,
    };
    st.momenT = G.t;
    G.suara?.bunyi('momen');
    L.adu?.mulai?.(st.momen);
  }

  /** The winner's bonus push, `K` display metres long. */
  function dorongBonus(momen: MomenAdu, tim: Tim, K: number) {
    const tanda = tim === 'maju' ? 1 : -1;
    const m = K * G.FISIK;
    const bonus = buatDorongan({
      kind: 'bonus',
      g: tim === 'maju' ? 'bantuan' : 'musuh',
      A: kalibrasiBonus() * tanda,
      n: m / 10,
      rate: 2.5 * tanda,
      m: m * tanda,
      by: '',
      bonus: true,
    });
    bonus.sisa = 4;
    G.S.pushes.push(bonus);
    momen.bonus = K;
    G.suara?.bunyi('pemenang', { bonus: true, tunda: 0.35 });
    L.adu?.bonus?.(momen, Math.round(m));
  }

  function putuskan(momen: MomenAdu) {
    const { skor } = momen;
    skor.maju = Math.round(skor.maju);
    skor.mundur = Math.round(skor.mundur);
    momen.fase = 'hasil';
    momen.t = 0;
    momen.menang = skor.maju === skor.mundur ? 'seri' : skor.maju > skor.mundur ? 'maju' : 'mundur';
    const { menang } = momen;
    if (menang === 'maju' || menang === 'mundur') st.menangRonde[menang]++;
    G.suara?.bunyi('bel');
    L.adu?.ledak?.(momen);
    if (menang !== 'maju' && menang !== 'mundur') return;
    pental(menang === 'maju' ? 'musuh' : 'bantuan', PENTAL);
    const K = Math.round((skor[menang] * aturan.bonusAdu) / 100);
    if (K > 0) dorongBonus(momen, menang, K);
    else if (aturan.bonusAdu === 0) G.suara?.bunyi('pemenang', { tunda: 0.35 });
  }

  function update(dt: number) {
    const { momen } = st;
    if (!momen) return;
    momen.t += dt;
    if (momen.fase === 'intro' && momen.t >= WAKTU_ADU.intro) {
      momen.fase = 'duel';
      momen.t = 0;
    } else if (momen.fase === 'duel') {
      const sisa = Math.ceil(WAKTU_ADU.duel - momen.t);
      if (sisa !== st.detikLalu && sisa >= 1 && sisa <= 5) G.suara?.bunyi('detik', { akhir: sisa <= 3 });
      st.detikLalu = sisa;
      if (momen.t >= WAKTU_ADU.duel || G.S.fase !== 'main') putuskan(momen);
    } else if (momen.fase === 'hasil' && momen.t >= WAKTU_ADU.hasil) {
      st.momen = null;
      st.momenT = G.t;
    }
  }

  return { mulai, update };
}
