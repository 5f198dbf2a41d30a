/*
 * Derives the sound page of tangga's "melayang" version from the classic one. Each classic group
 * keeps its place, gets new rows before or after its own, and has its old rows relabelled to the
 * tiers used here. All of this happens once, when the module loads. A row added to the classic
 * catalogue therefore turns up here too.
 */
import { AKSI_M, KIND_LAMA_KE_MELAYANG } from '../../../../sv-game/shared/tangga/melayang';
import { buatPemutarPeta } from '../pemutar/peta';
import { type BarisSuara, buatBaris, type ContohRonde, type DeskriptorSuara, type KelompokSuara } from './bentuk';
import { SUARA_TANGGA } from './tangga';

/**
 * Same picture folder as the classic rows, so new pictures belong there as well.
 */
const baris = buatBaris('tangga-aksi');

/** What this version puts before and after the classic rows of a group. */
const TAMBAHAN: Partial<Record<KelompokSuara['key'], { ket?: string; depan?: BarisSuara[]; belakang?: BarisSuara[] }>> =
  {
    utama: {
      belakang: [1, 2, 3, 4].map((i) =>
        baris(`tgTokBatu${i}`, `Tok batu ${i}`, 'Si Kuali mendarat di batu melayang', 'Host'),
      ),
    },
    splash: {
      ket: 'Aksi kecil saat kena & desing splash',
      depan: [
        baris('tgLayangan', 'Layangan Tarik', 'Layangan menarik Si Kuali', 'NAIK 2', 'layanganTarik'),
        baris('tgElang', 'Elang Bondol', 'Pekik elang menyambar', 'NAIK 4', 'elangBondol'),
        baris('tgEmber', 'Ember Tumpah', 'Air tumpah dari ember', 'TURUN 2', 'emberTumpah'),
        baris('tgKerbau', 'Kerbau Duduk', 'Kerbau melenguh & batu amblas', 'TURUN 4', 'kerbauDuduk'),
      ],
    },
    benturan: {
      ket: 'Aksi besar tingkat 7–10, hantaman tembok, retak & jebol',
      depan: [
        baris('tgBecak', 'Becak Terbang', 'Bel becak + kepak sayap', 'NAIK 7', 'becakTerbang'),
        baris('tgPelangi', 'Jembatan Pelangi', 'Denting pelangi menyambung batu', 'NAIK 8', 'jembatanPelangi'),
        baris('tgKereta', 'Kereta Awan', 'Peluit & derap kereta awan', 'NAIK 9', 'keretaAwan'),
        baris('tgPinisi', 'Pinisi Langit', 'Layar terkembang & ombak awan', 'NAIK 10', 'pinisiLangit'),
        baris('tgPuyuh', 'Angin Puyuh', 'Pusaran angin menderu', 'TURUN 7', 'anginPuyuh'),
        baris('tgGurita', 'Gurita Awan', 'Tentakel melilit', 'TURUN 9', 'guritaAwan'),
        baris('tgButo', 'Buto Ijo Raksasa', 'Raungan raksasa', 'TURUN 10', 'butoIjo'),
      ],
    },
    adu: {
      ket: 'ADU KUAT, MENGUASAI & ADU KUAT raksasa',
      depan: [
        baris('tgKuasai', 'MENGUASAI', 'Fanfare saat satu tim menguasai', 'Momen'),
        baris('tgAduRaksasa', 'ADU KUAT raksasa', 'MENGUASAI lawan MENGUASAI', 'Momen'),
      ],
    },
    akhir: { belakang: [baris('tgPodium', 'PODIUM 3 BESAR', 'Fanfare podium penonton', 'Hasil')] },
  };

/** A classic row under the tier that its action has here. */
function barisLama([kunci, nama, ket, tanda, ...sisa]: BarisSuara): BarisSuara {
  // The mark doubles as a lookup key: "NAIK 3" becomes "naik3", which leads to the new kind and
  // then to its action. Marks such as "Host" match no kind and leave aksi undefined.
  const aksi = AKSI_M[KIND_LAMA_KE_MELAYANG[tanda.toLowerCase().replace(' ', '')]];
  // Replaces the first digit alone: with tingkat 5, "NAIK 3" turns into "NAIK 5". This relies on
  // classic marks having a single digit.
  const tandaSini = aksi ? tanda.replace(/\d/, String(aksi.tingkat)) : tanda;
  // The key, picture and step stay as they were, so the sound map of this version must still know
  // the classic names.
  return [kunci, nama, ket.replace('tingkat 3–4', 'tingkat 5 ke atas'), tandaSini, ...sisa];
}

/**
 * Builds new group objects, which leaves SUARA_TANGGA untouched for the classic page.
 */
const KATALOG_SUARA_MELAYANG = SUARA_TANGGA.kelompok.map((kelompok) => {
  // Groups without an entry keep their text and gain no rows. An entry whose key matches no
  // classic group has no effect.
  const { ket = kelompok.ket, depan = [], belakang = [] } = TAMBAHAN[kelompok.key] ?? {};
  // Just the classic rows pass through barisLama. The added ones already carry this version's
  // tiers and would be renumbered wrongly.
  return { ...kelompok, ket, isi: [...depan, ...kelompok.isi.map(barisLama), ...belakang] };
});

// biome-ignore format: a moment on a line
const CONTOH_MELAYANG: ContohRonde = [
  [0, 0, ['tgKentongan']],
  [1.6, 1, ['tgTokBatu1'], ['tgTokBatu2', { tunda: 0.4 }], ['tgTokBatu3', { tunda: 0.8 }]],
  [3.2, 2, ['tgWus'], ['tgLayangan', { tunda: 0.3 }]],
  [5.4, 2, ['tgWus2'], ['tgEmber', { tunda: 0.3 }]],
  [7.6, 3, ['tgSplashBesar'], ['tgKereta', { tunda: 0.4 }]],
  [10.4, 4, ['tgKuasai']],
  [13.6, 5, ['tgAdu'], ['tgButo', { tunda: 0.6 }]],
  [16.4, 6, ['tgGong'], ['tgPodium', { tunda: 3.2 }]],
];

/**
 * The spread comes first so that the fields below override it; whatever else the classic
 * descriptor sets carries over. Two moments share label 2, which thus stays current from 3.2 s to
 * 7.6 s.
 */
export const SUARA_MELAYANG: DeskriptorSuara = {
  ...SUARA_TANGGA,
  kelompok: KATALOG_SUARA_MELAYANG,
  contoh: CONTOH_MELAYANG,
  langkah: ['Ronde baru', 'Tok batu', 'Gift masuk', 'Kereta Awan', 'MENGUASAI', 'ADU KUAT!', 'MENANG & podium'],
  lama: 22500,
  // Replaces the inherited player, as the added names have to be found in this version's own map.
  pemutar: () => buatPemutarPeta(async () => (await import('../pemutar/tangga')).PETA_SUARA_MELAYANG),
  catatan:
    'Saat banjir gift, suara kecil mengalah dan suara penting (gong, MENGUASAI, ADU KUAT raksasa, podium) selalu terdengar. Musik bawaan pelan supaya suara Anda tetap jelas.',
};
