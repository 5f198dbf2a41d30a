/*
 * Tests signing in, signing out and a change of account in another tab, against a simulated
 * service with its own storage and sockets. Each test builds that world first, imports the modules
 * into it, and then moves fake time forward so that timers and late answers run. Results are read
 * from the store, the address, the stored token and the list of requests sent. A test can replace
 * an entry of `jawaban` midway to change what the service answers from then on.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol, type Permintaan, SoketUji } from '../../../uji/dunia-kontrol';
import type { AkunSaya, SesiLive } from '../../inti/toko/keadaan';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async form also lets promises settle between timers, which a plain advance would not.
 * `maju(0)` therefore runs what is already due.
 */
const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const SESI: SesiLive = { id: 's1', gameCode: 'tanjakan', gameId: 'tanjakan', startedAt: 5, handle: 'budi' };
const AKUN: AkunSaya = { id: 'A', tiktok: { handle: 'budi' }, perGameV: 1, overlays: 2 };

/**
 * `me` is the answer to the account request: a record, a pair of status and body, or null for a
 * network that is down. With `tersimpan` false the page begins without a stored sign-in.
 */
async function buka(me: unknown = AKUN, tersimpan = true) {
  const dunia = bukaDuniaKontrol(
    {
      'GET /v1/me': me,
      'POST /v1/auth/refresh': { access: 'a', refresh: 'r2' },
      'POST /v1/auth/email/verify': { access: 'b', refresh: 'rb' },
      'GET /v1/gifts': { gifts: [{ id: '5655', name: 'Rose', coin: 1 }] },
      'GET /v1/docs/aksi': { data: { actions: [{ id: 'x' }] }, version: 1 },
      'GET /v1/overlay': { theme: { key: 'neon' }, widgets: { alert: { on: true } }, url: 'http://localhost/o?t=1' },
    },
    new Map(tersimpan ? [['sv_refresh', '"r1"']] : []),
  );
  // The modules are imported after the world is set up, since some settle things while loading;
  // `catatan-akun` fixes its request path then.
  return {
    ...dunia,
    ...(await import('./masuk')),
    ...(await import('./catatan-akun')),
    ...(await import('../../inti/toko')),
  };
}

describe('at the start', () => {
  it('asks for the sign-in without a request when none is stored', async () => {
    const { ambilKeadaan, periksaMasuk, permintaan } = await buka(AKUN, false);
    await periksaMasuk();
    expect([ambilKeadaan().auth, permintaan.length]).toEqual(['out', 0]);
  });

  it('loads the account and all that goes with it', async () => {
    const { ambilKeadaan, periksaMasuk, soket } = await buka({ ...AKUN, session: SESI });
    await periksaMasuk();
    await maju(0);
    expect(ambilKeadaan()).toMatchObject({
      auth: 'in',
      onboarded: true,
      overlays: 2,
      modeApp: 'lengkap',
      live: { on: true, game: 'tanjakan', startedAt: 5, id: 's1' },
      docs: { aksi: { state: 'siap', version: 1 } },
      look: { theme: { key: 'neon' } },
      me: { overlayUrl: 'https://api.test/o?t=1' },
    });
    expect(soket().url).toBe('wss://api.test/v1/ws');
  });

  // 'offline' stands for trouble that may pass, 'out' for a refusal of the account itself, which
  // brings no boot error.
  it.each([
    ['the network is down', null, 'offline', 'Server Sorvani tidak bisa dihubungi. Periksa internet Anda.'],
    ['the service fails', [500, {}], 'offline', 'Server sedang bermasalah. Coba lagi sebentar lagi.'],
    ['the account is blocked', [403, { error: 'akun_diblokir' }], 'out', ''],
  ])('tells whether signing in again would help when %s', async (_nama, me, auth, bootError) => {
    const { ambilKeadaan, cobaMasukLagi, jawaban, penyimpanan, periksaMasuk } = await buka(me);
    // Not awaited, because the check may itself wait on fake timers, and those stand still until
    // `maju` moves them.
    periksaMasuk();
    await maju(10_000);
    expect(ambilKeadaan()).toMatchObject({ auth, bootError });
    // The refresh succeeded before the account request failed, so 'r1' has been replaced by 'r2'.
    // It must survive all three failures, or the second try below would have nothing to sign in
    // with.
    expect(penyimpanan.get('sv_refresh')).toBe('"r2"');
    jawaban['GET /v1/me'] = AKUN;
    await cobaMasukLagi();
    expect(ambilKeadaan()).toMatchObject({ auth: 'in', bootError: '' });
  });
});

