/*
 * Plays a small gift-counting game on real browser pages, to test how a round survives reloads,
 * crashes, closed windows, new lives and lost canvases. `mulaiGame` wires the runtime together
 * inside the page; `bukaLive` adds a service behind a routed WebSocket, whose log is replayed from
 * the number that the page names. A gift can thus reach a reloaded page from a snapshot or from
 * the replay, and the sums show whether it was lost or counted twice. A navigation removes the
 * game, so `mulaiGame` has to run again after each one.
 */
import type { Page, WebSocketRoute } from 'playwright-core';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';
import type { Halaman, PeganganUji } from '.';

type Pesan = Record<string, unknown>;
/**
 * `lepasMuat` ends the hold for loading that `mulaiGame` takes when it builds this handle.
 */
type Pegangan = PeganganUji & {
  S: { n: number; ditahan: boolean; langkah: number; aturan?: Pesan };
  lepasMuat(): void;
};

/**
 * Set in the page by `mulaiGame`, so that the switch test can call `kirimHasil` on it.
 */
declare global {
  var halamanUji: Halaman;
}

/** Starts a game that only counts its gifts, with a snapshot under its own key or in the common store. */
const mulaiGame = (hal: Page, berkunci: boolean) =>
  hal.evaluate(async (berkunci) => {
    // Imported inside the page, because `evaluate` sends the function over as text and this
    // module's own imports do not exist there. `berkunci` crosses as an argument for the same
    // reason.
    const { bacaHalaman, buatLoopHalaman, buatPenahan, jalankanHalaman } = await import(
      '/game/runtime/halaman/index.ts'
    );
    const { buatBusGift } = await import('/game/runtime/bus-gift.ts');
    const { buatGudangRonde } = await import('/game/runtime/keadaan/index.ts');
    const { warisiJendela } = await import('/game/runtime/halaman/warisan.ts');
    await warisiJendela(new URLSearchParams(location.search));
    const info = bacaHalaman('hitung');
    const bus = buatBusGift();
    const S: Pegangan['S'] = { n: 0, ditahan: false, langkah: 0 };
    const penahan = buatPenahan((ditahan) => Object.assign(S, { ditahan }));
    const serap = () => {
      for (const { n } of bus.drain() ?? []) S.n += n;
    };
    globalThis.halamanUji = jalankanHalaman(info, {
      game: { status: () => ({ fase: 'main', ronde: 1 }), rondeBaru() {}, resetWin() {}, serap },
      bus,
      loop: buatLoopHalaman(info, { hz: 60, step: () => S.langkah++, render() {} }),
      kirim: bus.ingest,
      atur: ({ aturan }) => void Object.assign(S, { aturan }),
      // A rule with `cara` set to "lain" begins a switch in these tests; the others are merely
      // stored by `atur`.
      pindah: (aturan) => aturan.cara === 'lain',
      penahan,
      potret: {
        // The snapshot holds the count alone, so rules found after a reload have come by another
        // way.
        ambil: () => ({ n: S.n }),
        pakai: (data) => Object.assign(S, data),
        gudang: berkunci ? buatGudangRonde({ game: 'hitung', kunci: 'sv.hitung.ronde' }) : undefined,
        pesanGagal: 'potret gagal',
      },
      pegangan: { S, lepasMuat: penahan.tahan() },
    });
  }, berkunci);

const keadaan = (hal: Page) => hal.evaluate(() => (SV as Pegangan).S);

/** Those that the game has counted, and those that still lie in the bus. */
const jumlahGift = (hal: Page) =>
  hal.evaluate(() => {
    // `total - applied` is what still lies in the bus. After a restored 3, a gift of 4 gives 3 + 4
    // - 0 = 7 before it is drained and 7 + 4 - 4 = 7 afterwards, so the sum does not depend on
    // when the loop runs.
    const { S, bus } = SV as Pegangan;
    return S.n + bus.total - bus.applied;
  });

