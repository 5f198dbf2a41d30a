// The sound truck and its light show.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { jalurLingkaran, SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { type Ctx, gambarNyala, mintaGambar2d, pxPerMeter } from '../kuas';
import { JARAK_TAPAK } from './lukis-sprite';
import { arahHadap, JARI_RODA_CADANGAN, poseDiJalan, titikPoseArah } from './pose';
import { diAtas, masukSumbu, pecahan } from './sumbu';
import { hadapSprite, panjangKendaraan } from './tabel';
import { TATA_HOREG } from './tata-horeg';
import type { PelukisKendaraan } from './tipe';

/**
 * The beams index this list without wrapping, so `sorot.jumlah` must not exceed its length.
 */
const WARNA_DISKO = ['#FF2E63', '#2EFFB4', '#2E9BFF', '#FFE12E', '#C22EFF', '#FF8A2E'];
const WARNA_TITIK = ['#FF3B6B', '#3BFFB4', '#3B9BFF', '#FFE23B', '#C23BFF'];
const WARNA_CINCIN = ['#FFB03C', '#FF962F', '#FF7828', '#FF5624', '#FF3222'];
const JINGGA = '#FF8C28';
/** Sound rings a second. */
const LAJU_CINCIN = 1.05;
/**
 * Width of a beam per unit of length, for a half angle of 0.12 radians: about 0.24, so a beam 100
 * long is 24 wide at its end.
 */
const LEBAR_SOROT = 2 * Math.tan(0.12);

/** 2.1 sharp beats a second, from 0 to 1. */
export const denyutHoreg = (t: number): number => Math.max(0, Math.sin(SEPUTARAN * 2.1 * t)) ** 6;

/** A beam from the left edge's middle that widens and fades to the right. */
const capSorot = hafalkan((warna: string) => {
  const ctx = buatPermukaan(128, 32);
  const gradasi = ctx.createLinearGradient(0, 0, 128, 0);
  gradasi.addColorStop(0, warna);
  // Appending 00 makes the same colour fully transparent, which works only for colours written as
  // # and six digits.
  gradasi.addColorStop(1, `${warna}00`);
  ctx.fillStyle = gradasi;
  // On an empty path the first lineTo only sets the starting point, and the fill closes the
  // triangle.
  ctx.lineTo(0, 16);
  ctx.lineTo(128, 0);
  ctx.lineTo(128, 32);
  ctx.fill();
  return ctx.canvas;
});

/** The origin is the picture's upper left corner. */
function gambarLampuTruk(ctx: Ctx, w: number, h: number, t: number) {
  const { kiri, kanan, pita, disko, selDisko, sorot } = TATA_HOREG;
  const alfa = ctx.globalAlpha;
  // This function leaves the blend mode, alpha and styles changed; the caller's save and restore
  // put them back.
  ctx.globalCompositeOperation = 'lighter';
  ctx.fillStyle = JINGGA;
  for (let k = 0; k < pita.length - 1; k++) {
    // Each band runs 0.03 s behind the one before it, so the beat travels through the stack.
    const denyut = denyutHoreg(t - 0.03 * k);
    if (denyut < 0.05) continue;
    const lebar = (kanan - kiri) * w * (1 + 0.03 * denyut);
    const tinggi = (pita[k + 1] - pita[k]) * h * (1 + 0.03 * denyut);
    ctx.globalAlpha = alfa * 0.3 * denyut;
    // The band grows by up to 3% around its own centre, so it swells evenly on all sides.
    ctx.fillRect(((kiri + kanan) * w - lebar) / 2, ((pita[k] + pita[k + 1]) * h - tinggi) / 2, lebar, tinggi);
  }

  ctx.globalAlpha = alfa * 0.9;
  for (const jalur of disko) {
    const sel = ((jalur[2] - jalur[0]) * w) / selDisko;
    for (let i = 0; i < selDisko; i++) {
      // One cell in four is dark. At t = 0 those are cells 0, 4, 8 and so on, and every twelfth of
      // a second the gap moves one cell to the right.
      if ((Math.floor(12 * t) + 3 * i) % 4 === 0) continue;
      ctx.fillStyle = WARNA_DISKO[(i + Math.floor(6 * t)) % WARNA_DISKO.length];
      ctx.fillRect(jalur[0] * w + i * sel, jalur[1] * h, 0.85 * sel, (jalur[3] - jalur[1]) * h);
    }
  }

  ctx.globalAlpha = alfa * 0.5;
  const jangkau = 1.5 * h;
  for (let i = 0; i < sorot.jumlah; i++) {
    ctx.save();
    // Each beam swings 0.7 radians to either side of straight up, and 1.3 radians of phase between
    // neighbours keep them from moving as one.
    masukSumbu(ctx, (sorot.x + sorot.sela * i) * w, sorot.y * h, -Math.PI / 2 + 0.7 * Math.sin(1.6 * t + 1.3 * i), 1);
    ctx.drawImage(capSorot(WARNA_DISKO[i]), 0, (-jangkau * LEBAR_SOROT) / 2, jangkau, jangkau * LEBAR_SOROT);
    ctx.restore();
  }

  ctx.strokeStyle = WARNA_CINCIN[0];
  for (let i = 0; i < 3; i++) {
    // Three rings a third of a cycle apart. Each lives about 0.95 s, growing from 0.2 to 1.1
    // widths while it thins and fades, so its restart is not seen as a jump.
    const fase = pecahan(LAJU_CINCIN * t + i / 3);
    ctx.globalAlpha = alfa * (1 - fase) * (0.2 + 0.3 * denyutHoreg(t));
    ctx.lineWidth = 2 + 4 * (1 - fase);
    jalurLingkaran(ctx, 0.6 * w, 0.5 * h, (0.2 + 0.9 * fase) * w);
    ctx.stroke();
  }
}

