// A still of a model without a browser: triangles into a depth buffer, lit like a toy, with a sticker's white edge.
import sharp from 'sharp';
import {
  Box2,
  Color,
  Mesh,
  type MeshStandardMaterial,
  type Object3D,
  PerspectiveCamera,
  SkinnedMesh,
  Vector2,
  Vector3,
} from 'three';
import { type V, vek } from '../bahan/bentuk';

const UKURAN = 512;
/** Drawn at twice the size, for smooth edges. */
const SISI = 2 * UKURAN;
/**
 * Normals arrive in the camera's frame, so this light stays at the viewer's upper left wherever
 * the camera stands.
 */
const CAHAYA = new Vector3(-0.45, 0.7, 0.55).normalize();
/**
 * Halfway between the light and the view axis +z; a normal along it gets the strongest highlight.
 */
const KILAP = CAHAYA.clone()
  .add(new Vector3(0, 0, 1))
  .normalize();

/**
 * One corner of a triangle. `lukis` overwrites `p` in place, from projected coordinates to pixels,
 * with z kept as depth.
 */
interface Titik {
  p: Vector3;
  n: Vector3;
  c: Color;
}

/** The posed triangles: places as the camera projects them, normals in its frame. */
function kumpulkan(adegan: Object3D, kamera: PerspectiveCamera): Titik[] {
  const jala: Mesh[] = [];
  adegan.updateMatrixWorld(true);
  adegan.traverse((satu) => satu instanceof Mesh && jala.push(satu));
  return jala.flatMap((satu) => {
    const { position, normal, color } = satu.geometry.attributes;
    const keDunia = (p: Vector3, i: number) =>
      satu.localToWorld(satu instanceof SkinnedMesh ? satu.applyBoneTransform(i, p) : p);
    const titik = Array.from({ length: position.count }, (_, i) => {
      const asal = new Vector3().fromBufferAttribute(position, i);
      // A point 0.01 along the normal goes through the same bones and matrices as the vertex, and
      // the difference gives the posed normal. This must come before the next line, because
      // `keDunia` changes `asal` in place.
      const luar = keDunia(new Vector3().fromBufferAttribute(normal, i).multiplyScalar(0.01).add(asal), i);
      const p = keDunia(asal, i);
      const n = luar.sub(p).transformDirection(kamera.matrixWorldInverse);
      return {
        n,
        p: p.project(kamera),
        c: color ? new Color().fromBufferAttribute(color, i) : (satu.material as MeshStandardMaterial).color,
      };
    });
    // Three entries in a row make a triangle. Corners with the same index share one object, which
    // is why `lukis` goes through a `Set` when it moves them: otherwise a shared corner would be
    // scaled several times.
    return Array.from(satu.geometry.index!.array, (i) => titik[i]);
  });
}

function lukis(titik: readonly Titik[]): Uint8ClampedArray {
  const batas = new Box2();
  for (const { p } of titik) batas.expandByPoint(new Vector2(p.x, p.y));
  const tengah = batas.getCenter(new Vector2());
  // The longer side fills 92 percent of the square, about 942 of 1024 pixels. The rest is room for
  // the white edge.
  const skala = (SISI * 0.92) / Math.max(...batas.getSize(new Vector2()).toArray());
  for (const { p } of new Set(titik))
    p.set(SISI / 2 + (p.x - tengah.x) * skala, SISI / 2 - (p.y - tengah.y) * skala, p.z);

  const piksel = new Uint8ClampedArray(SISI * SISI * 4);
  // Projected depth reaches 1 at the far plane, so 2 lets the first triangle at a pixel win.
  const dalam = new Float64Array(SISI * SISI).fill(2);
  const [n, warna] = [new Vector3(), new Color()];
  const luas = (a: Vector3, b: Vector3, x: number, y: number) => (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x);
  for (let i = 0; i < titik.length; i += 3) {
    const [a, b, c] = titik.slice(i, i + 3);
    // Twice the signed area. Dividing by it makes the weights positive inside for either winding,
    // and its sign tells later which side is seen.
    const penuh = luas(a.p, b.p, c.p.x, c.p.y);
    for (let y = Math.ceil(Math.min(a.p.y, b.p.y, c.p.y)); y <= Math.max(a.p.y, b.p.y, c.p.y); y++) {
      for (let x = Math.ceil(Math.min(a.p.x, b.p.x, c.p.x)); x <= Math.max(a.p.x, b.p.x, c.p.x); x++) {
        const u = luas(b.p, c.p, x, y) / penuh;
        const v = luas(c.p, a.p, x, y) / penuh;
        const w = 1 - u - v;
        const z = a.p.z * u + b.p.z * v + c.p.z * w;
        const k = y * SISI + x;
        // Written as a negation so that the NaN weights of a triangle without area are skipped
        // too.
        if (!(u >= 0 && v >= 0 && w >= 0 && z < dalam[k])) continue;
        dalam[k] = z;
        // With y pointing down, a positive area is a back face, whose normal is turned round to
        // the viewer.
        n.copy(a.n)
          .multiplyScalar(u)
          .addScaledVector(b.n, v)
          .addScaledVector(c.n, w)
          .setLength(penuh > 0 ? -1 : 1);
        const terang = 0.3 + 0.85 * (n.dot(CAHAYA) * 0.5 + 0.5) ** 2 + 0.25 * (1 - Math.abs(n.z)) ** 3;
        // The two blends amount to a·u + b·v + c·w. For weights 0.2, 0.3 and 0.5 the first goes
        // 0.6 of the way to b, the second half of the way to c. The `|| 1` covers the corner where
        // u and v are both 0.
        warna
          .copy(a.c)
          .lerp(b.c, v / (u + v || 1))
          .lerp(c.c, w)
          .multiplyScalar(terang)
          .addScalar(0.22 * Math.max(0, n.dot(KILAP)) ** 40);
        warna
          .convertLinearToSRGB()
          .multiplyScalar(255)
          .toArray(piksel, k * 4);
        piksel[k * 4 + 3] = 255;
      }
    }
  }
  return piksel;
}

/** A cut-out of the scene, seen from a place and fitted into the square. */
export async function potret(adegan: Object3D, dari: V, ke: V): Promise<Buffer> {
  const kamera = new PerspectiveCamera(40, 1, 1, 100);
  kamera.position.set(...dari);
  kamera.lookAt(vek(ke));
  kamera.updateMatrixWorld();
  const gambar = await sharp(lukis(kumpulkan(adegan, kamera)), { raw: { width: SISI, height: SISI, channels: 4 } })
    .resize(UKURAN)
    .png()
    .toBuffer();
  const kabur = await sharp(gambar).extractChannel('alpha').blur(4.5).png().toBuffer();
  // Blurred alpha up to 12 becomes 0 and from 34 on becomes 255, so the edge lies well outside the
  // silhouette but stays smooth.
  const tepi = await sharp(kabur).linear(12, -150).extractChannel(0).png().toBuffer();
  const alas = await sharp({ create: { width: UKURAN, height: UKURAN, channels: 3, background: '#fff' } })
    .joinChannel(tepi)
    .png()
    .toBuffer();
  return sharp(alas)
    .composite([{ input: gambar }])
    .webp({ quality: 88, alphaQuality: 100 })
    .toBuffer();
}