/** A page with a ticket, and a service that sends again what came after the number that the page names. */
async function bukaLive(berkunci: boolean) {
  const hal = await bukaHalaman('/kosong?game=hitung&t=tiket');
  let sesi = 'live-1';
  const terima: Pesan[] = [];
  const log: Pesan[] = [];
  let soket: WebSocketRoute | undefined;
  await hal.context().routeWebSocket(/\/v1\/game\/ws/, (ws) => {
    // The latest connection replaces the one before it: once another window has connected, `kirim`
    // and `ganti` speak to that window.
    soket = ws;
    ws.onMessage((isi) => void terima.push(JSON.parse(String(isi))));
    const q = new URL(ws.url()).searchParams;
    // The page's number counts only for the live it names; for another live the replay starts at
    // 0. With three messages in the log and a `wseq` of 2, just the third is sent again.
    const sudah = q.get('wsesi') === sesi ? Number(q.get('wseq')) : 0;
    for (const pesan of [{ t: 'tn_dunia', sesi, wseq: sudah }, ...log.slice(sudah)]) {
      ws.send(JSON.stringify(pesan));
    }
  });
  // The page has caught up when its number equals the length of the log, which holds for messages
  // sent now and for replayed ones.
  const tiba = () => hal.waitForFunction((n) => SV?.link?.keadaan().dunia && SV.link.keadaan().wseq === n, log.length);
  async function muat() {
    await hal.reload();
    await mulaiGame(hal, berkunci);
    await tiba();
  }
  async function kirim(...pesan: Pesan[]) {
    for (const satu of pesan) {
      // Numbers start at 1 and equal the message's position in the log. The replay relies on that
      // when it slices the log by number.
      log.push({ ...satu, wseq: log.length + 1 });
      soket?.send(JSON.stringify(log.at(-1)));
    }
    await tiba();
  }
  /** The live ends, and another one begins or, with "", none. */
  function ganti(baru: string) {
    // A new name makes the service ignore the number of the old live, and the emptied log lets the
    // numbers start at 1 again.
    sesi = baru;
    log.length = 0;
    soket?.send(JSON.stringify({ t: 'tn_dunia', sesi, wseq: 0 }));
  }
  await muat();
  /** Another window of the same browser, where it is five minutes later. */
  async function jendelaLain() {
    const lain = await hal.context().newPage();
    await lain.addInitScript(() => {
      // The original is taken out first; otherwise the new function would call itself without end.
      const { now } = Date;
      Date.now = () => now() + 300_000;
    });
    await lain.goto(hal.url());
    await mulaiGame(lain, berkunci);
    await lain.waitForFunction(() => SV?.link?.keadaan().dunia);
    return lain;
  }
  return { hal, muat, kirim, ganti, log, jendelaLain, dari: (t: string) => terima.filter((pesan) => pesan.t === t) };
}

it.each([true, false])('counts a gift once over reloads, also one still in the bus (own key: %s)', async (berkunci) => {
  const { hal, muat, kirim } = await bukaLive(berkunci);
  await kirim({ t: 'tn_aksi', kind: 'a', n: 3 });
  await muat();
  // Looks at the restored data itself, since a full replay would bring the count to 3 as well.
  expect(await hal.evaluate(() => SV?.keadaan.pulihan?.data)).toEqual({ n: 3 });
  // Without a last snapshot, as when the phone runs out of memory.
  await hal.evaluate(() => SV?.keadaan.simpan?.lepas());
  await kirim({ t: 'tn_aksi', kind: 'a', n: 4 });
  await muat();
  // A lost second gift would leave 3 here, and one counted twice would make 11.
  await expect.poll(() => keadaan(hal)).toMatchObject({ n: 7 });
  expect(hal.galat).toEqual([]);
});

it.each([true, false])(
  'gets the gifts of its first second again when it crashes within it (own key: %s)',
  async (berkunci) => {
    const { hal, muat, kirim } = await bukaLive(berkunci);
    /** What the page writes from now on is not kept, as if it ended here. */
    const beku = () =>
      hal.evaluate(() => {
        Storage.prototype.setItem = () => {};
      });
    // Frozen before the storage is cleared, so that nothing the page writes while it closes can
    // put a snapshot back.
    await beku();
    await hal.evaluate(() => sessionStorage.clear());
    // From the next load on no interval ever fires, so a write that depends on one cannot save the
    // gift.
    await hal.addInitScript(() => Object.assign(globalThis, { setInterval: () => 0 }));
    await muat();
    await kirim({ t: 'tn_aksi', kind: 'a', n: 3 });
    // Has to be done again, because the reload gave the page a fresh `Storage.prototype`.
    await beku();
    await muat();
    await expect.poll(() => jumlahGift(hal)).toBe(3);
  },
);

it.each([true, false])(
  'goes on in a window that is opened after the first was closed (own key: %s)',
  async (berkunci) => {
    const { hal, kirim, log, jendelaLain, dari } = await bukaLive(berkunci);
    await kirim({ t: 'tn_aksi', kind: 'a', n: 3 });
    const status = dari('tn_status').length;
    // Two more are awaited, as the first may already have been on its way when the count was
    // taken.
    await expect.poll(() => dari('tn_status').length).toBeGreaterThan(status + 1);
    // Beside an open window the round is another one.
    const lain = await jendelaLain();
    const pulihan = (hal: Page) => hal.evaluate(() => SV?.keadaan.pulihan?.data ?? null);
    expect(await pulihan(lain)).toBeNull();
    await hal.close();
    // Put straight into the log, since `kirim` would wait on the page that has just been closed.
    // The new window gets it by replay, and its number 2 is again its position.
    log.push({ t: 'tn_aksi', kind: 'a', n: 4, wseq: 2 });
    const lagi = await jendelaLain();
    expect(await pulihan(lagi)).toEqual({ n: 3 });
    await expect.poll(() => keadaan(lagi)).toMatchObject({ n: 7 });
  },
);

