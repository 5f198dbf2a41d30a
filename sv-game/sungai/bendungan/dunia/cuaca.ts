import { Color, DirectionalLight, FogExp2, HemisphereLight, type Scene, type Texture, type WebGLRenderer } from 'three';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import { jepit } from '../../../shared/bersih/saring';
import { muatLangit } from '../../aset/pemuat';
import { berkasSlotAset } from '../../aset/pustaka';
import { buatAcakBendungan } from '../tetapan';
import { buatHujan } from './hujan';

const KABUT = { badai: new Color('#58687A'), cerah: new Color('#CFE3F2') };
const SURYA = { badai: new Color('#B8C8D8'), cerah: new Color('#FFF1D6') };
const LAMA_KILAT = 0.35;

function buatMatahari(ukuran: number) {
  const matahari = new DirectionalLight('#fff', 2);
  matahari.position.set(20, 40, 25);
  matahari.castShadow = true;
  matahari.shadow.mapSize.set(ukuran, ukuran);
  Object.assign(matahari.shadow, { bias: -4e-4, normalBias: 0.035 });
  Object.assign(matahari.shadow.camera, { left: -40, right: 40, top: 40, bottom: -40, near: 1, far: 140 });
  return matahari;
}

/** Sky, light, fog and drizzle, blended between a storm (0) and a clear day (1). */
export function buatCuaca(scene: Scene, renderer: WebGLRenderer, q: PresetGambar, warnaiAir: (cerah: number) => void) {
  const { ac } = buatAcakBendungan(7);
  const gerimis = buatHujan({
    ...{ banyak: Math.round(7000 * q.partikel), warna: '#C8D8E6', laju: 26, dasar: 1.1, tinggi: 40 },
    letak: () => [ac(-40, 40), ac(0, 40), ac(-40, 34)],
    garis: [-0.25, -1.1, 0.1],
  });
  const matahari = buatMatahari(q.shadow);
  const kubah = new HemisphereLight('#BCD3E8', '#6E6A3C', 0.6);
  // One kind of fog for both weathers: another kind would compile every shader anew at the moment of a win.
  const kabut = new FogExp2(KABUT.badai);
  scene.fog = kabut;
  scene.background = kabut.color;
  scene.add(matahari, kubah, gerimis.mesh);
  let langitHutan: Texture | null = null;
  let langitCerah: Texture | null = null;
  let cerah = 0;
  let tujuan = 0;
  let kilat = 0;
  let jauh = 1;

  function terapkan(w: number) {
    scene.backgroundIntensity = 0.32 + 0.68 * w;
    // Never quite 0, at which the sky would be converted and compiled once more.
    scene.backgroundBlurriness = Math.max(1e-3, 0.12 * (1 - w));
    scene.environment = w > 0.5 ? langitCerah : langitHutan;
    scene.environmentIntensity = 0.75 + 0.25 * w;
    renderer.toneMappingExposure = 1.05 - 0.05 * w;
    kabut.density = (0.0105 * (1 - 0.8 * w)) / jauh;
    kabut.color.lerpColors(KABUT.badai, KABUT.cerah, w);
    matahari.intensity = 0.9 + 2.1 * w;
    matahari.color.lerpColors(SURYA.badai, SURYA.cerah, w);
    gerimis.mesh.material.opacity = 0.35 * (1 - w);
    gerimis.mesh.visible = w < 0.98;
    warnaiAir(w);
  }
  terapkan(cerah);

  return {
    async muat() {
      const muat = (slot: string) => muatLangit(berkasSlotAset('bendungan', slot)).catch(() => null);
      [langitHutan, langitCerah] = await Promise.all([muat('langit-hutan'), muat('langit')]);
      if (langitCerah) scene.background = langitCerah;
      terapkan(cerah);
    },
    menuju(w: number) {
      tujuan = w;
    },
    /** A camera that stands so many times further away sees the wall through no more fog. */
    pandangDari(kali: number) {
      jauh = kali;
      terapkan(cerah);
    },
    kilat() {
      kilat = LAMA_KILAT;
    },
    update(dt: number) {
      if (Math.abs(tujuan - cerah) > 0.001) {
        cerah += jepit(tujuan - cerah, -0.35 * dt, 0.35 * dt);
        terapkan(cerah);
      }
      kilat = Math.max(0, kilat - dt);
      const k = kilat / LAMA_KILAT;
      // Without the sun this light alone shows the wall and who works on it.
      kubah.intensity = 1.7 - 0.9 * cerah + 4 * Math.max(0, Math.sin(3 * Math.PI * k)) * k;
      if (gerimis.mesh.visible) gerimis.turun(dt);
    },
  };
}
