/*
 * Checks the race's public entry point in two parts: the arithmetic that turns coins into tiers,
 * metres and seconds, and the settings document with its cleaners and defaults. The last test
 * stands apart because it loads the modules again under a changed environment.
 */
import { describe, expect, it, vi } from 'vitest';
import {
  AKSI,
  cleanAturan,
  cleanKualiBelanga,
  cleanOverlay,
  durDorong,
  efekAksi,
  eventGift,
  giftUtama,
  ikutKoin,
  KIND_TINGKAT,
  meterKolom,
  panduanKualiBelanga,
  periksaKatalog,
  periksaKurvaKoin,
  setelanBawaan,
  teksMeter,
  tierDariKoin,
  validasiKatalog,
} from '.';

describe('coins, metres and seconds', () => {
  // Text counts as no push, and the sign is ignored: -16 m lasts as long as 16 m would. The last
  // two rows both come to 45 m a second.
  it.each([
    [0, 0],
    ['x', 0],
    [0.75, 0.5],
    [-16, 2],
    [100, 5.03],
    [200, 7.11],
    [450, 10],
    [4500, 100],
  ])('a push of %s m lasts %s s', (meter, detik) => expect(durDorong(meter)).toBeCloseTo(detik, 2));

  it('never lets a longer push end sooner', () => {
    for (let meter = 1; meter < 600; meter += 0.5)
      expect(durDorong(meter + 0.5)).toBeGreaterThanOrEqual(durDorong(meter));
    // The second argument changes the pace: with 0, 900 m take 900 s.
    expect(durDorong(900, 0)).toBe(900);
  });

  it('finds the tier of coins', () => {
    // A tier begins exactly at its coins, so 4.9 is still tier 1; unusable input falls to the
    // lowest tier and huge sums stay at the highest.
    expect([0, 4.9, 'x', 5, 29.9, 30, 100, 1e9].map(tierDariKoin)).toEqual([1, 1, 1, 2, 3, 4, 5, 5]);
  });

  // The sign comes from the team, not from the number, and any team but maju gets the minus. One
  // decimal shows below 10 m, unless rounding reaches 10.
  it.each([
    ['mundur', -12, '−12 m'],
    ['lain', 3, '−3 m'],
    ['maju', Number.NaN, '+0 m'],
    ['maju', 9.96, '+10 m'],
    ['maju', 9.94, '+9,9 m'],
    ['maju', 4495.5, '+4.496 m'],
  ])('writes %s %s as %s', (tim, meter, teks) => expect(teksMeter(tim, meter)).toBe(teks));

  // 99 coins lie between the curve's points 30 and 100: 120 + 69 × 330 / 70 = 445.29 m. Two units
  // do not follow the coins and give 2 × 120. One coin does not reach the tier of maju5, so its
  // fixed 450 m hold. The name constructor guards against finding inherited properties.
  it.each([
    ['maju4', 1, 99, true, 445.29],
    ['maju4', 2, 99, false, 240],
    ['maju5', 1, 1, false, 450],
    ['maju1', 1, 0, false, 3],
    ['likeMaju', 1, 1, false, 1],
    ['constructor', 1, 1, false, 0],
  ])('%s ×%s for %s coins follows them: %s', (kind, n, koin, ikut, meter) => {
    expect(ikutKoin(kind, n, koin)).toBe(ikut);
    expect(meterKolom(kind, n, koin)).toBeCloseTo(meter, 2);
  });

  it('tells what an action does', () => {
    expect(efekAksi('likeMaju', 3, { aturan: { likeMeter: 5 } })).toBe('+15 m');
    expect([efekAksi('maju5', 2), efekAksi('x'), AKSI.likeMundur.efek]).toEqual([
      '+900 m',
      '',
      '−1 m per dorongan like',
    ]);
  });

  it('finds its own tables sound, and unsound ones not', () => {
    expect(validasiKatalog()).toEqual([]);
    // One changed metre breaks two rules at once: the balance with the opposite action of the
    // tier, and the match with the coin curve.
    expect(periksaKatalog({ ...AKSI, maju2: { ...AKSI.maju2, meter: 17 } })).toEqual([
      'tingkat 2 tidak seimbang',
      'maju2: meter ≠ kurva',
    ]);
    // At one metre a coin, a dip to 5 at 7 coins breaks every rule: 6 coins give more, and 3 + 4
    // coins sent apart give 7.
    expect(periksaKurvaKoin((koin) => (koin === 7 ? 5 : koin))).toEqual(
      expect.arrayContaining(['kurva tidak naik di 7', 'per koin turun di 7', 'superaditif 3+4', 'kurva < rakus di 7']),
    );
  });
});

