import type { HasilSimpan } from '../../runtime/kanvas/simpan';
import { berurutan, buatKuas, garisiJalur, type Kanvas, type Kuas, kotakBulat, simpanKanvas } from './kanvas';

const MUTU = { 'ikon.webp': 0.94, 'ikon.png': 1, 'ikon-128.webp': 0.92, 'tulisan.webp': 0.92 };

/** Saves the files of a logo set in the order of their keys. */
export const simpanLogo = (folder: string, berkas: { [N in keyof typeof MUTU]?: Kanvas }): Promise<HasilSimpan[]> =>
  berurutan(Object.entries(berkas), ([nama, kanvas]) =>
    simpanKanvas(`${folder}/${nama}`, kanvas, MUTU[nama as keyof typeof MUTU]),
  );

/** The set of a 3D game. Its icon is painted in 200 × 200 units, within a rounded square that gets a border. */
export function simpanLogoPersegi(folder: string, lukis: (ctx: Kuas) => void, bingkai: string, tulisan: Kanvas) {
  function ikon(sisi: number) {
    const ctx = buatKuas(sisi);
    const bentuk = kotakBulat(0, 0, 200, 200, 46);
    ctx.scale(sisi / 200, sisi / 200);
    ctx.save();
    ctx.clip(bentuk);
    lukis(ctx);
    ctx.restore();
    garisiJalur(ctx, bingkai, 6, bentuk);
    return ctx.canvas;
  }
  const besar = ikon(512);
  return simpanLogo(folder, {
    'ikon.webp': besar,
    'ikon-128.webp': ikon(128),
    'ikon.png': besar,
    'tulisan.webp': tulisan,
  });
}

/** What is drawn from now on casts a shadow downwards. */
export function beriBayangan(ctx: Kuas, pekat: number, kabur: number, turun = 4): void {
  Object.assign(ctx, { shadowColor: `rgba(0,0,0,${pekat})`, shadowBlur: kabur, shadowOffsetY: turun });
}
