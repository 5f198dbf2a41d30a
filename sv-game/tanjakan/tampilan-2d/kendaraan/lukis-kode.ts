// The two pushers that are weather: the flood wave and the storm cloud.
import { gradienTetap } from '../../kanvas/gambar/cahaya';
import {
  acakTetap,
  ambilReal,
  type Ctx,
  gambarEfekFx,
  lingkaran,
  type Proyeksi2d,
  pxPerMeter,
  salinRedup,
} from '../kuas';
import { arahHadap } from './pose';
import { diAtas, pecahan } from './sumbu';
import { ambilKendaraan2d } from './tabel';
import type { HasilGambarKendaraan, OpsiGambarKendaraan, PelukisKendaraan } from './tipe';

const RUAS_OMBAK = 18;
const TINGGI_OMBAK = 2.25;
const JUMLAH_ARUS = 6;
const BUIH = '#F4FBFA';
/** Name, height, and place from the storm's centre, in metres. */
const AWAN = [
  { nama: 'awan2', tinggi: 2.8, x: -1.6, y: 0.2 },
  { nama: 'awan4', tinggi: 3.2, x: 1.2, y: -0.3 },
  { nama: 'awan1', tinggi: 3.6, x: 0, y: -0.9 },
];
const JUMLAH_HUJAN = 26;
/** The lightning's corners from the storm's centre, in metres. */
const KILAT = [
  [0.2, 0.4],
  [-0.35, 1.5],
  [0.3, 1.7],
  [-0.3, 2.8],
  [0.15, 2.9],
  [-0.4, 4],
] as const;

/** From the crest at y 0 to the road at y 1; the axes are stretched to fit it. */
const warnaAir = gradienTetap(
  (ctx) => ctx.createLinearGradient(0, 0, 0, 1),
  [
    [0, 'rgba(120,150,150,0.92)'],
    [1, 'rgba(92,72,44,0.95)'],
  ],
);

function gambarRob(
  ctx: Ctx,
  P: Proyeksi2d,
  panjang: number,
  x: number,
  opsi: OpsiGambarKendaraan,
): HasilGambarKendaraan {
  const t = opsi.waktu ?? 0;
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  // Point 0 is the front, half a length ahead of x, and point 18 the tail, half a length behind
  // it.
  const letak = (i: number) => x + dir * panjang * (0.5 - i / RUAS_OMBAK);
  /** The surface at a crest point, or a line of the current at a share of its height. */
  const puncakY = (i: number, bagian = 1) => {
    const m = i / RUAS_OMBAK;
    // The wave is 2.25 m high at the front, about 1.69 m halfway and 0.35 m at the tail, with a
    // ripple of 8%. The root needs i to stay at or below RUAS_OMBAK, or the height becomes NaN.
    return P.syH(letak(i), bagian * (1.9 * Math.sqrt(1 - m) + 0.35) * (1 + 0.08 * Math.sin(5 * t + 9 * m)));
  };
  const puncak = (i: number) => ({ x: P.sx(letak(i)), y: puncakY(i) });
  const depan = puncak(0);
  const maju = dir * px;

  ctx.beginPath();
  for (let i = 0; i <= RUAS_OMBAK; i++) ctx.lineTo(P.sx(letak(i)), puncakY(i));
  // The way back runs 0.2 m below the road, so no gap shows between water and ground. It ends
  // under the front, where the curves of the lip begin.
  for (let i = RUAS_OMBAK; i >= 0; i--) ctx.lineTo(P.sx(letak(i)), P.syH(letak(i), -0.2));
  // The front is hollow under a lip that curls over.
  ctx.bezierCurveTo(
    depan.x - 0.9 * maju,
    depan.y + 1.7 * px,
    depan.x - 0.5 * maju,
    depan.y + 0.4 * px,
    depan.x + 0.4 * maju,
    depan.y + 0.7 * px,
  );
  ctx.quadraticCurveTo(depan.x + 0.5 * maju, depan.y + 0.1 * px, depan.x, depan.y);
  ctx.save();
  // The path was built before this transform, so it keeps its place; only the gradient is
  // stretched, with its 0 at 2.25 m above the road and its 1 on the road at x.
  ctx.transform(1, 0, 0, TINGGI_OMBAK * px, 0, P.syH(x, TINGGI_OMBAK));
  ctx.fillStyle = warnaAir(ctx);
  ctx.fill();
  ctx.restore();

  ctx.beginPath();
  for (let arus = 0; arus < JUMLAH_ARUS; arus++) {
    // The start falls from 14 towards 3 as time passes, so the streaks run towards the front. With
    // three more segments they stay below point 17, inside the wave.
    const dari = 3 + 11 * pecahan(0.37 * arus - 0.45 * t);
    const bagian = 0.15 + (0.7 * arus) / JUMLAH_ARUS;
    ctx.moveTo(P.sx(letak(dari)), puncakY(dari, bagian));
    for (let i = 1; i <= 3; i++) ctx.lineTo(P.sx(letak(dari + i)), puncakY(dari + i, bagian));
  }
  ctx.strokeStyle = 'rgba(225,240,235,0.35)';
  ctx.lineWidth = 0.07 * px;
  ctx.stroke();

  // The foam line is a path of its own, since stroking the water's outline would also draw foam
  // along the road.
  ctx.beginPath();
  ctx.moveTo(depan.x + 0.4 * maju, depan.y + 0.7 * px);
  ctx.quadraticCurveTo(depan.x + 0.5 * maju, depan.y + 0.1 * px, depan.x, depan.y);
  for (let i = 1; i <= RUAS_OMBAK; i++) ctx.lineTo(P.sx(letak(i)), puncakY(i));
  ctx.strokeStyle = BUIH;
  ctx.lineWidth = 0.12 * px;
  ctx.stroke();
  // Foam balls cover the front half only and shrink from 0.22 m to 0.1 m, each pulsing by 0.04 m.
  for (let i = 0; i < RUAS_OMBAK / 2; i++) {
    lingkaran(
      ctx,
      P.sx(letak(i)),
      puncakY(i) + 0.06 * px,
      (0.22 - 0.015 * i + 0.04 * Math.sin(7 * t + 2.4 * i)) * px,
      BUIH,
    );
  }
  lingkaran(ctx, depan.x + 0.28 * maju, depan.y + 0.24 * px, 0.2 * px, BUIH);
  lingkaran(ctx, depan.x + 0.4 * maju, depan.y + 0.56 * px, 0.16 * px, BUIH);
  gambarEfekFx(ctx, 'cipratan-air', depan.x, P.syH(letak(0), 1.15), 2.6 * px, pecahan(0.9 * t), 1, 0, dir);
  return { pm: puncak(3), sudut: 0, atas: diAtas(puncak(2), 0.5 * px), depan, belakang: puncak(RUAS_OMBAK) };
}

