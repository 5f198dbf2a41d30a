import { beforeEach, describe, expect, it, vi } from 'vitest';
import { KATALOG_GAME } from '../../inti/katalog/katalog-game';
import type { GameBaru } from '../../inti/toko/keadaan';
import {
  adaKabarBaru,
  bacaKabarDilihat,
  bersihkanGameBaru,
  bersihkanPengumuman,
  bersihkanTautanPengumuman,
  type FaktaKabar,
  kabarRilisBaru,
  pengumumanBerlaku,
  susunBannerGame,
  susunKabar,
  tandaiKabarDilihat,
} from './index';

/**
 * Expectations below are counted from this moment; moving it changes which games are new and which
 * announcements have ended.
 */
const kini = Date.parse('2026-11-05T00:00:00Z');
/**
 * By default the service names a game and an end date but no release date, so the date has to come
 * from the app's own table.
 */
const baru = (kode: string, lain: Partial<GameBaru> = {}): GameBaru => ({
  kode,
  nama: kode,
  dibuka: '',
  sampai: '2026-11-20',
  ...lain,
});
const games = (...id: string[]) => id.map((satu) => KATALOG_GAME.find((game) => game.id === satu)!);

beforeEach(() => {
  // A new map for each test, so ids marked as seen do not leak into the next one.
  const isi = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (kunci: string) => isi.get(kunci) ?? null,
    setItem: (kunci: string, nilai: string) => void isi.set(kunci, nilai),
  });
});

describe('what the service announces', () => {
  it('keeps new games that are still new', () => {
    const sah = { kode: 'tangga', nama: ' Undakan\nLangit ', sampai: '2026-11-06' };
    // Four entries must go: null, one that ended the day before, one whose code is a path, and one
    // without name or end. The last is kept, with its spaces and line break tidied.
    const items = [null, { ...sah, sampai: '2026-11-04' }, { ...sah, kode: '../x' }, { kode: 'pacu' }, sah];
    expect(bersihkanGameBaru({ items }, kini)).toEqual([
      { kode: 'tangga', nama: 'Undakan Langit', dibuka: '', sampai: '2026-11-06' },
    ]);
    // The cap is 30 entries, and repeated ones are not merged.
    expect(bersihkanGameBaru({ items: Array(40).fill(sah) }, kini)).toHaveLength(30);
    expect(bersihkanGameBaru('rusak', kini)).toEqual([]);
  });

  // A path is completed with the service's address, but `//` would name another host and is
  // refused. So are a login inside the address, plain http and script links.
  it.each([
    ['/lomba?x=1#atas', 'https://sorvani.example/lomba?x=1#atas'],
    ['//jahat.id/x', ''],
    ['https://contoh.id', 'https://contoh.id/'],
    ['https://a:b@contoh.id', ''],
    ['http://contoh.id', ''],
    ['javascript:alert(1)', ''],
    [undefined, ''],
  ])('takes %j as the link %j', (masuk, harap) => expect(bersihkanTautanPengumuman(masuk)).toBe(harap));

  it('shows an announcement until it ends or was closed', () => {
    const bersih = (lain: object) =>
      bersihkanPengumuman({ pengumuman: { id: 3, judul: 'Lomba', isi: 'Ikut, ya', ...lain } });
    const berlaku = (lain: object, ditutup = 0) => pengumumanBerlaku(bersih(lain), ditutup, kini);
    // In order: open, closed by its id 3, not meant for the app, and ended. The last ends exactly
    // at `kini`, which already counts as over.
    expect([berlaku({}), berlaku({}, 3), berlaku({ app: false }), berlaku({ sampai: '2026-11-05' })]).toEqual([
      true,
      false,
      false,
      false,
    ]);
    expect([bersih({ id: 0 }), bersih({ id: 1.5 }), bersih({ judul: ' ' }), bersihkanPengumuman(null)]).toEqual(
      Array(4).fill(null),
    );
  });
});

