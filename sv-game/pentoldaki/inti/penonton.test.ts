/*
 * Follows single viewers through the core: how their gifts are split and summed up, how far their
 * free actions push, and who is ranked and crowned. `kirim` goes the way of paid gifts, while
 * `interaksi` takes likes, follows, shares, comments and joins and answers with what they brought
 * about. Both feed the same member records, so a gift can change the team for which later likes
 * push. `barisan` and the events of `ambil` show the outcome.
 */
import { expect, it } from 'vitest';
import { siapkan } from './bantu-uji';
import { AYO_PENTOLDAKI } from './tetapan';

it('splits a gift by its coins, whatever its kind', () => {
  const { S, kirim, ambil } = siapkan();
  // Two gifts of 99 are 198 coins: 6 * 30 + 2 * 5 + 8 * 1. The price decides, so the kind sent
  // brings no cinematic.
  kirim('baksoRaksasa', 2, 'Sari', 99);
  expect(ambil('gift', 'sinemaMulai').map(({ kind, n }) => `${n} ${kind}`)).toEqual([
    '6 turbo',
    '2 mangkok',
    '8 pentol',
  ]);
  expect(S.anggota.maju.Sari).toMatchObject({ koin: 198, m: 388.5 });
});

it('names a gift’s top senders, and counts all of them until the kind rests', () => {
  const { bus, jalan, kirim, ambil } = siapkan();
  // `a` and `d` gave twice, `b` and `c` once. On equal counts `a` stands before `d` and `b` before
  // `c`, though the others came first. Three are named, four counted.
  for (const nama of 'dcbaad') bus.ingest('meong', 1, nama);
  jalan(4);
  kirim('meong', 1, 'e');
  // A pause of 4 s still continued the run, which made `e` the fifth sender; after 5.1 s the count
  // begins anew at 1.
  jalan(5.1);
  kirim('meong', 1, 'e');
  const ringkas = ambil('gift').map(({ per, pengirim }) => [per.map(({ nama }) => nama).join(''), pengirim]);
  expect(ringkas).toEqual([
    ['adb', 4],
    ['e', 5],
    ['e', 1],
  ]);
});

it('limits a viewer’s likes, follows and shares, also across a change of team', () => {
  const { inti, jalan, kirim } = siapkan();
  const aksi = (jenis: 'like' | 'follow' | 'share', n?: number, dorong?: boolean) =>
    inti.interaksi({ jenis, nama: 'Sari', n, dorong });
  // Five likes make one push: 12 give two and leave 2 over.
  expect(aksi('like', 12)).toEqual({ tim: 'mundur', kind: 'pantulMundur', aksi: 2, like: 12 });
  expect(aksi('follow')).toMatchObject({ kind: 'kentonganMundur', aksi: 1 });
  kirim('pentol');
  // A round counts 60 pushing likes per viewer, so 48 of these 60 are taken. With the 2 left over
  // they make 50, hence ten pushes, now for the other team.
  expect(aksi('like', 60)).toEqual({ tim: 'maju', kind: 'pantulMaju', aksi: 10, like: 48 });
  expect(aksi('follow')?.aksi).toBe(0);
  expect(aksi('like', 100, false)?.like).toBe(100);
  // The shares come at 0, 10, 15, 30 and 45 s. The one at 10 s is too early but does not restart
  // the 15 s wait; the last is refused because three have already counted in this round.
  const share = [0, 10, 5, 15, 15].map((detik) => {
    jalan(detik);
    return aksi('share')?.aksi;
  });
  expect(share).toEqual([1, 0, 1, 1, 0]);
  inti.rondeBaru();
  // 2 + 1 + 10 + 3 free pushes before the new round and 2 in it make 18. The last two still wait
  // for the start.
  expect([aksi('follow')?.aksi, aksi('share')?.aksi, inti.tertunda(), inti.akun().gratis]).toEqual([1, 1, 2, 18]);
});

it('tells the pushes of a follow from those of likes, also after they were held', () => {
  const { inti, S, jalan, kirim, ambil } = siapkan();
  const semua = () => {
    kirim('pantulMaju', 2, 'Ani', undefined, 'gratis-maju-like');
    kirim('pantulMaju', 5, 'Budi', undefined, 'gratis-maju-follow');
  };
  semua();
  expect(ambil('gift').map(({ kind, ikut }) => [kind, ikut])).toEqual([
    ['pantulMaju', 0],
    ['pantulMaju', 5],
  ]);
  // Both gifts flow into a single push of 7 * 1.5 m.
  expect(S.dorong).toMatchObject([{ kind: 'pantulMaju', m: 10.5 }]);
  inti.rondeBaru();
  semua();
  // The share that came from the follow must outlast storage as well, while the pushes wait for
  // the start.
  inti.dariPotret(JSON.parse(JSON.stringify(S)));
  jalan(AYO_PENTOLDAKI);
  expect(ambil('jalan')).toMatchObject([{ kind: 'pantulMaju', n: 7, ikut: 5 }]);
});

it('crowns the cat with the most points, and lists him first', () => {
  const { inti, kirim, ambil } = siapkan();
  const komentar = (nama: string, teks: string) => inti.interaksi({ jenis: 'komentar', nama, teks });
  // A comment that names both sides chooses neither.
  expect(komentar('Ani', 'bakso atau oyen?')).toBeNull();
  komentar('Ani', 'OYEN!');
  komentar('Ani', 'lagi');
  komentar('Budi', 'oyen');
  kirim('meong', 1, 'Cici');
  inti.interaksi({ jenis: 'like', nama: 'Dedi', tim: 'mundur', n: 11 });
  // Dedi leads without a coin: the king of the cats is crowned by points, and those behind him are
  // ordered by coins.
  expect(inti.barisan('mundur', 3)).toMatchObject({
    daftar: [{ nama: 'Dedi', raja: true, mahkota: true }, { nama: 'Cici', mahkota: false }, { nama: 'Ani' }],
    total: 4,
    lebih: 1,
  });
  expect(inti.barisan('mundur', 0).daftar).toEqual([]);
  komentar('Dedi', 'bakso');
  kirim('pentol', 1, 'Cici');
  expect(inti.barisan('maju').daftar).toMatchObject([{ nama: 'Cici', koin: 1, mahkota: true }, { nama: 'Dedi' }]);
  inti.rondeBaru();
  inti.interaksi({ jenis: 'like', nama: 'Budi' });
  // Whenever the king leaves for the other team, the title falls to the best cat left: from Dedi
  // to Cici, and from her to Ani. In the new round Budi is the first to score.
  expect(ambil('raja').map(({ nama }) => nama)).toEqual(['Ani', 'Cici', 'Dedi', 'Cici', 'Ani', 'Budi']);
});

it('ranks a large team at most four times a second', () => {
  const { inti, jalan, kirim } = siapkan();
  for (let i = 0; i < 501; i++) inti.interaksi({ jenis: 'gabung', nama: `p${i}`, tim: 'maju' });
  const awal = inti.barisan('maju');
  kirim('pentol', 1, 'p400');
  // The very same object comes back, although the gift has already changed the order.
  expect(inti.barisan('maju')).toBe(awal);
  jalan(0.3);
  expect(inti.barisan('maju').daftar.slice(0, 2)).toMatchObject([{ nama: 'p400' }, { nama: 'p0' }]);
});
