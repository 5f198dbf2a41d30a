// The scrolling layers, the gate, and what floats on the water.
import { selebar } from '../../mesin/hud/teks';
import { type Ctx, gambarPendarLomba, type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { awalStripLomba, gambarGarisFinisLomba, gambarStripLomba, ulangStripLomba } from '../../mesin/seni';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { gambarGarisPutusPacu3, xGarisGapuraPacu3 } from '../dunia/gapura';
import { JARI_PELAMPUNG_PACU3, TULISAN_PENANDA_PACU3 } from '../dunia/tanda';
import { PALET_PACU3 } from '../palet';
import { KAKI_GAPURA_PACU3, MUNDUR_KAMERA_PACU3 } from '../tetapan';
import { ATLAS_PACU3, ambilSpriteLomba, gambarBagian, keluargaTermuat } from './aset';
import type { PoseGapura, PoseLapis, PoseTandaJarak, SeniPacu3 } from './daftar';
import { SKALA_LEMBAR_PACU3, TATA_DUNIA_PACU3 as TATA } from './tata';
import { dariPivot } from './ukuran';

/**
 * `paralaks` scales the scroll: at 0.5, a `gx` of 200 moves the layer by 100. Subtracting
 * `garisDasar` from `tampilY` puts the picture's base row at the wanted stage height.
 */
export function buatSeniStrip(nama: 'bukit' | 'tebing'): SeniPacu3<typeof nama> | null {
  const sprite = ambilSpriteLomba(`dunia.${nama}`);
  const { paralaks, tampilY, garisDasar } = TATA[nama];
  return sprite && { gambar: (ctx, { gx }) => ulangStripLomba(ctx, sprite, gx * paralaks, tampilY - garisDasar) };
}

export function buatSeniTepian(): SeniPacu3<'tepian'> | null {
  // Both halves are required, since one alone would leave gaps along the bank.
  const pertama = ambilSpriteLomba('dunia.tepian-a');
  const kedua = ambilSpriteLomba('dunia.tepian-b');
  if (!pertama || !kedua) return null;
  const { paralaks, periode, tampilY, garisDasar } = TATA.tepian;
  return {
    gambar(ctx: Ctx, { gx }: PoseLapis) {
      // Starts at the x that `awalStripLomba` gives for the scroll and repeats the pair every
      // `periode` until the stage's right edge is passed.
      for (let x = awalStripLomba(gx * paralaks, periode); x < LEBAR_PANGGUNG_LOMBA; x += periode) {
        gambarStripLomba(ctx, pertama, x, tampilY - garisDasar);
        gambarStripLomba(ctx, kedua, x + pertama.w, tampilY - garisDasar);
      }
    },
  };
}

const { skalaTampil: SKALA_GAPURA, kakiDepan, papan, papanMiring, lampu } = TATA.gapura;
const { kakiDepanY, kakiBelakangY } = KAKI_GAPURA_PACU3;
/**
 * The width limit is in the gate picture's pixels, because the text is written under the gate's
 * scale.
 */
const OPSI_PAPAN: OpsiTeksLomba = { maksW: 0.78 * papan[2], tebal: 5 };

/**
 * Maps a picture x to the stage so that the front foot's pixel lands exactly on `kaki`.
 * `kePanggungY` does the same for height, with a fixed foot line.
 */
const kePanggungX = (kaki: number, x: number) => kaki + (x - kakiDepan[0]) * SKALA_GAPURA;
const kePanggungY = (y: number) => kakiDepanY + (y - kakiDepan[1]) * SKALA_GAPURA;

function gambarLampu(ctx: Ctx, kaki: number, t: number) {
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  // Read before the loop, which overwrites the alpha; each lamp then starts from the caller's fade
  // and not from the lamp before it.
  const pekat = ctx.globalAlpha;
  for (let i = 0; i < lampu.length; i++) {
    // Each lamp swings between 0.32 and 0.68 of the caller's alpha. The 2.1 radians between
    // neighbours keep them from pulsing in step.
    ctx.globalAlpha = pekat * (0.5 + 0.18 * Math.sin(2.4 * t + 2.1 * i));
    const jari = 3 * lampu[i][2] * SKALA_GAPURA;
    gambarPendarLomba(ctx, kePanggungX(kaki, lampu[i][0]), kePanggungY(lampu[i][1]), jari, 'rgba(255,194,74,.75)');
  }
  ctx.restore();
}

function gambarGapura(ctx: Ctx, { x, label = 'FINIS', lapis, t }: PoseGapura) {
  const kanan = kePanggungX(x, ATLAS_PACU3['dunia.gapura'].w);
  const { tepi } = MUNDUR_KAMERA_PACU3;
  // Skips a gate wholly outside the stage. The margin `tepi` is kept on both sides because the
  // camera can pull back and show more than the stage's width.
  if (kanan < -tepi || kePanggungX(x, 0) > LEBAR_PANGGUNG_LOMBA + tepi) return;
  // The front layer is this one piece, so a caller can draw boats between the two layers.
  if (lapis === 'depan') return gambarBagian(ctx, 'dunia.gapura-depan', x, kakiDepanY, SKALA_GAPURA);
  const finis = label === 'FINIS';
  // The line on the water goes first, so that the gate, its lamps and its sign cover it.
  if (finis) gambarGarisFinisLomba(ctx, xGarisGapuraPacu3(x, kakiBelakangY), kakiBelakangY, x, kakiDepanY, 10, 7);
  else gambarGarisPutusPacu3(ctx, x, 'rgba(255,255,255,.8)');
  gambarBagian(ctx, 'dunia.gapura', x, kakiDepanY, SKALA_GAPURA);
  gambarLampu(ctx, x, t);
  // From here to the restore, units are picture pixels with the sign's anchor as origin.
  taruhLomba(ctx, kePanggungX(x, papan[0]), kePanggungY(papan[1]), SKALA_GAPURA);
  // A vertical shear: the text's base line follows the sloping board while the letters' uprights
  // stay vertical.
  ctx.transform(1, papanMiring, 0, 1, 0, 0);
  tulisTeksLomba(ctx, label, 0, 1.96, 49, finis ? PALET_PACU3.maju : PALET_PACU3.pitaSainganToska, OPSI_PAPAN);
  ctx.restore();
}

export const buatSeniGapura = (): SeniPacu3<'gapura'> | null =>
  keluargaTermuat('dunia.gapura') ? { gambar: gambarGapura } : null;

const PENANDA = ATLAS_PACU3['hias.penanda'];
const SKALA_PENANDA = 1.15 * SKALA_LEMBAR_PACU3.hias;
const PUSAT_RAMBU = dariPivot(PENANDA, PENANDA.titik.papanPusat, SKALA_PENANDA);
/**
 * The board's width on the stage, less 3 units so that the text keeps off its edges.
 */
const LEBAR_RAMBU = (PENANDA.titik.papanKotak[1][0] - PENANDA.titik.papanKotak[0][0]) * SKALA_PENANDA - 3;

function gambarHias(ctx: Ctx, { jenis, x, y, teks = '', tim, r = JARI_PELAMPUNG_PACU3 }: PoseTandaJarak) {
  if (jenis === 'pelampung') {
    // At the default radius the quotient is 1; twice the radius draws the buoy twice as large. A
    // buoy without a team gets the `kawan` picture.
    const skala = (0.66 * SKALA_LEMBAR_PACU3.hias * r) / JARI_PELAMPUNG_PACU3;
    return gambarBagian(ctx, tim === 'mundur' ? 'hias.pelampung-lawan' : 'hias.pelampung-kawan', x, y, skala);
  }
  gambarBagian(ctx, 'hias.penanda', x, y, SKALA_PENANDA);
  // Moves the origin to the middle of the board and slopes it, so the text is written at 0, 0.
  ctx.transform(1, TATA.hias.penandaMiring, 0, 1, x + PUSAT_RAMBU[0], y + PUSAT_RAMBU[1]);
  tulisTeksLomba(ctx, teks, 0, 0, 11, TULISAN_PENANDA_PACU3.warna, selebar(LEBAR_RAMBU, TULISAN_PENANDA_PACU3.opsi));
}

export const buatSeniHias = (): SeniPacu3<'hias'> | null => (keluargaTermuat('hias.') ? { gambar: gambarHias } : null);
