// Si Belanga, the rival: a black iron wok with a moustache, a towel and a medal. Each part is drawn round its pivot.
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { type LenganRig, lenganRig } from '../../../bentuk/rig-kuali';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, diDalam, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, LOGIS, pendar, sapuan, tabung } from '../../lomba/gaya';
import { cakram } from '../../lomba/hiasan';
import { sutil } from '../aksi/dapur';
import { GARIS } from './kuali';
import { EKSPRESI_BELANGA, wajahBelanga } from './wajah-belanga';

const kuas = buatKuas(GARIS.tebal);
const { padat, batang, rinci } = kuas;
/**
 * Light, middle and dark tone, the order that a Bahan has throughout.
 */
const BESI: Bahan = ['#98A3BD', '#4D5266', '#22222E'];
const RAMBUT: Bahan = ['#6A5A5E', '#1F1514', '#0E0808'];

const MANGKUK = 'M-130 -62C-130 30 -76 88 0 88S130 30 130 -62Z';

export function mangkuk(): string {
  // The side is a factor of 1 or -1 on each x, so one path serves both handles.
  const kuping = (sisi: number) =>
    batang(`M${120 * sisi} -62c${40 * sisi} -26 ${54 * sisi} 22 ${4 * sisi} 30`, BESI, 10);
  // Fixed arithmetic scatters the dents, so they are the same in each drawing. Those with x
  // between -40 and 84 are left out, which keeps the middle of the bowl smooth. Dent 3 has x = 55
  // - 118 = -63 and is drawn; dent 1 has x = -21 and is not.
  const tempaan = ulang(26, (i) => {
    const [x, y] = [((i * 97) % 236) - 118, ((i * 53) % 104) - 34];
    return Math.abs(x - 22) < 62 ? '' : gores(`M${x} ${y}q5 5 11 0`, BESI[0], 2.2, 0.3);
  });
  // The rivets rise slightly towards the sides, as the rim seems to: at x = -112 the height is -26
  // - 8.96 = -34.96.
  const paku = [-112, -98, 106, 118].map((x) => pulas(bulat(x, -26 - Math.abs(x) * 0.08, 3.6), BESI[0])).join('');
  const corak =
    pendar(14, 2, 104, '#9AA6C4', 0.75, 72) + tempaan + paku + gores(bulat(0, -56, 132, 23), '#16161E', 12, 0.4);
  const mulut = bulat(0, -63, 128, 19);
  const minyak =
    pulas(bulat(4, -49, 92, 17), gradasi(0, '#FFD76A', '#D98A1E')) + gores('M-44 -58q24 -5 52 -4', '#FFF6D0', 3);
  // The handles come first so that the bowl covers their roots. The oil is cut to the mouth, and
  // the rim goes on last to cover that cut edge.
  return (
    kuping(-1) +
    kuping(1) +
    padat(MANGKUK, BESI, { bulat: 20, corak }) +
    sapuan([124, -24], [104, 30], [58, 74], 7, BAHAN.biru[0], 0.7) +
    sapuan([-112, -14], [-98, 20], [-72, 50], 10, '#fff', 0.55) +
    diDalam(mulut, pulas(mulut, gradasi(90, '#1B1B24', '#454A5E', '#23232E')) + minyak) +
    batang(mulut, ['#E4EAF6', '#8C96AE', '#4D5266'], 8, 0.85)
  );
}

export function kumis(): string {
  // The right half only. The third number of each point is the thickness, which swells to 11 and
  // thins to 1.6 at the curled tip.
  const belah =
    padat(tabung([6, -3, 8], [24, 3, 11], [46, 3, 7.5], [61, -8, 4.6], [59, -21, 3], [50, -19, 1.6]), RAMBUT, {
      bulat: 4,
      garis: 0.35,
    }) + sapuan([10, -5], [26, -2], [46, -1], 3, '#B3A4AC', 0.8);
  const hidung = padat(bulat(0, -11, 11, 9), ['#E4EAF6', '#8C96AE', '#4D5266'], { bulat: 4, garis: 0.55 });
  // The same half is mirrored for the left, and the nose hides the place where they meet.
  return taruh(belah + taruh(belah, { cermin: true }) + hidung, { y: -5, skala: 0.94 });
}

const lajurHanduk = (d: string) => gores(d, '#fff', 4, 0.9);

export function handuk(): string {
  const ujung = padat('M-84 -6L-52 6Q-50 34 -54 60L-92 54Q-84 26 -84 -6Z', BAHAN.biru, {
    bulat: 5,
    corak: lajurHanduk('M-96 38l46 7M-96 46l46 7'),
  });
  const lipatan =
    sapuan([-60, 2], [-20, 15], [24, 16], 4, BAHAN.biru[2]) + sapuan([30, 20], [60, 10], [84, -6], 4, BAHAN.biru[2]);
  const lilit = tabung([-92, -14, 9], [-52, 7, 11], [4, 16, 10], [56, 9, 11], [92, -14, 9]);
  // The hanging end is drawn before the roll, which covers its upper edge.
  return geser(0, 6, ujung + padat(lilit, BAHAN.biru, { bulat: 6, corak: lipatan }));
}

