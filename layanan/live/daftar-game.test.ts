/*
 * Runs each game through the live service with scripted viewer events and checks what reaches the
 * feed, the game window and the session summary. The games come from one registry, which is mocked
 * here to hold one extra game, built on an existing one, that sets the optional rules itself. Most
 * tests open a live, send gifts, chats, likes, follows or shares, and then read the messages or
 * end the session to read its totals. The last test needs no live: it compares the games' default
 * settings with the gift list and the picture list.
 */
import { describe, expect, it, vi } from 'vitest';
import { BARIS_HADIAH } from '../../alat/gambar/baris/hadiah';
import type { SetelanJoin } from '../../sv-game/shared/aturan/event';
import { adalahRekam, keRekam, type Rekam } from '../../sv-game/shared/bersih/saring';
import type { HasilDuaKubu, MasukMentah } from '../../sv-game/shared/live/pesan';
import { ACARA, bukaLiveGame } from '../../uji/live-game';
import { cariGift, DAFTAR_GIFT } from '../gift';
import type { AturanGame } from './aturan-game';
import type * as DaftarGame from './daftar-game';
import { cariGame, GAME_TERSEDIA } from './daftar-game';
import { bacaHasil } from './hasil';

const { gift, chat, like, follow, share } = ACARA;

// One more game, which answers what the others leave to the service.
vi.mock('./daftar-game', async (asli) => {
  // The real module has to come through `asli`, since a plain import of it would give this mock.
  const daftar = await asli<typeof DaftarGame>();
  const dasar = daftar.cariAturan('zombi') as AturanGame;
  const lain: AturanGame = {
    ...dasar,
    // Only the counting period changes; the follow and share limits stay those of the base game.
    main: (setelan) => ({ ...dasar.main(setelan), batas: { ...dasar.main(setelan).batas, per: 'ronde' } }),
    komentar: ({ tim, nama, av }, teks) => ({ t: 'pd_komentar', tim, by: nama, av, teks }),
    // The spread comes first, so that `hasil` and `mode` replace what `bacaHasil` made of the same
    // message.
    hasil: (pesan: MasukMentah<HasilDuaKubu>) => ({
      ...bacaHasil(pesan),
      hasil: pesan.menang ? 'menang' : 'kalah',
      mode: String(pesan.cara),
    }),
  };
  const cariAturan = (game: string) => (game === 'lain' ? lain : daftar.cariAturan(game));
  return {
    ...daftar,
    cariAturan,
    // Falls back to the real lookup for a game without live rules, such as pacu6.
    cariGame: (game: string) => cariAturan(game) ?? daftar.cariGame(game),
    bisaLive: cariAturan,
  };
});

describe.each([
  { game: 'tanjakan', kata: ['maju', 'mundur'], label: 'Ojol', mundur: 'likeMundur', ujiSaatLive: true },
  { game: 'kualibelanga', kata: ['kuali', 'belanga'], label: 'Kerupuk Pegas', mundur: 'mundur1', ujiSaatLive: false },
  { game: 'tangga', kata: ['naik', 'turun'], label: 'Balon Peri', mundur: 'turun1', ujiSaatLive: false },
  { game: 'zombi', kata: ['lapar', 'kebun'], label: 'Es Teh Seember', mundur: 'kerupukKebun', ujiSaatLive: true },
  { game: 'pentoldaki', kata: ['bakso', 'oyen'], label: 'Pentol Semangat', mundur: 'pantulMundur', ujiSaatLive: true },
])('$game', ({ game, kata, label, mundur, ujiSaatLive }) => {
  it('names its actions in the feed and gives the simulator’s crowd its words', async () => {
    const { klien, kirim, jendela } = await bukaLiveGame(game);
    const kontrol = klien.kontrol();
    await kontrol.tunggu((p) => p.t === 'jendela_game');
    await kirim(gift('Rose'));
    expect((await kontrol.tunggu((p) => p.t === 'feed')).row).toMatchObject({ fx: label });

    const [live] = (await klien.panggil('GET', '/sim/keadaan')).isi.lives;
    expect(live).toMatchObject({ kata: { maju: kata[0], mundur: kata[1] }, tim: { 5655: 'maju', 5269: 'mundur' } });
    await klien.panggil('POST', '/sim/ramai', { perDetik: 2000 });
    for (const tim of ['maju', 'mundur']) {
      await jendela.tunggu(({ baru }) => keRekam(baru).cara === 'komentar' && keRekam(baru).tim === tim);
    }
  });

  it('takes tests of its own kinds, in a live only where they would not count', async () => {
    const { klien, sesi } = await bukaLiveGame(game);
    // Gives only the error code, so undefined means that the request was accepted.
    const panggil = async (jalur: string, isi: Rekam) =>
      (await klien.panggil('POST', `/v1/games/${game}/${jalur}`, isi)).isi.error;
    const saatLive = ujiSaatLive ? undefined : 'uji_saat_live';
    expect(await panggil('uji', { kind: mundur })).toBe(saatLive);
    expect(await panggil('uji-join', { tim: 'maju' })).toBe(saatLive);

    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    const jendela = klien.game((await klien.panggil('GET', '/v1/me')).isi.tokenJendela);
    // The window must be open before the tests below, because a known kind is otherwise answered
    // with `jendela_game_tertutup`.
    await jendela.tunggu((p) => p.t === 'tn_atur');
    // `constructor` is a name that every plain object inherits, so a bare property lookup would
    // wrongly find it.
    for (const kind of ['', 'constructor', 'naik9']) expect(await panggil('uji', { kind })).toBe('aksi_tidak_dikenal');
    await panggil('uji', { kind: mundur, gratis: 'like' });
    expect(await jendela.tunggu((p) => p.t === 'tn_aksi')).toMatchObject({ kind: mundur, ev: 'gratis-mundur-like' });
  });
});