function gambarBadai(
  ctx: Ctx,
  P: Proyeksi2d,
  tinggi: number,
  x: number,
  opsi: OpsiGambarKendaraan,
): HasilGambarKendaraan {
  const { waktu: t = 0, angkat = 0 } = opsi;
  const px = pxPerMeter(P);
  const pusat = { x: P.sx(x), y: P.syH(x, tinggi + angkat) + 4 * Math.sin(1.3 * t) };

  ctx.beginPath();
  for (let i = 0; i < JUMLAH_HUJAN; i++) {
    // The streaks' phases rise in even steps; shuffled places keep them from lining up.
    const hx = pusat.x + (2 * acakTetap(i, 3) - 1) * 2.56 * px;
    // Streaks start between 0.6 m and `tinggi` + 0.1 m below the centre, and each is 0.7 m long.
    const hy = pusat.y + (0.6 + pecahan(1.6 * t + 0.137 * i) * (tinggi - 0.5)) * px;
    ctx.moveTo(hx, hy);
    ctx.lineTo(hx - arahHadap(opsi.dir) * 0.35 * px, hy + 0.7 * px);
  }
  ctx.strokeStyle = 'rgba(190,215,255,0.8)';
  ctx.lineWidth = 2;
  ctx.stroke();

  // A flash comes in one of every five periods of 1/1.7 s, so about every 2.9 s, and lasts about
  // 0.1 s.
  if (Math.floor(1.7 * t) % 5 === 0 && pecahan(1.7 * t) < 0.18) {
    ctx.beginPath();
    for (const sudut of KILAT) ctx.lineTo(pusat.x + sudut[0] * px, pusat.y + sudut[1] * px);
    ctx.strokeStyle = 'rgba(255,230,110,0.45)';
    ctx.lineWidth = 11;
    ctx.stroke();
    // The same path is stroked again: the thin bright core lies on the wide, faint glow.
    ctx.strokeStyle = '#FFFBD8';
    ctx.lineWidth = 4;
    ctx.stroke();
  }

  // The clouds come last, so they cover the tops of the rain and the lightning. Later entries of
  // AWAN lie in front, and one whose picture is not there is left out.
  for (const awan of AWAN) {
    const sprite = ambilReal(awan.nama);
    if (!sprite) continue;
    const h = awan.tinggi * px;
    const w = h * sprite.entri.asp;
    const gelap = salinRedup(sprite.gambar, 0.42, 0.4);
    ctx.drawImage(gelap, pusat.x + awan.x * px - w / 2, pusat.y + awan.y * px - h / 2, w, h);
  }
  // The storm has no wheels, so front, rear and middle are all the cloud's centre.
  return { pm: pusat, atas: diAtas(pusat, 1.2 * px), depan: pusat, belakang: pusat, udara: true };
}

export const gambarKendaraanKode: PelukisKendaraan = (ctx, P, jenis, x, opsi) => {
  const kendaraan = ambilKendaraan2d(jenis);
  if (!kendaraan) return null;
  ctx.save();
  ctx.globalAlpha *= opsi.alfa ?? 1;
  ctx.lineCap = ctx.lineJoin = 'round';
  // Any kind that is not "rob" is drawn as the storm.
  const hasil =
    kendaraan.kode === 'rob'
      ? gambarRob(ctx, P, kendaraan.panjang, x, opsi)
      : gambarBadai(ctx, P, kendaraan.tinggi ?? 0, x, opsi);
  ctx.restore();
  return hasil;
};
