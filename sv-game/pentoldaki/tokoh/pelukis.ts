import { PENEMPATAN_PENTOLDAKI, type PenempatanPentoldaki, ukurSeniTokoh } from './penempatan';
import { gambarGerobakSprite } from './sprite/gerobak';
import { gambarKucingSprite } from './sprite/kucing';
import { gambarMangBaksoSprite } from './sprite/mang-bakso';
import { gambarPembeliSprite } from './sprite/pembeli';
import { gambarSiKualiSprite } from './sprite/si-kuali';
import type { GambarTokohPentoldaki } from './tipe';
import { gambarGerobakVektor } from './vektor/gerobak';
import { gambarKucingVektor } from './vektor/kucing';
import { gambarMangBaksoVektor } from './vektor/mang-bakso';
import { gambarPembeliVektor } from './vektor/pembeli';
import { gambarSiKualiVektor } from './vektor/si-kuali';

/** Look a painter up each time you draw: the start-up exchanges them. */
export const GAMBAR_TOKOH_PENTOLDAKI: GambarTokohPentoldaki = {
  pembeli: gambarPembeliVektor,
  mangBakso: gambarMangBaksoVektor,
  gerobak: gambarGerobakVektor,
  kucing: gambarKucingVektor,
  siKuali: gambarSiKualiVektor,
};

/** Switches to the sprites and their distances. Each painter draws its vector figure until its frames have come. */
export function pasangSeniPentoldaki(): PenempatanPentoldaki {
  Object.assign(GAMBAR_TOKOH_PENTOLDAKI, {
    pembeli: gambarPembeliSprite,
    mangBakso: gambarMangBaksoSprite,
    gerobak: gambarGerobakSprite,
    kucing: gambarKucingSprite,
    siKuali: gambarSiKualiSprite,
  } satisfies GambarTokohPentoldaki);
  return Object.assign(PENEMPATAN_PENTOLDAKI, ukurSeniTokoh());
}
