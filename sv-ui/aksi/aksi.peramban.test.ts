import { expect, it } from 'vitest';
import { bukaHalaman } from '../../uji/peramban';
import type { PanggilanHost } from '../host/desktop-tiruan';
import type { AksiKustom, LangkahAksi } from './model';

/** Starts the engine in a live with these actions, on a desktop host that writes down every call. */
async function bukaMesin(actions: AksiKustom[]) {
  const hal = await bukaHalaman();
  await hal.route('**/v1/**', (jalur) => jalur.fulfill({ json: {} }));
  await hal.evaluate(async (daftar) => {
    // The addresses by which the modules import each other: by others the store would be a second store.
    const impor = (jalur: string) => import(jalur);
    const { buatDesktopTiruan } = await impor('/host/desktop-tiruan.ts');
    const { sv, panggilan } = buatDesktopTiruan({
      // The one-time approval of what exists is still to come.
      'izin.status': () => ({ aksi: [], mentah: [], migrasi: false, jendela: [], hp: [] }),
    });
    const catat = (apa: string, ...isi: unknown[]) => panggilan.push({ apa, isi, at: performance.now() });
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      catat('bunyi');
      this.addEventListener('ended', () => catat('bunyi habis'), { capture: true });
      return play.call(this);
    };
    const { fetch } = globalThis;
    globalThis.fetch = (alamat, opsi) => {
      if (opsi?.body) catat('layanan', new URL(String(alamat)).pathname, JSON.parse(String(opsi.body)));
      return fetch(alamat, opsi);
    };
    Object.assign(globalThis, { sv, panggilan });

    const { ambilKeadaan, ubahKeadaan } = await impor('/inti/toko.ts');
    (await impor('/inti/token.ts')).simpanToken({ access: 'a', refresh: 'r' });
    (await impor('/aksi/mulai.ts')).mulaiAksi();
    const dok = (data: object) => ({ state: 'siap', data: { v: 1, ...data } });
    ubahKeadaan({
      session: { id: 's1', gameCode: 'tanjakan' },
      live: { on: true, startedAt: Date.now(), game: 'tanjakan' },
      docs: {
        aksi: dok({ actions: daftar, points: [{ id: 'p', name: 'Tombol', x: 12, y: 34 }] }),
        kontrol: dok({ pengaman: {}, live: {} }),
        suara: dok({ sounds: [{ id: 'lagu', name: 'Lagu', path: 'lagu-sepuluh.mp3' }] }),
      },
    });
    while (!ambilKeadaan().izinAksi) await new Promise((lanjut) => setTimeout(lanjut, 20));
  }, actions);
  return hal;
}

/** Sends a gift as the service does, and waits until all that it started is done; the host's calls with their times. */
const kirimGift = async (hal: Awaited<ReturnType<typeof bukaMesin>>, gift: object) =>
  hal.evaluate(async (isi) => {
    const impor = (jalur: string) => import(jalur);
    const { ambilKeadaan } = await impor('/inti/toko.ts');
    const { urusPesanSoket } = await impor('/inti/soket.ts');
    const { panggilan } = globalThis as unknown as { panggilan: PanggilanHost[] };
    panggilan.length = 0;
    const mulai = performance.now();
    let [lalu, terlama, detak] = [mulai, 0, 0];
    const jam = setInterval(() => {
      const kini = performance.now();
      terlama = Math.max(terlama, kini - lalu);
      lalu = kini;
      detak++;
    }, 20);
    const user = { id: 'u1', name: 'Budi' };
    urusPesanSoket({ t: 'ev', seq: 1, e: { t: 'gift', repeat: 1, run: 1, user, ...isi } });
    while (ambilKeadaan().queue.length) await new Promise((lanjut) => setTimeout(lanjut, 50));
    clearInterval(jam);
    return {
      panggilan: panggilan.map(({ apa, isi: argumen, at }) => ({ apa, isi: argumen, at: at - mulai })),
      log: ambilKeadaan().aksiLog.map(({ text }: { text: string }) => text),
      terlama,
      detak,
      lama: performance.now() - mulai,
    };
  }, gift);

