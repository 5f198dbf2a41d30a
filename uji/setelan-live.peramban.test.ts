/*
 * Changes settings in the streamer's pages and checks what follows in a running game, once with
 * the game as a desktop popup and once as a separate phone page. Both tests share one app server,
 * opened before them and closed after them. Init scripts replace speech and audio starts with
 * recorders, whose lists the tests read back out of the page. The game's own loop is stopped by
 * ambilAlih, after which mainkan moves game time and tungguMasuk lets waiting actions in. A game
 * page that loads anew has to be taken over again before it is played by hand.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it, onTestFinished } from 'vitest';
import type { MesinSuara } from '../sv-game/shared/suara/mesin';
import type { PeganganTanjakan } from '../sv-game/tanjakan/sambungkan';
import { jalankanAplikasiHp } from './aplikasi-hp';
import { buatKlien } from './klien';
import { bukaHalaman, klikYakin } from './peramban';
import { gameBerjalan, pasangSadapGl } from './sadap-gl';
import { buatWav } from './wav';

// What the streamer changes on a settings page, followed into the game that is running.

const WAKTU = { timeout: 240_000, retry: 0 };
const SABAR = { timeout: 30_000, interval: 100 };
const AYU = { id: 'ayu', name: 'Ayu' };
/**
 * One Rose with unit 1 and repeat 1 is worth one coin, so its push in metres equals the rate per
 * coin.
 */
const MAWAR = { t: 'gift', user: AYU, gift: 'Rose', giftId: 5655, unit: 1, repeat: 1, end: true };

declare const diucapkan: string[];
declare const diputar: { detik: number; keras: number }[];

let aplikasi: Awaited<ReturnType<typeof jalankanAplikasiHp>>;
beforeAll(async () => {
  aplikasi = await jalankanAplikasiHp();
});
afterAll(() => aplikasi.tutup());

function sadapUcapan() {
  const teks: string[] = [];
  // Nothing is spoken: the text is noted, and the end event follows in a later task, so that code
  // waiting for one utterance to finish can go on to the next.
  speechSynthesis.speak = (ucapan) => {
    teks.push(ucapan.text);
    setTimeout(() => ucapan.dispatchEvent(new Event('end')));
  };
  Object.assign(globalThis, { diucapkan: teks });
}

/** Writes down each recording that starts, with the product of the gains between it and the loudspeaker. */
function sadapBunyi() {
  const daftar: typeof diputar = [];
  // Web Audio does not tell where a node leads, so connect notes it here. Each node keeps its
  // latest target only, and the weak keys do not hold finished nodes in memory.
  const tujuan = new WeakMap<AudioNode, AudioNode>();
  const { connect } = AudioNode.prototype;
  AudioNode.prototype.connect = function (this: AudioNode, ...isi: [AudioNode]) {
    tujuan.set(this, isi[0]);
    return Reflect.apply(connect, this, isi);
  } as typeof connect;
  // Follows the chain from a node to the loudspeaker and multiplies the gains on the way. A gain
  // of 0.5 into one of 0.8 into the destination gives 0.4; a chain that ends before the
  // destination gives 0, as nobody would hear it.
  const keras = (simpul?: AudioNode): number => {
    if (!simpul || simpul instanceof AudioDestinationNode) return simpul ? 1 : 0;
    return (simpul instanceof GainNode ? simpul.gain.value : 1) * keras(tujuan.get(simpul));
  };
  const { start } = AudioBufferSourceNode.prototype;
  AudioBufferSourceNode.prototype.start = function (this: AudioBufferSourceNode, ...saat: number[]) {
    // The length in whole seconds serves as the recording's name in the tests. The loudness is the
    // one at the moment of the start; later changes of gain are not seen.
    daftar.push({ detik: Math.round(this.buffer?.duration ?? 0), keras: keras(this) });
    Reflect.apply(start, this, saat);
  };
  Object.assign(globalThis, { diputar: daftar });
}

/** Plays at five frames a second; the result is the most metres that gifts had left to push meanwhile. */
const mainkan = (game: Page, detik: number) =>
  game.evaluate((langkah) => {
    const inti = (SV as PeganganTanjakan).game;
    let meter = 0;
    for (let i = 0; i < langkah; i++) {
      // One simulated second is 60 steps, with a render after each twelfth step that covers the
      // same 0.2 s. Twelve seconds are thus 720 steps and 60 frames, however long the machine
      // takes for them.
      inti.step(1 / 60);
      if (i % 12 === 0) inti.render(0.2);
      // The sum is taken after each step because a push shrinks while it works: at the end of a
      // long play there may be nothing left to measure.
      meter = Math.max(
        meter,
        inti.S.pushes.reduce((jumlah, { m }) => jumlah + m, 0),
      );
    }
    return meter;
  }, 60 * detik);

