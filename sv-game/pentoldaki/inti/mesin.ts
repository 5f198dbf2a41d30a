import type { KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { BATAS_INTI } from './tetapan';
import type { KeadaanPentoldaki, KejadianPentoldaki, PerTim } from './tipe';

export interface KabarBesar {
  tim: Tim;
  koin: number;
  kind: KindPentoldaki | '';
  by: string;
  av: string;
}

/** What the parts of the simulation share: the state, and all that is not worth a snapshot. */
export interface Mesin {
  readonly S: KeadaanPentoldaki;
  readonly kejadian: KejadianPentoldaki[];
  otomatisPaksa: boolean;
  pintar: boolean;
  /** Raised by whatever may change a team's ranking. */
  readonly versi: PerTim;
  kabarBesar: KabarBesar[];
  /** The senders of each kind's present run of gifts, and when the last one came. */
  readonly pengirim: Map<KindPentoldaki, { nama: Set<string>; t: number }>;
}

export function kabarkan({ kejadian }: Mesin, isi: KejadianPentoldaki) {
  if (kejadian.length >= BATAS_INTI.kejadian) kejadian.shift();
  kejadian.push(isi);
}

export function usangkanPeringkat({ versi }: Mesin) {
  versi.maju++;
  versi.mundur++;
}

export const bacaTim = (nilai: unknown): Tim | '' => (nilai === 'maju' || nilai === 'mundur' ? nilai : '');
