import { CylinderGeometry, Group, type MeshStandardMaterial, type Object3D, SphereGeometry } from 'three';
import { bahanStandar, pasangBayangan } from '../../../runtime/tiga-d/kit';
import { daftarMesh, pasangGrup, pasangMesh, satukan } from '../../bersama/dunia/alat';
import { paskan, ukuranBenda } from './model';

/** A beaver of one metre is a speck on a phone. */
export const BESAR_BERANG = 2.7;

/** Places are x, y, z and scale. */
const PENGHUNI = [
  { diam: [-5.6, 5.2, 2.9, 1.15], sorak: [-5.4, 10.3, 0.6, 1.3], putar: -0.3 },
  { diam: [3.4, 3.55, 3.15, 1.2], sorak: [0.3, 10.3, 0.6, 1.35], putar: 0.2 },
  { diam: [-1.2, 10.3, 0.6, 1.1], sorak: [5.6, 10.3, 0.5, 1.25], putar: 0.35 },
] as const;

/** The beavers in their hard hats: the dam's own three, and copies for the actors. */
export function buatBerang(induk: Object3D) {
  let contoh: Object3D | null = null;
  let penghuni: Object3D[] = [];

  function baru(skala = 1): Object3D | null {
    const berang = contoh?.clone() ?? null;
    berang?.scale.setScalar(skala);
    return berang;
  }

  function pasang(model: Object3D) {
    const badan = paskan(model, 1, 'tinggi', -Math.PI / 2);
    for (const { material } of daftarMesh<MeshStandardMaterial>(badan)) {
      Object.assign(material, { metalness: 0, roughness: 0.85, emissiveIntensity: 0.3 });
      // Their fur has the colour of the wall that they stand on.
      material.emissive.set('#8a5228');
    }
    const helm = pasangGrup(badan, [0, 0.8, 0.36 * ukuranBenda(badan).z]);
    const kuning = bahanStandar('#FFB21A', { roughness: 0.35, metalness: 0.1 });
    pasangMesh(helm, new SphereGeometry(0.17, 16, 8, 0, 2 * Math.PI, 0, Math.PI / 2), kuning);
    pasangMesh(helm, new CylinderGeometry(0.21, 0.21, 0.02, 16), kuning, [0, 0.01, 0.02]);
    satukan(helm);
    badan.scale.setScalar(BESAR_BERANG);
    const jadi = new Group().add(pasangBayangan(badan));
    contoh = jadi;
    penghuni = PENGHUNI.map(() => jadi.clone());
    induk.add(...penghuni);
  }

  function update(jam: number, suasana: 'main' | 'jebol' | 'sorak') {
    const sorak = suasana === 'sorak';
    for (let i = 0; i < penghuni.length; i++) {
      const tempat = sorak ? PENGHUNI[i].sorak : PENGHUNI[i].diam;
      const lompat = sorak ? 0.8 * Math.abs(Math.sin(5 * jam + 1.3 * i)) : 0;
      penghuni[i].position.set(tempat[0], tempat[1] + lompat, tempat[2]);
      penghuni[i].rotation.set(-0.2, PENGHUNI[i].putar + 0.25 * Math.sin(0.8 * jam + 2 * i), 0);
      penghuni[i].scale.setScalar(tempat[3]);
      // The logs of those in the middle have gone with the breach.
      penghuni[i].visible = suasana !== 'jebol' || Math.abs(tempat[0]) > 5;
    }
  }

  return { baru, pasang, update };
}
