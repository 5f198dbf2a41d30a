/*
 * Builds one animated person from a shared set of models and clips. The model is cloned, scaled to
 * the wanted height and coloured by the role stored on each mesh; a head band or a held object is
 * then hung on its bones. The result plays clips by name with cross-fades, and moves only when its
 * update is called with the time passed.
 */
import {
  type AnimationAction,
  AnimationMixer,
  Color,
  Group,
  type MeshStandardMaterial,
  type Object3D,
  Quaternion,
  SphereGeometry,
  TorusGeometry,
  Vector3,
} from 'three';
import { clone } from 'three/addons/utils/SkeletonUtils.js';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import { pasangMesh } from '../../bersama/dunia/alat';
import { daftarKulit, type JenisKarakter, type SetKarakter } from './set';

export const NAMA_IKAT = 'ikatKepala';

/** The body's material with a shirt and trousers painted on. */
function bahanSeragam(asal: MeshStandardMaterial, baju: string, celana: string) {
  const bahan = asal.clone();
  // The patched source is the same for all colours, so one compiled program serves every uniform;
  // the colours differ per material through the uniforms.
  bahan.customProgramCacheKey = () => 'seragam';
  bahan.onBeforeCompile = (shader) => {
    Object.assign(shader.uniforms, { baju: { value: new Color(baju) }, celana: { value: new Color(celana) } });
    // The vertex attribute pakaian selects the cloth: up to 0.5 is bare body, up to 1.5 shirt,
    // above that trousers. Cloth takes its normal from normalHalus.
    shader.vertexShader =
      `attribute float pakaian;\nattribute vec3 normalHalus;\nvarying float vPakaian;\n${shader.vertexShader}`.replace(
        '#include <beginnormal_vertex>',
        '$&\nvPakaian = pakaian;\nif (pakaian > 0.5) objectNormal = normalHalus;',
      );
    // Cloth keeps a trace of the body's texture as shading, from 0.92 of its colour over black to
    // 1.064 over white. The body's normal map is skipped there.
    shader.fragmentShader = `uniform vec3 baju, celana;\nvarying float vPakaian;\n${shader.fragmentShader}`
      .replace(
        '#include <color_fragment>',
        '$&\nif (vPakaian > 0.5) diffuseColor.rgb = (vPakaian > 1.5 ? celana : baju) * (0.92 + dot(diffuseColor.rgb, vec3(0.048)));',
      )
      .replace('#include <roughnessmap_fragment>', '$&\nif (vPakaian > 0.5) roughnessFactor = 0.85;')
      .replace('#include <normal_fragment_maps>', 'if (vPakaian <= 0.5) {\n$&\n}');
  };
  return bahan;
}

function buatIkatKepala(warna: string) {
  const ikat = Object.assign(new Group(), { name: NAMA_IKAT });
  const kain = bahanStandar(warna, { roughness: 0.7 });
  pasangMesh(ikat, new TorusGeometry(0.094, 0.018, 6, 22).rotateX(Math.PI / 2).scale(0.92, 1, 1.12), kain);
  pasangMesh(ikat, new SphereGeometry(0.032, 8, 6), kain, [0, 0, -0.115]);
  return ikat;
}

interface OpsiKarakter {
  jenis?: JenisKarakter;
  baju?: string;
  celana?: string;
  /** Empty for no head band. */
  ikat?: string;
  samping?: string;
  tinggi?: number;
  /** Goes into the right hand. */
  pegang?: Object3D;
}

export function buatKarakter(
  set: SetKarakter,
  {
    jenis = 'pria',
    baju = '#ff7a1a',
    celana = '#1d1d22',
    ikat = '#d7261e',
    samping = '#8a1c22',
    tinggi = 1.75,
    pegang,
  }: OpsiKarakter = {},
) {
  // A kind that the set lacks falls back to 'pria'; without that one too it throws.
  const model = set.jenis[jenis] ?? set.jenis.pria;
  if (!model) throw new Error(`no model for the character ${jenis}`);
  // The addon's clone binds skinned meshes to the copied bones; a plain clone would leave them
  // following the original skeleton.
  const obj = clone(model.adegan);
  obj.scale.setScalar(tinggi / model.tinggi);
  const kulit = daftarKulit(obj);
  // With an empty ikat, a head cloth that is part of the model takes the shirt's colour.
  const warnaKain: Record<string, string> = { samping, tanjak: ikat || baju };
  for (const mesh of kulit) {
    const { peran } = mesh.userData;
    if (peran === 'badan') mesh.material = bahanSeragam(mesh.material, baju, celana);
    if (!warnaKain[peran]) continue;
    mesh.material = mesh.material.clone();
    mesh.material.color.set(warnaKain[peran]);
  }

  // Despite the assertion, a name that is not found gives undefined at run time.
  const tulang = (nama: string) => obj.getObjectByName(nama)!;

  /** Hangs an object on a bone; offset and rotation are the world's, and the object keeps its size. */
  function tempel(nama: string, benda: Object3D, geser = new Vector3(), putar = new Quaternion()) {
    const induk = tulang(nama);
    // The world point is written into benda.position and then converted there, in place. The
    // inverse rotation and scale that follow cancel the bone's own: under a bone of scale 0.01 the
    // object gets scale 100.
    induk.worldToLocal(induk.getWorldPosition(benda.position).add(geser));
    induk.getWorldQuaternion(benda.quaternion).invert().multiply(putar);
    benda.scale.setScalar(1).divide(induk.getWorldScale(new Vector3()));
    induk.add(benda);
  }

  // Models that bring their own head cloth get no band. The offset grows with the height: 0.1715
  // above the Head bone at 1.75.
  if (ikat && !kulit.some(({ userData }) => userData.peran === 'tanjak'))
    tempel('Head', buatIkatKepala(ikat), new Vector3(0, 0.098 * tinggi, -0.004 * tinggi));
  if (pegang) tempel('hand_r', pegang);

  const mixer = new AnimationMixer(obj);
  let kini: AnimationAction | undefined;

  function main(nama: string, { fade = 0.25, kecepatan = 1, mulai = 0 } = {}): AnimationAction | undefined {
    const klip = set.klip.find(({ name }) => name === nama);
    // An unknown clip leaves the current one playing.
    if (!klip) return;
    const aksi = mixer.clipAction(klip).reset().setEffectiveTimeScale(kecepatan).play();
    // Must follow reset, which sets the time to 0. The remainder wraps long offsets: 1.55 in a
    // clip of 1.2 seconds starts at 0.35.
    aksi.time = mulai % klip.duration;
    // Asking for the clip that already plays only restarts it, since an action cannot fade from
    // itself.
    if (kini && kini !== aksi && fade > 0) aksi.crossFadeFrom(kini, fade, false);
    else if (kini !== aksi) kini?.stop();
    kini = aksi;
    return aksi;
  }

  return { obj, mixer, tulang, tempel, main, update: (dt: number) => void mixer.update(dt) };
}

export type Karakter = ReturnType<typeof buatKarakter>;
