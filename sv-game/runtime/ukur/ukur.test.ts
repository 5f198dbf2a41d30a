/*
 * Feeds a recorder with frames and socket events under a hand-set clock, then checks the rows,
 * their CSV form and what stays in storage. Each `ringkas` call adds one row.
 */
import { expect, it } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { createUkur, KUNCI_UKUR, keCsv } from '.';

it('sums up ten seconds of a game', () => {
  let t = 1_000;
  const info = () => ({ kualitas: 'sedang', perangkat: { cpu: 8 } });
  const ukur = createUkur({ jam: { now: () => t }, info });
  expect(ukur.ringkas()).toMatchObject({ fps: 0, fps1: 0, ftRata: 0, ftMaks: 0, hb: null, perangkat: { cpu: 8 } });
  // With the 120 below these are 601 frames in 10 seconds, so 60.1 fps; counting the NaN would
  // give 60.2. The slowest 7 average (120 + 6 × 16.7) / 7 = 31.46 ms, which is 31.8 fps.
  for (let i = 0; i < 600; i++) ukur.frame(16.7);
  ukur.frame(120);
  ukur.frame(Number.NaN);
  t += 400;
  ukur.ws('pesan', { t: 'tn_aksi' });
  ukur.ws('pesan', { t: 'hb', at: t - 35 });
  ukur.ws('tutup', { kode: 4010 });
  t += 9_600;
  const baris = ukur.ringkas({ catatan: 'a;b' });
  expect(baris).toMatchObject({ dtk: 10, fps: 60.1, fps1: 31.8, ftRata: 16.9, ftMaks: 120, f50: 1, f100: 1 });
  expect(baris).toMatchObject({ aksi: 1, aksiT: [400], hb: 35, ws: [[400, 'tutup', 4010]] });
  expect(baris).not.toHaveProperty('perangkat');
  const [kepala, pertama] = ukur.csv().split('\n');
  // `catatan` comes last because only the second row brought it; the first row ends in an empty
  // cell.
  expect(kepala).toMatch(/^at,dtk,fps,.*,ws,kualitas,perangkat,catatan$/);
  expect(pertama).toMatch(/,\[\],sedang,"\{""cpu"":8\}",$/);
  expect(keCsv([{ a: 'x;y', b: null }, { c: 'p\nq' }])).toBe('a,b,c\n"x;y",,\n,,"p\nq"');
});

it('keeps a thousand rows over reloads, and half of them in a full storage', () => {
  const isi = new Map<string, string>();
  const penyimpanan = buatPenyimpanan(isi);
  const ukur = createUkur({ penyimpanan });
  for (let i = 0; i < 1_003; i++) ukur.ringkas({ i });
  expect(createUkur({ penyimpanan }).baris()).toHaveLength(1_000);
  const setItem = (kunci: string, nilai: string) => {
    // A thousand rows fail here but 500 fit, so saving has to fall back to the newer half.
    if (JSON.parse(nilai).length > 600) throw new Error('full');
    isi.set(kunci, nilai);
  };
  createUkur({ penyimpanan: { ...penyimpanan, setItem } }).ringkas({ i: 'last' });
  const sisa = JSON.parse(isi.get(KUNCI_UKUR) ?? '');
  expect(sisa).toHaveLength(500);
  expect(sisa.at(-1).i).toBe('last');
});
