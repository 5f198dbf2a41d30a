import { GAME_WEB, type NamaTim } from '../katalog/baris-game';

// A leaf: the home screen names the teams, and must not download the games' rules for that.

export const NAMA_TIM: Readonly<Record<string, NamaTim>> = Object.fromEntries(
  Object.entries(GAME_WEB).map(([id, { tim }]) => [id, tim]),
);
