export { membawaRaksasa, RAKSASA, raksasaTampil } from './panggung';
export { buatRaksasaPentoldaki } from './raksasa';
export type { RaksasaPentoldaki } from './tipe';
