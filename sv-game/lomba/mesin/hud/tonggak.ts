import { dekati } from '../../../shared/kurva';
import { DAFTAR_TIM } from '../../../shared/tim';
import { cabutJika } from '../cabut';
import { sedangLomba } from '../inti/keadaan';
import type { PentasLomba } from '../pentas';
import { tambahSpandukLomba } from './spanduk';

/** The difference of the teams' speeds, in metres per second, from which the world warps. */
const AMBANG_WARP = 20;
/** The position is a product of fractions, and may miss a round figure by a hair in two steps running. */
const SERAMBUT = 1e-6;

function menua(isi: { t: number; dur: number }, dt: number): boolean {
  isi.t += dt;
  return isi.t >= isi.dur;
}

function lewat({ keadaan }: PentasLomba, meter: number, dt: number): boolean {
  const kini = keadaan.rata + SERAMBUT;
  return kini >= meter && kini - (keadaan.laju || 5) * dt < meter;
}

/** One step: the distance banners, the ageing of banners and numbers, and the speeds that drive the warp. */
export function spandukTonggakLomba(pentas: PentasLomba, dt: number) {
  const { keadaan } = pentas;
  const berlomba = sedangLomba(keadaan);
  const warna = pentas.rupa.palet.krem;
  if (berlomba && lewat(pentas, 500, dt)) tambahSpandukLomba(pentas, 'SETENGAH JALAN', { warna });
  if (keadaan.fase === 'main' && lewat(pentas, 900, dt)) tambahSpandukLomba(pentas, 'SISA 100 M', { warna });

  cabutJika(keadaan.angka, menua, dt);
  cabutJika(keadaan.spanduk, menua, dt);

  const { lajuVis, lajuNom } = keadaan;
  for (const sisi of DAFTAR_TIM) lajuVis[sisi] = dekati(lajuVis[sisi], lajuNom[sisi] || 0, 6, dt);
  const timpang = berlomba && Math.abs(lajuVis.maju - lajuVis.mundur) >= AMBANG_WARP;
  keadaan.warp = dekati(keadaan.warp, timpang ? 1 : 0, 4, dt);
}
