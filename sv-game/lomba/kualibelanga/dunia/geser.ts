import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { PIKSEL_PER_METER_KUALIBELANGA } from '../tetapan';

/** The camera's shake and widest view show this much beside the stage. */
export const X_KIRI_DUNIA = -60;
export const X_KANAN_DUNIA = LEBAR_PANGGUNG_LOMBA + 60;
export const LEBAR_DUNIA = X_KANAN_DUNIA - X_KIRI_DUNIA;

/** How far the track has scrolled. */
export const geserDunia = ({ rata }: { rata: number }): number => rata * PIKSEL_PER_METER_KUALIBELANGA;
