/*
 * Draws the rival, an iron wok in a sack, on the origin. If the sprite rig declines the pose, the
 * layers are painted in a fixed order: sack, raised arm, wok, towel and medal, face, moustache,
 * and the fists last. The sack, spatula, twinkle and face are borrowed from neighbouring modules.
 * Motion depends on `t` and the pose alone, and the one record kept here is for the sack.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurElipsLomba,
  taruhLomba,
} from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { gambarKarungKualibelanga } from './karung';
import { gambarKerlip, gambarSutilKualibelanga } from './perkakas';
import { cobaSeniKualibelanga, type PoseKarung, type PoseSaingan } from './seni';
import { gambarWajahBelanga } from './wajah';

/**
 * As wide as the wok, from -98 to 98, in the same units as its path.
 */
const BESI = gradienTetapLomba(-98, 0, 98, 0, [PALET.besiKilap, PALET.besi, '#17171C']);
const KEPAL = '#3A3C48';
const POLOS: PoseSaingan = {};
const karung: PoseKarung = {};

function gambarLenganSutil(ctx: Ctx, angkat: number, t: number) {
  // Lifting the arm takes the hand from (-150, -216) to (-140, -268), with a slow bob of 3 units.
  // The spatula and the fist are placed from the same point, so they travel together.
  const x = -150 + 10 * angkat;
  const y = -216 - 52 * angkat + 3 * Math.sin(4 * t);
  jalurLengkung(ctx, -90, -176, x, -172, x, y);
  goresBatangLomba(ctx, KEPAL, 10);
  gambarSutilKualibelanga(ctx, x - 4, y - 6, 0.55, -0.5 - 0.6 * angkat);
  // Painted after the spatula, so that the fist closes over its handle.
  gambarElipsLomba(ctx, x + 2, y + 2, 11, 11, KEPAL, 3);
}

function gambarWajan(ctx: Ctx) {
  jalurElipsLomba(ctx, 108, -176, 16, 11, -0.3);
  goresBatangLomba(ctx, PALET.besiKilap, 5);
  ctx.beginPath();
  ctx.moveTo(-98, -190);
  ctx.bezierCurveTo(-98, -126, -66, -100, 0, -100);
  // The bowl's top is left open; the dark ellipse that comes next covers that edge.
  ctx.bezierCurveTo(66, -100, 98, -126, 98, -190);
  isiGarisLomba(ctx, BESI(ctx));
  gambarElipsLomba(ctx, 0, -194, 98, 22, '#1C1C22', 4);
  jalurElipsLomba(ctx, 0, -194, 88, 15);
  isiGarisLomba(ctx, null, 2.5, PALET.besiKilap);
}

function gambarHandukDanMedali(ctx: Ctx) {
  taruhLomba(ctx, -68, -190, 1, -0.12);
  gambarPelatLomba(ctx, -17, -4, 34, 60, 7, PALET.handuk, 3);
  jalurGaris(ctx, -12, 43, 12, 43);
  isiGarisLomba(ctx, null, 4, PALET.putih);
  // Ends the towel's tilt, so the medal and its ribbon hang straight.
  ctx.restore();
  jalurGaris(ctx, -28, -173, -8, -148);
  ctx.lineTo(8, -172);
  goresBatangLomba(ctx, PALET.belangaGelap, 6, 1.5);
  gambarElipsLomba(ctx, -8, -142, 13, 13, PALET.medali, 3);
  jalurElipsLomba(ctx, -8, -142, 7, 7);
  isiGarisLomba(ctx, null, 2, PALET.emasTua);
}

function gambarKumis(ctx: Ctx, t: number) {
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // One half is drawn twice, and the scale by `sisi` mirrors it. The turn changes sign as well,
    // so both tips rise and fall together instead of the moustache rocking like a beam.
    taruhLomba(ctx, 41, -140, 1, sisi * 0.08 * Math.sin(5 * t));
    ctx.scale(sisi, 1);
    ctx.beginPath();
    ctx.moveTo(0, -3);
    ctx.bezierCurveTo(10, -10, 18, 3, 27, -3);
    ctx.quadraticCurveTo(30, -7, 27, -11);
    ctx.bezierCurveTo(40, -5, 28, 14, 0, 4);
    ctx.closePath();
    isiGarisLomba(ctx, PALET.kumis, 2, PALET.besiKilap);
    ctx.restore();
  }
}

/** Si Belanga: an iron wok in a sack. */
export function gambarSainganKualibelanga(ctx: Ctx, pose = POLOS) {
  if (cobaSeniKualibelanga('belanga-rig', ctx, pose)) return;
  const { t = 0, ekspresi = 'sombong', angkatSutil = 0, lap = 0 } = pose;
  // The sack's record gets just its ribbon here; height and number are left to the sack's own
  // defaults.
  karung.pita = pose.pita ?? PALET.belanga;
  gambarKarungKualibelanga(ctx, karung);
  gambarLenganSutil(ctx, angkatSutil, t);
  gambarWajan(ctx);
  gambarHandukDanMedali(ctx);
  if (pose.kilau) gambarKerlip(ctx, -14, -149, 10 + 3 * Math.sin(12 * t));
  gambarWajahBelanga(ctx, ekspresi, t);
  gambarKumis(ctx, t);
  // `lap` acts as a switch: 0.1 wipes as widely as 1. The towel's left edge moves between x = -2
  // and 38, and it is painted after the face so that it passes in front.
  if (lap > 0) gambarPelatLomba(ctx, 18 + 20 * Math.sin(16 * t), -200, 44, 24, 9, PALET.handuk, 3);
  // The fists come last so that they lie over the corners of the sack's lip and seem to hold it
  // up.
  gambarElipsLomba(ctx, -76, -104, 15, 14, KEPAL, 3.5);
  gambarElipsLomba(ctx, 76, -104, 15, 14, KEPAL, 3.5);
}
