import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { JARAK_DATANG, KENDARAAN_TINGKAT, PANJANG_PENDORONG } from '../../../shared/tanjakan/kendaraan';
import { AUDIO } from '../../../shared/tanjakan/seni-25d';
import * as kit from '..';
import { buatKanvasUji, pasangSeniUji } from '../bantu-uji';

/** A vehicle whose bumpers are 300 px apart, and so many degrees off the road. */
function kendaraan(derajat: number) {
  const sudut = kit.SUDUT_JALAN + (derajat * Math.PI) / 180;
  const bemperDepan = [400 + 300 * Math.cos(sudut), 400 + 300 * Math.sin(sudut)] as const;
  const roda = [1, 2] as const;
  // There is no "roda-2", yet there is a "roda-3": the rims stop at the first gap in the
  // numbering, so only one is drawn.
  const titik = { bemperBelakang: [400, 400], bemperDepan, 'roda-1': roda, 'roda-3': roda } as const;
  return { titik, rodaElips: [20, 30, 20] as const };
}

beforeAll(() =>
  pasangSeniUji({ 'maju.bus': kendaraan(1), miring: kendaraan(25), turun: kendaraan(175), velg: { w: 64, h: 64 } }),
);
// This also removes the fetch stub that the last test sets.
afterAll(() => vi.unstubAllGlobals());

// One degree off gives a turn of -1°, which is under the 0.03 rad minimum and becomes 0. 25° is
// clamped to -10°. At 175° the front bumper lies left of the rear one, so the vehicle faces down
// the road and is only 5° off.
it.each([
  ['maju.bus', 8, 0, true],
  ['miring', 5, -10, true],
  ['turun', 5, 5, false],
])('draws %s at its real length, turned towards the road by ten degrees at most', (id, panjang, derajat, naik) => {
  const { ctx, isiDari, bersih } = buatKanvasUji();
  const pose = kit.gambarKendaraan(ctx, id, 100, 200, 2, { velg: 'velg', alfa: 0.5, stiker: 'tanpa bidang' });
  const belakang = pose?.titik('bemperBelakang') ?? { x: 0, y: 0 };
  expect(pose?.titik('bemperDepan')).toEqual({ x: 100, y: 200 });
  // For 8 m the 300 px between the bumpers must become 8 * 30 * 2 = 480.
  expect(Math.hypot(belakang.x - 100, belakang.y - 200)).toBeCloseTo(panjang * 30 * 2);
  expect(pose?.th).toBeCloseTo((derajat * Math.PI) / 180);
  expect([kit.hitungPoseKendaraan(id)?.naik, pose?.titik('atap')]).toEqual([naik, null]);
  // The body and one rim: the second wheel is missing.
  expect([isiDari('drawImage').length, bersih()]).toEqual([2, true]);
});

it('tells of a missing sprite, and the fuel gauge then draws itself, its needle within the marks', () => {
  const { ctx, isiDari, bersih } = buatKanvasUji();
  expect([kit.gambarSprite(ctx, 'x', 0, 0, 1), kit.gambarKendaraan(ctx, 'x', 0, 0, 1)]).toEqual([false, null]);
  for (const bbm of [-1, 1.4]) kit.gambarMeteranBensin(ctx, 0, 0, 1, bbm, { merah: 1 });
  // Both levels are out of range. Two angles are expected, so each gauge may record just one
  // lineTo, its needle.
  const derajat = isiDari('lineTo').map(([x, y]) => (Math.atan2(Number(y), Number(x)) * 180) / Math.PI);
  expect([derajat, bersih()]).toEqual([[expect.closeTo(137.4), expect.closeTo(42.5)], true]);
});

it('squeezes a wide text about its place, and draws no empty one', () => {
  const { ctx, isiDari, teks } = buatKanvasUji();
  // 25 letters measure 250 here, so the scale is 100 / 250 = 0.4. Scaling about (50, 10) shifts by
  // 50 * 0.6 = 30 and 10 * 0.6 = 6.
  const lebar = ['', null, 'x'.repeat(25)].map((isi) => kit.gambarTeks(ctx, isi, 50, 10, 20, '#FFF', { maksW: 100 }));
  expect([lebar, teks().length, isiDari('transform')]).toEqual([[0, 0, 100], 1, [[0.4, 0, 0, 0.4, 30, 6]]]);
});