// From the sign-in page a streamer with a channel goes to the start page, and one without goes to
// the first setup step. Whoever was already on a game's page stays there.
it.each([
  [{ tiktok: { handle: 'budi' } }, '#/masuk', '#/sv'],
  [{ admin: true }, '#/game/tanjakan', '#/game/tanjakan'],
  [{ tiktok: null }, '#/masuk', '#/mulai/1'],
])('leads a streamer who signed in with a code on: %j', async (me, dari, ke) => {
  const { permintaan, ubahKeadaan, verifikasiKodeMasuk } = await buka({ perGameV: 1, ...me }, false);
  location.hash = dari;
  const { uraiRuteDesktop } = await import('../../inti/rute');
  // The address and the store's route are both set by hand, so that the two agree before the code
  // is verified.
  ubahKeadaan({ route: uraiRuteDesktop(dari) });
  await verifikasiKodeMasuk('a@b.id', '123456');
  expect(location.hash).toBe(ke);
  const { versiAplikasi } = await import('../../inti/dasar/versi');
  const device = { name: 'Browser', appVersion: versiAplikasi };
  // Nothing was stored, so no refresh comes first and request 0 is the verification.
  expect(permintaan[0]?.body).toMatchObject({ email: 'a@b.id', code: '123456', device });
});

it('leaves the live alone when an account record does not speak of it', async () => {
  const { ambilKeadaan, terapkanAkun } = await buka();
  terapkanAkun({ ...AKUN, session: SESI });
  const { live } = ambilKeadaan();
  terapkanAkun({ ...AKUN, overlays: 5 });
  expect(ambilKeadaan()).toMatchObject({ overlays: 5, session: { id: 's1' } });
  // `toBe` asks for the very same object: a record without `session` must not even rebuild the
  // live.
  expect(ambilKeadaan().live).toBe(live);
  // An explicit null, unlike a missing field, does end it.
  terapkanAkun({ ...AKUN, session: null });
  expect(ambilKeadaan().live.on).toBe(false);
});

