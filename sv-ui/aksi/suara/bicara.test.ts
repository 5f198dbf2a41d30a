/*
 * Checks the parts of speech that need no browser: cleaning of stored settings, choice and naming
 * of voices, cleaning of the text that is read, and the wording of host failures. Most tests are
 * tables of input and expected result run through one function. The settings come first because
 * the voice tests pass their input through the same cleaning before they choose a device voice.
 */
import { describe, expect, it } from 'vitest';
import { DAFTAR_SUARA, GAYA_SUARA, suaraCadangan } from './daftar-suara';
import { namaSuara, pilihSuaraPerangkat } from './perangkat';
import { pesanGalatHost } from './pesan-galat';
import { bersihkanSetelanTts, setelanTtsBawaan, setelanTtsLangkah } from './setelan-tts';
import { bersihkanTeksBacaan } from './teks-bacaan';

describe('speech settings', () => {
  // Numbers out of range are pulled to the nearest limit, so a rate of 3 becomes 2 and a maks of
  // 10 becomes 20. The style follows from the values: "1.15" with pitch 7 is "tupai". An edge or
  // google id that is not in the list gives way to the older voice field, then to the default
  // voice.
  it.each([
    [null, { ...setelanTtsBawaan, mesin: 'edge' }],
    [
      { rate: 3, pitch: 20, vol: -5, maks: 10, aktif: 0, aman: { link: false } },
      { rate: 2, pitch: 12, vol: 0, maks: 20, aktif: true, gaya: 'kustom', aman: { link: false, sensor: true } },
    ],
    [
      { rate: '1.15', pitch: 7, vol: null, maks: '' },
      { gaya: 'tupai', vol: 100, maks: 300 },
    ],
    [
      { orang: 'google:jw', bahasa: 'en' },
      { mesin: 'google', bahasa: 'jw' },
    ],
    [
      { orang: 'Suara Desktop', bahasa: 'en' },
      { orang: 'Suara Desktop', mesin: 'perangkat', bahasa: 'en' },
    ],
    [
      { orang: 'edge:tidak-ada', voice: 'Suara Lama' },
      { orang: 'Suara Lama', mesin: 'perangkat', bahasa: 'id' },
    ],
    [{ orang: 'edge:tidak-ada' }, { orang: 'edge:id-ID-GadisNeural' }],
  ])('%j', (masuk, hasil) => {
    const bersih = bersihkanSetelanTts(masuk);
    expect(bersih).toMatchObject(hasil);
    // Identity, not just equality: the same input gives the same object, and cleaning a cleaned
    // one gives it back. Callers therefore share the result and must not change it.
    expect(bersihkanSetelanTts(masuk)).toBe(bersih);
    expect(bersihkanSetelanTts(bersih)).toBe(bersih);
  });

  it('let a step have a voice of its own', () => {
    const dasar = { rate: 1.3, pitch: 2, vol: 40, efek: 'gema' };
    const langkah = (isi: object) => setelanTtsLangkah(dasar, { suara: 'khusus', ...isi });
    // Without suara set to "khusus" the step's own style is ignored.
    expect(setelanTtsLangkah(dasar, { gaya: 'robot' })).toBe(bersihkanSetelanTts(dasar));
    // The step's own rate wins over its style, the style supplies pitch and effect, and the volume
    // still comes from the base settings.
    expect(langkah({ gaya: 'robot', orang: 'google:en', rate: 1.5 })).toMatchObject({
      ...{ orang: 'google:en', mesin: 'google', bahasa: 'en', vol: 40 },
      ...{ gaya: 'robot', rate: 1.5, pitch: GAYA_SUARA.robot.pitch, efek: 'robot' },
    });
    // With an unknown style, missing values are neutral instead of the base's rate of 1.3 and its
    // echo.
    expect(langkah({ gaya: 'x', pitch: 5, orang: 'edge:x' })).toMatchObject({
      ...{ orang: 'edge:id-ID-GadisNeural', gaya: 'kustom', rate: 1, pitch: 5, efek: 'none' },
    });
  });
});

