// The showcase's own gates, flags and lanes.
import { DoubleSide, type Mesh, type MeshStandardMaterial, type Object3D, type Scene } from 'three';
import { buatInstans3d, type ItemInstans } from '../../runtime/tiga-d/instans';
import { bahanStandar } from '../../runtime/tiga-d/kit';
import { daftarMesh, pasangGrup } from '../bersama/dunia/alat';
import { buatPelampung, GAPURA, type Gapura, teksturSpandukGapura, teksturUmbul } from '../bersama/dunia/lintasan';
import { SISI, tinggiTepiSungai } from '../bersama/dunia/medan';
import { LEBAR_SUNGAI_PACU } from '../pacu/tetapan';
import { PANJANG_LOMBA_PACU6 } from './balap';

/**
 * `$&` puts the matched include back, so `transformed` exists before it is moved. The cloth is
 * still from height 9.2 up and sways more the lower a vertex lies: at 5.2, h is 4 and x swings by
 * up to 0.28.
 */
const KIBAR = /* glsl */ `$&
float h = clamp(9.2 - position.y, 0.0, 6.0), fase = 1.7 * float(gl_InstanceID);
transformed.x += 0.07 * h * sin(2.3 * jam + 0.9 * h + fase);
transformed.z += 0.05 * h * cos(1.7 * jam + 0.7 * h + fase);`;

function pasangGapura(scene: Scene, model: Object3D, gapura: Gapura, z: number) {
  const salinan = model.clone();
  pasangGrup(scene, [0, 0, z]).add(salinan);
  // Texture coordinates in a glTF model count from the top, so the flip is off.
  const map = Object.assign(teksturSpandukGapura(gapura, 136, 0.44, 104), { flipY: false });
  for (const mesh of daftarMesh<MeshStandardMaterial>(salinan)) {
    mesh.castShadow = true;
    if (mesh.material.name !== 'spanduk') continue;
    // The clone shares its materials with the model, so the banner gets a new one; changing the
    // shared one would alter the other gate too.
    mesh.material = bahanStandar('#fff', { map, emissiveMap: map, emissive: '#999', roughness: 0.6 });
    // A copy turned half round lets the banner read the right way from behind as well.
    mesh.parent!.add(mesh.clone().rotateY(Math.PI));
  }
}

function pasangUmbul(scene: Scene, model: Object3D, jam: { value: number }) {
  const tempat: ItemInstans[] = [];
  for (const sisi of SISI) {
    for (let z = 30; z > -980; z -= 11 + 5 * Math.random()) {
      const x = sisi * (LEBAR_SUNGAI_PACU + 2.3 + 1.2 * Math.random());
      tempat.push({ x, y: tinggiTepiSungai(x, z), z, ry: 0.8 * Math.random() - 0.4 + (sisi > 0 ? Math.PI : 0) });
    }
  }
  // `bentuk` bakes the world matrices into the copied geometry, so they must be current.
  model.updateMatrixWorld(true);
  const [tiang, kain] = ['tiang', 'kain'].map((nama) => daftarMesh(model.getObjectByName(nama)!)[0]);
  const bentuk = ({ geometry, matrixWorld }: Mesh) => geometry.clone().applyMatrix4(matrixWorld);
  const map = teksturUmbul();
  const bahan = bahanStandar('#fff', { map, emissiveMap: map, emissive: '#777', roughness: 0.8, side: DoubleSide });
  bahan.onBeforeCompile = (shader) => {
    // The shader holds this very object, so a later write to `jam.value` moves the flags without a
    // recompile.
    shader.uniforms.jam = jam;
    shader.vertexShader = `uniform float jam;\n${shader.vertexShader}`.replace('#include <begin_vertex>', KIBAR);
  };
  scene.add(
    buatInstans3d(bentuk(tiang), tiang.material, tempat),
    buatInstans3d(bentuk(kain), bahan, tempat, { bayangan: false }),
  );
}

/** Returns the flags' clock. */
export function pasangLintasanPacu6(scene: Scene, gapura?: Object3D, umbul?: Object3D): { value: number } {
  const jam = { value: 0 };
  if (gapura) {
    pasangGapura(scene, gapura, GAPURA.start, 0);
    pasangGapura(scene, gapura, GAPURA.finis, -PANJANG_LOMBA_PACU6);
  }
  if (umbul) pasangUmbul(scene, umbul, jam);
  // 160 floats, 6 apart, from z 20 down to -934, white and orange by turns.
  const garis = (x: number) =>
    Array.from({ length: 160 }, (_, i) => ({ x, y: 0.06, z: 20 - 6 * i, c: i % 2 ? 0xff7a1a : 0xffffff }));
  scene.add(buatPelampung([-10, -5, 0, 5, 10].flatMap(garis)));
  return jam;
}
