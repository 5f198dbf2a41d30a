/*
 * Builds two sound catalogues for the uphill driving game, a base look and a polished look derived
 * from it. The base groups are written out by hand; the polished ones come from mapping over them,
 * swapping vehicle rows for rows made from the shared vehicle table and appending extra rows. Both
 * lists pass through lengkapiKelompokTanjakan before they are exported, as the groups here carry
 * no name of their own. The polished descriptor reuses the base one's sample round and player, so
 * a sound key in the base list serves both looks.
 */
import { KENDARAAN_PER_TIM, KENDARAAN_TINGKAT } from '../../../../sv-game/shared/tanjakan/kendaraan';
import { buatPemutarPeta } from '../pemutar/peta';
import {
  type BarisSuara,
  buatBaris,
  type ContohRonde,
  type DeskriptorSuara,
  type KelompokTanjakan,
  lengkapiKelompokTanjakan,
} from './bentuk';
import { namaTim, tingkatKlasik } from './tingkat-tanjakan';

/**
 * Takes the label of the fifth vehicle on the 'maju' side, in two steps: the list gives a key, and
 * the table gives the vehicle for that key. The result names the 'tnTanki' row, so that row relies
 * on the tanker staying at index 4. If the list is reordered, the row would show another vehicle's
 * name next to the tanker's horn.
 */
const TANGKI = KENDARAAN_TINGKAT[KENDARAAN_PER_TIM.maju[4]].label;
/**
 * Makes the rows of the base look. Rows that the polished look does not rebuild keep coming from
 * this maker there too.
 */
const baris = buatBaris('tanjakan25-aksi');
/**
 * Makes rows for the polished look only: the extra rows, the vehicle rows and the engine row.
 * Which maker built a row is settled at that moment, so moving a row to the other set means
 * building it again.
 */
const poles = buatBaris('tanjakan-poles');

/**
 * These rows serve as the base look and as the source for the polished one, so an edit here shows
 * in both, except for the name, tag and picture of vehicle rows, which the polished look replaces.
 * Most vehicle tags come from tingkatKlasik and are not typed in, which keeps them in step with
 * the game's tiers. The 'gemuruh' row plays at lv: 3, the middle of the Lv 1 to Lv 5 range in its
 * description.
 */
