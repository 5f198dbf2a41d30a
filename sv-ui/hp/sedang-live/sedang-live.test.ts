/*
 * Checks how raw answers of the live list become usable entries, game filters, TikTok links and
 * spoken labels, and who gets the feature. Only plain functions are called, so no page or service
 * is needed.
 */
import { expect, it } from 'vitest';
import { fiturSedangLiveAktif } from '../akun/privasi';
import {
  daftarGameSedangLive,
  labelSedangLive,
  saringSedangLive,
  tautanLiveTiktok,
  uraiSedangLive,
} from './sedang-live';

it('lists each streamer once, with only what can be used', () => {
  // Each entry breaks one or more rules: a repeated account, a missing account, a handle with a
  // space, a picture over http, a picture address with a space, a blank name, and a value that is
  // no object.
  const items = uraiSedangLive({
    items: [
      {
        akun: '1',
        nama: 'Rani',
        tiktok: '@rani.ceria',
        foto: 'https://foto.id/a.jpg',
        game: 'tangga',
        gameNama: 'Undakan',
      },
      { akun: '1', nama: 'Rani lagi' },
      { nama: ' Budi ', tiktok: 'budi gas', foto: 'http://foto.id/b.jpg', game: 'tangga' },
      { tiktok: 'siti', foto: 'https://foto.id/a b.jpg', game: 'pacu' },
      { akun: '9', nama: ' ' },
      'rusak',
    ],
  });
  // The first entry of account 1 wins over "Rani lagi". Budi has no account, so the trimmed name
  // serves as identity; siti has no name either, so the handle serves as both. The blank name and
  // the bare text are dropped.
  expect(items.map(({ akun, nama, foto, tiktok }) => [akun, nama, foto, tiktok])).toEqual([
    ['1', 'Rani', 'https://foto.id/a.jpg', 'rani.ceria'],
    ['Budi', 'Budi', '', ''],
    ['siti', 'siti', '', 'siti'],
  ]);
  // Budi's entry names no game title, but "tangga" already has one from Rani. "pacu" never gets a
  // title and shows its id.
  expect(daftarGameSedangLive(items)).toEqual([
    ['tangga', 'Undakan'],
    ['pacu', 'pacu'],
  ]);
  // Two entries play "tangga"; the empty id means no filter and gives all three.
  expect([saringSedangLive(items, 'tangga').length, saringSedangLive(items, '').length]).toEqual([2, 3]);
  const [rani, budi] = items.map(({ tiktok }) => tautanLiveTiktok(tiktok));
  expect([rani, budi]).toEqual(['https://www.tiktok.com/@rani.ceria/live', '']);
  // 3723 s is 1 h, 2 min and 3 s; the seconds are left out and the minutes padded to two digits.
  // The plain spaces matter too, as the label swaps out the no-break ones.
  expect(labelSedangLive({ ...items[0], mulai: Math.floor(Date.now() / 1000) - 3723 })).toBe(
    'Tonton live Rani di TikTok. Main Undakan, sudah live 1 j 02 m',
  );
  expect(uraiSedangLive({ items: 'rusak' })).toEqual([]);
});

it('is open to whom the service opens it', () => {
  const kunci = 'fitur:sedang_live';
  // In order: no account, an admin, an account with the release key, and an admin for whom the
  // service says no. The last shows that an explicit refusal outweighs the admin right.
  expect([
    fiturSedangLiveAktif(null),
    fiturSedangLiveAktif({ admin: true }),
    fiturSedangLiveAktif({ rilis: { boleh: { [kunci]: true } } }),
    fiturSedangLiveAktif({ admin: true, sedangLive: { boleh: false } }),
  ]).toEqual([false, true, true, false]);
});
