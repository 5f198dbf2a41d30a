/*
 * Builds the plants, rocks and fence parts beside the road, each as one merged geometry with its
 * colours stored per vertex. The entries of GEOMETRI shape simple three.js solids, have cat paint
 * them from foot to top and join them with satukan. Pieces can only be merged if they carry the
 * same attributes and all have or all lack an index, so cat brings solids of different kinds to
 * one form first. Nothing is cached: each call builds a new geometry, which then belongs to the
 * caller.
 */
import {
  BoxGeometry,
  BufferAttribute,
  type BufferGeometry,
  CircleGeometry,
  Color,
  ConeGeometry,
  CylinderGeometry,
  DodecahedronGeometry,
  IcosahedronGeometry,
  SphereGeometry,
  TorusGeometry,
  Vector3,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';

type Letak = readonly [x: number, y: number, z: number];
/**
 * Radius first, then the centre: [1.55, 0, 3.9, 0] is a lump of radius 1.55 whose middle is 3.9
 * above the ground.
 */
type Gumpal = readonly [jari: number, ...letak: Letak];
/** Colours at the foot and at the top of a piece. */
type Nada = readonly [bawah: number, atas: number];

const dari = new Color();
const ke = new Color();
const arah = new Vector3();

/** Paints a piece from its foot to its top, which stands in for the light that a crown keeps from its own underside. */
function cat(geometri: BufferGeometry, [bawah, atas]: Nada): BufferGeometry {
  // In three.js the icosahedra and dodecahedra come without an index, the other solids used here
  // with one. toNonIndexed makes a new geometry, so the old one is released; a piece without an
  // index is painted in place. Either way, go on with the returned object only.
  const hasil = geometri.index ? geometri.toNonIndexed() : geometri;
  if (hasil !== geometri) geometri.dispose();
  hasil.deleteAttribute('uv');
  hasil.computeBoundingBox();
  const { min, max } = hasil.boundingBox!;
  const { position } = hasil.attributes;
  const warna = new Float32Array(3 * position.count);
  for (let i = 0; i < position.count; i++) {
    // Height within the piece's own bounds: in a piece from y = 1 to y = 3, a vertex at 2.5 gets
    // 0.75. A flat piece has no height, and || 1 keeps the division from giving NaN, so it takes
    // the foot colour.
    const t = (position.getY(i) - min.y) / (max.y - min.y || 1);
    dari
      .set(bawah)
      .lerp(ke.set(atas), t)
      .toArray(warna, 3 * i);
  }
  return hasil.setAttribute('color', new BufferAttribute(warna, 3));
}

/** One geometry of many pieces, so that one draw covers all of them. */
function satukan(...bagian: BufferGeometry[]): BufferGeometry {
  // The merge copies the vertices, so the parts are released at once and must not be used again.
  // It needs at least one part.
  const hasil = mergeGeometries(bagian);
  for (const satu of bagian) satu.dispose();
  return hasil;
}

/** Soft lumps that share one run of colour. */
const gumpalan = (nada: Nada, ...isi: readonly Gumpal[]) =>
  cat(
    satukan(...isi.map(([jari, x, y, z]) => new IcosahedronGeometry(jari, jari > 1.2 ? 2 : 1).translate(x, y, z))),
    nada,
  );

/** A cylinder that stands on the ground. */
const batang = (nada: Nada, atas: number, bawah: number, tinggi: number, sisi = 7) =>
  cat(new CylinderGeometry(atas, bawah, tinggi, sisi, 1, true).translate(0, tinggi / 2, 0), nada);
const kotak = (warna: number, [x, y, z]: Letak, [px, py, pz]: Letak) =>
  cat(new BoxGeometry(x, y, z).translate(px, py, pz), [warna, warna]);
/**
 * Here y is the height of the cone's middle, not of its foot: 2.9 tall at y = 2.9 reaches from
 * 1.45 to 4.35.
 */
const kerucut = (nada: Nada, jari: number, tinggi: number, y: number, sisi = 9) =>
  cat(new ConeGeometry(jari, tinggi, sisi).translate(0, y, 0), nada);

/** Bends a piece that lies along x: it rises, then its own weight pulls the end down. */
function tekuk(geometri: BufferGeometry, naik: number, turun: number): BufferGeometry {
  const { position } = geometri.attributes;
  for (let i = 0; i < position.count; i++) {
    const x = position.getX(i);
    // The lift is 0 at x = 0, so the root stays put. With 0.75 and 0.42, a leaf 3.1 long peaks
    // about 0.33 up near x = 0.9 and ends about 1.7 below its root. The piece must still lie along
    // x, so the bend comes before any turn about the trunk.
    position.setY(i, position.getY(i) + naik * x - turun * x * x);
  }
  // The bend moved the vertices but not their normals; without this, light would fall as on the
  // straight piece.
  geometri.computeVertexNormals();
  return geometri;
}

/** Turns what is thin towards the sky by this share: sunlight shines through it, whichever side one sees. */
function keLangit(geometri: BufferGeometry, bagian: number): BufferGeometry {
  const { normal } = geometri.attributes;
  for (let i = 0; i < normal.count; i++) {
    const sisa = 1 - bagian;
    // Blends the old normal with straight up. At a share of 0.6 a normal that points down becomes
    // -0.4 + 0.6 = 0.2 and so faces up; at 1 all of them are (0, 1, 0). Exactly 0.5 would cancel a
    // downward normal to zero length.
    arah.set(sisa * normal.getX(i), sisa * normal.getY(i) + bagian, sisa * normal.getZ(i)).normalize();
    normal.setXYZ(i, arah.x, arah.y, arah.z);
  }
  return geometri;
}

/** A wreath of long leaves about the top of a trunk. */
function daunPanjang(
  nada: Nada,
  banyak: number,
  panjang: number,
  lebar: number,
  naik: number,
  turun: number,
  letak: Letak,
) {
  // The sphere's poles are laid along x and its root is moved to x = 0, so rotateY swings the leaf
  // about the trunk. Even-numbered leaves rise with only 0.55 of naik, and i % 3 adds 0, 0.3 or
  // 0.6 radians, which breaks up the regular spacing.
  const helai = Array.from({ length: banyak }, (_, i) =>
    tekuk(
      new SphereGeometry(1, 5, 6)
        .rotateZ(-Math.PI / 2)
        .scale(panjang / 2, 0.09, lebar / 2)
        .translate(panjang / 2, 0, 0),
      naik * (i % 2 ? 1 : 0.55),
      turun,
    ).rotateY((2 * Math.PI * i) / banyak + 0.3 * (i % 3)),
  );
  // Painted after the merge, so a single run of colour spans the whole wreath, from the lowest
  // tips to the highest bend.
  return cat(keLangit(satukan(...helai), 0.6).translate(...letak), nada);
}

const KAYU: Nada = [0x7a5436, 0xa87a4e];

/** A trunk that leans over and straightens up again. */
function batangKelapa(tinggi: number, condong: number) {
  const geometri = new CylinderGeometry(0.15, 0.3, tinggi, 7, 5, true).translate(0, tinggi / 2, 0);
  const { position } = geometri.attributes;
  for (let i = 0; i < position.count; i++) {
    // The square of the sine goes from 0 to 1 and is level at both ends, so the trunk is upright
    // at foot and top; halfway up, a lean of 1.3 has reached 0.65. This needs the five height
    // segments: with one, the trunk would be a straight slant.
    position.setX(i, position.getX(i) + condong * Math.sin((position.getY(i) / tinggi) * (Math.PI / 2)) ** 2);
  }
  return cat(geometri, [0x8a6a48, 0xc0a070]);
}

/** Where the flowers of a bunch are, and how large. */
const TANGKAI = [
  [0, 0.55, 0, 0.17],
  [0.32, 0.4, 0.1, 0.14],
  [-0.3, 0.44, 0.05, 0.15],
] as const;

/** What grows, lies and stands beside the road; sizes in metres, standing on the origin, in its own colours. */
export const GEOMETRI = {
  rindang: () =>
    satukan(
      batang(KAYU, 0.2, 0.42, 2.8),
      gumpalan(
        [0x4cae4a, 0x94e268],
        [1.55, 0, 3.9, 0],
        [1.15, 1.35, 3.5, 0.35],
        [1.1, -1.4, 3.6, 0.2],
        [1, 0.75, 4.9, 0.35],
        [0.95, -0.75, 4.95, 0.1],
        [0.85, 0.1, 3.5, 1.15],
        [0.75, 0, 5.65, 0],
      ),
    ),
  jangkung: () =>
    satukan(
      batang(KAYU, 0.14, 0.3, 2.4),
      gumpalan(
        [0x44a85a, 0x8ade72],
        [1.1, 0, 2.9, 0],
        [0.95, 0.15, 4.1, 0.1],
        [0.78, -0.1, 5.2, 0],
        [0.55, 0.05, 6.15, 0],
        [0.6, 0.7, 3.3, 0.4],
        [0.55, -0.7, 3.6, 0.3],
      ),
    ),
  /** A flame tree: a wide umbrella in bloom. */
  flamboyan: () =>
    satukan(
      batang(KAYU, 0.18, 0.4, 3),
      gumpalan([0x3f8f3a, 0x5fae44], [1.1, 0, 3.2, 0], [0.8, 1.3, 3.2, 0], [0.8, -1.3, 3.2, 0]),
      gumpalan(
        [0xd83a2a, 0xff8a3c],
        [1, 0, 3.9, 0.2],
        [0.85, 1.25, 3.7, 0.3],
        [0.85, -1.25, 3.75, 0.2],
        [0.6, 2.15, 3.4, 0],
        [0.6, -2.15, 3.45, 0],
        [0.6, 0.6, 3.5, 1],
      ),
    ),
  // Leaves and nuts are placed about x = 1.3, the lean of the trunk, near its top at 6.2. Whoever
  // changes either number must move them too.
  kelapa: () =>
    satukan(
      batangKelapa(6.2, 1.3),
      daunPanjang([0x4cae4a, 0xa6e868], 9, 3.1, 0.75, 0.75, 0.42, [1.3, 6.15, 0]),
      gumpalan([0x7a5a2a, 0xc89a4a], [0.24, 1.1, 5.85, 0.25], [0.24, 1.5, 5.8, 0.2], [0.22, 1.3, 5.7, 0.35]),
    ),
  pisang: () =>
    satukan(
      batang([0x7a9a4a, 0xb8cf6a], 0.15, 0.24, 1.6),
      daunPanjang([0x54b84a, 0xb4ee6e], 7, 2.2, 0.85, 1.55, 0.72, [0, 1.5, 0]),
    ),
  semak: () =>
    gumpalan(
      [0x58b84a, 0x9ae86a],
      [0.8, 0, 0.45, 0],
      [0.6, 0.75, 0.35, 0.2],
      [0.55, -0.7, 0.35, 0.1],
      [0.5, 0.2, 0.85, 0.1],
    ),
  /** A bunch of flowers; their petals are white, to take the colour of the bunch. */
  bunga: () =>
    satukan(
      ...TANGKAI.flatMap(([x, y, z, jari]) => [
        cat(new SphereGeometry(jari, 7, 4).scale(1, 0.7, 1).translate(x, y, z), [0xdddddd, 0xffffff]),
        cat(new SphereGeometry(0.4 * jari, 5, 3).translate(x, y + 0.02, z + 0.75 * jari), [0xffc21a, 0xffe45a]),
      ]),
    ),
  // Each stem runs from the ground to the y of its flower, since both entries read TANGKAI; they
  // line up only when drawn with the same transform.
  tangkai: () =>
    satukan(
      ...TANGKAI.map(([x, y, z]) =>
        cat(new CylinderGeometry(0.025, 0.03, y, 3, 1, true).translate(x, y / 2, z), [0x2f7a30, 0x4f9a3a]),
      ),
    ),
  rumput: () =>
    keLangit(
      satukan(
        ...[-0.55, -0.25, 0.05, 0.3, 0.6].map((miring, i) =>
          cat(
            new ConeGeometry(0.09, 0.62 + 0.18 * (i % 3), 3, 1, true)
              .translate(0, 0.3 + 0.09 * (i % 3), 0)
              .rotateZ(-miring)
              .translate(0.35 * miring, 0, 0.05 * (i % 2)),
            [0x62b04e, 0xb4ee78],
          ),
        ),
      ),
      1,
    ),
  batu: () =>
    satukan(
      cat(new DodecahedronGeometry(0.8, 1).scale(1.2, 0.75, 1).translate(0, 0.3, 0), [0x6f7484, 0xc9ced8]),
      cat(new DodecahedronGeometry(0.42, 1).scale(1.1, 0.8, 1).translate(0.95, 0.15, 0.25), [0x6f7484, 0xb8bec9]),
    ),
  // Each tier is a green cone with a snow cone over it. The snow's tip lies at y + 0.54 of the
  // height, above the green tip at y + 0.5, and its rim has 0.68 of the radius where the green has
  // 0.58, so the green never pokes through.
  pinus: () =>
    satukan(
      batang(KAYU, 0.2, 0.34, 2),
      ...[
        [1.95, 2.9, 2.9],
        [1.55, 2.5, 4.5],
        [1.1, 2.2, 6],
      ].flatMap(([jari, tinggi, y]) => [
        kerucut([0x1f5f56, 0x3f9a7a], jari, tinggi, y),
        kerucut([0xcfe2f4, 0xffffff], 0.68 * jari, 0.62 * tinggi, y + 0.23 * tinggi),
      ]),
    ),
  semakSalju: () => gumpalan([0xb4cbe4, 0xffffff], [0.8, 0, 0.3, 0], [0.6, 0.8, 0.2, 0.1], [0.5, -0.7, 0.2, 0.1]),
  batuSalju: () =>
    satukan(
      cat(new DodecahedronGeometry(0.8, 1).scale(1.2, 0.7, 1).translate(0, 0.25, 0), [0x6a7c96, 0xa9bbd2]),
      cat(new SphereGeometry(0.72, 8, 5).scale(1.2, 0.45, 1).translate(0, 0.62, 0), [0xd6e6f6, 0xffffff]),
    ),
  kaktus: () =>
    satukan(
      gumpalan([0x3f8a3c, 0x8fcf52], [0.46, 0, 3.6, 0]),
      batang([0x2f7a38, 0x7cc24a], 0.46, 0.48, 3.6, 9),
      cat(new CylinderGeometry(0.26, 0.26, 0.9, 7).rotateZ(Math.PI / 2).translate(0.75, 1.7, 0), [0x3f8a3c, 0x5fa844]),
      cat(new CylinderGeometry(0.22, 0.26, 1.4, 7).translate(1.15, 2.35, 0), [0x3f8a3c, 0x8fcf52]),
      cat(new CylinderGeometry(0.24, 0.24, 0.8, 7).rotateZ(Math.PI / 2).translate(-0.7, 1.2, 0), [0x3f8a3c, 0x5fa844]),
      cat(new CylinderGeometry(0.2, 0.24, 1.1, 7).translate(-1.05, 1.7, 0), [0x3f8a3c, 0x8fcf52]),
      cat(new SphereGeometry(0.2, 6, 4).translate(0, 4.12, 0), [0xff5a8a, 0xff9ac0]),
    ),
  semakGurun: () => gumpalan([0xb89a5c, 0xf0dca4], [0.7, 0, 0.35, 0], [0.5, 0.65, 0.25, 0.1], [0.45, -0.6, 0.25, 0]),
  batuGurun: () => cat(new DodecahedronGeometry(0.9, 1).scale(1.2, 0.7, 1).translate(0, 0.25, 0), [0x9a6236, 0xe6b070]),
  rumputKering: () =>
    keLangit(
      satukan(
        ...[-0.45, 0, 0.45].map((miring) =>
          cat(new ConeGeometry(0.08, 0.75, 3, 1, true).translate(0, 0.37, 0).rotateZ(-miring), [0xc8a85c, 0xf8e8ac]),
        ),
      ),
      1,
    ),
  bongkah: () => cat(new DodecahedronGeometry(1.4, 1).scale(1.1, 0.8, 1).translate(0, 0.3, 0), [0x4a5068, 0xb4bace]),
  batuBulan: () => cat(new DodecahedronGeometry(0.8, 1).scale(1.2, 0.7, 1).translate(0, 0.15, 0), [0x565c72, 0xc0c6d8]),
  /** A ring that lies on the ground, dark inside; its scale means length, height and width. */
  kawah: () =>
    satukan(
      cat(new TorusGeometry(1.4, 0.22, 6, 18).rotateX(-Math.PI / 2).scale(1, 3, 1), [0x8a90a4, 0xc4cada]),
      cat(new CircleGeometry(1.4, 18).rotateX(-Math.PI / 2).translate(0, 0.35, 0), [0x3a4058, 0x3a4058]),
    ),
  tiangPagar: () => kotak(0xffffff, [0.18, 1.25, 0.18], [0, 0.62, 0]),
  // One metre long and centred on the origin, unlike the pieces that stand on it: an x scale
  // equals its length in metres, and the caller has to lift it.
  bilahPagar: () => kotak(0xffffff, [1, 0.1, 0.08], [0, 0, 0]),
} as const;
