// Clouds and the cloud sea, in the colours of the sunset; the game tints them for the other skies.
import { buatAcak } from '../../../../../sv-game/shared/acak';
import type { Bingkai } from '../../../atlas/tipe';
import { gradasi, gradasiBulat, kabur } from '../../../cat';
import { b, taruh } from '../../../lapis';
import { type Bahan, bidang, bulat, gores, persegi, pulas, ulang } from '../gaya';
import { huruf, keluarga, mengambang } from './keping';
import { pilin } from './ragam';

const AWAN: Bahan = ['#FFFFFF', '#FFF6EA', '#F2C0B4'];
const AWAN_TEDUH: Bahan = ['#FFFAF0', '#FDE2CC', '#E4A8B0'];

type Gumpal = readonly [x: number, y: number, r: number];

/** Puffs as one mass. Each has its own light and shade, and every third a curl as in a batik cloud. */
export function gumpalan(gumpal: readonly Gumpal[], bahan: Bahan, { bayang = 10, garis = 0, ekor = '' } = {}): string {
  const [terang, dasar, gelap] = bahan;
  const kembung = gradasiBulat(0.4, 0.22, 0.72, [terang, 0], [dasar, 0.55], [gelap, 1, 0]);
  const lukis = ([x, y, r]: Gumpal, i: number) =>
    pulas(bulat(x + r * 0.06, y - r * 0.04, r * 1.06, r * 0.94), gradasi(0, [gelap, 0.1, 0.7], [gelap, 0.6, 0])) +
    pulas(bulat(x, y, r, r * 0.9), kembung) +
    (i % 3 === 1 ? gores(pilin(x, y, r * 0.46, x < 0 ? 1 : -1), gelap, r * 0.08, 0.8) : '');
  const d = gumpal.map(([x, y, r]) => bulat(x, y, r, r * 0.9)).join('') + ekor;
  const corak = gumpal
    .toSorted((satu, lain) => satu[1] - lain[1])
    .map(lukis)
    .join('');
  return bidang(d, bahan, { garis, bayang, corak });
}

/** A row of puffs that swells to its full size at `puncak` (0 to 1) of the way. */
function deret(lebar: number, y: number, besar: number, puncak: number, benih: number): Gumpal[] {
  const acak = buatAcak(benih);
  const jumlah = Math.round(lebar / besar) + 1;
  return Array.from({ length: jumlah }, (_, i) => {
    const u = i / (jumlah - 1);
    const kembung = Math.sin((u < puncak ? u / puncak : (1 - u) / (1 - puncak)) * (Math.PI / 2));
    const r = besar * (0.4 + 0.6 * kembung) * (0.82 + acak() * 0.18);
    return [(u - 0.5) * lebar, y - r * 0.55, r];
  });
}

/** A heaped cloud round the origin, with tails that the wind draws out to a point. */
export function awan(lebar: number, tinggi: number, puncak: number, benih: number, depan = AWAN, teduh = AWAN_TEDUH) {
  const ekor = (x: number, y: number, w: number) =>
    `M${b(x * lebar)} ${b(y * tinggi)}q${b((w * lebar) / 2)} ${b(-tinggi * 0.42)} ${b(w * lebar)} 0q${b((-w * lebar) / 2)} ${b(tinggi * 0.17)} ${b(-w * lebar)} 0Z`;
  const bayang = tinggi * 0.07;
  const punggung = deret(lebar * 0.56, tinggi * 0.1, tinggi * 0.39, puncak, benih);
  const perut = deret(lebar * 0.68, tinggi * 0.29, tinggi * 0.29, 1 - puncak, benih + 1);
  return (
    gumpalan(punggung, teduh, { bayang, ekor: ekor(-0.2, 0.16, 0.69) }) +
    gumpalan(perut, depan, { bayang, ekor: ekor(-0.49, 0.36, 0.93) })
  );
}

const UKURAN_AWAN = [
  [640, 250, 0.35],
  [640, 210, 0.65],
  [480, 230, 0.5],
  [480, 180, 0.3],
  [480, 200, 0.7],
  [480, 140, 0.45],
];

/** The game tiles the band 19 to 1307 by 0 to 222, and goes on below it in the colour of its last rows. */
const LAUT = { lebar: 1326, tinggi: 230, dasar: '#F8DCCC' };

