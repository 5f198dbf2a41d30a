/*
 * Follows tanjakan's comment vote from its start to its end as the game window sees it. The first
 * test plays a vote in real time up to the prize. The others stop the live's clock with bukaVote
 * and move it by hand, to check votes that end without a winner and votes that start by
 * themselves.
 */
import { expect, test } from 'vitest';
import type { SetelanTanjakan } from '../../sv-game/shared/tanjakan';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';
import { ACARA, bukaLiveGame } from '../../uji/live-game';

test('the vote counts the exact word and pays one prize, which is no support', async () => {
  const klien = await buatKlien((await layananSementara()).asal);
  await klien.panggil('PUT', '/v1/games/tanjakan/settings', { settings: { aturan: { go: { target: 5 } } } });
  const game = klien.game((await klien.mulaiLive()).tiket);
  await game.tunggu(({ fase }) => fase === 'tidak');
  await klien.panggil('POST', '/v1/games/tanjakan/go', { aksi: 'mulai' });
  // Words typed during the countdown don't count, so the chat has to wait for this phase.
  await game.tunggu(({ fase }) => fase === 'jalan');
  const user = { id: 'a', name: 'Ayu' };
  await klien.acara(...['go', 'GO!', 'go go', 'go', 'go', 'go', 'go'].map((text) => ({ t: 'chat', user, text })));
  await klien.acara({ t: 'gift', user, gift: 'Rose', unit: 1, repeat: 1, end: true });
  const daftar = await game.tunggu((pesan) => pesan.t === 'tn_pendukung' && JSON.stringify(pesan).includes('Ayu'));
  // The closing brace pins the total to exactly 1, the price of the Rose. Had the prize been added
  // to Ayu's support, the number would be higher.
  expect(JSON.stringify(daftar)).toContain('"koin":1}');
  // The list must match in length too, so a second win would fail the test.
  expect(game.pesan.filter(({ fase }) => fase === 'menang')).toMatchObject([{ tim: 'mundur', mundur: 5 }]);
  expect(game.pesan.filter(({ ev }) => String(ev).startsWith('go-'))).toMatchObject([{ koin: expect.any(Number) }]);
});

/** A live whose clock stands still; the vote's own timer keeps running. */
async function bukaVote(aturan: object = {}) {
  const live = await bukaLiveGame<SetelanTanjakan>('tanjakan', (setelan) => {
    Object.assign(setelan.aturan.go, { target: 5, detik: 10, otomatis: true });
    Object.assign(setelan.aturan, aturan);
  });
  return {
    ...live,
    perintah: (aksi: string) => live.klien.panggil('POST', '/v1/games/tanjakan/go', { aksi }),
    fase: () => live.jendela.pesan.flatMap(({ t, fase }) => (t === 'tn_go' ? fase : [])),
    // 600 ms of real time leave room for two beats of the vote's 250 ms timer.
    detak: () => new Promise((jadi) => setTimeout(jadi, 600)),
  };
}

test.each(['batal', 'habis'])('a vote that ends as "%s" pays nothing and counts no more', async (akhir) => {
  const { klien, tiket, jendela, perintah, tunggu, aksi, fase } = await bukaVote();
  const pilih = (n: number) => aksi(...Array.from({ length: n }, () => ACARA.chat('go')));
  await perintah('mulai');
  // These five would reach the target, but they fall into the countdown and are lost.
  await pilih(5);
  tunggu(3);
  await pilih(4);
  // A second start changes nothing while a vote runs: the four votes below are still there.
  await perintah('mulai');
  const baru = await klien.game(tiket).tunggu(({ t }) => t === 'tn_go');
  expect(baru).toMatchObject({ fase: 'jalan', mundur: 4, sisa: 10 });

  if (akhir === 'batal') await perintah('batal');
  else tunggu(10);
  await jendela.tunggu((pesan) => pesan.fase === akhir);
  expect(await pilih(5)).toEqual([]);
  // The running phase is left out because its message is sent again whenever the votes or the
  // seconds change.
  expect(fase().filter((satu) => satu !== 'jalan')).toEqual(['tidak', 'hitung', akhir]);
});

test.each([
  ['2.5d', 'baru', true],
  ['2.5d', '2d', true],
  ['2.5d', 'klasik', false],
  ['3d', 'baru', false],
])('in %s, %s a vote starts by itself: %s', async (tampilan, versiPilih, mulai) => {
  const { jendela, tunggu, fase, detak } = await bukaVote({ tampilan, versiPilih });
  jendela.kirim({ t: 'tn_status', ronde: 1, fase: 'main' });
  // A beat has to notice round 1 before the clock moves, since the 8 seconds are counted from that
  // beat.
  await detak();
  expect(fase()).toEqual(['tidak']);
  tunggu(8);
  if (mulai) return void (await jendela.tunggu((pesan) => pesan.fase === 'hitung'));
  // A vote that wrongly starts would need a beat to show up.
  await detak();
  expect(fase()).toEqual(['tidak']);
});
