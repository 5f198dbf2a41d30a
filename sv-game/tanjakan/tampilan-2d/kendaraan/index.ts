export { lukisBodiHost } from './bodi-host';
export * from './gerak-host';
export * from './lukis';
export * from './muat';
export * from './pantul';
export * from './pose';
export * from './suspensi';
export * from './tabel';
export type * from './tipe';
