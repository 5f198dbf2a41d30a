// The elephant, the dragon and the crocodile from their model files.
import {
  AnimationClip,
  AnimationMixer,
  Box3,
  DoubleSide,
  Group,
  LoopOnce,
  type Material,
  type MeshStandardMaterial,
  type Object3D,
  SkinnedMesh,
  Vector3,
} from 'three';
import type { GLTF } from 'three/addons/loaders/GLTFLoader.js';
import { clone } from 'three/addons/utils/SkeletonUtils.js';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { muatModel } from '../../../aset/pemuat';
import { daftarMesh, pasangGrup, pasangMesh, satukan, sekali } from '../../../bersama/dunia/alat';
import { geometriPelana } from './satwa-sederhana';

/**
 * Both names are looked up without a fallback. If the model lacks one, `siapkanGajah` throws, and
 * `muat` turns that into an absent elephant.
 */
const UJUNG_BELALAI = 'proboscis09_end_049';
const UJUNG_EKOR = 'tail1_Joint4_end_052';
const TINGGI_GAJAH = 3.4;

interface ModelSatwa {
  wadah: Group;
  klip: AnimationClip[];
}

/** Turns a material's colour about the grey axis, and brightens it. */
function putarRonaBahan(bahan: Material, sudut: number) {
  // Three decimals force a decimal point, so a whole angle such as 4 reaches the shader as the
  // float `4.000` and not as an integer.
  const a = sudut.toFixed(3);
  // By default three.js keys programs by the text of `onBeforeCompile`, which is the same for
  // every angle, so without this key two angles would share one program.
  bahan.customProgramCacheKey = () => `putar${a}`;
  // `$&` keeps the original include, so the turn acts on the colour after the texture is applied.
  // It is a rotation about (1,1,1)/√3: a grey lies on that axis, keeps its hue and is only
  // multiplied by 1.45.
  bahan.onBeforeCompile = (shader) => {
    shader.fragmentShader = shader.fragmentShader.replace(
      '#include <map_fragment>',
      /* glsl */ `$&
      vec3 abu = vec3(0.57735), rona = diffuseColor.rgb;
      diffuseColor.rgb = 1.45 * (rona * cos(${a}) + cross(abu, rona) * sin(${a}) + abu * dot(abu, rona) * (1.0 - cos(${a})));`,
    );
  };
}

/**
 * Puts the model in two nested groups with separate jobs. Callers turn and shift `pemutar`, then
 * scale `wadah`; as the shift lies inside the scale, feet set at height 0 stay there at any size.
 */
function bungkus(model: Object3D, roughness: number) {
  for (const mesh of daftarMesh<MeshStandardMaterial>(model)) {
    // Bones can carry a skinned mesh outside the bounds used for culling, so culling is off to
    // keep it from vanishing at the screen edge.
    Object.assign(mesh, { castShadow: true, frustumCulled: false });
    mesh.material.setValues({ metalness: 0, roughness });
  }
  const wadah = new Group();
  const pemutar = pasangGrup(wadah).add(model);
  wadah.updateMatrixWorld(true);
  return {
    wadah,
    pemutar,
    // The precise flag measures the vertices as the bones pose them. The matrices are refreshed
    // first, or the box would show the previous pose.
    ukur() {
      wadah.updateMatrixWorld(true);
      return new Box3().setFromObject(wadah, true);
    },
    // Centres the box on x and z and rests its lowest point on y = 0: a box from y = -2 to 5 moves
    // up by 2. The position is overwritten, not added to, so the box must be measured after the
    // turn and before any shift.
    dirikan({ min, max }: Box3) {
      pemutar.position.set(-(min.x + max.x) / 2, -min.y, -(min.z + max.z) / 2);
    },
  };
}

function siapkanGajah({ scene, animations }: GLTF): ModelSatwa {
  const { wadah, pemutar, ukur, dirikan } = bungkus(scene, 0.85);
  const letak = (nama: string) => scene.getObjectByName(nama)!.getWorldPosition(new Vector3());
  const d = letak(UJUNG_BELALAI).sub(letak(UJUNG_EKOR));
  // The line from tail to trunk gives the heading, and the turn brings it to -z. A trunk that
  // points to +x has heading π/2 and is turned by π/2.
  pemutar.rotation.y = Math.PI - Math.atan2(d.x, d.z);
  const kotak = ukur();
  dirikan(kotak);
  // The height was measured at scale 1, so a model 1.7 high is scaled by 2.
  wadah.scale.setScalar(TINGGI_GAJAH / (kotak.max.y - kotak.min.y));
  return { wadah, klip: animations };
}

