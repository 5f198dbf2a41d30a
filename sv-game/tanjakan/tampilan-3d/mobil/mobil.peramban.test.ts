/*
 * Builds the car's 3D view in a browser page, drives it through chosen states and compares what
 * its meshes and shield shader then hold with expected numbers. The function handed to `evaluate`
 * runs inside the page, so it imports its own modules and sends back only plain values; the
 * expectations run outside on that result. The order of the steps matters, since one car and one
 * model carry their state from each step to the next.
 */
import type { InstancedMesh, Mesh, MeshBasicMaterial, ShaderMaterial } from 'three';
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../../uji/peramban';

it('follows the physics, changes its body live, and shows nitro and shield', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { Box3, Matrix4, Scene, Vector3 }: typeof import('three') = await import('/game/@id/three' as string);
    const { buatMobilHost3d, VARIAN_MOBIL } = await import('/game/tanjakan/tampilan-3d/mobil/index.ts');
    const { buatMobilAwal } = await import('/game/tanjakan/inti/mobil.ts');
    const { buatLintasan } = await import('/game/tanjakan/inti/lintasan.ts');
    const scene = new Scene();
    const mobil = buatMobilHost3d(scene);
    const badan = mobil.root.children[0];
    // The parts are found by what they are, a cone, render order 14 and an instanced mesh, so a
    // change of these in the model must be made here too.
    const api = mobil.root.children.find((anak) => (anak as Mesh).geometry?.type === 'ConeGeometry') as Mesh;
    const perisai = mobil.root.children.find((anak) => anak.renderOrder === 14) as Mesh;
    const roda = mobil.root.children.find((anak) => (anak as InstancedMesh).isInstancedMesh) as InstancedMesh;
    const car = buatMobilAwal(buatLintasan());
    // With the car turned a quarter circle its forward axis points up, so the point 2 ahead of
    // (100, 20) must come out at (100, 22).
    Object.assign(car, { x: 100, y: 20, a: Math.PI / 2 });
    car.roda[0].comp = 0.75;
    const diam = { nitro: false, perisai: false, lumpur: false, gas: false, t: 0 };
    // Plays the given seconds in steps of 1/60 s before it reads: 180 steps by default, 6 for 0.1
    // s, short enough to catch a flash before it fades.
    const sebentar = (tanda: Partial<typeof diam>, detik = 3) => {
      for (let i = 0; i < 60 * detik; i++) mobil.update(car, 1 / 60, { ...diam, ...tanda });
      return {
        api: (api.material as MeshBasicMaterial).opacity,
        perisai: perisai.visible && perisai.scale.x,
        kena: (perisai.material as ShaderMaterial).uniforms.uHit.value,
      };
    };
    const tinggiRoda = (n: number) =>
      new Vector3().setFromMatrixPosition(roda.getMatrixAt(n, new Matrix4()) ?? new Matrix4()).y;

    const semula = sebentar({});
    mobil.shieldHit();
    const tertutup = sebentar({}, 0.1);
    const nitro = sebentar({ nitro: true });
    const gas = sebentar({ nitro: true, gas: true, perisai: true });
    mobil.shieldHit();
    const kena = sebentar({ perisai: true }, 0.1);
    const letakRoda = [tinggiRoda(0), tinggiRoda(2)];
    const depan = mobil.world(2, 0, 0.5).toArray();

    const varian = ['sedan', '', ...VARIAN_MOBIL].map((nama) => {
      mobil.ganti(nama);
      const isi = badan.children[0];
      // Choosing the variant that is already on must keep the same body object.
      mobil.ganti(mobil.varian);
      // The clone has no parent, so the box is measured along the car's own axes and not in the
      // turned pose from above.
      const { min, max } = new Box3().setFromObject(badan.clone());
      return { nama: mobil.varian, bemper: mobil.bemper, tetap: isi === badan.children[0], ujung: [max.x, -min.x] };
    });
    return {
      semula,
      tertutup,
      nitro,
      gas,
      kena,
      letakRoda,
      depan,
      varian,
      panjang: sebentar({ perisai: true }).perisai,
    };
  });

  expect(hasil.semula).toEqual({ api: 0, perisai: false, kena: 0 });
  expect(hasil.tertutup.perisai).toBe(false);
  expect(hasil.tertutup.kena).toBeGreaterThan(0.5);
  expect(hasil.nitro.api).toBeCloseTo(0.35);
  expect(hasil.gas).toMatchObject({ api: expect.closeTo(0.95), perisai: expect.closeTo(3.1) });
  expect(hasil.kena.kena).toBeCloseTo(0.75);
  // A spring pressed flat lifts its wheel to the mount.
  expect(hasil.letakRoda[0]).toBeCloseTo(-0.15);
  expect(hasil.letakRoda[1]).toBeLessThan(-0.5);
  expect(hasil.depan.map((nilai) => Math.round(100 * nilai) / 100)).toEqual([100, 22, 0.5]);

  expect(hasil.varian.map(({ nama }) => nama)).toEqual([
    'mbg',
    'jip',
    'jip',
    'mbg',
    'angkot',
    'pikap',
    'sport',
    'kopdes',
  ]);
  for (const { nama, bemper, tetap, ujung } of hasil.varian) {
    expect(tetap).toBe(true);
    // What pushes the car touches its bumpers.
    expect([nama, Math.abs(ujung[0] - bemper[0]) < 0.1, Math.abs(ujung[1] - bemper[1]) < 0.25]).toEqual([
      nama,
      true,
      true,
    ]);
  }
  expect(hasil.varian.at(-1)!.bemper).toEqual([2.94, 3.15]);
  // The last variant, `kopdes`, is still on, and its shield is 1.3 times as long: 3.1 * 1.3 =
  // 4.03.
  expect(hasil.panjang).toBeCloseTo(3.1 * 1.3);
  expect(hal.galat).toEqual([]);
});
