// What the actors leave standing: the parapet of a clash, concrete blocks, toys on the flood.
import { InstancedMesh, Matrix4, type Object3D, TorusGeometry } from 'three';
import { buatInstans3d } from '../../../runtime/tiga-d/instans';
import { bahanStandar, pasangBayangan } from '../../../runtime/tiga-d/kit';
import { pasangGrup, pasangMesh, satukan } from '../../bersama/dunia/alat';
import { BESAR_BERANG } from '../dunia/berang';
import { bahanKarung } from '../tampilan/karung';
import { bahanBeton, bentukBeton, bentukKarungPipih } from './jaga';
import type { Panggung } from './lakon';

/** Far more than the crest has room for; later ones take the places of the first. */
const BETON_MAKS = 64;
/** x, z, size: between the houses, and not under the controls. */
const BEBEK = [
  [-3.6, 13.4, 1.5],
  [3.8, 14.8, 1.7],
  [9.4, 12.8, 1.4],
  [-9.4, 13.2, 1.5],
  [-4.6, 15.8, 1.9],
  [-2.2, 10.8, 1.2],
  [7, 15, 1.6],
] as const;

export function buatTumpukanBeton(induk: Object3D) {
  const mesh = pasangBayangan(new InstancedMesh(bentukBeton(), bahanBeton(), BETON_MAKS));
  Object.assign(mesh, { count: 0, frustumCulled: false });
  induk.add(mesh);
  const pose = new Matrix4();
  let nomor = 0;
  return {
    taruh(x: number, putar: number) {
      // Each a hair higher than the last, or the tops of two that overlap would flicker.
      const i = nomor++ % BETON_MAKS;
      mesh.setMatrixAt(i, pose.makeRotationY(putar).setPosition(x, 10.55 + 0.004 * i, 0.2));
      mesh.count = Math.min(nomor, BETON_MAKS);
      mesh.instanceMatrix.needsUpdate = true;
    },
    kosongkan() {
      mesh.count = nomor = 0;
    },
  };
}

export function buatTanggul(P: Panggung, induk: Object3D) {
  const lapis = (awal: number, y: number) =>
    Array.from({ length: 25 }, (_, i) => ({ x: awal + 1.16 * i, y, z: -0.15, ry: P.ac(-0.3, 0.3), rz: 0.12 }));
  const mesh = buatInstans3d(bentukKarungPipih(), bahanKarung(), [...lapis(-14.2, 10.32), ...lapis(-13.6, 10.74)]);
  induk.add(mesh);
  let kuat = 0;
  let tampak = 0;
  return {
    atur(baru: number) {
      kuat = baru;
    },
    update(dt: number, ketuk: number) {
      // It rises out of the crest in a third of a second.
      tampak = Math.min(kuat, tampak + dt);
      mesh.visible = kuat > 0.02;
      if (!mesh.visible) return;
      mesh.position.y = -1.2 * (1 - Math.min(1, 3 * tampak));
      for (let i = 0; i < ketuk; i++)
        if (Math.random() < kuat) P.sembur(P.ac(-13, 13), 10.9, -0.6, 10, 0.8 + kuat, 0.8, 0.5);
    },
  };
}

export function buatMainan(P: Panggung, induk: Object3D) {
  const grup = pasangGrup(induk);
  grup.visible = false;
  const mainan = BEBEK.map(([x, z, skala]) => {
    const benda = pasangGrup(grup);
    benda.scale.setScalar(skala);
    benda.rotation.y = P.ac(-1.2, 1.2);
    P.pakai('bebek', benda);
    return { benda, x: x as number, z: z as number, fase: P.ac(0, 6) };
  });
  const ban = pasangGrup(grup);
  const warna = ['#E0352B', '#F4F1EA'].map((satu) => bahanStandar(satu, { roughness: 0.45 }));
  const ruas = new TorusGeometry(0.62, 0.2, 12, 14, Math.PI / 4);
  for (let i = 0; i < 8; i++) pasangMesh(ban, ruas, warna[i % 2], [0, 0, 0], [-Math.PI / 2, 0, (i * Math.PI) / 4]);
  P.pakai('berang', pasangGrup(satukan(ban), [0, 0.05, -0.1]), (berang) => berang.scale.setScalar(1.3 / BESAR_BERANG));
  ban.scale.setScalar(1.5);
  mainan.push({ benda: ban, x: 2.6, z: 11.4, fase: 0 });
  return {
    grup,
    update(jam: number) {
      if (!grup.visible) return;
      for (const { benda, x, z, fase } of mainan) {
        benda.position.set(x + 0.4 * Math.sin(0.4 * jam + fase), P.dunia.hilirY + 0.06 * Math.sin(2 * jam + fase), z);
      }
    },
  };
}
