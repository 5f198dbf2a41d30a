/*
 * Draws the seller, either as one whole-pose frame or put together from legs, body, head and arms.
 * A pose is tried first, and the assembled figure stands in while its frame is missing. For that
 * figure the stride fixes the hip, the hip and lean fix the neck and shoulder, and the shoulder
 * fixes the aim of the arm. Unless `sifat` brings a grip, the arm reaches for the handle of the
 * cart drawn last, so draw the cart first. Without the body or straight leg he is a vector figure.
 */
import { type Ctx, DERAJAT } from '../../../runtime/kanvas/jalur';
import type { PoseHostPentoldaki } from '../../inti';
import {
  adaSpritePentoldaki,
  gambarBagianPentoldaki,
  jarakTitikPentoldaki,
  selisihTitikPentoldaki,
  spriteTeduhPentoldaki,
} from '../../seni';
import { bintangPusingPentoldaki, keringatPentoldaki } from '../hiasan';
import { PIKSEL_METER_POSE, PIKSEL_METER_TOKOH } from '../penempatan';
import type { Pelukis, PoseMangBakso, SifatMangBakso } from '../tipe';
import { gambarMangBaksoVektor } from '../vektor/mang-bakso';
import { peganganGerobakPentoldaki } from './gerobak';
import { sendiX, sendiY, tinggiPinggul } from './rangka';

const BADAN = 'mangbakso.badan';
const KAKI = 'mangbakso.kaki-lurus';
const KAKI_TEKUK = 'mangbakso.kaki-tekuk';
const LENGAN_DORONG = 'mangbakso.lengan-dorong';
const LENGAN_TEKUK = 'mangbakso.lengan-tekuk';

const KEPALA_MANG_BAKSO: Readonly<Record<PoseHostPentoldaki | 'sedih' | 'menoleh', string>> = {
  jalan: 'mangbakso.kepala-tekad',
  gerbang: 'mangbakso.kepala-tekad',
  akhir: 'mangbakso.kepala-tekad',
  lompat: 'mangbakso.kepala-senang',
  macet: 'mangbakso.kepala-pusing',
  tertahan: 'mangbakso.kepala-lelah',
  sedih: 'mangbakso.kepala-sedih',
  menoleh: 'mangbakso.kepala-menoleh',
};

const POSE_MANG_BAKSO: Readonly<Record<PoseMangBakso, string>> = {
  menang: 'mangbakso-pose.menang',
  nyebur: 'mangbakso-pose.nyebur',
  takjub: 'mangbakso-pose.takjub',
  bangga: 'mangbakso-pose.bangga-mangkok',
  menyapa: 'mangbakso-pose.menyapa',
};

/** Lean and stride in degrees. */
const SIKAP: Readonly<Record<PoseHostPentoldaki | 'sedih', { condong: number; langkah: number; lengan: string }>> = {
  jalan: { condong: 18, langkah: 20, lengan: LENGAN_DORONG },
  lompat: { condong: 18, langkah: 0, lengan: LENGAN_DORONG },
  tertahan: { condong: 26, langkah: 14, lengan: LENGAN_DORONG },
  gerbang: { condong: 26, langkah: 14, lengan: LENGAN_DORONG },
  macet: { condong: -10, langkah: 0, lengan: LENGAN_TEKUK },
  sedih: { condong: 4, langkah: 0, lengan: LENGAN_TEKUK },
  akhir: { condong: 6, langkah: 0, lengan: LENGAN_DORONG },
};

const LEHER = selisihTitikPentoldaki(BADAN, 'leher');
const BAHU = selisihTitikPentoldaki(BADAN, 'bahu');
const TANGAN = selisihTitikPentoldaki(LENGAN_DORONG, 'tangan');
/**
 * The hip's height comes from the straight leg, also in a jump, when the far leg may be the bent
 * one.
 */
const TUNGKAI = jarakTitikPentoldaki(KAKI, 'pinggul', 'telapak');

/** How far the pushing arm turns to point at the grip. One that is far off is not followed. */
function bidikLengan(bahuX: number, bahuY: number, pegangan = peganganGerobakPentoldaki()): number {
  if (!pegangan) return 6 * DERAJAT;
  // The arm's frame already points somewhere at rest, so that angle is taken off. If the hand is
  // drawn at 0.3 radians and the grip lies at 0.5, the arm turns by 0.2. Beyond 1.4 either way it
  // settles for 0.1.
  const sudut = Math.atan2(pegangan[1] - bahuY, pegangan[0] - bahuX) - Math.atan2(TANGAN[1], TANGAN[0]);
  return Math.abs(sudut) < 1.4 ? sudut : 0.1;
}

