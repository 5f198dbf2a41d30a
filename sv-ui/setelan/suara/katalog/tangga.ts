/*
 * Lists the sounds of a tower climbing game and scripts a short round from the wooden knock at the
 * start to the gong at the top. Labels here are fixed words such as "NAIK 1" and "TURUN 4" in
 * place of coin ranges, so no price table is read and a change of prices needs no edit. The groups
 * are built as the module loads, while the sound map waits behind a dynamic import until the
 * player requests it. As the sample round and the map refer to rows by key alone, keys are the
 * part that must not change on one side only.
 */
import { buatPemutarPeta } from '../pemutar/peta';
import { buatBaris, type ContohRonde, type DeskriptorSuara, type KelompokSuara, SUB_BERKAS } from './bentuk';

/**
 * Shared by all rows below, so that 'tangga-aksi' is stated once. No row in this catalogue gives a
 * sixth argument, so none asks for special play options.
 */
const baris = buatBaris('tangga-aksi');

/**
 * Variants are separate rows with separate keys: the four footsteps, 'tgPop' and 'tgPop2', 'tgTik'
 * and 'tgTok'. Each can thus be handled on its own in the settings, and a new variant needs its
 * own row as well as its own entry in the sound map. Pictures are shared freely, for example
 * 'naik1' by four balloon rows and 'turun1' by the banana, monkey and sliding rows. The effects of
 * one gift may also sit in different groups: 'tgBoing' for tier 2 is in 'splash', while
 * 'tgSeruduk' for the other side's tier 2 is in 'benturan'.
 */
