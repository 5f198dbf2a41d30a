/*
 * Turns the obstacles of a course into models. Log, sacks, mud and fence are built once for each
 * closed span, the washing line from all its spans together, and a line of animals from one mesh
 * an animal. Shapes are lists of coloured pieces that are merged and cached under a key, and
 * material is shared in the same way. Spans are given in road coordinates, so a model is moved
 * only along z here, and x is already in the geometry.
 */
import {
  BoxGeometry,
  type BufferGeometry,
  CapsuleGeometry,
  CircleGeometry,
  ConeGeometry,
  CylinderGeometry,
  Group,
  RingGeometry,
  SphereGeometry,
} from 'three';
import { bahanStandar, pasangBayangan } from '../../runtime/tiga-d/kit';
import { berkilau } from '../../runtime/tiga-d/pantulan';
import { type HewanZombi, type Rentang, type RintanganLintasan, ROMBONGAN_ZOMBI } from '../inti/lintasan';
import { cacheBahan, cacheGeometri, DUA_SISI, deret, gabungKeping, kepingWarna, pasangMesh } from '../kit';

const { PI } = Math;
const BAMBU = '#c9a35c';
const KAIN = ['#8ec5e8', '#f3d36b', '#b7e3c2', '#f4b6c8', '#f3e6c8'];

const tengah = ([dari, sampai]: Rentang) => (dari + sampai) / 2;
const bola = (jari: number) => new SphereGeometry(jari, 12, 8);

/** A round bar that lies across a span. */
const melintang = (rentang: Rentang, jari: number, warna: string, y: number) =>
  kepingWarna(
    new CylinderGeometry(jari, jari, rentang[1] - rentang[0], 12),
    warna,
    tengah(rentang),
    y,
    0,
    0,
    0,
    PI / 2,
  );

/**
 * The stones lie 0.3 in from each end: for a span from -1 to 1 they are at -0.7 and 0.7.
 */
const palang = (rentang: Rentang) => [
  melintang(rentang, 0.17, '#8b5e34', 0.2),
  ...[rentang[0] + 0.3, rentang[1] - 0.3].map((x) =>
    kepingWarna(bola(0.2), '#9a958c', x, 0.05, 0, 0, 0, 0, 1.3, 0.45, 1),
  ),
];

/**
 * The pile takes only its middle from the span; its width follows from the sacks.
 */
const tumpuk = (rentang: Rentang) =>
  [3, 3, 2].flatMap((banyak, baris) =>
    deret(banyak, (i) => {
      // Centres each row: three sacks stand at -0.58, 0 and 0.58 from the middle, two at -0.29 and
      // 0.29, so the top row rests in the gaps.
      const x = tengah(rentang) + 0.58 * (i - (banyak - 1) / 2);
      const karung = new CapsuleGeometry(0.25, 0.3, 4, 12);
      const selang = (i + baris) % 2;
      return kepingWarna(
        karung,
        selang ? '#c4ad80' : '#d8c49a',
        x,
        0.27 + 0.5 * baris,
        -0.05 * selang,
        0,
        0,
        PI / 2,
        1,
        1,
        1.25,
      );
    }),
  );

/**
 * The rim lies 8 mm above the puddle, as two surfaces at one height would flicker.
 */
const lumpur = (rentang: Rentang) => [
  kepingWarna(new CircleGeometry(1, 32), '#3d4651', tengah(rentang), 0.02, 0, -PI / 2, 0, 0, 1.2, 1.5, 1),
  kepingWarna(new RingGeometry(0.92, 1.06, 32), '#2a3038', tengah(rentang), 0.028, 0, -PI / 2, 0, 0, 1.2, 1.5, 1),
  ...deret(6, (i) => {
    const sudut = 1.1 * i + 0.4;
    // The splashes land outside the rim, which ends at about 1.27 across and 1.59 along the road.
    const [x, z] = [tengah(rentang) + 1.42 * Math.cos(sudut), 1.75 * Math.sin(sudut)];
    return kepingWarna(bola(0.05 + 0.02 * (i % 3)), '#3d4651', x, 0.02, z, 0, 0, 0, 1.3, 0.4);
  }),
];

