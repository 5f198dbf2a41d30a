export { efekAdu } from './adu';
export { efekArusBerjalan } from './arus';
export { gambarProyektil } from './gambar-proyektil';
export { pasangEfek } from './pasang';
export { perbaruiProyektil } from './proyektil';
