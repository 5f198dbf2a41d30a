/*
 * Feeds hand-made accounts, live sessions and store states to the account summary and the
 * connection list, and compares the Indonesian texts that come back. The store itself is not
 * touched, since the functions take the state as an argument. The connection rows are tested from
 * the single status functions up to the whole list, where a lost service connection changes the
 * result.
 */
import { describe, expect, it } from 'vitest';
import type { AkunSaya, KeadaanAplikasi, SesiLive } from '../../inti/toko/keadaan';
import { keadaanAwal } from '../../inti/toko/keadaan-awal';
import { daftarSambungan, ringkasAkun, statusRoblox, statusTiktok, teksGalatTiktok } from './ringkasan-akun';

const keadaan = (isi: Partial<KeadaanAplikasi> = {}): KeadaanAplikasi => ({
  ...keadaanAwal(),
  net: { ws: 'on', ping: 0, error: '', fitur: [] },
  ...isi,
});

// Null leaves the name empty, so "Streamer" steps in; an address gives the part before the "@".
// The last name has no letters to take initials from and ends up with "SV".
it.each([
  [null, 'Streamer', 'ST'],
  [{ account: { display_name: 'Sari Ceria', email: 'x@y.id' } }, 'Sari Ceria', 'SC'],
  [{ email: 'budi@mail.id' }, 'budi', 'BU'],
  [{ display_name: '✨★' }, '✨★', 'SV'],
])('names the account %#', (me, name, initials) => {
  expect(ringkasAkun({ me })).toMatchObject({ name, initials, channels: [], channelBatas: { sisa: 5 } });
});

// Matching ignores case and word separators in raw reader messages: "Rate-limited" is caught
// through its hyphen. "xyz" fits no pattern and gets the general text.
it.each([
  ['', ''],
  ['diam', 'Siaran TikTok diam, menyambung ulang…'],
  ['Error: user_not_found', 'Live TikTok belum ditemukan. Pastikan Anda sudah mulai live di TikTok.'],
  ['Failed to retrieve Room ID', 'Live TikTok belum ditemukan. Pastikan Anda sudah mulai live di TikTok.'],
  ['Rate-limited', 'TikTok sedang membatasi sambungan. Mencoba lagi sebentar lagi…'],
  ['socket closed', 'Sambungan ke live TikTok terputus. Menyambung ulang…'],
  ['ETIMEDOUT', 'Internet ke TikTok tersendat. Mencoba lagi…'],
  ['xyz', 'Belum tersambung ke live TikTok. Mencoba lagi…'],
])('explains the TikTok error "%s"', (galat, teks) => expect(teksGalatTiktok(galat)).toBe(teks));

describe('connections', () => {
  const budi: AkunSaya = { tiktok: { handle: 'budi' }, roblox: { name: 'BudiBlox' } };
  const sesi = (links: SesiLive['links'] = {}): SesiLive => ({ id: 's', links });
  const mati = 'dimatikan dari aplikasi';

  // The error in mati counts as no error, so the note falls back to waiting for the live. With a
  // cloud error beside it, that one is explained instead.
  it.each([
    [{ tiktok: {} }, null, 'Belum ada channel', 'Tulis username channel TikTok-mu'],
    [budi, null, 'Channel siap', '@budi · tersambung sendiri saat live'],
    [budi, sesi({ local: { connected: true } }), 'Terhubung', '@budi · gift dan komentar live terbaca'],
    [budi, sesi({ local: { error: mati } }), 'Menyambung…', '@budi · menunggu live TikTok dimulai'],
    [
      budi,
      sesi({ local: { error: mati }, cloud: { error: 'diam' } }),
      'Menyambung…',
      '@budi · Siaran TikTok diam, menyambung ulang…',
    ],
  ] satisfies [AkunSaya, SesiLive | null, string, string][])('TikTok %#', (me, session, state, note) => {
    expect(statusTiktok({ me, session })).toMatchObject({ state, note });
  });

  it.each([
    [budi, null, true, 'Tertaut'],
    [{}, null, false, 'Belum terhubung'],
    [{}, sesi({ roblox: { connected: true } }), true, 'Terhubung'],
    [budi, sesi(), false, 'Menunggu server'],
  ] satisfies [AkunSaya, SesiLive | null, boolean, string][])('Roblox %#', (me, session, ok, state) => {
    expect(statusRoblox({ me, session })).toMatchObject({ ok, state });
  });

  // Turns the list into one "state|note" text per key, so that a row left out of the list reads as
  // undefined.
  const baris = (isi: Partial<KeadaanAplikasi>) =>
    Object.fromEntries(daftarSambungan(keadaan(isi)).map(({ key, state, note }) => [key, `${state}|${note}`]));
  const donasi = (links: object, local: unknown = null) => ({
    donasi: { local, links, batas: null, potonganJam: null } as KeadaanAplikasi['donasi'],
  });

  // An account with a local donation source and no active platform has no row at all. A platform
  // without a display name, here kofi, is shown by its key.
  it.each([
    [{}, 'Memeriksa…|'],
    [donasi({}), 'Belum ada donasi|Tempel URL webhook di Saweria / Trakteer / SociaBuzz.'],
    [donasi({}, { port: 1 }), undefined],
    [
      donasi({ saweria: { status: 'aktif' }, trakteer: {}, kofi: { status: 'aktif' } }),
      '2 aktif|Saweria, kofi sudah mengirim donasi',
    ],
  ])('donations %#', (isi, harap) => expect(baris(isi).donasi).toBe(harap));

  // 2 and 1 are added up over the platforms, and the warning wins over the active saweria.
  it('counts the donations that were held back', () => {
    const isi = baris(donasi({ saweria: { status: 'aktif', redam: 2 }, trakteer: { redam: 1 } }));
    expect(isi.donasi).toMatch(/^3 diredam\|/);
  });

  // "connecting" already counts as out of reach: the two overlays known to the store are
  // overruled, while the phone row keeps its own text.
  it('knows only this device while the service is out of reach', () => {
    const isi = baris({ overlays: 2, net: { ws: 'connecting', ping: 0, error: '', fitur: [] } });
    expect(isi).toMatchObject({ obs: 'Offline|Tidak tersambung ke server Sorvani', hp: 'Memeriksa…|' });
    expect(baris({ overlays: 2 }).obs).toBe('Terbuka|2 overlay tersambung');
  });
});
