/*
 * Sets up a race for tests and moves it on by hand, in place of a frame loop. The core, the
 * reactions and the scene share one `pentas`; `beri` feeds gifts into the core, and `jalan`
 * carries their effects on to poses, particles and camera.
 */
import type { KindLomba } from '../../../shared/lomba';
import { aturJatahPartikelLomba, perbaruiKameraLomba, perbaruiPartikelLomba } from '../../mesin/efek';
import { DETIK_LANGKAH_LOMBA } from '../../mesin/tetapan';
import { buatPentasKualibelanga } from '../pentas';
import {
  dengarLemparanLomba,
  pasangReaksiKualibelanga,
  perbaruiGayaPelariKualibelanga,
  perbaruiPoseKualibelanga,
} from '.';

const tanpaKanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;

/** A race that has just started, with its scene at work and without a HUD. Without a canvas it cannot draw. */
export function adeganUji(aturan: object = {}, kanvas = tanpaKanvas) {
  const bunyi: string[] = [];
  // `push` returns the new length, so the fake reports success for every sound it notes.
  const suara = { bunyi: (kunci: string) => bunyi.push(kunci) > 0 };
  const pentas = buatPentasKualibelanga({ kanvas, suara, aturan: { durasi: 60, hostKuat: 0, ...aturan } });
  const { inti } = pentas.konteks;
  dengarLemparanLomba(pentas);
  pasangReaksiKualibelanga(pentas);
  // Comes after the listeners, so they are in place for whatever the start sets off.
  inti.paksaFase('main');

  function jalan(detik: number, tiapLangkah?: () => void) {
    // Whole steps only: a time below half a step runs none, and `jalan(0)` leaves the race as it
    // is.
    for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) {
      // The share of particles is renewed before the core's step, whose events may already spend
      // it.
      aturJatahPartikelLomba(pentas);
      inti.langkah(DETIK_LANGKAH_LOMBA);
      perbaruiGayaPelariKualibelanga(pentas, DETIK_LANGKAH_LOMBA);
      perbaruiPoseKualibelanga(pentas, DETIK_LANGKAH_LOMBA);
      perbaruiPartikelLomba(pentas, DETIK_LANGKAH_LOMBA);
      perbaruiKameraLomba(pentas, DETIK_LANGKAH_LOMBA);
      tiapLangkah?.();
    }
  }

  const beri = (kind: KindLomba, by = 'Budi') => inti.terimaGift({ kind, n: 1, by });
  return { pentas, keadaan: pentas.keadaan, inti, bunyi, jalan, beri };
}
