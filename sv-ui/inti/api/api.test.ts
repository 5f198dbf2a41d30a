/*
 * Checks calls of the service from panggilApi down to the requests that leave, with a faked clock
 * and answers from a table keyed by method and path. An entry is a body, a status with a body,
 * null for a dead network, or a function that makes the answer. Each test opens that world first
 * and imports the modules afterwards, because permintaan.ts works out the API's address while it
 * loads. Retry waits pass by running the fake timers, so elapsed time can be compared exactly.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const REFRESH = 'POST /v1/auth/refresh';
/**
 * The stored value is JSON text, so the quotes around r1 belong to it.
 */
const masuk = () => new Map([['sv_refresh', '"r1"']]);

/** The error that a call ends with, after all its waits. */
async function gagal(janji: Promise<unknown>) {
  // Both handlers are attached before the timers run, so a rejection during the waits is not left
  // unhandled. A call that succeeds gives undefined, which fails the match in the test.
  const galat = janji.then(
    () => undefined,
    (isi) => isi,
  );
  await vi.runAllTimersAsync();
  return galat;
}

describe('a request', () => {
  // A blank text counts as none: two spaces give way to the text of the code, while " Salah! " is
  // shown trimmed. A code without a text of its own is still kept as the code.
  it.each([
    [
      'text that is no JSON',
      [400, '<html>'],
      'kesalahan_server',
      400,
      'Server sedang bermasalah. Coba lagi sebentar lagi.',
    ],
    [
      'a code',
      [400, { error: 'kode_salah', pesan: '  ' }],
      'kode_salah',
      400,
      'Kode masuk salah. Cek lagi 6 angkanya.',
    ],
    ['a code with its own words', [400, { error: 'kode_salah', pesan: ' Salah! ' }], 'kode_salah', 400, 'Salah!'],
    [
      'the name of an inherited property',
      [400, { error: 'constructor' }],
      'constructor',
      400,
      'Ada kendala di server. Coba lagi sebentar lagi.',
    ],
    ['no network', null, 'jaringan', 0, 'Server Sorvani tidak bisa dihubungi. Periksa internet Anda.'],
  ])('fails with the service’s code and a text to show: %s', async (_nama, jawaban, code, status, message) => {
    bukaDuniaKontrol({ 'POST /v1/x': jawaban });
    const { panggilApi, pesanGalat } = await import('./index');
    const galat = await gagal(panggilApi('/v1/x', { method: 'POST', auth: false }));
    expect(galat).toMatchObject({ code, status, message });
    expect(pesanGalat(galat)).toBe(message);
  });

  // A GET may be repeated after silence or a 504. A PUT may have taken effect already, so it is
  // repeated only when the service answers 503 with server_pindah; the same status with another
  // code ends it at once.
  it.each([
    ['GET', null, 6],
    ['GET', [504, {}], 6],
    ['GET', [500, {}], 1],
    ['PUT', null, 1],
    ['PUT', [503, { error: 'server_pindah' }], 6],
    ['PUT', [503, { error: 'lain' }], 1],
  ])('%s answered with %j is tried %i times', async (method, jawaban, kali) => {
    const { permintaan } = bukaDuniaKontrol({ [`${method} /v1/x`]: jawaban });
    const { panggilApi } = await import('./index');
    const mulai = Date.now();
    await gagal(panggilApi('/v1/x', { method, auth: false }));
    expect(permintaan).toHaveLength(kali);
    // Six tries have five waits between them: 400 + 800 + 1200 + 2000 + 3000 = 7400 ms. A single
    // try waits for nothing.
    expect(Date.now() - mulai).toBe(kali > 1 ? 7400 : 0);
  });

  it('takes an unreadable success for an empty answer', async () => {
    bukaDuniaKontrol({ 'GET /v1/x': [200, ''] });
    const { panggilApi } = await import('./index');
    expect(await panggilApi('/v1/x', { auth: false })).toEqual({});
  });

  // The status has arrived here, but reading the body fails, and that counts as no answer at all.
  // PUT keeps it to one try.
  it('takes an answer that breaks off for none', async () => {
    bukaDuniaKontrol();
    const putus = new ReadableStream({ start: (isi) => isi.error(new Error('reset')) });
    vi.stubGlobal('fetch', async () => new Response(putus));
    const { panggilApi } = await import('./index');
    expect(await gagal(panggilApi('/v1/x', { method: 'PUT', auth: false }))).toMatchObject({ code: 'jaringan' });
  });

  it('sends the device fingerprint where it belongs, and goes on without it when it blocks the way', async () => {
    const sidik = 'AB'.repeat(32);
    // Plays a service that cannot be reached while the fingerprint header is present, as with a
    // refused preflight.
    const { permintaan } = bukaDuniaKontrol({
      'POST /v1/sessions': ({ headers }: { headers: Record<string, string> }) =>
        headers['x-sv-perangkat'] ? null : {},
    });
    const { panggilApi, pasangSumberSidik } = await import('./index');
    // The spaces and capitals check that the source's text is trimmed and lowercased before it
    // must match 64 hex digits.
    pasangSumberSidik(() => ` ${sidik} `);
    const kirim = (jalur: string) => panggilApi(jalur, { method: 'POST', auth: false });
    await kirim('/v1/lain');
    await kirim('/v1/sessions');
    await kirim('/v1/sessions');
    const kosong = undefined;
    // Four requests come from three calls. The first path takes no fingerprint; the second call
    // sends it, gets nothing and repeats without it; that success switches the header off for the
    // third call.
    expect(permintaan.map(({ headers }) => headers['x-sv-perangkat'])).toEqual([
      kosong,
      sidik.toLowerCase(),
      kosong,
      kosong,
    ]);
  });
});