it('knows a duplicated tab from the first, also once that one has loaded anew, until it closes', async () => {
  const { hal, muat } = await bukaLive(false);
  const kembar = await hal.context().newPage();
  // A browser copies the session storage into a duplicated tab but not into a new page, so the
  // copy is made by hand before the page's scripts run. It is taken before the first page reloads
  // below, so the twin holds what that page had stored earlier.
  await kembar.addInitScript(
    (isi) => void Object.assign(sessionStorage, isi),
    await hal.evaluate(() => ({ ...sessionStorage })),
  );
  const tahu = (halaman: Page) =>
    halaman.evaluate(async () => (await import('/game/runtime/halaman/warisan.ts')).jendelaKembar());
  await muat();
  await kembar.goto(hal.url());
  await mulaiGame(kembar, false);
  await expect.poll(() => tahu(kembar), { timeout: 10_000 }).toBe(true);
  expect(await tahu(hal)).toBe(false);
  await hal.close();
  await expect.poll(() => tahu(kembar)).toBe(false);
});

it.each(['aturan', 'muat'])('holds the countdown until rules and loading have both let go, %s first', async (dulu) => {
  const { hal, kirim } = await bukaLive(false);
  const urutan = [() => kirim({ t: 'tn_atur', aturan: {} }), () => hal.evaluate(() => (SV as Pegangan).lepasMuat())];
  if (dulu === 'muat') urutan.reverse();
  await urutan[0]();
  // The same side lets go twice, which must not count as the release of the other hold.
  await urutan[0]();
  expect(await keadaan(hal)).toMatchObject({ ditahan: true });
  await urutan[1]();
  expect(await keadaan(hal)).toMatchObject({ ditahan: false });
});

it('leaves no snapshot, takes no gift and sends no result once a switch has begun', async () => {
  const { hal, kirim, dari } = await bukaLive(true);
  // The gift follows the rule directly, so it arrives when the switch has just begun; the bus
  // total of 0 below shows that it was not taken in.
  await kirim({ t: 'tn_atur', aturan: { cara: 'lain' } }, { t: 'tn_aksi', kind: 'a' });
  await hal.evaluate(() => {
    // Clears away what was stored earlier, so that a snapshot found below could only have been
    // written after the switch began. `pagehide` is dispatched by hand because the page must stay
    // open to be questioned.
    sessionStorage.removeItem('sv.hitung.ronde');
    halamanUji.kirimHasil({ hasil: 'menang', ronde: 1, win: 1, mvp: { maju: null, mundur: null } });
    dispatchEvent(new Event('pagehide'));
  });
  // Gives a result time to arrive before its absence is checked.
  const status = dari('tn_status').length;
  await expect.poll(() => dari('tn_status').length).toBeGreaterThan(status + 1);
  expect(await hal.evaluate(() => [sessionStorage.getItem('sv.hitung.ronde'), SV?.bus.total])).toEqual([null, 0]);
  expect(dari('tn_hasil')).toEqual([]);
});

it('hands the rules that begin a switch to the page that goes on with the round', async () => {
  const { hal, muat, kirim } = await bukaLive(true);
  await kirim({ t: 'tn_atur', aturan: { panjang: 1 } }, { t: 'tn_aksi', kind: 'a', n: 3 });
  // Puts the count of 3 on record before the switch begins.
  await hal.evaluate(() => SV?.keadaan.simpan?.tulis());
  await kirim({ t: 'tn_atur', aturan: { cara: 'lain', panjang: 2 } });
  await muat();
  // The rules are those of the switch, with 2 and not the earlier 1, although the count comes from
  // before it.
  expect(await keadaan(hal)).toMatchObject({ n: 3, aturan: { panjang: 2 } });
});

it('loads anew once a lost canvas is back and the page can be fetched, and the round goes on', async () => {
  const { hal, muat, kirim } = await bukaLive(true);
  await kirim({ t: 'tn_aksi', kind: 'a', n: 3 });
  const putus = hal.waitForRequest(/kosong/);
  // Only the first fetch fails. The old page must live on after that and try again, which the
  // later `load` event proves.
  await hal.route(/kosong/, (rute) => rute.abort(), { times: 1 });
  await hal.evaluate(() => {
    const kanvas = document.body.appendChild(document.createElement('canvas'));
    // This event does not bubble, but the page's listeners capture on the window and so hear it.
    kanvas.dispatchEvent(new Event('webglcontextrestored'));
  });
  await putus;
  expect(await keadaan(hal)).toMatchObject({ n: 3 });
  await hal.waitForEvent('load');
  await muat();
  expect(await keadaan(hal)).toMatchObject({ n: 3 });
});

