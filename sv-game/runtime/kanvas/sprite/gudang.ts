import type { Lembar } from '../aset';
import { buatPermukaan } from '../permukaan';
import type { EntriAtlas, Sprite } from './tipe';

/** Gives a decoded picture's memory back at once. A canvas or an element has no such thing, and is simply dropped. */
export function tutupBitmap(bmp: Lembar) {
  if ('close' in bmp) bmp.close();
}

export const byteBitmap = ({ width, height }: Lembar) => width * height * 4;

/** The loaded sprites of a page. No record that it has handed out ever holds a closed bitmap, on which a draw throws. */
export function buatGudangSprite<Id extends string, Entri extends EntriAtlas>() {
  const sprite = new Map<string, Sprite<Entri>>();
  /** Why an id has no sprite, after a load has failed. */
  const gagal = new Map<Id, string>();
  let kosong: Lembar | undefined;

  function ganti(lama: Sprite<Entri>, bmp: Lembar) {
    const bekas = lama.bmp;
    lama.bmp = bmp;
    if (bekas !== bmp) tutupBitmap(bekas);
  }

  function simpan(id: Id, info: Entri, bmp: Lembar, skalaBmp: number) {
    gagal.delete(id);
    const lama = sprite.get(id);
    if (lama) {
      lama.skalaBmp = skalaBmp;
      ganti(lama, bmp);
    } else {
      const { w, h, pivot, titik = {}, logis } = info;
      sprite.set(id, { id, bmp, w, h, pivot, titik, logis, skalaBmp, info });
    }
  }

  /** Whoever still holds one of these records draws nothing with it. */
  function buang(dipilih: (info: Entri) => boolean) {
    for (const satu of sprite.values()) {
      if (!dipilih(satu.info)) continue;
      kosong ??= buatPermukaan(1, 1).canvas;
      ganti(satu, kosong);
      sprite.delete(satu.id);
    }
  }

  const memori = () => [...sprite.values()].reduce((jumlah, { bmp }) => jumlah + byteBitmap(bmp), 0);

  return { sprite, gagal, simpan, buang, memori };
}
