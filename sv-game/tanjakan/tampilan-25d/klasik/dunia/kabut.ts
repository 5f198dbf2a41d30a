// Far trees in the colour of the fog: small copies, tinted once for each level.
import { buatPermukaan } from '../../../../runtime/kanvas/permukaan';
import { byteBitmap } from '../../../../runtime/kanvas/sprite/gudang';
import { catatCache, sprite } from '../../../kanvas';

/** The fog's opacity for each level. */
export const KABUT_SETINGKAT = 0.08;
const SKALA_SALINAN = 0.6;

export type GudangKabut = ReturnType<typeof buatGudangKabut>;

export function buatGudangKabut() {
  const salinan = new Map<string, ({ img: ImageBitmap | null } | undefined)[]>();
  let warnaKini = '';
  let byte = 0;
  catatCache('kabut', () => byte);

  function lepas() {
    for (const tingkatan of salinan.values()) for (const entri of tingkatan) entri?.img?.close();
    salinan.clear();
    byte = 0;
  }

  async function buat(id: string, tingkat: number, warna: string) {
    const asli = sprite(id);
    if (!asli) return;
    const ctx = buatPermukaan(Math.round(asli.w * SKALA_SALINAN), Math.round(asli.h * SKALA_SALINAN));
    const { width, height } = ctx.canvas;
    ctx.drawImage(asli.bmp, 0, 0, width, height);
    ctx.globalCompositeOperation = 'source-atop';
    ctx.globalAlpha = tingkat * KABUT_SETINGKAT;
    ctx.fillStyle = warna;
    ctx.fillRect(0, 0, width, height);

    const entri: { img: ImageBitmap | null } = { img: null };
    const tingkatan = salinan.get(id) ?? [];
    tingkatan[tingkat] = entri;
    salinan.set(id, tingkatan);
    byte += byteBitmap(ctx.canvas);
    const bmp = await createImageBitmap(ctx.canvas).catch(() => null);
    if (salinan.get(id)?.[tingkat] === entri) entri.img = bmp;
    else bmp?.close();
  }

  /** Null until the copy is ready; asking starts it. */
  function ambilSpriteKabut(id: string, tingkat: number, warna: string): ImageBitmap | null {
    if (warna !== warnaKini) lepas();
    warnaKini = warna;
    const entri = salinan.get(id)?.[tingkat];
    if (!entri && typeof createImageBitmap === 'function') void buat(id, tingkat, warna);
    return entri?.img ?? null;
  }

  return { ambilSpriteKabut, lepas };
}
