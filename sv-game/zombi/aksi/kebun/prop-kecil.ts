/*
 * Assembles a miniature for each kind of garden gift. A table holds one recipe per kind, and the
 * recipe gets two tools: one adds a plain mesh, the other an instanced one. Both tools add
 * straight to the caller's group, and the second also notes what it made, so that the returned
 * function can release it.
 */
import type { BufferGeometry, Material, Object3D } from 'three';
import { buatInstans, type InstansZombi, pasangMesh } from '../../kit';
import type { KindKebun } from './daftar';
import {
  bahanAwan,
  bahanBilah,
  bahanDaunKecil,
  bahanKerupuk,
  bahanKuncup,
  bahanKusam,
  bahanPadi,
  bahanProp,
} from './model/bahan';
import { geometriKuncup } from './model/bangkai';
import { geometriCabai, geometriDurian, geometriPisang } from './model/buah';
import { geometriAwan, geometriTandanKecil } from './model/jengkol';
import {
  geometriBakiak,
  geometriBilah,
  geometriKerupuk,
  geometriPot,
  geometriRak,
  geometriSapu,
} from './model/perabot';
import { geometriDaunKecil } from './model/putrimalu';
import { geometriCaping, geometriOranganBadan, geometriPadi, TINGGI_CAPING } from './model/sawah';

interface Perakit {
  pasang(geometri: BufferGeometry, bahan: Material, skala: number, y?: number, z?: number): Object3D;
  /** For the materials whose shaders are those of a crowd. */
  salinan(geometri: BufferGeometry, bahan: Material, n: number): InstansZombi;
}

/**
 * The recipes take the tools out of their object by destructuring, so neither tool may rely on
 * this. The Record type makes a kind without a recipe a type error.
 */
const RAKIT: Readonly<Record<KindKebun, (perakit: Perakit) => unknown>> = {
  cabai: ({ pasang }) => pasang(geometriCabai(), bahanProp(), 0.6),
  pisang: ({ pasang }) => pasang(geometriPisang(), bahanKusam(), 0.55),
  durian: ({ pasang }) => pasang(geometriDurian(), bahanProp(), 0.75, 0.36),
  mertua({ pasang, salinan }) {
    pasang(geometriPot(), bahanKusam(), 0.75);
    const bilah = salinan(geometriBilah(), bahanBilah(), 5);
    for (let i = 0; i < 5; i++) {
      const arah = (i * 2 * Math.PI) / 5;
      // Blade 0 stands upright and tallest; the other four lean by 0.25 and are shorter. The
      // blades stand 72 degrees apart on a ring of radius 0.1.
      const [condong, panjang] = i === 0 ? [0, 0.95] : [0.25, 0.7];
      bilah.taruh(i, 0.1 * Math.sin(arah), 0.38, 0.1 * Math.cos(arah), condong, arah, 0, 0.8, panjang, 0.8);
    }
  },
  sapu: ({ pasang }) => pasang(geometriSapu(), bahanKusam(), 0.24, 0.82).rotateZ(-0.35),
  jengkol({ pasang }) {
    pasang(geometriAwan(), bahanAwan(), 0.26, 1.25);
    pasang(geometriTandanKecil(), bahanProp(), 0.3, 1.05);
  },
  orangan({ pasang }) {
    // The model faces -z, so half a turn makes it face +z.
    pasang(geometriOranganBadan(), bahanProp(), 0.72).rotateY(Math.PI);
    // The hat is a mesh beside the body, not its child, so the height needs the body's scale too:
    // 0.72 * 0.905 is about 0.65.
    pasang(geometriCaping(), bahanProp(), 0.72, 0.72 * TINGGI_CAPING);
  },
  putrimalu: ({ pasang }) => pasang(geometriDaunKecil(), bahanDaunKecil(), 1.05, 0.02, -0.35),
  padi: ({ salinan }) => salinan(geometriPadi(), bahanPadi(), 1).taruh(0, 0, 0, 0, 0, 0, 0, 0.75),
  bangkai: ({ pasang }) => pasang(geometriKuncup(), bahanKuncup(), 0.85),
  kerupukKebun({ pasang }) {
    pasang(geometriRak(), bahanKusam(), 0.32);
    pasang(geometriKerupuk(), bahanKerupuk(), 0.55, 0.44);
  },
  bakiakKebun({ pasang }) {
    // translateX takes no notice of the mesh's scale, so the offset is scaled here: 0.14 becomes
    // about 0.059 to either side.
    for (const x of [-0.14, 0.14])
      pasang(geometriBakiak(), bahanKusam(), 0.42, 0.5)
        .translateX(0.42 * x)
        .rotateX(1.2);
  },
};

/** Puts a small copy of a kind's main prop into a group. Gives what frees it. */
export function propKecilKebun(kind: KindKebun, grup: Object3D): () => void {
  const instans: InstansZombi[] = [];
  RAKIT[kind]({
    pasang(geometri, bahan, skala, y = 0, z = 0) {
      const mesh = pasangMesh(grup, geometri, bahan, 0, y, z);
      mesh.scale.setScalar(skala);
      mesh.castShadow = true;
      return mesh;
    },
    salinan(geometri, bahan, n) {
      const baru = buatInstans(grup, geometri, bahan, n, true);
      baru.selesai(n);
      instans.push(baru);
      return baru;
    },
  });
  // The plain meshes are left in the group; just the instanced ones are released.
  return () => {
    for (const satu of instans) satu.buang();
  };
}
