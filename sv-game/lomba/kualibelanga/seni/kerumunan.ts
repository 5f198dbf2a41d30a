// The people at the fence and in the parade, in their team's colour.

import { modulo } from '../../../runtime/kanvas/easing';
import type { Tim } from '../../../shared/tim';
import type { Ctx } from '../../mesin/kanvas';
import { gambarSpriteLomba } from '../../mesin/seni';
import { PALET_KUALIBELANGA } from '../palet';
import type { PoseOrang, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, SKALA_LOGIS_LOMBA, spriteTermuat, warnaiSpriteLomba } from './aset';

/**
 * The warm-up list is built from these values too, so a changed team colour is prepared without
 * another edit.
 */
export const WARNA_TINT_TIM: Readonly<Record<Tim, string>> = {
  maju: PALET_KUALIBELANGA.kuali,
  mundur: PALET_KUALIBELANGA.belanga,
};

/** Each person standing and cheering. */
export const ORANG = ([1, 2, 3, 4, 5, 6, 7, 8] as const).map((nomor) => {
  // The literal types let the atlas check each id: number 1 in pose a gives orang.orang-1a and the
  // mask orang.orang-1a-topeng.
  const pose = (huruf: 'a' | 'b') =>
    ({ bingkai: `orang.orang-${nomor}${huruf}`, topeng: `orang.orang-${nomor}${huruf}-topeng` }) as const;
  return { a: pose('a'), b: pose('b') };
});

/** The one who films never cheers. */
const PEREKAM = ORANG[6];

/**
 * Whole numbers past the end start over, so 8 is the first person again and 11 the fourth.
 */
const orangKe = (i: number) => ORANG[modulo(i, ORANG.length)];

function gambar(ctx: Ctx, { i, pose, tim, warna = PALET_KUALIBELANGA.kuali, skala = 1 }: PoseOrang) {
  const orang = orangKe(i);
  // Compared by identity, so i = 6 and i = 14 both find the one who films and keep pose a.
  const { bingkai, topeng } = pose === 'b' && orang !== PEREKAM ? orang.b : orang.a;
  const sprite = warnaiSpriteLomba(bingkai, topeng, tim ? WARNA_TINT_TIM[tim] : warna);
  gambarSpriteLomba(ctx, sprite, 0, 0, SKALA_LOGIS_LOMBA * skala);
}

/** How high above its feet a person's flag ends. */
function bendera(i = 0, skala = 1): number {
  // Measured on pose a whatever the pose drawn, so the height does not jump when a person cheers.
  const { pivot, titik } = ATLAS_KUALIBELANGA[orangKe(i).a.bingkai];
  return (pivot[1] - titik.bendera[1]) * SKALA_LOGIS_LOMBA * skala;
}

/**
 * Only the frames are required here, not the colour masks.
 */
export const buatSeniKerumunan = (): SeniKualibelanga<'kerumunan'> | null =>
  ORANG.every(({ a, b }) => spriteTermuat([a.bingkai, b.bingkai])) ? { gambar, bendera } : null;
