/*
 * Tests the bridge between two real pages: a parent page and the game page in its frame. The
 * helper opens both, installs the bridge and gives each page a list, `diterima`, of what reached
 * its own listener. The tests then post messages from the parent, from a third frame or from the
 * game itself, and compare these lists. Since messages arrive asynchronously, the lists are polled
 * until they match. The last two tests look at the comment strip and the ribbon as laid out by the
 * browser.
 */
import type { Frame } from 'playwright-core';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

type Jendela = Window & { diterima: Record<string, unknown>[]; tampak: number };
const baca = (bingkai: Frame) => bingkai.evaluate(() => (window as unknown as Jendela).diterima);

/** A control app with the game page in a frame; each page notes the messages that reach its own listener. */
async function bukaBingkai(query: string) {
  const hal = await bukaHalaman();
  await hal.evaluate((alamat) => {
    const diterima: unknown[] = [];
    // Listens before the frame exists, so that the game's first ready message cannot be missed.
    addEventListener('message', (e) => diterima.push(e.data));
    document.body.innerHTML = `<iframe name="game" src="${alamat}" width="405" height="720"></iframe>`;
    Object.assign(window, { diterima });
  }, `/kosong?${query}`);
  // The frame may still be on its first blank document, so wait for its real address before
  // running code in it.
  await expect.poll(() => hal.frame('game')?.url()).toContain('kosong');
  const game = hal.frame('game')!;
  await game.waitForLoadState();
  await game.evaluate(async () => {
    const { pasangJembatanHp } = await import('/game/runtime/jembatan/jembatan-hp.ts');
    pasangJembatanHp(new URLSearchParams(location.search));
    const diterima: unknown[] = [];
    // Added after the bridge's own listener, so the list holds only what the filter let through.
    addEventListener('message', (e) => diterima.push(e.data));
    addEventListener('sv-tampak', () => diterima.push('sv-tampak'));
    Object.assign(window, { diterima });
  });
  const kirim = (...pesan: object[]) =>
    hal.evaluate((isi) => {
      for (const satu of isi) frames[0].postMessage(satu, '*');
    }, pesan);
  return { hal, game, kirim, dariGame: () => baca(hal.mainFrame()) };
}

it('answers the control app and hands its switches to the game', async () => {
  const { hal, game, kirim, dariGame } = await bukaBingkai('hp=1&game=tangga&fps=45&suara=0');
  // No controls are registered yet, so the first ready message offers only the two features that
  // the bridge handles by itself.
  await expect.poll(dariGame).toEqual([{ sv: 'siap', game: 'tangga', fitur: ['tampak', 'komentar'] }]);
  await game.evaluate(async () => {
    const { daftarkanKeHost } = await import('/game/runtime/jembatan/index.ts');
    const { diterima } = window as unknown as { diterima: unknown[] };
    // The controls write into the same list as the messages, which makes the order of both
    // visible.
    daftarkanKeHost({ setKualitas: (k) => diterima.push(k), setSuara: (on) => diterima.push(on) });
    window.__svHp?.ws('tutup', { kode: 4001 });
    window.__svHp?.ws('tutup', { kode: 0 });
  });
  await expect
    .poll(async () => (await dariGame()).slice(1))
    .toEqual([
      { sv: 'siap', game: 'tangga', fitur: ['tampak', 'komentar', 'kualitas', 'suara'] },
      { sv: 'sambung', status: 'berhenti', kode: 4001 },
      { sv: 'sambung', status: 'putus' },
    ]);

  // The bridge starts as shown, so the first message changes nothing and only the second one fires
  // "sv-tampak".
  await kirim({ sv: 'tampak', on: true }, { sv: 'tampak', on: false }, { sv: 'suara', on: true });
  // "constructor" is a property of every plain object but no quality level, so the level stays
  // "sedang" while the rate becomes 30. In the second message the level changes, and null keeps
  // the 30.
  await kirim({ sv: 'kualitas', k: 'constructor', fps: 30 }, { sv: 'kualitas', k: 'tinggi', fps: null });
  // Without a ticket the parent may still bring gifts, so both messages reach the game.
  await kirim({ sv: 'gift', kind: 'truk' }, { sv: 'tangga' });
  const semua = ['sv-tampak', true, 'sedang', 'tinggi', { sv: 'gift', kind: 'truk' }, { sv: 'tangga' }];
  await expect.poll(() => baca(game)).toEqual(semua);
  expect(await game.evaluate(() => window.__svHp)).toMatchObject({ batasFps: 30, tampak: false, suara: true });
  expect(hal.galat).toEqual([]);
});

