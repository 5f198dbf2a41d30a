// The phone host, for the rest of the app: calls, events, its info record and the links that leave the app.

export { terimaInfoHp } from './ponsel/info';
export type * from './ponsel/kontrak';
export { catatPonsel, cobaPanggilPonsel, dengarPonsel, panggilPonsel } from './ponsel/panggil';
export * from './ponsel/tautan-boleh';
export { bukaTautanLuar, cegatTautanLuar } from './ponsel/tautan-luar';
