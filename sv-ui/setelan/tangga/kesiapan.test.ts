/*
 * Checks the readiness list of tangga: what is required without settings, and which advice each
 * change to the default document brings. Each case alters a document in place and names the advice
 * it expects by key and part of its note.
 */
import { expect, test } from 'vitest';
import { type SetelanTangga, setelanTanggaBawaan } from '../../../sv-game/shared/tangga';
import { kesiapanTangga } from './kesiapan';

const TERTUTUP = { jendelaGame: null, jendelaServer: null };

test('without settings only the window and the settings are asked for', () => {
  expect(kesiapanTangga(null, TERTUTUP)).toMatchObject([
    { key: 'jendela', ok: false, level: 'wajib', action: { to: '#/game/tangga/jendela' } },
    { key: 'setelan', ok: false, level: 'wajib' },
  ]);
});

/**
 * Keeps the rows whose action starts with naik and turns off the rest, which leaves team mundur
 * without a gift.
 */
function matikanTurun({ events }: SetelanTangga) {
  for (const e of events) e.on = e.aksi.kind.startsWith('naik');
}

test.each<[string, (d: SetelanTangga) => unknown, Record<string, string>]>([
  ['the defaults', () => {}, {}],
  ['a column whose rows are all off', matikanTurun, { 'kolom-mundur': 'Belum ada gift di kolom Tim TURUN.' }],
  [
    'melayang, which counts the board and not the rows',
    (d) => {
      // The rows are off here as well, yet no advice for mundur is expected, which proves that
      // melayang ignores them. Emptying each tier of the maju board is what triggers the one note.
      matikanTurun(d);
      d.aturan.versi = 'melayang';
      d.papan.gift.maju = d.papan.gift.maju.map(() => []);
    },
    { 'kolom-maju': 'Belum ada gift di papan Tim NAIK.' },
  ],
  [
    'equal join words',
    ({ join }) => Object.assign(join, { kataMundur: 'naik' }),
    { gabung: '"naik" = Tim TURUN. Kata kedua tim sama' },
  ],
  ['comments off', ({ join }) => Object.assign(join, { komentar: false }), { gabung: 'Komentar gabung tim mati' }],
  ['a host who walks by himself', ({ aturan }) => Object.assign(aturan, { bantuJalan: true }), { host: 'Bantu jalan' }],
])('advice for %s', (_, ubah, saran) => {
  const d = setelanTanggaBawaan();
  ubah(d);
  // Skips the window item, which is not ok in any case because the window counts as closed.
  const [, ...items] = kesiapanTangga(d, TERTUTUP);
  // Matching arrays compares their length too, so unexpected advice fails the test, and an empty
  // record means no advice at all.
  expect(items.filter(({ ok }) => !ok)).toMatchObject(
    Object.entries(saran).map(([key, teks]) => ({ key, level: 'saran', note: expect.stringContaining(teks) })),
  );
});
