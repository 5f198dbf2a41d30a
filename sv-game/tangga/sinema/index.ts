export { gambarBannerSinema, gambarSinema } from './gambar';
export { pasangSinema, perbaruiSinema } from './langkah';
export { gambarRoketSinema } from './roket';
