export { buatCaraMenang } from './aturan-menang';
export { buatPengendaliMenang } from './pengendali-menang';
export type * from './tipe-menang';
