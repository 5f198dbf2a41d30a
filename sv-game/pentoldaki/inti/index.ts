export { buatIntiPentoldaki } from './inti';
export * from './lintasan';
export { perTim } from './mesin';
export * from './tetapan';
export type * from './tipe';
