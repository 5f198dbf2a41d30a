/*
 * Describes the sound page of kualibelanga, whose sounds come from a player of its own instead of
 * the shared engine. Each row's key is also the name that this player is asked for, some with
 * options that pick a telling variant. The demo strings the same names together into a short race.
 * Streamers can listen and set levels per group here, but cannot replace a sound. The sound map
 * itself is loaded apart from this catalogue.
 */
import { buatPemutarPeta } from '../pemutar/peta';
import { buatBaris, type ContohRonde, type DeskriptorSuara, type KelompokSuara, SUB_DENGAR } from './bentuk';

/**
 * The picture name "maju1" becomes "./sv-games/kualibelanga-aksi/maju1.webp".
 */
const baris = buatBaris('kualibelanga-aksi');

/**
 * Names given to baris must match the entries of the game's sound map, and the same goes for the
 * demo. Pictures may repeat, as "maju1" does for a splash and for Kerupuk Pegas, since rows are
 * told apart by key. The rows for kbMulus and kbGencet preview a chain of 6 and level 3, so that
 * the streamer hears them well under way. Music forms its own group, so it can be set to 0 while
 * bells and fanfares stay audible.
 */
const KATALOG_SUARA_KUALIBELANGA: readonly KelompokSuara[] = [
  {
    key: 'utama',
    nama: 'Si Kuali & penonton',
    ket: 'Loncatan karung, MULUS berantai, napas ngos-ngosan, sorak penonton',
    tanpaVol: 'Ikut Volume semua',
    isi: [
      baris('kbLoncat', 'Karung mendarat', 'Bunyi "buk" tiap Si Kuali mendarat', 'Host'),
      baris('kbMulus', 'MULUS', 'Denting yang naik tiap loncatan berantai', 'Host', '', ['kbMulus', { rantai: 6 }]),
      baris('kbNgos', 'Ngos-ngosan', 'Napas terengah saat host lama tidak meloncat', 'Host'),
      baris('kbSorak', 'Sorak penonton', 'Kerumunan pasar malam bersorak', 'Penonton', 'like'),
    ],
  },
  {
    key: 'splash',
    nama: 'Splash & like',
    ket: 'Desing saat kartu aksi masuk, like, PAWAI',
    isi: [
      baris('kbSplash1', 'Splash tingkat 1', 'Desing kecil kartu samping', 'Tingkat 1', 'maju1'),
      baris('kbSplash2', 'Splash tingkat 2', 'Desing kartu samping', 'Tingkat 2', 'maju2'),
      baris('kbSplash3', 'Splash tingkat 3', 'Desing kartu samping besar', 'Tingkat 3', 'maju3'),
      baris('kbSplash4', 'Splash tingkat 4', 'Wus splash bawah', 'Tingkat 4', 'maju4'),
      baris('kbSplash5', 'Splash tingkat 5', 'Wus besar splash bawah', 'Tingkat 5', 'maju5'),
      baris('kbPop', 'Like & kartu mini', 'Letupan kecil', 'Like', 'like'),
      baris('kbPawai', 'PAWAI', 'Kentongan + sorak saat meter tim penuh', 'PAWAI'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Aksi & benturan',
    ket: 'Bunyi tiap aksi saat mengenai Si Kuali',
    isi: [
      baris('kbKrenyes', 'Kerupuk Pegas', 'Kerupuk renyah', 'KUALI 1', 'maju1'),
      baris('kbKletak', 'Bakiak Roda', 'Roda bakiak berderak', 'KUALI 2', 'maju2'),
      baris('kbWuss', 'Kipas Sate', 'Kibasan kipas + desis sate', 'KUALI 3', 'maju3'),
      baris('kbTampah', 'Tampah Terbang', 'Wus naik', 'KUALI 4', 'maju4'),
      baris('kbKomodo', 'Komodo Kilat', 'Hentakan + raung ramah', 'KUALI 5', 'maju5'),
      baris('kbSret', 'Minyak Jelantah', 'Gelincir licin', 'BELANGA 1', 'mundur1'),
      baris('kbHah', 'Cabai Rawit', '"Hah-hah" kepedasan + peluit uap', 'BELANGA 2', 'mundur2'),
      baris('kbSoang', 'Soang Galak', 'Mengoek dua kali', 'BELANGA 3', 'mundur3'),
      baris('kbGerobak', 'Gerobak Bakso Mundur', 'Roda kayu + dentang mangkok', 'BELANGA 4', 'mundur4'),
      baris('kbOseng', 'Oseng Raksasa', 'Desis belanga + dentang logam', 'BELANGA 5', 'mundur5'),
    ],
  },
  {
    key: 'adu',
    nama: 'ADU KUAT',
    ket: 'Dua kubu mendorong bersamaan: karung gencet',
    isi: [
      baris('kbGencet', 'Karung gencet', 'Dengung karet tegang, makin tebal tiap Lv', 'Terus', '', [
        'kbGencet',
        { lv: 3 },
      ]),
      baris('kbJepret', 'Jepret lepas', 'Jepretan ketapel saat ADU KUAT selesai', 'Lepas'),
    ],
  },
  {
    key: 'akhir',
    nama: 'Lomba & hasil',
    ket: 'Hitung mundur, SALIP, detik terakhir, foto finis, menang, kalah, PIALA',
    isi: [
      baris('kbBel', 'Bel hitung mundur', '"Kring" 3-2-1-YA & detik-detik terakhir', 'Mulai'),
      baris('kbSalip', 'SALIP!', 'Terompet kertas saat posisi berganti', 'Salip'),
      baris('kbDetak', 'Detak jantung', 'Tiga detik terakhir', 'Akhir'),
      baris('kbCekrek', 'Foto finis', 'Rana kamera di garis finis', 'Finis'),
      baris('kbMenang', 'Si Kuali menang', 'Fanfare kendang + suling', 'WIN +1'),
      baris('kbKalah', 'Si Belanga menang', '"Teot-teot" trombon lucu', 'WIN −1'),
      baris('kbSeri', 'Seri', 'Dua nada pendek', 'Seri'),
      baris('kbBeruntun', 'BERUNTUN', 'Menang beberapa lomba berturut-turut', 'Beruntun'),
      baris('kbPiala', 'PIALA Centong', 'Fanfare piala', 'PIALA'),
      baris('kbJuara', 'JUARA', 'Fanfare panjang + sorak saat WIN mencapai target', 'Target'),
    ],
  },
  {
    key: 'musik',
    nama: 'Musik',
    ket: 'Musik pasar malam & lapisan tegang detik-detik terakhir. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('kbMusik', 'Musik pasar malam', 'Kendang koplo & gamelan-pop, berulang selama lomba', 'Terus'),
      baris('kbMusikAkhir', 'Lapisan detik-detik terakhir', 'Gulungan drum + nada naik menjelang finis', 'Akhir'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_KUALIBELANGA: ContohRonde = [
  [0, 0, ['kbBel'], ['kbBel', { tunda: 0.75 }], ['kbBel', { tunda: 1.5 }], ['kbBel', { nada: 1.5, kuat: 1.2, tunda: 2.25 }]],
  [3, 1, ['kbLoncat'], ['kbLoncat', { tunda: 0.55 }], ['kbMulus', { rantai: 1, tunda: 0.55 }], ['kbLoncat', { tunda: 1.1 }], ['kbMulus', { rantai: 2, tunda: 1.1 }]],
  [4.8, 2, ['kbSplash1'], ['kbKrenyes', { tunda: 0.35 }]],
  [6.4, 3, ['kbSplash5'], ['kbOseng', { tunda: 0.4 }]],
  [8.4, 4, ['kbSalip'], ['kbSorak', { tunda: 0.3 }]],
  [10.4, 5, ['kbDetak'], ['kbDetak', { tunda: 0.8 }], ['kbDetak', { tunda: 1.6 }]],
  [12.8, 6, ['kbCekrek']],
  [13.6, 7, ['kbMenang']],
];

/**
 * The eight labels answer to the indexes 0 to 7 in contoh, and both must change together. The last
 * moment starts at 13.6 s and lama is 17500 ms, so the closing fanfare has 3.9 s before the demo
 * is over. With ganti at false and no seragam, the rows show no change button at all.
 */
export const SUARA_KUALIBELANGA: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_KUALIBELANGA,
  contoh: CONTOH_KUALIBELANGA,
  langkah: ['Bel 3-2-1', 'Loncat MULUS', 'Kerupuk', 'Oseng', 'SALIP!', 'Detak terakhir', 'Foto finis', 'Menang'],
  lama: 17500,
  // The import sits inside the function, so the sound map is fetched when the player asks for it
  // and not whenever the settings page loads its catalogue. The hook's effect depends on this
  // function's identity, so it should stay one constant of the module: a function made anew on
  // each render would run the effect each time.
  pemutar: () => buatPemutarPeta(async () => (await import('../pemutar/kualibelanga')).PETA_SUARA_KUALIBELANGA),
  ganti: false,
  judulContoh: '▶ Dengar contoh 1 lomba',
  sub: SUB_DENGAR,
  catatan:
    'Saat banjir gift, paling banyak 6 suara berbunyi bersamaan dan suara penting (bel, foto finis, menang) selalu terdengar. Musik bawaan pelan supaya suara Anda tetap jelas.',
};
