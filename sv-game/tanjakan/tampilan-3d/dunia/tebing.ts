import { type CanvasTexture, ClampToEdgeWrapping, Color } from 'three';
import { type Acak, buatAcak, buatTeksturKanvas, jepit } from '../../../runtime/tiga-d/kit';
import type { TemaArena } from '../../tipe';

/** The ground repeats its layers, pebbles and cracks after this many metres, in both directions. */
const METER_UBIN = 8;
/** The same in the units of its drawing. */
const UBIN = 256;
/** Tiles in one picture, so that what lies in the ground comes back less often than the ground itself. */
const KOLOM = 4;
const BARIS = 3;
/** What the picture of the ground measures in the world. */
export const METER_TEBING = { lebar: KOLOM * METER_UBIN, tinggi: BARIS * METER_UBIN };
/** Pixels of a metre. */
const M = 48;
const LEBAR = METER_TEBING.lebar * M;
const TINGGI = METER_TEBING.tinggi * M;
/** Height of the strip with what hangs down from the edge, m. */
export const TINGGI_BIBIR = 3;
const PUTARAN = 2 * Math.PI;

type Ctx = CanvasRenderingContext2D;

/** What lies in the ground of a theme. */
interface IsiTanah {
  /** Colours of the broad layers from the top down. */
  lapis: readonly number[];
  akar: boolean;
  /** Shells, bones and fish, or else crystals. */
  fosil: boolean;
}

const ISI: Record<TemaArena['kunci'], IsiTanah> = {
  rumput: { lapis: [0x7a4a28, 0x9a5f34, 0xb97a44, 0x8f5433, 0x6b3c2a], akar: true, fosil: true },
  gurun: { lapis: [0xd08a46, 0xe6a65c, 0xc4713a, 0xdb9150, 0xa5562f], akar: false, fosil: true },
  salju: { lapis: [0x7f8ba6, 0x93a6c4, 0x7a8cae, 0x6f83a6, 0x566a90], akar: true, fosil: true },
  bulan: { lapis: [0x646a80, 0x757b92, 0x5c6278, 0x50566e, 0x40455e], akar: false, fosil: false },
};
/** Where they begin, m. */
const BATAS_LAPIS = [0, 3, 7.5, 12.5, 18];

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

