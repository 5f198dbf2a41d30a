// The kitchen's porch and yard: what the viewers see up close whenever the zombie stands at the door.
import {
  AdditiveBlending,
  BoxGeometry,
  type BufferGeometry,
  Color,
  ConeGeometry,
  CylinderGeometry,
  DoubleSide,
  Float32BufferAttribute,
  MathUtils,
  type Object3D,
  PlaneGeometry,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { bahanStandar, buatAcak, buatTeksturCahaya } from '../../runtime/tiga-d/kit';
import { campur } from '../../shared/kurva';
import { bahanDasar, bahanWarnaVerteks, DUA_SISI, deret, gabungKeping, kepingWarna, pasangMesh } from '../kit';
import { geometriRumpunPadi } from './bentuk';
import { diulang, teksturPapan, teksturRumput } from './tekstur';
import { TANGGA_DAPUR } from './tetapan';

const { PI, sin, cos, hypot, abs } = Math;
/**
 * Takes the value first and the limits after it, unlike the GLSL function of that name.
 */
const { smoothstep } = MathUtils;
/**
 * Porch, windows and eave are measured from this height, but the steps have fixed heights of their
 * own, so a change here has to be matched there.
 */
const LANTAI = TANGGA_DAPUR.tinggi;
/** The eave's edge, above the steps. */
const TEPI_ATAP = { y: LANTAI + 2.43, z: 1.88 } as const;

/**
 * Sizes are width, height and depth, and the place is the box's centre; there is no turn about the
 * upright axis.
 */
const balok = (l: number, t: number, d: number, warna: string, x: number, y: number, z: number, rx = 0, rz = 0) =>
  kepingWarna(new BoxGeometry(l, t, d), warna, x, y, z, rx, 0, rz);
const silinder = (atas: number, bawah: number, t: number, warna: string, x: number, y: number, z: number) =>
  kepingWarna(new CylinderGeometry(atas, bawah, t, 12), warna, x, y, z);
const bola = (jari: number, warna: string, x: number, y: number, z: number, pipih = 1) =>
  kepingWarna(new SphereGeometry(jari, 9, 7), warna, x, y, z, 0, 0, 0, 1, pipih, 1);

/** Three steps as wide as the way that the zombie may take, with worn light treads. */
function anakTangga() {
  // Goes from the top step down, away from the door. For 0.6 the body is 0.55 high and the tread
  // spans 0.54 to 0.6, so the two overlap by 1 cm and the surface lies exactly at the named
  // height.
  return [0.6, 0.4, 0.2].flatMap((tinggi, i) => {
    const z = 1.3 + 0.4 * i;
    return [
      balok(3.2, tinggi - 0.05, 0.36, ['#7c4a26', '#74441f', '#6a3d1b'][i], 0, (tinggi - 0.05) / 2, z),
      balok(3.3, 0.06, 0.44, ['#c48d54', '#b98049', '#ad7440'][i], 0, tinggi - 0.03, z + 0.03),
    ];
  });
}

/**
 * The rails run from 1.65 to 3.55 on either side, which leaves the middle open for the steps.
 */
function pagarTeras() {
  return DUA_SISI.flatMap((sisi) => [
    balok(1.9, 0.08, 0.1, '#d9a25c', 2.6 * sisi, LANTAI + 0.62, 1.08),
    balok(1.9, 0.06, 0.08, '#a86f38', 2.6 * sisi, LANTAI + 0.12, 1.08),
    ...deret(7, (i) =>
      balok(0.09, 0.5, 0.05, i % 2 ? '#f0d6a0' : '#e0793a', (1.75 + 0.28 * i) * sisi, LANTAI + 0.37, 1.08),
    ),
    ...[1.62, 3.52].map((x) => silinder(0.07, 0.08, 0.86, '#8a5528', x * sisi, LANTAI + 0.4, 1.08)),
  ]);
}

/** Firewood under the floor, ends to the road. */
function kayuBakar() {
  // The pile has its own generator, so a change in how often it draws does not alter the flowers
  // or the grass.
  const acak = buatAcak(31);
  return DUA_SISI.flatMap((sisi) =>
    deret(3, (baris) =>
      deret(9 - baris, (i) => {
        // Rows of 9, 8 and 7 logs a side. Each starts 0.1 further out, half the spacing, so that
        // its logs lie in the hollows of the row below.
        const [x, y] = [(1.78 + 0.1 * baris + 0.2 * i) * sisi, 0.09 + 0.165 * baris];
        const jari = 0.085 + 0.012 * acak();
        // The pale cut face reaches 1.5 cm beyond the log's end at 1.1, so the two surfaces do not
        // coincide.
        return [
          kepingWarna(new CylinderGeometry(jari, jari, 0.3, 8), '#6b4423', x, y, 0.95, PI / 2),
          kepingWarna(
            new CylinderGeometry(0.8 * jari, 0.8 * jari, 0.02, 8),
            i % 3 ? '#d8aa6c' : '#c4935a',
            x,
            y,
            1.105,
            PI / 2,
          ),
        ];
      }),
    ),
  );
}

/** The board along the eave, with its row of teeth, and what hangs from it to dry. */
function hiasanAtap() {
  // All of this hangs from the eave's edge. The 34 teeth at 0.25 m fill the 8.5 m board exactly.
  // The lantern caps at 0.28 and 0.62 below the edge enclose the paper globe, which is made in
  // kertasLentera, so both have to be moved together.
  const { y, z } = TEPI_ATAP;
  return [
    balok(8.5, 0.16, 0.06, '#f3dcae', 0, y + 0.02, z + 0.05),
    ...deret(34, (i) =>
      kepingWarna(
        new ConeGeometry(0.125, 0.17, 4),
        i % 2 ? '#e8743a' : '#2fa39a',
        -4.125 + 0.25 * i,
        y - 0.13,
        z + 0.05,
        PI,
        PI / 4,
        0,
        1,
        1,
        0.25,
      ),
    ),
    // Chillies, garlic and corn.
    ...DUA_SISI.flatMap((sisi) => [
      ...deret(8, (i) =>
        kepingWarna(
          new ConeGeometry(0.035, 0.17, 5),
          i % 3 ? '#dd2f22' : '#f2542d',
          1.9 * sisi + 0.06 * sin(2.4 * i),
          y - 0.3 - 0.055 * i,
          z - 0.03 + 0.05 * cos(2.4 * i),
          PI,
          0,
          0.5 * sin(2.4 * i),
        ),
      ),
      ...deret(5, (i) => bola(0.062, '#f6ead2', 2.22 * sisi + 0.05 * sin(3 * i), y - 0.32 - 0.09 * i, z - 0.03)),
      ...deret(4, (i) =>
        kepingWarna(
          new CylinderGeometry(0.025, 0.045, 0.24, 7),
          '#ffc62e',
          2.56 * sisi + 0.07 * (i - 1.5),
          y - 0.38,
          z - 0.03,
          0,
          0,
          0.16 * (i - 1.5),
        ),
      ),
      balok(0.02, 0.2, 0.02, '#5a3a22', 1.18 * sisi, y - 0.16, z - 0.05),
      silinder(0.07, 0.13, 0.07, '#8c2f1a', 1.18 * sisi, y - 0.28, z - 0.05),
      silinder(0.1, 0.06, 0.05, '#8c2f1a', 1.18 * sisi, y - 0.62, z - 0.05),
    ]),
  ];
}

/** The lanterns' lit paper; it is drawn with the windows. */
export const kertasLentera = (): BufferGeometry[] =>
  DUA_SISI.map((sisi) =>
    new SphereGeometry(0.17, 12, 8).translate(1.18 * sisi, TEPI_ATAP.y - 0.45, TEPI_ATAP.z - 0.05),
  );

/**
 * Multiplying by sisi mirrors the whole window. The shutters are centred at 1.53 and 2.97, which
 * leaves 1.7 to 2.8 free between them for the pane.
 */
function jendela() {
  return DUA_SISI.flatMap((sisi) => [
    // Shutters, the sill with its flower box, and a cross of bars.
    ...DUA_SISI.flatMap((tepi) => [
      balok(0.34, 0.98, 0.06, '#2f9c93', (2.25 + 0.72 * tepi) * sisi, LANTAI + 1.45, 0.1),
      ...deret(5, (i) =>
        balok(0.26, 0.05, 0.03, '#63c7bb', (2.25 + 0.72 * tepi) * sisi, LANTAI + 1.1 + 0.175 * i, 0.14),
      ),
    ]),
    balok(1.2, 0.16, 0.24, '#c0623a', 2.25 * sisi, LANTAI + 0.9, 0.2),
    ...deret(6, (i) => bola(0.1, '#4fa53a', (1.78 + 0.19 * i) * sisi, LANTAI + 1.02, 0.22)),
    ...deret(6, (i) =>
      bola(
        0.055,
        ['#ff6f9c', '#ffd23f', '#ffffff'][i % 3],
        (1.8 + 0.18 * i) * sisi,
        LANTAI + 1.11 + 0.03 * (i % 2),
        0.28,
      ),
    ),
    balok(0.94, 0.05, 0.04, '#6e4122', 2.25 * sisi, LANTAI + 1.45, 0.11),
  ]);
}

/**
 * Every measure of the pot and its plant grows with besar, heights included, so any size still
 * stands on the ground.
 */
function pot(x: number, z: number, besar: number, bunga: string) {
  // The seed comes from the place, so each pot has its own scatter of flowers: x -2 and z 2.3 give
  // 930. Moving a pot therefore rearranges its blossoms, and the added 900 keeps the seed positive
  // for places in this yard.
  const acak = buatAcak(Math.round(100 * (x + z)) + 900);
  return [
    silinder(0.21 * besar, 0.14 * besar, 0.3 * besar, '#c8653a', x, 0.15 * besar, z),
    silinder(0.24 * besar, 0.23 * besar, 0.07 * besar, '#e0824f', x, 0.31 * besar, z),
    ...deret(5, (i) => {
      // 1.26 is about a fifth of a full turn, so the five leaf balls form a ring.
      const [dx, dz] = [0.13 * besar * cos(1.26 * i), 0.13 * besar * sin(1.26 * i)];
      return bola(
        0.17 * besar,
        ['#3f8f34', '#57ad41', '#4a9e3a'][i % 3],
        x + dx,
        (0.46 + 0.09 * (i % 2)) * besar,
        z + dz,
      );
    }),
    bola(0.19 * besar, '#66bd4a', x, 0.64 * besar, z),
    ...deret(9, (i) => {
      // 2.4 radians is close to the golden angle, so the blossoms spread round without lining up
      // in rows.
      const sudut = 2.4 * i;
      const jauh = (0.13 + 0.13 * acak()) * besar;
      // Blossoms further out sit lower, to follow the round bush: at size 1 the height falls from
      // about 0.72 at 0.13 from the middle to 0.61 at 0.26.
      return bola(
        0.05 * besar,
        bunga,
        x + jauh * cos(sudut),
        (0.82 - 0.9 * (jauh / besar)) * besar + 0.02,
        z + jauh * sin(sudut) + 0.03,
      );
    }),
  ];
}

/** The water jar with its dipper. */
const gentong = (x: number, z: number) => [
  bola(0.36, '#a5573a', x, 0.36, z, 1.05),
  silinder(0.23, 0.27, 0.12, '#b96a48', x, 0.74, z),
  kepingWarna(new TorusGeometry(0.235, 0.035, 6, 16), '#d08460', x, 0.8, z, PI / 2),
  silinder(0.19, 0.19, 0.01, '#6fc4d8', x, 0.79, z),
  silinder(0.1, 0.08, 0.12, '#e6c98a', x + 0.1, 0.88, z + 0.06),
  balok(0.03, 0.5, 0.03, '#8a5a30', x + 0.24, 1.02, z + 0.06, 0, -0.7),
];

/** Slippers that the guests have left on the steps. */
const alasKaki = () =>
  [
    [-1.25, 0.6, 1.3, '#2f5fd0'],
    [-0.98, 0.4, 1.74, '#ff5f7a'],
    [1.2, 0.4, 1.72, '#ffc62e'],
  ].flatMap(([x, y, z, warna]) =>
    DUA_SISI.map((sisi) =>
      balok(0.09, 0.035, 0.2, String(warna), Number(x) + 0.06 * sisi, Number(y) + 0.02, Number(z)),
    ),
  );

/** A tuft of grass, dark at its foot. */
function rumpun(warna: string, x: number, z: number, besar: number, putar: number) {
  const asal = geometriRumpunPadi();
  // The clone gets the colour and the place, while asal keeps the shades that the loop still has
  // to read.
  const keping = kepingWarna(asal.clone(), warna, x, 0, z, 0, putar, 0, besar);
  const { color } = keping.attributes;
  const kaki = asal.attributes.color;
  // Multiplies the flat colour by the tuft's own shade, vertex by vertex; a green of 0.5 with a
  // shade of 0.4 becomes 0.2. Both geometries must therefore keep the same vertices in the same
  // order.
  for (let i = 0; i < color.count; i++)
    color.setXYZ(i, color.getX(i) * kaki.getX(i), color.getY(i) * kaki.getY(i), color.getZ(i) * kaki.getZ(i));
  return keping;
}

/** How much of the ground is trodden earth: a round place before the steps. */
const tanahPadat = (x: number, z: number) => {
  // Shifts the edge by at most 0.16, so that the place does not look like a drawn ellipse.
  const ombak = 0.09 * sin(2.1 * x + 0.7 * z) + 0.07 * sin(3.7 * z - 1.3 * x);
  // 1 within the ellipse and 0 outside it, with a soft border between 0.82 and 1.02 of its radius.
  // The value may be taken for any point, so the ground's colours and the planting agree on where
  // the earth is.
  return 1 - smoothstep(hypot(x / 4.3, (z - 3.2) / 4.6) + ombak, 0.82, 1.02);
};

function tanaman() {
  const acak = buatAcak(53);
  const semua: BufferGeometry[] = [];
  // Draws places until 190 tufts have found one. The excluded areas must leave room in the field,
  // or the loop would not end.
  while (semua.length < 190) {
    const [x, z] = [13 * (2 * acak() - 1), -3 + 16 * acak()];
    const diRumah = abs(x) < 3.8 && z < 1.2;
    const diJalan = abs(x) < 3.3 && z > 3;
    // Keeps house, road and bare earth free; the limit of 0.35 still lets some tufts grow into the
    // soft border. A rejected place uses up two random numbers and a tuft four, so changing a
    // condition here moves all later tufts.
    if (diRumah || diJalan || tanahPadat(x, z) > 0.35) continue;
    semua.push(rumpun(['#7cc23f', '#95d34e', '#5aa834'][semua.length % 3], x, z, 0.32 + 0.3 * acak(), 6 * acak()));
  }
  return semua;
}

/** Grass and trodden earth. Its edges, and its part of the road, fade into what lies below. */
function halaman() {
  // Vertices lie 0.5 m apart, so finer detail in the colours below would be lost. The plane runs
  // from z -9.5 to 13.5, and its height of 6 mm lifts it off the ground beneath.
  const bidang = new PlaneGeometry(30, 23, 60, 46).rotateX(-PI / 2).translate(0, 0.006, 2);
  const { position } = bidang.attributes;
  // cat is a scratch colour that is overwritten for every vertex, so its white never shows.
  const [rumput, muda, tanah, cat] = ['#74b83c', '#9bd452', '#d3a470', '#ffffff'].map((warna) => new Color(warna));
  const warna: number[] = [];
  for (let i = 0; i < position.count; i++) {
    const [x, z] = [position.getX(i), position.getZ(i)];
    const bercak = 0.5 + 0.5 * sin(0.9 * x + 1.7 * sin(0.6 * z)) * cos(0.8 * z - 0.5 * x);
    cat.lerpColors(rumput, muda, bercak).lerp(tanah, tanahPadat(x, z));
    // Rises to 1 along the road between z 2.6 and 6: at x = 0 and z = 4.3 it is 0.5, so the yard
    // is half transparent there, and from 6 onwards the road shows fully.
    const diJalan = smoothstep(z, 2.6, 6) * (1 - smoothstep(abs(x), 2.7, 3.3));
    // Reaches 0 at the sides at 15 and in front at 13.4, just inside the plane's edge, so no
    // border can be seen.
    const tepi = (1 - smoothstep(abs(x), 12, 15)) * (1 - smoothstep(z, 11, 13.4));
    warna.push(cat.r, cat.g, cat.b, tepi * (1 - diJalan));
  }
  // Four numbers a vertex instead of three: three.js then takes the last one as opacity, which
  // also needs the material to be transparent.
  return bidang.setAttribute('color', new Float32BufferAttribute(warna, 4));
}

/** Pools of warm light: on the steps, and round the door and the windows. */
function genanganCahaya() {
  // An upright pool of light, kept 3.5 cm in front of z = 0. The ones at 2.25 share their middle
  // with the windows in jendela and have to move with them.
  const tegak = (lebar: number, tinggi: number, x: number, y: number) =>
    new PlaneGeometry(lebar, tinggi).translate(x, y, 0.035);
  return gabungKeping([
    new PlaneGeometry(4.6, 5.4).rotateX(-PI / 2).translate(0, 0.03, 3.6),
    new PlaneGeometry(3.4, 2.2).rotateX(-PI / 2).translate(0, LANTAI + 0.025, 0.5),
    tegak(3.2, 3.4, 0, LANTAI + 1.25),
    ...DUA_SISI.map((sisi) => tegak(2.4, 2.2, 2.25 * sisi, LANTAI + 1.45)),
  ]);
}

/** Everything round the house that does not move. Gives the function that sets how far the light reaches, 0 to 1. */
export function buatPekarangan(rumah: Object3D): (terang: number) => void {
  // Merged into one geometry, with the colours in the vertices, so that all these pieces cost a
  // single mesh.
  const benda = gabungKeping(
    [
      ...[anakTangga(), pagarTeras(), kayuBakar(), hiasanAtap(), jendela(), alasKaki()],
      ...[pot(-2, 2.3, 1.15, '#ff5f8a'), pot(2.05, 2.2, 1, '#ffd23f'), pot(-3.3, 2.6, 1.3, '#ffffff')],
      gentong(3.15, 2.3),
    ].flat(),
  );
  const padat = pasangMesh(rumah, benda, bahanWarnaVerteks({ roughness: 0.8 }));
  padat.castShadow = padat.receiveShadow = true;

  // The blades are flat and would vanish from behind if only one side were drawn.
  const helai = bahanStandar('#ffffff', { vertexColors: true, side: DoubleSide, roughness: 0.9 });
  pasangMesh(rumah, gabungKeping(tanaman()), helai).receiveShadow = true;

  const tanah = bahanStandar('#ffffff', {
    map: diulang(teksturRumput(), 11, 8.5),
    vertexColors: true,
    transparent: true,
    depthWrite: false,
    roughness: 0.95,
    // From afar a few millimetres are not enough to lie on top.
    polygonOffset: true,
    polygonOffsetFactor: -2,
    polygonOffsetUnits: -20,
  });
  const alas = pasangMesh(rumah, halaman(), tanah);
  alas.receiveShadow = true;
  // Ground and light are both transparent, so their order counts: the ground goes first at -2 and
  // the light is added on top at -1. The other way round, the ground would be blended over the
  // light and dull it.
  alas.renderOrder = -2;

  const papan = bahanDasar('#ffffff', { map: teksturPapan('DAPUR', 2.1, '#f7c65a') });
  pasangMesh(rumah, new PlaneGeometry(1.9, 0.71).rotateX(-0.12), papan, 0, LANTAI + 3.1, 1.72);

  // Additive blending only brightens what lies beneath, so overlapping pools add up without hard
  // edges. The opacity given here holds until the returned function is first called.
  const cahaya = bahanDasar('#ffab4a', {
    map: buatTeksturCahaya(128, 0.05),
    transparent: true,
    blending: AdditiveBlending,
    depthWrite: false,
    opacity: 0.3,
  });
  pasangMesh(rumah, genanganCahaya(), cahaya).renderOrder = -1;
  return (terang) => {
    // Changes the one material that all pools share, so steps, door and windows brighten together.
    // Even at 0 a faint glow of 0.22 remains.
    cahaya.opacity = campur(0.22, 0.55, terang);
  };
}
