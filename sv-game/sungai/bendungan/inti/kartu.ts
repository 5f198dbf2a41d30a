// Cards of big gifts, until they have been read: a result covers them, and a reload takes them away.
import { coba } from '../../../runtime/coba';
import { jepitNilai, jepitNilaiBulat, pilihDari, potongTeks } from '../../../runtime/keadaan/jepit';
import { antrekanGift } from '../../../runtime/terbesar';
import { daftarRekam } from '../../../shared/bersih/saring';
import { DAFTAR_SISI } from '../tetapan';
import type { KartuAksi, KartuBaca, KonteksBendungan } from './tipe';

/** Seconds until a name has been read. */
const BACA = 2;
/** Cards of a team that show until then, with room for a small gift's beside them, and those that it has in all. */
const RUANG = 2;
const KARTU_MAKS = 30;

const besar = ({ air }: KartuBaca) => Math.abs(air);
const tungguKartu = ({ tunggu }: KartuBaca) => tunggu;

/** Lets a card show as soon as there is room for it; the same gift of the same viewers counts up on theirs. */
export function beriKartu({ kartu, hud }: KonteksBendungan, isi: KartuAksi): void {
  const sama = kartu.find(({ judul, nama }) => judul === isi.judul && nama === isi.nama);
  if (sama) {
    sama.n += isi.n;
    sama.air += isi.air;
    if (sama.t > 0) hud.toast(isi);
    return;
  }
  antrekanGift(kartu, { ...isi, tunggu: 0, t: 0 }, besar, tungguKartu);
  const setim = kartu.filter(({ tim }) => tim === isi.tim);
  if (setim.length > KARTU_MAKS) kartu.splice(kartu.indexOf(setim[KARTU_MAKS]), 1);
}

export function langkahKartu(K: KonteksBendungan, dt: number): void {
  if (K.kartu.length === 0) return;
  const main = K.S.fase === 'main';
  const ruang = { jaga: RUANG, banjir: RUANG };
  for (const { tim, t } of K.kartu) if (t > 0) ruang[tim]--;
  for (const satu of K.kartu) {
    const tampil = main && (satu.t > 0 || ruang[satu.tim]-- > 0);
    if (tampil && satu.t === 0) coba(() => K.hud.toast(satu));
    satu.t = tampil ? satu.t + dt : 0;
    if (!tampil) satu.tunggu += dt;
  }
  K.kartu = K.kartu.filter(({ t }) => t < BACA);
}

export const bersihkanKartu = (masuk: unknown): KartuBaca[] =>
  daftarRekam(masuk)
    .slice(0, 2 * KARTU_MAKS)
    .flatMap(({ tim, judul, nama, n, air, tingkat, tunggu }) => {
      const g = pilihDari(tim, DAFTAR_SISI, null);
      if (!g) return [];
      return {
        ...{ tim: g, judul: potongTeks(judul), nama: potongTeks(nama, 130), n: jepitNilaiBulat(n, 1, 1) },
        ...{ air: jepitNilai(air), tingkat: jepitNilaiBulat(tingkat, 4, 1, 5) },
        ...{ tunggu: jepitNilai(tunggu, 0, 0), t: 0 },
      };
    });
