/*
 * Draws the lighter pushers: a bird carrying the giver's photo, a fish that bumps three times and
 * dives, a duck with her young, and a boat engine that coughs before it starts. They take the same
 * record as the functions in dorong-besar.ts and likewise return an x. The fish and the engine
 * take their moments from gerak.ts, so a change of timing there moves the picture and the boat's
 * jolt together. The helpers here put back the opacity they change, so the order of drawing within
 * a scene only decides what covers what.
 */
import { halusSatu, jepitSatu } from '../../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import { jepit } from '../../../../shared/bersih/saring';
import { gambarBintangLomba, isiGarisLomba, jalurElipsLomba, PUTARAN, taruhLomba } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import { titikPerahu, Y_BATAS_LAJUR } from '../lajur';
import { gambarStikerDuaKubuPacu3 as gambarStiker, buatStikerDuaKubuPacu3 as stiker } from '../seni/stiker';
import { SAAT_MESIN_HIDUP, saatSundul, selaSundul } from './gerak';
import {
  gambarBuihDuaKubuPacu3 as buih,
  GARIS_BUIH,
  gambarTerendam,
  PUTIH_TIPIS,
  gambarRiakDuaKubuPacu3 as riak,
} from './goresan';
import { SERU, serukanDuaKubuPacu3 as serukan } from './seru';
import type { LakonDorong } from './tipe';

// The pushes of tiers 1 to 4.

/** Seconds in which the bird flies in, and out. */
const TERBANG = { datang: 0.6, pergi: 0.5 };
/**
 * For a push of 4 s this holds before 0.6 s and after 3.5 s. gambar.ts also asks it, to lift the
 * lane's clip while the bird crosses.
 */
export const sedangTerbang = ({ u, hadir, dur }: LakonDorong) => hadir < TERBANG.datang || u > dur - TERBANG.pergi;

/**
 * One object reused for each photo, so its fields must be filled right before `D.T.avatar` is
 * called.
 */
const wajah = { nama: '', foto: '', cincin: '', tebal: 4 };

function gambarJejakBintang({ g, u, t, y, sx, C }: LakonDorong) {
  const pekat = g.globalAlpha;
  for (let k = 0; k < 6 && u < 3.2; k++) {
    const q = (1.3 * t + k / 6) % 1;
    // Each star fades along its own way, and all fade together in the last half second before `u`
    // reaches 3.2.
    g.globalAlpha = pekat * (1 - q) * jepitSatu((3.2 - u) / 0.5);
    gambarBintangLomba(
      g,
      sx - 20 - 140 * q,
      y - 30 - 18 * (k % 3),
      k % 2 ? 10 : 7,
      3 * t + k,
      k % 2 ? C.b : PALET.emas,
      2,
    );
  }
  g.globalAlpha = pekat;
}

/** A small bird for each further gift, in pairs behind the big one. */
function gambarKawanan(lakon: LakonDorong, x: number, y: number) {
  const { g, tim, t, n, C } = lakon;
  // In the near lane the flock is pressed together, and while the big bird sits, `atas` keeps the
  // small ones below the lane border, where the clip would cut them.
  const rapat = tim === 'maju' ? 0.45 : 1;
  const atas = tim === 'maju' && !sedangTerbang(lakon) ? Y_BATAS_LAJUR + 28 : 0;
  // One bird for each gift after the first, at most five: `n` = 1 gives none, 3 gives two, and 6
  // or more gives five.
  for (let k = 0; k < Math.min(5, n - 1); k++) {
    const baris = Math.floor(k / 2) + 1;
    // Even birds fly above and odd ones below: in the far lane the first pair lies at -78 and -2
    // from `y`, before the bobbing.
    const tinggi = y + rapat * ((k % 2 ? 1 : -1) * (16 + 22 * baris) - 40) + 4 * Math.sin(8 * t + k);
    const burung = stiker((Math.floor(10 * t) + k) % 2 ? 'serindit-b' : 'serindit-a', 40, C.a);
    gambarStiker(g, burung, Math.max(24, x - 64 - 40 * baris), Math.max(atas, tinggi));
  }
}

