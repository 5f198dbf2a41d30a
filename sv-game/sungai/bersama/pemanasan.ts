import type { Camera, Object3D, Scene } from 'three';
import type { Render3d } from '../../runtime/tiga-d/penggambar';

/**
 * Draws all waiting actors once, so that the first gift finds shaders, shadow shaders, shapes and pictures on the
 * graphics card. A real frame must follow before the browser shows the canvas.
 */
export function panaskan(rend: Render3d, scene: Scene, camera: Camera, pemain: Object3D): void {
  const semula: [Object3D, Pick<Object3D, 'visible' | 'frustumCulled'>][] = [];
  pemain.traverse((benda) => {
    semula.push([benda, { visible: benda.visible, frustumCulled: benda.frustumCulled }]);
    Object.assign(benda, { visible: true, frustumCulled: false });
  });
  rend.renderer.compile(scene, camera);
  rend.render(0);
  for (const [benda, keadaan] of semula) Object.assign(benda, keadaan);
}
