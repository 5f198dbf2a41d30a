/*
 * Checks which games the phone offers, when missing pictures hold a game back, which quality and
 * frame rate it starts with, and how its frame is addressed and believed. Each test gets its
 * functions from buka after beforeEach has set up the control world. Account data goes in through
 * ubahKeadaan, saved choices through the Map handed to that world.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';

const penyimpanan = new Map<string, string>();

beforeEach(() => {
  // The world gets this same Map each time, so a quality or game saved by one test would otherwise
  // reach the next.
  penyimpanan.clear();
  bukaDuniaKontrol({}, penyimpanan);
});
afterEach(() => vi.unstubAllGlobals());

async function buka() {
  const { ambilKeadaan, ubahKeadaan } = await import('../toko');
  return { ...(await import('./game-hp')), ambilKeadaan, ubahKeadaan };
}

describe('the games that the phone offers', () => {
  it('lists light games first and those of Roblox last', async () => {
    const { daftarGameHp, ubahKeadaan } = await buka();
    ubahKeadaan({ me: { admin: true } });
    expect(daftarGameHp().map(({ id }) => id)).toEqual(
      'tangga kualibelanga pacu3 pentoldaki tanjakan bendungan pacu zombi lari jelajah sultanbola menara gerobak'.split(
        ' ',
      ),
    );
  });

  it('leaves out what the service does not offer to the account', async () => {
    const { daftarGameHp, gameHpTerpilih, ubahKeadaan } = await buka();
    ubahKeadaan({ me: { hp: { games: [{ id: 'tangga' }] } } });
    // The service's list narrows web games only. The Roblox games lari and jelajah stay without
    // being named in it.
    expect(daftarGameHp().map(({ id }) => id)).toEqual(['tangga', 'lari', 'jelajah']);
    penyimpanan.set('sv_liveGame', '"royale"');
    // The saved "royale" is not among the three offered games, so it gives "". An id passed in
    // replaces the saved one but must be on offer too, which pacu3 is not.
    expect([gameHpTerpilih(), gameHpTerpilih(undefined, 'tangga'), gameHpTerpilih(undefined, 'pacu3')]).toEqual([
      '',
      'tangga',
      '',
    ]);
  });
});

it('holds a game back when its pictures do not fit into the phone', async () => {
  const { aturanHematGambar } = await buka();
  const coba = (id: string, jumlah: number, game = '') => {
    const { hemat, tahan } = aturanHematGambar(id, { jumlah, game });
    return `${hemat ? 'hemat' : '-'} ${tahan ? 'tahan' : '-'}`;
  };
  // A heavy game such as zombi is held back from 2 missing pictures, a light one from 3, while
  // saving starts at 2 for both. Pictures missing in zombi do not count against tangga; a report
  // without a game counts against any.
  expect([coba('zombi', 2, 'zombi'), coba('tangga', 2, 'zombi'), coba('tangga', 2), coba('tangga', 3)]).toEqual([
    'hemat tahan',
    '- -',
    'hemat -',
    'hemat tahan',
  ]);
});

it('remembers the quality of each game', async () => {
  const { fpsHp, kualitasHp, simpanKualitasHp } = await buka();
  expect([kualitasHp('tanjakan'), kualitasHp('pacu3'), kualitasHp('lain')]).toEqual(['rendah', 'sedang', 'sedang']);
  simpanKualitasHp('pacu3', 'tinggi');
  // "ultra" is no known quality, so this call saves nothing and "tinggi" stays.
  simpanKualitasHp('pacu3', 'ultra');
  expect([kualitasHp('pacu3'), kualitasHp('pacu3', { kualitasPaksa: 'rendah' })]).toEqual(['tinggi', 'rendah']);
  // "rendah" means 30 for any game. The 30 of bendungan in "tinggi" comes from its profile, and a
  // game without a profile gets 60.
  expect([fpsHp('pentoldaki', 'rendah'), fpsHp('bendungan', 'tinggi'), fpsHp('lain', 'sedang')]).toEqual([30, 30, 60]);
});

describe('the game frame', () => {
  it('gets its settings by the query and its ticket by the fragment', async () => {
    const { buatUrlFrameGame } = await buka();
    const dasar = { asal: 'https://main.test/game/', api: 'https://api.test' };
    expect(buatUrlFrameGame('pacu3', { ...dasar, kualitas: 'tinggi', fps: 60, tiket: 'a/b' })).toBe(
      'https://main.test/game/index.html?game=pacu3&srv=https%3A%2F%2Fapi.test&kualitas=tinggi&fps=60&hp=1#t=a%2Fb',
    );
    // An unknown quality becomes "sedang" and the omitted fps 60. tampak and suara are written
    // only when they are off, and without a ticket there is no fragment.
    expect(buatUrlFrameGame('pacu3', { ...dasar, kualitas: 'x', tampak: false, suara: false, demo: true })).toBe(
      'https://main.test/game/index.html?game=pacu3&srv=https%3A%2F%2Fapi.test&kualitas=sedang&fps=60&hp=1&tampak=0&suara=0&demo=1',
    );
  });

  it('comes from the second origin only where the game is there too', async () => {
    vi.stubEnv('VITE_GAME_HP', 'https://hp.test/game');
    const { asalGameUntuk, bolehAsalCadangan } = await buka();
    // The variable is gone before the first call below, so the second origin has to be read while
    // the module loads.
    vi.unstubAllEnvs();
    const hp = { jembatan: true, api: 'https://api.test/' };
    const lab = { asalGame: 'produksi' } as const;
    // The second origin needs the bridge, plus either the fallback or the test switch, and a game
    // that is there: bendungan is not. The lab's "produksi" overrules the test switch.
    expect([
      asalGameUntuk('tanjakan', hp),
      asalGameUntuk('tanjakan', { ...hp, cadangan: true }),
      asalGameUntuk('bendungan', { ...hp, cadangan: true }),
      asalGameUntuk('tanjakan', { ...hp, uji: true }),
      asalGameUntuk('tanjakan', { ...hp, uji: true, lab }),
      asalGameUntuk('tanjakan', { api: 'https://api.test', cadangan: true }),
    ]).toEqual([
      'https://api.test/game',
      'https://hp.test/game',
      'https://api.test/game',
      'https://hp.test/game',
      'https://api.test/game',
      'https://api.test/game',
    ]);
    const boleh = (id: string, asal: string) => bolehAsalCadangan(id, `https://${asal}.test/game`);
    expect([boleh('tanjakan', 'api'), boleh('tanjakan', 'hp'), boleh('bendungan', 'api')]).toEqual([
      true,
      false,
      false,
    ]);
  });

  it('is believed by its window and its origin together', async () => {
    const { asalFrameDiizinkan, pesanDariFrame } = await buka();
    const boleh = asalFrameDiizinkan('https://api.test', '');
    const [frame, lain] = [{} as Window, {} as Window];
    const dari = (source: Window, origin: string) => pesanDariFrame({ source, origin }, frame, boleh);
    // In the last case source and frame are both null and thus equal, so comparing the windows
    // alone would let the message through.
    expect([
      dari(frame, 'https://api.test'),
      dari(lain, 'https://api.test'),
      dari(frame, 'https://jahat.test'),
      pesanDariFrame({ source: null, origin: 'https://api.test' }, null, boleh),
    ]).toEqual([true, false, false, false]);
  });
});
