// The cracker airship: a striped envelope, the basket that hangs from it, and its propeller.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh, teks } from '../../../lapis';
import { BAHAN, buatKuas, sapuan, WARNA_GARIS } from '../../lomba/gaya';
import { kerupukBawang, kerupukKeriting } from '../aksi/dapur';

const { padat, batang, keping } = buatKuas(5.5);
const KAIN_MUDA = '#FFF3D6';

/** The rings for the ropes, from left to right, round the envelope's lowest point. */
// biome-ignore format: four points
export const CINCIN_TALI: readonly Titik[] = [[-98, -20], [-40, -6], [52, -5], [112, -19]];
/** The ends of the basket's rim, round the middle of its bottom. */
export const BIBIR_BAKUL = { kiri: [-124, -160], kanan: [124, -160] } as const;

/** One of the two kinds of cracker, `jari` in radius, with an outline that does not shrink with it. */
export const kerupuk = (i: number, x: number, y: number, jari: number) =>
  taruh((i % 3 === 1 ? kerupukBawang : kerupukKeriting)(buatKuas(280 / jari)), {
    x,
    y,
    skala: jari / 75,
    putar: i * 47,
  });

/** Nose to the right, standing on the origin. */
export function selubung(kain: Bahan): string {
  const lambung =
    'M-196 -98C-150 -160 -60 -186 30 -186C140 -186 212 -146 212 -98S140 -10 30 -10C-60 -10 -150 -36 -196 -98Z';
  const juring = (lebar: number) =>
    `M-200 -98C-110 ${-98 - lebar * 1.2} 190 ${-98 - lebar * 1.45} 216 -98C190 ${-98 + lebar * 1.45} -110 ${-98 + lebar * 1.2} -200 -98Z`;
  const lajur = [74, 56, 36].map(
    (lebar, i) => pulas(juring(lebar), i % 2 ? kain[1] : KAIN_MUDA) + gores(juring(lebar), kain[2], 2.4, 0.7),
  );
  const sabuk = [-98, 112].map((x) => `M${x} -190q${x > 0 ? 26 : -18} 92 0 184`).join('');
  const corak =
    lajur.join('') +
    gores(sabuk, kain[2], 3, 0.35) +
    pulas(bulat(226, -98, 40, 62), BAHAN.emas[1]) +
    gores(bulat(226, -98, 40, 62), WARNA_GARIS, 3.5);
  const sirip = (arah: number) =>
    padat(
      `M-108 ${-98 + arah * 52}Q-150 ${-98 + arah * 92} -212 ${-98 + arah * 86}Q-200 ${-98 + arah * 40} -176 -98Z`,
      BAHAN.merah,
      {
        corak: gores(`M-196 ${-98 + arah * 92}Q-184 ${-98 + arah * 44} -160 -98`, '#FFF8EC', 11),
      },
    );
  const rumbai = ulang(9, (i) => {
    const x = -84 + i * 23;
    const y = -15 - ((x - 14) / 30) ** 2;
    return keping(`M${x - 10} ${y}a10 11 0 0 0 20 0Z`, i % 2 ? BAHAN.emas[1] : BAHAN.merah[1]);
  });
  return [
    sirip(-1),
    sirip(1),
    batang('M60 -184V-212', BAHAN.kayu, 4, 0.6),
    keping('M58 -214q-14 -5 -22 0t-20 0v8q10 5 20 0t22 0Z', BAHAN.merah[1]),
    keping('M58 -206q-14 -5 -22 0t-20 0v8q10 5 20 0t22 0Z', '#fff'),
    padat(lambung, kain, { bulat: 22, corak }),
    sapuan([-96, -154], [-10, -174], [96, -167], 10, '#fff', 0.75),
    teks('KERUPUK', { tinggi: 38, isi: BAHAN.merah[1], renggang: 2, tepi: [[3, '#fff']] }, { x: 52, y: -79 }),
    kerupuk(0, -104, -98, 34),
    rumbai,
    ...CINCIN_TALI.map(([x, y]) => batang(bulat(x, y - 2, 4), BAHAN.emas, 3.5, 0.45)),
  ].join('');
}

