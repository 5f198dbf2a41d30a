export { buatKameraPentoldaki } from './kamera';
export type { KameraPentoldaki } from './tipe';
