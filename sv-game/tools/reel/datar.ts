// The landscape frame around a portrait game: its own picture blurred behind it, and a team on either side.
import {
  buatKuas,
  garisiJalur,
  gradasi,
  gradasiBulat,
  isiJalur,
  isiKotak,
  type Kanvas,
  type Kuas,
  kotakBulat,
} from '../bersama/kanvas';
import { beriBayangan } from '../bersama/logo';

/** How far each kind's icon is lit, 0 to 1. */
export type Sorot = Readonly<Record<string, number>>;

/** Colours that get an opacity are written "r,g,b". */
interface TimDatar {
  /** From the lowest tier up. */
  kinds: readonly string[];
  pendar: string;
  /** The glow's opacity at rest, and what a lit icon adds. */
  pekat: readonly [diam: number, tambah: number];
  panah: string;
  kilau: string;
}

export interface GayaDatar {
  tabir: readonly [warna: string, pekat: number];
  /** Which part of the picture the backdrop shows: 0 its top, 1 its bottom. */
  geserLatar: number;
  garis: string;
  tim: readonly [kiri: TimDatar, kanan: TimDatar];
  /** The teams push up and down, not towards each other. */
  tegak: boolean;
  /** The icons' size as a share of the height, and their places in the left margin. */
  ikon: number;
  letak: readonly (readonly [x: number, y: number])[];
}

export type GambarDatar = (ctx: Kuas, sumber: Kanvas, W: number, H: number, t: number, sorot?: Sorot) => void;

/** The canvas, and the panel with its left and top margin. */
type Tata = Record<'W' | 'H' | 'kiri' | 'atas' | 'lebar' | 'tinggi', number>;

const PANAH = 'M.5 0L-.08 .5V.22H-.5V-.22H-.08V-.5Z';

const rgba = (warna: string, pekat: number) => `rgba(${warna},${pekat})`;
/** A share of a margin, from the picture's edge inwards. */
const diTepi = ({ W, kiri }: Tata, sisi: number, bagian: number) => (sisi ? W - kiri * bagian : kiri * bagian);

function gambarCahaya(ctx: Kuas, { tabir, tim }: GayaDatar, tata: Tata, sorot: Sorot) {
  const { W, H, kiri } = tata;
  isiKotak(ctx, rgba(...tabir), 0, 0, W, H);
  for (const [sisi, { kinds, pendar, pekat }] of tim.entries()) {
    const nyala = pekat[0] + pekat[1] * Math.max(...kinds.map((kind) => sorot[kind] ?? 0));
    const cat = gradasi(
      ctx,
      [diTepi(tata, sisi, 0), 0, diTepi(tata, sisi, 1), 0],
      rgba(pendar, nyala),
      rgba(pendar, 0),
    );
    isiKotak(ctx, cat, sisi * (W - kiri), 0, kiri, H);
  }
  const vinyet = gradasiBulat(ctx, [W / 2, H / 2, 0.3 * H, 0.62 * W], rgba(tabir[0], 0), rgba(tabir[0], 0.5));
  isiKotak(ctx, vinyet, 0, 0, W, H);
}

function gambarPanah(ctx: Kuas, { tim, tegak, garis }: GayaDatar, tata: Tata, t: number) {
  const { H } = tata;
  const besar = (tegak ? 0.2 : 0.16) * H;
  for (let i = 0; i < 3; i++) {
    const fase = (0.22 * t + i / 3) % 1;
    const jalan = 1.1 * fase - 0.05;
    for (const [sisi, { panah }] of tim.entries()) {
      ctx.save();
      ctx.globalAlpha = (tegak ? 0.16 : 0.15) * Math.sin(Math.PI * fase);
      if (tegak) ctx.translate(diTepi(tata, sisi, 0.5), H * (sisi ? jalan : 1 - jalan));
      else ctx.translate(diTepi(tata, sisi, jalan), 0.25 * (i + 1) * H);
      ctx.rotate(Math.PI * (sisi - (tegak ? 0.5 : 0)));
      ctx.scale(besar, besar);
      ctx.lineJoin = 'round';
      isiJalur(ctx, panah, PANAH);
      garisiJalur(ctx, garis, 0.05, PANAH);
      ctx.restore();
    }
  }
}

