/*
 * Builds six vehicle bodies out of simple meshes, added to the group that the caller passes in. In
 * every body x runs from the rear to the front, y upwards and z across. Four closed bodies are
 * described as data and share one assembly function, while the open jeep and the long cooperative
 * pickup put their parts together themselves. Beds, lamps, glass and bumpers are placed by numbers
 * that fit the side profile, so moving a profile point means moving the parts that rest on it.
 */
import { CapsuleGeometry, CircleGeometry, DoubleSide, type Group, type Material, Mesh, PlaneGeometry } from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { keduaSisi, kotak, rebahkan, silinder, type Titik2, taruh, tulis } from '../bantu';
import {
  bahanCat,
  bahanLampuBelakang,
  bahanLampuDepan,
  buatBatang3d,
  buatCangkangBodi3d,
  buatCangkangPanjang3d,
  buatKotakBergambar,
  pasangBidangSisi,
  pasangKacaDepan,
  pasangKacaSisi,
  pasangKembar,
  pasangKolong,
  pasangLampuBemper,
  pasangLisSisi,
  pasangStikerSisi,
  pasangTulisanSisi,
  type Titik3,
  type TrimMobil,
} from './cangkang';
import { gambarLogoKoperasi, lukisTulisanKopdes, pasangMuatanKopdes } from './kopdes';
import { buatRodaHost3d } from './roda';

export { buatRodaHost3d } from './roda';

/** What the closed bodies have in common. */
interface SpekBodi {
  cat: number;
  /**
   * Side outline, from the low rear end over the roof to the low front end; the first point is not
   * repeated at the end.
   */
  profil: readonly Titik2[];
  kaca: readonly Titik2[];
  /**
   * The upper end comes first, then the lower one further forward, both close to the sloping front
   * edge of the profile. The coupé leaves it out.
   */
  kacaDepan?: readonly [x0: number, y0: number, x1: number, y1: number];
  lis: readonly (readonly [warna: number, x0: number, x1: number, y: number, tinggi: number])[];
  /**
   * The front value lies 0.01 beyond the foremost profile point, as 2.25 against 2.24, so that the
   * lamps are not buried in the shell.
   */
  lampu: readonly [depanX: number, belakangX: number, y: number];
}

/**
 * The tuples are spread straight into the helpers, so their element order in SpekBodi must match
 * the order of the helpers' parameters.
 */
function buatBodiTertutup(grup: Group, { hitam }: TrimMobil, { cat, profil, kaca, kacaDepan, lis, lampu }: SpekBodi) {
  buatCangkangBodi3d(grup, profil, bahanCat(cat));
  pasangKacaSisi(grup, kaca);
  if (kacaDepan) pasangKacaDepan(grup, ...kacaDepan);
  for (const satu of lis) pasangLisSisi(grup, ...satu);
  pasangLampuBemper(grup, hitam, ...lampu);
}

/** An exhaust pipe along x, open to the rear. */
const knalpot = (krom: Material, belakang: number, depan: number, panjang: number) =>
  silinder(krom, belakang, depan, panjang, 12, 'x');

const nomorBalap = () =>
  buatTeksturKanvas(256, 256, (ctx) => {
    ctx.beginPath();
    // The radius of 117.8 plus half the 14 wide stroke reaches 124.8, which keeps the ring inside
    // the 128 from the middle to the edge.
    ctx.arc(128, 128, 0.46 * 256, 0, 2 * Math.PI);
    ctx.fillStyle = '#ffffff';
    ctx.fill();
    ctx.lineWidth = 14;
    ctx.strokeStyle = '#1b1d22';
    ctx.stroke();
    tulis(ctx, '7', 128, 136, { ukuran: 150, warna: '#1b1d22' });
  });

