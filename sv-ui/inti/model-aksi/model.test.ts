import { describe, expect, it } from 'vitest';
import { tanggaKoinBawaan } from '../dokumen/tangga-koin';
import {
  type AksiKustom,
  bagianWadah,
  bersihkanAksi,
  bersihkanDaftarLangkah,
  bersihkanLangkah,
  bersihkanPemicu,
  type CabangAcak,
  cekAksiBerbayar,
  gantiBagianWadah,
  type LangkahAksi,
  type PemicuAksi,
  perkiraanDurasiAksi,
  pilihCabangAcak,
  pilihCabangTerberat,
  ratakanLangkah,
  waktuLangkah,
} from './index';

/** Documents hold fields that today's types no longer know. */
const langkah = (isi: object) => isi as LangkahAksi;
const pemicu = (isi: object) => isi as PemicuAksi;

const ketuk = langkah({ id: 'k', t: 'hp', k: 'ketuk', point: 'p1' });
const suara = langkah({ id: 's', t: 'suara', k: 'putar', sound: 'a' });

describe('stored actions', () => {
  it('turns a trigger on a tier into the tier of the game’s ladder', () => {
    const lama = { id: 'a', triggers: [pemicu({ id: 'x', kind: 'tingkat', min: 2 })] };
    expect(bersihkanAksi(lama, tanggaKoinBawaan)).toMatchObject({ triggers: [], tangga: tanggaKoinBawaan[2].id });
    expect(bersihkanAksi(lama)).toMatchObject({ triggers: [], tangga: '', jalan: 'antre', peluang: 100, steps: [] });
  });

  it('comes back as the same object when it is up to date, so that nothing works on it again', () => {
    const lama = { id: 'a', triggers: [pemicu({ type: 'gift', combo: 3 })], steps: [{ t: 'alur', k: 'acak' }] };
    const bersih = bersihkanAksi(lama as AksiKustom);
    expect(bersihkanAksi(bersih)).toBe(bersih);
    expect(bersihkanAksi(structuredClone(bersih))).toEqual(bersih);
    expect(bersihkanAksi(lama as AksiKustom).steps).toBe(bersih.steps);
  });

  it.each([
    [
      { type: 'gift', combo: 10 },
      { hitung: 'n', n: 10 },
    ],
    [
      { type: 'gift', combo: 1 },
      { hitung: 'tiap', n: 5 },
    ],
    [{ type: 'gift', hitung: 'n', n: 1 }, { n: 2 }],
    [
      { kind: 'timer', menit: 900 },
      { type: 'timer', menit: 600 },
    ],
    [
      { type: 'target', what: 'constructor', nilai: null },
      { what: 'like', nilai: 10_000, ulang: false },
    ],
    [{ kind: 'follow' }, { type: 'follow' }],
  ])('reads the trigger %j', (lama, baru) => {
    expect(bersihkanPemicu(pemicu(lama))).toMatchObject(baru);
  });

  it.each([
    ['hp.ketuk', { rep: 'n', rv: 100, hold: 10 }, { ulang: 50, jeda: 80, tahan: 25 }],
    ['hp.key', { rep: 'detik', rv: 200 }, { ulang: 1, terus: 120, jeda: 60 }],
    ['pc.tombol', { hold: 40 }, { ulang: 1 }],
    ['pc.tombol', { hold: 400 }, { ulang: 1, tahan: 400 }],
    ['hp.getar', { rep: 'n', rv: 3 }, {}],
    ['obs.scene', { back: 0 }, {}],
    ['obs.scene', { back: 5 }, { k: 'sementara', sec: 5 }],
    ['hp.app', { wait: false }, { mode: 'buka', tunggu: 0 }],
    ['hp.app', {}, { mode: 'buka', tunggu: 10 }],
  ])('reads an older %s step %j', (kunci, lama, baru) => {
    const [t, k] = kunci.split('.');
    expect(bersihkanLangkah(langkah({ id: 'x', t, k, ...lama }))).toEqual({ id: 'x', t, k, ...baru });
  });

  it('folds steps that repeat while a sound plays into one container, and only once', () => {
    const tombol = langkah({ id: 'b', t: 'hp', k: 'key', keys: ['A'] });
    const ulang = (isi: LangkahAksi) => langkah({ ...isi, rep: 'suara' });
    expect(bersihkanDaftarLangkah([suara, ulang(ketuk), tombol])).toEqual([
      { id: 's', t: 'suara', k: 'selama', sound: 'a', vol: 80, sekali: [], ulang: [{ ...ketuk, ulang: 1 }] },
      tombol,
    ]);
    const kedua = langkah({ id: 's2', t: 'suara', k: 'putar', sound: 'b' });
    expect(bersihkanDaftarLangkah([tombol, ulang(ketuk), ulang(suara), ulang(kedua)])).toEqual([
      expect.objectContaining({ id: 's', sekali: [tombol], ulang: [{ ...ketuk, ulang: 1 }, kedua] }),
    ]);
  });
});

