import {
  type Camera,
  Color,
  DirectionalLight,
  Fog,
  Group,
  HemisphereLight,
  type Object3D,
  type Scene,
  Vector3,
} from 'three';
import { jepit } from '../../../runtime/tiga-d/kit';
import { gelapkanPantulan, warnaiPantulan } from '../../../runtime/tiga-d/pantulan';
import type { Lintasan, TemaArena } from '../../tipe';
import { lepaskan } from '../bantu';
import { DARI_SURYA, hematBayangan, KOTAK_BAYANGAN } from '../pandangan';
import { buatBukit3d, buatJalan3d, buatSiluetBukit3d } from './jalan';
import { buatBintang3d, buatBumi3d, buatIsiLangit, buatKubahLangit3d, buatMatahari3d } from './langit';
import { buatPemandangan3d } from './pemandangan';

/** The standing world of one track. */
export interface Dunia3d {
  root: Group;
  /** Takes its place in the scene, with its sky and fog. */
  tampilkan(): void;
  /** Darkness of a storm, 0 to 1. */
  setGelap(tingkat: number): void;
  /** Once a frame, after the camera has moved. */
  update(dt: number, carX: number, carY: number, kamera: Camera): void;
  /** Takes the world out of the scene; its memory is free once the next one has been drawn. */
  dispose(): void;
}

export interface OpsiDunia {
  /** Side of the sun's shadow map in pixels. */
  shadow?: number;
  /** Stays out of the scene until `tampilkan`. */
  nanti?: boolean;
}

const BADAI = new Color(0x2b313d);

/** Keeps x within half of `lebar` on either side of 0. */
const lingkar = (x: number, lebar: number) => (((x % lebar) + lebar) % lebar) - lebar / 2;

const kanan = new Vector3(0, 1, 0).cross(DARI_SURYA).normalize();
const atas = DARI_SURYA.clone().cross(kanan).normalize();

/**
 * Moves a point across the sunlight to the nearest pixel of the shadow map: the map then travels in whole pixels, and
 * the edges of shadows stand still while the car drives.
 */
function kePikselBayangan(titik: Vector3, ukuran: number) {
  const { left, right, top, bottom } = KOTAK_BAYANGAN;
  const lebar = (right - left) / ukuran;
  const tinggi = (top - bottom) / ukuran;
  const u = titik.dot(kanan);
  const v = titik.dot(atas);
  titik.addScaledVector(kanan, Math.round(u / lebar) * lebar - u);
  titik.addScaledVector(atas, Math.round(v / tinggi) * tinggi - v);
}

/**
 * Worlds that are over, by their scene. Their shaders are those of the next track: let go of before it has been drawn,
 * they would all be compiled anew and stall the start of the round.
 */
const berlalu = new WeakMap<Scene, Group[]>();

/** How far towards the edge of the picture the sun and the earth may stand. */
const MAKS_KE_TEPI = { x: 0.62, y: 0.16 };

/** Puts a body this far from the camera, but into the picture: an upright screen shows a narrow piece of the sky. */
function taruhDiLangit(benda: Object3D, { position, projectionMatrix }: Camera, x: number, y: number, z: number) {
  const tepiX = (MAKS_KE_TEPI.x * -z) / projectionMatrix.elements[0];
  const tepiY = (MAKS_KE_TEPI.y * -z) / projectionMatrix.elements[5];
  benda.position.set(position.x + jepit(x, -tepiX, tepiX), position.y + Math.min(y, tepiY), position.z + z);
}

