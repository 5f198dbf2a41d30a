/*
 * Sets up a race for tests and lets them move its time by hand. The listeners are attached before
 * the phase is forced to 'main', and jalan then runs the core, the visual events, the scenes, the
 * crews, the particles and the camera in one fixed order per step. beri hands a gift to the core,
 * and the caller steps the race to see it fly and land.
 */
import type { KindLomba } from '../../../shared/lomba';
import { aturJatahPartikelLomba, perbaruiKameraLomba, perbaruiPartikelLomba } from '../../mesin/efek';
import { jalankanAcaraVisualLomba } from '../../mesin/pentas';
import { DETIK_LANGKAH_LOMBA } from '../../mesin/tetapan';
import { dengarReaksiAwakPacu3, perbaruiAwakPacu3 } from '../jalur';
import { buatPentasPacu3 } from '../pentas';
import { dengarLemparanLomba, langkahTempatAngkaPacu3, perbaruiAksiPacu3 } from '.';

const tanpaKanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;

/** A race that has just started, with boats and scenes at work and without a HUD. Without a canvas it cannot draw. */
export function aksiUji(kanvas = tanpaKanvas) {
  const bunyi: string[] = [];
  // push returns the new length, so this answers true every time while bunyi keeps the keys in the
  // order they were asked for.
  const suara = { bunyi: (kunci: string) => bunyi.push(kunci) > 0 };
  const pentas = buatPentasPacu3({ kanvas, suara, aturan: { durasi: 60 } });
  const { inti } = pentas.konteks;
  dengarLemparanLomba(pentas);
  dengarReaksiAwakPacu3(pentas);
  inti.paksaFase('main');

  function jalan(detik: number, tiapLangkah?: () => void) {
    // Time is rounded to whole steps, so a request for less than half a step runs nothing.
    for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) {
      aturJatahPartikelLomba(pentas);
      inti.langkah(DETIK_LANGKAH_LOMBA);
      jalankanAcaraVisualLomba(pentas);
      perbaruiAksiPacu3(pentas, DETIK_LANGKAH_LOMBA);
      perbaruiAwakPacu3(pentas, DETIK_LANGKAH_LOMBA);
      langkahTempatAngkaPacu3(pentas);
      perbaruiPartikelLomba(pentas, DETIK_LANGKAH_LOMBA);
      perbaruiKameraLomba(pentas, DETIK_LANGKAH_LOMBA);
      tiapLangkah?.();
    }
  }

  const beri = (kind: KindLomba, n = 1) => inti.terimaGift({ kind, n, by: 'Budi' });
  return { pentas, keadaan: pentas.keadaan, inti, bunyi, jalan, beri };
}