/** The broad layers, in which the colour of the cut prevails. */
function lukisLapis(ctx: Ctx, r: Acak, lapis: readonly number[], sisi: number) {
  for (const [i, rona] of lapis.entries()) {
    const warna = new Color(rona).lerp(new Color(sisi), 0.4).getHex();
    const garis = i ? buatGelombang(r, BATAS_LAPIS[i] * M, 0.32 * M) : () => 0;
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

/** What every tile of the ground has, in its own units: thin layers with a light upper edge, pebbles and cracks. */
function lukisUbin(ctx: Ctx, r: Acak) {
  for (let n = 0; n < 6; n++) {
    const gelap = 0.06 + 0.08 * r();
    const atas = (UBIN / 6) * n + 10 * r();
    const tebal = 6 + 16 * r();
    const fase = PUTARAN * r();
    // Whole waves, so that the layer goes on in the next tile.
    const ombak = (x: number) => 3 * Math.sin((PUTARAN * x) / UBIN + fase) + Math.sin((3 * PUTARAN * x) / UBIN - fase);
    const jalur = (warna: string, naik: number, turun: number) => {
      ctx.fillStyle = warna;
      ctx.beginPath();
      for (let x = 0; x <= UBIN; x += 4) ctx.lineTo(x, atas + naik + ombak(x));
      for (let x = UBIN; x >= 0; x -= 4) ctx.lineTo(x, atas + turun + ombak(x + 40 * (n % 3)));
      ctx.fill();
    };
    jalur(`rgb(0 0 0 / ${gelap})`, 0, tebal);
    jalur('rgb(255 214 150 / .16)', -1.5, 0.5);
  }
  for (let i = 0; i < 70; i++) {
    const lekuk = r() < 0.5;
    const alfa = 0.08 + 0.12 * r();
    const x = UBIN * r();
    const [y, rx, ry, putar] = [UBIN * r(), 3 + 9 * r(), 2 + 6 * r(), 3 * r()];
    // The rows of tiles are shifted against each other: nothing may reach from one into the next.
    const tengah = jepit(y, 14, UBIN - 14);
    const elips = (warna: string, dx: number, dy: number, besar: number) => {
      ctx.fillStyle = warna;
      ctx.beginPath();
      ctx.ellipse(x + dx, tengah + dy, besar * rx, besar * ry, putar, 0, PUTARAN);
      ctx.fill();
    };
    for (const dx of [-UBIN, 0, UBIN]) {
      if (lekuk) elips(`rgb(0 0 0 / ${alfa})`, dx, 0, 0.8);
      else {
        elips(`rgb(0 0 0 / ${alfa})`, dx + 0.8, 1.2, 0.7);
        elips(`rgb(255 255 255 / ${alfa})`, dx, 0, 0.66);
      }
    }
  }
  ctx.strokeStyle = 'rgb(0 0 0 / .18)';
  ctx.lineWidth = 2;
  ctx.lineJoin = ctx.lineCap = 'round';
  for (let i = 0; i < 5; i++) {
    let x = UBIN * r();
    let y = 12;
    const titik = [[x, y]];
    for (let n = 0; n < 6; n++) {
      x += (r() - 0.5) * 30;
      y += 14 + 22 * r();
      titik.push([x, y]);
    }
    for (const dx of [-UBIN, 0, UBIN]) {
      ctx.beginPath();
      for (const [px, py] of titik) ctx.lineTo(px + dx, py);
      ctx.stroke();
    }
  }
}

function buatUbin(r: Acak) {
  const kanvas = document.createElement('canvas');
  kanvas.width = kanvas.height = METER_UBIN * M;
  const ctx = kanvas.getContext('2d')!;
  ctx.scale(kanvas.width / UBIN, kanvas.height / UBIN);
  lukisUbin(ctx, r);
  return kanvas;
}

/** A rounded stone: shadow, body and a light upper left. */
function lukisBatu(ctx: Ctx, r: Acak, x: number, y: number, jari: number, [gelap, badan, terang]: readonly string[]) {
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
    ctx.fillStyle = gelap;
    bentuk(1, 0);
    ctx.fillStyle = badan;
    bentuk(0.86, 0.08 * jari);
    ctx.fillStyle = terang;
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
  const batang = [-0.6, 0.1, 0.7].map((miring) => [miring, M * (0.6 + 0.5 * r())]);
  berulang(ctx, x, () => {
    for (const [miring, panjang] of batang) {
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

/** Turf, sand or snow that hangs over the edge in rounded drops, with its shadow and its roots on the earth below. */
export function teksturBibir({ kunci, tanah, tanahGelap }: TemaArena): CanvasTexture {
  const r = buatAcak(3);
  const tinggi = TINGGI_BIBIR * M;
  const tetes: [x: number, lebar: number, dalam: number][] = [];
  for (let x = 0; x < LEBAR - 0.3 * M; ) {
    const lebar = Math.min(M * (0.36 + 0.3 * r()), LEBAR - x);
    tetes.push([x, lebar, M * (0.44 + 0.31 * r())]);
    x += lebar;
  }
  const tekstur = buatTeksturKanvas(
    LEBAR,
    tinggi,
    (ctx) => {
      const lukis = (turun: number, skala: number) => {
        ctx.beginPath();
        ctx.rect(0, 0, LEBAR, Math.max(0, 0.31 * M * skala + turun));
        for (const [x, lebar, dalam] of tetes) {
          const jari = lebar / 2;
          const dasar = Math.max(0, dalam * skala + turun - jari);
          ctx.moveTo(x, 0);
          ctx.lineTo(x, dasar);
          ctx.arc(x + jari, dasar, jari, Math.PI, 0, true);
          ctx.lineTo(x + lebar, 0);
        }
        ctx.fill();
      };
      if (ISI[kunci].akar)
        for (let i = 0; i < 7; i++) lukisAkar(ctx, r, (LEBAR * (i + r())) / 7, M * (1.1 + 1.3 * r()));
      ctx.fillStyle = 'rgb(24 8 10 / .42)';
      lukis(0.2 * M, 1);
      ctx.fillStyle = campur(tanahGelap, 0x000000, 0.3);
      lukis(0, 1);
      ctx.fillStyle = gaya(tanah);
      lukis(-0.1 * M, 1);
      ctx.fillStyle = campur(tanah, 0xffffa0, 0.1);
      lukis(-0.12 * M, 0.42);
    },
    { repeat: [1, 1] },
  );
  tekstur.flipY = false;
  tekstur.wrapT = ClampToEdgeWrapping;
  return tekstur;
}

/** The cut through the ground below the road, with what lies in it. */
export function teksturTebing({ kunci, sisi }: TemaArena): CanvasTexture {
  const { lapis, fosil } = ISI[kunci];
  const r = buatAcak(3);
  const ubin = buatUbin(r);
  const batu = [campur(sisi, 0x000000, 0.35), campur(sisi, 0xffffff, 0.16), campur(sisi, 0xffffff, 0.42)];
  const tekstur = buatTeksturKanvas(
    LEBAR,
    TINGGI,
    (ctx) => {
      lukisLapis(ctx, r, lapis, sisi);
      // The rows of tiles are shifted against each other, so that their cracks do not join up.
      for (let baris = 0; baris < BARIS; baris++) {
        for (let kolom = -1; kolom < KOLOM; kolom++) {
          ctx.drawImage(ubin, (kolom + baris / BARIS) * METER_UBIN * M, baris * METER_UBIN * M);
        }
      }
      for (let i = 0; i < 26; i++) {
        const y = M * (1.6 + (METER_TEBING.tinggi - 3) * r());
        lukisBatu(ctx, r, (LEBAR * (i + 0.7 * r())) / 26, y, M * (0.2 + 0.3 * r()), batu);
      }
      for (let i = 0; i < 12; i++) {
        const x = (LEBAR * (((5 * i) % 12) + 0.2 + 0.6 * r())) / 12;
        const y = M * (2.4 + ((METER_TEBING.tinggi - 4) * (i + r())) / 12);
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
    },
    { repeat: [1, 1] },
  );
  // Row 0 of the canvas lies at v = 0, the top of the wall.
  tekstur.flipY = false;
  return tekstur;
}
