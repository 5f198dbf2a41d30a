import type { Peta } from '../../../runtime/keadaan/jepit';
import type { AngkaDuaKubu, Gratis, MasukanDuaKubu as MasukanAksi, TingkatDuaKubu } from '../../../shared/dua-kubu';
import type { Tim } from '../../../shared/tim';

// Times are in seconds and distances in metres.

export type PerTim<T> = Record<Tim, T>;
export type JenisGratis = Exclude<Gratis, ''>;

export interface GabungDuaKubu {
  jenis: 'gabung';
  tim: Tim;
  nama: string;
  foto?: string;
  /** False when the viewer did not join by a comment. */
  komen?: boolean;
  /** A member of long standing, whom nobody announces. */
  lama?: boolean;
}
export type MasukanDuaKubu = MasukanAksi | GabungDuaKubu;

export const FASE_DUAKUBU = ['siap', 'lomba', 'akhir', 'hasil'] as const;
export type FaseDuaKubu = (typeof FASE_DUAKUBU)[number];

/** A sender's metres in a stream. */
export interface AndilDuaKubu {
  nama: string;
  m: number;
}

/** Metres that flow at an even rate; tier 0 is the likes'. */
export interface ArusDuaKubu {
  id: number;
  tk: number;
  m: number;
  sisa: number;
  laju: number;
  /** Pushes that were merged into it. */
  n: number;
  t0: number;
  /** Whose metres they are; in a flood only the greatest shares. */
  andil: AndilDuaKubu[];
}

export interface DorongTunda {
  tim: Tim;
  tk: number;
  m: number;
  dur: number;
  n: number;
  andil: AndilDuaKubu[];
}

export interface TahanDuaKubu {
  penahan: Tim;
  dtk: number;
  tingkat: number;
  nama: string;
}

/** The hold that lies on a side; `t0` and `sampai` are on the race clock. */
export interface KenaDuaKubu extends Omit<TahanDuaKubu, 'penahan'> {
  t0: number;
  sampai: number;
}

export interface PendukungDuaKubu {
  /** Coins of this round, coins that wait for the next, and all since joining. */
  koin: number;
  kt: number;
  total: number;
  foto: string;
  /** When the entry was made, and when its last coins came. */
  t0: number;
  tk: number;
  seq: number;
  komen: boolean;
  /** The viewer is now in the other team; the entry only keeps his coins on the podium. */
  pindah: boolean;
}

export type BarisPendukung = { nama: string } & Omit<PendukungDuaKubu, 'kt' | 'pindah'>;

export interface BarisPodium {
  nama: string;
  tim: Tim;
  koin: number;
  foto: string;
}

export interface HasilDuaKubu {
  ronde: number;
  menang: Tim | null;
  seri: boolean;
  /** The lead of `maju` to a tenth, and the winner's unrounded. */
  gap: number;
  selisih: number;
  win: PerTim<number>;
  dorong: PerTim<number>;
  podium: BarisPodium[];
  podiumTim: PerTim<(BarisPodium & { peringkat: number })[]>;
  pendukung: PerTim<number>;
}

export interface AkunDuaKubu {
  /** Metres ever sent, delivered, and gained while the other side was held. */
  kirim: PerTim<number>;
  alir: PerTim<number>;
  geser: PerTim<number>;
  /** The leads with which rounds ended. */
  buang: number;
  gift: number;
  like: number;
  gratis: number;
}

