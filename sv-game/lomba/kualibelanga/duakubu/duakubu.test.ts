/*
 * Plays whole matches without a canvas and checks what would be shown and heard. A helper joins
 * the real core, director, visuals, cinema and sound cues, steps them at 60 frames a second and
 * sends them gifts by tier. The sound engine is replaced by stubs that write each cue into a list.
 * The tests on pushes, holds, cinema and sound all run on that helper. The tables and the like
 * counter at the end call plain functions directly and need no match.
 */
import { describe, expect, it } from 'vitest';
import type { Tim } from '../../../shared/tim';
import { BEDA_DUAKUBU } from '../../dua-kubu/beda';
import { buatIntiDuaKubu } from '../../dua-kubu/inti';
import { buatSutradaraDuaKubu } from '../../dua-kubu/sutradara';
import { pendekkanTeks } from '../../dua-kubu/teks';
import { catatLike } from './hud/like';
import type { HitunganLike } from './konteks';
import { normalkanMasukanDuaKubu } from './masukan';
import { tataPendukung } from './pelari/pendukung';
import { buatSinemaDuaKubuKualibelanga } from './sinema/atur';
import { pasangIsyaratSuara } from './suara/isyarat';
import { buatVisualDuaKubuKualibelanga } from './visual';

/**
 * Builds one match of 120 s. Given a snapshot it carries on from there, otherwise it starts at
 * once.
 */
function lomba(potret?: unknown) {
  const inti = buatIntiDuaKubu({ aturan: { durasi: 120 } });
  const A = buatSutradaraDuaKubu(inti, BEDA_DUAKUBU.kualibelanga.sutradara);
  const vis = buatVisualDuaKubuKualibelanga(inti, A);
  const sinema = buatSinemaDuaKubuKualibelanga(inti, A, vis);
  const terdengar: string[] = [];
  const mesin = { pasang() {}, perbarui() {}, musikAkhir: (on: boolean) => void terdengar.push(`finale ${on}`) };
  // push returns the new length, so `bunyi` notes the cue and reports true.
  const suara = pasangIsyaratSuara(inti, A, mesin, { muat() {}, bunyi: (kunci) => terdengar.push(kunci) > 0 });
  function maju(detik: number) {
    // At least one step, so maju(0) means a single frame and maju(0.5) means 30.
    for (let i = 0; i < Math.max(1, Math.round(60 * detik)); i++) {
      // The core steps first, then those that read it, and the sounds last.
      inti.langkah(1 / 60);
      for (const bagian of [A, vis, sinema]) bagian.langkah();
      suara(1 / 60);
    }
  }
  // The coins are looked up from the match's own table, so a test names a tier and not a price.
  // `lain` can override any field.
  const gift = (tim: Tim, tingkat: number, nama = 'Ani', lain = {}) =>
    inti.terima({ jenis: 'gift', tim, koin: inti.S.T.koin[tingkat - 1], nama, ...lain });
  // Comes after all parts are joined, so they are in place when the match begins or returns.
  if (potret) inti.pulih(potret);
  else inti.paksaMulai();
  return { inti, A, vis, sinema, terdengar, maju, gift };
}

