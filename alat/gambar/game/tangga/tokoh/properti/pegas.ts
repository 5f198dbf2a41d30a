// The grandfather's golden shoes and their springs.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, batang, bidang, gores, persegi, ulang } from '../../gaya';
import { properti } from '../baris';

const BAJA: Bahan = ['#FFFFFF', '#E4ECF6', '#98A4BE'];
const BAJA_JAUH: Bahan = ['#C8D3E0', '#98A4BE', '#7C88A3'];
const GARIS_KECIL = 1.3;
/** The short spring shoe is 111 pixels high and is shown 25 high. */
const LOGIS = 25 / 111;
const SOL = 7;
/** From the shoe's opening down to the ground, when the spring is pressed together. */
const ALAS_PENDEK = 19.75;

/** A winged shoe, toe to the right. The origin is its opening, and its sole lies `SOL` below. */
export function sepatu(garis = GARIS_KECIL): string {
  const kulit = 'M-6.4 -2.8Q-2 -1.4 1.6 -3Q3 0.4 7 0.8Q11.6 1 11.6 5.6H-7Q-8 1 -6.4 -2.8Z';
  const corak =
    gores('M0.4 -0.6l1.8 -1M2 1.2l1.8 -1.2', BAHAN.turun[1], 0.9) + gores('M7 2.2q2 0 2.8 1', '#FFFFFF', 0.8);
  const sayap = 'M-3.4 2.6Q-8 3.6 -9.4 1Q-11.6 -0.4 -11.4 -3Q-5 -3 -3.4 2.6Z';
  return (
    bidang(kulit, BAHAN.emas, { garis, bayang: 1.1, corak }) +
    bidang(persegi(-7.6, 4.8, 19.8, SOL - 4.8, 1.1), BAHAN.gading, { garis: garis * 0.7, bayang: 0.5 }) +
    bidang(sayap, BAHAN.naik, { garis: garis * 0.6, bayang: 0.7 })
  );
}

/** A coil that hangs from the origin. */
function per(panjang: number, garis: number): string {
  const jarak = panjang / 3;
  const belakang = ulang(3, (i) => `M5.4 ${(i + 0.6) * jarak}L-5.4 ${(i + 1) * jarak}`);
  const depan = (i: number) => `M-5.4 ${i * jarak}Q-3 ${(i + 0.55) * jarak + 1} 5.4 ${(i + 0.6) * jarak}`;
  return batang(belakang, BAJA_JAUH, 1.8, garis * 0.4) + ulang(3, (i) => batang(depan(i), BAJA, 2.6, garis * 0.45));
}

/** A shoe on a spring whose foot ends `alas` below the shoe's opening. */
export function sepatuPegas(alas: number, garis = GARIS_KECIL): string {
  const tapak = bidang(persegi(-6, alas - 4.2, 16, 2.8, 1.4), BAHAN.turun, { garis: garis * 0.9, bayang: 0.7 });
  return taruh(per(alas - SOL - 4.4, garis), { x: 2, y: SOL + 0.4 }) + tapak + sepatu(garis);
}

const barisPegas = (kunci: string, alas: number) =>
  properti(kunci, LOGIS, [-13.5, -4.75, 14.5, alas + 0.5], () => sepatuPegas(alas), {
    soketKaki: [0, 0],
    alas: [2, alas],
  });

export const PEGAS = [
  barisPegas('pegas-pendek', ALAS_PENDEK),
  barisPegas('pegas-sedang', 26),
  barisPegas('pegas-panjang', 34),
  properti('sepatu-emas', LOGIS, [-13.5, -5, 14.5, 9], () => sepatu(), { tapak: [0, SOL] }),
  properti('per-spiral', LOGIS, [-9, -3, 9, 24], () => per(21, GARIS_KECIL)),
  properti('pegas-lempar', 0.2, [-13, -20, 17, 19], () => taruh(sepatuPegas(27, 1.1), { x: 4, y: -11, putar: 20 })),
];
