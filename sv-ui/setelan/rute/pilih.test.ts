/*
 * Pins the page names that the three pickers return for one id, from games with their own pages to
 * ids that are no game.
 */
import { expect, it } from 'vitest';
import { pilihHalamanAksi, pilihHalamanAturan, pilihHalamanJendela } from './pilih';

it.each([
  ['pacu', 'HalamanAksiGameDuaTim', ['JendelaGameUmum', 'HalamanAturanPacu'], 'HalamanAturanPacu'],
  ['pacu6', 'HalamanAksiGameDuaTim', 'HalamanJendelaGame', 'HalamanAturanRoyale'],
  ['jelajah', 'HalamanAksiGameSultanbola', 'HalamanBukaGameRoblox', 'HalamanAturanRoyale'],
  ['menara', 'HalamanAksiGameMenara', 'HalamanBukaGameMenara', 'HalamanAturanRoyale'],
  // No page that could edit another game's document under this name.
  ['royale', null, null, 'HalamanAturanRoyale'],
  ['constructor', null, null, 'HalamanAturanRoyale'],
])('picks the pages of %s', (id, ...halaman) => {
  // The rest parameter gathers a row's last three values, so rows keep the order action, window,
  // rules.
  expect([pilihHalamanAksi(id), pilihHalamanJendela(id), pilihHalamanAturan(id)]).toEqual(halaman);
});
