import { GAME_ID } from '../../shared/kualibelanga';
import { buatGudangLomba, potretLomba } from '../mesin/potret';
import type { IntiKualibelanga } from './inti';

export const GUDANG_KUALIBELANGA = buatGudangLomba(GAME_ID, 'kb');

/** The `potret` of `jalankanHalaman`. */
export const potretKualibelanga = (inti: IntiKualibelanga) => ({
  ...potretLomba(inti),
  pakai(potret: unknown): boolean {
    if (!inti.dariPotret(potret)) return false;
    // The finger that held the control is gone with the old page; without a release he would hop on alone.
    inti.lepas(Math.max(inti.S.now, inti.S.host.antre.at(-1)?.t ?? 0));
    return true;
  },
});
