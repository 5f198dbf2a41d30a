// Vehicles put together from a body, wheels, a load and a rider; rows of them; those that carry a piece on top.
import { jepit } from '../../../shared/bersih/saring';
import {
  ambilGambar2d,
  ambilGambarP2,
  type Ctx,
  type EntriRig,
  GUDANG_2D,
  gambarEfekFx,
  gambarNyala,
  gambarSpriteP2,
  pxPerMeter,
  type Titik2d,
} from '../kuas';
import { denyutHoreg, gambarCahayaSpeaker, gambarTrukHoreg } from './lukis-horeg';
import { arahHadap, type PoseKendaraan, poseRig, titikPoseArah } from './pose';
import { diAtas, masukSumbu, pecahan } from './sumbu';
import { ambilKendaraan2d, panjangKendaraan } from './tabel';
import type { HasilGambarKendaraan, PelukisKendaraan } from './tipe';

/** Who rides in the bed, and how far from the rear as a share of the length. */
const PENUMPANG = [
  ['pn-sekolah', 0.2],
  ['pn-gadis', 0.42],
] as const;
/** Metres between the members of a row. */
const SELA_DERET = 0.3;

/**
 * Turns the line between the wheels to the given angle, in place, and then raises it until neither
 * wheel is lower than it was. With wheels at y 100 and 80, their middle at 90 and an angle of 0,
 * the middle rises by 10 and both wheels end at 80.
 */
function paksaSudut(pose: PoseKendaraan, sudut: number) {
  const { pr, pf, pm } = pose;
  const turun = (Math.tan(sudut) * (pf.x - pr.x)) / 2;
  pm.y -= Math.max(0, pm.y - turun - pr.y, pm.y + turun - pf.y);
  pr.y = pm.y - turun;
  pf.y = pm.y + turun;
  pose.sudut = sudut;
}

function gambarMuatan(ctx: Ctx, { muatan }: EntriRig, condong: number) {
  const gambar = ambilGambar2d(muatan?.berkas);
  if (!muatan || !gambar) return;
  ctx.save();
  // The origin is the middle of the load's base, so the shear leaves the base in place and moves
  // the top. With `condong` at 0.3, a load 100 high leans 30 forward.
  ctx.transform(1, 0, -condong, 1, muatan.x + muatan.w / 2, muatan.y + muatan.h);
  ctx.drawImage(gambar, -muatan.w / 2, -muatan.h, muatan.w, muatan.h);
  ctx.restore();
}

function gambarPengendara(ctx: Ctx, { pengendara }: EntriRig, sudut: number) {
  const gambar = ambilGambar2d(pengendara?.berkas);
  if (!pengendara || !gambar) return;
  const { x, y, w, h, pinggul } = pengendara;
  ctx.save();
  // The rider turns around the hip, which is measured from the rider picture's own corner.
  masukSumbu(ctx, x + pinggul[0], y + pinggul[1], sudut, 1);
  ctx.drawImage(gambar, -pinggul[0], -pinggul[1], w, h);
  ctx.restore();
}

function gambarRodaRig(ctx: Ctx, gambar: HTMLImageElement, pusat: Titik2d, naik: number, r: number, sudut: number) {
  ctx.save();
  masukSumbu(ctx, pusat.x, pusat.y - naik, sudut, 1);
  ctx.drawImage(gambar, -r, -r, 2 * r, 2 * r);
  ctx.restore();
}

const rigTermuat = (rig: EntriRig | undefined): rig is EntriRig =>
  Boolean(rig?.rodaPos && ambilGambar2d(rig.bodi) && ambilGambar2d(rig.roda));

