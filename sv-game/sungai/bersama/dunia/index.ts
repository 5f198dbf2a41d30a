/*
 * Builds the river's world in two stages and then runs it frame by frame. Banks, water, buoys,
 * gates and light stand as soon as the builder returns; sky, plants, crowd, umbrellas and the
 * gates' model follow when their files are loaded, which `siap` reports. Both stages place things
 * through a `Lahan`, whose `pasang` notes them in `berpita`, and `update` uses that list to hide
 * what is out of reach.
 */
import { Color, DirectionalLight, Fog, Group, HemisphereLight, type Object3D, type Scene, Vector3 } from 'three';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import { buatAcakParkMiller } from '../../../shared/acak';
import { muatLangit, muatModel } from '../../aset/pemuat';
import { berkasSlotAset } from '../../aset/pustaka';
import { matahariDariLangit } from '../matahari';
import { bangunAir } from './air';
import { bebaskan, daftarMesh, sekali } from './alat';
import { bangunPelampung, bangunUmbul, buatGapuraPacu, buatPayungPacu, GAPURA } from './lintasan';
import { bangunTepi, type Lahan, PITA } from './medan';
import { buatPenontonPacu } from './penonton';
import { muatModelTepi, tanamiTepi } from './tanaman';

export interface OpsiDuniaSungai {
  scene: Scene;
  q: Pick<PresetGambar, 'partikel' | 'shadow'>;
  panjang?: number;
  penonton?: boolean;
  /**
   * When false, the gates are still built and returned, only hidden.
   */
  gapura?: boolean;
  umbul?: boolean;
}

const KABUT = '#E6D3B4';
const SELANG_SORAI = 1 / 20;

/**
 * The promise itself is kept, so a second world shares the first one's load.
 */
const muatHiasan = sekali(() => Promise.all([muatLangit(berkasSlotAset('pacu', 'langit')), muatModelTepi()]));
/** The sun stands behind the gates as the boats see them, so they shine a little in their own colours. */
const muatHiasanGapura = sekali(async () => {
  const { scene } = await muatModel('./pacu/model/gapura.glb');
  for (const { material } of daftarMesh(scene)) {
    // Clones of this scene share its materials, so one patch serves both gates.
    material.onBeforeCompile = (shader) => {
      const pijar = 'totalEmissiveRadiance += 0.55 * diffuseColor.rgb;';
      shader.fragmentShader = shader.fragmentShader.replace('#include <emissivemap_fragment>', pijar);
    };
  }
  return scene;
});

function buatMatahari(ukuran: number): DirectionalLight {
  const matahari = new DirectionalLight('#FFD6A6', 2.7);
  matahari.castShadow = true;
  matahari.shadow.mapSize.set(ukuran, ukuran);
  Object.assign(matahari.shadow, { bias: -4e-4, normalBias: 0.035 });
  // The box covers 80 m by 80 m around the focus. The light stands 120 m away from it, so the far
  // plane lies 140 m beyond the focus.
  Object.assign(matahari.shadow.camera, { left: -40, right: 40, top: 40, bottom: -40, near: 1, far: 260 });
  return matahari;
}

/** The river with its banks and light. The same length and density always give the same layout. */
export function buatDuniaSungai({
  scene,
  q,
  panjang = 1000,
  penonton = true,
  gapura = true,
  umbul = true,
}: OpsiDuniaSungai) {
  const akar = new Group();
  scene.add(akar);
  const berpita: { benda: Object3D; tengah: number; jarak: number; belakang: number }[] = [];

  // Each call starts a random sequence of its own, so the second stage's layout does not depend on
  // how many numbers the first one drew.
  function buatLahan(benih: number): Lahan {
    const acak = buatAcakParkMiller(benih);
    return {
      ...{ akar, panjang, acak, ujung: -(panjang + 420), partikel: q.partikel },
      antara: (a, b) => a + acak() * (b - a),
      pasang(benda, pita, jarak, belakang = 140) {
        // The matrix is frozen here: set the place before calling `pasang`, and call
        // `updateMatrix` after any later move.
        benda.updateMatrix();
        benda.matrixAutoUpdate = false;
        akar.add(benda);
        berpita.push({ benda, tengah: -(pita + 0.5) * PITA, jarak, belakang });
      },
    };
  }

  const lahan = buatLahan(11);
  bangunTepi(lahan);
  const air = bangunAir(lahan);
  bangunPelampung(lahan);
  const [start, finis] = [buatGapuraPacu(GAPURA.start), buatGapuraPacu(GAPURA.finis)];
  finis.position.z = -panjang;
  start.visible = finis.visible = gapura;
  if (umbul) bangunUmbul(lahan);
  const matahari = buatMatahari(q.shadow);
  const arah = new Vector3(-0.45, 0.35, -0.82).normalize();
  // The sun stands ahead of the boats: all that the camera sees of them has only this light.
  const kubah = new HemisphereLight('#FFF6EA', '#7FB0A8', 0.95);
  akar.add(start, finis, matahari, matahari.target, kubah);
  scene.fog = new Fog(KABUT, 130, 450);
  // A background that the scene already has is kept until the sky arrives.
  scene.background ??= new Color(KABUT);

  let sorai: ReturnType<typeof buatPenontonPacu> | undefined;
  let tingkat = 0.2;
  let tungguSorai = 0;

  async function hiasDuniaPacu() {
    const [langit, model] = await muatHiasan();
    // `buang` takes `akar` out of the scene; if that happened during the load, nothing more is
    // built.
    if (!akar.parent) return;
    const putar = matahariDariLangit(langit, arah);
    // The water gets the sky by name, or the scene's intensity would replace its own.
    scene.background = scene.environment = air.bahan.envMap = langit;
    // One turn for all three keeps the visible sky, its light and the water's reflections in line.
    scene.backgroundRotation.y = scene.environmentRotation.y = air.bahan.envMapRotation.y = putar;
    scene.environmentIntensity = 0.75;
    const hiasan = buatLahan(21);
    tanamiTepi(hiasan, model);
    if (penonton) sorai = buatPenontonPacu(hiasan);
    buatPayungPacu(hiasan);
    if (!gapura) return;
    const hiasanGapura = await muatHiasanGapura();
    for (const g of [start, finis]) g.add(hiasanGapura.clone());
  }

  function update(dt: number, t: number, fokus: Vector3, sorak = 0.2) {
    for (const { benda, tengah, jarak, belakang } of berpita) {
      // The course runs towards negative z, so `d` is positive for what lies ahead. With the focus
      // at z 0, a strip centred on -100 has d = 100 and shows while `jarak + PITA / 2` is more
      // than that.
      const d = fokus.z - tengah;
      benda.visible = d > -belakang && d < jarak + PITA / 2;
    }
    air.alirkan(dt);
    matahari.position.copy(fokus).addScaledVector(arah, 120);
    matahari.target.position.copy(fokus);
    // Closes 5% of the gap in a frame of 1/60 s. The cap at 1 stops a frame longer than 1/3 s from
    // overshooting.
    tingkat += (sorak - tingkat) * Math.min(1, 3 * dt);
    tungguSorai -= dt;
    // What follows runs at most 20 times a second, so work for each frame belongs above this line.
    if (tungguSorai > 0) return;
    tungguSorai = SELANG_SORAI;
    sorai?.(t, tingkat);
  }

  function buang() {
    // `bebaskan` looks at meshes only, so the light has to free its shadow map itself.
    matahari.dispose();
    bebaskan(akar);
  }

  return { siap: hiasDuniaPacu(), panjang, start, finis, update, buang };
}