describe('voices', () => {
  it('of one engine have a stand-in of the other in their language', () => {
    for (const { id, mesin, bahasa } of DAFTAR_SUARA) {
      const cadangan = suaraCadangan(id)!;
      expect([cadangan.mesin !== mesin, cadangan.bahasa]).toEqual([true, bahasa]);
    }
    expect([suaraCadangan('google:jw')?.nama, suaraCadangan('Suara Desktop')]).toEqual(['Siti', null]);
  });

  const perangkat = [
    { id: 'a', name: 'Microsoft David Desktop - English (United States)', lang: 'en-US' },
    { id: 'b', name: 'Microsoft Gadis Online (Natural) - Indonesian (Indonesia)', lang: 'id-ID' },
    { id: 'c', name: 'Google', lang: 'ID' },
  ];
  // A device id is tried first, then the older voice field. A service voice is matched by
  // language, even when voice names another device voice, and Korean, which no device voice here
  // speaks, ends at the Indonesian one.
  it.each([
    [{ orang: 'a' }, 'a'],
    [{ orang: 'x', voice: 'c' }, 'c'],
    [{ orang: 'edge:en-US-GuyNeural', voice: 'c' }, 'a'],
    [{ orang: 'google:ko' }, 'b'],
  ])('of the device: %j', (setelan, id) => {
    expect(pilihSuaraPerangkat(bersihkanSetelanTts(setelan), perangkat)?.id).toBe(id);
  });

  it('are known by a short name', () => {
    // "c" is named just "Google", which leaves no name of its own, so it reads like the unknown
    // "x". Osman comes from the service list.
    const nama = ['a', 'b', 'c', 'x', 'edge:ms-MY-OsmanNeural'].map((orang) => namaSuara({ orang }, perangkat));
    expect(nama).toEqual(['David', 'Gadis', 'Suara perangkat', 'Suara perangkat', 'Osman']);
  });
});

describe('the text that is read', () => {
  const aman = { sensor: true, link: true, emoji: true, ulang: true };
  // 205 characters. The limit of 104 falls right after the 21st "kata", and that word is dropped
  // too, leaving 20.
  const kalimat = `${'kata '.repeat(40)}akhir`;
  // The last two rows cut at 20: a comma left at the end goes, and an emoji of two code units is
  // dropped whole rather than split.
  it.each([
    ['lihat toko.com/diskon?a=1 atau HTTPS://x.y/z, yuk', {}, 'lihat atau yuk'],
    ['awww. lucu iya.comedy v1.2', {}, 'awww. lucu iya.comedy v1.2'],
    ['😀 www.a.b ❤️', {}, ''],
    ['haaaalo !!!! aa', { aman }, 'halo! aa'],
    ['dasar a** dan k*, 5** tapi bukan 2*3 a**b', {}, 'dasar piip dan piip, piip tapi bukan 2*3 a**b'],
    ['b4bi di Toko!', { words: ['toko'] }, 'piip di piip!'],
    ['b4bi', { aman: { ...aman, sensor: false } }, 'b4bi'],
    // Joiners between letters are there to hide a word; elsewhere they part words.
    ['to\u200dko, t0\ufe0f\u20e3ko', { words: ['toko'] }, 'piip, piip'],
    ['1️⃣2️⃣ satu', {}, '1 2 satu'],
    [kalimat, { maks: 104 }, 'kata '.repeat(20).trim()],
    [`${'a'.repeat(18)}, bcd`, { maks: 20 }, 'a'.repeat(18)],
    [`${'a'.repeat(19)}😀`, { maks: 20, aman: { ...aman, emoji: false, ulang: false } }, 'a'.repeat(19)],
  ])('%s', (teks, opsi, hasil) => {
    expect(bersihkanTeksBacaan(teks, opsi)).toBe(hasil);
  });

  it('is made in a moment, whatever a viewer sends', () => {
    const mulai = performance.now();
    // Each piece is repeated into 20,000 to 120,000 characters that nearly match a pattern over
    // and over. A pattern whose work grows with the square of the length would use up the two
    // seconds shared by all eight.
    for (const isi of ['a.', 'a-', 'a\u0301', 'www.', 'a*', '/a.com', '\u200d', ' ']) {
      bersihkanTeksBacaan(`${isi.repeat(20_000)}!`);
    }
    expect(performance.now() - mulai).toBeLessThan(2000);
  });
});

it.each([
  ["Error invoking remote method 'x': Error: tts_offline", 'Internet tidak terjangkau'],
  ["Error invoking remote method 'x': Error: kode_baru", 'Ada kendala dengan HP/PC. Coba lagi.'],
  ['kode_baru', 'Ada kendala dengan HP/PC. Coba lagi.'],
  ["ENOENT: no such file or directory, open 'a.mp3'", /^Berkas tidak ditemukan/],
  ["No handler registered for 'x'", /^Bagian ini belum ada/],
  ['Suara belum dipilih', 'Suara belum dipilih'],
  ['', 'Ada kendala dengan HP/PC. Coba lagi.'],
])('tells a host failure: %s', (pesan, teks) => {
  // A string here only has to be contained in the message. Unknown codes and an empty message give
  // the general sentence, while a plain sentence passes through.
  expect(pesanGalatHost(new Error(pesan))).toMatch(teks);
  // A programming error is never shown in its own words.
  expect(pesanGalatHost(new TypeError('x is undefined'))).toBe('Ada kendala dengan HP/PC. Coba lagi.');
});
