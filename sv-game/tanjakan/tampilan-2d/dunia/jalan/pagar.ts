// What stands on the road line: zone gates, roped posts and spectators.
import { acakTetap, type Ctx, gambarSpriteP2, lingkaran, type Proyeksi2d, pxPerMeter, tarikGaris } from '../../kuas';
import { garisi, petak, petakBulat, pilih, tulis } from '../coret';
import type { Gapura } from '../zona';
import type { InfoJalan } from './jalur';

/**
 * Posts and spectators are placed by slot number along the road, which keeps them in place
 * whatever part of it is in view.
 */
const JARAK_TIANG_M = 22;
const SLOT_PENONTON_M = 12;
/** Spectators this near the host cheer. */
const DEKAT_M = 14;
const BAJU = ['#E24A4A', '#3F7AD9', '#F2B233', '#34A853', '#9B59B6'];
const KULIT = '#E8B98C';

/**
 * Gives six picture names, so 'pen-sorak' becomes 'pen-sorak-01' to 'pen-sorak-06'.
 */
const berenam = (awalan: string) => [1, 2, 3, 4, 5, 6].map((i) => `${awalan}-0${i}`);
const SPRITE_SORAK = berenam('pen-sorak');
/**
 * The cheering figures are listed here too, so some bystanders far from the host also have their
 * arms-up pictures.
 */
const SPRITE_PENONTON = [
  ...SPRITE_SORAK,
  ...berenam('pen-ramai'),
  ...['sekolah', 'ibu', 'bapak', 'gadis', 'caping', 'kakek', 'anak2', 'bola'].map((nama) => `pn-${nama}`),
];

export function gambarGapura(ctx: Ctx, gapura: readonly Gapura[], { P, W }: InfoJalan): void {
  const px = pxPerMeter(P);
  for (const { x: letak, zona, i } of gapura) {
    const x = P.sx(letak);
    if (x < -200 || x > W + 200) continue;
    const atas = P.syH(letak, 6.4);
    for (let sisi = -1; sisi <= 1; sisi += 2) {
      // Each post reaches its own ground, which on a slope is not the gate's.
      const kaki = Math.max(P.syH(letak, 0), P.syH(letak + 3.2 * sisi, 0));
      petak(ctx, x + 3.2 * sisi * px - 5, atas, 10, kaki - atas, '#5A3A22');
    }
    // The board is 7.6 m wide and the posts stand 3.2 m from the middle, so it juts out 0.6 m past
    // each of them.
    petakBulat(ctx, x - 3.8 * px, atas - 26, 7.6 * px, 46, 8, '#C0392B');
    garisi(ctx, '#FFD23F', 3);
    tulis(ctx, zona.nama, x, atas - 3, 20, '#fff', 7.2 * px, '#5A1710');
    tulis(ctx, i ? 'ZONA BARU' : 'SELAMAT DATANG', x, atas - 38, 13, '#FFE9B0', 0, '#3A1A12');
  }
}

/**
 * The density is out of 12: a value of 6 fills about half the slots. Slots 0 and 1 begin at 0 and
 * 12 m and stay empty; slot 2, at 24 m, is the first that can hold anyone. Both spectator painters
 * use this test, so they fill the same slots.
 */
const slotTerisi = (k: number, kepadatan: number) => acakTetap(k, 5, 5) <= kepadatan / 12 && k * SLOT_PENONTON_M >= 20;
const letakSlot = (k: number) => k * SLOT_PENONTON_M + 4 * acakTetap(k, 6, 6);

/** Gives the number of figures drawn, which is 0 until their pictures have come. */
function gambarPenontonTepi(
  ctx: Ctx,
  P: Proyeksi2d,
  x0: number,
  x1: number,
  hostX: number,
  waktu: number,
  kepadatan: number,
  lompat: boolean,
  ujung: number,
): number {
  let jumlah = 0;
  for (let k = Math.floor(x0 / SLOT_PENONTON_M); k * SLOT_PENONTON_M <= Math.min(x1, ujung + 30); k++) {
    if (!slotTerisi(k, kepadatan)) continue;
    const p = letakSlot(k);
    const bersorak = lompat || Math.abs(hostX - p) < DEKAT_M;
    // A group has one to three figures, 0.8 m apart.
    for (let j = 0; j < 1 + Math.floor(3 * acakTetap(k, 7, 7)); j++) {
      const x = p + 0.8 * j;
      const tinggi = (1.55 + 0.25 * acakTetap(k, j, 9)) * pxPerMeter(P);
      // The absolute sine keeps the feet from sinking below the ground and gives a hop about every
      // 0.45 s. Adding j and k puts neighbours out of step. A jumping tribune goes twice as high
      // as a crowd that merely cheers the host.
      const naik = bersorak ? Math.abs(Math.sin(7 * waktu + j + k)) * tinggi * (lompat ? 0.12 : 0.06) : 0;
      const nama = pilih(bersorak ? SPRITE_SORAK : SPRITE_PENONTON, acakTetap(k, j, 8));
      const hadap = acakTetap(k, j, 3) > 0.5 ? 1 : -1;
      // Only pictures really drawn are counted, since gambarPagar takes 0 as the sign to paint
      // simple figures instead.
      if (gambarSpriteP2(ctx, nama, P.sx(x), P.syH(x, 0.1) - 10 - naik, tinggi, hadap)) jumlah++;
    }
  }
  return jumlah;
}

