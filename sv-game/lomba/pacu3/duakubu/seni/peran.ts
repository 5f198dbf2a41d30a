/*
 * Resolves a picture's role to a bitmap, the part of it to show and an anchor. The table holds
 * functions, not pictures, so each lookup asks the stores anew and finds art that has loaded
 * since. Four small builders cover the sources: frames and big pictures from this mode's maps, and
 * whole or cropped sprites from the shared art.
 */
import type { Lembar } from '../../../../runtime/kanvas/aset';
import { ambilSpriteLomba, type IdBingkai } from '../../seni';
import type { KindSplash } from '../../seni/daftar';
import { POTONG_SPLASH_PACU3 } from '../../seni/tata';
import { bingkaiDk, gambarDk } from './muat';

/** The part of a bitmap that shows a role, and its anchor from that part's corner; all in the bitmap's pixels. */
interface SeniPeran {
  img: Lembar;
  x: number;
  y: number;
  w: number;
  h: number;
  ax: number;
  ay: number;
}
type Sumber = () => SeniPeran | null;

/**
 * The anchor comes as fractions of the size: 0.5 and 1 mean the middle of the bottom edge.
 */
function utuh(img: Lembar | undefined, fx: number, fy: number): SeniPeran | null {
  return img ? { img, x: 0, y: 0, w: img.width, h: img.height, ax: fx * img.width, ay: fy * img.height } : null;
}

const bingkai =
  (nama: string, fx = 0.5, fy = 1): Sumber =>
  () =>
    utuh(bingkaiDk.get(nama), fx, fy);
const gambar =
  (nama: string): Sumber =>
  () =>
    utuh(gambarDk.get(nama), 0.5, 1);

const atlas =
  (id: IdBingkai): Sumber =>
  () => {
    const sprite = ambilSpriteLomba(id);
    // The pivot is in the sprite's own units, and the bitmap may have another size. Dividing by w
    // and h makes fractions, which utuh scales to the bitmap.
    return sprite && utuh(sprite.bmp, sprite.pivot[0] / sprite.w, sprite.pivot[1] / sprite.h);
  };

const potongan =
  (kind: KindSplash): Sumber =>
  () => {
    const sprite = ambilSpriteLomba(`splash.${kind}`);
    if (!sprite) return null;
    // The box is scaled by the ratio of widths, on both axes. With sprite.w = 400 and a bitmap 200
    // wide, [40, 20, 360, 300] becomes [20, 10, 180, 150].
    const [x, y, kanan, bawah] = POTONG_SPLASH_PACU3[kind].kotakIsi.map((sisi) => (sisi * sprite.bmp.width) / sprite.w);
    const [w, h] = [kanan - x, bawah - y];
    // Counted from the part's corner, so x and y are not added: the 160 by 140 part above has its
    // anchor at (80, 140).
    return { img: sprite.bmp, x, y, w, h, ax: w / 2, ay: h };
  };

/** Where each picture of the mode comes from: its own art, or the classic race's. */
export const PERAN_SENI_DUAKUBU_PACU3 = {
  serindit: bingkai('serindit-besar', 0.5, 0.5),
  'serindit-a': atlas('kawan.serindit-kepak-a'),
  'serindit-b': atlas('kawan.serindit-kepak-b'),
  'patin-a': atlas('lawan.patin-a'),
  'patin-b': atlas('lawan.patin-b'),
  patin: atlas('stiker.mundur1'),
  'induk-bebek': atlas('lawan.induk-bebek'),
  'anak-bebek': atlas('lawan.anak-bebek-renang'),
  'anak-bebek-1': atlas('lawan.anak-bebek-1'),
  'anak-bebek-2': atlas('lawan.anak-bebek-2'),
  'anak-bebek-3': atlas('lawan.anak-bebek-3'),
  bebek: atlas('stiker.mundur2'),
  pompong: bingkai('pompong', 0.5, 0.5),
  'berang-renang-a': bingkai('berang-renang-a'),
  'berang-renang-b': bingkai('berang-renang-b'),
  'berang-gandeng-a': bingkai('berang-gandeng-a'),
  'berang-gandeng-b': bingkai('berang-gandeng-b'),
  'berang-selam': bingkai('berang-selam'),
  berang: gambar('splash-berang'),
  'tapir-sundul-a': bingkai('tapir-sundul-a'),
  'tapir-sundul-b': bingkai('tapir-sundul-b'),
  'tapir-berdiri': bingkai('tapir-berdiri'),
  'tapir-pergi': bingkai('tapir-pergi'),
  tapir: gambar('splash-tapir'),
  'gajah-tempel': atlas('gajah.gajah-tempel'),
  'gajah-hirup': atlas('gajah.gajah-hirup'),
  'gajah-bersin': atlas('gajah.gajah-bersin'),
  'gajah-malu': atlas('gajah.gajah-malu'),
  gajah: potongan('maju4'),
  'buaya-apung': atlas('lawan-besar.buaya-apung'),
  'buaya-dorong': atlas('lawan-besar.buaya-dorong'),
  buaya: potongan('mundur4'),
  'harimau-dorong-a': bingkai('harimau-dorong-a', 0.62),
  'harimau-dorong-b': bingkai('harimau-dorong-b', 0.78),
  harimau: gambar('splash-harimau'),
  'bono-maju': gambar('splash-bono-kawan'),
  bono: gambar('splash-bono-kawan'),
  'bono-mundur': gambar('splash-bono-lawan'),
} as const satisfies Record<string, Sumber>;

/**
 * Taken from the table's keys, so a new entry there extends this type by itself.
 */
export type PeranSeni = keyof typeof PERAN_SENI_DUAKUBU_PACU3;

/** Null while its picture is not loaded. */
export const ambilPeranDuaKubuPacu3 = (peran: PeranSeni): SeniPeran | null => PERAN_SENI_DUAKUBU_PACU3[peran]();
