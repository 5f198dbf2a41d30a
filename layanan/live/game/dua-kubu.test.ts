/*
 * Switches a running live of each race from its classic mode to the two-camp mode, and checks the
 * actions, a changed board price and the history that joins the rounds of both modes.
 */
import { expect, it } from 'vitest';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, like, follow } = ACARA;

it.each(['kualibelanga', 'pacu3'])('plays %s in both modes within one live', async (game) => {
  const live = await bukaLiveGame<{ aturan: { cara: string; duakubu: { tangga: { koin: number[] } } } }>(game);
  await live.akhiriRonde({ hasil: 'menang', ronde: 1, win: 1 });
  await live.ubahSetelan(({ aturan }) => Object.assign(aturan, { cara: 'duakubu', likeMaksDtk: 1 }));
  // Sixty likes still give three pushes with the classic cap at 1, because the two-camp mode
  // leaves that field out of its limits.
  expect(await live.aksi(gift('Rose', { repeat: 3 }), like(60), follow)).toEqual([
    'dk.gift.maju.1 ×3 koin=1 kg=1 p-maju-1',
    'dk.like.maju.0 ×3 gratis-maju-like',
    'dk.follow.maju.1 ×1 gratis-maju-follow',
  ]);
  // The cell now promises 4 coins for a gift of 1: `koin` follows the cell, `kg` what was paid.
  await live.ubahSetelan(({ aturan }) => Object.assign(aturan.duakubu.tangga.koin, [4]));
  expect(await live.aksi(gift('Rose'))).toEqual(['dk.gift.maju.1 ×1 koin=4 kg=1 p-maju-1']);
  const hasil = { cara: 'duakubu', ronde: 1, menang: 'mundur', win: { maju: 0, mundur: 1 } };
  // Both modes report a round 1 and both count; the repeated message does not, so the total is 2.
  await live.akhiriRonde(hasil);
  await live.akhiriRonde(hasil);
  await live.klien.panggil('POST', `/v1/sessions/${live.sesi}/end`);
  const { summary } = (await live.klien.panggil('GET', `/v1/sessions/${live.sesi}`)).isi.session;
  expect(summary).toMatchObject({ rounds: 2, hostScore: { host: 1, viewers: 1 } });
});
