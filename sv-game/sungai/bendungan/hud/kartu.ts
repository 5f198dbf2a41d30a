import { buatElemen } from '../../../runtime/elemen';
import { tambah } from '../../../runtime/hud/penulis';
import { lebihDariSemua } from '../../../runtime/terbesar';
import { luruskanEkor } from '../../../shared/bersih/nama';
import { fmtAngka } from '../../../shared/hud';
import { buatPewaktu, letup } from '../../bersama/hud/dasar';
import type { KartuAksi } from '../inti/tipe';
import { TINGKAT_BESAR } from '../tetapan';
import { ketAir } from './dasar';

const KARTU_MAKS = 3;
/** The core keeps room for a big gift's card a little longer than `baca`. */
const MS = { gabung: 2000, baca: 1900, hidup: 3400, pudar: 350 };

interface Kartu {
  kunci: string;
  n: number;
  air: number;
  /** When a big gift's name has been read; small ones may go at any time. */
  dibaca: number;
  disentuh: number;
  el: HTMLElement;
  baris: HTMLElement;
  pewaktu: ReturnType<typeof buatPewaktu>;
}

/**
 * One team's action cards; the same gift of the same viewer counts up on its card. When there are too many, the oldest goes,
 * but neither one that outdoes all others nor a big gift's that has not been read.
 */
export function buatKolomKartu(hud: HTMLElement, tim: string) {
  const kolom = tambah(hud, `wb-toast ${tim}`);
  const daftar: Kartu[] = [];
  let memudar: HTMLElement | undefined;

  function buang(kartu: Kartu) {
    daftar.splice(daftar.indexOf(kartu), 1);
    kartu.el.classList.add('pudar');
    kartu.pewaktu.nanti(MS.pudar, () => kartu.el.remove());
    // A storm of gifts must not pile up fading cards.
    if (kolom.childElementCount > KARTU_MAKS + 1) memudar?.remove();
    memudar = kartu.el;
  }

  function buatKartu(kunci: string, { judul, tingkat }: KartuAksi): Kartu {
    const baris = buatElemen('span', '');
    const el = buatElemen('div', `t${tingkat}`, [buatElemen('b', '', judul.toUpperCase()), baris]);
    const dibaca = tingkat >= TINGKAT_BESAR ? performance.now() + MS.baca : 0;
    const kartu = { kunci, n: 0, air: 0, dibaca, disentuh: 0, el, baris, pewaktu: buatPewaktu() };
    kolom.prepend(el);
    daftar.push(kartu);
    return kartu;
  }

  return (isi: KartuAksi) => {
    const kunci = `${isi.judul}|${isi.nama}`;
    const kini = performance.now();
    const lama = daftar.find((satu) => satu.kunci === kunci && kini - satu.disentuh < MS.gabung);
    const kartu = lama ?? buatKartu(kunci, isi);
    if (lama) letup(lama.el, 1.12, 220);
    kartu.n += isi.n;
    kartu.air += isi.air;
    kartu.disentuh = kini;
    kartu.baris.replaceChildren(
      luruskanEkor(`${isi.nama} ×${fmtAngka(kartu.n)} · `),
      buatElemen('i', '', ketAir(kartu.air)),
    );
    kartu.pewaktu.nanti(MS.hidup, () => buang(kartu));
    if (daftar.length <= KARTU_MAKS) return;
    const semua = daftar.reduce((jumlah, { air }) => jumlah + Math.abs(air), 0);
    const boleh = daftar.filter(({ air }) => !lebihDariSemua(Math.abs(air), semua - Math.abs(air)));
    buang(boleh.find((satu) => satu !== kartu && satu.dibaca <= kini) ?? kartu);
  };
}