describe('the home screen banners', () => {
  const susun = (daftar: string[], gameBaru: GameBaru[] = []) =>
    susunBannerGame(games(...daftar), kini, gameBaru).map((satu) => [satu.id, satu.baru]);

  it('puts the newest three first and marks only the first as new', () => {
    // Tangga and kualibelanga share a date and keep their given order. Pacu has no date and sorts
    // last; zombi has no banner picture.
    expect(susun(['pacu', 'tanjakan', 'tangga', 'kualibelanga', 'bendungan', 'zombi'])).toEqual([
      ['bendungan', true],
      ['tangga', false],
      ['kualibelanga', false],
    ]);
  });

  it('believes the service about dates, and never takes an undated game for new', () => {
    expect(susun(['tanjakan', 'tangga'], [baru('tanjakan', { dibuka: '2026-11-01' })])[0]).toEqual(['tanjakan', true]);
    // Released 24 days before `kini`, so past the 21 days; the next line shows that an
    // announcement until 2026-11-20 makes it new again.
    expect(susun(['tanjakan'])).toEqual([['tanjakan', false]]);
    expect(susun(['tanjakan'], [baru('tanjakan')])).toEqual([['tanjakan', true]]);
    // Even an announced game is not new while no date for it is known.
    expect(susun(['pacu'], [baru('pacu')])).toEqual([['pacu', false]]);
  });
});

describe('the list of news', () => {
  const TENANG: FaktaKabar = {
    versiOk: true,
    apkBaru: false,
    tiktok: { ada: true },
    izinNotif: null,
    banner: [],
    gameBaru: [],
    pengumuman: null,
    rilis: null,
  };
  const id = (fakta: Partial<FaktaKabar>) => susunKabar({ ...TENANG, ...fakta }).map((item) => item.id);

  it('tells each fact once, the most pressing first', () => {
    const banner = susunBannerGame(games('bendungan', 'tangga'), kini, []);
    const fakta = { banner, gameBaru: [baru('bendungan'), baru('tangga')], rilis: kabarRilisBaru(rilis('3.2.1')) };
    // An app that is too old hides the milder 'apk' notice. Both games come from the banner as
    // well as from the service, yet bendungan and tangga appear once each.
    expect(id({ ...fakta, versiOk: false, apkBaru: true, tiktok: { ada: false }, izinNotif: false })).toEqual([
      'versi',
      'tiktok',
      'notif',
      'game-bendungan',
      'game-tangga',
      'rilis-3.2.1',
    ]);
    expect([id({ apkBaru: true }), id({})]).toEqual([['apk'], []]);
  });

  const rilis = (versi: string) => ({ versi, ringkas: 'Isi', baru: [] });

  it('remembers the last forty notices that were seen', () => {
    // 40 ids plus one unseen make 41, since 'a5' is a repeat and keeps its place; the oldest,
    // 'a0', drops out.
    tandaiKabarDilihat(Array.from({ length: 40 }, (_, i) => `a${i}`));
    tandaiKabarDilihat(['a5', 'rilis-3.2.1']);
    expect([bacaKabarDilihat().length, bacaKabarDilihat()[0], bacaKabarDilihat().at(-1)]).toEqual([
      40,
      'a1',
      'rilis-3.2.1',
    ]);
    // Null for three reasons: already seen, not a version of three numbers, and no release at all.
    expect([kabarRilisBaru(rilis('3.2.1')), kabarRilisBaru(rilis('3.x')), kabarRilisBaru(undefined)]).toEqual([
      null,
      null,
      null,
    ]);
  });

  it('keeps the dot lit for an app that is too old', () => {
    const items = susunKabar({ ...TENANG, versiOk: false });
    // Both ids are marked as seen, but 'versi' is `penting` and still counts, while 'apk' goes
    // quiet.
    tandaiKabarDilihat(['versi', 'apk']);
    expect([adaKabarBaru(items), adaKabarBaru(susunKabar({ ...TENANG, apkBaru: true }))]).toEqual([true, false]);
  });
});
