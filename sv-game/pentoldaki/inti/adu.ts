import type { ArusTim } from './dorong';
import { kabarkan, type Mesin } from './mesin';
import { ADU_PENTOLDAKI, BELUM_PERNAH, levelAduPentoldaki, TOLERANSI } from './tetapan';
import type { KeadaanPentoldaki, PerTim } from './tipe';

/** Ends the push duel, if one runs; no other starts for `jeda` seconds. */
export function hentikanAdu(mesin: Mesin, jeda: number) {
  if (mesin.S.adu.on) kabarkan(mesin, { t: 'aduSelesai' });
  mesin.S.adu = { on: false, t: 0, lv: 0, jeda };
}

const giftBerdekatan = ({ giftT: { maju, mundur } }: KeadaanPentoldaki) =>
  maju !== BELUM_PERNAH && mundur !== BELUM_PERNAH && Math.abs(maju - mundur) <= ADU_PENTOLDAKI.jendela + TOLERANSI;

/** The duel is a show: it changes nothing in the race. */
export function langkahAdu(mesin: Mesin, dt: number, { maju, mundur }: PerTim<ArusTim>) {
  const { S } = mesin;
  const { adu } = S;
  const beradu = maju.berbayar && mundur.berbayar;
  // Coins come back from metres by a division, which may leave 30 a hair short.
  const lv = levelAduPentoldaki(Math.min(maju.koinSisa, mundur.koinSisa) + TOLERANSI);
  adu.jeda = Math.max(0, adu.jeda - dt);
  if (adu.on) {
    adu.t += dt;
    if (beradu && lv > adu.lv) {
      adu.lv = lv;
      kabarkan(mesin, { t: 'aduLevel', lv });
    }
    const reda = !beradu && adu.t >= ADU_PENTOLDAKI.minimal - TOLERANSI;
    if (reda || !S.A.aduDorong) hentikanAdu(mesin, ADU_PENTOLDAKI.jeda);
  } else if (S.A.aduDorong && adu.jeda <= TOLERANSI && beradu && giftBerdekatan(S)) {
    S.adu = { on: true, t: 0, lv, jeda: 0 };
    kabarkan(mesin, { t: 'aduMulai', lv });
  }
}
