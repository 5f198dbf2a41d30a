// Who stands where.
import type { Tim } from '../../shared/tim';
import { BARISAN_PENTOLDAKI } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';
import type { TempatBarisan } from './tipe';

const JARAK_KUCING_PENTOLDAKI = 0.5;
const JARAK_KUCING_MIN_PENTOLDAKI = 0.3;
/** From a cat's place to the tip of its tail. */
const PANJANG_KUCING = 0.38;
/** HUD units that stay free at the right edge. */
const MARGIN_KANAN_BARISAN = 10.5;
/** A further row is drawn higher, and so reads as farther away. */
const NAIK_BARIS_PENTOLDAKI = { maju: 0.5, mundur: 0.42 };

/** Metres ahead of the cart that the cats may fill. The shake must not rearrange them. */
export function ruangKucing(pos: number, kamera?: KameraPentoldaki): number {
  if (!kamera) return Number.POSITIVE_INFINITY;
  const bebas = kamera.W - MARGIN_KANAN_BARISAN * kamera.tata.u - (kamera.keX(pos) - kamera.gx);
  return Math.max(1.6, bebas / kamera.skala());
}

function jumlahBaris(n: number, adu: boolean): number {
  const { lapisMulai, lapisMaks } = BARISAN_PENTOLDAKI;
  if (n > 2 * lapisMulai || (adu && n > 8)) return lapisMaks;
  return n > lapisMulai || (adu && n >= 4) ? 2 : 1;
}

function isi(tempat: TempatBarisan[], k: number, ox: number, oy: number, i: number) {
  tempat[k] ??= { ox, oy, i };
  tempat[k].ox = ox;
  tempat[k].oy = oy;
  tempat[k].i = i;
}

function susunPembeli(tempat: TempatBarisan[], n: number, adu: boolean) {
  const sebaris = Math.ceil(n / jumlahBaris(n, adu));
  for (let k = 0; k < n; k++) {
    const baris = Math.floor(k / sebaris);
    const langkah = (k % sebaris) + baris / 2;
    const ox = -(PENEMPATAN_PENTOLDAKI.pembeliMulai + BARISAN_PENTOLDAKI.jarak * langkah);
    isi(tempat, k, ox, NAIK_BARIS_PENTOLDAKI.maju * baris, langkah);
  }
}

/** Spacings from the first cat to the last. */
const jumlahSela = (n: number, baris: number) => Math.ceil(n / baris) - 1 + (baris > 1 ? 0.5 : 0);

function susunKucing(tempat: TempatBarisan[], n: number, berRaja: boolean, adu: boolean, ruang: number) {
  const { seni, kucingMulai, rajaDorong } = PENEMPATAN_PENTOLDAKI;
  const awal = berRaja ? 1 : 0;
  const biasa = n - awal;
  const selaRaja = seni ? 0.8 : 0.55;
  const mulai = kucingMulai + (berRaja ? selaRaja : 0.1);
  const muat = ruang - mulai - PANJANG_KUCING;
  if (berRaja) isi(tempat, 0, seni ? rajaDorong : kucingMulai, 0, 0);

  let banyakBaris = jumlahBaris(n, adu);
  const barisMaks = Math.min(BARISAN_PENTOLDAKI.lapisMaks, biasa);
  while (banyakBaris < barisMaks && jumlahSela(biasa, banyakBaris) * JARAK_KUCING_PENTOLDAKI > muat) banyakBaris++;
  const sela = jumlahSela(biasa, banyakBaris);
  const sesak = sela > 0 && sela * JARAK_KUCING_PENTOLDAKI > muat;
  const jarak = sesak ? Math.max(JARAK_KUCING_MIN_PENTOLDAKI, muat / sela) : JARAK_KUCING_PENTOLDAKI;

  const sebaris = Math.ceil(biasa / banyakBaris);
  for (let k = 0; k < biasa; k++) {
    const baris = Math.floor(k / sebaris);
    const langkah = (k % sebaris) + baris / 2;
    isi(tempat, awal + k, mulai + jarak * langkah, NAIK_BARIS_PENTOLDAKI.mundur * baris, langkah + 1);
  }
}

/** Fills the first places of `tempat`, one for each listed member; any beyond them are left as they were. */
export function susunBarisan(
  tim: Tim,
  daftar: readonly { raja: boolean }[],
  adu: boolean,
  ruang: number,
  tempat: TempatBarisan[] = [],
): TempatBarisan[] {
  if (tim === 'maju') susunPembeli(tempat, daftar.length, adu);
  else if (daftar.length) susunKucing(tempat, daftar.length, daftar[0].raja, adu, ruang);
  return tempat;
}
