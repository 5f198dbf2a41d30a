// Turns parts into SVG in units of the reference canvas, the model's origin at 0, 0.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasi } from '../../../cat';
import { type Bahan, diDalam, gores, pulas, segi } from '../../../kuas';
import { b, taruh } from '../../../lapis';
import { GARIS, TEBAL_GARIS } from '../gaya';
import { type Bagian, jangkauan, terjauh } from './model';
import {
  arahkan,
  dot,
  KE_BAWAH,
  KE_KANAN,
  KE_MATA,
  kali,
  keLayar,
  satuan,
  silang,
  tambah,
  terapkan,
  type V3,
} from './ruang';
import { SUMBU_MUKA, type Sumbu, type Tempelan, tembak } from './tempelan';
import { urutkan } from './urut';

const CAHAYA = satuan([-0.55, 0.2, 0.8]);
/** Near enough to the edge between roof and flank for the gloss to run along all of it. */
const KILAP = satuan([-0.11, 0.56, 0.82]);

/** From this much light on, this tone: -1 is the material's shade, 1 its light. No step lies on an upright face. */
const NADA: readonly (readonly [cahaya: number, nada: number])[] = [
  [-0.35, -0.8],
  [-0.15, -0.6],
  [0, -0.42],
  [0.12, -0.22],
  [0.32, -0.1],
  [0.46, 0.02],
  [0.64, 0.18],
  [0.74, 0.36],
  [0.88, 0.58],
  [0.955, 0.8],
];

function warnaNada([terang, dasar, gelap]: Bahan, nada: number): string {
  const kanal = (warna: string, i: number) => Number.parseInt(warna.slice(i, i + 2), 16);
  const campur = (i: number) =>
    kanal(dasar, i) + (kanal(nada < 0 ? gelap : terang, i) - kanal(dasar, i)) * Math.abs(nada);
  return `#${[1, 3, 5].map((i) => Math.round(campur(i)).toString(16).padStart(2, '0')).join('')}`;
}

/** Path data of the visible skin whose normals lie within a cone round `sumbu`. */
function daerah(bagian: Bagian, sumbu: V3, cos: number): string {
  const a = satuan(silang(sumbu, [0.31, 0.87, 0.05]));
  const c = silang(sumbu, a);
  const sin = Math.sqrt(1 - cos * cos);
  const titikDi = (t: number) => {
    const n = tambah(tambah(kali(sumbu, cos), a, sin * Math.cos(t)), c, sin * Math.sin(t));
    return keLayar(terjauh(bagian, tambah(n, KE_MATA, -Math.min(0, dot(n, KE_MATA)))));
  };
  const tepi: Titik[] = [];
  // A small turn of the normal can cross a whole face, so long steps are halved until its corners are found.
  const telusuri = (t0: number, p0: Titik, t1: number, p1: Titik, sisa: number) => {
    if (!sisa || Math.hypot(p1[0] - p0[0], p1[1] - p0[1]) < 2) return void tepi.push(p1);
    const tengah = titikDi((t0 + t1) / 2);
    telusuri(t0, p0, (t0 + t1) / 2, tengah, sisa - 1);
    telusuri((t0 + t1) / 2, tengah, t1, p1, sisa - 1);
  };
  const langkah = Math.PI / 10;
  for (let i = 0; i < 20; i++)
    telusuri(i * langkah, titikDi(i * langkah), (i + 1) * langkah, titikDi((i + 1) * langkah), 5);
  return segi(tepi);
}

/** Metres between the points at which a painted edge is laid on the skin; ends get them closer, for the corners. */
const RUAS_CAT = 0.3;

function rapatkan(tepi: readonly Titik[]): Titik[] {
  return tepi.flatMap(([x, y], i) => {
    const [kx, ky] = tepi[(i + 1) % tepi.length];
    const jumlah = Math.min(14, Math.ceil(Math.hypot(kx - x, ky - y) / RUAS_CAT));
    return Array.from({ length: jumlah }, (_, k): Titik => {
      const t = (1 - Math.cos((Math.PI * k) / jumlah)) / 2;
      return [x + (kx - x) * t, y + (ky - y) * t];
    });
  });
}

