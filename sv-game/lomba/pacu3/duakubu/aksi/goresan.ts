import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { ingat } from '../../../../runtime/kanvas/hafalan';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import type { Tim } from '../../../../shared/tim';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  isiGarisLomba,
  jalurElipsLomba,
  PUTARAN,
  taruhLomba,
} from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import { LAJUR_DUAKUBU_PACU3 as LAJUR, Y_BATAS_LAJUR } from '../lajur';
import { ambilPeranDuaKubuPacu3, type PeranSeni } from '../seni/peran';
import { gambarStikerDuaKubuPacu3, type StikerDuaKubu, tebalGarisStikerDuaKubuPacu3 } from '../seni/stiker';

// The water, foam and light round the animals.

export const GARIS_BUIH = 'rgba(66,23,14,.55)';
export const PUTIH_TIPIS = 'rgba(255,255,255,.9)';

/** Saves the context and keeps its drawing between two heights; `g.restore()` ends it. */
export function batasiTinggi(g: Ctx, atas: number, bawah: number) {
  g.save();
  g.beginPath();
  g.rect(-400, atas, 1600, bawah - atas);
  g.clip();
}

/** A sticker of which the part under the water line `air` is hidden. */
export function gambarTerendam(
  g: Ctx,
  stiker: StikerDuaKubu | null,
  x: number,
  y: number,
  air: number,
  alpha = 1,
  putar = 0,
  skala = 1,
) {
  batasiTinggi(g, 0, air + 1.5);
  gambarStikerDuaKubuPacu3(g, stiker, x, y, alpha, putar, skala);
  g.restore();
}

/**
 * The height up to which an animal that stands `turun` below its lane's water line leaves the far boat free.
 * It does not follow the boat's bobbing, or every frame would need a new sticker.
 */
export function batasTinggiDuaKubuPacu3(tim: Tim, turun: number, h: number): number {
  if (tim === 'mundur') return h;
  return Math.max(
    20,
    Math.min(h, (LAJUR.maju.air + turun - Y_BATAS_LAJUR - 3) / (1 + tebalGarisStikerDuaKubuPacu3(h) / h)),
  );
}

/** The height at which a role's picture is so wide. */
export function tinggiSelebar(peran: PeranSeni, lebar: number): number {
  const seni = ambilPeranDuaKubuPacu3(peran);
  return seni ? (lebar * seni.h) / seni.w : lebar;
}

/** The middle of something `w` wide that lies before a bow and stays mostly on the stage. */
export const xDepanHaluanDuaKubuPacu3 = (haluan: number, w: number): number =>
  Math.min(720 - 0.25 * w, haluan + 14 + 0.5 * w);

export function gambarBuihDuaKubuPacu3(
  g: Ctx,
  x0: number,
  x1: number,
  y: number,
  t: number,
  banyak: number,
  besar: number,
) {
  for (let k = 0; k < banyak; k++) {
    const f = besar * (0.7 + 0.3 * Math.sin(5 * t + 1.7 * k));
    jalurElipsLomba(
      g,
      x0 + (x1 - x0) * (banyak > 1 ? k / (banyak - 1) : 0.5),
      y + 1.5 * Math.sin(4 * t + k),
      1.6 * f,
      0.55 * f,
    );
    isiGarisLomba(g, PALET.buih, 1.5, GARIS_BUIH);
  }
}

const JARI_PENDAR = 32;
const pendar = ingat((warna: string) => {
  const ctx = buatKanvasLomba(2 * JARI_PENDAR, 2 * JARI_PENDAR);
  ctx.translate(JARI_PENDAR, JARI_PENDAR);
  const gradien = ctx.createRadialGradient(0, 0, 0.15 * JARI_PENDAR, 0, 0, JARI_PENDAR);
  gradien.addColorStop(0, warna);
  gradien.addColorStop(1, `${warna}00`);
  gambarElipsLomba(ctx, 0, 0, JARI_PENDAR, JARI_PENDAR, gradien);
  return ctx.canvas;
});

