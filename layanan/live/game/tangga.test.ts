/*
 * Checks the two versions of one game: the classic one, where the streamer's rules and chosen free
 * actions decide, and the floating one, which is played by a gift board. Each group changes the
 * default settings first and then sends its events in order through a fresh live. The last test
 * changes version within a live and looks at the guide and the history.
 */
import { describe, expect, it } from 'vitest';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import type { SetelanTangga } from '../../../sv-game/shared/tangga';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, like, donasi, follow, share } = ACARA;

describe('the classic version', () => {
  function ubah({ events, join }: SetelanTangga) {
    // The kind no longer fits the gift's single coin, so a Rose must run `naik4` without `koin`;
    // coins sent along would override the kind.
    events[0].aksi.kind = 'naik4';
    join.aksiGratis.like.mundur = 'turun2';
    // An empty kind means that a follow does nothing for this team.
    join.aksiGratis.follow.maju = '';
  }

  // Twenty likes make a push: the first 400 give 20, and the next 400 only the 10 that the cap
  // still leaves. A chosen action replaces the like push but keeps the count, so 40 likes run
  // `turun2` twice. A second team word that comes too soon is ignored, and the likes stay with the
  // first team.
  it.each<[string, Rekam[], string[]]>([
    ['a rule that follows the coins', [gift('Slow motion', { repeat: 2 })], ['turun2 ×2 koin=10 emvap57hzae']],
    ['a cheap gift on a strong action', [gift('Rose')], ['naik4 ×1 tiktok']],
    ['another gift', [chat('turun'), gift('Corgi')], ['turun4 ×1 koin=299 tangga-mundur']],
    ['a donation', [donasi(1500, 'naik')], ['naik2 ×1 koin=15 donasi-maju']],
    [
      'likes, up to the cap',
      [chat('naik'), like(400), like(400)],
      ['likeNaik ×20 gratis-maju-like', 'likeNaik ×10 gratis-maju-like'],
    ],
    ['likes with a chosen action', [chat('turun'), like(40)], ['turun2 ×2 gratis-mundur-like']],
    ['a follow', [chat('turun'), follow], ['turun1 ×1 gratis-mundur-follow']],
    ['a follow without an action, and a share that is off', [chat('naik'), follow, share], []],
    ['a change of team that comes too soon', [chat('naik'), chat('turun'), like(20)], ['likeNaik ×1 gratis-maju-like']],
  ])('decides %s', async (_, events, aksi) => {
    const live = await bukaLiveGame('tangga', ubah);
    expect(await live.aksi(...events)).toEqual(aksi);
  });
});

describe('the floating version', () => {
  // Shares must be switched on here, since the classic cases show that they are off by default.
  function ubah({ aturan, join }: SetelanTangga) {
    Object.assign(aturan, { versi: 'melayang', shareDorong: 4 });
    join.share.on = true;
  }

  // The Corgi paid with 7 coins runs at its cell's 299, while `kg` keeps the 7. A board gift of
  // the other team also moves its sender, so the 20 likes after the Rose push for `maju`.
  it.each<[string, Rekam[], string[]]>([
    ['a gift of the board', [gift('Paper Crane', { repeat: 2 })], ['turun3 ×2 km=nagaMerah koin=99 kg=99 p-mundur-6']],
    [
      'one that is cheaper than its cell',
      [gift('Corgi', { unit: 7 })],
      ['naik4 ×1 km=jembatanPelangi koin=299 kg=7 p-maju-8'],
    ],
    ['another gift', [chat('naik'), gift('Lion')], ['naik4 ×1 km=pinisiLangit koin=29999 kg=29999 tangga-maju']],
    ['a donation', [donasi(2500, 'turun')], ['turun2 ×1 km=kerbauDuduk koin=25 kg=25 donasi-mundur']],
    [
      'a follow and a share',
      [chat('naik'), follow, share],
      ['likeNaik ×10 gratis-maju-follow', 'likeNaik ×4 gratis-maju-share'],
    ],
    [
      'a gift of the other team, by which its sender changes',
      [chat('turun'), gift('Rose'), like(20)],
      ['naik1 ×1 km=balonPeri koin=1 kg=1 p-maju-1', 'likeNaik ×1 gratis-maju-like'],
    ],
  ])('decides %s', async (_, events, aksi) => {
    const live = await bukaLiveGame('tangga', ubah);
    expect(await live.aksi(...events)).toEqual(aksi);
  });

  it('takes over in mid-live', async () => {
    const live = await bukaLiveGame<SetelanTangga>('tangga');
    // Under the unchanged rule the coin goes along, as `naik1` is what one coin would choose
    // anyway.
    expect(await live.aksi(gift('Rose'))).toEqual(['naik1 ×1 koin=1 tiktok']);
    await live.ubahSetelan(ubah);
    expect(await live.aksi(gift('Rose'))).toEqual(['naik1 ×1 km=balonPeri koin=1 kg=1 p-maju-1']);
    // The guide is sent again when the settings change, so the last one must be read; an earlier
    // one still describes the classic version.
    const panduan = live.jendela.pesan.findLast(({ t }) => t === 'tn_set')?.items;
    expect(panduan).toContainEqual(expect.objectContaining({ id: 'p-maju-1', img: './hadiah/5655.webp' }));
    await live.klien.panggil('POST', `/v1/sessions/${live.sesi}/end`);
    const { summary } = (await live.klien.panggil('GET', `/v1/sessions/${live.sesi}`)).isi.session;
    // Both Roses ran `naik1`, but the second is counted as `balonPeri`, which keeps the two
    // versions apart in the history.
    expect(summary.aksiSering).toEqual([
      { kind: 'naik1', n: 1 },
      { kind: 'balonPeri', n: 1 },
    ]);
  });
});
