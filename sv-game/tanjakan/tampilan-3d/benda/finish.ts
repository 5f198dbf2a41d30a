import { Group, Mesh, MeshBasicMaterial, type Scene } from 'three';
import { pasangBayangan } from '../../../runtime/tiga-d/kit';
import { ambilMilik } from '../../../shared/bersih/saring';
import type { FinishGaya } from '../../../shared/tanjakan/arena';
import { lepaskan, padatkan } from '../bantu';
import type { Penggerak, ZonaFinish } from './gerbang/bagian';
import { gerbangBalon } from './gerbang/balon';
import { gerbangKlasik } from './gerbang/klasik';
import { gerbangMerdeka } from './gerbang/merdeka';
import { gerbangNeon } from './gerbang/neon';
import { gerbangPodium } from './gerbang/podium';

export { FINISH_GAYA } from '../../../shared/tanjakan/arena';

const GERBANG: Readonly<Record<FinishGaya, (grup: Group, zona: ZonaFinish) => Penggerak[]>> = {
  klasik: gerbangKlasik,
  balon: gerbangBalon,
  merdeka: gerbangMerdeka,
  neon: gerbangNeon,
  podium: gerbangPodium,
};

export interface Finish3d {
  readonly group: Group;
  /** The style as it was asked for, even when there is none of that name. */
  readonly gaya: string;
  /** `t` is the game time, `tahan` how far the finish has been held (0 to 1). */
  update(dt: number, t: number, tahan?: number): void;
  dispose(): void;
}

/** Dresses the finish zone; a style that does not exist shows the classic gate. */
export function createFinish(scene: Scene, track: ZonaFinish, gaya = 'klasik'): Finish3d {
  const group = new Group();
  const penggerak = (ambilMilik(GERBANG, gaya) ?? gerbangKlasik)(group, track);
  pasangBayangan(group);
  group.traverse((benda) => {
    if (benda instanceof Mesh && benda.material instanceof MeshBasicMaterial) benda.castShadow = false;
  });
  scene.add(padatkan(group));
  return {
    group,
    gaya,
    update(dt, t, tahan = 0) {
      for (const gerakkan of penggerak) gerakkan(dt, t, tahan);
    },
    dispose: () => lepaskan(group),
  };
}
