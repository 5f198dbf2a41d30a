/*
 * Checks the 3D world in a real browser, on one small upright page that both tests share. The
 * first test reads the positions of all instanced scenery out of their matrices and holds them
 * against the meshes of road and hills. The second builds, draws and disposes five worlds in a row
 * in one scene, and compares the renderer's counters between rounds.
 */
import type { InstancedMesh, Mesh } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../../uji/peramban';

let hal: HalamanUji;
beforeAll(async () => {
  hal = await bukaHalaman('/kosong', { viewport: { width: 90, height: 160 } });
});

it('lays the same scenery for the same round, on the ground, with the finish and the start wall free', async () => {
  const hasil = await hal.evaluate(async () => {
    // The cast to string keeps TypeScript from resolving a path that only the page's server knows;
    // the annotation supplies the types instead.
    const { Raycaster, Vector3 }: typeof import('three') = await import('/game/@id/three' as string);
    const { buatLintasan } = await import('/game/tanjakan/inti/lintasan.ts');
    const { buatBukit3d, buatJalan3d } = await import('/game/tanjakan/tampilan-3d/dunia/jalan.ts');
    const { buatPemandangan3d } = await import('/game/tanjakan/tampilan-3d/dunia/pemandangan.ts');
    const { TEMA_ARENA } = await import('/game/shared/tanjakan/tabel.ts');
    const track = buatLintasan(10, 1000);
    const sinar = new Raycaster();
    // Height of the mesh as drawn, found by a ray straight down from y 500. The children are left
    // out, and a point beside the mesh has no hit and throws.
    const tinggiTergambar = (bukit: Mesh, x: number, z: number) => {
      sinar.set(new Vector3(x, 500, z), new Vector3(0, -1, 0));
      return sinar.intersectObject(bukit, false)[0].point.y;
    };
    return TEMA_ARENA.map((tema) => {
      const bukit = buatBukit3d(track, tema, -90, 1176);
      const [jalan] = buatJalan3d(track, tema, -90, 1176, 1);
      const tata = () => {
        const titik: number[][] = [];
        buatPemandangan3d(track, tema, bukit, -90, 1176).traverse((benda) => {
          const { isInstancedMesh, count, instanceMatrix } = benda as InstancedMesh;
          if (!isInstancedMesh) return;
          // Elements 12 to 14 of each 4x4 matrix hold its translation, so instance 2 is read from
          // 44 up to 47.
          for (let i = 0; i < count; i++) titik.push([...instanceMatrix.array.slice(16 * i + 12, 16 * i + 15)]);
        });
        return titik;
      };
      const titik = tata();
      // Verges and fence: between the road and where trees and rocks begin.
      const tepi = titik.filter(([, , z]) => z > -5 && z < 5).map(([x]) => x);
      return {
        sama: JSON.stringify(titik) === JSON.stringify(tata()),
        jumlah: tepi.length,
        diFinish: tepi.filter((x) => x >= 996 && x <= 1024).length,
        pagarDiStart: titik.filter(([x, , z]) => Math.abs(z - 4.6) < 1e-4 && x > -5 && x < 16).length,
        melayang: Math.max(
          ...titik
            .filter(([, , z]) => z < -12 || z > 6)
            .map(([x, y, z]) => Math.abs(y - tinggiTergambar(z > 0 ? jalan : bukit, x, z))),
        ),
      };
    });
  });
  for (const tema of hasil) expect(tema).toMatchObject({ sama: true, diFinish: 0, pagarDiStart: 0 });
  // Trees stand on the hills that are drawn, and what is nearest to the viewer on the edge of the cut.
  expect(Math.max(...hasil.map(({ melayang }) => melayang))).toBeLessThan(0.5);
  expect(hasil.map(({ jumlah }) => jumlah > 0)).toEqual([true, true, true, false]);
});

it('draws the longest track within the budget of a phone, and leaves nothing behind after its round', async () => {
  const hasil = await hal.evaluate(async () => {
    const { PerspectiveCamera, Scene }: typeof import('three') = await import('/game/@id/three' as string);
    const { buatLintasan } = await import('/game/tanjakan/inti/lintasan.ts');
    const { buatDunia3d } = await import('/game/tanjakan/tampilan-3d/dunia/index.ts');
    const { buatRigKamera } = await import('/game/tanjakan/tampilan-3d/kamera.ts');
    const { buatPenggambar3d } = await import('/game/runtime/tiga-d/penggambar.ts');
    const { TEMA_ARENA } = await import('/game/shared/tanjakan/tabel.ts');
    const kanvas = document.body.appendChild(document.createElement('canvas'));
    kanvas.style.cssText = 'width:100vw;height:100vh';
    const rend = buatPenggambar3d(kanvas, 'rendah');
    const scene = new Scene();
    const kamera = new PerspectiveCamera(30, 1, 0.5, 4000);
    const rig = buatRigKamera(kamera);
    rend.setup(scene, kamera);
    rend.resize(kamera);
    const { info } = rend.renderer;
    const ronde = [];
    // Each theme once, and the first one again.
    for (const n of [0, 1, 2, 3, 0]) {
      // The first and the last round both get 10 and the same theme, so their figures can be
      // compared whole.
      const track = buatLintasan(7 * n + 10, 10_000);
      const dunia = buatDunia3d(scene, track, TEMA_ARENA[n], { shadow: rend.q.shadow });
      const x = [0, 405, 5000, 9990][n];
      rig.target.set(x, track.h(x), 0);
      rig.snap();
      // Two frames are needed: a world frees its disposed predecessor at its second update, and
      // before that the memory figures would count both.
      for (let gambar = 0; gambar < 2; gambar++) {
        dunia.update(0.016, x, track.h(x), kamera);
        rend.render(0.016);
      }
      const { calls, triangles } = info.render;
      // The renderer keeps updating its memory object, so it is copied; otherwise all rounds would
      // share the latest numbers and the last comparison would prove nothing.
      ronde.push({ calls, triangles, memori: { ...info.memory }, isi: scene.children.length });
      dunia.dispose();
    }
    return ronde;
  });
  expect(Math.max(...hasil.map(({ calls }) => calls))).toBeLessThan(100);
  expect(Math.max(...hasil.map(({ triangles }) => triangles))).toBeLessThan(200_000);
  // Geometries, textures or scene children left by the rounds between would make the last entry
  // larger than the first.
  expect(hasil.at(-1)).toEqual(hasil[0]);
});
