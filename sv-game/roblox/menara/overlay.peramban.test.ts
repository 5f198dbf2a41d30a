/*
 * Drives the menara overlay in a page: each test opens its own, sends messages as the service
 * would, moves the clock by a set number of milliseconds and compares the texts that are then
 * shown. Expected times are therefore exact, and the order of sending and moving matters.
 */
import { expect, it } from 'vitest';
import { bukaOverlayRoblox } from '../../../uji/overlay-roblox';
import { AKSI_SISI_M, TINGKAT_SINEMA_M, tanggaOverlayM } from '../../shared/menara';

const pop = (name: string, km = 'balonPeri') => ({ by: { name }, km, pecah: [{ n: 2 }], tangga: 600, kuasai: 40 });
/**
 * A, B and C hold places 1 to 3, and a podium puts the first in the middle, so their names read
 * "BAC".
 */
const podium = [...'ABC'].map((nama, i) => ({ nama, peringkat: i + 1, koin: 9, sisi: 'naik' }));

it('hears nothing before the live, and clears its demo once when that begins', async () => {
  const { hal, kirim, live, maju, teks } = await bukaOverlayRoblox('game=menara');
  // Sent before the live, so it must be dropped; the demo's own podium is not due until six
  // seconds.
  await kirim('lr_hasil', { podium });
  expect(await teks('.hasil')).toEqual([]);
  await maju(6000);
  // One pop, one bar and one podium: the demo's `turun` bar would not start before second 15.
  expect(await teks('.sorot, .bar, .hasil')).toHaveLength(3);

  await live();
  expect(await teks('.sorot, .bar, .hasil, .top .baris')).toEqual(['Belum ada gift', 'Belum ada gift']);
  await kirim('lr_hasil', { podium: [...podium, { nama: 'D', sisi: 'turun' }], kuasaiBawa: { naik: 39.2 } });
  // A second notice of a live that already runs changes nothing, so the real podium must survive
  // it.
  await live();
  await maju(14_900);
  // D stands on the podium of the other side, after B, A and C. The 39.2 seconds carried over are
  // rounded up to 0:40.
  expect(await teks('.hasil :is(.nama, .kaki)')).toEqual([...'BACD', 'sisa MENGUASAI 0:40 lanjut di ronde berikut']);
  // Together with the 14,900 ms before, this completes the podium's fifteen seconds.
  await maju(100);
  expect(await teks('.hasil')).toEqual([]);
  expect(hal.galat).toEqual([]);
});

it.each([
  ['sorot', 'lr_efek', pop('ani'), 'ani'],
  ['podium', 'lr_hasil', { podium }, 'BAC'],
])('shows no invented viewer in %s alone once a live runs, and keeps the last real one', async (w, t, isi, nama) => {
  const { kirim, live, maju, teks } = await bukaOverlayRoblox(`game=menara&w=${w}`);
  const tampak = async () => (await teks('.nama')).join('');
  expect(await tampak()).not.toBe('');
  await live();
  expect(await tampak()).toBe('');
  await kirim(t, isi);
  // Longer than a podium or a card lasts among other widgets; one that stands alone keeps its last
  // content.
  await maju(20_000);
  expect(await tampak()).toBe(nama);
});

it("merges a viewer's waiting cards, and hurries while more than three wait", async () => {
  const { kirim, live, maju, teks } = await bukaOverlayRoblox('game=menara');
  await live();
  const besar = pop('budi', 'butoIjo');
  await kirim(
    'lr_efek',
    pop('ani'),
    besar,
    besar,
    besar,
    pop('x', '"] constructor'),
    pop('cici'),
    besar,
    pop('e'),
    pop('f'),
  );
  // The card of ani takes its full 3250 ms first. The three gifts of budi in a row then show as
  // one: 3 × 2 is ×6, 3 × 600 is 1.800 steps and 3 × 40 seconds is 2:00. The unknown action of x
  // gets no card.
  await maju(3250);
  expect(await teks('.sorot :is(.gift, .langkah, .pil)')).toEqual(['🎁 ×6', '−1.800 tangga', 'MENGUASAI 2:00']);
  // Four cards wait behind the first of budi, so it is cut to 2000 ms. Behind cici only three
  // wait, and the times are full again. The gift that budi sent after cici keeps a card of its
  // own.
  for (const [nama, ms] of [
    ['budi', 2000],
    ['cici', 3250],
    ['budi', 4000],
    ['e', 3250],
    ['f', 3250],
  ] as const) {
    // The name must still stand one millisecond before its time is up, which pins each duration
    // exactly.
    await maju(ms - 1);
    expect(await teks('.sorot .nama')).toEqual([nama]);
    await maju(1);
  }
  expect(await teks('.sorot')).toEqual([]);
});

