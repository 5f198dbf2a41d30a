/*
 * Fits the zombi game into the shared gift board page by giving it the action kinds of each team,
 * the text for an action's effect and a function from coins to an action. That function splits the
 * coins over the board's prices, takes the first part and uses its tier, which counts from 1, as
 * an index into the team's list, which counts from 0.
 */
import type { Tim } from '../../../sv-game/shared/tim';
import { KIND_TINGKAT_ZOMBI } from '../../../sv-game/shared/zombi/aksi';
import { pecahKoinZombi } from '../../../sv-game/shared/zombi/meter';
import { teksMeterZombi } from '../../inti/model-game/zombi';
import { HalamanPapanGift } from '../papan/halaman';
import type { PropsGameRute } from '../rute/halaman';

/** The dearest action among those that the coins are split into. */
export const aksiKoinZombi = (harga: readonly number[], tim: Tim, koin: number) =>
  KIND_TINGKAT_ZOMBI[tim][pecahKoinZombi(koin, harga)[0].tingkat - 1];

/**
 * The kinds, the effect text and the coin function stand after the spread, so nothing in the
 * route's props can replace them. The id stands before it and would give way to an id in the
 * props.
 */
export const HalamanAksiGameZombi = (props: PropsGameRute) => (
  <HalamanPapanGift id="zombi" {...props} kind={KIND_TINGKAT_ZOMBI} efek={teksMeterZombi} aksiKoin={aksiKoinZombi} />
);
