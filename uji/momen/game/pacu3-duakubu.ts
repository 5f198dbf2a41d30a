/*
 * Makes the two-camp row of pacu3 out of its game builder.
 */
import { buatGameDuaKubuPacu3 } from '../../../sv-game/lomba/pacu3/duakubu/game';
import { barisDuaKubu } from '../lomba';

export const BARIS = barisDuaKubu('pacu3', buatGameDuaKubuPacu3);
