import { BoxGeometry, type Material, type Object3D, PlaneGeometry, SphereGeometry, type Texture, Vector3 } from 'three';
import { pasangBayangan } from '../../runtime/tiga-d/kit';
import { bahanDasar, bahanZombi, DUA_SISI, deret, pasangMesh, pasangPoros } from '../kit';
import { teksturKayu, teksturRetak } from './tekstur';

/** By level: how far the left and the right leaf hang askew. */
const MIRING = [
  [0, 0],
  [0.04, 0.04],
  [0.08, 0.28],
  [0, 0],
];

/** Metres that the passage behind the door goes into the house. */
export const LORONG = 2.8;

/** Wood in the shade of the eaves, with some light from the porch: the cracks must show on a small screen. */
export const bahanKayuTeduh = (map: Texture, roughness: number) =>
  bahanZombi('#ffffff', { map, emissiveMap: map, emissive: '#ffe2c0', emissiveIntensity: 0.35, roughness });

export const bahanJendela = (kuat: number) =>
  bahanZombi('#ffd27a', { emissive: '#ffb84a', emissiveIntensity: kuat, roughness: 0.4 });
const bahanDalam = (kuat: number) =>
  bahanZombi('#ffe3a8', { emissive: '#ffc070', emissiveIntensity: kuat, roughness: 0.8 });

function pasangDaun(induk: Object3D, sisi: number, kayu: Material) {
  const engsel = pasangPoros(induk, 0.71 * sisi);
  const kenop = bahanZombi('#2a2a2a', { metalness: 0.6, roughness: 0.8 });
  pasangMesh(engsel, new BoxGeometry(0.7, 2.02, 0.07), kayu, -0.35 * sisi, 1.01);
  pasangMesh(engsel, new SphereGeometry(0.035, 10, 8), kenop, -0.62 * sisi, 1, 0.055);
  pasangBayangan(engsel);
  const garis = bahanDasar('#ffffff', { map: teksturRetak(), transparent: true, depthWrite: false });
  const retak = pasangMesh(engsel, new PlaneGeometry(0.66, 1.9), garis, -0.35 * sisi, 1.01, 0.04);
  // Both leaves have the one picture; turned over, it does not look copied.
  if (sisi > 0) retak.rotation.z = Math.PI;
  return { engsel, retak };
}

function buatSerpihan(induk: Object3D, kayu: Material) {
  const kelompok = pasangPoros(induk);
  const semua = deret(10, (i) => ({
    papan: pasangMesh(kelompok, new BoxGeometry(0.16 + 0.05 * (i % 3), 0.5 + 0.15 * (i % 4), 0.06), kayu),
    laju: new Vector3(),
  }));
  pasangBayangan(kelompok).visible = false;

  function lontarkan() {
    kelompok.visible = true;
    for (const [i, { papan, laju }] of semua.entries()) {
      papan.position.set((i / 9 - 0.5) * 1.3, 0.4 + 0.35 * (i % 5), 0.05);
      papan.rotation.set(0, 0, 0);
      laju.set((i / 9 - 0.5) * 3, 1.5 + (i % 3), -5 - 1.5 * (i % 4));
      // What flies into the house is hidden within a frame, so two in three spring back onto the porch.
      if (i % 3) laju.z *= -0.12;
    }
  }

  function update(dt: number) {
    for (let i = 0; i < semua.length; i++) {
      const { papan, laju } = semua[i];
      if (papan.position.y <= 0.04 && laju.lengthSq() < 0.05) continue;
      laju.y -= 9 * dt;
      papan.position.addScaledVector(laju, dt);
      papan.rotation.x += (4 + i) * dt;
      papan.rotation.y += (3 - 0.5 * i) * dt;
      if (papan.position.y >= 0.04) continue;
      papan.position.y = 0.04;
      papan.rotation.set(Math.PI / 2, 0.02 * i, 0.9 * i);
      laju.multiplyScalar(0.4);
      laju.y = 0.3 * Math.abs(laju.y);
    }
  }

  return { kelompok, lontarkan, update };
}

/** The double door, in a group whose origin is on the floor at its centre line. */
export function buatDaunPintu(induk: Object3D) {
  const kayu = bahanKayuTeduh(teksturKayu('#c48a50', 4), 0.8);
  const daun = DUA_SISI.map((sisi) => pasangDaun(induk, sisi, kayu));
  const dalam = pasangMesh(induk, new PlaneGeometry(1.42, 2.02), bahanDalam(1.6), 0, 1.01, -0.03);
  const celah = pasangMesh(induk, new PlaneGeometry(0.025, 1.9), bahanJendela(2), 0, 1.01, 0.02);
  const lubang = pasangMesh(daun[0].engsel, new PlaneGeometry(0.26, 0.5), bahanDalam(1.8), 0.38, 1.25, 0.045);
  const serpihan = buatSerpihan(induk, kayu);
  let tingkat = 0;
  let getaran = 0;

  function set(baru: number) {
    tingkat = baru;
    for (const { engsel, retak } of daun) {
      engsel.visible = tingkat < 3;
      retak.visible = tingkat >= 1;
    }
    lubang.visible = tingkat === 2;
    celah.visible = tingkat < 3;
    dalam.visible = tingkat >= 2;
    // Through a broken door the light shines at once; a winner walks in before it.
    dalam.position.z = tingkat === 3 ? 0.02 - LORONG : -0.03;
  }

  function update(dt: number, t: number) {
    getaran = Math.max(0, getaran - 1.8 * dt);
    const gemetar = Math.max(getaran, tingkat === 2 ? 0.25 : 0);
    for (let j = 0; j < daun.length; j++) {
      const { rotation } = daun[j].engsel;
      rotation.z = MIRING[tingkat][j] * (j ? 1 : -0.4) + Math.sin(40 * t + j) * 0.02 * gemetar;
      rotation.y = Math.sin(33 * t + 2 * j) * 0.05 * gemetar;
    }
    if (serpihan.kelompok.visible) serpihan.update(dt);
  }

  set(0);
  return {
    set,
    update,
    tingkat: () => tingkat,
    getar(kuat: number) {
      getaran = Math.min(1, getaran + kuat);
    },
    pecahkan() {
      set(3);
      serpihan.lontarkan();
    },
    pulihkan() {
      set(0);
      serpihan.kelompok.visible = false;
    },
  };
}
