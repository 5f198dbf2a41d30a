/*
 * Describes the sound page of bendungan: its groups of rows, a demo round and the setup of the
 * shared engine. Tier labels are worked out from the game's own gift ladders when the module
 * loads, so they follow a change there. The finished descriptor goes into the table of games, from
 * which pakaiSetelanSuara reads it. It names no player of its own, so the shared engine plays its
 * sounds, and it sets no limit on ganti, so rows may offer another sound as well as a file.
 */
import { type KindBendungan, TANGGA_KIND_BENDUNGAN } from '../../../../sv-game/shared/bendungan';
import { GRUP_SUARA_SUNGAI } from '../../../../sv-game/shared/suara/katalog';
import { buatBaris, type ContohRonde, type DeskriptorSuara, type KelompokSuara } from './bentuk';

/**
 * A row that gives no step plays the sound named by its key, so such a key must be a name the
 * engine knows.
 */
const baris = buatBaris('bendungan-aksi');

/** The tiers of the gift board that play the kind, such as "Tingkat 3–4". */
function tingkat(kind: KindBendungan): string {
  // The first ladder that holds the kind is used. For a kind in none of them the empty list yields
  // −1 twice, and the label becomes "Tingkat 0" instead of an error.
  const tangga = Object.values(TANGGA_KIND_BENDUNGAN).find((daftar) => daftar.includes(kind)) ?? [];
  // Indexes start at 0 and tiers at 1. A kind at indexes 2 and 3 gives 3 and 4, hence "Tingkat
  // 3–4". Just the ends are looked at, so the kind should fill neighbouring tiers.
  const [dari, sampai] = [tangga.indexOf(kind) + 1, tangga.lastIndexOf(kind) + 1];
  // A kind found once, say at index 4, has 5 at both ends and reads "Tingkat 5".
  return `Tingkat ${dari}${sampai > dari ? `–${sampai}` : ''}`;
}

/**
 * A row's key names it in the settings, and its step says what is played. The two differ where one
 * sound has variants: benturan3 and benturan5 both play "benturan", with T at 3 and 5, yet are
 * stored apart. Keys must be unique across all groups, because lookups take the first match.
 */
