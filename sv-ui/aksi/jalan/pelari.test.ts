import { describe, expect, it, vi } from 'vitest';
import { bukaDuniaAksi, giftUji, maju, pakaiWaktuUji } from '../../../uji/dunia-aksi';
import type { AksiKustom, LangkahAksi } from '../../inti/model-aksi';

pakaiWaktuUji();

const tunggu = (sec: number): LangkahAksi => ({ t: 'umum', k: 'tunggu', sec });
const nav: LangkahAksi = { t: 'hp', k: 'nav' };
const picu = (aksi: string): LangkahAksi => ({ t: 'alur', k: 'picu', aksi });
/** A phone operation that takes a while. */
const lama = (ms: number) => () => new Promise((selesai) => setTimeout(selesai, ms));

describe('closing steps', () => {
  const penutup: LangkahAksi[] = [{ t: 'hp', k: 'panel', mode: 'tutup' }];

  it.each([
    ['one after the other', { steps: [nav, tunggu(1)] }],
    ['all at once', { jalan: 'langsung' as const, steps: [nav, tunggu(1)] }],
  ])('run once after a burst of gifts that run %s', async (_, isi) => {
    const { aksi, antrekanAksi, panggilanHost } = await bukaDuniaAksi({ aksi: [{ id: 'a', penutup, ...isi }] });
    for (let i = 0; i < 10; i++) antrekanAksi(aksi('a'), { e: giftUji(), sumber: 'gift' });
    await maju(30_000);
    expect(panggilanHost()).toEqual([...Array(10).fill(['hp.nav', 'beranda']), ['hp.panel', 'tutup']]);
  });

  it('wait for the next gift until 3 s after the last one, unless another action needs the device', async () => {
    const { aksi, antrekanAksi, bayar, panggilan } = await bukaDuniaAksi({
      aksi: [
        { id: 'a', steps: [nav], penutup },
        { id: 'b', steps: [{ t: 'hp', k: 'shot' }] },
      ],
    });
    const awal = performance.now();
    const gift = () => antrekanAksi(aksi('a'), { e: giftUji(), sumber: 'gift' });
    gift();
    await maju(2000);
    gift();
    await maju(8000);
    gift();
    await maju(1000);
    bayar('b');
    await maju(1000);
    expect(panggilan.map(({ apa, at }) => [apa, Math.round((at - awal) / 1000)])).toEqual([
      ['hp.nav', 0],
      ['hp.nav', 2],
      ['hp.panel', 5],
      ['hp.nav', 10],
      ['hp.panel', 11],
      ['hp.screenshot', 11],
    ]);
  });
});

describe('actions that trigger others', () => {
  const rantai = (nama: string): Partial<AksiKustom> & { id: string } => ({ id: nama, steps: [nav] });

  it('run a chain of five and refuse a longer one and a loop', async () => {
    const huruf = [...'ABCDEFG'];
    const { bayar, log, panggilan } = await bukaDuniaAksi({
      aksi: [
        ...huruf.map((id, i) => ({ id, steps: [nav, picu(huruf[i + 1] ?? 'hilang')] })),
        { id: 'X', steps: [picu('Y')] },
        { id: 'Y', steps: [picu('X')] },
      ],
    });
    bayar('A');
    await maju();
    expect(panggilan).toHaveLength(6);
    expect(log()).toEqual(['A: "G" tidak dipicu (rantai lebih dari 5)', 'A · Budi']);
    bayar('X');
    bayar('G');
    await maju();
    expect(log()).toContain('X: "X" tidak dipicu (berputar ke aksi yang sama)');
    expect(log()).toContain('G: aksi yang dipicu sudah tidak ada');
  });

  it('run them as they were when the run was queued', async () => {
    const { bayar, panggilan, ubahKeadaan } = await bukaDuniaAksi({
      aksi: [{ id: 'a', steps: [tunggu(1), picu('b')] }, rantai('b')],
    });
    bayar('a');
    ubahKeadaan({ docs: {} });
    await maju(2000);
    expect(panggilan).toHaveLength(1);
  });

  it('draw no branch once a paid action is in the chain', async () => {
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const cabang = [
      { bobot: 1, langkah: [nav] },
      { bobot: 9, langkah: [{ t: 'hp' as const, k: 'shot' as const }] },
    ];
    const { aksi, antrekanAksi, panggilanHost } = await bukaDuniaAksi({
      aksi: [
        { id: 'acak', steps: [{ t: 'alur', k: 'acak', cabang }] },
        { id: 'gratis', steps: [picu('acak')] },
        { id: 'lewat', steps: [picu('bayar')] },
        { id: 'bayar', tangga: 't1', steps: [picu('acak')] },
      ],
    });
    for (const id of ['gratis', 'lewat']) {
      antrekanAksi(aksi(id));
      await maju();
    }
    expect(panggilanHost().map(([apa]) => apa)).toEqual(['hp.nav', 'hp.screenshot']);
  });
});

