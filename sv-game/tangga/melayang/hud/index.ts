export { gambarAvatarSinema } from './avatar-sinema';
export { gambarBarKuasai } from './bar-kuasai';
export { catatGabung, catatGiftGabung, gambarKabarGabung } from './kabar-gabung';
export { keadaanKuasai } from './kuasai';
export { gambarPilAdu } from './pil-adu';
export { gambarPodiumM, pekatPodium } from './podium';
export { gambarSplashM } from './splash';
