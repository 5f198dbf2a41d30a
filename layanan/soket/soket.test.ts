/*
 * Sends three batches with the same number over one control socket and checks that only the exact
 * repeat is dropped.
 */
import { expect, test } from 'vitest';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';

test("a resent batch counts once, and a reloaded page's first batch counts", async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  const { sesi } = await klien.mulaiLive();
  const ws = klien.kontrol();
  for (const text of ['halo', 'halo', 'lagi']) {
    ws.kirim({ t: 'tt', session: sesi, n: 1, events: [{ t: 'chat', user: { id: 'a', name: 'Ayu' }, text }] });
  }
  // Messages are handled in order, so once the last text is back the repeat before it has been
  // dealt with.
  await ws.tunggu((pesan) => JSON.stringify(pesan).includes('"lagi"'));
  expect(ws.pesan.filter(({ t }) => t === 'ev')).toMatchObject([{ e: { text: 'halo' } }, { e: { text: 'lagi' } }]);
});
