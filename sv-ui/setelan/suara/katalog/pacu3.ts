/*
 * Lists the sounds of a second boat race for the settings screen, with coin ranges in the labels
 * taken from the same tier table the game shares. The ranges are worked out once when the module
 * loads, then the rows that quote them are built, and the exported descriptor adds a sample round
 * and a way to get a player. The sound map itself is fetched by a dynamic import inside a
 * callback, so reading this catalogue does not load it. Keys in the rows and in the sample round
 * are plain strings that must keep matching the names used by that map.
 */
import { KOIN_TINGKAT } from '../../../../sv-game/shared/lomba';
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
 * Every row below goes through this maker, so the set name 'pacu3-aksi' is written in one place
 * and cannot differ between rows.
 */
const baris = buatBaris('pacu3-aksi');

/**
 * Holds one label per gift tier, lowest tier at index 0, and the rows read indexes 0 to 4. It has
 * to stand above the catalogue, because the template strings there are evaluated at once while the
 * module loads. A change to KOIN_TINGKAT reaches the labels without an edit here, but a table with
 * fewer than five tiers would print "undefined" in them.
 */
const KOIN = rentangKoin(KOIN_TINGKAT);

/**
 * Both sides use the same tier index for gifts of equal rank: 'lpCuit' and 'lpBlup' both show
 * KOIN[0], with pictures 'maju1' and 'mundur1'. One action may also own several rows, as 'lpBuk'
 * and 'lpTok' share KOIN[3] and 'mundur4', so a tier or picture does not identify a row; only the
 * key does. The 'lpTegang' row passes lv: 3 to be heard at a middle strength, since that sound
 * changes with the level. The 'utama' group is the only one with tanpaVol, whose text says that it
 * follows the overall volume.
 */
