export { DOKUMEN_BAWAAN } from './dokumen-bawaan';
export * from './elemen-kanvas';
export {
  ambilLetakWidget,
  kunciLetak,
  LETAK_BAWAAN_3D,
} from './letak';
export { buatSetelanBawaan } from './setelan';
export { ambilTemaWidget } from './setelan-overlay';
export * from './widget';
