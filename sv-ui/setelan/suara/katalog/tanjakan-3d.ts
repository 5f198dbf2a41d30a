/*
 * Describes the sounds of the tanjakan game's 3D view for the settings page, together with a demo
 * round that plays a selection of them. Small helpers make the rows that follow a pattern: impacts
 * by strength, spare sounds and sirens that keep sounding. The badges for vehicles are worked out
 * from the shared vehicle table, so they show the tiers that really map to each 3D kind, and are
 * empty when none does. Rows whose sound needs options carry a step of their own, a sound name
 * with its options, which the preview plays in place of the row's key.
 */
import type { Sirine } from '../../../../sv-game/shared/suara/katalog';
import { KATALOG_SIRINE } from '../../../inti/dokumen/suara-ganti';
import {
  buatBaris,
  type ContohRonde,
  type DeskriptorSuara,
  type KelompokTanjakan,
  lengkapiKelompokTanjakan,
} from './bentuk';
import { tingkat3d, tingkatBenturan } from './tingkat-tanjakan';

/**
 * The fifth part of a row is its picture and the sixth the step to play. A row that needs a step
 * but has no picture passes an empty text to keep the places right, as the detik and pemenang rows
 * do.
 */
const baris = buatBaris('tanjakan-aksi');
/**
 * Key and step differ here: the row for strength 3 is stored as benturan3, while the engine is
 * asked for the sound benturan with T set to 3. The badge lists the gift tiers that hit with that
 * strength, so the number in the key is not a tier.
 */
const benturan = (T: number, nama: string, ket: string) =>
  baris(`benturan${T}`, nama, ket, `Tingkat ${tingkatBenturan(T)}`, '', ['benturan', { T }]);
/** No gift's vehicle has it, but any of them may be given it. */
const cadangan = (kunci: string, nama: string, ket: string) =>
  baris(kunci, nama, `${ket}. Hanya sebagai pengganti suara lain`, 'Cadangan', kunci);
/**
 * The KATALOG_SIRINE entry is spread into the call and has to hold just the name and the
 * explanation; a third part would push "Terus" and the picture out of place. The step is named
 * kendaraan, which bunyikanLangkah sends to cobaKendaraan instead of bunyi. As no detik is given,
 * the preview lasts 3 seconds, while the demo asks for 2.6 with the police car and 2.8 with the
 * fire engine.
 */
const sirine = (jenis: Sirine, gambar: string) =>
  baris(`sirine:${jenis}`, ...KATALOG_SIRINE[jenis], 'Terus', gambar, ['kendaraan', { jenis }]);