it('lets nobody else speak to the game, and with a ticket only the service brings gifts', async () => {
  const { hal, game, kirim } = await bukaBingkai('hp=1&game=tangga&t=tiket');
  await kirim({ sv: 'gift', kind: 'truk' }, { sv: 'set' });
  // A sibling frame made by the parent page shares its origin, so only the check of the sender's
  // window can tell the two apart.
  await hal.evaluate(async () => {
    const lain = document.createElement('iframe');
    lain.srcdoc = '<script>parent.frames[0].postMessage({ sv: "tangga", lain: 1 }, "*")</script>';
    document.body.append(lain);
    await new Promise((jadi) => lain.addEventListener('load', jadi));
  });
  // A message that the game page posts to itself does not come from the parent window either, and
  // is dropped.
  await game.evaluate(() => postMessage({ sv: 'tangga', sendiri: 1 }, '*'));
  // Sent last as an end mark: the list must hold this message and none of the earlier ones.
  await kirim({ sv: 'tangga' });
  await expect.poll(() => baca(game)).toEqual([{ sv: 'tangga' }]);
});

it('takes a new ticket from the fragment and starts over', async () => {
  const { hal, game } = await bukaBingkai('hp=1&game=tangga');
  await hal.evaluate(() => {
    frames[0].location.hash = 't=baru';
  });
  // While the page reloads, evaluating in it can fail; that counts as "not yet" and the poll goes
  // on. The fresh page has no bridge, which shows that the reload has happened.
  await expect.poll(() => game.evaluate(() => window.__svHp === undefined).catch(() => false)).toBe(true);
  expect(await game.evaluate(() => [sessionStorage.getItem('sv.t.tangga'), location.hash])).toEqual(['baru', '']);
});

it('shows comments that fit the box and the ribbon of delayed gifts', async () => {
  const { game } = await bukaBingkai('hp=1');
  await game.evaluate(() => {
    window.__svHp?.pesan({ t: 'tn_tunda', putar: true });
    const panjang = 'Semangat terus bang, jangan kasih kendor! '.repeat(4);
    // The ribbon's message already takes one of the sixty places, so comments 0 to 58 are held and
    // 59 to 69 are lost. Of those held, the strip keeps the last four, 55 to 58. The tags in the
    // names must show up as plain text.
    for (let i = 0; i < 70; i++) window.__svHp?.pesan({ t: 'tn_chat', nama: `<b>${i}</b>`, teks: `${i} ${panjang}` });
  });
  await game.waitForSelector('.sv-pita-tunda.on');
  const hasil = await game.evaluate(() => {
    const strip = document.querySelector('.sv-komentar')!;
    const baris = [...strip.children] as HTMLElement[];
    const kotak = strip.getBoundingClientRect();
    return {
      lapis: document.querySelector('#sv-hp-lapis')?.getBoundingClientRect().width,
      nama: baris.map((satu) => satu.firstElementChild?.textContent),
      sembunyi: baris.map((satu) => satu.hidden),
      muat: baris.every((satu) => satu.hidden || satu.getBoundingClientRect().top >= kotak.top - 0.5),
    };
  });
  // Sixty messages are held until the displays are there; the rest is lost.
  expect(hasil.nama).toEqual(['<b>55</b>', '<b>56</b>', '<b>57</b>', '<b>58</b>']);
  // Four comments this long do not fit in the box, so the oldest is hidden while the newest stays
  // visible.
  expect(hasil.sembunyi[0]).toBe(true);
  expect(hasil.sembunyi[3]).toBe(false);
  expect(hasil.muat).toBe(true);
  expect(hasil.lapis).toBe(405);
});

it('shows a comment whole, a short one beside its name, also in the narrowest band', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 390, height: 844 } });
  const { tinggi, utuh } = await hal.evaluate(async () => {
    const { pasangStripKomentar } = await import('/game/runtime/jembatan/strip-komentar.ts');
    const { LETAK_KOMENTAR_GAME } = await import('/game/shared/letak-komentar.ts');
    await import('/game/runtime/hud/komentar-ringkas.css');
    document.body.innerHTML = '<div class="komentar-sebaris"></div>';
    const strip = pasangStripKomentar({ letak: LETAK_KOMENTAR_GAME.tangga });
    for (const nama of ['Ani', 'Indra Kusuma Wardhana']) strip.pesan({ t: 'tn_chat', nama, teks: 'turun' });
    const tinggi = [...document.querySelectorAll('.sv-komentar-baris:not([hidden])')].map((el) => el.clientHeight);
    strip.pesan({ t: 'tn_chat', nama: 'Rina Bandung', teks: 'semangat kak, gas terus!' });
    const teks = document.querySelector('.sv-komentar-baris:last-child .sv-komentar-teks')!;
    return { tinggi, utuh: teks.scrollHeight <= teks.clientHeight };
  });
  // Holds only if exactly two rows are visible and equally high, so the longer name must not make
  // its row taller.
  expect(tinggi).toEqual([tinggi[0], tinggi[0]]);
  expect(utuh).toBe(true);
});
