// What stands in for an animal whose model did not come.
import {
  CatmullRomCurve3,
  ConeGeometry,
  CylinderGeometry,
  DoubleSide,
  Group,
  InstancedMesh,
  Matrix4,
  SphereGeometry,
  TubeGeometry,
  Vector3,
} from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { pasangGrup, pasangMesh, satukan } from '../../../bersama/dunia/alat';
import { SISI } from '../../../bersama/dunia/medan';

const PI = Math.PI;
const RUAS = 30;
/**
 * Gives a new geometry at each call, because `scale` changes the geometry itself and a shared ball
 * would be squashed again and again.
 */
const bola = (jari: number) => new SphereGeometry(jari, 14, 10);

/** The upper half of an open cylinder whose axis runs along the back. */
export const geometriPelana = (jari: number, panjang: number) =>
  new CylinderGeometry(jari, jari, panjang, 20, 1, true, -PI / 2, PI).rotateX(-PI / 2);

export function buatGajahSederhanaPacu(): Group {
  const g = new Group();
  const abu = bahanStandar('#8D939D');
  pasangMesh(g, bola(1).scale(1.25, 1.05, 1.55), abu, [0, 2.1, 0]);
  // The cover is 0.02 wider and higher than the body and sits 0.02 above it, which keeps the two
  // surfaces from flickering through each other along the back.
  pasangMesh(
    g,
    geometriPelana(1, 1.4).scale(1.27, 1.07, 1),
    bahanStandar('#FF7A1A', { roughness: 0.7, side: DoubleSide }),
    [0, 2.12, 0],
  );
  const kepala = pasangGrup(g, [0, 2.9, -1.55]);
  pasangMesh(kepala, bola(0.85), abu);
  const [telinga, mata, gading] = [
    bahanStandar('#B48C96'),
    bahanStandar('#14100C', { roughness: 0.35 }),
    bahanStandar('#FFF4DC'),
  ];
  for (const s of SISI) {
    // The legs reach 1.4 up while the belly hangs down to 1.05, so their tops are hidden in the
    // body.
    for (const b of SISI) pasangMesh(g, new CylinderGeometry(0.33, 0.38, 1.4, 10), abu, [0.7 * s, 0.7, 0.9 * b]);
    pasangMesh(kepala, bola(0.85).scale(0.25, 1, 0.9), telinga, [0.95 * s, 0.05, 0.25], [0, 0.4 * s, 0]);
    pasangMesh(kepala, bola(0.11), mata, [0.42 * s, 0.22, -0.68]);
    pasangMesh(kepala, new ConeGeometry(0.08, 0.6, 8), gading, [0.3 * s, -0.42, -0.75], [-2.1, 0, 0]);
  }
  const belalai = [
    [-0.1, -0.75],
    [-0.7, -1.35],
    [-0.2, -2],
    [0.8, -2.25],
    [1.4, -2],
  ].map(([y, z]) => new Vector3(0, y, z));
  pasangMesh(kepala, new TubeGeometry(new CatmullRomCurve3(belalai), 30, 0.2), abu);
  // `ujung` is an empty group just past the last point of the trunk. As a child of the head it
  // follows each nod, and it is added after `satukan` has dealt with the head's meshes.
  g.userData = { kepala: satukan(kepala), ujung: pasangGrup(kepala, [0, 1.45, -2]) };
  return satukan(g);
}

export function buatNagaSederhanaPacu() {
  const air = () =>
    bahanStandar('#3FD0FF', {
      roughness: 0.08,
      metalness: 0.1,
      emissive: '#0A6A8A',
      emissiveIntensity: 0.7,
      transparent: true,
      opacity: 0.9,
    });
  const badan = new InstancedMesh(bola(1), air(), RUAS);
  const sirip = new InstancedMesh(
    new ConeGeometry(0.22, 0.9, 6),
    bahanStandar('#EAFCFF', { roughness: 0.3, emissive: '#7FDCFF', emissiveIntensity: 0.4 }),
    RUAS,
  );
  // The links are placed by their matrices frame after frame, and bounds that were worked out once
  // would not follow them.
  badan.frustumCulled = sirip.frustumCulled = false;
  const g = new Group().add(badan, sirip);
  const kepala = pasangGrup(g);
  kepala.scale.setScalar(1.6);
  const kaca = air();
  pasangMesh(kepala, bola(0.55).scale(0.9, 0.8, 1.25), kaca);
  pasangMesh(kepala, new ConeGeometry(0.34, 0.95, 10), kaca, [0, -0.08, -0.8], [-PI / 2, 0, 0]);
  const emas = bahanStandar('#F2B632', { roughness: 0.3, metalness: 0.6, emissive: '#6A4200', emissiveIntensity: 0.4 });
  const mata = bahanStandar('#FFE14D', { emissive: '#FFC400', emissiveIntensity: 1.2 });
  for (const s of SISI) {
    pasangMesh(kepala, new ConeGeometry(0.09, 0.8, 6), emas, [0.25 * s, 0.55, 0.25], [0.7, 0, -0.3 * s]);
    pasangMesh(kepala, bola(0.09), mata, [0.3 * s, 0.16, -0.35]);
  }
  return { g, badan, sirip, kepala: satukan(kepala) };
}

/**
 * Scratch objects shared by all calls below, so their values last only until the next step that
 * writes to them.
 */
const m = new Matrix4();
const p = new Vector3();

/** Lays the body along where the head has been, and returns where the head is. */
export function gerakkanNagaSederhanaPacu(
  { badan, sirip, kepala }: ReturnType<typeof buatNagaSederhanaPacu>,
  jalur: (t: number, keluar: Vector3) => Vector3,
  t: number,
): Vector3 {
  // Link `u` stands where the head was 0.055 * u seconds ago, the last one 1.6 seconds back. So
  // `jalur` must also give points for times before zero when `t` is small. The links taper from
  // 1.03 at the neck to 0.21 at the tail.
  for (let u = 0; u < RUAS; u++) {
    const l = 0.85 * (1 - u / RUAS) + 0.18;
    jalur(t - 0.055 * u, p);
    // `makeScale` overwrites the whole matrix, the position included, so the position has to be
    // set after it.
    badan.setMatrixAt(u, m.makeScale(l, l, l).setPosition(p));
    sirip.setMatrixAt(u, m.makeScale(1.2 * l, 1.2 * l, 1.2 * l).setPosition(p.x, p.y + 0.95 * l, p.z));
  }
  badan.instanceMatrix.needsUpdate = sirip.instanceMatrix.needsUpdate = true;
  // Writes straight into the head's position. The same vector is returned, not a copy, and changes
  // with the next call.
  jalur(t, kepala.position);
  // `Matrix4.lookAt` turns -z towards the target, and the snout is built on that side. The target
  // is the path 0.05 seconds ahead, so the head points the way it flies.
  kepala.quaternion.setFromRotationMatrix(m.lookAt(kepala.position, jalur(t + 0.05, p), kepala.up));
  return kepala.position;
}