/** Only the near wall, so that a runner can stand in it. */
export function bakul(): string {
  const dinding = 'M-122 -158Q0 -140 122 -158C128 -90 116 -30 92 -12Q0 2 -92 -12C-116 -30 -128 -90 -122 -158Z';
  const anyaman = ulang(7 * 11, (n) => {
    const [kolom, baris] = [n % 11, Math.floor(n / 11)];
    const x = (kolom - 5) * (25 - baris * 0.7);
    const y = -140 + baris * 21 - (kolom - 5) ** 2 * 0.34;
    const bilah = (kolom + baris) % 2 ? persegi(x - 6, y - 11, 12, 22, 3) : persegi(x - 16, y - 8, 32, 17, 8);
    const [terang, dasar] = (kolom + baris) % 2 ? BAHAN.rotan : BAHAN.kayuMuda;
    return pulas(bilah, dasar) + gores(bilah, BAHAN.rotan[2], 2, 0.7) + gores(`M${x - 3} ${y - 3}h6`, terang, 3);
  });
  const lilitan = ulang(11, (i) => gores(`M${(i - 5) * 22 - 3} ${-157 - (i - 5) ** 2 * 0.34}l6 14`, BAHAN.tali[0], 5));
  const pemberat = (x: number) =>
    gores(`M${x} -150v34`, WARNA_GARIS, 3.5) +
    padat(`M${x - 7} -120h14l-3 9C${x + 26} -92 ${x + 22} -70 ${x} -70S${x - 26} -92 ${x - 4} -111Z`, BAHAN.tali, {
      bulat: 6,
      garis: 0.7,
    });
  return (
    padat(dinding, BAHAN.rotan, { bulat: 16, corak: anyaman }) +
    batang('M-90 -13Q0 1 90 -13', BAHAN.rotan, 10, 0.8) +
    pemberat(-70) +
    pemberat(70) +
    batang('M-122 -160Q0 -142 122 -160', BAHAN.rotan, 17) +
    lilitan
  );
}

// biome-ignore format: a heap, from the back
const ISI_BAKUL = [[-26, -212], [34, -208], [-72, -186], [78, -184], [2, -182], [-44, -160], [46, -158]];

export const bakulKerupuk = () => ISI_BAKUL.map(([x, y], i) => kerupuk(i, x, y, 38)).join('') + bakul();

/** Two blades along x, round the hub. */
export const baling = () =>
  ulang(2, (i) =>
    taruh(
      padat('M0 -5C24 -22 66 -22 70 -4C68 14 26 12 0 5Z', BAHAN.kayuMuda, {
        bulat: 5,
        corak: gores('M62 -24V20', BAHAN.merah[1], 20),
      }),
      { putar: i * 180 },
    ),
  ) + padat(bulat(0, 0, 11), BAHAN.emas, { bulat: 4, garis: 0.8 });

/** All of it, standing on the basket's bottom; the basket is drawn smaller than a runner needs it. */
export function kapalUtuh(kain: Bahan): string {
  const [besar, tinggi] = [0.44, 108];
  const tali = CINCIN_TALI.map(
    ([x, y], i) => `M${x} ${y - tinggi}L${[-50, -36, 36, 50][i]} ${BIBIR_BAKUL.kiri[1] * besar}`,
  );
  return (
    batang(tali.join(''), BAHAN.tali, 4, 0.5) +
    taruh(selubung(kain), { y: -tinggi }) +
    taruh(baling(), { x: -66, y: -44, putar: 90, skala: 0.48 }) +
    taruh(bakulKerupuk(), { skala: besar })
  );
}

/** A heap of crackers, 270 wide, on the origin. */
export function tumpukanKerupuk(): string {
  // biome-ignore format: a heap, from the back
  const letak = [[-22, -92], [30, -94], [-62, -70], [70, -68], [4, -64], [-100, -34], [100, -34], [-48, -36], [52, -35], [0, -33]];
  return letak.map(([x, y], i) => kerupuk(i, x, y, 30 + (i % 2))).join('');
}
