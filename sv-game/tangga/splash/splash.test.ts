/*
 * Plays gifts through the splash module on a simulated clock and checks which cards open, whom
 * they name, how they rank and who is still to be read. Requests go in through minta, time passes
 * only in maju, and bergantian samples the main card's name while it does. All of it works on the
 * one shared state, which is reset before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { jalankanAcaraVisual } from '../efek-layar';
import { buatArus } from '../inti/arus';
import { resetVisual, keadaanTangga as S } from '../keadaan';
import { sisiLajur } from '../lajur';
import { LANGKAH_DT } from '../tetapan';
import { bukaSplash, type PermintaanSplash, perbaruiSplash, potretKartu, pulihkanKartu } from '.';
import { pasanganDuel } from './duel';

/**
 * The tier is the lane key's last digit, so 'naik4' asks for tier 4. The request itself is
 * returned because its `s` may be filled in only by a later step.
 */
function minta(akey: string, nama: string, lain: Partial<PermintaanSplash> = {}): PermintaanSplash {
  const permintaan: PermintaanSplash = {
    ...{ id: 0, akey, nama, sisi: sisiLajur(akey), tier: Number(akey.at(-1)), tangga: 10, n: 1 },
    ...{ sinema: null, gratis: false, koin: 1, ...lain },
  };
  bukaSplash(permintaan);
  return permintaan;
}

/**
 * Each step clears splashFrame and moves the clock before the due events and the cards run, so
 * both see the new time. Requests made without a step between them share one splashFrame.
 */
function maju(detik = LANGKAH_DT) {
  for (let i = 0; i < Math.round(detik / LANGKAH_DT); i++) {
    S.splashFrame = 0;
    S.now += LANGKAH_DT;
    jalankanAcaraVisual();
    perbaruiSplash(LANGKAH_DT);
  }
}

/**
 * One step apart, so that each request meets the ranks left by the one before. `s` is read before
 * that step and thus holds only a card given at once.
 */
function berurutan(...daftar: Parameters<typeof minta>[]) {
  return daftar.map((satu) => {
    const { s } = minta(...satu);
    maju();
    return s;
  });
}

beforeEach(() => {
  resetVisual();
  S.arus = [];
});

it.each([
  ['naik1', false],
  ['naik2', true],
])('keeps a combo in %s on one card that stays, and forgets it with the card (golden: %s)', (akey, emas) => {
  // Pushes 1 s apart stay within the combo's 1.5 s. The seventh is the first that may turn the
  // card golden, and only from tier 2 up, so naik1 stays plain.
  for (let i = 0; i < 7; i++) {
    expect(S.splash[0]?.emas).toBeFalsy();
    minta(akey, 'Sari');
    maju(1);
  }
  expect(S.splash).toMatchObject([{ n: 7, tanggaTotal: 70, emas, poseB: true }]);
  maju(3);
  expect([S.splash.length, S.combo.size]).toEqual([0, 0]);
  // The count of pushes outlives card and combo: this eighth push opens a new card that is golden
  // from the start in naik2.
  expect(minta(akey, 'Sari').s?.emas).toBe(emas);
});

it('opens two cards a step, lets six wait and folds the rest, losing no step', () => {
  const semua = Array.from({ length: 12 }, (_, i) => minta('naik2', `Penonton ${i}`));
  // Two open and six wait, which leaves four of the twelve to be folded into cards at once.
  expect([S.splash.length, S.splashTunda]).toEqual([2, 6]);
  maju();
  expect(semua.every(({ s }) => s)).toBe(true);
  expect(S.splashTunda).toBe(0);
  expect(S.splash.reduce((jumlah, { tanggaTotal }) => jumlah + tanggaTotal, 0)).toBe(120);
});

