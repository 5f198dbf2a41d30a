import { kolomAkhirRuas, posisiJalurBaru, proyeksiX, proyeksiY, type TitikGambar, Z_TENGAH } from '../../jalur';
import { keLayarTangga } from '../../kamera/layar';
import { dasarTangga, konteksTangga, puncakTangga } from '../../keadaan';
import { LEBAR_ANAK_TANGGA, NAIK_ANAK_TANGGA, TANGGA_PER_RUAS } from '../../tetapan';
import { keadaanMelayang } from '../keadaan';

const AMPLITUDO_GOYANG_BATU = 2.4;
const FREKUENSI_GOYANG_BATU = 1.7;
/** Seconds for which a knocked stone trembles. */
const LAMA_KETUK = 0.7;
export const JARAK_PULAU = 100;

const tapak = posisiJalurBaru();

function proyeksikan(x: number, n: number, z: number, keluar: TitikGambar): TitikGambar {
  keluar.x = proyeksiX(x, z);
  keluar.y = proyeksiY(NAIK_ANAK_TANGGA * n, z);
  return keluar;
}

const xUjungRuas = (n: number) => (kolomAkhirRuas(Math.floor((n - 1) / TANGGA_PER_RUAS)) + 0.5) * LEBAR_ANAK_TANGGA;

/** Where the top of a step's stone is at rest, in the world's drawing. */
export function pusatBatu(n: number, keluar: TitikGambar): TitikGambar {
  const { x, z } = konteksTangga.J.pusatTapak(n, tapak);
  return proyeksikan(x, n, z, keluar);
}

/** The stone on which the zig-zag turns after this step. */
export const pusatBelok = (n: number, keluar: TitikGambar): TitikGambar =>
  proyeksikan(xUjungRuas(n), n, Z_TENGAH, keluar);

export const pulauKah = (n: number): boolean => n > 0 && n < puncakTangga() && n % JARAK_PULAU === 0;

export function pusatPulau(n: number, keluar: TitikGambar): TitikGambar {
  const { J } = konteksTangga;
  const { x, z } = J.pusatTapak(n, tapak);
  if (J.lurus()) return proyeksikan(x + 0.4 * LEBAR_ANAK_TANGGA, n, z, keluar);
  return proyeksikan((x + xUjungRuas(n)) / 2, n, Z_TENGAH, keluar);
}

/** A swing between -1 and 1 that dies away after a knock; null for a stone that is not trembling. */
function getarKetuk(n: number, t: number, frekuensi: number): number | null {
  const lewat = t - (keadaanMelayang.goyangM.get(n) ?? Number.NEGATIVE_INFINITY);
  return lewat >= 0 && lewat < LAMA_KETUK ? Math.sin(frekuensi * lewat) * (1 - lewat / LAMA_KETUK) : null;
}

/** How far below its rest a stone is now: it bobs, trembles after a knock, and sinks under the buffalo. */
export function goyangBatu(n: number, t: number): number {
  const { amblasM } = keadaanMelayang;
  const ayun = AMPLITUDO_GOYANG_BATU * Math.sin(t * FREKUENSI_GOYANG_BATU + n * 0.9);
  return ayun + 5 * (getarKetuk(n, t, 22) ?? 0) + (amblasM?.n === n ? amblasM.y : 0);
}

/** Its tilt in radians. */
export function miringBatu(n: number, t: number): number {
  const { amblasM } = keadaanMelayang;
  const getar = getarKetuk(n, t, 18);
  if (getar !== null) return 0.06 * getar;
  return amblasM?.n === n ? amblasM.rot : 0;
}

/** Where one stands on a step, on the screen; null for a step without a stone. */
export function titikBatuLayar(n: number, t: number, keluar: TitikGambar): TitikGambar | null {
  if (n === 0 || n > puncakTangga() || n < dasarTangga()) return null;
  if (pulauKah(n)) {
    const { x, y } = pusatPulau(n, keluar);
    return keLayarTangga(x - 30, y - 4, keluar);
  }
  const { x, y } = pusatBatu(n, keluar);
  return keLayarTangga(x, y + goyangBatu(n, t), keluar);
}
