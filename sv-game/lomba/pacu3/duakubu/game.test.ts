/*
 * Runs the whole game without a screen and checks holds, gift streams, cinemas, cards, gates, the
 * join hint and the demo. `gameUji` builds a fresh game for each case, records its sounds, and
 * offers `kirim` to send a gift by tier and `maju` to let seconds pass. The expected values depend
 * on those seconds, so the order and length of the steps in a test are part of it.
 */
import { describe, expect, it } from 'vitest';
import type { Tim } from '../../../shared/tim';
import { pembukuan } from '../../dua-kubu/uji/pembukuan';
import { buatGameDuaKubuPacu3 } from './game';
import { jenisSinema } from './hud/atur-sinema';
import { potongNamaDuaKubuPacu3 } from './teks';
import { buatDemoDuaKubuPacu3, gift } from './uji/demo';

/** A game that draws nothing, in a running race of 60 s unless it is to stay `siap`. */
function gameUji({ siap = false } = {}) {
  // The context has no methods, so a drawing call on it would throw; `maju` is therefore called
  // with `false`.
  const kanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;
  const game = buatGameDuaKubuPacu3({ kanvas, aturan: { durasi: 60 } });
  const { D, K } = game.adegan;
  const bunyi: [kunci: string, nada?: number][] = [];
  // `push` returns the new length, which is above 0, so the replacement answers true.
  D.bunyi = (kunci, opsi) => bunyi.push([kunci, opsi?.nada]) > 0;
  if (!siap) game.inti.paksaMulai();
  game.maju(0.1, false);
  const kirim = (tim: Tim, tingkat: number, nama = 'Ani', n = 1) =>
    game.terima(gift(tim, game.S.T.koin[tingkat - 1], nama, n));
  return { game, D, K, V: D.V, A: D.A, bunyi, kirim, maju: (detik: number) => game.maju(detik, false) };
}

describe('holds', () => {
  it('slide the boat back, stop its rope and its push, and end with the animal leaving', () => {
    const { K, V, kirim, maju } = gameUji();
    kirim('maju', 6);
    kirim('mundur', 3);
    const tali = { ...V.taliM };
    maju(1);
    expect(V.geser.mundur).toBeCloseTo(-110, 0);
    expect([V.sentak.mundur, V.taliM.mundur]).toEqual([0, tali.mundur]);
    expect(V.taliM.maju).toBeGreaterThan(tali.maju + 10);
    maju(2.1);
    expect(K.keluar()).toMatchObject([{ tim: 'mundur', tingkat: 6, sebab: 'habis', dur: 1.2 }]);
    maju(1.3);
    // `Math.round` can give -0 for a small negative shift, which `toEqual` tells apart from 0; `||
    // 0` evens that out.
    expect([K.keluar(), K.chip('mundur'), Math.round(V.geser.mundur) || 0]).toEqual([[], null, 0]);
  });

  it('show added seconds, give way to a dearer animal only, and keep counting the metres lost', () => {
    const { K, kirim, maju, bunyi } = gameUji();
    kirim('maju', 6);
    maju(2);
    kirim('maju', 6);
    maju(0.1);
    expect(K.chip('mundur')?.tambah?.n).toBe(2);
    maju(1.4);
    kirim('maju', 8);
    maju(0.1);
    kirim('maju', 5);
    maju(3);
    expect(K.tampilTahan('mundur')?.tingkat).toBe(8);
    // The time already held and the time left make 8.5 s. At 1000 m in 60 s that is about 141.7 m,
    // counted from the first hold and not from the tier 8 gift at 3.5 s.
    expect(K.chip('mundur')?.meter).toBeCloseTo((8.5 * 1000) / 60);
    const hitungan = bunyi.filter(([kunci]) => kunci === 'lpTok').map(([, nada]) => nada?.toFixed(2));
    // Five rising tones, each once: the tier 5 gift sent meanwhile did not start the count again.
    expect(hitungan).toEqual(['1.00', '1.12', '1.24', '1.36', '1.48']);
    // A gift for the held boat's own team ends the hold early, so the reason is `lepas` and not
    // `habis`.
    kirim('mundur', 5);
    expect(K.keluar()).toMatchObject([{ tingkat: 8, sebab: 'lepas', dur: 0.8 }]);
  });

  it('are shown again after a reload', () => {
    const [lama, baru] = [gameUji(), gameUji({ siap: true })];
    lama.kirim('mundur', 9);
    lama.maju(2);
    // Only the snapshot passes between the games; the second has to rebuild the animal from it.
    baru.game.inti.pulih(lama.game.inti.potret());
    baru.maju(1);
    expect(baru.K.tampilTahan('maju')).toMatchObject({ tingkat: 9, penahan: 'mundur' });
    expect(baru.K.chip('maju')?.sisa).toBeCloseTo(3);
  });
});

it('keeps the animal on the river through a stream of its gift, and counts its giver', () => {
  const { K, kirim, maju } = gameUji();
  for (let i = 0; i < 10; i++) {
    kirim('maju', 1);
    maju(0.1);
  }
  // After ten gifts 0.1 s apart the push is 0.1 s old, but its animal has been there for the whole
  // second.
  expect(K.dorongan('maju')).toMatchObject({ n: 10, hadir: expect.closeTo(1), u: expect.closeTo(0.1) });
});

