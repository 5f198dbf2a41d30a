/*
 * Lists the sounds of the zombi game for the settings page and scripts its demo round. Rows for
 * gift actions come from the shared action table, so a changed label or tier shows up here by
 * itself, while obstacle, result and music rows are fixed. The exported descriptor joins both with
 * the game's own player.
 */
import {
  AKSI_ZOMBI,
  type AksiZombi,
  KIND_TINGKAT_ZOMBI,
  type KindZombi,
  kunciZb,
} from '../../../../sv-game/shared/zombi/aksi';
import { buatPemutarZombi } from '../pemutar/zombi';
import {
  type BarisSuara,
  buatBaris,
  type ContohRonde,
  type DeskriptorSuara,
  type KelompokSuara,
  SUB_BERKAS,
} from './bentuk';

/**
 * Serves as the music row's name and inside its group's explanation, so the two stay alike.
 */
const LAGU = 'Langkah Lapar';
const baris = buatBaris('zombi-aksi');

/**
 * Handed straight to map, which also passes an index and the array; only the first argument is
 * read. The key goes through kunciZb, while the picture keeps the plain kind.
 */
function barisAksi(kind: KindZombi): BarisSuara {
  const { label, tim, tingkat, khusus }: AksiZombi = AKSI_ZOMBI[kind];
  // The team comes from the action itself and not from the group it is listed in, so a row keeps
  // its right badge wherever it is placed.
  const tanda = `${tim === 'lapar' ? 'Lapar' : 'Kebun'} ${tingkat}`;
  return baris(kunciZb(kind), label, khusus ? 'Aksi gratis (follow)' : `Gift tingkat ${tingkat}`, tanda, kind);
}

/**
 * Two groups share the key splash and with it one volume. The second therefore has an id of its
 * own to tell them apart, and a note where its volume would be. The as const keeps the two added
 * bakiak names as literal types, so that they still fit KindZombi.
 */
const KATALOG_SUARA_ZOMBI: readonly KelompokSuara[] = [
  {
    key: 'splash',
    nama: 'Aksi Tim Lapar',
    ket: 'Isyarat tiap aksi yang mendorong zombi ke Pintu Dapur',
    isi: KIND_TINGKAT_ZOMBI.maju.map(barisAksi),
  },
  {
    key: 'splash',
    id: 'splash2',
    nama: 'Aksi Tim Kebun',
    ket: 'Isyarat tiap aksi yang mendorong zombi mundur ke MULAI',
    tanpaVol: 'Ikut volume Aksi Tim Lapar',
    isi: ([...KIND_TINGKAT_ZOMBI.mundur, 'bakiakLapar', 'bakiakKebun'] as const).map(barisAksi),
  },
  {
    key: 'benturan',
    nama: 'Zombi & rintangan',
    ket: 'Kena, lompat, lolos, bonus',
    isi: [
      baris('zbKena', 'Kena rintangan', 'Zombi tersandung', 'Host'),
      baris('zbLompat', 'Lompat', 'Zombi melompat', 'Host'),
      baris('zbLolos', 'Lolos', 'Rintangan terlewati', 'Host'),
      baris('zbBonus', 'Bonus', 'Bonus terambil', 'Host'),
    ],
  },
  {
    key: 'akhir',
    nama: 'Ronde & hasil',
    ket: 'AYO!, hitung mundur, pintu jebol, menang, kalah',
    isi: [
      baris('zbAyo', 'AYO!', 'Ronde dimulai', 'Mulai'),
      baris('zbHitung', 'Hitung mundur', 'Detik terakhir', 'Akhir'),
      baris('zbAmbang', 'Hampir sampai', 'Pintu / tenaga tinggal sedikit (musik makin tegang)', 'Ambang'),
      baris('zbBrak', 'BRAK!', 'Pintu Dapur didobrak', 'Akhir'),
      baris('zbPingsan', 'Zombi pingsan', 'Tenaga zombi habis', 'Akhir'),
      baris('zbPotong', 'Sorot Pintu Dapur', 'Kamera berpindah ke Pintu Dapur', 'Akhir'),
      baris('zbMenang', 'Tim Lapar menang', 'Lagu kemenangan', 'WIN +1'),
      baris('zbKalah', 'Tim Kebun menang', 'Lagu kekalahan lucu', 'WIN −1'),
    ],
  },
  {
    key: 'musik',
    nama: 'Musik',
    ket: `${LAGU} (lagu asli) makin ramai saat ada aksi & makin tegang menjelang akhir. Matikan kalau Anda memutar musik sendiri.`,
    isi: [baris('zbMusik', LAGU, 'Lagu latar asli, berulang selama ronde', 'Terus')],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_ZOMBI: ContohRonde = [
  [0, 0, ['zbAyo']],
  [1.8, 1, ['zbEsteh'], ['zbCabai', { tunda: 1.2 }]],
  [4.6, 2, ['zbKena'], ['zbLompat', { tunda: 0.6 }], ['zbLolos', { tunda: 1 }]],
  [7, 3, ['zbBakso'], ['zbDurian', { tunda: 1.5 }]],
  [11, 4, ['zbAmbang'], ['zbHitung', { tunda: 1 }], ['zbHitung', { tunda: 2 }]],
  [14.6, 5, ['zbBrak'], ['zbMenang', { tunda: 0.8 }]],
];

/**
 * The maker function is passed, not called: ambilPemutar uses it as the key of its map, so the
 * same function gives the same player across the app. The victory song starts at 14.6 + 0.8 = 15.4
 * s and has 3.6 s until the demo ends.
 */
export const SUARA_ZOMBI: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_ZOMBI,
  contoh: CONTOH_ZOMBI,
  langkah: ['AYO!', 'Gift dua tim', 'Rintangan', 'Gift besar', 'Hampir sampai', 'Menang'],
  lama: 19000,
  pemutar: buatPemutarZombi,
  ganti: 'file',
  sub: `${SUB_BERKAS} Like tetap hening.`,
  catatan:
    'Saat banjir gift, paling banyak 8 suara berbunyi bersamaan dan suara penting (menang, kalah, BRAK!, aksi tingkat 6 ke atas) selalu terdengar. Musik pelan dan turun sebentar saat aksi masuk.',
};
