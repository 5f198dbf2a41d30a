import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { stiker } from '../../../lapis';
import { batas, type Kotak, lukis } from './lukis';
import { type Jangkar, type Model, satuTitik } from './model';
import { keLayar } from './ruang';

/** A mirrored model's panels would read backwards, so every quad is made to start on its left. */
function searah(titik: Titik[]): Titik[] {
  return titik.length === 4 && titik[1][0] < titik[0][0] ? [titik[1], titik[0], titik[3], titik[2]] : titik;
}

export const proyeksikan = (titik: Jangkar = {}): NonNullable<Rancangan['titik']> =>
  Object.fromEntries(
    Object.entries(titik).map(([nama, nilai]) => [
      nama,
      satuTitik(nilai) ? keLayar(nilai) : searah(nilai.map(keLayar)),
    ]),
  );

/** The ellipse that an upright circle along the road becomes: its two radii and its turn in degrees. */
function elipsRoda(jari: number): number[] {
  const [[a, c], [b, d]] = [keLayar([jari, 0, 0]), keLayar([0, 0, jari])];
  const [xx, yy, xy] = [a * a + b * b, c * c + d * d, a * c + b * d];
  const beda = Math.hypot((xx - yy) / 2, xy);
  const sudut = (Math.atan2(2 * xy, xx - yy) * 90) / Math.PI + 90;
  return [Math.sqrt((xx + yy) / 2 - beda), Math.sqrt((xx + yy) / 2 + beda), sudut].map((n) => Number(n.toFixed(1)));
}

export interface OpsiBingkai {
  /** Flat drawings under and over the model, in units of the canvas, and the box that they need. */
  bawah?: string;
  atas?: string;
  ruang?: Kotak;
  /** A white rim, by which the streamer's car is found among the others. */
  sorot?: boolean;
}

const TEBAL_SOROT = 3;

/** A model as a frame that is shown at the scale `k`. Its pivot is the model's origin. */
export function bingkaiModel(
  kunci: string,
  model: Model,
  k: number,
  { bawah = '', atas = '', ruang, sorot }: OpsiBingkai = {},
): Bingkai {
  const titik = proyeksikan(model.titik);
  const isi = batas(model.bagian).map((n, i) => n + (sorot ? (i < 2 ? -1 : 1) * (TEBAL_SOROT + 1) : 0));
  const semua = [0, 0, ...isi, ...(ruang ?? []), ...Object.values(titik).flat(2)];
  const [x, y] = [0, 1].map((sumbu) => semua.filter((_, i) => i % 2 === sumbu));
  return bingkai({
    kunci,
    kotak: [Math.min(...x), Math.min(...y), Math.max(...x) + k, Math.max(...y) + k],
    skala: 1 / k,
    titik: model.titik && titik,
    gambar: () => bawah + (sorot ? stiker(lukis(model.bagian), [TEBAL_SOROT, '#FFFFFF']) : lukis(model.bagian)) + atas,
    ciri: {
      k,
      kunci,
      rodaElips: model.jariRoda && elipsRoda(model.jariRoda / k),
      rSopir: model.jariSopir && Math.round((model.jariSopir * 30) / k),
      // The bumpers lie on the road's axis by construction.
      sudutSumbu: titik.bemperDepan && 0,
    },
  });
}