it('runs a sound, speech, the overlay, the PC and the phone from one gift, each in its lane and time', async () => {
  const aksi = (id: string, steps: LangkahAksi[], isi: Partial<AksiKustom> = {}): AksiKustom => ({
    id,
    name: id,
    on: true,
    triggers: [{ id: 't', type: 'gift', gift: 'rose' }],
    steps,
    ...isi,
  });
  const hal = await bukaMesin([
    aksi('Suara', [
      { t: 'suara', k: 'putar', sound: 'lagu' },
      { t: 'suara', k: 'tts', text: 'makasih {nama}' },
      { t: 'suara', k: 'alert', text: '{nama} kirim {gift}' },
    ]),
    aksi('PC', [{ t: 'pc', k: 'tombol', win: { exe: 'game.exe' }, keys: ['W'], ulang: 3, jeda: 300 }]),
    aksi('HP', [{ t: 'hp', k: 'ketuk', point: 'p', ulang: 2, jeda: 500 }]),
    aksi('HP lagi', [{ t: 'hp', k: 'nav', nav: 'kembali' }]),
    aksi('Segera', [{ t: 'hp', k: 'getar', ms: 20 }], { jalan: 'langsung' }),
    aksi('Terakhir', [{ t: 'pc', k: 'fokus', win: { exe: 'game.exe' } }], { jalan: 'tunggu' }),
  ]);
  const { panggilan, log } = await kirimGift(hal, { gift: 'Rose', giftId: 'rose', unit: 1, koin: 1 });
  const cari = (apa: string) => panggilan.filter((isi) => isi.apa === apa);
  const pada = (apa: string) => cari(apa).map(({ at }) => at);

  // The sound lane: one thing after the other.
  const [lagu, ucapan] = pada('bunyi');
  const [laguHabis, ucapanHabis] = pada('bunyi habis');
  const [layanan] = cari('layanan');
  expect(laguHabis - lagu).toBeGreaterThan(1000);
  expect(ucapan).toBeGreaterThanOrEqual(laguHabis);
  expect(cari('tts.edge')[0].isi[0]).toBe('makasih Budi');
  expect(layanan.at).toBeGreaterThanOrEqual(ucapanHabis);
  expect(layanan.isi).toEqual(['/v1/sessions/s1/alert', { text: 'Budi kirim Rose', sec: 4 }]);

  // The PC and the phone go on meanwhile, with the asked time between two presses.
  const tombol = pada('pc.keys');
  const ketukan = pada('hp.tap');
  expect(cari('pc.keys').map(({ isi }) => isi)).toEqual(Array(3).fill([{ exe: 'game.exe' }, ['W'], 40]));
  expect(cari('hp.tap').map(({ isi }) => isi)).toEqual(Array(2).fill([12, 34, 0]));
  expect(Math.max(tombol[0], ketukan[0], pada('hp.getar')[0])).toBeLessThan(laguHabis);
  expect(Math.min(tombol[1] - tombol[0], tombol[2] - tombol[1])).toBeGreaterThanOrEqual(299);
  expect(ketukan[1] - ketukan[0]).toBeGreaterThanOrEqual(499);
  // The second phone action waits for the first; the vibration waits for nobody, and the last one for all.
  expect(pada('hp.getar')[0]).toBeLessThan(ketukan[1]);
  expect(pada('hp.nav')[0]).toBeGreaterThanOrEqual(ketukan[1]);
  expect(pada('pc.focus')[0]).toBeGreaterThanOrEqual(layanan.at);
  const nama = ['Suara', 'PC', 'HP', 'HP lagi', 'Segera', 'Terakhir'];
  expect(log.toSorted()).toEqual(nama.map((isi) => `${isi} · Budi`).toSorted());
  expect(hal.galat).toEqual([]);
});

it('runs 44,999 times for one gift, while the page goes on', async () => {
  const steps: LangkahAksi[] = [{ t: 'hp', k: 'nav' }];
  const hal = await bukaMesin([{ id: 'a', name: 'a', on: true, tangga: 't1', jalan: 'langsung', steps }]);
  const hasil = await kirimGift(hal, { gift: 'TikTok Universe', giftId: 'universe', unit: 44_999, koin: 44_999 });
  expect(hasil.panggilan.filter(({ apa }) => apa === 'hp.nav')).toHaveLength(44_999);
  // Started all at once, they would hold the page for the whole time.
  expect(hasil.terlama).toBeLessThan(Math.max(1000, hasil.lama / 5));
  expect(hasil.detak).toBeGreaterThan(hasil.lama / 200);
}, 120_000);
