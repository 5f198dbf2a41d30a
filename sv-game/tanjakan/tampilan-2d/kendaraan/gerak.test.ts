/*
 * Checks the vehicle tables, poses, springs and plate placement with plain numbers, without a
 * canvas. Flat, sloping and hilly roads are simple functions wrapped in a hand-made projection,
 * and one van rig stands in the shared picture store. The host car is run frame by frame through
 * `buatGerakHost`, so its lift, springs and pose are tested together as well as apart. Canvas y
 * grows downwards: a smaller y means higher on the screen, while a negative spring value means a
 * dip.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { TINGGI_DIAM_HOST } from '../../../shared/tanjakan/arena';
import { GUDANG_2D, type Proyeksi2d } from '../kuas';
import { letakPlat } from './bodi-host';
import { buatGerakHost, type MasukanHost } from './gerak-host';
import { buatPantul, langkahPantul } from './pantul';
import { geserPose, poseRig, poseRigRata, titikPoseArah } from './pose';
import { buatSuspensi, hentakSuspensi, langkahSuspensi } from './suspensi';
import { jenisKendaraan2d, rigHost } from './tabel';

/**
 * A metre is 50 pixels along the road and 67.5 in road height, but a lift above the road counts 50
 * again. A lift of 0.4 m is thus 20 pixels, while a road that rises 0.4 m climbs 27.
 */
const proyeksi = (h: (x: number) => number): Proyeksi2d => ({
  zoom: 1,
  h,
  sx: (x) => 50 * x,
  sy: (y) => -67.5 * y,
  syH: (x, naik) => -67.5 * h(x) - 50 * naik,
});
const DATAR = proyeksi(() => 0);
const LERENG = proyeksi((x) => 0.2 * x);
const VAN = {
  bodi: 'van',
  w: 470,
  h: 250,
  rodaPos: [
    [80, 210],
    [380, 210],
  ],
  rodaR: 40,
} as const;

// The store is shared by the whole module, so each test gets it back with the van as its only rig.
beforeEach(() => {
  GUDANG_2D.rig = { van: VAN };
});

// Names such as "constructor" exist on every plain object; a lookup must not take them for table
// entries.
it.each([
  ['hujanBadai', 8, 'badai'],
  ['gokartKawan', 1, 'ojol'],
  ['constructor', 0, 'ojol'],
  ['lain', 4.9, 'truk'],
  ['lain', 6, 'pesawat'],
  ['lain', 'x', 'ojol'],
])('draws %s at tier %s as %s', (aksi, tingkat, jenis) => expect(jenisKendaraan2d(aksi, tingkat)).toBe(jenis));

it('gives an unknown host car the van', () =>
  expect(['kopdes', '', 'toString'].map(rigHost)).toEqual(['koperasi', 'van', 'van']));

describe('poses', () => {
  it('puts the rear wheel of a vehicle that faces left on the right, and its bumper above the axles', () => {
    const pose = poseRig(DATAR, 'van', 100, { dir: -1 })!;
    // The axles lie 3 m apart around 100. Facing left, the rear one is at 101.5 and the front one
    // at 98.5.
    expect([pose.xr, pose.xf, Math.abs(pose.sudut)]).toEqual([101.5, 98.5, Math.PI]);
    // The axle line is 0.4 m up, at y -20. A point 10 pixels above it is at -30, and 100 pixels
    // forward of 5000 is 4900 for a vehicle that faces left.
    expect(titikPoseArah(pose, -1, 1, 100, 10)).toEqual({ x: 4900, y: expect.closeTo(-30) });
    expect(poseRig(DATAR, 'jip', 100)).toBeNull();
  });

  it.each([1, -1])('levels a vehicle facing %i without sinking a wheel', (dir) => {
    const [diam, rata] = [0, 1].map((bagian) => poseRigRata(LERENG, 'van', 10, dir, bagian)!);
    expect(rata.pr.y).toBeCloseTo(rata.pf.y);
    // The smaller y is the higher wheel, so levelling has to raise the lower wheel to it.
    expect(rata.pr.y).toBeCloseTo(Math.min(diam.pr.y, diam.pf.y));
    expect(Math.sign(rata.pf.x - rata.pr.x)).toBe(dir);
  });

  it('lets shifted wheels follow the road over a crest, or the body in the fast mode', () => {
    const P = proyeksi((x) => -0.2 * Math.abs(x));
    const pose = poseRigRata(P, 'van', -2, 1, 0)!;
    // 200 pixels are 4 m, which takes the front wheel from -0.5 to 3.5, beyond the crest. At blend
    // 0 the road alone sets its height; at blend 1 the shift of -7 applies as given.
    expect(geserPose(P, pose, 200, -7, 0).pf.y).toBeCloseTo(P.syH(3.5, 0.4));
    expect(geserPose(P, pose, 200, -7, 1).pf.y).toBeCloseTo(pose.pf.y - 7);
  });
});

it('leans a load forward at a sudden stop, and comes to rest even in very long frames', () => {
  // The last speed was 40 and the next position is the same as the last, so the stop happens
  // within one step.
  const pantul = { ...buatPantul(), lx: 5, vx: 40 };
  langkahPantul(pantul, 5, 1 / 60);
  expect(pantul.sway).toBeGreaterThan(0);
  for (let i = 0; i < 200; i++) langkahPantul(pantul, 5, 0.4);
  expect(Math.abs(pantul.v) + Math.abs(pantul.sv)).toBeLessThan(1e-6);
});

