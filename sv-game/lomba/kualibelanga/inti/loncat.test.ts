/*
 * Checks the hop model through the complete race core, with the host at a given strength. Input is
 * queued ahead with exact time stamps and worked off as `jalan` reaches them, so the expected
 * times are those of the presses and landings, not of the steps. Events and the fields of `S.host`
 * are compared.
 */
import { expect, it } from 'vitest';
import { catat, jalan, lombaUji } from './bantu-uji';

function ketuk(waktu: number[], aturan: object = {}) {
  const inti = lombaUji({ hostKuat: 100, ...aturan });
  for (const t of waktu) {
    inti.tekan(t);
    // The quick release keeps a held control from hopping by itself, which would mix into the
    // rhythm.
    inti.lepas(t + 0.01);
  }
  return inti;
}
const tiap = (jeda: number, banyak: number, mulai = 0) => Array.from({ length: banyak }, (_, i) => mulai + i * jeda);

// A hop from 0 lands at 0.4, and a smooth press may be up to 0.1 s off, so 0.3 and 0.5 still
// count. A second press in the air turns a smooth order back into a plain one.
it.each([
  ['just before the landing', [0, 0.35], 'mulus', 0.4],
  ['at the edge of the window', [0, 0.3], 'mulus', 0.4],
  ['just after the landing', [0, 0.5], 'mulus', 0.5],
  ['too early', [0, 0.2], 'biasa', 0.4],
  ['too late', [0, 0.52], 'biasa', 0.52],
  ['twice in the window', [0, 0.32, 0.38], 'biasa', 0.4],
])('judges a press %s', (_, waktu, jenis, t) => {
  const inti = ketuk(waktu);
  const loncat = catat(inti, 'loncat');
  jalan(inti, 1);
  expect(loncat.slice(1)).toEqual([{ e: 'loncat', jenis, t, rantai: Number(jenis === 'mulus') }]);
});

it('builds a chain that speeds him up to a limit and earns its title and record once', () => {
  const inti = ketuk(tiap(0.4, 22));
  const kabar = catat(inti, 'gelar', 'rekor');
  jalan(inti, 8.5);
  // The first of the 22 hops has no landing before it and stays plain, which leaves a chain of 21.
  expect(inti.status().mulus).toBe(21);
  expect(inti.S.host.laju).toBeCloseTo(0.3);
  expect(kabar).toEqual([
    { e: 'gelar', ambang: 10 },
    { e: 'rekor', rantai: 10 },
    { e: 'gelar', ambang: 20 },
  ]);
  jalan(inti, 2);
  expect(inti.S.host).toMatchObject({ keadaan: 'DIAM', rantai: 0, rantaiMaks: 21 });
  expect(inti.S.rekor).toEqual({ lomba: 21, live: 21, semua: 21 });
});

it('drops the ninth press of a second', () => {
  const inti = ketuk([...tiap(0.1, 9), 1]);
  jalan(inti, 1.1);
  // Eight presses pass and the ninth is dropped; at 1 s there is room again, which makes nine
  // counted.
  expect(inti.S.host).toMatchObject({ tekanN: 9, buangN: 1 });
});

it('drifts back when idle, and the sprint doubles only his hops', () => {
  const inti = ketuk([], { hostKuat: 50 });
  const diam = catat(inti, 'diam');
  jalan(inti, 3.5);
  // He stands after 1.5 s and drifts for 2 s at -1.5 × 0.5 = -0.75 m a second.
  expect(inti.S.gap).toBeCloseTo(-1.5);
  inti.keSisa(5);
  jalan(inti, 0.1);
  expect(inti.S.host.laju).toBe(-0.75);
  inti.tekan();
  jalan(inti, 0.1);
  expect(inti.S.host.laju).toBeCloseTo(0.1);
  expect(diam).toEqual([true, false].map((on) => ({ e: 'diam', on })));
});

it('hops by itself while held, for a minute', () => {
  const inti = lombaUji({ durasi: 200, hostKuat: 100 });
  const [loncat, habis] = [catat(inti, 'loncat'), catat(inti, 'tahanHabis')];
  inti.tekan();
  jalan(inti, 30);
  expect(inti.S.host).toMatchObject({ keadaan: 'SANTAI', laju: 0.05, rantai: 0 });
  jalan(inti, 30.1);
  expect(inti.S.host.keadaan).toBe('DIAM');
  // Hops start at 0, 0.5 and so on to 59.5, which makes 120. At 60 the end of the hold goes before
  // the hop due at the same time.
  expect([loncat.length, habis]).toEqual([120, [{ e: 'tahanHabis', t: 60 }]]);
});

it.each([
  ['mundur5', [2.5, 5.5]],
  ['maju5', []],
])('only pumps while %s carries him, and rises at %j', (kind, waktuBangkit) => {
  const inti = ketuk(tiap(0.25, 20, 1.25));
  const bangkit = catat(inti, 'bangkit');
  inti.terimaGift({ kind });
  jalan(inti, 6.1);
  expect(inti.S.host).toMatchObject({ hop: null, jenisTerakhir: 'pompa' });
  // The sixth press since 1.25 falls at 2.5. Six more are in by 4, but the pause of 3 s delays the
  // next rise to 5.5.
  expect(bangkit).toEqual(waktuBangkit.map((t) => ({ e: 'bangkit', t })));
});

it('lets him cheer once in three seconds', () => {
  const inti = lombaUji();
  expect([0, 2.9, 3].map((t) => inti.sorak(t))).toEqual([true, false, true]);
});