it('cuts a name where it would get too small to read', () => {
  const { ctx } = buatKanvasUji();
  const lebar = (terkecil: number) => kit.gambarTeksCache(ctx, 'Dedi Sultan', 0, 0, 20, '#FFF', { terkecil }, 95);
  // The uncut name is 110 wide. With 10 as the smallest size it may measure 95 * 20 / 10 = 190
  // before it is cut, so it is only squeezed to 95. With 20 the limit is 95 itself, and letters
  // go. The floor drops what the canvas's whole pixels add.
  expect([10, 20].map((terkecil) => Math.floor(lebar(terkecil)))).toEqual([95, 90]);
});

it('centres a text on a slanted panel, and keeps the pictures of the last sixty', () => {
  const { ctx, isiDari } = buatKanvasUji();
  const quad = [
    [10, 10],
    [210, -90],
    [210, -40],
    [10, 60],
  ] as const;
  kit.gambarTeksPanel(ctx, 'HALO', quad, 10, 10, 2, { warna: 'red' });
  const pertama = kit.buatGambarTeks('HALO', 'red');
  const [a, b, c, d, e, f] = isiDari('transform')[0] as number[];
  const [x, y] = [pertama.w / 2, pertama.h / 2];
  // The quad's middle is (110, -15); less the anchor (10, 10) and times 2 that is (200, -50). The
  // text's picture takes 86 of the side's 50 * 2 = 100.
  expect([a * x + c * y + e, b * x + d * y + f, d * pertama.h]).toEqual([200, -50, 86].map((n) => expect.closeTo(n)));

  for (let i = 0; i < 59; i++) kit.buatGambarTeks(`t${i}`, 'red');
  expect(kit.buatGambarTeks('HALO', 'red')).toBe(pertama);
  kit.buatGambarTeks('HALO', 'blue');
  // The blue one is the 61st picture. The red one goes although it was fetched just before, so a
  // hit does not protect a picture.
  expect(kit.buatGambarTeks('HALO', 'red')).not.toBe(pertama);
  expect(kit.aset.status().cacheMb.teks).toBeGreaterThan(0.5);
  kit.kosongkanCacheTeks();
  expect(kit.aset.status().cacheMb.teks).toBe(0);
});

it('casts every tiered vehicle with a sound, its alias’s run-up and a convoy’s whole length', () => {
  kit.daftarkanAsetPoles();
  for (const { id, label } of Object.values(KENDARAAN_TINGKAT)) {
    const { nama, km, poles, peran, ikon, tiba = '' } = kit.PERAN_25[id];
    expect([nama, km, poles, Boolean(peran && ikon && AUDIO[tiba])]).toEqual([label, id, true, true]);
  }
  const { konvoiMudik, mogokBeruntun, sapiLepas } = PANJANG_PENDORONG;
  expect([konvoiMudik, mogokBeruntun, sapiLepas]).toEqual([15.4, 14.2, 2.4].map((n) => expect.closeTo(n)));
  expect([JARAK_DATANG.pesawatPenarik, JARAK_DATANG.bajaj]).toEqual([46, undefined]);
});

it('counts caches in the store’s status, fetches from the folder last named, and releases all', async () => {
  kit.catatCache('salah', () => -5);
  kit.catatCache('ubin', () => 61 * 2 ** 20);
  // A negative size counts as 0, and 4 + 61 gives 65.
  expect(kit.aset.status()).toMatchObject({ spriteMb: 4, mb: 65, lewatBatas: true, cacheMb: { salah: 0 } });
  const rasio: number[] = [];
  kit.dengar('progres', (progres) => rasio.push(progres.rasio));
  await kit.muatGrup('tidak-ada');
  // An unknown group still reports once, as complete. The listener stays on, so this is checked
  // before the next load.
  expect(rasio).toEqual([1]);

  const ambil = vi.fn(async (_alamat: string) => new Response('', { status: 404 }));
  vi.stubGlobal('fetch', ambil);
  kit.aturDasar('./lain');
  await kit.muatGrup('polesSplash');
  expect(ambil.mock.calls[0][0]).toMatch(/^http:\/\/uji\/lain\/poles\//);
  // A failed download is recorded by sprite id and does not reject the load.
  expect(kit.aset.gagal('poles.ikonb.maju-1')).toBe('HTTP 404');
  kit.lepasSemua();
  expect([kit.ada('velg'), kit.aset.siap(), kit.aset.gagal('poles.ikonb.maju-1')]).toEqual([false, false, null]);
});
