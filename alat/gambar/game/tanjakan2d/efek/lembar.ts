// The sheets of the larger effects. A frame is drawn from its phase alone, so a loop closes by itself.
import { gradasi, gradasiBulat, kabur, simpan } from '../../../cat';
import { bulat, diDalam, geser, gores, kilau, persegi, pulas, segi, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { b, taruh } from '../../../lapis';
import { noktah, petak, sebar } from '../gaya';
import { gumpal, ledakan, mekar } from '../p2/fx';
import { lidahApi, sabit } from './wilayah';

/**
 * The phase is the frame number divided by frames, so it starts at 0 and never reaches 1. A loop
 * must therefore look the same at 1 as at 0, or it jumps when it restarts.
 */
export interface Efek {
  ukuran: readonly [w: number, h: number];
  frames: number;
  fps: number;
  mode: 'loop' | 'sekali';
  /** Light is drawn on black, and added to the picture. */
  blend?: 'screen';
  /** Around the cell's top left corner. */
  bingkai(fase: number): string;
}

const PUTARAN = 2 * Math.PI;
/**
 * One full wave per unit of phase. Adding t, or subtracting it, inside the call shifts the wave by
 * exactly one period per loop.
 */
const gelombang = (fase: number) => Math.sin(PUTARAN * fase);
/** The age of the i-th of many things that each live for one loop. */
const umur = (t: number, i: number) => (t + sebar(i, 9)) % 1;
/**
 * Zero at birth and death and 1 halfway, which hides the moment when a particle's age wraps round
 * and it leaps back to its start.
 */
const hidup = (u: number) => b(Math.sin(Math.PI * u));

const ulangan = (w: number, h: number, frames: number, fps: number, bingkai: Efek['bingkai']): Efek => ({
  ukuran: [w, h],
  frames,
  fps,
  mode: 'loop',
  bingkai,
});
/**
 * The same arguments as ulangan, plus the blend that makes susunLembar lay black under the sheet.
 */
const cahaya = (...isi: Parameters<typeof ulangan>): Efek => ({ ...ulangan(...isi), blend: 'screen' });

/** Fades a drawing out where the paint is black. */
const samarkan = (w: number, h: number, cat: string, isi: string) =>
  `<g mask="${simpan((id) => `<mask id="${id}">${pulas(persegi(0, 0, w, h), cat)}</mask>`)}">${isi}</g>`;
const TEPI_BULAT = () => gradasiBulat(0.5, 0.5, 0.5, ['#fff', 0.6], ['#000', 1]);

const hujan = (t: number) =>
  ulang(150, (i) => {
    const u = umur(t, i);
    // Nearness of a drop: nearer ones are longer, thicker and more opaque.
    const dekat = sebar(i, 3);
    // A drop travels 40 left and 220 down. The streak drawn below has nearly the same slope, so
    // rain moves along its own line.
    const [x, y] = [240 * sebar(i, 1) - 40 * u, 300 * sebar(i, 2) - 70 + 220 * u];
    return gores(
      `M${b(x)} ${b(y)}l${b(-2 - 3 * dekat)} ${b(11 + 16 * dekat)}`,
      '#CFE4FF',
      b(0.4 + 0.5 * dekat),
      b(hidup(u) * (0.35 + 0.5 * dekat)),
    );
  });

/**
 * Points go down in steps of 13 with up to 8 of sideways jitter. The first has none, so a side
 * branch starts exactly on the bolt it leaves.
 */
function cabangKilat(x: number, y: number, ruas: number, condong: number, benih: number): [number, number][] {
  return Array.from({ length: ruas }, (_, i) => [x + condong * i + (i ? 16 * (sebar(i, benih) - 0.5) : 0), y + 13 * i]);
}

/** Two strokes a loop, each with an afterglow. */
function kilat(t: number) {
  // Recovers the frame number, and so relies on this effect having 20 frames. Only 0, 1, 11 and 12
  // draw something; the rest return an empty string.
  const ke = Math.round(20 * t);
  const terang = { 0: 1, 1: 0.45, 11: 0.8, 12: 0.3 }[ke];
  if (!terang) return '';
  const utama = cabangKilat(ke < 10 ? 104 : 44, 0, 14, ke < 10 ? -1.5 : 1.5, ke < 10 ? 1 : 2);
  // Side branches leave from points 4 and 8 of the main bolt, which therefore needs at least nine
  // points; it has 14.
  const semua = [utama, cabangKilat(...utama[4], 5, 7, 3), cabangKilat(...utama[8], 4, -8, 4)];
  // Dropping the last character removes the command that closes the outline, so the bolt stays an
  // open line.
  const d = semua.map((titik) => segi(titik).slice(0, -1)).join('');
  const langit = pulas(bulat(utama[0][0], 10, 70, 60), gradasiBulat(0.5, 0.5, 0.5, '#8FA0E8', '#000'));
  return taruh(langit + taruh(gores(d, '#7F9BFF', 6), { saring: kabur(3) }) + gores(d, '#fff', 1.5), { pekat: terang });
}

const LETUSAN = [
  [116, 104, 92, '#FFD23F'],
  [58, 72, 50, '#FF5A7A'],
  [174, 66, 52, '#4FC3FF'],
  [150, 150, 56, '#6BF08A'],
  [70, 150, 46, '#E46BFF'],
] as const;
const kembangApi = (t: number) =>
  ulang(LETUSAN.length, (k) => {
    const [x, y, r, warna] = LETUSAN[k];
    // The bursts start at ages 0.05, 0.65, 0.25, 0.85 and 0.45, evenly spread over the loop.
    const u = (t + 0.6 * k + 0.05) % 1;
    const sinar = ulang(36, (i) => {
      const jauh = r * (i % 2 ? 0.62 : 1);
      // Place of a spark at age v: outward along its ray, plus a fall that grows with the square
      // of the age. The clamp is needed because the trail asks for ages up to 0.2 before the
      // present, which can be negative.
      const titik = (v: number) => {
        const [dx, dy] = kutub(10 * i + 7 * k, jauh * mekar(Math.max(0, v)));
        return [b(x + dx), b(y + dy + 16 * v * v)] as const;
      };
      return (
        gores(`M${titik(u - 0.2)}Q${titik(u - 0.1)} ${titik(u)}`, warna, 1.3) + noktah(...titik(u), 1.3, '#FFFBE6')
      );
    });
    // The central flash is gone by age 0.24. The burst stays at full strength until about 0.55 and
    // then fades to nothing before it restarts.
    return taruh(sinar + kilau(x, y, b(Math.max(0, 26 - 110 * u))), { pekat: b(Math.min(1, 2.2 * (1 - u))) });
  });

/** Rows of waves, the far ones first, each with a line of foam. */
function air(w: number, h: number, t: number, atas: number, warna: readonly string[]) {
  return ulang(warna.length, (k) => {
    // Two waves run in opposite directions, each by one wavelength per loop, so the water moves
    // without a seam. Each row lies 14 lower than the one behind.
    const permukaan = (x: number) =>
      atas + 14 * k + 7 * gelombang(x / 110 + t + 0.37 * k) + 2.5 * gelombang(x / 43 - t + 0.2 * k);
    // Samples the surface every 4 pixels. w should be a multiple of 4 so that the last point falls
    // on the right edge.
    const garis = segi(Array.from({ length: w / 4 + 1 }, (_, i) => [4 * i, permukaan(4 * i)] as const)).slice(0, -1);
    const buih = ulang(46, (i) => {
      const x = w * sebar(i, k);
      return noktah(x, permukaan(x) + 9 * sebar(i, k + 5) - 2, 2.4 * hidup(umur(t, i + 50 * k)), '#fff', 0.85);
    });
    return pulas(`${garis}V${h}H0Z`, warna[k], 0.85) + gores(garis, '#F2FCFF', 2.6, 0.9) + buih;
  });
}

const kepulan = (w: number, y: number, naik: number, r: number, warna: string, t: number) =>
  taruh(
    ulang(30, (i) => {
      // A positive naik lifts the puffs and a negative one lets them sink, as the landslide does
      // with -14. They swell as they age.
      const u = umur(t, i);
      const x = w * sebar(i, 1) + 26 * (u - 0.5);
      return gumpal(
        x,
        y + 30 * (sebar(i, 2) - 0.5) - naik * u,
        r * (0.6 + 0.3 * sebar(i, 3) + 0.35 * u),
        warna,
        b(0.85 * hidup(u)),
      );
    }),
    { saring: kabur(3, 0.2) },
  );

const bara = (t: number) =>
  ulang(60, (i) => {
    const u = umur(t, i);
    const [x, y] = [180 * sebar(i, 1) + 5 * gelombang(u + sebar(i, 4)) + 10 * u, 30 + 300 * sebar(i, 2) - 36 * u];
    // Size follows the life curve, so an ember grows from nothing and shrinks away again; its
    // wider glow scales with it.
    const r = (0.5 + 0.8 * sebar(i, 3)) * hidup(u);
    return noktah(x, y, 2.4 * r, '#FF5A14', 0.35) + noktah(x, y, r, '#FFC24A');
  });

const percikan = (t: number) =>
  ulang(7, (k) => {
    // One age for the whole splash, so its 22 drops leap together.
    const u = umur(t, k);
    return ulang(22, (i) => {
      const x = 34 + 68 * k + 70 * u * (sebar(i, k) - 0.5);
      // A parabola that leaves y 82 and returns to it. At half age the factor is 280 * 0.25 = 70,
      // so drops rise between 21 and 70.
      const y = 82 - 280 * u * (1 - u) * (0.3 + 0.7 * sebar(i, k + 7));
      return noktah(x, y, 0.8 + 1.6 * sebar(i, k + 14), '#E4F8FF', b(1 - u * u));
    });
  });

const longsor = (t: number) =>
  kepulan(400, 72, -14, 24, '#B89668', t) +
  ulang(16, (i) => {
    const u = umur(t, i);
    const r = 3 + 5 * sebar(i, 3);
    const batu = segi(Array.from({ length: 6 }, (_, s) => kutub(60 * s, r * (0.7 + 0.3 * sebar(s, i)))));
    // The square of the age makes stones speed up as they fall. Tripling the life curve and
    // capping it keeps them solid from about 0.11 to 0.89 of their life.
    const letak = {
      x: 380 * sebar(i, 1) + 30 * u,
      y: 14 + 122 * u * u,
      putar: 300 * u,
      pekat: b(Math.min(1, 3 * hidup(u))),
    };
    return taruh(pulas(batu, gradasi(20, '#A88E74', '#54402F')), letak);
  });

/** Blades that whirl round a funnel. */
const badai = (t: number) =>
  ulang(34, (i) => {
    const u = umur(t, i);
    const tinggi = sebar(i, 1);
    // The orbit widens from 26 at the bottom to 70 at the top, which forms the funnel. Blades
    // cross to the right along the lower side of the ring and return along the upper.
    const [dx, dy] = [(26 + 44 * tinggi) * -Math.cos(PUTARAN * u), 9 * gelombang(u)];
    // Blades turn round by 180 degrees for the way back. The flip falls at half age, where the
    // opacity below is zero, so it is not seen.
    const letak = {
      x: 90 + dx,
      y: 262 - 205 * tinggi + dy,
      putar: 90 - 40 * Math.cos(PUTARAN * u) + (u > 0.5 ? 180 : 0),
    };
    return taruh(pulas(sabit(14 + 20 * sebar(i, 2), 0.2), i % 3 ? '#4CF0B0' : '#E6FFF6'), {
      ...letak,
      pekat: b(0.8 * Math.abs(gelombang(u))),
    });
  });

const kawah = (t: number) =>
  taruh(
    ulang(30, (i) => {
      // Tongues of flame rise, draw in towards the middle and shrink to half their size. Embers
      // are added outside the blurred group and stay sharp.
      const u = umur(t, i);
      const letak = {
        x: 90 + 130 * (sebar(i, 1) - 0.5) * (1 - 0.3 * u),
        y: 262 - 40 * sebar(i, 2) - 110 * u * sebar(i, 4),
      };
      return taruh(lidahApi((26 + 40 * sebar(i, 3)) * (1 - 0.5 * u), gelombang(u + sebar(i, 5))), {
        ...letak,
        pekat: b(0.6 * hidup(u)),
      });
    }),
    { saring: kabur(0.6, 0.2) },
  ) + bara(t);

const letupan = (sisi: number, lapis: number): Efek => ({
  ukuran: [sisi, sisi],
  frames: 16,
  fps: 20,
  mode: 'sekali',
  // Plays once, so nothing has to match at the ends. The ring widens while its line thins from 7
  // to under 0.5 and fades in step.
  bingkai: (t) =>
    geser(
      sisi / 2,
      sisi / 2,
      gores(bulat(0, 0, sisi * (0.15 + 0.32 * mekar(t))), '#FFF0C0', b(7 * (1 - t)), b(1 - t)) +
        ledakan(t, 0.48 * sisi, lapis),
    ),
});

/**
 * The keys become file names in efek.aset.ts. The rate of 20 / 3.3 makes the lightning loop last
 * 3.3 seconds, with its second stroke 1.8 seconds in.
 */
export const EFEK: Readonly<Record<string, Efek>> = {
  'hujan-badai': cahaya(216, 384, 12, 24, hujan),
  kilat: cahaya(160, 284, 20, 20 / 3.3, kilat),
  'kembang-api-2': cahaya(232, 232, 18, 14, kembangApi),
  'banjir-rob': ulangan(400, 150, 16, 14, (t) =>
    samarkan(400, 150, TEPI_BULAT(), air(400, 150, t, 62, ['#2F86B8', '#3DA0CC', '#62BEDC'])),
  ),
  bara: cahaya(180, 320, 16, 12, bara),
  'asap-hitam': ulangan(360, 170, 16, 8, (t) => kepulan(360, 100, 36, 34, '#3C3440', t)),
  'ledakan-1': letupan(224, 3),
  'ledakan-2': letupan(248, 4),
  ombak: ulangan(480, 120, 16, 10, (t) =>
    samarkan(480, 120, gradasi(0, ['#fff', 0.7], ['#000', 1]), air(480, 120, t, 62, ['#37A6D6', '#6CCDE6'])),
  ),
  percikan: cahaya(480, 130, 16, 14, percikan),
  debu: ulangan(400, 150, 16, 8, (t) => kepulan(400, 84, 22, 27, '#D9BC90', t)),
  longsor: ulangan(400, 150, 16, 12, longsor),
  'kubah-badai-seribu-bilah': cahaya(180, 320, 16, 16, (t) => samarkan(180, 320, TEPI_BULAT(), badai(t))),
  'kubah-kawah-neraka': cahaya(180, 320, 16, 16, (t) => samarkan(180, 320, TEPI_BULAT(), kawah(t))),
};

/** The frames in a grid, each cut to its cell. */
export function susunLembar({ ukuran: [w, h], frames, blend, bingkai }: Efek, cols: number) {
  const rows = Math.ceil(frames / cols);
  // Cells fill row by row. The clip is needed because drawings overrun their frame: rain may start
  // at x 240 in a cell 216 wide and would show in the next one.
  const sel = (i: number) =>
    geser((i % cols) * w, Math.floor(i / cols) * h, diDalam(persegi(0, 0, w, h), bingkai(i / frames)));
  return {
    rows,
    w: cols * w,
    h: rows * h,
    isi: (blend ? petak(0, 0, cols * w, rows * h, '#000') : '') + ulang(frames, sel),
  };
}