it('loads anew only when the browser gives 3D again, which it refuses after several losses', async () => {
  const { hal, muat, kirim } = await bukaLive(true);
  await kirim({ t: 'tn_aksi', kind: 'a', n: 3 });
  // A handle leaves the object in the page, where the replaced `getContext` reads the same one.
  // The test can therefore follow `n` and later switch `boleh` on.
  const ditanya = await hal.evaluateHandle(() => {
    const ditanya = { n: 0, boleh: false };
    const asli = HTMLCanvasElement.prototype.getContext as (...isi: unknown[]) => unknown;
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...isi: unknown[]) {
      ditanya.n++;
      return ditanya.boleh ? asli.apply(this, isi) : null;
    } as typeof HTMLCanvasElement.prototype.getContext;
    const kanvas = document.body.appendChild(document.createElement('canvas'));
    // The HUD's own canvas comes back all the same.
    for (const jenis of ['webglcontextlost', 'contextrestored']) kanvas.dispatchEvent(new Event(jenis));
    return ditanya;
  });
  // More than one question shows that the page keeps asking after a refusal.
  await expect.poll(() => ditanya.evaluate(({ n }) => n)).toBeGreaterThan(1);
  // Listens before 3D is allowed again, as the reload may follow at once.
  const muatLagi = hal.waitForEvent('load');
  await ditanya.evaluate((isi) => Object.assign(isi, { boleh: true }));
  await muatLagi;
  await muat();
  expect(await keadaan(hal)).toMatchObject({ n: 3 });
});

it('tells the service once that the storage is full', async () => {
  const { hal, dari } = await bukaLive(true);
  await hal.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('full');
    };
  });
  // Three failures must have happened first; otherwise the single report below would not show that
  // repeats are kept quiet.
  await hal.waitForFunction(() => (SV?.keadaan.st?.gagal ?? 0) >= 3);
  // On a busy machine the page also tells that its picture stood still.
  const potret = dari('tn_galat').filter(({ jenis }) => jenis === 'potret');
  expect(potret).toMatchObject([{ pesan: 'potret gagal', n: 1 }]);
});

it('keeps a round without a live, but not on a page that is stepped by hand', async () => {
  const hal = await bukaHalaman();
  await mulaiGame(hal, true);
  await hal.evaluate(() => SV?.kirim('a', 2));
  await hal.reload();
  await mulaiGame(hal, true);
  expect(await keadaan(hal)).toMatchObject({ n: 2 });

  await hal.goto(`${hal.url()}?langkah=1`);
  await mulaiGame(hal, true);
  await hal.evaluate(() => SV?.loop.maju(5));
  // The stored round of 2 is left aside here, so the count starts at 0.
  expect(await keadaan(hal)).toMatchObject({ n: 0, langkah: 120 });
  // Even a call with 0 takes the counter from 120 to 240, so 0 does not mean that nothing moves.
  await hal.evaluate(() => SV?.loop.maju(0));
  expect(await keadaan(hal)).toMatchObject({ langkah: 240 });
});

it.each([
  ['at once', true, []],
  ['after a pause', false, ['']],
  ['after a pause with a reload', true, ['', 'muat']],
  ['in a window that was loaded anew', false, ['muat']],
])('begins a new live without the last one, %s', async (_nama, berkunci, antara) => {
  const { hal, muat, kirim, ganti } = await bukaLive(berkunci);
  /** A page that has loaded anew first builds its game. */
  const jumlah = () =>
    expect.poll(async () => {
      // A page in the middle of a navigation makes `evaluate` fail. That is taken as "already
      // there", and the null from the next line matches no expected count, so the poll simply
      // looks again.
      if (!(await hal.evaluate(() => 'SV' in globalThis).catch(() => true))) await mulaiGame(hal, berkunci);
      return jumlahGift(hal).catch(() => null);
    });
  await kirim({ t: 'tn_aksi', kind: 'a', n: 3 });
  // A page that finds an ended live's round loads itself anew, perhaps while it is still being looked at.
  for (const satu of antara) await (satu === 'muat' ? muat().catch(() => {}) : ganti(satu));
  // A pause together with a reload drops the round of the ended live; either of them alone still
  // shows its 3 gifts.
  await jumlah().toBe(antara.length === 2 ? 0 : 3);
  ganti('live-2');
  // Not awaited, because a page that reloads itself can break the wait inside `kirim`. The poll
  // below decides: 4 is the new live alone, 7 would still contain the old one.
  void kirim({ t: 'tn_aksi', kind: 'a', n: 4 }).catch(() => {});
  await jumlah().toBe(4);
});
