/*
 * Builds a golden finish gate with winners' steps and a trophy, and returns a mover for the trophy
 * and one for the confetti. The trophy's angle comes straight from the game time. The confetti
 * instead keeps a height for each piece and lowers it by the frame step, so it is the part whose
 * state lasts from frame to frame.
 */
import {
  Color,
  DoubleSide,
  Group,
  InstancedMesh,
  LatheGeometry,
  Mesh,
  PlaneGeometry,
  SphereGeometry,
  TorusGeometry,
  Vector2,
} from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { hidup, silinder, taruh, tulis } from '../../bantu';
import {
  bahanLukis,
  bahanPolos,
  letakkan,
  type Penggerak,
  pasangLantaiFinish,
  pasangPapan,
  pasangTembokBan,
  pasangTepi,
  tulisPapan,
  type ZonaFinish,
} from './bagian';

/**
 * Steps 2.1 wide stand 2.15 apart, which leaves a gap of 0.05. The height of place 1 is repeated
 * as the trophy's height further down, so the two must change together.
 */
const JUARA = [
  { tempat: '2', dx: -2.15, tinggi: 1.5, warna: '#c9ced6' },
  { tempat: '1', dx: 0, tinggi: 2.3, warna: '#e8c15a' },
  { tempat: '3', dx: 2.15, tinggi: 1, warna: '#d08a4a' },
];

/**
 * Pairs of radius and height, going up the outside to the rim near 1.6 and back down the inside to
 * 0.98. Both ends have radius 0, which closes the shape at the foot and in the bowl.
 */
const PIALA = [
  [0, 0],
  [0.55, 0],
  [0.55, 0.12],
  [0.2, 0.22],
  [0.12, 0.5],
  [0.14, 0.62],
  [0.62, 0.9],
  [0.7, 1.6],
  [0.6, 1.62],
  [0.5, 1],
  [0, 0.98],
] as const;

function buatPiala(): Group {
  const piala = new Group();
  const emas = bahanStandar(0xffd23f, { roughness: 0.22, metalness: 0.5, emissive: 0x4a3200, side: DoubleSide });
  taruh(
    piala,
    new Mesh(
      new LatheGeometry(
        PIALA.map(([r, y]) => new Vector2(r, y)),
        28,
      ),
      emas,
    ),
  );
  const gagang = new TorusGeometry(0.28, 0.06, 8, 16, Math.PI);
  // The geometry is the upper half of a ring, and a quarter turn one way or the other makes it
  // bulge outwards on its own side.
  for (const sisi of [1, -1]) taruh(piala, new Mesh(gagang, emas), 0.68 * sisi, 1.25, 0, (-sisi * Math.PI) / 2);
  return piala;
}

const WARNA_KONFETI = ['#ff3b5c', '#ffd23f', '#3a8bff', '#2fd06a', '#ff6bcb', '#ffffff'].map((w) => new Color(w));
const JUMLAH_KONFETI = 90;

/** Paper that falls over the whole zone for as long as the finish is being held. */
function pasangKonfeti(grup: Group, { finish, ujung, level }: ZonaFinish): Penggerak {
  const kertas = bahanPolos(0xffffff, { side: DoubleSide });
  const mesh = new InstancedMesh(new PlaneGeometry(0.16, 0.26), kertas, JUMLAH_KONFETI);
  // The pieces keep moving, and culling would test the whole mesh against one bounding volume that
  // does not follow them.
  mesh.frustumCulled = false;
  mesh.visible = false;
  const acak = (dari: number, sampai: number) => dari + (sampai - dari) * Math.random();
  const keping = Array.from({ length: JUMLAH_KONFETI }, (_, i) => {
    mesh.setColorAt(i, WARNA_KONFETI[i % WARNA_KONFETI.length]);
    return {
      x: acak(finish, ujung),
      y: level + acak(6, 12),
      z: acak(-2.5, 2.5),
      jatuh: acak(1.5, 3),
      fase: acak(0, 6),
      putar: acak(2, 6),
    };
  });
  grup.add(mesh);

  return (dt, t, tahan) => {
    mesh.visible = tahan > 0;
    // While hidden, the pieces keep their heights, and the fall goes on from there at the next
    // hold.
    if (!mesh.visible) return;
    for (let i = 0; i < keping.length; i++) {
      const k = keping[i];
      k.y -= k.jatuh * dt;
      // A landed piece starts again at a random height from 7 to 11, so pieces that land together
      // part again.
      if (k.y < level + 0.2) k.y = level + acak(7, 11);
      const x = k.x + 0.4 * Math.sin(2 * t + k.fase);
      letakkan(mesh, i, x, k.y, k.z, t * k.putar + k.fase, 0.7 * t * k.putar, k.fase);
    }
  };
}

/** Golden columns, a winners' podium with a trophy, and confetti. */
export function gerbangPodium(grup: Group, zona: ZonaFinish): Penggerak[] {
  const { finish, level } = zona;
  pasangLantaiFinish(grup, zona, '#fff6d6', '#e8c15a');
  pasangTepi(grup, zona, '#e8c15a', '#ffffff');
  pasangTembokBan(grup, zona, ['#e8c15a', '#1d2530']);

  const emas = bahanStandar(0xf0c24a, { roughness: 0.32, metalness: 0.45, emissive: 0x3a2600 });
  for (const x of [finish - 5, finish + 5]) {
    taruh(grup, silinder(emas, 0.42, 0.5, 8.2, 18), x, level + 4.1, -3.9);
    taruh(grup, new Mesh(new SphereGeometry(0.6, 18, 12), emas), x, level + 8.6, -3.9);
  }
  const muka = bahanLukis(1024, 190, (ctx) => {
    const gradien = ctx.createLinearGradient(0, 0, 0, 190);
    gradien.addColorStop(0, '#fff1bf');
    gradien.addColorStop(0.5, '#e8c15a');
    gradien.addColorStop(1, '#a9781e');
    ctx.fillStyle = gradien;
    ctx.fillRect(0, 0, 1024, 190);
    ctx.strokeStyle = '#7a5514';
    ctx.lineWidth = 10;
    ctx.strokeRect(5, 5, 1014, 180);
    tulisPapan(ctx, 512, 101, { ukuran: 130, warna: '#3b2706', garis: '#fff1bf', tebal: 8 });
  });
  pasangPapan(grup, [10.2, 1.9, 0.35], muka, '#a9781e', finish, level + 7.4, -3.7);

  for (const { tempat, dx, tinggi, warna } of JUARA) {
    const angka = bahanLukis(128, 128, (ctx) => {
      ctx.fillStyle = warna;
      ctx.fillRect(0, 0, 128, 128);
      tulis(ctx, tempat, 64, 68, { ukuran: 96, warna: '#ffffff', garis: '#3b2706', tebal: 10, berat: 'normal' });
    });
    pasangPapan(grup, [2.1, tinggi, 1.8], angka, warna, finish + 12 + dx, level + tinggi / 2, -4.4);
  }
  const piala = taruh(grup, hidup(buatPiala()), finish + 12, level + 2.3, -4.4);
  return [
    (_dt, t) => {
      piala.rotation.y = 0.9 * t;
    },
    pasangKonfeti(grup, zona),
  ];
}
