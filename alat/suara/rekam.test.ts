/*
 * Renders small recipes through `rekamCue` and measures the samples that come back: pitch from a
 * spectrum, loudness from a power curve, joins from sample differences. Notation and chord
 * patterns are checked as plain data, with no rendering. The `rekam` helper fills in a one-second,
 * 0 dB row, so each test states only the fields it is about.
 */
import { expect, it } from 'vitest';
import type { BarisAudio } from '../../sv-game/shared/suara/tabel-audio';
import { iring, lagu } from './lagu';
import { alas, desis, frasa, type Lapis, nada, pada, type Resep, rendah, resep } from './lapis';
import { bacaNotasi } from './mesin/notasi';
import { CUPLIK, keCuplik, keDb, puncak } from './mesin/sinyal';
import { HZ_ATAS, HZ_BAWAH, spektrum } from './mesin/spektrum';
import { kerasAntara, kerasCue, kurvaDaya } from './mesin/ukur';
import { rekamCue } from './rekam';

const rekam = (isi: Resep, baris: Partial<BarisAudio> = {}) =>
  rekamCue({ resep: isi, baris: { grup: 'benturan', durasi: 1, db: 0, ...baris } });
const denting = nada(1, 440, { luruh: 1 });
const LOOP = { durasi: 2, loop: { mulai: 0.1, akhir: 2.1 } };

it('reads notes, chords, holds over a bar line, split steps and accents', () => {
  // Each row is pitch, start, length and strength, in bars. Steps share their bar evenly, so the
  // chord at 0.5 is held through the rest of bar one and half of bar two: length 1.
  expect(bacaNotasi('C4 . Eb4+G4! - | - tak,F#4?').map(Object.values)).toEqual([
    [60, 0, 0.25, 1],
    [63, 0.5, 1, 1.35],
    [67, 0.5, 1, 1.35],
    [62, 1.5, 0.25, 1],
    [66, 1.75, 0.25, 0.55],
  ]);
  // The root is the first one at or above the floor: A3 over G3, but F#4, since F#3 lies below it.
  expect(iring('A F#m', 'G3', '1 10? X')).toBe('A3 C#5? A3+C#4+E4|F#4 A5? F#4+A3+C#4');
});

it('plays each note of a phrase at its pitch and its time', async () => {
  const [sinyal] = await rekam(resep([frasa('flute', 0.9, 'A4 . E5')]));
  const hzPada = (t: number) => {
    const pita = spektrum(sinyal, keCuplik(t), 4096, 600);
    return HZ_BAWAH * (HZ_ATAS / HZ_BAWAH) ** (pita.indexOf(Math.max(...pita)) / 600);
  };
  expect(hzPada(0.15) / 440).toBeCloseTo(1, 1);
  expect(hzPada(0.75) / 659.3).toBeCloseTo(1, 1);
  const daya = kurvaDaya([sinyal]);
  expect(kerasAntara(daya, 0.62, 0.66) - kerasAntara(daya, 0.54, 0.59)).toBeGreaterThan(20);
});

it.each([-6, 0, 7])('brings a cue played at %i dB to the loudness of its group, under full scale', async (db) => {
  const kanal = await rekam(resep([desis(1, rendah(4000), { luruh: 1 })]), { db });
  expect(kanal.map(({ length }) => length)).toEqual([CUPLIK]);
  // `benturan` has no target of its own, so a single sound gets -14 dB; at `db` 7 the file itself
  // must measure about -21.
  expect(Math.abs(kerasCue(kanal, false) + db + 14)).toBeLessThan(1);
  expect(keDb(puncak(kanal[0])) + Math.max(0, db)).toBeLessThan(-1);
});

it('closes a loop: what rings past its end is at its start, and no step is larger there than elsewhere', async () => {
  const lapis = [pada(1.8, 0, denting), alas(2, (lama) => nada(lama, 101.3), { db: -20 })];
  const [sinyal] = await rekam(resep(lapis), LOOP);
  const [mulai, akhir] = [keCuplik(0.1), keCuplik(2.1)];
  expect(sinyal.subarray(akhir - mulai)).toEqual(sinyal.subarray(0, 2 * mulai));
  const langkah = sinyal.subarray(1).map((nilai, i) => nilai - sinyal[i]);
  // 101.3 Hz makes 202.6 cycles in 2 s, so an unclosed loop would jump here.
  expect(puncak(langkah.subarray(akhir - 4, akhir + 4))).toBeLessThan(
    1.2 * puncak(langkah.subarray(akhir - 200, akhir - 4)),
  );
  const daya = kurvaDaya([sinyal]);
  expect(kerasAntara(daya, 0.1, 0.15)).toBeGreaterThan(kerasAntara(daya, 1, 1.5) + 3);
});

const satuBirama = lagu({ bpm: 100, pemain: { bel: { bunyi: denting, pangkal: 'A4' } }, bagian: [{ bel: 'A4 C5' }] });
const satu = (lapis: Lapis) => resep([lapis]);

// The first column is both the test's title and a part of the expected message. One bar at 100 bpm
// lasts 2.40 s, which cannot fill a loop of 2.00 s.
it.each<[string, Resep, Partial<BarisAudio>]>([
  ['is silent', satu(nada(1, 440, { selubung: 0 })), {}],
  ['clips', resep([denting], { keras: 18 }), {}],
  ['still loud after its 1.00 s', satu(nada(1.2, 440)), {}],
  ['over before half', satu(nada(0.3, 440)), {}],
  ['no accent at 0.50 s', satu(denting), { sinkron: [0, 0.5] }],
  ['the tune lasts 2.40 s, its loop 2.00 s', satuBirama, LOOP],
  ['loop points do not fit', satu(denting), { ...LOOP, durasi: 3 }],
  ['"H4" is neither a note nor a drum', satu(frasa('flute', 1, 'H4')), {}],
])('refuses a cue: %s', async (alasan, isi, baris) => {
  await expect(rekam(isi, baris)).rejects.toThrow(alasan);
});
