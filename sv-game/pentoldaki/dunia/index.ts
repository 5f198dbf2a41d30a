export { buatDuniaPentoldaki, type DuniaPentoldaki } from './dunia';
export type { KeadaanGerbangPentoldaki } from './gerbang';
