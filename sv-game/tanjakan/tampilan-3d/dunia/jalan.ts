import { type BufferGeometry, Color, type Mesh, MeshBasicMaterial, MeshLambertMaterial } from 'three';
import { buatAcak, jepit } from '../../../runtime/tiga-d/kit';
import { campur } from '../../../shared/kurva';
import type { Lintasan, TemaArena } from '../../tipe';
import { buatHamparan } from './hamparan';
import { METER_TEBING, TINGGI_BIBIR, teksturBibir, teksturTebing } from './tebing';

type Pita = 'rumput' | 'debu' | 'ban' | 'aspal';

/** The far edge stands a little higher than the road, and the hills begin on it. */
const NAIK_TEPI = 0.25;
/** How far the ground reaches towards the viewer. */
export const Z_MUKA = 9.5;
const NAIK_MUKA = -0.36;
/** Cross-section of the road, from its far edge to the viewer. */
const IRISAN_JALAN: readonly (readonly [z: number, pita: Pita, naik?: number])[] = [
  [-7, 'rumput', NAIK_TEPI],
  [-3.4, 'rumput'],
  [-2.6, 'debu'],
  [-1.9, 'ban'],
  [-1.2, 'aspal'],
  [1.2, 'aspal'],
  [1.9, 'ban'],
  [2.6, 'debu'],
  [3.4, 'rumput'],
  [5.5, 'rumput'],
  // Turf that hangs over the edge: bushes, flowers and rocks stand on it.
  [6.1, 'rumput', -0.32],
  [Z_MUKA, 'rumput', NAIK_MUKA],
];
const Z_TEPI_JAUH = -7;
const Z_TEPI_DEKAT = 5.5;
const TINGGI_TEBING = 60;
/** The ground gets darker with depth, so that the instruments stand out against it. */
const REDUP_TEBING = [new Color(1.25, 1.2, 1.15), new Color(0.6, 0.5, 0.56), new Color(0.2, 0.15, 0.2)];
/** As bright as the ground above it, although it faces the viewer and not the sun. */
const TERANG_BIBIR = new Color(1.4, 1.4, 1.4);

const Z_BUKIT = [Z_TEPI_JAUH, -12, -20, -32, -48, -70, -100];
const LANGKAH_BUKIT = 6;
/**
 * Towards the distance the hills sink by half the road's height, but no more than at the end of the shortest arena: on a
 * long one all scenery would fall out of sight.
 */
const TURUN_HINGGA = 28;

const putih = new Color(0xffffff);
const hitam = new Color(0x000000);

/** Remembers the last answer: a cross-section asks for the height at the same x again and again. */
function sekaliPerX(h: Lintasan['h']): Lintasan['h'] {
  let terakhir = Number.NaN;
  let hasil = 0;
  return (x) => {
    if (x !== terakhir) hasil = h(x);
    terakhir = x;
    return hasil;
  };
}

