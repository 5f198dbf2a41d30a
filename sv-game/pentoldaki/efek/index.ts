export { buatEfekPentoldaki } from './efek';
export type { EfekPentoldaki } from './tipe';
