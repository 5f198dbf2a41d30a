import { buatElemen } from '../../runtime/elemen';
import { penulisKelas, penulisTeks, tambah } from '../../runtime/hud/penulis';
import { fmtAngka } from '../../shared/angka';
import { AKSI_PENTOLDAKI, type KindPentoldaki } from '../../shared/pentoldaki';
import { kelasPanjangNama, UKURAN_STIKER_PENTOLDAKI } from '../ikon';
import type { IsiGiftPentoldaki } from '../inti';
import { KARTU_GIFT_PENTOLDAKI as KARTU } from '../rupa';
import { urlSplashPentoldaki } from '../seni';
import { buatKali, buatNamaPengirim, buatWajah, letupkan, pasangGambarAksi } from './bagian';
import type { LayarHud } from './tipe';
import { banyakTampil, type Sementara, suruhPergi, tampil, tuakan } from './tumpukan';

const JEDA_LETUP = 0.25;
const LETUP_MS = 320;

interface KartuGift extends Sementara {
  readonly kind: KindPentoldaki;
  readonly tingkat: number;
  /** When it last took a gift. */
  diperbarui: number;
  terima(gift: IsiGiftPentoldaki, t: number): void;
  kecilkan(kecil: boolean): void;
}

function bangunKartu(induk: HTMLElement, kind: KindPentoldaki) {
  const { tim, tingkat, label, koin } = AKSI_PENTOLDAKI[kind];
  const el = tambah(induk, `pd-sp ${tim} t${tingkat}`);
  el.style.setProperty('--lebar', String(KARTU.lebar[tingkat - 1]));
  el.style.setProperty('--stk', String(UKURAN_STIKER_PENTOLDAKI[tingkat - 1]));
  const badan = tambah(el, 'pd-sp-badan', '<div class="pd-kilap"><div class="pd-sinar"></div></div>');
  pasangGambarAksi(badan, kind, urlSplashPentoldaki(kind));
  const siapa = tambah(badan, 'pd-sp-siapa');
  const wajah = buatWajah(siapa);
  const lain = penulisTeks<number>(tambah(siapa, 'pd-lain'), (n) => (n > 0 ? `+${fmtAngka(n)}` : ''));
  const nama = buatNamaPengirim(siapa, kelasPanjangNama);
  const harga = buatElemen('span', '', `· ${koin} koin`);
  tambah(badan, 'pd-sp-baris', `${label} `).append(harga);
  return { el, badan, wajah, lain, nama, harga, kali: buatKali(badan) };
}

function buatKartu(induk: HTMLElement, { kind, tingkat }: IsiGiftPentoldaki, lahir: number): KartuGift {
  const rupa = bangunKartu(induk, kind);
  const lama = KARTU.lama[tingkat - 1];
  let n = 0;
  /** The units of the sender who is shown. */
  let topN = 0;
  let pengirim = 0;
  let letup = lahir;

  function terima(gift: IsiGiftPentoldaki, t: number) {
    const teratas = gift.per.at(0);
    if (n === 0 || (teratas && teratas.n >= topN)) {
      topN = teratas?.n ?? 0;
      rupa.wajah(teratas?.nama ?? '', teratas?.av ?? '');
      rupa.nama(teratas?.nama ?? '');
    }
    // A gift that counts for more than it has cost: nobody has paid that price.
    if (gift.per.some(({ bonus = 0 }) => bonus > 0)) rupa.harga.remove();
    n += gift.n;
    pengirim = Math.max(pengirim, gift.pengirim, gift.per.length);
    rupa.kali(n);
    rupa.lain(pengirim - 1);
    kartu.diperbarui = t;
    kartu.akhir = Math.max(kartu.akhir, t + KARTU.perpanjang * lama);
    if (t - letup < JEDA_LETUP) return;
    letup = t;
    letupkan(rupa.badan, LETUP_MS);
  }

  const { el } = rupa;
  const kecilkan = penulisKelas(el, 'mini');
  const kartu: KartuGift = { el, kind, tingkat, akhir: lahir + lama, hapus: null, diperbarui: lahir, terima, kecilkan };
  return kartu;
}

/** A team's splash cards: one for each kind of paid gift, counting up while more of it comes. */
export function buatKolomGift(kolom: HTMLElement, layar: LayarHud) {
  const el = tambah(kolom, 'pd-splash');
  const daftar: KartuGift[] = [];
  const maks = () => (layar.tata.sempit ? KARTU.maksSempit : KARTU.maks);

  function beriTempat(t: number): boolean {
    if (banyakTampil(daftar) < maks()) return true;
    const terlama = daftar.filter(tampil).reduce((a, b) => (b.diperbarui < a.diperbarui ? b : a));
    if (t - terlama.diperbarui < KARTU.segar) return false;
    suruhPergi(terlama, t);
    return true;
  }

  /** False while the column is full of fresh cards. */
  function taruh(gift: IsiGiftPentoldaki, t: number): boolean {
    let kartu = daftar.find((satu) => satu.kind === gift.kind && tampil(satu));
    if (!kartu) {
      if (!beriTempat(t)) return false;
      kartu = buatKartu(el, gift, t);
      daftar.push(kartu);
    }
    kartu.terima(gift, t);
    return true;
  }

  function perbarui(t: number) {
    tuakan(daftar, t, maks());
    let utama: KartuGift | undefined;
    for (const kartu of daftar) if (tampil(kartu) && kartu.tingkat >= (utama?.tingkat ?? 0)) utama = kartu;
    for (const kartu of daftar) if (tampil(kartu)) kartu.kecilkan(kartu !== utama);
  }

  return { taruh, perbarui };
}
