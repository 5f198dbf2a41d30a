// The shapes that all models are made of. Each is an indexed geometry with normals, UVs and painted vertices.
import {
  BoxGeometry,
  BufferGeometry,
  CatmullRomCurve3,
  Color,
  Euler,
  Float32BufferAttribute,
  MathUtils,
  Matrix4,
  Quaternion,
  Vector3,
} from 'three';
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js';
import { mergeVertices } from 'three/addons/utils/BufferGeometryUtils.js';

export type V = readonly [x: number, y: number, z: number];
export type Warna = string | Color;
/** A colour, or one for each vertex by its place, its normal and its surface coordinates (u runs along a shape). */
export type Cat = Warna | ((p: Vector3, n: Vector3, u: number, v: number) => Warna);
export type Bentuk = BufferGeometry;
export type Susunan = Bentuk | readonly Susunan[];

export const { PI, sin, cos, abs } = Math;
export const { lerp, clamp, smoothstep: landai } = MathUtils;
export const vek = (p: V | Vector3) => (p instanceof Vector3 ? p.clone() : new Vector3(...p));
export const campur = (a: Warna, b: Warna, t: number) => new Color(a).lerp(new Color(b), clamp(t, 0, 1));
export const deret = <T>(n: number, isi: (i: number, t: number) => T) =>
  Array.from({ length: n }, (_, i) => isi(i, i / Math.max(1, n - 1)));
/** Left and right: the side is −1 or 1. */
export const sepasang = <T>(isi: (s: number) => T) => [isi(-1), isi(1)];
export const ratakan = (susunan: Susunan): Bentuk[] =>
  susunan instanceof BufferGeometry ? [susunan] : susunan.flatMap(ratakan);
/** Shade below and light on top, so that a form reads even in flat light. */
export const berona =
  (bawah: Warna, atas: Warna): Cat =>
  (_, n) =>
    campur(bawah, atas, n.y * 0.55 + 0.55);

/** The value at t in 0..1 of a smooth line through evenly spaced values. */
export function nilaiDi(nilai: readonly number[], t: number): number {
  const x = t * (nilai.length - 1);
  const i = Math.floor(x);
  const [a, b, c, d] = [-1, 0, 1, 2].map((k) => nilai[clamp(i + k, 0, nilai.length - 1)]);
  const f = x - i;
  return b + 0.5 * f * (c - a + f * (2 * a - 5 * b + 4 * c - d + f * (3 * (b - c) + d - a)));
}

export const jalur = (titik: readonly (V | Vector3)[]) => new CatmullRomCurve3(titik.map(vek));

export function warnai(bentuk: Bentuk, cat: Cat): Bentuk {
  const { position, normal, uv } = bentuk.attributes;
  const [p, n, c] = [new Vector3(), new Vector3(), new Color()];
  const warna = deret(position.count, (i) => {
    p.fromBufferAttribute(position, i);
    n.fromBufferAttribute(normal, i);
    return c.set(typeof cat === 'function' ? cat(p, n, uv?.getX(i) ?? 0, uv?.getY(i) ?? 0) : cat).toArray();
  });
  return bentuk.setAttribute('color', new Float32BufferAttribute(warna.flat(), 3));
}

