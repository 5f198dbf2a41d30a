import { EASING as KURVA } from '../../../runtime/kanvas/easing';
import { bacaWarna } from '../../../shared/warna';

export { buatAcak } from '../../../shared/acak';
export { fmtAngka as formatAngka } from '../../../shared/angka';
export { warnaAlfa } from '../../../shared/warna';

export interface TitikLayar {
  x: number;
  y: number;
}

export const HURUF_JUDUL = '"Lilita One", "Plus Jakarta Sans", Arial, sans-serif';
export const HURUF_TEKS = '"Plus Jakarta Sans", Arial, sans-serif';

/** The teams' colours for letters on a dark ground, and the signs of their metres. */
export const TERANG_TIM = { maju: '#A6EF6A', mundur: '#FF8A7A' } as const;
/** The overlays' lighter pairs: for small figures, and for large calls. */
export const MUDA_TIM = { maju: '#9BF07A', mundur: '#FFB4A8' } as const;
export const SERU_TIM = { maju: '#8CFF9E', mundur: '#FF9A92' } as const;
export const KATA_TIM = { maju: 'Maju', mundur: 'Mundur' } as const;
export const TANDA_TIM = { maju: '+', mundur: '−' } as const;
export const NAMA_TIM = { maju: 'TIM MAJU', mundur: 'TIM MUNDUR' } as const;

/** Curves for t from 0 to 1; they do not clamp. */
export const EASING = {
  outCubic: KURVA.outCubic,
  inCubic: KURVA.inCubic,
  outBack: KURVA.outBack,
  inOut: KURVA.inOutQuad,
  outElastic: (t: number): number =>
    t <= 0 ? 0 : t >= 1 ? 1 : 2 ** (-10 * t) * Math.sin(((10 * t - 0.75) * 2 * Math.PI) / 3) + 1,
} as const;

/** A number in [0, 1) for three whole numbers, the same on every frame and machine. */
export function acakTetap(a: number, b = 0, c = 0): number {
  const awal = (Math.imul(a, 374761393) + Math.imul(b, 668265263) + Math.imul(c, 2147483647)) | 0;
  const aduk = Math.imul(awal ^ (awal >>> 13), 1274126177);
  return ((aduk ^ (aduk >>> 16)) >>> 0) / 2 ** 32;
}

export function gelapkanWarna(warna: string, faktor: number): string {
  const kanal = bacaWarna(warna)?.slice(0, 3);
  return kanal ? `rgb(${kanal.map((satu) => Math.round(satu * faktor)).join(',')})` : warna;
}
