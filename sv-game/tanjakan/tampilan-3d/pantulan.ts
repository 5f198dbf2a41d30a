import { type CanvasTexture, Color, EquirectangularReflectionMapping } from 'three';
import { buatTeksturKanvas } from '../../runtime/tiga-d/kit';
import type { TemaArena } from '../tipe';

let tekstur: CanvasTexture | undefined;

function pantulan(): CanvasTexture {
  tekstur ??= buatTeksturKanvas(64, 32, (ctx, lebar, tinggi) => {
    ctx.fillStyle = '#cfeeff';
    ctx.fillRect(0, 0, lebar, tinggi);
  });
  tekstur.mapping = EquirectangularReflectionMapping;
  return tekstur;
}

/** For the materials of vehicles: their paint, glass and chrome mirror the world around them. */
export const berkilau = () => ({ envMap: pantulan(), envMapIntensity: 0.6 });

const ABU = new Color(0x9a9a9a);

/** Repaints what they mirror: the sky of this theme above its ground. */
export function warnaiPantulan({ langit, tanah, jalan }: TemaArena): void {
  const tujuan = pantulan();
  const { width, height } = tujuan.image;
  const ctx = tujuan.image.getContext('2d')!;
  const sapuan = ctx.createLinearGradient(0, 0, 0, height);
  // A meadow in its full colour would turn white paint green.
  for (const [letak, warna, pudar] of [
    [0, langit[0], 0.2],
    [0.48, langit[1], 0],
    [0.54, tanah, 0.7],
    [1, jalan, 0.5],
  ]) {
    sapuan.addColorStop(letak, new Color(warna).lerp(ABU, pudar).getStyle());
  }
  ctx.fillStyle = sapuan;
  ctx.fillRect(0, 0, width, height);
  // The renderer keeps a blurred copy; this makes it forget the old one.
  tujuan.dispose();
  tujuan.needsUpdate = true;
}
