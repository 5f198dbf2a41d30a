/*
 * Tests the history of past lives, the duration texts, the donation settings and the delayed
 * saving of the royale profile against answers set in the test. Each test calls buka, which opens
 * the test world, stores a token, imports the modules and hands everything back as one object. A
 * test puts answers into jawaban under a key of method and path, calls a function, then compares
 * the requests in permintaan or apa() and the state from ambilKeadaan().
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { BarisSesi } from '../../inti/toko/keadaan';

beforeEach(() => {
  // The fixed clock gives the live row below its 60 seconds (09:59 to 10:00) and lets the save
  // delay be stepped by hand.
  vi.useFakeTimers({ now: Date.parse('2026-08-17T10:00:00Z') });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const ROYALE = '/v1/games/royale/settings';

async function buka() {
  const dunia = bukaDuniaKontrol();
  (await import('../../inti/api/token')).simpanToken({ access: 'a' });
  const toko = await import('../../inti/toko');
  const pesan = () => toko.ambilKeadaan().toasts.map(({ text }) => text);
  return { ...dunia, ...toko, ...(await import('./riwayat')), pesan };
}

describe('past lives', () => {
  const baris = (isi: Partial<BarisSesi>): BarisSesi => ({ id: 's', status: 'ended', ...isi });

  it('are kept as a whole, and picked by game', async () => {
    const { ambilKeadaan, apa, jawaban, muatDaftarSesi } = await buka();
    const rows = [
      baris({ game_code: 'tanjakan', game_id: 'tanjakan' }),
      baris({ game_code: 'luar', title: 'Mobile Legends' }),
      baris({ game_code: 'royale' }),
    ];
    // Both addresses answer with the same three rows, so the choice by game has to happen in
    // muatDaftarSesi. The row for ml has no game_id and is matched through its title.
    Object.assign(jawaban, { 'GET /v1/sessions': { rows }, 'GET /v1/sessions?game=ml': { rows } });
    expect(await muatDaftarSesi()).toHaveLength(3);
    expect(await muatDaftarSesi('ml')).toEqual([rows[1]]);
    // The second load was for one game and must not replace the full list with its single row.
    expect(ambilKeadaan().sessionRows).toEqual(rows);
    expect(apa()).toHaveLength(2);
  });

  it('know their game, also one that was deleted since', async () => {
    const { cariGameSesi } = await buka();
    const cari = (isi: Partial<BarisSesi>) => {
      const { id, name, short } = cariGameSesi(baris(isi));
      return [id, name, short];
    };
    expect(cari({ game_code: 'tanjakan' })[0]).toBe('tanjakan');
    expect(cari({ game_code: 'luar', game_id: 'ml' })[0]).toBe('ml');
    // A title that belongs to no known game becomes part of the id, trimmed, so deleted games stay
    // apart from each other. Without a title the code itself has to do.
    expect(cari({ game_code: 'luar', title: ' Adu Layang ' })).toEqual(['luar:Adu Layang', 'Adu Layang', 'AL']);
    expect(cari({ game_code: 'luar' })).toEqual(['luar', 'Game luar', 'GL']);
    expect(cari({})[0]).toBe('royale');
  });

  // A readable summary wins for an ended row. A broken one falls back to the times, 30 minutes or
  // 1800 s, while the live row counts up to the clock despite its durationS of 5. Without a usable
  // start and end the result is 0.
  it.each([
    ['its summary', { summary: '{"durationS":90}' }, 90],
    ['its times', { started_at: '2026-08-17T09:00:00Z', ended_at: '2026-08-17T09:30:00Z', summary: '{' }, 1800],
    ['until now', { status: 'live', started_at: '2026-08-17T09:59:00Z', summary: { durationS: 5 } }, 60],
    ['nothing that can be read', { started_at: 'kemarin' }, 0],
    ['an end that is missing', { started_at: 5, ended_at: null }, 0],
  ])('took as long as %s says', async (_nama, isi, detik) => {
    expect((await buka()).hitungDurasiSesi(baris(isi))).toBe(detik);
  });
});

it('writes durations and addresses', async () => {
  const { frasaAlasanAkhir, teksDurasi, teksDurasiSingkat, teksJam, urlRiwayat, urlStatistik } = await buka();
  // 59.6 rounds up to a full minute, and seconds appear only when some are left over: 125 is 2 ×
  // 60 + 5.
  expect([59.6, 120, 125].map(teksDurasi)).toEqual(['1 menit', '2 menit', '2 m 5 dtk']);
  // Negative input is held at 0. From an hour on, the seconds are dropped and the minutes padded:
  // 3725 s is 1 h 2 min 5 s.
  expect([-3, 300, 3725].map(teksDurasiSingkat)).toEqual(['0 dtk', '5 m', '1 j 02 m']);
  // Here the fraction is cut off, not rounded, and hours run on past a day: 360,000 / 3600 is 100.
  expect([3725.9, 360_000, Number.NaN].map(teksJam)).toEqual(['01:02:05', '100:00:00', '00:00:00']);
  // An id that fails the pattern drops the filter and leaves the address of the whole list.
  expect([urlRiwayat(' ml '), urlRiwayat('A/B')]).toEqual(['/v1/sessions?game=ml', '/v1/sessions']);
  expect([urlStatistik(0, 'tanjakan'), urlStatistik(30, 'Tanjakan')]).toEqual([
    '/v1/stats?days=7&game=tanjakan',
    '/v1/stats?days=30',
  ]);
  // A reason such as toString must not find a member that plain objects inherit.
  expect([frasaAlasanAkhir('tiktok_selesai'), frasaAlasanAkhir('toString')]).toEqual(['live TikTok sudah selesai', '']);
});

it('reads the account anew after a change of its channels', async () => {
  const { apa, ambilKeadaan, pilihChannelTiktok, tambahChannelTiktok, permintaan } = await buka();
  await tambahChannelTiktok('sari', { skip: true });
  // Adding a channel with skip leaves dataVersion at 0; the pick below raises it and loads the
  // account again.
  expect([permintaan[0].body, ambilKeadaan().dataVersion]).toEqual([{ handle: 'sari', skip: true }, 0]);
  await pilihChannelTiktok('c1');
  expect(apa().slice(1)).toEqual(['POST /v1/links/tiktok/pilih', 'GET /v1/me']);
  expect(ambilKeadaan().dataVersion).toBe(1);
});

it('keeps the donation settings that it has when the service fails', async () => {
  const { ambilKeadaan, jawaban, muatDonasi } = await buka();
  jawaban['GET /v1/donations'] = {
    local: null,
    links: { saweria: { status: 'aktif' } },
    potonganJamTanpaVerifikasi: 3,
  };
  await muatDonasi();
  const donasi = { local: null, links: { saweria: { status: 'aktif' } }, batas: null, potonganJam: 3 };
  expect(ambilKeadaan().donasi).toEqual(donasi);
  // An array answer stands for status and body. The failed load gives null and leaves the stored
  // settings alone.
  jawaban['GET /v1/donations'] = [400, {}];
  expect([await muatDonasi(), ambilKeadaan().donasi]).toEqual([null, donasi]);
});

describe('the royale profile', () => {
  const profil = { roblox: { royale: { maxAlive: 60 } }, view: { a: 1 }, lain: 1 };

  it('is saved once for a burst of edits', async () => {
    const { ambilKeadaan, jawaban, muatSetelanRoyale, permintaan, ubahSetelanRoyale } = await buka();
    Object.assign(jawaban, { [`GET ${ROYALE}`]: { profile: profil }, [`PUT ${ROYALE}`]: { profile: { lain: 2 } } });
    await muatSetelanRoyale();
    // The edits are 300 ms apart and each restarts the 400 ms wait, so after 600 ms only the GET
    // has gone out. Another 100 ms brings the single PUT, with the last value, 40.
    for (const maxAlive of [50, 40]) {
      ubahSetelanRoyale((setelan) => {
        setelan.maxAlive = maxAlive;
      });
      await vi.advanceTimersByTimeAsync(300);
    }
    // The loaded object still says 60: edits work on a copy, never on the profile that came in.
    expect([permintaan.length, profil.roblox.royale.maxAlive, ambilKeadaan().royaleSave]).toEqual([1, 60, 'menyimpan']);
    await vi.advanceTimersByTimeAsync(100);
    // The patch carries roblox and view but leaves out lain. Afterwards the profile in the
    // service's answer takes the place of the edited one.
    expect(permintaan[1].body).toEqual({ patch: { roblox: { royale: { maxAlive: 40 } }, view: { a: 1 } } });
    expect(ambilKeadaan()).toMatchObject({ royale: { lain: 2 }, royaleSave: 'tersimpan' });
  });

  it('stays as edited when that fails, and is nobody’s after the sign-out', async () => {
    const { ambilKeadaan, jawaban, permintaan, pesan, ubahKeadaan, ubahProfilRoyale } = await buka();
    jawaban[`PUT ${ROYALE}`] = [400, { pesan: 'Penuh.' }];
    const ubah = () =>
      ubahProfilRoyale((isi) => {
        isi.view = { a: 2 };
      });
    // No profile is loaded yet, so this edit has nothing to change; only the one after it leads to
    // a request.
    ubah();
    ubahKeadaan({ royale: profil });
    ubah();
    await vi.advanceTimersByTimeAsync(400);
    expect(ambilKeadaan()).toMatchObject({ royale: { view: { a: 2 } }, royaleSave: 'gagal' });
    expect(pesan()).toEqual(['Pengaturan belum tersimpan: Penuh.']);

    // Signing out within the 400 ms wait must drop the waiting save, so the count of requests
    // stays at one.
    ubah();
    (await import('../akun/masuk')).keluarLokal();
    await vi.advanceTimersByTimeAsync(400);
    expect([permintaan.length, ambilKeadaan().royale]).toEqual([1, null]);
  });
});
