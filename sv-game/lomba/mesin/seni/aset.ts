import { buatPemuatAset, type SetelanPemuat } from '../../../runtime/kanvas/sprite/pemuat';
import { buatTint } from '../../../runtime/kanvas/sprite/tint';
import type { EntriAtlas, Sprite, Titik } from '../../../runtime/kanvas/sprite/tipe';
import type { Ctx } from '../kanvas';
import { gambarSpriteLomba } from './sprite';

export interface SetelanAsetLomba<Id extends string, Entri extends EntriAtlas>
  extends Omit<SetelanPemuat<Id, Entri>, 'peringkat'> {
  /** Sheets are fetched in the order of the first pattern that their path matches, the rest last. */
  urutan: readonly RegExp[];
}

/** A race's pictures and sounds, and the recoloured copies of its sprites. Making it loads nothing. */
export function buatAsetLomba<Id extends string, Entri extends EntriAtlas>(setelan: SetelanAsetLomba<Id, Entri>) {
  const { urutan } = setelan;
  const peringkat = ({ b }: Entri) => {
    const letak = urutan.findIndex((pola) => pola.test(b));
    return letak < 0 ? urutan.length : letak;
  };
  const pemuat = buatPemuatAset({ ...setelan, peringkat });
  const { ambil } = pemuat;
  const tint = buatTint();

  /** The frames whose ids begin so, in the table's order. */
  const idAtlas = (awalan = ''): Id[] => Object.keys(setelan.atlas).filter((id): id is Id => id.startsWith(awalan));

  /** Draws a frame by its id; `skala` is of its pixels, and `putar` in degrees. */
  function gambarBagian(
    ctx: Ctx,
    id: Id,
    x: number,
    y: number,
    skala: number,
    putar = 0,
    cermin = false,
    jangkar?: Titik,
  ) {
    gambarSpriteLomba(ctx, ambil(id), x, y, skala, putar, cermin, jangkar);
  }

  /** Draws these sprites and all tints invisibly, so that none is decoded or uploaded in the frame that first shows it. */
  function panaskan(ctx: Ctx, ids: readonly Id[]) {
    ctx.save();
    ctx.globalAlpha = 0.01;
    for (const sprite of [...ids.map(ambil), ...tint.semua()]) if (sprite) ctx.drawImage(sprite.bmp, 0, 0, 2, 2);
    ctx.restore();
  }

  return {
    ...pemuat,
    gambarBagian,
    panaskan,
    termuat: (ids: readonly Id[]): boolean => ids.every(ambil),
    /** The sprite with the part under its mask in a colour; as it is while the mask is missing. */
    warnai: (id: Id, topeng: Id, warna: string): Sprite | null => tint.warnai(ambil(id), ambil(topeng), warna),
    /** The sprite under a veil of colour, `kuat` from 0 to 1. A `skala` below 1 makes a cheaper, softer copy. */
    rata: (id: Id, warna: string, kuat: number, skala = 1): Sprite | null => tint.rata(ambil(id), warna, kuat, skala),
    /** Whether every frame of a family is loaded: "komodo.". */
    keluargaTermuat: (awalan: string): boolean => idAtlas(awalan).every(ambil),
    idAtlas,
    memoriTint: tint.memori,
    kosongkanTint: tint.kosongkan,
  };
}
