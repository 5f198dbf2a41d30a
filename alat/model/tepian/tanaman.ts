// What grows on the river's banks. Hundreds of each are planted, so each is one small mesh.
import { buatAcak } from '../../../sv-game/shared/acak';
import {
  abs,
  berona,
  bulat,
  type Cat,
  campur,
  cos,
  daun,
  deret,
  PI,
  sapu,
  sin,
  taruh,
  type V,
  vek,
  warnai,
} from '../bahan/bentuk';
import { jala } from '../bahan/jala';

/** The golden angle: no leaf stands over another. */
export const PILIN = 2.39996;

/**
 * Colours a leaf from base to tip along u, with the tip colour reached at about u = 0.91. The rib
 * colour goes only to points exactly in the middle, v = 0.5, so the leaf needs a column of points
 * there to show one.
 */
const hijauDaun =
  (pangkal: string, ujung: string, rusuk = ujung): Cat =>
  (_p, _n, u, v) =>
    campur(campur(pangkal, ujung, u * 1.1), rusuk, v === 0.5 ? 0.55 : 0);

/** The rib of a leaf that leaves at an angle over the horizon and bends down by another. */
function lengkung(panjang: number, naik: number, tunduk: number): V[] {
  let [y, z] = [0, 0];
  // Relies on the steps running in order, since each one moves the shared y and z on. The point is
  // taken before the move, so the first is the origin, and five points span four steps of a
  // quarter of the length. With 1.3 up and 1.5 down, the direction is 1.3 at the start and 0.55
  // halfway.
  return deret(5, (_, t) => {
    const titik: V = [0, y, z];
    y += (sin(naik - tunduk * t) * panjang) / 4;
    z += (cos(naik - tunduk * t) * panjang) / 4;
    return titik;
  });
}

/** A bulging tuft of foliage, dark underneath and sunlit on top. */
export function rimbun(di: V, jari: V, [gelap, terang]: readonly [string, string], sisi = 9) {
  // A unit ball at the origin: the bulges are made before scaling, so they grow with the tuft.
  const gumpal = bulat([0, 0, 0], 1, '#fff', { sisi });
  const { position } = gumpal.attributes;
  for (let i = 0; i < position.count; i++) {
    const [x, y, z] = [position.getX(i), position.getY(i), position.getZ(i)];
    // The factor stays between 0.84 and 1.16. It depends only on the place of the vertex and of
    // the tuft: vertices at the same place move together and open no seam, tufts in different
    // places differ, and each run gives the same shape.
    const k = 1 + 0.1 * sin(5 * x + di[0] * 3) * cos(5 * z + di[2] * 2) + 0.06 * sin(7 * y + 3 * x);
    // The lower half is flattened to 0.7 of its depth.
    position.setXYZ(i, x * k, y * k * (y < 0 ? 0.7 : 1), z * k);
  }
  return warnai(taruh(gumpal, { di, skala: jari, putar: [0, di[0] + di[1], 0] }), berona(gelap, terang));
}

export function kelapa() {
  // Both the trunk's end and the root of every frond. The nuts below repeat its x and z as plain
  // numbers, so they have to be moved along with it.
  const puncak: V = [1.5, 9.6, 0.2];
  const batang = sapu(
    [[0, 0, 0], [0.75, 3, 0.1], [1.35, 6.4, 0.2], puncak],
    [0.46, 0.27, 0.23, 0.2, 0.19],
    (_p, _n, u) => (Math.round(u * 12) % 2 ? '#b98f5e' : '#86603c'),
    { ruas: 12, sisi: 6, terbuka: true },
  );
  // Later fronds start flatter, from nearly upright at 1.3 down to level at 0, and the ones past t
  // = 0.9 get yellowed tips.
  const pelepah = deret(13, (i, t) =>
    taruh(
      daun(
        lengkung(3.7 + 1.2 * sin(PI * t), 1.3 - 1.3 * t, 1.5 - 0.3 * t),
        [0.08, 0.75, 0.85, 0.62, 0.1],
        hijauDaun('#1f7a34', t > 0.9 ? '#d2c04a' : '#6cc43c', '#b8e05a'),
        { ruas: 14, gerigi: 0.62, lipat: 0.5 },
      ),
      { di: puncak, putar: [0, i * PILIN, 0] },
    ),
  );
  const buah = deret(4, (i) =>
    bulat([1.5 + 0.38 * cos(i * 1.6), 9.15, 0.2 + 0.38 * sin(i * 1.6)], 0.3, berona('#8a6a1c', '#d6c23e'), { sisi: 6 }),
  );
  return jala('kelapa', [batang, pelepah, buah], { duaSisi: true });
}

