// The bono's surface: a grid that is blended, column by column, between a spilling and a curling profile.
import { BufferAttribute, BufferGeometry, CatmullRomCurve3, Color, DynamicDrawUsage, MathUtils, Vector3 } from 'three';
import { WARNA_AIR } from '../../../bersama/dunia/air';
import { indeksKisi, sekali } from '../../../bersama/dunia/alat';
import { TINGGI_OMBAK_BONO } from '../../profil-bono';

/**
 * MathUtils takes the value first and then the two edges, unlike `smoothstep` in GLSL.
 */
const { smoothstep, clamp } = MathUtils;
const { sin, max, min } = Math;

/** Columns, and rows. */
export const KISI = 72;
export const SKALA_MUKA = 0.26;
const PALUNG = WARNA_AIR.dalam;
const TERANG = new Color('#1CC4C8');

// Metres behind the crest, and height as a part of the wave's.
const PUNGGUNG = [
  [24, 0],
  [20, 0.05],
  [17, 0.2],
  [15, 0.08],
  [12.5, 0.12],
  [10.5, 0.3],
  [8.5, 0.24],
  [6.5, 0.42],
  [4.5, 0.66],
  [2.8, 0.86],
  [1.4, 0.97],
];
const PROFIL_BONO_TUMPAH = [
  ...PUNGGUNG,
  [0.4, 1],
  [-0.4, 0.98],
  [-1.1, 0.88],
  [-1.7, 0.74],
  [-2.1, 0.6],
  [-2.45, 0.46],
  [-2.75, 0.34],
  [-3.05, 0.23],
  [-3.4, 0.14],
  [-3.85, 0.07],
  [-4.4, 0.02],
  [-5, -0.02],
];
/**
 * Must have as many points as the spilling profile, 23, because the two are blended point by
 * point. Here the distance turns back from -2.5 to -1.2 and then runs out again, which makes the
 * hollow under the lip.
 */
const PROFIL_BONO_GULUNG = [
  ...PUNGGUNG,
  [0.4, 1.02],
  [-0.6, 1.04],
  [-1.5, 0.98],
  [-2.25, 0.84],
  [-2.5, 0.65],
  [-2.15, 0.5],
  [-1.55, 0.42],
  [-1.2, 0.3],
  [-1.35, 0.16],
  [-2.1, 0.06],
  [-3.1, 0.01],
  [-5, -0.02],
];

const G = (x: number, tengah: number, lebar: number) => Math.exp(-(((x - tengah) / lebar) ** 2));

const polaBusa = (k: number, d: number, t: number) =>
  smoothstep(0.55 + 0.45 * sin(1.37 * k + 0.61 * d - 1.9 * t) * sin(0.53 * k - 1.17 * d + 1.3 * t), 0.3, 0.8);

const daftarBaris = sekali(() => {
  const [tumpah, gulung] = [PROFIL_BONO_TUMPAH, PROFIL_BONO_GULUNG].map((profil) =>
    new CatmullRomCurve3(profil.map(([d, y]) => new Vector3(d, y, 0))).getPoints(KISI - 1),
  );
  return tumpah.map((titik, j) => {
    // `i` counts in profile points, 0 to 22, since `getPoints` spreads its samples evenly over the
    // curve's parameter. The centres below are therefore point numbers: 2 and 5.1 are the small
    // humps on the back, 14 the lip, 17.8 the depth of the hollow. Adding or removing a profile
    // point shifts them all.
    const i = (22 * j) / (KISI - 1);
    const ekor = 0.3 * max(G(i, 2, 0.4), G(i, 5.1, 0.45));
    return {
      tumpah: titik,
      gulung: gulung[j],
      busaGulung: max(G(i, 14, 0.75), 0.8 * G(i, 12.2, 1), 0.7 * G(i, 20.4, 0.5), ekor),
      busaTumpah: max(G(i, 12.8, 1.4), ekor),
      bibir: G(i, 17.8, 1.1),
      teduh: G(i, 15.8, 0.7),
      angkat: max(0, gulung[j].y),
      bahu: G(j / (KISI - 1), 0.55, 0.1),
    };
  });
});

export interface BentukBono {
  /** Metres. */
  H: number;
  gulung: number;
  busa: number;
  t: number;
  x: number;
  z: number;
  /** The wave stands between these two x of the world. */
  xKiri: number;
  xKanan: number;
  /** Factor on the length of the back slope. */
  belakang: number;
}

