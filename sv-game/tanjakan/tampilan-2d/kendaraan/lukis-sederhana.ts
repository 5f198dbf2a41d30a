// What stands in for a vehicle whose pictures are missing.
import { jalurElips } from '../../../runtime/kanvas/jalur';
import {
  ambilReal,
  type Ctx,
  kotakBerdiri,
  lingkaran,
  type Proyeksi2d,
  poligon,
  pxPerMeter,
  tarikGaris,
  WARNA_KULIT,
} from '../kuas';
import { arahHadap, poseDiJalan } from './pose';
import { diAtas, masukSumbu } from './sumbu';
import { ambilKendaraan2d, KENDARAAN_2D } from './tabel';
import type { HasilGambarKendaraan, OpsiGambarKendaraan } from './tipe';

/**
 * The shirt colour of the plain rider, and also the body colour of a kind whose row gives no
 * `warna`.
 */
const HIJAU_OJOL = '#2FA84F';
const JARI_RODA = 0.36;
const JARAK_RODA = 1.35;

/**
 * Takes canvas pixels for the centre and radius, and the turn in radians. The picture is stretched
 * to the square around the wheel, so both branches cover the same circle.
 */
function gambarRodaKendaraan(ctx: Ctx, x: number, y: number, r: number, sudut: number, warna = '#1E1E22') {
  const sprite = ambilReal('rodaMobil');
  ctx.save();
  masukSumbu(ctx, x, y, sudut, 1);
  if (sprite) ctx.drawImage(sprite.gambar, -r, -r, 2 * r, 2 * r);
  else {
    lingkaran(ctx, 0, 0, r, warna);
    lingkaran(ctx, 0, 0, r / 2, '#C9CED6');
    // The spoke makes the turn visible, since two plain circles look the same at every angle.
    tarikGaris(ctx, -r / 2, 0, r / 2, 0, warna, 3);
  }
  ctx.restore();
}

function elips(ctx: Ctx, x: number, y: number, rx: number, ry: number, warna: string) {
  jalurElips(ctx, x, y, rx, ry);
  ctx.fillStyle = warna;
  ctx.fill();
}

function gambarHeli(ctx: Ctx, L: number, warna: string, t: number) {
  elips(ctx, 0, 0, 0.32 * L, 0.18 * L, warna);
  // Relies on the fill colour that `elips` has just left behind, so the tail must be drawn before
  // another `elips` changes it.
  ctx.fillRect(-0.62 * L, -0.04 * L, 0.34 * L, 0.06 * L);
  // The cosine shortens the line as if the turning blade were seen from the side. A negative value
  // merely swaps the line's ends.
  const rotor = 0.45 * L * Math.cos(28 * t);
  tarikGaris(ctx, -rotor, -0.2 * L, rotor, -0.2 * L, '#26262E', 4);
  elips(ctx, 0.15 * L, -0.03 * L, 0.11 * L, 0.08 * L, '#BFE6FF');
}

function gambarPesawat(ctx: Ctx, L: number, warna: string) {
  elips(ctx, 0, 0, 0.5 * L, 0.1 * L, warna);
  poligon(ctx, warna, 0.14 * L, 0, -0.06 * L, 0, -0.22 * L, 0.26 * L, -0.12 * L, 0.26 * L);
  poligon(ctx, warna, -0.3 * L, -0.04 * L, -0.47 * L, 0, -0.53 * L, -0.22 * L, -0.45 * L, -0.22 * L);
}

function gambarMotor(
  ctx: Ctx,
  P: Proyeksi2d,
  warna: string,
  x: number,
  opsi: OpsiGambarKendaraan,
): HasilGambarKendaraan {
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  // The lift goes on top of the wheel radius: with `angkat` 0.5 the wheel centres are 0.86 m above
  // the road.
  const { pr, pf, pm, sudut, xr, xf } = poseDiJalan(P, x, dir, JARAK_RODA, JARI_RODA + (opsi.angkat ?? 0));
  ctx.save();
  // The bounce moves the body alone. It is in metres and up is positive, while canvas y grows
  // downward, hence the minus.
  masukSumbu(ctx, pm.x, pm.y - (opsi.pantul?.y ?? 0) * px, sudut, dir);
  kotakBerdiri(ctx, 0, 0.05 * px, 1.5 * px, 0.35 * px, warna);
  kotakBerdiri(ctx, 0, -0.2 * px, 0.5 * px, 0.62 * px, HIJAU_OJOL);
  lingkaran(ctx, 0.04 * px, -0.95 * px, 0.17 * px, WARNA_KULIT[0]);
  kotakBerdiri(ctx, -0.52 * px, -0.3 * px, 0.4 * px, 0.4 * px, '#FFFFFF');
  ctx.restore();
  // `pr` and `pf` are canvas points, so the vehicle's axes must be left first. Road position over
  // radius gives rolling without slip: 0.36 m of travel turns the wheel by one radian.
  gambarRodaKendaraan(ctx, pr.x, pr.y, JARI_RODA * px, xr / JARI_RODA);
  gambarRodaKendaraan(ctx, pf.x, pf.y, JARI_RODA * px, xf / JARI_RODA);
  return { pm, sudut, atas: diAtas(pm, 1.1 * px), depan: pf, belakang: pr };
}

/** Needs no picture, so it always draws. */
export function gambarKendaraanSederhana(
  ctx: Ctx,
  P: Proyeksi2d,
  jenis: string,
  x: number,
  opsi: OpsiGambarKendaraan,
): HasilGambarKendaraan {
  // An unknown kind borrows the ojol row, so there is a length to draw with.
  const { terbang, panjang, nama, tinggi = 0, warna = HIJAU_OJOL } = ambilKendaraan2d(jenis) ?? KENDARAAN_2D.ojol;
  const { waktu: t = 0, angkat = 0 } = opsi;
  let hasil: HasilGambarKendaraan;
  ctx.save();
  // Multiplied, so that a fade already set by the caller still counts.
  ctx.globalAlpha *= opsi.alfa ?? 1;
  if (terbang) {
    const pusat = { x: P.sx(x), y: P.syH(x, tinggi + angkat) + 3 * Math.sin(2 * t) };
    ctx.transform(arahHadap(opsi.dir), 0, 0, 1, pusat.x, pusat.y);
    if (nama === 'heli') gambarHeli(ctx, panjang * pxPerMeter(P), warna, t);
    else gambarPesawat(ctx, panjang * pxPerMeter(P), warna);
    // The outline has no separate nose or tail points, so the four results share one object;
    // changing one in place would change the others.
    hasil = { pm: pusat, atas: pusat, depan: pusat, belakang: pusat, udara: true };
  } else hasil = gambarMotor(ctx, P, warna, x, opsi);
  ctx.restore();
  return hasil;
}
