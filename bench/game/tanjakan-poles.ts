/*
 * Takes over the 2.5D row and replaces its title, query and setup; this setup passes no version
 * settings, unlike the one it overrides.
 */
import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import type { BarisBench } from '../bantu/baris-game';
import { BARIS as KLASIK } from './tanjakan-25d';

export const BARIS: BarisBench = {
  ...KLASIK,
  judul: 'Tanjakan 2.5D, polished',
  query: `${KLASIK.query}&poles=1`,
  siapkan() {
    const { game, atur } = SV as PeganganTanjakan;
    atur({ aturan: { panjangArena: 10_000 } });
    game.rondeBaru();
  },
};
