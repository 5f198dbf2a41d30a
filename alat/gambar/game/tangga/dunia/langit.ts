// Clouds and the cloud sea, in the colours of the sunset; the game tints them for the other skies.
import { buatAcak } from '../../../../../sv-game/shared/acak';
import type { Bingkai } from '../../../atlas/tipe';
import { gradasi, kabur } from '../../../cat';
import { b, taruh } from '../../../lapis';
import { type Bahan, bidang, bulat, gores, persegi, pulas, ulang } from '../gaya';
import { huruf, keluarga, mengambang } from './keping';
import { pilin } from './ragam';

export const AWAN: Bahan = ['#FFFFFF', '#FFF4E4', '#F9D2B8'];
const AWAN_TEDUH: Bahan = ['#FFF4E4', '#FBDCC4', '#EDB9AC'];

export type Gumpal = readonly [x: number, y: number, r: number];

/** Puffs as one mass, the large ones with a curl as in a batik cloud. */
export function gumpalan(gumpal: readonly Gumpal[], bahan: Bahan, { bayang = 10, garis = 0, ekor = '' } = {}): string {
  const ikal = gumpal.map(([x, y, r], i) =>
    i % 2 ? gores(pilin(x, y + r * 0.05, r * 0.5, x < 0 ? 1 : -1), bahan[2], r * 0.075, 0.75) : '',
  );
  const d = gumpal.map(([x, y, r]) => bulat(x, y, r, r * 0.9)).join('') + ekor;
  return bidang(d, bahan, { garis, bayang, corak: ikal.join('') });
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

/** A heaped cloud round the origin, with thin tails that the wind draws out. */
export function awan(lebar: number, tinggi: number, puncak: number, benih: number, depan = AWAN, teduh = AWAN_TEDUH) {
  const dasar = tinggi * 0.3;
  const ekor = (x: number, y: number, w: number) =>
    persegi(x * lebar, dasar + y * tinggi, w * lebar, tinggi * 0.1, tinggi * 0.05);
  const bayang = tinggi * 0.06;
  const kaki = deret(lebar * 0.46, tinggi * 0.37, tinggi * 0.2, 1 - puncak, benih + 2);
  return (
    gumpalan(deret(lebar * 0.62, tinggi * 0.1, tinggi * 0.37, puncak, benih), teduh, {
      bayang,
      ekor: ekor(-0.1, -0.14, 0.58),
    }) +
    gumpalan(deret(lebar * 0.72, dasar - bayang, tinggi * 0.29, 1 - puncak, benih + 1), depan, {
      bayang,
      ekor: ekor(-0.48, -0.05, 0.8),
    }) +
    gumpalan(kaki, depan, { bayang: bayang * 0.8, ekor: ekor(-0.3, 0.06, 0.7) })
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
const LAUT = { lebar: 1326, tinggi: 230, dasar: '#F1C6B4' };

function lautanAwan(): string {
  const ombak = (y: number, besar: number, bahan: Bahan, benih: number) => {
    const acak = buatAcak(benih);
    const gumpal = Array.from({ length: Math.ceil(LAUT.lebar / (besar * 1.15)) + 1 }, (_, i): Gumpal => {
      const r = besar * (0.62 + acak() * 0.38);
      return [i * besar * 1.15, y + Math.sin(i * 0.9 + benih) * besar * 0.28, r];
    });
    return gumpalan(gumpal, bahan, { bayang: 9, ekor: persegi(-40, y, LAUT.lebar + 80, LAUT.tinggi) });
  };
  return (
    ombak(72, 56, ['#FFF0DC', '#F7CDB8', '#E9B0A4'], 1) +
    ombak(118, 52, AWAN_TEDUH, 2) +
    ombak(166, 48, AWAN, 3) +
    pulas(persegi(0, 150, LAUT.lebar, 80), gradasi(0, [LAUT.dasar, 0, 0], [LAUT.dasar, 0.8], [LAUT.dasar, 1]))
  );
}

const LAUTAN: Bingkai = {
  kunci: 'z2-lautan-awan',
  size: [LAUT.lebar, LAUT.tinggi],
  pivot: [LAUT.lebar / 2, 222],
  titik: { alasTengah: [LAUT.lebar / 2, 222], atasTengah: [LAUT.lebar / 2, 0] },
  ciri: { hadap: 'netral', logis: 0.5 },
  gambar: lautanAwan,
};

/** Long streaks of vapour with curled ends, in a box of 600 by 150 round the origin. */
export function selendangKabut([terang, dasar, gelap]: Bahan, benih: number): string {
  const acak = buatAcak(benih);
  const helai = (warna: string, tebal: number) =>
    ulang(5, (i) =>
      pulas(bulat((acak() - 0.5) * 220, (i - 2) * 13, 110 + acak() * 60, tebal * (0.6 + acak() * 0.4)), warna),
    );
  const ikal = ulang(3, (i) => {
    const [x, y, arah] = [(i - 1) * 130 + acak() * 40, (acak() - 0.7) * 40, i % 2 ? 1 : -1];
    return gores(`${pilin(x, y, 14, arah)}M${b(x)} ${b(y + 14)}q${arah * 50} 2 ${arah * 110} -5`, terang, 3, 0.6);
  });
  return (
    taruh(helai(gelap, 30), { saring: kabur(9), pekat: 0.7 }) +
    taruh(helai(dasar, 17), { saring: kabur(4), pekat: 0.8 }) +
    taruh(helai(terang, 6), { saring: kabur(2), pekat: 0.5 }) +
    ikal
  );
}

export const KOTAK_KABUT = [-300, -75, 300, 75] as const;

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
    [0, 1].map((i) =>
      mengambang({
        kunci: `z3-awan-tipis-${huruf(i)}`,
        logis: 1,
        kotak: KOTAK_KABUT,
        gambar: () => selendangKabut(['#FFE0D0', '#F0A0B0', '#B45A92'], 5 + i),
      }),
    ),
  ),
];
