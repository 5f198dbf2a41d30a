/*
 * Runs a two-camp page in a real browser, with the game modules loaded inside it and an empty
 * scene in place of the art. The first test plays the service over a routed socket and follows a
 * race through two reloads' worth of page life, until the rules leave this mode. The second puts
 * the page in an iframe and plays its parent. Both let time stand still after the boot, so the
 * race moves just when a test moves it.
 */
import type { Frame, Page, WebSocketRoute } from 'playwright-core';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';
import { hashAkun } from '../../../runtime/mode-main';
import type { GameDuaKubu } from '../../../shared/dua-kubu';
import type { PeganganDuaKubu } from './jalankan';

/** Boots a race's page with the boat race's looks and a scene that shows nothing. */
const mulai = (hal: Page | Frame, game: GameDuaKubu = 'pacu3') =>
  hal.evaluate(async (id) => {
    document.body.innerHTML = '<div id="panggung"><canvas id="kanvas"></canvas><div id="hud"></div></div>';
    const { mulaiDuaKubu } = await import('/game/lomba/dua-kubu/halaman/jalankan.ts');
    const { buatGameDuaKubu } = await import('/game/lomba/dua-kubu/halaman/game.ts');
    const { buatGudangLomba } = await import('/game/lomba/mesin/potret.ts');
    const { RUPA_PACU3: rupa } = await import('/game/lomba/pacu3/rupa.ts');
    const { buatSuaraPacu3 } = await import('/game/lomba/pacu3/suara/index.ts');
    const { cleanOverlay, setelanBawaan } = await import('/game/shared/pacu3/index.ts');
    // The least a scene needs: a step, a drawing and a list of warm-up tasks, each doing nothing.
    const buatAdegan = () => ({ langkah() {}, gambar() {}, tugasPemanasan: () => [] });
    await mulaiDuaKubu({
      id,
      judul: 'Uji',
      bawaan: setelanBawaan(),
      gudang: buatGudangLomba(id),
      hud: {
        warna: rupa,
        kredit: { judul: '', baris: [] },
        muat: { judul: 'UJI', subjudul: '' },
        langit: ['#000', '#000'],
        tips: () => ['tip'],
      },
      buatSuara: buatSuaraPacu3,
      buatGame: (opsi) => buatGameDuaKubu(opsi, { id, preset: rupa.preset, cleanOverlay, buatAdegan }),
      muatSeni: async () => {},
      pasangAlat: () => ({}),
    });
    // Without this the page's own loop would add time to what maju is given, and the round numbers
    // below would no longer be fixed.
    SV?.loop.stop();
  }, game);

it('keeps round, wins and every unanswered result over a reload, and follows the rules out of its mode', async () => {
  const hal = await bukaHalaman('/kosong?t=tiket&musik=0');
  const hasil: number[] = [];
  let soket: WebSocketRoute | undefined;
  const kirim = (pesan: object) => soket?.send(JSON.stringify(pesan));
  // The route must stand before the reload, since it catches just the sockets that are opened
  // after it.
  await hal.routeWebSocket(/\/v1\/game\/ws/, (ws) => {
    soket = ws;
    ws.onMessage((isi) => {
      const pesan = JSON.parse(String(isi));
      if (pesan.t === 'tn_hasil') hasil.push(pesan.ronde);
    });
    // The greeting repeats the wseq that the page put in its address, so the service seems to
    // stand exactly where the page left off.
    kirim({ t: 'tn_dunia', sesi: 'live-1', wseq: Number(new URL(ws.url()).searchParams.get('wseq')) });
    kirim({ t: 'tn_atur', aturan: { cara: 'duakubu', duakubu: { durasi: 90 } } });
  });
  await hal.reload();
  await mulai(hal);
  kirim({ t: 'tn_aksi', kind: 'dk.gift.maju.10', koin: 999, n: 1, by: 'Ani', wseq: 1 });
  await hal.waitForFunction(() => (SV as PeganganDuaKubu).inti.S.akun.gift === 1);
  // With rounds of 90 seconds, 220 seconds hold two whole rounds (180) and leave 40 for the breaks
  // and the start of the third.
  await hal.evaluate(() => void (SV as PeganganDuaKubu).game.maju(220));
  await expect.poll(() => hasil).toEqual([1, 2]);

  await hal.reload();
  await mulai(hal);
  // No answer has come for either result, so the page sends both again after the reload, in the
  // same order. The list belongs to the test and keeps the first two.
  await expect.poll(() => hasil).toEqual([1, 2, 1, 2]);
  const keadaan = () => hal.evaluate(() => (SV as PeganganDuaKubu).sambungan.keadaan());
  // Two rounds but one win: the single gift fell in the first round, and the second ended without
  // one for this team.
  expect(await hal.evaluate(() => SV?.game.status())).toMatchObject({ ronde: 3, winMaju: 1, pendukungMaju: 1 });
  expect((await keadaan()).hasilAntre).toBe(true);
  // One answer for each waiting result. The numbers go on from the gift's wseq of 1.
  for (const wseq of [2, 3]) kirim({ t: 'tn_podium', wseq });
  await expect.poll(async () => (await keadaan()).hasilAntre).toBe(false);

  kirim({ t: 'tn_atur', aturan: { cara: 'lama' } });
  await hal.waitForURL(/cara=lama/);
  // Leaving the mode drops the race's snapshot from the session, while the wins checked below
  // outlive it in local storage.
  expect(await hal.evaluate(() => sessionStorage['sv.pacu3.duakubu'])).toBeUndefined();
  const win = () => Object.entries(localStorage).filter(([kunci]) => kunci.startsWith('sv-pacu3-dk-win'));
  // The key ends in a hash of the account's ticket, so another ticket would have its own tally.
  expect(await hal.evaluate(win)).toEqual([[`sv-pacu3-dk-win.${hashAkun('tiket')}`, '{"maju":1,"mundur":0}']]);
});

