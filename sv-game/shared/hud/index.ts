export * from '../angka';
export * from './ikon';
export * from './level';
export * from './teks';