describe('the settings document', () => {
  it('cleans rules and overlay', () => {
    const aturan = cleanAturan({ durasi: 59.6, pawaiKoin: '250', skalaLambat: 0.333, karet: 'x', cara: 'x', asing: 1 });
    expect(aturan).toMatchObject({ durasi: 60, pawaiKoin: 250, skalaLambat: 0.33, karet: 'mati', cara: 'lama' });
    expect(aturan).not.toHaveProperty('asing');
    expect(cleanOverlay({ ukPanduan: 500, ruangAtas: -3, letak: { asing: { x: 4 } } })).toMatchObject({
      ukPanduan: 160,
      ruangAtas: 0,
      pawai: true,
    });
  });

  // Even an empty event list brings back the default gifts, rather than leaving the game with
  // none.
  it.each([[null], [7], [[]], [{ events: [], join: 3, aturan: 'x' }]])('makes the defaults of %j', (masuk) => {
    expect(cleanKualiBelanga(masuk)).toEqual(setelanBawaan());
  });

  it('starts with ten gifts and a moved HUD, and comes through its cleaner unchanged', () => {
    const dok = setelanBawaan();
    expect(dok.events.map(({ aksi }) => aksi.kind)).toEqual([...KIND_TINGKAT.mundur, ...KIND_TINGKAT.maju]);
    // The shipped configuration turns share off, whereas the cleaner by itself turns it on.
    expect(dok.join).toMatchObject({ kataMaju: 'kuali', likeTiap: 20, share: { on: false } });
    expect(dok.overlay.letak.bilah).toEqual({ x: 0, y: -270, s: 0.9 });
    expect(giftUtama(dok, 'mundur')).toEqual({ gift: 'TikTok', giftId: 0 });
    // Cleaning its own output must change nothing, or a stored document would drift with every
    // load.
    expect(cleanKualiBelanga(JSON.parse(JSON.stringify(dok)))).toEqual(dok);
  });

  // The ladder sent in is ignored. Share comes out on, because a join block that was given takes
  // the cleaner's defaults for its gaps, not the shipped ones.
  it('keeps the join ladder at the five tiers', () => {
    const { join } = cleanKualiBelanga({ join: { tangga: [2, 4, 6, 8, 10], tanggaAksi: { maju: ['maju5'] } } });
    expect(join).toMatchObject({ tangga: [1, 5, 10, 30, 100], tanggaAksi: KIND_TINGKAT, share: { on: true } });
  });

  // Topi's 99 coins fit its tier, so the guide shows the curve's 445 m; Rose's single coin does
  // not fit mundur5, so the tier's 450 m stand.
  it("shows in the guide what a gift's own coins are worth, where its rule follows them", () => {
    const events = [eventGift('a', 'Topi', 1, 99, 'maju4'), eventGift('b', 'Rose', 2, 1, 'mundur5')];
    const baris = panduanKualiBelanga({ format: 1, events, aturan: { likeMeter: 4 } }, (id) => `https://g/${id}`);
    expect(baris[0]).toMatchObject({ ket: '+445 m', img: 'https://g/1' });
    expect(baris[1].ket).toBe('−450 m');
    expect(baris.find(({ id }) => id === 'gratis-mundur-like')?.ket).toBe('−4 m');
  });
});

it('starts with two gifts and the plain rules where the shipped configuration is switched off', async () => {
  vi.stubEnv('SV_TANPA_BAWAAN_ADMIN', '1');
  // The switch is read once, while the modules load. The environment must therefore be set first
  // and the module cache emptied, or the import would return the configuration already loaded
  // above.
  vi.resetModules();
  const { events, aturan, join, overlay } = (await import('./setelan')).setelanBawaan();
  vi.unstubAllEnvs();
  expect(events.map(({ id }) => id)).toEqual(['rose', 'tiktok']);
  expect([aturan.suara, join.share.on, overlay.caraGift, overlay.letak]).toEqual([
    cleanAturan({}).suara,
    true,
    false,
    {},
  ]);
});
