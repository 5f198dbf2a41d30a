import { expect, it } from 'vitest';
import { cariGame } from '../layanan/live/daftar-game';
import { pilihHalaman } from '../sv-game/halaman';
import { DEFINISI_GAME } from '../sv-ui/inti/model-game/definisi';

// The types hold the control app's tables together; the game page and the service know nothing of them.
it.each(Object.values(DEFINISI_GAME))('$id has a page, and the service knows it by the same name', ({ id, nama }) => {
  const halaman = pilihHalaman(new URLSearchParams({ game: id }), () => '3d');
  expect([halaman.replace('3d', ''), cariGame(id)?.nama]).toEqual([id, nama]);
});
