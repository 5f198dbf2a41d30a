/*
 * Runs a temporary service and checks what connected game windows receive, and whose rounds count
 * when several show the same live. Each test sets up its own service and windows, then sends
 * reports as a game page would and reads the session back through the routes. Window messages
 * arrive asynchronously, so a step that depends on an earlier one first waits for a reply or polls
 * the session. Time limits are crossed by moving the clock, with jumps chosen just past the
 * service's own waiting times.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import type { SetelanTanjakan } from '../../sv-game/shared/tanjakan';
import { buatKlien, type Pesan } from '../../uji/klien';
import { layananSementara } from '../../uji/layanan-sementara';
import { ACARA, bukaLiveGame } from '../../uji/live-game';

async function siapkan(game = 'tanjakan') {
  const { asal } = await layananSementara();
  const klien = await buatKlien(asal);
  const { tokenJendela } = (await klien.panggil('GET', '/v1/me')).isi;
  const buka = async (token = tokenJendela, query = '') => {
    const jendela = klien.game(token, query, game);
    // This message stands near the end of the greeting, after settings, teams and host; just the
    // missed messages may still follow it. A returned window has thus received its opening state.
    await jendela.tunggu((p) => p.t === 'tn_hud_minta');
    return jendela;
  };
  /** Another device of the same account. */
  const lainnya = () => buatKlien(asal);
  return { klien, lainnya, buka, akhiri: (sesi: string) => klien.panggil('POST', `/v1/sessions/${sesi}/end`) };
}

test('a window without a live knows how viewers join, and its tests bear the mark that the games leave out', async () => {
  const { klien, buka } = await siapkan('pacu');
  const jendela = await buka();
  const alamat = '/v1/games/pacu/settings';
  const { settings } = (await klien.panggil('GET', alamat)).isi;
  settings.join.kataMaju = 'gas';
  await klien.panggil('PUT', alamat, { settings });
  const kata = { komentar: true, kataMaju: 'gas' };
  // The first window was open before the change and must get it pushed; the second opens
  // afterwards and must find it in its greeting.
  for (const satu of [jendela, await buka()]) {
    await satu.tunggu((p) => p.t === 'tn_tim' && (p.cara as typeof kata).kataMaju === 'gas');
  }
  await klien.panggil('POST', '/v1/games/pacu/uji', { kind: 'sorak' });
  expect(await jendela.tunggu((p) => p.t === 'tn_aksi')).toMatchObject({ by: 'UJI · Coba', wseq: 1 });
  await klien.panggil('POST', '/v1/games/pacu/uji-join', { tim: 'maju' });
  expect(await jendela.tunggu((p) => p.t === 'tn_tim' && !!p.baru)).toMatchObject({
    cara: kata,
    maju: { n: 0 },
    mundur: { n: 0 },
    baru: { nama: 'Coba', tim: 'maju' },
    wseq: 2,
  });
});

test('a window that stays open from live to live hears of each beginning and end, and of the vote that ends with it', async () => {
  const { klien, buka, akhiri } = await siapkan();
  const jendela = await buka();
  const { sesi } = await klien.mulaiLive();
  await jendela.tunggu((p) => p.t === 'tn_host' && p.nama === 'uji.live');
  await klien.panggil('POST', '/v1/games/tanjakan/go', { aksi: 'mulai' });
  await akhiri(sesi);
  const { sesi: kedua } = await klien.mulaiLive();
  const dunia = await jendela.tunggu((p) => p.sesi === kedua);
  // The greeting sends tn_go after tn_dunia, so the vote state must be awaited too. Comparing
  // positions passes over the tn_go messages of the first live.
  await jendela.tunggu((p) => p.t === 'tn_go' && jendela.pesan.indexOf(p) > jendela.pesan.indexOf(dunia));
  const cerita = (p: Pesan) => (p.t === 'tn_dunia' ? p.sesi : p.t === 'tn_go' ? p.fase : []);
  // In order: the greeting without a live, the first live with no vote, the vote started and
  // cancelled by the end, no live again, then the second live with no vote.
  expect(jendela.pesan.flatMap(cerita)).toEqual(['', sesi, 'tidak', 'hitung', 'batal', '', kedua, 'tidak']);
});

