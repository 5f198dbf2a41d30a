import { buatPeta, jepitNilai } from './keadaan/jepit';

export interface PenontonBus {
  n: number;
  ev: string;
  /** Avatar address, only over https. */
  av?: string;
}

/** What viewers did of one kind (and one coin value) since the last drain. */
export interface EntriBusGift {
  kind: string;
  n: number;
  /** The first three viewers. */
  names: string[];
  ev?: string;
  koin?: number;
  /** What one unit has cost its viewer, where it counts for more; every ranking goes by it. */
  kg?: number;
  per: Record<string, PenontonBus>;
}

export interface BusGift {
  /** Actions taken in and handed out since creation. */
  readonly total: number;
  readonly applied: number;
  ingest(kind: string, n?: number, by?: string, ev?: string, av?: string, koin?: number, kg?: number): void;
  drain(): EntriBusGift[] | null;
}

/** No gift comes near these bounds, which snapshots have too; beyond them the sums of a game would not stay finite. */
const BANYAK_MAKS = 1e9;
const KOIN_MAKS = 1e6;

/** Adds up the viewers' actions between two frames, so that a burst reaches the game as one entry a kind. */
export function buatBusGift(): BusGift {
  let antre = new Map<string, EntriBusGift>();
  let total = 0;
  let applied = 0;

  function ingest(kind: string, n = 1, by = '', ev = '', av = '', nilaiKoin?: number, dibayar?: number) {
    const banyak = Math.floor(jepitNilai(Number(n), 1, 1, BANYAK_MAKS));
    const koin = jepitNilai(nilaiKoin, 0, 0, KOIN_MAKS);
    const berkoin = koin > 0;
    const kg = berkoin ? jepitNilai(dibayar, koin, 0, KOIN_MAKS) : koin;
    const kunci = berkoin ? `${kind}|${koin}|${kg}` : kind;
    let entri = antre.get(kunci);
    if (!entri) {
      entri = { kind, n: 0, names: [], per: buatPeta() };
      if (berkoin) entri.koin = koin;
      if (kg !== koin) entri.kg = kg;
      antre.set(kunci, entri);
    }
    total += banyak;
    entri.n += banyak;
    if (ev) entri.ev = ev;
    if (!by) return;
    if (entri.names.length < 3 && !entri.names.includes(by)) entri.names.push(by);
    entri.per[by] ??= { n: 0, ev: '' };
    const penonton = entri.per[by];
    penonton.n += banyak;
    if (ev) penonton.ev = ev;
    if (av.startsWith('https://')) penonton.av = av.slice(0, 600);
  }

  function drain() {
    if (antre.size === 0) return null;
    const entri = [...antre.values()];
    antre = new Map();
    for (const { n } of entri) applied += n;
    return entri;
  }

  return {
    ingest,
    drain,
    get total() {
      return total;
    },
    get applied() {
      return applied;
    },
  };
}
