/*
 * Sends the bridge messages and actions as the service would, and checks what reaches the bus, the
 * core and the members. The cases cover the cleaning of input, free actions, joins across sessions
 * and restores, names with invisible marks, and team lists that arrive in mid-live.
 */
import { expect, test, vi } from 'vitest';
import { siapkan } from '../inti/bantu-uji';
import { buatJembatanPentoldaki } from './jembatan';

/**
 * The core and the bus are real; only `komentar` and `setCara` are replaced by mocks, so that
 * their calls can be read.
 */
function rakit() {
  const lomba = siapkan();
  const game = { ...lomba.inti, komentar: vi.fn(() => true), setCara: vi.fn() };
  return { ...lomba, game, jembatan: buatJembatanPentoldaki({ game, bus: lomba.bus }) };
}

test('an action is cleaned, and only a paid one that the service marks gets a cinematic', () => {
  const { jembatan, bus, S, jalan } = rakit();
  expect(jembatan.aksi({ kind: 'roket' })).toBe(false);
  for (const n of ['3.7', 0, 'x']) jembatan.aksi({ kind: 'pentol', n, by: 'A', koin: '50' });
  // The three presents merge into one entry: '3.7' counts as 3, and 0 and 'x' as 1 each. The coins
  // arrive as a number.
  expect(bus.drain()).toMatchObject([{ kind: 'pentol', n: 5, koin: 50 }]);
  const turbo = { kind: 'turbo', n: 5, by: 'A', koin: 99, besar: 99 };
  // The claim of `besar` is the same in both sends; only the mark in `ev` differs. The paid one
  // ends with 5 times 99, which is 495 coins.
  jembatan.aksi({ ...turbo, ev: 'gratis-maju-like' });
  jalan(0.1);
  expect(S.fase).toBe('main');
  jembatan.aksi({ ...turbo, ev: 'tangga' });
  jalan(0.1);
  expect(S.sinema).toMatchObject({ by: 'A', n: 5, koin: 495 });
});

test('a free action books its viewer by the likes it stands for, and pushes once', () => {
  const { jembatan, S, jalan, ambil } = rakit();
  // The 0 comes after the 7 and must not replace it, so two units below stand for 14 likes.
  for (const likeTiap of [7, 0]) jembatan.pesan({ t: 'tn_tim', cara: { likeTiap } });
  jembatan.aksi({ kind: 'pantulMaju', n: 2, by: 'A', ev: 'gratis-maju-like' });
  // Without a name there is nobody to book a like for, yet the unit still pushes: 2 and 1 make the
  // 3 in `gift`.
  jembatan.aksi({ kind: 'pantulMaju', n: 1, ev: 'gratis-maju-like' });
  jalan(0.1);
  expect(ambil('like')).toMatchObject([{ nama: 'A', n: 14 }]);
  expect(S.akun).toMatchObject({ gift: 3, gratis: 0 });
});

test('a join is booked once a session, also across a restore, and a change of sides each time', () => {
  const gabung = { t: 'tn_tim', baru: { id: 5, nama: 'A', tim: 'maju' } };
  const lama = rakit();
  lama.jembatan.pesan(gabung, 's1');
  const { jembatan, S } = rakit();
  // Only the bridge's memory is carried over, not the members. That is why the second game still
  // counts 0 after the repeated join: the bridge knows it already.
  jembatan.pulih(lama.jembatan.keadaan());
  jembatan.pesan(gabung, 's1');
  expect([lama.S.jumlah.maju, S.jumlah.maju]).toEqual([1, 0]);
  jembatan.pesan(gabung, 's2');
  expect(S.jumlah.maju).toBe(1);
  // The same session again, but the other team, so it is booked and moves the member instead of
  // adding one.
  jembatan.pesan({ ...gabung, baru: { ...gabung.baru, tim: 'mundur' } }, 's2');
  expect(S.jumlah).toEqual({ maju: 0, mundur: 1 });
});

test('a name with direction marks is one member by join, comment and gift', () => {
  const { jembatan, game, S, jalan } = rakit();
  // An override mark in front and a right-to-left mark behind, both invisible. If one path kept
  // them, the team would have two members.
  const nama = '\u202eOyen\u200f';
  jembatan.pesan({ t: 'tn_tim', baru: { id: 'u', nama, tim: 'mundur' } });
  jembatan.pesan({ t: 'pd_komentar', tim: 'mundur', by: nama, teks: 'oyen' });
  // A comment by someone without a team isn't passed on, hence the single call below.
  jembatan.pesan({ t: 'pd_komentar', by: 'Tanpa tim', teks: 'oyen' });
  jembatan.aksi({ kind: 'meong', n: 1, by: nama });
  jalan(0.1);
  expect(Object.keys(S.anggota.mundur)).toEqual(['Oyen']);
  expect(game.komentar.mock.calls).toEqual([[{ tim: 'mundur', nama: 'Oyen', av: '', teks: 'oyen' }]]);
});

test('a window that opens in mid-live knows both teams, however many they are, and welcomes nobody again', () => {
  const { jembatan, inti, S, jalan, ambil } = rakit();
  const orang = (nama: string) => ({ id: nama, nama, av: `https://contoh.id/${nama}` });
  // `n` is the whole team's size, while `akhir` names just its latest members, newest first.
  const tim = { maju: { n: 829, akhir: [orang('B'), orang('A')] }, mundur: { n: 671, akhir: [orang('C')] } };
  jembatan.pesan({ t: 'tn_tim', ...tim }, 's1');
  // An older member, whom the list had no room for, is not one more.
  jembatan.aksi({ kind: 'pentol', n: 1, by: 'Lama' });
  jalan(0.1);
  expect(ambil('gabung')).toMatchObject([{ nama: 'Lama' }]);
  // The giver leads, then the listed ones in the order they joined. The total stays 829, not 830.
  expect(inti.barisan('maju', 3)).toMatchObject({
    daftar: [{ nama: 'Lama' }, { nama: 'A' }, { nama: 'B' }],
    total: 829,
  });
  const baru = { ...orang('C'), tim: 'maju' };
  jembatan.pesan({ t: 'tn_tim', baru, maju: { n: 830, akhir: [baru] }, mundur: { n: 670, akhir: [] } }, 's1');
  expect(ambil('gabung')).toMatchObject([{ nama: 'C', pindah: true }]);
  // The status gives the service's totals, whereas `S.jumlah` counts the members known here: Lama,
  // A, B and now C.
  expect(inti.status()).toMatchObject({ pembeli: 830, oyen: 670 });
  expect(S.jumlah).toEqual({ maju: 4, mundur: 0 });
});