describe('containers', () => {
  const cabang = (...bobot: number[]): CabangAcak[] =>
    bobot.map((isi, i) => ({ id: `c${i}`, bobot: isi, langkah: [] }));

  it.each([
    [[0, 0], 0.5, 'c1'],
    [[0, 0], 0.49, 'c0'],
    [[3, 1], 0.75, 'c1'],
    [[3, 1], 1, 'c1'],
  ])('draws a branch of the weights %j at %d', (bobot, acak, id) => {
    expect(pilihCabangAcak(cabang(...bobot), acak)?.id).toBe(id);
  });

  it('gives a paid run the heaviest branch that has steps', () => {
    const isi = cabang(9, 1, 1);
    expect(pilihCabangTerberat(isi)?.id).toBe('c0');
    isi[1].langkah = [ketuk];
    isi[2].langkah = [ketuk];
    expect(pilihCabangTerberat(isi)?.id).toBe('c1');
    expect([pilihCabangTerberat([]), pilihCabangAcak(undefined)]).toEqual([null, null]);
  });

  it('keeps the steps of branches apart that carry the same id', () => {
    const kembar = langkah({
      id: 'x',
      t: 'alur',
      k: 'acak',
      cabang: [
        { id: 'c', langkah: [{ t: 'umum', k: 'tunggu' }] },
        { id: 'c', bobot: 3, langkah: [ketuk] },
      ],
    });
    const bersih = bersihkanLangkah(kembar);
    expect(bagianWadah(bersih).map(({ judul, langkah: isi }) => [judul, isi[0].k])).toEqual([
      ['Cabang A · bobot 25%', 'tunggu'],
      ['Cabang B · bobot 75%', 'ketuk'],
    ]);
    expect(gantiBagianWadah(bersih, 'lain', [])).toBe(bersih);
    expect(ratakanLangkah({ steps: [gantiBagianWadah(bersih, 'cabang:c', [])] }).map(({ k }) => k)).toEqual([
      'acak',
      'ketuk',
    ]);
  });
});

it('reads the repeat timing of input steps within their limits', () => {
  expect(waktuLangkah(langkah({ ...ketuk, ulang: 0, jeda: 5, tahan: 10 }))).toEqual({
    ulang: 1,
    jeda: 20,
    terus: 0,
    tahan: 25,
  });
  expect(waktuLangkah(langkah({ t: 'hp', k: 'key', tahan: -3, terus: 9999.5 }))).toEqual({
    ulang: 1,
    jeda: 120,
    terus: 3600,
    tahan: 0,
  });
});

it.each([
  [[{ ...ketuk, ulang: 3, jeda: 200 }], 1.3],
  [[{ t: 'suara', k: 'selama', sound: 'b:alarm', sekali: [{ t: 'umum', k: 'tunggu', sec: 4 }] }], 4],
  [[{ t: 'alur', k: 'bersamaan', langkah: [suara, ketuk] }, null, { t: 'hp', k: 'app', mode: 'buka', tunggu: 60 }], 9],
  [[{ t: 'suara', k: 'media', lama: 'habis' }], 5],
])('estimates how long %j takes', (steps, detik) => {
  expect(perkiraanDurasiAksi({ id: 'a', steps: steps as LangkahAksi[] })).toBe(detik);
});

it('tells actions that viewers pay for', () => {
  const berbayar = (...triggers: object[]) => cekAksiBerbayar({ id: 'a', triggers: triggers.map(pemicu) });
  expect([berbayar({ type: 'like' }, { kind: 'donasi' }), berbayar({ type: 'target', what: 'koin' })]).toEqual([
    true,
    true,
  ]);
  expect([berbayar({ type: 'target', what: 'like' }), berbayar({ type: 'follow' })]).toEqual([false, false]);
  expect(cekAksiBerbayar({ id: 'a', tangga: 't1' })).toBe(true);
});
