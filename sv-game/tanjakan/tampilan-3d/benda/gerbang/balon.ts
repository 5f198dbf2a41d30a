/*
 * Builds the balloon finish gate into the given group and hands back the one mover that animates
 * it. Balloon and pennant rest positions are first gathered in plain arrays, which give two
 * instanced meshes their size. The mover reads those arrays every frame and adds its motion to the
 * stored positions without changing them, so no state is carried from frame to frame.
 */
import { Color, DoubleSide, Group, InstancedMesh, Mesh, ShapeGeometry, SphereGeometry, TorusGeometry } from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { bentuk, hidup, silinder, taruh } from '../../bantu';
import {
  bahanLukis,
  letakkan,
  type Penggerak,
  pasangLantaiFinish,
  pasangPapan,
  pasangTembokBan,
  pasangTepi,
  tulisPapan,
  type ZonaFinish,
} from './bagian';

const PALET = ['#ff3b5c', '#ffd23f', '#3a8bff', '#2fd06a', '#ff6bcb', '#ff8a1f'].map((warna) => new Color(warna));
/**
 * Rounds and wraps any finite number, since callers pass sums such as k + x0 that may be
 * fractional or negative. For -1.7 the rounding gives -2, the remainder stays -2, and adding 6
 * before the second remainder gives index 4.
 */
const warnaPalet = (n: number) => PALET[((Math.round(n) % PALET.length) + PALET.length) % PALET.length];

interface Balon {
  x: number;
  y: number;
  z: number;
  fase: number;
}

/** A half ring of air, bunches of balloons and a row of pennants. */
export function gerbangBalon(grup: Group, zona: ZonaFinish): Penggerak[] {
  const { finish, ujung, level } = zona;
  pasangLantaiFinish(grup, zona, '#ffffff', '#ffd23f');
  pasangTepi(grup, zona, '#ff3b5c', '#ffd23f');
  pasangTembokBan(grup, zona, ['#ff3b5c', '#ffd23f']);

  const busur = taruh(grup, hidup(new Group()), finish, level, -3.9);
  const kain = ['#e8243c', '#ffd23f'].map((warna) => bahanStandar(warna, { roughness: 0.45 }));
  const ruas = new TorusGeometry(5.4, 0.82, 12, 10, Math.PI / 10);
  for (let k = 0; k < 10; k++) taruh(busur, new Mesh(ruas, kain[k % 2]), 0, 0, 0, (k * Math.PI) / 10);
  const kaki = bahanStandar(0x1d2530);
  for (const x of [5.4, -5.4]) taruh(grup, silinder(kaki, 0.95, 1.05, 0.7, 16), finish + x, level + 0.35, -3.9);

  const muka = bahanLukis(768, 206, (ctx) => {
    ctx.fillStyle = '#e8243c';
    ctx.fillRect(0, 0, 768, 206);
    ctx.beginPath();
    ctx.roundRect(4, 4, 760, 198, 60);
    ctx.fill();
    ctx.strokeStyle = '#ffffff';
    ctx.lineWidth = 12;
    ctx.stroke();
    tulisPapan(ctx, 384, 109, { ukuran: 128, warna: '#ffffff', garis: '#7a0016' });
  });
  pasangPapan(grup, [5.6, 1.5, 0.3], muka, '#e8243c', finish, level + 3.9, -3.6);

  const balon: (Balon & { warna: Color })[] = [];
  const tali = bahanStandar(0xeeeeee);
  const gugus = (n: number, x0: number, z0: number) => {
    for (let k = 0; k < n; k++) {
      const sudut = (2 * Math.PI * k) / n;
      const h = 2.6 + 0.55 * (k % 3);
      const x = x0 + 0.55 * Math.cos(sudut);
      const z = z0 + 0.35 * Math.sin(sudut);
      balon.push({ x, y: level + h, z, fase: 1.7 * k + x0, warna: warnaPalet(k + x0) });
      // The string stays still and ends at the balloon's rest height. The balloon bobs by at most
      // 0.12 + 0.18 = 0.3 and measures about 0.5 from centre to top, so the string's end stays
      // inside it.
      taruh(grup, silinder(tali, 0.01, 0.01, h, 4), x, level + h / 2, z);
    }
  };
  gugus(6, finish - 6.7, -3.5);
  gugus(6, finish + 6.7, -3.5);
  gugus(7, ujung - 2.5, -3.4);
  const karet = bahanStandar(0xffffff, { roughness: 0.25, metalness: 0.1 });
  // The instance count is fixed here, so every gugus call has to come before this line.
  const kumpulan = new InstancedMesh(new SphereGeometry(0.42, 16, 12).scale(1, 1.18, 1), karet, balon.length);
  for (const [i, { warna }] of balon.entries()) kumpulan.setColorAt(i, warna);

  const dari = finish + 7.8;
  const sampai = ujung - 1;
  // Gives level + 3.6 at both ends and 0.7 less halfway. In a zone too short for dari to lie
  // before sampai, the loop below never runs and no pennant is hung.
  const melendut = (x: number) => level + 3.6 - 0.7 * Math.sin((Math.PI * (x - dari)) / (sampai - dari));
  const panji: { x: number; y: number }[] = [];
  const benang = bahanStandar(0xffffff);
  for (let j = 0; dari + 0.8 * j < sampai; j++) {
    const x = dari + 0.8 * j;
    // The last piece is cut off at sampai, so the line does not run past its end.
    const lanjut = Math.min(x + 0.8, sampai);
    panji.push({ x, y: melendut(x) });
    // The line sags with the pennants that hang from it.
    const naik = melendut(lanjut) - melendut(x);
    const ruasBenang = silinder(benang, 0.02, 0.02, Math.hypot(lanjut - x, naik), 4, 'x');
    const tengah = (melendut(x) + melendut(lanjut)) / 2;
    taruh(grup, ruasBenang, (x + lanjut) / 2, tengah, -3.3, Math.atan2(naik, lanjut - x));
  }
  const segitiga = new ShapeGeometry(
    bentuk([
      [-0.32, 0],
      [0.32, 0],
      [0, -0.6],
    ]),
  );
  const deret = new InstancedMesh(segitiga, bahanStandar(0xffffff, { side: DoubleSide }), panji.length);
  for (let j = 0; j < panji.length; j++) deret.setColorAt(j, warnaPalet(j));
  grup.add(kumpulan, deret);

  const gerakkan: Penggerak = (_dt, t, tahan) => {
    for (let i = 0; i < balon.length; i++) {
      const { x, y, z, fase } = balon[i];
      const naik = (0.12 + 0.18 * tahan) * Math.sin(2.2 * t + fase);
      letakkan(kumpulan, i, x, y + naik, z, 0, 0, 0.15 * Math.sin(1.6 * t + fase));
    }
    for (let j = 0; j < panji.length; j++) {
      letakkan(deret, j, panji[j].x, panji[j].y, -3.3, 0.35 * Math.sin((4 + 6 * tahan) * t + j), 0, 0);
    }
    busur.scale.setScalar(1 + 0.01 * Math.sin(3 * t) + 0.03 * tahan * Math.sin(10 * t));
  };
  // Balloons and pennants get their places only through letakkan, so one call puts them in
  // position before the first frame.
  gerakkan(0, 0, 0);
  return [gerakkan];
}