/** A surface over u and v in 0..1. Seams and poles are shaded as one, and their empty triangles left out. */
export function kisi(nu: number, nv: number, titik: (u: number, v: number) => V | Vector3, cat: Cat): Bentuk {
  const uv = deret(nu + 1, (_, u) => deret(nv + 1, (_, v) => [u, v])).flat();
  const p = uv.map(([u, v]) => vek(titik(u, v)));
  const bersama = new Map<string, Vector3>();
  const n = p.map((satu) => {
    const kunci = satu
      .toArray()
      .map((x) => Math.round(x * 1e4))
      .join();
    if (!bersama.has(kunci)) bersama.set(kunci, new Vector3(0, 1e-12, 0));
    return bersama.get(kunci)!;
  });
  const indeks: number[] = [];
  function segitiga(a: number, b: number, c: number) {
    if (n[a] === n[b] || n[b] === n[c] || n[a] === n[c]) return;
    indeks.push(a, b, c);
    const muka = p[b].clone().sub(p[a]).cross(p[c].clone().sub(p[a]));
    for (const i of [a, b, c]) n[i].add(muka);
  }
  for (let i = 0; i < nu; i++) {
    for (let j = 0; j < nv; j++) {
      const a = i * (nv + 1) + j;
      segitiga(a, a + 1, a + nv + 1);
      segitiga(a + 1, a + nv + 2, a + nv + 1);
    }
  }
  const bentuk = new BufferGeometry().setIndex(indeks);
  bentuk.setAttribute(
    'position',
    new Float32BufferAttribute(
      p.flatMap((satu) => satu.toArray()),
      3,
    ),
  );
  bentuk.setAttribute(
    'normal',
    new Float32BufferAttribute(
      n.flatMap((satu) => satu.normalize().toArray()),
      3,
    ),
  );
  bentuk.setAttribute('uv', new Float32BufferAttribute(uv.flat(), 2));
  return warnai(bentuk, cat);
}

export interface Letak {
  di?: V | Vector3;
  /** Radians: about z, then x, then y. */
  putar?: V;
  /** Where the shape's +z points instead, its top staying up. */
  hadap?: V | Vector3;
  skala?: number | V;
}

/** Moves shapes in place: scale, turn, shift. Their paint stays. */
export function taruh<T extends Susunan>(
  susunan: T,
  { di = [0, 0, 0], putar = [0, 0, 0], hadap, skala = 1 }: Letak,
): T {
  const arah = hadap
    ? new Quaternion().setFromRotationMatrix(new Matrix4().lookAt(vek(hadap), new Vector3(), new Vector3(0, 1, 0)))
    : new Quaternion().setFromEuler(new Euler(...putar, 'YXZ'));
  const matriks = new Matrix4().compose(vek(di), arah, vek(typeof skala === 'number' ? [skala, skala, skala] : skala));
  for (const bentuk of ratakan(susunan)) bentuk.applyMatrix4(matriks);
  return susunan;
}

export function bulat(
  di: V | Vector3,
  jari: number | V,
  cat: Cat,
  { sisi = 12, putar }: { sisi?: number; putar?: V } = {},
): Bentuk {
  const bola = kisi(
    Math.max(3, Math.round(sisi * 0.66)),
    sisi,
    (u, v) => [sin(PI * u) * sin(2 * PI * v), -cos(PI * u), sin(PI * u) * cos(2 * PI * v)],
    '#fff',
  );
  return warnai(taruh(bola, { di, putar, skala: jari }), cat);
}

/** A box with its edges rounded by `tumpul`; with 0 it has twelve triangles. */
export function balok(di: V, ukuran: V, cat: Cat, { tumpul = 0, putar }: { tumpul?: number; putar?: V } = {}): Bentuk {
  const kotak = tumpul ? new RoundedBoxGeometry(...ukuran, tumpul > 0.15 ? 2 : 1, tumpul) : new BoxGeometry(...ukuran);
  return warnai(taruh(mergeVertices(kotak.deleteAttribute('uv')), { di, putar }), cat);
}

/** A body turned about y through points of radius and height, from its foot upward. `lekuk` scales the radius. */
export function bubut(
  profil: readonly (readonly [jari: number, y: number])[],
  cat: Cat,
  {
    sisi = 14,
    ruas = profil.length - 1,
    lekuk,
  }: { sisi?: number; ruas?: number; lekuk?: (u: number, sudut: number) => number } = {},
): Bentuk {
  const [jari, tinggi] = [0, 1].map((k) => profil.map((titik) => titik[k]));
  return kisi(
    ruas,
    sisi,
    (u, v) => {
      const r = nilaiDi(jari, u) * (lekuk?.(u, 2 * PI * v) ?? 1);
      return [r * sin(2 * PI * v), nilaiDi(tinggi, u), r * cos(2 * PI * v)];
    },
    cat,
  );
}

