import type { TimZombi } from '../../../shared/zombi/aksi';
import { lamaAksiZombi } from '../../aksi/info';
import { tambah } from '../elemen';
import type { Lingkungan } from './bagian';
import { type IsiKartu, type IsiSuka, kartuSama, pengirimSama, TERBACA, wajibDisebut } from './permintaan';
import { buatRupaGift, buatRupaSuka, type JenisGift, type RupaGift, type RupaSuka } from './rupa-kolom';

/** Seconds since it was shown, at which it ends, and at which it ends at the latest. */
interface Umur {
  t: number;
  dur: number;
  umurMaks: number;
}

interface KartuGift extends IsiKartu, Umur {
  suka: false;
  rupa: RupaGift;
  /** Its first life. */
  dur0: number;
  /** For how long a ribbon had told of it before. */
  lalu: number;
}

interface KartuSuka extends IsiSuka, Umur {
  suka: true;
  rupa: RupaSuka;
}

type KartuKolomZombi = KartuGift | KartuSuka;

export const KOLOM_MAKS = 3;
/** Between two cards, in card units. */
export const CELAH_KOLOM = 1.2;
const UMUR_SUKA = 3;

const umurPop = ({ tingkat, ditunda }: IsiKartu) => Math.min(5, lamaAksiZombi(tingkat, false, ditunda));
const LAMA_KELUAR = 0.3;
/** A gift's card makes way once it could be read; a small one's at any time for who gave much. */
const mengalah = (kartu: IsiKartu & Umur, baru: IsiKartu) =>
  wajibDisebut(kartu) ? kartu.t >= 2.5 : kartu.t >= 1.5 || wajibDisebut(baru);
const sedangKeluar = ({ t, dur }: Umur) => t >= dur - LAMA_KELUAR;

function perpanjang(kartu: Umur, detik: number) {
  kartu.dur = Math.min(kartu.umurMaks, Math.max(kartu.dur, kartu.t + detik));
}

export type Kolom = ReturnType<typeof buatKolom>;

/** A team's column of small cards, under its leaderboard. `kapasitas` tells how many the screen has room for. */
export function buatKolom(induk: HTMLElement, tim: TimZombi, lingkungan: Lingkungan, kapasitas: () => number) {
  const el = tambah(induk, `zb-kolom zb-${tim}`);
  const giftBebas = Array.from({ length: KOLOM_MAKS }, () => buatRupaGift(el, tim, lingkungan));
  const sukaBebas = Array.from({ length: KOLOM_MAKS }, () => buatRupaSuka(el, tim, lingkungan));
  /** Newest first. */
  const tampak: KartuKolomZombi[] = [];

  const cariGift = (cocok: (kartu: KartuGift) => boolean) =>
    tampak.find((kartu): kartu is KartuGift => !kartu.suka && cocok(kartu));
  const cariSuka = (jenis: string, nama: string) =>
    tampak.find((kartu) => kartu.suka && kartu.jenis === jenis && kartu.nama === nama);
  const sukaTertua = (umur: number) => tampak.findLast((kartu) => kartu.suka && kartu.t >= umur);

  function buang(kartu: KartuKolomZombi) {
    tampak.splice(tampak.indexOf(kartu), 1);
    kartu.rupa.petak.atur('mati');
    if (kartu.suka) sukaBebas.push(kartu.rupa);
    else giftBebas.push(kartu.rupa);
  }

  /** A free card; in a full column only if `korban` can give way. */
  function ambil<Rupa>(bebas: Rupa[], korban: KartuKolomZombi | undefined): Rupa | undefined {
    if (bebas.length === 0 || tampak.length >= kapasitas()) {
      if (!korban) return undefined;
      buang(korban);
    }
    return bebas.shift();
  }

  /** False when there is no slot. A tail lives for `sisa` seconds, after `lalu` seconds of its ribbon. */
  function tampilGift(isi: IsiKartu, jenis: JenisGift, { sisa = umurPop(isi), lalu = 0 } = {}): boolean {
    const rupa = ambil(giftBebas, sukaTertua(0) ?? tampak.findLast((kartu) => !kartu.suka && mengalah(kartu, isi)));
    if (!rupa) return false;
    tampak.unshift({ ...isi, suka: false, rupa, t: 0, dur: sisa, dur0: sisa, umurMaks: 2 * sisa, lalu });
    rupa.tampil(isi, jenis);
    return true;
  }

  function tampilSuka(isi: IsiSuka): boolean {
    const rupa = ambil(sukaBebas, sukaTertua(1.2));
    if (!rupa) return false;
    tampak.unshift({ ...isi, suka: true, rupa, t: 0, dur: UMUR_SUKA, umurMaks: 2 * UMUR_SUKA });
    rupa.tampil(isi);
    return true;
  }

  /** A held gift now runs: a small one's card turns into an ordinary one, a bigger one's makes way for its ribbon. */
  function jalankan(isi: IsiKartu): boolean {
    const kartu = cariGift((lama) => lama.ditunda && pengirimSama(lama, isi));
    if (!kartu) return false;
    if (isi.tingkat >= 3) {
      buang(kartu);
      return false;
    }
    kartu.ditunda = false;
    kartu.n = isi.n;
    kartu.dur = kartu.umurMaks = kartu.t + umurPop(kartu);
    kartu.rupa.tulisAksi(kartu);
    return true;
  }

  function gabung(isi: IsiKartu): boolean {
    // One that can stay no longer would take the count along.
    const kartu = cariGift((lama) => kartuSama(lama, isi) && lama.t < lama.umurMaks - LAMA_KELUAR);
    if (!kartu) return false;
    kartu.n += isi.n;
    kartu.av ||= isi.av;
    perpanjang(kartu, Math.max(1.6, kartu.dur0 - 0.4));
    return true;
  }

  function gabungSuka({ jenis, nama, n }: IsiSuka): boolean {
    const kartu = cariSuka(jenis, nama);
    if (!kartu) return false;
    kartu.n += n;
    perpanjang(kartu, UMUR_SUKA);
    return true;
  }

  function update(dt: number) {
    let y = 0;
    for (let i = 0; i < tampak.length; i++) {
      const kartu = tampak[i];
      kartu.t += dt;
      if (kartu.t >= kartu.dur) {
        buang(tampak[i--]);
        continue;
      }
      const { petak } = kartu.rupa;
      petak.atur(sedangKeluar(kartu) ? 'keluar' : 'on');
      petak.taruh(y);
      y += petak.tinggi + CELAH_KOLOM;
      if (kartu.suka) kartu.rupa.segarkan(kartu);
      else kartu.rupa.segarkan(kartu);
    }
  }

  return {
    tampilGift,
    tampilSuka,
    jalankan,
    gabung,
    gabungSuka,
    update,
    adaSuka: ({ jenis, nama }: IsiSuka) => cariSuka(jenis, nama) !== undefined,
    belumDibaca: (): IsiKartu[] =>
      tampak.filter((kartu): kartu is KartuGift => !kartu.suka && kartu.lalu + kartu.t < TERBACA),
    /** The card that takes in other gifts. */
    penampung: (): IsiKartu | undefined => cariGift((kartu) => !sedangKeluar(kartu)),
  };
}