/** The road with its verges, and the earth wall below its near edge. */
export function buatJalan3d(track: Lintasan, tema: TemaArena, fromX: number, toX: number, step: number): [Mesh, Mesh] {
  const h = sekaliPerX(track.h);
  const gelap = new Color(tema.tanahGelap);
  const aspal = new Color(tema.jalan);
  /** Colour of each band, the most that a cross-section's chance darkens it, and how much the patches do. */
  const pita: Record<Pita, { warna: Color; acak: number; petak: number }> = {
    rumput: { warna: new Color(tema.tanah), acak: 0.25, petak: 0.3 },
    debu: { warna: aspal.clone().lerp(putih, 0.14), acak: 0.15, petak: 0 },
    ban: { warna: aspal.clone().lerp(hitam, 0.28), acak: 0.2, petak: 0 },
    aspal: { warna: aspal, acak: 0.22, petak: 0 },
  };
  const acak = buatAcak(track.seed * 13 + 5);
  let f = 0;
  let petak = 0;
  const titik = new Color();

  const jalan = buatHamparan(
    {
      fromX,
      toX,
      langkah: step,
      z: IRISAN_JALAN.map(([z]) => z),
      tinggi: (x, kolom) => h(x) + (IRISAN_JALAN[kolom][2] ?? 0),
      warna(x, kolom) {
        if (kolom === 0) {
          f = acak();
          petak = jepit(0.5 + 0.5 * Math.sin(x / 23 + track.seed) * Math.sin(x / 61 + 1.7), 0, 1);
        }
        const satu = pita[IRISAN_JALAN[kolom][1]];
        return titik.copy(satu.warna).lerp(gelap, satu.acak * f + satu.petak * petak);
      },
    },
    new MeshLambertMaterial({ vertexColors: true }),
  );

  const map = teksturTebing(tema);
  map.repeat.y = TINGGI_TEBING / METER_TEBING.tinggi;
  const rentang = { fromX, toX, langkah: step, lebarGambar: METER_TEBING.lebar };
  const tebing = buatHamparan(
    {
      ...rentang,
      z: REDUP_TEBING.map(() => Z_TEPI_DEKAT),
      tinggi: (x, kolom) => h(x) - (kolom * TINGGI_TEBING) / (REDUP_TEBING.length - 1),
      warna: (_x, kolom) => REDUP_TEBING[kolom],
    },
    new MeshLambertMaterial({ map, vertexColors: true }),
  );
  const bibir = buatHamparan(
    {
      ...rentang,
      z: [Z_MUKA, Z_MUKA],
      tinggi: (x, kolom) => h(x) + NAIK_MUKA - kolom * TINGGI_BIBIR,
    },
    new MeshLambertMaterial({ color: TERANG_BIBIR, map: teksturBibir(tema), transparent: true, depthWrite: false }),
  );
  tebing.add(bibir);
  // The wall takes no shadows: those of what overhangs the edge would fall metres below it.
  jalan.receiveShadow = true;
  return [jalan, tebing];
}

export interface Bukit3d extends Mesh {
  userData: {
    /** Height of the ground, to stand scenery on; it leaves out the step at the road's edge. */
    tinggi(x: number, z: number): number;
  };
}

/** The hills behind the road. */
export function buatBukit3d(track: Lintasan, tema: TemaArena, fromX: number, toX: number): Bukit3d {
  const h = sekaliPerX(track.h);
  const tanah = new Color(tema.tanah);
  const gelap = new Color(tema.tanahGelap);
  const jauh = new Color(tema.bukit[0]);
  const geser = 0.7 * track.seed;
  const titik = new Color();
  const bagianJauh = (z: number) => (Z_TEPI_JAUH - z) / 93;
  const tinggiBaris = (x: number, n: number) => {
    const f = bagianJauh(Z_BUKIT[n]);
    const riak = 3.5 * f * Math.sin(x / 47 + n) + 1.2 * f * Math.sin(x / 19 + 2 * n);
    return h(x) - 0.5 * f * Math.min(h(x), TURUN_HINGGA) + 9 * f + riak;
  };
  const tinggiTitik = (x: number, n: number) => tinggiBaris(x, n) + (n ? 0 : NAIK_TEPI);
  const warnaTitik = (x: number, n: number) => {
    const z = Z_BUKIT[n];
    const q = 0.5 + 0.5 * Math.sin(x / 37 + z / 11 + geser) * Math.sin(x / 83 - z / 17 + geser);
    return titik
      .copy(tanah)
      .lerp(gelap, 0.28 * jepit(q, 0, 1))
      .lerp(jauh, Math.min(1, 1.4 * bagianJauh(z)));
  };

  const bahan = new MeshLambertMaterial({ vertexColors: true });
  const rentang = { fromX, toX, langkah: LANGKAH_BUKIT };
  const bukit = buatHamparan({ ...rentang, z: Z_BUKIT, tinggi: tinggiTitik, warna: warnaTitik }, bahan);
  // The road is sampled more finely than the hills: where their edge runs higher, the sky would show below it.
  const celah = buatHamparan(
    {
      ...rentang,
      z: [Z_TEPI_JAUH, Z_TEPI_JAUH],
      tinggi: (x, kolom) => tinggiTitik(x, 0) - kolom,
      warna: (x) => warnaTitik(x, 0),
    },
    bahan,
  );
  // Lit like the ground above it, it does not show.
  const arah = celah.geometry.attributes.normal;
  for (let i = 0; i < arah.count; i++) arah.setXYZ(i, 0, 1, 0);
  bukit.receiveShadow = celah.receiveShadow = true;
  bukit.add(celah);
  const tinggi = (x: number, z: number) => {
    const n = jepit(Z_BUKIT.findIndex((baris) => baris < z) - 1, 0, Z_BUKIT.length - 2);
    const t = (Z_BUKIT[n] - z) / (Z_BUKIT[n] - Z_BUKIT[n + 1]);
    return campur(tinggiBaris(x, n), tinggiBaris(x, n + 1), t);
  };
  return Object.assign(bukit, { userData: { tinggi } });
}

