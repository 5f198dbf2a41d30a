import type { IntiTanjakan } from '../tipe';
import type { CaraMenang, KeadaanMenang, OpsiCaraMenang, OpsiPengendaliMenang, PengendaliMenang } from './tipe-menang';

export type * from './tipe-menang';

const belum = (): never => {
  throw new Error('in work');
};
export const buatCaraMenang = (
  _inti: IntiTanjakan,
  _st: Partial<KeadaanMenang>,
  _opsi: OpsiCaraMenang = {},
): CaraMenang => belum();
export const buatPengendaliMenang = (_inti: IntiTanjakan, _opsi: OpsiPengendaliMenang = {}): PengendaliMenang =>
  belum();
