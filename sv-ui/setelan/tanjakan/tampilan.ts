/*
 * Gathers all that the settings pages show and say about each version of the view in one table, so
 * the pages contain few version checks of their own. A page asks `ambilTampilanTanjakan` for the
 * entry of the current version and reads pictures, lists and sentences from it. The entries are
 * built once at load from the catalogue's lists and path helpers. Only `gerbang` is a function,
 * because the gates can depend on the host's rules and have to be worked out at each render.
 */
import { ALAMAT_WEB } from '../../../sv-game/shared/alamat-web';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { ModeMenang } from '../../../sv-game/shared/tanjakan/pilihan';
import type { ItemStrip } from '../kartu';
import {
  daftarHiasanFinis,
  daftarZona,
  foto,
  type Gerbang,
  gedung2d,
  type HiasanFinis,
  MOBIL_VERSI,
  MODEL_KLASIK,
  type MobilTampil,
} from './katalog';
import type { VersiTampilan } from './versi';

/** What the settings pages show and say of one version of the view. */
export interface TampilanTanjakan {
  /**
   * Heads the mode card and labels the version's choice card, so both change together.
   */
  nama: string;
  /**
   * The second line of the choice card.
   */
  sub: string;
  /** A sentence on the version for each page. */
  ket: Readonly<Record<'umum' | 'jendela' | 'aksi' | 'overlay' | 'suara' | 'beranda', string>>;
  /** Previews of the game window. */
  layar: { tegak: string; datar: string };
  /** Pictures of the duel, of WIN −1 and +1, and of the sections on strength and speed. */
  adu: string;
  /**
   * Loss first, gain second. `gambarWin` builds the pair in that order, and the window preview
   * receives it as it stands.
   */
  win: readonly string[];
  kekuatan: string;
  /**
   * Must not be empty: the car section takes its heading picture from the first item. The order
   * here is the order of the cards on the page.
   */
  mobil: readonly MobilTampil[];
  mobilKet: string;
  /** Missing where the finish follows the car. */
  finis?: readonly HiasanFinis[];
  /**
   * Given only by the 2D entry, to explain why there is nothing to choose. In the others it is
   * undefined and the finish card gets no info text.
   */
  finisKet?: string;
  /**
   * The number in this heading is typed by hand, so it has to be changed together with `zona`.
   */
  zonaJudul: string;
  /**
   * Must not be empty either, as the first picture heads the zone card.
   */
  zona: readonly ItemStrip[];
  zonaInfo: string;
  /**
   * Receives the rules, and each version reads what it needs: 2D the car, 3D and `klasik` the win
   * mode, 2.5D nothing. Through `gerbangRonde`, `timer` gives "tertahan di sini = KALAH" at the
   * start, while `keduanya` gives "jebol = KALAH" there and "bertahan = MENANG" at the finish. The
   * result is start first, finish second.
   */
  gerbang(aturan: { mobil?: string; menang?: ModeMenang }): Gerbang;
  /**
   * Has to end as a full sentence, because the vehicle section adds another one straight after it.
   */
  kendaraanInfo: string;
  /** What the comfortable speed and the car's motion mean in this version. */
  diam: string;
  /**
   * The note under the control for the strength of the car's motion. The control is shown in every
   * version, so the versions where it has no effect say so here.
   */
  gerak: string;
}

/**
 * `folder` is a suffix, as in `foto`: an empty one leads to the folder `tanjakan` itself, "-2d" to
 * `tanjakan-2d` and "25" to `tanjakan25`. Each folder used here needs both files.
 */
const gambarLatarJendela = (folder: string) => ({
  tegak: foto(folder, 'latar-tegak'),
  datar: foto(folder, 'latar-datar'),
});
/**
 * The minus picture has to stay first, as `win` is read by position.
 */
const gambarWin = (folder: string) => [foto(folder, 'winKurang'), foto(folder, 'winTambah')];

/**
 * Shared by the car notes of all four versions, so the promise that a car changes only the looks
 * is worded the same everywhere.
 */
const HANYA_TAMPILAN = 'Tampilan saja, kekuatannya sama.';

