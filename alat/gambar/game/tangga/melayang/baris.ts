// The kinds of row of an action. Its parts are drawn in the heroes' units, two to one of the world, so the host
// stands 177 high with his hands 70 to either side, and a stone is 112 wide.
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { type Kotak, pertebal } from '../tokoh/baris';
import type { Titik } from '../tokoh/bentuk';
import { GARIS_TOKOH } from '../tokoh/pahlawan/anggota';

const PIKSEL_PER_SATUAN = 0.75;
const LOGIS = 0.5 / PIKSEL_PER_SATUAN;
const SISI_IKON = 96;
const TINGGI_KANVAS = 1280;
/** The room that a hero may take on the canvas. */
const [LEBAR_PAHLAWAN, TINGGI_PAHLAWAN] = [690, 660];

export const ASAL: Titik = [0, 0];

type Gambar = () => string;
type DaftarTitik = Rancangan['titik'];

export interface Aksi {
  bagian: readonly Bingkai[];
  ikon: Bingkai;
  pahlawan: Bingkai;
}

/** A part of an animation, round its pivot. */
export const bagian = (kunci: string, kotak: Kotak, gambar: Gambar, titik?: DaftarTitik, data?: object): Bingkai =>
  bingkai({
    ...{ kunci, kotak, gambar, skala: PIKSEL_PER_SATUAN },
    titik: { asal: ASAL, ...titik },
    ciri: { logis: LOGIS, ...(data && { data }) },
  });

/** A part that shows a hero-sized figure at a share of its size, with the outline of the other parts. */
export const bagianKecil = (kunci: string, kotak: Kotak, skala: number, gambar: Gambar, titik: DaftarTitik): Bingkai =>
  bingkai({
    ...{ kunci, kotak, skala: PIKSEL_PER_SATUAN * skala },
    gambar: () => pertebal(gambar(), GARIS_TOKOH / skala - GARIS_TOKOH),
    titik: { asal: ASAL, ...titik },
    ciri: { logis: LOGIS },
  });

/** A square icon with this part of a drawing in its middle. */
export function ikon([kiri, atas, kanan, bawah]: Kotak, gambar: Gambar): Bingkai {
  const [x, y, separuh] = [(kiri + kanan) / 2, (atas + bawah) / 2, Math.max(kanan - kiri, bawah - atas) / 2];
  const skala = SISI_IKON / 2 / separuh;
  return bingkai({
    ...{ kunci: 'ikon', kotak: [x - separuh, y - separuh, x + separuh, y + separuh], skala, pivot: [x, y] },
    gambar: () => pertebal(gambar(), 1.4 / skala),
    titik: { asal: [x, y] },
  });
}

/**
 * A splash hero, as large as its room allows and a pixel to a unit of the canvas. The card's name plate lies 185 to
 * 320 above the bottom and must not hide the face: the great heroes stand on something, and the small ones, whose
 * cards are scaled down, name a share of the canvas's height that lifts the face above the plate or keeps it below.
 */
export function pahlawan(
  kotak: Kotak,
  gambar: Gambar,
  titik: { wajah: Titik; lempar: Titik },
  tinggi?: number,
): Bingkai {
  const [kiri, atas, kanan, bawah] = kotak;
  const skala = Math.min(LEBAR_PAHLAWAN / (kanan - kiri), TINGGI_PAHLAWAN / (bawah - atas));
  const kaki: Titik = [(kiri + kanan) / 2, bawah];
  return bingkai({
    ...{ kunci: 'pahlawan', kotak, skala, gambar, pivot: kaki },
    titik: { asal: kaki, ...titik },
    ciri: { data: { tinggi: tinggi ?? ((bawah - atas) * skala) / TINGGI_KANVAS } },
  });
}
