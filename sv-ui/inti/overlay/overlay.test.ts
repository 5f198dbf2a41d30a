/*
 * Tests the overlay document from load to save against a simulated service and a fake clock.
 * `buka` sets up the service, signs in, loads the document and returns the modules with short
 * helpers, so most tests start from a loaded look. They then change the state or the look, move
 * the clock past the save delay, and check both the state and the requests made.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import { angkaRentang, kunciAman, kunciTemaOverlay, teksBersih, urlGambarAman } from './dasar';

// Saving waits for a timer, so the tests move the clock themselves.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async form lets promise callbacks run between timers, which a save needs in order to get its
 * answer and start the next one.
 */
const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/**
 * The given look is the answer to the GET, and a PUT echoes its body. The modules are imported
 * only after the service is set up, and the load has finished before this returns.
 */
async function buka(look: object = { theme: { key: 'neon' }, widgets: { alert: { on: true } } }) {
  const dunia = bukaDuniaKontrol({ 'GET /v1/overlay': look, 'PUT /v1/overlay': ({ body }: { body: object }) => body });
  (await import('../api/token')).simpanToken({ access: 'a' });
  const isi = { ...(await import('./index')), ...(await import('./salinan-game')), ...(await import('../toko')) };
  await isi.muatOverlay();
  const tema = () => isi.ambilKeadaan().look?.theme?.key;
  const pesan = () => isi.ambilKeadaan().toasts.map(({ text }) => text);
  const pakaiTema = (key: string) => isi.ubahOverlay((lama) => ({ ...lama, theme: { key } }));
  return { ...dunia, ...isi, tema, pesan, pakaiTema };
}

describe('values of the overlay document', () => {
  // Each row is a computed result and its expected value. "12.6" is held to the upper limit 10.
  // The emoji takes two UTF-16 units, so with a limit of 3 after "ab" it is dropped whole and not
  // cut in half.
  it.each([
    [teksBersih(' a\u0007b\u0085c ', 2), 'ab'],
    [teksBersih('ab😀', 3), 'ab'],
    [teksBersih(3, 9, 'x'), 'x'],
    [teksBersih('  ', 9, 'x'), 'x'],
    [angkaRentang('12.6', 0, 10, 5), 10],
    [angkaRentang(' ', 0, 10, 5), 5],
    [angkaRentang(null, 0, 10, null), null],
    [kunciAman('__proto__'), ''],
    [kunciAman('toString'), ''],
    [kunciAman(' tn:1 '), 'tn:1'],
    [urlGambarAman(' https://a/b.png '), 'https://a/b.png'],
    [urlGambarAman('https://a/b c'), ''],
    [urlGambarAman('data:image/png;base64,x'), ''],
    [kunciTemaOverlay('piksel', 'bara'), 'rpg'],
    [kunciTemaOverlay('constructor', 'bara'), 'bara'],
  ])('case %#', (hasil, harap) => expect(hasil).toBe(harap));
});

it('cleans the document and every game’s look in it', async () => {
  const { ambilKeadaan } = await buka({
    lain: 1,
    theme: { key: 'entah', warna: 2 },
    widgets: { alert: { theme: 'emas' }, baru: { x: 1 }, rusak: 3 },
    games: { tanjakan: { theme: { key: 'klasik' } }, zombi: null },
    obs: { pisah: ['a', 1], simulasi: 0 },
  });
  const { look } = ambilKeadaan();
  // The unknown key "entah" becomes "bara" while `warna` stays, and "emas" maps to "sultan".
  // `winlose` appears although the input has none, and `simulasi: 0` gives true because only false
  // switches it off.
  expect(look).toMatchObject({
    theme: { key: 'bara', warna: 2 },
    widgets: {
      alert: { theme: 'sultan' },
      baru: { x: 1, theme: '' },
      rusak: 3,
      winlose: { on: false, size: 'sedang' },
    },
    games: { tanjakan: { theme: { key: 'bara' } }, zombi: null },
    obs: { pisah: ['a'], simulasi: true },
  });
  // Needs its own check, since `toMatchObject` ignores extra fields.
  expect(look).not.toHaveProperty('lain');
});

