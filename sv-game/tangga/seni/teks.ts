import { buatCacheTeks, type OpsiTeks } from '../../runtime/kanvas/cache-teks';
import { BERAT_JUDUL, BERAT_TEKS, FONT_JUDUL, FONT_TEKS, FONT_UI, PALET } from '../gaya';
import type { Ctx } from './kanvas';

export type HurufTangga = 'judul' | 'teks';
export type OpsiTeksHias = OpsiTeks<HurufTangga>;

const PANJANG_MAKS = 48;

/** A decorated text gets its picture at the fourth sighting, which keeps running numbers out of the cache. */
const hias = buatCacheTeks<HurufTangga>({
  huruf: { judul: { bobot: BERAT_JUDUL, keluarga: FONT_JUDUL }, teks: { bobot: BERAT_TEKS, keluarga: FONT_TEKS } },
  bawaan: 'judul',
  garis: PALET.garis,
  panjangMaks: PANJANG_MAKS,
  kemunculan: 4,
});

const label = buatCacheTeks({
  huruf: { label: { bobot: 900, keluarga: FONT_UI } },
  bawaan: 'label',
  garis: PALET.garis,
  panjangMaks: PANJANG_MAKS,
});

export const {
  /** A title or name with outline, shadow and gradient, its middle line at y. Returns the width drawn. */
  tulis: teksHias,
  ukur: ukurTeksTangga,
  /** For when fonts have arrived. The labels are in system fonts, and stay. */
  kosongkan: bersihkanCacheTeks,
} = hias;

export const { ukur: ukurLabel, font: hurufLabel, tanpaCache: tanpaCacheTeks } = label;

export const hurufTangga = (jenis: HurufTangga, ukuran: number): string => hias.font(ukuran, jenis);

const opsiLabel: OpsiTeks<'label'> = { bayang: false, garis: PALET.garis, tebal: 0, tebalPutih: 0 };

function tulisLabel(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  px: number,
  isi: string,
  garis: string,
  ganda: boolean,
) {
  opsiLabel.garis = garis;
  opsiLabel.tebal = (ganda ? 0.28 : 0.26) * px;
  opsiLabel.tebalPutih = ganda ? 0.12 * px : 0;
  label.tulis(ctx, teks, x, y, px, isi, opsiLabel);
}

const keSetengah = (ukuran: number) => Math.round(2 * ukuran) / 2;

/** A bold, outlined, centred label. It leaves the context set up for plain text in the same font and place. */
export function teksGaris(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  ukuran: number,
  isi: string,
  garis: string = PALET.garis,
) {
  const px = keSetengah(ukuran);
  ctx.font = hurufLabel(px);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
  tulisLabel(ctx, teks, x, y, px, isi, garis, false);
}

/** A label with a white rim inside the dark one, as the floating words have it. */
export function teksGarisGanda(ctx: Ctx, teks: string, x: number, y: number, ukuran: number, isi: string) {
  tulisLabel(ctx, teks, x, y, keSetengah(ukuran), isi, PALET.garis, true);
}
