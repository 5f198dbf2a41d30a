/*
 * Drives both real games through the connection's operations, without a browser or a service. buka
 * builds a game on a bare canvas and returns the handlers that messages would reach, so the tests
 * can send gifts and team counts and read the core and the director directly.
 */
import { expect, it } from 'vitest';
import type { InfoHalaman } from '../../../runtime/halaman';
import { buatGameDuaKubuKualibelanga } from '../../kualibelanga/duakubu/game';
import { buatGudangLomba } from '../../mesin/potret';
import { buatGameDuaKubuPacu3 } from '../../pacu3/duakubu/game';
import type { GameDuaKubu } from './game';
import { sambungDuaKubu } from './sambung';

const GAME: [string, (opsi: { kanvas: HTMLCanvasElement; simpanWin: boolean }) => GameDuaKubu][] = [
  ['the sack race', buatGameDuaKubuKualibelanga],
  ['the long-boat race', buatGameDuaKubuPacu3],
];

function buka(buat: (typeof GAME)[number][1]) {
  // An empty object is enough as a context, since nothing is drawn here. Wins aren't stored, so
  // one test can't colour the next.
  const game = buat({ kanvas: { getContext: () => ({}) } as unknown as HTMLCanvasElement, simpanWin: false });
  const { operasi } = sambungDuaKubu({ main: false } as InfoHalaman, game, buatGudangLomba('uji'));
  const gift = (tingkat: number, koin: number, kg: number, by: string) =>
    operasi.aksi({ t: 'tn_aksi', kind: `dk.gift.maju.${tingkat}`, koin, kg, by }, 'layanan');
  return { game, gift, tim: operasi.onTim };
}

it.each(GAME)('%s: a gift moves what its cell says, and ranks and cards tell what was paid', (_, buat) => {
  const { game, gift } = buka(buat);
  game.aturTangga([4, 5, 10, 20, 30, 99, 199, 299, 499, 999]);
  game.inti.paksaMulai();
  gift(1, 4, 1, 'Ani');
  gift(5, 30, 2, 'Budi');
  // A short step lets the director take up the gifts; false leaves out the drawing.
  game.maju(0.1, false);
  // The first gift moves 12.75 and the second 120. The podium below shows 1 and 2, which are the
  // kg values, and not the 4 and 30 sent as koin.
  expect(game.S.akun.kirim.maju).toBe(12.75 + 120);
  expect(game.inti.podium3()).toMatchObject([
    { nama: 'Budi', koin: 2 },
    { nama: 'Ani', koin: 1 },
  ]);
  expect(game.sutradara.splash).toMatchObject({ nama: 'Budi', koin: 2, meter: 120 });
});

it.each(GAME)('%s: a window that opens in mid-live has the service’s count of both teams', (_, buat) => {
  const { game, gift, tim } = buka(buat);
  const anggota = (n: number, nama: string) => ({ n, akhir: [{ id: nama, nama, av: '' }] });
  const jumlah = () => [game.status().pendukungMaju, game.status().pendukungMundur];
  tim({ t: 'tn_tim', maju: anggota(829, 'Budi'), mundur: anggota(671, 'Cici') });
  // He joined before those whom the window knows, and that is no news.
  gift(1, 1, 1, 'Dedi');
  // The extra giver leaves 829 as it is, because the service's count already includes him.
  expect([...jumlah(), game.sutradara.gabung]).toEqual([829, 671, []]);
  const baru = { id: 'Dewi', nama: 'Dewi', tim: 'mundur' } as const;
  tim({ t: 'tn_tim', wseq: 1, baru, maju: anggota(828, 'Budi'), mundur: anggota(672, 'Dewi') });
  // The total stays 1500: one member left maju for mundur, so the count must be able to fall as
  // well as rise.
  expect(jumlah()).toEqual([828, 672]);
});
