import {
  type BufferGeometry,
  type CanvasTexture,
  Color,
  type Mesh,
  MeshBasicMaterial,
  MeshLambertMaterial,
} from 'three';
import { buatAcak, buatTeksturKanvas, interpolasi, jepit } from '../../../runtime/tiga-d/kit';
import type { Lintasan, TemaArena } from '../../tipe';
import { buatHamparan } from './hamparan';

type Pita = 'rumput' | 'debu' | 'ban' | 'aspal';

/** Cross-section of the road, from its far edge to the viewer. */
const IRISAN_JALAN: readonly (readonly [z: number, pita: Pita])[] = [
  [-7, 'rumput'],
  [-3.4, 'rumput'],
  [-2.6, 'debu'],
  [-1.9, 'ban'],
  [-1.2, 'aspal'],
  [1.2, 'aspal'],
  [1.9, 'ban'],
  [2.6, 'debu'],
  [3.4, 'rumput'],
  [5.5, 'rumput'],
];
const Z_TEPI_JAUH = -7;
const Z_TEPI_DEKAT = 5.5;
/** The far edge stands a little higher than the road, and the hills begin on it. */
const NAIK_TEPI = 0.25;
const TINGGI_TEBING = 60;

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
      tinggi: (x, kolom) => h(x) + (kolom ? 0 : NAIK_TEPI),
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

  const tebing = buatHamparan(
    {
      fromX,
      toX,
      langkah: step,
      z: [Z_TEPI_DEKAT, Z_TEPI_DEKAT],
      tinggi: (x, kolom) => h(x) - kolom * TINGGI_TEBING,
      lebarGambar: METER_TANAH,
    },
    new MeshLambertMaterial({ map: teksturTebing(tema) }),
  );
  // The wall takes no shadows: those of what overhangs the edge would fall metres below it.
  jalan.receiveShadow = true;
  return [jalan, tebing];
}

/** Side of the soil pattern in pixels, and what it measures in the world. */
const SISI_TANAH = 256;
const METER_TANAH = 8;

/** The wall from top to bottom: the same strata, pebbles and cracks again and again, below one layer of topsoil. */
function teksturTebing(tema: TemaArena): CanvasTexture {
  const f = buatAcak(3);
  const sisi = SISI_TANAH;
  const tinggi = (sisi * TINGGI_TEBING) / METER_TANAH;
  const lukisTanah = (ctx: CanvasRenderingContext2D) => {
    ctx.fillStyle = new Color(tema.sisi).getStyle();
    ctx.fillRect(0, 0, sisi, sisi);
    for (let n = 0; n < 6; n++) {
      ctx.fillStyle = `rgba(0,0,0,${0.06 + 0.08 * f()})`;
      ctx.fillRect(0, (sisi / 6) * n + 10 * f(), sisi, 6 + 16 * f());
    }
    for (let n = 0; n < 70; n++) {
      const nada = f() < 0.5 ? 0 : 255;
      ctx.fillStyle = `rgba(${nada},${nada},${nada},${0.08 + 0.12 * f()})`;
      ctx.beginPath();
      ctx.ellipse(sisi * f(), sisi * f(), 3 + 9 * f(), 2 + 6 * f(), 3 * f(), 0, 2 * Math.PI);
      ctx.fill();
    }
    ctx.strokeStyle = 'rgba(0,0,0,.18)';
    ctx.lineWidth = 2;
    for (let n = 0; n < 5; n++) {
      let x = sisi * f();
      let y = 12;
      ctx.beginPath();
      ctx.moveTo(x, y);
      for (let ruas = 0; ruas < 6; ruas++) {
        x += (f() - 0.5) * 30;
        y += 14 + 22 * f();
        ctx.lineTo(x, y);
      }
      ctx.stroke();
    }
  };
  const tekstur = buatTeksturKanvas(
    sisi,
    tinggi,
    (ctx) => {
      lukisTanah(ctx);
      for (let y = sisi; y < tinggi; y += sisi) ctx.drawImage(ctx.canvas, 0, 0, sisi, sisi, 0, y, sisi, sisi);
      ctx.fillStyle = new Color(tema.tanah).getStyle();
      ctx.fillRect(0, 0, sisi, 10);
      for (let n = 0; n < 40; n++) {
        const x = sisi * f();
        ctx.beginPath();
        ctx.moveTo(x - 3, 8);
        ctx.lineTo(x + 1, 14 + 10 * f());
        ctx.lineTo(x + 4, 8);
        ctx.fill();
      }
    },
    { repeat: [1, 1] },
  );
  // Row 0 of the canvas lies at v = 0, the top of the wall.
  tekstur.flipY = false;
  return tekstur;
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
    return interpolasi(tinggiBaris(x, n), tinggiBaris(x, n + 1), t);
  };
  return Object.assign(bukit, { userData: { tinggi } });
}

/** A ridge far away: flat, in one colour, softened by the fog. */
export function buatSiluetBukit3d(
  warna: number | Color,
  kedalaman: number,
  dasarY: number,
  amplitudo: number,
  fromX: number,
  toX: number,
  seed: number,
): Mesh<BufferGeometry, MeshBasicMaterial> {
  const u = 10 * buatAcak(seed)();
  const puncak = (x: number) =>
    dasarY +
    amplitudo * (1 + 0.6 * Math.sin(x / 140 + u) + 0.4 * Math.sin(x / 61 + 2 * u) + 0.15 * Math.sin(x / 23 + 3 * u));
  const siluet = buatHamparan(
    { fromX, toX, langkah: 20, z: [0, 0], tinggi: (x, kolom) => (kolom ? dasarY - 200 : puncak(x)) },
    new MeshBasicMaterial({ color: warna }),
  );
  siluet.position.z = kedalaman;
  return siluet;
}
