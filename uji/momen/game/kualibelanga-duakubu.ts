/*
 * Builds a `kualibelanga` row by handing `buatGameDuaKubuKualibelanga` to `barisDuaKubu`.
 */
import { buatGameDuaKubuKualibelanga } from '../../../sv-game/lomba/kualibelanga/duakubu/game';
import { barisDuaKubu } from '../lomba';

export const BARIS = barisDuaKubu('kualibelanga', buatGameDuaKubuKualibelanga);
