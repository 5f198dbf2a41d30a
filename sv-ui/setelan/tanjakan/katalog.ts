/*
 * Turns the ids shared with the game into names, descriptions and picture paths for each version
 * of the view. Cars and finish decorations start from the shared lists, and small tables here
 * replace the wording where a version draws something else. Vehicles go through `rupaKendaraan`,
 * which either finds the version's own art or maps the action to an older model and says so. Ids
 * end up in file names, so a renamed id needs a renamed picture.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { KET_KENDARAAN } from '../../../sv-game/shared/tanjakan/katalog-aksi';
import {
  AKSI_LAMA_25,
  KENDARAAN_PER_TIM,
  KENDARAAN_TINGKAT,
  ubahKeAksiLama,
} from '../../../sv-game/shared/tanjakan/kendaraan';
import {
  MOBIL_TANJAKAN_LAIN,
  MOBIL_TANJAKAN_UTAMA,
  TEMA_GERBANG_FINIS,
} from '../../../sv-game/shared/tanjakan/pilihan';
import { LABEL_AKSI_25D } from '../../../sv-game/shared/tanjakan/tampilan-aksi';
import type { Tim } from '../../../sv-game/shared/tim';
import { ikonAksiTanjakan } from '../../inti/dokumen/tanjakan';
import type { ItemStrip } from '../kartu';
import { jalurAsetGame } from '../kartu/gambar';
import type { VersiTampilan } from './versi';

// Cars, gates, zones and vehicles, as each version of the view names and draws them.

/** `folder` is what follows "tanjakan" in the folder's name. */
export const foto = (folder: string, nama: string): string => jalurAsetGame(`tanjakan${folder}`, `${nama}.webp`);

// ---------------------------------------------------------------- cars

export interface MobilTampil {
  /**
   * The value saved as `aturan.mobil`, the same in all versions; only name, text and picture
   * differ.
   */
  id: string;
  nama: string;
  gambar: string;
  ket: string;
}

/**
 * Keyed by car id. A row replaces name and description together.
 */
type TeksMobil = Readonly<Record<string, readonly [nama: string, ket: string]>>;

/**
 * Covers only some of the cars the 2D view offers; one without a row here keeps its shared name
 * and description.
 */
const MOBIL_2D: TeksMobil = {
  jip: ['Jip Merah', 'Jip offroad merah.'],
  mbg: ['Van MBG', 'Van boks putih bergaris hijau.'],
  angkot: ['Angkot', 'Minibus biru muda.'],
  pikap: ['Pikap', 'Pikap bak terbuka.'],
  sport: ['Mobil Sport', 'Rendah, kuning bergaris hitam.'],
  kopdes: ['Pikap Kopdes', 'Pikap Kopdes Merah Putih.'],
};

/**
 * An empty description is deliberate data, not a gap: the row exists, so the shared description
 * isn't used in its place.
 */
const MOBIL_25: TeksMobil = {
  jip: ['Jip Merah', ''],
  mbg: ['Mobil MBG', 'Van boks putih bertulisan MBG.'],
  angkot: ['Angkot', ''],
  pikap: ['Pikap', ''],
  sport: ['Mobil Sport', ''],
  kopdes: ['Pikap Kopdes', ''],
};

const MOBIL_KLASIK: TeksMobil = {
  jip: ['Jip Merah', 'Jip offroad merah dengan roll cage.'],
  mbg: ['Mobil Bergizi', 'Van putih bergaris biru, Si Kuali di kemudi.'],
  angkot: ['Angkot', 'Minibus biru dengan lampu atap.'],
  pikap: ['Pikap', 'Kabin biru tua, bak bermuatan karung dan peti.'],
  sport: ['Mobil Sport', 'Kuning bergaris hitam, bersayap belakang.'],
  kopdes: ['Pikap Kopdes', 'Pikap putih bergaris merah dengan rak atap.'],
};

/**
 * Keeps the order of `tabel` and adds the version's wording and picture. The result is built when
 * the module loads, so `teks` and `gambar` can't depend on the host's settings.
 */
