import { afterEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { SesiLive } from '../toko/keadaan';

afterEach(() => {
  vi.unstubAllGlobals();
});

const sebentar = () => new Promise((selesai) => setTimeout(selesai, 5));
const luar: SesiLive = { id: 's1', gameCode: 'luar' };

async function buka(simpanan: [string, string][] = [], state = 'device') {
  const dunia = bukaDuniaKontrol({}, new Map(simpanan));
  const host = {
    cermin: {
      status: vi.fn(async () => [{ id: 'j9' }]),
      onStatus: vi.fn(),
      buka: vi.fn(async (_jendela: { id: string }, _jaga: boolean) => {}),
      jaga: vi.fn(async () => {}),
    },
    alat: { status: vi.fn(async () => ({ versi: 1 })), cek: vi.fn(async () => ({ versi: 2 })), onProgress: vi.fn() },
    hp: { status: async () => ({ devices: [{ serial: 'x', state }], active: 'x' }) },
  };
  vi.stubGlobal('sv', host);
  const toko = await import('../toko');
  const cermin = await import('./index');
  const mulai = async (session: SesiLive | null) => {
    toko.ubahKeadaan({ session });
    await cermin.periksaCerminSesi(session);
    await sebentar();
  };
  return { ...dunia, ...toko, ...cermin, host, mulai };
}

it('opens the phone’s window when a game on the phone goes live, and guards it until the end', async () => {
  const { ambilKeadaan, host, mulai } = await buka();
  await mulai(luar);
  await mulai({ ...luar });
  expect(host.cermin.buka).toHaveBeenCalledOnce();
  const jendela = { id: 'j1', nama: 'Cermin HP', x: 0, y: 0, lebar: 960, tinggi: 432, putar: '@270' };
  expect(host.cermin.buka).toHaveBeenCalledWith(expect.objectContaining(jendela), true);
  await mulai(null);
  expect(host.cermin.jaga.mock.calls).toEqual([[true], [false]]);
  expect(ambilKeadaan()).toMatchObject({ cermin: [{ id: 'j9' }], alat: { versi: 2 } });
});

it.each([
  ['for a game of ours', [], 'device', { ...luar, gameCode: 'tanjakan' }],
  ['with a phone that is not ready', [], 'unauthorized', luar],
  ['when the streamer does not want that', [['sv_cermin', '{"otomatis":false}']], 'device', luar],
] satisfies [string, [string, string][], string, SesiLive][])(
  'opens nothing %s',
  async (_nama, simpanan, state, sesi) => {
    const { host, mulai } = await buka(simpanan, state);
    await mulai(sesi);
    expect(host.cermin.buka).not.toHaveBeenCalled();
    expect(host.cermin.jaga).toHaveBeenCalledWith(true);
  },
);

it('opens what is missing of the layout, and tells of the first failure at the end', async () => {
  const tata = '{"jendela":[{"id":"a"},{"id":"b"},{"id":"c"}]}';
  const { bukaCerminKurang, host, ubahKeadaan } = await buka([['sv_cerminTata', tata]]);
  ubahKeadaan({ cermin: [{ id: 'b' }] });
  host.cermin.buka.mockRejectedValueOnce(new Error('pertama'));
  await expect(bukaCerminKurang()).rejects.toThrow('pertama');
  expect(host.cermin.buka.mock.calls.map(([{ id }, jaga]) => [id, jaga])).toEqual([
    ['a', false],
    ['c', false],
  ]);
});

it.each([
  ['satu-kanan', [[2880, 100, 960, 432]]],
  ['satu-tengah', [[2208, 338, 1344, 605]]],
  ['satu-penuh', [[1920, 100, 1920, 1080]]],
  [
    'dua-lapis',
    [
      [1920, 100, 1200, 540],
      [1920, 640, 1200, 540],
    ],
  ],
  [
    'tiga-jejer',
    [
      [1920, 100, 640, 288],
      [2560, 100, 640, 288],
      [3200, 100, 640, 288],
    ],
  ],
  ['kamera', [[2880, 640, 960, 540]]],
])('lays out "%s"', async (id, letak) => {
  const { jendelaDariTata } = await buka();
  const monitor = { id: 'm2', nama: 'Kanan', utama: false, x: 1920, y: 100, w: 1920, h: 1080, skala: 1 };
  const hasil = jendelaDariTata(id, monitor);
  expect(hasil.map(({ x, y, lebar, tinggi }) => [x, y, lebar, tinggi])).toEqual(letak);
  expect(hasil.map((isi) => isi.putar)).toEqual(letak.map(() => (id === 'kamera' ? '' : '@270')));
});
