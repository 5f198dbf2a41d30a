export { gambarSpanduk } from './gambar-spanduk';
export { pasangMerek } from './pasang-merek';
