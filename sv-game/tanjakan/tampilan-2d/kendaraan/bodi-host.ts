// The streamer's own car: the rig's body with a driver behind glass, a livery and the name on a plate.
import { hashNama } from '../../../runtime/kanvas/dua-kubu/wajah';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { ambilMilik } from '../../../shared/bersih/saring';
import {
  ambilGambar2d,
  ambilGambarP2,
  type Ctx,
  type EntriRig,
  GUDANG_2D,
  HURUF_JUDUL_2D,
  jalurKotakBulat,
} from '../kuas';
import { type KotakBodi, SUDUT_KACA, TATA_LETAK_LIVERY, type TataLivery } from './tata-livery';

export interface RupaHost {
  /** The rules' choice, "s1" to "s6"; any other lets the name choose. */
  sopir?: string;
  /**
   * A leading @ is dropped and the text is cut to HURUF_NAMA_MAKS characters before it is painted;
   * an empty name gets no plate.
   */
  nama?: string;
}

/**
 * The order matters twice: it assigns the keys "s1" to "s6", and the name's hash indexes the same
 * list. Moving an entry changes the driver for both.
 */
const DAFTAR_SOPIR = ['sopir-01', 'sopir-02', 'sopir-03', 'sopir-04', 'sopir-pria', 'sopir-hijab'];
export const GAMBAR_SOPIR_PILIHAN = Object.fromEntries(DAFTAR_SOPIR.map((gambar, i) => [`s${i + 1}`, gambar]));
/** A stripe and a badge. */
const PASANGAN_LIVERY = [
  ['livery-01', 'livery-02'],
  ['livery-04', 'livery-06'],
  ['livery-08', 'livery-03'],
  ['livery-11', 'livery-02'],
  ['livery-07', 'livery-05'],
];
const HURUF_NAMA_MAKS = 16;
const SIMPAN_MAKS = 13;

/**
 * Finished bodies by `kunci`. A hit returns the very canvas that was stored, so a caller that
 * painted on it would change the car for later frames too.
 */
const tersimpan = new Map<string, HTMLCanvasElement>();

/** Remembered, since every frame asks. */
const pilihRupa = hafalkan((rig: string, pilihan: string, namaTampil: string) => {
  // Spreading splits by code point, so the cut cannot leave half of a surrogate pair at the end of
  // the name.
  const nama = [...namaTampil.replace(/^@/, '')].slice(0, HURUF_NAMA_MAKS).join('');
  const sopir =
    ambilMilik(GAMBAR_SOPIR_PILIHAN, pilihan) ?? DAFTAR_SOPIR[hashNama(nama || 'host') % DAFTAR_SOPIR.length];
  // The suffix gives the livery a hash of its own, so that it does not simply follow the one that
  // picks the driver.
  const [garis, lencana] = PASANGAN_LIVERY[hashNama(`${nama}#liv`) % PASANGAN_LIVERY.length];
  // The badge can stay out of the key because no two pairs share a stripe: the stripe already
  // settles the badge.
  return { nama, sopir, garis, lencana, kunci: `${rig}|${sopir}|${garis}|${nama}` };
}, 64);

/**
 * Turns a box given as shares of the canvas into pixels. On a canvas of 400 by 200, [0.25, 0.5,
 * 0.75, 1] becomes x 100, y 100, w 200, h 100.
 */
function dalamPiksel({ canvas: { width, height } }: Ctx, [x0, y0, x1, y1]: KotakBodi) {
  return { x: x0 * width, y: y0 * height, w: (x1 - x0) * width, h: (y1 - y0) * height };
}

function lukisLivery(ctx: Ctx, kotak: KotakBodi, garis: HTMLImageElement, lencana: HTMLImageElement) {
  const { x, y, w, h } = dalamPiksel(ctx, kotak);
  // The stripe keeps its picture's proportions until it would pass 42% of the box, and is squashed
  // from there. In a box of 200 by 100 a 400 by 100 stripe would be 50 high, so it is held to 42.
  const tinggiGaris = Math.min(0.42 * h, (w * garis.height) / garis.width);
  const tinggi = Math.min(0.62 * h, 0.32 * w);
  ctx.save();
  // Paint lands only on pixels that the body has already covered, so the livery cannot spill past
  // the car's outline. The body must therefore be drawn first.
  ctx.globalCompositeOperation = 'source-atop';
  ctx.globalAlpha = 0.9;
  ctx.drawImage(garis, x, y + 0.92 * h - tinggiGaris, w, tinggiGaris);
  ctx.globalAlpha = 0.95;
  ctx.drawImage(lencana, x + 0.06 * w, y + 0.06 * h, (tinggi * lencana.width) / lencana.height, tinggi);
  ctx.restore();
}

