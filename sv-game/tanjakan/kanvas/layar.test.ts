/*
 * Tests the shared drawing layer: projection, canvas sizing, placing of elements, the hold while
 * loading, and impact effects. Most cases set `RENDER_25` or `ADEGAN_25`, which all of them share,
 * then check numbers or the calls recorded by a test canvas. Rows of a table run the same steps at
 * different qualities or in a different order.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buatPenahan } from '../../runtime/halaman/penahan';
import { bersihkanOverlayTanjakan } from '../../shared/tanjakan/setelan-overlay';
import {
  ADEGAN_25,
  buatEfekBenturan,
  buatProyeksi,
  guncangKamera,
  hitungKuatTingkat,
  kilatLayar,
  mulaiBingkai25,
  pasangKanvas25,
  RENDER_25,
  skalaLayar,
  tahanSelamaMuat,
  terapkanElemenBaru,
} from '.';
import { buatKanvasUji } from './bantu-uji';

// Sizes, reduced motion and the overlay outlive a test, so they are put back here; otherwise a
// square canvas from one case would change the widths expected in the next.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  Object.assign(RENDER_25, { W: 720, H: 1280, kurangGerak: false });
  ADEGAN_25.ovl = null;
});

it('projects the road and back, and the visible range just covers the four corners', () => {
  const p = Object.assign(buatProyeksi(), { u0: 500, zoom: 0.9, gx: 3, gy: -2, tepiZ: 1 });
  expect(p.keLayar(500, 0)).toEqual({ x: 303, y: 758 });
  const { x, y } = p.keLayar(512, -4);
  expect(p.dariLayar(x, y)).toEqual({ u: expect.closeTo(512), v: expect.closeTo(-4) });
  const sudut = [0, 720].flatMap((sx) => [0, 1280].map((sy) => p.dariLayar(sx, sy)));
  const [u, v] = [sudut.map((s) => s.u), sudut.map((s) => s.v)];
  // The 5 equals the margin of 4 passed to `terlihat` plus `tepiZ` of 1. The comparison goes by
  // `Object.values`, so the order of the range's keys matters too.
  const harap = [Math.min(...u) - 5, Math.max(...u) + 5, Math.min(...v) - 5, Math.max(...v) + 5];
  expect(Object.values(p.terlihat(720, 1280, 4))).toEqual(harap);
  Object.assign(p, { tinggi: (di: number) => di / 2, hRef: 250 });
  // The height at 512 is 256, which is 6 above `hRef`; the point rises by 6 * 27 * 0.9 = 145.8
  // pixels.
  expect(p.keLayar(512, -4).y).toBeCloseTo(y - 6 * 27 * 0.9);
});

// `constructor` stands for an unknown quality: every plain object inherits a property of that
// name, so a careless table lookup would find it. It has to end up as `sedang`, with 360 * 1.25 =
// 450 pixels.
it.each([
  ['rendah', 1080, 1920, { W: 720, H: 1280, arah: 'tegak', dpr: 1, pxs: 1.5 }, 1080],
  ['tinggi', 1920, 1080, { W: 1280, H: 720, arah: 'datar', dpr: 1.5, pxs: 2.25 }, 2880],
  ['constructor', 360, 360, { W: 720, H: 720, kualitas: 'sedang', dpr: 1.25 }, 450],
])('sizes the canvas at quality %s for %i by %i, and follows a change', (kualitas, w, h, harap, lebar) => {
  vi.stubGlobal('devicePixelRatio', 3);
  const kanvas = Object.assign(buatKanvasUji().ctx.canvas, { clientWidth: w, clientHeight: h });
  pasangKanvas25(kanvas, kualitas);
  expect(RENDER_25).toMatchObject(harap);
  expect(kanvas.width).toBe(lebar);
  kanvas.clientWidth = 2 * w;
  // The new client size is picked up at the start of a frame; no resize event is involved.
  mulaiBingkai25(0.3);
  expect(kanvas.width).toBe(2 * lebar);
});

it.each([
  ['sedang', 412, 915, 0.7],
  ['tinggi', 440, 956, 0.7],
  ['sedang', 1280, 720, 1],
])('decodes the art at quality %s for %i by %i at %f', (kualitas, w, h, skala) => {
  vi.stubGlobal('devicePixelRatio', w < h ? 3 : 1);
  pasangKanvas25(Object.assign(buatKanvasUji().ctx.canvas, { clientWidth: w, clientHeight: h }), kualitas);
  expect(skalaLayar()).toBe(skala);
});

it('moves and scales an element about its anchor, out of the reserved space, and skips one that is off', () => {
  const { ctx, isiDari, bersih } = buatKanvasUji();
  const gambar = () => 'ada';
  // Without an overlay the callback runs directly: its result comes back and the context isn't
  // even saved.
  expect([terapkanElemenBaru(ctx, 'hasil', 0.5, 0.45, gambar), isiDari('save')]).toEqual(['ada', []]);
  const baru = { hasil: { uk: 1.5, x: 0.1, atur: true }, kartu: { on: false } };
  ADEGAN_25.ovl = bersihkanOverlayTanjakan({ ruangAtas: 20, baru });
  expect(terapkanElemenBaru(ctx, 'kartu', 0, 0, gambar)).toBe(false);
  // The callback throws in the middle of drawing; `bersih` below then checks that the context was
  // still restored.
  expect(() => terapkanElemenBaru(ctx, 'hasil', 0.5, 0.45, () => ctx.translate(Number.NaN, 0))).toThrow();
  const [a, , , d, e, f] = isiDari('transform')[0] as number[];
  // Applies the recorded matrix to the anchor, (0.5 * 720, 0.45 * 1280) = (360, 576). It must land
  // 0.1 * 720 = 72 further right and 134.4 lower.
  expect([a, a * 360 + e, d * 576 + f]).toEqual([1.5, expect.closeTo(360 + 72), expect.closeTo(576 + 0.105 * 1280)]);
  expect(bersih()).toBe(true);
});

it.each(['rules', 'view'])('holds the countdown until rules and view are both there, the %s first', async (dulu) => {
  vi.useFakeTimers();
  let ditahan = false;
  const penahan = buatPenahan((nilai) => {
    ditahan = nilai;
  });
  const aturanTiba = penahan.tahan();
  const lepas = tahanSelamaMuat({ fase: 'siap' }, penahan);
  if (dulu === 'rules') aturanTiba();
  // Not awaited, because the fake clock only moves in the lines below.
  void lepas(500, 120);
  await vi.advanceTimersByTimeAsync(490);
  expect(ditahan).toBe(true);
  await vi.advanceTimersByTimeAsync(20);
  expect(ditahan).toBe(dulu === 'view');
  // In the `rules` case this releases the same hold a second time, which must change nothing.
  aturanTiba();
  expect(ditahan).toBe(false);
});

// The sums are the live pieces right after one burst, 71, 65 and 90; the last column counts fills
// wider than the canvas over all frames.
it.each([
  ['sedang', 0.5, 1 + 2 + 3 + 17 + 48, 0],
  ['rendah', 1, 2 + 1 + 2 + 10 + 50, 2],
  ['tinggi', 0.7, 2 + 2 + 3 + 21 + 62, 1],
])('a burst at %s of strength %f keeps to its budget and ends', (kualitas, kuat, jumlah, layar) => {
  const { ctx, isiDari, bersih } = buatKanvasUji();
  const efek = buatEfekBenturan({ kualitas });
  efek.picu({ x: 300, y: 700, kuat, arah: -1 });
  expect(efek.hidup()).toBe(jumlah);
  // 80 steps of 1/60 are about 1.33 seconds, by which time every piece must be gone.
  for (let i = 0; i < 80; i++) {
    efek.gambarBelakang(ctx);
    efek.gambar(ctx);
    efek.perbarui(1 / 60);
  }
  expect(isiDari('fillRect').filter(([, , w]) => Number(w) > 720)).toHaveLength(layar);
  expect([efek.hidup(), bersih()]).toEqual([0, true]);
  expect(efek.keadaan()).toMatchObject({ getar: 0, kilat: 0, aberasi: 0 });
  // Far more than fits: the count must stop exactly at the sum of the limits.
  for (let i = 0; i < 30; i++) efek.picu({ x: 0, y: 0, kuat: 9 });
  expect(efek.hidup()).toBe(Object.values(efek.batas()).reduce((a, b) => a + b));
});

it('with reduced motion damps shake and flash, and no burst fills the screen', () => {
  RENDER_25.kurangGerak = true;
  guncangKamera(1);
  kilatLayar(1);
  // The weaker flash leaves the strength at 0.15 but still brings its colour.
  kilatLayar(0.1, '#FF0000');
  expect([ADEGAN_25.kamera.getar, ADEGAN_25.kilat, ADEGAN_25.kilatWarna]).toEqual([0.4, 0.15, '#FF0000']);
  const { ctx, isiDari } = buatKanvasUji();
  const efek = buatEfekBenturan();
  efek.picu({ x: 0, y: 0, kuat: hitungKuatTingkat(7) });
  efek.gambar(ctx);
  // The burst reports its shake and flash even with reduced motion; what must be missing is the
  // fill across the screen.
  expect(efek.keadaan()).toMatchObject({ getar: 1.2, kilat: 1.3, aberasi: 1 });
  expect(isiDari('fillRect').filter(([, , w]) => Number(w) > 720)).toEqual([]);
});
