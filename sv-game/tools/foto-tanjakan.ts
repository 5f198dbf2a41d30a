// Stills of Lereng Berani's 3D models: pushers, cars and finish gates.
import { Color, Mesh, MeshStandardMaterial, PlaneGeometry, ShadowMaterial, Vector3 } from 'three';
import { FINISH_GAYA } from '../shared/tanjakan/arena';
import { buatAwanBadai3d } from '../tanjakan/tampilan-3d/benda/efek';
import { createFinish } from '../tanjakan/tampilan-3d/benda/finish';
import { VARIAN_MOBIL } from '../tanjakan/tampilan-3d/mobil';
import { PENDORONG_3D } from '../tanjakan/tampilan-3d/pendorong/tabel';
import { berurutan, simpanKanvas } from './bersama/kanvas';
import { buatKamera, buatLampu, buatPanggung, diStudio, kotakBenda, type Titik } from './bersama/studio';
import { bingkaiKotak, DATAR, parkirMobil, potretMobil, simpanTerpangkas } from './tanjakan/panggung';

export { fotoBensin, fotoWin } from './tanjakan/lambang';
export { fotoLogo } from './tanjakan/logo';

// biome-ignore format: a table
const FOTO_AKSI = [
  'gokartKawan', 'roket', 'trukKawan', 'buldoserKawan', 'sapi', 'mobil', 'gokartLawan', 'trukLawan', 'buldoserLawan',
  'tnt', 'jet', 'jetKawan', 'badai', 'like',
];
/**
 * These kinds are turned half a turn, viewed from the right and given a green light from behind.
 * Kinds outside this list keep their own heading, are viewed from the left and get a red one.
 */
const KAWAN = ['roket', 'gokartKawan', 'trukKawan', 'buldoserKawan', 'jetKawan'];
/** Seen from above, where their wings show. */
const TERBANG = ['roket', 'tnt', 'jet', 'jetKawan'];
/**
 * These belong to neither side, so the coloured light is switched off for them.
 */
const TANPA_TIM = ['like', 'badai'];

/**
 * A plane is built upright, facing +z. The quarter turn lays it flat with its face up, so `lebar`
 * runs along x and `dalam` along z.
 */
const lantai = (lebar: number, dalam: number) => new PlaneGeometry(lebar, dalam).rotateX(-Math.PI / 2);

/**
 * All kinds share one scene with its lights and ground, so each model has to leave before the next
 * one is measured and photographed.
 */
export function fotoAksi({ lebar = 760, tinggi = 520, folder = 'tanjakan-aksi' } = {}) {
  const utama = buatLampu([0xffffff, 2.6, [-4, 8, 7]]);
  utama.castShadow = true;
  utama.shadow.mapSize.set(1024, 1024);
  utama.shadow.normalBias = 0.03;
  // The shadow camera covers 16 by 16 units. Parts of a model outside that square would cast no
  // shadow.
  Object.assign(utama.shadow.camera, { left: -8, right: 8, top: 8, bottom: -8 });
  // Colour, strength and place are only placeholders here; they are set anew for each kind.
  const tepi = buatLampu([0xffffff, 0, [0, 0, 0]]);
  // This material draws nothing but the shadow that falls on it, so the ground itself stays out of
  // the picture.
  const tanah = new Mesh(lantai(40, 40), new ShadowMaterial({ opacity: 0.2 }));
  tanah.receiveShadow = true;
  const scene = buatPanggung([0xeaf4ff, 0x4a4036, 1.35], [0xffd9b0, 1.4, [5, 4, -6]]);
  scene.add(utama, tepi, tepi.target, tanah);

  return diStudio({ lebar, tinggi, pajanan: 1.1, bayangan: true }, (studio) =>
    berurutan(FOTO_AKSI, (kind) => {
      const kawan = KAWAN.includes(kind);
      const benda = kind === 'badai' ? buatAwanBadai3d() : PENDORONG_3D[kind].buat();
      if (kawan) benda.rotation.y = Math.PI;
      scene.add(benda);
      const kotak = kotakBenda(benda);
      const arah: Titik = [kawan ? 0.55 : -0.55, TERBANG.includes(kind) ? 0.95 : 0.42, 1];
      tanah.position.y = kotak.min.y + 0.01;
      tepi.color.set(kawan ? 0x5dff9a : 0xff5a4a);
      tepi.intensity = TANPA_TIM.includes(kind) ? 0 : 2.6;
      // `getCenter` writes the centre into the light's target, and `copy` keeps the later
      // subtraction from moving that target. The light goes 12 units against `arah`, then 6 up:
      // for `trukKawan` that is about (-5.4, 1.9, -9.9) from the centre.
      tepi.position.copy(kotak.getCenter(tepi.target.position)).sub(new Vector3(...arah).setLength(12));
      tepi.position.y += 6;
      const kanvas = studio.potret(scene, bingkaiKotak(kotak, studio.aspek, arah, 0.58, true));
      scene.remove(benda);
      return simpanTerpangkas(folder, kind, kanvas);
    }),
  );
}

export const fotoMobil = ({ lebar = 900, tinggi = 600, folder = 'tanjakan-mobil' } = {}) =>
  diStudio({ lebar, tinggi, pajanan: 1.15 }, (studio) =>
    berurutan(VARIAN_MOBIL, (varian) =>
      simpanTerpangkas(folder, varian, potretMobil(studio, [0.5, 0.22, 1], 0.6, varian)),
    ),
  );

const SIANG = { latar: 0x9fd3ff, langit: 0xeaf4ff, terang: 1.3, surya: 2.6, tanah: 0x5aa83c, jalan: 0x8a6a45 };
const MALAM = { latar: 0x0b1030, langit: 0x8090c0, terang: 0.6, surya: 1.2, tanah: 0x2a2e3a, jalan: 0x4a4f5e };

/**
 * Each style gets a scene of its own, with `neon` alone shown by night. The wide ground lies 0.02
 * below the road, since two planes at the same height would flicker through each other.
 */
export const fotoFinish = ({ lebar = 960, tinggi = 540, folder = 'tanjakan-finish' } = {}) =>
  diStudio({ lebar, tinggi, pajanan: 1.1 }, (studio) =>
    berurutan(FINISH_GAYA, (gaya) => {
      const { latar, langit, terang, surya, tanah, jalan } = gaya === 'neon' ? MALAM : SIANG;
      const scene = buatPanggung([langit, 0x4a4036, terang], [0xffffff, surya, [6, 14, 10]]);
      scene.background = new Color(latar);
      scene.add(
        new Mesh(lantai(200, 60).translate(0, -0.02, 0), new MeshStandardMaterial({ color: tanah, roughness: 0.9 })),
        new Mesh(lantai(200, 5.2), new MeshStandardMaterial({ color: jalan, roughness: 0.9 })),
      );
      const gerbang = createFinish(scene, { ...DATAR, finish: 0, ujung: 34, level: 0 }, gaya);
      gerbang.update(1 / 60, 1.3, 0.6);
      parkirMobil(scene, undefined, 9);
      const kanvas = studio.potret(scene, buatKamera([38, studio.aspek, 0.1, 500], [9, 6.4, 28], [9, 4.3, -3]));
      // The gate is released only after the photo is taken, as the picture needs it still standing
      // in the scene.
      gerbang.dispose();
      return simpanKanvas(`${folder}/${gaya}.webp`, kanvas, 0.9);
    }),
  );
