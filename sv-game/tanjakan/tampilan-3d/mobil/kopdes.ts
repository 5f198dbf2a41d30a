/*
 * Paints a cooperative's logo and lettering on a canvas, and builds the goods that lie on a
 * truck's bed. The two painters draw into a context that the caller supplies and scale with the
 * size they are given. `pasangMuatanKopdes` is the way in to the load: it calls the builders for
 * cylinders, cans, cartons and sacks and sets the results on the bed floor, sharing one painted
 * texture among pieces of a kind.
 */
import { CapsuleGeometry, DoubleSide, Group, LatheGeometry, type Material, Mesh, Vector2 } from 'three';
import { bahanStandar, buatTeksturKanvas, jepit, pasangBayangan } from '../../../runtime/tiga-d/kit';
import { kotak, rebahkan, silinder, taruh, tulis } from '../bantu';
import { bahanCat, buatKotakBergambar } from './cangkang';

const HURUF_LOGO = '"Arial Black", Arial, sans-serif';
const MERAH = '#e1141e';

/** The cooperative's sign: a red house with a flag and its name; 1.2 e wide and e high. */
export function gambarLogoKoperasi(ctx: CanvasRenderingContext2D, x0: number, y0: number, e: number): void {
  // Both helpers take shares of the sign from 0 to 1; with `e` 100 at the origin, (0.5, 0.5) lands
  // on (60, 50).
  const kx = (c: number) => x0 + 1.2 * e * c;
  const ky = (c: number) => y0 + e * c;
  ctx.save();
  ctx.strokeStyle = ctx.fillStyle = MERAH;
  ctx.lineWidth = 0.085 * e;
  ctx.lineCap = 'butt';
  ctx.lineJoin = 'miter';
  ctx.beginPath();
  ctx.moveTo(kx(0), ky(0.64));
  ctx.lineTo(kx(0.45), ky(0.22));
  ctx.moveTo(kx(0.1), ky(0.55));
  ctx.lineTo(kx(0.1), ky(0.95));
  ctx.lineTo(kx(0.97), ky(0.95));
  ctx.stroke();
  ctx.beginPath();
  // The radius is half the line width, so this half disc rounds off the end of the floor line,
  // which the butt cap leaves square.
  ctx.arc(kx(0.97), ky(0.95), 0.0425 * e, -Math.PI / 2, Math.PI / 2);
  ctx.fill();

  ctx.strokeStyle = '#9aa0a8';
  ctx.lineWidth = 0.018 * e;
  ctx.beginPath();
  ctx.moveTo(kx(0.45), ky(0.22));
  ctx.lineTo(kx(0.45), ky(0));
  ctx.stroke();
  // A waving band between heights `a` and `b`. Its lower edge is the upper curve run backwards, so
  // two bands that share a height meet without a gap.
  const pita = (a: number, b: number, warna: string) => {
    ctx.fillStyle = warna;
    ctx.beginPath();
    ctx.moveTo(kx(0.44), ky(a));
    ctx.bezierCurveTo(kx(0.37), ky(a - 0.03), kx(0.32), ky(a + 0.03), kx(0.26), ky(a + 0.005));
    ctx.lineTo(kx(0.26), ky(b + 0.005));
    ctx.bezierCurveTo(kx(0.32), ky(b + 0.03), kx(0.37), ky(b - 0.03), kx(0.44), ky(b));
    ctx.closePath();
    ctx.fill();
  };
  pita(0.01, 0.065, MERAH);
  pita(0.065, 0.12, '#ffffff');
  // The current path is still that of the last band, so the thin outline goes round the white one
  // only and has to follow that call.
  ctx.strokeStyle = 'rgba(120,120,120,.5)';
  ctx.lineWidth = 0.006 * e;
  ctx.stroke();

  ctx.fillStyle = '#a7aaae';
  for (const x of [0.18, 0.26]) for (const y of [0.56, 0.66]) ctx.fillRect(kx(x), ky(y), 0.08 * e, 0.08 * e);

  ctx.textAlign = 'left';
  ctx.textBaseline = 'alphabetic';
  const besar = Math.round(0.21 * e);
  ctx.font = `900 ${besar}px ${HURUF_LOGO}`;
  ctx.fillStyle = MERAH;
  for (const [baris, y] of [
    ['KOP', 0.37],
    ['DES', 0.58],
    ['KEL', 0.79],
  ] as const) {
    // Letters are drawn singly to put extra space between them. The font must be set before, as
    // `measureText` uses it; at `e` 100 the letters are 21 px high and the added gap is 2.52 px.
    let x = kx(0.5);
    for (const huruf of baris) {
      ctx.fillText(huruf, x, ky(y));
      x += ctx.measureText(huruf).width + 0.12 * besar;
    }
  }
  ctx.font = `900 ${Math.round(0.075 * e)}px ${HURUF_LOGO}`;
  ctx.fillStyle = '#111111';
  // The last argument caps the width at 0.5 e, so a wider fallback font is condensed and stays
  // inside the sign.
  ctx.fillText('MERAH PUTIH', kx(0.52), ky(0.89), 0.5 * e);
  ctx.restore();
}