it('folds a small gift into a full side, and hurries out the card that a bigger one displaces', () => {
  const [tertua, , terbaru] = berurutan(['naik3', 'A'], ['naik3', 'B'], ['naik3', 'C'], ['naik2', 'D'], ['naik2', 'D']);
  expect(S.splash).toHaveLength(3);
  // Both pushes of D count as one further viewer: 10 of C and 2 × 10 of D make 30, while n stays
  // C's own.
  expect(terbaru).toMatchObject({ urut: 0, n: 1, lain: 1, tanggaTotal: 30 });
  berurutan(['naik4', 'E']);
  // Newest first among equals: E 0, C 1, B 2, A 3. Rank 3 is no longer drawn, so A ages three
  // times as fast and is gone before B, which is only a step younger.
  expect([terbaru?.urut, tertua?.urut]).toEqual([1, 3]);
  maju(1.2);
  expect(S.splash.map(({ nama }) => nama)).toEqual(['B', 'C', 'E']);
});

it('leaves a name of a hurrying lane time to be read, and gives the senders of one gift a card each', () => {
  for (const [id, nama] of [
    [10, 'A'],
    [11, 'B'],
    [20, 'C'],
    [30, 'D'],
  ] as const) {
    minta('naik1', nama, { id });
    maju(id === 10 ? LANGKAH_DT : 0.45);
  }
  // C comes 0.45 s after B and is folded into B's card; D comes 0.9 s after B and gets his own.
  expect(S.splash).toMatchObject([{ nama: 'A' }, { nama: 'B', lain: 1, tanggaTotal: 20 }, { nama: 'D' }]);
});

it('gives a card in a hurrying lane to who gave more than the last card, or paid when that was free', () => {
  berurutan(['naik1', 'A', { id: 10, gratis: true }], ['naik1', 'B', { id: 20 }], ['naik1', 'C', { id: 30, n: 50 }]);
  expect(S.splash).toMatchObject([{ nama: 'A' }, { nama: 'B' }, { nama: 'C', n: 50 }]);
});

it('spaces the cards of a tier under load', () => {
  const arus = buatArus({
    id: 1,
    sisi: 'naik',
    kind: 'naik1',
    akey: 'naik1',
    tier: 1,
    nama: '',
    unit: 1,
    dur: 1,
    jumlah: 1,
  });
  // Above the 100 flows from which cards hold back; one record repeated will do, as the number is
  // what counts.
  S.arus = Array(150).fill(arus);
  minta('turun3', 'A');
  maju(1.1);
  // At 1.1 s B is still folded into A's card, at 1.2 s C gets his own. The wait runs from A's
  // card, since B's push does not prolong it.
  expect(minta('turun3', 'B').s?.nama).toBe('A');
  maju(0.1);
  expect(minta('turun3', 'C').s?.nama).toBe('C');
});

/** Whom a side's main card names, one after the other. */
function bergantian(detik: number): string[] {
  const nama: string[] = [];
  for (let i = 0; i < 10 * detik; i++) {
    maju(0.1);
    const utama = S.splash.find(({ urut }) => urut === 0)?.nama;
    // Only changes are noted, so two cards in a row with the same name count once.
    if (utama && utama !== nama.at(-1)) nama.push(utama);
  }
  return nama;
}

it("counts a gift that joins a cutscene on that cutscene's card, and gives its sender the next one", () => {
  const [penuh] = berurutan(['naik4', 'A', { sinema: 'penuh' }], ['naik4', 'B', { sinema: 'gabung' }]);
  expect(S.splash).toEqual([penuh]);
  expect(penuh).toMatchObject({ dur: 3, dorongan: 2, lain: 1 });
  expect(bergantian(5)).toEqual(['A', 'B']);
});

it("shows a cutscene's card once, also when a small gift takes its place as it leaves", () => {
  minta('naik4', 'A', { sinema: 'penuh' });
  maju(2);
  minta('naik2', 'Kecil');
  // Once A begins to leave, Kecil outranks it and A's reading time stops. What A has gathered by
  // then must be enough, or A would come again.
  expect(bergantian(8)).toEqual(['A', 'Kecil']);
});

