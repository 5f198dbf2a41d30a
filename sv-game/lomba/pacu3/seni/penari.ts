/*
 * Draws the dancer by looking up one frame for the asked pose and placing it at a shift from the
 * origin. Scales and hand points are worked out from the atlas at load, while the frame map is
 * made in `buatSeniPenari` once the pictures are in. That map serves both the drawing and the
 * measures, so the two agree on scale. The context is left changed, and the caller must restore
 * it.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// The dancer: a frame for each pose.
import type { Ctx } from '../../mesin/kanvas';
import { titikJalur } from '../jalur/titik';
import { gambarPialaPacu3 } from '../tokoh/ikon';
import { ATLAS_PACU3, gambarBagian, type IdBingkai, idAtlasLomba, keluargaTermuat, spriteTermuat } from './aset';
import type { PosePenari, SeniPacu3 } from './daftar';
import { SKALA_LEMBAR_PACU3 } from './tata';
import { dariPivot, namaBingkai, ukurBingkai } from './ukuran';

const SKALA = SKALA_LEMBAR_PACU3.jalur;
const { 'gerak.peluk': PELUK, 'gerak.tanjak': TANJAK, 'momen.angkat': ANGKAT, 'ui.piala': PIALA } = ATLAS_PACU3;

/**
 * Height from the head down to the pivot, in picture pixels. If one frame measures 100 and the
 * other 200, the larger is drawn at half the scale.
 */
const tinggi = (id: 'gerak.zapin-1' | 'momen.hormat') => ATLAS_PACU3[id].pivot[1] - ATLAS_PACU3[id].titik.kepala[1];
/** The frames of her great moments have more pixels, and come out as tall as the others. */
const SKALA_MOMEN = (SKALA * tinggi('gerak.zapin-1')) / tinggi('momen.hormat');
const TANGAN_ANGKAT = dariPivot(ANGKAT, ANGKAT.titik.tangan, SKALA_MOMEN);

/**
 * Runs under the dancer's own transform, so the trophy moves, mirrors and fades with her. Until
 * its picture is loaded, a drawn trophy stands in.
 */
function gambarPiala(ctx: Ctx, t: number) {
  const [x, y] = TANGAN_ANGKAT;
  if (!spriteTermuat(['ui.piala'])) return gambarPialaPacu3(ctx, x, y + 8, 0.22, t);
  // The trophy comes out 150 of her frame's pixels wide, whatever its own resolution, and hangs by
  // its grip.
  gambarBagian(ctx, 'ui.piala', x, y, (150 * SKALA_MOMEN) / PIALA.w, 0, false, PIALA.titik.pegang);
}

export function buatSeniPenari(): SeniPacu3<'penari'> | null {
  if (!keluargaTermuat('gerak.')) return null;
  // She steps forward until her arms are round the carved bow.
  const langkahPeluk =
    titikJalur('ukiranDalam')[0] - titikJalur('dekLuan')[0] - dariPivot(PELUK, PELUK.titik.pelukAtas, SKALA)[0];
  const tampil = (skala: number) => (id: IdBingkai) =>
    [namaBingkai(id), { id, entri: ATLAS_PACU3[id], skala, geser: id === 'gerak.peluk' ? langkahPeluk : 0 }] as const;
  // These frames are optional: without them the set still works, and `gambar` returns false for
  // their poses.
  const momen = keluargaTermuat('momen.') ? idAtlasLomba('momen.') : [];
  const semua = new Map([...idAtlasLomba('gerak.').map(tampil(SKALA)), ...momen.map(tampil(SKALA_MOMEN))]);

  function gambar(ctx: Ctx, { pose = 'zapin-1', x = 0, y = 0, alpha = 1, cermin, piala, t = 0 }: PosePenari): boolean {
    const satu = semua.get(pose);
    if (!satu) return false;
    ctx.globalAlpha *= jepitSatu(alpha);
    // The shift lies outside the mirroring, so a mirrored frame turns on the spot and the step
    // towards the bow keeps its direction.
    ctx.transform(cermin ? -1 : 1, 0, 0, 1, x + satu.geser, y);
    // The loose headdress is placed by its centre, so `x` and `y` mean its middle.
    gambarBagian(ctx, satu.id, 0, 0, satu.skala, 0, false, pose === 'tanjak' ? TANJAK.titik.pusat : undefined);
    if (piala && pose === 'angkat') gambarPiala(ctx, t);
    return true;
  }

  return { ...ukurBingkai(semua), gambar };
}
