import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { tinggiNormal } from '../zona';

/** The five skies, as indices into a list of weights. */
export const LANGIT = { siang: 0, keemasan: 1, terbenam: 2, senja: 3, jurang: 4 } as const;

/** A weight below this is not drawn. */
export const BOBOT_MIN = 0.02;

/** The sky at a height on the scale of 1,000; between two rows the skies blend. */
const ZONA_LANGIT = [
  { tinggi: -90, zona: LANGIT.jurang },
  { tinggi: -10, zona: LANGIT.siang },
  { tinggi: 190, zona: LANGIT.siang },
  { tinggi: 310, zona: LANGIT.keemasan },
  { tinggi: 440, zona: LANGIT.keemasan },
  { tinggi: 560, zona: LANGIT.terbenam },
  { tinggi: 740, zona: LANGIT.terbenam },
  { tinggi: 860, zona: LANGIT.senja },
];

export type Bobot = readonly number[];

const bobot = [0, 0, 0, 0, 0];

/** Each sky's share at a step. They sum to 1, and at most two are above 0. Always the same list. */
export function bobotZona(pos: number): Bobot {
  const tinggi = tinggiNormal(pos);
  let i = 1;
  while (i < ZONA_LANGIT.length - 1 && tinggi > ZONA_LANGIT[i].tinggi) i++;
  const dari = ZONA_LANGIT[i - 1];
  const ke = ZONA_LANGIT[i];
  const bagian = EASING.inOutSine(jepitSatu((tinggi - dari.tinggi) / (ke.tinggi - dari.tinggi)));
  bobot.fill(0);
  bobot[dari.zona] += 1 - bagian;
  bobot[ke.zona] += bagian;
  return bobot;
}

/** A sky's share of what is drawn once for each sky: one too faint to show gives its share to the other. */
export function bagianZona(semua: Bobot, zona: number): number {
  if (semua[zona] < BOBOT_MIN) return 0;
  return semua[zona] > 1 - BOBOT_MIN ? 1 : semua[zona];
}
