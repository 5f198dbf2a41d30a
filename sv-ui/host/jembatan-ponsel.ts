// The phone host, for the rest of the app: calls, events, its info record and the links that leave the app.

export { GalatPonsel } from './ponsel/galat';
export { terimaInfoHp } from './ponsel/info';
export { BATAS_WAKTU_PONSEL, buatJembatanPonsel, type JembatanHost, type PesanPonsel } from './ponsel/jembatan';
export type * from './ponsel/kontrak';
export { catatPonsel, cobaPanggilPonsel, dengarPonsel, jembatanPonsel, panggilPonsel } from './ponsel/panggil';
export * from './ponsel/tautan-boleh';
export { bukaTautanLuar, cegatTautanLuar } from './ponsel/tautan-luar';