it('names the biggest gift next, and those that were camera moments until they are read, in a flood of small ones', async () => {
  const { kirim, live, maju, teks } = await bukaOverlayRoblox('game=menara');
  await live();
  const rose = (n: number) => ({ ...pop(`rose${n}`), tangga: 20 });
  await kirim('lr_efek', ...Array.from({ length: 30 }, (_, i) => rose(i)));
  await kirim('lr_efek', { ...pop('sultan', 'butoIjo'), tangga: 900_000 }, { ...pop('ani', 'butoIjo'), tangga: 2000 });
  await kirim('lr_efek', ...Array.from({ length: 60 }, (_, i) => rose(100 + i)));
  const tampil: string[] = [];
  for (let detik = 0; detik < 8; detik++) {
    await maju(1000);
    tampil.push(...(await teks('.sorot .nama')));
  }
  // Both overtake the thirty small gifts sent before them and outlast the sixty sent after, the
  // bigger one first. Two samples a second apart catch each.
  expect(tampil.filter((nama) => !nama.startsWith('rose'))).toEqual(['sultan', 'sultan', 'ani', 'ani']);

  // A crowd's cards wait long, and still let the next one pass.
  await maju(8000);
  await kirim('lr_efek', { ...pop('juragan', 'butoIjo'), tangga: 900_000 });
  await maju(1200);
  expect(await teks('.sorot .nama')).toEqual(['juragan']);
});

it.each([
  ['penuh', ['ani', 'MOMEN KAMERA']],
  ['mati', ['ani']],
])('announces a camera moment only where the streamer has them (%s)', async (sinematik, tampak) => {
  const { kirim, live, teks } = await bukaOverlayRoblox('game=menara&w=sorot');
  await live();
  // The rule about camera moments travels with the ladder, so the ladder is sent before the pop.
  await kirim('lr_tangga', tanggaOverlayM({ aturan: { sinematik } }));
  await kirim('lr_efek', pop('ani', AKSI_SISI_M.naik[TINGKAT_SINEMA_M - 1]));
  expect(await teks('.sorot :is(.nama, .pil)')).toEqual(tampak);
});

it('counts a domination down between two boards, unless it is frozen', async () => {
  // The unknown `asing` is left out of the list, so `kuasai` counts as standing alone.
  const { kirim, live, maju, teks } = await bukaOverlayRoblox('game=menara&w=kuasai,asing');
  await live();
  expect(await teks('#hud.satu')).toEqual(['MENGUASAI tampil saat gift 199 koin ke atas berjalan']);
  const kuasai = { naik: { km: 'pinisiLangit', sisa: 12.2 }, turun: { km: 'toString', sisa: 5 } };
  await kirim('lr_papan', { kuasai, adu: 'biasa' });
  // 12.2 seconds round up to 0:13. `toString` is no action, so the other side gets no bar.
  expect(await teks('.jam, .adu')).toEqual(['0:13', 'ADU KUAT']);
  await maju(3000);
  expect(await teks('.jam')).toEqual(['0:10']);
  await kirim('lr_papan', { kuasai, adu: 'raksasa', jeda: true });
  await maju(3000);
  // The new board starts again from 12.2, and being frozen it still reads 0:13 after three
  // seconds.
  expect(await teks('.jam.beku, .adu')).toEqual(['0:13', 'ADU KUAT RAKSASA']);
});

it('starts with the pictures of the default gifts, and takes none over plain http', async () => {
  const { hal, kirim } = await bukaOverlayRoblox('game=menara');
  const gambar = hal.locator('.tingkat .gambar-gift');
  // Without a list for `turun` this is no ladder, and the default one must stay.
  await kirim('lr_tangga', { naik: [] });
  expect(await gambar.first().getAttribute('src')).toBe('./hadiah/5655.webp');
  await kirim(
    'lr_tangga',
    tanggaOverlayM(null, () => 'http://contoh.test/a.png'),
  );
  expect(await gambar.count()).toBe(0);
});
