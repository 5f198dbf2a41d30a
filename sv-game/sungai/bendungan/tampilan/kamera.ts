import { MathUtils, type PerspectiveCamera, Vector3 } from 'three';
import { sudutPandang } from '../../bersama/sudut-pandang';
import { mukaBendungan } from '../tetapan';

const TEGAK = { letak: new Vector3(0, 17, 38), lihat: new Vector3(0, 7.5, -6) };
const DATAR = { letak: new Vector3(0, 13, 36), lihat: new Vector3(0, 7.2, -4) };
/** The outer rim of the outermost leak. */
const TERLUAR = new Vector3(12.7, 6.6, mukaBendungan(6.6));

/** The one shot of the dam. It draws back until the streamer sees every leak that the crane must reach. */
export function buatKameraBendungan(camera: PerspectiveCamera) {
  const letak = new Vector3();
  const arah = new Vector3();
  let sudut = TEGAK;

  return {
    /**
     * `tertutup` is the part of the screen's width that the HUD covers at each edge. Gives how much further from the
     * wall than its place the camera stands.
     */
    ukur(tertutup: number) {
      sudut = camera.aspect < 1 ? TEGAK : DATAR;
      camera.fov = sudutPandang(camera.aspect, 56, 40);
      camera.updateProjectionMatrix();
      arah.subVectors(sudut.lihat, sudut.letak).normalize();
      const bukaan = Math.tan(MathUtils.degToRad(camera.fov / 2)) * camera.aspect * (1 - 2 * tertutup);
      const jarak = letak.subVectors(TERLUAR, sudut.letak).dot(arah);
      const mundur = Math.max(0, TERLUAR.x / bukaan - jarak);
      letak.copy(sudut.letak).addScaledVector(arah, -mundur);
      return (jarak + mundur) / jarak;
    },
    arahkan(jam: number, guncang: number) {
      const a = 0.35 * guncang;
      camera.position.set(Math.sin(37 * jam) * a, Math.sin(41 * jam + 1) * a * 0.7, 0).add(letak);
      camera.lookAt(sudut.lihat);
      camera.updateMatrixWorld();
    },
  };
}
