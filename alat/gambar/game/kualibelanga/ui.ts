// The pieces of the cards and panels.
import { bingkai } from '../../atlas/bingkai';
import type { Lembar } from '../../atlas/tipe';
import { gradasi } from '../../cat';
import { bulat, gores, kilau, persegi, pulas, ulang } from '../../kuas';
import { stiker, taruh, teks } from '../../lapis';
import { BAHAN, buatKuas, LOGIS, sapuan, seputarPivot, tabung } from '../lomba/gaya';
import { bendera, bingkaiFoto, bunting, lampionTongkat, medali, pitaMedali } from '../lomba/hiasan';
import { centong } from './aksi/dapur';
import { ikonBelanga, ikonKuali } from './pelari/sosok';

/**
 * Draws the trophy and lists the frames of the `ui/ui.webp` sheet. `piala` joins SVG strings from
 * back to front and ends with `alasPiala`, both using the brush made here. `LEMBAR_UI` takes that
 * drawing as a function, beside the medal, flags, bunting and photo frame from `hiasan` and two
 * heads drawn as stickers. In every joined string a later piece covers an earlier one, so the
 * order of the terms is the depth of the picture.
 */
const kuas = buatKuas(5);
const { padat, batang } = kuas;

/**
 * The base fills y -66 to about -3, so the cup's foot, which ends at -68, rests on it. The nine
 * diamonds have their middles at x -80 to 80 in steps of 20; being 14 wide, they leave gaps of 6
 * inside the band from -94 to 94.
 */
function alasPiala(): string {
  const ukiran = ulang(9, (i) => pulas(`M${i * 20 - 80} -18l7 6l-7 6l-7 -6Z`, BAHAN.emas[1]));
  return (
    padat('M-72 -66H72L80 -20H-80Z', BAHAN.kayu, { bulat: 8 }) +
    padat(persegi(-94, -22, 188, 19, 6), BAHAN.rotan, { bulat: 4, corak: ukiran }) +
    padat(persegi(-54, -58, 108, 28, 5), BAHAN.emas, { bulat: 3, garis: 0.5 }) +
    teks('JUARA', { tinggi: 18, isi: '#7A3A0C', renggang: 1.5 }, { y: -35 })
  );
}

/** The ladle cup, standing on the origin. */
function piala(): string {
  const cawan =
    'M94 -256Q0 -226 -94 -256C-98 -180 -62 -140 -16 -128V-104Q-22 -84 -54 -78V-68H54V-78Q22 -84 16 -104V-128C62 -140 98 -180 94 -256Z';
  const tumpal = ulang(9, (i) => pulas(`M${i * 22 - 99} -240h22l-11 22Z`, BAHAN.emas[2], 0.7));
  const corak = tumpal + sapuan([60, -230], [56, -184], [22, -142], 14, BAHAN.emas[0], 0.7);
  const kuping = batang('M-88 -236C-150 -262 -146 -170 -62 -160', BAHAN.emas, 14);
  // `sisi` is -1 for the red tail on the left and 1 for the white one on the right. Both start
  // under the knot at y -116, which is painted after them and hides the joint.
  const pita = (sisi: number) =>
    padat(tabung([0, -116, 6], [sisi * 34, -112, 11], [sisi * 62, -90, 8]), sisi < 0 ? BAHAN.merah : BAHAN.putih, {
      bulat: 5,
      garis: 0.8,
    });
  // The handles and the dark mouth come first, then the ladle, then the front of the cup, which
  // hides the ladle's lower part so that it seems to stand inside. The ladle's brush of 3 grows by
  // 1.56 to 4.68, close to the 5 used around it.
  return (
    kuping +
    taruh(kuping, { cermin: true }) +
    padat(bulat(0, -256, 95, 18), BAHAN.emas, { bulat: 3 }) +
    pulas(bulat(0, -256, 84, 12), gradasi(0, '#8A4A10', '#D98A1E')) +
    taruh(centong(buatKuas(3)), { x: 2, y: -226, putar: 20, skala: 1.56 }) +
    padat(cawan, BAHAN.emas, { bulat: 16, corak }) +
    batang('M-95 -256Q0 -224 95 -256', BAHAN.emas, 10, 0.8) +
    sapuan([-74, -222], [-64, -186], [-38, -156], 12, '#fff', 0.85) +
    padat(bulat(2, -182, 27), BAHAN.merah, { bulat: 5, garis: 0.6 }) +
    teks('1', { tinggi: 34, isi: BAHAN.putih[1] }, { x: 1, y: -165 }) +
    pita(-1) +
    pita(1) +
    padat(bulat(0, -116, 12), BAHAN.merah, { bulat: 4, garis: 0.8 }) +
    gores('M-40 -75H10', '#fff', 3, 0.7) +
    alasPiala() +
    kilau(-70, -320, 16, BAHAN.emas[0]) +
    kilau(112, -296, 11, BAHAN.emas[0])
  );
}

export const LEMBAR_UI: Lembar = {
  berkas: 'ui/ui.webp',
  awalan: 'ui.',
  ciri: { logis: LOGIS, grup: 'ui' },
  bingkai: [
    { ...seputarPivot('piala', [289, 389], [144.1, 386.5], piala), titik: { kilau: [99.9, 184.9] } },
    {
      ...seputarPivot('centong', [77, 115], [18.2, 98.8], () => taruh(centong(buatKuas(3.4)), { putar: 24.5 })),
      titik: { kepala: [50.1, 28.9] },
    },
    medali('medali', BAHAN.emas),
    ...pitaMedali(),
    ...bendera('bendera', 104),
    ...bendera('bendera-tongkat', 176),
    ...lampionTongkat(),
    bunting([BAHAN.merah, BAHAN.putih, BAHAN.kuning, BAHAN.toska, BAHAN.putih]),
    bingkai({
      kunci: 'kepala-kuali',
      kotak: [-144, -170, 144, 114],
      skala: 0.4,
      pivot: [0, -28],
      gambar: () => stiker(ikonKuali(), [6, BAHAN.putih[1]]),
    }),
    bingkai({
      kunci: 'kepala-belanga',
      kotak: [-160, -126, 160, 128],
      skala: 0.4,
      // Unlike the frame above, this one names no pivot. Its box of 320 by 254 comes to about 128
      // by 102 at scale 0.4.
      gambar: () => stiker(ikonBelanga(), [8, BAHAN.putih[1]]),
    }),
    ...bingkaiFoto(),
  ],
};
