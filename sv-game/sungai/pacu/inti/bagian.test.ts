/*
 * Tests three parts of the race without a page: the judging of strokes, the seating of supporters
 * and the cinematic queue. Time moves only through `step` and `update`, so each case sets its
 * moments exactly. Results are gathered through the hooks `onNilai` and `onSelesai`, the latter in
 * the order in which entries end.
 */
import { expect, it } from 'vitest';
import { buatIramaPacu } from './irama';
import { BATAS_REGU_PACU, buatReguPendukung } from './regu';
import { buatAntreanSinema, type EntriSinema } from './sinema';

// The first beat wants `kiri`. A second stroke on it is a miss on `sedang`, while on `mudah` it
// goes without a grade. The row with no stroke shows that on `sulit` the beat itself has lapsed
// after 0.1 s.
it.each([
  ['sedang', 0.05, ['kiri', 'kiri'], ['sempurna', 'meleset']],
  ['sedang', 0.1, ['kiri'], ['pas']],
  ['sedang', 0.05, ['kanan'], ['meleset']],
  ['sulit', 0.1, [], ['meleset']],
  ['mudah', 0.2, ['lain', 'lain'], ['pas']],
] as const)('on %s, %f s after the beat, judges %j', (kesulitan, detik, tombol, harapan) => {
  const nilai: string[] = [];
  const irama = buatIramaPacu({ onNilai: (satu) => nilai.push(satu) });
  irama.atur({ kesulitan });
  irama.mulai();
  irama.step(detik);
  for (const satu of tombol) irama.tekan(satu);
  expect(nilai).toEqual(harapan);
});

// With the clock 0.2 s ahead, the beat has already been graded as a miss when the stroke arrives.
// The stroke then takes that miss back: the combo is 2 and the count of misses 0.
it.each([
  [-0.2, ['sempurna', 'sempurna']],
  [0.2, ['sempurna', 'meleset', 'sempurna']],
])('judges a stroke on its beat by when it was made, though the clock is %f s off', (detik, harapan) => {
  const nilai: string[] = [];
  const irama = buatIramaPacu({ onNilai: (satu) => nilai.push(satu) });
  irama.mulai();
  irama.tekan('kiri');
  irama.step(irama.periode() + detik);
  // The second argument shifts the stroke against the clock, here by just as much as the clock is
  // off, which puts it on the beat.
  irama.tekan('kanan', -detik);
  expect([nilai, irama.I.combo, irama.I.meleset]).toEqual([harapan, 2, 0]);
});

it('asks for each stroke of the drum once, ahead of its beat', () => {
  const irama = buatIramaPacu();
  const pukulan: number[] = [];
  irama.mulai();
  for (let i = 0; i < 40; i++) {
    // Looks 0.1 s ahead while the clock moves by 0.05 s, so a beat comes into view more than once
    // but must be returned once.
    const pukul = irama.ketuk(0.1);
    if (pukul) pukulan.push((irama.I.t + pukul.tunda) / irama.periode());
    irama.step(0.05);
  }
  expect(pukulan).toEqual([0, 1, 2, 3].map((k) => expect.closeTo(k)));
});

it('seats supporters by their coins and drops the latest of the poorest', () => {
  const regu = buatReguPendukung({ tim: ['a'] });
  // Fills the team to its limit, with coins for `p7` alone. `baru` then has to push someone out.
  for (let i = 0; i < BATAS_REGU_PACU; i++) regu.tambah('a', `p${i}`, i === 7 ? 5 : 0);
  regu.tambah('a', 'baru', 1);
  // Five coins, then one, then the earliest of those with none.
  expect(regu.kursi('a', 3).map(({ nama }) => nama)).toEqual(['p7', 'baru', 'p0']);
  expect([regu.jumlah('a'), regu.orang('a', `p${BATAS_REGU_PACU - 1}`)]).toEqual([BATAS_REGU_PACU, null]);
});

it('merges cinematic entries, makes room for a peak, and shows a second peak too soon as a splash', () => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: (e) => tayang.push(`${e.kind} ${e.jenis} ×${e.n} ${e.lama}`) });
  const antre = (jenis: EntriSinema['jenis'], ...kinds: string[]) => {
    for (const kind of kinds) sinema.antre({ jenis, kind, tim: 'kiri' });
  };
  antre('splash', 'a');
  // Puts `a` on show, so that the next three join a running entry and lengthen it from 2.4 to 3.9
  // s. The two `c` merge while waiting and stay at 2.4 s.
  sinema.update(0);
  antre('splash', 'a', 'a', 'a', 'b', 'c', 'c', 'd');
  antre('kamera', 'salip');
  antre('puncak', 'p', 'q');
  antre('splash', 'e');
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual([
    'a splash ×4 3.9',
    'c splash ×2 2.4',
    'd splash ×1 2.4',
    'p puncak ×1 4.6',
    'q splash ×1 2.4',
  ]);
});

it('gives the peak to who outdoes all that waits, before the call of his team', () => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: ({ kind, jenis }) => tayang.push(`${kind} ${jenis}`) });
  const antre = (jenis: EntriSinema['jenis'], kind: string, meter: number) =>
    sinema.antre({ jenis, kind, tim: 'kiri', meter });
  antre('splash', 'gajah', 90);
  sinema.update(0);
  antre('puncak', 'panggil-kawan', 150);
  // Outweighs both calls together, 150 + 22,500, so it takes the peak. The calls merge into a
  // single splash.
  antre('puncak', 'bono', 134_700);
  antre('puncak', 'panggil-kawan', 22_500);
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual(['gajah splash', 'bono puncak', 'panggil-kawan splash']);
});

it('names everyone who gives while a queue is full, before the calls of both teams', () => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: ({ kind, nama }) => tayang.push(nama || kind) });
  // An entry without a giver is a team's call; it has no name and is listed by its `kind`.
  const antre = (kind: string, nama?: string) =>
    sinema.antre({ jenis: 'puncak', kind, tim: 'kiri', per: nama ? { [nama]: { n: 1, ev: '' } } : undefined });
  antre('salam', 'Ani');
  sinema.update(0);
  for (const [kind, nama] of [['buaya', 'Budi'], ['kawan'], ['lawan'], ['bono', 'Cici'], ['naga', 'Dedi'], ['kawan']])
    antre(kind, nama);
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual(['Ani', 'Budi', 'lawan', 'Cici', 'Dedi']);
});

// Ani's one gift always follows Sultan's. At 4 s they miss the peak and make a splash of 449 + 1 =
// 450. At 2.5 s two small gifts still join Budi's: 3. At 2 s the large one takes over the name as
// well: 1 + 449 + 1 = 451.
it.each([
  [4, 449, 'Budi ×1 puncak, Sultan ×450 splash'],
  [2.5, 1, 'Budi ×3 puncak'],
  [2.7, 1, 'Budi ×1 puncak, Sultan ×2 splash'],
  [2, 449, 'Sultan ×451 puncak'],
])('%f s after a peak’s start, a gift of %i is told where it can be read: %s', (detik, n, harapan) => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: ({ nama, n, jenis }) => tayang.push(`${nama} ×${n} ${jenis}`) });
  const antre = (nama: string, n: number) =>
    sinema.antre({ jenis: 'puncak', kind: 'bono', tim: 'kiri', n, per: { [nama]: { n, ev: '' } } });
  antre('Budi', 1);
  sinema.update(0);
  sinema.update(detik);
  antre('Sultan', n);
  antre('Ani', 1);
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang.join(', ')).toBe(harapan);
});
