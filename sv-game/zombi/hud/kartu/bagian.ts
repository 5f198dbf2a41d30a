// The parts that cards of every shape have.
import { fmtAngka } from '../../../shared/angka';
import { SVG_ORANG } from '../../../shared/hud/ikon';
import { hurufAwal } from '../../../shared/hud/teks';
import { aturGaya, buatGambarAvatar, tambah, untukNama } from '../elemen';
import type { IsiKartu } from './permintaan';
import type { IsiStiker } from './stiker';

/** What all cards of one overlay share. */
export interface Lingkungan {
  /** The overlay's clock, in seconds. */
  jam: number;
  /** Work for the start of the next update. */
  readonly nanti: (() => void)[];
  readonly isiStiker: IsiStiker;
}

export const PENONTON_LAIN = 'Penonton lain';

/** Tells the style a card's state. */
export function buatSaklar(el: HTMLElement, { nanti }: Lingkungan) {
  let diminta = 'mati';
  let menunggu = false;
  el.dataset.keadaan = diminta;

  function nyalakan() {
    // Only what the style has seen hidden starts its animations anew.
    void getComputedStyle(el).display;
    menunggu = false;
    el.dataset.keadaan = diminta;
  }

  return {
    /** Hides the card until the next update. */
    ulangi(keadaan: string) {
      diminta = keadaan;
      el.dataset.keadaan = 'mati';
      if (!menunggu) nanti.push(nyalakan);
      menunggu = true;
    },
    atur(keadaan: string) {
      if (keadaan !== diminta && !menunggu) el.dataset.keadaan = keadaan;
      diminta = keadaan;
    },
  };
}

const WARNA_FOTO = ['#3a7bd5', '#b05cc8', '#d18b1f', '#1a9aa0', '#6a7f2a', '#8a5a36', '#2f9e57', '#7a5cc8'];

export function buatFoto(induk: HTMLElement) {
  const el = tambah(induk, 'zb-foto');
  const huruf = tambah(el, 'zb-huruf');
  return {
    gambar: buatGambarAvatar(el),
    nama(nama: string) {
      const jumlah = [...nama].reduce((total, aksara) => total + aksara.charCodeAt(0), 0);
      el.style.background = nama ? WARNA_FOTO[jumlah % WARNA_FOTO.length] : '#6b4a36';
      if (nama) huruf.textContent = hurufAwal(nama.replace(/^@/, '').trim());
      else huruf.innerHTML = SVG_ORANG;
    },
  };
}

/** A font's size in card units, its mean character width, and the least share to which it may shrink. */
type Huruf = readonly [ukuran: number, lebarAksara: number, terkecil: number];

/** Writes a text as large as `ruang` card units allow; what is still too long ends in an ellipsis. */
export function tulisPas(el: HTMLElement, teks: string, ruang: number, [ukuran, lebarAksara, terkecil]: Huruf): void {
  const muat = ruang / (ukuran * lebarAksara);
  el.textContent = teks;
  aturGaya(el, { huruf: teks.length > muat ? ukuran * Math.max(terkecil, muat / teks.length) : ukuran });
}

export const teksJumlah = (n: number): string => (n > 1 ? `×${fmtAngka(n)}` : '');

/** Replays an element's bump. */
export function sentak(el: HTMLElement): void {
  el.dataset.gerak = el.dataset.gerak === 'a' ? 'b' : 'a';
}

/** Photo, two lines and both badges of a gift's card. */
export function buatMuka(induk: HTMLElement, lingkungan: Lingkungan, kelasApa = '') {
  const teks = tambah(induk, 'zb-teks');
  const foto = buatFoto(induk);
  const lain = tambah(induk, 'zb-lain');
  const jumlah = tambah(induk, 'zb-jumlah');
  let nTertulis = 0;
  let lainTertulis = 0;
  let berubahPada = 0;

  function tulisJumlah(n: number) {
    if (nTertulis <= 1) jumlah.dataset.gerak = 'muncul';
    else if (lingkungan.jam - berubahPada > 0.2) sentak(jumlah);
    jumlah.textContent = teksJumlah(n);
    nTertulis = n;
    berubahPada = lingkungan.jam;
  }

  /** Writes the counts and the photo as they are now. */
  function segarkan(isi: IsiKartu) {
    foto.gambar(isi.av);
    if (isi.n !== nTertulis) tulisJumlah(isi.n);
    if (isi.lain !== lainTertulis) lain.textContent = isi.lain > 0 ? `+${fmtAngka(isi.lain)} aksi` : '';
    lainTertulis = isi.lain;
  }

  return {
    siapa: untukNama(tambah(teks, 'zb-siapa zb-bergaris')),
    apa: tambah(teks, `zb-apa ${kelasApa}`),
    segarkan,
    mulai(isi: IsiKartu) {
      nTertulis = 0;
      foto.nama(isi.nama);
      segarkan(isi);
    },
  };
}
