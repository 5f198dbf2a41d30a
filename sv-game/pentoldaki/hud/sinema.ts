/*
 * Shows a gift cinematic over the HUD, driven by events and by an update each frame. buatSinema
 * owns one overlay element and at most one running showing; a start event has bukaTayangan refill
 * that element and hand back the handlers for the later events. Each team's card is built by the
 * first gift that reaches it. The end event drops the showing at once, but its markup stays for
 * the fade, until a later perbarui removes it. Event times are visual seconds, while a showing's
 * age follows the game's own clock whenever the state holds a cinematic.
 */
import { penulisKelas, penulisTeks, tambah } from '../../runtime/hud/penulis';
import type { KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { kelasPanjangNama, TEKS_TERANCAM_PENTOLDAKI, teksGiftBesarPentoldaki } from '../ikon';
import {
  babakSinemaPentoldaki,
  type GiftSinemaPentoldaki,
  type IsiSinemaPentoldaki,
  type KeadaanPentoldaki,
  type KejadianDari,
} from '../inti';
import { urlSplashPentoldaki } from '../seni';
import { buatKali, buatLain, buatNamaPengirim, buatWajah, letupkan, pasangGambarAksi } from './bagian';

const TEKS_JEDA = 'LOMBA DIJEDA SEBENTAR · gift tetap dihitung';
/**
 * A longer title gets the class "panjang": "BAKSO RAKSASA!" has 14 characters and stays large,
 * "RAJA OYEN RAKSASA!" has 18 and does not.
 */
const JUDUL_PANJANG = 15;
const KALI_PANJANG = 100;
/** Seconds: the opponent's card on show, the overlay's fade, and the least between two pops. */
const LAMA = { lawan: 1.6, pudar: 0.38, jedaLetup: 0.25 };
const LETUP_MS = 300;

type IsiKartu = Omit<GiftSinemaPentoldaki, 'tim' | 'koin'>;

/**
 * Each limit is one above the default, so a name of 10 characters keeps its full size here and one
 * of 11 gets p1.
 */
const kelasNama = (nama: string) => kelasPanjangNama(nama, 10, 14, 19);

/**
 * Emptying `wadah` detaches the elements of an earlier card, so the writers returned for that card
 * must not be used again.
 */
function bangunKartu(wadah: HTMLElement, tim: Tim, kind: KindPentoldaki) {
  wadah.replaceChildren();
  const el = tambah(wadah, `pd-sin-kartu ${tim}`, '<div class="pd-kilap"><div class="pd-sinar"></div></div>');
  pasangGambarAksi(el, kind, urlSplashPentoldaki(kind));
  const siapa = tambah(el, 'pd-sin-siapa');
  const judul = teksGiftBesarPentoldaki(kind, tim);
  tambah(el, `pd-sin-judul ${judul.length > JUDUL_PANJANG ? 'panjang' : ''}`, judul);
  const muka = tambah(siapa, 'pd-sin-muka');
  const [wajah, lain] = [buatWajah(muka), buatLain(muka)];
  const [nama, kali] = [buatNamaPengirim(siapa, kelasNama), buatKali(siapa)];
  return { el, kind, wajah, lain, nama, kali, padat: penulisKelas(siapa, 'padat') };
}

/** A team's card. It is built anew only for another kind, and keeps its sender when a gift names none. */
function buatKartu(wadah: HTMLElement, tim: Tim) {
  let rupa: ReturnType<typeof bangunKartu> | undefined;
  // Kept outside `rupa`, so that the sender survives a rebuild for another kind.
  let pengirim = { by: '', av: '' };
  return (isi: IsiKartu): HTMLElement => {
    if (rupa?.kind !== isi.kind) rupa = bangunKartu(wadah, tim, isi.kind);
    if (isi.by) pengirim = isi;
    rupa.wajah(pengirim.by, pengirim.av);
    rupa.nama(pengirim.by);
    rupa.kali(isi.n);
    rupa.padat(isi.n >= KALI_PANJANG);
    // Counts the entries beyond the first: four in `per` give 3, and a missing `per` gives 0.
    rupa.lain((isi.per?.length ?? 1) - 1);
    return rupa.el;
  };
}

/** The overlay of one cinematic, from its start to its end. */
function bukaTayangan(el: HTMLElement, awal: IsiSinemaPentoldaki, mulai: number) {
  const { tim, varian } = awal;
  // Setting the whole class drops "duel", "kecil" and "keluar" left by an earlier showing.
  el.className = `pd-sinema on ${tim}`;
  el.innerHTML = '<div class="pd-sin-pita atas"></div><div class="pd-sin-pita bawah"></div>';
  const utama = buatKartu(tambah(el, 'pd-sin-utama'), tim);
  const lawan = buatKartu(tambah(el, 'pd-sin-lawan'), tim === 'maju' ? 'mundur' : 'maju');
  const jeda = tambah(el, 'pd-sin-jeda', TEKS_JEDA);
  const tulisVarian = penulisTeks<string>(tambah(el, 'pd-sin-varian'));
  const [kecil, lawanTampil, keluar] = ['kecil', 'lawan-on', 'keluar'].map((kelas) => penulisKelas(el, kelas));
  const babak = babakSinemaPentoldaki(0);
  let { lama } = awal;
  let duel = false;
  let duelMulai = -1;
  let letup = mulai;
  utama(awal);

  return {
    gabung(isi: KejadianDari<'sinemaGabung'>, t: number) {
      if (isi.tim !== tim) return void lawan(isi);
      const kartu = utama(isi);
      // The card already has the new count; only the pop is held back. With a start at 10, a gift
      // at 10.2 does not pop and one at 10.25 does.
      if (t - letup < LAMA.jedaLetup) return;
      letup = t;
      letupkan(kartu, LETUP_MS);
    },
    duel(isi: IsiSinemaPentoldaki) {
      duel = true;
      lama = isi.lama;
      el.classList.add('duel');
      if (isi.lawan) lawan(isi.lawan);
    },
    antre() {
      jeda.textContent = `${TEKS_JEDA} · berikutnya menyusul`;
    },
    perbarui({ sinema, now }: KeadaanPentoldaki, t: number) {
      const umur = sinema ? now - sinema.t0 : t - mulai;
      babakSinemaPentoldaki(umur, sinema?.lama ?? lama, duel, babak);
      // duel() is given no time, so the first update after it notes the age. Noted at 2, the
      // opponent's card shows until about 3.6.
      if (duel && duelMulai < 0) duelMulai = umur;
      kecil(babak.babak !== 'pembuka');
      lawanTampil(duel && umur - duelMulai < LAMA.lawan);
      tulisVarian(babak.babak === 'varian' && varian === 'dekat' && !duel ? TEKS_TERANCAM_PENTOLDAKI[tim] : '');
      keluar(babak.keluar > 0);
    },
  };
}

type KejadianSinema = KejadianDari<'sinemaMulai' | 'sinemaGabung' | 'sinemaDuel' | 'sinemaAntre' | 'sinemaSelesai'>;

export function buatSinema(akar: HTMLElement) {
  const el = tambah(akar, 'pd-sinema');
  let tayangan: ReturnType<typeof bukaTayangan> | null = null;
  let kosongkan = Number.POSITIVE_INFINITY;

  function kejadian(isi: KejadianSinema, t: number) {
    if (isi.t === 'sinemaMulai') {
      tayangan = bukaTayangan(el, isi, t);
      akar.classList.add('pd-sin');
    } else if (isi.t === 'sinemaDuel') {
      tayangan?.duel(isi);
      akar.classList.add('pd-sin-duel');
    } else if (isi.t === 'sinemaGabung') tayangan?.gabung(isi, t);
    else if (isi.t === 'sinemaAntre') tayangan?.antre();
    else {
      tayangan = null;
      kosongkan = t + LAMA.pudar;
      el.classList.remove('on');
      akar.classList.remove('pd-sin', 'pd-sin-duel');
    }
  }

  function perbarui(S: KeadaanPentoldaki, t: number) {
    // A running showing is never cleared by the time left from an earlier end, so a start during
    // the fade keeps its content.
    if (tayangan) return tayangan.perbarui(S, t);
    if (t < kosongkan) return;
    kosongkan = Number.POSITIVE_INFINITY;
    el.replaceChildren();
  }

  return { kejadian, perbarui, aktif: () => tayangan !== null };
}
