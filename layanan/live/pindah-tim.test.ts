/*
 * Checks when a viewer's comment may change teams. Each row opens a live of one game, lets a gift
 * and two comments through, and compares the team joins that come out, then waits past the pause
 * and asks once more.
 */
import { expect, it } from 'vitest';
import { keRekam } from '../../sv-game/shared/bersih/saring';
import { ACARA, bukaLiveGame } from '../../uji/live-game';

const { gift, chat } = ACARA;

interface Setelan {
  join: { pindahJeda: number };
  aturan: { versi?: string; cara?: string };
}

// As the pages say it: "Tanpa kunci, tanpa jeda", or a pause of the streamer's since joining.
it.each([
  ['tanjakan', {}, ['mundur', 'maju'], 0],
  ['tangga', { versi: 'melayang' }, ['turun', 'naik'], 0],
  ['pacu3', {}, ['lawan', 'kawan'], 0],
  ['zombi', {}, ['kebun', 'lapar'], 0],
  ['pentoldaki', {}, ['oyen', 'bakso'], 0],
  ['bendungan', {}, ['banjir', 'jaga'], 0],
  ['tangga', { versi: 'lama' }, ['turun', 'naik'], 60],
  ['pacu3', { cara: 'duakubu' }, ['lawan', 'kawan'], 60],
  ['kualibelanga', {}, ['belanga', 'kuali'], 60],
] as const)('a comment changes teams in %s %j as its page says', async (game, aturan, [mundur, maju], jeda) => {
  const live = await bukaLiveGame<Setelan>(game, (setelan) => {
    // Rows that expect 0 get the same 60, so they prove that those games ignore the setting.
    setelan.join.pindahJeda = 60;
    Object.assign(setelan.aturan, aturan);
  });
  const masuk = async (...events: Parameters<typeof live.kirim>) =>
    (await live.kirim(...events)).flatMap(({ baru }) => (baru ? keRekam(baru).tim : []));
  // With a pause, the first comment is refused without a join, and the second asks for the team
  // that the gift gave.
  expect(await masuk(gift('Rose'), chat(mundur), chat(maju))).toEqual(jeda ? ['maju'] : ['maju', 'mundur', 'maju']);
  live.tunggu(jeda + 1);
  expect(await masuk(chat(mundur))).toEqual(['mundur']);
});
