import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { EventLive, KeadaanAplikasi } from '../../inti/toko/keadaan';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const user = { id: 'u1', name: 'Sari', handle: 'sari', follower: true } as EventLive['user'];
const rose = (repeat = 1): EventLive => ({ t: 'gift', user, gift: 'Rose', repeat, unit: 1 });
const komentar = (text: string): EventLive => ({ t: 'chat', user, text });

/** The phone app in a live of its own, with a host that answers each reading as the test says. */
async function buka(jawab: () => object = () => ({ ok: true })) {
  const dunia = bukaDuniaKontrol();
  const dibacakan: string[] = [];
  const perintah: string[] = [];
  const host = {
    onmessage: (_: object) => {},
    postMessage(teks: string) {
      const { id, p, d } = JSON.parse(teks);
      perintah.push(p);
      const jawaban = p === 'bacakan' ? jawab() : { ok: true };
      if (p === 'bacakan' && 'ok' in jawaban) dibacakan.push(d.teks);
      queueMicrotask(() => host.onmessage({ data: { id, ...jawaban } }));
    },
  };
  vi.stubGlobal('svPonsel', host);
  (await import('../../inti/api/token')).simpanToken({ access: 'a' });
  const toko = await import('../../inti/toko');
  const { terimaInfoHp } = await import('./jembatan-ponsel');
  terimaInfoHp({ perintah: ['bacakan', 'bacaBerhenti'] });
  const mulai = (ubahan: Partial<KeadaanAplikasi> = {}) =>
    toko.ubahKeadaan({
      session: { id: 's1', asal: 'hp' },
      live: { on: true, startedAt: 1, game: 'tanjakan' },
      docs: { suara: { data: { v: 1, sounds: [], komentar: { mode: 'semua', jeda: 0 } }, state: 'siap' } },
      ...ubahan,
    });
  mulai();
  const baca = async (...events: EventLive[]) => {
    for (const e of events) hp.bacakanEventHp(e);
    await vi.advanceTimersByTimeAsync(0);
    return dibacakan;
  };
  const hp = await import('./live-ponsel');
  return { ...dunia, ...toko, ...hp, mulai, baca, dibacakan, perintah };
}

describe('reading aloud', () => {
  it('names gifts, donations and comments by the account’s rules', async () => {
    const { baca } = await buka();
    const donasi: EventLive = { t: 'donasi', user, tts: true, komentar: 'semangat #topan ya', text: 'lain' };
    expect(await baca(rose(5), donasi, { ...donasi, tts: false }, komentar('halo'), { t: 'like', user })).toEqual([
      'Sari kirim 5 Rose',
      'Sari donasi. semangat ya',
      'Sari bilang: halo',
    ]);
  });

  it('reads a viewer’s gift of one kind once in five seconds', async () => {
    const { baca } = await buka();
    await baca(rose());
    vi.advanceTimersByTime(4000);
    await baca(rose(3), { ...rose(), gift: 'Rosa' });
    vi.advanceTimersByTime(2000);
    expect(await baca(rose())).toEqual(['Sari kirim Rose', 'Sari kirim Rosa', 'Sari kirim Rose']);
  });

  it.each([
    ['in serious mode', { serius: { since: 1, by: '', gift: null, host: true, saat: 'jeda' } }],
    ['for somebody else’s live', { session: { id: 's2', asal: 'pc' } }],
    ['with speech off', { docs: { suara: { data: { v: 1, sounds: [], tts: { aktif: false } }, state: 'siap' } } }],
  ] satisfies [string, Partial<KeadaanAplikasi>][])('is silent %s', async (_nama, ubahan) => {
    const { baca, mulai } = await buka();
    mulai(ubahan);
    expect(await baca(rose())).toEqual([]);
  });

  it('loads the settings first and leaves that event out', async () => {
    const { apa, baca, mulai } = await buka();
    mulai({ docs: {} });
    expect(await baca(rose())).toEqual([]);
    expect(apa()).toEqual(['GET /v1/docs/suara', 'GET /v1/docs/kontrol']);
  });

  it('keeps the newest six while the host is full, and none of them past the end of the live', async () => {
    let penuh = true;
    const { baca, dibacakan, hentikanBacaanHp, perintah } = await buka(() =>
      penuh ? { galat: 'terlalu_besar' } : { ok: true },
    );
    const delapan = Array.from({ length: 8 }, (_, i) => komentar(`ke${i + 1}`));
    await baca(...delapan);
    penuh = false;
    await vi.advanceTimersByTimeAsync(1500);
    expect(dibacakan).toEqual([3, 4, 5, 6, 7, 8].map((n) => `Sari bilang: ke${n}`));

    penuh = true;
    await baca(komentar('akhir'));
    hentikanBacaanHp();
    penuh = false;
    await vi.advanceTimersByTimeAsync(5000);
    expect([dibacakan.length, perintah.at(-1)]).toEqual([6, 'bacaBerhenti']);
  });

  it('gives up on a host that cannot read', async () => {
    const { baca, perintah } = await buka(() => ({ galat: 'perintah_tidak_dikenal' }));
    await baca(komentar('a'), komentar('b'), komentar('c'));
    expect(perintah).toEqual(['bacakan']);
  });
});

