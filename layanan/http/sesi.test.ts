/*
 * Checks the session and statistics routes over HTTP against a temporary service, with a client
 * that acts as the streamer's app. The first test writes ended lives straight into the store, so
 * that it can set their start times to the millisecond. The second one sends gifts and donations
 * through a running live and reads the reports before and after its end.
 */
import { expect, it } from 'vitest';
import { buatKlien } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';

it('counts whole days of lives that a former version has kept, and lists fifty beside the running one', async () => {
  const { asal, layanan } = await layananSementara();
  const klien = await buatKlien(asal);
  await klien.mulaiLive();
  const [{ akun }] = layanan.live.semua();
  const d = new Date();
  // Midnight six days ago is the first moment that days=7 still takes in, today being the seventh
  // day.
  const awal = new Date(d.getFullYear(), d.getMonth(), d.getDate() - 6).getTime();
  // Every stored life has the same supporter id but a name of its own, so the report shows which
  // name has won.
  const simpan = (id: string, startedAt: number) =>
    layanan.gudang.simpan(`sesi/${id}`, {
      ...{ id, akun, status: 'ended', startedAt, endedAt: startedAt + 1, gameId: 'tanjakan', gameCode: 'tanjakan' },
      summary: { durationS: 1, stats: { gifts: 2, koin: 10 } },
      rekap: {
        pendukung: [{ id: 'a', nama: id, handle: id, av: '', tim: 'maju', koin: 10, gifts: 2 }],
        gift: [
          { name: 'Lion', count: 1, koin: 8 },
          { name: 'Rose', count: 2, koin: 2 },
        ],
        donatur: [{ nama: 'Rina', handle: '', count: 1, rp: 5000 }],
      },
    });
  // These 51 end up just before the limit: none may count in the statistics, yet they fill the
  // history past its fifty.
  for (let i = 0; i < 51; i++) await simpan(`lama${i}`, awal - 1 - i);
  await simpan('baru', awal + 1);
  await simpan('tengah malam', awal);

  const { isi } = await klien.panggil('GET', '/v1/stats?days=7');
  // Three lives are the two stored ones inside the limit and the running one, which has no coins
  // yet. Rose leads with 4 pieces against 2 of Lion, though Lion brought more coins.
  expect(isi).toMatchObject({
    summary: { lives: 3, koin: 20, gifters: 1, donations: 2, donationRp: 10_000 },
    perDay: [{ koin: 20 }, { koin: 0 }],
    topGifters: [{ name: 'baru', handle: 'baru', koin: 20 }],
    topGifts: [{ name: 'Rose' }, { name: 'Lion' }],
    topDonors: [{ nama: 'Rina', count: 2 }],
  });
  const { rows } = (await klien.panggil('GET', '/v1/sessions')).isi;
  expect(rows.map(({ status }: { status: string }) => status)).toEqual(['live', ...Array(50).fill('ended')]);
});

it('tells viewers of one name apart by their handles, wherever a streamer looks for whom to reward', async () => {
  const { asal } = await layananSementara();
  const klien = await buatKlien(asal);
  const { sesi } = await klien.mulaiLive();
  const siapa = (handle: string, name: string) => ({ id: handle, handle, name });
  const [budi, lain, sari] = [siapa('budi1', 'Budi'), siapa('budi2', 'Budi'), siapa('sari', 'Sari')];
  // The units are 5, 3 and 1, so the coins come to 9 and the order is fixed. The rupiah differ by
  // one for the same reason.
  await klien.acara(
    ...[budi, lain, sari].map((user, i) => ({ t: 'gift', user, gift: 'Rose', unit: 5 - 2 * i, end: true })),
    ...[budi, lain].map((user, i) => ({ t: 'donasi', user, rp: 9000 - i })),
  );
  const nama = ['Budi (@budi1)', 'Budi (@budi2)', 'Sari'];
  // The statistics call a gifter's field name, donors and viewers have nama; this reads whichever
  // is there.
  const sebut = (daftar: Record<string, string>[]) => daftar.map(({ nama, name = nama }) => name);
  async function baca() {
    const { summary, topGifters, topDonors } = (await klien.panggil('GET', '/v1/stats')).isi;
    const { daftar } = (await klien.panggil('GET', '/v1/games/tanjakan/penonton')).isi;
    const { lives, koin } = summary;
    const level = daftar.map((satu: { level: number }) => satu.level);
    return { lives, koin, gifter: sebut(topGifters), donatur: sebut(topDonors), penonton: sebut(daftar), level };
  }
  // In mid-live as after its end, and never twice.
  const jawaban = { lives: 1, koin: 9, gifter: nama, donatur: nama.slice(0, 2), penonton: nama, level: [3, 2, 2] };
  expect(await baca()).toEqual(jawaban);
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  expect(await baca()).toEqual(jawaban);
});