export function pisang() {
  const batang = sapu(
    [
      [0, 0, 0],
      [0.05, 1.1, 0],
      [0, 2.2, 0],
    ],
    [0.22, 0.15, 0.1],
    (p) => campur('#7a6a34', '#a8cf58', p.y / 1.4),
    { ruas: 3, sisi: 6, terbuka: true },
  );
  // From upright young leaves to hanging old ones: the first ends at an angle of about 0.65 above
  // the horizon, the last at 1.2 below it.
  const dedaunan = deret(8, (i, t) =>
    taruh(
      daun(
        lengkung(2.3 + 0.3 * t, 1.45 - 0.75 * t, 0.8 + 1.1 * t),
        [0.03, 0.2, 0.45, 0.48, 0.42, 0.12],
        hijauDaun('#2f9a38', '#7fd447', '#d8f08a'),
        { ruas: 10, gerigi: 0.1, lipat: 0.3 },
      ),
      { di: [0, 2 - 0.3 * t, 0], putar: [0, i * PILIN, 0] },
    ),
  );
  // The stalk bows out of the crown and hangs down to 1.1, and the bud starts at 1.12 so that the
  // two overlap. The fruit forms two rings of five. Five steps of 1.32 make 6.6, a little more
  // than a full turn, so the lower ring is shifted against the upper by about 0.32.
  const tandan = [
    sapu(
      [
        [0, 2, 0],
        [0.45, 2.1, 0.3],
        [0.6, 1.1, 0.4],
      ],
      0.035,
      '#6f9a38',
      { ruas: 4, sisi: 4 },
    ),
    deret(10, (i) =>
      taruh(
        sapu(
          [
            [0, 0, 0.03],
            [0, 0.02, 0.18],
            [0, 0.22, 0.25],
          ],
          [0.03, 0.065, 0.025],
          '#ffd836',
          { ruas: 2, sisi: 4 },
        ),
        { di: [0.58, i < 5 ? 1.62 : 1.38, 0.39], putar: [0, i * 1.32, 0] },
      ),
    ),
    sapu(
      [
        [0.6, 1.12, 0.4],
        [0.6, 0.8, 0.4],
      ],
      [0.06, 0.13, 0.01],
      '#9c2450',
      { ruas: 2, sisi: 6 },
    ),
  ];
  return jala('pisang', [batang, dedaunan, tandan], { duaSisi: true });
}

/** Taro leaves round three stalks of red lobster claws. */
export function tropis() {
  const talas = deret(11, (i, t) => {
    // Height and reach of the stem: the first leaves stand tall near the middle, the last low and
    // further out. The leaf starts 0.2 behind the stem's end, so the stem meets it under the blade
    // and not at its rim.
    const [y, z] = [2.3 - 1.5 * t, 0.3 + 0.7 * t];
    return taruh(
      [
        sapu(
          [
            [0, 0, 0.05],
            [0, y * 0.7, z * 0.45],
            [0, y, z + 0.1],
          ],
          0.035,
          '#79b84a',
          { ruas: 3, sisi: 3, terbuka: true },
        ),
        taruh(
          daun(
            lengkung(1.35, 0.5 - 0.4 * t, 1.1),
            [0.22, 0.56, 0.52, 0.3, 0.01],
            hijauDaun('#12703e', '#3fb04a', '#b5ea7c'),
            { lipat: -0.2 },
          ),
          { di: [0, y - 0.04, z - 0.1] },
        ),
      ],
      { putar: [0, i * PILIN, 0] },
    );
  });
  // The claws start on the stalk's own line: at height 2.2 it has reached z = 0.39, at 3 it is at
  // 0.5. They alternate left and right and shorten from 0.4 to 0.2 towards the top.
  const bunga = deret(3, (i) =>
    taruh(
      [
        sapu(
          [
            [0, 0, 0.1],
            [0, 3, 0.5],
          ],
          0.03,
          '#c8402a',
          { sisi: 3, terbuka: true },
        ),
        deret(5, (k, t) =>
          sapu(
            [
              [0, 2.2 + 0.8 * t, 0.39 + 0.11 * t],
              [(k % 2 ? 1 : -1) * (0.4 - 0.2 * t), 2.48 + 0.8 * t, 0.42 + 0.11 * t],
            ],
            [0.1, 0.01],
            (_p, _n, u) => campur('#f0281e', '#ffd23f', u * 2 - 0.8),
            { sisi: 4 },
          ),
        ),
      ],
      { putar: [0, 1 + i * 2.1, 0], skala: 1 - 0.08 * i },
    ),
  );
  return jala('tropis', [talas, bunga], { duaSisi: true });
}