/** What happens at both ends of the track, by the win mode. */
const gerbangRonde =
  (start: Omit<ItemStrip, 'sub'>, finis: Omit<ItemStrip, 'sub'>): TampilanTanjakan['gerbang'] =>
  ({ menang }) => [
    { ...start, sub: menang === 'timer' ? 'tertahan di sini = KALAH' : 'jebol = KALAH' },
    { ...finis, sub: menang === 'dinding' ? 'temboknya jebol = MENANG' : 'bertahan = MENANG' },
  ];

/**
 * Each key is part of a file name (`rob` becomes `zona/zona-rob`) and its position gives the zone
 * number, so `kampung` is zone 1 and `malam` zone 10. The texts of the 2D entry speak of ten zones
 * and have to follow if one is added or removed.
 */
const LATAR_2D = {
  kampung: 'Kampung',
  pasar: 'Pasar tradisional',
  sawit: 'Kebun sawit',
  kebakaran: 'Kebakaran hutan & lahan',
  sawah: 'Sawah & teraseringan',
  kota: 'Kota & macet',
  tambang: 'Tambang & bukit kapur',
  rob: 'Banjir rob pesisir',
  pantai: 'Pantai & dermaga',
  malam: 'Pasar malam',
};

/**
 * Works like the list above, but the files lie in the `-poles` folder under `aturan`. The count of
 * six is repeated in the 2.5D texts. Both lists have keys such as `kota` and `pantai`, with
 * different labels and pictures.
 */
const LATAR_25 = {
  kampung: 'Kampung pagi',
  sawahteh: 'Sawah & kebun teh',
  hutan: 'Hutan berkabut',
  pantai: 'Pantai sore',
  pasarmalam: 'Pasar malam',
  kota: 'Kota berlampu',
};

/** The new and the old 2.5D version share these. */
const SAMA_25 = {
  layar: gambarLatarJendela('25'),
  adu: foto('25', 'adu-dorong'),
  win: gambarWin('25-aksi'),
  kekuatan: foto('25-aksi', 'roket'),
  diam: 'Di atas batas lurus mobil melaju lurus dengan getar kecil dan hembusan angin.',
};

/**
 * The `Record` type demands an entry for every version, so adding one to `VersiTampilan` doesn't
 * compile until it is described here. The two 2.5D entries spread `SAMA_25` for what they share,
 * and a key written after the spread would override it. Leaving out `finis`, as 2D does, is what
 * makes the finish card show buildings and not a choice. Helpers such as `gerbangRonde` are
 * constants called while this table is built, so they have to stand above it.
 */
