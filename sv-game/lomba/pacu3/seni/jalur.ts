// A hull of three pieces: stern and bow turn about their joints, and the middle bends between them.
import type { Sprite } from '../../../runtime/kanvas/sprite/tipe';
import { type Ctx, gambarElipsLomba, taruhLomba } from '../../mesin/kanvas';
import { gambarPotonganLomba, gambarSpriteLomba } from '../../mesin/seni';
import { lenturJalur, type TitikJalur } from '../jalur/titik';
import { ATLAS_PACU3, ambilSpriteLomba } from './aset';
import type { NamaSeniJalur, PoseLambung, SeniPacu3 } from './daftar';
import { SKALA_LEMBAR_PACU3 } from './tata';
import { dariPivot } from './ukuran';

type Perahu = 'tuan' | 'saingan';

const SKALA = SKALA_LEMBAR_PACU3.jalur;
/** The middle's slices, and the pixels by which each reaches under the next. */
const IRIS_JALUR_PACU3 = { irisanLentur: 24, tindih: 0.6 };
/**
 * Bends smaller than this, either way, count as none, which saves drawing the middle in slices.
 */
const LENTUR_MIN = 0.004;
const KURSI = ['kursi-1', 'kursi-2', 'kursi-3', 'kursi-4', 'kursi-5', 'kursi-6', 'kursi-7', 'kursi-8'] as const;

/**
 * Measures the unbent boat from the atlas. The three pieces are drawn from one common origin, so
 * points taken from their separate pivots can be compared directly. `lebar` holds the stern's left
 * end and the bow's right end.
 */
function ukurJalur(perahu: Perahu): TitikJalur {
  const buritan = ATLAS_PACU3[`${perahu}.buritan`];
  const tengah = ATLAS_PACU3[`${perahu}.tengah`];
  const luan = ATLAS_PACU3[`${perahu}.luan`];
  const diBuritan = (nama: keyof typeof buritan.titik) => dariPivot(buritan, buritan.titik[nama], SKALA);
  const diLuan = (nama: keyof typeof luan.titik) => dariPivot(luan, luan.titik[nama], SKALA);
  return {
    puncakBuritan: diBuritan('puncakBuritan'),
    buritanTempel: diBuritan('buritanTempel'),
    pompong: diBuritan('pompong'),
    ekor: diBuritan('ekor'),
    dekLuan: diLuan('dekLuan'),
    ukiranLuan: diLuan('ukiranLuan'),
    dasarLuan: diLuan('dasarLuan'),
    hidung: diLuan('hidung'),
    ukiranDalam: diLuan('ukiranDalam'),
    garisAir: dariPivot(tengah, tengah.titik.garisAir, SKALA),
    kursi: KURSI.map((nama) => dariPivot(tengah, tengah.titik[nama], SKALA)),
    bibir: tengah.titik.bibir.map((titik) => dariPivot(tengah, titik, SKALA)),
    lebar: [-buritan.pivot[0] * SKALA, (luan.w - luan.pivot[0]) * SKALA],
  };
}

function gambarUjung(ctx: Ctx, sprite: Sprite, sambung: number, lentur: number) {
  // The height difference over one unit around the joint is the slope there, and its arctangent
  // the angle.
  const miring = Math.atan(lenturJalur(sambung + 0.5, lentur) - lenturJalur(sambung - 0.5, lentur));
  taruhLomba(ctx, sambung, lenturJalur(sambung, lentur), 1, miring);
  // The origin now sits on the joint, so drawing at `-sambung` puts the piece back in place and
  // makes it turn about that joint.
  gambarSpriteLomba(ctx, sprite, -sambung, 0, SKALA);
  ctx.restore();
}

/**
 * Cuts the picture into upright slices and shears each one along the bend. A picture 480 pixels
 * wide gives 24 slices of 20.
 */
function gambarTengah(ctx: Ctx, sprite: Sprite, lentur: number) {
  if (lentur === 0) return gambarSpriteLomba(ctx, sprite, 0, 0, SKALA);
  const { irisanLentur, tindih } = IRIS_JALUR_PACU3;
  const { w, h, pivot } = sprite;
  const lebar = w / irisanLentur;
  for (let i = 0; i < irisanLentur; i++) {
    const x = (i * lebar - pivot[0]) * SKALA;
    const y = lenturJalur(x, lentur);
    // The slope runs from this slice's left edge to its right edge, so it ends at the height where
    // the next begins and no step shows.
    const miring = (lenturJalur(x + lebar * SKALA, lentur) - y) / (lebar * SKALA);
    // Dividing by the scale gives an overlap of 0.6 stage units at any sheet scale: at 0.5 it is
    // 1.2 picture pixels. The last slice has no neighbour, and more width would reach past the
    // picture.
    const lebih = i < irisanLentur - 1 ? tindih / SKALA : 0;
    ctx.save();
    ctx.transform(1, miring, 0, 1, x, y);
    gambarPotonganLomba(ctx, sprite, 0, -pivot[1] * SKALA, SKALA, lebar + lebih, h, i * lebar, 0);
    ctx.restore();
  }
}

function ambilSisi(perahu: Perahu, sisi: '' | '-dalam') {
  const buritan = ambilSpriteLomba(`${perahu}.buritan${sisi}`);
  const tengah = ambilSpriteLomba(`${perahu}.tengah${sisi}`);
  const luan = ambilSpriteLomba(`${perahu}.luan${sisi}`);
  return buritan && tengah && luan && { buritan, tengah, luan };
}

export function buatSeniJalur(perahu: Perahu): SeniPacu3<NamaSeniJalur> | null {
  const luar = ambilSisi(perahu, '');
  const dalam = ambilSisi(perahu, '-dalam');
  // All six pictures must be loaded, because the near and far sides are drawn in separate calls.
  if (!luar || !dalam) return null;
  const entri = ATLAS_PACU3[`${perahu}.tengah`];
  // The x of the two joints, stern first, which are marked on the middle piece.
  const [kiri, kanan] = entri.titik.sambung.map((titik) => dariPivot(entri, titik, SKALA)[0]);
  return {
    titik: ukurJalur(perahu),
    gambar(ctx: Ctx, { lapis, lentur: diminta = 0 }: PoseLambung) {
      // Declines the foam, so `gambarSeniPacu3` reports false and its caller knows that nothing
      // was drawn.
      if (lapis === 'buih') return false;
      if (lapis === 'dalam') gambarElipsLomba(ctx, 0, 5, 262, 11, 'rgba(14,102,112,.3)');
      else {
        // What sags below the water line is under water.
        ctx.beginPath();
        // Keeps what lies above y = 3, just below the boat's origin. The clip stays on after this
        // method, until the caller restores the context.
        ctx.rect(-340, -240, 680, 243);
        ctx.clip();
      }
      const lentur = Math.abs(diminta) < LENTUR_MIN ? 0 : diminta;
      const { buritan, tengah, luan } = lapis === 'dalam' ? dalam : luar;
      // The ends go first, so that the middle covers both joints.
      gambarUjung(ctx, buritan, kiri, lentur);
      gambarUjung(ctx, luan, kanan, lentur);
      gambarTengah(ctx, tengah, lentur);
      return true;
    },
  };
}
