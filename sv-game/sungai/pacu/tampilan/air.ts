import { CylinderGeometry, Mesh, MeshStandardMaterial, type Scene, type Vector3 } from 'three';
import { acakSekitar } from '../../../shared/acak';
import { buatKolamTitik, buatTeksturKilau } from '../../bersama/titik';
import type { Kayu } from '../inti/kayu';

/** The spray of paddles, logs and actions. */
export function buatCipratan(scene: Scene, partikel: number) {
  const kolam = buatKolamTitik({
    banyak: Math.round(2400 * partikel),
    bahan: { size: 0.3, color: 0xf2f8ff, map: buatTeksturKilau() },
  });
  scene.add(kolam.points);

  function cipratkan({ x, y, z }: Vector3, kuat: number) {
    for (let sisa = Math.round(5 + 7 * kuat); sisa > 0; sisa--) {
      // A blade is under water when it throws; its drops start at the surface.
      const tinggi = Math.max(0, y) + 0.05;
      kolam.lepas(
        x + acakSekitar(0.2),
        tinggi,
        z + acakSekitar(0.2),
        acakSekitar(0.8),
        1.2 + Math.random() * 2.2 * kuat,
        0.8 + Math.random() * 1.5,
        0.9,
      );
    }
  }

  return { points: kolam.points, step: kolam.step, cipratkan };
}

/** Gives the function that floats the logs where the rules have them. */
export function buatGambarKayu(scene: Scene, daftar: readonly Kayu[]) {
  const bentuk = new CylinderGeometry(0.22, 0.26, 2.6, 12).rotateZ(Math.PI / 2);
  const bahan = new MeshStandardMaterial({ color: 0x6b4a2b, roughness: 0.9 });
  const batang = daftar.map(() => new Mesh(bentuk, bahan));
  scene.add(...batang);
  return (jam: number) => {
    for (let i = 0; i < batang.length; i++) {
      const { aktif, x, z } = daftar[i];
      batang[i].visible = aktif;
      batang[i].position.set(x, 0.1 + 0.04 * Math.sin(2 * jam + z), z);
    }
  };
}
