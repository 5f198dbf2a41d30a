import { TEMA_PENTOLDAKI } from '../../shared/pentoldaki';
import { buangGrupPentoldaki, muatSeniPentoldaki } from '../seni';
import type { PentasPentoldaki } from './tipe';

const grupTema = (tema: string) => `tema:${tema}`;

/** The groups of sprites that play begins with, and those that may come after. */
export const gelombangPertama = (tema: string) => ['tokoh', 'arena', grupTema(tema), 'aksi', 'ui'];
export const GELOMBANG_KEDUA = ['besar', 'pose'];

/** Keeps these themes' sprites in memory, and no other's. */
export function muatSeniTema({ G }: PentasPentoldaki, ...tema: string[]) {
  if (!G.seni) return;
  for (const { id } of TEMA_PENTOLDAKI) if (!tema.includes(id)) buangGrupPentoldaki(grupTema(id));
  void muatSeniPentoldaki({ kualitas: G.seni, grup: tema.map(grupTema) });
}

/** At the lowest quality the sprites are loaded again, smaller. They never go back up. */
export function sesuaikanSeni({ G, S }: PentasPentoldaki) {
  if (G.kualitas !== 'rendah' || !G.seni || G.seni === 'rendah') return;
  G.seni = 'rendah';
  void muatSeniPentoldaki({ kualitas: G.seni, grup: [...gelombangPertama(S.tema), ...GELOMBANG_KEDUA] });
}
