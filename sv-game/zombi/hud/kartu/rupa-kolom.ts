// The elements of the small cards in a team's column.
import { IKON_SVG } from '../../../shared/hud/ikon';
import { AKSI_ZOMBI, type TimZombi } from '../../../shared/zombi/aksi';
import { aturGaya, bilaBerubah, tambah, untukNama } from '../elemen';
import { buatFoto, buatMuka, buatSaklar, type Lingkungan, PENONTON_LAIN, sentak, teksJumlah, tulisPas } from './bagian';
import { buatKilau } from './hiasan';
import { type IsiKartu, type IsiSuka, lamaTahan, TINGKAT_MEGA } from './permintaan';

/** A new gift, or the tail that a ribbon leaves for the rest of its action. */
export type JenisGift = 'pop' | 'ekor';

/**
 * Heights in card units. The keys are also the kinds that `buka` accepts, so a new kind of small
 * card needs its height here first.
 */
const TINGGI = { pop: 11, ekor: 11, like: 8, share: 8, follow: 9 };

/** A card's place in its column. */
function buatPetak(kolom: HTMLElement, lingkungan: Lingkungan) {
  const el = tambah(kolom, 'zb-petak');
  const saklar = buatSaklar(el, lingkungan);
  const petak = {
    el,
    /** In card units, as is the distance from the column's top that `taruh` takes. */
    tinggi: 0,
    // The style makes an em ten card units.
    taruh: bilaBerubah((y: number) => el.style.setProperty('transform', `translateY(${y / 10}em)`)),
    atur: saklar.atur,
    // Has to run before the place is used for a card: until then `tinggi` is 0. The height is kept
    // on the object as well as in the style, so that it can be read without measuring the element.
    buka(jenis: keyof typeof TINGGI) {
      saklar.ulangi('on');
      el.dataset.jenis = jenis;
      petak.tinggi = TINGGI[jenis];
      aturGaya(el, { tinggi: petak.tinggi });
    },
  };
  return petak;
}

/**
 * Sizes for the sticker and its sparkle. A tail gets the small sticker and no sparkle whatever its
 * tier; among new gifts tier 2 has the largest of both, and from tier 3 on they are 10 and 8.
 */
function gayaStiker(jenis: JenisGift, tingkat: number) {
  if (jenis === 'ekor') return { stiker: 8, kilau: 0 };
  if (tingkat === 1) return { stiker: 9.5, kilau: 6 };
  return tingkat === 2 ? { stiker: 10.5, kilau: 10 } : { stiker: 10, kilau: 8 };
}

export type RupaGift = ReturnType<typeof buatRupaGift>;

export function buatRupaGift(kolom: HTMLElement, tim: TimZombi, lingkungan: Lingkungan) {
  const petak = buatPetak(kolom, lingkungan);
  const el = tambah(petak.el, 'zb-kecil zb-gift');
  const muka = buatMuka(el, lingkungan);
  const slot = tambah(el, 'zb-stiker');
  const tampakkanKilau = buatKilau(el, tim);
  // Text width left by the last `tampil`, kept because `tulisAksi` is also called from outside. It
  // is 0 before the first card, so `tampil` has to come first.
  let ruang = 0;

  // Rewrites the action line alone, so that a card whose `ditunda` has changed need not be opened
  // again.
  function tulisAksi({ kind, ditunda }: IsiKartu) {
    tulisPas(muka.apa, `${ditunda ? 'menyusul · ' : ''}${AKSI_ZOMBI[kind].label}`, ruang, [3.1, 0.58, 0.8]);
  }

  function tampil(isi: IsiKartu, jenis: JenisGift) {
    const { stiker, kilau } = gayaStiker(jenis, isi.tingkat);
    petak.buka(jenis);
    // A new gift leaves 34 - 11.2 = 22.8 units for its text, a tail 34 - 18.6 = 15.4. Both lines
    // of text are fitted to it, so it is set before either is written.
    ruang = 34 - (jenis === 'pop' ? 11.2 : 18.6);
    el.classList.toggle('zb-emas', isi.tingkat >= TINGKAT_MEGA);
    aturGaya(el, { stiker, tahan: `${lamaTahan(isi.tingkat)}s` });
    tampakkanKilau(kilau);
    tulisPas(muka.siapa, isi.nama || PENONTON_LAIN, ruang, [4.4, 0.5, 0.7]);
    tulisAksi(isi);
    muka.mulai(isi);
    lingkungan.isiStiker(slot, isi.kind);
  }

  return { petak, tampil, tulisAksi, segarkan: muka.segarkan };
}

const IKON_SUKA = {
  like: '<svg viewBox="0 0 24 24" fill="currentColor"><path d="M1.5 10.5H6V22H1.5ZM8 10.5c2.5-2 3.6-5 4-8.5 3-.5 4.2 2.6 2.8 7H20c2 0 3 1.6 2.5 3.4l-1.8 7C20.3 21 19.2 22 17.5 22H8Z"/></svg>',
  follow: IKON_SVG.follow,
  share: IKON_SVG.share,
};

export type RupaSuka = ReturnType<typeof buatRupaSuka>;

export function buatRupaSuka(kolom: HTMLElement, tim: TimZombi, lingkungan: Lingkungan) {
  const petak = buatPetak(kolom, lingkungan);
  const el = tambah(petak.el, 'zb-kecil zb-suka');
  const foto = buatFoto(el);
  const teks = tambah(el, 'zb-teks');
  const siapa = untukNama(tambah(teks, 'zb-siapa'));
  const apa = tambah(teks, 'zb-apa');
  const ikon = tambah(el, 'zb-suka-ikon');
  const slot = tambah(el, 'zb-stiker');
  const jumlah = tambah(el, 'zb-suka-jumlah zb-bergaris');
  // A follow takes its label and its sticker from the same action, which depends on the team.
  const bakiak = tim === 'lapar' ? 'bakiakLapar' : 'bakiakKebun';
  let nTertulis = 0;

  function tampil({ jenis, nama, av, ditunda }: IsiSuka) {
    const follow = jenis === 'follow';
    petak.buka(jenis);
    foto.nama(nama);
    foto.gambar(av);
    tulisPas(siapa, nama || 'Penonton', follow ? 13 : 14, [3.6, 0.5, 0.72]);
    // Likes and shares both carry the label of `kerupukLapar`, whichever team's column this is.
    const aksi = AKSI_ZOMBI[follow ? bakiak : 'kerupukLapar'].label;
    tulisPas(apa, `${aksi}${ditunda ? ' · menyusul' : ''}`, 20.5, [2.7, 0.55, 0.6]);
    ikon.innerHTML = IKON_SUKA[jenis];
    // Cleaned counts start at 1, so 0 makes the next `segarkan` write the number even if it equals
    // the previous card's.
    nTertulis = 0;
    if (follow) lingkungan.isiStiker(slot, bakiak);
  }

  function segarkan({ n }: IsiSuka) {
    // Without this the number would jerk on every call and not just when it grows or changes.
    if (n === nTertulis) return;
    nTertulis = n;
    jumlah.textContent = teksJumlah(n);
    sentak(jumlah);
  }

  return { petak, tampil, segarkan };
}
