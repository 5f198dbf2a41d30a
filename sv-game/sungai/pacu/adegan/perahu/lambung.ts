/*
 * Builds the parts of a racing boat that stay still: hull, floor, rails, bow neck with head, stern
 * curl and pole. Profile functions of c give half width, depth, rim height and z along the length;
 * hull, floor and rails all read them, so changing one profile moves them together. Shapes and
 * materials that do not depend on a boat's colours come from `bersama`, and `buatLambung` makes
 * the rest on each call.
 */
import {
  BufferGeometry,
  CatmullRomCurve3,
  ConeGeometry,
  CylinderGeometry,
  DoubleSide,
  Float32BufferAttribute,
  Group,
  type Material,
  SphereGeometry,
  TorusGeometry,
  TubeGeometry,
  Vector2,
  Vector3,
} from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { berkasSlotAset } from '../../../aset/pustaka';
import { indeksKisi, muatPeta, NORMAL_RATA, pasangMesh, satukan, sekali, type Tiga } from '../../../bersama/dunia/alat';
import { SISI } from '../../../bersama/dunia/medan';
import { buatTeksturLambungPacu } from '../../../bersama/tekstur-lambung';
import { PANJANG_PERAHU_PACU, type WarnaPerahuPacu } from '../../tetapan';

const PI = Math.PI;
const UJUNG = PANJANG_PERAHU_PACU / 2;
const LANTAI = -0.16;

// `c` runs from 0 at the bow to 1 at the stern.
const gembung = (c: number) => Math.max(0, Math.sin(PI * c));
/**
 * The low powers keep the boat full nearly to its tips: at c = 0.1 the half width is still about
 * 0.50, against 0.85 amidships. A negative base would give NaN here, hence the floor of 0 in
 * `gembung`.
 */
const lebar = (c: number) => 0.85 * gembung(c) ** 0.45;
const dalam = (c: number) => 0.78 * gembung(c) ** 0.3;
/**
 * The rim is at 0 amidships, 1.45 at the bow and 1.1 at the stern, since the second term is 0 from
 * the middle aft.
 */
const bibir = (c: number) => 1.1 * Math.abs(2 * c - 1) ** 7 + 0.35 * Math.max(0, 1 - 2 * c) ** 3;
const zPada = (c: number) => (c - 0.5) * PANJANG_PERAHU_PACU;

/**
 * Samples `titik` at 121 cross-sections of kolom + 1 points; the loops and the counts given to
 * `indeksKisi` have to change together.
 */
function permukaan(kolom: number, titik: (c: number, v: number) => Tiga): BufferGeometry {
  const [letak, uv]: number[][] = [[], []];
  for (let s = 0; s <= 120; s++) {
    for (let k = 0; k <= kolom; k++) {
      letak.push(...titik(s / 120, k / kolom));
      uv.push(s / 120, k / kolom);
    }
  }
  const geometri = new BufferGeometry()
    .setIndex(indeksKisi(121, kolom + 1))
    .setAttribute('position', new Float32BufferAttribute(letak, 3))
    .setAttribute('uv', new Float32BufferAttribute(uv, 2));
  geometri.computeVertexNormals();
  return geometri;
}

/** The floor meets the hull all round: the keel lies under water, which would show through any gap. */
function titikLantai(c: number, v: number): Tiga {
  // The floor lies at y = -0.16 until the hull gets too shallow, then rises with it. Stopping at
  // 95% of the depth also keeps the root below real. Amidships the drop is 0.16 of 0.78, which
  // leaves a half width of about 0.83.
  const turun = Math.min(bibir(c) - LANTAI, 0.95 * dalam(c));
  const setengah = dalam(c) > 0 ? lebar(c) * Math.sqrt(1 - (turun / dalam(c)) ** 2) : 0;
  return [(1 - 2 * v) * 0.98 * setengah, bibir(c) - turun, zPada(c)];
}

const bersama = sekali(() => ({
  kulit: permukaan(18, (c, v) => [-Math.cos(PI * v) * lebar(c), bibir(c) - Math.sin(PI * v) * dalam(c), zPada(c)]),
  lantai: permukaan(1, titikLantai),
  normalMap: muatPeta(berkasSlotAset('pacu', 'lambung', 'normal'), NORMAL_RATA, [10, 1]),
  roughnessMap: muatPeta(berkasSlotAset('pacu', 'lambung', 'kasar'), '#fff', [10, 1]),
  emas: bahanStandar('#F2B632', { roughness: 0.3, metalness: 0.25 }),
  merah: bahanStandar('#C8242B', { roughness: 0.5 }),
  hitam: bahanStandar('#15100C', { roughness: 0.4 }),
  papan: bahanStandar('#B9803F', { roughness: 0.9 }),
  tiang: bahanStandar('#D8C08A'),
}));

