import { DAFTAR_KIND_ZOMBI } from '../../../../sv-game/shared/zombi/aksi';
import { gambarStikerZombi, SISI_STIKER } from '../../../../sv-game/shared/zombi/stiker';
import { produkGambar } from '../../produk';

/** The pictures on Hantu Bekal's action cards, from the drawings that the page falls back on. */
export const PRODUK = DAFTAR_KIND_ZOMBI.map((kind) =>
  produkGambar({
    path: `sv-game/zombi-aksi/${kind}.webp`,
    size: [512, 512],
    kotak: [SISI_STIKER, SISI_STIKER],
    layers: [gambarStikerZombi(kind)],
  }),
);