it('knows the actions of a game that has no live, whose settings page tests them too', async () => {
  const { klien } = await bukaLiveGame('tanjakan');
  const uji = async (kind: string) => (await klien.panggil('POST', '/v1/games/pacu6/uji', { kind })).isi.error;
  // The known kind gets as far as the missing window, while the unknown one already fails on its
  // name.
  expect([await uji('sorak'), await uji('asing')]).toEqual(['jendela_game_tertutup', 'aksi_tidak_dikenal']);
});

it('lets a game count by the round, read its own results and hear its members’ decent comments', async () => {
  const live = await bukaLiveGame('lain');
  // The first chat holds no join word, so its sender has no team yet and the page gets nothing.
  // The second joins and is passed on. The third comes after that, so only the word filter keeps
  // it back.
  const pesan = await live.kirim(chat('halo'), chat('kebun'), chat('b a n g s a t'));
  expect(pesan.filter(({ t }) => t !== 'tn_chat')).toMatchObject([
    { t: 'tn_tim' },
    { t: 'pd_komentar', tim: 'mundur', by: 'Sari', teks: 'kebun' },
  ]);

  expect(await live.aksi(follow, follow)).toHaveLength(1);
  // The repeated result of `satu` round 1 counts once, while `dua` round 1 is another mode and
  // counts too: two rounds, one won by each side.
  for (const cara of ['satu', 'satu', 'dua']) await live.akhiriRonde({ cara, ronde: 1, menang: cara === 'satu' });
  expect(await live.aksi(follow, follow)).toHaveLength(1);
  await live.klien.panggil('POST', `/v1/sessions/${live.sesi}/end`);
  const { summary } = (await live.klien.panggil('GET', `/v1/sessions/${live.sesi}`)).isi.session;
  expect(summary).toMatchObject({ rounds: 2, hostScore: { host: 1, viewers: 1 } });
});

it.each([
  ['pacu3', 'lama', { likeMaju: 2, follow: 1, share: 1 }],
  ['tangga', 'melayang', { likeNaik: 2, follow: 1, share: 1 }],
  ['bendungan', 'lama', { likeJaga: 2, follow: 1, share: 1 }],
  ['zombi', 'lama', { kerupukLapar: 3, bakiakLapar: 1 }],
  ['pentoldaki', 'lama', { pantulMaju: 3, kentonganMaju: 1 }],
])('reports the likes, the follow and the share of a live of %s (%s) as what they are', async (game, versi, aksi) => {
  const live = await bukaLiveGame(game, (setelan: { join: SetelanJoin; aturan: Rekam }) => {
    Object.assign(setelan.join, { kataMaju: 'maju', likeTiap: 10, share: { on: true, tingkat: 0 } });
    Object.assign(setelan.aturan, { versi });
  });
  // The chat comes first because the later actions need the viewer's team. With `likeTiap` 10, 20
  // likes complete two pushes; where a row shows 3, a follow or share has the same kind as the
  // pushes.
  await live.aksi(chat('maju'), like(20), follow, share);
  await live.klien.panggil('POST', `/v1/sessions/${live.sesi}/end`);
  const { summary } = (await live.klien.panggil('GET', `/v1/sessions/${live.sesi}`)).isi.session;
  // Turned into an object, the list is compared regardless of its order, yet an extra kind still
  // fails.
  expect(Object.fromEntries(summary.aksiSering.map(({ kind, n }: Rekam) => [kind, n]))).toEqual(aksi);
});

it('lists every gift that a game begins with, and has a picture of each', () => {
  function namaGift(isi: unknown): string[] {
    if (typeof isi !== 'object' || isi === null) return [];
    // An object with a `giftId` and a gift name ends the search; anything else, also one with an
    // empty name, is searched through its values.
    const nama = adalahRekam(isi) && ('giftId' in isi ? isi.gift : '');
    return nama ? [String(nama)] : Object.values(isi).flatMap(namaGift);
  }
  const bawaan = [...GAME_TERSEDIA, 'pacu6'].map((game) => cariGame(game)?.bawaan());
  expect(namaGift(bawaan).filter((nama) => !cariGift('', nama))).toEqual([]);
  const gambar = BARIS_HADIAH.map(({ path }) => path.replace('sv-game/', '/game/'));
  // Comparing both sorted lists in full catches a gift without a picture as well as a picture
  // without a gift.
  expect(gambar.sort()).toEqual(DAFTAR_GIFT.map(({ img }) => img).sort());
});
