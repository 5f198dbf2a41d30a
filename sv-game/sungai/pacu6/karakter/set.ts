// The rigged people and their clips, loaded once.
import {
  type AnimationClip,
  Box3,
  type BufferGeometry,
  Float32BufferAttribute,
  type MeshStandardMaterial,
  type Object3D,
  SkinnedMesh,
  Vector3,
} from 'three';
import { muatModel } from '../../aset/pemuat';
import { sekali } from '../../bersama/dunia/alat';

const BERKAS = {
  pria: 'pria',
  wanita: 'wanita',
  penari: 'penari',
  pendayung: 'pendayung',
  penontonPria: 'penonton-pria',
  penontonWanita: 'penonton-wanita',
};
export type JenisKarakter = keyof typeof BERKAS;
export type MeshKulit = SkinnedMesh<BufferGeometry, MeshStandardMaterial>;

export interface SetKarakter {
  klip: AnimationClip[];
  jenis: Partial<Record<JenisKarakter, { adegan: Object3D; tinggi: number }>>;
}

const PAKAIAN = ['tanjak', 'samping', 'emas'];
/**
 * `lowerarm_l` counts as shirt, while a name that matches neither this pattern nor the next counts
 * as skin.
 */
const TULANG_BAJU = /^(spine_0[123]|(clavicle|upperarm|lowerarm)_[lr])$/;
const TULANG_CELANA = /^(pelvis|(thigh|calf)_[lr])$/;

export function daftarKulit(akar: Object3D): MeshKulit[] {
  const daftar: MeshKulit[] = [];
  akar.traverse((anak) => anak instanceof SkinnedMesh && daftar.push(anak));
  return daftar;
}

/** 0 skin, 1 shirt, 2 trousers, by the bone that moves a vertex most. */
function tandaiPakaian({ geometry, skeleton }: MeshKulit) {
  const { skinIndex, skinWeight } = geometry.attributes;
  const kode = Array.from({ length: skinIndex.count }, (_, i) => {
    // With weights 0.2, 0.5, 0.3 and 0 the second slot's bone decides; on a tie the earlier slot
    // wins.
    const bobot = [0, 1, 2, 3].map((k) => skinWeight.getComponent(i, k));
    const { name } = skeleton.bones[skinIndex.getComponent(i, bobot.indexOf(Math.max(...bobot)))];
    return TULANG_BAJU.test(name) ? 1 : TULANG_CELANA.test(name) ? 2 : 0;
  });
  geometry.setAttribute('pakaian', new Float32BufferAttribute(kode, 1));
}

export const indeksDari = ({ index, attributes }: BufferGeometry): number[] =>
  index ? [...index.array] : Array.from({ length: attributes.position.count }, (_, i) => i);

/** Normals without the body's folds, for the cloth over it. */
function haluskanNormal(geometri: BufferGeometry) {
  // Vertices at the same spot are pooled under one number, each pool averages its normal with its
  // neighbours' over several rounds, and the result is written back to the original vertices.
  const { position, normal } = geometri.attributes;
  const nomor = new Map<string, number>();
  const v = new Vector3();
  let arah: Vector3[] = [];
  const titik = Array.from({ length: position.count }, (_, i) => {
    // Rounding to a ten-thousandth of a unit pools the copies that a mesh keeps along its seams;
    // otherwise the smoothing would stop there.
    const kunci = v.fromBufferAttribute(position, i).multiplyScalar(1e4).round().toArray().join();
    if (!nomor.has(kunci)) nomor.set(kunci, arah.push(new Vector3()) - 1);
    const n = nomor.get(kunci)!;
    arah[n].add(v.fromBufferAttribute(normal, i));
    return n;
  });
  const lingkungan = arah.map((_, n) => new Set([n]));
  const indeks = indeksDari(geometri);
  // Links each corner's pool with those of its triangle: corner 7 belongs with corners 6, 7 and 8.
  // The sets count a neighbour once, however many triangles share it.
  for (const [i, sudut] of indeks.entries())
    for (let k = 0; k < 3; k++) lingkungan[titik[sudut]].add(titik[indeks[i - (i % 3) + k]]);
  for (let putaran = 0; putaran < 14; putaran++) {
    // A round reads the finished normals of the one before, so the order of the pools has no
    // effect and a normal spreads by one edge a round.
    const lama = arah;
    arah = lingkungan.map((dekat) => [...dekat].reduce((jumlah, n) => jumlah.add(lama[n]), new Vector3()).normalize());
  }
  geometri.setAttribute(
    'normalHalus',
    new Float32BufferAttribute(
      titik.flatMap((n) => arah[n].toArray()),
      3,
    ),
  );
}

/** Tells each skinned mesh its role in `userData.peran`: "badan", or a piece of clothing. */
function siapkan(adegan: Object3D) {
  const kulit = daftarKulit(adegan);
  for (const mesh of kulit) {
    // three.js doesn't refit a skinned mesh's bounds as its bones move, so culling could drop a
    // figure that is still in view.
    Object.assign(mesh, { castShadow: true, frustumCulled: false });
    mesh.material.metalness = 0;
    if (PAKAIAN.includes(mesh.material.name)) mesh.userData.peran = mesh.material.name;
  }
  const banyak = (mesh: MeshKulit) => mesh.geometry.attributes.position.count;
  // The body is the largest mesh without a clothing material, by vertex count. A model needs at
  // least one such mesh.
  const [badan] = kulit.filter(({ userData }) => !userData.peran).sort((a, b) => banyak(b) - banyak(a));
  badan.userData.peran = 'badan';
  tandaiPakaian(badan);
  haluskanNormal(badan.geometry);
  // The precise box places vertices by their bones, whose world matrices must be current first.
  adegan.updateMatrixWorld(true);
  return { adegan, tinggi: new Box3().setFromObject(adegan, true).getSize(new Vector3()).y };
}

const muat = (nama: string) => muatModel(`./pustaka/karakter/${nama}.glb`).catch(() => null);

/** A model that failed to load is absent. */
export const muatSetKarakter = sekali(async (): Promise<SetKarakter> => {
  // The clips' file goes first and is split off, so that model[i] belongs to key i of BERKAS.
  const [animasi, ...model] = await Promise.all(['animasi', ...Object.values(BERKAS)].map(muat));
  const jenis = Object.keys(BERKAS).flatMap((nama, i) => (model[i] ? [[nama, siapkan(model[i].scene)]] : []));
  return { klip: animasi?.animations ?? [], jenis: Object.fromEntries(jenis) };
});

/**
 * Drops the clips of the same name and adds the new one at the end. The list is replaced, not
 * edited, so a holder of the old array keeps the old clips.
 */
export function gantiKlip(set: SetKarakter, klip: AnimationClip): void {
  set.klip = [...set.klip.filter(({ name }) => name !== klip.name), klip];
}