/** A rain tree: buttress roots, forked limbs, a wide crown. */
export function pohon() {
  // A fixed seed, so the tree comes out the same each time. The draws are taken in order: one more
  // or one less changes everything drawn after it.
  const acak = buatAcak(4);
  // Coloured by height, which a turn about y leaves alone, so trunk and limbs match where they
  // meet.
  const kulit: Cat = (p) => campur('#5d4028', '#97714a', p.y / 6);
  // Root, limb and two tufts are laid out along z and then turned together, a sixth of a circle
  // per limb plus some chance. The limb starts at 3.6, inside the trunk, which hides the joint.
  const dahan = deret(6, (i) => {
    const [jauh, y] = [3.6 + acak() * 1.2, 7.2 + acak() * 1.6];
    return taruh(
      [
        sapu(
          [
            [0, 1.6, 0.2],
            [0, 0.5, 0.7],
            [0, 0, 1.6],
          ],
          [0.4, 0.35, 0.12],
          kulit,
          { ruas: 3, sisi: 5, terbuka: true },
        ),
        sapu(
          [
            [0, 3.6, 0],
            [0, 5.6, jauh * 0.4],
            [0, y, jauh],
          ],
          [0.42, 0.28, 0.14],
          kulit,
          { ruas: 4, sisi: 5, terbuka: true },
        ),
        rimbun([0, y + 0.4, jauh], [2.5, 1.7, 2.3], ['#175c30', '#62b83e']),
        rimbun([1.2, y + 2, jauh * 0.55], [2.1, 1.5, 2.1], ['#237038', '#8ed04a'], 8),
      ],
      { putar: [0, (i * PI) / 3 + acak() * 0.4, 0] },
    );
  });
  return jala('pohon', [
    sapu(
      [
        [0, 0, 0],
        [0.15, 2.4, 0],
        [0, 4.8, 0],
      ],
      [0.95, 0.65, 0.6],
      kulit,
      { ruas: 4, terbuka: true },
    ),
    dahan,
    rimbun([0, 11, 0], [2.6, 1.7, 2.6], ['#2a7c38', '#a2da52']),
  ]);
}

/** A hibiscus in bloom. */
export function semakA() {
  // One tuft on top and four round it; 1.6 is close to a quarter turn.
  const gumpal = deret(5, (i) =>
    rimbun(
      i ? [0.5 * cos(i * 1.6), 0.28, 0.5 * sin(i * 1.6)] : [0, 0.58, 0],
      [0.48, 0.42, 0.48],
      ['#17602e', '#5cba42'],
      8,
    ),
  );
  const bunga = deret(11, (i, t) => {
    // Blooms wind from near the top down to the sides: the first points 1.1 up and 0.35 out, the
    // last 0.25 up and 1.35 out, before normalizing.
    const hadap = vek([sin(i * PILIN) * (0.35 + t), 1.1 - 0.85 * t, cos(i * PILIN) * (0.35 + t)]).normalize();
    const kelopak = deret(5, (k) =>
      taruh(
        daun(
          [
            [0, 0, 0],
            [0, 0.16, 0.05],
          ],
          [0.01, 0.075, 0.04],
          (_p, _n, u) => campur('#ffe04a', i % 3 ? '#ff3048' : '#ff7ab0', u * 2),
          { ruas: 2, lipat: 0 },
        ),
        { putar: [0, 0, k * 0.4 * PI] },
      ),
    );
    // The direction also gives the place, on a flattened ball about the size of the bush. It is
    // cloned because `multiply` and `add` change the vector, and `hadap` is still needed as it
    // was.
    return taruh(kelopak, {
      hadap,
      di: hadap
        .clone()
        .multiply(vek([0.88, 0.82, 0.88]))
        .add(vek([0, 0.16, 0])),
    });
  });
  return jala('semak', [gumpal, bunga], { duaSisi: true });
}

/** Reeds with brown cattails. */
export function semakB() {
  // Blades and cattails draw from this one sequence, so a change in the number of blades also
  // changes the cattails.
  const acak = buatAcak(9);
  const bilah = deret(26, (i, t) =>
    taruh(
      daun(
        lengkung(0.9 + acak() * 0.4, 1.5 - 0.5 * t, 0.4 + 1.2 * t),
        [0.03, 0.06, 0.045, 0.004],
        hijauDaun('#3a8230', '#c2dc58'),
        { ruas: 4 },
      ),
      { di: [0.16 * sin(i * PILIN), 0, 0.16 * cos(i * PILIN)], putar: [0, i * PILIN, 0] },
    ),
  );
  const ekor = deret(5, (i) =>
    taruh(
      [
        sapu(
          [
            [0, 0, 0],
            [0, 1.45, 0],
          ],
          0.012,
          '#9ab04a',
          { sisi: 3 },
        ),
        sapu(
          [
            [0, 1.1, 0],
            [0, 1.33, 0],
          ],
          0.045,
          '#7a4424',
          { sisi: 5 },
        ),
      ],
      { putar: [0.12 + acak() * 0.16, i * PILIN, 0], skala: 0.85 + acak() * 0.2 },
    ),
  );
  return jala('gelagah', [bilah, ekor], { duaSisi: true });
}

export function pakis() {
  // The sine of the index varies the lengths without a random source. Fronds start steep and bend
  // past the horizon as t grows, the last one ending about 0.85 below it.
  const pelepah = deret(13, (i, t) =>
    taruh(
      daun(
        lengkung(0.95 + 0.15 * abs(sin(i)), 1.4 - 0.55 * t, 1.3 + 0.4 * t),
        [0.01, 0.13, 0.17, 0.11, 0.01],
        hijauDaun('#2a8a3c', '#86d64c'),
        { ruas: 14, gerigi: 0.6, lipat: 0.15 },
      ),
      { putar: [0, i * PILIN, 0] },
    ),
  );
  return jala('pakis', pelepah, { duaSisi: true });
}
