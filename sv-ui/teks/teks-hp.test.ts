/*
 * Pins the phone texts that are built from values, then sweeps the fixed ones for blank entries
 * and formal address. The calls in the table run while the tests are being collected, before any
 * case starts.
 */
import { expect, it } from 'vitest';
import { TEKS_HP } from './teks-hp';

const T = TEKS_HP;

// Durations are expected to round down to whole units: 89 seconds read as 1 minute, 3599 as 59
// minutes, and 3720 as 3600 + 120, so 1 hour 2 minutes.
it.each([
  [T.statJam(29), 'total 29 dtk'],
  [T.statJam(89), 'total 1 mnt'],
  [T.statJam(3599), 'total 59 mnt'],
  [T.statJam(3720), 'total 1 jam 2 mnt'],
  [T.statDari(), 'dari 0 penonton'],
  [T.sambungDibatasi(0), 'TikTok sedang membatasi sambungan. Dicoba lagi otomatis.'],
  [T.sambungDibatasi(12), 'TikTok sedang membatasi sambungan. Dicoba lagi otomatis dalam 12 dtk.'],
  [T.peringkatKosong('Sepanjang masa'), 'Belum ada gifter sejauh ini.'],
  [T.peringkatKosong('7 hari', 'Undakan Langit'), 'Belum ada gifter di Undakan Langit dalam 7 hari terakhir.'],
  [T.riwayatDaftar('Semua'), 'Semua live'],
  [T.riwayatDaftar('30 hari'), 'Live 30 hari terakhir'],
  [T.laciGift('12', ''), '12 gift'],
  [T.aturAksiEfek('+5 m', 'Tim NAIK'), '+5 m untuk Tim NAIK'],
  [T.aturAksiEfek('+5 m · 3 dtk · sesuai koin', 'Tim NAIK'), '+5 m untuk Tim NAIK · 3 dtk · sesuai koin'],
  [T.langkah3Judul(), 'Kembali ke Sorvani'],
])('words a text by its values: %s', (teks, harap) => expect(teks).toBe(harap));

it('speaks to the streamer as "kamu" throughout', () => {
  // Function entries drop out here, so their wording is covered only by the rows above.
  const polos = Object.values(T).filter((teks) => typeof teks === 'string');
  expect(polos.filter((teks) => !teks.trim() || /\bAnda\b/i.test(teks))).toEqual([]);
});
