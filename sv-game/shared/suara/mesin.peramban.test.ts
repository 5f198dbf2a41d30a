import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

type Mulai = { jenis: string; t: number; lama?: number };
declare global {
  var mulai: Mulai[];
  var mesinUji: import('./mesin').MesinSuara;
}

const BERKAS = `${'a'.repeat(24)}.wav`;
const HILANG = `${'b'.repeat(24)}.wav`;

/** Two seconds of silence, 8-bit at 8 kHz. */
function buatWav(): Buffer {
  const isi = Buffer.alloc(44 + 16_000, 128);
  isi.write('RIFF', 0);
  isi.writeUInt32LE(36 + 16_000, 4);
  isi.write('WAVEfmt ', 8);
  for (const [nilai, di] of [
    [16, 16],
    [8000, 24],
    [8000, 28],
  ])
    isi.writeUInt32LE(nilai, di);
  for (const [nilai, di] of [
    [1, 20],
    [1, 22],
    [1, 32],
    [8, 34],
  ])
    isi.writeUInt16LE(nilai, di);
  isi.write('data', 36);
  isi.writeUInt32LE(16_000, 40);
  return isi;
}

/** A page with a running engine; `mulai` lists every source that it starts. */
async function bukaMesin() {
  const hal = await bukaHalaman();
  await hal.route('**/media/*', (rute) =>
    rute.request().url().endsWith(BERKAS) ? rute.fulfill({ body: buatWav() }) : rute.fulfill({ status: 404 }),
  );
  await hal.evaluate(async () => {
    globalThis.mulai = [];
    for (const { prototype } of [AudioScheduledSourceNode, AudioBufferSourceNode]) {
      const asli = prototype.start;
      prototype.start = function (this: AudioBufferSourceNode, t = 0, ...sisa: []) {
        mulai.push({ jenis: this.constructor.name, t, lama: this.buffer?.duration });
        asli.call(this, t, ...sisa);
      };
    }
    const { createSuara } = await import('/game/shared/suara/mesin.ts');
    globalThis.mesinUji = createSuara();
    const ctx = mesinUji.siap()!;
    while (ctx.currentTime < 0.1) await new Promise((lanjut) => setTimeout(lanjut, 20));
  });
  return hal;
}

it('keeps to the least gaps, the cap on voices and the streamer’s levels', async () => {
  const hal = await bukaMesin();
  const hasil = await hal.evaluate(() => {
    const bunyi = (nama: string, opsi = {}) => {
      mulai.length = 0;
      mesinUji.bunyi(nama, opsi);
      return mulai.length;
    };
    const jawab: Record<string, number[]> = {};
    jawab.rapat = [bunyi('detik'), bunyi('detik'), bunyi('benturan', { T: 2 }), bunyi('benturan', { T: 3 })];
    for (const nama of ['gokart', 'polisi', 'ambulans', 'truk']) bunyi(nama);
    jawab.penuh = [bunyi('kilau'), bunyi('benturan', { T: 5 }), bunyi('menang')];
    jawab.asing = [bunyi('constructor'), bunyi('hujanDeras')];
    mesinUji.atur({ ganti: { gong: { v: 0 }, bel: { s: 'lain', k: 'detik' } } });
    jawab.ganti = [bunyi('gong'), bunyi('bel')];
    mesinUji.atur({ utama: 0 });
    jawab.mati = [bunyi('kalah')];
    return jawab;
  });
  expect(hasil).toEqual({ rapat: [1, 0, 6, 9], penuh: [0, 14, 10], asing: [0, 0], ganti: [0, 1], mati: [0] });
  expect(hal.galat).toEqual([]);
});

it('plays the streamer’s file once it is there, and the recipe while it is missing', async () => {
  const hal = await bukaMesin();
  const hasil = await hal.evaluate(
    async ([berkas, hilang]) => {
      mesinUji.sumber(`${location.origin}/`);
      const ganti = { juara: { s: 'file', f: berkas, v: 3 }, kalah: { s: 'file', f: hilang } };
      mesinUji.atur({ ganti });
      await new Promise((lanjut) => setTimeout(lanjut, 500));
      mulai.length = 0;
      mesinUji.bunyi('juara');
      mesinUji.bunyi('kalah');
      return mulai.map(({ jenis }) => jenis);
    },
    [BERKAS, HILANG],
  );
  expect(hasil).toEqual(['AudioBufferSourceNode', ...Array(4).fill('OscillatorNode')]);
});

it('schedules sirens and music evenly ahead of the audio clock', async () => {
  const hal = await bukaMesin();
  const hasil = await hal.evaluate(async () => {
    const tunggu = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));
    const jeda = () => {
      const saat = [...new Set(mulai.map(({ t }) => t))].sort((a, b) => a - b);
      mulai.length = 0;
      return saat.slice(1).map((t, i) => t - saat[i]);
    };
    mesinUji.kendaraan({ jet: 2, constructor: 1 });
    await tunggu(1500);
    const sirine = jeda();
    mesinUji.diam();
    await tunggu(100);
    jeda();
    await tunggu(400);
    const diam = mulai.length;
    mesinUji.musik(true, 1);
    await tunggu(1500);
    const musik = jeda();
    for (let i = 0; i < 3; i++) {
      mesinUji.mesin(0.5, true, true);
      mesinUji.gemuruh(0);
      mesinUji.hujanLatar(0);
    }
    return { sirine, diam, musik, putaran: mulai.length };
  });
  expect(hasil.sirine.length).toBeGreaterThan(1);
  for (const jeda of hasil.sirine) expect(jeda).toBeCloseTo(0.6, 6);
  expect(hasil.musik.length).toBeGreaterThan(3);
  for (const jeda of hasil.musik) expect(jeda).toBeCloseTo(30 / 118, 6);
  expect([hasil.diam, hasil.putaran]).toEqual([0, 3]);
  expect(hal.galat).toEqual([]);
});