const KATALOG_SUARA_BENDUNGAN: readonly KelompokSuara[] = [
  {
    key: 'splash',
    nama: 'Aksi gift & hujan',
    ket: 'Bersamaan dengan kartu aksi kiri / kanan, plus desir hujan sepanjang ronde',
    isi: [
      baris('hujanLatar', 'Desir hujan latar', 'Terus-menerus selama musim hujan', 'Terus'),
      baris('hujanSuara', 'Hujan', 'Rintik hujan sesaat', tingkat('hujan')),
      baris('hujanDeras', 'Hujan deras', 'Hujan lebat sesaat', tingkat('hujanDeras'), '', [
        'hujanSuara',
        { deras: true },
      ]),
      baris('pompa', 'Truk pompa', 'Mesin diesel + semburan air', tingkat('pompa')),
      baris('ombak', 'Ombak', 'Gelombang datang lalu menghantam', tingkat('ombak')),
      baris('heli', 'Helikopter beton', 'Baling-baling mendekat lalu menjauh', tingkat('heli')),
      baris('klakson', 'Kapal sedot', 'Klakson kapal + pompa', tingkat('kapalSedot')),
      baris('ombakBesar', 'Tsunami', 'Ombak raksasa lalu hantaman', tingkat('tsunami'), '', ['ombak', { besar: true }]),
      baris('ciprat', 'Cipratan', 'Air terciprat', 'Like'),
    ],
  },
  {
    key: 'benturan',
    nama: 'Benturan & bendungan',
    ket: 'Karung jatuh, palu tukang, guntur, hantaman ke bendungan',
    isi: [
      baris('karung', 'Karung pasir', 'Debum karung goni jatuh', tingkat('karung')),
      baris('palu', 'Palu tukang', 'Tiga ketukan menambal', tingkat('tukang')),
      baris('benturan3', 'Karung derek host', 'Karung jatuh tepat di bocor', 'Derek', '', ['benturan', { T: 3 }]),
      baris('guntur', 'Guntur badai', 'Kilat lalu gelegar panjang', tingkat('badai')),
      baris('benturan5', 'Hantaman raksasa', 'Tsunami / kapal menghantam bendungan', tingkat('tsunami'), '', [
        'benturan',
        { T: 5 },
      ]),
    ],
  },
  {
    key: 'adu',
    nama: 'Adu kuat',
    ket: 'Dua tim sama gencar, naik Lv, pemenang dapat bonus air',
    isi: [
      baris('gemuruh', 'Gemuruh adu kuat', 'Dengung yang makin tebal dari Lv 1 sampai Lv 5', 'Terus', '', [
        'gemuruh',
        { lv: 3 },
      ]),
      baris('naikLv', 'Naik Lv', 'Suara naik lalu hentakan', 'Naik'),
      baris('momen', 'Pembuka ADU KUAT!', 'Tarikan panjang lalu dentuman & akor', 'Momen'),
      baris('pemenang', 'Pemenang + bonus', 'Nada menang & koin bonus', 'Hasil', '', ['pemenang', { bonus: true }]),
    ],
  },
  {
    key: 'akhir',
    nama: 'Ronde & penonton',
    ket: 'Bel ronde, detik terakhir, bendungan kritis, selamat / jebol',
    isi: [
      baris('bel', 'Bel ronde / kritis', 'Ronde baru, juga tiap 2,5 detik saat HP bendungan < 30%', 'Bel'),
      baris('detik', 'Detik terakhir', 'Bunyi tiap detik di 10 detik terakhir', 'Akhir', '', [
        'detik',
        { akhir: true },
      ]),
      baris('menang', 'Bendungan selamat', 'Fanfare & sorakan penonton', 'WIN +1'),
      baris('jebol', 'Waduk bocor', 'Runtuh, kayu berhamburan', 'WIN −1'),
      baris('sorak', 'Sorakan penonton', 'Untuk momen besar', 'Penonton'),
    ],
  },
];

// biome-ignore format: a moment on a line
const CONTOH_BENDUNGAN: ContohRonde = [
  [0, 0, ['bel'], ['hujanLatar', { I: 1 }]],
  [1.2, 1, ['hujanSuara']],
  [2, 1, ['karung']],
  [2.8, 1, ['palu']],
  [3.8, 1, ['hujanSuara', { deras: true }]],
  [5, 2, ['pompa']],
  [6.6, 2, ['ombak']],
  [8, 2, ['heli']],
  [10.4, 3, ['momen'], ['gemuruh', { lv: 3, tunda: 1.4 }]],
  [12.6, 3, ['naikLv'], ['guntur', { tunda: 0.6 }]],
  [15, 4, ['pemenang', { bonus: true }]],
  [16.8, 5, ['ombak', { besar: true }], ['benturan', { T: 5, tunda: 2.4 }]],
  [20, 6, ['jebol'], ['hujanLatar', { I: 0 }]],
];

/**
 * The moments in contoh point into langkah by index, 0 to 6 for these seven labels, so adding or
 * removing a label means renumbering them. The last moment is at 20 s and lama is 23500 ms, which
 * leaves 3.5 s for it to ring out.
 */
export const SUARA_BENDUNGAN: DeskriptorSuara = {
  kelompok: KATALOG_SUARA_BENDUNGAN,
  grup: GRUP_SUARA_SUNGAI,
  contoh: CONTOH_BENDUNGAN,
  langkah: ['Bel ronde', 'Gift masuk', 'Pompa & heli', 'ADU KUAT!', 'Pemenang', 'Tsunami', 'Jebol'],
  lama: 23500,
};
