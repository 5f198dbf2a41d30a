import { jepitSatu } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import type { KeadaanInti } from '../../mesin/inti';
import { TATA_DUNIA_PACU3 } from '../seni/tata';
import { PIKSEL_PER_METER_PACU3, SKALA_JALUR_PACU3, Y_AIR_PACU3, Y_CAKRAWALA_PACU3 } from '../tetapan';

export const geserDuniaPacu3 = ({ rata }: Pick<KeadaanInti, 'rata'>): number => rata * PIKSEL_PER_METER_PACU3;

/** The metre of the course that lies at the boats' noses. */
export const meterDiHidung = ({ fase, rata }: KeadaanInti): number => (fase === 'siap' ? 0 : rata);

/** From the far bank past both lanes to the near bank. */
const KEDALAMAN: readonly (readonly [y: number, faktor: number])[] = [
  [Y_CAKRAWALA_PACU3, TATA_DUNIA_PACU3.tepian.paralaks],
  [Y_AIR_PACU3.mundur, SKALA_JALUR_PACU3.mundur],
  [Y_AIR_PACU3.maju, SKALA_JALUR_PACU3.maju],
  [TATA_DUNIA_PACU3.tebing.tampilY, TATA_DUNIA_PACU3.tebing.paralaks],
];

/** How fast the water scrolls at a height of the stage; 1 is the host's lane. */
export function faktorKedalamanPacu3(y: number): number {
  let i = 1;
  while (i < KEDALAMAN.length - 1 && KEDALAMAN[i][0] < y) i++;
  const jauh = KEDALAMAN[i - 1];
  const dekat = KEDALAMAN[i];
  return campur(jauh[1], dekat[1], jepitSatu((y - jauh[0]) / (dekat[0] - jauh[0])));
}
