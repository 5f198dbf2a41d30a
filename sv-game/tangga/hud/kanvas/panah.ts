/*
 * Draws an arrow for each entry of `S.panah`, which brings its own place, age and duration;
 * nothing here ages or removes them. The shape points up and is mirrored by the side's direction.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { PALET } from '../../gaya';
import { keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur, jalurPoligon } from '../../seni/kanvas';
import { gradienTegak, masukKe } from '../pelat';
import { arahSisi } from '../teks';

// biome-ignore format: a shape
const BENTUK = [[0, -80], [70, -10], [28, -10], [28, 70], [-28, 70], [-28, -10], [-70, -10]];
const GRADASI = {
  naik: ['#E2FAFF', PALET.naikTerang, PALET.naikTua],
  turun: ['#FFE6E2', PALET.turunTerang, PALET.turunTua],
};

/** The arrow of the side that has just won a duel. */
export function gambarPanah(ctx: Ctx) {
  for (const { sisi, t, dur, x, y } of S.panah) {
    const lewat = t / dur;
    const arah = arahSisi(sisi);
    const skala = EASING.outBackKuat(Math.min(1, t / 0.3));
    // It sets off 40 away from its point and ends at 260. The fade is slow at first: halfway
    // through, the opacity is still 0.75.
    masukKe(ctx, x, y - arah * (40 + 220 * EASING.outCubic(lewat)), skala, 1 - lewat ** 2);
    ctx.scale(1, arah);
    jalurPoligon(ctx, BENTUK);
    isiJalur(ctx, gradienTegak(GRADASI[sisi], -80, 70), 8);
    ctx.restore();
  }
}
