// Si Kuali as he waits at the gate.
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { kuali, type Lengan, type PoseKuali } from '../../../bentuk/kuali';
import { stiker } from '../../../lapis';
import { GARIS, PXM, TEBAL_GARIS } from '../gaya';

/**
 * The frames are shrunk by this, so the outline below is divided by it to keep its weight.
 */
const SKALA = 0.8;
/** The mascot's painter shows him a fifth larger than the other figures. */
const TEPI = TEBAL_GARIS / SKALA / 1.2;

/**
 * The mascot is 256 wide, so an arm is mirrored about x = 128: an elbow at 28 moves to 228. The
 * turn changes sign, while palm and size are carried over.
 */
const kanan = ({ siku, tangan, putar = 0, ...sisa }: Lengan): Lengan => ({
  ...sisa,
  siku: [256 - siku[0], siku[1]],
  tangan: [256 - tangan[0], tangan[1]],
  putar: -putar,
});
const keduanya = (kiri: Lengan) => ({ kiri, kanan: kanan(kiri) });

const TURUN: Lengan = { siku: [28, 176], tangan: [36, 198] };
const TERANGKAT: Lengan = { siku: [14, 146], tangan: [31, 86], telapak: 'buka', putar: -12, besar: 1.3 };

/**
 * The keys become the frame names, in this order. Poses with both arms alike describe the left one
 * only.
 */
const POSE: Record<string, PoseKuali> = {
  diam: keduanya(TURUN),
  lompat: { ...keduanya(TERANGKAT), mata: 'senang', mulut: 'tawa', kaki: 'lompat', tutup: { naik: 22, putar: 10 } },
  melambai: { kiri: TERANGKAT, kanan: kanan(TURUN), mulut: 'tawa', alis: 'naik', arah: [-0.7, 0.2] },
  menyambut: {
    ...keduanya({ siku: [24, 168], tangan: [33, 146], telapak: 'buka', putar: -24, besar: 1.25 }),
    mata: 'senang',
    mulut: 'tawa',
    tutup: { naik: 12, putar: -8 },
  },
  takut: {
    ...keduanya({ siku: [40, 206], tangan: [88, 192], putar: 20 }),
    mata: 'pusing',
    mulut: 'gelombang',
    alis: 'sedih',
    arah: [-0.8, 0],
    tutup: { naik: 3, putar: 9, geser: 5 },
  },
};

export const LEMBAR_SIKUALI: Lembar = {
  berkas: 'tokoh/sikuali.webp',
  awalan: 'sikuali.',
  size: [1024, 256],
  ciri: { grup: 'tokoh', pxm: PXM },
  bingkai: Object.entries(POSE).map(([kunci, pose]) => {
    // An open palm gets 20 more units on its side. The right edges mirror the left ones, as 256 +
    // 7 is 263 and 256 - 13 is 243.
    const tepi = pose.kiri.telapak ? -7 : 13;
    const tepiKanan = pose.kanan.telapak ? 263 : 243;
    // The top point rises with the lid: a lift of 22 moves it from 28 to 6.
    return bingkai({
      kunci,
      kotak: [tepi, -4, tepiKanan, 252],
      skala: SKALA,
      pivot: [128, 245],
      titik: { atas: [128, 28 - (pose.tutup?.naik ?? 0)] },
      gambar: () => stiker(kuali(pose), [TEPI, GARIS]),
    });
  }),
};