const lengkung = (titik: Tiga[], dz = 0) => new CatmullRomCurve3(titik.map(([x, y, z]) => new Vector3(x, y, z + dz)));

/** The neck at the bow, with its rings and the bird's head. */
function pasangHaluan(g: Group, aksen: Material) {
  const { emas, merah, hitam } = bersama();
  const leher = lengkung(
    [
      [0, 0.9, 0.3],
      [0, 1.6, -0.4],
      [0, 2.5, -0.6],
      [0, 3.1, -0.2],
      [0, 3, 0.35],
    ],
    -UJUNG,
  );
  pasangMesh(g, new TubeGeometry(leher, 40, 0.1, 8), aksen);
  for (let i = 1; i < 6; i++) {
    const cincin = pasangMesh(g, new TorusGeometry(0.115, 0.03, 5, 12), emas, leher.getPoint(i / 6).toArray());
    // A torus has its axis along z, so each ring is turned from z to the direction of the neck at
    // its point.
    cincin.quaternion.setFromUnitVectors(new Vector3(0, 0, 1), leher.getTangent(i / 6));
  }
  const kepala = leher.getPoint(1);
  const di = (x: number, y: number, z: number): Tiga => [x, kepala.y + y, kepala.z + z];
  pasangMesh(g, new SphereGeometry(0.22, 14, 10).scale(0.85, 0.8, 1.1), emas, di(0, 0, 0));
  pasangMesh(g, new ConeGeometry(0.15, 0.55, 10), emas, di(0, -0.05, -0.38), [-PI / 2, 0, 0]);
  for (const s of SISI) pasangMesh(g, new SphereGeometry(0.05, 8, 6), hitam, di(0.13 * s, 0.07, -0.12));
  for (let i = 0; i < 5; i++) {
    pasangMesh(
      g,
      new ConeGeometry(0.07, 0.42 - 0.04 * i, 6),
      i % 2 ? emas : merah,
      di(0, 0.2 - 0.02 * i, 0.05 + 0.13 * i),
      [0.6 + 0.1 * i, 0, 0],
    );
  }
}

/** All of a boat that does not move. */
export function buatLambung({ dasar, motif, aksen }: WarnaPerahuPacu): Group {
  const { kulit, lantai, normalMap, roughnessMap, emas, papan, tiang } = bersama();
  const g = new Group();
  const aksenM = bahanStandar(aksen, { roughness: 0.4 });
  for (const s of SISI) {
    // The rails run from c = 2/120 to 118/120: at the very tips the half width falls to 0 and the
    // two tubes would run into each other.
    const titik = Array.from({ length: 117 }, (_, i) => (i + 2) / 120).map(
      (c): Tiga => [s * lebar(c), bibir(c) + 0.02, zPada(c)],
    );
    pasangMesh(g, new TubeGeometry(lengkung(titik), 160, 0.07, 6), aksenM);
  }
  pasangHaluan(g, aksenM);
  pasangMesh(
    g,
    new TubeGeometry(
      lengkung(
        [
          [0, 0.9, -0.4],
          [0, 1.6, 0.5],
          [0, 2.1, 0.6],
        ],
        UJUNG,
      ),
      16,
      0.1,
    ),
    emas,
  );
  pasangMesh(g, new CylinderGeometry(0.04, 0.04, 3.4, 6), tiang, [0, 2.2, 13.8]);
  // Comes before the hull and floor join the group, so it works on the trim alone.
  satukan(g);

  const map = buatTeksturLambungPacu(dasar, motif, aksen);
  const cat = bahanStandar('#fff', {
    map,
    normalMap,
    roughnessMap,
    normalScale: new Vector2(0.7, 0.7),
    roughness: 0.85,
    side: DoubleSide,
  });
  const badan = pasangMesh(g, kulit, cat);
  // The hull casts and receives shadows; the floor only receives them.
  badan.castShadow = badan.receiveShadow = pasangMesh(g, lantai, papan).receiveShadow = true;
  return g;
}
