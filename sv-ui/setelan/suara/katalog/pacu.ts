/*
 * Describes the sounds of one game for the sound settings screen, as data and nothing more. Rows
 * built by one row maker are collected into groups, and the exported descriptor joins those groups
 * with a scripted sample round and the captions of its steps. The link between the parts is by
 * plain values: the sample round names sounds by string and captions by index, so a renamed sound
 * or a moved caption has to be changed in both places. Nothing here plays a sound; the descriptor
 * only says what can be played and when.
 */
import { GRUP_SUARA_SUNGAI } from '../../../../sv-game/shared/suara/katalog';
import { buatBaris, type ContohRonde, type DeskriptorSuara, type KelompokSuara } from './bentuk';

/**
 * One maker is shared by the whole catalogue, so 'pacu-aksi' is given once and each row lists only
 * what differs: key, name, description, tag, then optionally a picture and what to play.
 */
const baris = buatBaris('pacu-aksi');

/**
 * A row's key and the sound it plays can differ. 'ombakBesar' plays 'ombak' with besar: true, and
 * 'benturan2' plays 'benturan' with T: 2, which lets a variant have its own row. The sixth
 * argument carries that choice, and as arguments are positional the fifth has to be filled in even
 * on a row such as 'pas' that names no picture.
 */
const KATALOG_SUARA_PACU: readonly KelompokSuara[] = [
  {
    key: 'musik',
    nama: 'Irama gendang',
    ket: 'Ketukan gendang yang diikuti host (DUM di awal birama, tak di ketukan lain) & gendang perang Lawan',
    isi: [
      baris('gendang', 'Gendang irama', 'DUM … tak tak tak, cepat saat ADU KUAT', 'Irama', 'gendangPerang', [
        'gendang',
        { aksen: true },
      ]),
    ],
  },
  {
    key: 'splash',
    nama: 'Aksi gift & air',
    ket: 'Sorak, layang-layang, gajah, Ombak Bono, cipratan & kembang api',
    isi: [
      baris('kilau', 'Kilau sorak', 'Sorak kampung (dua tim)', 'Tingkat 1', 'sorak'),
      baris('angin', 'Angin layang-layang', 'Desir angin wau', 'Tingkat 2 Kawan', 'layang'),
      baris('gajah', 'Terompet gajah', 'Gajah Sumatera menyemprot', 'Tingkat 4 Kawan', 'gajah'),
      baris('ombakBesar', 'Ombak Bono', 'Gelombang besar membawa perahu', 'Tingkat 5 Kawan', 'bono', [
        'ombak',
        { besar: true },
      ]),
      baris('ciprat', 'Cipratan', 'Peluru air, kayuhan & semburan', 'Air'),
      baris('kembangApi', 'Kembang api', 'Siulan naik lalu meletup', 'Finis & juara'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Jebakan & naga',
    ket: 'Meriam bambu, jaring, buaya & naga menghadang, dentuman start',
    isi: [
      baris('dentum', 'Meriam bambu / start', 'Dentuman meriam & tanda DAYUNG!', 'Tingkat 3 Kawan', 'meriam'),
      baris(
        'cicit',
        'Jaring & buaya karet',
        'Decit karet saat menjerat / menggigit',
        'Tingkat 3–4 Lawan',
        'buayaGigit',
      ),
      baris('benturan2', 'Hantaman', 'Buaya menarik buritan', 'Tingkat 4 Lawan', 'jaring', ['benturan', { T: 2 }]),
      baris('raung', 'Raung naga', 'Naga sungai menghadang', 'Tingkat 5 Lawan', 'nagaHadang'),
    ],
  },
  {
    key: 'adu',
    nama: 'Irama host & adu kuat',
    ket: 'Penilaian ketukan host, naik Lv, ADU KUAT & pemenangnya, pos pemeriksaan',
    isi: [
      baris('pas', 'Ketukan pas', 'Nada pendek (lebih tinggi saat SEMPURNA)', 'Irama', '', ['pas', { sempurna: true }]),
      baris('meleset', 'Meleset', 'Nada rendah', 'Irama'),
      baris('naikLv', 'Naik Lv / combo', 'Combo kelipatan 10 & level penonton', 'Naik'),
      baris('momen', 'Pembuka ADU KUAT! / cutscene', 'Tarikan panjang lalu dentuman & akor', 'Momen'),
      baris('pemenang', 'Pemenang + bonus', 'Nada menang & koin bonus', 'Hasil', '', ['pemenang', { bonus: true }]),
    ],
  },
  {
    key: 'akhir',
    nama: 'Lomba & penonton',
    ket: 'Gong intro, pos, detik penyelamatan, sorak, menang, kalah, juara',
    isi: [
      baris('gong', 'Gong panitia', 'Sebelum hitung mundur tiap lomba', 'Intro'),
      baris('bel', 'Pos pemeriksaan', 'Tim terdepan di pos 1 / 2 / 3', 'Pos'),
      baris('detik', 'Detik penyelamatan', 'Menjelang finis saat selisih tipis', 'Akhir', '', [
        'detik',
        { akhir: true },
      ]),
      baris('sorak', 'Sorakan penonton', 'Salip-menyalip, finis, momen besar', 'Penonton'),
      baris('menang', 'Jalur Kawan menang', 'Fanfare & sorakan', 'WIN +1'),
      baris('kalah', 'Jalur Lawan menang', 'Terompet turun "wah wah"', 'WIN −1'),
      baris('juara', 'JUARA', 'WIN mencapai target', 'Target'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_PACU: ContohRonde = [
  [0, 0, ['gong']],
  [3.2, 1, ['detik'], ['detik', { tunda: 0.6 }], ['detik', { tunda: 1.2 }], ['dentum', { tunda: 1.8 }]],
  [5.4, 2, ['gendang', { aksen: true }], ['gendang', { tunda: 0.31 }], ['gendang', { tunda: 0.62 }], ['gendang', { tunda: 0.94 }], ['pas', { tunda: 0.31 }], ['pas', { sempurna: true, tunda: 0.94 }]],
  [7, 3, ['kilau'], ['angin', { tunda: 0.5 }]],
  [8.6, 3, ['dentum'], ['ciprat', { tunda: 0.7 }], ['cicit', { tunda: 1.2 }]],
  [10.4, 4, ['momen'], ['naikLv', { tunda: 1.6 }]],
  [13, 5, ['ombak', { besar: true }], ['raung', { tunda: 0.3 }]],
  [15.6, 5, ['gajah'], ['bel', { tunda: 1 }]],
  [18.4, 6, ['menang'], ['kembangApi', { tunda: 0.4 }], ['juara', { tunda: 1.4 }]],
];

/**
 * Each moment in contoh is a start time, an index into langkah, then the sounds, whose tunda is
 * added to the start. The fourth drum beat therefore falls at 5.4 + 0.94 = 6.34, together with the
 * second 'pas'. Indexes run from 0 to 6 for the seven captions, and 3 and 5 are used twice, so
 * those captions span two moments. The last sound starts at 18.4 + 1.4 = 19.8 s, while lama is
 * 22500 ms, which leaves 2.7 s for it to ring out; a longer ending needs a larger lama.
 */
export const SUARA_PACU: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_PACU,
  grup: GRUP_SUARA_SUNGAI,
  contoh: CONTOH_PACU,
  langkah: [
    'Gong intro',
    'Hitung mundur',
    'Irama gendang',
    'Gift & jebakan',
    'ADU KUAT!',
    'Bono, naga & gajah',
    'Menang & juara',
  ],
  lama: 22500,
};
