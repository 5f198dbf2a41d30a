// The four big pictures, cut to what is painted on them.
import type { Tim } from '../../../shared/tim';
import type { Ctx } from '../../mesin/kanvas';
import { gambarPotonganLomba } from '../../mesin/seni';
import type { NamaSeniSplash, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, ambilSpriteLomba, SKALA_LOGIS_LOMBA as LOGIS } from './aset';

/** Its drawing stands with its bottom middle on the origin. */
export function buatSeniSplash(id: `splash.${Tim}${4 | 5}`): SeniKualibelanga<NamaSeniSplash> | null {
  const sprite = ambilSpriteLomba(id);
  if (!sprite) return null;
  const [kiri, atas, kanan, bawah] = ATLAS_KUALIBELANGA[id].kotakIsi;
  const [w, h] = [kanan - kiri, bawah - atas];
  return {
    kotak: [w * LOGIS, h * LOGIS],
    gambar: (ctx: Ctx) => gambarPotonganLomba(ctx, sprite, (-w * LOGIS) / 2, -h * LOGIS, LOGIS, w, h, kiri, atas),
  };
}