describe('the host car', () => {
  // Runs one second in 60 frames. The core's car sits exactly at its rest height, so no lift
  // builds up, and `ubah` comes last so that it can override any input.
  function jalankan(P: Proyeksi2d, letak: (t: number) => number, ubah: Partial<MasukanHost> = {}) {
    const host = buatGerakHost();
    const pose = Array.from({ length: 60 }, (_, i) => {
      const x = letak(i / 60);
      const mobil = { x, y: P.h(x) + TINGGI_DIAM_HOST };
      return host.langkah(P, {
        rig: 'van',
        x,
        mobil,
        dt: 1 / 60,
        waktu: i / 60,
        diam: 0,
        kuat: 1,
        aspal: true,
        ...ubah,
      });
    });
    return { host, pose, akhir: pose[59] };
  }

  it('squats and spins its wheels at full throttle, less so when set to gentle', () => {
    // 15t² is a steady acceleration of 30 m/s².
    const [sedang, halus] = [1, 0.5].map((kuat) => jalankan(DATAR, (t) => 15 * t * t, { kuat }));
    expect(sedang.host.suspensi.yR).toBeLessThan(-0.05);
    expect(sedang.akhir.sudut).toBeLessThan(-0.03);
    expect(sedang.host.suspensi.selip).toBeGreaterThan(0.8);
    // With the fast blend at 0 the extra spin comes from wheel slip alone, so half the strength
    // must give half the spin.
    expect(halus.host.putarEkstra).toBeCloseTo(sedang.host.putarEkstra / 2);
  });

  it.each([0, 0.5, 1])('keeps both wheels out of a steep road at fast blend %d', (diam) => {
    // The slope runs between 0.6 and 1.2, and the projection stretches heights by 1.35, so in
    // places the road on the screen is steeper than the 40 degrees a pose may lean.
    const P = proyeksi((x) => 0.9 * x + 0.3 * Math.sin(x));
    for (const pose of jalankan(P, (t) => 20 * t * t, { diam, kuat: 1.7 }).pose) {
      expect(pose.pr.y).toBeLessThanOrEqual(P.syH(pose.xr, 0.4) + 1e-9);
      expect(pose.pf.y).toBeLessThanOrEqual(P.syH(pose.xf, 0.4) + 1e-9);
      expect(Math.abs(pose.sudut)).toBeLessThanOrEqual(diam === 1 ? 0 : (40 * Math.PI) / 180);
    }
  });

  it('dips on landing and at the end that is rammed, and starts afresh after a jump of the road', () => {
    const langkah = (s = buatSuspensi(), x = 0, angkat = 0) =>
      langkahSuspensi(s, { x, h: () => 0, wb: 3, dt: 0.02, diam: 0, kasar: 0, angkat });
    // Losing a lift of 0.05 m in one step leaves the springs alone, while losing 0.3 m presses
    // them down.
    expect(langkah(langkah(undefined, 0, 0.05)).yR).toBe(0);
    expect(langkah(langkah(undefined, 0, 0.3)).yR).toBeLessThan(-0.01);
    const s = langkah();
    hentakSuspensi(s, -1);
    langkah(s);
    expect([s.yR < 0, s.yF > 0]).toEqual([true, true]);
    // A move of 50 m in a single step is no driving speed: the springs must start from zero and
    // not react to it.
    expect(langkah(s, 50)).toMatchObject({ yR: 0, vF: 0, v: 0 });
  });

  it('bounces when it comes down from a jump, though its lift sinks over many frames', () => {
    const terdalam = (tinggi: number) => {
      const host = buatGerakHost();
      const pegas = Array.from({ length: 120 }, (_, i) => {
        // The car is held up for 30 frames and then put back at rest at once; the host's own lift
        // eases down after it.
        const mobil = { x: 0, y: TINGGI_DIAM_HOST + (i < 30 ? tinggi : 0) };
        host.langkah(DATAR, { rig: 'van', x: 0, mobil, dt: 1 / 60, waktu: 0, diam: 0, kuat: 1, aspal: true });
        return host.suspensi.yR;
      });
      return Math.min(...pegas);
    };
    expect(terdalam(1) - terdalam(0)).toBeLessThan(-0.03);
    // Only what exceeds the 0.3 m threshold counts as lift. At 0.33 that is 0.03 m, too little to
    // deepen the dip at all.
    expect(terdalam(0.33)).toBe(terdalam(0));
  });

  it('lifts the name plate only where a wheel would hide it', () => {
    // The first plate is centred at 371.3, close to the wheel at 380, so its lower edge must be at
    // 210 - 40 - 2 = 168. The second, centred at 235, is at least 145 from either wheel, beyond
    // the 90.2 that counts as near, and keeps its place.
    const [diRoda, bebas] = [0.79, 0.5].map((x) => letakPlat(VAN, [x, 0.79, 0.2], 470, 250));
    expect(diRoda.y + diRoda.h).toBeCloseTo(168);
    expect(bebas.y + bebas.h / 2).toBeCloseTo(0.79 * 250);
  });
});
