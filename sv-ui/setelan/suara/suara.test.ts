/*
 * Holds the catalogue of sound rows against the engine, the maps and the text helpers that have to
 * agree with it, without a browser. Rows are tuples that the tests take apart by position: the key
 * comes first, the mark of its tier or coins fourth, and sixth the step, a sound's name with its
 * options. Fake timers and stubbed globals are undone after each test, so none reaches the next.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { cleanSetelanSuara, KATALOG_SUARA, KUNCI_LOOP_SUARA } from '../../../sv-game/shared/suara';
import { adaBerkasSuara } from '../../../sv-game/shared/suara/berkas';
import { createSuara } from '../../../sv-game/shared/suara/mesin';
import { PROFIL_BUNYI } from '../../../sv-game/shared/suara/resep';
import { gantiBawaan, hitungDiganti, statusSuara } from './kait';
import { TABEL_SUARA_GAME } from './katalog';
import { ambilPemutar, aturSemuaPemutar, bunyikanLangkah, siapkanPemutar } from './pemutar';
import { hentikanPratinjau, putarUnduhan } from './pemutar/berkas';
import { PETA_SUARA_KUALIBELANGA } from './pemutar/kualibelanga';
import { PETA_SUARA_PACU3 } from './pemutar/pacu3';
import { PETA_SUARA_PENTOLDAKI } from './pemutar/pentoldaki';
import { PETA_SUARA_MELAYANG, PETA_SUARA_TANGGA } from './pemutar/tangga';
import { namaBerkasSuara, saringSuara } from './sumber/klien';
import { teksLangkahDemo, teksStatusSuara } from './teks';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('lists only sounds that the engine plays and lets the streamer set', () => {
  const { tanjakan, bendungan, pacu } = TABEL_SUARA_GAME;
  const baris = [tanjakan, bendungan, pacu].flatMap(({ kelompok }) => kelompok.flatMap(({ isi }) => isi));
  const bisaDiatur = [...Object.keys(KATALOG_SUARA), ...KUNCI_LOOP_SUARA, 'hitung', 'gas'];
  // Gathers the offending rows and compares them with an empty list, so that a failure names every
  // one of them.
  expect(baris.filter(([kunci]) => !bisaDiatur.includes(kunci))).toEqual([]);
  expect(
    baris.filter(([, , , , , [nama]]) => !['kendaraan', 'hujanLatar'].includes(nama) && !(nama in PROFIL_BUNYI)),
  ).toEqual([]);
});

it("names the gift board's tiers that play a sound of the dam", () => {
  const tanda = TABEL_SUARA_GAME.bendungan.kelompok.flatMap(({ isi }) => isi.map(([kunci, , , ket]) => [kunci, ket]));
  expect(Object.fromEntries(tanda)).toMatchObject({ pompa: 'Tingkat 3–4', heli: 'Tingkat 5', klakson: 'Tingkat 6–10' });
});

// Marks belong to a view, not to a sound: tnOjol is Maju 1, 3 in tanjakan25 but Maju 1 in
// tanjakanPoles.
it.each([
  [
    'tanjakan',
    { polisi: 'Maju 1, 3', gokart: 'Mundur 1, 7', jet: 'Maju 7, 10 · Mundur 6, 8', benturan3: 'Tingkat 3–4' },
  ],
  ['tanjakan25', { tnOjol: 'Maju 1, 3', tnTanki: 'Maju 5', tnSeruduk: 'Mundur 2' }],
  ['tanjakanPoles', { tnOjol: 'Maju 1', tnPesawat: 'Maju 10', tnHeli: 'Maju 7' }],
  ['tanjakan2d', { t2AksiOndelTiba: 'Mundur 10', t2Benturan100a: 'Tingkat 6–10' }],
] as const)("names the gift board's tiers that play a sound on the slope: %s", (game, tingkat) => {
  const tanda = TABEL_SUARA_GAME[game].kelompok.flatMap(({ isi }) => isi.map(([kunci, , , ket]) => [kunci, ket]));
  expect(Object.fromEntries(tanda)).toMatchObject(tingkat);
});

it.each([
  ['pacu3', { lpBersin: 'KAWAN · 30–99 koin', lpAum: 'LAWAN · 100+ koin' }],
  ['pentoldaki', { pdTurbo: 'Pembeli · 30–99 koin', pdMeongRaja: 'Oyen · 100+ koin' }],
] as const)("names the coins that bring an action's sound where the board's tiers do not: %s", (game, koin) => {
  const tanda = TABEL_SUARA_GAME[game].kelompok.flatMap(({ isi }) => isi.map(([kunci, , , ket]) => [kunci, ket]));
  expect(Object.fromEntries(tanda)).toMatchObject(koin);
});

// An untouched account counts 0 although damkar already differs from the game. A choice for polisi
// counts 1 and leaves damkar's text alone; one for damkar itself counts 1 and changes it.
it.each([
  [{}, 0, 'Bawaan · benturan1'],
  [{ polisi: { s: 'bawaan', v: 1 } }, 1, 'Bawaan · benturan1'],
  [{ damkar: { s: 'lain', k: 'jet' } }, 1, 'Diganti: jet'],
] as const)(
  "counts and names what the streamer replaced beside a new account's own sounds: %j",
  (milik, banyak, teks) => {
    const bawaan = gantiBawaan('tanjakan');
    const baris = TABEL_SUARA_GAME.tanjakan.kelompok.flatMap(({ isi }) => isi);
    expect(Object.keys(bawaan)).toEqual(['damkar']);
    // The streamer's choice is spread last, so it wins over the account's own entry for the same
    // key.
    const ganti = { ...bawaan, ...milik };
    expect(hitungDiganti(baris, ganti, bawaan)).toBe(banyak);
    const damkar = baris.find(([kunci]) => kunci === 'damkar')!;
    expect(statusSuara(damkar, ganti, bawaan, (kunci) => kunci)).toBe(teks);
  },
);

it.each([
  ['pentoldaki', PETA_SUARA_PENTOLDAKI],
  ['tangga', PETA_SUARA_TANGGA],
  ['tanggaMelayang', PETA_SUARA_MELAYANG],
  ['kualibelanga', PETA_SUARA_KUALIBELANGA],
  ['pacu3', PETA_SUARA_PACU3],
] as const)('lists each sound of %s under the control that moves it', (game, { bunyi }) => {
  // Here key is the group a row is shown under, and grup the one its sound plays through. If they
  // differed, the volume control beside a row would move other sounds.
  for (const { key, isi } of TABEL_SUARA_GAME[game].kelompok) {
    // The sound's key stands in both strings so that a failure names it. A row that the map lacks
    // fails too, as reading its grup throws.
    for (const [kunci] of isi) expect(`${kunci} ${bunyi[kunci].grup}`).toBe(`${kunci} ${key}`);
  }
});

it.each([
  ['tanjakan', 'sorak sirine:roket'],
  ['tanjakanPoles', 'pemenang'],
  ['tanjakan2d', 't2HudHeli t2HudMeter t2HudPesawat t2Tembok321 t2TembokBel t2TembokKena t2TembokRetak'],
  ['pentoldaki', 'pdTegang'],
  ['tanggaMelayang', 'tgGongDalam tgGongTinggi'],
] as const)('offers nothing in %s that no event plays', (game, hening) => {
  const { kelompok, contoh } = TABEL_SUARA_GAME[game];
  // A demo entry holds its second, the index of its label and then its steps, so flat(2) brings
  // the sound names to the top. Numbers and options come along, which does not disturb a search
  // for names.
  const ada = [kelompok.flatMap(({ isi }) => isi.map(([kunci]) => kunci)), contoh.flat(2)].flat();
  expect(hening.split(' ').filter((kunci) => ada.includes(kunci))).toEqual([]);
});

it('names the tier that an action has on the floating board, also for those of the classic stair', () => {
  const baris = TABEL_SUARA_GAME.tanggaMelayang.kelompok.flatMap(({ isi }) => isi);
  const tanda = (kunci: string) => baris.find(([satu]) => satu === kunci)?.[3];
  expect(['tgElang', 'tgBoing', 'tgRoket', 'tgSeruduk', 'tgNaga'].map(tanda)).toEqual([
    'NAIK 4',
    'NAIK 3',
    'NAIK 6',
    'TURUN 3',
    'TURUN 6',
  ]);
});

it('shows the ten groups in every view', () => {
  const { kelompok } = TABEL_SUARA_GAME.tanjakan;
  // Each item is a group and its number of rows, in the order shown. Groups without rows must
  // still be listed, with 0.
  expect(kelompok.map(({ key, isi }) => `${key} ${isi.length}`).join()).toBe(
    'utama 0,mesin 2,benturan 5,splash 9,sirine 7,adu 6,akhir 4,musik 1,penonton 0,suasana 0',
  );
  expect(kelompok[0].tanpaVol).toBe('Ikut Volume semua');
});

it('keeps the streamer’s files although a player has an engine without any', () => {
  const vol = cleanSetelanSuara({ ganti: { angin: { s: 'file', f: `${'a1'.repeat(12)}.mp3` } } });
  const mesin = createSuara();
  // Its atur hands an engine settings without any ganti, which must not make adaBerkasSuara forget
  // the file named in vol.
  const lain = { siap() {}, atur: () => mesin.atur({}), bunyi: async () => true, sumber() {}, henti() {} };
  siapkanPemutar(vol, TABEL_SUARA_GAME.tanjakan);
  ambilPemutar(() => lain);
  aturSemuaPemutar(vol);
  expect(adaBerkasSuara('angin')).toBe(true);
});

it('lets the rain of a preview end, and that of a demo go on', () => {
  vi.useFakeTimers();
  const hujanLatar = vi.fn();
  const pemutar = { siap: () => null, atur() {}, bunyi() {}, hujanLatar };
  bunyikanLangkah(pemutar, 'hujanLatar');
  vi.advanceTimersByTime(2000);
  bunyikanLangkah(pemutar, 'hujanLatar');
  // Now 5.4 seconds after the first tap but only 3.4 after the second. No call with 0 yet shows
  // that the second tap started the time over; the end comes at 3.5.
  vi.advanceTimersByTime(3400);
  expect(hujanLatar.mock.calls).toEqual([[1], [1]]);
  vi.advanceTimersByTime(100);
  expect(hujanLatar).toHaveBeenLastCalledWith(0);
  bunyikanLangkah(pemutar, 'hujanLatar', { I: 0.4 });
  vi.advanceTimersByTime(9000);
  expect(hujanLatar).toHaveBeenLastCalledWith(0.4);
});

// A v of 0 reads as Mati even where a file is named, and null stands for the game's own sound.
it.each([
  [{ s: 'file', v: 3 }, 'File: suara sendiri · keras'],
  [{ s: 'lain', k: 'bel', v: 1 }, 'Diganti: Bel · pelan'],
  [{ s: 'file', n: 'a.mp3', v: 0 }, 'Mati'],
  [null, 'Bawaan · Sirene'],
] as const)('names what stands behind a sound: %j', (ganti, teks) => {
  expect(teksStatusSuara(ganti, 'Sirene', () => 'Bel')).toBe(teks);
});

it('counts the steps of the demo', () => {
  const langkah = ['Mulai', 'Gift', 'Menang'];
  // An index of -1 means not begun, and one past the end, such as 9 of 3 steps, is held at the
  // last.
  expect(teksLangkahDemo(langkah, -1).berikut).toBe('3 langkah · Mulai sampai Menang');
  expect(teksLangkahDemo(langkah, 0)).toEqual({ utama: 'Langkah 1 dari 3 · Mulai', berikut: 'berikutnya Gift' });
  expect(teksLangkahDemo(langkah, 9)).toEqual({ utama: 'Langkah 3 dari 3 · Menang', berikut: '' });
});

it.each(Object.entries(TABEL_SUARA_GAME))(
  'gives %s each key once, and a demo that fits its labels and its length',
  (_, SG) => {
    const kunci = SG.kelompok.flatMap(({ isi }) => isi.map(([satu]) => satu));
    expect(new Set(kunci).size).toBe(kunci.length);
    // The labels' indexes must first appear as 0, 1, 2 and so on: a label that no entry uses, or
    // one used out of order, fails.
    expect([...new Set(SG.contoh.map(([, langkah]) => langkah))]).toEqual([...SG.langkah.keys()]);
    const mulai = SG.contoh.flatMap(([detik, , ...bunyi]) => bunyi.map(([, opsi]) => detik + (opsi?.tunda ?? 0)));
    // Starts are in seconds, with a step's tunda added, while lama is in milliseconds. The last
    // sound has to begin before the demo ends.
    expect(1000 * Math.max(...mulai)).toBeLessThan(SG.lama);
  },
);

it('finds a sound by every word of its name or its game, and makes a file name of any title', () => {
  const daftar = [
    { nama: 'Gong dalam', game: 'Undakan Langit' },
    { nama: 'Gong', game: 'Lomba Perahu' },
  ];
  // The words may be split between name and game, and case and outer spaces do not count. The
  // second entry has gong but not langit.
  expect(saringSuara(daftar, ' LANGIT gong')).toEqual([daftar[0]]);
  // Characters unfit for a file name turn into spaces, and runs of spaces shrink to one. A title
  // with nothing left becomes suara, and a long one is cut at 50 characters.
  expect(['a/b:  "c"', '<?*>', 'x'.repeat(80)].map((judul) => namaBerkasSuara(judul))).toEqual([
    'a b c.mp3',
    'suara.mp3',
    `${'x'.repeat(50)}.mp3`,
  ]);
});

it('plays a downloaded sound only while it is the last one asked for and its dialog is open', async () => {
  const play = vi.fn(async () => {});
  vi.stubGlobal(
    'Audio',
    class {
      play = play;
      pause() {}
    },
  );
  const tiba = () => Promise.resolve(new Blob());
  // The blob arrives through a promise, so the stop on the next line comes first and the sound
  // must stay silent.
  const ditinggal = putarUnduhan(tiba(), '');
  hentikanPratinjau();
  await ditinggal;
  expect(play).not.toHaveBeenCalled();
  // Both are asked for before either arrives; the later request displaces the earlier, which
  // leaves one play.
  await Promise.all([putarUnduhan(tiba(), ''), putarUnduhan(tiba(), '')]);
  expect(play).toHaveBeenCalledOnce();
});