it('keeps pressing for the asked time, not counting a pause', async () => {
  const { bayar, kendaliAksi, panggilan } = await bukaDuniaAksi({
    aksi: [{ id: 'a', steps: [{ t: 'pc', k: 'tombol', win: 'Game', keys: ['A'], terus: 10, jeda: 500 }] }],
  });
  const awal = performance.now();
  bayar('a');
  await maju(3200);
  const sebelum = panggilan.length;
  kendaliAksi.jeda(true);
  await maju(4000);
  expect(panggilan.length).toBe(sebelum);
  kendaliAksi.jeda(false);
  await maju(20_000);
  expect(panggilan).toHaveLength(20);
  const detik = (panggilan.at(-1)!.at - awal) / 1000;
  expect(detik).toBeGreaterThan(13);
  expect(detik).toBeLessThan(14);
});

it('repeats steps while a sound plays and runs the others once', async () => {
  const { bayar, panggilan } = await bukaDuniaAksi({
    aksi: [
      {
        id: 'a',
        steps: [
          { t: 'suara', k: 'selama', sound: 'lagu', sekali: [{ t: 'hp', k: 'shot' }], ulang: [nav] },
          { t: 'hp', k: 'panel' },
        ],
      },
    ],
    suara: { sounds: [{ id: 'lagu', path: 'lagu.mp3' }] },
    host: { 'files.read': lama(1000), 'hp.nav': lama(5) },
  });
  // The file never becomes a sound here: the step fails once it has been read, a second later.
  bayar('a');
  await maju(3000);
  const kali = (apa: string) => panggilan.filter((isi) => isi.apa === apa).length;
  expect([kali('hp.screenshot'), kali('hp.panel')]).toEqual([1, 1]);
  expect(kali('hp.nav')).toBe(20);
});

it('goes on after a failing step, and says it in the streamer’s words', async () => {
  const gagal = () => {
    throw new Error("Error invoking remote method 'hp:nav': Error: hp_tidak_tersambung");
  };
  const { ambilKeadaan, bayar, log, panggilan } = await bukaDuniaAksi({
    aksi: [{ id: 'a', steps: [nav, nav, { t: 'hp', k: 'ketuk', point: 'hilang' }, { t: 'hp', k: 'shot' }] }],
    host: { 'hp.nav': gagal },
  });
  bayar('a');
  await maju();
  const teks = 'HP belum tersambung. Sambungkan lewat kabel USB atau Wi-Fi di Akun › Sambungan.';
  expect(log()).toEqual([
    `a: langkah HP gagal: ${teks}`,
    `a: langkah HP gagal: ${teks}`,
    'a: langkah HP gagal: Titik ketuk belum dipilih',
    'a · Budi',
  ]);
  expect(ambilKeadaan().toasts.map(({ text }) => text)).toEqual([teks, 'Titik ketuk belum dipilih']);
  expect(panggilan.at(-1)?.apa).toBe('hp.screenshot');
});