/** The tanjakan game in its 3D view. The page names the groups itself. */
const KATALOG_SUARA_TANJAKAN_3D: readonly KelompokTanjakan[] = [
  {
    key: 'mesin',
    ket: 'Saat host menekan gas, ban selip, mobil melaju',
    isi: [
      baris('mesin', 'Mesin mobil', 'Deru naik turun sesuai laju', 'Gas'),
      baris('ban', 'Ban & debu', 'Desis ban saat selip di tanjakan', 'Selip'),
    ],
  },
  {
    key: 'benturan',
    ket: 'Saat pendorong tiba & menempel di bemper',
    isi: [
      benturan(1, 'Tok kecil', 'Menempel pelan'),
      benturan(2, 'BRAK!', 'Menghantam'),
      benturan(3, 'BRAKK! + logam', 'Ada dentang logam'),
      benturan(4, 'DUAR!', 'Ledakan & guncangan'),
      benturan(5, 'DUAAR! + gemuruh', 'Ledakan besar, gemuruh panjang'),
    ],
  },
  {
    key: 'splash',
    ket: 'Bersamaan dengan kartu aksi kiri / kanan',
    isi: [
      baris('polisi', 'Mobil polisi', 'Sirene cepat "wiu wiu"', tingkat3d('gokartKawan'), 'gokartKawan'),
      baris('gokart', 'Taksi', 'Wus + klakson "tin tin"', tingkat3d('gokartLawan', 'mobil'), 'gokartLawan'),
      baris('ambulans', 'Ambulans', 'Sirene naik turun "ngiung"', tingkat3d('trukKawan'), 'trukKawan'),
      baris('truk', 'Mobil derek', 'Klakson berat "BRUMM"', tingkat3d('trukLawan', 'sapi'), 'trukLawan'),
      baris('damkar', 'Damkar', 'Klakson berat + sirene panjang', tingkat3d('buldoserKawan'), 'buldoserKawan'),
      baris('buldoser', 'Truk molen', 'Datang berdebum', tingkat3d('buldoserLawan'), 'buldoserLawan'),
      baris(
        'jet',
        'Jet melintas',
        'Gemuruh jet lewat + nada kemenangan',
        `${tingkat3d('jetKawan')} · ${tingkat3d('jet')}`,
        'jet',
      ),
      cadangan('roket', 'Roket meluncur', 'Semburan api'),
      cadangan('tnt', 'Roket TNT', 'Sumbu memercik lalu meledak'),
    ],
  },
  {
    key: 'sirine',
    ket: 'Berbunyi terus selama kendaraannya ada di arena',
    isi: [
      sirine('polisi', 'gokartKawan'),
      sirine('ambulans', 'trukKawan'),
      sirine('damkar', 'buldoserKawan'),
      sirine('taksi', 'gokartLawan'),
      sirine('derek', 'trukLawan'),
      sirine('molen', 'buldoserLawan'),
      sirine('jet', 'jetKawan'),
    ],
  },
  {
    key: 'adu',
    ket: 'Titik panas, naik Lv, momen 10 detik',
    isi: [
      [
        'gemuruh',
        'Gemuruh adu kuat',
        'Dengung yang makin tebal dari Lv 1 sampai Lv 5',
        'Terus',
        './sv-games/tanjakan/adu-dorong.webp',
        ['gemuruh', { lv: 3 }],
      ],
      baris('naikLv', 'Naik Lv', 'Suara naik lalu hentakan', 'Naik'),
      baris('momen', 'Pembuka ADU KUAT!', 'Tarikan panjang lalu dentuman & akor', 'Momen'),
      baris('detik', 'Detik terakhir', 'Bunyi tiap detik di akhir momen', 'Momen', '', ['detik', { akhir: true }]),
      baris('bel', 'Bel akhir', 'Momen adu kuat selesai', 'Momen'),
      baris('pemenang', 'Pemenang + bonus', 'Nada menang & koin bonus', 'Hasil', '', ['pemenang', { bonus: true }]),
    ],
  },
  {
    key: 'akhir',
    ket: 'Hitung mundur, menang, tembok jebol, sorakan',
    isi: [
      baris('hitung', 'Hitung mundur', 'Bunyi 3 - 2 - 1 sebelum ronde', 'Mulai'),
      baris('gas', 'GAS!', 'Tanda ronde dimulai', 'Mulai'),
      baris('menang', 'Menang (tahan finish)', 'Fanfare & sorakan penonton', 'WIN +1', 'winTambah'),
      baris('jebol', 'Tembok jebol', 'Runtuh, bata berjatuhan, "wah wah"', 'WIN −1', 'winKurang'),
    ],
  },
  {
    key: 'musik',
    ket: 'Ketukan ringan, makin ramai saat Adu kuat. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('musik', 'Musik latar', 'Drum & bass, tambah hi-hat & melodi saat adu kuat', 'Terus', '', [
        'musik',
        { lv: 3 },
      ]),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_TANJAKAN_3D: ContohRonde = [
  [0, 0, ['hitung'], ['hitung', { tunda: 0.6 }], ['hitung', { tunda: 1.2 }], ['gas', { tunda: 1.8 }]],
  [2.2, 0, ['mesin']],
  [2.4, 0, ['musik', { lv: 1 }]],
  [3.4, 1, ['polisi'], ['benturan', { T: 1, tunda: 0.9 }], ['kendaraan', { jenis: 'polisi', detik: 2.6 }]],
  [4.8, 1, ['truk'], ['benturan', { T: 2, tunda: 1.1 }]],
  [6.6, 2, ['naikLv'], ['gemuruh', { lv: 2, tunda: 0.6 }]],
  [8.2, 2, ['damkar'], ['benturan', { T: 3, tunda: 1.2 }], ['kendaraan', { jenis: 'damkar', detik: 2.8 }]],
  [10, 3, ['momen'], ['gemuruh', { lv: 4, tunda: 1.4 }]],
  [12.2, 3, ['detik'], ['detik', { tunda: 0.55 }], ['detik', { akhir: true, tunda: 1.1 }], ['detik', { akhir: true, tunda: 1.65 }], ['bel', { tunda: 2.2 }]],
  [15, 4, ['pemenang', { bonus: true }]],
  [16.6, 5, ['jet'], ['benturan', { T: 5, tunda: 1.6 }]],
  [19.8, 6, ['menang']],
];

/**
 * Nothing is inherited from another view here, so each field the page needs has to be stated. The
 * seven labels match the indexes 0 to 6 in the demo; a moment with a new index needs a label at
 * that place. The last cue, menang, starts at 19.8 s and the demo ends at 23.5 s, which leaves the
 * fanfare 3.7 s. A later or longer cue calls for a higher lama.
 */
export const SUARA_TANJAKAN_3D: DeskriptorSuara = {
  kelompok: lengkapiKelompokTanjakan(KATALOG_SUARA_TANJAKAN_3D),
  contoh: CONTOH_TANJAKAN_3D,
  langkah: ['Mulai', 'Gift masuk', 'Naik Lv', 'ADU KUAT!', 'Pemenang', 'Jet', 'Menang'],
  lama: 23500,
  seragam: true,
};
