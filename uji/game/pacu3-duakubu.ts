/*
 * Passes this game's name, words and folder to the shared two-team row.
 */
import { barisDuaKubu } from '../baris-dua-kubu';

export const BARIS = barisDuaKubu({ game: 'pacu3', kata: { maju: 'kawan', mundur: 'lawan' }, folderAset: ['pacu3'] });