export function buatDunia3d(
  scene: Scene,
  track: Lintasan,
  tema: TemaArena,
  { shadow = 2048, nanti = false }: OpsiDunia = {},
): Dunia3d {
  const fromX = -90;
  const toX = track.ujung + 160;
  const diBulan = tema.kunci === 'bulan';
  const root = new Group();

  const latar = new Color(tema.langit[1]);
  const kabut = new Fog(tema.kabut, 160, 900);
  const kubah = buatKubahLangit3d(...tema.langit);
  const bukit = buatBukit3d(track, tema, fromX, toX);
  const [dekat, tengah, jauh] = tema.bukit;
  const udara = new Color(tema.kabut);
  const siluet = (
    [
      { warna: new Color(dekat).lerp(new Color(tengah), 0.5), z: -150, amplitudo: 11, lebih: 300, benih: 3, naik: -13 },
      { warna: new Color(tengah), z: -260, amplitudo: 14, lebih: 400, benih: 1, naik: -16 },
      { warna: new Color(jauh), z: -520, amplitudo: 26, lebih: 800, benih: 2, naik: -22, bentuk: 'gunung' },
    ] as const
  ).map(({ lebih, benih, naik, ...opsi }) => ({
    warna: opsi.warna,
    mesh: buatSiluetBukit3d({
      ...opsi,
      kabut: udara,
      fromX: fromX - lebih,
      toX: toX + lebih,
      seed: track.seed + benih,
    }),
    naik,
  }));
  const matahari = buatMatahari3d(tema.matahari);
  root.add(kubah, ...buatJalan3d(track, tema, fromX, toX, 1), bukit, ...siluet.map(({ mesh }) => mesh));
  const pemandangan = buatPemandangan3d(track, tema, bukit, fromX, toX);
  root.add(pemandangan, matahari);

  const bumi = diBulan ? buatBumi3d() : null;
  const isi = diBulan ? null : buatIsiLangit(track.seed + 40);
  if (bumi) {
    kubah.add(buatBintang3d());
    root.add(bumi);
  }
  if (isi) root.add(...[...isi.awan, ...isi.burung].map(({ sprite }) => sprite));

  const langit = diBulan ? new HemisphereLight(0x8090c0, 0x202028, 0.7) : new HemisphereLight(0xdff1ff, 0x5a4a30, 1.15);
  const surya = new DirectionalLight(tema.kunci === 'gurun' ? 0xfff0d8 : 0xffffff, diBulan ? 2 : 2.6);
  surya.castShadow = true;
  surya.shadow.mapSize.set(shadow, shadow);
  surya.shadow.bias = -0.0006;
  surya.shadow.normalBias = 0.04;
  Object.assign(surya.shadow.camera, KOTAK_BAYANGAN);
  hematBayangan(surya);
  root.add(langit, surya, surya.target);

  const dasar = {
    langit: langit.intensity,
    surya: surya.intensity,
    latar: latar.clone(),
    kabut: kabut.color.clone(),
    atas: kubah.atas.clone(),
    bawah: kubah.bawah.clone(),
    burung: isi?.bahanBurung.opacity ?? 0,
  };
  let gelap = -1;
  let jam = 0;
  let gambarKe = 0;

  function tampilkan() {
    scene.background = latar;
    scene.fog = kabut;
    warnaiPantulan(tema);
    gelapkanPantulan(0);
    scene.add(root);
  }
  if (!nanti) tampilkan();

  return {
    root,
    tampilkan,
    setGelap(tingkat) {
      if (Math.abs(tingkat - gelap) < 0.003) return;
      gelap = tingkat;
      gelapkanPantulan(tingkat);
      langit.intensity = dasar.langit * (1 - 0.5 * tingkat);
      surya.intensity = dasar.surya * (1 - 0.75 * tingkat);
      latar.lerpColors(dasar.latar, BADAI, 0.85 * tingkat);
      kabut.color.lerpColors(dasar.kabut, BADAI, 0.85 * tingkat);
      kubah.atas.lerpColors(dasar.atas, BADAI, 0.9 * tingkat);
      kubah.bawah.lerpColors(dasar.bawah, BADAI, 0.8 * tingkat);
      for (const { mesh, warna } of siluet) mesh.material.color.lerpColors(warna, BADAI, 0.8 * tingkat);
      matahari.material.opacity = 1 - tingkat;
      isi?.bahanAwan.color.setScalar(1 - 0.65 * tingkat);
      if (isi) isi.bahanBurung.opacity = dasar.burung * (1 - tingkat);
    },
    update(dt, carX, carY, kamera) {
      const mata = kamera.position;
      jam += dt;
      // The first frame has been drawn when the second one begins.
      if (++gambarKe === 2) for (const lama of berlalu.get(scene)?.splice(0) ?? []) lepaskan(lama);
      surya.target.position.set(carX, carY, 0);
      kePikselBayangan(surya.target.position, shadow);
      surya.position.copy(surya.target.position).add(DARI_SURYA);
      pemandangan.userData.sekitar(mata.x);
      kubah.position.copy(mata);
      for (const { mesh, naik } of siluet) mesh.position.y = mata.y + naik;
      taruhDiLangit(matahari, kamera, 230, 150, -560);
      if (bumi) taruhDiLangit(bumi, kamera, -260, 120, -540);
      if (!isi) return;
      for (const awan of isi.awan) {
        awan.ox -= awan.v * dt;
        awan.sprite.position.set(mata.x + lingkar(awan.ox - 0.15 * mata.x, 900), mata.y + awan.oy, awan.z);
      }
      for (const burung of isi.burung) {
        burung.ox += burung.v * dt;
        burung.sprite.position.set(
          mata.x + lingkar(burung.ox - 0.3 * mata.x, 700),
          mata.y + burung.oy + 3 * Math.sin(0.7 * jam + burung.ph),
          burung.z,
        );
        const kepak = 0.35 + 0.25 * Math.abs(Math.sin(6 * jam + burung.ph));
        burung.sprite.scale.set(burung.ukuran, burung.ukuran * kepak, 1);
      }
    },
    dispose() {
      root.removeFromParent();
      surya.dispose();
      if (!berlalu.has(scene)) berlalu.set(scene, []);
      berlalu.get(scene)!.push(root);
    },
  };
}
