/*
 * Makes the classic row of pacu3 out of its game builder.
 */
import { buatGamePacu3 } from '../../../sv-game/lomba/pacu3/game';
import { barisLomba } from '../lomba';

export const BARIS = barisLomba('pacu3', buatGamePacu3);
