import { bentuk, boolean, type Medan, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { ambilMilik, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { angkaRentang } from '../dasar';
import { hitungan, kunciDari, perKunci, pilihanAngka, teks, warna } from '../widget/medan';
import { bersihkanDaftarKunci, bersihkanDaftarPanel, bersihkanSisiPanel } from './item-panel';

// The action panel: it shows viewers which gift, donation or free event runs which action.

/** `kk` shows lists at the sides, `kotak` boxes, `papan` a menu board. */
export type KeluargaPanel = 'kk' | 'kotak' | 'papan';

export interface GayaPanel {
  g: KeluargaPanel;
  nama: string;
  note: string;
  aksen: string;
  /** "" = every tile has its own. */
  latar: string;
  teks: string;
  huruf: string;
  /** Gap between the entries. */
  jarak: number;
}

const gaya = (
  g: KeluargaPanel,
  nama: string,
  note: string,
  [aksen, latar, teks]: [string, string, string],
  huruf: string,
  jarak: number,
): GayaPanel => ({ g, nama, note, aksen, latar, teks, huruf, jarak });

const PUTIH = '#FFFFFF';

const GAYA_PANEL = {
  chip: gaya('kk', 'Chip', 'Gambar bulat + label, ringkas', ['#FF3B6B', '#FFD84D', '#111111'], 'Plus Jakarta Sans', 10),
  label: gaya('kk', 'Label harga', 'Label harga toko, huruf tegas', ['#C8102E', '#F3E6C8', '#3A2A1A'], 'Oswald', 10),
  neon: gaya('kk', 'Neon', 'Garis menyala di latar gelap', ['#FF2BD6', '#0A061E', PUTIH], 'Orbitron', 12),
  kaca: gaya('kk', 'Kaca', 'Tembus pandang, blur lembut', ['#7CD4FF', PUTIH, PUTIH], 'Plus Jakarta Sans', 10),
  stiker: gaya('kk', 'Stiker', 'Stiker miring bergaris putih', ['#3EC6FF', '#FF7A45', PUTIH], 'Lilita One', 12),
  kawaii: gaya('kk', 'Kawaii', 'Imut, pastel, membulat', ['#FF8FB8', '#FFE1EE', '#7A3E6A'], 'Baloo 2', 10),
  kartu: gaya(
    'kotak',
    'Kartu game',
    'Kartu item game, warna kelangkaan',
    ['#FBBF24', '#161A33', PUTIH],
    'Chakra Petch',
    14,
  ),
  ubin: gaya('kotak', 'Ubin', 'Ubin warna-warni datar', [PUTIH, '', PUTIH], 'Oswald', 8),
  gelembung: gaya('kotak', 'Gelembung', 'Gelembung bulat, nama di bawah', ['#2563EB', '#E0F2FE', PUTIH], 'Baloo 2', 16),
  arcade: gaya('kotak', 'Arcade', 'Piksel ala game jadul', ['#22D3EE', '#0B1020', '#F9FAFB'], 'Press Start 2P', 14),
  polaroid: gaya('kotak', 'Polaroid', 'Foto polaroid ditempel selotip', ['#D9480F', PUTIH, '#2B2B2B'], 'Caveat', 16),
  kapur: gaya('papan', 'Papan kapur', 'Papan tulis kapur, bingkai kayu', ['#FDE68A', '#22302A', PUTIH], 'Caveat', 4),
  kafe: gaya(
    'papan',
    'Menu kafe',
    'Kertas krem, huruf elegan',
    ['#9A3412', '#F6EEDC', '#3B2A1A'],
    'Playfair Display',
    6,
  ),
  warung: gaya('papan', 'Menu warung', 'Kuning-merah, ramai', ['#D62828', '#FFF4CC', '#3D1F0F'], 'Lilita One', 2),
  toko: gaya(
    'papan',
    'Toko game',
    'Etalase toko game, warna kelangkaan',
    ['#FBBF24', '#151A33', PUTIH],
    'Chakra Petch',
    6,
  ),
};

/** `font` is empty for the style's or theme's own. */
const HURUF_PANEL = {
  tema: { label: 'Bawaan tema', font: '' },
  tegas: { label: 'Tegas', font: 'Oswald' },
  bulat: { label: 'Bulat', font: 'Baloo 2' },
  tangan: { label: 'Tulisan tangan', font: 'Caveat' },
  rapi: { label: 'Rapi', font: 'Plus Jakarta Sans' },
};

/** How more entries than fit come to be seen. */
const GERAK_PANEL = { jalan: 'Berjalan', halaman: 'Ganti halaman' };
/** Pixels per second. */
const LAJU_PANEL = { pelan: 25, sedang: 45, cepat: 70 };
/** Seconds per page. */
const PUTAR_PANEL: readonly number[] = [5, 8, 12, 20];

/** The panel's texts with their most characters; the overlay page fills the placeholders. */
const TEKS_PANEL_BAWAAN = {
  donasi: ['Rp{harga} / Pesan {kode}', 40],
  koin: ['{koin} koin', 30],
  judul: ['', 30],
  antre: ['+{n} antre', 20],
  seriusJudul: ['MODE SERIUS · semua gift dilewati', 50],
  seriusTeks: ['Kirim {gift} untuk membatalkan', 60],
} as const;

const pilihanKunci = <K extends string>(tabel: Record<K, unknown>, bawaan: NoInfer<K>): Medan<K> =>
  pilihan(kunciDari(tabel), bawaan);

const GAYA = bentuk({
  gaya: pilihanKunci(GAYA_PANEL, 'chip'),
  /** Both sides, left or right. */
  tata: pilihan(['kk', 'ki', 'kn'], 'kk'),
  perKotak: hitungan(5, 3, 50),
  gerak: pilihanKunci(GERAK_PANEL, 'jalan'),
  laju: pilihanKunci(LAJU_PANEL, 'sedang'),
  papanKolom: hitungan(1, 1, 4),
  /** Null = the style's gap. */
  jarak: hitungan(null, 0, 30),
  warna: perKunci(['aksen', 'latar', 'teks'], () => warna),
  huruf: pilihanKunci(HURUF_PANEL, 'tema'),
});

const UKURAN_LAMA: Readonly<Record<string, number>> = { kecil: 85, sedang: 100, besar: 120 };

/** The panel's look. Three of its fields had other names in older versions. */
function bersihkanGayaPanel(masuk: unknown) {
  const { perSisi, max, papanBaris, perPapan, ukuran, size } = keRekam(masuk);
  return {
    ...GAYA.bersihkan(masuk),
    perSisi: angkaRentang(perSisi, 3, 50, angkaRentang(max, 3, 50, 4)),
    papanBaris: angkaRentang(papanBaris, 2, 15, angkaRentang(perPapan, 2, 15, 6)),
    ukuran: Math.round(angkaRentang(ukuran, 80, 130, ambilMilik(UKURAN_LAMA, size) ?? 100) / 5) * 5,
  };
}

const ISI = bentuk({
  /** Sides: by themselves, by hand (`sisi`), or by team. */
  bagi: pilihan(['auto', 'atur', 'tim'], 'auto'),
  putar: pilihanAngka(PUTAR_PANEL, 8),
  tampil: rekamDari(
    bentuk({
      gambar: boolean(true),
      nama: boolean(false),
      koin: boolean(true),
      infoDonasi: boolean(false),
      pemicu: boolean(true),
      aksi: boolean(true),
    }),
  ),
  saat: perKunci(['sorot', 'jalan', 'antre', 'pindah'], () => boolean(true)),
  /** The banner of serious mode. */
  serius: boolean(true),
  luarLive: boolean(true),
  urut: bersihkanDaftarKunci as Medan<string[]>,
  sembunyi: bersihkanDaftarKunci as Medan<string[]>,
  sisi: bersihkanSisiPanel,
  teks: perKunci(kunciDari(TEKS_PANEL_BAWAAN), (nama) => {
    const [bawaan, batas] = TEKS_PANEL_BAWAAN[nama];
    return teks(batas, bawaan);
  }),
  items: bersihkanDaftarPanel,
});

export function bersihkanWidgetPanel(masuk: unknown) {
  const { kolom: _, baris: __, posisi: ___, ...lama } = keRekam(masuk);
  const [look, isi] = [bersihkanGayaPanel(lama), ISI.bersihkan(lama)];
  const tampil = { ...isi.tampil, donasi: isi.tampil.infoDonasi };
  // The last two are for older readers.
  return { ...lama, ...look, ...isi, tampil, max: look.perSisi, rotate: true };
}
