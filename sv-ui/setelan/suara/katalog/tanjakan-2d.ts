/*
 * Builds the sound settings of the 2D tanjakan view: a catalogue of groups with a row per sound,
 * and a timed demo that plays some of them. The rows for impacts and vehicles are generated from
 * shared game tables when the module loads, and the rest are written out by hand. Both kinds end
 * up in one catalogue, which lengkapiKelompokTanjakan completes before the exported descriptor
 * takes it. The demo refers to sounds by their key as plain text, so a key that changes in a
 * generated row has to change there too.
 */
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { KENDARAAN_PER_TIM, KENDARAAN_TINGKAT } from '../../../../sv-game/shared/tanjakan/kendaraan';
import { SUARA_AKSI_T2 } from '../../../../sv-game/shared/tanjakan/suara-2d';
import { DAFTAR_TIM } from '../../../../sv-game/shared/tim';
import {
  buatBaris,
  type ContohRonde,
  type DeskriptorSuara,
  type KelompokTanjakan,
  lengkapiKelompokTanjakan,
} from './bentuk';
import { SUARA_TANJAKAN_25 } from './tanjakan-25d';
import { namaTim, tingkatBenturan } from './tingkat-tanjakan';

/**
 * The rows made with it list their parts in a fixed order: key, name, explanation, badge, picture.
 * A few rows below give a picture with a folder path of its own, such as tanjakan-aksi/winTambah.
 */
const baris = buatBaris('tanjakan-2d/aksi');

/** The keys count the coins of the built-in prices. */
const BENTURAN = [1, 5, 10, 30, 100].flatMap((koin, i) => {
  // The position in the price list, not the price, gives the strength: 30 coins is at index 3, so
  // it asks for strength 4. Adding or moving a price therefore shifts the tiers shown for those
  // after it, and tingkatBenturan knows only five strengths.
  const tingkat = `tingkat ${tingkatBenturan(i + 1)}`;
  // Swaps the small first letter for a capital one: "tingkat 4–5" loses its "t" and comes back as
  // "Tingkat 4–5". The small form is used inside the sentences of the two rows, the capital one as
  // their badge.
  const tanda = `T${tingkat.slice(1)}`;
  // Both variants share the price in their key, so 30 gives t2Benturan30a and t2Benturan30b. The
  // demo names t2Benturan1a, t2Benturan1b and t2Benturan30a, so those prices cannot leave the list
  // without editing it.
  return [
    baris(`t2Benturan${koin}a`, `Benturan ${tingkat}`, `Hantaman ${tingkat} (varian a)`, tanda),
    baris(`t2Benturan${koin}b`, `Benturan ${tingkat} (b)`, `Hantaman ${tingkat} (varian b, bergantian)`, tanda),
  ];
});

/**
 * Two rows for each vehicle, in the order of the teams and then of each team's own list. The inner
 * flatMap joins the pairs of one team and the outer one joins the teams, which leaves a flat list
 * to spread into the splash group.
 */
const KENDARAAN = DAFTAR_TIM.flatMap((tim) =>
  KENDARAAN_PER_TIM[tim].flatMap((id) => {
    // This becomes the middle of both keys, as Ojol does in t2AksiOjolTiba and t2AksiOjolKhas.
    // Each vehicle listed for a team needs an entry in SUARA_AKSI_T2, or its keys would hold no
    // usable name.
    const nama = ambilMilik(SUARA_AKSI_T2, id);
    const { label, tingkat, ikon } = KENDARAAN_TINGKAT[id];
    // Team and tier, such as "Maju 3". namaTim looks only at golongan and calls everything other
    // than maju "Mundur".
    const tanda = `${namaTim(KENDARAAN_TINGKAT[id])} ${tingkat}`;
    // Arrival comes before the vehicle's own sound, as in the demo: there the Ojol arrives at 0.3,
    // the impact follows at 0.4 and its own sound at 0.8.
    return [
      baris(`t2Aksi${nama}Tiba`, `${label} tiba`, 'Saat kendaraan membentur bemper', tanda, ikon),
      baris(`t2Aksi${nama}Khas`, `${label} (khas)`, 'Suara khas sesudah tiba', tanda, ikon),
    ];
  }),
);

/**
 * Groups and rows stand here in the order they are handed on. The groups have no name yet, unlike
 * those of the zombi catalogue, so this list has to pass through lengkapiKelompokTanjakan first.
 * The impact and splash groups mix generated rows with fixed ones, and the tier in the big cheer's
 * text is worked out from strength 4, so it follows the game's table.
 */