/** An open jeep with a roll cage. */
export function buatBodiJip3d(grup: Group, { hitam, krom, velg }: TrimMobil & { velg: Material }): void {
  const profil: Titik2[] = [
    [-2.05, 0],
    [-2.12, 0.5],
    [-1.2, 0.6],
    [0.55, 0.6],
    [1.05, 0.56],
    [1.95, 0.4],
    [2.2, 0.12],
  ];
  buatCangkangBodi3d(grup, profil, bahanCat(0xe8452c, { metalness: 0.35 }));
  pasangKolong(grup, hitam);
  taruh(grup, kotak(hitam, 0.22, 0.2, 1.9), 2.2, -0.08);
  taruh(grup, kotak(hitam, 0.22, 0.2, 1.9), -2.12, -0.02);

  // Transparent because the disc shows the picture out to its edge, and the canvas is left
  // unpainted outside the ring.
  const nomor = bahanStandar(0xffffff, { map: nomorBalap(), transparent: true, roughness: 0.4 });
  const bulat = new CircleGeometry(0.27, 32);
  // The two sides share geometry and material but need a mesh each, since an object can stand in
  // only one place.
  keduaSisi(grup, () => new Mesh(bulat, nomor), -0.25, 0.22, 0.877);
  pasangBidangSisi(grup, bahanStandar(0xffffff, { roughness: 0.5 }), [3.2, 0.09], 0.15, 0.46);

  for (const z of [0.55, -0.55]) taruh(grup, silinder(bahanLampuDepan(), 0.11, 0.11, 0.08, 16, 'x'), 2.18, 0.2, z);
  pasangKembar(grup, bahanLampuBelakang(), [0.05, 0.12, 0.22], -2.13, 0.36, 0.55);
  taruh(grup, knalpot(krom, 0.08, 0.1, 0.5), -2.2, 0, 0.5);

  const pipa = bahanStandar(0x24272e, { roughness: 0.45, metalness: 0.7 });
  const rangka: Titik2[] = [
    [-0.95, 0.55],
    [-0.82, 1.42],
    [0.3, 1.42],
    [1, 0.58],
  ];
  for (const z of [0.68, -0.68]) {
    // Starts at 1 to join each point to the one before it: four points make three bars on each
    // side.
    for (let i = 1; i < rangka.length; i++) {
      buatBatang3d(grup, [...rangka[i - 1], z], [...rangka[i], z], 0.05, pipa);
    }
  }
  for (const titik of [rangka[1], rangka[2]]) buatBatang3d(grup, [...titik, 0.68], [...titik, -0.68], 0.05, pipa);
  // A diagonal brace across the rear, from the foot on one side to the top on the other.
  buatBatang3d(grup, [-0.95, 0.6, 0.68], [-0.82, 1.42, -0.68], 0.04, pipa);

  const kaca = bahanCat(0x9fd8ff, {
    transparent: true,
    opacity: 0.28,
    roughness: 0.05,
    metalness: 0,
    clearcoat: 0,
    side: DoubleSide,
  });
  // The turn is baked into the geometry so that the pane faces along x; the tilt given on placing
  // then leans it back. Its top ends at about y 1.41, just under the cage's 1.42.
  const depan = new PlaneGeometry(1.25, 1.3).rotateY(Math.PI / 2);
  taruh(grup, new Mesh(depan, kaca), 0.66, 1, 0, 0.88);

  // The spare is a full wheel from the same builder, shrunk to 0.62 and given a quarter turn about
  // the upright axis.
  const serep = buatRodaHost3d(bahanStandar(0x1c1c1f, { roughness: 0.9 }), velg, krom);
  serep.scale.setScalar(0.62);
  taruh(grup, serep, -1.55, 0.95).rotation.y = -Math.PI / 2;
}

