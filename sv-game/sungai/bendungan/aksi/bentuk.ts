/*
 * Builds the shapes for the scenes: clouds, breaking waves, lightning and a whirlpool texture. The
 * geometry is computed once, and a scene then animates the finished object through position,
 * scale, visibility or opacity. Random numbers come from the stage passed in, while the wave and
 * the whirlpool are the same on each call. A cloud starts fully transparent, so its scene has to
 * raise the opacity.
 */
import {
  BufferGeometry,
  CatmullRomCurve3,
  Color,
  DoubleSide,
  Float32BufferAttribute,
  Group,
  IcosahedronGeometry,
  Mesh,
  MeshBasicMaterial,
  MeshPhysicalMaterial,
  SplineCurve,
  type Texture,
  TubeGeometry,
  Vector2,
  type Vector3,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { jepit } from '../../../shared/bersih/saring';
import { indeksKisi, pasangMesh } from '../../bersama/dunia/alat';
import { salinPeta } from '../dunia/bahan';
import type { Panggung } from './lakon';

/** Puffs in one mesh. */
export function buatAwan({ ac }: Panggung, lebar: number, banyak: number, gelap: boolean) {
  // A storm cloud grows in width; puffs that grew with it would swallow the sky and the camera's view of the dam.
  const satuan = Math.min(lebar / 2.6, 2.6);
  const gumpal = Array.from({ length: banyak }, () => {
    const x = ac(-lebar, lebar);
    // Puffs shrink towards the ends, to 1 - 1 / 2.2 = 0.55 of their size at the rim.
    const jari = ac(0.6, 1.6) * (1 - Math.abs(x) / (2.2 * lebar)) * satuan;
    return new IcosahedronGeometry(jari, 2).translate(x, ac(-0.2, 0.5) + 0.2 * (lebar - Math.abs(x)), ac(-1.2, 1.2));
  });
  const bahan = bahanStandar(gelap ? '#56616C' : '#EEF2F6', { roughness: 1, transparent: true, opacity: 0 });
  // Merging makes one mesh with one material, so a single opacity fades the whole cloud.
  return new Mesh(mergeGeometries(gumpal), bahan);
}

/** A breaker 5.2 m high, from its back over the crest and home through the curl. */
const PENAMPANG = [
  [-7, 0],
  [-4.4, 0.5],
  [-2.4, 1.6],
  [-1, 3],
  [0.2, 4.3],
  [1.4, 5.05],
  [2.6, 5.15],
  [3.5, 4.6],
  [3.9, 3.7],
  [3.75, 2.9],
  [3.35, 3.05],
  [3.1, 3.75],
  [2.5, 4.1],
  [1.8, 3.85],
  [1.35, 3.1],
  [1.25, 2],
  [1.55, 0.9],
  [2.1, 0],
] as const;
const RUAS_OMBAK = 90;

/** A wave along x that curls towards +z. */
export function buatOmbak(tinggi: number, panjang: number, normal: Texture) {
  // Height grows in full, depth a little less: a wave of 9 m is 1.73 times as high but only 1.59
  // times as deep.
  const skala = tinggi / 5.2;
  const garis = new SplineCurve(PENAMPANG.map(([z, y]) => new Vector2(z * skala ** 0.85, y * skala))).getPoints(68);
  const [dalam, dangkal, buih] = ['#0B3F55', '#2B97AD', '#F2FBFF'].map((warna) => new Color(warna));
  const [letak, warna, uv]: number[][] = [[], [], []];
  // Runs to RUAS_OMBAK inclusive, as 90 segments need 91 rows of points; the index below counts on
  // that.
  for (let i = 0; i <= RUAS_OMBAK; i++) {
    const u = i / RUAS_OMBAK;
    const x = (u - 0.5) * panjang;
    // Lowers the wave towards its ends: 1 in the middle, 1 - 2.6 * 0.25 = 0.35 at u = 0 or 1.
    const k = Math.max(0.05, 1 - 2.6 * (u - 0.5) ** 2);
    // The last steps sink into the water, which closes the ends.
    const ujung = Math.sqrt(Math.min(1, 12 * Math.min(u, 1 - u)));
    // Length along the profile so far, used as the second texture coordinate so that the ripples
    // do not stretch where the curve is steep.
    let jalan = 0;
    for (const [j, titik] of garis.entries()) {
      jalan += titik.distanceTo(garis[Math.max(0, j - 1)]);
      const b = Math.max(0, (titik.y * k) / tinggi);
      const gerigi = 1 + 0.025 * b * (Math.sin(1.9 * x) + Math.sin(3.7 * x + 0.4 * j));
      // Foam begins at 0.68 of the full height and is complete at 0.9; the back of the wave gets
      // only 60 % of it.
      const puncak = jepit((b - 0.68) / 0.22, 0, 1) * (titik.x > 0.4 * skala ? 1 : 0.6);
      const alur = (0.16 * b * (Math.sin(5.3 * x + 24 * b) + 1)) / 2;
      // The profile is a 2D curve, so `titik.x` holds the depth z and `titik.y` the height.
      letak.push(x, titik.y * k * ujung * gerigi, titik.x * (0.55 + 0.45 * k));
      warna.push(
        ...dalam
          .clone()
          .lerp(dangkal, Math.min(1, 1.5 * b))
          .lerp(buih, Math.min(1, puncak + alur)),
      );
      uv.push(x, jalan);
    }
  }
  const geometri = new BufferGeometry()
    .setAttribute('position', new Float32BufferAttribute(letak, 3))
    .setAttribute('color', new Float32BufferAttribute(warna, 3))
    .setAttribute('uv', new Float32BufferAttribute(uv, 2))
    .setIndex(indeksKisi(RUAS_OMBAK + 1, garis.length));
  // Needs the positions and the index, so it comes after both.
  geometri.computeVertexNormals();
  const bahan = new MeshPhysicalMaterial({
    ...{
      roughness: 0.16,
      clearcoat: 0.6,
      vertexColors: true,
      transparent: true,
      side: DoubleSide,
      forceSinglePass: true,
    },
    ...{ normalMap: salinPeta(normal, 0.4, 0.4), normalScale: new Vector2(0.5, 0.5) },
    // Light that has come through the water; the hollow of the curl would be black without it.
    emissive: '#0E4A5C',
  });
  return Object.assign(new Mesh(geometri, bahan), { castShadow: true });
}

export function buatPetir({ ac }: Panggung, dari: Vector3, ke: Vector3): Group {
  const titik = Array.from({ length: 11 }, (_, i) => dari.clone().lerp(ke, i / 10));
  // Only the inner points are shifted, so the bolt still starts at `dari` and ends at `ke`.
  for (const satu of titik.slice(1, -1)) satu.x += ac(-4, 4) * 0.4;
  const jalur = new CatmullRomCurve3(titik, false, 'catmullrom', 0.1);
  const terang = { toneMapped: false, fog: false };
  const petir = new Group();
  pasangMesh(petir, new TubeGeometry(jalur, 50, 0.2, 5), new MeshBasicMaterial({ ...terang, color: '#EEF4FF' }));
  const pendar = new MeshBasicMaterial({
    ...terang,
    color: '#9FBFFF',
    transparent: true,
    opacity: 0.18,
    depthWrite: false,
  });
  // A wider, faint tube on the same path makes the glow; it writes no depth, so it does not hide
  // what is drawn after it behind it.
  pasangMesh(petir, new TubeGeometry(jalur, 50, 0.9, 6), pendar);
  return petir;
}

export const buatTeksturPusaran = () =>
  buatTeksturKanvas(256, 256, (ctx) => {
    ctx.translate(128, 128);
    for (let i = 0; i < 900; i++) {
      // The strokes spiral outwards from radius 4 to about 125, just inside the half width of 128.
      const [a, jari] = [0.11 * i, 4 + 0.135 * i];
      ctx.fillStyle = `rgba(240,250,255,${0.25 + 0.05 * (i % 7)})`;
      ctx.beginPath();
      ctx.ellipse(jari * Math.cos(a), jari * Math.sin(a), 5, 2, a + Math.PI / 2, 0, 2 * Math.PI);
      ctx.fill();
    }
    // Drawn last, so the dark eye covers the innermost strokes.
    const gradien = ctx.createRadialGradient(0, 0, 0, 0, 0, 30);
    gradien.addColorStop(0, 'rgba(5,25,35,.95)');
    gradien.addColorStop(1, 'rgba(5,25,35,0)');
    Object.assign(ctx, { fillStyle: gradien }).fillRect(-30, -30, 60, 60);
  });