const KATALOG_SUARA_TANJAKAN_2D: readonly KelompokTanjakan[] = [
  {
    key: 'mesin',
    ket: 'Mesin mobil host berganti halus: langsam, menanjak, kencang; gas, rem, selip ban, hentakan suspensi',
    isi: [
      baris('t2MesinIdle', 'Mesin langsam', 'Saat mobil diam / pelan', 'Terus', 'tanjakan-2d/mobil/mbg'),
      baris('t2MesinTanjak', 'Mesin menanjak', 'Deru berat di tanjakan curam', 'Terus'),
      baris('t2MesinKencang', 'Mesin kencang', 'Saat melaju kencang', 'Terus'),
      baris('t2MesinGas', 'Injak gas', 'Host menekan gas', 'Gas'),
      baris('t2MesinRem', 'Rem', 'Laju turun mendadak', 'Rem'),
      baris('t2MesinSelip', 'Ban selip', 'Dorongan kuat, ban berdecit', 'Selip'),
      baris('t2MesinSuspensi', 'Suspensi', 'Hentakan saat kendaraan menabrak bemper', 'Benturan'),
    ],
  },
  {
    key: 'benturan',
    ket: 'Benturan bemper per tingkat dan tembok runtuh',
    isi: [...BENTURAN, baris('t2TembokRuntuh', 'Tembok runtuh', 'Tembok jebol', 'Tembok')],
  },
  {
    key: 'splash',
    ket: 'Tiap aksi: suara tiba (saat membentur) + suara khasnya; kartu splash & papan HUD',
    isi: [
      ...KENDARAAN,
      baris('t2HudKartu', 'Kartu splash', 'Plat splash gaya B masuk', 'Kartu'),
      baris('t2HudWinnaik', 'Papan WIN berubah', 'Gift WIN mengubah angkanya', 'WIN'),
      baris('t2HudAngin', 'Hembusan angin', 'Pendekar Angin, tingkat sultan Tim Maju', 'Sultan'),
    ],
  },
  {
    key: 'adu',
    ket: 'Momen adu kuat dibuka & selesai',
    isi: [
      baris('momen', 'Pembuka ADU KUAT!', 'Tarikan panjang lalu dentuman & akor', 'Momen'),
      baris('bel', 'Bel akhir', 'Momen adu kuat selesai', 'Momen'),
    ],
  },
  {
    key: 'akhir',
    ket: 'Stinger momen (START/GO, ADU KUAT, FINISH, MENANG, KALAH, WIN ±1, rekor) dan hitungan',
    isi: [
      baris('t2MomenStart', 'START · GO!', 'Hitung mundur selesai, ronde mulai', 'GO'),
      baris('t2MomenAduKuat', 'ADU KUAT!', 'Dua tim saling dorong', 'WAR'),
      baris('t2MomenFinish', 'FINISH', 'Mobil host masuk zona finis', 'Finis'),
      baris('t2MomenMenang', 'MENANG', 'Ronde dimenangkan host', 'Menang'),
      baris('t2MomenKalah', 'KALAH', 'Ronde kalah', 'Kalah'),
      baris('t2MomenWinPlus', 'WIN +1', 'Video WIN +1 (tingkat WIN)', 'WIN +1', 'tanjakan-aksi/winTambah'),
      baris('t2MomenWinMinus', 'WIN −1', 'Video WIN −1 (tingkat WIN)', 'WIN −1', 'tanjakan-aksi/winKurang'),
      baris('t2MomenRekor', 'Rekor / target WIN', 'Target WIN tercapai', 'Target'),
      baris('t2TembokDetak', 'Detak hitungan', 'Detik-detik terakhir', 'Timer'),
    ],
  },
  {
    key: 'musik',
    ket: 'Musik funkot berganti sendiri menurut keadaan: menunggu GO, santai, tegang (dorongan kencang / mendekati finis / hitungan < 30 dtk), WAR saat adu dorong, detik akhir; turun pelan saat splash besar & video. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('t2MusikMenunggu', 'Menunggu GO', 'Sebelum ronde mulai & layar hasil', 'Menunggu'),
      baris('t2MusikSantai1', 'Santai 1', 'Keadaan biasa (lagu 1)', 'Santai'),
      baris('t2MusikSantai2', 'Santai 2', 'Keadaan biasa (lagu 2, bergantian)', 'Santai'),
      baris('t2MusikTegang1', 'Tegang 1', 'Dorongan kencang / 15 % terakhir / hitungan', 'Tegang'),
      baris('t2MusikTegang2', 'Tegang 2', 'Lagu tegang kedua (bergantian)', 'Tegang'),
      baris('t2MusikWar1', 'WAR 1', 'Adu dorong dua tim', 'WAR'),
      baris('t2MusikWar2', 'WAR 2', 'Lagu WAR kedua (bergantian)', 'WAR'),
      baris('t2MusikAkhir', 'Detik akhir', '10 detik terakhir hitungan', 'Akhir'),
    ],
  },
  {
    key: 'penonton',
    ket: 'Sorak saat gift besar & finis, huu saat kalah, tegang di detik akhir',
    isi: [
      baris('t2PenontonSorakkecil', 'Sorak kecil', 'Gift tingkat menengah', 'Sorak'),
      baris('t2PenontonSorakbesar', 'Sorak besar', `Gift tingkat ${tingkatBenturan(4)} ke atas`, 'Sorak'),
      baris('t2PenontonTepuk', 'Tepuk tangan', 'Host menang', 'Menang'),
      baris('t2PenontonHuuu', 'Huuu', 'Host kalah', 'Kalah'),
      baris('t2PenontonTegang', 'Penonton tegang', 'Detik-detik akhir (berulang)', 'Terus'),
    ],
  },
  {
    key: 'suasana',
    ket: 'Suara latar tiap zona jalan, berganti halus saat mobil masuk zona berikutnya',
    isi: [
      baris('t2ZonaKampung', 'Kampung', 'Ayam, anak-anak, motor lewat', 'Zona', 'tanjakan-2d/zona/zona-kampung'),
      baris('t2ZonaSawit', 'Kebun sawit', 'Angin & serangga kebun', 'Zona', 'tanjakan-2d/zona/zona-sawit'),
      baris('t2ZonaSawah', 'Sawah', 'Kodok & burung sawah', 'Zona'),
      baris('t2ZonaPasar', 'Pasar', 'Keramaian pasar', 'Zona'),
      baris('t2ZonaKota', 'Kota', 'Lalu lintas kota', 'Zona'),
      baris('t2ZonaTambang', 'Tambang', 'Alat berat di kejauhan', 'Zona'),
      baris('t2ZonaRob', 'Banjir rob', 'Air & gerimis pesisir', 'Zona'),
      baris('t2ZonaPantai', 'Pantai', 'Ombak & camar', 'Zona'),
      baris('t2ZonaMalam', 'Malam', 'Jangkrik malam kota', 'Zona'),
      baris('t2ZonaKebakaran', 'Kebakaran', 'Api & sirene di kejauhan', 'Zona'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_TANJAKAN_2D: ContohRonde = [
  [0, 0, ['t2MusikMenunggu'], ['t2TembokDetak', { tunda: 0.6 }], ['t2TembokDetak', { tunda: 1.6 }], ['t2TembokDetak', { tunda: 2.6 }]],
  [4, 1, ['t2MomenStart'], ['t2MusikSantai1', { tunda: 0.5 }]],
  [6.4, 2, ['t2HudKartu'], ['t2AksiOjolTiba', { tunda: 0.3 }], ['t2Benturan1a', { tunda: 0.4 }], ['t2AksiOjolKhas', { tunda: 0.8 }]],
  [9, 2, ['t2HudKartu'], ['t2AksiAngkotTiba', { tunda: 0.3 }], ['t2Benturan1b', { tunda: 0.4 }]],
  [11.4, 3, ['t2AksiTankiTiba'], ['t2Benturan30a', { tunda: 0.1 }], ['t2PenontonSorakbesar', { tunda: 0.4 }]],
  [14.4, 4, ['t2MomenAduKuat'], ['t2MusikWar1', { tunda: 0.4 }]],
  [18, 5, ['t2TembokDetak'], ['t2TembokDetak', { tunda: 1 }], ['t2MusikAkhir', { tunda: 0.2 }]],
  [21, 6, ['t2MomenMenang'], ['t2PenontonTepuk', { tunda: 0.5 }]],
];

/**
 * The 2.5D descriptor is spread first, so the fields below win and whatever they don't name is
 * inherited from it. In the demo each moment starts with its time in seconds and the index of its
 * label in langkah: seven labels, so indexes 0 to 6. The length is in milliseconds and must
 * outlast the final cue: the applause starts at 21 + 0.5 = 21.5 s, which leaves it 3 s before 24.5
 * s.
 */
export const SUARA_TANJAKAN_2D: DeskriptorSuara = {
  ...SUARA_TANJAKAN_25,
  kelompok: lengkapiKelompokTanjakan(KATALOG_SUARA_TANJAKAN_2D),
  contoh: CONTOH_TANJAKAN_2D,
  langkah: ['Menunggu GO', 'GO!', 'Gift kecil', 'Gift besar', 'ADU KUAT (WAR)', 'Detik akhir', 'Menang'],
  lama: 24500,
  ganti: 'file',
};
