/*
 * Puts together a seated driver from capsules, spheres and rings, then hands the group to
 * `padatkan`, which merges its meshes into few draw calls.
 */
import {
  CapsuleGeometry,
  Group,
  type Material,
  Mesh,
  MeshPhysicalMaterial,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import { padatkan, taruh } from '../bantu';
import { buatBatang3d } from './cangkang';

/** The helmeted driver with his steering wheel; his seat is the origin, his visor faces the viewer. */
export function buatSopir3d(hitam: Material): Group {
  const sopir = new Group();
  const baju = bahanStandar(0x2f7cf6, { roughness: 0.7 });
  taruh(sopir, new Mesh(new CapsuleGeometry(0.24, 0.42, 6, 12), baju), 0, 0.3);
  const helm = taruh(sopir, new Group(), 0.02, 0.86);
  const putih = new MeshPhysicalMaterial({ color: 0xffffff, roughness: 0.2, clearcoat: 1 });
  helm.add(new Mesh(new SphereGeometry(0.27, 24, 16), putih));
  const lebar = Math.PI / 2.6;
  // This piece of a sphere spans about 138 degrees around +z and 50 degrees in height; its radius
  // is 0.005 larger than the helmet's, so that it lies outside the shell.
  const visor = new SphereGeometry(0.275, 24, 12, Math.PI / 2 - lebar, 2 * lebar, Math.PI / 2.9, Math.PI / 3.6);
  helm.add(new Mesh(visor, bahanStandar(0x15202e, { roughness: 0.1, metalness: 0.8 })));
  const lis = new TorusGeometry(0.272, 0.03, 6, 32, Math.PI).rotateY(Math.PI / 2);
  helm.add(new Mesh(lis, bahanStandar(0xe8452c)));
  // Both arms end at x = 0.52, just short of the steering wheel at 0.56.
  for (const sisi of [1, -1]) buatBatang3d(sopir, [0.05, 0.5, 0.2 * sisi], [0.52, 0.42, 0.16 * sisi], 0.06, baju);
  const kemudi = new TorusGeometry(0.17, 0.03, 8, 20).rotateY(Math.PI / 2);
  taruh(sopir, new Mesh(kemudi, hitam), 0.56, 0.42, 0, -0.5);
  return padatkan(sopir);
}
