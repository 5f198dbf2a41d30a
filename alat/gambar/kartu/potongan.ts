// A figure of a game, cut out for a card of the settings.
import sharp from 'sharp';
import type { Titik } from '../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Produk } from '../../aset/produk';
import { gambarTugas, keWebp } from '../gambar';
import { geser } from '../kuas';
import { PIKSEL_SEDETIK } from '../produk';
import { buatTugas } from '../susun';

/** A drawing, and a box that holds it. The box may be loose: the empty edge is cut off. */
export interface Sosok {
  kotak: readonly [kiri: number, atas: number, kanan: number, bawah: number];
  isi: string;
}

/** Drawn this much larger than the card, so that what is left after the cut still fills it. */
const LEBIH = 1.35;
const TEPI = 4;
const BENING = { r: 0, g: 0, b: 0, alpha: 0 };

/** `nama` is the path below the control app's pictures of games, without its ending. */
export function produkPotongan(nama: string, [lebar, tinggi]: Titik, sosok: () => Sosok): Produk {
  const path = `sv-ui/public/sv-games/${nama}.webp`;

  function tugas() {
    const { kotak, isi } = sosok();
    const [w, h] = [kotak[2] - kotak[0], kotak[3] - kotak[1]];
    const skala = LEBIH * Math.min(lebar / w, tinggi / h);
    const size = [Math.ceil(w * skala), Math.ceil(h * skala)] as const;
    return buatTugas({ path, size, kotak: [w, h], layers: [geser(-kotak[0], -kotak[1], isi)] });
  }

  async function buat() {
    const { data, w, h } = await gambarTugas(tugas());
    const pas = await sharp(data, { raw: { width: w, height: h, channels: 4 } })
      .trim({ background: BENING, threshold: 8 })
      .resize(lebar - 2 * TEPI, tinggi - 2 * TEPI, { fit: 'contain', background: BENING })
      .raw()
      .toBuffer();
    const bertepi = await sharp(pas, { raw: { width: lebar - 2 * TEPI, height: tinggi - 2 * TEPI, channels: 4 } })
      .extend({ top: TEPI, right: TEPI, bottom: TEPI, left: TEPI, background: BENING })
      .raw()
      .toBuffer();
    return [await keWebp({ data: bertepi, w: lebar, h: tinggi })];
  }

  return {
    berkas: [path],
    pembuat: import.meta.filename,
    resep: () => [lebar, tinggi, tugas()],
    buat,
    detik: (LEBIH ** 2 * lebar * tinggi) / PIKSEL_SEDETIK,
  };
}

export const UKURAN_AKSI: Titik = [192, 192];
export const UKURAN_MOBIL: Titik = [256, 192];
