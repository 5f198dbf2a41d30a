/*
 * Checks how the gift rows and the summary of an ended live become rankings, teams, number tiles
 * and result texts. The rows are deliberately untidy, with blanks, fractions and wrong types,
 * since the functions take them as the service sends them.
 */
import { expect, it } from 'vitest';
import {
  type BarisGiftSesi,
  type Gifter,
  gifterTeratas,
  giftSering,
  pendukungTeratas,
  skorHostSesi,
  teksAlasanSelesai,
  teksHasilSesi,
  timMvp,
  ubinAngkaLive,
} from './hitung';

/**
 * `repeat_count` is unknown so that a test can pass text or fractions.
 */
const gift = (nickname: string, koin: number, gift_name = 'Rose', repeat_count: unknown = 1, status = 'charged') =>
  ({ nickname, koin, gift_name, repeat_count, status }) satisfies BarisGiftSesi;
const namaKoin = ({ nama, koin }: Gifter) => `${nama} ${koin}`;

it('counts only gifts that were charged, and orders equal viewers', () => {
  // Budi's two rows join after trimming: 5 + 5 coins and 1 + 3 gifts, as 3.8 is rounded down.
  // 'entah' counts as one gift. Wati gave no coins and is no gifter, yet her Rose still counts as
  // one, which makes three.
  const baris = [
    gift('Sari', 10),
    gift('Budi', 5),
    gift(' Budi ', 5, 'Corgi', 3.8),
    gift('Ani', 10, 'Corgi', 'entah'),
    gift('Eko', 99, 'Lion', 1, 'refunded'),
    gift('Wati', 0, 'Rose', 0),
    gift(' ', 50, ' '),
  ];
  expect(gifterTeratas(baris)).toMatchObject([
    { nama: 'Budi', koin: 10, gift: 4 },
    { nama: 'Ani', koin: 10, gift: 1 },
    { nama: 'Sari', koin: 10, gift: 1 },
  ]);
  // Only coins are compared here, and the sort is stable: all three have 10, so the order of first
  // gifts decides and Ani is cut.
  expect(pendukungTeratas(baris, 2).map(namaKoin)).toEqual(['Sari 10', 'Budi 10']);
  expect(giftSering(baris)).toEqual([
    { nama: 'Corgi', jumlah: 4 },
    { nama: 'Rose', jumlah: 3 },
  ]);
});

it('keeps viewers of one name apart, and adds up what came from one viewer', () => {
  // Three ids keep three viewers named Sari apart, while 300 + 100 join under id 'd'. The row of
  // 900 has neither id nor name and is skipped.
  const baris = [
    ...['a', 'b', 'c'].map((id) => ({ ...gift('Sari', 150), id })),
    ...[300, 100].map((koin) => ({ ...gift('Budi', koin, `${koin}`), id: 'd' })),
    // What a huge live says of the gifts of all others.
    { ...gift('', 900), id: '' },
  ];
  const harapan = ['Budi 400', 'Sari 150', 'Sari 150'];
  expect([gifterTeratas(baris).slice(0, 3), pendukungTeratas(baris)].map((isi) => isi.map(namaKoin))).toEqual([
    harapan,
    harapan,
  ]);
  // The id goes before the name, so the key is 'b' and not 'Sari 2'.
  const mvp = [{ maju: { nama: 'Sari 2', id: 'b' } }];
  expect([...timMvp({ game: { mvp } })]).toEqual([['b', 'maju']]);
});

it('knows the team of a viewer who was the best for one team only', () => {
  // Budi was best once for each team and is dropped; the null round is passed over.
  const ronde = [{ maju: { nama: 'Sari ' }, mundur: { nama: 'Budi' } }, { maju: { nama: 'Budi' } }, null];
  expect([...timMvp({ stats: { gifts: 1 }, tanjakan: { mvp: ronde } })]).toEqual([['Sari', 'maju']]);
  expect(timMvp({}).size).toBe(0);
});

it('shows at most four numbers of a live, as far as they exist', () => {
  const ubin = (...isi: Parameters<typeof ubinAngkaLive>) =>
    ubinAngkaLive(...isi).map(({ key, nilai }) => [key, nilai]);
  expect(ubin({}, { interaksi: { komentar: 7 }, rounds: 2 }, 3)).toEqual([
    ['gift', 0],
    ['komentar', 7],
    ['pendukung', 3],
    ['ronde', 2],
  ]);
  // A peak of 0 is still a number and keeps its tile; supporters and rounds fall to the limit of
  // four.
  const interaksi = { like: 1, komentar: 2, penontonPuncak: 0 };
  expect(ubin({ gifts: 5 }, { interaksi, rounds: 2 }, 3).map(([key]) => key)).toEqual([
    'gift',
    'like',
    'komentar',
    'puncak',
  ]);
});

it('tells who won and why the live ended', () => {
  // Negative scores are raised to 0, so 0 and -4 become 0–0, which counts as no score.
  const hasil = (host: unknown, viewers: unknown) => teksHasilSesi({ hostScore: { host, viewers } }, 'tangga');
  expect([hasil(3, 1), hasil('1', 2), hasil(2, 2), hasil(0, -4), teksHasilSesi({}, 'tangga')]).toEqual([
    'Tim NAIK menang 3–1',
    'Tim TURUN menang 1–2',
    'Seri 2–2',
    '',
    '',
  ]);
  const roblox = ['menara', 'lari'].map((game) => teksHasilSesi({ hostScore: { host: 0, viewers: 1 } }, game));
  expect(roblox).toEqual(['Tim TURUN menang 0–1', 'Penonton menang 0–1']);
  expect(skorHostSesi({ hostScore: { host: 3, viewers: 1 } }, '')).toEqual({ angka: '3–1', satuan: 'Kawan menang' });
  expect(['diakhiri_streamer', 'selesai', 'entah', 'hp_terputus', 'akun_diblokir'].map(teksAlasanSelesai)).toEqual([
    '',
    '',
    '',
    'Live berakhir karena HP terputus terlalu lama.',
    'Live berakhir: akun diblokir admin Sorvani.',
  ]);
});