/** Shape of a far ridge: rolling hills, or cones with hollow flanks. */
export type BentukSiluet = 'bukit' | 'gunung';

const JARAK_GUNUNG = 260;

/** A volcano stands about every `JARAK_GUNUNG` metres; its flanks get steeper towards the top. */
function tinggiGunung(x: number, u: number) {
  let tinggi = 0;
  const dekat = Math.round(x / JARAK_GUNUNG);
  for (let n = dekat - 1; n <= dekat + 1; n++) {
    const acak = 0.5 + 0.5 * Math.sin(91.7 * n + u);
    const jauh = Math.abs(x - JARAK_GUNUNG * (n + 0.35 * (acak - 0.5)));
    tinggi = Math.max(tinggi, (1.05 + 0.25 * acak) * Math.exp(-Math.max(0, jauh - 7) / (38 + 16 * acak)));
  }
  return tinggi;
}

export interface OpsiSiluet {
  warna: Color;
  /** The haze at its foot. */
  kabut: Color;
  z: number;
  amplitudo: number;
  fromX: number;
  toX: number;
  seed: number;
  bentuk?: BentukSiluet;
}

/** A ridge far away: flat, in its colour at the top and in haze below. */
export function buatSiluetBukit3d(opsi: OpsiSiluet): Mesh<BufferGeometry, MeshBasicMaterial> {
  const { warna, kabut, z, amplitudo, fromX, toX, seed, bentuk = 'bukit' } = opsi;
  const u = 10 * buatAcak(seed)();
  const puncak = (x: number) =>
    bentuk === 'gunung'
      ? 1.65 * amplitudo * tinggiGunung(x, u)
      : amplitudo *
        (1 + 0.6 * Math.sin(x / 140 + u) + 0.4 * Math.sin(x / 61 + 2 * u) + 0.15 * Math.sin(x / 23 + 3 * u));
  // The material carries the ridge's own colour; the points say how much paler the haze makes it.
  const polos = new Color(1, 1, 1);
  const pudar = new Color(kabut.r / warna.r, kabut.g / warna.g, kabut.b / warna.b).lerp(polos, 0.25);
  const siluet = buatHamparan(
    {
      fromX,
      toX,
      langkah: bentuk === 'gunung' ? 7 : 20,
      z: [0, 0, 0],
      tinggi: (x, kolom) => [puncak(x), -0.2 * amplitudo, -200][kolom],
      warna: (_x, kolom) => (kolom ? pudar : polos),
    },
    new MeshBasicMaterial({ color: warna, vertexColors: true, fog: false }),
  );
  siluet.position.z = z;
  return siluet;
}
