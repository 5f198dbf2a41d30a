import type { DaftarTunda, Stiker } from '../../../runtime/kanvas/dua-kubu';
import type { Tim } from '../../../shared/tim';
import type { JenisGratis, PerTim } from '../inti';

// Every `t0` is on the core's clock.

export interface OpsiSutradara {
  /** What a tier's action is called on cards and splashes. */
  aksiNama?(tingkat: number, tim: Tim): string;
  maksKartu?: number;
  /** Least seconds between two new cards of a team. */
  jedaKartu?: number;
  /** The splash of a counter-hold jumps the line. */
  prioritasBalas?: boolean;
  /** Splashes wait outside the race, cards in its break, and what was sent meanwhile is shown at the start. */
  bekuLuarLomba?: boolean;
  /** Seconds for which the ready phase's banner lies over the cards. */
  bannerSiap?: number;
  /** Cards do not age behind a splash. */
  kartuTungguSplash?: boolean;
}

interface GiftTampil {
  tim: Tim;
  nama: string;
  foto: string;
  tingkat: number;
  n: number;
  meter: number;
  aksi: string;
  /** Gifts of other viewers that were folded into it. */
  lain: number;
  t0: number;
}

export interface KartuDuaKubu extends GiftTampil {
  /** Its last merge, and when it was made. */
  tAkhir: number;
  lahir: number;
  /** 1 right after it took another gift, fading to 0. */
  pop: number;
  gratis?: JenisGratis;
  /** A page's own marks. */
  stiker?: Stiker | null;
  tahanDtk?: number;
}

export interface SplashDuaKubu extends GiftTampil {
  koin: number;
  tahan: number;
  tunda: boolean;
  prioritas: boolean;
  /** It was more than all that waited. */
  utama?: boolean;
  /** Whose splashes have come while it waited. */
  didahului?: Set<string>;
  dur: number;
  /** It was cut, and is back for the rest of its time. */
  ulang?: boolean;
  /** It was on screen for so long when it was cut or its race ended, and it is shown in the race after that. */
  terlihat?: number;
  lalu?: boolean;
  /** It has begun, and sounded, on the page before this one. */
  berbunyi?: boolean;
  /** A page's own marks: it is shown as a cinema, and that has been decided. */
  sinema?: boolean;
  sinemaDiputus?: boolean;
  /** It has had its cinema, and gets no second. */
  sinemaSudah?: boolean;
}

export interface TundaDuaKubu extends DaftarTunda {
  readonly baris: (DaftarTunda['baris'][number] & { meter: number })[];
}

export interface KeadaanSutradara {
  /** Oldest first. */
  readonly kartu: PerTim<KartuDuaKubu[]>;
  splash: SplashDuaKubu | null;
  readonly antre: SplashDuaKubu[];
  /** Cards and splashes wait for the start; until then their givers see here that they have come. */
  readonly tunda: TundaDuaKubu;
  readonly gabung: { tim: Tim; nama: string; foto: string; komen: boolean; t0: number }[];
  /** `tunda` is a page's own mark: these metres wait behind a hold. */
  readonly pop: PerTim<{ meter: number; t0: number; tunda?: boolean }[]>;
  /** Each side's push banner. */
  readonly aksi: PerTim<{ tingkat: number; nama: string; t0: number; dur: number } | null>;
  readonly lepas: { tim: Tim; t0: number }[];
  adu: { tim: Tim; nama: string; t0: number; dur: number } | null;
  /** A heart's `t0` may lie a little ahead. */
  readonly hati: { tim: Tim; t0: number; i: number }[];
  nHati: number;
  bekuSplash: boolean;
  bekuKartu: boolean;
}

export interface SutradaraDuaKubu extends KeadaanSutradara {
  /** Seconds since an item began; endless for none. */
  umur(isi: { t0: number } | null | undefined): number;
  /** Once a step, after the core's. */
  langkah(): void;
  /** Who is still to be named, for a page that is loaded anew; `pulih` takes any value, after the core's restore. */
  potret(): object;
  pulih(tersimpan: unknown): void;
}
