import { type Camera, Group, type Material, type Object3D, Scene, Sprite, type WebGLRenderer } from 'three';
import { buatInstans, cacheBahan, pasangMesh, pasangPoros } from '../../kit';
import { saatSenggang } from '../senggang';
import type { KonteksAksiZombi } from '../tipe';
import * as bahan from './model/bahan';
import { geometriDinding, geometriRetak, geometriTongkol } from './model/bangkai';
import { geometriCabai, geometriDahan, geometriDurian, geometriPisang } from './model/buah';
import { geometriAwan, geometriPitaBau, geometriTandan } from './model/jengkol';
import { pasangProp } from './model/pahat';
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

/** Compiles for wherever the frames are drawn. Nothing of the group reaches the graphics card, so there is nothing to free. */
async function kompilasi(renderer: WebGLRenderer, camera: Camera, scene: Scene) {
  const grup = new Group().add(new Sprite(bahan.bahanBalon()));
  for (const satu of [...bahan.semuaBahanPolos(), ...contohMilikSendiri()]) pasangMesh(grup, geometriTali(), satu);
  for (const satu of bahan.semuaBahanInstans()) buatInstans(grup, geometriTali(), satu, 1);
  await renderer.compileAsync(grup, camera, scene);
}

/**
 * The shaders of shadows come only with a draw, and the renderer picks another only where a plain mesh and an instanced
 * one follow each other. So these few, with and without a picture or a second side, stand in turn under the ground for
 * one frame. Gives what takes them away.
 */
function pasangContohBayangan(scene: Object3D): () => void {
  const grup = pasangPoros(scene, 0, -800);
  const instans = [bahan.bahanPropInstans(), bahan.bahanBilah(), bahan.bahanPadi()].map((satu, i) => {
    const polos = pasangProp(grup, geometriTali(), i === 1 ? bahan.bahanKerupuk() : bahan.bahanProp());
    polos.frustumCulled = false;
    polos.onAfterRender = () => {
      grup.visible = false;
    };
    return buatInstans(grup, geometriTali(), satu, 1, true);
  });
  return () => {
    grup.removeFromParent();
    for (const satu of instans) satu.buang();
  };
}

/** Builds one heavy piece an idle moment, then compiles. Gives what stops it and clears up. */
export function mulaiPrabangun(ctx: KonteksAksiZombi): () => void {
  const antrean = [...PEMBANGUN, siapkanShader];
  let batal = saatSenggang(langkah, 250);
  let lepasContoh: (() => void) | undefined;
  let berhenti = false;

  function siapkanShader() {
    const { rend, camera, scene } = ctx;
    if (!rend?.renderer || !camera || !(scene instanceof Scene)) return;
    kompilasi(rend.renderer, camera, scene).then(
      () => {
        if (!berhenti) lepasContoh = pasangContohBayangan(scene);
      },
      // What did not compile here does so at its first draw.
      () => {},
    );
  }

  function langkah() {
    antrean.shift()?.();
    if (antrean.length > 0) batal = saatSenggang(langkah, 250);
  }

  return () => {
    berhenti = true;
    batal();
    lepasContoh?.();
  };
}
