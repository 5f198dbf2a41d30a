import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

const CONTOH = '/ui/hp/host/ponsel.contoh.tsx';

it('follows the size of the screen', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 599, height: 900 } });
  const akar = hal.locator('html');
  const tata = () => akar.evaluate(({ dataset }) => `${dataset.tata} ${dataset.arah}`);
  const saatUkuran = async (width: number, height: number, harap: string) => {
    await hal.setViewportSize({ width, height });
    // The page reacts to a resize in its own time, so the value is polled until it matches.
    await expect.poll(tata).toBe(harap);
  };
  const lapor = (lebar: number, tinggi: number) =>
    hal.evaluate(async ([jalur, layar]) => (await import(jalur as string)).laporkanLayar(layar), [
      CONTOH,
      { lebar, tinggi },
    ] as const);

  // A handle keeps the array in the page, where it goes on growing; `jsonValue` reads it only
  // after the resizes.
  const dilihat = await hal.evaluateHandle(async (jalur) => (await import(jalur)).mulaiTata(), CONTOH);
  expect(await tata()).toBe('hp tegak');
  await saatUkuran(600, 900, 'pad tegak');
  await saatUkuran(1000, 700, 'pad-lebar mendatar');
  await saatUkuran(800, 470, 'pad mendatar');
  expect(await dilihat.jsonValue()).toEqual(['hp', 'pad', 'pad-lebar', 'pad']);

  // The phone host also knows the height that is left; a report without a size changes nothing.
  await lapor(800, 470);
  await lapor(0, 470);
  // The window is still 800 by 470, which gave "pad mendatar" before the report.
  expect(await tata()).toBe('hp mendatar');
  await saatUkuran(830, 470, 'pad mendatar');
  await saatUkuran(820, 470, 'hp mendatar');
});

it('shows private content 50 ms after the phone host has hidden the app', async () => {
  const hal = await bukaHalaman();
  const { dilihat, jeda } = await hal.evaluate(async (jalur) => (await import(jalur)).bukaLayarRahasia(), CONTOH);
  expect(dilihat).toEqual(['biasa', 'memuat', 'isi rahasia', 'memuat']);
  // One ms under the hook's default `jeda` of 50, so a measured 49.6 still passes.
  expect(jeda).toBeGreaterThanOrEqual(49);
});

it('catches the links that leave the page', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(
    async (jalur) =>
      (await import(jalur)).klikTautan([
        ['#/hp/akun', ''],
        ['/lain', ''],
        ['/lain', '_blank'],
        ['https://jahat.example/', ''],
      ]),
    CONTOH,
  );
  expect(hasil).toEqual({ diikuti: [true, true, false, false], jendela: null, toast: 3 });
});

it('answers for the phone host as far as a browser can', async () => {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 700, height: 500 } });
  const hasil = await hal.evaluate(async (jalur) => (await import(jalur)).tanyaTiruan(), CONTOH);
  // Width 700 lies between 600 and 840 and height 500 between 480 and 900, hence "sedang" twice.
  // Eight texts may wait and the ninth is refused.
  expect(hasil).toMatchObject({
    awal: { lebar: 700, tinggi: 500, arah: 'mendatar', kelasLebar: 'sedang', kelasTinggi: 'sedang' },
    ditolak: ['tidak_ada', 'perintah_tidak_dikenal', 'isi_salah', 'url_ditolak', 'isi_salah', 'isi_salah'],
    beres: Array(5).fill({ ok: true }),
    status: { jaringan: 'lain', izinKamera: true, suhu: null },
    dibuka: [['https://wa.me/1', '_blank', 'noopener']],
    ucapan: { panjang: 220, rate: 2, pitch: 1, volume: 0.5, lang: 'id-ID' },
    antre: [1, 2, 3, 4, 5, 6, 7, 8, 'terlalu_besar', 8, 1],
  });
});
