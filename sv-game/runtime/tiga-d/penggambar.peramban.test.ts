/*
 * Draws one scene in a browser page four times (at rest, right after a glow swell, long after it,
 * and with cinema bars) and compares brightness sums read from single pixels. The checks are
 * mostly relative, so they hold at each quality level.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

/** Draws a glowing square in the dark and reads how bright the picture is at some of its heights. */
async function ukur(kualitas: string) {
  const hal = await bukaHalaman('/kosong', { viewport: { width: 640, height: 1280 } });
  const hasil = await hal.evaluate(async (kualitas) => {
    const { buatPenggambar3d } = await import('/game/runtime/tiga-d/penggambar.ts');
    const { Color, Mesh, MeshBasicMaterial, PerspectiveCamera, PlaneGeometry, Scene }: typeof import('three') =
      await import('/game/@id/three' as string);
    const kanvas = document.createElement('canvas');
    kanvas.style.cssText = 'position:fixed;inset:0;width:100%;height:100%';
    document.body.append(kanvas);
    const scene = new Scene();
    scene.background = new Color(0x203040);
    scene.add(new Mesh(new PlaneGeometry(), new MeshBasicMaterial({ color: new Color(3, 3, 3) })));
    const camera = new PerspectiveCamera(60);
    camera.position.z = 3;

    const rend = buatPenggambar3d(kanvas, kualitas);
    rend.sinema(0, 0);
    rend.setup(scene, camera);
    rend.resize(camera);
    const gl = rend.renderer.getContext();
    const gambar = (dt: number) => {
      rend.render(dt);
      // readPixels counts y from the bottom. The unit square, three units from a 60 degree camera,
      // spans about 0.36 to 0.64 of the height: 0.34 lies just outside it, 0.5 inside.
      return [0.02, 0.34, 0.5, 0.98].map((y) => {
        const titik = new Uint8Array(4);
        gl.readPixels(kanvas.width / 2, y * kanvas.height, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, titik);
        return titik[0] + titik[1] + titik[2];
      });
    };
    const biasa = gambar(0.016);
    rend.pulseBloom(1.4);
    const pulsa = gambar(0.016);
    const reda = gambar(9);
    rend.sinema(1, 0.1);
    const sinema = gambar(0.016);
    return { ukuran: [kanvas.width, kanvas.height], q: rend.q, aspek: camera.aspect, biasa, pulsa, reda, sinema };
  }, kualitas);
  expect(hal.galat).toEqual([]);
  return hasil;
}

// At a pixel ratio of 1, "rendah" scales 640 by 1280 with min(540/640, 960/1280) = 0.75 to 480 by
// 960; the others fit unscaled. "apa saja" is no known level and counts as the highest.
it.each([
  ['rendah', 480, 960],
  ['sedang', 640, 1280],
  ['apa saja', 640, 1280],
])('draws glow and letterbox at quality "%s"', async (kualitas, lebar, tinggi) => {
  const { ukuran, q, aspek, biasa, pulsa, reda, sinema } = await ukur(kualitas);
  expect([ukuran, aspek]).toEqual([[lebar, tinggi], 0.5]);
  expect(q.bloom).toBe(kualitas !== 'rendah');
  expect(biasa[2]).toBeGreaterThan(700);
  // Beside the square the picture is lit by its glow alone.
  if (q.bloom) expect(biasa[1]).toBeGreaterThan(biasa[0] + 15);
  expect(pulsa[1]).toBeGreaterThan(biasa[1] + 5);
  // Nine seconds shrink the swell by exp(-9/0.35), practically to zero, so the frame equals the
  // resting one.
  expect(reda).toEqual(biasa);
  expect([sinema[0], sinema[3]]).toEqual([0, 0]);
  expect(sinema[2]).toBeGreaterThan(600);
});