function jemuran(tutup: readonly Rentang[]) {
  // Counts on across the spans, so the colours do not start again after an opening.
  let nomor = 0;
  const kain = tutup.flatMap(([dari, sampai]) => {
    // The cloths fill their span, so that what looks open is open.
    const banyak = Math.ceil((sampai - dari) / 0.62);
    // A span of 2 m gets 4 cloths, one every 0.5 m and each 0.46 wide. Rounding up keeps the
    // spacing at 0.62 or less.
    const jarak = (sampai - dari) / banyak;
    return deret(banyak, (i) =>
      kepingWarna(
        new BoxGeometry(jarak - 0.04, 0.74, 0.012),
        KAIN[nomor++ % KAIN.length],
        dari + jarak * (i + 0.5),
        1.6,
      ),
    );
  });
  return [
    ...DUA_SISI.map((sisi) => kepingWarna(new CylinderGeometry(0.05, 0.05, 2.15, 8), BAMBU, 3.1 * sisi, 1.075)),
    melintang([-3.1, 3.1], 0.012, '#e7dcc2', 1.98),
    ...kain,
  ];
}

function pagar(rentang: Rentang) {
  const lebar = rentang[1] - rentang[0];
  // A span of 2 m gives 5 gaps and so 6 posts. At least one gap is kept, because the posts are
  // placed by dividing by this number.
  const sela = Math.max(1, Math.round(lebar / 0.4));
  return [
    ...deret(sela + 1, (i) =>
      kepingWarna(new CylinderGeometry(0.045, 0.05, 1.1, 8), BAMBU, rentang[0] + (lebar * i) / sela, 0.55),
    ),
    ...[0.3, 0.65, 0.98].map((y) => melintang(rentang, 0.03, BAMBU, y)),
  ];
}

// The animals face +x.

const mata = (x: number, y: number, z: number) =>
  DUA_SISI.map((sisi) => kepingWarna(new SphereGeometry(0.016, 6, 4), '#111111', x, y, z * sisi));
const paruh = (jari: number, x: number, y: number, lebar: number) =>
  kepingWarna(new ConeGeometry(jari, 0.12, 8), '#f29a2e', x, y, 0, 0, 0, -PI / 2, 1, 1, lebar);
/**
 * Lifted by half its length, a leg stands with its foot at height 0.
 */
const kaki = (warna: string, jari: number, x: number, tinggi: number) =>
  DUA_SISI.map((sisi) => kepingWarna(new CylinderGeometry(jari, jari, tinggi, 6), warna, x, tinggi / 2, 0.06 * sisi));

const bebek = () => [
  kepingWarna(bola(0.16), '#f7f3ea', 0, 0.2, 0, 0, 0, 0, 1.35, 0.8, 1),
  kepingWarna(new ConeGeometry(0.06, 0.14, 6), '#f7f3ea', -0.22, 0.27, 0, 0, 0, 0.9),
  kepingWarna(bola(0.095), '#f7f3ea', 0.16, 0.38),
  paruh(0.032, 0.29, 0.365, 1.6),
  ...mata(0.2, 0.41, 0.075),
  ...kaki('#f29a2e', 0.014, 0, 0.1),
];

const ayam = (bulu: string, induk: boolean) => [
  kepingWarna(bola(0.2), bulu, 0, 0.3, 0, 0, 0, 0, 1.15, 0.95, 0.9),
  kepingWarna(new ConeGeometry(0.09, 0.22, 6), bulu, -0.23, 0.44, 0, 0, 0, 0.7),
  kepingWarna(bola(0.11), bulu, 0.17, 0.53),
  paruh(0.035, 0.31, 0.52, 1),
  ...mata(0.22, 0.56, 0.088),
  ...kaki('#f29a2e', 0.016, 0, 0.14),
  ...(induk ? [kepingWarna(bola(0.06), '#e0603a', 0.17, 0.66, 0, 0, 0, 0, 1.3, 1, 0.4)] : []),
];

/**
 * Two pairs of legs, one at each end of the body; the birds call the same helper once.
 */
