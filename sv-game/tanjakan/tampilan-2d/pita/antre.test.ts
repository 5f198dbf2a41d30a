/*
 * Runs the banner queue on a simulated clock and checks how long a banner stays, which gifts join
 * it and who comes next. A gift first waits in the line, and the next step of the clock brings it
 * on; the last case is about the ribbons' list instead.
 */
import { expect, it } from 'vitest';
import { buatAntrePita } from './antre';
import { type BarisUmpan, catatUmpan } from './umpan';

function buat() {
  const { sisi, tambah, langkah } = buatAntrePita();
  return {
    maju: sisi.maju,
    kirim: (nama: string, koin = 1) => tambah({ tim: 'maju', km: 'ojol', label: '', nama, av: '', n: 1, m: 100, koin }),
    tunggu(detik: number) {
      for (let i = 0; i < Math.round(100 * detik); i++) langkah(0.01);
    },
  };
}

// With three waiting a banner leaves at 0.7 of its 3.4 s; with four, a small one's time is first
// cut to 0.55 * 3.4 = 1.87 s. The 0.42 s are the slide out.
it.each([
  [1, 3.4 + 0.42],
  [4, 0.7 * 3.4 + 0.42],
  [5, 0.7 * 1.87 + 0.42],
])('shows the first of %d banners for %d s', (jumlah, detik) => {
  const { maju, kirim, tunggu } = buat();
  const [pertama] = Array.from({ length: jumlah }, (_, i) => kirim(`P${i}`));
  tunggu(detik - 0.03);
  expect(maju.aktif).toBe(pertama);
  tunggu(0.08);
  expect(maju.aktif).not.toBe(pertama);
});

it("adds a sender's next gift to the banner while that is fresh, and else to one that waits", () => {
  const { maju, kirim, tunggu } = buat();
  kirim('Ani', 30);
  tunggu(1);
  kirim('Ani');
  // The second gift takes the time back to the end of the entrance, as nobody waits.
  expect(maju.aktif).toMatchObject({ n: 2, m: 200, t: 0.38, pulsa: 1, besar: true });
  tunggu(2.5);
  kirim('Ani');
  kirim('Ani');
  // At about 2.9 s the banner is past the 2.4 s for joining, so the third gift opens a new one and
  // the fourth joins that.
  expect([maju.aktif?.n, maju.antre]).toMatchObject([2, [{ n: 2, besar: false }]]);
});

it('gives a team mate his banner while a sender goes on without a pause', () => {
  const { maju, kirim, tunggu } = buat();
  for (let detik = 0; detik < 6; detik++) {
    kirim('Ani');
    // From here on Ani's gifts no longer take her time back.
    if (detik === 3) kirim('Budi', 2999);
    tunggu(1);
  }
  expect(maju.aktif?.nama).toBe('Budi');
});

it('gives those who pay much every other banner while small gifts fill the line', () => {
  const { maju, kirim, tunggu } = buat();
  for (const nama of ['k1', 'k2', 'k3', 'k4', 'k5', 'k6', 'Ani', 'Budi', 'Cici'])
    kirim(nama, nama[0] === 'k' ? 1 : 500);
  const tampil = new Set<string | undefined>();
  for (let i = 0; i < 120; i++) {
    tunggu(0.1);
    tampil.add(maju.aktif?.nama);
  }
  // A set keeps the order of first showing. Big banners last 2.8 s and small ones about 1.73 s, so
  // k3 comes on at about 11.9 of the 12 s.
  expect([...tampil].slice(0, 6)).toEqual(['Ani', 'k1', 'Budi', 'k2', 'Cici', 'k3']);
});

it('lets a banner slide out when a crowd comes late in its time, and keeps the newest twelve', () => {
  const { maju, kirim, tunggu } = buat();
  const pertama = kirim('Ani');
  tunggu(3);
  for (let i = 0; i < 14; i++) kirim(`P${i}`);
  tunggu(0.3);
  // All are of equal metres, and on a tie the foremost goes: P0, then P1.
  expect([maju.aktif, maju.antre.length, maju.antre[0].nama]).toEqual([pertama, 12, 'P2']);
});

it("merges a sender's ribbons, and keeps six", () => {
  const umpan: BarisUmpan[] = [];
  for (const nama of 'ABCDEFGG') catatUmpan(umpan, { tim: 'maju', nama, kind: 'ojol', label: '', m: 100, n: 1 });
  // G's two gifts make one ribbon of 200 m, so that only A has to go.
  expect(umpan.map(({ nama, m }) => nama + m).join(' ')).toBe('B100 C100 D100 E100 F100 G200');
});
