/*
 * Checks the report texts and summary readers against fixed inputs. A table pairs each call's
 * result with the expected value, mostly at the edges between units and with unreadable input; a
 * second test feeds the readers a mixed summary and a broken one.
 */
import { expect, it } from 'vitest';
import {
  aksiSering,
  angkaDurasi,
  angkaRingkas,
  bacaGiftTim,
  bacaInteraksi,
  detikSejak,
  hurufAwalNama,
  labelHari,
  labelWaktuSesi,
  namaSapaan,
  ringkasanSesi,
  teksLamaLive,
} from './teks';

// Shown with ordinary blanks, so that the expected texts can be read.
const biasa = (teks: string) => teks.replaceAll('\u00a0', ' ');
/**
 * Ten past midnight on 5 November 2026, local time. 23.30 the evening before is just 40 minutes
 * earlier yet must read "kemarin", since calendar days count and not hours. It is also a whole
 * second, so the row with a stamp in seconds gives exactly 90.
 */
const kini = new Date(2026, 10, 5, 0, 10).getTime();

// Results are computed while the table is built, so a call that throws stops the file from loading
// instead of failing one row.
it.each([
  [labelHari(new Date(2026, 10, 4, 23, 30), kini), 'kemarin'],
  [labelHari(kini + 3_600_000, kini), 'hari ini'],
  [labelHari(new Date(2025, 11, 31), kini), '31 Des 2025'],
  [labelHari('entah', kini), '–'],
  [labelHari(null, kini), '–'],
  [labelWaktuSesi(new Date(2026, 10, 4, 14, 9), kini), 'Kemarin, 4 Nov · 14.09'],
  [labelWaktuSesi(new Date(2026, 7, 17, 9, 5), kini), '17 Agu · 09.05'],
  [biasa(teksLamaLive(58)), '58 dtk'],
  [biasa(teksLamaLive(60)), '1 m'],
  [biasa(teksLamaLive(3723)), '1 j 02 m'],
  [angkaDurasi(58), { angka: '58', satuan: 'detik' }],
  [angkaDurasi(60), { angka: '1', satuan: 'menit' }],
  [angkaDurasi(3600), { angka: '1:00', satuan: 'jam:menit' }],
  [detikSejak(String(Math.floor(kini / 1000) - 90), kini), 90],
  [detikSejak(kini - 1500, kini), 1.5],
  [detikSejak(new Date(kini - 60_000).toISOString(), kini), 60],
  [detikSejak('entah', kini), 0],
  [angkaRingkas(999), '999'],
  [angkaRingkas(1999), '1,9rb'],
  [angkaRingkas(999_999), '999,9rb'],
  [angkaRingkas(2_500_000), '2,5jt'],
  [angkaRingkas('entah'), '0'],
  [namaSapaan(' rani ceria'), 'Rani'],
  [namaSapaan('siti@contoh.id'), 'Siti'],
  [namaSapaan('wolfeschlegelsteinhausen'), 'wolfeschlegelstei…'],
  [namaSapaan('@rani'), ''],
  [hurufAwalNama(' é'), 'É'],
  [hurufAwalNama(''), '?'],
])('writes %j', (hasil, harap) => expect(hasil).toEqual(harap));

it('reads what a summary holds, and nothing out of a broken one', () => {
  const utuh = ringkasanSesi({
    summary: JSON.stringify({
      interaksi: { komentar: 4, like: null },
      timGift: { maju: { gift: 3 }, mundur: 2 },
      aksiSering: [{ kind: 'like', n: 2 }, { kind: 'jet', n: 9.6 }, { kind: 5, n: 3 }, null, { kind: 'nol', n: 0 }],
    }),
  });
  // One readable count is enough for a result; the null and the absent one both come out as null.
  expect(bacaInteraksi(utuh)).toEqual({ like: null, komentar: 4, penontonPuncak: null });
  // A team's gifts may be an object with `gift` or a bare number.
  expect(bacaGiftTim(utuh)).toEqual({ maju: 3, mundur: 2 });
  // Sorting comes before the cut: 9.6 rounds to 10 and beats the 2 that stands first in the input.
  expect(aksiSering(utuh, 1)).toEqual([{ kind: 'jet', n: 10 }]);
  const rusak = ringkasanSesi({ summary: '{"interaksi":' });
  expect([bacaInteraksi(rusak), bacaGiftTim({ timGift: { maju: 0 } }), aksiSering(rusak)]).toEqual([null, null, []]);
});