/** The lettering on the bed's flank. */
export function lukisTulisanKopdes(ctx: CanvasRenderingContext2D, w: number, h: number): void {
  ctx.textAlign = 'left';
  ctx.textBaseline = 'middle';
  // `x` is a share of the width, `y` and `ukuran` are shares of the height, but `maks` is in
  // pixels.
  const baris = (teks: string, warna: string, ukuran: number, x: number, y: number, maks?: number) => {
    ctx.font = `900 ${Math.round(ukuran * h)}px ${HURUF_LOGO}`;
    ctx.fillStyle = warna;
    ctx.fillText(teks, x * w, y * h, maks);
  };
  baris('4x4', '#4a4f57', 0.26, 0.012, 0.2);
  baris('KOPERASI DESA', MERAH, 0.4, 0.12, 0.36, 0.86 * w);
  baris('MERAH PUTIH', MERAH, 0.3, 0.12, 0.77, 0.6 * w);
}

/** A gas cylinder that stands on the origin. */
function buatTabungGas3d(warna: number, r: number, H: number, krom: Material): Group {
  const bahan = bahanCat(warna, {
    metalness: 0.35,
    roughness: 0.35,
    clearcoat: 0.8,
    clearcoatRoughness: 0,
    side: DoubleSide,
  });
  // Pairs of radius and height, turned about the y axis. The first and last have radius 0, which
  // closes the bottom and the top. The two lowest heights are fixed lengths, so `H` has to stay
  // well above 0.12 / 0.78, about 0.15, or the wall would fold back on itself.
  const garis = [
    [0, 0.05],
    [0.86 * r, 0.05],
    [r, 0.12],
    [r, 0.78 * H],
    [0.82 * r, 0.9 * H],
    [0.32 * r, 0.95 * H],
    [0, 0.95 * H],
  ].map(([x, y]) => new Vector2(x, y));
  const tabung = new Group();
  tabung.add(new Mesh(new LatheGeometry(garis, 28), bahan));
  taruh(tabung, silinder(bahan, 0.88 * r, 0.9 * r, 0.07, 28, 'y', true), 0, 0.035);
  taruh(tabung, silinder(bahan, 0.62 * r, 0.62 * r, 0.11 * H, 24, 'y', true), 0, 0.99 * H);
  taruh(tabung, silinder(krom, 0.16 * r, 0.16 * r, 0.12 * H, 12), 0, H);
  return pasangBayangan(tabung);
}

function buatJerikenMinyak(): Group {
  const kuning = bahanStandar(0xf2c418, { roughness: 0.4 });
  const jeriken = new Group();
  taruh(jeriken, kotak(kuning, 0.34, 0.42, 0.22), 0, 0.21);
  taruh(jeriken, kotak(kuning, 0.16, 0.06, 0.06), -0.04, 0.47);
  taruh(jeriken, silinder(bahanStandar(0xd6202a, { roughness: 0.5 }), 0.035, 0.035, 0.06, 10), 0.11, 0.45);
  return pasangBayangan(jeriken);
}

const labelMinyak = () =>
  buatTeksturKanvas(256, 192, (ctx, w, h) => {
    ctx.fillStyle = '#c99a5b';
    ctx.fillRect(0, 0, w, h);
    ctx.fillStyle = '#f2c418';
    ctx.fillRect(0, 0.3 * h, w, 0.42 * h);
    tulis(ctx, 'MINYAK', 128, 0.42 * h, { ukuran: 40, warna: '#b3241c' });
    tulis(ctx, 'GORENG', 128, 0.62 * h, { ukuran: 40, warna: '#b3241c' });
  });

