/*
 * Sets up a race without a page or a picture for the tests of cards and banners. The stage gets a
 * stub canvas and a sound that only takes notes; jalan then moves the engine, its visual events
 * and the HUD's steps in a fixed order, and beri sends in gifts.
 */
import { jalankanAcaraVisualLomba, type OpsiBunyi } from '../../mesin/pentas';
import { DETIK_LANGKAH_LOMBA } from '../../mesin/tetapan';
import { buatPentasKualibelanga } from '../pentas';
import {
  dengarGiftKartuLomba,
  langkahAngkaTunda,
  langkahAntreanKartuLomba,
  langkahKartuMengalah,
  pasangSpandukLomba,
  spandukTonggakLomba,
} from '.';

/** A race of 60 s that has just started, with its cards and banners at work, and the sounds that they ask for. */
export function hudUji(aturan: object = {}) {
  const bunyi: (OpsiBunyi & { kunci: string })[] = [];
  // Nothing is drawn.
  const kanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;
  // Notes the request and returns true, as push gives the new length, so the caller takes the
  // sound as played.
  const suara = { bunyi: (kunci: string, opsi?: OpsiBunyi) => bunyi.push({ kunci, ...opsi }) > 0 };
  // The caller's rules come last and may replace the length and the host's strength set here.
  const pentas = buatPentasKualibelanga({ kanvas, suara, aturan: { durasi: 60, hostKuat: 0, ...aturan } });
  const { inti } = pentas.konteks;
  inti.paksaFase('main');
  dengarGiftKartuLomba(pentas);
  pasangSpandukLomba(pentas);

  function jalan(detik = DETIK_LANGKAH_LOMBA, tiapLangkah?: () => void) {
    // Rounded to whole steps, so a time below half a step moves nothing; with no argument exactly
    // one step runs.
    for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) {
      // The engine goes first, so that the cards and banners of a step already see the gifts and
      // events it has caused.
      inti.langkah(DETIK_LANGKAH_LOMBA);
      jalankanAcaraVisualLomba(pentas);
      langkahAntreanKartuLomba(pentas, DETIK_LANGKAH_LOMBA);
      langkahKartuMengalah(pentas, DETIK_LANGKAH_LOMBA);
      spandukTonggakLomba(pentas, DETIK_LANGKAH_LOMBA);
      langkahAngkaTunda(pentas);
      pentas.keadaan.frameN++;
      tiapLangkah?.();
    }
  }
  const beri = (kind: string, by: string, n = 1) => inti.terimaGift({ kind, by, n });
  return { pentas, keadaan: pentas.keadaan, inti, bunyi, jalan, beri };
}
