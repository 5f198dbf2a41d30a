import { KIND_TINGKAT_ZOMBI } from '../../../sv-game/shared/zombi/aksi';
import { teksMeterZombi } from '../../inti/model-game/zombi';
import { HalamanPapanGift } from '../papan/halaman';
import type { PropsGameRute } from '../rute/halaman';

export const HalamanAksiGameZombi = (props: PropsGameRute) => (
  <HalamanPapanGift id="zombi" {...props} kind={KIND_TINGKAT_ZOMBI} efek={teksMeterZombi} />
);