export function dorongSerindit(lakon: LakonDorong): number {
  const { D, g, tim, u, hadir, dur, t, C } = lakon;
  const { x: xPuncak, y: yPuncak } = titikPerahu(D, tim, 'puncakBuritan');
  const burung = stiker('serindit', lakon.T, C.a);
  if (!burung) return xPuncak;
  const { w, h } = burung;
  const datang = halusSatu(hadir / TERBANG.datang);
  // The argument is 0 at half a second before the end and 1 at the end, so the bird flies off just
  // in time.
  const pergi = halusSatu((u - dur) / TERBANG.pergi + 1);
  const hinggap = Math.max(yPuncak - 0.32 * h, tim === 'maju' ? Y_BATAS_LAJUR + 0.6 * h + 2 : 0);
  const x = Math.max(0.35 * w, -70 + (xPuncak + 70) * datang - 160 * pergi) + lakon.getar;
  // Starts 240 above the stern's peak; when `datang` is 1 those terms cancel and leave `hinggap`.
  // The sine bends the way in, and is 0 at both ends.
  const y = yPuncak - 240 + (hinggap - yPuncak + 240) * datang - 50 * Math.sin(Math.PI * datang) - 200 * pergi;
  gambarJejakBintang(lakon);
  g.save();
  // It never leaves by the edge, so it would otherwise appear and vanish in one frame.
  g.globalAlpha *= jepitSatu(hadir / 0.15) * jepitSatu((dur - u) / 0.2);
  gambarKawanan(lakon, x, y);
  const yFoto = y + 0.42 * h + 26 + 3 * Math.sin(3 * t);
  jalurGaris(g, x, y + 0.3 * h, x - 4, yFoto - 22);
  isiGarisLomba(g, null, 2, PUTIH_TIPIS);
  wajah.nama = lakon.nama;
  wajah.foto = lakon.foto;
  wajah.cincin = C.b;
  D.T.avatar(g, x - 4, yFoto, 22, wajah);
  // This is a second save on top of `g.save()` above, hence the two restores at the end.
  taruhLomba(g, x, y, 1, 0.06 * Math.sin(6 * t));
  if (hadir >= 0.55) g.scale(1, 1 + 0.16 * Math.sin(PUTARAN * 9 * t));
  gambarStiker(g, burung, 0, 0);
  g.restore();
  g.restore();
  return x;
}

export function dorongPatin({ g, u, dur, T, y, sx, getar, C }: LakonDorong): number {
  // For a push of 4 s this is about 1.07, which puts the bumps at 0.64, 1.71 and 2.77 s and the
  // dive at 3.2 s.
  const sela = selaSundul(dur);
  const menyelam = u >= 3 * sela;
  // Runs from 0 to 1 anew for each bump, then once for the dive. The floor of 0.3 keeps the
  // divisor positive when a short push leaves no time for diving.
  const q = menyelam ? jepitSatu((u - 3 * sela) / Math.max(0.3, dur - 3 * sela)) : (u % sela) / sela;
  const ikan = stiker(menyelam || q < 0.5 ? 'patin-a' : 'patin-b', 0.85 * T, C.a, false, true);
  if (!ikan) return sx - 60;
  // The fish comes closest, 25 behind the stern, at `q` = 0.6, which is exactly the moment
  // `saatSundul` names; after that it drops back to -81.
  const maju = menyelam
    ? -110 - 30 * q
    : -150 + 125 * Math.sin((Math.min(1, q / 0.6) * Math.PI) / 2) - 140 * Math.max(0, q - 0.6);
  const x = Math.max(0.3 * ikan.w, sx + maju) + getar;
  const lompat = Math.sin(Math.PI * q);
  if (menyelam) gambarTerendam(g, ikan, x, y - 70 * lompat + 60 * q, y, 1, PUTARAN * q);
  else gambarTerendam(g, ikan, x, y + 20 - 92 * lompat, y, 1, 0.9 * (0.5 - q));
  // Called for all three bumps in every frame; the ripple draws nothing until its bump has come,
  // nor 0.7 s after it.
  for (let k = 0; k < 3; k++) riak(g, sx - 12, y, (u - saatSundul(dur, k)) / 0.7, 34);
  riak(g, sx - 110, y, (u - 3 * sela - 0.35) / 0.7, 40);
  return x;
}

const ANAK_BEBEK = ['anak-bebek-1', 'anak-bebek-2', 'anak-bebek-3'] as const;

