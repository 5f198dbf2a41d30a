// The helicopter with its bucket and the plane with its banner.
import { jalurElips } from '../../../runtime/kanvas/jalur';
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import {
  ambilGambar2d,
  ambilReal,
  type Ctx,
  type EntriRig,
  GUDANG_2D,
  HURUF_TEKS_2D,
  lingkaran,
  poligon,
  pxPerMeter,
  type Titik2d,
  tarikGaris,
  tulisTeks,
} from '../kuas';
import { arahHadap, titikPoseArah } from './pose';
import { masukSumbu, pecahan } from './sumbu';
import { ambilKendaraan2d } from './tabel';
import type { OpsiGambarKendaraan, PelukisKendaraan } from './tipe';

const KABUR = 'rgba(30,30,40,0.25)';
const BILAH = '#26262E';
const TALI = '#3A2E28';
/** In rig units. */
const PANJANG_TALI = 150;
/**
 * Six segments give seven points along each edge of the banner.
 */
const RUAS_SPANDUK = 6;

function gambarKabur(ctx: Ctx, x: number, y: number, rx: number, ry: number) {
  jalurElips(ctx, x, y, rx, ry);
  ctx.fillStyle = KABUR;
  ctx.fill();
}

/**
 * Centres the picture on (x, y). `alfa` is a share of the alpha in force, which is put back by
 * hand, so a faded vehicle keeps its fade for whatever is drawn next.
 */
function gambarTembus(ctx: Ctx, gambar: CanvasImageSource, x: number, y: number, w: number, h: number, alfa: number) {
  const semula = ctx.globalAlpha;
  ctx.globalAlpha = semula * alfa;
  ctx.drawImage(gambar, x - w / 2, y - h / 2, w, h);
  ctx.globalAlpha = semula;
}

/** In rig units, as is the propeller. */
function gambarRotor(ctx: Ctx, { rotor, rotorPj: pj = 0, ekor, ekorR = 0 }: EntriRig, t: number) {
  const sprite = ambilReal('rotorHeli');
  rotor?.forEach(([x, y], i) => {
    // The offset for each index keeps several rotors from turning in step.
    const fase = 26 * t + 1.3 * i;
    if (sprite) {
      // The picture swells between 0.86 and 1 times the full span, and its height follows by the
      // aspect ratio.
      const w = 2 * pj * (0.93 + 0.07 * Math.cos(fase));
      gambarTembus(ctx, sprite.gambar, x, y, w, w / sprite.entri.asp, 0.85);
      return;
    }
    gambarKabur(ctx, x, y, pj, 0.06 * pj);
    // Two lines make the blades: the first is 7 wide, the second is 4 wide and trails it by 0.6
    // radians.
    for (let bilah = 0; bilah < 2; bilah++) {
      const jangkau = pj * Math.cos(fase - 0.6 * bilah);
      tarikGaris(ctx, x - jangkau, y, x + jangkau, y, BILAH, 7 - 3 * bilah);
    }
  });
  // The tail rotor is drawn with or without the rotor picture, because the `return` above ends
  // just one turn of the loop.
  if (!ekor) return;
  const denyut = Math.abs(Math.cos(34 * t));
  gambarKabur(ctx, ekor[0], ekor[1], ekorR, ekorR);
  // The width runs from 0.12 to 1 times the radius, so the disc never shrinks to nothing.
  gambarKabur(ctx, ekor[0], ekor[1], ekorR * (0.12 + 0.88 * denyut), ekorR);
}

function gambarBaling(ctx: Ctx, { baling, balingR: r = 0 }: EntriRig, t: number) {
  if (!baling) return;
  const [x, y] = baling;
  const fase = 40 * t;
  const sprite = ambilReal('baling');
  if (sprite) {
    const h = 2 * r * (0.95 + 0.05 * Math.cos(fase));
    // The width swells by up to a quarter at half the phase, out of step with the height, which
    // varies between 0.9 and 1 times the diameter.
    gambarTembus(ctx, sprite.gambar, x, y, h * sprite.entri.asp * (1 + 0.25 * Math.abs(Math.sin(fase / 2))), h, 0.9);
    return;
  }
  gambarKabur(ctx, x, y, 0.14 * r, r);
  tarikGaris(ctx, x, y - r * Math.cos(fase), x, y + r * Math.cos(fase), BILAH, 7);
}

/** Hangs straight down from the rope's anchor, whatever the body does. Returns the bucket's bottom. */
function gambarEmber(ctx: Ctx, { x, y }: Titik2d, panjangTali: number, px: number, t: number): Titik2d {
  // `panjangTali` is already in pixels, while the bucket is sized in metres through `px`. The rope
  // ends 0.35 m above the rim, where two lines spread to its edges.
  const bibir = y + panjangTali;
  const dasar = bibir + 0.675 * px;
  const [atas, bawah] = [0.495 * px, 0.36 * px];
  tarikGaris(ctx, x, y, x, bibir - 0.35 * px, TALI, 2);
  tarikGaris(ctx, x, bibir - 0.35 * px, x - atas, bibir, TALI, 1.5);
  tarikGaris(ctx, x, bibir - 0.35 * px, x + atas, bibir, TALI, 1.5);
  poligon(ctx, '#E8761E', x - atas, bibir, x + atas, bibir, x + bawah, dasar, x - bawah, dasar);
  // A darker strip over the right side, sharing the bucket's outer edge, so it must come after the
  // full shape.
  poligon(ctx, '#C2550F', x + 0.5 * atas, bibir, x + atas, bibir, x + bawah, dasar, x + 0.4 * bawah, dasar);
  tarikGaris(ctx, x - atas - 1, bibir, x + atas + 1, bibir, '#FFB25E', 0.1 * px);
  for (let i = 0; i < 4; i++) {
    // Four drops, a quarter of a cycle apart. At t = 0 the third has `fase` 0.5: it is 0.72 m
    // below the bottom and its radius has shrunk from 4 to 2.5 pixels.
    const fase = pecahan(1.4 * t + i / 4);
    lingkaran(ctx, x + (i - 1.5) * 0.18 * px, dasar + 1.44 * px * fase, 3 * (1 - fase) + 1, 'rgba(120,200,255,0.85)');
  }
  return { x, y: dasar };
}

