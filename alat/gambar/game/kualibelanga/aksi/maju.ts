// The props that carry the hero ahead.
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { type Bahan, bulat, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { kipas, tampah } from '../../lomba/anyaman';
import { BAHAN, buatKuas, kutub, LOGIS, sapuan, seputarPivot } from '../../lomba/gaya';
import { kerupukBawang, kerupukKeriting } from './dapur';

const kuas = buatKuas(5);
/** For what is shown at about a third of its size. */
const kuasTebal = buatKuas(6.5);
const { padat, keping } = kuas;

/** One wooden clog with a strap of tyre rubber and a painted flame, toe to the right, round the middle of its sole. */
function bakiak(): string {
  const sol = 'M-66 -8Q-70 -20 -52 -21L44 -22Q72 -26 70 -8Q68 16 48 22H20Q8 8 -12 10L-20 24H-58Q-66 12 -66 -8Z';
  // The flame is painted twice, in red and then in yellow at 0.55 of its size. Moved by 30, the
  // small one's tip lands at 68 × 0.55 + 30 = 67.4, so both flames almost meet at the toe.
  const api = 'M68 -4Q40 -6 14 -4l14 4Q0 0 -34 2Q0 8 22 7l-8 5Q46 18 66 8Z';
  const corak =
    pulas('M-70 -24H72V-10Q0 -2 -70 -8Z', BAHAN.kayuMuda[0]) +
    gores('M-68 -7Q0 -2 72 -10M-56 4q12 4 24 2M-54 14h22', BAHAN.kayuMuda[2], 2.4) +
    pulas(api, BAHAN.merah[1]) +
    taruh(pulas(api, BAHAN.kuning[1]), { x: 30, y: 2, skala: 0.55 });
  const tali = 'M4 -8C-2 -44 14 -46 30 -44S54 -34 50 -9Z';
  return (
    padat(sol, BAHAN.kayuMuda, { bulat: 6, corak }) +
    padat(tali, BAHAN.karet, { bulat: 6, corak: gores('M4 -28Q28 -36 54 -26', BAHAN.jingga[1], 7) }) +
    ulang(3, (i) => keping(bulat(13 + i * 14, -14, 2.2), BAHAN.baja[1]))
  );
}

/**
 * Five holes at steps of 72 degrees close the ring, and at 9.5 + 2.8 = 12.3 from the centre they
 * stay within the white disc of radius 15.
 */
const roda = () =>
  padat(bulat(0, 0, 25.5), BAHAN.jingga, { bulat: 5 }) +
  padat(bulat(0, 0, 15), BAHAN.putih, { bulat: 3, garis: 0.45 }) +
  ulang(5, (i) => pulas(bulat(...kutub(i * 72, 9.5), 2.8), '#42170E')) +
  keping(bulat(0, 0, 3), BAHAN.baja[1]) +
  sapuan([-21, -2], [-16, -14], [-4, -21], 4, '#fff', 0.8);

/**
 * The colours vary while size and pivot stay fixed, so fans of different colours can take each
 * other's place.
 */
export const bingkaiKipas = (kunci: string, utama: Bahan, kedua: Bahan) =>
  seputarPivot(kunci, [273, 304], [138.4, 297.4], () => taruh(kipas(kuasTebal, utama, kedua), { y: 1 }));

/**
 * The two rim points lie about 147.4 to either side of the pivot. They, the size and the pivot are
 * written out for a tray of 142 by 33 and must change along with those numbers.
 */
export const bingkaiTampah = (kunci: string, hiasan: Bahan): Bingkai => ({
  ...seputarPivot(kunci, [306, 110], [152.7, 49.7], () => taruh(tampah(kuas, 142, 33, hiasan), { y: -2 })),
  titik: { tepiKiri: [5.3, 53.3], tepiKanan: [300, 53.3] },
});

export const LEMBAR_MAJU: Lembar = {
  berkas: 'aksi/aksi-maju.webp',
  awalan: 'maju.',
  ciri: { logis: LOGIS, grup: 'aksi' },
  bingkai: [
    seputarPivot('kerupuk-1', [165, 165], [82.1, 82.3], () => kerupukKeriting(kuasTebal)),
    seputarPivot('kerupuk-2', [165, 165], [82.1, 82.3], () => kerupukBawang(kuasTebal)),
    {
      kunci: 'bakiak',
      size: [265, 115],
      pivot: [132.1, 52.5],
      titik: { 'roda-1': [30.2, 95.5], 'roda-2': [111.4, 109.8], 'roda-3': [190.9, 92.9], 'roda-4': [242.5, 80.2] },
      // This frame is drawn in its own pixels, not round its pivot. The rods end at or near the
      // wheel points in `titik`, where the separate `roda` frame belongs, and they come first so
      // that the clogs hide their upper ends.
      gambar: () =>
        kuas.batang('M191 93V64M242 80L232 52M30 95L36 66M111 104V78', BAHAN.baja, 9) +
        taruh(bakiak(), { x: 192, y: 52, putar: -7, skala: 0.94 }) +
        taruh(bakiak(), { x: 76, y: 60, putar: 7 }),
    },
    seputarPivot('roda', [62, 62], [31, 31], roda),
    bingkaiKipas('kipas', BAHAN.jingga, BAHAN.toska),
    bingkaiTampah('tampah-samping', BAHAN.jingga),
  ],
};