describe('signing out', () => {
  it('leaves nothing of the account behind and sends nothing more for it', async () => {
    const { ambilKeadaan, jawaban, keluarAkun, periksaMasuk, permintaan, penyimpanan, ubahKeadaan } = await buka();
    // Without gifts the list would be asked for again and again.
    jawaban['GET /v1/gifts'] = {};
    await periksaMasuk();
    await maju(0);
    const { ubahDok } = await import('../../inti/dokumen');
    const { ubahOverlay } = await import('../../inti/overlay');
    const slot = { data: { rahasia: 1 }, simpan: '', error: '' } as const;
    ubahKeadaan({ tanjakan: slot, media: [], sessionRows: [], robloxSambung: [], viewers: 7, queuePaused: true });
    // This edit and the next are made just before signing out, so their saves may still be
    // waiting. They must not go out afterwards.
    ubahDok('aksi', (data) => ({ ...data, actions: [] }));
    ubahOverlay((look) => ({ ...look, theme: { key: 'kaca' } }));
    // An answer that is still on its way belongs to nobody.
    jawaban['GET /v1/docs/suara'] = () => new Promise((jawab) => setTimeout(() => jawab({ data: { x: 1 } }), 3000));
    const { muatDok } = await import('../../inti/dokumen');
    muatDok('suara');

    await keluarAkun();
    // Counted after signing out, so that the requests of the sign-out itself are left out. The
    // minute that follows is longer than the 3 seconds of the late answer.
    const setelah = permintaan.length;
    await maju(60_000);
    const kini = ambilKeadaan();
    expect(permintaan.slice(setelah)).toEqual([]);
    expect(SoketUji.semua.at(-1)?.kodeTutup).toBe(4000);
    expect(kini).toMatchObject({ auth: 'out', me: null, docs: {}, look: null, viewers: null, sessionRows: null });
    expect([kini.tanjakan, kini.media, kini.robloxSambung, kini.queuePaused]).toEqual([
      undefined,
      undefined,
      undefined,
      false,
    ]);
    expect([location.hash, penyimpanan.get('sv_refresh')]).toEqual(['#/masuk', '""']);
    expect(penyimpanan.has('sv.ev')).toBe(false);
  });

  it('says so once, although the service closes the socket first', async () => {
    const { ambilKeadaan, jawaban, keluarAkun, periksaMasuk, soket } = await buka();
    await periksaMasuk();
    await maju(0);
    soket().buka();
    // The service ends the sign-in and closes the socket while its answer to the logout takes
    // another 500 ms. The page thus meets a refused sign-in in the middle of its own sign-out,
    // which must not add a second message.
    jawaban['POST /v1/auth/logout'] = async () => {
      jawaban['POST /v1/auth/refresh'] = [401, {}];
      soket().putus(4001);
      await new Promise((selesai) => setTimeout(selesai, 500));
    };
    const keluar = keluarAkun();
    // The logout's answer waits on a fake timer, so time has to move before `keluar` can be
    // awaited.
    await maju(500);
    await keluar;
    expect(ambilKeadaan().toasts.map(({ text }) => text)).toEqual(['Anda sudah keluar.']);
  });

  it('is forced when the service refuses the sign-in, but never on somebody who is typing the code', async () => {
    const { ambilKeadaan, jawaban, periksaMasuk } = await buka();
    const { pasangPenyimpanToken, segarkanToken } = await import('../../inti/api/token');
    await periksaMasuk();
    // This keeper claims a sign-in each time and fails each refresh, so the refusal can be
    // repeated after the first one has signed the page out.
    pasangPenyimpanToken({
      adaMasuk: () => true,
      simpan() {},
      bersihkan() {},
      segarkan: () => Promise.reject(Object.assign(new Error('x'), { kode: 'belum_masuk' })),
    });
    jawaban['POST /v1/auth/refresh'] = [401, {}];
    await segarkanToken().catch(() => {});
    const pesan = () => ambilKeadaan().toasts.map(({ text }) => text);
    expect([ambilKeadaan().auth, pesan()]).toEqual(['out', ['Sesi masuk berakhir. Silakan masuk lagi.']]);
    // Long enough for the first message to disappear; the empty list below then shows that no new
    // one was added.
    await maju(10_000);
    location.hash = '#/masuk/kode';
    await segarkanToken().catch(() => {});
    expect([location.hash, pesan()]).toEqual(['#/masuk/kode', []]);
  });
});

