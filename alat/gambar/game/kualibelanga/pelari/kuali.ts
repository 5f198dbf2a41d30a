import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { badanRig, dekalRig, type GarisRig, type LenganRig, lenganRig, tutupRig } from '../../../bentuk/rig-kuali';
import { EKSPRESI_RIG, wajahRig } from '../../../bentuk/wajah-kuali';
import { LOGIS, WARNA_GARIS } from '../../lomba/gaya';

/** The outline of the race's figures, in pixels of a sheet. */
export const GARIS: GarisRig = { warna: WARNA_GARIS, tebal: 4.5 };

/** The race turns a hand by the direction from its pivot to `ujung`, and puts there what it holds. */
function tangan(size: Bingkai['size'], pivot: Titik, lengan: LenganRig, ujung = lengan.tangan): Bingkai {
  return { kunci: `tangan-${lengan.telapak}`, size, pivot, titik: { ujung }, gambar: () => lenganRig(lengan, GARIS) };
}

export const LEMBAR_KUALI: Lembar = {
  berkas: 'kuali/rig.webp',
  awalan: 'kuali.',
  ciri: { logis: LOGIS, grup: 'pelari' },
  bingkai: [
    bingkai({ kunci: 'badan', ...badanRig(GARIS) }),
    bingkai({ kunci: 'dekal-perut', ...dekalRig(GARIS) }),
    bingkai({ kunci: 'tutup', ...tutupRig(GARIS), kotak: [-83, -76.3, 79, 13.7] }),
    ...EKSPRESI_RIG.map((ekspresi) => bingkai({ kunci: `wajah-${ekspresi}`, ...wajahRig(ekspresi, GARIS) })),
    tangan([89, 97], [43, 83.2], { telapak: 'jempol', bahu: [36, 83], siku: [54, 76], tangan: [52, 43], putar: 0 }),
    tangan(
      [66, 120],
      [46.8, 92.7],
      { telapak: 'buka', bahu: [44, 104], siku: [50, 76], tangan: [33.5, 38], putar: -8 },
      [30.5, 29.6],
    ),
    tangan([62, 87], [6.8, 24.6], { telapak: 'kepal', bahu: [13, 20], siku: [15, 30], tangan: [35.4, 52] }),
    // Its pivot is the elbow: turned over to grip the sack, the upper arm reaches back to the body.
    tangan(
      [61, 105],
      [10.6, 70.5],
      { telapak: 'genggam', bahu: [32, 91], siku: [1, 74], tangan: [34, 38] },
      [37.8, 33.9],
    ),
  ],
};
