/*
 * Checks the game definitions as a set, then single helpers against worked numbers. The first
 * block loops over the ids in DEFINISI_GAME, so a newly registered game is tested without an edit
 * here. The tables and later tests pin down texts, distances, tier prices, HUD swaps, donation
 * codes and the moving of a gift between rows. They run the real shared rules without mocks, so
 * changed balance numbers or Indonesian wording show up here as failures.
 */
import { describe, expect, it } from 'vitest';
import { buatSetelanBawaan } from '../../../sv-game/shared/tanjakan/setelan';
import { DAFTAR_TIM } from '../../../sv-game/shared/tim';
import { barisGiftSama, pasangGiftBaris, teksGiftDipindah } from './baris-event';
import { ambilDefinisiGame, DEFINISI_GAME, gambarAksiGame } from './definisi';
import { modulKualiBelanga, modulPacu3 } from './lomba';
import { teksMeterPentoldaki } from './pentoldaki';
import { pecahTampilTangga, tabelTingkatMelayang, tanggaAksi } from './tangga';
import { detikLintasan, kodeDonasiAktifTanjakan, pilihVersiTanjakan, tukarOverlayVersi } from './tanjakan';
import { teksMeterZombi } from './zombi';

const { tanjakan, zombi } = DEFINISI_GAME;

describe('the definitions', () => {
  // Three things must agree for a game: its key in the table, its own id, and its default
  // settings, which have to pass through its cleaner unchanged.
  it.each(Object.keys(DEFINISI_GAME))('agree with the catalogue and the cleaner of %s', (id) => {
    const game = ambilDefinisiGame(id)!;
    const bawaan = game.setelanBawaan();
    expect([game.id, game.clean(bawaan)]).toEqual([id, bawaan]);
    for (const tim of DAFTAR_TIM) {
      // Collects the default kind of a new row, the like kind and whatever 137 coins buy on the
      // join ladder; each must belong to the team it was taken from.
      const kinds = [
        game.TIM[tim].bawaan,
        game.like[tim],
        ...game.pecahTangga(137, bawaan.join, tim).map((b) => b.kind),
      ];
      for (const kind of kinds) {
        // The kind sits in both arrays so that a failure names the one that went to the wrong
        // team.
        expect([kind, game.timBaris({ aksi: { kind } })]).toEqual([kind, tim]);
        expect(game.meter(kind)).toBeGreaterThan(0);
        expect(game.efekAksi(kind)).toMatch(/\d/);
      }
    }
  });

  it('exist for web games only', () => {
    // `constructor` is a name every plain object inherits, so a lookup without an own-key check
    // would return a function instead of null.
    expect(['royale', 'lari', 'constructor'].map((id) => ambilDefinisiGame(id))).toEqual([null, null, null]);
  });

  // Kinds named `x` do not exist and show the fallback picture. The `pacu6` row proves that this
  // game shares the picture folder of `pacu`.
  it.each([
    ['tanjakan', 'nitro', 'tanjakan-aksi/sapi'],
    ['bendungan', 'likeBanjir', 'bendungan-aksi/like'],
    ['bendungan', 'x', 'bendungan-aksi/hujan'],
    ['pacu6', 'x', 'pacu-aksi/sorak'],
    ['pacu3', 'likeMundur', 'pacu3-aksi/mundur1'],
    ['pacu3', 'likeMaju', 'pacu3-aksi/maju1'],
    ['zombi', 'kerupukKebun', 'zombi-aksi/kerupukKebun'],
  ])('find the picture of an action: %s %s', (id, kind, jalur) => {
    expect(gambarAksiGame(ambilDefinisiGame(id)!, kind)).toBe(`./sv-games/${jalur}.webp`);
  });
});

// The calls in this table run while the file loads, before any test starts, so one that throws
// fails the whole file and not just its row.
it.each([
  [tanjakan.efekAksi('jet', 0.5), '−500 m mundur'],
  [tanjakan.meter('jet'), 1000],
  [tanjakan.ketLike('mundur', 1.5), '−2,25 m'],
  [tanjakan.ketLike('maju', 1, { panjangArena: 2000 }), '+3 m'],
  [detikLintasan({ panjangArena: 1000, kmjMaks: 240 }), 15],
  [teksMeterZombi(null, 'maju', 7), 'maju 22 m'],
  [teksMeterZombi(null, 'maju', 150), 'maju 585 m'],
  [teksMeterZombi(null, 'maju', 0), 'maju 3 m'],
  [teksMeterZombi({ mKoin: 2 }, 'mundur', 7), 'mundur 14 m'],
  [zombi.pecahKolom?.(45, 'maju').map(({ kind }) => zombi.AKSI[kind].tingkat), [5, 3, 2]],
  [teksMeterPentoldaki(null, 'maju', 7), 'naik 11,3 m'],
  [teksMeterPentoldaki(null, 'maju', 150), 'naik 316 m'],
  [teksMeterPentoldaki(null, 'mundur', 0), 'turun 0 m'],
  [teksMeterPentoldaki({ mKoin: 0.5 }, 'maju', 7.9), 'naik 3,5 m'],
  [
    [tanggaAksi('naik2', 1, 12), tanggaAksi('naik2', 3, 12), tanggaAksi('likeNaik', 5), tanggaAksi('x')],
    [176, 420, 5, 0],
  ],
  [pecahTampilTangga(150, {}, 'mundur'), [{ i: 3, kali: 1, kind: 'turun4', tangga: 3000 }]],
  [
    [modulKualiBelanga.lajuLomba({}), modulPacu3.lajuLomba({})],
    [5, 1000 / 180],
  ],
] as [unknown, unknown][])('says what an action is worth: %j', (hasil, harapan) => {
  expect(hasil).toEqual(harapan);
});

