// The page of Lomba Perahu Akbar: a show that takes no gifts and knows no service.
import { PerspectiveCamera, Scene } from 'three';
import { ambilElemen, ikutiUkuran } from '../../runtime/halaman';
import { pasangPemulihGambar } from '../../runtime/halaman/gambar-hilang';
import { kirimKeInduk } from '../../runtime/jembatan';
import { buatLoop } from '../../runtime/loop';
import { buatRender3d } from '../../runtime/tiga-d/penggambar';
import { sudutPandang } from '../bersama/sudut-pandang';
import { buatHudPacu6 } from './hud';
import { buatLombaPacu6 } from './lomba';

const elemen = ambilElemen();
const rend = buatRender3d(elemen.kanvas, new URLSearchParams(location.search).get('kualitas'));
const scene = new Scene();
const camera = new PerspectiveCamera(50, 9 / 16, 0.1, 620);
const hud = buatHudPacu6(elemen.hud);
const game = buatLombaPacu6({ scene, camera, rend, hud });
// Without boats or rowers the page goes on showing the river.
game.siap.catch(console.warn);
rend.setup(scene, camera);
document.title = 'Sorvani · Lomba Perahu Akbar';

ikutiUkuran(elemen.panggung, () => {
  rend.resize(camera);
  // The angle follows the aspect as it stands after the resize, and three.js takes up a new `fov`
  // only when the projection matrix is rebuilt.
  camera.fov = sudutPandang(camera.aspect);
  camera.updateProjectionMatrix();
});

const loop = buatLoop({ step: game.step, render: game.render });
// The loop doesn't wait for `siap`, since game.render copes with boats that are still loading.
loop.start();
pasangPemulihGambar(() => true);

const pegangan = { game, loop, rend, scene, camera, hud };
export type PeganganPacu6 = typeof pegangan;
// Puts the page's parts within reach of other scripts as `window.SV`; PeganganPacu6 is their type.
Object.assign(window, { SV: pegangan });
// Sent once the loop is started and the handle is in place, though models may still be loading.
kirimKeInduk({ sv: 'game-siap', game: 'pacu6' });
