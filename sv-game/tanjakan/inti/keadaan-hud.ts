import { jepit } from '../../shared/bersih/saring';
import type { AduKuat, KaitTampilan, KeadaanHud, PapanPendorong, RuangInti, StatusInti } from '../tipe';

/** Tops that the speed gauge can have, km/h. */
const PUNCAK_GAUGE: readonly number[] = [
  40, 60, 80, 100, 120, 160, 200, 240, 300, 400, 500, 600, 800, 1000, 1200, 1600, 2000,
];

/** What the HUD shows of the round. */
export function buatKeadaanHud(G: RuangInti, L: KaitTampilan, adu: AduKuat, papan: PapanPendorong) {
  const { S } = G;

  /** Speed of the car and of the push that shifts it, km/h; negative backwards. */
  function laju() {
    const { vx = 0, vy = 0 } = G.car ?? {};
    return 3.6 * ((vx < 0 ? -1 : 1) * Math.hypot(vx, vy) + S.vGeser);
  }

  const keadaanHud = (): KeadaanHud => {
    const { aturan } = S;
    const panjang = G.track?.finish ?? 0;
    return {
      fase: S.fase,
      faseT: S.faseT,
      win: S.win,
      targetWin: aturan.targetWin,
      jarak: jepit(G.car?.x ?? 0, 0, panjang),
      panjang,
      hp: S.hp,
      hpMax: S.hpMax,
      skala: G.FISIK,
      bensin: S.bensin,
      laju: laju(),
      lajuMaks: PUNCAK_GAUGE.find((puncak) => puncak >= 2 * aturan.lajuMaks) ?? 2000,
      finishT: S.finishT,
      tahan: aturan.tahanFinish,
      nitroS: S.nitroS,
      perisaiS: S.perisaiS,
      lumpurS: S.lumpurS,
      ditembok: G.car?.ditembok ?? false,
      gas: G.st.gas,
      tarik: S.tarik,
      adu: adu.keadaan(),
      papan: papan.keadaan(),
      mobil: L.varian?.() ?? '',
      tim: G.timJoin ?? null,
      ditahan: S.ditahan,
    };
  };

  /** What the service is told every second. */
  const status = (): StatusInti => ({
    fase: S.fase,
    ronde: S.ronde,
    win: S.win,
    jarak: Math.round(Math.max(0, G.car?.x ?? 0)),
    panjang: Math.round(G.track?.finish ?? 0),
    hp: Math.round(S.hp),
    hpMax: Math.round(S.hpMax),
    bensin: Math.round(S.bensin),
    tema: G.tema?.kunci ?? '',
  });

  return { keadaanHud, status };
}