it("prices the melayang tiers by the document's board and rate", () => {
  // A list of two prices is no valid board, so the ten built-in prices are used.
  const bawaan = tabelTingkatMelayang(100, { papan: { koin: [5, 1] } });
  expect(bawaan.map(({ tangga }) => tangga)).toEqual([10, 67, 140, 320, 500, 1978, 3980, 5980, 9980, 19980]);
  // Tier 6 is cinematic but does not take over yet. Its 1978 steps at no more than 100 a second
  // last about 19.94 seconds.
  expect(bawaan[5]).toMatchObject({ sinema: true, kuasai: false, dur: expect.closeTo(19.94, 1) });
  const koin = [2, 4, 6, 8, 10, 12, 14, 16, 18, 20];
  // The last tier costs 20 coins at 2 steps a coin, hence 40 steps.
  expect(tabelTingkatMelayang(100, { papan: { koin }, aturan: { tanggaKoin: 2 } })[9].tangga).toBe(40);
});

describe('tanjakan', () => {
  it('keeps a HUD for each version, through the cleaner too', () => {
    const awal = buatSetelanBawaan();
    const lain = tukarOverlayVersi(awal.overlay, 'baru', '2d');
    const widget = Object.keys(lain.on)[0] as keyof typeof lain.on;
    // Changes one field that belongs to the version (`on`) and one that all versions share
    // (`ruangAtas`), to tell them apart after the way back.
    const diubah = { ...lain, ruangAtas: 20, on: { ...lain.on, [widget]: !lain.on[widget] } };
    const kembali = tukarOverlayVersi(tanjakan.clean({ ...awal, overlay: diubah }).overlay, '2d', 'baru');
    expect(kembali).toMatchObject({ on: awal.overlay.on, ruangAtas: 20 });
    // The entry of the version now in use has been taken out of the reserve; only the one just
    // left remains there.
    expect(Object.keys(kembali.cadangVersi)).toEqual(['2d']);
    expect(kembali.cadangVersi['2d']?.on).toEqual(diubah.on);
    // An unknown version counts as `baru`, so nothing is swapped and the very same object comes
    // back.
    expect(tukarOverlayVersi(lain, 'asing', 'baru')).toBe(lain);
    expect(pilihVersiTanjakan(awal.aturan, awal.aturan.versiPilih)).toBe(awal.aturan);
  });

  it('gives a donation code to the team of its action', () => {
    const donasi = { on: true, kode: 'SAPI', harga: 500 };
    const { events } = tanjakan.clean({
      format: 4,
      events: [{ pemicu: { gift: 'Rose' }, aksi: { kind: 'sapi' }, donasi }],
    });
    // The code comes out in lower case, and the team follows from the action: `sapi` pushes for
    // `mundur`.
    expect(kodeDonasiAktifTanjakan({ events })).toMatchObject([{ kode: 'sapi', harga: 500, tim: 'mundur' }]);
  });
});

it('takes a gift from every row that has its id or its name', () => {
  const baris = (id: string, kind: string, gift: string, giftId: number, jenis = 'hadiah') => ({
    id,
    pemicu: { jenis, gift, giftId },
    aksi: { kind },
  });
  // The first row matches by id alone and the next two by name alone, whatever the case. The like
  // row has both but is no gift row, so it must stay.
  const events = [
    baris('id', 'roket', 'Mawar', 5655),
    baris('nama', 'sapi', 'ROSE', 1),
    baris('lagi', 'jet', 'rose', 0),
    baris('like', 'sapi', 'Rose', 5655, 'like'),
    baris('lain', 'sapi', 'GG', 0),
  ];
  const baru = baris('baru', 'sapi', 'Rose', 5655);
  // With an empty row id the new row comes from the callback and goes to the end.
  expect(pasangGiftBaris({ events }, baru.pemicu, '', () => baru).events).toEqual([events[3], events[4], baru]);
  // With the id of an existing row, that row takes the gift and keeps its id, while the other
  // holders of the gift are dropped.
  expect(pasangGiftBaris({ events }, baru.pemicu, 'lain').events).toEqual([events[3], { ...baru, id: 'lain' }]);
  // Three rows lose the gift but only two teams are named: each team appears once.
  expect(teksGiftDipindah('Rose', barisGiftSama(events, baru.pemicu), tanjakan.timBaris, tanjakan.TIM)).toBe(
    'Satu gift hanya untuk satu baris: Rose dipindah dari Tim maju & Tim mundur.',
  );
});
