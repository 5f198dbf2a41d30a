import type { PenulisKeadaan } from './keadaan';

export const TAMPILAN = ['3d', '2.5d', '2d'] as const;
export type Tampilan = (typeof TAMPILAN)[number];

const belum = (): never => {
  throw new Error('in work');
};
/** The tanjakan view to load. */
export const pilihTampilan = (_query: URLSearchParams, _asal = location.origin): Tampilan => belum();
/** True when a reload to the view that the rules want has begun; the caller then leaves the rules alone. */
export const cekPindahTampilan = (
  _aturan: unknown,
  _kini: Tampilan,
  _penulis: Pick<PenulisKeadaan, 'tulis'> | null,
  _asal = location.origin,
): boolean => belum();