/** Stops the game's own loop once it is connected, and plays through the countdown. */
async function ambilAlih(game: Page) {
  // The order matters: the loop exists only once the game runs, and it must stand still before the
  // countdown is played, or real time would add to the steps taken by hand.
  await game.waitForFunction(gameBerjalan, null, { polling: 100, timeout: 120_000 });
  await game.evaluate(() => SV?.loop.stop());
  await game.waitForFunction(() => SV?.link?.keadaan().dunia, null, { polling: 100 });
  await mainkan(game, 4);
}

/** Takes frames in which no time passes, until so many actions have come in since it opened. */
const tungguMasuk = (game: Page, banyak: number) =>
  expect
    .poll(async () => {
      // Actions are taken in by a frame, so with the loop stopped a plain wait would never see the
      // count rise. The count must be met exactly; one action too many fails as well.
      await game.evaluate(() => (SV as PeganganTanjakan).game.render(0));
      return game.evaluate(() => (SV as PeganganTanjakan).game.S.masuk);
    }, SABAR)
    .toBe(banyak);

it('runs a live from the desktop page: a test, a new rate, a donation and own actions', WAKTU, async () => {
  const klien = await buatKlien(aplikasi.asal, 'pc@contoh.id');
  await klien.panggil('POST', '/v1/links/tiktok', { handle: 'uji.pc' });
  // Both actions hang on the same gift, so one Rose sets off a sentence that the page can speak
  // and a phone step that it cannot carry out.
  const triggers = [{ id: 't', type: 'gift', gift: 'rose', giftName: 'Rose' }];
  const actions = [
    { id: 'a', name: 'Sapa', on: true, triggers, steps: [{ t: 'suara', k: 'tts', text: 'makasih {nama}' }] },
    { id: 'b', name: 'Mundur', on: true, triggers, steps: [{ t: 'hp', k: 'nav', nav: 'kembali' }] },
  ];
  await klien.panggil('PUT', '/v1/docs/aksi', { data: { v: 1, actions, points: [] }, version: 0 });

  const hal = await bukaHalaman();
  onTestFinished(() => hal.context().close());
  // Set on the context so that the popup gets it too. The speech recorder below belongs to the
  // settings page alone, where the sentences are read out.
  await hal.context().addInitScript(pasangSadapGl);
  await hal.addInitScript(sadapUcapan);
  // The refresh token is in storage before the page's own scripts run, so the page starts signed
  // in.
  await hal.addInitScript((isi) => localStorage.setItem('sv_refresh', JSON.stringify(isi)), klien.masuk.refresh);
  const keHalaman = (nama: string) => hal.getByRole('link', { name: nama, exact: true }).click();
  await hal.goto(`${aplikasi.asal}/pc.html#/game/tanjakan/jendela`);

  await hal.getByRole('radio', { name: /Ringan/ }).click();
  // The wait begins before the click; the popup could otherwise open before anyone listens.
  const dibuka = hal.waitForEvent('popup');
  await hal.getByRole('button', { name: 'Buka jendela game' }).click();
  const game = await dibuka;
  await ambilAlih(game);

  await keHalaman('Aksi game');
  await hal.getByRole('button', { name: 'Coba Tim Maju tingkat 1', exact: true }).click();
  await tungguMasuk(game, 1);
  await keHalaman('Jendela & aturan');

  const membaca = hal.waitForResponse(/\/sim\/pembaca\//);
  // The live begins without the test: its window loads anew.
  const muatUlang = game.waitForEvent('load');
  await hal.getByRole('button', { name: 'Mulai Live' }).click();
  await hal.getByRole('button', { name: 'Ya, mulai' }).click();
  // The last part of the reader's address is the session's id, which the history has to show at
  // the end.
  const sesi = (await membaca).url().split('/').at(-1);
  await muatUlang;
  // The reload brought a fresh page with a running loop and a count of zero.
  await ambilAlih(game);
  await hal.getByRole('spinbutton', { name: '1 koin =' }).fill('70');
  await hal.keyboard.press('Enter');
  const keadaan = () =>
    game.evaluate(() => {
      const { aturan, masuk, pushes } = (SV as PeganganTanjakan).game.S;
      return { meterKoin: aturan.meterKoin, masuk, dorongan: pushes.length };
    });
  // The new rate reaches the running game over the service, with no reload, so it is polled for.
  await expect.poll(keadaan, SABAR).toMatchObject({ meterKoin: 70 });
  // Twelve seconds are enough for a leftover of the trial push to show itself; the live has to
  // start with neither a count nor a push.
  await mainkan(game, 12);
  expect(await keadaan()).toMatchObject({ masuk: 0, dorongan: 0 });

  // Waited for from before the gift is sent, so that a notice that goes away again is not missed.
  const langkahHpGagal = hal.getByText('Aksi HP & PC hanya jalan di aplikasi desktop Sorvani').waitFor();
  await klien.acara({ t: 'chat', user: AYU, text: 'maju' }, MAWAR);
  await langkahHpGagal;
  await tungguMasuk(game, 1);
  // One coin at the new rate is 70 metres. The precision of 0 digits allows less than half a metre
  // of difference, which covers what the first step has already used up.
  expect(await mainkan(game, 12)).toBeCloseTo(70, 0);
  // The comment that joined the team is not counted as an action, only the gift is, and its push
  // has run out.
  expect(await keadaan()).toMatchObject({ masuk: 1, dorongan: 0 });

  await klien.panggil('POST', '/v1/donations/test', { rp: 5000, name: 'Budi', message: 'semangat kak' });
  // The exact list shows that the Rose was read once, with the giver's name filled in, and that
  // the donation came after it. The pattern leaves open how the amount is worded.
  await expect
    .poll(() => hal.evaluate(() => diucapkan), SABAR)
    .toEqual(['makasih Ayu', expect.stringMatching(/^Budi donasi .*5.*semangat kak/)]);

  await klikYakin(hal.getByRole('button', { name: 'Akhiri live' }));
  await hal.getByText('Belum live').first().waitFor();
  // The array must match in length too: the trial before the live has left no session of its own.
  expect((await klien.panggil('GET', '/v1/sessions')).isi.rows).toMatchObject([{ id: sesi }]);
  expect(hal.galat).toEqual([]);
});

// The sound is changed in the app while the game runs in another page, so the new file and the new
// volume both have to travel to a game that is already open.
it('plays an uploaded sound at the next gift of a phone live, and nothing once its group is off', WAKTU, async () => {
  const { hal, klien } = await aplikasi.buka('suara@contoh.id', '#/hp/game/tanjakan/atur/suara');
  await hal.getByText('Volume semua').first().waitFor();
  onTestFinished(() => hal.context().close());
  const { tiket } = await klien.mulaiLive();
  await hal.waitForURL(/#\/hp\/live$/);
  // Who opens the live's screen when viewers see the game already stays on it.
  await hal.getByRole('button', { name: 'Mulai main' }).waitFor();
  // An empty page comes first because init scripts only work on pages loaded after they are set.
  const game = await bukaHalaman('/kosong', { viewport: { width: 360, height: 640 } });
  onTestFinished(() => game.context().close());
  await game.addInitScript(pasangSadapGl);
  await game.addInitScript(sadapBunyi);
  await game.goto(`${aplikasi.asal}/game/index.html?game=tanjakan&hp=1&kualitas=rendah#t=${encodeURIComponent(tiket)}`);
  // Viewers see the game elsewhere now, and the app leaves the live's screen: not in the middle of the next step.
  await hal.waitForURL(/#\/hp\/beranda$/);
  await ambilAlih(game);

  // Only the part after the hash changes, so the app moves to the sound settings without loading
  // anew.
  await hal.evaluate(() => location.assign('#/hp/game/tanjakan/atur/suara'));
  const diambil = game.waitForResponse(/\/media\//, { timeout: 60_000 });
  await hal.getByRole('button', { name: 'Ubah suara Mobil polisi' }).first().click();
  await hal.locator('input[type=file]').setInputFiles({ name: 'tuit.wav', mimeType: 'audio/wav', buffer: buatWav(7) });
  // The gift may come only after the game has the whole file; the response alone would mean no
  // more than its headers.
  await (await diambil).finished();
  await hal.getByRole('button', { name: 'Selesai' }).click();

  // Picks out the uploaded file by its seven seconds, which buatWav was asked for.
  const kerasBerkas = () => game.evaluate(() => diputar.filter(({ detik }) => detik === 7).map(({ keras }) => keras));
  await klien.acara({ t: 'chat', user: AYU, text: 'maju' }, MAWAR);
  await tungguMasuk(game, 1);
  await mainkan(game, 3);
  // One entry, and a loud one: the gift started the file exactly once.
  expect((await kerasBerkas()).map((keras) => keras > 0.2)).toEqual([true]);

  const kelompok = hal.locator('section', { hasText: 'Bersamaan dengan kartu aksi' });
  await kelompok.getByRole('radio', { name: 'Mati' }).click();
  const level = () => game.evaluate(() => ((SV as PeganganTanjakan).game.G.suara as MesinSuara).volume.splash);
  // Switching the group off reaches the game as a volume of 0. Without this wait the next gift
  // could still play at the old level.
  await expect.poll(level, SABAR).toBe(0);
  await klien.acara({ ...MAWAR, user: { id: 'budi', name: 'Budi' } });
  await tungguMasuk(game, 2);
  await mainkan(game, 3);
  // The first entry is the earlier gift. The file may still be started for the second one, as long
  // as its chain of gains comes to 0.
  expect((await kerasBerkas()).slice(1).filter((keras) => keras > 0)).toEqual([]);
  expect([...hal.galat, ...game.galat]).toEqual([]);
});