const cetakanBeras = () =>
  buatTeksturKanvas(512, 128, (ctx, w, h) => {
    ctx.fillStyle = '#f1ede2';
    ctx.fillRect(0, 0, w, h);
    ctx.strokeStyle = 'rgba(150,140,120,.35)';
    ctx.lineWidth = 2;
    ctx.beginPath();
    for (let x = 6; x < w; x += 12) {
      ctx.moveTo(x, 0);
      ctx.lineTo(x, h);
    }
    ctx.stroke();
    tulis(ctx, 'BERAS', w / 2, h / 2, { ukuran: 40, warna: '#d6202a' });
  });

const JARI_KARUNG = 0.2;
const PANJANG_KARUNG = 0.44;

/** A sack that lies along x, its print upright on the side of the viewer. */
function geometriKarungCetak(): CapsuleGeometry {
  const karung = rebahkan(new CapsuleGeometry(JARI_KARUNG, PANJANG_KARUNG, 6, 12), 'x');
  const { position, uv } = karung.attributes;
  const keliling = 2 * Math.PI * JARI_KARUNG;
  const panjang = PANJANG_KARUNG + 2 * JARI_KARUNG;
  for (let i = 0; i < position.count; i++) {
    // The angle round the sack is 0 on the side facing +z, which is why the capsule must already
    // lie along x. Taking off 0.25 rad moves the middle of the print a little above that side. The
    // clamp holds the far side at the edge rows of the picture, so the stripes go on round the
    // back without a second print.
    const busur = JARI_KARUNG * (Math.atan2(position.getY(i), position.getZ(i)) - 0.25);
    uv.setXY(i, 0.5 + position.getX(i) / keliling, jepit(0.5 + busur / panjang, 0, 1));
  }
  return karung;
}

/** The goods on the bed, whose floor lies at height `a`. */
export function pasangMuatanKopdes(grup: Group, a: number, krom: Material): void {
  for (const [x, z] of [
    [-0.55, 0.48],
    [-0.55, 0.14],
    [-0.88, 0.32],
    [-0.88, -0.02],
  ]) {
    taruh(grup, buatTabungGas3d(0x3fae49, 0.15, 0.5, krom), x, a, z).rotation.y = 3 * x;
  }
  taruh(grup, buatTabungGas3d(0x2f6fd0, 0.2, 0.68, krom), -0.62, a, -0.42);
  for (const z of [0.5, 0.18]) taruh(grup, buatJerikenMinyak(), -1.35, a, z);

  const kardus = bahanStandar(0xc99a5b, { roughness: 0.9 });
  const label = bahanStandar(0xffffff, { map: labelMinyak(), roughness: 0.9 });
  // The index is the tier and the value its turn in radians. A box is placed by its centre: the
  // first at 0.18, half its height, the second at 0.54, resting on it slightly askew.
  for (const [tingkat, putar] of [0, 0.12].entries()) {
    const dus = taruh(
      grup,
      buatKotakBergambar(kardus, label, [0.5, 0.36, 0.46]),
      -1.38,
      a + 0.18 + 0.36 * tingkat,
      -0.36,
    );
    dus.rotation.y = putar;
  }

  const goni = bahanStandar(0xffffff, { map: cetakanBeras(), roughness: 0.95 });
  const karung = geometriKarungCetak();
  for (const [x, y, z] of [
    [-2.05, 0.17, 0.36],
    [-2.05, 0.17, -0.36],
    [-2.05, 0.44, 0],
    [-2.6, 0.17, 0.36],
    [-2.6, 0.17, -0.36],
  ]) {
    const satu = taruh(grup, new Mesh(karung, goni), x, a + y, z);
    // Flattening the mesh leaves the shared geometry round. The half height becomes 0.2 * 0.75 =
    // 0.15, so a sack at 0.17 just clears the floor, and the one at 0.44 settles between the two
    // below.
    satu.scale.y = 0.75;
    satu.castShadow = true;
  }
}