export const TAMPILAN_TANJAKAN: Readonly<Record<VersiTampilan, TampilanTanjakan>> = {
  '2d': {
    nama: '2D',
    sub: 'Tampak samping',
    layar: gambarLatarJendela('-2d'),
    adu: foto('-2d', 'adu-dorong'),
    win: SAMA_25.win,
    kekuatan: foto('-2d', 'aksi/maju-30'),
    mobil: MOBIL_VERSI['2d'],
    mobilKet: `12 mobil 2D. ${HANYA_TAMPILAN}`,
    zonaJudul: '10 zona lintasan',
    zona: daftarZona(LATAR_2D, (kunci) => foto('-2d', `zona/zona-${kunci}`)),
    gerbang: gedung2d,
    ket: {
      umum: 'Mode 2D: tampak samping seperti game 2D. Mobil host dipilih dari 12 mobil, tiap mobil punya gedung start & finis sendiri; 20 aksi punya kendaraan 2D sendiri.',
      jendela: 'Mobil, gedung start & finis, 10 zona, dan kendaraan aksi di bawah ini adalah milik tampilan 2D.',
      aksi: 'Tiap aksi memakai kendaraan 2D sendiri; nama, koin, dan jarak dorong tetap sama.',
      overlay: 'Overlay tampil di dalam layar game 2D; letaknya disimpan terpisah dari 3D.',
      suara: 'Suara 2D: mesin mobil, benturan, 20 aksi, suasana 10 zona, dan hitung mundur.',
      beranda: 'Siap live dengan tampilan 2D.',
    },
    finisKet:
      'Di 2D hiasan finis berupa gedung finis yang mengikuti mobil host (gedung start di sisi lain); gedung start terbakar saat KALAH dan gedung finis merayakan saat MENANG.',
    zonaInfo:
      'Lintasan 2D melewati 10 zona berurutan; peralihan ditandai gapura bernama. Gedung START & FINISH mengikuti mobil host.',
    kendaraanInfo:
      '10 tingkat tiap tim, masing-masing dengan kendaraan 2D sendiri. Tim Maju mendorong dari belakang, Tim Mundur dari depan.',
    diam: 'Di 2D: di atas kecepatan nyaman layar ditahan halus, di atas batas lurus mobil melayang lurus dengan panel VS.',
    gerak:
      'Mobil miring penuh mengikuti jalan, suspensi memantul, hidung naik saat didorong dari belakang dan turun saat ditahan dari depan. Jarak dan kecepatan tetap sama.',
  },
  '25': {
    nama: '2.5D',
    sub: 'Disarankan',
    ...SAMA_25,
    mobil: MOBIL_VERSI['25'],
    mobilKet: `${HANYA_TAMPILAN} Mobil MBG tampil dengan tulisan MBG di boksnya.`,
    finis: daftarHiasanFinis('25-finish', 'Bergiliran'),
    zonaJudul: '6 zona lintasan',
    zona: daftarZona(LATAR_25, (kunci) => foto('-poles', `aturan/zona-${kunci}`)),
    // Takes no argument, so these gates read the same in every win mode; their subtitles tell what
    // is written on them and not how a round ends.
    gerbang: () => [
      { gambar: foto('-poles', 'aturan/gerbang-start'), nama: 'Gerbang START', sub: `logo + ${ALAMAT_WEB}` },
      { gambar: foto('-poles', 'aturan/gerbang-finish'), nama: 'Gerbang FINISH', sub: 'nama host' },
    ],
    ket: {
      umum: 'Mode 2.5D Baru: penumpang di kendaraan dan 6 zona dari pagi sampai malam; 20 aksi punya seni sendiri.',
      jendela: 'Mobil, hiasan pom finis, 6 zona, dan kendaraan aksi di bawah ini adalah milik tampilan 2.5D Baru.',
      aksi: 'Tiap aksi memakai seni 2.5D Baru sendiri; nama, koin, dan jarak dorong tetap sama.',
      overlay: 'Overlay tampil di dalam layar game 2.5D; letaknya disimpan terpisah dari 3D.',
      suara: 'Suara 2.5D Baru: 20 aksi, suasana 6 zona, dan hitung mundur.',
      beranda: 'Siap live dengan tampilan 2.5D Baru.',
    },
    zonaInfo:
      'Lintasan melewati 6 zona dari pagi sampai malam. Gerbang START & FINISH memasang logo Sorvani dan nama TikTok host.',
    kendaraanInfo:
      '10 tingkat tiap tim. Kendaraan darat mendorong berantai seperti kereta; Pesawat Penarik & Helikopter Derek menarik dengan tali. Pengirim gift naik di kendaraannya.',
    gerak: 'Berlaku di 2D; di 2.5D mobil memakai gerak bawaannya.',
  },
  '3d': {
    nama: '3D',
    sub: 'Tampilan awal',
    layar: gambarLatarJendela(''),
    adu: foto('', 'adu-dorong'),
    win: gambarWin('-aksi'),
    kekuatan: foto('-aksi', 'roket'),
    mobil: MOBIL_VERSI['3d'],
    mobilKet: HANYA_TAMPILAN,
    finis: daftarHiasanFinis('-finish'),
    zonaJudul: '4 tema arena',
    zona: [
      { gambar: foto('', 'adu-dorong'), nama: 'Padang rumput', sub: 'tema 1' },
      { gambar: foto('-gurun', 'adu-dorong'), nama: 'Gurun', sub: 'tema 2' },
      { gambar: foto('-salju', 'adu-dorong'), nama: 'Salju', sub: 'tema 3' },
      { gambar: foto('-bulan', 'roket-terbang'), nama: 'Bulan', sub: 'tema 4' },
    ],
    gerbang: gerbangRonde(
      { gambar: foto('', 'ledakan'), nama: 'Tembok START' },
      { gambar: foto('-finish', 'klasik'), nama: 'Gerbang FINISH' },
    ),
    ket: {
      umum: 'Mode 3D: tampilan awal. Tidak punya seni khusus untuk 20 aksi, jadi tiap aksi tampil sebagai kendaraan 3D yang paling mirip.',
      jendela: 'Mobil, hiasan finis, tema arena, dan kendaraan aksi di bawah ini adalah milik tampilan 3D.',
      aksi: 'Tiap aksi tampil sebagai model 3D yang dipetakan (tertulis di bawah gambar); nama, koin, dan jarak dorong tetap sama.',
      overlay: 'Overlay tampil di dalam layar game 3D; letaknya disimpan terpisah dari 2.5D.',
      suara: 'Suara 3D: sirene kendaraan, ledakan, dan musik 3D; suara bisa diganti satu per satu.',
      beranda: 'Siap live dengan tampilan 3D.',
    },
    zonaInfo: 'Arena 3D bergantian tema tiap ronde. Tembok start dan gerbang finish ada di dua ujung lintasan.',
    kendaraanInfo:
      'Kendaraan 3D yang dipinjam: Mobil polisi, Ambulans, Damkar, Jet, Taksi, Mobil derek, Truk molen, Sapi, Mobil mogok. Nama, tingkat, dan jarak dorong tetap milik aksi Baru.',
    diam: 'Tampilan 3D mengikuti kecepatan nyata; kecepatan maksimum tetap berlaku.',
    gerak: 'Berlaku di 2D; di 3D mobil memakai fisika bawaannya.',
  },
  klasik: {
    nama: '2.5D lama',
    sub: 'Akan dihapus',
    ...SAMA_25,
    mobil: MOBIL_VERSI.klasik,
    mobilKet: HANYA_TAMPILAN,
    finis: daftarHiasanFinis('25-finish'),
    zonaJudul: 'Suasana arena',
    zona: [
      { gambar: foto('25', 'latar-datar'), nama: 'Kebun sawit', sub: 'arena' },
      { gambar: foto('25', 'adu-dorong'), nama: 'Adu dorong', sub: 'momen' },
      { gambar: foto('25', 'badai'), nama: 'Badai', sub: 'momen' },
      { gambar: foto('25', 'horeg'), nama: 'Sound Horeg', sub: 'momen' },
    ],
    gerbang: gerbangRonde(
      { gambar: foto('25', 'rekam-banjir'), nama: 'Portal START' },
      { gambar: foto('25', 'rekam-finis'), nama: 'Pom FINIS' },
    ),
    ket: {
      umum: 'Mode 2.5D lama (Klasik): sprite lama kebun sawit; 20 aksi memakai sprite lama yang paling mirip.',
      jendela: 'Mobil, hiasan pom finis, suasana, dan kendaraan aksi di bawah ini adalah milik tampilan 2.5D lama.',
      aksi: 'Tiap aksi tampil sebagai sprite 2.5D lama yang dipetakan (tertulis di bawah gambar); nama, koin, dan jarak dorong tetap sama.',
      overlay: 'Overlay tampil di dalam layar game 2.5D lama; letaknya disimpan terpisah dari 2.5D Baru.',
      suara: 'Suara 2.5D lama: daftar suara tampilan 2.5D tanpa suara 20 aksi Baru.',
      beranda: 'Siap live dengan tampilan 2.5D lama.',
    },
    zonaInfo: '2.5D lama hanya punya satu arena kebun sawit; portal start dan pom finis ada di dua ujung lintasan.',
    kendaraanInfo: `Sprite 2.5D lama yang dipinjam: ${Object.values(MODEL_KLASIK).slice(0, 10).join(', ')}. Nama, tingkat, dan jarak dorong tetap milik aksi Baru.`,
    gerak: 'Berlaku di 2D; di 2.5D lama mobil memakai gerak bawaannya.',
  },
};

/**
 * Accepts any string and falls back to the 2.5D entry when the table has none for it, so callers
 * always get a complete entry and need no check of their own.
 */
export const ambilTampilanTanjakan = (versi: string): TampilanTanjakan =>
  ambilMilik<TampilanTanjakan>(TAMPILAN_TANJAKAN, versi) ?? TAMPILAN_TANJAKAN['25'];
