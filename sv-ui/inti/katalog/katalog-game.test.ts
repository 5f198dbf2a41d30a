/*
 * Checks who may use a feature, how a new account record is merged with the old one, and what the
 * catalogue lists. buka writes the starting state first and then joins the functions of the store,
 * the catalogue and the active game. Most tests change the state and compare the ids of the list,
 * since their order matters as well.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { AkunSaya, KeadaanAplikasi } from '../toko/keadaan';

beforeEach(() => {
  bukaDuniaKontrol();
});
afterEach(() => {
  vi.unstubAllGlobals();
});

async function buka(isi: Partial<KeadaanAplikasi> = {}) {
  const toko = await import('../toko');
  toko.ubahKeadaan(isi);
  return { ...toko, ...(await import('./katalog-game')), ...(await import('./game-aktif')) };
}

/**
 * Wraps the data as an actions document that is already loaded, the place from which the catalogue
 * takes the streamer's games and pictures.
 */
const dokAksi = (data: object): Partial<KeadaanAplikasi> => ({
  docs: { aksi: { state: 'siap', data: { v: 1, actions: [], points: [], ...data } } },
});

describe('who may use a feature', () => {
  const semua = { rilis: { keadaan: { 'game:zombi': 'semua', 'fitur:live_hp': 'admin' } } } as AkunSaya;
  // Each row has a case, an account, a key and the expected answer. A decision for the account
  // beats the audience: zombi is released to "semua", yet `boleh: false` closes it. Without a word
  // from the service the built-in audience counts, which is "admin" for zombi and royale. A
  // developer passes that too, except for tanjakan25, which follows `tampilan25` or else the admin
  // flag, and for keys such as duakubu that are kept from developers.
  it.each<[string, AkunSaya | null, string, boolean]>([
    ['nobody is signed in', null, 'game:tanjakan', true],
    ['nobody is signed in', null, 'game:zombi', false],
    ['the service released it', semua, 'game:zombi', true],
    [
      'the service closed it for this account',
      { rilis: { ...semua.rilis, boleh: { 'game:zombi': false } } },
      'game:zombi',
      false,
    ],
    ['the service opened it for this account', { rilis: { boleh: { 'game:zombi': true } } }, 'game:zombi', true],
    ['an administrator', { admin: true }, 'fitur:tanjakan25', true],
    ['an administrator who chose the other view', { admin: true, tampilan25: false }, 'fitur:tanjakan25', false],
    ['a developer', { dev: true }, 'fitur:tanjakan25', false],
    ['a developer', { dev: true }, 'fitur:duakubu', false],
    ['a developer', { ...semua, dev: true }, 'fitur:live_hp', true],
    ['a developer', { dev: true }, 'game:royale', true],
  ])('%s: %j, %s', async (_nama, me, kunci, boleh) => {
    const { ambilKeadaan, cekFiturBoleh } = await buka({ me });
    expect(cekFiturBoleh(ambilKeadaan(), kunci)).toBe(boleh);
  });
});

describe('a new account record', () => {
  const lama: AkunSaya = {
    id: 'A',
    rilis: { boleh: { a: true, b: false, c: true }, keadaan: { a: 'admin', b: 'admin' } },
  };
  const baru = (id: string): AkunSaya => ({ id, rilis: { boleh: { c: false }, keadaan: { a: 'admin', b: 'semua' } } });

  it('keeps the decisions that it does not repeat, unless the feature has a new audience', async () => {
    const { gabungRilisAkun } = await buka();
    const { me, berubah } = gabungRilisAkun(baru('A'), lama);
    // a is kept because its audience is still "admin". b went from "admin" to "semua", so its old
    // decision is dropped and reported. c has a new decision, which wins over the old one.
    expect([me.rilis?.boleh, berubah]).toEqual([{ a: true, c: false }, ['b']]);
  });

  it('takes nothing from another account', async () => {
    const { gabungRilisAkun } = await buka();
    // The first record belongs to another account; the second has the same id but no release data
    // to complete. Both come back unchanged.
    for (const isi of [baru('B'), { id: 'A' }]) {
      expect(gabungRilisAkun(isi, lama)).toEqual({ me: isi, berubah: [] });
    }
  });
});