function tempel({ bentuk, m }: Bagian, tempelan: Tempelan, sumbu: Sumbu, tebal: number): string {
  if (dot(satuan(arahkan(m, sumbu[0])), KE_MATA) < 0.05) return '';
  const layar = (titik: Titik) => keLayar(terapkan(m, tembak(bentuk, sumbu, titik)));
  if ('tepi' in tempelan) {
    const d = segi(rapatkan(tempelan.tepi).map(layar));
    return pulas(d, tempelan.isi) + (tempelan.garis ? gores(d, GARIS, tebal * 0.55) : '');
  }
  const [x, y] = tempelan.pusat;
  const seCm = (dx: number, dy: number) => {
    const [dari, ke] = [layar([x - dx, y - dy]), layar([x + dx, y + dy])];
    return [(ke[0] - dari[0]) / 24, (ke[1] - dari[1]) / 24];
  };
  const [kanan, bawah] = [seCm(0.12, 0), seCm(0, tempelan.muka === 'atas' ? 0.12 : -0.12)];
  const hadap = Math.sign(kanan[0] * bawah[1] - kanan[1] * bawah[0]);
  const angka = [kanan[0] * hadap, kanan[1] * hadap, ...bawah, ...layar([x, y])];
  return `<g transform="matrix(${angka.map((n) => n.toFixed(4)).join(' ')})">${tempelan.gambar}</g>`;
}

/** Units of the canvas a centimetre of a flat drawing. */
const SE_CM = 0.33;

function lukisBagian(bagian: Bagian, siluet: string, tebal: number): string {
  const { rupa, m } = bagian;
  if ('gambar' in rupa) {
    const [x, y] = keLayar(terapkan(m, rupa.pusat));
    return taruh(rupa.gambar, { x, y, skala: SE_CM * Math.hypot(...m[2]), cermin: keLayar(m[0])[0] < 0 });
  }
  const nada = NADA.map(([cahaya, kuat]) => pulas(daerah(bagian, CAHAYA, cahaya), warnaNada(rupa, kuat)));
  const cat = bagian.tempelan
    .flatMap((satu) => SUMBU_MUKA[satu.muka].map((sumbu) => tempel(bagian, satu, sumbu, tebal)))
    .join('');
  return (
    gores(siluet, GARIS, tebal * 1.1) +
    pulas(siluet, rupa[2]) +
    nada.join('') +
    pulas(daerah(bagian, KILAP, 0.985), '#FFFFFF', 0.42) +
    (cat && diDalam(siluet, cat)) +
    pulas(siluet, gradasi(15, ['#FFFFFF', 0, 0.1], ['#FFFFFF', 0.45, 0], [rupa[2], 0.55, 0], [rupa[2], 1, 0.28]))
  );
}

/** `tebal` is the outline round the whole; a picture that will be enlarged asks for a thinner one. */
export function lukis(bagian: readonly Bagian[], tebal = TEBAL_GARIS): string {
  const urut = urutkan(bagian).map((satu) => ({ satu, siluet: 'gambar' in satu.rupa ? '' : daerah(satu, KE_MATA, 0) }));
  const luar = gores(urut.map(({ siluet }) => siluet).join(''), GARIS, 2 * tebal);
  return luar + urut.map(({ satu, siluet }) => lukisBagian(satu, siluet, tebal)).join('');
}

export type Kotak = readonly [kiri: number, atas: number, kanan: number, bawah: number];

/** The box that holds the parts on the screen, with room for the outline. */
export function batas(bagian: readonly Bagian[], tepi = TEBAL_GARIS + 1): Kotak {
  const jauh = (n: V3) => b(Math.max(...bagian.map((satu) => jangkauan(satu, n))) + tepi);
  return [-jauh(kali(KE_KANAN, -1)), -jauh(kali(KE_BAWAH, -1)), jauh(KE_KANAN), jauh(KE_BAWAH)];
}

/** Lays a drawing on the ground: its x is u and its y is v, in centimetres. */
export const diTanah = (isi: string) =>
  `<g transform="matrix(${[...keLayar([0.01, 0, 0]), ...keLayar([0, 0.01, 0])].join(' ')} 0 0)">${isi}</g>`;
