import { KIND_TINGKAT_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/aksi';
import { teksMeterPentoldaki } from '../../inti/model-game/pentoldaki';
import { HalamanPapanGift } from '../papan/halaman';
import type { PropsGame } from '../rute/halaman';

export const HalamanAksiGamePentoldaki = ({ game }: Partial<PropsGame>) => (
  <HalamanPapanGift id="pentoldaki" game={game} kind={KIND_TINGKAT_PENTOLDAKI} efek={teksMeterPentoldaki} />
);
