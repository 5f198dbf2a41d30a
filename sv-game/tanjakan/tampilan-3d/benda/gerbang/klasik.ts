/*
 * Builds a steel finish gate and returns two movers, one for the flags and one for the signal
 * lamps. The build step collects the flags and the lamp materials in arrays, and the movers reach
 * them through those arrays every frame. Both work from game time and the held fraction alone, so
 * a skipped frame leaves nothing to catch up.
 */
import { Color, Group, Mesh, SphereGeometry } from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { hidup, type Sumbu, silinder, taruh } from '../../bantu';
import {
  type Bendera,
  bahanLukis,
  bahanPolos,
  buatBendera,
  type Penggerak,
  pasangLantaiFinish,
  pasangPapan,
  pasangTembokBan,
  pasangTepi,
  teksturCatur,
  tiang,
  tulisPapan,
  type ZonaFinish,
} from './bagian';

const KUNING = new Color(0xffe14a);
const MERAH = new Color(0xff3b2a);
const REDUP_KUNING = new Color(0x3a2a08);
const REDUP_MERAH = new Color(0x3a1010);

/** Steel trusses with a banner, signal lamps that chase, and chequered flags. */
export function gerbangKlasik(grup: Group, zona: ZonaFinish): Penggerak[] {
  const { finish, ujung, level } = zona;
  pasangLantaiFinish(grup, zona, '#ffffff', '#111111');
  pasangTepi(grup, zona);
  pasangTembokBan(grup, zona);

  const baja = bahanStandar(0xb8bec7, { roughness: 0.35, metalness: 0.7 });
  const pipa = (panjang: number, sumbu: Sumbu = 'y') => silinder(baja, 0.06, 0.06, panjang, 6, sumbu);
  for (const x of [finish - 5, finish + 5]) {
    const menara = taruh(grup, new Group(), x, level, -3.8);
    for (const dx of [0.35, -0.35]) for (const dz of [0.35, -0.35]) taruh(menara, pipa(9), dx, 4.5, dz);
    for (let k = 1; k <= 8; k++) {
      taruh(menara, pipa(1), 0, 1.1 * k, 0.35, Math.PI / 2 - 0.9);
      taruh(menara, pipa(1), 0, 1.1 * k, -0.35, 0.9 - Math.PI / 2);
    }
  }
  const atas = taruh(grup, new Group(), finish, level + 8.6, -3.8);
  for (const y of [0.35, -0.35]) for (const z of [0.35, -0.35]) taruh(atas, pipa(10.8, 'x'), 0, y, z);
  for (let k = 0; k < 12; k++) taruh(atas, pipa(0.95), -5 + 0.9 * k, 0, 0.35).rotation.x = Math.PI / 4;

  const muka = bahanLukis(1024, 200, (ctx) => {
    ctx.fillStyle = '#ffffff';
    ctx.fillRect(0, 0, 1024, 200);
    ctx.fillStyle = '#111111';
    // The 32 squares of 32 pixels fill the width of 1024, even ones along the bottom (168 + 32 =
    // 200) and odd ones along the top.
    for (let i = 0; i < 32; i++) ctx.fillRect(32 * i, i % 2 ? 0 : 168, 32, 32);
    tulisPapan(ctx, 512, 106, { ukuran: 118, warna: '#111111' });
  });
  pasangPapan(grup, [9.4, 1.9, 0.25], muka, '#111111', finish, level + 7.3, -3.5);

  const lampu = Array.from({ length: 6 }, (_, k) => {
    // Each lamp needs a material of its own, because the mover recolours the lamps one by one.
    const bahan = hidup(bahanPolos(REDUP_MERAH));
    taruh(grup, new Mesh(new SphereGeometry(0.22, 12, 8), bahan), finish - 3.75 + 1.5 * k, level + 9.15, -3.4);
    return bahan;
  });

  const bahanTiang = bahanStandar(0xdddddd, { metalness: 0.5, roughness: 0.4 });
  const bendera: Bendera[] = [];
  // A zone 20 long gets flags at 6 and 13 past the finish; the next, at 20, is over the limit of
  // 18. A zone of 8 or less gets none.
  for (let x = finish + 6; x < ujung - 2; x += 7) {
    taruh(grup, tiang(bahanTiang, 4.2, 0.05), x, level, -3.3);
    const satu = buatBendera(1.6, 1.05, teksturCatur(6, 4, '#ffffff', '#111111'));
    taruh(grup, satu.mesh, x, level + 3.6, -3.3);
    bendera.push(satu);
  }

  return [
    (_dt, t, tahan) => {
      for (const satu of bendera) satu.kibar(t, 1 + 0.8 * tahan, 6 + 6 * tahan);
    },
    (_dt, t, tahan) => {
      const langkah = Math.floor(6 * t);
      for (let k = 0; k < lampu.length; k++) {
        // Using copy leaves the shared colour constants untouched. At t = 0.5 langkah is 3, so
        // lamp 0 is red and lamp 1 yellow, and at the next step, a sixth of a second later, they
        // swap.
        if (tahan > 0) lampu[k].color.copy((langkah + k) % 2 ? MERAH : KUNING);
        else lampu[k].color.copy(k % 2 ? REDUP_MERAH : REDUP_KUNING);
      }
    },
  ];
}
