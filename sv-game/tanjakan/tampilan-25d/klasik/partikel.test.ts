/*
 * Checks the particle pool, the effects of the car's contacts and the layer for hits. The pool
 * tests call perbarui with steps large enough to work out by hand, the contact tests run a stage
 * for some seconds and count the particles of a group, and the layer test replaces the document
 * and the frame requests so that it can play the animation itself.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ADEGAN_25, RENDER_25 } from '../../kanvas';
import { buatKanvasUji } from '../../kanvas/bantu-uji';
import type { AktorPendorong, KaitPendorong } from '../../tipe';
import { buatPanggungUji, jalankan } from './bantu-uji';
import { buatPartikelBenturan, KUOTA_BENTURAN } from './benturan';
import { buatPartikel25 } from './partikel';
import { pasangLapisPukulan } from './pukulan';

afterEach(() => vi.unstubAllGlobals());

test('a full pool gives up the particle with the least life left, and keeps nothing of it', () => {
  RENDER_25.kualitas = 'rendah';
  const partikel = buatPartikel25();
  // Number 77 has 1 s left and the others 2, which makes it the one to be replaced although it is
  // in the middle of the pool.
  for (let i = 0; i < 140; i++) partikel.pancar('debu', i === 77 ? { umur: 1, grup: 'singkat', du: 5 } : { umur: 2 });
  // The du of 5 and the group of the old particle must be gone; 19.2 is the default size 8 times
  // the 2.4 by which smoke grows.
  expect(partikel.pancar('asap')).toMatchObject({ du: 0, grup: '', grav: -0.2, uk1: 19.2 });
  expect([partikel.jumlah(), partikel.jumlahGrup('singkat')]).toEqual([140, 0]);
  // The smoke has the default life of 0.8 s and dies, while the 139 others are halfway.
  partikel.perbarui(1);
  expect(partikel.jumlah()).toBe(139);
});

test('a particle bounces off the road with a quarter of its fall and half its run', () => {
  const partikel = buatPartikel25();
  const butir = partikel.pancar('percik', { z: 0.1, du: 4, dv: 2, dz: -7, grav: 10, drag: 0 });
  partikel.perbarui(0.1);
  // The fall becomes -7 - 1 = -8, which takes z to -0.7; the road sets z to 0, turns -8 into 2 and
  // halves du, but leaves dv.
  expect(butir).toMatchObject({ z: 0, dz: 2, du: 2, dv: 2 });
});

test.each([
  ['crawling', 2.4, 0],
  ['put somewhere else with every step', 200, 0],
  ['at speed', 30, KUOTA_BENTURAN.sedang.woosh],
])('streaks of a car that is %s', async (_, laju, jumlah) => {
  const k = await buatPanggungUji();
  const { perbarui } = buatPartikelBenturan(k);
  jalankan((dt) => {
    // Moves the car by hand at laju metres per second, so the effect has to work out the speed
    // from the positions.
    if (k.G.car) k.G.car.x += laju * dt;
    perbarui(dt);
  }, 2);
  expect(k.partikel.jumlahGrup('woosh')).toBe(jumlah);
});

test('a car against the start grinds 18 pairs a second, up to its quota and only in play', async () => {
  const k = await buatPanggungUji({ x: 3 });
  const { perbarui } = buatPartikelBenturan(k);
  jalankan(perbarui, 0.51);
  // 0.51 s at 18 pairs a second makes 9 whole pairs, so 18 particles.
  expect(k.partikel.jumlahGrup('bemper')).toBe(18);
  jalankan(perbarui, 3);
  expect(k.partikel.jumlahGrup('bemper')).toBe(KUOTA_BENTURAN.sedang.bemper);
  k.partikel.hapus();
  k.S.fase = 'hasil';
  jalankan(perbarui, 1);
  expect(k.partikel.jumlah()).toBe(0);
});

test.each([false, true])(
  'hits play on a canvas of their own until they are over (less motion: %s)',
  async (kurangGerak) => {
    const { G, host } = await buatPanggungUji();
    const { ctx, isiDari } = buatKanvasUji();
    const kelas = new Set<string>();
    const classList = { add: kelas.add.bind(kelas), remove: kelas.delete.bind(kelas) };
    const kanvas = Object.assign(ctx.canvas, { classList, style: {}, setAttribute() {}, append() {}, remove() {} });
    const bingkai: FrameRequestCallback[] = [];
    vi.stubGlobal('document', { createElement: () => kanvas });
    // Collects the callbacks instead of running them, so the length of the list tells whether a
    // frame is pending.
    vi.stubGlobal('requestAnimationFrame', (kerja: FrameRequestCallback) => bingkai.push(kerja));
    Object.assign(RENDER_25, { kurangGerak, kanvas: { width: 720, height: 1280, parentElement: { append() {} } } });
    const tiba = vi.fn();
    const kait: KaitPendorong = { tiba };
    const opsi = { game: { G, pendorong25: { kait } }, host };
    const lapis = pasangLapisPukulan(opsi);
    expect(pasangLapisPukulan(opsi)).toBeNull();

    G.perisai = true;
    kait.tiba?.({ kind: 'jet', tim: 'musuh' } as AktorPendorong, 1);
    // Under the shield the hook that was there before still gets the call, but no animation
    // starts.
    expect([tiba.mock.calls.length, bingkai.length]).toEqual([1, 0]);
    kait.tiba?.({ kind: 'jetKawan', tim: 'bantuan' } as AktorPendorong, 1);
    lapis?.picuUji({ tim: 'musuh' }, 1);
    // Two hits share a single pending frame.
    expect(bingkai).toHaveLength(1);
    expect(ADEGAN_25.kamera.getar).toBeGreaterThan(0);
    // Advances 40 ms a frame; the limit of 10 s ends the loop should the animation never stop
    // asking for frames.
    for (let kini = 0; bingkai.length && kini < 10_000; kini += 40) bingkai.pop()?.(kini);
    expect([bingkai.length, kelas.has('kosong')]).toEqual([0, true]);
    expect(isiDari('fillRect').some(([, , lebar]) => Number(lebar) >= 720)).toBe(!kurangGerak);
    lapis?.hentikan();
    // Stopping must put the earlier hook back, not just a working one.
    expect(kait.tiba).toBe(tiba);
  },
);
