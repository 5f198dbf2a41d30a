/*
 * Builds the fuel can model and keeps one can and one ring for each pickup in the scene. The
 * meshes are stored on the pickup objects themselves, and update reads their ambil flag every
 * frame to show or hide them. Rest heights are looked up on the track once and matched by index,
 * so the list must keep its order and length.
 */
import { AdditiveBlending, Group, Mesh, MeshBasicMaterial, RingGeometry, type Scene, TorusGeometry } from 'three';
import { bahanStandar, pasangBayangan } from '../../../runtime/tiga-d/kit';
import type { Jeriken, Lintasan } from '../../tipe';
import { kotak, kotakTumpul, lepaskan, padatkan, salinPadat, silinder, taruh } from '../bantu';

export function buatJeriken3d(skala = 1): Group {
  const jeriken = new Group();
  taruh(jeriken, kotakTumpul(bahanStandar(0xd8322a, { roughness: 0.45, metalness: 0.2 }), 0.55, 0.7, 0.32, 0.05));
  taruh(jeriken, new Mesh(new TorusGeometry(0.12, 0.04, 6, 12, Math.PI), bahanStandar(0x222222)), -0.08, 0.38);
  taruh(jeriken, silinder(bahanStandar(0xffd23f), 0.06, 0.06, 0.12, 10), 0.18, 0.4);
  const silang = bahanStandar(0xb0261f);
  // The bars are 0.34 deep against the can's 0.32, so they stand out by 0.01 on both faces.
  for (const putar of [0.9, -0.9]) taruh(jeriken, kotak(silang, 0.5, 0.06, 0.34), 0, 0, 0, putar);
  jeriken.scale.setScalar(skala);
  return padatkan(pasangBayangan(jeriken));
}

/** A fuel pickup of the core, with what shows it. */
export interface JerikenTampak extends Jeriken {
  m?: Group;
  ring?: Mesh;
}

export interface JerikenJalan3d {
  readonly list: readonly JerikenTampak[];
  /** `t` is the game time. */
  update(t: number): void;
  dispose(): void;
}

/** Height of a can's middle over the road. */
const TINGGI = 0.9;

/** The fuel cans over the road, each with a ring of light. */
export function buatJerikenJalan3d(
  scene: Scene,
  track: Pick<Lintasan, 'h'>,
  list: readonly JerikenTampak[],
): JerikenJalan3d {
  const grup = new Group();
  const geometriCincin = new RingGeometry(0.75, 0.9, 32);
  const bahanCincin = new MeshBasicMaterial({
    color: 0xffd23f,
    transparent: true,
    opacity: 0.7,
    blending: AdditiveBlending,
    depthWrite: false,
  });
  let contoh: Group | undefined;
  const tinggi = list.map((satu) => track.h(satu.x) + TINGGI);
  for (const [i, satu] of list.entries()) {
    // The can is built for the first pickup only and copied for later ones; an empty list builds
    // none.
    contoh ??= buatJeriken3d(1.25);
    satu.m = taruh(grup, i ? salinPadat(contoh) : contoh, satu.x, tinggi[i]);
    // All rings share one geometry and one material, so a change of colour or opacity would reach
    // every ring, while scale and visibility belong to each mesh.
    satu.ring = taruh(grup, new Mesh(geometriCincin, bahanCincin), satu.x, tinggi[i], 0.3);
  }
  scene.add(grup);

  return {
    list,
    update(t) {
      const denyut = 1 + 0.08 * Math.sin(4 * t);
      for (let i = 0; i < list.length; i++) {
        const { x, ambil, m, ring } = list[i];
        if (!m || !ring) continue;
        m.visible = ring.visible = !ambil;
        if (ambil) continue;
        m.rotation.y = 1.6 * t;
        // The x in the phase keeps neighbouring cans from bobbing in step.
        m.position.y = tinggi[i] + 0.15 * Math.sin(3 * t + x);
        ring.scale.setScalar(denyut);
      }
    },
    dispose: () => lepaskan(grup),
  };
}