export function gambarPendarDuaKubuPacu3(g: Ctx, x: number, y: number, r: number, warna: string, kuat: number) {
  const pekat = g.globalAlpha;
  g.globalAlpha *= 0.55 * jepitSatu(kuat);
  g.drawImage(pendar(warna), x - r, y - r, 2 * r, 2 * r);
  g.globalAlpha = pekat;
}

/** A ring on the water with drops above it, as `p` goes from 0 to 1. */
export function gambarRiakDuaKubuPacu3(g: Ctx, x: number, y: number, p: number, r: number) {
  if (p < 0 || p > 1) return;
  const pekat = g.globalAlpha;
  g.globalAlpha *= 1 - p;
  jalurElipsLomba(g, x, y, r * (0.4 + p), 0.28 * r * (0.4 + p));
  isiGarisLomba(g, null, 5 * (1 - p) + 1, PALET.buih);
  const jauh = r * (0.3 + 0.9 * p);
  const tetes = 4 * (1 - p) + 1.5;
  for (let k = 0; k < 6; k++) {
    const sudut = Math.PI * (1 + k / 5);
    gambarElipsLomba(
      g,
      x + jauh * Math.cos(sudut),
      y + 0.9 * jauh * Math.sin(sudut) - 30 * p,
      tetes,
      tetes,
      PALET.buih,
    );
  }
  g.globalAlpha = pekat;
}

export function gambarGarisLajuDuaKubuPacu3(g: Ctx, x: number, y: number, banyak: number, t: number, warna: string) {
  for (let k = 0; k < banyak; k++) {
    const kiri = x + ((900 * t + 97 * k) % 170) - 85;
    const kanan = kiri + 56 + 22 * (k % 3);
    jalurGaris(g, kiri, y + 13 * k, kanan, y + 13 * k);
    isiGarisLomba(g, null, 6, warna);
    jalurGaris(g, kiri + 4, y + 13 * k, kanan - 4, y + 13 * k);
    isiGarisLomba(g, null, 2.5, PUTIH_TIPIS);
  }
}

// biome-ignore format: a ball a record
const BOLA_SEMBUR = [
  { x: 0, y: 0, r: 1 }, { x: -0.7, y: 0.2, r: 0.75 }, { x: 0.7, y: 0.15, r: 0.8 },
  { x: -0.3, y: -0.6, r: 0.7 }, { x: 0.4, y: -0.55, r: 0.65 }, { x: 0, y: 0.55, r: 0.6 },
];

function isiSembur(g: Ctx, s: number, t: number, lebih: number, warna: string) {
  g.beginPath();
  for (const { x, y, r } of BOLA_SEMBUR) {
    const jari = 0.55 * s * r * (1 + 0.06 * Math.sin(7 * t + 5 * x)) + lebih;
    g.moveTo(x * s + jari, y * s);
    g.arc(x * s, y * s, jari, 0, PUTARAN);
  }
  isiGarisLomba(g, warna, 0);
}

/** A cloud of the elephant's sneeze. */
export function gambarSemburDuaKubuPacu3(g: Ctx, x: number, y: number, s: number, t: number, alpha = 1) {
  taruhLomba(g, x, y);
  g.globalAlpha *= alpha;
  isiSembur(g, s, t, 3, PALET.garis);
  isiSembur(g, s, t, 0, PALET.putih);
  gambarElipsLomba(g, -0.25 * s, -0.25 * s, 0.18 * s, 0.18 * s, 'rgba(190,240,255,.7)');
  g.restore();
}

export function gambarGelembung(g: Ctx, x: number, y: number, r: number, tebal: number, alpha: number) {
  const pekat = g.globalAlpha;
  g.globalAlpha *= jepitSatu(alpha);
  jalurElipsLomba(g, x, y, r, r);
  isiGarisLomba(g, 'rgba(190,240,255,.4)', tebal, PALET.putih);
  g.globalAlpha = pekat;
}

export function gambarDaun(g: Ctx, x: number, y: number, skala: number, putar: number) {
  taruhLomba(g, x, y, skala, putar);
  gambarElipsLomba(g, 0, 0, 11, 5, '#5DBB4A', 2);
  jalurGaris(g, -9, 0, 9, 0);
  isiGarisLomba(g, null, 1.2, '#2F7A2A');
  g.restore();
}
