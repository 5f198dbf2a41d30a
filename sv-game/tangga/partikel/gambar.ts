import { campur, EASING, jepitSatu } from '../../runtime/kanvas/easing';
import { gambarBintang, gambarHati } from '../seni/cap';
import { type Ctx, garisi, isiJalur, jalurElips, jalurLingkaran } from '../seni/kanvas';
import { gambarSpriteTangga } from '../seni/sprite';
import { teksGarisGanda } from '../seni/teks';
import { type JenisPartikel, KOLAM_PARTIKEL, type PartikelTangga } from './kolam';

/** Paints a particle at its present size; `lewat` is the share of its life that has passed. */
type Pelukis = (ctx: Ctx, butir: PartikelTangga, ukuran: number, lewat: number) => void;

/** The share of a word's life in which it springs up, and from which it fades. */
const [KATA_MUNCUL, KATA_PUDAR] = [0.18, 0.7];

const opsiSprite = { skala: 1, sudut: 0 };

const cakram: Pelukis = (ctx, { x, y, warna }, ukuran) => {
  jalurLingkaran(ctx, x, y, ukuran);
  isiJalur(ctx, warna);
};

function keping(ctx: Ctx, { x, y, rot, warna }: PartikelTangga, lebar: number, tinggi: number) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(rot);
  ctx.fillStyle = warna;
  ctx.fillRect(-lebar / 2, -tinggi / 2, lebar, tinggi);
  ctx.restore();
}

/** A line to where the particle's speed would take it in so many seconds. */
function coret(ctx: Ctx, { x, y, vx, vy, warna }: PartikelTangga, tebal: number, detik: number) {
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.lineTo(x + detik * vx, y + detik * vy);
  garisi(ctx, tebal, warna);
}

const PELUKIS: Readonly<Record<JenisPartikel, Pelukis>> = {
  bulat: cakram,
  asap: cakram,
  bintang: (ctx, { x, y, rot, warna }, ukuran) => gambarBintang(ctx, x, y, ukuran, rot, warna),
  hati: (ctx, { x, y, warna }, ukuran) => gambarHati(ctx, x, y, ukuran, warna),
  konfeti: (ctx, butir, ukuran) => keping(ctx, butir, 2 * ukuran, ukuran * (Math.abs(Math.cos(2 * butir.rot)) + 0.2)),
  pita: (ctx, butir, ukuran) =>
    keping(ctx, butir, 0.7 * ukuran, 2 * ukuran * (0.25 + Math.abs(Math.sin(9 * butir.t + butir.vr)))),
  jejak: (ctx, butir, ukuran) => keping(ctx, butir, 2 * ukuran, 4),
  garis: (ctx, butir, ukuran) => coret(ctx, butir, ukuran, 0.05),
  daun(ctx, { x, y, rot, warna }, ukuran) {
    jalurElips(ctx, x, y, ukuran, 0.45 * ukuran, rot);
    isiJalur(ctx, warna);
  },
  percik(ctx, butir, ukuran) {
    const laju = Math.sqrt(butir.vx ** 2 + butir.vy ** 2) || 1;
    coret(ctx, butir, ukuran, -Math.min(30, 0.03 * laju + 4) / laju);
  },
  cincin(ctx, { x, y, garis, warna }, ukuran, lewat) {
    jalurLingkaran(ctx, x, y, ukuran);
    garisi(ctx, Math.max(1, garis * (1 - lewat)), warna);
  },
  teks(ctx, { x, y, rot, teks, warna }, ukuran, lewat) {
    const skala = lewat < KATA_MUNCUL ? EASING.outBackKuat(lewat / KATA_MUNCUL) : 1;
    ctx.save();
    ctx.translate(x, y);
    ctx.rotate(rot);
    ctx.scale(skala, skala);
    teksGarisGanda(ctx, teks, 0, 0, ukuran, warna);
    ctx.restore();
  },
  sprite(ctx, { x, y, rot, sp, sk, u0 }, ukuran) {
    opsiSprite.skala = (sk * ukuran) / u0;
    opsiSprite.sudut = rot;
    gambarSpriteTangga(ctx, sp, x, y, opsiSprite);
  },
};

function pudar(jenis: JenisPartikel, lewat: number): number {
  if (jenis === 'asap') return 0.55 * (1 - lewat);
  if (jenis === 'cincin') return 1 - lewat;
  if (jenis === 'teks') return Math.min(1, (1 - lewat) / (1 - KATA_PUDAR));
  return 1 - lewat * lewat;
}

/** Draws the screen's or the world's particles; with `teks`, only the words (true) or only the rest (false). */
export function gambarPartikel(ctx: Ctx, layar: boolean, teks?: boolean) {
  ctx.save();
  for (const butir of KOLAM_PARTIKEL) {
    if (!butir.hidup || butir.tunda > 0 || butir.layar !== layar) continue;
    if (teks !== undefined && teks !== (butir.jenis === 'teks')) continue;
    const lewat = butir.t / butir.umur;
    ctx.globalAlpha = jepitSatu(butir.a * pudar(butir.jenis, lewat));
    PELUKIS[butir.jenis](ctx, butir, campur(butir.u0, butir.u1, lewat), lewat);
  }
  ctx.restore();
}
