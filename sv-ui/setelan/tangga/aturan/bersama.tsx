/*
 * Gives the sections of the ladder game's rules their common parts: the picture helpers, the
 * section props and a number card bound to one rule.
 */
import { type AturanTangga, RENTANG_ATURAN_TANGGA, type SetelanTangga } from '../../../../sv-game/shared/tangga';
import { gambarGame, ikatAturan } from '../../aturan';
import { KartuAngka, type PropsKartuAngka } from '../../kartu';

export const { foto, fotoAksi } = gambarGame('tangga');

export interface PropsBagianAturan {
  d: SetelanTangga;
  melayang: boolean;
}

interface PropsAngkaTangga extends Omit<PropsKartuAngka, 'id' | 'value' | 'min' | 'max' | 'onCommit'> {
  aturan: AturanTangga;
  /**
   * Limited to the keys that have a range, since the card takes its limits from there.
   */
  kunci: keyof typeof RENTANG_ATURAN_TANGGA;
}

/** The card of one rule, within the range that the game allows. */
export function AngkaTangga({ aturan, kunci, ...rupa }: PropsAngkaTangga) {
  const [, , desimal] = RENTANG_ATURAN_TANGGA[kunci];
  const { angka } = ikatAturan(aturan, 'tangga', RENTANG_ATURAN_TANGGA);
  // `rupa` comes last and so wins, which is why its type leaves out the id, value, limits and
  // commit handler.
  return <KartuAngka id={`tgA_${kunci}`} desimal={desimal} {...angka(kunci)} {...rupa} />;
}
