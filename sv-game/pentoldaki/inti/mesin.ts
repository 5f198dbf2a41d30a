import type { KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { BATAS_INTI } from './tetapan';
import type { KeadaanPentoldaki, KejadianPentoldaki, PerTim } from './tipe';

export interface KabarBesar {
  tim: Tim;
  koin: number;
  n: number;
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

/** They open and close what the HUD shows, which would stand for a whole round without them. */
const PENTING: readonly KejadianPentoldaki['t'][] = ['ronde', 'sinemaMulai', 'sinemaSelesai'];

/** A hidden page takes gifts and orders but no events: of too many, the oldest go that are only told. */
export function kabarkan({ kejadian }: Mesin, isi: KejadianPentoldaki) {
  if (kejadian.length >= BATAS_INTI.kejadian) {
    const terlama = kejadian.findIndex(({ t }) => !PENTING.includes(t));
    kejadian.splice(Math.max(0, terlama), 1);
  }
  kejadian.push(isi);
}

export function usangkanPeringkat({ versi }: Mesin) {
  versi.maju++;
  versi.mundur++;
}

export const bacaTim = (nilai: unknown): Tim | '' => (nilai === 'maju' || nilai === 'mundur' ? nilai : '');
