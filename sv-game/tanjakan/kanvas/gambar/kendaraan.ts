import { jepitSatu } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { type Ctx, DERAJAT } from '../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { type SpriteAset, sprite } from '../aset';
import { VEKTOR_U, VEKTOR_V, VEKTOR_Z } from '../proyeksi';
import { isiBergaris } from './bentuk';
import { gelapkanWarna } from './nilai';
import { hitungPoseSprite, type PoseSprite } from './pose';
import { ambilBidang, ambilTitik } from './sprite';
import { hurufJudul } from './teks';
import { gambarTeksPanel } from './teks-panel';

export interface OpsiKendaraan {
  /** The point that comes to lie on (x, y); the front bumper unless given. */
  jangkar?: string;
  putar?: number;
  alfa?: number;
  /** The rims' sprite, and how far they have turned. */
  velg?: string;
  putarRoda?: number;
  stiker?: string;
  warnaStiker?: string;
  stikerSisi?: string;
  /** Draws the driver, in the vehicle's own frame. */
  sopir?(ctx: Ctx, pose: PoseSprite): void;
  /** Is filled and returned in place of a new record. */
  pose?: PoseSprite;
}

const TANPA_OPSI = {};
const RODA = ['roda-1', 'roda-2', 'roda-3', 'roda-4'];
/** The rim's share of the wheel. */
const ISI_VELG = 0.62;
const STIKER = { warna: '' };
const STIKER_SISI = { warna: '#C8261D', isi: 0.8 };

function gambarVelg(ctx: Ctx, { info }: SpriteAset, velg: SpriteAset, pose: PoseSprite, putar: number) {
  const elips = info.rodaElips;
  if (!elips) return;
  const f = (pose.s * ISI_VELG) / (velg.w / 2);
  const cos = f * Math.cos(elips[2] * DERAJAT);
  const sin = f * Math.sin(elips[2] * DERAJAT);
  for (const nama of RODA) {
    const roda = ambilTitik(pose.id, nama);
    if (!roda) return;
    const x = (roda[0] - pose.ax) * pose.s;
    const y = (roda[1] - pose.ay) * pose.s;
    ctx.save();
    ctx.transform(elips[0] * cos, elips[0] * sin, -elips[1] * sin, elips[1] * cos, x, y);
    ctx.rotate(putar);
    ctx.drawImage(velg.bmp, -velg.w / 2, -velg.h / 2, velg.w, velg.h);
    ctx.restore();
  }
}

/** A vehicle at its real length times `skala`, with rims and stickers. Null when its sprite is not loaded. */
export function gambarKendaraan(
  ctx: Ctx,
  id: string,
  x: number,
  y: number,
  skala: number,
  opsi: OpsiKendaraan = TANPA_OPSI,
): PoseSprite | null {
  const badan = sprite(id);
  if (!badan) return null;
  const pose = hitungPoseSprite(id, opsi.jangkar ?? 'bemperDepan', x, y, skala, opsi.putar, opsi.pose);
  const { s, ax, ay } = pose;
  const velg = opsi.velg ? sprite(opsi.velg) : null;
  ctx.save();
  ctx.translate(x, y);
  if (pose.th) ctx.rotate(pose.th);
  if (opsi.alfa !== undefined) ctx.globalAlpha *= jepitSatu(opsi.alfa);
  ctx.drawImage(badan.bmp, -ax * s, -ay * s, badan.w * s, badan.h * s);
  if (velg) gambarVelg(ctx, badan, velg, pose, opsi.putarRoda ?? 0);
  STIKER.warna = opsi.warnaStiker ?? '#1E3A7A';
  gambarTeksPanel(ctx, opsi.stiker, ambilBidang(id, 'stiker'), ax, ay, s, STIKER);
  gambarTeksPanel(ctx, opsi.stikerSisi, ambilBidang(id, 'stikerSisi'), ax, ay, s, STIKER_SISI);
  opsi.sopir?.(ctx, pose);
  ctx.restore();
  return pose;
}

export interface OpsiKotakIso {
  /** m. */
  panjang?: number;
  lebar?: number;
  tinggi?: number;
  /** False for one that faces down the road; (x, y) is its front either way. */
  naik?: boolean;
  warna?: string;
  alfa?: number;
  teks?: string;
}

/** Long side, end and top: their corners as shares of length, width and height. */
const SISI = [
  [0, 1, 0, 1, 1, 0, 1, 1, 1, 0, 1, 1],
  [0, 0, 0, 0, 1, 0, 0, 1, 1, 0, 0, 1],
  [0, 0, 1, 1, 0, 1, 1, 1, 1, 0, 1, 1],
];
const warnaSisi = ingat((warna: string) => [gelapkanWarna(warna, 0.78), gelapkanWarna(warna, 0.9), warna]);
const keX = (u: number, v: number, h: number) => u * VEKTOR_U.x + v * VEKTOR_V.x - h * VEKTOR_Z.x;
const keY = (u: number, v: number, h: number) => u * VEKTOR_U.y + v * VEKTOR_V.y - h * VEKTOR_Z.y;

/** The box that stands in for a vehicle without its picture. */
export function gambarKotakIso(ctx: Ctx, x: number, y: number, skala: number, opsi: OpsiKotakIso = TANPA_OPSI): void {
  const { panjang = 4, lebar = 1.8, tinggi = 1.8, naik = true, warna = WARNA_TIM.maju, alfa = 1, teks } = opsi;
  const ujung = (naik ? -panjang : panjang) * skala;
  ctx.save();
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.lineJoin = 'round';
  for (let i = 0; i < SISI.length; i++) {
    ctx.beginPath();
    for (let j = 0; j < SISI[i].length; j += 3) {
      // The end that is seen is the one down the road.
      const u = (i === 1 && naik ? 1 : SISI[i][j]) * ujung;
      const v = (SISI[i][j + 1] - 0.5) * lebar * skala;
      const h = SISI[i][j + 2] * tinggi * skala;
      ctx.lineTo(x + keX(u, v, h), y + keY(u, v, h));
    }
    ctx.closePath();
    isiBergaris(ctx, warnaSisi(warna)[i], 2);
  }
  if (teks) {
    const h = (tinggi + 0.4) * skala;
    ctx.translate(x + keX(ujung / 2, 0, h), y + keY(ujung / 2, 0, h));
    ctx.font = hurufJudul(15 * skala);
    ctx.textAlign = 'center';
    ctx.textBaseline = 'bottom';
    ctx.lineWidth = 4;
    ctx.strokeText(teks, 0, 0);
    ctx.fillStyle = '#FFFFFF';
    ctx.fillText(teks, 0, 0);
  }
  ctx.restore();
}
