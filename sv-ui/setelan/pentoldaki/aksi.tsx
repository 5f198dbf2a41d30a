/*
 * Fills the shared gift board page for one game: kindPapanPentoldaki gives the tiers' actions,
 * teksMeterPentoldaki the text of their effect.
 */
import { kindPapanPentoldaki } from '../../../sv-game/shared/pentoldaki/aksi';
import { teksMeterPentoldaki } from '../../inti/model-game/pentoldaki';
import { HalamanPapanGift } from '../papan/halaman';
import type { PropsGameRute } from '../rute/halaman';

export const HalamanAksiGamePentoldaki = (props: PropsGameRute) => (
  <HalamanPapanGift id="pentoldaki" {...props} kind={kindPapanPentoldaki} efek={teksMeterPentoldaki} />
);
