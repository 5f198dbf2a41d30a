import { DoubleSide, FrontSide, type Object3D, type Scene } from 'three';
import { buatPemanasGambar } from '../../runtime/tiga-d/pemanas';
import type { Pengolah3d } from '../../runtime/tiga-d/penggambar';
import { AKSI_ZOMBI, DAFTAR_KIND_ZOMBI } from '../../shared/zombi/aksi';
import type { KonteksAksiZombi } from '../aksi';
import { buatAksiKebun } from '../aksi/kebun';
import { buatAksiLapar } from '../aksi/lapar';
import { saatSenggang } from '../aksi/senggang';
import { bahanZombi, buatInstans, geometriMahkota, pasangMesh, pasangPoros, teksturKemeja } from '../kit';

const BATAS_SENGGANG_MS = 400;
/** Far under the ground. */
const KEDALAMAN = -800;

const senggang = () => new Promise<void>((lanjut) => saatSenggang(lanjut, BATAS_SENGGANG_MS));

/**
 * The renderer picks the shader of a shadow anew only where a plain and an instanced mesh follow each other, by the
 * picture and sides of that mesh. Any two scenes may come to follow each other, so every pairing is drawn once.
 */
function pasangContohBayangan(grup: Object3D) {
  for (const side of [FrontSide, DoubleSide]) {
    for (const map of [null, teksturKemeja()]) {
      pasangMesh(grup, geometriMahkota(), bahanZombi('#ffffff', { side, map, name: 'contoh' })).castShadow = true;
      buatInstans(grup, geometriMahkota(), bahanZombi('#ffffff', { side, map, name: 'contohInstans' }), 1, true);
    }
  }
}

/**
 * Builds, compiles and draws every scene once, a kind an idle moment, so that no first gift stalls a frame. They are
 * drawn under the ground within the game's own frames, which `bingkai` waits for: a target of their own would call for
 * other shaders. Nothing is freed afterwards, since a shader goes with its last material.
 */
export async function panaskanAksiZombi(
  ctx: KonteksAksiZombi,
  scene: Scene,
  rend: Pengolah3d,
  bingkai: () => Promise<void>,
): Promise<void> {
  await senggang();
  const { renderer } = rend;
  const grup = pasangPoros(scene, 0, KEDALAMAN);
  grup.visible = false;

  /** Draws what the group has gained since the last time. */
  async function gambarSekali() {
    await renderer.compileAsync(grup, ctx.camera, scene);
    grup.traverse((benda) => {
      benda.visible = true;
      benda.frustumCulled = false;
    });
    await bingkai();
    grup.clear().visible = false;
    await senggang();
  }

  try {
    const sunyi: KonteksAksiZombi = {
      ...ctx,
      scene: grup,
      fx: null,
      suara: null,
      rend: { pulseBloom() {} },
      pemanasan: true,
    };
    const aksi = { lapar: buatAksiLapar(sunyi), kebun: buatAksiKebun(sunyi) };
    // Too faint to be seen; the swell of the glow has a shader too.
    rend.pulseBloom(0.04);
    pasangContohBayangan(grup);
    await gambarSekali();
    for (const kind of DAFTAR_KIND_ZOMBI) {
      for (const ditunda of [false, true]) aksi[AKSI_ZOMBI[kind].tim].mulai(kind, { ditunda });
      await gambarSekali();
    }
    const unggahGambar = buatPemanasGambar(scene, renderer);
    while (unggahGambar()) await senggang();
  } finally {
    grup.removeFromParent();
  }
}
