/*
 * Leaves everything but name, words and asset folder to the shared two-team row.
 */
import { barisDuaKubu } from '../baris-dua-kubu';

export const BARIS = barisDuaKubu({
  game: 'kualibelanga',
  kata: { maju: 'kuali', mundur: 'belanga' },
  folderAset: ['kualibelanga'],
});
