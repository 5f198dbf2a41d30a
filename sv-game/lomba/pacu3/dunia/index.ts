// The river and its banks. The passes take a race; the layers themselves need none.

export { daftarGapuraPacu3, xGarisGapuraPacu3 } from './gapura';
export * from './latar';
export * from './lintasan';