describe('the sign-in', () => {
  it('renews an expired token once for all calls that need it', async () => {
    let ke = 0;
    const { apa, permintaan, penyimpanan } = bukaDuniaKontrol(
      { [REFRESH]: () => ({ access: `a${++ke}`, accessExpiresIn: 900, refresh: `r${ke + 1}` }) },
      masuk(),
    );
    const { panggilApi } = await import('./index');
    // All ten calls start without an access token, so each needs the renewal, and they must share
    // one: a second would send a refresh token that the first has already replaced.
    await Promise.all(Array.from({ length: 10 }, () => panggilApi('/v1/x')));
    expect(apa().filter((isi) => isi === REFRESH)).toHaveLength(1);
    expect(permintaan.at(-1)?.headers.authorization).toBe('Bearer a1');
    expect(penyimpanan.get('sv_refresh')).toBe('"r2"');

    // After 841 of its 900 seconds the token has 59 left, and it is already replaced rather than
    // used to the end.
    vi.setSystemTime(Date.now() + 841_000);
    await panggilApi('/v1/x');
    expect(permintaan.at(-1)?.headers.authorization).toBe('Bearer a2');
  });

  it('lasts as long as the page when the browser stores nothing', async () => {
    const { permintaan } = bukaDuniaKontrol(
      { [REFRESH]: ({ body }: { body: { refresh: string } }) => ({ access: 'a', refresh: `${body.refresh}+` }) },
      masuk(),
    );
    const penuh = () => {
      throw new Error('full');
    };
    // Only writing fails; r1 can still be read from the storage at the start.
    vi.stubGlobal('localStorage', { ...localStorage, setItem: penuh });
    const { panggilApi } = await import('./index');
    for (let i = 0; i < 3; i++) {
      await panggilApi('/v1/x');
      vi.setSystemTime(Date.now() + 900_000);
    }
    // Each renewal must send the token that the previous one returned, though it could not be
    // stored. The 900 seconds added in each round make the access token expire.
    const dipakai = permintaan.filter(({ apa }) => apa === REFRESH).map(({ body }) => body.refresh);
    expect(dipakai).toEqual(['r1', 'r1+', 'r1++']);
  });

  it('repeats a refused call once with a new token', async () => {
    let ke = 0;
    const { apa } = bukaDuniaKontrol(
      { [REFRESH]: () => ({ access: `a${++ke}` }), 'PUT /v1/x': [401, { error: 'perlu_masuk' }] },
      masuk(),
    );
    const { panggilApi } = await import('./index');
    expect(await gagal(panggilApi('/v1/x', { method: 'PUT' }))).toMatchObject({ status: 401 });
    // The first renewal happens because no access token is held yet, the second because of the
    // 401. The second 401 goes to the caller, so a service that keeps refusing causes no loop.
    expect(apa()).toEqual([REFRESH, 'PUT /v1/x', REFRESH, 'PUT /v1/x']);
  });

  it('ends when the service refuses to renew it, unless a live runs', async () => {
    const { penyimpanan, permintaan, jawaban } = bukaDuniaKontrol(
      { [REFRESH]: [403, { error: 'perlu_masuk' }] },
      masuk(),
    );
    const { panggilApi } = await import('./index');
    const { pasangKaitKeluarPaksa, pasangKaitLive } = await import('./token');
    const keluar = vi.fn();
    const masukLagi = vi.fn();
    // Read through the hook at the moment of refusal, so the test can end the live by changing
    // this variable.
    let live = true;
    pasangKaitKeluarPaksa(keluar);
    pasangKaitLive(() => live, masukLagi);

    const mulai = Date.now();
    await gagal(panggilApi('/v1/x'));
    // All four are renewals: without an access token the call itself is never sent. The waits
    // between them add up to 17 seconds.
    expect(permintaan).toHaveLength(4);
    expect(Date.now() - mulai).toBe(17_000);
    expect(masukLagi.mock.calls).toEqual([[true]]);
    // Once the streamer knows, calls fail at once.
    await gagal(panggilApi('/v1/x'));
    expect(permintaan).toHaveLength(5);
    // The refresh token survives the refusals while the live runs, which lets the renewal below
    // succeed.
    expect(penyimpanan.get('sv_refresh')).toBe('"r1"');

    jawaban[REFRESH] = { access: 'a' };
    await panggilApi('/v1/x');
    expect(masukLagi).toHaveBeenLastCalledWith(false);
    expect(keluar).not.toHaveBeenCalled();

    // With the live over, the same refusal signs the account out: the hook runs once, the stored
    // token is emptied, and the next call fails without a request.
    live = false;
    jawaban[REFRESH] = [403, {}];
    vi.setSystemTime(Date.now() + 900_000);
    await gagal(panggilApi('/v1/x'));
    expect(keluar).toHaveBeenCalledTimes(1);
    expect(penyimpanan.get('sv_refresh')).toBe('""');
    const sebelum = permintaan.length;
    expect(await gagal(panggilApi('/v1/x'))).toMatchObject({ code: 'perlu_masuk_lagi', status: 401 });
    expect(permintaan).toHaveLength(sebelum);
  });

  it('is not brought back by a renewal that was under way at sign-out', async () => {
    let jawab = (_isi: unknown) => {};
    // Each request puts its own resolver into jawab, so calling jawab answers the request that was
    // sent last.
    const tunggu = () => new Promise((selesai) => (jawab = selesai));
    const { penyimpanan } = bukaDuniaKontrol({ [REFRESH]: tunggu, 'GET /v1/x': tunggu }, masuk());
    const { panggilApi } = await import('./index');
    const { adaMasukTersimpan, hapusToken, simpanToken } = await import('./token');

    const lama = gagal(panggilApi('/v1/x'));
    // Lets the renewal go out, so that jawab belongs to it before the sign-out.
    await vi.advanceTimersByTimeAsync(0);
    hapusToken();
    jawab({ access: 'a', refresh: 'r2' });
    expect(await lama).toMatchObject({ code: 'perlu_masuk_lagi' });
    expect(adaMasukTersimpan()).toBe(false);

    // An answer for the old account reaches nobody, not even after the next sign-in.
    simpanToken({ access: 'lama', refresh: 'r3' });
    const telat = gagal(panggilApi('/v1/x'));
    await vi.advanceTimersByTimeAsync(0);
    hapusToken();
    simpanToken({ access: 'baru', refresh: 'r4' });
    jawab({ rahasia: 1 });
    // This code comes from the account check in panggilApi after the answer arrives. Being signed
    // in again does not help, since the call began under the earlier account.
    expect(await telat).toMatchObject({ code: 'perlu_masuk' });
    expect(penyimpanan.get('sv_refresh')).toBe('"r4"');
  });

  // With a token keeper installed, renewal goes through its segarkan, and the first request to
  // leave is the call itself.
  it('lives in the phone host on the phone', async () => {
    const { permintaan } = bukaDuniaKontrol();
    const { panggilApi } = await import('./index');
    const { adaMasukTersimpan, pasangPenyimpanToken } = await import('./token');
    const segarkan = vi.fn().mockResolvedValue({ access: 'hp', accessExpiresIn: 900 });
    const bersihkan = vi.fn();
    pasangPenyimpanToken({ adaMasuk: () => true, simpan() {}, segarkan, bersihkan });
    expect(adaMasukTersimpan()).toBe(true);
    await panggilApi('/v1/x');
    expect(permintaan[0]?.headers.authorization).toBe('Bearer hp');

    vi.setSystemTime(Date.now() + 900_000);
    // A renewal that timed out says nothing about the sign-in, so it is reported as a network
    // failure with status 0. The refusal belum_masuk below becomes a 401.
    segarkan.mockRejectedValueOnce(Object.assign(new Error('x'), { kode: 'waktu_habis' }));
    expect(await gagal(panggilApi('/v1/x'))).toMatchObject({ code: 'jaringan', status: 0 });
    segarkan.mockRejectedValueOnce(Object.assign(new Error('x'), { kode: 'belum_masuk' }));
    expect(await gagal(panggilApi('/v1/x'))).toMatchObject({ code: 'belum_masuk', status: 401 });
    expect(bersihkan).toHaveBeenCalledTimes(1);
  });
});

// Path, query and hash are kept while scheme, host and port come from the API, so port 5206
// disappears. Other hosts and text that is no URL come back unchanged.
it.each([
  ['http://localhost:5206/o?t=1#x', 'https://api.test/o?t=1#x'],
  ['http://[::1]/o', 'https://api.test/o'],
  ['https://lain.test/o', 'https://lain.test/o'],
  ['bukan url', 'bukan url'],
])('reads a loopback address as the service’s: %s', async (url, hasil) => {
  bukaDuniaKontrol();
  const { betulkanUrlLokal } = await import('./index');
  expect(betulkanUrlLokal(url)).toBe(hasil);
});
