import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import type { SpriteTangga } from '../../aset/atlas';
import { dengarAset, spriteTanpaGambar, statusAset } from '../../aset/pemuat';
import { PALET } from '../../gaya';
import { keadaanTangga as S } from '../../keadaan';
import { capMelingkar, siluetWarna } from '../../seni/stiker';
import { TABEL_GIFT } from '../../tabel-gift';
import { TINGGI } from '../../tetapan';
import { PAHLAWAN, type Pahlawan, spritePahlawan } from '../pahlawan';

type Gambar = HTMLCanvasElement | ImageBitmap;

export interface GarisLuar {
  /** The outline, which reaches `pad` of the sprite's units beyond it all round, and the sprite's shape in white. */
  kanvas: Gambar;
  putih: Gambar;
  pad: number;
  byte: number;
}

interface Entri {
  sprite: SpriteTangga;
  emas: boolean;
  /** The pixels to a unit of the sprite that it was made with, and the frame of its last use. */
  f: number;
  pakai: number;
  /** Null when it could not be made. */
  garis: GarisLuar | null;
}

const GARIS_LUAR_MAKS_BYTE = 5.5 * 1024 * 1024;
const [TUNDA_PANAS_MS, JEDA_PANAS_MS] = [60, 40];

const simpanan: Entri[] = [];

function perkecil(gambar: CanvasImageSource, lebar: number, tinggi: number): HTMLCanvasElement {
  const ctx = buatPermukaan(lebar, tinggi);
  ctx.drawImage(gambar, 0, 0, ctx.canvas.width, ctx.canvas.height);
  return ctx.canvas;
}

function lukis(pahlawan: Pahlawan, sprite: SpriteTangga, emas: boolean, f: number): GarisLuar {
  const skalaPenuh = Math.max(0.05, (TINGGI * pahlawan.tinggi) / (spriteTanpaGambar(pahlawan.sprite) ?? sprite).h);
  const dalam = (pahlawan.garis[0] * f) / skalaPenuh;
  const luar = dalam + (pahlawan.garis[1] * f) / skalaPenuh;
  const tepi = Math.ceil(luar) + 1;
  const bentuk = perkecil(sprite.bmp, sprite.w * f, sprite.h * f);
  const ctx = buatPermukaan(bentuk.width + 2 * tepi, bentuk.height + 2 * tepi);
  const terang = siluetWarna(bentuk, emas ? PALET.emasTerang : '#FFFFFF');
  capMelingkar(ctx, siluetWarna(bentuk, PALET.garis), tepi, luar, 24);
  capMelingkar(ctx, terang, tepi, dalam, 20);
  // A second, tighter round closes the gaps beside thin parts such as strings.
  capMelingkar(ctx, terang, tepi, dalam / 2, 8);
  // The shine lasts a tenth of a second. At half the size all classic heroes fit into the budget together.
  const putih = siluetWarna(perkecil(bentuk, bentuk.width / 2, bentuk.height / 2), '#FFFFFF');
  const byte = 4 * (ctx.canvas.width * ctx.canvas.height + putih.width * putih.height);
  return { kanvas: ctx.canvas, putih, pad: tepi / f, byte };
}

function tutup(...gambar: (Gambar | undefined)[]) {
  for (const satu of gambar) if (satu && 'close' in satu) satu.close();
}

function buang(entri: Entri) {
  simpanan.splice(simpanan.indexOf(entri), 1);
  tutup(entri.garis?.kanvas, entri.garis?.putih);
}

/** Bitmaps are cheaper to draw than canvases. Where they cannot be made, the canvases stay. */
async function jadikanBitmap(entri: Entri, garis: GarisLuar) {
  const [kanvas, putih] = await Promise.all([createImageBitmap(garis.kanvas), createImageBitmap(garis.putih)]);
  if (simpanan.includes(entri)) Object.assign(garis, { kanvas, putih });
  else tutup(kanvas, putih);
}

function beriTempat(byte: number) {
  const terpakai = () => simpanan.reduce((jumlah, { garis }) => jumlah + (garis?.byte ?? 0), byte);
  while (simpanan.length > 0 && terpakai() > GARIS_LUAR_MAKS_BYTE) {
    buang(simpanan.reduce((terlama, entri) => (entri.pakai < terlama.pakai ? entri : terlama)));
  }
}

function buatEntri(pahlawan: Pahlawan, sprite: SpriteTangga, emas: boolean, f: number): Entri {
  const entri: Entri = { sprite, emas, f, pakai: S.frameN, garis: null };
  try {
    entri.garis = lukis(pahlawan, sprite, emas, f);
    beriTempat(entri.garis.byte);
    jadikanBitmap(entri, entri.garis).catch(() => {});
  } catch {
    // The hero goes without an outline.
  }
  simpanan.push(entri);
  return entri;
}

/** The outline of one of a hero's poses. Never keep its pictures: they are closed when others need their room. */
export function garisLuarPahlawan(pahlawan: Pahlawan, sprite: SpriteTangga, emas: boolean): GarisLuar | null {
  const f = S.kualitas === 0 ? 0.35 : 0.5;
  for (const entri of simpanan) {
    if (entri.sprite !== sprite || entri.emas !== emas) continue;
    entri.pakai = S.frameN;
    if (entri.f === f) return entri.garis;
    buang(entri);
    break;
  }
  return buatEntri(pahlawan, sprite, emas, f).garis;
}

function panaskanSemua() {
  // When not all fit, those made last stay: the heroes of the cheap gifts, which come most often.
  const lajur = Object.keys(PAHLAWAN).sort((a, b) => (TABEL_GIFT[b]?.koin ?? 0) - (TABEL_GIFT[a]?.koin ?? 0));
  let tunda = TUNDA_PANAS_MS;
  for (const pahlawan of lajur.map((satu) => PAHLAWAN[satu])) {
    if (!pahlawan) continue;
    for (const sprite of new Set([spritePahlawan(pahlawan, false), spritePahlawan(pahlawan, true)])) {
      if (!sprite) continue;
      setTimeout(() => garisLuarPahlawan(pahlawan, sprite, false), tunda);
      tunda += JEDA_PANAS_MS;
    }
  }
}

/** Call once: after every load of the pictures, the plain outlines are made one by one, ahead of the first gifts. */
export function panaskanGarisLuar() {
  dengarAset('selesai', panaskanSemua);
  if (statusAset().siap) panaskanSemua();
}
