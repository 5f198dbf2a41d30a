/*
 * Builds a rainbow of seven half rings and 360 paper scraps, all hidden until `mulai` runs. That
 * resets the clock `t` and puts the scraps overhead; `update` then has to run each frame to fade
 * the rainbow in and let them fall. Both work on the same `kertas` records, whose poses go into
 * one instanced mesh.
 */
import { Color, DoubleSide, Mesh, MeshBasicMaterial, Object3D, PlaneGeometry, TorusGeometry } from 'three';
import { buatInstans3d } from '../../../runtime/tiga-d/instans';
import { pasangGrup } from '../../bersama/dunia/alat';
import { buatAcakBendungan } from '../tetapan';

const PELANGI = ['#FF4B3E', '#FF9A3C', '#FFD84A', '#5CC35A', '#3AA0FF', '#4B5AD6', '#8A4FC0'];
const KERTAS = ['#FF9A3C', '#FFD23F', '#3AA0FF', '#FF5A8A', '#5CC35A', '#FFFFFF'];

/** The won round: a rainbow and confetti. */
export function buatSorak(induk: Object3D) {
  const grup = pasangGrup(induk);
  grup.visible = false;
  const pelangi = PELANGI.map((color, k) => {
    const bahan = new MeshBasicMaterial({ color, transparent: true, opacity: 0, fog: false, toneMapped: false });
    // Each ring is 2.4 smaller than the last, twice the tube's radius of 1.2, so the bands touch
    // without a gap.
    return new Mesh(new TorusGeometry(96 - 2.4 * k, 1.2, 6, 100, Math.PI), bahan);
  });
  pasangGrup(grup, [8, -38, -215]).add(...pelangi);

  const { ac } = buatAcakBendungan(7);
  const kertas = Array.from({ length: 360 }, (_, i) => ({
    ...{ x: ac(-12, 12), y: 0, z: ac(-2, 5), sudut: ac(0, 6.3), putar: ac(2, 6), laju: ac(0.8, 1.8), awal: ac(0, 1) },
    c: new Color(KERTAS[i % KERTAS.length]).getHex(),
  }));
  const bahan = new MeshBasicMaterial({ side: DoubleSide, toneMapped: false });
  const konfeti = buatInstans3d(new PlaneGeometry(0.46, 0.28), bahan, kertas, { bayangan: false, warna: true });
  // The matrices change each frame, so culling by stale bounds could hide the whole shower.
  konfeti.frustumCulled = false;
  grup.add(konfeti);
  const pose = new Object3D();
  let t = 0;

  return {
    grup,
    mulai() {
      t = 0;
      grup.visible = true;
      for (const satu of kertas) satu.y = 19 + 6 * satu.awal;
    },
    update(dt: number, jam: number) {
      t += dt;
      for (const { material } of pelangi) material.opacity = Math.min(0.55, 0.2 * t);
      for (let i = 0; i < kertas.length; i++) {
        const satu = kertas[i];
        satu.y -= satu.laju * dt;
        // A scrap at 7.9 comes back at 19.9, so the fall never ends.
        if (satu.y < 8) satu.y += 12;
        satu.sudut += satu.putar * dt;
        pose.position.set(satu.x + 0.4 * Math.sin(jam + i), satu.y, satu.z);
        pose.rotation.set(satu.sudut, 0.7 * satu.sudut, 0.3 * satu.sudut);
        pose.updateMatrix();
        konfeti.setMatrixAt(i, pose.matrix);
      }
      konfeti.instanceMatrix.needsUpdate = true;
    },
  };
}