test.each([
  ['hp', 'a window on the PC', '&umur=20000'],
  ['hp', 'a tablet', '&umur=90000'],
  ['pc', 'a later one', '&umur=20000'],
  ['pc', 'its duplicate', '&umur=60010&hal=2'],
])('of the windows of a live from the %s one counts, and %s when it has gone', async (asal, siapa, query) => {
  // Faking Date alone leaves real timers running, which the connections and polls need.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const { klien, lainnya, buka, akhiri } = await siapkan();
  await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.live' });
  const mulai = { game: 'tanjakan', gameId: 'tanjakan', asal };
  const sesi: string = (await klien.panggil('POST', '/v1/sessions', mulai)).isi.session.id;
  const mintaTiket = async ({ panggil }: typeof klien) =>
    (await panggil('POST', `/v1/sessions/${sesi}/tiket`)).isi.tiket;
  // The other window opens first, so arriving early cannot be what makes the main one count. The
  // tablet's ticket comes from a second client, which gives it the live but not the login that
  // started it.
  const lain = await buka(siapa === 'a tablet' ? await mintaTiket(await lainnya()) : undefined, query);
  const utama = await buka(await mintaTiket(klien), '&umur=60000&hal=1');
  const status = (jendela: typeof lain, ronde: number, isi = {}) =>
    jendela.kirim({ t: 'tn_status', fase: 'main', ronde, fps: 60, ...isi });
  const kini = async () => (await klien.panggil('GET', '/v1/me')).isi.session;
  const ronde = async () => (await kini()).game.ronde;
  const terlihat = async () => (await kini()).dunia.terlihat;
  const hasil = async (jendela: typeof lain, ronde: number) => {
    // Podiums received before this point are passed over, so the answer belongs to the result sent
    // next.
    const dari = jendela.pesan.length;
    jendela.kirim({ t: 'tn_hasil', hasil: 'menang', ronde, win: ronde });
    const podium = await jendela.tunggu((p) => p.t === 'tn_podium' && jendela.pesan.indexOf(p) >= dari);
    return (podium.maju as { koin: number }[]).map(({ koin }) => koin);
  };
  const beri = (koin: number) =>
    klien.acara({
      t: 'gift',
      user: { id: 'a', name: 'Ayu' },
      gift: 'Rose',
      unit: koin,
      repeat: 1,
      end: true,
      msgId: `m${koin}`,
    });

  // While no window counts, the first drawing one to report is taken. The poll makes sure that
  // this has happened before the other window speaks.
  status(utama, 5);
  await expect.poll(ronde).toBe(5);
  status(lain, 1);
  await beri(100);
  // A window that does not count still gets a podium, but its result is not kept and uses up no
  // supporters. Hence the main window's podium below shows 100 + 1 = 101.
  expect(await hasil(lain, 1)).toEqual([100]);
  expect(await ronde()).toBe(5);
  await beri(1);
  expect(await hasil(utama, 5)).toEqual([101]);
  expect(utama.pesan.filter(({ t }) => t === 'tn_podium')).toHaveLength(1);

  if (asal === 'hp') {
    // A phone that shows another app may fall silent. Its game waits for the return.
    status(utama, 5, { terlihat: false });
    await expect.poll(terlihat).toBe(false);
    // 16 s exceeds the 15 s after which a silent window loses its place; here the hidden state
    // must keep it.
    vi.setSystemTime(Date.now() + 16_000);
    status(lain, 2);
    await hasil(lain, 2);
    expect(await ronde()).toBe(5);
    status(utama, 5);
    await expect.poll(terlihat).toBe(true);
  }
  // The main window's last counted report is now 16 s old. Its next one has fps 0 and does not
  // renew that time, so the other window can take over.
  vi.setSystemTime(Date.now() + 16_000);
  // The first one's picture stands still, as of a window that is out of sight.
  status(utama, 6, { fps: 0 });
  status(lain, 2);
  await expect.poll(ronde).toBe(2);
  await beri(7);
  expect(await hasil(lain, 2)).toEqual([7]);
  // In sight again it ends another round of the same number; only a duplicate's may be the same one.
  const sendiri = siapa !== 'its duplicate';
  // An older or preferred window takes its place back at once. A duplicate, opened within a second
  // of the counting one, does not while that one is open, and is answered with the podium just
  // kept, 7.
  status(utama, 2);
  await beri(3);
  expect(await hasil(utama, 2)).toEqual([sendiri ? 3 : 7]);
  await akhiri(sesi);
  const { summary } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session;
  // Kept are round 5 of the main window and round 2 of the other, plus the main window's own round
  // 2 unless they are duplicates.
  expect(summary.rounds).toBe(sendiri ? 3 : 2);
});