/** A cab-over van with the box of the free-meal programme. */
export function buatBodiMbg3d(grup: Group, trim: TrimMobil): void {
  buatBodiTertutup(grup, trim, {
    cat: 0xf6f7f9,
    profil: [
      [-2.05, 0],
      [-2.12, 0.45],
      [0.55, 0.45],
      [0.55, 1.85],
      [1.42, 1.88],
      [2.02, 1.12],
      [2.22, 0.82],
      [2.24, 0.2],
    ],
    kaca: [
      [0.72, 1.05],
      [1.55, 1.05],
      [1.55, 1.42],
      [1.28, 1.72],
      [0.72, 1.72],
    ],
    kacaDepan: [1.5, 1.82, 2.02, 1.14],
    lis: [
      [0x1f9d55, 0.6, 2.2, 0.62, 0.1],
      [0x1d5fb8, 0.6, 2.2, 0.5, 0.1],
    ],
    lampu: [2.25, -2.13, 0.3],
  });
  // Painted in order, ground first, because later strokes cover earlier ones. The stripes begin at
  // 0.72 and 0.84 of the height, below both texts.
  const map = buatTeksturKanvas(512, 360, (ctx, w) => {
    ctx.fillStyle = '#f6f7f9';
    ctx.fillRect(0, 0, w, 360);
    ctx.fillStyle = '#1f9d55';
    ctx.fillRect(0, 259.2, w, 36);
    ctx.fillStyle = '#1d5fb8';
    ctx.fillRect(0, 302.4, w, 36);
    tulis(ctx, 'MBG', 256, 129.6, { ukuran: 150, warna: '#1d5fb8' });
    tulis(ctx, 'MAKAN BERGIZI GRATIS', 256, 223.2, { ukuran: 38, warna: '#1f9d55', maks: 460.8 });
  });
  const putih = bahanStandar(0xf6f7f9, { roughness: 0.45 });
  // White leaves the picture's colours as painted; its ground has the same colour and roughness as
  // the plain material, so the two match.
  const gambar = bahanStandar(0xffffff, { map, roughness: 0.45 });
  // Around its centre the box spans x from -2.13 to 0.57 and y from 0.445 up, which fills the flat
  // part of the profile behind the cab and sinks slightly into it.
  taruh(grup, buatKotakBergambar(putih, gambar, [2.7, 1.95, 1.84]), -0.78, 1.42);
}

/** A minibus of the public transport. */
export function buatBodiAngkot3d(grup: Group, trim: TrimMobil): void {
  buatBodiTertutup(grup, trim, {
    cat: 0x37a7d8,
    profil: [
      [-2.05, 0],
      [-2.12, 0.5],
      [-2.1, 1.9],
      [-1.92, 2.02],
      [1.15, 2.04],
      [1.72, 1.56],
      [2.15, 0.9],
      [2.24, 0.25],
    ],
    kaca: [
      [-1.86, 1.22],
      [1.18, 1.22],
      [1.6, 1.52],
      [1.18, 1.86],
      [-1.86, 1.86],
    ],
    kacaDepan: [1.2, 2, 1.72, 1.56],
    lis: [[0xffc928, -2.05, 2.15, 0.82, 0.12]],
    lampu: [2.25, -2.13, 0.32],
  });
  const tiang = bahanStandar(0x37a7d8, { roughness: 0.4 });
  // Pillars in the body colour divide the long window. At 0.66 high around 1.54 they cover the
  // glass from 1.22 to 1.86 with a little to spare.
  for (const x of [-1.05, -0.25, 0.55]) pasangBidangSisi(grup, tiang, [0.1, 0.66], x, 1.54, 0.003);
  // Spans x from 0.54 to 1.16 and so overlaps the last pillar; its offset of 0.004 differs from
  // the pillars' 0.003 to keep the surfaces apart.
  pasangBidangSisi(grup, bahanStandar(0x12161c, { roughness: 0.9 }), [0.62, 1.55], 0.85, 0.92, 0.004);
  pasangTulisanSisi(grup, 'ANGKOT', { lebar: 1.3, tinggi: 0.32, x: -1.15, y: 0.63, garis: '#1b4f6e' });
  pasangKembar(grup, trim.hitam, [2.6, 0.06, 0.06], -0.4, 2.2, 0.55);
  // The cross bars stay within the rails, which run from -1.7 to 0.9, and reach 0.05 past the
  // middle of each rail.
  for (const x of [-1.5, -0.4, 0.7]) taruh(grup, kotak(trim.hitam, 0.06, 0.14, 1.2), x, 2.14);
}

