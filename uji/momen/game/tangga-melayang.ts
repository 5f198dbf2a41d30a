/*
 * Gives the classic row's code another version and its builder.
 */
import { buatGameMelayang } from '../../../sv-game/tangga/melayang/game';
import { barisTangga } from './tangga-klasik';

export const BARIS = barisTangga('melayang', buatGameMelayang);
