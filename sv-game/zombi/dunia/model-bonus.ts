/*
 * Builds the model of a bonus: a flat ring on the road with the item above it. Each kind is
 * described as coloured pieces that are merged into one geometry and cached, so later bonuses of a
 * kind share it. The item is returned apart from its group, because the caller turns and lifts it
 * while the ring stays put.
 */
import {
  BoxGeometry,
  type BufferGeometry,
  CatmullRomCurve3,
  CylinderGeometry,
  Group,
  RingGeometry,
  SphereGeometry,
  TorusGeometry,
  TubeGeometry,
  Vector3,
} from 'three';
import type { BonusLintasan, JenisBonus } from '../inti/lintasan';
import { bahanDasar, cacheGeometri, DUA_SISI, deret, gabungKeping, kepingWarna, pasangMesh } from '../kit';
import { bahanLintasan } from './model-rintangan';

const { PI } = Math;
const BIRU = '#7ec8f2';

const KEPING: Readonly<Record<JenisBonus, () => BufferGeometry[]>> = {
  kipas: () => [
    kepingWarna(new BoxGeometry(0.52, 0.52, 0.02), '#d9b878'),
    // The weave: every other square of five by five stands out.
    ...deret(13, (i) => {
      // Counting in twos through 25 squares gives a chequerboard: i = 2 is column 4 of row 0, i =
      // 3 is column 1 of row 1, and i = 12 ends at column 4 of row 4.
      const [kolom, baris] = [(2 * i) % 5, Math.floor((2 * i) / 5)];
      return kepingWarna(new BoxGeometry(0.1, 0.1, 0.028), '#c39d58', 0.1 * (kolom - 2), 0.1 * (baris - 2));
    }),
    ...DUA_SISI.flatMap((sisi) => [
      kepingWarna(new BoxGeometry(0.6, 0.05, 0.05), BIRU, 0, 0.275 * sisi),
      kepingWarna(new BoxGeometry(0.05, 0.5, 0.05), BIRU, 0.275 * sisi),
    ]),
    kepingWarna(new CylinderGeometry(0.03, 0.03, 0.34, 8), BIRU, 0, -0.46),
  ],
  pegas: () => [kepingWarna(new BoxGeometry(0.9, 0.07, 0.6), BIRU, 0, 0.36)],
  bantal: () => [
    kepingWarna(new SphereGeometry(0.3, 18, 12), '#f3e6c8', 0, 0, 0, 0, 0, 0, 1.3, 0.55, 0.95),
    kepingWarna(new TorusGeometry(0.3, 0.018, 6, 24), BIRU, 0, 0, 0, PI / 2, 0, 0, 1.3, 0.95, 1),
    ...DUA_SISI.map((sisi) => kepingWarna(new TorusGeometry(0.05, 0.014, 6, 12), BIRU, 0.44 * sisi)),
  ],
};

function ulir() {
  // Each point turns 45 degrees, so 32 steps make four windings, rising from 0.03 to 0.33, where
  // the plate's underside begins.
  const titik = deret(33, (i) =>
    new Vector3(0.14, 0.03 + (0.3 * i) / 32, 0).applyAxisAngle(Group.DEFAULT_UP, (i * PI) / 4),
  );
  return kepingWarna(new TubeGeometry(new CatmullRomCurve3(titik), 64, 0.022, 6), '#b8c0c8');
}

/** A bonus at its place: `benda`, the item, over a ring of light. */
export function buatModelBonus({ jenis, x, z }: BonusLintasan) {
  const model = new Group();
  model.position.set(x, 0, -z);
  const cincin = cacheGeometri('bonus:cincin', () => new RingGeometry(0.42, 0.55, 32).rotateX(-PI / 2));
  pasangMesh(model, cincin, bahanDasar('#bfe6ff', { transparent: true, opacity: 0.85, depthWrite: false }), 0, 0.03);
  const bentuk = cacheGeometri(`bonus:${jenis}`, () => gabungKeping(KEPING[jenis]()));
  const benda = pasangMesh(model, bentuk, bahanLintasan());
  benda.castShadow = true;
  // The coil is a mesh of its own since it needs a more metallic material than the plate.
  if (jenis === 'pegas')
    pasangMesh(benda, cacheGeometri('bonus:ulir', ulir), bahanLintasan(0.4, 0.7)).castShadow = true;
  return { model, benda };
}