describe('pushes and holds on show', () => {
  // Five more gifts of the same tier would stretch the push further, but it stops at 6 s and keeps
  // the first giver's name and start. Tier 2 changes nothing, while tier 4 starts afresh under its
  // own giver.
  it('stretches a push by its own tier up to 6 s, ignores a lower one and restarts for a higher', () => {
    const { vis, maju, gift } = lomba();
    gift('maju', 3);
    for (let i = 0; i < 5; i++) {
      maju(1);
      gift('maju', 3, 'Budi');
    }
    gift('maju', 2, 'Cici');
    expect(vis.dorongAktif('maju')).toMatchObject({ tingkat: 3, nama: 'Ani', t0: 0, dur: 6 });
    gift('maju', 4, 'Dodi');
    expect(vis.segar('maju', 4, 'Dodi')).toBe(true);
  });

  // The hold of tier 6 falls on `mundur`, whose tiers 3 and 1 then have to wait. `dorong` shows
  // the waiting push, `dorongAktif` gives null for it.
  it('lets the highest push of a held side wait, and starts it at the release', () => {
    const { inti, A, vis, maju, gift } = lomba();
    gift('mundur', 2);
    maju(1);
    gift('maju', 6, 'Budi');
    gift('mundur', 3, 'Cici');
    gift('mundur', 1, 'Dodi');
    expect(vis.dorongAktif('mundur')).toBeNull();
    expect(vis.dorong('mundur')).toMatchObject({ tingkat: 3, nama: 'Cici', tunggu: true, meterTunda: 38 });
    expect(A.pop.mundur.at(-1)?.tunda).toBe(true);
    // Just past the release: the push is fresh, and the goose is still on show as it leaves with
    // `habis`.
    maju(inti.sisaTahan('mundur') + 0.1);
    expect(vis.segar('mundur', 3, 'Cici')).toBe(true);
    expect(vis.tahanAktif('mundur')).toMatchObject([{ jenis: 'soang', cara: 'habis' }]);
    maju(1.5);
    expect(vis.tahanAktif('mundur')).toEqual([]);
  });

  // A second gift of the same kind does not restart the picture, so its age is still 1 s. A
  // different kind first sends the old one off.
  it('keeps a hold picture for its own kind, and lets it leave before another comes', () => {
    const { vis, maju, gift } = lomba();
    gift('maju', 9);
    maju(1);
    gift('maju', 9, 'Budi');
    expect(vis.tahanAktif('mundur')).toMatchObject([{ jenis: 'komodo', u: expect.closeTo(1) }]);
    gift('maju', 10);
    maju(0.7);
    // The match compares the length of the list too, so 0.7 s after the change the crackers must
    // not be there yet. At 0.9 s they are second, behind the leaving komodo.
    expect(vis.tahanAktif('mundur')).toMatchObject([{ jenis: 'komodo', cara: 'ganti' }]);
    maju(0.2);
    expect(vis.tahanAktif('mundur')[1]).toMatchObject({ jenis: 'kerupuk', keluar: null });
  });

  it('shows the hold that a snapshot brings back', () => {
    const lama = lomba();
    lama.gift('mundur', 8);
    lama.maju(1);
    const { vis, maju } = lomba(lama.inti.potret());
    // One frame is enough for the visuals to pick up the restored hold.
    maju(0);
    expect(vis.tahanAktif('maju')).toMatchObject([{ jenis: 'gerobak', penahan: 'mundur', keluar: null }]);
  });

  // The free gift and the one of tier 5 get no spotlight. Ani's two gifts count as one entry with
  // the higher tier, although Budi's came between them.
  it('gives each paying giver of a small gift the spotlight for a second at least', () => {
    const { vis, maju, gift } = lomba();
    gift('maju', 1, 'Gratis', { gratis: 'follow' });
    gift('maju', 5, 'Besar');
    gift('maju', 1);
    gift('maju', 2, 'Budi');
    gift('maju', 3);
    maju(0.9);
    expect(vis.V.sorot.maju).toMatchObject({ nama: 'Ani', n: 2, tk: 3 });
    maju(0.2);
    expect(vis.V.sorot.maju?.nama).toBe('Budi');
    maju(3);
    expect(vis.V.sorot.maju).toBeNull();
  });
});

describe('cinema', () => {
  type Lomba = ReturnType<typeof lomba>;
  // Each row names the tier of Ani's gift, what happens before it, and whether the cinema should
  // run. The rows sit on both sides of a limit: with 14 s left tier 8 gets it and tier 9 does not,
  // and so do the 23rd and 24th gift.
  it.each<[string, number, (satu: Lomba) => unknown, boolean]>([
    ['tier 6', 6, () => {}, false],
    ['tier 8 with 14 s left', 8, ({ inti }) => inti.keSisa(14), true],
    ['tier 9 with 14 s left', 9, ({ inti }) => inti.keSisa(14), false],
    ['the 23rd gift of a second', 7, ({ gift }) => gift('mundur', 1, 'Budi', { n: 22 }), true],
    ['the 24th', 7, ({ gift }) => gift('mundur', 1, 'Budi', { n: 23 }), false],
    ['a counter-hold', 10, ({ gift }) => gift('mundur', 5, 'Budi'), false],
    ['a splash that had to wait', 10, ({ gift, maju }) => [gift('maju', 5, 'Budi'), maju(0)], false],
  ])('%s', (_, tingkat, sebelum, harap) => {
    const satu = lomba();
    sebelum(satu);
    satu.gift('maju', tingkat);
    // Steps until Ani's own splash is up, as another giver's may be shown first.
    while (satu.A.splash?.nama !== 'Ani') satu.maju(0);
    expect(satu.sinema.aktif()).toBe(harap);
  });

  // After 1 s the light is on the held side, with no zoom and no push yet. After 2 s it is on the
  // giver's side, and the push runs.
  it('opens on the held runner, then zooms on the push, and is cut by a counter-hold', () => {
    const { A, vis, sinema, maju, gift } = lomba();
    gift('maju', 10);
    maju(1);
    expect([sinema.sorot()?.tim, sinema.zoom(), vis.dorongAktif('maju')]).toEqual(['mundur', 1, null]);
    maju(1);
    expect([sinema.sorot()?.tim, sinema.zoom(), vis.dorongAktif('maju')?.tingkat]).toEqual(['maju', 1.15, 10]);
    expect(A.splash?.dur).toBe(5);
    // No step follows this gift, so the cut must come at once and not in the next frame.
    gift('mundur', 5, 'Budi');
    expect([sinema.sorot(), sinema.zoom()]).toEqual([null, 1]);
  });
});