/**
 * World position of a mesh's first vertex in the current pose, written to `keluar`. The world
 * matrices must be up to date.
 */
const titikPertama = (mesh: SkinnedMesh, keluar: Vector3) =>
  mesh.getVertexPosition(0, keluar).applyMatrix4(mesh.matrixWorld);

function siapkanNaga({ scene, animations }: GLTF): ModelSatwa & { mataNama: string } {
  const { wadah, pemutar, ukur, dirikan } = bungkus(scene, 0.55);
  const banyak = (mesh: SkinnedMesh) => mesh.geometry.attributes.position.count;
  // Sorted by vertex count, so `kulit[0]` is the smallest skinned mesh. Its first vertex marks the
  // head end, here for the heading and later in `kepala`.
  const kulit = (daftarMesh(scene) as Object3D[])
    .filter((mesh): mesh is SkinnedMesh => mesh instanceof SkinnedMesh)
    .sort((a, b) => banyak(a) - banyak(b));
  for (const mesh of kulit) if (banyak(mesh) > 5000) putarRonaBahan(mesh.material as Material, 3.95);
  const mixer = new AnimationMixer(scene);
  const [meliuk, bangkit] = ['meliuk', 'bangkit'].map((nama) => AnimationClip.findByName(animations, nama)!);
  // Leaves the model in the measured pose, which the code after a call relies on.
  function ukurPose(klip: AnimationClip, waktu: number) {
    mixer.stopAllAction().clipAction(klip).play();
    mixer.setTime(waktu);
    return ukur();
  }

  // The marker is read while the model still holds this pose. The turn brings the line from the
  // body's centre to the marker onto +z, opposite to the elephant.
  const pusat = ukurPose(meliuk, 0).getCenter(new Vector3());
  const d = titikPertama(kulit[0], new Vector3()).sub(pusat);
  pemutar.rotation.y = -Math.atan2(d.x, d.z);
  // Measured again because the turn changed the box; still the first pose of `meliuk`, since the
  // scale should not depend on how far the rise stretches.
  const ukuran = ukur().getSize(new Vector3());
  const semua = new Box3();
  // Nine samples over the rise are joined, so that its lowest point sets the ground. The factor
  // 0.999 stops the last one short of the end, where a looping clip would wrap to its start.
  for (let i = 0; i <= 8; i++) semua.union(ukurPose(bangkit, (0.999 * i * bangkit.duration) / 8));
  dirikan(semua);
  // Stopping the actions gives the bones back their original pose, so clones do not start in the
  // last sampled one.
  mixer.stopAllAction().uncacheRoot(scene);
  wadah.scale.setScalar(15 / Math.max(ukuran.x, ukuran.z));
  return { wadah, klip: animations, mataNama: kulit[0].name };
}

function siapkanBuaya({ scene }: GLTF) {
  const kotak = new Box3().setFromObject(scene);
  const [ukuran, pusat] = [kotak.getSize(new Vector3()), kotak.getCenter(new Vector3())];
  // The longer horizontal side becomes 4.2, and the floor of 0.001 prevents a division by zero for
  // an empty or flat model.
  const skala = 4.2 / Math.max(0.001, ukuran.x, ukuran.z);
  scene.scale.multiplyScalar(skala);
  // Position applies after scale, so the measured offsets are scaled too: with a scale of 2, a
  // centre at x = 0.5 needs a shift of -1. The lowest point ends at -0.12.
  scene.position.set(-pusat.x * skala, -kotak.min.y * skala - 0.12, -pusat.z * skala);
  for (const mesh of daftarMesh<MeshStandardMaterial>(scene)) {
    mesh.castShadow = true;
    mesh.material.metalness = 0;
  }
  return { wadah: new Group().add(scene), panjangX: ukuran.x >= ukuran.z };
}

