import { KIND_TINGKAT_ZOMBI } from '../../../sv-game/shared/zombi/aksi';
import { teksMeterZombi } from '../../inti/model-game/zombi';
import { HalamanPapanGift } from '../papan/halaman';
import type { PropsGame } from '../rute/halaman';

export const HalamanAksiGameZombi = ({ game }: Partial<PropsGame>) => (
  <HalamanPapanGift id="zombi" game={game} kind={KIND_TINGKAT_ZOMBI} efek={teksMeterZombi} />
);