function lukisPenonton(ctx: Ctx, { P, hostX, waktu, penonton }: InfoJalan, x0: number, x1: number) {
  for (let k = Math.floor(x0 / SLOT_PENONTON_M); k * SLOT_PENONTON_M <= x1; k++) {
    if (!slotTerisi(k, penonton)) continue;
    const p = letakSlot(k);
    const dekat = Math.abs(hostX - p) < DEKAT_M;
    for (let j = 0; j < 2 + Math.floor(3 * acakTetap(k, 7, 7)); j++) {
      const x = P.sx(p + 0.7 * j);
      const y = P.syH(p + 0.7 * j, 0.05) - (dekat ? 9 * Math.abs(Math.sin(7 * waktu + j + k)) : 0);
      petak(ctx, x - 6, y - 24, 12, 18, pilih(BAJU, acakTetap(k, j, 8)));
      lingkaran(ctx, x, y - 30, 6.5, KULIT);
      if (dekat) tarikGaris(ctx, x + 6, y - 22, x + 12, y - 38 - 4 * Math.sin(10 * waktu + j), KULIT, 3);
    }
  }
}

/**
 * Posts stand at 5, 27, 49 m and so on. Number -1, at -17 m, is the first that tiangAda accepts.
 */
const letakTiang = (k: number) => k * JARAK_TIANG_M + 5;
const tiangAda = (p: number, ujung: number) => p >= -20 && p <= ujung + 40;

function gambarTali(ctx: Ctx, P: Proyeksi2d, dari: number, ke: number) {
  const y0 = P.syH(dari, 5.4);
  const y1 = P.syH(ke, 5.4);
  ctx.beginPath();
  for (let turun = 8; turun <= 16; turun += 8) {
    ctx.moveTo(P.sx(dari), y0 + turun);
    // The control point hangs from the lower of the two post tops, so the rope sags on a slope as
    // well. Between level posts its middle lies 7 px below its ends, half of the 14 px by which
    // the control point is lower.
    ctx.quadraticCurveTo(P.sx((dari + ke) / 2), Math.max(y0, y1) + 22 + turun - 8, P.sx(ke), y1 + turun);
  }
  garisi(ctx, 'rgba(30,25,25,0.7)', 1.5);
}

export function gambarPagar(ctx: Ctx, info: InfoJalan): void {
  const { P, W, camX, panjangArena, penonton } = info;
  const jangkau = W / 2 / pxPerMeter(P) + 4;
  const x0 = camX - jangkau;
  const x1 = camX + jangkau;
  // One post beyond the view on either side, since its ropes reach in.
  const pertama = Math.floor((x0 - letakTiang(0)) / JARAK_TIANG_M);
  // The test looks at the previous post, so the loop runs one past the right edge. With x1 = 80
  // the post at 93 m is still drawn, because the one before it stands at 71 m.
  for (let k = pertama; letakTiang(k - 1) <= x1; k++) {
    const p = letakTiang(k);
    if (!tiangAda(p, panjangArena)) continue;
    const x = P.sx(p);
    const atas = P.syH(p, 5.4);
    tarikGaris(ctx, x, P.syH(p, 0.2), x, atas, '#3B2B22', 5);
    tarikGaris(ctx, x - 20, atas + 8, x + 20, atas + 8, '#3B2B22', 4);
    // Each post hangs the ropes back to the one before it, so the first post of the loop has none
    // to hang.
    if (k > pertama && tiangAda(letakTiang(k - 1), panjangArena)) gambarTali(ctx, P, letakTiang(k - 1), p);
  }
  if (penonton <= 0) return;
  // The result is also 0 when no slot in view is filled. The painted pass then finds the same
  // empty slots and draws nothing.
  if (!gambarPenontonTepi(ctx, P, x0, x1, info.hostX, info.waktu, penonton, info.lompat, panjangArena)) {
    lukisPenonton(ctx, info, x0, Math.min(x1, panjangArena + 30));
  }
}
