/*
 * Builds the cooking pot from simple shapes and returns it with a function that animates it. The
 * body hangs in an inner group, with lid and arms on pivots of their own, so the outer object
 * stays free for the caller to place and scale. Time is summed from the steps passed in, so the
 * pot stands still while nobody updates it.
 */
import { BoxGeometry, CapsuleGeometry, CylinderGeometry, Group, SphereGeometry, TorusGeometry } from 'three';
import { hidup, padatkan } from '../../runtime/tiga-d/padat';
import { bahanZombi, DUA_SISI, pasangMesh, pasangPoros } from '../kit';

export interface MaskotKuali {
  readonly obj: Group;
  update(dt: number): void;
}

const { PI } = Math;
const bola = (jari: number) => new SphereGeometry(jari, 14, 10);

/** The cooking pot that welcomes the zombie; it faces +z, waves, hops and rattles its lid. */
export function buatMaskotKuali(): MaskotKuali {
  const obj = new Group();
  const badan = hidup(pasangPoros(obj));
  const krem = bahanZombi('#f6e7c8', { roughness: 0.35, metalness: 0.2 });
  const jingga = bahanZombi('#ff7a3a', { roughness: 0.4, metalness: 0.15 });
  pasangMesh(badan, new CylinderGeometry(0.42, 0.36, 0.62, 28), jingga, 0, 0.55);
  pasangMesh(badan, new CylinderGeometry(0.425, 0.425, 0.12, 28), bahanZombi('#ff5f7a'), 0, 0.36);
  pasangMesh(badan, new TorusGeometry(0.1, 0.02, 6, 14, PI).rotateZ(PI), bahanZombi('#5a1a1a'), 0, 0.54, 0.39);

  const tutup = hidup(pasangPoros(badan, 0, 0.92));
  tutup.rotation.z = 0.18;
  pasangMesh(tutup, new CylinderGeometry(0.46, 0.46, 0.06, 28), krem);
  pasangMesh(tutup, bola(0.075), krem, 0, 0.08);

  // The arms come in the order of DUA_SISI: the first carries the spatula, the second is the one
  // that waves.
  const [kiri, kanan] = DUA_SISI.map((sisi) => {
    pasangMesh(badan, new TorusGeometry(0.08, 0.025, 6, 14), krem, 0.45 * sisi, 0.72);
    pasangMesh(badan, bola(0.07), bahanZombi('#ffffff'), 0.14 * sisi, 0.66, 0.36);
    pasangMesh(badan, bola(0.04), bahanZombi('#1a1a1a'), 0.14 * sisi, 0.66, 0.41);
    pasangMesh(badan, new CapsuleGeometry(0.07, 0.13, 4, 10), krem, 0.16 * sisi, 0.135);
    const lengan = hidup(pasangPoros(badan, 0.39 * sisi, 0.6, 0.1));
    lengan.rotation.z = 0.6 * sisi;
    pasangMesh(lengan, new CapsuleGeometry(0.045, 0.26, 4, 10).rotateZ(PI / 2), krem, 0.15 * sisi);
    return lengan;
  });
  const sudip = bahanZombi('#d9c39a', { metalness: 0.4 });
  // Handle and blade share this pivot, so one tilt turns both.
  const gagang = pasangPoros(kiri, -0.3, 0, 0.04);
  gagang.rotation.z = 0.7;
  pasangMesh(gagang, new CylinderGeometry(0.016, 0.016, 0.3, 6), sudip, 0, 0.1);
  pasangMesh(gagang, new BoxGeometry(0.16, 0.2, 0.02), sudip, 0, 0.33);
  padatkan(obj);

  let t = 0;
  return {
    obj,
    update(dt) {
      t += dt;
      // Swings between 0.05 and 0.95 radians.
      kanan.rotation.z = 0.5 + 0.45 * Math.sin(7 * t);
      // The absolute sine lifts the lid by up to 0.04 and never pushes it below its seat at 0.92.
      tutup.position.y = 0.92 + Math.abs(Math.sin(5 * t)) * 0.04;
      // Dividing by the scale keeps the hop at 0.05 outside the pot: at scale 2 the body moves
      // 0.025 inside. The scale must not be zero.
      badan.position.y = (Math.abs(Math.sin(3.5 * t)) * 0.05) / obj.scale.y;
    },
  };
}