const KATALOG_SUARA_TANJAKAN_25: readonly KelompokTanjakan[] = [
  {
    key: 'utama',
    ket: 'Isi bensin, aba-aba tukang parkir saat share, sorak penonton',
    tanpaVol: 'Ikut Volume semua',
    isi: [
      baris('tnGlug', 'Isi bensin', 'Glug bensin + klik nosel (jeriken, like Tim Maju, pom finis)', 'Bensin', 'bensin'),
      baris('tnTerus', 'Terus… terus… yak!', 'Tukang parkir memandu Tim Maju (share)', 'Share'),
      baris('tnMundurTerus', 'Mundur… terus… yak!', 'Tukang parkir memandu Tim Mundur (share)', 'Share'),
      baris('tnSorak', 'Sorak penonton', 'Finis, pemenang ADU KUAT & momen ramai', 'Penonton', 'like'),
    ],
  },
  {
    key: 'mesin',
    ket: 'Deru mesin mobil host, makin cepat saat melaju',
    isi: [baris('tnMesin', 'Mesin mobil', 'Berbunyi terus selama ronde', 'Terus', 'mobil-mbg')],
  },
  {
    key: 'splash',
    ket: 'Bersamaan dengan kartu aksi kiri / kanan & splash besar',
    isi: [
      baris('tnOjol', 'Ojol', 'Brum skuter + "tin tin"', tingkatKlasik('gokartKawan'), 'gokartKawan'),
      baris('tnPikap', 'Pikap Kopdes', 'Klakson pikap "beep-beeep"', tingkatKlasik('trukKawan'), 'trukKawan'),
      baris(
        'tnTelolet',
        'Bus Telolet',
        'Klakson "te-lo-let" (juga follow)',
        tingkatKlasik('buldoserKawan'),
        'buldoserKawan',
      ),
      baris('tnTanki', TANGKI, 'Klakson angin ganda', tingkatKlasik('roket'), 'roket'),
      baris('tnPesawat', 'Pesawat Merah-Putih', 'Pesawat melintas rendah', tingkatKlasik('jetKawan'), 'jetKawan'),
      baris(
        'tnAngkot',
        'Angkot Ngetem',
        'Klakson angkot "tet-tet" (mobil mogok: nada lebih rendah)',
        tingkatKlasik('gokartLawan', 'mobil'),
        'gokartLawan',
      ),
      baris('tnPeluit', 'Peluit tukang parkir', '"Priit priit" saat share', 'Share'),
      baris('tnSplashBesar', 'Splash besar Tim Maju', 'Gift besar Tim Maju', 'Besar', 'jetKawan'),
      baris('tnSplashTurun', 'Splash besar Tim Mundur', 'Gift besar Tim Mundur', 'Besar', 'jet'),
      baris('tnWus', 'Kartu masuk', 'Kartu aksi kecil masuk', 'Kartu'),
      baris('tnWus2', 'Kartu masuk 2', 'Variasi kartu aksi', 'Kartu'),
      baris('tnPop', 'Pop', 'Letupan kecil', 'Like', 'like'),
      baris('tnTik', 'Tik', 'Ketukan kecil tampilan', 'Tampilan'),
      baris('tnTok', 'Tok', 'Ketukan kecil tampilan', 'Tampilan'),
    ],
  },
  {
    key: 'benturan',
    ket: 'Saat pendorong Tim Mundur tiba, menekan portal, portal retak & jebol',
    isi: [
      baris('tnSawit', 'Truk Sawit', 'Deru diesel + tandan jatuh', tingkatKlasik('trukLawan'), 'trukLawan'),
      baris(
        'tnEkskavator',
        'Ekskavator',
        'Dentang ember + desing hidrolik',
        tingkatKlasik('buldoserLawan'),
        'buldoserLawan',
      ),
      baris('tnHoreg', 'Sound Horeg', 'Dentum bass', tingkatKlasik('tnt'), 'tnt'),
      baris('tnBanjir', 'Banjir Rob', 'Ombak lumpur + buih', tingkatKlasik('jet'), 'jet'),
      baris('tnSeruduk', 'Sapi Lepas', 'Sapi menyeruduk', tingkatKlasik('sapi'), 'sapi'),
      baris('tnTembok', 'Portal ditekan', 'Tiap tekanan ke portal proyek', 'Portal'),
      baris('tnRetak', 'Portal retak', 'Portal retak & piala retak (WIN −1)', 'Portal', 'winKurang'),
      baris('tnJebol', 'Portal jebol', 'Tim Mundur menjebol portal', 'WIN −1'),
    ],
  },
  {
    key: 'adu',
    ket: 'Titik panas, naik Lv, momen 10 detik',
    isi: [
      baris(
        'gemuruh',
        'Gemuruh adu kuat',
        'Dengung yang makin tebal dari Lv 1 sampai Lv 5',
        'Terus',
        'tanjakan25/adu-dorong',
        ['gemuruh', { lv: 3 }],
      ),
      baris('naikLv', 'Naik Lv', 'Suara naik lalu hentakan', 'Naik'),
      baris('momen', 'Pembuka ADU KUAT!', 'Tarikan panjang lalu dentuman & akor', 'Momen'),
    ],
  },
  {
    key: 'akhir',
    ket: 'Hitung mundur finis, salip, piala, menang, kalah, MVP, isi bensin penuh',
    isi: [
      baris('tnDetak', 'Detak hitung mundur', 'Detak tiap angka di detik-detik terakhir (start & finis)', 'Finis'),
      baris('tnFinis', 'Bensin penuh', 'Jingle saat tangki terisi penuh di pom', 'Finis'),
      baris('tnMenang', 'Menang', 'Ronde dimenangkan host', 'WIN +1', 'winTambah'),
      baris('tnKalah', 'Kalah', 'Ronde kalah', 'WIN −1'),
      baris('tnPiala', 'Piala', 'WIN +1 langsung dari gift', 'WIN +1', 'winTambah'),
      baris('tnSalip', 'MENYALIP!', 'Papan pendorong berganti urutan', 'Papan'),
      baris('tnBeruntun', 'Beruntun', 'Gift beruntun', 'Combo'),
      baris('tnJuara', 'MVP & podium', 'Layar hasil & podium', 'Hasil'),
    ],
  },
  {
    key: 'musik',
    ket: 'Musik koplo instrumental & lapisan 10 detik terakhir. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('tnMusik', 'Musik ronde', 'Berulang selama ronde', 'Terus'),
      baris('tnMusikAkhir', 'Lapisan akhir', 'Makin ramai menjelang finis & saat ADU KUAT memuncak', 'Akhir'),
    ],
  },
];

