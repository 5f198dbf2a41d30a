// Cards of big gifts, until they have been read: a result covers them, and a reload takes them away.
import { jepitNilai, jepitNilaiBulat, pilihDari, potongTeks } from '../../../runtime/keadaan/jepit';
import { keDaftar, keRekam } from '../../../shared/bersih/saring';
import { DAFTAR_SISI } from '../tetapan';
import type { KartuAksi, KartuBaca, KonteksBendungan } from './tipe';

/** Seconds until a name has been read. */
const BACA = 2;
/** Cards of a team that show at once, with room for one that comes meanwhile, and those that a snapshot keeps. */
const RUANG = 2;
const SIMPAN_MAKS = 100;

/** Shows a card; one that comes under a result waits for the next round. */
export function beriKartu({ S, kartu, hud }: KonteksBendungan, isi: KartuAksi): void {
  const tampil = S.fase === 'main';
  if (tampil) hud.toast(isi);
  const sama = kartu.find((satu) => satu.tampil === tampil && satu.judul === isi.judul && satu.nama === isi.nama);
  if (!sama) return void kartu.push({ ...isi, tampil, t: 0 });
  sama.n += isi.n;
  sama.air += isi.air;
}

/** The greatest of those that wait come first, the very greatest on top. */
function tampilkanTunggu({ kartu, hud }: KonteksBendungan) {
  for (const g of DAFTAR_SISI) {
    const milik = kartu.filter(({ tim }) => tim === g);
    const tunggu = milik.filter(({ tampil }) => !tampil).sort((a, b) => Math.abs(b.air) - Math.abs(a.air));
    const ruang = Math.max(0, RUANG - (milik.length - tunggu.length));
    for (const satu of tunggu.slice(0, ruang).reverse()) {
      satu.tampil = true;
      hud.toast(satu);
    }
  }
}

export function langkahKartu(K: KonteksBendungan, dt: number): void {
  if (K.kartu.length === 0) return;
  const main = K.S.fase === 'main';
  if (main) tampilkanTunggu(K);
  for (const satu of K.kartu) {
    satu.tampil &&= main;
    if (satu.tampil) satu.t += dt;
  }
  K.kartu = K.kartu.filter(({ t }) => t < BACA);
}

export const bersihkanKartu = (masuk: unknown): KartuBaca[] =>
  keDaftar(masuk)
    .slice(0, SIMPAN_MAKS)
    .map(keRekam)
    .flatMap(({ tim, judul, nama, n, air, tingkat, t }) => {
      const g = pilihDari(tim, DAFTAR_SISI, null);
      if (!g) return [];
      return {
        ...{ tim: g, judul: potongTeks(judul), nama: potongTeks(nama, 130), n: jepitNilaiBulat(n, 1, 1) },
        ...{ air: jepitNilai(air), tingkat: jepitNilaiBulat(tingkat, 4, 1, 5) },
        ...{ tampil: false, t: jepitNilai(t, 0, 0, BACA) },
      };
    });
