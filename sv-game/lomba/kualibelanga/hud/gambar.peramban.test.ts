/*
 * Checks where the HUD's texts and cards end up, by drawing them in a browser with real fonts.
 * Each test imports the game's modules inside the page, builds a stage on a loose canvas, puts the
 * state it needs straight into keadaan and replaces a method of the drawing context with one that
 * takes notes. Drawing goes through tanpaCacheTeksLomba, so that the texts reach that replaced
 * method instead of a cached picture. The notes come back as plain data and are compared outside.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it('names both givers of two splashes on lines of their own, above a parade, and cuts a name that cannot be read', async () => {
  const hal = await bukaHalaman();
  const baris = await hal.evaluate(async () => {
    const { buatPentasKualibelanga } = await import('/game/lomba/kualibelanga/pentas.ts');
    const { tanpaCacheTeksLomba } = await import('/game/lomba/mesin/kanvas/index.ts');
    const Hud = await import('/game/lomba/kualibelanga/hud/index.ts');
    const { gambarKartuPawaiKualibelanga } = await import('/game/lomba/kualibelanga/hud/pawai.ts');
    const pentas = buatPentasKualibelanga({ kanvas: document.createElement('canvas') });
    // Both levels are merged only to unpack them in one go; keadaan is still the stage's own
    // object, so writing to it changes what is drawn.
    const { ctx, inti, keadaan } = { ...pentas, ...pentas.konteks };
    Hud.dengarGiftKartuLomba(pentas);
    inti.paksaFase('main');
    inti.terimaGift({ kind: 'maju5', n: 2, by: 'Ani' });
    // Sixty letters, far more than a card can show, so this name has to be cut.
    inti.terimaGift({ kind: 'maju5', n: 1, by: 'Wulandari '.repeat(6) });
    // One second for the queue, after which both cards are expected on the stage.
    Hud.langkahAntreanKartuLomba(pentas, 1);
    const ditulis = new Map<string, { y: number; lebar: number }>();
    // Adds the vertical shift of the current transform, since each card is drawn in its own
    // coordinates and their heights could not be compared otherwise. A text that is written twice
    // keeps its first place in the map, so the list follows the order of drawing.
    ctx.fillText = (teks, _x, y) =>
      void ditulis.set(teks, { y: ctx.getTransform().f + y, lebar: ctx.measureText(teks).width });
    // Begun a second ago, so that the parade's card is already in view.
    keadaan.pawaiV = { tim: 'maju', n: 1, top: [], t0: keadaan.now - 1, tampil: true };
    tanpaCacheTeksLomba(() => {
      Hud.gambarSplashBesarLomba(pentas);
      gambarKartuPawaiKualibelanga(pentas);
    });
    return [...ditulis].map(([teks, letak]) => ({ teks, ...letak }));
  });
  // Two gifts of 450 m give Ani 900 m, the single one gives 450 m. The long name loses its end,
  // but the gift's name behind it stays whole.
  expect(baris.map(({ teks }) => teks)).toEqual([
    'Ani ×2 · Komodo Kilat',
    'Tim KUALI +900 m',
    expect.stringMatching(/^Wulandari .*… · Komodo Kilat$/),
    'Tim KUALI +450 m',
    'PAWAI TIM KUALI',
    'Tim KUALI',
  ]);
  // The two givers' lines are more than 68 apart, so neither name is written over the other card's
  // text.
  expect(baris[2].y - baris[0].y).toBeGreaterThan(68);
  // From the last line to its card's foot, and from the parade's head to its title.
  expect(baris[4].y - baris[3].y).toBeGreaterThan(18 + 24);
  expect(baris[2].lebar).toBeLessThan(400);
  expect(hal.galat).toEqual([]);
});

// The limit depends on the phase: 460 during the race, 300 on the result, where less width is
// free.
it.each([
  ['the touch buttons', 'main', 460],
  ["the trophies' count", 'hasil', 300],
] as const)('ends a parade that the room above the HUD pushes down to the left of %s', async (_, fase, kanan) => {
  const hal = await bukaHalaman();
  const tepi = await hal.evaluate(async (fase) => {
    const { buatPentasKualibelanga } = await import('/game/lomba/kualibelanga/pentas.ts');
    const { tanpaCacheTeksLomba } = await import('/game/lomba/mesin/kanvas/index.ts');
    const { gambarKartuPawaiKualibelanga } = await import('/game/lomba/kualibelanga/hud/pawai.ts');
    const pentas = buatPentasKualibelanga({ kanvas: document.createElement('canvas') });
    const { ctx, keadaan } = { ...pentas, ...pentas.konteks };
    // Five long names with coins fill the card, so its width is tested under load.
    const top = Array.from({ length: 5 }, () => ({ nama: 'Wulandari Kusuma', koin: 99 }));
    const hasil = { pialaBaru: 'maju' } as typeof keadaan.hasil;
    // A large atas pushes the HUD down. The result holds just the trophy's new owner, the one
    // field this case sets.
    Object.assign(keadaan, { atas: 256, fase, faseT: 1, now: 9, hasil });
    keadaan.pawaiV = { tim: 'mundur', n: 12, top, t0: 8, tampil: true };
    const tepi: number[] = [];
    // Notes the right edge of each rounded box, and the furthest one counts.
    ctx.roundRect = (x: number, _y: number, w: number) => void tepi.push(x + w);
    tanpaCacheTeksLomba(() => gambarKartuPawaiKualibelanga(pentas));
    return Math.max(...tepi);
  }, fase);
  // The lower limit proves that a card was drawn at all: with no box noted, Math.max would give
  // minus infinity and pass the upper limit.
  expect(tepi).toBeGreaterThan(200);
  expect(tepi).toBeLessThan(kanan);
});

it('writes short names whole on the tags of viewers and rowers', async () => {
  const hal = await bukaHalaman();
  const nama = ['Ani', 'Wawan', 'MAMA', 'Dedi Sultan Juragan'];
  const ditulis = await hal.evaluate(async (nama) => {
    const { buatPentasKualibelanga } = await import('/game/lomba/kualibelanga/pentas.ts');
    const { gambarPenontonKualibelanga } = await import('/game/lomba/kualibelanga/dunia/penonton.ts');
    const { buatPentasPacu3 } = await import('/game/lomba/pacu3/pentas.ts');
    const { gambarPendukungPacu3 } = await import('/game/lomba/pacu3/jalur/tanda.ts');
    const { poseJalurBaru } = await import('/game/lomba/pacu3/jalur/pose.ts');
    const { tanpaCacheTeksLomba } = await import('/game/lomba/mesin/kanvas/index.ts');
    const kali = buatPentasKualibelanga({ kanvas: document.createElement('canvas') });
    const perahu = buatPentasPacu3({ kanvas: document.createElement('canvas') });
    const orang = { tim: 'maju', lv: 1, t0: 0, gaya: 0 } as const;
    return nama.map((satu) => {
      const teks: string[] = [];
      // Both canvases write into the same list, which is new for each name.
      for (const { konteks } of [kali, perahu]) konteks.ctx.fillText = (isi) => void teks.push(isi);
      kali.keadaan.penonton = [{ ...orang, nama: satu, x: 600, seq: 1 }];
      perahu.keadaan.kursi.maju[0] = { nama: satu, lv: 1, t0: 0, emas: false };
      // The seat was taken at 0, so at 1 the rower has been sitting for a second.
      perahu.keadaan.now = 1;
      tanpaCacheTeksLomba(() => {
        gambarPenontonKualibelanga(kali);
        gambarPendukungPacu3(perahu, 'maju', { ...poseJalurBaru(), x: 300, y: 600, skala: 1 });
      });
      // A text that is written more than once, or alike in both scenes, counts once.
      return [...new Set(teks)];
    });
  }, nama);
  const dipotong = expect.stringMatching(/^Dedi Sultan.*…$/);
  // Short names give one entry, since both scenes write them alike. The long one gives two,
  // because the two tags cut it at different lengths.
  expect(ditulis).toEqual([['Ani'], ['Wawan'], ['MAMA'], [dipotong, dipotong]]);
});

it("gives a name on Lomba Perahu's podium all the room that its coins leave", async () => {
  const hal = await bukaHalaman();
  const ditulis = await hal.evaluate(async () => {
    const { buatPentasPacu3 } = await import('/game/lomba/pacu3/pentas.ts');
    const { gambarPodiumPacu3 } = await import('/game/lomba/pacu3/hud/podium.ts');
    const { tanpaCacheTeksLomba } = await import('/game/lomba/mesin/kanvas/index.ts');
    const pentas = buatPentasPacu3({ kanvas: document.createElement('canvas') });
    // The same name twice, once beside a short number and once beside a long one, so that only the
    // coins can make the difference.
    const maju = [190, 123_456].map((koin) => ({ nama: 'Rina Bandung', av: '', koin, tim: 'maju' }));
    Object.assign(pentas.keadaan, { hasil: { podium: { maju, mundur: [] } } });
    const teks: string[] = [];
    pentas.konteks.ctx.fillText = (isi) => void teks.push(isi);
    tanpaCacheTeksLomba(() => gambarPodiumPacu3(pentas, 'maju', 200));
    return [...new Set(teks)].filter((isi) => isi.startsWith('Rina'));
  });
  // Beside 190 the name stays whole; beside 123456 it has to give way and ends in an ellipsis.
  expect(ditulis).toEqual(['Rina Bandung', expect.stringMatching(/^Rina B.*…$/)]);
});

// Run with both signs, so that the lead is tested on either side of the bar.
it.each([-22_000, 22_000])('keeps a lead of %i m off what the other team has pushed', async (gap) => {
  const hal = await bukaHalaman();
  const kotak = await hal.evaluate(async (selisih) => {
    const { buatPentasKualibelanga } = await import('/game/lomba/kualibelanga/pentas.ts');
    const { tanpaCacheTeksLomba } = await import('/game/lomba/mesin/kanvas/index.ts');
    const { gambarBilahSelisihLomba } = await import('/game/lomba/mesin/hud/bilah.ts');
    const pentas = buatPentasKualibelanga({ kanvas: document.createElement('canvas') });
    const { ctx } = pentas.konteks;
    // Both teams have pushed equally far, which is why the same number has to appear twice.
    Object.assign(pentas.keadaan, { gap: selisih, meter: { maju: 34_567, mundur: 34_567 } });
    const ditulis = new Map<string, [kiri: number, kanan: number]>();
    // The key holds the position as well as the text; by text alone the two equal distances would
    // fall together and only two entries would be left.
    ctx.fillText = (teks, x) => void ditulis.set(`${teks} ${x}`, [x, x + ctx.measureText(teks).width]);
    tanpaCacheTeksLomba(() => gambarBilahSelisihLomba(pentas, 0));
    // Sorted by left edge, so that neighbours in the list are neighbours on the bar.
    return [...ditulis.values()].sort(([a], [b]) => a - b);
  }, gap);
  expect(kotak).toHaveLength(3);
  // Each text must end before the next begins.
  expect(kotak[0][1]).toBeLessThan(kotak[1][0]);
  expect(kotak[1][1]).toBeLessThan(kotak[2][0]);
});
