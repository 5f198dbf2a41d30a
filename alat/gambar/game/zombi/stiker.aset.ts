import { existsSync } from 'node:fs';
import { DAFTAR_KIND_ZOMBI } from '../../../../sv-game/shared/zombi/aksi';
import { gambarStikerZombi, SISI_STIKER } from '../../../../sv-game/shared/zombi/stiker';
import { produkGambar } from '../../produk';

const FOTO = new URL('../../foto/zombi-aksi/', import.meta.url);
/** The others are photos of their scenes, which read better at the size of a card's sticker. */
const DIGAMBAR = DAFTAR_KIND_ZOMBI.filter((kind) => !existsSync(new URL(`${kind}.webp`, FOTO)));

const stiker = (folder: string, sisi: number) =>
  DIGAMBAR.map((kind) =>
    produkGambar({
      path: `${folder}/zombi-aksi/${kind}.webp`,
      size: [sisi, sisi],
      kotak: [SISI_STIKER, SISI_STIKER],
      layers: [gambarStikerZombi(kind)],
    }),
  );

/** The pictures on Hantu Bekal's action cards and in the control app, from the drawings that the page falls back on. */
export const PRODUK = [...stiker('sv-game', 512), ...stiker('sv-ui/sv-games', 192)];
