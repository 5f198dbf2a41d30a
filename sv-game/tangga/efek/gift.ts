import type { DorongTangga } from '../inti/tipe';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { partikel } from '../partikel/kolam';
import { acakAntara, acakVisual } from '../seni/acak';
import { bukaSplash, harusDisebut, PENGIRIM_SPLASH_MAKS, tambahKeSplash } from '../splash';
import { LEBAR, TINGGI } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';
import { sekitar } from './butir';

const FOTO_MAKS = 300;

/** A few hearts from the side's edge of the screen. */
function sambutLike({ sisi, n }: DorongTangga) {
  if (acakVisual() >= faktorKualitas() + 0.2) return;
  const naik = sisi === 'naik';
  for (let i = 0; i < Math.min(3, n); i++) {
    // biome-ignore format: a line for each group
    partikel({
      layar: true, j: 'hati', w: naik ? '#FF8FB1' : '#FF4D6D', umur: 0.9, u: 10,
      x: (naik ? 60 : LEBAR - 60) + sekitar(20), y: 0.6 * TINGGI + sekitar(30),
      vx: (naik ? 1 : -1) * acakAntara(60, 160), vy: acakAntara(-220, -120), ay: 80,
    });
  }
}

function ingatFoto({ per }: DorongTangga) {
  const { fotoNama } = S;
  for (const [nama, { av }] of Object.entries(per)) {
    if (!av) continue;
    fotoNama.delete(nama);
    fotoNama.set(nama, av);
  }
  for (const tertua of fotoNama.keys()) {
    if (fotoNama.size <= FOTO_MAKS) break;
    fotoNama.delete(tertua);
  }
}

/** The first senders and those who give much get a card each; the others join the last card that opened. */
function bukaKartu(dorong: DorongTangga) {
  const { id, akey, sisi, unit, koin, sinema, gratis } = dorong;
  const tier = gratis ? 1 : dorong.tier;
  let terakhir: KartuSplash | null = null;
  dorong.vis = [];
  for (const [i, [nama, { n }]] of Object.entries(dorong.per).entries()) {
    const permintaan = { id: 10 * id + Math.min(i, 9), akey, sisi, tier, nama, tangga: unit, n, koin, sinema, gratis };
    if (i < PENGIRIM_SPLASH_MAKS || harusDisebut(permintaan)) {
      // The request itself, since its card may open a step later.
      dorong.vis.push(permintaan);
      terakhir = bukaSplash(permintaan) ?? terakhir;
    } else if (terakhir) tambahKeSplash(terakhir, permintaan);
  }
}

export function sambutGift(dorong: DorongTangga) {
  if (dorong.like) return sambutLike(dorong);
  ingatFoto(dorong);
  bukaKartu(dorong);
}
