/*
 * Builds a red and white finish gate and returns one mover for the flag on top and one for the row
 * of tall banners. Each cloth has its own geometry from buatBendera, which kibar bends in place,
 * so cloths cannot share one. The number of banners follows from the length of the zone, and the
 * second mover runs over whatever was collected.
 */
import { ConeGeometry, type Group, Mesh, TorusGeometry } from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { kotak, taruh } from '../../bantu';
import {
  type Bendera,
  bahanLukis,
  buatBendera,
  type Penggerak,
  pasangLantaiFinish,
  pasangPapan,
  pasangTembokBan,
  pasangTepi,
  teksturPita,
  tiang,
  tulisPapan,
  type ZonaFinish,
} from './bagian';

const MERAH = '#d81e2c';
const PUTIH = '#ffffff';
const UMBUL = [
  [MERAH, '#ffd23f', '#2fa04a'],
  ['#ffd23f', '#2b6fd6', PUTIH],
  ['#2fa04a', '#ff8a1f', MERAH],
  ['#ff6bcb', '#ffd23f', '#2b6fd6'],
];

/** Red and white for independence day, with a flag on top and tall festival banners on bamboo. */
export function gerbangMerdeka(grup: Group, zona: ZonaFinish): Penggerak[] {
  const { finish, ujung, level } = zona;
  pasangLantaiFinish(grup, zona, PUTIH, MERAH);
  pasangTepi(grup, zona, MERAH, PUTIH);
  pasangTembokBan(grup, zona, [MERAH, PUTIH]);

  const belang = teksturPita(
    64,
    512,
    Array.from({ length: 8 }, (_, i) => (i % 2 ? PUTIH : MERAH)),
  );
  const bahanBelang = bahanStandar(0xffffff, { roughness: 0.55, map: belang });
  const emas = bahanStandar(0xffd23f, { metalness: 0.4, roughness: 0.4 });
  const alas = bahanStandar(0xffffff);
  for (const x of [finish - 4.9, finish + 4.9]) {
    taruh(grup, kotak(bahanBelang, 0.9, 7.6, 0.9), x, level + 3.8, -3.9);
    // A cone with four sides has its corners on the axes, so the turn of 45 degrees lines its
    // faces up with the square post.
    taruh(grup, new Mesh(new ConeGeometry(0.75, 1.3, 4).rotateY(Math.PI / 4), emas), x, level + 9.6, -3.9);
    taruh(grup, kotak(alas, 1.3, 0.5, 1.3), x, level + 0.25, -3.9);
  }
  const muka = bahanLukis(1024, 184, (ctx) => {
    ctx.fillStyle = MERAH;
    ctx.fillRect(0, 0, 1024, 92);
    ctx.fillStyle = PUTIH;
    ctx.fillRect(0, 92, 1024, 92);
    tulisPapan(ctx, 512, 98, { ukuran: 132, warna: '#ffd23f', garis: '#3a0008', tebal: 18 });
  });
  pasangPapan(grup, [10.6, 1.9, 0.4], muka, MERAH, finish, level + 8.2, -3.7);

  const logam = bahanStandar(0xeeeeee, { metalness: 0.6, roughness: 0.3 });
  // The pole starts where the sign ends, at 8.2 + 1.9 / 2 = 9.15 above the level.
  taruh(grup, tiang(logam, 3.2, 0.06), finish, level + 9.15, -3.7);
  const sangSaka = buatBendera(2.2, 1.4, teksturPita(64, 64, [MERAH, PUTIH]));
  taruh(grup, sangSaka.mesh, finish, level + 11.9, -3.7);

  const bambu = bahanStandar(0xc9a25a, { roughness: 0.7 });
  const buku = bahanStandar(0x8a6a30);
  const cincin = new TorusGeometry(0.085, 0.025, 6, 10).rotateX(Math.PI / 2);
  const umbul: { bendera: Bendera; x: number }[] = [];
  for (let x = finish + 6.5; x < ujung - 1.5; x += 5.2) {
    taruh(grup, tiang(bambu, 7, 0.08), x, level, -3.4);
    for (let k = 0; k < 5; k++) taruh(grup, new Mesh(cincin, buku), x, level + 1 + 1.2 * k, -3.4);
    // Here umbul.length is still this banner's own index, so the palettes repeat after the fourth.
    // The cloth is tall and narrow, hence more segments up (12) than across (4).
    const bendera = buatBendera(0.75, 4.6, teksturPita(32, 192, UMBUL[umbul.length % UMBUL.length]), [4, 12]);
    taruh(grup, bendera.mesh, x + 0.05, level + 4.4, -3.4);
    umbul.push({ bendera, x });
  }

  return [
    (_dt, t, tahan) => sangSaka.kibar(t, 1.2 + tahan, 7 + 5 * tahan),
    (_dt, t, tahan) => {
      // Adding x to the time puts neighbouring banners out of step. The free edge swings by 0.22 *
      // 1.4, about 0.31, and by more while the finish is held.
      for (const { bendera, x } of umbul) bendera.kibar(t + x, 1.4 + tahan, 5 + 5 * tahan);
    },
  ];
}
