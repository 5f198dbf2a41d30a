export { buatPengendaliMenang } from './pengendali-menang';
export type * from './tipe-menang';
