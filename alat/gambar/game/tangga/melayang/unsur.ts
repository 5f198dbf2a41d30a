// What several of the actions are made of: clouds, water, wheels and feathered wings.
import { type Letak, taruh } from '../../../lapis';
import { gumpalan } from '../dunia/langit';
import { BAHAN, type Bahan, batang, bidang, bulat, gores, pulas, ulang } from '../gaya';
import { dari, sulur } from '../tokoh/bentuk';
import { coret, GARIS_TOKOH, hiasan, padat } from '../tokoh/pahlawan/anggota';
import { bagian } from './baris';

export const AWAN: Bahan = ['#FFFFFF', '#FFF8F0', '#C9C8EE'];
export const MENDUNG: Bahan = ['#D9C4F4', '#A486D6', '#6A4C9E'];
export const AIR: Bahan = ['#E6FBFF', '#7FDBFF', '#2FA3E6'];
export const KORAL: Bahan = ['#FFB89E', '#FF7A5C', '#CF4638'];
export const TOSKA: Bahan = ['#8CF2E2', '#22C3BC', '#0E8490'];

// biome-ignore format: x, y and radius of each puff, in half widths
const GUMPAL = [
  [-0.76, 0.12, 0.24], [-0.42, -0.1, 0.33], [0.04, -0.2, 0.4], [0.48, -0.04, 0.31], [0.78, 0.14, 0.22],
  [-0.4, 0.2, 0.27], [0.02, 0.22, 0.3], [0.44, 0.22, 0.25],
];

/** An outlined cloud round a point. */
export function mega(x: number, y: number, lebar: number, bahan = AWAN): string {
  const separuh = lebar / 2;
  const gumpal = GUMPAL.map(([dx, dy, r]) => [x + dx * separuh, y + dy * separuh, r * separuh] as const);
  return gumpalan(gumpal, bahan, { garis: GARIS_TOKOH, bayang: Math.min(9, lebar / 20) });
}

/** Water has its own dark blue in place of the outline. */
export const cair = (d: string, corak = '', bayang = 7) =>
  bidang(d, AIR, { garis: 3.5, warnaGaris: '#17609E', bayang, corak });

/** A drop whose tip points up. */
export function tetes(r: number, letak: Letak = {}, bahan = AIR): string {
  const d = sulur([0, 0, r], [0, -r, r * 0.62], [0, -2.2 * r, 0.5]);
  const corak = pulas(bulat(-r * 0.35, -r * 0.15, r * 0.2, r * 0.32), '#FFFFFF', 0.9);
  return taruh(bahan === AIR ? cair(d, corak, r * 0.25) : hiasan(d, bahan, corak), letak);
}

/** Rows of three drops, each larger than the last. */
export const barisTetes = (nama: string, bahan = AIR) =>
  [1, 2, 3].map((i) => bagian(`${nama}-${i}`, [-22, -42, 22, 22], () => tetes(7 + 3 * i, {}, bahan)));

export function roda(x: number, y: number, r: number, bahan: Bahan, jumlahJari = 8): string {
  const jari = ulang(
    jumlahJari,
    (i) => `M0 0L${dari({ putar: 10 + (360 * i) / jumlahJari }, [0, -r * 0.8]).join(' ')}`,
  );
  const isi =
    batang(jari, BAHAN.emas, (r * 0.9) / jumlahJari, 2) +
    batang(bulat(0, 0, r * 0.9), BAHAN.besi, r * 0.2, GARIS_TOKOH) +
    batang(bulat(0, 0, r * 0.74), bahan, r * 0.14, 2) +
    hiasan(bulat(0, 0, r * 0.22), bahan) +
    pulas(bulat(-r * 0.05, -r * 0.06, r * 0.07), '#FFFFFF');
  return taruh(isi, { x, y });
}

/** A feather that grows upward from its place. */
export function bulu(panjang: number, letak: Letak, bahan: Bahan, ujung?: Bahan): string {
  const d = sulur([0, 0, 14], [-2, -panjang * 0.45, 22], [1, -panjang * 0.8, 18], [8, -panjang, 5]);
  const celup = ujung ? pulas(bulat(4, -panjang, 44, panjang * 0.26), ujung[1]) : '';
  return taruh(padat(d, bahan, celup + gores(`M0 0Q-3 ${-panjang / 2} 2 ${-panjang * 0.78}`, bahan[2], 2.6), 5), letak);
}

/** A wing 330 long that spreads to the left from its root at the origin, its leading edge on top. */
export function sayap(bahan: Bahan, ujung: Bahan, penutup: Bahan): string {
  const letak = (i: number): Letak => ({ x: -14 - 14.5 * i, y: 4 - 8.5 * i, putar: -178 + 13.5 * i });
  const panjang = (i: number) => 104 + 13 * i;
  const lengan = sulur([0, 0, 34], [-60, -36, 35], [-122, -66, 25], [-176, -84, 6]);
  const sisik = gores('M-20 4q-10 14 -24 0M-50 -14q-10 14 -24 0M-82 -32q-10 14 -24 -2', penutup[2], 3.4);
  return (
    ulang(9, (i) => bulu(panjang(i), letak(i), bahan, ujung)) +
    ulang(9, (i) => bulu(panjang(i) * 0.56, letak(i), penutup)) +
    padat(lengan, penutup, sisik, 7)
  );
}

/** A twisted rope. */
export const tambang = (d: string, tebal = 6) => coret(d, tebal + 5) + gores(d, BAHAN.bambu[0], tebal);