/** A pickup with sacks. */
export function buatBodiPikap3d(grup: Group, trim: TrimMobil): void {
  buatBodiTertutup(grup, trim, {
    cat: 0x2c4f8f,
    profil: [
      [-2.05, 0],
      [-2.12, 0.95],
      [0.12, 0.95],
      [0.18, 1.85],
      [1.12, 1.88],
      [1.58, 1.24],
      [2.15, 1.08],
      [2.24, 0.45],
    ],
    kaca: [
      [0.32, 1.12],
      [1.12, 1.12],
      [1.46, 1.3],
      [1.06, 1.72],
      [0.32, 1.72],
    ],
    kacaDepan: [1.14, 1.86, 1.58, 1.24],
    lis: [[0xffffff, -2.05, 2.15, 0.62, 0.06]],
    lampu: [2.25, -2.13, 0.45],
  });
  // The bed floor lies from 0.955 to 0.995, just above the profile's flat 0.95, so the two
  // surfaces do not coincide.
  taruh(grup, kotak(bahanStandar(0x24272e, { roughness: 0.8 }), 2.1, 0.04, 1.5), -0.95, 0.975);
  const goni = bahanStandar(0xd8c08a, { roughness: 0.95 });
  const karung = rebahkan(new CapsuleGeometry(0.24, 0.5, 6, 12), 'x');
  // Sacks have a radius of 0.24, so a centre at 1.22 lets them sink slightly into the floor. The
  // place beside the third one is left for the crate.
  const letak: Titik3[] = [
    [-1.55, 1.22, 0.35],
    [-1.55, 1.22, -0.35],
    [-0.9, 1.22, 0.3],
  ];
  for (const titik of letak) taruh(grup, new Mesh(karung, goni), ...titik).castShadow = true;
  taruh(grup, kotak(bahanStandar(0x9a6a3a, { roughness: 0.85 }), 0.6, 0.55, 0.62), -0.4, 1.25, -0.3).castShadow = true;
}

/** A low coupé. */
export function buatBodiSport3d(grup: Group, trim: TrimMobil): void {
  const { hitam, krom } = trim;
  buatBodiTertutup(grup, trim, {
    cat: 0xffc928,
    profil: [
      [-2.05, 0],
      [-2.15, 0.55],
      [-1.55, 0.64],
      [-0.72, 1],
      [0.25, 1.04],
      [1.02, 0.66],
      [2.2, 0.36],
      [2.26, 0.06],
    ],
    kaca: [
      [-0.62, 0.7],
      [0.82, 0.68],
      [0.22, 0.98],
      [-0.62, 0.96],
    ],
    lis: [
      [0x1b1d22, -2.05, 2.2, 0.34, 0.1],
      [0x1b1d22, -2.05, 2.2, 0.18, 0.04],
    ],
    lampu: [2.27, -2.14, 0.18],
  });
  // The driver's helmet looks out of an open roof.
  taruh(grup, kotak(hitam, 0.86, 0.04, 0.9), -0.2, 1.08, 0, 0.04);
  taruh(grup, kotak(hitam, 0.55, 0.06, 1.8), -1.9, 1.12, 0, 0.08);
  // The struts reach from 0.61 to 1.11, from the tail up into the wing; changing the wing's height
  // means changing these too.
  pasangKembar(grup, hitam, [0.08, 0.5, 0.06], -1.82, 0.86, 0.55);
  // The tilt follows the bonnet, which falls 0.3 over 1.18, about 0.25 rad; at x 1.55 its surface
  // is at 0.525, right under the panel.
  taruh(grup, kotak(hitam, 1.3, 0.02, 0.3), 1.55, 0.53, 0, -0.25);
  for (const z of [0.35, 0.6]) taruh(grup, knalpot(krom, 0.07, 0.08, 0.4), -2.22, -0.05, z);
}