it('sounds a hold, its release by a counter-hold, the finale and the next countdown', () => {
  const { inti, terdengar, maju, gift } = lomba();
  gift('maju', 9);
  maju(0.5);
  // splice(0) empties the list as it reads it, so each check sees just the cues since the last
  // one.
  expect(terdengar.splice(0)).toEqual(['kbPop', 'kbKomodo', 'kbSplash5', 'kbDkDengkur']);
  gift('mundur', 5, 'Budi');
  maju(0.5);
  expect(terdengar.splice(0)).toEqual(['kbPop', 'kbJepret', 'kbKomodo', 'kbDkSembur']);
  maju(10);
  // Drops what was heard in those 10 s, since the next check covers the end of the round alone.
  terdengar.length = 0;
  inti.keSisa(10.5);
  // Runs through the end of round 1 and the countdown of round 2. The pattern expects seven bells
  // and three ticks before the end, then four bells for the new start.
  while (inti.S.ronde === 1 || inti.S.fase === 'siap') maju(0);
  expect(terdengar.join(' ')).toMatch(
    /^finale true( kbBel){7}( kbDetak){3} finale false kbCekrek kbMenang finale false( kbBel){4}$/,
  );
});

// Text before the mark or phrase is cut, and what follows stays whole. The emoji row counts two
// units per sign, so three of them and the dots make 7, and a cut through the middle of a sign
// would show.
it.each([
  ['Ratna Sari Dewi', 'Ratna…'],
  ['Ratna Sari ×1.200', 'R… ×1.200'],
  ['Ratna Sari ♥ ×8', 'Ra… ♥ ×8'],
  ['Ratna Sari gabung Tim Kuali', '… gabung Tim Kuali'],
  ['Kerupuk Pegas · +3 penonton', 'Ker… · +3 penonton'],
  ['Ratna Sari · SOANG GALAK', 'R… · SOANG GALAK'],
  ['418.248 m', '418.248 m'],
  ['😀😀😀😀😀😀', '😀😀😀…'],
])('shortens "%s" and keeps what follows the name', (teks, harap) => {
  // The stub measures by length, with a limit of at least 7. "Ratna …" would fit in that, so the
  // first row also checks that the space before the dots goes.
  expect(pendekkanTeks(teks, ({ length }) => length <= Math.max(7, harap.length))).toBe(harap);
});

// The columns are the room, those present, the total and the result. In a room of 300, six of six
// stand 60 apart, but with a total of seven just five stand, 63.5 apart. A room of 40 takes none.
it.each([
  [400, 6, 6, { banyak: 6, jarak: 74 }],
  [300, 6, 6, { banyak: 6, jarak: 60 }],
  [300, 6, 7, { banyak: 5, jarak: 63.5 }],
  [40, 2, 2, { banyak: 0 }],
])('lines up supporters in a room of %i', (ruang, ada, total, harap) => {
  expect(tataPendukung(ruang, ada, total, 1)).toMatchObject(harap);
});

// Likes at 0 and 2.9 s add up to 4, while the one at 6 s opens a new entry. With Budi and Cici
// there would be four, so the oldest drops out.
it("adds up a viewer's likes for 3 s, and lists three entries", () => {
  const daftar: HitunganLike[] = [];
  const like = (nama: string, t: number) => catatLike(daftar, { tim: 'maju', nama, n: 2 }, t);
  for (const t of [0, 2.9, 6]) like('Ani', t);
  expect(daftar.map(({ n }) => n)).toEqual([4, 2]);
  for (const nama of ['Budi', 'Cici']) like(nama, 6);
  expect(daftar.map(({ n }) => n)).toEqual([2, 2, 2]);
});

// Odd values are mended where possible: 9.9 coins become 9, a count of -2 becomes 1, coins given
// as text become 1, and tier 2.5 becomes 2. Tier 11 and an unknown `gratis` are left out. A team
// or kind that is not known makes the whole input null.
it.each([
  [
    { jenis: 'gift', tim: 'maju', koin: 9.9, n: -2, nama: 7, tingkat: 11, gratis: 'x' },
    { jenis: 'gift', tim: 'maju', koin: 9, n: 1, nama: '', foto: '' },
  ],
  [
    { jenis: 'gift', tim: 'mundur', koin: '5', tingkat: 2.5, gratis: 'share' },
    { jenis: 'gift', tim: 'mundur', koin: 1, n: 1, nama: '', foto: '', tingkat: 2, gratis: 'share' },
  ],
  [
    { jenis: 'gabung', tim: 'maju', nama: 'Ani', lama: true },
    { jenis: 'gabung', tim: 'maju', nama: 'Ani', foto: '', komen: true, lama: true },
  ],
  [{ jenis: 'gift', tim: 'tengah' }, null],
  [{ jenis: 'follow', tim: 'maju' }, null],
])('normalises %j', (masuk, harap) => expect(normalkanMasukanDuaKubu(masuk)).toEqual(harap));