/** False when he is in no whole pose, or its frame has not come. */
function gambarPose(ctx: Ctx, x: number, y: number, meter: number, sifat: SifatMangBakso): boolean {
  // Cheering means the winning pose only where no pose is named.
  const { tv = 0, pose = sifat.sorak ? 'menang' : undefined } = sifat;
  if (!pose) return false;
  let naik = 0;
  if (pose === 'menang') naik = 0.18 * Math.abs(Math.sin(6 * tv));
  if (pose === 'nyebur') naik = -0.03 * Math.sin(3 * tv);
  // In `nyebur` y is the level of the water, not of the feet, so the frame hangs from its
  // waterline.
  const jangkar = pose === 'nyebur' ? 'garisAir' : 'pivot';
  return gambarBagianPentoldaki(ctx, POSE_MANG_BAKSO[pose], x, y - naik * meter, meter / PIKSEL_METER_POSE, 0, jangkar);
}

function gambarRakitan(ctx: Ctx, x: number, y: number, meter: number, sifat: SifatMangBakso) {
  const { keadaan = 'jalan', fase = 0, tv = 0 } = sifat;
  // Sadness replaces the lean, the stride, the arm and the head, but the jump and the dizzy
  // shaking still follow `keadaan`.
  const suasana = sifat.sedih ? 'sedih' : keadaan;
  const { langkah, lengan } = SIKAP[suasana];
  const melompat = keadaan === 'lompat';
  const pusing = keadaan === 'macet' ? 1 : 0;
  const skala = meter / PIKSEL_METER_TOKOH;
  const condong = SIKAP[suasana].condong * DERAJAT + pusing * 0.04 * Math.sin(18 * tv);

  // At full stride in `jalan` the near leg is at 24 degrees and the far one at -16.
  const kakiDekat = melompat ? 0 : (4 + langkah * Math.sin(fase)) * DERAJAT;
  const kakiJauh = melompat ? 0 : (4 - langkah * Math.sin(fase)) * DERAJAT;
  const angkat = melompat ? 0.06 : 0.02 * Math.abs(Math.cos(fase));
  // The wider leg sets the height, and it counts as at least 6 degrees. A leg of 100 at 24 degrees
  // puts the hip about 91 above y, before the lift.
  const pinggul = y - tinggiPinggul(TUNGKAI * skala, kakiDekat, kakiJauh, 6 * DERAJAT) - angkat * meter;
  const bahuX = x + sendiX(BAHU, skala, condong);
  const bahuY = pinggul + sendiY(BAHU, skala, condong);
  const arahLengan = lengan === LENGAN_DORONG ? bidikLengan(bahuX, bahuY, sifat.pegangan) : -0.25;

  gambarBagianPentoldaki(ctx, spriteTeduhPentoldaki(lengan), bahuX, bahuY, skala, arahLengan + 6 * DERAJAT);
  // The condition itself draws the bent leg. The straight one follows when he isn't jumping, or
  // when the bent frame could not be drawn.
  if (!melompat || !gambarBagianPentoldaki(ctx, KAKI_TEKUK, x, pinggul, skala, -6 * DERAJAT)) {
    gambarBagianPentoldaki(ctx, spriteTeduhPentoldaki(KAKI), x, pinggul, skala, kakiJauh);
  }
  gambarBagianPentoldaki(ctx, KAKI, x, pinggul, skala, kakiDekat);
  gambarBagianPentoldaki(ctx, BADAN, x, pinggul, skala, condong);
  // The head takes half of the lean, 9 degrees of the 18 in `jalan`, and so stays more upright
  // than the body.
  gambarBagianPentoldaki(
    ctx,
    KEPALA_MANG_BAKSO[sifat.menoleh ? 'menoleh' : suasana],
    x + sendiX(LEHER, skala, condong),
    pinggul + sendiY(LEHER, skala, condong),
    skala,
    condong / 2 + pusing * 0.08 * Math.sin(9 * tv),
  );
  // The near arm comes last, over the body and head.
  gambarBagianPentoldaki(ctx, lengan, bahuX, bahuY, skala, arahLengan);
}

export const gambarMangBaksoSprite: Pelukis<SifatMangBakso> = (ctx, x, y, ukuran, tebal, sifat) => {
  if (!adaSpritePentoldaki(BADAN) || !adaSpritePentoldaki(KAKI)) {
    return gambarMangBaksoVektor(ctx, x, y, ukuran, tebal, sifat);
  }
  const { s: meter = ukuran / 1.25, keadaan, tv = 0 } = sifat;
  // A whole pose ends here, so the stars and sweat below go only with the assembled figure.
  if (gambarPose(ctx, x, y, meter, sifat)) return;
  gambarRakitan(ctx, x, y, meter, sifat);
  if (keadaan === 'macet') bintangPusingPentoldaki(ctx, x, y - 1.85 * meter, meter, tv);
  if (keadaan === 'tertahan') keringatPentoldaki(ctx, x - 0.25 * meter, y - 1.55 * meter, meter, tv);
};
