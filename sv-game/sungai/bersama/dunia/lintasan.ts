// What marks the course: buoys, gates, flags, tents and stalls.
import {
  BoxGeometry,
  type BufferGeometry,
  ConeGeometry,
  CylinderGeometry,
  DoubleSide,
  Group,
  type Material,
  MeshBasicMaterial,
  PlaneGeometry,
  SphereGeometry,
  type Texture,
} from 'three';
import { buatInstans3d, type ItemInstans } from '../../../runtime/tiga-d/instans';
import { bahanStandar, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import { LEBAR_SUNGAI_PACU, LETAK_GAPURA_PACU } from '../../pacu/tetapan';
import { pasangMesh, satukan } from './alat';
import { AWAL_DUNIA, type Lahan, perPita, SISI, tinggiTepiSungai } from './medan';

export const GAPURA = { start: { kata: 'START', warna: '#1e6fd9' }, finis: { kata: 'FINIS', warna: '#d7261e' } };
export type Gapura = (typeof GAPURA)['start'];

/**
 * Upright stripes of equal width: five colours on 64 pixels are 12.8 pixels each.
 */
const teksturGaris = (lebar: number, tinggi: number, warna: readonly string[]) =>
  buatTeksturKanvas(lebar, tinggi, (ctx) => {
    for (const [i, satu] of warna.entries()) {
      ctx.fillStyle = satu;
      ctx.fillRect((i * lebar) / warna.length, 0, lebar, tinggi);
    }
  });

export const teksturUmbul = () => teksturGaris(64, 512, ['#e53935', '#ffd23f', '#2e9e4f', '#1e6fd9', '#ffffff']);

/** A chequered banner; `pita` is the part of its width that lies under the word. */
export const teksturSpandukGapura = ({ kata, warna }: Gapura, tinggi: number, pita: number, huruf: number) =>
  buatTeksturKanvas(2048, tinggi, (ctx, lebar) => {
    // Four squares fill the height. At 160 pixels they are 40 wide, so 2048 pixels take 52
    // columns, the last one cut off by the edge.
    const petak = tinggi / 4;
    for (let x = 0; x * petak < lebar; x++) {
      for (let y = 0; y < 4; y++) {
        ctx.fillStyle = (x + y) % 2 ? '#fff' : '#111';
        ctx.fillRect(x * petak, y * petak, petak, petak);
      }
    }
    ctx.fillStyle = warna;
    // Painted over the squares and under the word. A `pita` of 0.4 covers about 819 pixels in the
    // middle.
    ctx.fillRect((lebar * (1 - pita)) / 2, 0, lebar * pita, tinggi);
    Object.assign(ctx, { fillStyle: '#fff', textAlign: 'center', textBaseline: 'middle' });
    ctx.font = `900 ${huruf}px "Lilita One", "Arial Black", sans-serif`;
    ctx.fillText(kata, lebar / 2, tinggi / 2 + 6);
  });

/** In stretches, so that those out of the camera's reach are not drawn, however long the course. */
function buatBerpetak(bentuk: BufferGeometry, bahan: Material, daftar: readonly ItemInstans[], panjang = 600): Group {
  // The first item decides for the whole list, so either all items carry a colour `c` or none
  // does. The `?.` lets an empty list through.
  const opsi = { bayangan: false, warna: daftar[0]?.c !== undefined };
  return new Group().add(
    ...[...perPita(daftar, panjang).values()].map((isi) => buatInstans3d(bentuk, bahan, isi, opsi)),
  );
}

export function buatPelampung(daftar: readonly ItemInstans[]): Group {
  // Only what shows over the water.
  const bola = new SphereGeometry(0.2, 12, 4, 0, 2 * Math.PI, 0, 0.62 * Math.PI);
  return buatBerpetak(bola, bahanStandar('#fff', { roughness: 0.35 }), daftar, 300);
}

export function bangunPelampung({ akar, ujung }: Lahan): void {
  const length = Math.ceil((AWAL_DUNIA - ujung) / 6);
  // At y 0.06 the open rim of each ball, about 0.07 below its centre, lies just under the water at
  // y 0, so the cut does not show.
  akar.add(
    buatPelampung(
      Array.from({ length }, (_, i) => ({ x: 0, y: 0.06, z: 150 - 6 * i, c: i % 2 ? 0xff7a1a : 0x2f8cff })),
    ),
  );
}

export function buatGapuraPacu(gapura: Gapura): Group {
  const g = new Group();
  const putih = bahanStandar('#F4EFE6');
  const { tiang, spanduk } = LETAK_GAPURA_PACU;
  // Centred at 8.5 and 19 high, the posts reach from 1 m below the water's level to 18 m above it.
  for (const sisi of SISI) pasangMesh(g, new CylinderGeometry(0.35, 0.4, 19, 12), putih, [tiang * sisi, 8.5, 0]);
  // This comes before the banner and the line are added, so only the posts are joined and set to
  // cast shadows.
  satukan(g);
  const map = teksturSpandukGapura(gapura, 160, 0.4, 118);
  // The sun stands behind the banner as the boats see it.
  const kain = bahanStandar('#fff', { map, emissiveMap: map, emissive: '#aaa' });
  pasangMesh(g, new BoxGeometry(37, 2.4, 0.4), kain, [0, spanduk, 0]);
  const garis = new MeshBasicMaterial({ transparent: true, opacity: 0.75, depthWrite: false });
  // Raised 0.05 above the water, since two surfaces at one height would flicker.
  pasangMesh(g, new PlaneGeometry(34, 0.5), garis, [0, 0.05, 0], [-Math.PI / 2, 0, 0]);
  return g;
}

/**
 * Gives copies, so one list of places can serve both a pole and what hangs on it.
 */
const naikkan = (daftar: readonly ItemInstans[], tinggi: number) =>
  daftar.map((isi) => ({ ...isi, y: isi.y + tinggi }));

export function bangunUmbul({ akar, panjang, antara }: Lahan): void {
  const kain = new PlaneGeometry(0.75, 5.5, 1, 12);
  const { position } = kain.attributes;
  for (let i = 0; i < position.count; i++) {
    const y = position.getY(i);
    // Bends the cloth sideways by the square of the distance from its top: 0 at y 2.75, 0.275
    // halfway and 1.1 at the bottom. The 12 rows of the plane make this a curve.
    position.setXYZ(i, position.getX(i) + 1.1 * ((2.75 - y) / 5.5) ** 2, y, 0.15 * Math.sin(1.3 * y));
  }
  // The shift puts the top corner 0.025 from the pole's axis. The normals are worked out again
  // because the vertices have moved.
  kain.translate(0.4, 1.5, 0).computeVertexNormals();
  const map = teksturUmbul();
  const tempat: ItemInstans[] = [];
  for (const sisi of SISI) {
    // The numbers are drawn in a fixed order: x, turn, then the step to the next flag. One more
    // draw in between would move every flag after it.
    for (let z = 130; z > -(panjang + 120); z -= antara(10, 15)) {
      const x = sisi * (LEBAR_SUNGAI_PACU + antara(2.2, 3.5));
      tempat.push({ x, y: tinggiTepiSungai(x, z), z, ry: Math.PI / 2 + antara(-0.5, 0.5) });
    }
  }
  akar.add(
    buatBerpetak(new CylinderGeometry(0.05, 0.07, 9, 4, 1, true), bahanStandar('#D9C38C'), naikkan(tempat, 4.5)),
    buatBerpetak(
      kain,
      bahanStandar('#fff', { map, emissiveMap: map, emissive: '#999', side: DoubleSide }),
      naikkan(tempat, 3.3),
    ),
  );
}

/** Kept for the page: the shadow pass goes on binding a caster's last picture, which would bring a freed one back. */
const kainTenda = new Map<string, Texture>();

export function buatTendaPacu(x: number, z: number, warna: string): Group {
  const g = new Group();
  g.position.set(x, tinggiTepiSungai(x, z), z);
  const map =
    kainTenda.get(warna) ??
    teksturGaris(
      256,
      8,
      Array.from({ length: 8 }, (_, i) => (i % 2 ? '#ffffff' : warna)),
    );
  // Tents of one colour share this picture, while each has its own material and shape.
  kainTenda.set(warna, map);
  // Four sides make a pyramid, and the eighth of a turn brings its corners over the poles: they
  // lie at about 2.4, the poles at 2.3. The roof starts at 2.6 and the poles end at 2.7, so they
  // meet.
  pasangMesh(
    g,
    new ConeGeometry(3.4, 1.6, 4, 6),
    bahanStandar('#fff', { map, flatShading: true }),
    [0, 3.4, 0],
    [0, Math.PI / 4, 0],
  );
  // One material for the four poles lets `satukan` join them into a single mesh.
  const besi = bahanStandar('#777777');
  for (const a of SISI)
    for (const b of SISI) pasangMesh(g, new CylinderGeometry(0.05, 0.05, 2.7, 6), besi, [2.3 * a, 1.35, 2.3 * b]);
  return satukan(g);
}

const WARNA_PAYUNG = [0xe53935, 0xffd23f, 0x1e6fd9, 0x2e9e4f, 0xff7a1a, 0xffffff];

export function buatPayungPacu({ akar, panjang, partikel, acak, antara }: Lahan): void {
  // One umbrella for each 6 m at full density: a course of 1000 m with `partikel` 1 gets 200, with
  // 0.5 it gets 100.
  const tempat = Array.from({ length: Math.round(((panjang + 200) / 6) * partikel) }, () => {
    const x = (acak() < 0.5 ? -1 : 1) * (LEBAR_SUNGAI_PACU + antara(4, 8));
    const z = antara(-(panjang + 80), 130);
    return { x, y: tinggiTepiSungai(x, z), z, c: WARNA_PAYUNG[Math.floor(acak() * WARNA_PAYUNG.length)] };
  });
  const kain = bahanStandar('#fff', { side: DoubleSide, flatShading: true });
  // The sticks end at 2.3, inside the caps, which span 2.0 to 2.6. Their list drops `c`, or
  // `buatBerpetak` would turn on colours for the sticks too.
  akar.add(
    buatBerpetak(new ConeGeometry(1.25, 0.6, 10, 1, true), kain, naikkan(tempat, 2.3)),
    buatBerpetak(
      new CylinderGeometry(0.025, 0.025, 2.3, 3, 1, true),
      bahanStandar('#555555'),
      naikkan(tempat, 1.15).map(({ c: _warna, ...letak }) => letak),
    ),
  );
}
