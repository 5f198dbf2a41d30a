/*
 * Turns the region pictures and effects into one list of products, where an effect yields a sheet
 * and two manifests with the same contents, laid out by the same column count as the sheet.
 */
import type { ManifesEfek } from '../../../../sv-game/tanjakan/tampilan-2d/efek/efek-video';
import { EFEK, susunLembar } from './efek/lembar';
import { WILAYAH } from './efek/wilayah';
import { produkJson, produkLukisan } from './manifes';

export const PRODUK = [
  ...Object.entries(WILAYAH).map(([nama, gambar]) => produkLukisan(`wilayah/${nama}.webp`, gambar)),
  ...Object.entries(EFEK).flatMap(([nama, efek]) => {
    const {
      ukuran: [frameW, frameH],
      frames,
      fps,
      mode,
      blend,
    } = efek;
    // 18 frames give 6 columns and 3 rows; 12, 16 and 20 take 4 columns, so these grids have no
    // empty cells.
    const cols = frames % 4 ? 6 : 4;
    const { rows, ...lembar } = susunLembar(efek, cols);
    const manifes: ManifesEfek = { file: `${nama}.webp`, frameW, frameH, cols, rows, frames, fps, mode, blend };
    // The sheets are small enough for the lowest quality, which asks for a manifest of its own first.
    return [
      produkLukisan(`efek/${nama}.webp`, lembar),
      produkJson(`efek/${nama}`, manifes),
      produkJson(`efek/${nama}-ringan`, manifes),
    ];
  }),
];