/** In the polished look every vehicle has a sound and a picture of its own. */
const KENDARAAN_POLES = Object.fromEntries(Object.values(KENDARAAN_TINGKAT).map((satu) => [satu.suara, satu]));

/** A vehicle's own row. */
function barisKendaraan(kunci: string, ket: string): BarisSuara {
  // The table is keyed by each vehicle's suara, and if two vehicles had the same suara the later
  // one would win. The key must exist: for an unknown one satu is undefined and the next line
  // throws. As TAMBAHAN_POLES calls this function while the module loads, a misspelled key there
  // stops the import and does not just lose one row.
  const satu = KENDARAAN_POLES[kunci];
  // Only the description is supplied by the caller; name, team, tier and icon come from the
  // vehicle. The tag is the team name, a space and the tier, so a vehicle with tingkat 3 gets the
  // team name followed by "3".
  return poles(kunci, satu.label, ket, `${namaTim(satu)} ${satu.tingkat}`, satu.ikon);
}

/**
 * Extra rows of the polished look, looked up by group key. A key that matches no base group is
 * never read, and since the record accepts any string the type checker does not report it. Groups
 * without extras are simply left out.
 */
const TAMBAHAN_POLES: Partial<Record<string, readonly BarisSuara[]>> = {
  splash: [
    poles('tnSorot', 'Sorot pengirim', 'Foto + nama pengirim tampil di setiap gift', 'Semua gift'),
    poles(
      'tnSinema',
      'Momen sinema',
      'Tingkat 6 ke atas di papan: raksasa melintas layar saat game tetap berjalan',
      '6+',
      'maju-99',
    ),
    poles('tnGo', 'Tantangan komentar', 'Hitung mundur & tim sampai target', 'GO'),
  ],
  benturan: [
    barisKendaraan('tnBajaj', 'Mesin bajaj meraung'),
    barisKendaraan('tnKereta', 'Peluit & roda kereta kelinci'),
    barisKendaraan('tnHeli', 'Baling-baling helikopter'),
    barisKendaraan('tnBarongsai', 'Tabuhan barongsai'),
    barisKendaraan('tnKonvoi', 'Klakson konvoi beriring'),
    barisKendaraan('tnMogokBeruntun', 'Mesin batuk & klakson beruntun'),
    barisKendaraan('tnMolen', 'Drum molen berputar'),
    barisKendaraan('tnOndel', 'Musik ondel-ondel'),
  ],
  musik: [
    poles('tnZonaKampung', 'Suasana kampung pagi', 'Suara pagi di kampung', 'Zona 1'),
    poles('tnZonaSawah', 'Suasana sawah & kebun teh', 'Suara sawah & kebun teh', 'Zona 2'),
    poles('tnZonaHutan', 'Suasana hutan berkabut', 'Suara hutan gunung', 'Zona 3'),
    poles('tnZonaPantai', 'Suasana pantai sore', 'Suara ombak pantai', 'Zona 4'),
    poles('tnZonaPasar', 'Suasana pasar malam', 'Keramaian pasar malam', 'Zona 5'),
    poles('tnZonaKota', 'Suasana kota berlampu', 'Kota malam di puncak', 'Zona 6'),
  ],
};

/**
 * Converts one base row to the polished look and keeps its key, which is what lets the same sample
 * round and sound map work for both looks.
 */
function dipoles(asal: BarisSuara): BarisSuara {
  // A row is a tuple, so the parts are taken by position. Only the first four are read; a picture
  // or play option on the base row is dropped when the row is rebuilt.
  const [kunci, nama, ket, tanda] = asal;
  // The engine is handled before the vehicle lookup because it keeps its own name and tag, and its
  // picture has to be given again as the destructuring above left it out.
  if (kunci === 'tnMesin') return poles(kunci, nama, ket, tanda, 'mobil-mbg');
  // If 'tnOjol' is a vehicle's suara, its row keeps the text about the scooter and horn, but name,
  // tag and icon come from the table. Object.hasOwn guards the call, as barisKendaraan throws on
  // an unknown key, and it ignores names inherited from Object.prototype. Other rows are returned
  // as they are, so both looks share the same row object and it must not be modified in place.
  return Object.hasOwn(KENDARAAN_POLES, kunci) ? barisKendaraan(kunci, ket) : asal;
}