/** A ring that lies flat. */
export const cincin = (jari: number, tebal: number, cat: Cat, sisi = 16, penampang = 6) =>
  kisi(
    penampang,
    sisi,
    (u, v) => {
      const r = jari + tebal * cos(2 * PI * u);
      return [r * sin(2 * PI * v), tebal * sin(2 * PI * u), r * cos(2 * PI * v)];
    },
    cat,
  );

/** Place, direction and the two axes across it, at each of `ruas` + 1 steps. The first axis starts nearest `samping`. */
function rangkaJalur(titik: readonly (V | Vector3)[], ruas: number, samping: V) {
  const kurva = jalur(titik);
  const x = vek(samping).add(new Vector3(0, 1e-4, 2e-4));
  return deret(ruas + 1, (_, t) => {
    const arah = kurva.getTangent(t);
    x.projectOnPlane(arah).normalize();
    return { p: kurva.getPoint(t), arah, x: x.clone(), y: arah.clone().cross(x) };
  });
}

export interface OpsiSapu {
  ruas?: number;
  sisi?: number;
  /** Thickness over width; the width lies along `samping`. */
  pipih?: number;
  samping?: V;
  /** Leaves the round ends off. */
  terbuka?: boolean;
}

/** A limb, a stem or a rail: a tube of changing radius through points. */
export function sapu(
  titik: readonly (V | Vector3)[],
  jari: number | readonly number[],
  cat: Cat,
  opsi: OpsiSapu = {},
): Bentuk {
  const { ruas = titik.length > 2 ? titik.length * 3 : 1, sisi = 8, pipih = 1, samping = [1, 0, 0], terbuka } = opsi;
  const gelang = rangkaJalur(titik, ruas, samping).map((rangka, i) => ({
    ...rangka,
    r: typeof jari === 'number' ? jari : nilaiDi(jari, i / ruas),
  }));
  const tutup = (ujung: (typeof gelang)[number], tanda: number) =>
    (terbuka ? [] : sisi > 6 ? [PI / 4, PI / 2] : [PI / 2]).map((a) => ({
      ...ujung,
      r: ujung.r * cos(a),
      p: ujung.p.clone().addScaledVector(ujung.arah, tanda * ujung.r * sin(a) * 0.85),
    }));
  const semua = [...tutup(gelang[0], -1).reverse(), ...gelang, ...tutup(gelang[ruas], 1)];
  return kisi(
    semua.length - 1,
    sisi,
    (u, v) => {
      const { p, x, y, r } = semua[Math.round(u * (semua.length - 1))];
      return p
        .clone()
        .addScaledVector(x, r * cos(2 * PI * v))
        .addScaledVector(y, r * pipih * sin(2 * PI * v));
    },
    cat,
  );
}

export interface OpsiDaun {
  ruas?: number;
  /** How far the edges hang under the rib, as a part of the width. */
  lipat?: number;
  /** How deep every other step is cut in, 0..1: leaflets, teeth. */
  gerigi?: number;
  samping?: V;
}

/** A leaf, a fin or a feather along its rib. Its material has to show both sides. */
export function daun(
  rusuk: readonly V[],
  lebar: readonly number[],
  cat: Cat,
  { ruas = 6, lipat = 0.25, gerigi = 0, samping = [1, 0, 0] }: OpsiDaun = {},
): Bentuk {
  const rangka = rangkaJalur(rusuk, ruas, samping);
  return kisi(
    ruas,
    2,
    (u, v) => {
      const i = Math.round(u * ruas);
      const { p, x, y, arah } = rangka[i];
      const l = nilaiDi(lebar, u) * (i % 2 ? 1 : 1 - gerigi) * (1 - 2 * v);
      return p
        .clone()
        .addScaledVector(x, l)
        .addScaledVector(y, -abs(l) * lipat)
        .addScaledVector(arah, abs(l) * gerigi * 0.5);
    },
    cat,
  );
}
