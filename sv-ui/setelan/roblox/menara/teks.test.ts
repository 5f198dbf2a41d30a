/*
 * Checks the texts and table rows that teks builds from the menara settings, on the default
 * document and on boards with other prices, rules or gifts. Expected numbers are written out, so a
 * change of the defaults shows up here.
 */
import { expect, it } from 'vitest';
import { cleanMenaraM } from '../../../../sv-game/shared/menara';
import {
  barisGiftLainMenara,
  daftarCaraMainMenara,
  efekTingkatMenara,
  kakiTabelTingkat,
  teksAksiGratisMenara,
} from './teks';

const bawaan = cleanMenaraM();
/**
 * One empty cell for each tier: a column without gifts.
 */
const kosong = bawaan.papan.koin.map((): object[] => []);

it("tells a gift's action by its tier, and its steps by its own coins", () => {
  const baris = (koin: number) => barisGiftLainMenara(koin, bawaan.aturan, bawaan.papan);
  expect(baris(5000)).toMatchObject({ naik: 'pinisiLangit', tangga: 100_000, detik: 1000, kuasai: true });
  // Zero is raised to one coin, and 149.6 is rounded to 150.
  expect([baris(0).koin, baris(149.6)]).toEqual([1, baris(150)]);
  expect(baris(150)).toMatchObject({ turun: 'nagaMerah', tangga: 3000, sinema: true, kuasai: false });
  // The first cinematic price is 120, so the sample gift is 120 + 51 = 171 coins, or 3,420 steps
  // at 20 a coin. 250 coins make 5,000 steps, which take 50 seconds at 100 a second.
  const mahal = cleanMenaraM({ papan: { koin: [2, 6, 12, 25, 40, 120, 250, 400, 600, 1200] } });
  expect(kakiTabelTingkat(mahal)).toMatch(
    /gift 171 koin = Roket Langit \/ Naga Merah 3\.420 tangga.*\(250 koin = 0:50, 1\.200 koin = 4:00\)/,
  );
  expect(kakiTabelTingkat(cleanMenaraM({ aturan: { tanggaKoin: 3 } }))).toContain('(199 koin = 0:13, 999 koin = 0:30)');
  expect(
    [bawaan, cleanMenaraM({ aturan: { sinematik: 'mati' } })].map((dok) => efekTingkatMenara(dok, 'mundur', 6)),
  ).toEqual(['−3.980 tangga · 0:40 · momen kamera · MENGUASAI', '−3.980 tangga · 0:40 · MENGUASAI']);
  expect(
    ['penuh', 'mati'].map((sinematik) =>
      daftarCaraMainMenara(cleanMenaraM({ aturan: { sinematik } }))
        .join()
        .includes('MOMEN KAMERA'),
    ),
  ).toEqual([true, false]);
  expect(
    (['tim', 'turun'] as const).map((sisi) => teksAksiGratisMenara({ on: true, sisi, tingkat: 2, tangga: 25 })),
  ).toEqual(['Layangan Tarik / Ember Tumpah · 25 tangga', 'Ember Tumpah · 25 tangga']);
});

it.each([
  [
    bawaan.papan.gift,
    /TURUN\)\. Gift Rose = gabung Tim NAIK \+ Balon Peri, gift \S+ = gabung Tim TURUN \+ Kulit Pisang\.$/,
  ],
  [
    { maju: kosong, mundur: kosong.with(2, [{ gift: 'Rosa' }]) },
    /TURUN\)\. Gift Rosa = gabung Tim TURUN \+ Seruduk Badak\.$/,
  ],
  [{ maju: kosong, mundur: kosong }, /\(Tim TURUN\)\.$/],
])('names the gifts by which a viewer joins: %#', (gift, akhir) => {
  // The second entry is the one about joining; the end anchor proves that nothing follows when no
  // gift is set.
  expect(daftarCaraMainMenara(cleanMenaraM({ papan: { gift } }))[1]).toMatch(akhir);
});
