import { pulihkanTempelLomba } from '../../mesin/efek';
import type { PentasKualibelanga } from '../pentas';

export { perbaruiGayaPelariKualibelanga } from './gaya';
export { dengarLemparanLomba } from './lemparan';
export { pasangReaksiKualibelanga, perbaruiPoseKualibelanga } from './pose';

/** After a restore: the running streams get their props back, and the rival is placed anew. */
export function pulihkanAdeganKualibelanga({ keadaan }: PentasKualibelanga) {
  pulihkanTempelLomba(keadaan);
  keadaan.belanga.x = null;
}
