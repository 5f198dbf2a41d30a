/*
 * Builds a dark finish gate lit by coloured tubes and searchlights, and returns one mover for the
 * pulse and one for the beams. The tubes share one material per colour, so the pulse sets two
 * colours and all tubes follow. Each beam hangs in a group of its own at its lamp, and the second
 * mover turns that group.
 */
import { AdditiveBlending, ConeGeometry, DoubleSide, Group, Mesh, PlaneGeometry, SphereGeometry } from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { hidup, kotak, silinder, taruh } from '../../bantu';
import { pudarkan } from '../api';
import {
  bahanPolos,
  type Penggerak,
  pasangLantaiFinish,
  pasangTembokBan,
  tiang,
  tulisPapan,
  type ZonaFinish,
} from './bagian';

const SIAN = '#22e4ff';
const MAGENTA = '#ff4fd8';

/** Only what is brighter than white glows. */
const PENDAR = 1.7;

const teksturPapan = () =>
  buatTeksturKanvas(1024, 250, (ctx) => {
    ctx.beginPath();
    ctx.roundRect(6, 6, 1012, 238, 40);
    ctx.fillStyle = 'rgba(8,8,20,.85)';
    ctx.fill();
    // The dark plate is filled before any shadow is set, so it gets no halo. The outline glows
    // cyan, and the shadow colour then changes to magenta ahead of the letters.
    ctx.strokeStyle = ctx.shadowColor = SIAN;
    ctx.lineWidth = 10;
    ctx.shadowBlur = 30;
    ctx.stroke();
    ctx.shadowColor = MAGENTA;
    ctx.shadowBlur = 40;
    tulisPapan(ctx, 512, 133, { ukuran: 150, warna: '#ffe6fb', garis: MAGENTA, tebal: 10 });
  });

/** Dark frames with pulsing tubes of light, and searchlights. */
export function gerbangNeon(grup: Group, zona: ZonaFinish): Penggerak[] {
  const { finish, ujung, level } = zona;
  pasangLantaiFinish(grup, zona, '#10121a', '#1d2240');
  pasangTembokBan(grup, zona, [SIAN, MAGENTA]);

  const sian = hidup(bahanPolos(SIAN));
  const magenta = hidup(bahanPolos(MAGENTA));
  const rangka = bahanStandar(0x0d0f16, { roughness: 0.3, metalness: 0.6 });
  taruh(grup, kotak(sian, ujung - finish, 0.08, 0.12), (finish + ujung) / 2, level + 0.06, 2.75);
  for (const x of [finish - 5, finish + 5]) {
    taruh(grup, kotak(rangka, 0.8, 8.6, 0.8), x, level + 4.3, -3.9);
    for (const dx of [0.42, -0.42]) taruh(grup, silinder(sian, 0.06, 0.06, 8.2, 8), x + dx, level + 4.3, -3.48);
  }
  taruh(grup, kotak(rangka, 10.8, 0.8, 0.8), finish, level + 8.9, -3.9);
  for (const dy of [0.42, -0.42]) {
    taruh(grup, silinder(magenta, 0.06, 0.06, 10.6, 8, 'x'), finish, level + 8.9 + dy, -3.48);
  }
  const papan = bahanPolos(0xffffff, { transparent: true, map: teksturPapan() });
  taruh(grup, new Mesh(new PlaneGeometry(8.6, 2.1), papan), finish, level + 7.1, -3.45);

  const lampu = bahanPolos(0xffffff);
  const sorot: Group[] = [];
  for (let x = finish + 8; x < ujung - 2; x += 9) {
    taruh(grup, tiang(rangka, 6.2, 0.1), x, level, -3.6);
    taruh(grup, new Mesh(new SphereGeometry(0.3, 16, 12), lampu), x, level + 6.3, -3.6);
    // Steps of 9 fall in the two halves of 18 by turns, so for positive x the colours alternate:
    // 30 leaves 12 and is magenta, 39 leaves 3 and is cyan.
    const berkas = bahanPolos(x % 18 < 9 ? SIAN : MAGENTA, {
      transparent: true,
      opacity: 0.16,
      blending: AdditiveBlending,
      depthWrite: false,
      side: DoubleSide,
      vertexColors: true,
    });
    // Moved down by half its height, the cone has its tip at the origin, so turning dudukan swings
    // the beam about the lamp.
    const kerucut = new ConeGeometry(2.2, 6.2, 24, 4, true).translate(0, -3.1, 0);
    pudarkan(kerucut, 6.2);
    const dudukan = taruh(grup, new Group(), x, level + 6.3, -3.6);
    dudukan.add(new Mesh(kerucut, berkas));
    sorot.push(dudukan);
  }

  return [
    (_dt, t, tahan) => {
      // k runs from 1.7 * 0.5 = 0.85 up to 1.7, and the fixed factors below keep the hue while the
      // brightness changes.
      const k = PENDAR * (0.75 + 0.25 * Math.sin((3 + 9 * tahan) * t));
      sian.color.setRGB(1.4 * 0.13 * k, 0.89 * k, k);
      magenta.color.setRGB(k, 0.31 * k, 0.85 * k);
    },
    (_dt, t, tahan) => {
      for (let j = 0; j < sorot.length; j++) {
        sorot[j].rotation.z = 0.55 * Math.sin((0.9 + 2 * tahan) * t + 1.3 * j);
        // Stays between 0.1 and 0.4, so the beam always leans away from the camera side.
        sorot[j].rotation.x = 0.25 + 0.15 * Math.cos(0.7 * t + j);
      }
    },
  ];
}
