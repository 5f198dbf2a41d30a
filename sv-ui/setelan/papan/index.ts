export * from './editor';
export * from './logika';