describe('cinemas', () => {
  // The last two rows have tiers that otherwise get a cinema: one comes with 10 s left, the other
  // as 500 gifts at once. Both fall back to the plain 3.2 s.
  it.each([
    { tingkat: 8, sisa: 50, n: 1, sinema: '', dur: 3.2 },
    { tingkat: 9, sisa: 50, n: 1, sinema: 'harimau', dur: 4.2 },
    { tingkat: 10, sisa: 50, n: 1, sinema: 'bono', dur: 5.8 },
    { tingkat: 10, sisa: 10, n: 1, sinema: '', dur: 3.2 },
    { tingkat: 9, sisa: 50, n: 500, sinema: '', dur: 3.2 },
  ])('tier $tingkat ×$n with $sisa s left: "$sinema"', ({ tingkat, sisa, n, sinema, dur }) => {
    const { game, A, kirim, maju } = gameUji();
    game.inti.keSisa(sisa);
    kirim('maju', tingkat, 'Ani', n);
    maju(0.1);
    expect([jenisSinema(A.splash), A.splash?.dur]).toEqual([sinema, dur]);
  });

  it('give way to the last seconds, and are not played again after a cut', () => {
    const akhir = gameUji();
    akhir.game.inti.keSisa(13);
    akhir.kirim('maju', 10);
    akhir.maju(3.5);
    // The cinema began with 13 s left and would have lasted 5.8 s; 3.5 s later it has become a
    // plain splash with a shortened length.
    expect([jenisSinema(akhir.A.splash), akhir.A.splash?.dur]).toEqual(['', expect.closeTo(4.6, 1)]);

    const { A, kirim, maju } = gameUji();
    kirim('maju', 10);
    maju(2.3);
    kirim('mundur', 5, 'Budi');
    maju(3.4);
    // The other team's gift cut in at 2.3 s. When Ani's splash returns it is marked as a repeat
    // and has lost its cinema.
    expect(A.splash).toMatchObject({ nama: 'Ani', ulang: true, sinema: false });
  });
});

it('gives a big gift a card only when its splash is more than a second away', () => {
  const { A, kirim, maju } = gameUji();
  kirim('maju', 5, 'Ani');
  maju(1);
  kirim('maju', 6, 'Budi');
  kirim('maju', 6, 'Budi');
  kirim('maju', 7, 'Cici');
  // Budi's two gifts share one card with `n` 2, and Cici's is only counted in `lain`. Ani's gift,
  // sent to an empty stage, has no card.
  expect(A.kartu.maju).toMatchObject([{ nama: 'Budi', n: 2, lain: 1, aksi: 'Tapir Mandi' }]);

  const siap = gameUji({ siap: true });
  siap.kirim('mundur', 5);
  expect(siap.A.kartu.mundur).toHaveLength(1);
});

it('lets the gates glide when the lead changes', () => {
  const { game, V, maju } = gameUji();
  game.S.gap = -40;
  let terjauh = 0;
  for (let i = 0; i < 120; i++) {
    const lalu = V.xAcuan;
    maju(1 / 60);
    terjauh = Math.max(terjauh, Math.abs(V.xAcuan - lalu));
  }
  expect([V.timAcuan, Math.round(V.x.mundur), Math.round(V.x.maju)]).toEqual(['mundur', 452, 292]);
  // The largest step of a single frame is measured, so a jump to the right final place would still
  // fail.
  expect(terjauh).toBeLessThan(40);
});

it('names the gifts in the join hint only when asked and both are known', () => {
  const { game, D } = gameUji();
  expect(D.teksCara).toBe('Ketik KAWAN atau LAWAN untuk ikut');
  game.setOverlay({ caraGift: true });
  game.setCara({ kataMaju: 'ayo', giftMaju: 'Mawar', giftMundur: 'Kopi' });
  expect(D.teksCara).toBe('Ketik AYO atau LAWAN · Mawar = Tim Kawan · Kopi = Tim Lawan');
  // A gift name of blanks counts as unknown, and then the other gift is left out of the hint too.
  game.setCara({ giftMaju: ' ', komentar: false });
  expect([D.teksCara, D.tampilCara]).toEqual(['Ketik AYO atau LAWAN untuk ikut', false]);
});

it('cuts a name between its emoji', () => {
  // Each of these emoji takes two UTF-16 units. The limit of 16 counts them whole: 15 and the
  // ellipsis.
  expect(potongNamaDuaKubuPacu3('🐯'.repeat(20), 16)).toBe(`${'🐯'.repeat(15)}…`);
});

it('plays the whole demo in every round', () => {
  const { game, maju } = gameUji({ siap: true });
  game.tambahKait(buatDemoDuaKubuPacu3(game.inti).langkah);
  maju(65);
  // 65 s run past the 60 s race, so this is the tally of one full round.
  const sekali = pembukuan(game.inti).gift;
  while (game.S.ronde < 2 || game.S.fase !== 'akhir') maju(1);
  expect(sekali).toBeGreaterThan(260);
  // The second round must add exactly as many gifts as the first, and the books must still balance
  // to within rounding.
  expect(pembukuan(game.inti)).toMatchObject({ gift: 2 * sekali, buku: expect.closeTo(0, 6) });
});
