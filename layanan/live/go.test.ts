import { expect, test } from 'vitest';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';

test('the vote counts the exact word and pays one prize, which is no support', { timeout: 20_000 }, async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  await klien.panggil('PUT', '/v1/games/tanjakan/settings', { settings: { aturan: { go: { target: 5 } } } });
  const game = klien.game((await klien.mulaiLive()).tiket);
  await game.tunggu(({ fase }) => fase === 'tidak');
  await klien.panggil('POST', '/v1/games/tanjakan/go', { aksi: 'mulai' });
  await game.tunggu(({ fase }) => fase === 'jalan');
  const user = { id: 'a', name: 'Ayu' };
  await klien.acara(...['go', 'GO!', 'go go', 'go', 'go', 'go', 'go'].map((text) => ({ t: 'chat', user, text })));
  await klien.acara({ t: 'gift', user, gift: 'Rose', unit: 1, repeat: 1, end: true });
  const daftar = await game.tunggu((pesan) => pesan.t === 'tn_pendukung' && JSON.stringify(pesan).includes('Ayu'));
  expect(JSON.stringify(daftar)).toContain('"koin":1}');
  expect(game.pesan.filter(({ fase }) => fase === 'menang')).toMatchObject([{ tim: 'mundur', mundur: 5 }]);
  expect(game.pesan.filter(({ ev }) => String(ev).startsWith('go-'))).toMatchObject([{ koin: expect.any(Number) }]);
});
