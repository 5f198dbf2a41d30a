import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, ambilMilik, keRekam, saringBool } from '../../../../sv-game/shared/bersih/saring';
import { teksBersih } from '../dasar';
import { ANGKA_TAMPIL, bacaDaftar, hitungan, kunciDari, perKunci, pilihanAngka, tanpaUlang, teks } from './medan';
import { PERIODE } from './papan-peringkat';
import { teksMilik } from './teks-widget';
import { daftarTonggak } from './tonggak';

// The donors of the live, and a target that their donations fill.

/** The built-in text and the most characters of each. */
const TEKS = {
  judul: ['Top Donasi', 40],
  label: ['', 30],
  terakhir: ['', 30],
  anonim: ['Anonim', 24],
  kosong: ['Belum ada donasi', 60],
  besar: ['DONASI BESAR!', 24],
  naik: ['{nama} naik ke #{posisi}!', 60],
  total: ['Total {total}', 30],
  ajakan: ['Donasi lewat link di bio, namamu muncul di sini!', 60],
  tJudul: ['Target donasi', 40],
  tSelesai: ['Target tercapai!', 40],
  tSisa: ['Kurang {sisa} lagi', 60],
  tUmum: ['Target donasi {target} tercapai!', 60],
} as const;

const KOSONG_LAMA = 'Belum ada donasi. Jadilah yang pertama!';

/** Names that donors without a name get, as `kunciNamaDonatur` writes them. */
const NAMA_ANONIM: ReadonlySet<string> = new Set([
  '',
  'anonim',
  'anonymous',
  'anon',
  'seseorang',
  'someone',
  'hamba allah',
  'hambaallah',
  'nn',
  'n/a',
  '-',
  'tanpa nama',
  'no name',
  'noname',
]);

/** The name under which a donor's donations add up; "" for an anonymous one. */
export function kunciNamaDonatur(nama: unknown): string {
  const kunci = String(nama ?? '')
    .trim()
    .replace(/^@+\s*/, '')
    .toLowerCase()
    .replace(/\s+/g, ' ');
  return NAMA_ANONIM.has(kunci) ? '' : kunci;
}

function donaturTersembunyi(masuk: unknown): string[] {
  const nama = bacaDaftar(masuk, 200).map((isi) => teksBersih(isi, 40));
  return tanpaUlang(nama.filter(kunciNamaDonatur), kunciNamaDonatur).slice(0, 20);
}

const RUPIAH_MAKS = 10_000_000_000;

const TOP_DONASI = bentuk({
  periode: pilihan([...PERIODE, 'bulan'], 'live'),
  max: hitungan(5, 3, 10),
  tampil: rekamDari(
    bentuk({ foto: boolean(true), rupiah: boolean(false), terakhir: boolean(true), total: boolean(false) }),
  ),
  /** Lines of a donor's message. */
  pesan: pilihan(['dua', 'satu', 'mati'], 'dua'),
  /** Seconds that the latest donation stays, 0 = until the next. */
  lamaTerakhir: pilihanAngka([0, 60, 300], 0),
  efek: perKunci(['sorot', 'besar'], () => boolean(true)),
  besarRp: hitungan(100_000, 1000, 100_000_000),
  anon: pilihan(['gabung', 'sembunyi'], 'gabung'),
  kosong: pilihan(['ajak', 'sembunyi'], 'sembunyi'),
  /** Donors that no list shows. */
  sembunyi: donaturTersembunyi,
  angka: pilihan(ANGKA_TAMPIL, 'lengkap'),
  ajakanOn: boolean(false),
  target: rekamDari(
    bentuk({
      on: boolean(false),
      /** One target, a list of steps, or again and again. */
      cara: pilihan(['sekali', 'daftar', 'kelipatan'], 'sekali'),
      target: hitungan(500_000, 1000, RUPIAH_MAKS),
      step: hitungan(250_000, 1000, RUPIAH_MAKS),
      daftar: daftarTonggak(1000, RUPIAH_MAKS),
      setelahSekali: pilihan(['tetap', 'sembunyi'], 'tetap'),
      rayakan: boolean(true),
      umum: boolean(true),
      umumBaca: boolean(false),
    }),
  ),
  teks: perKunci(kunciDari(TEKS), (kunci) => {
    const [bawaan, batas] = TEKS[kunci];
    // An empty title follows the built-in one.
    return teks(batas, kunci === 'judul' ? '' : bawaan, kunci === 'kosong' ? [KOSONG_LAMA] : []);
  }),
});

/** Older versions had a title and one switch, both at the top. */
function ubahTopDonasiLama({ tampil, teks: milik, title, showLast, ...lain }: Record<string, unknown>) {
  return {
    ...lain,
    tampil: adalahRekam(tampil) ? tampil : { terakhir: saringBool(showLast, true) },
    teks: { judul: title, ...keRekam(milik) },
  };
}

export function bersihkanWidgetTopDonasi(masuk: unknown) {
  const lama = keRekam(masuk);
  const isi = TOP_DONASI.bersihkan(ubahTopDonasiLama(lama));
  const tampil = { ...isi.tampil, nominal: isi.tampil.rupiah };
  // The last two are for older readers.
  return { ...lama, ...isi, tampil, showLast: tampil.terakhir, title: isi.teks.judul };
}

/** A text of the widget, else the built-in one. */
export function teksTopDonasi(widget: unknown, kunci: string): string {
  const bawaan = ambilMilik<readonly [string, number]>(TEKS, kunci);
  return bawaan ? teksMilik(keRekam(widget).teks, kunci) || bawaan[0] : '';
}
