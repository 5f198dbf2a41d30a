import type { SetelanSuara } from '../../../../sv-game/shared/suara';
import type { OpsiBunyi, OpsiMesinSuara } from '../../../../sv-game/shared/suara/mesin';
import { TEKS_HP } from '../../../teks/teks-hp';
import type { PemutarGame } from '../pemutar/tipe';

// How a game's sound page is made up.

/** What a player is asked to play: a sound's name, or "kendaraan" and "hujanLatar" for what goes on by itself. */
export type LangkahSuara = readonly [nama: string, opsi?: OpsiBunyi];

export type BarisSuara = readonly [
  kunci: string,
  nama: string,
  ket: string,
  /** "Terus" marks a sound that loops. */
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

/** A round in sound only: when, under which of the labels, and what sounds. */
export type ContohRonde = readonly (readonly [detik: number, langkah: number, ...bunyi: LangkahSuara[]])[];

export interface DeskriptorSuara {
  kelompok: readonly KelompokSuara[];
  contoh: ContohRonde;
  /** The demo's labels, and its length in ms. */
  langkah: readonly string[];
  lama: number;
  /** Makes the game's own preview player, which fetches what its sounds are made of; else the shared engine plays. */
  pemutar?: () => PemutarGame;
  /** How the game sets up the shared engine. */
  grup?: OpsiMesinSuara['grup'];
  /** False: only the groups' levels. "file": the streamer's file in place of a sound. Else also another sound, and its loudness. */
  ganti?: false | 'file';
  /** A view of tanjakan: the pages of all of them look alike. */
  seragam?: true;
  judulContoh?: string;
  sub?: string;
  /** Closing note. */
  catatan?: string;
}

export const SUB_DENGAR =
  'Setiap suara bisa didengar, dan volumenya diatur per kelompok. Suara keluar dari jendela game, jadi ikut tertangkap OBS / TikTok LIVE Studio. Berlaku langsung, juga saat live.';
export const SUB_BERKAS =
  'Setiap suara bisa didengar dan diganti file sendiri; volume diatur per kelompok. Suara keluar dari jendela game, jadi ikut tertangkap OBS / TikTok LIVE Studio. Berlaku langsung, juga saat live.';
export const TEKS_BATAS_SUARA =
  'Saat banjir gift, paling banyak 6 suara berbunyi bersamaan dan suara sejenis yang berdekatan digabung, jadi tidak berisik atau pecah.';

/** The coins that bring each of a team's actions, whatever the tiers of the gift board cost: "30–99 koin". */
export const rentangKoin = (harga: readonly number[]): string[] =>
  harga.map((dari, i) => {
    const sampai = harga[i + 1] - 1;
    return `${dari}${sampai ? `–${sampai}` : '+'} koin`;
  });

/** Makes rows whose pictures lie in a folder, unless their name has a folder of its own. */
export const buatBaris =
  (folder: string) =>
  (
    kunci: string,
    nama: string,
    ket: string,
    tanda: string,
    gambar = '',
    langkah: LangkahSuara = [kunci],
  ): BarisSuara => {
    const jalur = gambar.includes('/') ? gambar : `${folder}/${gambar}`;
    return [kunci, nama, ket, tanda, gambar && `./sv-games/${jalur}.webp`, langkah];
  };

/** In display order. */
const KELOMPOK_SUARA_TANJAKAN = {
  utama: 'Bensin, parkir & penonton',
  mesin: 'Mesin',
  benturan: 'Benturan',
  splash: 'Aksi gift',
  sirine: 'Sirene kendaraan',
  adu: 'Adu kuat',
  akhir: 'Ronde & hasil',
  musik: 'Musik',
  penonton: 'Penonton',
  suasana: 'Suasana zona',
} as const;

type KunciKelompok = keyof typeof KELOMPOK_SUARA_TANJAKAN;
const KUNCI_KELOMPOK = Object.keys(KELOMPOK_SUARA_TANJAKAN) as KunciKelompok[];

/** Element id of each group on the page. */
export const JANGKAR_KELOMPOK_SUARA = Object.fromEntries(KUNCI_KELOMPOK.map((key) => [key, `sg-${key}`])) as Record<
  KunciKelompok,
  string
>;

/** Tanjakan's groups have the same names in every view. */
export type KelompokTanjakan = Omit<KelompokSuara, 'nama'>;

/** The ten groups, whichever of them a view has sounds for. */
export const lengkapiKelompokTanjakan = (katalog: readonly KelompokTanjakan[]): KelompokSuara[] =>
  KUNCI_KELOMPOK.map((key) => {
    const nama = KELOMPOK_SUARA_TANJAKAN[key];
    const ada = katalog.find((kelompok) => kelompok.key === key);
    if (ada) return { ...ada, nama };
    const ket = 'Tidak ada suara di kelompok ini untuk mode ini.';
    return { key, nama, ket, ...(key === 'utama' && { tanpaVol: TEKS_HP.suaraIkutSemua }), isi: [] };
  });
