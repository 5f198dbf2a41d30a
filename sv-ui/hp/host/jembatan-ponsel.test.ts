import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { HostPonsel } from '../../host/info-hp';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A phone host whose answers the test gives. */
function buatHost() {
  const terkirim: { id: number; p: string; d: unknown }[] = [];
  const host: HostPonsel = { postMessage: (teks) => void terkirim.push(JSON.parse(teks)), onmessage: null };
  const terima = (pesan: unknown) => host.onmessage?.({ data: pesan });
  return { host, terkirim, terima };
}

async function buka() {
  bukaDuniaKontrol();
  const tiruan = buatHost();
  vi.stubGlobal('svPonsel', tiruan.host);
  const toko = await import('../../inti/toko');
  const pesan = () => toko.ambilKeadaan().toasts.map(({ text }) => text);
  return { ...tiruan, ...(await import('./jembatan-ponsel')), ...(await import('../../host/info-hp')), pesan };
}

/** What became of each call: its result, or the code and text of its failure. */
const nasib = async (janji: Promise<unknown>[]) =>
  (await Promise.allSettled(janji)).map((hasil) =>
    hasil.status === 'fulfilled' ? hasil.value : [hasil.reason.kode, hasil.reason.message],
  );

describe('calls', () => {
  it('get the answer with their own id, in any order', async () => {
    const { panggilPonsel, terima, terkirim } = await buka();
    const janji = [panggilPonsel('sidik'), panggilPonsel('akses', { paksa: true }), panggilPonsel('tempel')];
    expect(terkirim).toEqual([
      { id: 1, p: 'sidik', d: {} },
      { id: 2, p: 'akses', d: { paksa: true } },
      { id: 3, p: 'tempel', d: {} },
    ]);
    terima('{"id":3,"ok":false,"galat":"kosong","pesan":"Papan klip kosong"}');
    terima({ id: 2, ok: true, hasil: { access: 'a' } });
    terima({ id: 2, ok: false, galat: 'telat' });
    terima({ id: 1, ok: true, hasil: null, ev: 'layar' });
    expect(await nasib(janji)).toEqual([{}, { access: 'a' }, ['kosong', 'Papan klip kosong']]);
  });

  it('fail without a usable code, without an answer in time, and when the host takes nothing', async () => {
    const { cobaPanggilPonsel, host, panggilPonsel, terima } = await buka();
    const tanpaKode = panggilPonsel('rahasia', { on: true });
    for (const rusak of ['{', '3', null, [], { id: '1', ok: true }, { id: 9, ok: true }]) terima(rusak);
    terima({ id: 1, galat: '' });
    expect(await nasib([tanpaKode])).toEqual([['gagal', 'gagal']]);

    const hasil: unknown[] = [];
    const catat = (janji: Promise<unknown>) => nasib([janji]).then(([isi]) => hasil.push(isi));
    catat(panggilPonsel('status'));
    catat(panggilPonsel('akses', { paksa: false }));
    await vi.advanceTimersByTimeAsync(10_000);
    expect(hasil).toEqual([['waktu_habis', 'waktu_habis']]);
    await vi.advanceTimersByTimeAsync(20_000);
    expect(hasil).toHaveLength(2);

    host.postMessage = () => {
      throw new Error('gone');
    };
    expect(await nasib([panggilPonsel('status'), cobaPanggilPonsel('status')])).toEqual([['gagal', 'gagal'], null]);
  });
});

it('hands events to their listeners, whatever one of them does', async () => {
  const { dengarPonsel, terima } = await buka();
  const dengar = vi.fn();
  dengarPonsel('latar', () => {
    throw new Error('x');
  });
  const lepas = dengarPonsel('latar', dengar);
  terima('{"ev":"latar","d":{"depan":false}}');
  terima({ ev: 'latar', d: 3 });
  lepas();
  terima({ ev: 'latar' });
  expect(dengar.mock.calls).toEqual([[{ depan: false }], [{}]]);
});

it('keeps what the host says about itself within its limits', async () => {
  const { infoHp, terimaInfoHp } = await buka();
  const info = terimaInfoHp({
    versi: '3.2',
    versiNama: 7,
    versionCode: '412.4',
    uji: 1,
    model: 'm'.repeat(99),
    android: 14,
    perluApkBaru: true,
    gambarHilang: { jumlah: 150, game: 'tanjakan' },
    perintah: ['bacakan', 3, 'kabarAtur'],
    layar: [],
  });
  expect(info).toBe(infoHp);
  expect({ ...info, model: info.model.length }).toMatchObject({
    versi: '3.2',
    versiNama: '',
    versionCode: 412,
    uji: false,
    model: 48,
    android: '14',
    peramban: false,
    perluApkBaru: true,
    gambarHilang: { jumlah: 99, game: 'tanjakan' },
    perintah: ['bacakan', 'kabarAtur'],
    layar: null,
  });
  expect({ ...terimaInfoHp(null) }).toEqual(info);
});

describe('links that leave the app', () => {
  it.each([
    ['https://www.tiktok.com/@budi', true],
    ['https://WA.me/628', true],
    ['http://wa.me/628', false],
    ['https://budi:rahasia@wa.me/', false],
    ['https://wa.me.jahat.example/', false],
    ['javascript:alert(1)', false],
    ['bukan tautan', false],
  ])('%s: %s', async (tautan, boleh) => {
    const { cekTautanBoleh } = await buka();
    expect(cekTautanBoleh(tautan)).toBe(boleh);
  });

  const DITOLAK = 'Tautan ini tidak bisa dibuka dari aplikasi.';
  const DISALIN = 'Tautan disalin. Tempel di peramban, atau perbarui aplikasi supaya bisa langsung dibuka.';
  it.each([
    ['opens', 'https://wa.me/1', [{ ok: true }], ['bukaLuar'], true, []],
    ['is not on the list', 'https://jahat.example/', [], [], false, [DITOLAK]],
    ['is refused', 'https://wa.me/1', [{ galat: 'url_ditolak' }], ['bukaLuar'], false, [DITOLAK]],
    [
      'is copied',
      'https://roblox.com/x',
      [{ galat: 'url_ditolak' }, { ok: true }],
      ['bukaLuar', 'salin'],
      false,
      [DISALIN],
    ],
    ['is not copied', 'https://roblox.com/x', [{ galat: 'url_ditolak' }, {}], ['bukaLuar', 'salin'], false, [DITOLAK]],
  ])('%s: tells the streamer', async (_nama, tautan, jawaban, perintah, terbuka, toast) => {
    const { bukaTautanLuar, pesan, terima, terkirim } = await buka();
    const hasil = bukaTautanLuar(tautan);
    for (const [i, isi] of jawaban.entries()) {
      terima({ id: i + 1, ...isi });
      await vi.advanceTimersByTimeAsync(0);
    }
    expect([await hasil, terkirim.map(({ p }) => p), pesan()]).toEqual([terbuka, perintah, toast]);
  });
});