const daftarMobil = (
  tabel: readonly (readonly [id: string, nama: string, ket: string])[],
  teks: TeksMobil,
  gambar: (id: string) => string,
): MobilTampil[] =>
  tabel.map(([id, ...asal]) => {
    // `??` falls back only when the whole row is missing. For `jip` with `MOBIL_25` the pair is
    // "Jip Merah" and "", while with the empty table of the 3D view it is the shared pair.
    const [nama, ket] = teks[id] ?? asal;
    return { id, nama, ket, gambar: gambar(id) };
  });

/**
 * Only 2D adds `MOBIL_TANJAKAN_LAIN`, so a car chosen there may be absent elsewhere, which
 * `BagianMobil` has to tell the host. The `mbg` picture for 2.5D lies in another folder than the
 * rest, because that version shares `25-mobil` with `klasik`.
 */
export const MOBIL_VERSI: Readonly<Record<VersiTampilan, readonly MobilTampil[]>> = {
  '2d': daftarMobil([...MOBIL_TANJAKAN_UTAMA, ...MOBIL_TANJAKAN_LAIN], MOBIL_2D, (id) => foto('-2d', `mobil/${id}`)),
  '25': daftarMobil(MOBIL_TANJAKAN_UTAMA, MOBIL_25, (id) =>
    id === 'mbg' ? foto('-poles', 'mobil-mbg') : foto('25-mobil', id),
  ),
  '3d': daftarMobil(MOBIL_TANJAKAN_UTAMA, {}, (id) => foto('-mobil', id)),
  klasik: daftarMobil(MOBIL_TANJAKAN_UTAMA, MOBIL_KLASIK, (id) => foto('25-mobil', id)),
};

// ---------------------------------------------------------------- the track

export interface HiasanFinis {
  id: string;
  nama: string;
  /**
   * A list stands for a decoration that alternates between several looks.
   */
  gambar: string | readonly string[];
}

/**
 * The id `ganti` has no picture of its own, so it gets four themes from the same folder, and
 * `namaGanti` can rename it. Each other id needs a file of that name in `folder`.
 */
export const daftarHiasanFinis = (folder: string, namaGanti?: string): HiasanFinis[] =>
  TEMA_GERBANG_FINIS.map(([id, nama]) =>
    id === 'ganti'
      ? {
          id,
          nama: namaGanti ?? nama,
          gambar: ['klasik', 'balon', 'merdeka', 'neon'].map((tema) => foto(folder, tema)),
        }
      : { id, nama, gambar: foto(folder, id) },
  );

/**
 * The numbering follows the order in which the keys are written: the first becomes "zona 1", the
 * second "zona 2". Keys that look like whole numbers would be moved to the front by JavaScript.
 */
export const daftarZona = (nama: Readonly<Record<string, string>>, gambar: (kunci: string) => string): ItemStrip[] =>
  Object.entries(nama).map(([kunci, judul], i) => ({ gambar: gambar(kunci), nama: judul, sub: `zona ${i + 1}` }));

/**
 * The first two parts are picture names, the last two the labels shown to the host.
 */
type Tujuan = readonly [start: string, finis: string, namaStart: string, namaFinis: string];

const KE_PASAR: Tujuan = ['gudangKoperasi', 'pasarDesa', 'Gudang Koperasi Desa', 'Pasar Desa'];
const KE_PAMERAN: Tujuan = ['garasi', 'pameran', 'Garasi Bengkel Tua', 'Gedung Pameran'];

const TUJUAN_MOBIL: Readonly<Record<string, Tujuan>> = {
  mbg: ['dapurMbg', 'sekolah', 'Dapur MBG (SPPG)', 'Sekolah'],
  kopdes: KE_PASAR,
  pikap: KE_PASAR,
  mpv: ['rumah', 'wisata', 'Rumah', 'Tempat Wisata'],
  angkot: ['poolTravel', 'terminal', 'Pool Travel', 'Terminal'],
  sedan: ['pangkalanTaksi', 'hotel', 'Pangkalan Taksi', 'Hotel'],
  jip: ['baseCamp', 'puncak', 'Base Camp', 'Puncak Gunung'],
  listrik: ['stasiunDaya', 'mal', 'Stasiun Isi Daya', 'Mal'],
  engkel: ['gudangEkspedisi', 'tokoGrosir', 'Gudang Ekspedisi', 'Toko Grosir'],
  ambulans: ['posAmbulans', 'rumahSakit', 'Pos Ambulans', 'Rumah Sakit'],
  sport: KE_PAMERAN,
  klasik: KE_PAMERAN,
};