export function buatPermukaanBono() {
  const geometri = new BufferGeometry().setIndex(indeksKisi(KISI, KISI));
  // The names on the left follow the order of the keys. `pendar` is also the attribute name that
  // the wave's shader declares.
  const [letak, normal, warna, pendar, uv] = Object.entries({ position: 3, normal: 3, color: 3, pendar: 2, uv: 2 }).map(
    ([nama, lebar]) => {
      const atribut = new BufferAttribute(new Float32Array(KISI * KISI * lebar), lebar).setUsage(DynamicDrawUsage);
      geometri.setAttribute(nama, atribut);
      return atribut;
    },
  );
  for (let i = 0; i < KISI * KISI; i++) uv.setXY(i, (i % KISI) / (KISI - 1), Math.floor(i / KISI) / (KISI - 1));
  // Refilled in place by `bentuk`, so whoever holds these arrays reads the current shape. Before
  // the first call each column counts as flat.
  const tinggiKolom = new Float32Array(KISI);
  const gulungKolom = new Float32Array(KISI);

  // Five thousand vertices a frame: the loops below work on the bare arrays, which takes a fraction of the time of vectors.
  const [P, N, W, C] = [letak.array, normal.array, warna.array, pendar.array];

  /** From a vertex's neighbours in the grid: a third of the work of summing up triangles. */
  function hitungNormal() {
    const baris = 3 * KISI;
    for (let j = 0, i = 0; j < KISI; j++) {
      for (let a = 0; a < KISI; a++, i += 3) {
        // On the rim a vertex stands in for its missing neighbour, which makes the slope one-sided
        // there.
        const kiri = a ? i - 3 : i;
        const kanan = a < KISI - 1 ? i + 3 : i;
        const belakang = j ? i - baris : i;
        const depan = j < KISI - 1 ? i + baris : i;
        const ux = P[kanan] - P[kiri];
        const uy = P[kanan + 1] - P[kiri + 1];
        const uz = P[kanan + 2] - P[kiri + 2];
        // A column has one x.
        const vy = P[depan + 1] - P[belakang + 1];
        const vz = P[depan + 2] - P[belakang + 2];
        const x = uy * vz - uz * vy;
        // The fallback to 1 avoids a division by zero where neighbours coincide.
        const skala = 1 / (Math.sqrt(x * x + ux * ux * (vy * vy + vz * vz)) || 1);
        N[i] = x * skala;
        N[i + 1] = -ux * vz * skala;
        N[i + 2] = ux * vy * skala;
      }
    }
  }

  function bentuk({ H, gulung, busa, t, x, xKiri, xKanan, belakang }: BentukBono) {
    const r = H / TINGGI_OMBAK_BONO;
    const semua = daftarBaris();
    for (let a = 0; a < KISI; a++) {
      const k = -13 + (26 * a) / (KISI - 1);
      // The envelope is 0 outside the two limits and at the ends of the grid, and 1 well inside.
      // It fades over 1.6 metres on the right, 3 on the left, and from 10 to 13 metres off the
      // centre.
      const e =
        (1 - smoothstep(x + k, xKanan - 1.6, xKanan)) *
        smoothstep(x + k, xKiri, xKiri + 3) *
        (1 - smoothstep(Math.abs(k), 10, 13));
      const h = e * (1 + 0.06 * sin(0.3 * k + 0.9 * t) + 0.025 * sin(0.9 * k - 1.7 * t));
      // A column curls only where the envelope exceeds 0.25, and freely from 0.8, so the shoulders
      // spill while the middle rolls over.
      const g = clamp(gulung * (0.62 + 0.38 * sin(0.33 * k + 1.1 * t)) * smoothstep(e, 0.25, 0.8), 0, 1);
      // Bows the crest: the ends, 13 metres out, trail the middle by 0.042 * 169 = 7.1 metres.
      const lengkung = 0.042 * k * k + 0.45 * r * sin(0.5 * k + 1.5 * t);
      const bahu = G(h, 0.5, 0.22) * r;
      tinggiKolom[a] = h;
      gulungKolom[a] = g;
      for (let j = 0, i = a; j < KISI; j++, i += KISI) {
        const b = semua[j];
        const jarak = b.tumpah.x + (b.gulung.x - b.tumpah.x) * g;
        const y = b.tumpah.y + (b.gulung.y - b.tumpah.y) * g;
        // Before the crest, length goes with height: at 4 metres, point -2.5 lands at -2.5 * 0.26
        // * 4 = -2.6. The floor of 1.5 keeps the rows apart when a column sinks to nothing. Both
        // factors meet at distance 0, so the crest has no step.
        const d = jarak * (jarak < 0 ? SKALA_MUKA * max(H * h, 1.5) : (0.55 + 0.45 * r) * belakang);
        P[3 * i] = k;
        // The ripple fades with the column, or it would break through the river beyond the wave's limits.
        P[3 * i + 1] = y * H * h + (y > 0.05 && e > 0 ? 0.07 * r * e * sin(1.9 * k + 0.8 * d + 5 * t) : 0);
        P[3 * i + 2] = d + lengkung;

        const dariBaris = (b.busaTumpah + (b.busaGulung - b.busaTumpah) * g) * h * min(1, 1.6 * r);
        const dariBahu = 0.6 * bahu * b.bahu;
        const dariRuntuh = busa * min(1, 3 * y + 0.2);
        // The pattern costs two sines a vertex, so it is skipped where there is next to no foam to
        // break up.
        const m = dariBaris + dariBahu + dariRuntuh > 0.01 ? polaBusa(k, d, t) : 0;
        const F = min(1, dariBaris * (0.35 + 0.9 * m) + dariBahu * m + dariRuntuh * (0.25 + 0.75 * m));
        const L = min(1, 0.85 * b.bibir * g + 0.6 * b.angkat * b.angkat * r * h);
        const terang = 1 - 0.45 * b.teduh * g;
        W[3 * i] = (PALUNG.r + (TERANG.r - PALUNG.r) * L) * terang;
        W[3 * i + 1] = (PALUNG.g + (TERANG.g - PALUNG.g) * L) * terang;
        W[3 * i + 2] = (PALUNG.b + (TERANG.b - PALUNG.b) * L) * terang;
        // The pair feeds `vPendar` in the shader: glow first, at most 0.3, then foam from 0 to 1.
        C[2 * i] = 0.3 * L * b.bibir * g;
        C[2 * i + 1] = F;
      }
    }
    // Has to wait until all columns are placed, because a normal reads the column to its right as
    // well.
    hitungNormal();
    letak.needsUpdate = normal.needsUpdate = warna.needsUpdate = pendar.needsUpdate = true;
  }

  return { geometri, letak, tinggiKolom, gulungKolom, bentuk };
}