it('names a shared card after who has given most of it, with his own count, and whom it named before on the next', () => {
  const [penuh] = berurutan(['naik4', 'A', { sinema: 'penuh' }]);
  for (let i = 0; i < 4; i++) minta('naik4', 'B', { sinema: 'gabung' });
  // B's 4 × 10 outweigh A's 10, so the card takes B's name and his count of 4, while dorongan and
  // tanggaTotal go on counting both.
  expect(penuh).toMatchObject({ nama: 'B', n: 4, lain: 1, dorongan: 5, tanggaTotal: 50 });
  expect(bergantian(4)).toEqual(['B', 'A']);
  expect(S.splash).toMatchObject([{ nama: 'A', n: 1, tanggaTotal: 10 }]);
});

it('lets all who give much be read in turn, first of all who outdoes them', () => {
  for (const nama of ['A', 'B', 'C', 'B']) minta('naik4', nama);
  maju(0.5);
  minta('naik2', 'Kecil');
  expect(bergantian(0.5)).toEqual(['A']);
  minta('naik4', 'Sultan', { tangga: 9000 });
  // A was shown too briefly before Sultan came and so returns ahead of B and C. Kecil, of tier 2,
  // never gets to be the main card.
  expect(bergantian(13)).toEqual(['Sultan', 'A', 'B', 'C']);
  expect([S.splash, S.splashAntre.naik]).toEqual([[], []]);
});

it('lets who gave once be read at once and undisturbed while a fan goes on giving more', () => {
  minta('naik4', 'Budi', { tangga: 30 });
  minta('naik4', 'Ani');
  const utama = Array.from({ length: 10 }, () => {
    const nama = bergantian(3);
    minta('naik4', 'Budi', { tangga: 30 });
    return nama;
  }).flat();
  // Each round starts a fresh list, so a name that lasts over several rounds repeats in the joined
  // one; the filter drops these repeats.
  expect(utama.filter((nama, i) => nama !== utama[i - 1])).toEqual(['Budi', 'Ani', 'Budi']);
});

it('keeps in a snapshot who still has to be read, in turn, and nobody who has been', () => {
  for (const nama of ['A', 'B', 'C', 'C']) minta('naik4', nama);
  minta('turun4', 'D');
  bergantian(3);
  // Through JSON and back, so that only what survives as plain text can restore the cards.
  const potret = JSON.parse(JSON.stringify(potretKartu()));
  resetVisual();
  pulihkanKartu(potret);
  expect(S.splashAntre.naik).toMatchObject([{ nama: 'B' }, { nama: 'C', n: 2, tanggaTotal: 20 }]);
  expect(bergantian(9)).toEqual(['B', 'C']);
});

it.each([
  [undefined, []],
  [{ 0: { nama: 'A', sisi: 'naik' } }, []],
  [[null, 'A', [], { nama: 'A' }, { nama: '', sisi: 'naik' }, { nama: 7, sisi: 'turun' }], []],
  [
    [{ nama: 'A', sisi: 'naik', akey: 'turun4', tier: 99, n: -2, tangga: null, tunggu: '5' }],
    [{ nama: 'A', akey: 'naik4', tier: 4, n: 1, tanggaTotal: 0, diminta: 0 }],
  ],
])('reads of the stored cards %j what is sound', (tersimpan, kartu) => {
  // With the clock at 0, a card whose waiting time is unusable gets a `diminta` of exactly 0. In
  // the last row the lane is of the wrong side, so tier 99, cut to 4, picks naik4.
  S.now = 0;
  pulihkanKartu(tersimpan);
  expect([...S.splashAntre.naik, ...S.splashAntre.turun]).toMatchObject(kartu);
});

it('pairs two main cards until one of them leaves', () => {
  const naik = minta('naik1', 'A').s;
  maju(1);
  const turun = minta('turun3', 'B').s;
  // B finds an opponent on opening and starts in its duel place; A has finished its entry and has
  // to slide there.
  expect([naik?.duel, turun?.duel]).toEqual([0, 1]);
  maju(0.3);
  expect(pasanganDuel()).toEqual({ naik, turun });
  maju(1.5);
  expect(pasanganDuel()).toBeNull();
  // A left while paired and keeps 1; B stays and has moved back to 0.
  expect([naik?.duel, turun?.duel]).toEqual([1, 0]);
});
