/*
 * Drives whole races through the test bench and checks what the race's HUD shows as time passes:
 * the strip's words, gift cards, numbers, banners and the room they leave each other. Each test
 * starts a fresh race, sends gifts or taps, steps the clock with `jalan`, and then reads the state
 * or a layout function; no picture is compared. Time adds up within a test, so a later expectation
 * depends on all the steps before it, and changing one wait shifts those that follow.
 */
import { expect, it } from 'vitest';
import { LETAK_KOMENTAR_GAME } from '../../../shared/letak-komentar';
import { tinggiAngkaLomba } from '../../mesin/hud/angka';
import { spandukTampil } from '../../mesin/hud/spanduk';
import type { StikerLomba } from '../../mesin/kanvas/stiker';
import { tertutup } from '../../mesin/kartu/gerak';
import { dasarKolomMini } from '../../mesin/kartu/mini';
import { posisiSplashSampingLomba } from '../../mesin/kartu/samping';
import { LEBAR_PANGGUNG_LOMBA, TINGGI_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { gameUji } from '../bantu-uji';
import { teksStripKayuh } from './kayuh';
import { kakiStikerSampingPacu3 } from './wilayah-host';

function lombaUji() {
  const uji = gameUji();
  uji.skenario.jalankanLomba();
  return uji;
}

it('tells in the strip how the paddling goes, and first what was wrong with a bad tap', () => {
  const { game, skenario, jalan, S } = lombaUji();
  // Moves the same race on by this many seconds before it reads the strip, so the waits in the
  // lists below add up.
  const setelah = (detik: number) => {
    jalan(detik);
    return teksStripKayuh(S);
  };
  expect(setelah(0.3)).toBe('KAYUH DI KETUKAN');
  skenario.ketukOtomatis();
  expect([setelah(0.6), setelah(24)]).toEqual(['SERENTAK ×1 · LAJU +2 %', 'SERENTAK ×41 · +6 %']);
  skenario.ketukOtomatis('diam');
  // The 0.2 s and 0.38 s steps below reach 0.58 s after this call. By then the 0.45 s pop with the
  // reason has run out, and the strip falls back to the text of the host's state.
  game.inti.tekan(S.now + 0.1);
  expect([0.2, 0.38, 1.2, 3].map(setelah)).toEqual([
    'KACAU! terlalu cepat',
    'KACAU! · RANTAI 0',
    'CAPEK · MELAMBAT',
    'AYO KAYUH!',
  ]);
  skenario.ketukOtomatis();
  skenario.keSisa(9);
  expect(setelah(1.5)).toMatch(/^PACU! ×2 · ×\d · \+4 %$/);
  // The strength is a percentage: with the chain unchanged, 60 turns +4 % into +2,4 %. No time
  // passes, so this also proves that the remembered text heeds the strength.
  S.A.hostKuat = 60;
  expect(teksStripKayuh(S)).toMatch(/ · \+2,4 %$/);
});

it('shows one big card a team: the next waits for it to leave', () => {
  const { game, jalan, S } = lombaUji();
  const kartu = () => S.splash.map(({ nama, lain }) => `${nama}+${lain}`);
  game.kirim('maju4', 1, 'Ani');
  jalan(0.5);
  game.kirim('maju4', 1, 'Budi');
  game.kirim('mundur4', 1, 'Cici');
  jalan(1.4);
  // After 1.9 s Budi's gift is still waiting behind Ani's card, while Cici's, for the other team,
  // has not had to wait. At 2.8 s both first cards are gone and Budi's is up.
  expect(kartu()).toEqual(['Ani+0', 'Cici+0']);
  jalan(0.9);
  expect(kartu()).toEqual(['Budi+0']);
});

it.each([
  [99, 2999],
  [2999, 99],
])('lets no combo of %i coins a second keep a team mate with %i from a card of his own', (koin, sekali) => {
  const { game, jalan, S } = lombaUji();
  // A set keeps the order of first sight, so the final check also says that Ani's card came before
  // Budi's.
  const tampil = new Set<string>();
  for (let detik = 0; detik < 12; detik++) {
    game.kirim('maju5', 1, 'Ani', '', '', koin);
    // Budi gives once in the middle of Ani's combo, which leaves seven seconds for his card to
    // turn up. The two price pairs make him once the dearer and once the cheaper giver.
    if (detik === 5) game.kirim('maju5', 1, 'Budi', '', '', sekali);
    jalan(1);
    for (const { nama } of S.splash) tampil.add(nama);
  }
  expect([...tampil]).toEqual(['Ani', 'Budi']);
});

it('shows the true metres of a combo of gifts that differ in price', () => {
  const { game, jalan, S } = lombaUji();
  game.kirim('maju5', 2, 'Ani', '', '', 100);
  jalan(0.5);
  game.kirim('maju5', 1, 'Ani', '', '', 5000);
  jalan();
  // A card keeps one figure of metres for all its gifts, so the count times that figure must give
  // the team's total even though the gifts cost 100 and 5000 coins.
  expect(S.splash.map(({ n, meter }) => [n, n * meter])).toEqual([[3, expect.closeTo(S.meter.maju)]]);
});

it('shows a side card that two newer ones have covered again when its giver sends more', () => {
  const { game, pentas, jalan, S } = lombaUji();
  const tampilSetelah = (nama: string) => {
    game.kirim('maju3', 1, nama);
    jalan(0.1);
    return S.splash.filter((kartu) => !tertutup(pentas, kartu)).map((kartu) => `${kartu.nama} ${kartu.n}`);
  };
  // The first two results are dropped. The third shows Ani covered by Budi and Citra; her second
  // gift then raises her count to 2, brings her card back and covers Budi's.
  expect(['Ani', 'Budi', 'Citra', 'Ani'].map(tampilSetelah).slice(2)).toEqual([
    ['Budi 1', 'Citra 1'],
    ['Citra 1', 'Ani 2'],
  ]);
});

it('leaves the faces of the splashes free of team maju’s small cards', () => {
  const { pentas } = lombaUji();
  expect(dasarKolomMini(pentas, 'maju')).toBeLessThan(pentas.rupa.tata.garisSplash * TINGGI_PANGGUNG_LOMBA);
});

it('leaves the small cards of team mundur free of the phone’s comments', () => {
  const { x, w } = LETAK_KOMENTAR_GAME.pacu3;
  expect((x + w) * LEBAR_PANGGUNG_LOMBA).toBeLessThan(lombaUji().pentas.rupa.tata.kolomMini.mundur.x);
});

it('adds a team’s hits of one tier into one number', () => {
  const { game, jalan, S } = lombaUji();
  for (const nama of ['Ani', 'Budi', 'Cici']) {
    game.kirim('maju2', 1, nama);
    jalan(0.2);
  }
  // The hits come 0.2 s apart, well within the second in which a number still takes hits of its
  // team and tier. The one-element list also fails if a second number appears.
  jalan(0.7);
  expect(S.angka).toMatchObject([{ nilai: expect.closeTo(S.meter.maju) }]);
});

it('lets no two numbers lie on each other in a flood', () => {
  const { skenario, jalan, S } = lombaUji();
  skenario.banjir(60, 4);
  for (let i = 0; i < 240; i++) {
    jalan();
    // Tests each number as it comes up, against all that are showing then. Two count as
    // overlapping when they are less than 60 apart across and less than 12 apart in height.
    const baru = S.angka.filter(({ t }) => t < 0.1);
    const tertindih = baru.filter((atas) =>
      S.angka.some(
        (lain) =>
          lain !== atas &&
          Math.abs(lain.x - atas.x) < 60 &&
          Math.abs(tinggiAngkaLomba(lain) - tinggiAngkaLomba(atas)) < 12,
      ),
    );
    expect(tertindih).toEqual([]);
  }
});

it('clears the banners for the photo, and holds new ones back until it is over', () => {
  const { game, pentas, skenario, jalan, bunyi } = lombaUji();
  const tampil = (detik: number) => {
    jalan(detik);
    return spandukTampil(pentas)?.teks;
  };
  skenario.keSisa(10.2);
  expect(tampil(0.4)).toBe('PACU!');
  skenario.beruntun();
  // Counted from the streak, these looks fall at 0.1, 1.9, 2.2 and 3.7 s: the banner is held back
  // through the first two, shows at the third and has left by the fourth.
  expect([0.1, 1.8, 0.3, 1.5].map(tampil)).toEqual([undefined, undefined, '×3 BERUNTUN', undefined]);
  expect(bunyi.filter((kunci) => /Cekrek|Finis|Menang/.test(kunci))).toEqual(['lpCekrek', 'lpFinis', 'lpMenang']);

  skenario.fotoFinis();
  jalan(0.1);
  // The new round starts just 0.1 s into the photo, and its banner must not be held back by it.
  game.rondeBaru();
  expect(tampil(0.1)).toBe('LOMBA 3');
});

const STIKER = { w: 260, h: 260, padBawah: 10 } as StikerLomba;

it('keeps a side card off the drum, wherever the streamer puts that', () => {
  const { game, pentas, jalan, S } = lombaUji();
  // Works the place out anew at each call, so the same card can be measured before and after the
  // layout changes without a step in between.
  const kaki = () => posisiSplashSampingLomba(pentas, S.splash[0], STIKER, kakiStikerSampingPacu3).y;
  game.kirim('mundur3', 1, 'Budi');
  jalan(0.4);
  expect(kaki()).toBeCloseTo(879.6 + 14 + 240);
  game.setOverlay({ letak: { host: { x: -400, y: -300, s: 1 } } });
  expect(kaki()).toBe(1100);
});

it('lets side stickers share their room, and shrinks them for a newer one and for a big splash', () => {
  const { game, pentas, jalan, S } = lombaUji();
  const lebarSetelah = (kind: string, nama: string) => {
    game.kirim(kind, 1, nama);
    jalan(0.3);
    // Leaves out the big card, so the last result still lists the three side cards, oldest first.
    const samping = S.splash.filter(({ jenis }) => jenis === 'samping');
    return samping.map((kartu) => Math.round(STIKER.w * posisiSplashSampingLomba(pentas, kartu, STIKER).sk));
  };
  expect(lebarSetelah('maju3', 'Ani')).toEqual([260]);
  expect(lebarSetelah('mundur3', 'Budi')).toEqual([186, 186]);
  // Citra's card pushes the older one of her own team down to 63, while Budi's on the other side
  // keeps 186. The big splash then brings all three to 63.
  expect(lebarSetelah('maju3', 'Citra')).toEqual([63, 186, 186]);
  expect(lebarSetelah('maju4', 'Dewi')).toEqual([63, 63, 63]);
});