test('while a phone loads its game, also anew and for long, a window on the PC ends no round of the live', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const { klien, buka } = await siapkan();
  const { sesi, tiket } = await klien.mulaiLive();
  const aplikasi = klien.kontrol({ device: { hp: true } });
  await aplikasi.tunggu((p) => p.t === 'jendela_game');
  // With the phone app's control connection open, the phone's window counts from its connection
  // on, before it reports anything.
  const [hp, pc] = [await buka(tiket), await buka()];
  const kalah = async (ronde: number) => {
    pc.kirim({ t: 'tn_status', fase: 'main', ronde, fps: 60 });
    pc.kirim({ t: 'tn_hasil', hasil: 'kalah', ronde, win: -ronde });
    // The PC gets a podium for each result, counted or not, so the number of podiums shows that
    // the round was handled.
    await expect.poll(() => pc.pesan.filter(({ t }) => t === 'tn_podium').length).toBe(ronde);
  };
  // It has not drawn its first picture yet.
  hp.kirim({ t: 'tn_status', fase: 'main', ronde: 5, fps: 0 });
  await kalah(1);
  hp.kirim({ t: 'tn_status', fase: 'main', ronde: 5, fps: 60 });
  await expect.poll(async () => (await klien.panggil('GET', '/v1/me')).isi.session.game.ronde).toBe(5);
  hp.tutup();
  // After 31 s the phone still has its 60 s to return, so round 2 is not kept. After 62 s the PC
  // counts, and round 3 is the one in the summary.
  for (const ronde of [2, 3]) {
    vi.setSystemTime(Date.now() + 31_000);
    await kalah(ronde);
  }
  await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
  const { summary } = (await klien.panggil('GET', `/v1/sessions/${sesi}`)).isi.session;
  expect(summary.rounds).toBe(1);
});

test('a window that was opened in a quiet moment gets no older gifts when it comes back', async () => {
  const { klien, tiket, sesi, kirim, tunggu } = await bukaLiveGame('tanjakan');
  const gift = (name: string) => ACARA.gift('Rose', { user: { id: name, name } });
  await kirim(ACARA.chat('maju'), gift('Lama'));
  tunggu(120);
  await kirim(gift('Baru'));
  tunggu(120);
  const diterima = async (query: string) => {
    const jendela = klien.game(tiket, query);
    await jendela.tunggu((p) => p.t === 'tn_hud_minta');
    // The reset causes a fresh command, which carries no umurMs. Once it arrives, the missed
    // messages sent before it are there as well.
    await klien.panggil('POST', '/v1/games/tanjakan/win', { aksi: 'reset' });
    await jendela.tunggu((p) => p.t === 'tn_cmd' && p.umurMs === undefined);
    return jendela.pesan.flatMap(({ t, by }) => (t === 'tn_aksi' ? by : []));
  };
  // The second has been open since an earlier live.
  for (const query of ['&umur=0', '&umur=7200000&wseq=9&wsesi=lama']) expect(await diterima(query)).toEqual(['Baru']);
  tunggu(300);
  // These are the two windows from above, 300 s older. The service finds their noted arrival by
  // opening time, so both have been in this live for 300 s, even the one open for 7500 s. The
  // window of 600 s below has no noted arrival and its full age counts.
  for (const umur of [300_000, 7_500_000])
    expect(await diterima(`&umur=${umur}&wseq=0&wsesi=${sesi}`)).toEqual(['Baru']);
  // One that was there from the beginning misses nothing.
  expect(await diterima(`&umur=600000&wseq=0&wsesi=${sesi}`)).toEqual(['Lama', 'Baru']);
});

test('a new length of the road changes the guide with the road, not in the running round', async () => {
  const { jendela, ubahSetelan, akhiriRonde } = await bukaLiveGame('tanjakan', ({ aturan }: SetelanTanjakan) => {
    aturan.panjangArena = 1000;
  });
  // Collects this entry's text from each guide received so far, oldest first.
  const mawar = () =>
    jendela.pesan.flatMap(({ t, items }) =>
      t === 'tn_set' ? (items as { id: string; ket: string }[]).find(({ id }) => id === 'papan-maju-1')?.ket : [],
    );
  jendela.kirim({ t: 'tn_status', ronde: 2, panjang: 1000 });
  // The answer to what it sent next tells that the status has been read.
  await akhiriRonde({ ronde: 1 });
  await ubahSetelan(({ aturan }) => {
    aturan.panjangArena = 10_000;
  });
  // The set covers all guides up to now, so one sent early with the new length would show up here.
  expect(new Set(mawar())).toEqual(new Set(['+10 m']));
  // The status of the next round reports the new road, and that makes the service send the guide
  // again: ten times the length, ten times the push.
  jendela.kirim({ t: 'tn_status', ronde: 3, panjang: 10_000 });
  await expect.poll(() => mawar().at(-1)).toBe('+100 m');
});