export const gambarRig: PelukisKendaraan = (ctx, P, nama, x, opsi) => {
  const rig = GUDANG_2D.rig?.[nama];
  const bodi = ambilGambar2d(rig?.bodi);
  const roda = ambilGambar2d(rig?.roda);
  // The pose is asked for only once both pictures are there, so a rig that is still loading ends
  // in null.
  const pose = bodi && roda && poseRig(P, nama, x, opsi);
  if (!rig?.rodaPos || !pose) return null;

  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  // Metres per picture pixel. A length of 4.7 m on a picture 470 wide gives 0.01, and a wheel
  // radius of 40 then means 0.4 m.
  const km = (opsi.panjang ?? panjangKendaraan(nama)) / rig.w;
  const rM = (rig.rodaR ?? 0) * km;
  // A pose passed in belongs to the caller and is left as it is; only one computed here, for a
  // vehicle facing right, may be bent.
  if (!opsi.pose && opsi.sudutPaksa !== undefined && dir === 1) paksaSudut(pose, opsi.sudutPaksa);
  // With a pose passed in, the vertical bounce is dropped, but the load still sways.
  const pantul = opsi.pose || opsi.tanpaPantulY ? 0 : (opsi.pantul?.y ?? 0);
  const condong = jepit(opsi.pantul?.sway ?? 0, -0.3, 0.3);
  const { pr, pf, pm, sudut } = pose;
  const [belakang, depan] = rig.rodaPos;

  ctx.save();
  ctx.globalAlpha *= opsi.alfa ?? 1;
  ctx.save();
  masukSumbu(ctx, pm.x, pm.y - pantul * px, sudut, dir);
  ctx.scale(km * px, km * px);
  // Puts the midpoint between the wheel centres on the origin, so the body hangs on the same line
  // as the wheels.
  ctx.translate(-(belakang[0] + depan[0]) / 2, -(belakang[1] + depan[1]) / 2);
  ctx.drawImage(opsi.bodiGanti ?? bodi, 0, 0, rig.w, rig.h);
  if (!opsi.tanpaMuatan) gambarMuatan(ctx, rig, condong);
  // The rider leans with the load, but less, and a rise takes some of it back: a sway of 0.2 with
  // a bounce of 0.1 gives 0.12 - 0.05 = 0.07 radians.
  gambarPengendara(ctx, rig, condong * 0.6 - jepit(pantul, -0.12, 0.12) * 0.5);
  ctx.restore();
  const ekstra = opsi.putarEkstra ?? 0;
  // Wheels take only 35% of the bounce, so the body moves against them. Their angle is distance
  // over radius, which matches rolling without slip; they are drawn outside the mirrored body
  // axes, so they turn the right way in both directions.
  gambarRodaRig(ctx, roda, pr, 0.35 * pantul * px, rM * px, pose.xr / rM + ekstra);
  gambarRodaRig(ctx, roda, pf, 0.35 * pantul * px, rM * px, pose.xf / rM + ekstra);
  ctx.restore();
  return { pm, sudut, atas: diAtas(pm, 0.55 * rig.h * km * px), depan: pf, belakang: pr };
};

export const gambarRigMuatan: PelukisKendaraan = (ctx, P, jenis, x, opsi) => {
  const truk = jenis === 'horeg' && gambarTrukHoreg(ctx, P, jenis, x, opsi);
  if (truk) return truk;
  const kendaraan = ambilKendaraan2d(jenis);
  if (!kendaraan?.rig) return null;
  const rig = GUDANG_2D.rig?.[kendaraan.rig];
  const { atas, atasTinggi = 0, atasX = 0 } = kendaraan;
  const { alfa = 1, waktu: t = 0, panjang = kendaraan.panjang } = opsi;
  // A piece on top replaces the rig's own load, so the load is switched off to keep the two from
  // overlapping.
  const opsiBodi = { ...opsi, panjang, tanpaMuatan: Boolean(atas) };
  const pose = poseRig(P, kendaraan.rig, x, opsiBodi);
  if (!rigTermuat(rig) || !rig.rodaPos || !pose) return null;
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);

  if (kendaraan.penumpang) {
    // Seats are measured from the rear, but the axes start between the axles. With axles at 80 and
    // 380 on a picture 470 wide, this is 0.49, so a seat at 0.2 lies 0.29 lengths behind the
    // origin.
    const poros = (rig.rodaPos[0][0] + rig.rodaPos[1][0]) / 2 / rig.w;
    const kaki = 0.42 + 0.06 * Math.abs(Math.sin(8 * t + x));
    ctx.save();
    masukSumbu(ctx, pose.pm.x, pose.pm.y, pose.sudut, dir);
    for (const [nama, letak] of PENUMPANG) {
      gambarSpriteP2(ctx, nama, (letak - poros) * panjang * px, -kaki * px, 1.5 * px, 1, alfa);
    }
    ctx.restore();
  }

  // The body is drawn after the passengers, so its side covers whatever part of them it overlaps.
  const hasil = gambarRig(ctx, P, kendaraan.rig, x, opsiBodi);
  const gambar = atas && ambilGambarP2(atas);
  // While the top piece's picture is missing, the vehicle is shown without it.
  if (!hasil || !gambar) return hasil;
  const bersuara = jenis === 'horeg';
  const h = atasTinggi * px * (bersuara ? 1 + 0.035 * denyutHoreg(t) : 1);
  const w = (h * gambar.width) / gambar.height;
  const getar = kendaraan.putar ? 1.2 * Math.sin(31 * t) : 0.8 * Math.sin(47 * t);
  const dasar = titikPoseArah(pose, dir, -1, atasX * panjang * px, 0.62 * px);
  ctx.save();
  ctx.globalAlpha *= alfa;
  masukSumbu(ctx, dasar.x, dasar.y + getar, pose.sudut, dir);
  ctx.drawImage(gambar, -w / 2, -h, w, h);
  if (bersuara) gambarCahayaSpeaker(ctx, w, h, t, 1);
  ctx.restore();
  // Labels or effects placed at `atas` would otherwise sit inside the piece. The tremble is left
  // out, so this point does not shake.
  hasil.atas = titikPoseArah(pose, dir, -1, atasX * panjang * px, 0.62 * px + h);
  return hasil;
};

