import type { OpsiSambungan, Sambungan } from './tipe';

export * from './tipe';
export { buatIdJendela, KUNCI_JENDELA } from './urutan';

export function bukaSambungan(_opsi: OpsiSambungan): Sambungan {
  throw new Error('in work');
}
