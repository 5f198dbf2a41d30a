/*
 * Lists the sounds of a game with two camps, the buyers and the cats, and describes a sample round
 * that plays a selection of them. Coin ranges from the game's own tier table are turned into
 * labels first, because the row texts are composed from them while the module loads. The exported
 * descriptor then ties together groups, sample round, captions and a lazily loaded player. The
 * rows, the sample round and the loaded map meet only through the sound keys, so these strings
 * must stay equal in all three.
 */
import { KOIN_TINGKAT_PENTOLDAKI } from '../../../../sv-game/shared/pentoldaki/koin';
import { buatPemutarPeta } from '../pemutar/peta';
import {
  buatBaris,
  type ContohRonde,
  type DeskriptorSuara,
  type KelompokSuara,
  rentangKoin,
  SUB_DENGAR,
} from './bentuk';

/**
 * The set name 'pentoldaki-aksi' is bound here once, and all groups below use this maker,
 * including those whose rows give no picture.
 */
const baris = buatBaris('pentoldaki-aksi');
/**
 * This game has its own tier table, so its labels can differ from those of the other games for the
 * same index. The rows use indexes 0 to 4, and the order of the table decides which range each
 * gift shows: sorting it differently would move the prices to other gifts without any type error.
 */
const KOIN = rentangKoin(KOIN_TINGKAT_PENTOLDAKI);

/**
 * Gift rows come in two runs of five, buyers then cats, and the same index means the same price on
 * both sides: 'pdMangkok' and 'pdBenang' both show KOIN[1]. The 'splash' rows have no side of
 * their own; they borrow the buyers' pictures, from 'pentol' to 'baksoRaksasa', though a splash
 * also sounds for the cats. The "99 koin" in the 'sirine' group name is fixed text and does not
 * come from KOIN, so a new price for the top tier has to be written there by hand, and in the
 * matching caption of langkah.
 */
