import { campur } from '../../../shared/kurva';
import { acakBenihLomba, type PentasLomba, perPentas } from '../pentas';

const acakDari = perPentas(({ rupa }) => acakBenihLomba(rupa.benihVisual));

/** The next number in [0, 1) of the one sequence from which all effects draw. */
export const acakVisualLomba = (pentas: PentasLomba): number => acakDari(pentas)();

export const acakAntaraLomba = (pentas: PentasLomba, dari: number, sampai: number): number =>
  campur(dari, sampai, acakVisualLomba(pentas));