/** One row of the sea: banks of unequal height, each a large puff between smaller ones. */
function ombak(y: number, besar: number, bahan: Bahan, benih: number): string {
  const acak = buatAcak(benih);
  const jarak = besar * 4.2;
  const gumpal = Array.from({ length: Math.ceil(LAUT.lebar / jarak) + 1 }, (_, i): Gumpal[] => {
    const [x, r] = [(i + acak() * 0.4 - benih * 0.3) * jarak + jarak / 2, besar * (0.62 + acak() * 0.38)];
    const sisi = (arah: number): Gumpal[] => [
      [x + arah * r * 1.08, y + r * (0.1 + acak() * 0.2), r * (0.55 + acak() * 0.15)],
      [x + arah * r * 1.85, y + r * 0.35, r * (0.3 + acak() * 0.2)],
    ];
    return [...sisi(-1), [x, y, r], ...sisi(1)];
  }).flat();
  const kaki = pulas(persegi(0, y + 8, LAUT.lebar, 64), gradasi(0, [bahan[1], 0, 0], [bahan[1], 0.5], [bahan[2], 1]));
  return gumpalan(gumpal, bahan, { bayang: 7, ekor: persegi(-40, y + 14, LAUT.lebar + 80, LAUT.tinggi) }) + kaki;
}

const lautanAwan = () =>
  ombak(80, 80, ['#FFEEDC', '#F6C8B8', '#DEA2B2'], 1) +
  ombak(132, 70, AWAN_TEDUH, 2) +
  ombak(180, 60, AWAN, 3) +
  pulas(persegi(0, 170, LAUT.lebar, 60), gradasi(0, [LAUT.dasar, 0, 0], [LAUT.dasar, 0.75], [LAUT.dasar, 1]));

const LAUTAN: Bingkai = {
  kunci: 'z2-lautan-awan',
  size: [LAUT.lebar, LAUT.tinggi],
  pivot: [LAUT.lebar / 2, 222],
  titik: { alasTengah: [LAUT.lebar / 2, 222], atasTengah: [LAUT.lebar / 2, 0] },
  ciri: { hadap: 'netral', logis: 0.5 },
  gambar: lautanAwan,
};

/** A soft bank of vapour with curled streaks, in a box of 600 by 150 round the origin. */
function selendangKabut([terang, dasar, gelap]: Bahan, benih: number): string {
  const acak = buatAcak(benih);
  const gulung = (warna: string, y: number, besar: number, nomor: number) =>
    deret(430, y, besar, 0.3 + acak() * 0.4, benih + nomor)
      .map(([x, tengah, r]) => pulas(bulat(x, tengah, r * 1.7, r), gradasi(0, [warna, 0.1], [warna, 1, 0.1])))
      .join('');
  const ikal = ulang(3, (i) => {
    const [x, y, arah] = [(i - 1) * 120 + acak() * 40, (acak() - 0.5) * 40, i % 2 ? 1 : -1];
    return gores(`${pilin(x, y, 14, arah)}M${b(x)} ${b(y + 14)}q${arah * 50} 2 ${arah * 110} -5`, terang, 3, 0.7);
  });
  return (
    taruh(gulung(gelap, 22, 50, 0), { saring: kabur(6) }) +
    taruh(gulung(dasar, 30, 38, 1), { saring: kabur(3), pekat: 0.85 }) +
    taruh(gulung(terang, 40, 24, 2), { saring: kabur(3), pekat: 0.45 }) +
    ikal
  );
}

const KOTAK_KABUT = [-300, -75, 300, 75] as const;

/** A row of vapour. It is blurred anyway, so it may be shown larger than it is drawn. */
export const kabut = (kunci: string, bahan: Bahan, benih: number, logis: number) =>
  mengambang({ kunci, logis: 1, kotak: KOTAK_KABUT, ciri: { logis }, gambar: () => selendangKabut(bahan, benih) });

export const LANGIT = [
  ...keluarga('sampel', [
    LAUTAN,
    ...UKURAN_AWAN.map(([w, h, puncak], i) =>
      mengambang({
        kunci: `awan-${huruf(i)}`,
        logis: 0.5,
        kotak: [-w / 4, -h / 4, w / 4, h / 4],
        gambar: () => taruh(awan(w, h, puncak, 20 + i * 3), { skala: 0.5 }),
      }),
    ),
  ]),
  ...keluarga(
    'paralaks',
    [0, 1].map((i) => kabut(`z3-awan-tipis-${huruf(i)}`, ['#FFE0D0', '#F0A0B0', '#B45A92'], 5 + i, 0.5)),
  ),
];
