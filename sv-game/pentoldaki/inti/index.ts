export { buatIntiPentoldaki } from './inti';
export * from './lintasan';
export * from './tetapan';
export type * from './tipe';
