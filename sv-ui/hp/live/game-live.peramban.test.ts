/*
 * Tests the game frame hook in a browser with the service and the game page replaced by canned
 * answers. `buka` counts tickets and records every load of the game, then mounts the example
 * component. From there a test changes settings through the hook or speaks as the game with
 * `lapor`, and compares the loads and the messages that follow. The three tests cover a game
 * steered by messages, one that is reloaded for its settings, and one that never reports.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

const CONTOH = '/ui/hp/live/game-live.contoh.tsx';
type Contoh = typeof import('./game-live.contoh');

/** A game page that reports as it is told by its own name, and remembers what it hears. */
const GAME = `<!doctype html><script>
  const kirim = (pesan) => parent.postMessage(pesan, location.origin);
  globalThis.pesan = [];
  addEventListener('message', (e) => {
    globalThis.dikenal = true;
    pesan.push(e.data);
  });
  kirim({ sv: 'siap' });
</script>`;

async function buka(game: string) {
  const hal = await bukaHalaman();
  const muatan: URL[] = [];
  // Tickets are named t1, t2 and so on, so a name tells how many requests came before it.
  let tiket = 0;
  await hal.route('**/v1/sessions/s1/tiket', (jalur) =>
    jalur.fulfill({ json: { tiket: `t${++tiket}`, alamat: { tampilan: '2d' } } }),
  );
  await hal.route('**/game/index.html*', (jalur) => {
    muatan.push(new URL(jalur.request().url()));
    return jalur.fulfill({ contentType: 'text/html', body: GAME });
  });
  const contoh = await hal.evaluateHandle((jalur) => import(jalur) as Promise<Contoh>, CONTOH);
  await contoh.evaluate((modul, game) => modul.mulai(game), game);
  // Looked up on every call, since a reload replaces the iframe and an older frame object would
  // point to a page that is gone.
  const bingkai = () => hal.frames().findLast((satu) => satu.url().includes('/game/index.html'));
  /** What the running game was told, after so many messages. */
  const pesan = (sesudah = 0) =>
    bingkai()?.evaluate((dari) => {
      const { pesan = [] } = globalThis as { pesan?: Record<string, unknown>[] };
      return pesan
        .slice(dari)
        .map(({ sv, on, k, fps }) => [sv, on ?? k, fps].filter((isi) => isi !== undefined).join(' '));
    }, sesudah);
  const lapor = async (isi: object) => {
    // The game hears its first message only after the hook has taken its "siap", so from here on a
    // report cannot come too early.
    await expect.poll(() => bingkai()?.evaluate(() => 'dikenal' in globalThis)).toBe(true);
    // Posted from inside the frame, because the hook checks which window a message comes from.
    await bingkai()?.evaluate((isi) => parent.postMessage(isi, location.origin), isi);
  };
  return { hal, contoh, muatan, pesan, lapor };
}

it('changes a running light game by messages', async () => {
  const { contoh, lapor, muatan, pesan } = await buka('tangga');
  await expect.poll(() => pesan()).toEqual(['tampak false', 'komentar true', 'kualitas sedang 60', 'suara true']);
  // The ticket travels in the address's fragment, which is not part of a request, hence the empty
  // hash.
  expect([muatan[0].searchParams.get('tampak'), muatan[0].hash]).toEqual(['0', '']);
  await contoh.evaluate((modul) => {
    modul.aturTampak(true);
    modul.live.aturKualitas('rendah');
    modul.live.aturSuara(false);
    modul.live.aturKomentar(false);
  });
  // React puts the four changes into one render, so the messages come in the order of the hook's
  // effects and not of the calls above.
  await expect.poll(() => pesan(4)).toEqual(['tampak true', 'komentar false', 'kualitas rendah 30', 'suara false']);

  // The game lowers its quality by itself; whoever else posts here is not believed.
  await contoh.evaluate(() => postMessage({ sv: 'kualitas', k: 'tinggi', sebab: 'otomatis' }, '*'));
  await lapor({ sv: 'kualitas', k: 'sedang', sebab: 'otomatis' });
  await expect.poll(() => contoh.evaluate((modul) => modul.live.kualitas)).toBe('sedang');
  // This game hears of its quality by message, so neither change of quality made a new address.
  expect(muatan).toHaveLength(1);
});

it('loads a heavy game anew for its quality, and for a ticket that has died', async () => {
  const { contoh, lapor, muatan } = await buka('tanjakan');
  const dimuat = () => muatan.map(({ searchParams: isi }) => `${isi.get('kualitas')} ${isi.get('fps')}`);
  // Here the quality is part of the address, so changing it means another load.
  await expect.poll(dimuat).toEqual(['rendah 30']);
  // The streamer may change the view in mid-live, and the page remembers it.
  await lapor({ sv: 'sambung', status: 'tersambung' });
  await expect.poll(() => contoh.evaluate((modul) => modul.live.sambungan)).toBe('tersambung');
  await contoh.evaluate((modul) => modul.live.aturKualitas('tinggi'));
  await expect.poll(dimuat).toEqual(['rendah 30', 'tinggi 30']);
  // The report "tersambung" empties `alamat` without a reload. Only the next load, made for the
  // quality, goes out without `tampilan`.
  expect(muatan.map(({ searchParams: isi }) => isi.get('tampilan'))).toEqual(['2d', null]);
  // Ignored for a game that is not steered by messages; the loads at the end still say "tinggi".
  await lapor({ sv: 'kualitas', k: 'rendah', sebab: 'otomatis' });

  await lapor({ sv: 'sambung', status: 'putus' });
  await expect.poll(() => contoh.evaluate((modul) => modul.live.sambungan)).toBe('putus');
  expect(muatan).toHaveLength(2);
  // The change of quality reused t1, so the third load is the first with t2, and the fifth has t4.
  for (const banyak of [3, 4, 5]) {
    await lapor({ sv: 'sambung', status: 'berhenti' });
    await expect.poll(dimuat).toHaveLength(banyak);
    await expect.poll(() => contoh.evaluate((modul) => modul.live.url.split('#')[1])).toBe(`t=t${banyak - 1}`);
  }
  // A game that cannot stay connected is not loaded for ever.
  await lapor({ sv: 'sambung', status: 'berhenti' });
  // The limiter refuses this fourth request. The hook's next try comes after 20 seconds, far
  // beyond this wait.
  await new Promise((lanjut) => setTimeout(lanjut, 500));
  expect(dimuat()).toEqual(['rendah 30', ...Array(4).fill('tinggi 30')]);
});

it('says when a game does not answer, and loads it again on demand', async () => {
  const { contoh, hal, muatan } = await buka('tangga');
  await expect.poll(() => muatan.length).toBe(1);
  await hal.clock.install();
  // The newer route goes first: the page now loads but never reports "siap".
  await hal.route('**/game/index.html*', (jalur) => jalur.fulfill({ contentType: 'text/html', body: '' }));
  const lewat = () => contoh.evaluate((modul) => modul.live.lewatSiap);
  await contoh.evaluate((modul) => modul.live.cobaLagi());
  // 19 seconds are still in time and 21 are too late, so the limit may move only between these
  // two.
  await hal.clock.runFor(19_000);
  expect(await lewat()).toBe(false);
  await hal.clock.runFor(2000);
  await expect.poll(lewat).toBe(true);
});