it('knows whose live it is', async () => {
  const {
    asalSesi,
    cekGameMain,
    cekKendaliHp,
    cekLayarTersiar,
    cekSesiJalan,
    penyimpanan,
    pilahToast,
    simpanGameMain,
    simpanSesiHp,
    simpanSesiPengendali,
  } = await buka();
  const sesi = (isi: object) => ({ session: { id: 's1', ...isi }, toasts: [] });
  expect([asalSesi({ session: null }), asalSesi(sesi({})), asalSesi(sesi({ asal: 'hp' }))]).toEqual(['', 'pc', 'hp']);
  const tersiar = () => [{ asal: 'hp' }, { id: 's2', asal: 'hp' }].map((isi) => cekLayarTersiar(sesi(isi)));
  expect([tersiar(), cekLayarTersiar({ session: null })]).toEqual([[false, false], false]);
  simpanSesiHp('s1');
  expect(tersiar()).toEqual([true, false]);
  simpanSesiPengendali('s1');
  expect([asalSesi(sesi({})), cekKendaliHp(sesi({ asal: 'pc' }))]).toEqual(['hp', true]);
  simpanSesiPengendali('');
  simpanGameMain('s1');
  expect([...penyimpanan]).toEqual([
    ['sv_hp_sesi', 's1'],
    ['sv_hp_main', 's1'],
  ]);
  expect([cekGameMain('s1'), cekGameMain(''), cekKendaliHp(sesi({ asal: 'pc' }))]).toEqual([true, false, false]);
  const toasts = [{ id: 't', text: 'x', label: '', aksi: null, maskot: '' }];
  expect([cekSesiJalan(sesi({ status: 'ended' })), pilahToast({ ...sesi({}), toasts })]).toEqual([false, []]);
  expect(pilahToast({ ...sesi({ status: 'ended' }), toasts })).toBe(toasts);
});

it('controls its live on a phone whose storage is full', async () => {
  const { cekKendaliHp, simpanSesiPengendali } = await buka();
  const sesi = { session: { id: 's1', asal: 'pc' } };
  vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError');
  });
  simpanSesiPengendali('s1');
  expect(cekKendaliHp(sesi)).toBe(true);
  simpanSesiPengendali('');
  expect(cekKendaliHp(sesi)).toBe(false);
});

it('remembers the phone’s switches', async () => {
  const { bacaSakelarHp, bacaSetelanLab, penyimpanan, simpanSakelarHp } = await buka();
  expect(['suara', 'wajah', 'toString'].map(bacaSakelarHp)).toEqual([true, false, false]);
  simpanSakelarHp('suara', false);
  simpanSakelarHp('toString', true);
  expect([bacaSakelarHp('suara'), penyimpanan.size]).toEqual([false, 1]);
  penyimpanan.set('sv_hp_lab', '{"asalGame":"lokal","ukur":1,"kualitasPaksa":"tinggi"}');
  expect(bacaSetelanLab()).toEqual({ asalGame: 'otomatis', ukur: false, kualitasPaksa: '' });
  expect(bacaSetelanLab(true)).toEqual({ asalGame: 'lokal', ukur: false, kualitasPaksa: 'tinggi' });
});

it('allows three calls a minute', async () => {
  const { buatPembatasLaju } = await buka();
  let kini = 0;
  const { boleh } = buatPembatasLaju(3, 60_000, () => kini);
  const hasil = [0, 1000, 2000, 59_000, 60_000].map((at) => {
    kini = at;
    return boleh();
  });
  expect(hasil).toEqual([true, true, true, false, true]);
});

it.each([
  ['budi@mail.id', 'bu***@mail.id'],
  ['a@mail.id', 'a***@mail.id'],
  ['@mail.id', '***'],
  ['budi', '***'],
  ['', ''],
])('hides the address %s', async (alamat, samar) => {
  expect((await buka()).samarkanEmail(alamat)).toBe(samar);
});

it('says what went wrong in the phone’s words', async () => {
  const { pesanGalatHp } = await buka();
  const { GalatApi } = await import('../../inti/api');
  const galat = [
    new GalatApi('sudah_live', 409, { pesan: ' Sudah jalan. ' }),
    new GalatApi('bukan_sesi_hp', 409),
    { kode: 'url_ditolak' },
    new GalatApi('sudah_live', 409),
    new Error('x'),
  ];
  expect(galat.map(pesanGalatHp)).toEqual([
    'Sudah jalan.',
    'Live ini dimulai dari PC. Lanjutkan dari PC, ya.',
    'Tautan ini tidak bisa dibuka dari aplikasi.',
    'Live sudah berjalan.',
    'Internet HP-mu sepertinya putus. Periksa sambungan, lalu coba lagi.',
  ]);
});
