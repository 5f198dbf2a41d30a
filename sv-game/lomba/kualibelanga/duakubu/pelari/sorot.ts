/*
 * Draws a plate with the giver's portrait, name and gift count beside a runner, with turning rays
 * behind it. The giver comes from `vis.V.sorot` and the place from the runner's pose, so that pose
 * must be filled first. The tier, limited to 1 to 4, sets the size of portrait, text and plate.
 */
import type { OpsiAvatar } from '../../../../runtime/kanvas/dua-kubu/dasar';
import { jepit } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import {
  type Ctx,
  gambarPelatLomba,
  type OpsiTeksLomba,
  PUTARAN,
  taruhLomba,
  ukurTeksLomba,
} from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import type { KonteksDuaKubuKualibelanga, PoseDuaKubu } from '../konteks';
import { SOROT } from '../visual';

const TINGKAT_KIPAS = 4;
const JARAK = { bebas: 96, terisi: 205 };

const avatar: OpsiAvatar = { nama: '', cincin: PALET.emas, tebal: 4 };
const gaya: OpsiTeksLomba = { align: 'left', huruf: 'teks', tebal: 4 };

/**
 * Each wedge fills half of its share of the circle, so rays and gaps are equally wide; class 1 has
 * 10 rays and class 4 has 16.
 */
function gambarSinar(ctx: Ctx, kelas: number, jari: number, t: number) {
  const banyak = 8 + 2 * kelas;
  const dasar = ctx.globalAlpha;
  ctx.beginPath();
  for (let i = 0; i < banyak; i++) {
    const sudut = 1.4 * t + (i * PUTARAN) / banyak;
    ctx.moveTo(0, 0);
    ctx.arc(0, 0, jari * (2 + 0.12 * kelas), sudut, sudut + Math.PI / banyak);
  }
  ctx.globalAlpha = dasar * (0.26 + 0.03 * kelas);
  ctx.fillStyle = PALET.emasTerang;
  ctx.fill();
  ctx.globalAlpha = dasar;
}

/** The giver of a small gift, beside the runner whom he pushes. */
export function gambarSorotPemberiDuaKubu({ ctx, S, T, vis }: KonteksDuaKubuKualibelanga, tim: Tim, pose: PoseDuaKubu) {
  const sorot = vis.V.sorot[tim];
  if (!sorot) return;
  const umur = S.now - sorot.tGanti;
  // Two clocks run: `tGanti` starts the pop and the fade-in, while `tAkhir` counts down to the
  // end, so a renewed `tAkhir` alone keeps the plate up without a new pop.
  const sisa = SOROT.umur - (S.now - sorot.tAkhir);
  if (sisa <= 0) return;
  const kelas = jepit(sorot.tk, 1, 4);
  const jari = 32 + 4 * kelas;
  const px = 18.5 + 1.5 * kelas;
  const tinggi = 38 + 4 * kelas;
  const teks = sorot.n > 1 ? `${sorot.nama} ×${T.fmt(sorot.n)}` : sorot.nama;
  const w = Math.min(216 + 14 * kelas, ukurTeksLomba(teks, px, 'teks') + 2 * jari + 30);
  // The fan and a waiting push stand behind the runner, and what holds him stands ahead.
  const mundur = (pose.ditahan || pose.tk === TINGKAT_KIPAS ? JARAK.terisi : JARAK.bebas) * pose.sk;
  // The plate goes left of a runner who is held or beyond 420, else right; the limits keep it
  // between 8 and 712.
  const kiri = jepit(pose.x > 420 || pose.ditahan ? pose.x - mundur - w : pose.x + JARAK.bebas * pose.sk, 8, 712 - w);
  const { gelap, terang } = WARNA[tim];
  taruhLomba(ctx, kiri + jari, pose.y - 118 * pose.sk, 1 + 0.18 * Math.max(0, 1 - umur / 0.25));
  ctx.globalAlpha *= Math.min(1, umur / 0.18) * Math.min(1, sisa / 0.35);
  gambarSinar(ctx, kelas, jari, S.now);
  gambarPelatLomba(
    ctx,
    -0.6 * jari,
    -tinggi / 2,
    w - 0.4 * jari,
    tinggi,
    tinggi / 2,
    gelap,
    3,
    kelas >= 3 ? PALET.emas : terang,
  );
  avatar.nama = sorot.nama;
  avatar.foto = sorot.foto;
  T.avatar(ctx, 0, 0, jari, avatar);
  // This limit bites only when `w` was capped; otherwise it leaves the text 16 units to spare.
  gaya.maksW = w - 2 * jari - 14;
  tulisPasDuaKubu(ctx, teks, jari + 10, 0, px, PALET.putih, gaya);
  ctx.restore();
}
