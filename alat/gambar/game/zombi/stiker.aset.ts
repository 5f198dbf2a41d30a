import { DAFTAR_KIND_ZOMBI } from '../../../../sv-game/shared/zombi/aksi';
import { gambarStikerZombi, SISI_STIKER } from '../../../../sv-game/shared/zombi/stiker';
import { produkGambar } from '../../produk';

const stiker = (folder: string, sisi: number) =>
  DAFTAR_KIND_ZOMBI.map((kind) =>
    produkGambar({
      path: `${folder}/zombi-aksi/${kind}.webp`,
      size: [sisi, sisi],
      kotak: [SISI_STIKER, SISI_STIKER],
      layers: [gambarStikerZombi(kind)],
    }),
  );

/** The pictures on Hantu Bekal's action cards and in the control app, from the drawings that the page falls back on. */
export const PRODUK = [...stiker('sv-game', 512), ...stiker('sv-ui/sv-games', 192)];
