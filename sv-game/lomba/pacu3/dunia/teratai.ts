import { modulo } from '../../../runtime/kanvas/easing';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  isiGarisLomba,
  jalurElipsLomba,
  lapisTetapLomba,
} from '../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import type { PoseLapis } from '../seni/daftar';
import { faktorKedalamanPacu3 } from './geser';

// The quiet life of the near water: lotus that drifts by, rings of fish, and the sun's path. It is kept in the water's own
// colours, since the gift cards stand over it.

const [LEBAR, TINGGI] = [230, 104];
const RAPAT = 1.5;
const GARIS = '#14585A';
// biome-ignore format: rows of figures
const DAUN = [[52, 62, 36, 12, 0.3], [176, 58, 30, 10, 2.6], [104, 78, 48, 16, 5.4], [160, 84, 26, 8, 1.2]] as const;
const KELOPAK = [-1.25, 1.25, -0.85, 0.85, -0.42, 0.42, 0] as const;

/** A leaf seen at a slant, with the notch that makes it one of a lotus. */
function daun(ctx: Ctx, [x, y, rx, ry, celah]: (typeof DAUN)[number]) {
  gambarElipsLomba(ctx, x + 3, y + 5, rx + 5, ry + 3, 'rgba(8,66,76,.4)');
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.ellipse(x, y, rx, ry, 0, celah + 0.22, celah + 6.06);
  ctx.closePath();
  isiGarisLomba(ctx, '#3FA37A', 2.5, GARIS);
  jalurElipsLomba(ctx, x - 0.16 * rx, y - 0.24 * ry, 0.62 * rx, 0.5 * ry);
  isiGarisLomba(ctx, 'rgba(150,226,170,.5)', 0);
}

function kelopak(ctx: Ctx, miring: number, tinggi: number) {
  const [x, y] = [Math.sin(miring) * tinggi, -Math.cos(miring) * tinggi];
  const [sx, sy] = [0.36 * y, -0.36 * x];
  ctx.beginPath();
  ctx.moveTo(0, 0);
  ctx.quadraticCurveTo(0.55 * x + sx, 0.55 * y + sy, x, y);
  ctx.quadraticCurveTo(0.55 * x - sx, 0.55 * y - sy, 0, 0);
}

function bunga(ctx: Ctx, x: number, y: number, tinggi: number) {
  ctx.save();
  ctx.translate(x, y);
  for (const [i, miring] of KELOPAK.entries()) {
    kelopak(ctx, miring, tinggi * (i < 2 ? 0.86 : 1));
    isiGarisLomba(ctx, ['#E58FB4', '#F2AECA', '#FBD3E2'][i >> 1] ?? '#FFE8F0', 2, '#8C3F68');
  }
  gambarElipsLomba(ctx, 0, -0.1 * tinggi, 0.2 * tinggi, 0.1 * tinggi, '#FFD76A');
  ctx.restore();
}

const rumpun = [true, false].map((berbunga) =>
  lapisTetapLomba(() => {
    const ctx = buatKanvasLomba(LEBAR * RAPAT, TINGGI * RAPAT);
    ctx.scale(RAPAT, RAPAT);
    for (const satu of berbunga ? DAUN : DAUN.slice(1, 3)) daun(ctx, satu);
    if (berbunga) bunga(ctx, 74, 66, 34);
    bunga(ctx, 134, 72, berbunga ? 22 : 26);
    return ctx.canvas;
  }),
);

const PERIODE = 1500;
/** Place on the water, size, and which of the two. */
// biome-ignore format: rows of figures
const RUMPUN = [[70, 842, 0.52, 1], [590, 900, 0.66, 0], [1120, 868, 0.56, 1], [310, 1000, 0.86, 0], [900, 1040, 0.94, 1]] as const;

function gambarRumpun(ctx: Ctx, { gx, t = 0 }: PoseLapis) {
  for (const [awal, y, skala, jenis] of RUMPUN) {
    const x = modulo(awal - gx * faktorKedalamanPacu3(y), PERIODE) - LEBAR;
    if (x > LEBAR_PANGGUNG_LOMBA) continue;
    const ayun = 1.6 * Math.sin(1.1 * t + awal);
    ctx.drawImage(rumpun[jenis](), x, y + ayun - 0.7 * TINGGI * skala, LEBAR * skala, TINGGI * skala);
  }
}

/** A fish touches the surface here and there; each place has its own moment. */
const IKAN = { jumlah: 4, jeda: 5.2, lama: 2.6 };
/** How much later each of its rings sets out, as a share of their life. */
const SUSUL = [0, 0.22] as const;

function gambarLingkarIkan(ctx: Ctx, { gx, t = 0 }: PoseLapis) {
  const alfa = ctx.globalAlpha;
  for (let i = 0; i < IKAN.jumlah; i++) {
    const waktu = t / IKAN.jeda + i / IKAN.jumlah;
    const umur = ((waktu % 1) * IKAN.jeda) / IKAN.lama;
    if (umur >= 1) continue;
    const y = 800 + 74 * i;
    const x = modulo(390 * i + 517 * Math.floor(waktu) - gx * faktorKedalamanPacu3(y), 900) - 90;
    ctx.globalAlpha = alfa * 0.5 * (1 - umur);
    for (const susul of SUSUL) {
      const jari = umur - susul;
      if (jari <= 0) continue;
      jalurElipsLomba(ctx, x, y, 10 + 74 * jari, 3 + 17 * jari);
      isiGarisLomba(ctx, null, 2.5, '#D6FFF2');
    }
  }
  ctx.globalAlpha = alfa;
}

/** The sun stands still over the river, and so does its broken path, which widens towards the viewer. */
const KILAU = { x: 612, baris: 15, dari: 470, selang: 40 };

function gambarKilauMatahari(ctx: Ctx, { t = 0 }: PoseLapis) {
  const alfa = ctx.globalAlpha;
  ctx.beginPath();
  for (let i = 0; i < KILAU.baris; i++) {
    const y = KILAU.dari + KILAU.selang * i;
    const lebar = (26 + 7 * i) * (0.7 + 0.3 * Math.sin(1.7 * t + 2.3 * i));
    const x = KILAU.x + 16 * Math.sin(0.9 * t + 1.9 * i) - lebar / 2;
    const tebal = 2 + 0.3 * i;
    ctx.moveTo(x, y);
    ctx.quadraticCurveTo(x + lebar / 2, y - tebal, x + lebar, y);
    ctx.quadraticCurveTo(x + lebar / 2, y + tebal, x, y);
  }
  ctx.globalAlpha = 0.42 * alfa;
  isiGarisLomba(ctx, '#FFF3C0', 0);
  ctx.globalAlpha = alfa;
}

export function gambarKehidupanAirPacu3(ctx: Ctx, pose: PoseLapis) {
  gambarKilauMatahari(ctx, pose);
  gambarLingkarIkan(ctx, pose);
  gambarRumpun(ctx, pose);
}
