/*
 * Draws the seller facing right, from the legs up to the arms, with his state, cheer and sadness
 * choosing the lean, the limbs and the face. The lean is worked out twice from the same record:
 * once to tilt the whole figure, and once for the pushing arm to cancel that tilt and keep the
 * hand in place. Both must agree, or the hand would leave its point. Sweat and dizzy stars go on
 * last, inside the same space.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  elipsPentoldaki,
  garisPentoldaki,
  isiTepiPentoldaki,
  kotakBulatPentoldaki,
  lingkaranPentoldaki,
  WARNA_GARIS_PENTOLDAKI,
} from '../../rupa';
import { bintangPusingPentoldaki, keringatPentoldaki } from '../hiasan';
import type { Pelukis, SifatMangBakso } from '../tipe';
import {
  busur,
  goresAnggota,
  jalurLenganDorong,
  jalurTungkai,
  masukRuang,
  mataSilang,
  mataTitik,
  WARNA_PIPI,
} from './pena';

const KULIT = '#f2c79a';
const CELANA = '#2c3558';
const TOPI = '#ff8a2a';
const KEPALA_Y = -122;
const ORBIT_PUSING = { rx: 0.35, ry: 0.1, bintang: 0.09 };

/**
 * The pose 'nyebur' looks sad even without the flag; the other poses change nothing in this
 * painter.
 */
const bersedih = ({ sedih, pose }: SifatMangBakso) => sedih || pose === 'nyebur';

function condong(sifat: SifatMangBakso): number {
  const { keadaan, tv = 0 } = sifat;
  // Cheer and sadness are tested first, so they keep him nearly upright whatever his state.
  if (sifat.sorak || bersedih(sifat)) return 0.05;
  // He leans back and trembles, between -0.27 and -0.17 radians.
  if (keadaan === 'macet') return -0.22 + 0.05 * Math.sin(18 * tv);
  return keadaan === 'tertahan' || keadaan === 'gerbang' ? 0.42 : 0.28;
}

function kaki(ctx: Ctx, { keadaan, fase = 0 }: SifatMangBakso, garis: number) {
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // In a jump the knees are bent forward and the feet tucked up to 18 units above the ground,
    // whatever the walk's phase.
    if (keadaan === 'lompat') jalurLengkung(ctx, 0, -45, 34 + 10 * sisi, -36, 10 * sisi, -18);
    else jalurTungkai(ctx, 0, -45, sisi * 22 * Math.sin(fase), -7);
    goresAnggota(ctx, 15, CELANA, garis);
  }
}

function badan(ctx: Ctx, garis: number) {
  kotakBulatPentoldaki(ctx, -30, -98, 60, 56, 18, '#fffaf0', garis);
  kotakBulatPentoldaki(ctx, -4, -78, 34, 42, 8, '#35ae66', 0.6 * garis);
  garisPentoldaki(ctx, -27, -62, -4, -62, 4, '#35ae66');
  kotakBulatPentoldaki(ctx, -22, -99, 44, 13, 6, '#8fdcf2', 0.6 * garis);
}

function wajah(ctx: Ctx, sifat: SifatMangBakso) {
  // The middle of the face: 0 when he looks at the viewer, 15 to the right in profile. Cheek,
  // moustache and mouth are all placed from it.
  const tengah = sifat.menoleh ? 0 : 15;
  if (sifat.menoleh) {
    for (let x = -11; x <= 11; x += 22) {
      mataTitik(ctx, x, -122);
      busur(ctx, x, -129, 5, -1.5);
    }
  } else if (sifat.keadaan === 'macet') {
    mataSilang(ctx, 4, -122);
    mataSilang(ctx, 20, -122);
  } else if (sifat.sorak) busur(ctx, 15, -120, 6, -3);
  else {
    mataTitik(ctx, 15, -121);
    // The brow's front end rises to -132 when he is sad and drops to -126 otherwise.
    garisPentoldaki(ctx, 9, -129, 21, bersedih(sifat) ? -132 : -126, 3);
  }
  elipsPentoldaki(ctx, tengah - 18, -111, 6, 4, WARNA_PIPI);
  elipsPentoldaki(ctx, tengah, -111, 10, 3.2, WARNA_GARIS_PENTOLDAKI);
  busur(ctx, tengah - 1, -103, 6, bersedih(sifat) ? -2 : 3);
}

function kepala(ctx: Ctx, sifat: SifatMangBakso, garis: number) {
  lingkaranPentoldaki(ctx, 0, KEPALA_Y, 30, KULIT, garis);
  wajah(ctx, sifat);
  ctx.beginPath();
  // From pi to 0 the arc passes over the top, which gives a dome. It comes after the face and
  // covers the upper head.
  ctx.ellipse(0, KEPALA_Y - 13, 30, 22, 0, Math.PI, 0);
  ctx.closePath();
  isiTepiPentoldaki(ctx, TOPI, garis);
  kotakBulatPentoldaki(ctx, sifat.menoleh ? -46 : 8, KEPALA_Y - 20, 38, 8, 4, '#e8582e', 0.7 * garis);
}

/** `sisi` is -1 for the arm at his back. */
function lengan(ctx: Ctx, sifat: SifatMangBakso, sisi: number, garis: number) {
  // Cheer is tested before the state here, so a cheering seller raises both arms even when stuck.
  if (sifat.sorak) {
    // The factor `sisi` mirrors the sway, so both hands move outwards and inwards together.
    const goyang = sisi * 6 * Math.sin(9 * (sifat.tv ?? 0));
    jalurLengkung(ctx, 22 * sisi, -88, 50 * sisi, -104, 46 * sisi + goyang, -150);
  } else if (sifat.keadaan === 'macet' || bersedih(sifat)) {
    jalurLengkung(ctx, 20 * sisi, -84, 48 * sisi, -80, 27 * sisi, -110);
  } else if (sisi > 0) jalurLenganDorong(ctx, -80, 60, -70, condong(sifat));
  else return;
  // Strokes whatever path is current. The back arm of a pushing seller has none and returns
  // earlier, or an older path would be stroked again.
  goresAnggota(ctx, 13, KULIT, garis);
}

export const gambarMangBaksoVektor: Pelukis<SifatMangBakso> = (ctx, x, y, ukuran, tebal, sifat) => {
  const garis = masukRuang(ctx, x, y, ukuran, tebal, condong(sifat));
  kaki(ctx, sifat, garis);
  badan(ctx, garis);
  kepala(ctx, sifat, garis);
  lengan(ctx, sifat, -1, garis);
  lengan(ctx, sifat, 1, garis);
  // The size is 100 because one figure's size is 100 units in this space.
  if (sifat.keadaan === 'tertahan') keringatPentoldaki(ctx, -36, -140, 100, sifat.tv ?? 0);
  if (sifat.keadaan === 'macet') bintangPusingPentoldaki(ctx, 0, -175, 100, sifat.tv ?? 0, ORBIT_PUSING);
  ctx.restore();
};
