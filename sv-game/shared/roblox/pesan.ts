import type { TanggaOverlayMenara } from '../menara/gift';
import type { BarisPodiumMenara } from '../menara/tim';
import type { JenisAdu } from '../tangga/pendukung';
import type { PerSisi } from '../tangga/sisi';
import type { PapanSultanbola, PemenangBabak, StreakKiper } from './sultanbola';
import type { SisiRoblox, TanggaOverlayRoblox } from './tipe';

// What the service sends to the overlay of a Roblox game. Distances are studs, times seconds.

export interface OrangRoblox {
  nama: string;
  avatar: string;
  /** The Roblox user name that the viewer gave. */
  roblox?: string;
}

// ---------------------------------------------------------------- a gift's pop

interface EfekDasar {
  by: { name: string; avatar: string };
  /** The actions that it runs. */
  pecah: { id: string; n: number }[];
  gift?: { name: string; img: string };
}

export interface EfekRoblox extends EfekDasar {
  jenis: SisiRoblox;
  /** The gifts that it stands for. */
  repeat: number;
  /** What they have cost; missing where that is not known. */
  koin?: number;
  /** Shown when `pecah` is empty. */
  label?: string;
}

/** Hails the viewer whose gift carried a cart. */
export interface SorotGerobak {
  sin: true;
  by: EfekDasar['by'];
  penerima: { nama: string; roblox?: string; warna?: string };
  koin?: number;
  dtk: number;
}

export interface EfekMenara extends EfekDasar {
  km: string;
  /** Steps and seconds of domination of all its runs. */
  tangga: number;
  kuasai: number;
}

// ---------------------------------------------------------------- boards

export interface PelariRoblox extends OrangRoblox {
  m: number;
  lv: number;
  host: boolean;
  warna?: string;
}

/** Of lari, jelajah and gerobak. */
export interface PapanLombaRoblox {
  fase: 'kumpul' | 'lobi' | 'hitung' | 'lari' | 'hasil';
  /** In the order of their places. */
  urut: PelariRoblox[];
  waktu: number;
  panjang: number;
  /** Until the start; 0 when no clock decides it. */
  lobi: number;
  peserta: number;
  ronde: number;
  /** A theme of lari, or the zone of jelajah's leader. */
  tema?: string;
  lap?: number;
  streak?: { top: (OrangRoblox & { v: number })[]; bertahan: { nama: string; s: number } | null };
  tap?: (OrangRoblox & { n: number })[];
  /** Two streamers' carts race each other. */
  duel?: { menang: 'finis' | 'waktu'; batas: number; sisa?: number };
}

export interface PapanBabak extends PapanSultanbola {
  fase: 'main' | 'akhir';
  ronde: number;
}

export interface PapanMenara {
  /** Each side's running domination; `antre` more wait behind it. */
  kuasai: PerSisi<(OrangRoblox & { km: string; sisa: number; antre: number }) | null>;
  adu: JenisAdu;
  /** The clocks stand still. */
  jeda: boolean;
  top: PerSisi<(OrangRoblox & { koin: number })[]>;
}

// ---------------------------------------------------------------- results

export interface HasilLombaRoblox {
  /** The first three names, and who they are. */
  juara: string[];
  foto: OrangRoblox[];
  ronde: number;
  tema?: string;
  peserta?: number;
  /** Two carts raced each other; the race was decided at the finish or by the clock. */
  duel?: boolean;
  alasan?: 'waktu' | 'finis';
}

export interface HasilBabak extends HasilLombaRoblox {
  menang: PemenangBabak;
  skor: { host: number; penonton: number };
  hasil: [nama: string, gol: number][];
  streakKiper: StreakKiper;
}

export interface HasilMenara {
  podium: BarisPodiumMenara[];
  podiumTim: PerSisi<BarisPodiumMenara[]>;
  hasil: 'menang' | 'kalah';
  ronde: number;
  /** Domination that goes on in the next round. */
  kuasaiBawa: PerSisi;
}

export type PapanOverlay = PapanLombaRoblox | PapanBabak | PapanMenara;
export type EfekOverlay = EfekRoblox | SorotGerobak | EfekMenara;
export type HasilOverlay = HasilLombaRoblox | HasilBabak | HasilMenara;

export type PesanOverlayRoblox =
  | { t: 'lr_live'; live: boolean }
  | ({ t: 'lr_tangga' } & (TanggaOverlayRoblox | TanggaOverlayMenara))
  | ({ t: 'lr_efek' } & EfekOverlay)
  | ({ t: 'lr_papan' } & PapanOverlay)
  /** `lama`: shown before. */
  | ({ t: 'lr_hasil'; lama?: boolean } & HasilOverlay);
