import type { PaletTim } from '../../../../runtime/kanvas/dua-kubu';
import type { Tim } from '../../../../shared/tim';
import type { Ctx } from '../../../mesin/kanvas';
import type { KunciHewan } from '../hewan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';

/** A team's running push: its age and length, its tier, and its giver with the gifts that he has sent in a row. */
export interface Dorongan {
  u: number;
  dur: number;
  /** Seconds since its animal came, which stays when a gift of the same tier starts the push anew. */
  hadir: number;
  tk: number;
  kunci: KunciHewan;
  nama: string;
  foto: string;
  n: number;
}

/** What every animal's drawing is told. The records are refilled for each call. */
interface Lakon {
  D: Konteks;
  g: Ctx;
  /** The lane, and the colours of the animal's own team. */
  tim: Tim;
  C: PaletTim;
  /** Its age, the clock, and the boat's water line. */
  u: number;
  t: number;
  y: number;
  /** From 0 to 1 as it comes. */
  masuk: number;
}

export interface LakonDorong extends Lakon {
  dur: number;
  hadir: number;
  /** The size of its picture. */
  T: number;
  /** Of the stern. */
  sx: number;
  /** From 1 to 0 as it leaves. */
  pergi: number;
  /** It pushes against a hold, and trembles by `getar`. */
  dit: boolean;
  getar: number;
  /** The giver, and how many of these he has sent in a row. */
  nama: string;
  foto: string;
  n: number;
}

export interface LakonTahan extends Lakon {
  pen: Tim;
  fase: 'tahan' | 'pergi';
  /** From 0 to 1 as it leaves. */
  pergiP: number;
  /** Of the held boat's bow. */
  hx: number;
}

/** It answers with the animal's x. */
export type GambarDorong = (lakon: LakonDorong) => number;
export type GambarTahan = (lakon: LakonTahan) => void;