const kucing = (bulu: string) => [
  kepingWarna(new CapsuleGeometry(0.12, 0.26, 4, 10), bulu, 0, 0.25, 0, 0, 0, PI / 2),
  kepingWarna(bola(0.125), bulu, 0.27, 0.38),
  ...DUA_SISI.map((sisi) => kepingWarna(new ConeGeometry(0.05, 0.11, 4), bulu, 0.26, 0.52, 0.065 * sisi)),
  kepingWarna(new CapsuleGeometry(0.026, 0.28, 3, 6), bulu, -0.3, 0.43, 0, 0, 0, 0.4),
  ...mata(0.365, 0.41, 0.068),
  ...[-0.14, 0.14].flatMap((x) => kaki(bulu, 0.034, x, 0.18)),
];

interface Kawanan {
  banyak: number;
  /**
   * Size of the young beside the mother, who is always drawn at 1.
   */
  skalaAnak: number;
  keping(induk: boolean): BufferGeometry[];
}

const KAWANAN: Readonly<Record<HewanZombi, Kawanan>> = {
  bebek: { banyak: 5, skalaAnak: 1, keping: bebek },
  ayam: { banyak: 5, skalaAnak: 0.45, keping: (induk) => ayam(induk ? '#b06a34' : '#f6d65a', induk) },
  kucing: { banyak: 3, skalaAnak: 0.55, keping: (induk) => kucing(induk ? '#e89a4a' : '#f1c27d') },
};

/** Mirroring the sky, what is on the road stands out from what is beside it, and mud looks wet. */
export const bahanLintasan = (roughness = 0.8, metalness = 0) =>
  cacheBahan(`lintasan|${roughness}|${metalness}`, () =>
    berkilau(bahanStandar('#ffffff', { vertexColors: true, roughness, metalness })),
  );

/** The mother leads, her young follow. */
function buatModelHewan(model: Group, { hewan, sisi }: RintanganLintasan) {
  const { banyak, skalaAnak, keping } = KAWANAN[hewan];
  for (let i = 0; i < banyak; i++) {
    const induk = i === 0;
    // Mother and young are cached apart since their pieces may differ in colour or, for the hens,
    // in the comb.
    const geometri = cacheGeometri(`hewan:${hewan}:${induk}`, () => gabungKeping(keping(induk)));
    // Spreads the line evenly about the model's middle: five animals stand at -0.5, -0.25, 0, 0.25
    // and 0.5 of its length, mirrored by sisi. A herd needs at least two, or this divides by zero.
    const x = sisi * ROMBONGAN_ZOMBI.panjang * (i / (banyak - 1) - 0.5);
    const seekor = pasangMesh(model, geometri, bahanLintasan(), x, 0, 0.25 * (i % 2));
    // With sisi above 0 the mother stands at the -x end, so the animals are turned round to face
    // that way.
    seekor.rotation.y = sisi > 0 ? PI : 0;
    seekor.scale.setScalar(induk ? 1 : skalaAnak);
  }
}

/**
 * The names must match the jenis values, which pick the builder. flatMap also passes an index, so
 * a second parameter on one of these would receive it.
 */
const PER_RENTANG = { palang, tumpuk, lumpur, pagar };

/**
 * An obstacle at its place; a line of animals has one child an animal. The courses have only a few shapes between them,
 * which are kept, so a new round has nothing to free.
 */
export function buatModelRintangan(rintangan: RintanganLintasan): Group {
  const { jenis, tutup, z } = rintangan;
  const model = new Group();
  model.position.z = -z;
  if (jenis === 'rombongan') buatModelHewan(model, rintangan);
  else {
    // The spans become part of the key as text, for example -3,-1,1,3. Whatever else comes to
    // shape the geometry must go into the key as well, or another obstacle's shape would be
    // reused.
    const geometri = cacheGeometri(`rintangan:${jenis}:${tutup}`, () =>
      gabungKeping(jenis === 'jemuran' ? jemuran(tutup) : tutup.flatMap(PER_RENTANG[jenis])),
    );
    const bahan = jenis === 'lumpur' ? bahanLintasan(0.18, 0.05) : bahanLintasan();
    pasangMesh(model, geometri, bahan);
  }
  return pasangBayangan(model);
}
