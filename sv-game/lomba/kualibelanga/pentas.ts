import { cleanOverlay, type OverlayKualibelanga } from '../../shared/kualibelanga';
import { type KonteksLomba, konteksAwal, type OpsiPentas, type PentasLomba } from '../mesin/pentas';
import { halamanLombaAwal } from '../mesin/pentas/keadaan';
import { buatIntiKualibelanga, type IntiKualibelanga, keadaanIntiKualibelanga } from './inti';
import { type KeadaanKualibelanga, visualKualibelangaAwal } from './keadaan';
import { RUPA_KUALIBELANGA, type RupaKualibelanga } from './rupa';
import { xSaingan } from './saingan';

interface KonteksKualibelanga extends KonteksLomba {
  readonly inti: IntiKualibelanga;
  ov: OverlayKualibelanga;
}

export interface PentasKualibelanga extends PentasLomba {
  readonly keadaan: KeadaanKualibelanga;
  readonly konteks: KonteksKualibelanga;
  readonly rupa: RupaKualibelanga;
}

/** A big splash stands nearer the middle, or its face would lie under its team's cards; they leave the stage for a duel. */
const GESER_SPLASH = { maju: 130, mundur: -170 };
const GESER_DUEL = { maju: 4, mundur: -22 };

/** The page's state with a new race at work in it; nothing listens or draws yet. */
export function buatPentasKualibelanga(opsi: OpsiPentas): PentasKualibelanga {
  const keadaan: KeadaanKualibelanga = {
    ...keadaanIntiKualibelanga(opsi.aturan),
    ...visualKualibelangaAwal(),
    ...halamanLombaAwal(opsi.kualitas),
  };
  const inti = buatIntiKualibelanga({ aturan: opsi.aturan, S: keadaan });
  return {
    keadaan,
    konteks: { ...konteksAwal(opsi), inti, ov: cleanOverlay() },
    rupa: RUPA_KUALIBELANGA,
    xSaingan: () => keadaan.belanga.x ?? xSaingan(keadaan.gap),
    geserSplash: ({ sisi, duel }) => (duel ? GESER_DUEL : GESER_SPLASH)[sisi],
  };
}