const KATALOG_SUARA_PENTOLDAKI: readonly KelompokSuara[] = [
  {
    key: 'utama',
    nama: 'Mang Bakso & barisan',
    ket: 'Lompat, mendarat, kena rintangan, penonton bergabung ke barisan',
    tanpaVol: 'Ikut Volume semua',
    isi: [
      baris('pdLoncat', 'Lompat', 'Mang Bakso melompati rintangan', 'Host'),
      baris('pdMendarat', 'Mendarat', 'Kaki menapak lagi di jalan', 'Host'),
      baris('pdKena', 'Kena rintangan', 'Gerobak terantuk, kuali berdenting', 'Host'),
      baris('pdEmber', 'Ember tumpah', 'Ember cucian terguling', 'Rintangan'),
      baris('pdKilau', 'Lolos rintangan', 'Kilau kecil saat lompatan berhasil', 'Host'),
      baris('pdPop', 'Gabung barisan', 'Kepulan kecil saat penonton bergabung', 'Gabung'),
      baris('pdGerobak', 'Derak gerobak', 'Gerobak berderak (turbo, meluncur)', 'Gerobak'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Aksi gift',
    ket: 'Bunyi tiap aksi saat bertindak di tanjakan, makin megah tiap tingkat',
    isi: [
      baris('pdPentol', 'Pentol Semangat', 'Pentol disentil dari sendok', `Pembeli · ${KOIN[0]}`, 'pentol'),
      baris('pdMangkok', 'Mangkok Terbang', 'Mangkok berdenting ditangkap', `Pembeli · ${KOIN[1]}`, 'mangkok'),
      baris('pdRombongan', 'Rombongan Pembeli', 'Derap rombongan + sorak', `Pembeli · ${KOIN[2]}`, 'rombongan'),
      baris('pdTurbo', 'Gerobak Turbo', 'Mesin kecil meraung lalu desing turbo', `Pembeli · ${KOIN[3]}`, 'turbo'),
      baris(
        'pdGelinding',
        'Bakso Raksasa',
        'Gemuruh bola raksasa menggelinding',
        `Pembeli · ${KOIN[4]}`,
        'baksoRaksasa',
      ),
      baris('pdMeong', 'Meong Manja', 'Satu meong ceria', `Oyen · ${KOIN[0]}`, 'meong'),
      baris('pdBenang', 'Bola Benang', 'Gedebuk benang wol', `Oyen · ${KOIN[1]}`, 'benang'),
      baris('pdKardus', 'Kardus Ngumpet', 'Letup tutup kardus', `Oyen · ${KOIN[2]}`, 'kardus'),
      baris('pdDengkur', 'Oyen Rebahan Massal', 'Dengkur kucing roti', `Oyen · ${KOIN[3]}`, 'rebahan'),
      baris('pdMeongRaja', 'Raja Oyen Raksasa', 'Meong raja yang lucu', `Oyen · ${KOIN[4]}`, 'rajaRaksasa'),
      baris('pdBoing', 'Pentol Pantul', 'Pentol memantul (share; like tetap hening)', 'Share', 'pantulMaju'),
      baris('pdKentongan', 'Arak-arakan Kentongan', 'Tung-tung kentongan (follow)', 'Follow', 'kentonganMaju'),
      baris('pdRajaBaru', 'Raja Oyen baru', 'Fanfare kecil saat Raja Oyen berganti', 'Raja'),
      baris('pdWus', 'Wus', 'Desir mangkok terbang', 'Aksi'),
    ],
  },
  {
    key: 'splash',
    nama: 'Splash gift',
    ket: 'Desing saat kartu gift & stiker muncul (Geng Oyen sedikit lebih rendah)',
    isi: [
      baris('pdSplash1', `Splash gift ${KOIN[0]}`, 'Letupan kecil', 'Gift', 'pentol'),
      baris('pdSplash2', `Splash gift ${KOIN[1]}`, 'Desing stiker', 'Gift', 'mangkok'),
      baris('pdSplash3', `Splash gift ${KOIN[2]}`, 'Desing stiker besar', 'Gift', 'rombongan'),
      baris('pdSplash4', `Splash gift ${KOIN[3]}`, 'Wus stiker naik', 'Gift', 'turbo'),
      baris('pdSplash5', `Splash gift ${KOIN[4]}`, 'Wus besar', 'Gift', 'baksoRaksasa'),
    ],
  },
  {
    key: 'adu',
    nama: 'ADU DORONG & ambang',
    ket: 'Dua kubu mendorong bersamaan, gerbang / gerobak hampir jebol',
    isi: [
      baris('pdAdu', 'ADU DORONG!', 'Hentakan saat adu dorong mulai', 'Adu'),
      baris('pdRetak', 'Hampir jebol', 'Retak saat HP ujung tinggal sedikit', 'Ambang'),
    ],
  },
  {
    key: 'sirine',
    nama: 'Sinema 99 koin',
    ket: 'Momen besar Bakso Raksasa / Raja Oyen Raksasa, seperti pilihan Sinematik di Aturan main',
    isi: [
      baris('pdSinemaNaik', 'Sinema naik', 'Desing naik saat sinema dibuka', 'Sinema', 'baksoRaksasa'),
      baris('pdSinemaHantam', 'Hantaman raksasa', 'Dentum lucu saat bakso raksasa mendarat', 'Sinema', 'baksoRaksasa'),
      baris('pdTutupKuali', 'Mahkota tutup kuali', 'Dentang mahkota Raja Oyen berkilau', 'Sinema', 'rajaRaksasa'),
    ],
  },
  {
    key: 'akhir',
    nama: 'Ronde & hasil',
    ket: 'AYO!, 3-2-1, gerbang terbuka, gerobak nyebur, menang, kalah, PIALA, JUARA',
    isi: [
      baris('pdPeluit', 'AYO!', 'Peluit mulai ronde', 'Mulai'),
      baris('pdDetak', '3 · 2 · 1', 'Detak pukulan terakhir', 'Akhir'),
      baris('pdGerbang', 'Gerbang terbuka', 'Gerbang bambu Pasar Malam terbuka', 'Pembeli menang'),
      baris('pdNyebur', 'Gerobak nyebur', 'Cebur besar ke kolam', 'Oyen menang'),
      baris('pdSorak', 'Sorak', 'Barisan bersorak', 'Menang'),
      baris('pdMenang', 'Tim Pembeli menang', 'Fanfare kemenangan', 'WIN +1'),
      baris('pdKalah', 'Geng Oyen menang', '"Teot-teot" lucu', 'WIN −1'),
      baris('pdSeruput', 'Pesta bakso', 'Seruput puas geng oyen', 'Oyen menang'),
      baris('pdPiala', 'PIALA', 'Fanfare piala', 'PIALA'),
      baris('pdJuara', 'JUARA', 'Fanfare panjang saat WIN mencapai target', 'Target'),
      baris('pdCekrek', 'Foto hasil', 'Rana kamera kartu hasil', 'Hasil'),
      baris('pdGong', 'Ganti tema', 'Gong saat portal ronde berikut', 'Ronde'),
    ],
  },
  {
    key: 'mesin',
    nama: 'Suasana tema',
    ket: 'Suara latar tiap tema ronde (kampung & kebun teh, pantai, pasar malam)',
    isi: [
      baris('pdSuasanaKampung', 'Kampung Pagi', 'Kicau burung & angin sepoi (juga Kebun Teh)', 'Terus'),
      baris('pdSuasanaPantai', 'Pantai Sore', 'Ombak & camar', 'Terus'),
      baris('pdSuasanaPasar', 'Pasar Malam', 'Ramai pasar malam di kejauhan', 'Terus'),
    ],
  },
  {
    key: 'musik',
    nama: 'Musik',
    ket: 'Lagu Pasar Malam selama ronde & lapisan tegang saat gerbang / gerobak hampir jebol. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('pdMusik', 'Lagu Pasar Malam', 'Berulang selama ronde', 'Terus'),
      baris('pdMusikTegang', 'Lapisan tegang', 'Saat HP ujung ≤ 30 % & 3-2-1', 'Akhir'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_PENTOLDAKI: ContohRonde = [
  [0, 0, ['pdPeluit']],
  [1.8, 1, ['pdSplash1'], ['pdPentol', { tunda: 0.2 }], ['pdSplash2', { nada: 0.94, tunda: 0.9 }], ['pdBenang', { tunda: 1.1 }]],
  [4.2, 2, ['pdSplash4'], ['pdTurbo', { tunda: 0.3 }]],
  [6.4, 3, ['pdAdu'], ['pdRetak', { tunda: 1 }]],
  [8.6, 4, ['pdSinemaNaik'], ['pdSinemaHantam', { tunda: 1.75 }], ['pdGelinding', { tunda: 2.4 }]],
  [12.6, 5, ['pdDetak'], ['pdDetak', { tunda: 0.6 }], ['pdDetak', { tunda: 1.2 }]],
  [14.6, 6, ['pdGerbang'], ['pdSorak', { tunda: 0.3 }], ['pdMenang', { tunda: 0.5 }]],
];

/**
 * In the second moment a gift from each camp is heard. The buyers' splash starts at 1.8 s at
 * normal pitch, and the cats' splash at 1.8 + 0.9 = 2.7 s with nada 0.94, which matches the
 * slightly lower splash that the group text promises. The cinema moment needs the most room: it
 * rises at 8.6 s, lands at 10.35 s and rolls from 11 s, so the countdown waits until 12.6 s.
 * Captions are picked by index 0 to 6. The fanfare starts at 14.6 + 0.5 = 15.1 s, and lama, 18500
 * ms, leaves it 3.4 s.
 */
export const SUARA_PENTOLDAKI: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_PENTOLDAKI,
  contoh: CONTOH_PENTOLDAKI,
  langkah: ['AYO!', 'Gift dua kubu', 'Gerobak Turbo', 'ADU DORONG!', 'Sinema 99 koin', '3 · 2 · 1', 'Gerbang terbuka'],
  lama: 18500,
  // The map is a finished constant of the imported module, so the callback only has to wait for
  // the module and pick the export. The file path and the export name are the two things to change
  // together if the player module is renamed. The limit of 6 sounds in catatan is text for the
  // reader, and editing it changes no playback.
  pemutar: () => buatPemutarPeta(async () => (await import('../pemutar/pentoldaki')).PETA_SUARA_PENTOLDAKI),
  ganti: false,
  sub: `${SUB_DENGAR} Like tetap hening.`,
  catatan:
    'Saat banjir gift, paling banyak 6 suara berbunyi bersamaan dan suara penting (AYO!, 3-2-1, gerbang terbuka, nyebur, sinema) selalu terdengar. Musik bawaan pelan supaya suara Anda tetap jelas.',
};