/** The long pickup of the village cooperative, loaded with goods. */
export function buatBodiKopdes3d(grup: Group, { hitam, krom }: TrimMobil): void {
  // About 5.7 long where the other bodies have some 4.4, hence the separate shell builder.
  const profil: Titik2[] = [
    [-2.95, -0.22],
    [-2.99, 1.18],
    [-0.22, 1.18],
    [-0.16, 1.98],
    [1, 2],
    [1.6, 1.36],
    [2.55, 1.2],
    [2.72, 0.95],
    [2.72, 0.3],
  ];
  buatCangkangPanjang3d(grup, profil, bahanCat(0xf5f6f8));
  pasangKacaSisi(grup, [
    [0, 1.3],
    [1.06, 1.3],
    [1.5, 1.42],
    [0.96, 1.86],
    [0, 1.86],
  ]);
  pasangKacaDepan(grup, 1.02, 1.98, 1.6, 1.36);
  pasangLisSisi(grup, 0xe1141e, 1.25, 2.67, 0.62, 0.08);

  const garis = bahanStandar(0xb9bec6, { roughness: 0.5 });
  const panel: (readonly [ukuran: Titik2, x: number, y: number])[] = [
    [[0.025, 1], -0.08, 0.72],
    [[0.025, 0.7], 1.12, 0.78],
    [[2.7, 0.025], -1.6, 1.16],
    [[0.025, 1.3], -2.85, 0.5],
  ];
  for (const [ukuran, x, y] of panel) pasangBidangSisi(grup, garis, ukuran, x, y, 0.002);
  pasangStikerSisi(grup, 2.62, 0.62, -1.6, 0.86, lukisTulisanKopdes);
  const logo = (ctx: CanvasRenderingContext2D, w: number, h: number) => {
    // The mark is 1.2 times as wide as high. On a 700 by 500 canvas it is 552 by 460, with 74 free
    // at each side and 20 above and below.
    const e = 0.92 * h;
    gambarLogoKoperasi(ctx, (w - 1.2 * e) / 2, 0.04 * h, e);
  };
  pasangStikerSisi(grup, 0.98, 0.7, 0.5, 0.82, logo, 700);

  taruh(grup, kotak(bahanStandar(0x24272e, { roughness: 0.8 }), 2.6, 0.04, 1.5), -1.58, 1.205);
  // 1.225 is the top of the bed floor, 1.205 plus half its thickness of 0.04; the goods must move
  // along with it.
  pasangMuatanKopdes(grup, 1.225, krom);
  pasangKembar(grup, hitam, [0.08, 0.95, 0.08], -0.36, 1.65, 0.72);
  // The bars end flush with the outer faces of the posts: 2 × (0.72 + 0.04) = 1.52.
  for (const y of [2.1, 1.7]) taruh(grup, kotak(hitam, 0.08, 0.08, 1.52), -0.36, y);
  pasangKembar(grup, krom, [1, 0.06, 0.2], 0.48, 0.02, 0.98);

  pasangKembar(grup, bahanLampuDepan(), [0.06, 0.18, 0.32], 2.76, 0.78, 0.56);
  pasangKembar(grup, bahanLampuBelakang(), [0.05, 0.34, 0.2], -3.02, 0.86, 0.7);
  taruh(grup, kotak(hitam, 0.05, 0.32, 0.8), 2.76, 0.55);
  taruh(grup, kotak(hitam, 0.24, 0.24, 1.9), 2.82, 0.12);
  taruh(grup, kotak(hitam, 0.24, 0.22, 1.9), -3.03, 0.05);
  pasangKolong(grup, hitam);
}
