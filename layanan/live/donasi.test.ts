/*
 * Sends a test donation and then a real one of the same amount through a live of each game, and
 * checks that both are judged alike. The reply to the test names the outcome in words, while the
 * control client reports `test` for the first event and the true status for the second.
 */
import { expect, it } from 'vitest';
import type { EventLive } from '../../sv-game/shared/live/event';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';

it.each([
  ['tanjakan', 5000, { status: 'charged', fx: 'Truk Tangki' }],
  ['tanjakan', 4000, { status: 'alert', fx: 'alert saja' }],
  ['kualibelanga', 5000, { status: 'charged', fx: 'Gerobak Bakso Mundur' }],
  ['lari', 5000, { status: 'charged', fx: 'Jet Pack (menunggu Roblox)' }],
  ['luar', 5000, { status: 'charged', fx: 'tanpa efek' }],
])(
  'in %s a donation of Rp%i counts by the streamer’s minimum, and a test names what it did',
  async (game, rp, jawaban) => {
    const klien = await buatKlien((await layananSementara()).asal);
    // Must be stored before the donations: 5000 reaches this minimum and is charged, 4000 stays a
    // mere alert.
    await klien.panggil('PUT', '/v1/docs/donasi', { data: { minEffectRp: 5000 }, version: 0 });
    await klien.mulaiLive(game);
    const kontrol = klien.kontrol();
    await kontrol.tunggu(({ t }) => t === 'ev_mulai');
    const { isi } = await klien.panggil('POST', '/v1/donations/test', { rp, name: 'Budi', message: 'maju' });
    expect(isi).toEqual(jawaban);
    await klien.acara({ t: 'donasi', rp, text: 'maju', user: { name: 'Budi' } });
    // The test donation is an event too, so the real one is the second; waiting for it makes both
    // present when the statuses are read.
    await kontrol.tunggu(({ t, seq }) => t === 'ev' && seq === 2);
    const status = kontrol.pesan.flatMap(({ t, e }) => (t === 'ev' ? [(e as EventLive).status] : []));
    expect(status).toEqual(['test', jawaban.status]);
  },
);