export interface KeadaanDuaKubu {
  A: AngkaDuaKubu;
  T: TingkatDuaKubu;
  nama: PerTim<string>;
  now: number;
  fase: FaseDuaKubu;
  faseT: number;
  ronde: number;
  durasi: number;
  /** The pace at which both sides reach the finish with the clock, and where it has brought them. */
  laju: number;
  rata: number;
  /** The race clock. */
  jam: number;
  /** Positive when `maju` leads. */
  gap: number;
  jarak: PerTim<number>;
  arus: PerTim<ArusDuaKubu[]>;
  seq: number;
  /** Race clock until which a side is held. */
  tahan: PerTim<number>;
  kena: PerTim<KenaDuaKubu | null>;
  /** What waits for the next start. `adu`: the hold changed sides meanwhile. */
  tunda: { daftar: DorongTunda[]; tahan: (TahanDuaKubu & { adu: boolean }) | null };
  /** Metres delivered in this round, and sent for it. */
  dorong: PerTim<number>;
  kirim: PerTim<number>;
  lajuNow: PerTim<number>;
  win: PerTim<number>;
  seri: number;
  pemimpin: Tim | null;
  hitungN: number;
  pendukung: PerTim<Peta<PendukungDuaKubu>>;
  /** Entries in a side's map; and its members, with those who were trimmed and without those who left. */
  ukuran: PerTim<number>;
  anggota: PerTim<number>;
  /** The service counts them and tells of each who joins. A window that opens in mid-live knows only the newest. */
  anggotaDiberi: boolean;
  terpangkas: PerTim<Set<string>>;
  nTerpangkas: PerTim<number>;
  pseq: number;
  hasil: HasilDuaKubu | null;
  akun: AkunDuaKubu;
}

/** The state as plain data. */
export type SalinanDuaKubu = Omit<KeadaanDuaKubu, 'terpangkas'> & { terpangkas: PerTim<string[]> };

export interface StatusDuaKubu {
  cara: 'duakubu';
  fase: FaseDuaKubu;
  ronde: number;
  sisa: number;
  gap: number;
  winMaju: number;
  winMundur: number;
  tahanMaju: number;
  tahanMundur: number;
  dorongMaju: number;
  dorongMundur: number;
  pendukungMaju: number;
  pendukungMundur: number;
}

export interface GiftDiterima {
  tim: Tim;
  tingkat: number;
  /** Of one gift; a free push names its tier's price. */
  koin: number;
  n: number;
  meter: number;
  /** Seconds for which it pushes, and for which it holds the other side. */
  dur: number;
  tahan: number;
  /** It waits for the next start. */
  tunda: boolean;
  gratis?: JenisGratis;
}

export type JawabanDuaKubu =
  | GiftDiterima
  | { tim: Tim; tingkat: 0; n: number; meter: number; tunda: boolean }
  | { tim: Tim; baru: boolean; pindah: boolean };

export interface PeristiwaGift extends GiftDiterima {
  e: 'gift';
  nama: string;
  foto: string;
  meterSatu: number;
  splash: boolean;
  /** The gift made its sender a member. */
  baru: boolean;
}

export type PeristiwaDuaKubu =
  | PeristiwaGift
  | { e: 'like'; tim: Tim; nama: string; n: number; meter: number; tunda: boolean }
  | { e: 'gabung'; tim: Tim; nama: string; foto: string; komen: boolean; pindah: boolean }
  | ({ e: 'tahan'; kena: Tim; sisa: number } & TahanDuaKubu)
  /** A held side frees itself by a hold of its own. */
  | { e: 'lepas'; tim: Tim; nama: string }
  /** `awal`: the hold changed sides during the break. */
  | { e: 'adu'; tim: Tim; nama: string; awal: boolean }
  | { e: 'tahanHabis'; tim: Tim }
  | { e: 'salip'; tim: Tim }
  | { e: 'hitung'; n: number }
  | { e: 'siap'; ronde: number }
  /** `tunda` counts the waiting pushes that became streams. */
  | { e: 'mulai'; ronde: number; tunda: number }
  | { e: 'akhir'; hasil: HasilDuaKubu }
  | { e: 'hasil'; hasil: HasilDuaKubu }
  | { e: 'rondeBaru'; lanjut: boolean; ronde: number }
  | { e: 'reset' };

/** What the core's parts work on. */
export interface RuangDuaKubu {
  readonly S: KeadaanDuaKubu;
  pancar(peristiwa: PeristiwaDuaKubu): void;
  /** Grows whenever the order of the supporters may have changed. */
  versi: number;
}
