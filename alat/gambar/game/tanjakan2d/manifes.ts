// From drawings to the files of the art folder. A manifest's figures come from the drawings that it lists.
import { berkasJson, type Produk } from '../../../aset/produk';
import { diDalam, geser, persegi, ulang } from '../../kuas';
import { produkGambar } from '../../produk';
import { type Lukisan, lukisan } from './gaya';

const FOLDER = 'tanjakan2d';

/** `berkas` is relative to the art folder, as manifests name it. */
export const produkLukisan = (berkas: string, { w, h, isi }: Lukisan): Produk =>
  produkGambar({ path: `sv-game/${FOLDER}/${berkas}`, size: [w, h], layers: [isi] });

export const produkJson = (nama: string, isi: unknown): Produk =>
  berkasJson(`sv-game/public/${FOLDER}/${nama}.json`, isi);

/** A picture, and the fields of its entry besides `berkas` and `asp`. */
export type BarisManifes = readonly [gambar: Lukisan, isian?: object];

/** The file `<nama>.json` and its pictures `<nama>/<key>.webp`. */
export function produkManifes(nama: string, baris: Readonly<Record<string, BarisManifes>>): Produk[] {
  const isi: Record<string, object> = {};
  const produk = Object.entries(baris).map(([kunci, [gambar, isian]]) => {
    const berkas = `${nama}/${kunci}.webp`;
    isi[kunci] = { berkas, asp: gambar.w / gambar.h, ...isian };
    return produkLukisan(berkas, gambar);
  });
  return [...produk, produkJson(nama, isi)];
}

/** Frames side by side, each drawn around its cell's centre at the phase i / n. Gives the picture and its entry. */
export function strip(n: number, cw: number, ch: number, bingkai: (fase: number) => string) {
  const sel = persegi(1 - cw / 2, 1 - ch / 2, cw - 2, ch - 2);
  return [
    lukisan(
      n * cw,
      ch,
      ulang(n, (i) => geser((i + 0.5) * cw, ch / 2, diDalam(sel, bingkai(i / n)))),
    ),
    { n, cw, ch },
  ] as const;
}
