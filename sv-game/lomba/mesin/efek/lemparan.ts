import { cabutJika } from '../cabut';
import type { GiftLomba } from '../inti';
import { bunyiLomba, type PentasLomba } from '../pentas';
import { WAKTU_TIER_LOMBA } from '../tetapan';

// What every race does with a thrown gift: the flight's clock, and the sound of the hit.

const PROYEKTIL_MAKS = 40;
/** Seconds of flight: of a gift without a tier, and at least. */
const TERBANG = { bawaan: 0.2, min: 0.12 };
/** A held gift flies in this share of the time. */
const CEPAT_TUNDA = 0.8;
/** In a flood of likes only a pause this long brings another pop. */
const JEDA_BUNYI_LIKE = 0.08;

export const TERBANG_HATI_LOMBA = 0.25;

/** A flight's age and its length. */
interface Terbang {
  t: number;
  dur: number;
}

export function lamaTerbangLomba({ tier, dariTunda }: GiftLomba): number {
  const lama = tier ? WAKTU_TIER_LOMBA[tier].kena - WAKTU_TIER_LOMBA[tier].lepas : TERBANG.bawaan;
  return Math.max(TERBANG.min, lama * (dariTunda ? CEPAT_TUNDA : 1));
}

/** In a flood the flight is left out; its hit still comes. */
export function terbangkanLomba<T extends Terbang>(proyektil: T[], benda: T) {
  if (proyektil.length < PROYEKTIL_MAKS) proyektil.push(benda);
}

const sudahTiba = ({ t, dur }: Terbang) => t >= dur;

export function majukanProyektilLomba(proyektil: Terbang[], dt: number) {
  for (const benda of proyektil) benda.t += dt;
  cabutJika(proyektil, sudahTiba, null);
}

export function bunyiKenaLomba(pentas: PentasLomba, { like, tier }: GiftLomba, bunyi: string) {
  const { vis, now } = pentas.keadaan;
  if (!like) return bunyiLomba(pentas, bunyi, { kuat: tier >= 4 ? 1.2 : 1 });
  if (now - vis.likeT > JEDA_BUNYI_LIKE) bunyiLomba(pentas, bunyi, { kuat: 0.5 });
  vis.likeT = now;
}
