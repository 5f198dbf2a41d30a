/** How a round is won: countdowns, walls, or both. */
export const MODE_MENANG = Object.freeze(['timer', 'dinding', 'keduanya'] as const);
export type ModeMenang = (typeof MODE_MENANG)[number];
/**
 * The type annotation makes the compiler reject a default that is no longer in `MODE_MENANG`.
 */
export const MODE_MENANG_BAWAAN: ModeMenang = 'keduanya';

/** How strongly the car body moves in the 2D view. */
export const KEKUATAN_DORONG = [
  ['halus', 'Halus'],
  ['sedang', 'Sedang'],
  ['kuat', 'Kuat'],
] as const;
/**
 * Nothing ties this text to the table above, so renaming the id there has to be repeated here by
 * hand.
 */
export const KEKUATAN_DORONG_BAWAAN = 'sedang';

/** Driver figures; "" chooses one by itself. */
export const PILIHAN_SOPIR = ['', 's1', 's2', 's3', 's4', 's5', 's6'] as const;

/**
 * `as const` keeps the literal texts; without it `VersiPilih` would widen to any string.
 */
export const VERSI_PILIHAN = ['baru', 'klasik', '2d'] as const;
export type VersiPilih = (typeof VERSI_PILIHAN)[number];
/**
 * Matches exactly and converts nothing: "2d" is kept, while "2D", null or a number gives "baru".
 */
export const versiPilihSah = (nilai: unknown): VersiPilih => VERSI_PILIHAN.find((versi) => versi === nilai) ?? 'baru';

/** [lowest, highest] of rules that 0 can switch off. */
export const RENTANG_KMJ_MAKS = [80, 600] as const;
export const KMJ_NYAMAN_MIN = 61;
/**
 * The range begins above 0, so a 0 must be let through before clamping, which would turn it into
 * 0.5. `meterLikeTanjakan` reads a `meterLike` of 0 as 1.5 m times the arena's length scale.
 */
export const RENTANG_METER_LIKE = [0.5, 500] as const;
/**
 * A `likeMaksKoin` of 0 doesn't lift the limit in `meterLikeMaksTanjakan`: it counts as 1 coin a
 * second.
 */
export const RENTANG_BATAS_LIKE = [0.1, 100] as const;
export const RENTANG_METER_GRATIS = [0.5, 100_000] as const;

/** Host cars: id, name, description. */
export const MOBIL_TANJAKAN_UTAMA = [
  ['jip', 'Jip Merah', 'Jip offroad merah dengan roll cage.'],
  ['mbg', 'Mobil MBG', 'Van boks putih bergaris hijau dan biru (bawaan).'],
  ['angkot', 'Angkot', 'Minibus biru muda, pintu samping terbuka.'],
  ['pikap', 'Pikap', 'Kabin biru tua, bak bermuatan karung dan peti.'],
  ['sport', 'Mobil Sport', 'Rendah, kuning bergaris hitam, bersayap belakang.'],
  ['kopdes', 'Mobil Kopdes', 'Pikap putih koperasi desa, tulisan & logo merah.'],
] as const;
/**
 * The id stands first in each row, since `idPilihan` reads only that column. Ids are unique only
 * within their own kind of choice: "klasik" is also a version and a gate theme.
 */
export const MOBIL_TANJAKAN_LAIN = [
  ['mpv', 'MPV Keluarga', 'MPV putih, dari rumah ke tempat wisata.'],
  ['sedan', 'Sedan Taksi', 'Sedan sedang, dari pangkalan taksi ke hotel.'],
  ['listrik', 'Mobil Listrik', 'Mobil listrik mungil, dari stasiun daya ke mal.'],
  ['engkel', 'Truk Engkel', 'Truk engkel boks, dari gudang ekspedisi ke toko grosir.'],
  ['ambulans', 'Ambulans', 'Ambulans putih bergaris hijau, dari pos ambulans ke rumah sakit.'],
  ['klasik', 'Mobil Klasik', 'Mobil jadul rendah, dari garasi ke gedung pameran.'],
] as const;

/** Finish gate themes: id, name, description. */
export const TEMA_GERBANG_FINIS = [
  ['ganti', 'Berganti tiap ronde', 'Lima tema bergiliran, tiap ronde beda.'],
  ['klasik', 'Balap Klasik', 'Gerbang rangka baja, spanduk kotak-kotak, bendera catur.'],
  ['balon', 'Balon Tiup', 'Gapura balon merah-kuning, gugus balon & bendera segitiga.'],
  ['merdeka', 'Merah Putih', 'Gapura 17-an belang merah-putih & umbul-umbul.'],
  ['neon', 'Neon Malam', 'Gerbang neon berdenyut, papan menyala, lampu sorot.'],
  ['podium', 'Podium Juara', 'Gerbang emas, podium 1-2-3, piala & hujan konfeti.'],
] as const;

/** The ids of a table of choices. */
export const idPilihan = <const T extends string>(tabel: readonly (readonly [T, ...string[]])[]): T[] =>
  tabel.map(([id]) => id);
