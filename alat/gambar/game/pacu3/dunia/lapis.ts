import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { utuh } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';

/** A picture of the world that is a file of its own. Without a pivot it stands on its lower left corner. */
export const lapisSungai = (nama: string, size: Bingkai['size'], gambar: () => string, pivot?: Titik, k = 1) =>
  utuh(`dunia/${nama}.webp`, {
    kunci: `dunia.${nama}`,
    size,
    pivot: pivot ?? [0, size[1]],
    gambar,
    ciri: { k, grup: 'dunia' },
  });
