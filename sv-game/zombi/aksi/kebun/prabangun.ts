import { Group, type Material, Scene, Sprite } from 'three';
import { buatInstans, cacheBahan, pasangMesh } from '../../kit';
import { saatSenggang } from '../senggang';
import type { KonteksAksiZombi } from '../tipe';
import * as bahan from './model/bahan';
import { geometriDinding, geometriRetak, geometriTongkol } from './model/bangkai';
import { geometriCabai, geometriDahan, geometriDurian, geometriPisang } from './model/buah';
import { geometriAwan, geometriPitaBau, geometriTandan } from './model/jengkol';
import {
  geometriBakiak,
  geometriBilah,
  geometriKerupuk,
  geometriPot,
  geometriRak,
  geometriSapu,
  geometriTali,
} from './model/perabot';
import { geometriAnakDaun, geometriBolaBunga, geometriTangkai } from './model/putrimalu';
import { geometriBurung, geometriCaping, geometriOranganBadan, geometriPadi } from './model/sawah';
import { teksturBalon, teksturGradasi, teksturMertua } from './model/tekstur';

/** Each fills a cache of the page. */
const PEMBANGUN: readonly (() => unknown)[] = [
  ...[geometriCabai, geometriPisang, geometriDurian, geometriDahan, geometriPot, geometriBilah, teksturMertua],
  ...[teksturBalon, geometriSapu, geometriAwan, geometriTandan, geometriPitaBau, geometriOranganBadan, geometriCaping],
  ...[geometriBurung, geometriAnakDaun, geometriTangkai, geometriBolaBunga, geometriPadi, geometriTongkol],
  ...[geometriRetak, geometriDinding, teksturGradasi, geometriKerupuk, geometriRak, geometriTali, geometriBakiak],
];

/**
 * One of each material that the scenes make for themselves. A shader lives as long as some material uses it, so these
 * are never freed: they keep it when a manager is cleared.
 */
const contohMilikSendiri = (): Material[] => [
  cacheBahan('kebun:contohCahaya', () => bahan.buatBahanCahaya('#8fd63a', 0.5)),
  cacheBahan('kebun:contohCincin', () => bahan.buatBahanCincin('#6fcf3f', 0.5)),
  cacheBahan('kebun:contohDinding', bahan.buatBahanDinding),
];

/** Compiles for wherever the frames are drawn. A failure is left for the first draw to make good. */
async function kompilasi({ rend, camera, scene }: KonteksAksiZombi) {
  if (!rend?.renderer || !camera || !(scene instanceof Scene)) return;
  const grup = new Group().add(new Sprite(bahan.bahanBalon()));
  for (const satu of [...bahan.semuaBahanPolos(), ...contohMilikSendiri()]) pasangMesh(grup, geometriTali(), satu);
  const instans = bahan.semuaBahanInstans().map((satu) => buatInstans(grup, geometriTali(), satu, 1));
  try {
    await rend.renderer.compileAsync(grup, camera, scene);
  } catch {
  } finally {
    for (const satu of instans) satu.buang();
  }
}

/** Builds one heavy piece an idle moment, then compiles. Gives what stops it. */
export function mulaiPrabangun(ctx: KonteksAksiZombi): () => void {
  const antrean = [...PEMBANGUN, () => kompilasi(ctx)];
  let batal = saatSenggang(langkah, 250);

  function langkah() {
    antrean.shift()?.();
    if (antrean.length > 0) batal = saatSenggang(langkah, 250);
  }

  return () => batal();
}
