/*
 * Sends gifts through the action engine in a browser page and judges the runs by the calls they
 * left behind. Each test opens its page with bukaMesin, fires one gift and gets back a list of
 * calls, with their names, arguments and times. The first test compares those times to show which
 * runs wait for each other; the second looks at how the page copes with a very large number of
 * runs.
 */
import { expect, it } from 'vitest';
import { AKSI_BERULANG, GIFT_BERULANG, kirimGiftAksi, nyalakanMesinAksi } from '../../uji/mesin-aksi';
import { bukaHalaman } from '../../uji/peramban';
import type { AksiKustom, LangkahAksi } from '../inti/model-aksi';

async function bukaMesin(actions: AksiKustom[]) {
  const hal = await bukaHalaman();
  await nyalakanMesinAksi(hal, actions);
  return hal;
}

it('runs a sound, speech, the overlay, the PC and the phone from one gift, each in its lane and time', async () => {
  const aksi = (id: string, steps: LangkahAksi[], isi: Partial<AksiKustom> = {}): AksiKustom => ({
    id,
    name: id,
    on: true,
    triggers: [{ id: 't', type: 'gift', gift: 'rose' }],
    steps,
    ...isi,
  });
  // All six share the rose trigger from aksi(), so one gift queues them together. PC holds the pc
  // lane, and HP and HP lagi compete for hp.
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
  const { panggilan, log } = await kirimGiftAksi(hal, { gift: 'Rose', giftId: 'rose', unit: 1, koin: 1 });
  const cari = (apa: string) => panggilan.filter((isi) => isi.apa === apa);
  // Times stay in call order, so the pairs taken from them below mean the song first and the
  // speech second.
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
  // Three presses make two gaps, and the shorter one counts. The bound is 1 ms under the asked
  // 300, which leaves room for timer rounding.
  expect(Math.min(tombol[1] - tombol[0], tombol[2] - tombol[1])).toBeGreaterThanOrEqual(299);
  expect(ketukan[1] - ketukan[0]).toBeGreaterThanOrEqual(499);
  // The second phone action waits for the first; the vibration waits for nobody, and the last one for all.
  expect(pada('hp.getar')[0]).toBeLessThan(ketukan[1]);
  expect(pada('hp.nav')[0]).toBeGreaterThanOrEqual(ketukan[1]);
  expect(pada('pc.focus')[0]).toBeGreaterThanOrEqual(layanan.at);
  const nama = ['Suara', 'PC', 'HP', 'HP lagi', 'Segera', 'Terakhir'];
  // Runs of different lanes may end in any order, so both sides are sorted before they are
  // compared.
  expect(log.toSorted()).toEqual(nama.map((isi) => `${isi} · Budi`).toSorted());
  expect(hal.galat).toEqual([]);
});

it('runs 44,999 times for one gift, while the page goes on', async () => {
  const hal = await bukaMesin([AKSI_BERULANG]);
  const hasil = await kirimGiftAksi(hal, GIFT_BERULANG);
  expect(hasil.panggilan.filter(({ apa }) => apa === 'hp.nav')).toHaveLength(44_999);
  // Started all at once, they would hold the page for the whole time.
  expect(hasil.terlama).toBeLessThan(Math.max(1000, hasil.lama / 5));
  // For a lama of 10,000 this asks for more than 50 beats, and the line above for a terlama under
  // 2,000.
  expect(hasil.detak).toBeGreaterThan(hasil.lama / 200);
});