/** In the plane's own axes, in pixels; (ekor, y) is where the towline leaves the tail. */
function gambarSpandukPesawat(ctx: Ctx, ekor: number, y: number, px: number, opsi: OpsiGambarKendaraan) {
  const { waktu: t = 0, warna = '', warnaGelap = '#1A1A1A', nama = '' } = opsi;
  // Ahead is +x, so the banner starts 0.35 m behind the tail and runs 3 m towards -x.
  const [pangkal, panjang, tinggi] = [ekor - 0.35 * px, 3 * px, 0.8 * px];
  // `w` goes from 0 at the towed end to 1 at the free end. The swing grows with it, from 0.027 to
  // 0.117 of the banner's height.
  const kibar = (w: number) => y + Math.sin(6 * t - 7 * w) * tinggi * 0.09 * (0.3 + w);
  tarikGaris(ctx, ekor + 0.3 * px, 0, pangkal, kibar(0), TALI, 1.5);
  ctx.beginPath();
  for (let i = 0; i <= RUAS_SPANDUK; i++)
    ctx.lineTo(pangkal - (panjang * i) / RUAS_SPANDUK, kibar(i / RUAS_SPANDUK) - tinggi / 2);
  // The lower edge is walked backwards, so that both edges form one outline that does not cross
  // itself.
  for (let i = RUAS_SPANDUK; i >= 0; i--)
    ctx.lineTo(pangkal - (panjang * i) / RUAS_SPANDUK, kibar(i / RUAS_SPANDUK) + tinggi / 2);
  ctx.closePath();
  ctx.fillStyle = warna;
  ctx.fill();
  ctx.strokeStyle = warnaGelap;
  ctx.lineWidth = 2;
  ctx.stroke();
  if (!nama) return;
  ctx.save();
  // A second mirroring undoes that of the plane's axes when it faces left, so the name stays
  // readable.
  ctx.transform(arahHadap(opsi.dir), 0, 0, 1, pangkal - panjang / 2, y);
  const teks = nama.startsWith('@') ? nama.slice(1) : nama;
  tulisTeks(ctx, teks, 0, 0, 0.62 * tinggi, '#fff', { garis: warnaGelap, maksW: 0.9 * panjang, font: HURUF_TEKS_2D });
  ctx.restore();
}

/**
 * `nama` is the rig's name and is also looked up as a kind, so length and height come from the row
 * under that name.
 */
export const gambarRigTerbang: PelukisKendaraan = (ctx, P, nama, x, opsi) => {
  const rig = GUDANG_2D.rig?.[nama];
  const bodi = ambilGambar2d(rig?.bodi);
  const kendaraan = ambilKendaraan2d(nama);
  // Nothing has been drawn yet, so on null the caller can paint the plain outline instead.
  if (!rig || !bodi || !kendaraan) return null;

  const { waktu: t = 0, angkat = 0 } = opsi;
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  const u = (kendaraan.panjang / rig.w) * px;
  const heli = Boolean(rig.rotor);
  const pusat = { x: P.sx(x), y: P.syH(x, (kendaraan.tinggi ?? 0) + angkat) + 3 * Math.sin(2 * t) };
  // The tilt changes sign with the direction, so the helicopter dips its nose and the plane lifts
  // it whichever way they face.
  const sumbu = { pm: pusat, sudut: dir * (heli ? 0.04 : -0.03) + (dir === 1 ? 0 : Math.PI) };
  // Turns a rig point, measured from the picture's top left with y down, into a canvas point. It
  // does not depend on the context's current axes.
  const diKanvas = ([rx, ry]: Titik) => titikPoseArah(sumbu, dir, 1, (rx - rig.w / 2) * u, (rig.h / 2 - ry) * u);

  ctx.save();
  ctx.globalAlpha *= opsi.alfa ?? 1;
  let jangkar = rig.kait ? diKanvas(rig.kait) : pusat;
  // Drawn before the axes turn, so the rope hangs plumb, and before the body, which covers its
  // upper end. The bucket's bottom then replaces the hook as `pm`.
  if (rig.tali) jangkar = gambarEmber(ctx, diKanvas(rig.tali), PANJANG_TALI * u, px, t);
  masukSumbu(ctx, pusat.x, pusat.y, sumbu.sudut, dir);
  // Needs the turned axes but still pixels, so it comes before the scaling to rig units.
  if (!heli && opsi.warna) gambarSpandukPesawat(ctx, (-rig.w / 2) * u, 0.12 * rig.h * u, px, opsi);
  ctx.scale(u, u);
  ctx.translate(-rig.w / 2, -rig.h / 2);
  ctx.drawImage(bodi, 0, 0, rig.w, rig.h);
  if (heli) gambarRotor(ctx, rig, t);
  else gambarBaling(ctx, rig, t);
  ctx.restore();
  return {
    pm: jangkar,
    atas: pusat,
    depan: diKanvas([rig.w, rig.h / 2]),
    belakang: diKanvas([0, rig.h / 2]),
    udara: true,
  };
};