function gambarIkon(
  ctx: Kuas,
  gaya: GayaDatar,
  tata: Tata,
  ikon: ReadonlyMap<string, Kanvas>,
  t: number,
  sorot: Sorot,
) {
  const { H } = tata;
  const besar = gaya.ikon * H;
  for (const [sisi, { kinds, kilau }] of gaya.tim.entries()) {
    for (const [i, kind] of kinds.entries()) {
      const gambar = ikon.get(kind);
      if (!gambar) continue;
      const nyala = sorot[kind] ?? 0;
      const sisiIkon = besar * (1 + 0.16 * nyala);
      const [X, Y] = gaya.letak[i];
      const ayun = 0.008 * Math.sin(2.1 * t + 1.7 * (i + sisi * kinds.length)) - 0.012 * nyala;
      const x = diTepi(tata, sisi, X);
      const y = H * ((gaya.tegak && sisi ? 1 - Y : Y) + ayun);
      if (nyala > 0.02) {
        const warna = [rgba(kilau, 0.75 * nyala), [rgba(kilau, 0.3 * nyala), 0.55], rgba(kilau, 0)] as const;
        const cat = gradasiBulat(ctx, [x, y, 0, 0.62 * sisiIkon], ...warna);
        isiKotak(ctx, cat, x - besar, y - besar, 2 * besar, 2 * besar);
      }
      const skala = sisiIkon / Math.max(gambar.width, gambar.height);
      const [w, h] = [skala * gambar.width, skala * gambar.height];
      ctx.drawImage(gambar, x - w / 2, y - h / 2, w, h);
    }
  }
}

function gambarPanel(ctx: Kuas, sumber: Kanvas, garis: string, { H, kiri, atas, lebar, tinggi }: Tata) {
  const tebal = 0.009 * H;
  const bentuk = (d: number) => kotakBulat(kiri - d, atas - d, lebar + 2 * d, tinggi + 2 * d, 0.03 * H + d);
  ctx.save();
  beriBayangan(ctx, 0.55, 0.045 * H, 0.012 * H);
  isiJalur(ctx, garis, bentuk(tebal));
  ctx.restore();
  ctx.save();
  ctx.clip(bentuk(0));
  ctx.drawImage(sumber, kiri, atas, lebar, tinggi);
  ctx.restore();
  garisiJalur(ctx, 'rgba(255,246,230,.85)', 0.4 * tebal, bentuk(-0.2 * tebal));
}

/** Smears a small picture along one axis: the mean of its shifted copies, as not every browser has canvas filters. */
function ratakan(ke: Kuas, { canvas }: Kuas, dx: number, dy: number) {
  let jumlah = 0;
  for (const geser of [0, 1, -1, 2, -2, 3, -3, 4, -4, 5, -5, 6, -6]) {
    const bobot = Math.exp(-(geser ** 2) / 18);
    jumlah += bobot;
    ke.globalAlpha = bobot / jumlah;
    ke.drawImage(canvas, geser * dx, geser * dy);
  }
  ke.globalAlpha = 1;
}

/** A kind that has no picture in `ikon` is left out. */
export function buatGambarDatar(gaya: GayaDatar, ikon: ReadonlyMap<string, Kanvas>): GambarDatar {
  let kecil: Kuas | undefined;
  let kabur: Kuas | undefined;
  return (ctx, sumber, W, H, t, sorot = {}) => {
    const tinggi = 0.94 * H;
    const lebar = (tinggi * 9) / 16;
    const tata = { W, H, lebar, tinggi, kiri: (W - lebar) / 2, atas: (H - tinggi) / 2 };
    kecil ??= buatKuas(90, 160);
    kabur ??= buatKuas(90, 160);
    kecil.drawImage(sumber, 0, 0, 90, 160);
    ratakan(kabur, kecil, 1, 0);
    ratakan(kecil, kabur, 0, 1);
    const tinggiLatar = (W * 16) / 9;
    ctx.drawImage(kecil.canvas, 0, (H - tinggiLatar) * gaya.geserLatar, W, tinggiLatar);
    gambarCahaya(ctx, gaya, tata, sorot);
    gambarPanah(ctx, gaya, tata, t);
    gambarIkon(ctx, gaya, tata, ikon, t, sorot);
    gambarPanel(ctx, sumber, gaya.garis, tata);
  };
}