it.for([
  ['pacu3', { koin: 2, durasi: 200 }],
  ['kualibelanga', { koin: 1, durasi: 90 }],
] as const)('%s takes the messages of its parent page, and of no other', async ([id, harap]) => {
  const hal = await bukaHalaman();
  await hal.evaluate(() => {
    // Copies what the game posts to its parent onto the body, where the selector further down can
    // wait for it.
    addEventListener('message', ({ data }) => Object.assign(document.body.dataset, data));
    document.body.innerHTML = '<iframe name="game" src="/kosong?suara=0"></iframe>';
  });
  await expect.poll(() => hal.frame('game')?.url()).toContain('kosong');
  const game = hal.frame('game')!;
  await game.waitForLoadState();
  await mulai(game, id);
  await hal.waitForSelector(`body[data-sv="game-siap"][data-game="${id}"][data-cara="duakubu"]`);

  // The game's window posts to itself here, so the sender isn't the parent. If it counted, it
  // would show below as a second member of maju.
  await game.evaluate(() => postMessage({ sv: 'gift', kind: 'dk.gift.maju.10', koin: 999, by: 'Asing' }, '*'));
  await hal.evaluate(
    (daftar) => {
      for (const pesan of daftar) frames[0].postMessage(pesan, '*');
    },
    [
      { sv: 'gift', kind: 'dk.gift.maju.2', koin: 5, n: 2, by: 'Ani' },
      { sv: 'duakubu', ev: { jenis: 'gabung', tim: 'mundur', nama: 'Budi' } },
      { sv: 'atur', aturan: { duakubu: { jedaHasil: 5 } } },
      { sv: 'atur', duakubu: { durasi: 90 } },
      { sv: 'tangga', tangga: [2, 5, 10, 20, 30, 99, 199, 299, 499, 999] },
      { sv: 'set', overlay: { cara: false } },
    ],
  );
  // The overlay message was posted last and messages arrive in order, so once it has worked the
  // ones before it have been handled too.
  await game.waitForFunction(() => !(SV as PeganganDuaKubu).game.pentas.ov.cara);
  const keadaan = await game.evaluate(() => {
    const { A, T, akun, anggota } = (SV as PeganganDuaKubu).inti.S;
    return { meter: akun.kirim.maju, anggota, jeda: A.jedaHasil, durasi: A.durasi, koin: T.koin[0] };
  });
  // The two games differ in what they take from a parent. pacu3 takes the ladder, whose first step
  // is 2, but not the flat durasi of 90. kualibelanga takes that durasi and leaves the ladder, so
  // its first step stays 1.
  expect(keadaan).toEqual({ meter: 32, anggota: { maju: 1, mundur: 1 }, jeda: 5, ...harap });
});