/**
 * The hand comes after the cloth and so grips it from the front. lengan is a const declared
 * further down, so this may only be called once the module has loaded.
 */
const handukLap = () =>
  padat('M-40 -14Q-20 -26 4 -20T42 -18Q36 4 44 26Q20 20 2 28T-42 24Q-34 4 -40 -14Z', BAHAN.biru, {
    bulat: 6,
    corak: lajurHanduk('M-30 -26q6 26 -2 56M32 -26q-6 26 2 56'),
  }) + lengan({ bahu: [-104, 62], siku: [-104, -6], tangan: [-4, 0], telapak: 'genggam' });

/** Round the point where it hangs. */
export const medaliBelanga = () =>
  padat(['M-22 6H-10L4 30H-7Z', 'M10 6H22L7 30H-4Z'], BAHAN.merah, { bulat: 3, garis: 0.7 }) +
  rinci('M-4 18l4 8') +
  taruh(cakram(buatKuas(3.2), 17, BAHAN.emas), { x: 0.5, y: 43 });

/** An iron arm in a pale glove. */
export const lengan = (pose: LenganRig) =>
  lenganRig({ ...pose, warna: { lengan: '#7A839E', sarung: '#F2F6FF' } }, GARIS);

/**
 * The key comes from the palm alone, so each palm may occur only once among these frames; a second
 * one would get the same key.
 */
const tangan = (pose: LenganRig, kotak: readonly [number, number, number, number]) =>
  bingkai({ kunci: `tangan-${pose.telapak}`, kotak, gambar: () => lengan(pose) });

/**
 * Written out by hand because its key doesn't follow its palm. The arm's points are measured from
 * the frame's corner, not round the pivot as in the frames made by tangan.
 */
const TANGAN_SUTIL: Bingkai = {
  kunci: 'tangan-genggam-2',
  size: [66, 69],
  pivot: [43.1, 64.7],
  titik: { ujung: [28, 25.9] },
  gambar: () => lengan({ bahu: [16, 56], siku: [30, 56], tangan: [30, 25], telapak: 'kepal', putar: 0 }),
};

export const LEMBAR_BELANGA: Lembar = {
  berkas: 'belanga/rig.webp',
  awalan: 'belanga.',
  ciri: { logis: LOGIS, grup: 'pelari' },
  bingkai: [
    bingkai({ kunci: 'mangkuk', kotak: [-168, -92, 168, 94], gambar: mangkuk }),
    bingkai({ kunci: 'handuk', kotak: [-108, -24, 108, 73], gambar: handuk }),
    {
      kunci: 'medali',
      size: [56, 67],
      pivot: [28, 3.4],
      titik: { cakram: [28.5, 53.2] },
      // The medal is drawn round its hanging point, so it is moved by exactly the pivot to fit a
      // frame measured from its corner.
      gambar: () => taruh(medaliBelanga(), { x: 28, y: 3.4 }),
    },
    bingkai({ kunci: 'kumis', kotak: [-66, -32, 66, 12], gambar: kumis }),
    bingkai({
      kunci: 'sutil-kecil',
      kotak: [-26, -104, 26, 29],
      // The brush is thick because the drawing is reduced afterwards: 9 * 0.39 leaves a line of
      // about 3.5.
      gambar: () => taruh(sutil(buatKuas(9)), { y: 20, skala: 0.39 }),
    }),
    bingkai({ kunci: 'handuk-lap', kotak: [-118, -32, 52, 76], gambar: handukLap }),
    tangan({ bahu: [-26, 14], siku: [4, 14], tangan: [12, -26], telapak: 'buka' }, [-40, -66, 46, 28]),
    tangan({ bahu: [8, 22], siku: [-10, 4], tangan: [8, -24], telapak: 'genggam' }, [-22, -54, 40, 36]),
    tangan({ bahu: [-24, 10], siku: [8, 16], tangan: [12, -18], telapak: 'kepal' }, [-38, -46, 40, 26]),
    tangan({ bahu: [-18, 6], siku: [8, 4], tangan: [8, -28], telapak: 'jempol', putar: 0 }, [-32, -70, 36, 20]),
    TANGAN_SUTIL,
    ...EKSPRESI_BELANGA.map((ekspresi) =>
      bingkai({ kunci: `wajah-${ekspresi}`, kotak: [-76, -60, 84, 59], gambar: () => wajahBelanga(ekspresi) }),
    ),
  ],
};