function gambarLampuBahaya(
  ctx: Ctx,
  sumbu: Pick<PoseKendaraan, 'pm' | 'sudut'>,
  dir: number,
  panjang: number,
  px: number,
  alfa: number,
) {
  ctx.save();
  ctx.globalAlpha *= alfa;
  ctx.globalCompositeOperation = 'lighter';
  masukSumbu(ctx, sumbu.pm.x, sumbu.pm.y, sumbu.sudut, dir);
  const ujung = 0.48 * panjang * px;
  gambarNyala(ctx, ujung, -0.35 * px, 0.5 * px, '#FFA01E');
  gambarNyala(ctx, -ujung, -0.35 * px, 0.5 * px, '#FFA01E');
  ctx.restore();
}

export const gambarDeret: PelukisKendaraan = (ctx, P, jenis, x, opsi) => {
  const kendaraan = ambilKendaraan2d(jenis);
  if (!kendaraan?.deret) return null;
  const { alfa = 1, waktu: t = 0 } = opsi;
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  // Members get only these options: each finds its own pose on the road at its own place, so a
  // long row bends with the ground.
  const opsiAnggota = { dir, alfa, angkat: opsi.angkat };
  // The front edge of the next member. With a row of 8 m at x = 10 facing right it starts at 14; a
  // first member of 4 m is centred at 12, and the next one's front is at 9.7.
  let muka = x + (dir * kendaraan.panjang) / 2;
  let pertama: HasilGambarKendaraan | null = null;
  for (let i = 0; i < kendaraan.deret.length; i++) {
    const panjang = panjangKendaraan(kendaraan.deret[i]);
    const hasil = gambarRig(ctx, P, kendaraan.deret[i], muka - (dir * panjang) / 2, opsiAnggota);
    // Moved on even when a member could not be drawn, so the others keep their places while
    // pictures load.
    muka -= dir * (panjang + SELA_DERET);
    // The row reports the first member that was drawn, which is not the leader if its pictures are
    // missing.
    pertama ??= hasil;
    if (!hasil || !kendaraan.hazard) continue;
    const sumbu = { pm: hasil.pm, sudut: hasil.sudut ?? 0 };
    // Neighbours blink half a step apart, so their lamps do not all switch at the same moment.
    if (Math.floor(2.6 * t + 0.5 * i) % 2 === 0) gambarLampuBahaya(ctx, sumbu, dir, panjang, px, alfa);
    // Only the leading vehicle smokes.
    if (i > 0) continue;
    const asap = titikPoseArah(sumbu, dir, 1, 0.3 * panjang * px, 1.6 * px);
    gambarEfekFx(ctx, 'asap-hitam', asap.x, asap.y, 2.2 * px, pecahan(0.7 * t), 0.75 * alfa);
  }
  return pertama;
};
