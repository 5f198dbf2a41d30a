export * from './editor';
export * from './logika';
export { GambarAksiSel } from './sel';