/**
 * The catch follows `siapkan`, so a model that loads but cannot be prepared also gives undefined,
 * and one failure does not reject the pair loaded together.
 */
const muat = <T>(nama: string, siapkan: (berkas: GLTF) => T) =>
  muatModel(`./pacu/model/${nama}.glb`)
    .then(siapkan)
    .catch(() => undefined);

/** An animal whose file failed is absent. */
export const muatModelSatwaPacu = sekali(async () => {
  const [gajah, naga] = await Promise.all([muat('gajah', siapkanGajah), muat('naga', siapkanNaga)]);
  return { gajah, naga };
});

export const muatModelBuayaPacu = () => muat('buaya', siapkanBuaya);

/** An animal that plays one clip, and from the age `ganti` fades into another that loops. */
function buatPelakon(
  { wadah, klip }: ModelSatwa,
  pembuka: string,
  lanjutan: string,
  ganti: (lamaPembuka: number) => number,
  pudar: number,
) {
  // A plain clone would leave skinned meshes bound to the template's skeleton; this one gives each
  // actor its own bones.
  const obj = new Group().add(clone(wadah));
  const mixer = new AnimationMixer(obj);
  const aksi = (nama: string) => mixer.clipAction(AnimationClip.findByName(klip, nama)!);
  const [awal, lanjut] = [aksi(pembuka).setLoop(LoopOnce, 1), aksi(lanjutan)];
  // Holds the last pose if the opening ends before the fade does; otherwise it would drop out and
  // the body would jump.
  awal.clampWhenFinished = true;
  let berganti = false;

  function ulang() {
    mixer.stopAllAction();
    awal.reset().play();
    berganti = false;
  }
  ulang();

  return {
    obj,
    ulang,
    update(dt: number, umur: number) {
      // Runs once per playing, until `ulang` clears the flag. For the dragon, an opening of 3 s
      // switches once the age passes 2.6 s.
      if (!berganti && umur > ganti(awal.getClip().duration)) {
        berganti = true;
        awal.crossFadeTo(lanjut.reset().play(), pudar, false);
      }
      mixer.update(dt);
    },
    /** For stills. */
    pose(nama: string, waktu: number) {
      // Clears running fades as well, so the named clip shows at full weight. `ulang` brings back
      // normal play.
      mixer.stopAllAction();
      aksi(nama).play();
      mixer.setTime(waktu);
    },
  };
}

export function buatGajahPacu(model: ModelSatwa, warnaKain = 0xff7a1a) {
  const gajah = buatPelakon(model, 'angkat', 'semprot', () => 0.8, 0.3);
  // The saddle hangs on the outer group and not on a bone, so the clips do not move it. Its height
  // is 0.73 × 3.4, about 2.48.
  const pelana = pasangGrup(gajah.obj, [0, 0.73 * TINGGI_GAJAH, 0.25]);
  pasangMesh(pelana, geometriPelana(0.95, 1.5), bahanStandar(warnaKain, { side: DoubleSide }));
  const emas = bahanStandar('#FFD23F', { roughness: 0.4, metalness: 0.4, side: DoubleSide });
  for (const z of [-0.7, 0.7]) pasangMesh(pelana, geometriPelana(0.98, 0.14), emas, [0, 0, z]);
  satukan(pelana).scale.x = 1.05;
  const ujung = gajah.obj.getObjectByName(UJUNG_BELALAI)!;
  return { ...gajah, ujung: (keluar: Vector3) => ujung.getWorldPosition(keluar) };
}

export function buatNagaPacu(model: ModelSatwa & { mataNama: string }) {
  // The fade starts 0.4 s before the rise ends and lasts 0.4 s, so both finish together.
  const naga = buatPelakon(model, 'bangkit', 'meliuk', (lama) => lama - 0.4, 0.4);
  const mata = naga.obj.getObjectByName(model.mataNama);
  function kepala(keluar: Vector3) {
    // The marker's place depends on bones that the mixer has just moved, so the whole tree is
    // refreshed before it is read.
    naga.obj.updateMatrixWorld(true);
    return mata instanceof SkinnedMesh ? titikPertama(mata, keluar) : naga.obj.getWorldPosition(keluar);
  }
  return { ...naga, kepala };
}