describe('saving', () => {
  it('follows half a second after the last change, and the service keeps the newest, however long each takes', async () => {
    const { ambilKeadaan, apa, jawaban, pakaiTema, tema } = await buka();
    // The first save takes 3000 ms and later ones 100 ms. If they overlapped, the older one would
    // finish last and overwrite the newer.
    let lama = 3000;
    let disimpan = '';
    jawaban['PUT /v1/overlay'] = ({ body }: { body: { theme: { key: string } } }) =>
      new Promise((jawab) => {
        // The value counts as stored only when the answer comes, as on a slow service.
        setTimeout(() => {
          disimpan = body.theme.key;
          jawab(body);
        }, lama);
        lama = 100;
      });
    pakaiTema('kaca');
    pakaiTema('komik');
    // Passes the 500 ms delay, so the save with "komik" is under way when "rpg" is chosen.
    await maju(600);
    pakaiTema('rpg');
    await maju(5000);
    expect([tema(), disimpan, ambilKeadaan().lookSave]).toEqual(['rpg', 'rpg', 'tersimpan']);
    // One request for "komik" and one for "rpg"; "kaca" was replaced within the delay and is not
    // sent.
    expect(apa().filter((isi) => isi.startsWith('PUT'))).toHaveLength(2);
  });

  it('is not undone by a load that began before the change, and a failure is said', async () => {
    const { ambilKeadaan, jawaban, muatOverlay, pakaiTema, pesan, tema } = await buka();
    // Deliberately not awaited: the answer, still with "neon", arrives after the change to "kaca".
    const muat = muatOverlay();
    pakaiTema('kaca');
    await muat;
    expect(tema()).toBe('kaca');
    jawaban['PUT /v1/overlay'] = [500, {}];
    await maju(600);
    expect(ambilKeadaan().lookSave).toBe('gagal');
    expect(pesan()).toEqual(['Overlay belum tersimpan: Server sedang bermasalah. Coba lagi sebentar lagi.']);
    // A new load after the failed save must not discard the unsaved change either.
    await muatOverlay();
    expect(tema()).toBe('kaca');
  });

  it('changes nothing when the mutator gives nothing', async () => {
    const { apa, ubahOverlay } = await buka();
    // The mutator changes its copy but returns nothing, so neither the state nor the service may
    // see it. The only request is the load in `buka`.
    ubahOverlay((look) => {
      look.theme = undefined;
      return undefined;
    });
    await maju(1000);
    expect(apa()).toEqual(['GET /v1/overlay']);
  });
});

it('names a Roblox game’s overlay with the token of the account’s overlay page', async () => {
  const { alamatOverlayGame } = await import('./index');
  // The token decodes to "o1.a+b" and must be encoded again, since a bare plus in a query is read
  // as a space.
  const me = { overlayUrl: 'https://api.uji/overlay?t=o1.a%2Bb' };
  expect(alamatOverlayGame('lari', { me })).toBe('https://api.uji/game/?game=lari&mode=hud&t=o1.a%2Bb');
});

it('takes the look of the game that is on, with the account’s theme where it has none', async () => {
  const alert = { on: false };
  const { ambilKeadaan, ambilTampilanOverlay, tampilanOverlayGame, ubahKeadaan } = await buka({
    theme: { key: 'neon' },
    widgets: { alert: { on: true } },
    games: { tanjakan: { widgets: { alert } } },
  });
  const nyala = () => ambilTampilanOverlay(ambilKeadaan())?.widgets?.alert?.on;
  // No live is on and the games have no settings of their own, so the account's look applies.
  expect(nyala()).toBe(true);
  ubahKeadaan({ live: { on: true, startedAt: 1, game: 'tanjakan' } });
  expect([nyala(), ambilTampilanOverlay()?.theme?.key]).toEqual([false, 'neon']);
  // "zombi" has no look of its own, so the account's alert, which is on, applies again.
  ubahKeadaan({ live: { on: true, startedAt: 1, game: 'zombi' } });
  expect(nyala()).toBe(true);
  expect(tampilanOverlayGame(ambilKeadaan().look!, 'constructor')).toBeNull();
});

it('gives a game its own copy with the widgets that suit it', async () => {
  const { ambilKeadaan, salinOverlayKeGame, terapkanOverlayBawaanGame } = await buka({
    theme: { key: 'neon' },
    widgets: { ticker: { on: true }, guide: { on: false, perSisi: 12 } },
  });
  expect(terapkanOverlayBawaanGame('zombi')).toBe(false);
  salinOverlayKeGame('tanjakan');
  expect(terapkanOverlayBawaanGame('tanjakan')).toBe(true);
  const { look } = ambilKeadaan();
  expect(look?.games?.tanjakan).toMatchObject({
    theme: { key: 'neon' },
    widgets: { ticker: { on: false }, guide: { on: true, gaya: 'chip', tata: 'kk', bagi: 'tim', perSisi: 12 } },
  });
  // The game's ticker was switched off in its copy; the account's must stay on.
  expect(look?.widgets?.ticker?.on).toBe(true);
});