export function dorongBebek({ g, T, t, y, sx, n, masuk, pergi, dit, getar, C }: LakonDorong): number {
  const induk = stiker('induk-bebek', T, C.a, false, true);
  if (!induk) return sx - 60;
  const x = sx + 52 - induk.w / 2 + getar - 140 * (1 - masuk) - 120 * (1 - pergi);
  // Three ducklings, and one more for every three further gifts up to six: `n` = 4 gives 4, and 10
  // gives 6.
  const banyak = Math.min(6, 3 + Math.floor((n - 1) / 3));
  const ekor = x - 0.42 * induk.w;
  // Shares out the room left of the mother. With `ekor` at 200, three ducklings would get 63 and
  // are held to 44, while six get about 32.
  const sela = jepit((ekor - 10) / banyak, 30, 44);
  g.save();
  g.globalAlpha *= pergi;
  for (let k = banyak - 1; k >= 0; k--) {
    const anak = stiker(ANAK_BEBEK[k % 3], 48, C.a, false, true) ?? stiker('anak-bebek', 48, C.a, false, true);
    const xAnak = ekor - sela * (k + 0.5);
    if (anak && xAnak + anak.w / 2 >= -10) {
      gambarTerendam(g, anak, xAnak, y + 11 + 3 * Math.sin(7 * t + 1.3 * k), y, 1, 0.08 * Math.sin(5 * t + k));
    }
  }
  gambarTerendam(g, induk, x, y + 22 + 3 * Math.sin(6 * t), y, 1, -0.06 + (dit ? 0.03 * Math.sin(30 * t) : 0));
  buih(g, ekor - sela * banyak, x + 0.3 * induk.w, y + 2, t, 3 + banyak, 8);
  g.restore();
  return x;
}

/**
 * Expects `u` above 0.3, as the caller ensures; earlier the phase could be negative and the
 * opacity exceed `pekat`.
 */
function gambarAsap({ g, u }: LakonDorong, x: number, y: number) {
  const pekat = g.globalAlpha;
  for (let k = 0; k < 4; k++) {
    const q = ((u - 0.3) * 1.8 + k / 4) % 1;
    g.globalAlpha = pekat * (1 - q);
    jalurElipsLomba(g, x - 50 * q, y - 44 * q, 8 + 10 * q, 8 + 10 * q);
    isiGarisLomba(g, PALET.putih, 2, GARIS_BUIH);
  }
  g.globalAlpha = pekat;
}

function gambarJejakAir({ g, t, y, sx }: LakonDorong, alpha: number) {
  if (alpha <= 0) return;
  g.save();
  g.globalAlpha *= alpha;
  g.beginPath();
  g.moveTo(sx, y);
  g.quadraticCurveTo(sx / 2, y - 14, -20, y - 8);
  g.lineTo(-20, y + 8);
  g.quadraticCurveTo(sx / 2, y + 10, sx, y);
  isiGarisLomba(g, PALET.buih, 2, GARIS_BUIH);
  buih(g, 0, sx - 10, y - 4, t, 6, 10);
  g.restore();
}

export function dorongPompong(lakon: LakonDorong): number {
  const { g, tim, u, dur, t, y, sx, C } = lakon;
  // The engine starts to fall 0.9 s before the end, but not before 2.6 s: 3.1 for a push of 4 s.
  const akhir = Math.max(2.6, dur - 0.9);
  const hidup = u - SAAT_MESIN_HIDUP;
  // Painted first so the engine covers its near end. It appears within 0.2 s of the start and is
  // gone 0.4 s after the fall begins.
  gambarJejakAir(lakon, 0.95 * jepitSatu(hidup / 0.2) * jepitSatu((akhir + 0.4 - u) / 0.5));
  const mesin = stiker('pompong', lakon.T, C.a, false, true);
  if (!mesin) return sx - 60;
  const jatuh = jepitSatu((u - akhir) / (dur - akhir));
  // Shakes only between 0.3 s and the start of the engine, the same span in which it sputters
  // aloud.
  const batuk = u > 0.3 && hidup < 0 ? 3 * Math.sin(PUTARAN * 12 * t) : 0;
  const x = Math.max(0.3 * mesin.w, sx - 0.12 * mesin.w) + lakon.getar + batuk - 150 * jatuh;
  const yMesin =
    y - 0.12 * mesin.h - 90 * (1 - halusSatu(lakon.hadir / 0.3)) + 20 * jatuh + 8 * Math.sin(3 * Math.PI * jatuh);
  const atas = yMesin - mesin.h / 2;
  gambarTerendam(g, mesin, x, yMesin, y + 4, lakon.pergi, -1.6 * Math.PI * jatuh);
  if (u > 0.3 && u < 1.2) gambarAsap(lakon, x - 0.25 * mesin.w, atas + 14);
  if (u > 0.3 && hidup < 0) serukan(tim, 'brebet…', x, atas - 16, SERU.bisik);
  if (hidup >= 0 && hidup < 1.3) {
    const skala = 1.25 - Math.min(0.25, (2 * hidup) / 1.3);
    serukan(tim, 'POM-PONG!', Math.max(150, x + 30), atas - 28, SERU.keras[tim], (1.3 - hidup) / 0.3, skala);
  }
  return x;
}