export const gambarTrukHoreg: PelukisKendaraan = (ctx, P, jenis, x, opsi) => {
  const gambar = mintaGambar2d('kendaraan/sound-horeg-truk.webp');
  // On null `gambarRigMuatan` goes on to draw the truck from its rig parts.
  if (!gambar) return null;
  const { waktu: t = 0, panjang = panjangKendaraan(jenis), pose } = opsi;
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  const w = panjang * px;
  const h = (w * gambar.height) / gambar.width;
  // A pose from the caller wins; otherwise the truck is set on the road with a footprint in
  // proportion to its length.
  const tapak = pose ?? poseDiJalan(P, x, dir, JARAK_TAPAK * panjang, 0);
  // A pose runs through the wheel centres, and this picture has its wheels in it.
  const dasar = pose ? titikPoseArah(pose, dir, 1, 0, -(pose.rM ?? JARI_RODA_CADANGAN) * px) : tapak.pm;
  ctx.save();
  ctx.globalAlpha *= opsi.alfa ?? 1;
  masukSumbu(ctx, dasar.x, dasar.y + 0.8 * Math.sin(47 * t), tapak.sudut, dir);
  ctx.scale(hadapSprite('sound-horeg-truk'), 1);
  // After this the origin is the picture's upper left corner, as `gambarLampuTruk` expects, while
  // the picture's ground line stays on the road point.
  ctx.translate(-w / 2, -h * TATA_HOREG.dasar);
  ctx.drawImage(gambar, 0, 0, w, h);
  gambarLampuTruk(ctx, w, h, t);
  ctx.restore();
  const { sudut, pf: depan, pr: belakang } = tapak;
  return { pm: diAtas(dasar, 0.45 * h), sudut, atas: diAtas(dasar, 0.95 * h), depan, belakang, tinggi: h };
};

/** The glow of a speaker stack of w by h that stands on the origin. Returns the beat. */
export function gambarCahayaSpeaker(ctx: Ctx, w: number, h: number, t: number, alfa: number): number {
  const denyut = denyutHoreg(t);
  const pusat = -0.32 * h;
  // Read once, because the loops below overwrite the context's alpha; each glow is then a share of
  // what the caller had set.
  const pekat = ctx.globalAlpha * alfa;
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 3; i++) {
    const fase = pecahan(LAJU_CINCIN * t + i / 3);
    ctx.globalAlpha = pekat * 0.45 * (1 - fase);
    // The colour follows the ring's age from amber to red: a phase of 0.5 gives index 2 of the
    // five.
    ctx.strokeStyle = WARNA_CINCIN[Math.floor(fase * WARNA_CINCIN.length)];
    ctx.lineWidth = 2 + 4 * (1 - fase);
    jalurLingkaran(ctx, 0, pusat, (0.35 + 1.6 * fase) * w);
    ctx.stroke();
  }
  ctx.globalAlpha = pekat;
  for (let i = 0; i < 10; i++) {
    if (Math.floor(9 * t + 1.7 * i) % 3 === 0) continue;
    const warna = WARNA_TITIK[(i + Math.floor(4 * t)) % WARNA_TITIK.length];
    // Ten lamps up each side, from 8% to 92% of the stack's height; up is negative because the
    // stack stands on the origin.
    const y = -h * (0.08 + (0.84 * i) / 9);
    gambarNyala(ctx, -0.48 * w, y, 0.06 * w, warna);
    gambarNyala(ctx, 0.48 * w, y, 0.06 * w, warna);
  }
  ctx.globalAlpha = pekat * 0.18 * denyut;
  gambarNyala(ctx, 0, pusat, 0.9 * w, JINGGA);
  ctx.restore();
  return denyut;
}