const KATALOG_SUARA_TANGGA: readonly KelompokSuara[] = [
  {
    key: 'utama',
    nama: 'Si Kuali & tampilan',
    ket: 'Langkah di anak tangga, lompat, mendarat, letupan tampilan',
    tanpaVol: 'Ikut Volume semua',
    isi: [
      baris('tgLangkah1', 'Langkah 1', 'Ketukan langkah di anak tangga (bergantian 1–4)', 'Host'),
      baris('tgLangkah2', 'Langkah 2', 'Ketukan langkah', 'Host'),
      baris('tgLangkah3', 'Langkah 3', 'Ketukan langkah paling lembut', 'Host'),
      baris('tgLangkah4', 'Langkah 4', 'Ketukan langkah', 'Host'),
      baris('tgHop', 'Lompat / HUP!', 'Lompatan kecil + denting tutup kuali', 'Host'),
      baris('tgMendarat', 'Mendarat', 'Tutup kuali berdenting saat mendarat', 'Host'),
      baris('tgUiPop', 'Letupan tampilan', 'Spanduk & lencana muncul', 'Tampilan'),
    ],
  },
  {
    key: 'splash',
    nama: 'Aksi & splash',
    ket: 'Desing, pegas, letupan & raungan saat aksi masuk',
    isi: [
      baris('tgPluk', 'Balon Peri kena', 'Balon berdecit lalu meletup kecil', 'NAIK 1', 'naik1'),
      baris('tgMelayang', 'Balon Peri melayang', 'Siulan naik saat host dibawa balon', 'NAIK 1', 'naik1'),
      baris('tgPop', 'Balon meletus', 'Letupan balon saat dorongan selesai', 'NAIK 1', 'naik1'),
      baris('tgPop2', 'Balon meletus 2', 'Variasi letupan lebih kecil', 'NAIK 1', 'naik1'),
      baris('tgBoing', 'Sepatu Pegas', 'Pantulan pegas "boing"', 'NAIK 2', 'naik2'),
      baris('tgJurus', 'Jimat Angin', 'Kibasan silat + denting angin', 'NAIK 3', 'naik3'),
      baris('tgPisang', 'Kulit Pisang', 'Decit tergelincir', 'TURUN 1', 'turun1'),
      baris('tgPisang2', 'Kulit Pisang 2', 'Variasi decit lebih nyaring', 'TURUN 1', 'turun1'),
      baris('tgMonyet', 'Monyet usil', 'Cekikik monyet melempar kulit pisang', 'TURUN 1', 'turun1'),
      baris('tgMeluncur', 'Meluncur turun', 'Siulan turun saat host meluncur', 'TURUN', 'turun1'),
      baris('tgBayang', 'Jimat Bayang', 'Sabetan bayangan + dengung rendah', 'TURUN 3', 'turun3'),
      baris('tgWus', 'Splash NAIK masuk', 'Desir cepat kartu dari kiri', 'Splash'),
      baris('tgWus2', 'Splash TURUN masuk', 'Desir cepat kartu dari kanan', 'Splash'),
      baris('tgSplashBesar', 'Splash besar NAIK', 'Gelombang naik berkilau (tingkat 3–4)', 'Splash'),
      baris('tgSplashBesarTurun', 'Splash besar TURUN', 'Gelombang lebih gelap (tingkat 3–4)', 'Splash'),
      baris('tgCombo', 'Combo', 'Letupan + denting naik saat combo bertambah', 'Combo'),
      baris('tgKilau', 'Kilau emas', 'Kilauan hadiah & pemenang ADU KUAT', 'Hadiah'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Benturan & tembok',
    ket: 'Roket, badak, naga, hantaman ke tembok, retak & jebol',
    isi: [
      baris('tgRoket', 'Roket Langit', 'Pemantik + roket melesat ke atas', 'NAIK 4', 'naik4'),
      baris('tgSeruduk', 'Seruduk Badak', 'Derap badak lalu hantaman', 'TURUN 2', 'turun2'),
      baris('tgNaga', 'Naga Merah', 'Raungan naga lalu semburan api', 'TURUN 4', 'turun4'),
      baris('tgTembokKena', 'Tembok kena', 'Hantaman ke tembok batu', 'Tembok'),
      baris('tgTembokKena2', 'Tembok kena 2', 'Variasi hantaman (juga stempel BATAL)', 'Tembok'),
      baris('tgRetak', 'Tembok retak', 'Tembok retak di 80 / 60 / 40 / 20 %', 'Tembok'),
      baris('tgJebol', 'Tembok jebol', 'Gerbang batu runtuh', 'WIN −1'),
    ],
  },
  {
    key: 'adu',
    nama: 'ADU KUAT',
    ket: 'Dua kubu mendorong bersamaan',
    isi: [
      baris('tgAdu', 'ADU KUAT!', 'Dua dentum drum saat ADU KUAT mulai', 'Momen'),
      baris('tgTarik', 'Tali tegang', 'Derit tali selama ADU KUAT (berulang)', 'Terus'),
    ],
  },
  {
    key: 'akhir',
    nama: 'Ronde & hasil',
    ket: 'Ronde baru, hitung mundur di puncak, menang, kalah',
    isi: [
      baris('tgKentongan', 'Ronde baru', 'Tiga ketukan kentongan', 'Mulai'),
      baris('tgTik', 'Hitung mundur (tik)', 'Ketukan tiap detik', 'Puncak'),
      baris('tgTok', 'Hitung mundur (tok)', 'Ketukan kedua, bergantian dengan tik', 'Puncak'),
      baris('tgDetak', 'Detik terakhir', 'Detak berat di detik-detik terakhir', 'Puncak'),
      baris('tgGong', 'MENANG (gong)', 'Gong puncak menara + dengung panjang', 'WIN +1'),
      baris('tgKalah', 'KALAH', 'Terompet sedih "wah-wah"', 'WIN −1'),
    ],
  },
  {
    key: 'musik',
    nama: 'Musik',
    ket: 'Lagu gamelan-pop & lagu tegang di puncak. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('tgMusik', 'Lagu utama', 'Gamelan-pop, berulang selama ronde', 'Terus'),
      baris('tgMusikTegang', 'Lagu tegang', 'Hitung mundur di puncak & ADU KUAT', 'Terus'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_TANGGA: ContohRonde = [
  [0, 0, ['tgKentongan']],
  [1.6, 1, ['tgLangkah1'], ['tgLangkah2', { tunda: 0.35 }], ['tgLangkah3', { tunda: 0.7 }], ['tgHop', { tunda: 1 }], ['tgMendarat', { tunda: 1.45 }]],
  [3.6, 2, ['tgWus'], ['tgPluk', { tunda: 0.45 }], ['tgMelayang', { tunda: 0.6 }]],
  [6, 2, ['tgWus2'], ['tgPisang', { tunda: 0.4 }], ['tgMonyet', { tunda: 0.1 }]],
  [8.2, 3, ['tgSplashBesar'], ['tgRoket', { tunda: 0.5 }]],
  [11.4, 4, ['tgAdu'], ['tgTembokKena', { tunda: 1 }], ['tgRetak', { tunda: 1.5 }]],
  [14, 5, ['tgTik'], ['tgTok', { tunda: 0.6 }], ['tgDetak', { tunda: 1.2 }]],
  [16, 6, ['tgGong']],
];

/**
 * Within a moment the written order does not decide what is heard first; tunda does. At 6 s
 * 'tgPisang' is listed before 'tgMonyet', yet the monkey sounds at 6.1 s and the slip at 6.4 s, so
 * the throw comes before the fall. Caption 2 covers two moments, the rising gift at 3.6 s and the
 * falling one at 6 s, which is why eight moments need only seven captions. The gong starts at 16 s
 * and lama is 21000 ms; the 5 s between them let its long hum fade. Shortening lama would eat into
 * that tail first.
 */
export const SUARA_TANGGA: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_TANGGA,
  contoh: CONTOH_TANGGA,
  langkah: ['Ronde baru', 'Langkah', 'Gift masuk', 'Roket', 'ADU KUAT!', 'Hitung puncak', 'MENANG'],
  lama: 21000,
  // Two functions are nested for two delays: the outer one creates a player on request, the inner
  // one imports the map when that player calls it. This descriptor sets ganti to 'file' and pairs
  // it with SUB_BERKAS as its subtitle, so the two should be changed together.
  pemutar: () => buatPemutarPeta(async () => (await import('../pemutar/tangga')).PETA_SUARA_TANGGA),
  ganti: 'file',
  sub: SUB_BERKAS,
  catatan:
    'Saat banjir gift, suara kecil mengalah dan suara penting (gong, kalah, jebol, kentongan, hitung mundur, ADU KUAT) selalu terdengar. Musik bawaan pelan supaya suara Anda tetap jelas.',
};