describe('the catalogue', () => {
  const id = (daftar: readonly { id: string }[]) => daftar.map((game) => game.id).join(' ');

  it('shows what the account may pick, what it plays, and its own games', async () => {
    const { daftarGame, ubahKeadaan } = await buka();
    const umum = 'tanjakan tangga kualibelanga pacu3 lari jelajah';
    // ml is the sample that fills in while the document brings no games.
    expect(id(daftarGame())).toBe(`${umum} ml`);
    ubahKeadaan({ session: { id: 's', gameCode: 'zombi' }, live: { on: true, startedAt: 1, game: 'menara' } });
    // The session's code decides alone: menara stays out although the live names it, and zombi
    // appears in its catalogue place, not at the end.
    expect(id(daftarGame())).toBe('tanjakan tangga kualibelanga pacu3 zombi lari jelajah ml');
    ubahKeadaan({ session: null });
    expect(id(daftarGame())).toBe(`${umum} menara ml`);
    const games = [{ id: 'ff', name: 'FF' }, null, { id: 'pubg', name: 'PUBG', desc: 'x' }];
    ubahKeadaan({ ...dokAksi({ games }), live: { on: false, startedAt: 0, game: 'royale' } });
    // The null entry is skipped, and the streamer's list replaces the sample. royale is not shown
    // because the live is off.
    expect(id(daftarGame())).toBe(`${umum} ff pubg`);
  });

  it('is the same list until something in it changes', async () => {
    const { ambilKeadaan, daftarGame, ubahKeadaan } = await buka();
    const awal = daftarGame();
    ubahKeadaan({ viewers: 5, session: { id: 's', status: 'x' } });
    // The viewer count is no input of the list, and of the session only gameCode is, so the very
    // same array must come back.
    expect(daftarGame(ambilKeadaan())).toBe(awal);
  });

  it('takes the streamer’s own pictures', async () => {
    const { cariGame } = await buka(
      dokAksi({
        gameLogo: { tanjakan: 'data:image/png;base64,x', tangga: 'https://x/a.png', lari: 'data:image/gif,y' },
      }),
    );
    const resmi = (nama: string) => `./sv-games/${nama}-logo/ikon-128.webp`;
    expect(cariGame('tanjakan')).toMatchObject({
      logo: 'data:image/png;base64,x',
      logoBesar: 'data:image/png;base64,x',
      logoResmi: resmi('tanjakan'),
      logoSendiri: true,
    });
    // Only data:image/ URLs are taken as own pictures, so the web address is ignored and the
    // official logo stays.
    expect(cariGame('tangga')).toMatchObject({ logo: resmi('tangga'), logoResmi: resmi('tangga') });
    expect(cariGame('lari')).toMatchObject({ logo: 'data:image/gif,y', logoResmi: '', logoSendiri: true });
    expect(cariGame('constructor')).toBeNull();
  });

  it('gives the service’s code of a game, and a game to draw when none fits', async () => {
    const { ambilGameTerpilih, cariGame, cariGameLuar, kodeSesiGame } = await buka();
    const ml = cariGameLuar('Mobile Legends');
    expect([kodeSesiGame(cariGame('tangga')), kodeSesiGame(ml), kodeSesiGame(null)]).toEqual([
      'tangga',
      'luar',
      'luar',
    ]);
    // No game is live or saved, so the active one is "royale". This account does not see it, and
    // the first game of the list steps in.
    expect([cariGameLuar('Lereng Berani'), ambilGameTerpilih().id]).toEqual([null, 'tanjakan']);
  });
});