/**
 * The order is fixed, as callers take the finish by index 1.
 */
export type Gerbang = readonly [start: ItemStrip, finis: ItemStrip];

/** In the side view every car drives between two buildings of its own. */
export function gedung2d({ mobil }: { mobil?: string }): Gerbang {
  // Without a car, or with one that has no row, the buildings of `mbg` are used. With `jip`, the
  // start becomes `gedung/g-baseCamp` labelled "Start: Base Camp".
  const [start, finis, namaStart, namaFinis] = ambilMilik(TUJUAN_MOBIL, mobil) ?? TUJUAN_MOBIL.mbg;
  return [
    { gambar: foto('-2d', `gedung/g-${start}`), nama: `Start: ${namaStart}`, sub: 'terbakar saat KALAH' },
    { gambar: foto('-2d', `gedung/g-${finis}`), nama: `Finis: ${namaFinis}`, sub: 'merayakan saat MENANG' },
  ];
}

// ---------------------------------------------------------------- vehicles

export const NAMA_TIM_TANJAKAN = { maju: 'Tim Maju', mundur: 'Tim Mundur' };

/**
 * Keyed by the older action kinds that `ubahKeAksiLama` returns, not by the current vehicle ids.
 * Each kind it can return needs a row, since the name is put straight into the text.
 */
const MODEL_3D: Readonly<Record<string, string>> = {
  gokartKawan: 'Mobil polisi',
  trukKawan: 'Ambulans',
  buldoserKawan: 'Damkar',
  jetKawan: 'Jet kawan',
  gokartLawan: 'Taksi',
  trukLawan: 'Mobil derek',
  buldoserLawan: 'Truk molen',
  roket: 'Roket',
  tnt: 'Roket TNT',
  jet: 'Jet lawan',
  sapi: 'Sapi',
  mobil: 'Mobil mogok',
};

/**
 * The order matters: the `klasik` text in the view table lists the first ten values, which leaves
 * out `sapi` and `mobil`. An entry inserted higher up pushes another out of that sentence.
 */
export const MODEL_KLASIK: Readonly<Record<string, string>> = {
  gokartKawan: 'Ojol',
  trukKawan: 'Pikap Kopdes',
  buldoserKawan: 'Bus Telolet',
  roket: LABEL_AKSI_25D.roket.label,
  jetKawan: 'Pesawat Merah-Putih',
  gokartLawan: 'Angkot',
  trukLawan: 'Truk Sawit',
  buldoserLawan: 'Ekskavator',
  tnt: 'Sound Horeg',
  jet: 'Banjir Rob',
  sapi: 'Sapi',
  mobil: 'Mobil Mogok',
};

/** A vehicle's picture in a version, and what that version shows in its place. */
function rupaKendaraan(versi: VersiTampilan, km: string): { gambar: string; model: string } {
  // Used by the two versions with art for each action. The icon goes to `jalurAsetGame` as it is,
  // whereas `foto` adds the `.webp` ending.
  const ikon = ikonAksiTanjakan(km);
  if (versi === '25') return { gambar: jalurAsetGame('tanjakan-poles', ikon), model: '' };
  if (versi === '2d') return { gambar: jalurAsetGame('tanjakan-2d', `aksi/${ikon}`), model: '' };
  if (versi === '3d') {
    const kind = ubahKeAksiLama(km);
    return { gambar: foto('-aksi', kind), model: `3D: tampil sebagai ${MODEL_3D[kind]}` };
  }
  // Only `klasik` gets this far. It uses its own mapping table, so one vehicle can borrow
  // different models here and in 3D.
  const kind = AKSI_LAMA_25[km];
  return { gambar: foto('25-aksi', kind), model: `2.5D lama: tampil sebagai ${MODEL_KLASIK[kind]}` };
}

/** A team's ten vehicles in tier order. */
export const daftarKendaraanVersi = (versi: VersiTampilan, tim: Tim) =>
  KENDARAAN_PER_TIM[tim].map((km) => ({
    ...{ km, nama: KENDARAAN_TINGKAT[km].label, ket: KET_KENDARAAN[km] },
    ...rupaKendaraan(versi, km),
  }));
