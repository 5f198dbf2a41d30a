/*
 * Runs a whole service on a temporary folder and follows, over control sockets, which of several
 * open game pages is told to act: a `pelaku` message with `ya` true gives the turn, false takes it
 * back. The order in which pages open, report and close decides the outcome, so the tests wait for
 * a message between most steps.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { buatKlien, type Pesan } from '../../uji/klien';
import { jalankanLayanan } from '../index';

let data: string;
let layanan: Awaited<ReturnType<typeof jalankanLayanan>>;
beforeEach(async () => {
  data = mkdtempSync(join(tmpdir(), 'sorvani-'));
  // Port 0 lets the system choose a free one, so that services running side by side do not
  // collide.
  layanan = await jalankanLayanan({ port: 0, data, diam: true });
});
afterEach(async () => {
  await layanan.tutup();
  rmSync(data, { recursive: true });
});

it('tells the page that acts next how long serious mode has been on', async () => {
  const klien = await buatKlien(layanan.asal);
  await klien.mulaiLive('tanjakan', 'pc');
  const halaman = (nama: string) => klien.kontrol({ halaman: nama, device: { desktop: true } });
  const pertama = halaman('a');
  await pertama.tunggu(({ t, ya }) => t === 'pelaku' && ya === true);
  const serius = { lamaMs: 5000, by: 'Budi', gift: 'Rose', host: false, saat: 'paksa' };
  pertama.kirim({ t: 'ev_ok', upto: 0, serius });
  const kedua = halaman('b');
  // The second page has to be connected before the first one closes, or nobody is there to take
  // over.
  await kedua.tunggu(({ t }) => t === 'hello');
  pertama.tutup();
  const giliran = await kedua.tunggu(({ t, ya }) => t === 'pelaku' && ya === true);
  expect(giliran.serius).toEqual({ ...serius, lamaMs: expect.any(Number) });
  // The time may run on during the handover, so 5000 is the least and not the exact value.
  expect((giliran.serius as typeof serius).lamaMs).toBeGreaterThanOrEqual(5000);
  kedua.tutup();
});

it('lets the computer that began the live act, also after a reload', async () => {
  const [pertama, kedua] = [await buatKlien(layanan.asal), await buatKlien(layanan.asal)];
  const giliran = ({ t, ya }: Pesan) => t === 'pelaku' && ya === true;
  const buka = async ({ kontrol }: typeof pertama, halaman: string) => {
    const soket = kontrol({ halaman, device: { desktop: true } });
    await soket.tunggu(({ t }) => t === 'jendela_game');
    return soket;
  };
  const a = await buka(pertama, 'a');
  // It was heard last.
  const b = await buka(kedua, 'b');
  await pertama.mulaiLive('tanjakan', 'pc');
  await a.tunggu(giliran);
  a.tutup();
  await b.tunggu(giliran);
  const lagi = await buka(pertama, 'a2');
  await b.tunggu(({ t, ya }) => t === 'pelaku' && ya === false);
  // The turn changes hands in two steps: `b` is told to stop, then reports with `lepas`, and the
  // reloaded page's turn is awaited after that.
  b.kirim({ t: 'ev_ok', upto: 0, lepas: true });
  await lagi.tunggu(giliran);
});