describe('with a second tab', () => {
  const kata = (akun: string) => ({ v: 1, moderasi: { words: [`kata ${akun}`] } });

  /** A service with two accounts, A and B, whose tokens name them; A is signed in on this page. */
  async function bukaDuaAkun() {
    const keluar = new Set<string>();
    // The last letter names the account: 'akses A' in the header, or 'segar A' in the body of a
    // refresh, which has no such header, both give 'A'.
    const akun = ({ headers, body }: Permintaan): string => (headers.authorization ?? body.refresh).slice(-1);
    // Once an account is in `keluar`, its requests get a 401, whichever token they carry.
    const jawab = (isi: (id: string) => unknown) => (minta: Permintaan) =>
      keluar.has(akun(minta)) ? [401, { error: 'perlu_masuk' }] : isi(akun(minta));
    const dunia = bukaDuniaKontrol(
      {
        'POST /v1/auth/refresh': jawab((id) => ({ access: `akses ${id}` })),
        'GET /v1/me': jawab((id) => ({ ...AKUN, id })),
        'GET /v1/docs/kontrol': jawab((id) => ({ data: kata(id), version: 1 })),
        'PUT /v1/docs/kontrol': jawab(() => ({ version: 2 })),
        'GET /v1/gifts': { gifts: [{ id: '5655', name: 'Rose', coin: 1 }] },
      },
      new Map([['sv_refresh', '"segar A"']]),
    );
    const { keluarAkun, periksaMasuk } = await import('./masuk');
    const { terapkanAkun } = await import('./catatan-akun');
    const { ubahDok } = await import('../../inti/dokumen');
    const { ambilKeadaan } = await import('../../inti/toko');
    await periksaMasuk();
    await maju(0);
    dunia.soket().buka();
    return {
      ...dunia,
      ambilKeadaan,
      terapkanAkun,
      keluarAkun,
      /** What the other tab does: A signs out there, and B may sign in. */
      tabLain(refresh: string) {
        // The token is changed in the storage behind this page's back. Its own token for A stays
        // in use until something makes it look again.
        keluar.add('A');
        dunia.penyimpanan.set('sv_refresh', JSON.stringify(refresh));
      },
      // Needs the document to be loaded with its words; the new word is added to whatever list the
      // page holds at that moment.
      sunting: () =>
        ubahDok('kontrol', (data) => ({ ...data, moderasi: { words: [...data.moderasi!.words!, 'baru'] } })),
      kataKini: () => ambilKeadaan().docs.kontrol?.data?.moderasi?.words,
      // Saves sent with B's token, which is where words of A would do harm.
      simpananB: () =>
        dunia.permintaan.filter(({ apa, headers }) => apa.startsWith('PUT') && headers.authorization?.endsWith('B')),
    };
  }

  type DuaAkun = Awaited<ReturnType<typeof bukaDuaAkun>>;

  // Three ways for the page to find out. The edit is the hardest: its save is refused for A, and
  // repeating it with the new token would write A's words into B's document.
  it.each([
    ['its socket comes back late', async (t: DuaAkun) => t.soket().putus(4001)],
    ['an edit comes before its socket notices', async (t: DuaAkun) => t.sunting()],
    ['the service tells of another account', async (t: DuaAkun) => t.terapkanAkun({ ...AKUN, id: 'B' })],
  ])('shows and saves nothing of the account before: %s', async (_nama, lanjut) => {
    const t = await bukaDuaAkun();
    expect(t.kataKini()).toEqual(['kata A']);
    t.tabLain('segar B');
    await lanjut(t);
    // Timers of a tab in the background come once a minute.
    await maju(60_000);
    expect([t.ambilKeadaan().me?.id, t.kataKini()]).toEqual(['B', ['kata B']]);
    // The edit made for A is dropped and not carried over to B.
    expect(t.simpananB()).toEqual([]);
    t.sunting();
    await maju(60_000);
    // An edit made after the change is saved once, on top of B's own words.
    expect(t.simpananB().map(({ body }) => body.data.moderasi.words)).toEqual([['kata B', 'baru']]);
    // The service's refresh answers carry no new refresh token, so the one from the other tab has
    // to remain as it was.
    expect(t.penyimpanan.get('sv_refresh')).toBe('"segar B"');
  });

  it('signs out when the other tab has', async () => {
    const t = await bukaDuaAkun();
    t.tabLain('');
    // The closed socket is what makes this page check its sign-in again.
    t.soket().putus(4001);
    await maju(60_000);
    expect([t.ambilKeadaan().auth, t.kataKini()]).toEqual(['out', undefined]);
  });

  it('does not sign out whom the other tab has signed in', async () => {
    const t = await bukaDuaAkun();
    t.tabLain('segar B');
    // This page still shows A, but the stored token is already B's. Clearing it would sign B out
    // in the other tab.
    await t.keluarAkun();
    await maju(60_000);
    expect(t.penyimpanan.get('sv_refresh')).toBe('"segar B"');
  });
});
