// The cast whole, for the pictures that show it: splash pictures, icons, badges, props. All is at 200 units a metre.

// `mangkokBakso(kuas)`: 100 wide round its rim. `baksoRaksasa()`: radius 100.
export { butirBakso, mangkokBakso } from './bakso';
// `kepalaKucing(kuas, desain, raut)`: radius 50. `mahkota(kuas)`: 60 wide.
export { DESAIN_KUCING, kepalaKucing, mahkota, RAJA_OYEN } from './desain-kucing';
// From x -525 to 80, and 500 high.
export { gerobakUtuh } from './gerobak';
// `mangBerdiri(pose)`: 385 high.
export { mangBerdiri } from './mangbakso-pose';
export { kepalaPembeli, pembeliUtuh } from './pembeli';
// `kucing(desain, POSE_KUCING.manja, pxm)`: within that pose's `kotak`.
export { kucing, POSE_KUCING } from './pose-kucing';
export { baksoRaksasa } from './raksasa';
export { RAUT } from './raut';
