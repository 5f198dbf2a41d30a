/*
 * Plays the whole game without a browser. gameUji builds a fresh game on a stub canvas and a stub
 * storage, jalan moves it on in fixed steps, and the finished races gather in hasil. The tests act
 * through gifts, member messages and the scenario helpers, then read the state S, so time passes
 * only where a test calls jalan or steps the game through it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buatBusGift } from '../../runtime/bus-gift';
import type { PesanHasilLomba } from '../mesin/halaman/laporan';
import { waktuGameDariMasukan } from '../mesin/halaman/masukan';
import { DETIK_LANGKAH_LOMBA } from '../mesin/tetapan';
import { buatGameKualibelanga } from './game';

/**
 * The context is an empty object, so any drawing method called on it would throw.
 */
const tanpaKanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;

/**
 * The stub storage writes into the very object that the test passes in, so a test can read there
 * what the game has saved. A missing key gives null, as in a browser.
 */
function gameUji({ demo = false, simpanan = {} as Record<string, string> } = {}) {
  vi.stubGlobal('localStorage', {
    getItem: (kunci: string) => simpanan[kunci] ?? null,
    setItem: (kunci: string, isi: string) => Object.assign(simpanan, { [kunci]: isi }),
  });
  const bus = buatBusGift();
  const game = buatGameKualibelanga({ kanvas: tanpaKanvas, bus, demo, aturan: { durasi: 60 } });
  const hasil: PesanHasilLomba[] = [];
  game.onHasil = (pesan) => hasil.push(pesan);
  function jalan(detik: number) {
    // Counts 60 steps to the second and rounds, so jalan(0.1) makes 6 steps.
    for (let i = Math.round(60 * detik); i > 0; i--) game.step(DETIK_LANGKAH_LOMBA);
  }
  return { game, bus, hasil, jalan, S: game.S, skenario: game.skenario };
}

afterEach(() => vi.unstubAllGlobals());

// The clock stood at 5 when the last drain happened, at 1000 ms. A press 20 ms later counts as
// 5.02, or as 5.008 at a scale of 0.4. One from before the drain is held at 5, and one 1900 ms
// after it is cut to a quarter of a second.
it.each([
  ['within the frame', 1020, 1033, 1, 5.02],
  ['before the last drain', 900, 1033, 1, 5],
  ['after a stall', 2900, 3000, 1, 5.25],
  ['in slow motion', 1020, 1033, 0.4, 5.008],
])('places a press %s', (_, t, kini, skala, harapan) => {
  expect(waktuGameDariMasukan(t, { lalu: 1000, kini, jamLomba: 5, skala })).toBeCloseTo(harapan, 9);
});

it('hands gifts to the core by kind and whole coins, and refuses unknown kinds', () => {
  const { game, S } = gameUji();
  // Equal neighbours are joined: 8.6 rounds to 9 and joins the 9 before it, while 0 and -4 both
  // become 1. The largest is capped at a million, and a like carries no coins whatever is sent
  // along.
  for (const koin of [2, 9, 8.6, 0, -4, 2_500_000]) game.kirim('maju1', 1, 'Ani', '', '', koin);
  game.kirim('likeMaju', 20, 'Ani', '', '', 99);
  // Plain objects inherit a "constructor", so a bare lookup in a table of kinds would wrongly find
  // one.
  expect(['constructor', 'maju6'].map((kind) => game.kirim(kind))).toEqual([false, false]);
  game.serap();
  expect(S.tunda.map(({ kind, koin, n }) => `${kind} ${koin} ×${n}`)).toEqual([
    'maju1 2 ×1',
    'maju1 9 ×2',
    'maju1 1 ×2',
    'maju1 1000000 ×1',
    'likeMaju 0 ×20',
  ]);
});

it('keeps the WIN counter and the record in storage until a scenario taps', () => {
  const simpanan = { 'sv-kualibelanga-win': '4', 'sv-kualibelanga-rekor': '17.9' };
  const { game, skenario, jalan, hasil } = gameUji({ simpanan });
  game.kirim('maju2', 1, 'Ani', '', 'https://contoh.test/ani.png');
  game.serap();
  skenario.fotoFinis(30);
  jalan(0.1);
  expect(simpanan).toEqual({ 'sv-kualibelanga-win': '5', 'sv-kualibelanga-rekor': '17' });
  expect(hasil).toHaveLength(1);
  expect(hasil[0].top.maju).toEqual([{ nama: 'Ani', koin: 5, meter: expect.any(Number) }]);
  // Takes the counter from 5 to -2, which is still saved. After the scenario has tapped, resetWin
  // clears the counter in the state, but the stored -2 stays.
  game.winManual(-7);
  skenario.ketukOtomatis('diam');
  game.resetWin();
  expect([game.S.win, simpanan['sv-kualibelanga-win']]).toEqual([0, '-2']);
  expect(gameUji({ simpanan: { 'sv-kualibelanga-win': 'banyak' } }).S.win).toBe(0);
});