const KATALOG_SUARA_PACU3: readonly KelompokSuara[] = [
  {
    key: 'utama',
    nama: 'Kayuh Serempak & penonton',
    ket: 'Gendang, kayuhan serempak, KACAU, pendayung capek, gong mulai, sorak tepian',
    tanpaVol: 'Ikut Volume semua',
    isi: [
      baris('lpGendang', 'Gendang', 'Ketukan irama Kayuh Serempak & hitung mundur', 'Host'),
      baris('lpSerentak', 'SERENTAK!', 'Kompang + percik dayung saat kayuhan tepat di ketukan', 'Host'),
      baris('lpPercik', 'Percik dayung', 'Dayung menyentuh air bersamaan', 'Host'),
      baris('lpKacau', 'KACAU!', 'Kayuhan terlalu cepat atau terlambat', 'Host'),
      baris('lpCapek', 'Pendayung capek', 'Napas terengah saat host lama tidak mengayuh', 'Host'),
      baris('lpGong', 'Gong mulai', 'Lomba dimulai (YA!) atau seri', 'Mulai'),
      baris('lpSorak', 'Sorak AYUH!', 'Tepian bersorak untuk rantai SERENTAK & momen besar', 'Penonton'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Aksi & benturan',
    ket: 'Bunyi tiap aksi saat menempel di buritan (KAWAN) atau luan (LAWAN)',
    isi: [
      baris('lpCuit', 'Serindit Hinggap', '"Cuit!" + kepak "prrrt"', `KAWAN · ${KOIN[0]}`, 'maju1'),
      baris('lpBoing', 'Onjai Mantul', 'Pantulan "boing"', `KAWAN · ${KOIN[1]}`, 'maju2'),
      baris('lpKompang', 'Kompang', '"Pak!" Onjai, tepian tiap kelipatan like, Ombak Bono', 'Kompang'),
      baris('lpTelolet', 'Mesin Pompong Telolet', '"Brebet…" + klakson tiga nada', `KAWAN · ${KOIN[2]}`, 'maju3'),
      baris('lpBersin', 'Gajah Bersin', '"HAA… HACHIII!" + terompet "prut"', `KAWAN · ${KOIN[3]}`, 'maju4'),
      baris('lpBono', 'Ombak Bono', 'Gemuruh ombak', `KAWAN · ${KOIN[4]}`, 'maju5'),
      baris('lpBlup', 'Patin Nyasar', '"Blup!" + "plek-plek"', `LAWAN · ${KOIN[0]}`, 'mundur1'),
      baris('lpWek', 'Bebek Nyebrang', '"Wek-wek"', `LAWAN · ${KOIN[1]}`, 'mundur2'),
      baris('lpSrak', 'Jala Nelayan', 'Jala "srrrak" + tali berderit', `LAWAN · ${KOIN[2]}`, 'mundur3'),
      baris('lpBuk', 'Barisan Buaya', '"BUK" saat buaya mendorong', `LAWAN · ${KOIN[3]}`, 'mundur4'),
      baris('lpTok', 'Hitungan buaya', '"Tok" tiap hitungan SATU… LIMA', `LAWAN · ${KOIN[3]}`, 'mundur4'),
      baris('lpAum', 'Harimau Si Belang', 'Auman kartun yang ramah', `LAWAN · ${KOIN[4]}`, 'mundur5'),
      baris('lpWus', 'Wus', 'Desir cepat saat tokoh aksi melesat', 'Aksi'),
      baris('lpPompong', 'Mesin Pompong', '"Brebet… POM-PONG!" + peluit kapal', 'Dua Kubu 4', 'pompong'),
      baris('lpBerang', 'Gandeng Berang-berang', 'Cicit berang-berang + cipratan', 'Dua Kubu 5', 'berang'),
      baris('lpTapir', 'Tapir Mandi', 'Siulan tapir + gelembung', 'Dua Kubu 6', 'tapir'),
    ],
  },
  {
    key: 'splash',
    nama: 'Splash & like',
    ket: 'Desing saat kartu & splash aksi masuk, like',
    isi: [
      baris('lpSplash1', `Splash gift ${KOIN[0]}`, 'Letupan kecil kartu mini', 'Gift', 'maju1'),
      baris('lpSplash2', `Splash gift ${KOIN[1]}`, 'Desing stiker', 'Gift', 'maju2'),
      baris('lpSplash3', `Splash gift ${KOIN[2]}`, 'Desing stiker besar', 'Gift', 'maju3'),
      baris('lpSplash4', `Splash gift ${KOIN[3]}`, 'Wus splash bawah', 'Gift', 'maju4'),
      baris('lpSplash5', `Splash gift ${KOIN[4]}`, 'Wus besar splash MEGA', 'Gift', 'maju5'),
      baris('lpPop', 'Like & kartu mini', 'Letupan kecil', 'Like'),
    ],
  },
  {
    key: 'adu',
    nama: 'ADU KUAT',
    ket: 'Dua kubu mendorong bersamaan: Jalur Melenting',
    isi: [
      baris('lpTegang', 'Dengung ADU KUAT', 'Dengung tegang, makin tebal dari PANAS sampai LEGENDA', 'Terus', '', [
        'lpTegang',
        { lv: 3 },
      ]),
      baris('lpLenting', 'LENTING!', 'Jepretan saat jalur melenting lepas', 'Lepas'),
    ],
  },
  {
    key: 'akhir',
    nama: 'Lomba & hasil',
    ket: 'SALIP, detik terakhir, foto finis, menang, kalah, PIALA, JUARA',
    isi: [
      baris('lpSalip', 'SALIP!', 'Terompet saat posisi berganti', 'Salip'),
      baris('lpDetak', 'Detak jantung', 'Tiga detik terakhir', 'Akhir'),
      baris('lpCekrek', 'Foto finis', 'Rana kamera di garis finis', 'Finis'),
      baris('lpFinis', 'Gong finis', 'Gong + sorak tepian saat lomba selesai', 'Finis'),
      baris('lpMenang', 'Jalur Anda menang', 'Fanfare kemenangan', 'WIN +1'),
      baris('lpKalah', 'Jalur saingan menang', '"Teot-teot" trombon lucu', 'WIN −1'),
      baris('lpBeruntun', 'BERUNTUN', 'Menang beberapa lomba berturut-turut', 'Beruntun'),
      baris('lpPiala', 'PIALA', 'Fanfare piala', 'PIALA'),
      baris('lpJuara', 'JUARA', 'Fanfare panjang saat WIN mencapai target', 'Target'),
    ],
  },
  {
    key: 'musik',
    nama: 'Musik',
    ket: 'Musik lomba & lapisan tegang detik-detik terakhir (PACU!). Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('lpMusik', 'Musik lomba', 'Kompang & gendang, berulang selama lomba', 'Terus'),
      baris('lpMusikAkhir', 'Lapisan PACU!', 'Lapisan tegang di detik-detik terakhir', 'Akhir'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_PACU3: ContohRonde = [
  [0, 0, ['lpGendang'], ['lpGendang', { tunda: 0.75 }], ['lpGendang', { tunda: 1.5 }], ['lpGong', { tunda: 2.25 }]],
  [3.4, 1, ['lpGendang'], ['lpSerentak'], ['lpGendang', { tunda: 0.6 }], ['lpSerentak', { nada: 1.04, tunda: 0.6 }], ['lpGendang', { tunda: 1.2 }], ['lpSerentak', { nada: 1.08, tunda: 1.2 }]],
  [5.4, 2, ['lpSplash1'], ['lpCuit', { tunda: 0.3 }]],
  [7, 3, ['lpSplash5'], ['lpAum', { tunda: 0.4 }]],
  [9, 4, ['lpSalip'], ['lpSorak', { tunda: 0.3 }]],
  [11, 5, ['lpDetak'], ['lpDetak', { tunda: 0.8 }], ['lpDetak', { tunda: 1.6 }]],
  [13.4, 6, ['lpCekrek'], ['lpFinis', { tunda: 0.5 }]],
  [14.8, 7, ['lpMenang']],
];

/**
 * The sample round opens with drum beats at 0, 0.75 and 1.5 s and the gong at 2.25 s, one even
 * beat later. In the next moment each 'lpSerentak' has the same tunda as a drum beat, and nada
 * climbs from the default through 1.04 to 1.08, so the chain rises in pitch; change the two delays
 * together or the hits drift off the beat. The eight captions answer to indexes 0 to 7. The last
 * moment starts at 14.8 s and lama is 19000 ms, so the winning fanfare has 4.2 s left.
 */
export const SUARA_PACU3: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_PACU3,
  contoh: CONTOH_PACU3,
  langkah: ['Hitung & gong', 'SERENTAK!', 'Serindit', 'Harimau', 'SALIP!', 'Detak terakhir', 'Foto finis', 'Menang'],
  lama: 19000,
  // The arrow function delays building the player until it is asked for, and the inner async
  // function delays the import until the player wants its map. Turning this into a static import
  // would load the sound code together with the settings catalogue. The export name
  // PETA_SUARA_PACU3 is read from the module after it has arrived.
  pemutar: () => buatPemutarPeta(async () => (await import('../pemutar/pacu3')).PETA_SUARA_PACU3),
  ganti: false,
  judulContoh: '▶ Dengar contoh 1 lomba',
  sub: SUB_DENGAR,
  catatan:
    'Saat banjir gift, paling banyak 6 suara berbunyi bersamaan dan suara penting (gendang, foto finis, menang) selalu terdengar. Musik bawaan pelan supaya suara Anda tetap jelas.',
};