function lukisJendela(ctx: Ctx, kotak: KotakBodi, sopir: HTMLImageElement) {
  const { x, y, w, h } = dalamPiksel(ctx, kotak);
  const tinggi = 1.18 * h;
  const lebar = (tinggi * sopir.width) / sopir.height;
  ctx.save();
  jalurKotakBulat(ctx, x, y, w, h, SUDUT_KACA * Math.min(w, h));
  // The driver's picture is taller than the window and runs past its right edge, so the clip has
  // to be set before it is drawn.
  ctx.clip();
  ctx.fillStyle = 'rgba(40,52,62,0.55)';
  ctx.fillRect(x, y, w, h);
  ctx.drawImage(sopir, x + w - 0.92 * lebar, y + 0.06 * h, lebar, tinggi);
  const kilap = ctx.createLinearGradient(x, y, x + w, y + h);
  for (const [letak, pekat] of [
    [0, 0.32],
    [0.35, 0.06],
    [0.6, 0.18],
    [1, 0.02],
  ])
    kilap.addColorStop(letak, `rgba(255,255,255,${pekat})`);
  ctx.fillStyle = kilap;
  // The gloss goes over the driver, which puts the driver behind the glass.
  ctx.fillRect(x, y, w, h);
  ctx.restore();
}

/** The plate's box on a body picture of this size, moved up where a wheel would hide it. */
export function letakPlat(rig: EntriRig, [px, py, bagian]: TataLivery['plat'], lebar: number, tinggi: number) {
  const w = bagian * lebar;
  const h = 0.3 * w;
  const skala = lebar / rig.w;
  const r = (rig.rodaR ?? 0) * skala;
  let y = py * tinggi - h / 2;
  for (const [rx, ry] of rig.rodaPos ?? []) {
    // A wheel counts as near when its centre is within half the plate's width plus 1.08 radii. The
    // plate's lower edge then ends 2 pixels above the wheel's top, and the minimum keeps the
    // highest place that any wheel asks for.
    if (Math.abs(px * lebar - rx * skala) < w / 2 + 1.08 * r) y = Math.min(y, ry * skala - r - 2 - h);
  }
  return { x: px * lebar - w / 2, y, w, h };
}

function lukisPlat(ctx: Ctx, rig: EntriRig, tata: TataLivery, nama: string) {
  const { x, y, w, h } = letakPlat(rig, tata.plat, ctx.canvas.width, ctx.canvas.height);
  const plat = ambilGambarP2('hud-plat-nama');
  ctx.fillStyle = '#F6F6F2';
  if (plat) ctx.drawImage(plat, x, y, w, h);
  else ctx.fillRect(x, y, w, h);
  let ukuran = 0.56 * h;
  ctx.font = `bold ${ukuran}px ${HURUF_JUDUL_2D}`;
  // The text shrinks a pixel at a time until it fits 84% of the plate. At size 6 the loop ends
  // even if the name is still too wide.
  while (ukuran > 6 && ctx.measureText(nama).width > 0.84 * w) {
    ukuran = Math.max(6, ukuran - 1);
    ctx.font = `bold ${ukuran}px ${HURUF_JUDUL_2D}`;
  }
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = '#16161A';
  ctx.fillText(nama, x + w / 2, y + 0.54 * h);
}

/** Null while a picture is missing: the plain body serves until a later frame. */
export function lukisBodiHost(namaRig: string, { sopir = '', nama = '' }: RupaHost): HTMLCanvasElement | null {
  const rig = GUDANG_2D.rig?.[namaRig];
  const tata = ambilMilik(TATA_LETAK_LIVERY, namaRig);
  if (!rig || !tata || typeof document === 'undefined') return null;
  const rupa = pilihRupa(namaRig, sopir, nama);
  const jadi = tersimpan.get(rupa.kunci);
  if (jadi) return jadi;

  const bodi = ambilGambar2d(rig.bodi);
  const orang = ambilGambarP2(rupa.sopir);
  const garis = ambilGambarP2(rupa.garis);
  const lencana = ambilGambarP2(rupa.lencana);
  // Nothing is stored on this path, so a later call asks for the pictures again.
  if (!bodi || !orang || !garis || !lencana) return null;
  const ctx = buatPermukaan(bodi.width, bodi.height);
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(bodi, 0, 0);
  lukisLivery(ctx, tata.liv, garis, lencana);
  lukisJendela(ctx, tata.kaca, orang);
  if (rupa.nama) lukisPlat(ctx, rig, tata, rupa.nama.toUpperCase());

  // A Map keeps insertion order, so the first key is the oldest body stored. Reading a body does
  // not renew its place.
  if (tersimpan.size >= SIMPAN_MAKS) tersimpan.delete([...tersimpan.keys()][0]);
  tersimpan.set(rupa.kunci, ctx.canvas);
  return ctx.canvas;
}
