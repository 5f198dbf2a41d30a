import type { SetelanSuara } from '../../../sv-game/shared/suara';
import type { OpsiBunyi } from '../../../sv-game/shared/suara/mesin';

// The sounds that a game's sound page lists.

/** What a player is asked to play: a sound's name, or "kendaraan" and "hujanLatar" for what goes on by itself. */
export type LangkahSuara = readonly [nama: string, opsi?: OpsiBunyi];

export type BarisSuara = readonly [
  kunci: string,
  nama: string,
  ket: string,
  tanda: string,
  /** Picture path, "" for none. */
  gambar: string,
  langkah: LangkahSuara,
];

export interface KelompokSuara {
  /** The group whose level its control sets. */
  key: Exclude<keyof SetelanSuara, 'ganti'>;
  /** Of a second block of the same group. */
  id?: string;
  nama: string;
  ket: string;
  /** Stands in place of the control. */
  tanpaVol?: string;
  isi: readonly BarisSuara[];
}

/** How a game's sound page is made up, as far as previews need it. */
export interface DeskriptorSuara {
  /** Key of the game's own preview player. */
  pemutar?: string;
  /** Closing note. */
  catatan?: string;
}

const aksi = (gambar: string) => gambar && `./sv-games/tanjakan-aksi/${gambar}.webp`;
const baris = (
  kunci: string,
  nama: string,
  ket: string,
  tanda: string,
  gambar = '',
  langkah: LangkahSuara = [kunci],
): BarisSuara => [kunci, nama, ket, tanda, aksi(gambar), langkah];

const benturan = (T: number, nama: string, ket: string) =>
  baris(`benturan${T}`, nama, ket, `Tingkat ${T}`, '', ['benturan', { T }]);
const sirine = (jenis: string, nama: string, ket: string, gambar: string) =>
  baris(`sirine:${jenis}`, nama, ket, 'Terus', gambar, ['kendaraan', { jenis }]);

/** The tanjakan game in its 3D view. The page names the groups itself. */
export const KATALOG_SUARA_TANJAKAN_3D: readonly KelompokSuara[] = [
  {
    key: 'mesin',
    nama: 'Mesin',
    ket: 'Saat host menekan gas, ban selip, mobil melaju',
    isi: [
      baris('mesin', 'Mesin mobil', 'Deru naik turun sesuai laju', 'Gas'),
      baris('ban', 'Ban & debu', 'Desis ban saat selip di tanjakan', 'Selip'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Benturan',
    ket: 'Saat pendorong tiba & menempel di bemper',
    isi: [
      benturan(1, 'Tok kecil', 'Tingkat 1 menempel'),
      benturan(2, 'BRAK!', 'Tingkat 2 menghantam'),
      benturan(3, 'BRAKK! + logam', 'Tingkat 3, ada dentang logam'),
      benturan(4, 'DUAR!', 'Roket: ledakan & guncangan'),
      benturan(5, 'DUAAR! + gemuruh', 'Jet: ledakan besar, gemuruh panjang'),
    ],
  },
  {
    key: 'splash',
    nama: 'Aksi gift',
    ket: 'Bersamaan dengan kartu aksi kiri / kanan',
    isi: [
      baris('polisi', 'Mobil polisi', 'Sirene cepat "wiu wiu"', 'Tingkat 1', 'gokartKawan'),
      baris('gokart', 'Taksi', 'Wus + klakson "tin tin"', 'Tingkat 1', 'gokartLawan'),
      baris('ambulans', 'Ambulans', 'Sirene naik turun "ngiung"', 'Tingkat 2', 'trukKawan'),
      baris('truk', 'Mobil derek', 'Klakson berat "BRUMM"', 'Tingkat 2', 'trukLawan'),
      baris('damkar', 'Damkar', 'Klakson berat + sirene panjang', 'Tingkat 3', 'buldoserKawan'),
      baris('buldoser', 'Truk molen', 'Datang berdebum', 'Tingkat 3', 'buldoserLawan'),
      baris('roket', 'Roket meluncur', 'Semburan api', 'Tingkat 4', 'roket'),
      baris('tnt', 'Roket TNT', 'Sumbu memercik lalu meledak', 'Tingkat 4', 'tnt'),
      baris('jet', 'Jet melintas', 'Gemuruh jet lewat + nada kemenangan', 'Tingkat 5', 'jet'),
    ],
  },
  {
    key: 'sirine',
    nama: 'Sirene kendaraan',
    ket: 'Berbunyi terus selama kendaraannya ada di arena',
    isi: [
      sirine('polisi', 'Mobil polisi', 'Sirene cepat "wiu-wiu" bergantian', 'gokartKawan'),
      sirine('ambulans', 'Ambulans', 'Sirene naik turun "ngiung-ngiung"', 'trukKawan'),
      sirine('damkar', 'Damkar', 'Sirene berat panjang + klakson udara', 'buldoserKawan'),
      sirine('taksi', 'Taksi', 'Klakson "tin-tin" berulang', 'gokartLawan'),
      sirine('derek', 'Mobil derek', 'Bip mundur "tit… tit…" + mesin', 'trukLawan'),
      sirine('molen', 'Truk molen', 'Deru diesel & drum berputar', 'buldoserLawan'),
      sirine('roket', 'Roket', 'Semburan api terus-menerus', 'roket'),
      sirine('jet', 'Jet tempur', 'Gemuruh afterburner', 'jetKawan'),
    ],
  },
  {
    key: 'adu',
    nama: 'Adu kuat',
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
    nama: 'Ronde & hasil',
    ket: 'Hitung mundur, menang, tembok jebol, sorakan',
    isi: [
      baris('hitung', 'Hitung mundur', 'Bunyi 3 - 2 - 1 sebelum ronde', 'Mulai'),
      baris('gas', 'GAS!', 'Tanda ronde dimulai', 'Mulai'),
      baris('menang', 'Menang (tahan finish)', 'Fanfare & sorakan penonton', 'WIN +1', 'winTambah'),
      baris('jebol', 'Tembok jebol', 'Runtuh, bata berjatuhan, "wah wah"', 'WIN −1', 'winKurang'),
      baris('sorak', 'Sorakan penonton', 'Untuk momen besar', 'Penonton', 'like'),
    ],
  },
  {
    key: 'musik',
    nama: 'Musik',
    ket: 'Ketukan ringan, makin ramai saat Adu kuat. Matikan kalau Anda memutar musik sendiri.',
    isi: [
      baris('musik', 'Musik latar', 'Drum & bass, tambah hi-hat & melodi saat adu kuat', 'Terus', '', [
        'musik',
        { lv: 3 },
      ]),
    ],
  },
];

/** The catalogue of each view of the tanjakan game. */
export const KATALOG_SUARA_TANJAKAN: Readonly<Record<string, readonly KelompokSuara[]>> = {
  '3d': KATALOG_SUARA_TANJAKAN_3D,
};
