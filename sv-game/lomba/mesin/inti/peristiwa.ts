import { laporkan } from '../../../runtime/coba';
import type { Tim } from '../../../shared/tim';
import type { ArusGift, GiftLomba, HasilLomba } from './tipe';

/** What the core of every race tells. A game adds the events of its host model and its tally. */
export type PeristiwaLomba =
  /** Accepted, whether booked or held. */
  | { e: 'gift'; gift: GiftLomba }
  /** The throw, before the hit; likes have none. */
  | { e: 'lepas'; gift: GiftLomba }
  /** The hit. In a flood the stream may be an older gift's. */
  | { e: 'kena'; gift: GiftLomba; arus: ArusGift }
  | { e: 'arusSelesai'; arus: readonly ArusGift[] }
  /** Metres were still owed at the finish. */
  | { e: 'galat'; jenis: 'padat'; pesan: string; info: string }
  /** The host's chain earned a title, or beat the all-time record. */
  | { e: 'gelar'; ambang: number }
  | { e: 'rekor'; rantai: number }
  | { e: 'aduMulai' | 'aduLevel'; level: number }
  /** A long clash ends with the stronger side breaking through, a short one fades. */
  | { e: 'aduLepas'; sisi: Tim | 'seri' }
  | { e: 'aduPadam' }
  | { e: 'salip'; tim: Tim; nama: string }
  | { e: 'akhirMulai' }
  /** Seconds left in the final phase. */
  | { e: 'hitung'; n: number }
  | { e: 'lambat'; on: boolean }
  | { e: 'siap'; ronde: number }
  /** 3, 2, 1, and 0 right after `mulai`. */
  | { e: 'siapHitung'; n: number }
  /** `tunda` counts the held gifts that enter the race. */
  | { e: 'mulai'; ronde: number; tunda: number }
  | { e: 'finis' | 'menang' | 'kalah' | 'seri' | 'juara' | 'hasilMulai'; hasil: HasilLomba }
  /** A run of wins (maju) or losses (mundur). */
  | { e: 'beruntun'; sisi: Tim; n: number }
  | { e: 'piala'; sisi: Tim }
  | { e: 'rondeBaru'; lanjut: boolean; ronde: number }
  | { e: 'sesiBaru' }
  | { e: 'reset' };

/** A union of events as a table from name to event. */
export type MenurutNama<P extends { e: string }> = { [Satu in P as Satu['e']]: Satu };

/** Listens to one event; the function that comes back stops that. */
export type Dengar<Tabel> = <E extends keyof Tabel>(e: E, pendengar: (peristiwa: Tabel[E]) => void) => () => void;

export interface Pemancar<P extends { e: string }> {
  on: Dengar<MenurutNama<P>>;
  /** Calls the listeners at once and in the order they came. */
  pancar(peristiwa: P): void;
}

export function buatPemancar<P extends { e: string }>(): Pemancar<P> {
  // A list is replaced, never changed, so that a listener may come or go while its event is told.
  const daftar = new Map<PropertyKey, readonly ((peristiwa: P) => void)[]>();
  return {
    on(e, pendengar) {
      // Only events of the name `e` reach this list.
      const teruskan = (peristiwa: unknown) => pendengar(peristiwa as MenurutNama<P>[typeof e]);
      daftar.set(e, [...(daftar.get(e) ?? []), teruskan]);
      return () => {
        daftar.set(e, daftar.get(e)?.filter((lain) => lain !== teruskan) ?? []);
      };
    },
    pancar(peristiwa) {
      const pendengar = daftar.get(peristiwa.e);
      if (!pendengar) return;
      for (const satu of pendengar) {
        // An effect that fails must cost neither the gift nor the result that it was told of.
        try {
          satu(peristiwa);
        } catch (galat) {
          laporkan(galat);
        }
      }
    },
  };
}