it('welcomes a new member once, and never the one whom the service replays', () => {
  const { game, S } = gameUji();
  const anggota = (id: number, nama: string) => ({ maju: { n: id }, baru: { id, nama, tim: 'mundur' } });
  // The first member message only sets the mark, as it may be a replay, and the same id again
  // changes nothing. Only id 2 brings a viewer in. The leading null must be harmless.
  for (const pesan of [null, anggota(1, 'Lama'), anggota(1, 'Lama'), anggota(2, 'Baru')]) game.setTim(pesan);
  expect(S.penonton.map(({ nama, tim }) => [nama, tim])).toEqual([['Baru', 'mundur']]);
  expect(game.pentas.konteks.tim).toEqual({ maju: 2, mundur: 0 });
});

it('tells the loop of a freeze at once, and of the slow motion after it', () => {
  const { game, skenario, jalan } = gameUji();
  const loop = { timeScale: 1 };
  game.pasangLoop(loop);
  skenario.keSisa(2);
  jalan(0.1);
  // The order in the list matters, as the entries are evaluated from left to right: each beku()
  // sets the loop's timeScale, which is read right after it.
  expect([game.beku(), loop.timeScale, game.beku(), loop.timeScale]).toEqual([true, 0, false, 0.4]);
});

it('goes on with the race and its cards when a part of the scene fails', () => {
  const laporan = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { game, skenario, jalan, S } = gameUji();
  skenario.jalankanLomba();
  // Breaks one part of the state on purpose. The error must end up in the muted console.error,
  // while the gap and the gift card's time still move on.
  Object.assign(S, { proyektil: null });
  game.kirim('maju1', 1, 'Ani');
  jalan(0.5);
  expect([S.gap > 0, S.mini.maju[0].t > 0.4, laporan.mock.calls.length > 0]).toEqual([true, true, true]);
  laporan.mockRestore();
});

it.each([
  ['seri', { hasil: 'seri', gap: 0 }],
  ['foto', { hasil: 'menang', gap: 0.4 }],
  ['kalah', { hasil: 'kalah', mvp: { mundur: { nama: 'Joko' } } }],
  ['piala', { hasil: 'menang', pialaBaru: 'maju' }],
])('ends the race in the scene "%s"', (nama, harapan) => {
  const { skenario, jalan, hasil, S } = gameUji();
  skenario.adegan('main');
  jalan(4);
  expect(skenario.adegan(nama)).toBe(true);
  jalan(1);
  // The expected list has one entry, so this also fails if a race reports its result twice.
  expect(hasil).toMatchObject([harapan]);
  expect(S.galat).toBe(0);
});

// The last column is the chain after 9.9 seconds. The patterns "mulus" and "biasa" end in the same
// state, and only the chain tells them apart.
it.each([
  ['mulus', 'LONCAT', 24],
  ['biasa', 'LONCAT', 0],
  ['santai', 'SANTAI', 0],
  ['diam', 'DIAM', 0],
])('taps by the pattern "%s"', (pola, keadaan, rantai) => {
  const { skenario, jalan, S } = gameUji();
  skenario.jalankanLomba();
  skenario.ketukOtomatis(pola);
  jalan(9.9);
  expect(S.host).toMatchObject({ keadaan, rantai });
});

it('plans the demo anew for every race, and leaves out what a short one has no room for', () => {
  const { jalan, hasil, bus } = gameUji({ demo: true });
  // Two rounds of 69 seconds each, 60 of them the race length that gameUji sets.
  jalan(2 * (3 + 60 + 2 + 4));
  expect(hasil).toHaveLength(2);
  // Up to the maju5 at 37 s, and the three closing gifts.
  expect(bus.total).toBe(2 * (51 + 3));
});

it('floods with exactly the gifts that it plans', () => {
  const { game, skenario, jalan, S } = gameUji();
  skenario.jalankanLomba();
  expect(skenario.banjir(5000, 2)).toBe(10_000);
  // A little longer than the flood of 2 seconds, so that its last gifts are counted too. The books
  // are compared with a tolerance because sums of fractions are not exact.
  jalan(2.1);
  expect(S.akun.gift).toBe(10_000);
  expect(Math.abs(game.inti.selisihBuku())).toBeLessThan(1e-6);
});
