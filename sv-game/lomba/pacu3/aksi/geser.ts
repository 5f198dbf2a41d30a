import { jepitLomba } from '../../mesin/pentas';
import type { PentasPacu3 } from '../pentas';

const GESER = { min: -150, maks: 80, ganda: -10 };
/** With this many seconds left the boat goes back to its place, from which it crosses the line. */
const SISA_DIAM = 3.5;

/** Sets the boat's targets from the shifts that its scenes ask for. A push and a hold at once nearly cancel. */
export function hitungGeserJalurPacu3({ keadaan: { tempel, vis, fase, sisa } }: PentasPacu3) {
  let dorong = 0;
  let tahan = 0;
  for (const kunci in tempel) {
    const geser = tempel[kunci]?.data.geser ?? 0;
    if (geser > 0) dorong += geser;
    else tahan += geser;
  }
  const ganda = dorong > 0 && tahan < 0;
  const bebas = fase === 'main' || (fase === 'akhir' && sisa > SISA_DIAM);
  vis.dxSasaran = bebas ? jepitLomba(ganda ? GESER.ganda : dorong + tahan, GESER.min, GESER.maks) : 0;
  vis.gandaSasaran = ganda ? 1 : 0;
}
