import { posisiJalurBaru, proyeksiX, proyeksiY, type TitikGambar } from '../../jalur';
import { konteksTangga } from '../../keadaan';
import { keadaanMelayang } from '../keadaan';

const AMPLITUDO_GOYANG_BATU = 2.4;
const FREKUENSI_GOYANG_BATU = 1.7;
/** Seconds for which a knocked stone trembles. */
const LAMA_KETUK = 0.7;

const tapak = posisiJalurBaru();

/** Where the top of a step's stone is at rest, in the world's drawing. */
export function pusatBatu(n: number, keluar: TitikGambar): TitikGambar {
  const { x, y, z } = konteksTangga.J.pusatTapak(n, tapak);
  keluar.x = proyeksiX(x, z);
  keluar.y = proyeksiY(y, z);
  return keluar;
}

/** How far below that it is now: it bobs, trembles after a knock, and sinks under the buffalo. */
export function goyangBatu(n: number, t: number): number {
  const { goyangM, amblasM } = keadaanMelayang;
  const lewat = t - (goyangM.get(n) ?? Number.NEGATIVE_INFINITY);
  const ketuk = lewat >= 0 && lewat < LAMA_KETUK ? Math.sin(22 * lewat) * 5 * (1 - lewat / LAMA_KETUK) : 0;
  const ayun = AMPLITUDO_GOYANG_BATU * Math.sin(t * FREKUENSI_GOYANG_BATU + n * 0.9);
  return ayun + ketuk + (amblasM?.n === n ? amblasM.y : 0);
}