/**
 * Each group is copied with a new isi, which leaves the base catalogue untouched for its own
 * descriptor. Converted rows come first and extras follow, so 'musik' grows from 2 rows to 2 + 6 =
 * 8 with the zone sounds at the end. Groups such as 'adu' have no extras, and ?? [] keeps the
 * spread from failing on undefined.
 */
const KATALOG_SUARA_TANJAKAN_POLES = KATALOG_SUARA_TANJAKAN_25.map((kelompok) => ({
  ...kelompok,
  isi: [...kelompok.isi.map(dipoles), ...(TAMBAHAN_POLES[kelompok.key] ?? [])],
}));

// biome-ignore format: a moment on a line
const CONTOH_TANJAKAN_25: ContohRonde = [
  [0, 0, ['tnDetak'], ['tnDetak', { tunda: 0.6 }], ['tnDetak', { tunda: 1.2 }], ['tnWus', { tunda: 1.8 }]],
  [2.2, 0, ['tnMesin'], ['tnMusik', { tunda: 0.4 }]],
  [3.6, 1, ['tnWus'], ['tnOjol', { tunda: 0.2 }]],
  [5, 1, ['tnWus2'], ['tnAngkot', { tunda: 0.2 }]],
  [6.4, 2, ['tnTelolet'], ['tnSawit', { tunda: 0.9 }]],
  [9, 3, ['tnSplashBesar'], ['tnTanki', { tunda: 0.3 }]],
  [11.2, 3, ['tnSplashTurun'], ['tnBanjir', { tunda: 0.3 }]],
  [14.2, 4, ['momen'], ['gemuruh', { lv: 4, tunda: 1.4 }]],
  [17.6, 5, ['tnGlug'], ['tnDetak', { tunda: 0.9 }], ['tnFinis', { tunda: 1.6 }]],
  [21.4, 6, ['tnMenang'], ['tnSorak', { tunda: 0.4 }]],
];

/**
 * Ten moments share seven captions: indexes 0, 1 and 3 each appear twice, so "Gift masuk" stays up
 * from the scooter at 3.6 s through the minibus at 5 s. In the ADU KUAT moment the rumble starts
 * at 14.2 + 1.4 = 15.6 s, after the opening pull, and uses lv: 4 where its row uses 3. The cheer
 * at 21.4 + 0.4 = 21.8 s is the last sound to start, and lama of 25000 ms leaves 3.2 s after it.
 */
export const SUARA_TANJAKAN_25: DeskriptorSuara = {
  kelompok: lengkapiKelompokTanjakan(KATALOG_SUARA_TANJAKAN_25),
  contoh: CONTOH_TANJAKAN_25,
  langkah: ['Mulai', 'Gift masuk', 'Bus & truk sawit', 'Tanki & banjir', 'ADU KUAT!', 'Isi bensin', 'Menang'],
  lama: 25000,
  seragam: true,
  // Here the imported module offers a function and not a finished map, so the map is built each
  // time this callback runs, after the import has resolved. The trailing call is needed: without
  // it the player would receive the function itself.
  pemutar: () => buatPemutarPeta(async () => (await import('../pemutar/tanjakan')).buatPetaTanjakan()),
  ganti: false,
  catatan:
    'Saat banjir gift, paling banyak 6 suara berbunyi bersamaan dan suara penting (hitung mundur, menang, portal jebol) selalu terdengar. Musik bawaan pelan supaya suara Anda tetap jelas.',
};

/**
 * The spread comes first so that the kelompok below replaces the base one; in the reverse order
 * the base groups would win and the extra rows would vanish. Everything else is shared by
 * reference, including contoh and pemutar, so a change to the timing or the player of the base
 * look applies here as well. The shared sample round uses only keys from the base catalogue, which
 * the conversion preserves.
 */
export const SUARA_TANJAKAN_POLES: DeskriptorSuara = {
  ...SUARA_TANJAKAN_25,
  kelompok: lengkapiKelompokTanjakan(KATALOG_SUARA_TANJAKAN_POLES),
};
