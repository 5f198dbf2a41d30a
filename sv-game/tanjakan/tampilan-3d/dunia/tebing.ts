import { type CanvasTexture, ClampToEdgeWrapping, Color } from 'three';
import { type Acak, buatAcak, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import type { TemaArena } from '../../tipe';

/** What the picture of the cut measures in the world; it repeats along the road, and below it all is dark. */
export const METER_TEBING = { lebar: 40, tinggi: 20 };
const LEBAR = 2048;
const TINGGI = 1024;
/** Pixels of a metre. */
const M = LEBAR / METER_TEBING.lebar;
const PUTARAN = 2 * Math.PI;

type Ctx = CanvasRenderingContext2D;

/** What lies in the ground of a theme. */
interface IsiTanah {
  /** Colours of the layers from the top down. */
  lapis: readonly number[];
  /** The lip that hangs over the edge: its shade, its body, its light. */
  bibir: readonly [number, number, number];
  akar: boolean;
  /** Shells, bones and fish, or else crystals. */
  fosil: boolean;
  batu: readonly [number, number, number];
}

const ISI: Record<TemaArena['kunci'], IsiTanah> = {
  rumput: {
    lapis: [0x6a3d22, 0x9a5f34, 0xb97a44, 0x8f5433, 0x6b3c2a, 0x472821],
    bibir: [0x2c7a30, 0x58b83c, 0xa4e85a],
    akar: true,
    fosil: true,
    batu: [0x6f6460, 0xa89a90, 0xd8ccc0],
  },
  gurun: {
    lapis: [0xd08a46, 0xe6a65c, 0xc4713a, 0xdb9150, 0xa5562f, 0x6e3625],
    bibir: [0xb87a3a, 0xeebf70, 0xffe2a0],
    akar: false,
    fosil: true,
    batu: [0x94522f, 0xc98450, 0xeeb680],
  },
  salju: {
    lapis: [0x8a6a58, 0x7f8ba6, 0x93a6c4, 0x6f83a6, 0x566a90, 0x35456a],
    bibir: [0xa9c4e2, 0xeaf4ff, 0xffffff],
    akar: true,
    fosil: true,
    batu: [0x5c6c8c, 0x92a8c8, 0xd2e2f4],
  },
  bulan: {
    lapis: [0x7b8196, 0x646a80, 0x757b92, 0x50566e, 0x40455e, 0x282c44],
    bibir: [0x6a7088, 0xa4aabc, 0xd4d9e6],
    akar: false,
    fosil: false,
    batu: [0x454a62, 0x7f86a0, 0xb6bcd2],
  },
};

const gaya = (warna: number) => new Color(warna).getStyle();
const campur = (warna: number, ke: number, bagian: number) => new Color(warna).lerp(new Color(ke), bagian).getStyle();

/** Draws at x and at its repeats, so that the picture's right side goes on at its left. */
function berulang(ctx: Ctx, x: number, lukis: () => void) {
  for (const geser of [-LEBAR, 0, LEBAR]) {
    if (Math.abs(x + geser - LEBAR / 2) > 0.6 * LEBAR) continue;
    ctx.save();
    ctx.translate(x + geser, 0);
    lukis();
    ctx.restore();
  }
}

/** A wavy line across the whole picture that ends where it begins. */
function buatGelombang(r: Acak, dalam: number, tinggi: number) {
  const ombak = [2, 3, 5, 9].map((kali) => ({
    kali,
    fase: PUTARAN * r(),
    besar: (tinggi * (0.5 + r())) / kali ** 0.6,
  }));
  return (x: number) =>
    dalam + ombak.reduce((y, { kali, fase, besar }) => y + besar * Math.sin((PUTARAN * kali * x) / LEBAR + fase), 0);
}

function lukisLapis(ctx: Ctx, r: Acak, lapis: readonly number[]) {
  const batas = [0, 1.7, 4.1, 6.6, 9.8, 13.5];
  for (const [i, warna] of lapis.entries()) {
    const garis = i ? buatGelombang(r, batas[i] * M, 0.28 * M) : () => 0;
    const jalur = (turun: number) => {
      ctx.beginPath();
      ctx.moveTo(0, TINGGI);
      for (let x = 0; x <= LEBAR; x += 16) ctx.lineTo(x, garis(x) + turun);
      ctx.lineTo(LEBAR, TINGGI);
      ctx.fill();
    };
    // A shadow under the layer above, a light upper edge, then the body.
    ctx.fillStyle = campur(warna, 0x1a0c10, 0.4);
    jalur(0);
    ctx.fillStyle = campur(warna, 0xffe8c0, 0.26);
    jalur(0.12 * M);
    ctx.fillStyle = gaya(warna);
    jalur(0.3 * M);
  }
}

/** A rounded stone: shadow, body and a light upper left. */
function lukisBatu(ctx: Ctx, r: Acak, x: number, y: number, jari: number, [gelap, badan, terang]: IsiTanah['batu']) {
  const sudut = Array.from({ length: 7 }, (_, i) => {
    const a = (PUTARAN * i) / 7;
    const jauh = jari * (0.8 + 0.35 * r());
    return [1.25 * jauh * Math.cos(a), 0.85 * jauh * Math.sin(a)] as const;
  });
  const bentuk = (skala: number, geser: number) => {
    const titik = (i: number) => {
      const [px, py] = sudut[i % 7];
      return [px * skala - geser, y + py * skala - geser] as const;
    };
    ctx.beginPath();
    for (let i = 0; i < 7; i++) {
      const [ax, ay] = titik(i);
      const [bx, by] = titik(i + 1);
      if (i === 0) ctx.moveTo((ax + titik(6)[0]) / 2, (ay + titik(6)[1]) / 2);
      ctx.quadraticCurveTo(ax, ay, (ax + bx) / 2, (ay + by) / 2);
    }
    ctx.fill();
  };
  berulang(ctx, x, () => {
    ctx.fillStyle = 'rgba(20,8,12,.35)';
    bentuk(1.08, -0.14 * jari);
    ctx.fillStyle = gaya(gelap);
    bentuk(1, 0);
    ctx.fillStyle = gaya(badan);
    bentuk(0.86, 0.08 * jari);
    ctx.fillStyle = gaya(terang);
    bentuk(0.4, 0.34 * jari);
  });
}

function lukisAkar(ctx: Ctx, r: Acak, x: number, panjang: number) {
  const arah = r() - 0.5;
  const cabang = r() < 0.5 ? -1 : 1;
  berulang(ctx, x, () => {
    ctx.lineCap = 'round';
    for (const [warna, tebal] of [
      ['#3c2016', 0.2],
      ['#d0a070', 0.11],
    ] as const) {
      ctx.strokeStyle = warna;
      for (const [dari, sampai, condong, kurus] of [
        [0, 1, arah, 1],
        [0.3, 0.85, arah + 0.5 * cabang, 0.65],
        [0.5, 1.05, arah - 0.45 * cabang, 0.55],
      ]) {
        ctx.lineWidth = tebal * M * kurus;
        ctx.beginPath();
        ctx.moveTo(arah * dari * panjang, dari * panjang);
        ctx.quadraticCurveTo(arah * dari * panjang, 0.7 * panjang, condong * panjang, sampai * panjang);
        ctx.stroke();
      }
    }
  });
}

/** Fossils are drawn in bone, with a dark rim, about the origin; one unit is their size. */
const FOSIL: readonly ((ctx: Ctx) => void)[] = [
  // A shell in a spiral.
  (ctx) => {
    ctx.arc(0, 0, 1, 0, PUTARAN);
    ctx.fill();
    ctx.stroke();
    ctx.beginPath();
    for (let a = 0; a < 2.6 * PUTARAN; a += 0.2) {
      const jari = 0.06 + (0.86 * a) / (2.6 * PUTARAN);
      ctx.lineTo(jari * Math.cos(a), jari * Math.sin(a));
    }
    ctx.stroke();
  },
  // A bone.
  (ctx) => {
    ctx.roundRect(-1, -0.18, 2, 0.36, 0.1);
    for (const x of [-1, 1]) {
      for (const y of [-0.24, 0.24]) {
        ctx.moveTo(x + 0.3, y);
        ctx.arc(x, y, 0.3, 0, PUTARAN);
      }
    }
    ctx.stroke();
    ctx.fill();
  },
  // A fish: skull, spine and ribs.
  (ctx) => {
    ctx.moveTo(-1.5, 0);
    ctx.quadraticCurveTo(-1.1, -0.6, -0.6, -0.42);
    ctx.lineTo(-0.6, 0.42);
    ctx.quadraticCurveTo(-1.1, 0.6, -1.5, 0);
    ctx.stroke();
    ctx.fill();
    ctx.beginPath();
    ctx.arc(-1.05, -0.08, 0.1, 0, PUTARAN);
    ctx.stroke();
    ctx.strokeStyle = ctx.fillStyle;
    ctx.lineWidth = 0.14;
    ctx.beginPath();
    ctx.moveTo(-0.6, 0);
    ctx.lineTo(1.2, 0);
    for (const [x, y] of [
      [-0.3, 0.5],
      [0, 0.46],
      [0.3, 0.38],
      [0.6, 0.26],
      [1.55, 0.5],
    ]) {
      ctx.moveTo(x + (x > 1 ? 0 : 0.12), -y);
      ctx.lineTo(x > 1 ? 1.15 : x, 0);
      ctx.lineTo(x + (x > 1 ? 0 : 0.12), y);
    }
    ctx.stroke();
  },
];

function lukisKristal(ctx: Ctx, r: Acak, x: number, y: number) {
  berulang(ctx, x, () => {
    for (const miring of [-0.6, 0.1, 0.7]) {
      const panjang = M * (0.6 + 0.5 * r());
      ctx.save();
      ctx.translate(0, y);
      ctx.rotate(miring);
      for (const [warna, lebar] of [
        ['#3f7fe8', 0.2],
        ['#9aeaff', 0.09],
      ] as const) {
        ctx.fillStyle = warna;
        ctx.beginPath();
        ctx.moveTo(-lebar * M, 0);
        ctx.lineTo(-lebar * M, -0.7 * panjang);
        ctx.lineTo(0, -panjang);
        ctx.lineTo(0.2 * M, -0.7 * panjang);
        ctx.lineTo(0.2 * M, 0);
        ctx.fill();
      }
      ctx.restore();
    }
  });
}

/** Turf, sand or snow that hangs over the edge in rounded drops, with its shadow on the earth below. */
function lukisBibir(ctx: Ctx, r: Acak, [gelap, badan, terang]: IsiTanah['bibir']) {
  const tetes: [x: number, lebar: number, dalam: number][] = [];
  for (let x = 0; x < LEBAR - 0.3 * M; ) {
    const lebar = Math.min(M * (0.42 + 0.5 * r()), LEBAR - x);
    tetes.push([x, lebar, M * (0.42 + 0.5 * r())]);
    x += lebar;
  }
  const lukis = (turun: number, skala: number) => {
    ctx.beginPath();
    ctx.rect(0, 0, LEBAR, Math.max(0, 0.3 * M * skala + turun));
    for (const [x, lebar, dalam] of tetes) {
      const jari = lebar / 2;
      ctx.moveTo(x, 0);
      ctx.lineTo(x, dalam * skala + turun - jari);
      ctx.arc(x + jari, Math.max(0, dalam * skala + turun - jari), jari, Math.PI, 0, true);
      ctx.lineTo(x + lebar, 0);
    }
    ctx.fill();
  };
  ctx.fillStyle = 'rgba(24,8,10,.42)';
  lukis(0.24 * M, 1);
  ctx.fillStyle = gaya(gelap);
  lukis(0, 1);
  ctx.fillStyle = gaya(badan);
  lukis(-0.1 * M, 1);
  ctx.fillStyle = gaya(terang);
  lukis(-0.12 * M, 0.42);
}

/** The cut through the ground below the road: layers with what lies in them, darker with depth. */
export function teksturTebing(tema: TemaArena): CanvasTexture {
  const { lapis, bibir, akar, fosil, batu } = ISI[tema.kunci];
  const r = buatAcak(3);
  const tekstur = buatTeksturKanvas(
    LEBAR,
    TINGGI,
    (ctx) => {
      lukisLapis(ctx, r, lapis);
      for (let i = 0; i < 150; i++) {
        const y = M * (1 + 18 * r());
        lukisBatu(ctx, r, LEBAR * r(), y, M * (0.05 + 0.09 * r()), batu);
      }
      for (let i = 0; i < 34; i++) {
        const dalam = 1.6 + 16 * r();
        lukisBatu(ctx, r, (LEBAR * (i + 0.7 * r())) / 34, M * dalam, M * (0.22 + 0.035 * dalam * (0.5 + r())), batu);
      }
      if (akar) for (let i = 0; i < 9; i++) lukisAkar(ctx, r, (LEBAR * (i + r())) / 9, M * (1.3 + 1.3 * r()));
      for (let i = 0; i < 9; i++) {
        const x = (LEBAR * (i + 0.2 + 0.6 * r())) / 9;
        const y = M * (2.9 + 4.6 * r());
        if (!fosil) {
          lukisKristal(ctx, r, x, y);
          continue;
        }
        const putar = r() - 0.5;
        berulang(ctx, x, () => {
          ctx.translate(0, y);
          ctx.rotate(putar);
          ctx.scale(0.62 * M, 0.62 * M);
          ctx.fillStyle = '#ffeccb';
          ctx.strokeStyle = 'rgba(60,26,20,.85)';
          ctx.lineWidth = 0.16;
          ctx.lineJoin = ctx.lineCap = 'round';
          ctx.beginPath();
          FOSIL[i % FOSIL.length](ctx);
        });
      }
      const gelap = ctx.createLinearGradient(0, 0, 0, TINGGI);
      gelap.addColorStop(0.15, 'rgba(20,10,28,0)');
      gelap.addColorStop(0.6, 'rgba(20,10,28,.45)');
      gelap.addColorStop(1, 'rgba(20,10,28,.9)');
      ctx.fillStyle = gelap;
      ctx.fillRect(0, 0, LEBAR, TINGGI);
      lukisBibir(ctx, r, bibir);
    },
    { repeat: [1, 1] },
  );
  // Row 0 of the canvas lies at v = 0, the top of the wall; its last row goes on below.
  tekstur.flipY = false;
  tekstur.wrapT = ClampToEdgeWrapping;
  return tekstur;
}
