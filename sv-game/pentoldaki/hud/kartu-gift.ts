import { buatElemen } from '../../runtime/elemen';
import { penulisKelas, tambah } from '../../runtime/hud/penulis';
import { lebihDariSemua } from '../../runtime/terbesar';
import { AKSI_PENTOLDAKI, type KindPentoldaki } from '../../shared/pentoldaki';
import { kelasPanjangNama, UKURAN_STIKER_PENTOLDAKI } from '../ikon';
import { KARTU_GIFT_PENTOLDAKI as KARTU } from '../rupa';
import { urlSplashPentoldaki } from '../seni';
import { buatKali, buatLain, buatNamaPengirim, buatWajah, letupkan, pasangGambarAksi } from './bagian';
import type { GiftMenunggu } from './kartu';
import type { LayarHud } from './tipe';
import { banyakTampil, type Sementara, suruhPergi, tampil, tuakan } from './tumpukan';

const JEDA_LETUP = 0.25;
const LETUP_MS = 320;

interface KartuGift extends Sementara {
  readonly kind: KindPentoldaki;
  readonly tingkat: number;
  /** When it came up, or became somebody's own. */
  lahir: number;
  /** When it last took a gift. */
  diperbarui: number;
  /** The units that it tells of. */
  n: number;
  /** Whose own it is, for his big gifts, and what made it so. */
  milik: string;
  gift: GiftMenunggu;
  /** The units that each viewer has given. */
  readonly per: ReadonlyMap<string, number>;
  terima(gift: GiftMenunggu, t: number): void;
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
  const lain = buatLain(siapa);
  const nama = buatNamaPengirim(siapa, kelasPanjangNama);
  const harga = buatElemen('span', '', `· ${koin} koin`);
  tambah(badan, 'pd-sp-baris', `${label} `).append(harga);
  return { el, badan, wajah, lain, nama, harga, kali: buatKali(badan) };
}

function buatKartu(induk: HTMLElement, gift: GiftMenunggu, lahir: number): KartuGift {
  const { kind, tingkat } = gift;
  const rupa = bangunKartu(induk, kind);
  const lama = KARTU.lama[tingkat - 1];
  const per = new Map<string, number>();
  let tampak = '';
  let pengirim = 0;
  let letup = lahir;

  function terima(gift: GiftMenunggu, t: number) {
    for (const { nama, n } of gift.per) per.set(nama, (per.get(nama) ?? 0) + n);
    const teratas = gift.per.at(0);
    // Of those who have given as much, the last one is named: each sees his name.
    if (kartu.n === 0 || (teratas && (per.get(teratas.nama) ?? 0) >= (per.get(tampak) ?? 0))) {
      tampak = teratas?.nama ?? '';
      rupa.wajah(tampak, teratas?.av ?? '');
      rupa.nama(tampak);
    }
    // A gift that counts for more than it has cost: nobody has paid that price.
    if (gift.per.some(({ bonus = 0 }) => bonus > 0)) rupa.harga.remove();
    kartu.n += gift.n;
    if (gift.milik && !kartu.milik) Object.assign(kartu, { milik: gift.milik, gift, lahir: t });
    // Others of the kind are not on a card that is somebody's own.
    pengirim = Math.max(pengirim, per.size, kartu.milik ? 0 : gift.pengirim);
    rupa.kali(kartu.n);
    rupa.lain(pengirim - 1);
    kartu.diperbarui = t;
    kartu.akhir = Math.max(kartu.akhir, t + KARTU.perpanjang * lama);
    if (t - letup < JEDA_LETUP) return;
    letup = t;
    letupkan(rupa.badan, LETUP_MS);
  }

  const { el } = rupa;
  const kecilkan = penulisKelas(el, 'mini');
  const kartu: KartuGift = {
    ...{ el, kind, tingkat, lahir, akhir: lahir + lama, hapus: null, diperbarui: lahir },
    ...{ n: 0, milik: '', gift, per, terima, kecilkan },
  };
  return kartu;
}

const nilai = ({ kind, n }: KartuGift) => AKSI_PENTOLDAKI[kind].koin * n;

/** A viewer's big gifts join his own card, or take over one that they outdo. */
function cocok(kartu: KartuGift, { kind, n, per, milik }: GiftMenunggu): boolean {
  if (kartu.kind !== kind || !tampil(kartu)) return false;
  if (kartu.milik) return kartu.milik === (milik || per.at(0)?.nama);
  return !milik || lebihDariSemua(n, kartu.n);
}

/** Of one kind the first card is the large one, unless a later one counts far more. */
const mendahului = (kartu: KartuGift, utama: KartuGift) =>
  kartu.tingkat > utama.tingkat || (kartu.kind === utama.kind && kartu.n > 2 * utama.n);

/** A team's splash cards: one for each kind of paid gift, counting up while more of it comes, and each big giver's own. */
export function buatKolomGift(kolom: HTMLElement, layar: LayarHud) {
  const el = tambah(kolom, 'pd-splash');
  const daftar: KartuGift[] = [];
  const maks = () => (layar.tata.sempit ? KARTU.maksSempit : KARTU.maks);
  /** When a viewer's own card last left for another's. */
  let giliran = Number.NEGATIVE_INFINITY;
  let terbesar: KartuGift | undefined;

  /** A big gift's own card goes for another's only: one after the other, the least first and of equals the oldest. */
  function sendiriPergi(t: number): KartuGift | undefined {
    const [pergi] = daftar.filter((kartu) => kartu.milik && tampil(kartu)).sort((a, b) => nilai(a) - nilai(b));
    if (!pergi || t - Math.max(giliran, pergi.lahir) < KARTU.terbaca) return;
    giliran = t;
    return pergi;
  }

  function beriTempat({ milik }: GiftMenunggu, t: number): boolean {
    if (banyakTampil(daftar) < maks()) return true;
    const terlama = daftar
      .filter((kartu) => !kartu.milik && tampil(kartu) && t - (milik ? kartu.lahir : kartu.diperbarui) >= KARTU.segar)
      .sort((a, b) => a.diperbarui - b.diperbarui)
      .at(0);
    const pergi = terlama ?? (milik ? sendiriPergi(t) : undefined);
    if (pergi) suruhPergi(pergi, t);
    return !!pergi;
  }

  /** False while the column is full of fresh cards. */
  function taruh(gift: GiftMenunggu, t: number): boolean {
    let kartu = daftar.find((satu) => cocok(satu, gift));
    if (!kartu) {
      if (!beriTempat(gift, t)) return false;
      kartu = buatKartu(el, gift, t);
      daftar.push(kartu);
    }
    kartu.terima(gift, t);
    return true;
  }

  function perbarui(t: number) {
    tuakan(daftar, t, maks());
    let utama: KartuGift | undefined;
    for (const kartu of daftar) if (tampil(kartu) && (!utama || mendahului(kartu, utama))) utama = kartu;
    // Each own card is large for long enough, also one that has waited small.
    if (utama?.milik && utama !== terbesar) utama.akhir = Math.max(utama.akhir, t + KARTU.terbaca);
    terbesar = utama;
    for (const kartu of daftar) if (tampil(kartu)) kartu.kecilkan(kartu !== utama);
  }

  return {
    taruh,
    perbarui,
    /** The big gifts whose giver's own card could not be read yet. */
    belumDibaca: (t: number): GiftMenunggu[] =>
      daftar
        .filter((kartu) => kartu.milik && tampil(kartu) && t - kartu.lahir < KARTU.terbaca)
        .map(({ gift, milik, per }) => ({ ...gift, n: per.get(milik) ?? gift.n })),
  };
}
