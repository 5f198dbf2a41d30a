import type { Tim } from '../../../shared/tim';
import { type JangkarJalur, lenturJalur, titikJalur } from '../jalur/titik';
import type { KonteksDuaKubuPacu3 as Konteks } from './konteks';

// The two lanes, and where a boat's points are on the stage.

/** Each lane's water line, its rope, and the phase in which its boat bobs. */
export const LAJUR_DUAKUBU_PACU3 = {
  mundur: { air: 560, tali: 594, fase: 1 },
  maju: { air: 716, tali: 752, fase: 0 },
} as const;

export const SKALA_PERAHU = 0.92;
/** What acts in the near lane stays below this line, so that it never covers the far boat. */
export const Y_BATAS_LAJUR = LAJUR_DUAKUBU_PACU3.mundur.air + 2;

export function yPerahu({ S, V }: Konteks, tim: Tim): number {
  const { air, fase } = LAJUR_DUAKUBU_PACU3[tim];
  return air + 1.4 * Math.sin(2 * S.now + fase) + V.angkat[tim];
}

/** A held boat shivers. */
export const miringPerahu = ({ I, S, V }: Konteks, tim: Tim): number =>
  V.putar[tim] + (I.ditahan(tim) ? 0.012 * Math.sin(14 * S.now) : 0);

const LETAK = { x: 0, y: 0 };

/** A point in the hull's coordinates, on the stage. The answer is overwritten by the next call. */
export function diPerahu(D: Konteks, tim: Tim, x: number, y: number): Readonly<typeof LETAK> {
  const sudut = D.V.putar[tim];
  const lentur = y + lenturJalur(x, D.V.lentur[tim]);
  LETAK.x = D.V.xTampil[tim] + SKALA_PERAHU * (x * Math.cos(sudut) - lentur * Math.sin(sudut));
  LETAK.y = yPerahu(D, tim) + SKALA_PERAHU * (x * Math.sin(sudut) + lentur * Math.cos(sudut));
  return LETAK;
}

export function titikPerahu(D: Konteks, tim: Tim, nama: JangkarJalur): Readonly<typeof LETAK> {
  const titik = titikJalur(nama, tim);
  return diPerahu(D, tim, titik[0], titik[1]);
}
