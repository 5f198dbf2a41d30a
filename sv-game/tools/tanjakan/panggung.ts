/*
 * Sets up the car and the camera for still pictures, and trims what comes out. potretMobil lets
 * the car settle in a fresh scene, moves it to the origin, measures its box and has bingkaiKotak
 * derive a camera from that box. The trimming helpers refuse an empty canvas, so a failed picture
 * cannot be saved unnoticed.
 */
import { type Box3, type Scene, Vector3 } from 'three';
import { buatMobilAwal, langkahMobil } from '../../tanjakan/inti/mobil';
import { buatMobilHost3d } from '../../tanjakan/tampilan-3d/mobil';
import { type Kanvas, simpanKanvas } from '../bersama/kanvas';
import { pangkasTampak } from '../bersama/pangkas';
import { buatKamera, buatPanggung, kotakBenda, type Studio, type Titik } from '../bersama/studio';

export const DATAR = { h: () => 0, dh: () => 0 };
/**
 * Half of the 26-degree view that bingkaiKotak asks for; the two must change together.
 */
const TAN_LENSA = Math.tan((13 * Math.PI) / 180);

/** The host's car at rest on its springs, on a level road. */
export function parkirMobil(scene: Scene, varian?: string, x = 0) {
  const mobil = buatMobilAwal(DATAR, x);
  const env = { ...DATAR, dorong: 0, mesin: 1, cengkeram: 1, bensinAda: true, tembokAda: false, ujung: 1e9 };
  // Two seconds of physics in 240 steps, without gas or brake, let the springs come to rest before
  // the model copies the car's state.
  for (let i = 0; i < 240; i++) langkahMobil(mobil, 1 / 120, { gas: false, rem: false }, env);
  const model = buatMobilHost3d(scene, { varian });
  model.update(mobil, 1 / 60, { nitro: false, perisai: false, lumpur: false, gas: false, t: 0 });
  return model.root;
}

/** `rapat` draws the camera nearer; `dalam` lets a deep subject keep it away. */
export function bingkaiKotak(kotak: Box3, aspek: number, arah: Titik, rapat: number, dalam = false) {
  const pusat = kotak.getCenter(new Vector3());
  const ukuran = kotak.getSize(new Vector3());
  // Whole sizes are divided by the tangent of half the view, so a `rapat` of 0.5 would just fit
  // the box's middle plane. A box 2 high gives about 8.66, and 0.5 makes that 4.33. The larger
  // need of height and width wins.
  const jarak = rapat * Math.max(ukuran.y / TAN_LENSA, ukuran.x / (TAN_LENSA * aspek), dalam ? ukuran.z : 0);
  // Only the direction of `arah` counts, as its length is replaced. The share of the diagonal is
  // added after `rapat`, which therefore does not shrink it.
  const dari = new Vector3(...arah).setLength(jarak + 0.3 * ukuran.length()).add(pusat);
  return buatKamera([26, aspek, 0.1, 300], dari, pusat);
}

export function potretMobil(studio: Studio, arah: Titik, rapat: number, varian?: string): Kanvas {
  const scene = buatPanggung([0xeaf4ff, 0x4a4036, 1.4], [0xffffff, 2.8, [4, 8, 7]], [0xffd9b0, 1.6, [-5, 4, -6]]);
  const mobil = parkirMobil(scene, varian);
  mobil.position.set(0, 0, 0);
  return studio.potret(scene, bingkaiKotak(kotakBenda(mobil), studio.aspek, arah, rapat));
}

export function pangkasTanjakan(nama: string, kanvas: Kanvas, tepi = 6): Kanvas {
  const hasil = pangkasTampak(kanvas, 40, tepi);
  if (!hasil) throw new Error(`gambar ${nama} kosong`);
  return hasil;
}

export const simpanTerpangkas = (folder: string, nama: string, kanvas: Kanvas) =>
  simpanKanvas(`${folder}/${nama}.webp`, pangkasTanjakan(nama, kanvas));
