export { gambarLapisHud } from './angka';
export { gambarBanner } from './banner';
export { gambarHitung } from './hitung';
export { gambarKotakHud } from './kotak';
export { gambarPanah } from './panah';
export { gambarPetunjukKendali } from './petunjuk';
export { gambarPitaArus } from './pita';
