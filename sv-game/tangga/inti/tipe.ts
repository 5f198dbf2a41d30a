import type { Peta } from '../../runtime/keadaan/jepit';
import type { PodiumPendukung } from '../../shared/aturan/penonton';
import type { AturanTangga, VersiTangga } from '../../shared/tangga/aturan';
import type { IdMelayang } from '../../shared/tangga/melayang';
import type { PerSisi, Sisi } from '../../shared/tangga/sisi';
import type { Tim } from '../../shared/tim';
import type { JalurTangga } from '../jalur';
import type { KartuPengirim } from '../tipe-visual';
import type { AntreanLajur } from './antrean';
import type { Arus } from './arus';
import type { Pemancar } from './peristiwa';

// Positions and amounts are steps, times are seconds of the engine's clock `now`.

export interface InputKendali {
  maju: boolean;
  mundur: boolean;
  lompat: boolean;
  auto: boolean;
}

/** A full cutscene, a short one beside the game, or a place in the full one that is running. */
export type ModeSinema = 'penuh' | 'singkat' | 'gabung';
export type JenisHasil = 'menang' | 'kalah';
export type NomorTembok = 1 | 2;

/** A sender's share of a push: how many, by which event, and his avatar. */
export interface Pengirim {
  n: number;
  ev: string;
  av: string;
}

/** What the melayang version adds to its pushes. */
export interface CiriMelayang {
  km: IdMelayang;
  tingkat: number;
  kuasai: boolean;
  /** At intake: the coins that count for the podium, and the sender's own team. */
  kg?: number;
  tp?: Tim | '';
  /** At launch: it was carried over from the classic version. */
  lanjut?: boolean;
}

/** A push as it is taken in. */
export interface DorongTangga extends Partial<CiriMelayang> {
  id: number;
  kind: string;
  /** Its lane. */
  akey: string;
  sisi: Sisi;
  /** 1 to 4: it chooses the timing and the splash. */
  tier: number;
  like: boolean;
  gratis: boolean;
  /** The first sender, with his `ev` and `av`. */
  nama: string;
  ev: string;
  av: string;
  /** Coins and steps of one push (`tangga` equals `unit`), and the number of pushes. */
  koin: number;
  unit: number;
  tangga: number;
  n: number;
  per: Peta<Pengirim>;
  t0: number;
  sinema: ModeSinema | null;
  /** Seconds until it hits, a cutscene's pause included. */
  kenaDlm: number;
  /** The presentation's own note; snapshots leave it out. */
  vis?: KartuPengirim[];
}

/** A push that has left its queue. */
export interface DorongLuncur extends DorongTangga {
  /** All its steps and seconds, and the number of its senders. */
  jumlah: number;
  dur: number;
  pengirim: number;
}

/** The throw or the hit of a launched push, waiting for its time. */
export interface AcaraInti {
  t: number;
  seq: number;
  jenis: 'lepas' | 'kena';
  g: DorongLuncur;
}

export interface SinemaTangga
  extends Pick<DorongTangga, 'id' | 'sisi' | 'akey' | 'kind' | 'nama' | 'n' | 'km' | 'tingkat'> {
  t: number;
  dur: number;
  /** It pauses the game. */
  jeda: boolean;
  /** Its camera phase has begun. */
  kamera: boolean;
  mulai: number;
}

/** The host's own hop to the next step. */
export interface HopTangga {
  /** All its ticks, those done, and the share of the step done. */
  n: number;
  k: number;
  jalan: number;
  dur: number;
  belok: boolean;
  /** His place on the tread before and after. */
  hx0: number;
  hx1: number;
  /** The step from which he took off. */
  dari: number;
}

export interface TembokTangga {
  hp: number;
  /** The HP that is shown, which follows `hp` down. */
  hpVis: number;
  jebol: boolean;
  getar: number;
}

export interface HitungPuncak {
  aktif: boolean;
  angka: number;
  /** Seconds of this number. */
  t: number;
  /** 1 at each new number, then falling. */
  pulsa: number;
}

export interface AduTangga {
  on: boolean;
  mulai: number;
  /** Seconds for which only one side has pushed. */
  padam: number;
  /** 0 to 1, by the weaker side's rate. */
  kuat: number;
  puncakLaju: number;
}

/** Where every step went: taken in (of these carried over), become a flow, delivered; then moved or absorbed. */
export interface AkunTangga extends Record<`${'terima' | 'lanjut' | 'masuk' | 'alir'}${'Naik' | 'Turun'}`, number> {
  /** Steps of the host's own hops. */
  host: number;
  geser: number;
  serapPuncak: number;
  serapTembok: number;
  serapBawah: number;
  /** Pushes taken in. */
  gift: number;
}

/** What a sender gave in this round. The melayang version notes when. */
export interface Sumbangan {
  koin: number;
  tangga: number;
  t?: number;
}

export interface Peringkat extends Sumbangan {
  nama: string;
}

export interface EntriRosterM {
  tim: Tim;
  av: string;
  /** His coins of this round, and the round of his last coins or -1. */
  koin: number;
  g: number;
  /** When he was last active, and when he was first seen. */
  t: number;
  gabung: number;
  /** When the page announced his joining; snapshots do not bring it back. */
  gabungT?: number;
}

export interface PodiumRondeM {
  jenis: JenisHasil;
  ronde: number;
  /** The rows of team maju, then those of team mundur. */
  tiga: PodiumPendukung[];
  tim: Record<Tim, PodiumPendukung[]>;
  kuasaiBawa: PerSisi;
  t: number;
}

/** The fields of the state that a core owns. */
export interface KeadaanInti {
  A: AturanTangga;
  now: number;
  /** The host's step: 1 is the first above wall 1. */
  pos: number;
  win: number;
  /** Wins in a row, or losses in a row as a negative number. */
  streak: number;
  ronde: number;
  rondeMulai: number;
  /** The host's place along his tread. */
  hx: number;
  hop: HopTangga | null;
  jedaLompat: number;
  bufferLompat: number;
  /** Seconds for which he has stood at the tread's front edge. */
  ujungT: number;
  tLompatAkhir: number;
  /** When a wall last took steps. */
  gesekT: number;
  jalan: boolean;
  berusaha: boolean;
  /** Seconds in which nothing has happened. */
  diamT: number;
  /** What went past the broken wall 2, negative: the next round begins with it. */
  sisaGeser: number;
  /** Climbing by script, and the time to its next jump press. */
  sim: { kanan: boolean; tL: number };
  tembok: [null, TembokTangga, TembokTangga];
  hitung: HitungPuncak;
  /** Seconds for which the result still shows. */
  rayakan: number;
  rayakanJenis: JenisHasil | null;
  arus: Arus[];
  acara: AcaraInti[];
  seq: number;
  adu: AduTangga;
  /** Nominal steps a second: the sides', the hop's, and their sum. */
  laju: PerSisi & { host: number; net: number };
  lajuNow: PerSisi;
  lajuRamp: PerSisi;
  /** The real movement a second, and the same smoothed. */
  netNow: number;
  netHalus: number;
  /** Steps still to come. */
  tangki: PerSisi;
  koin: PerSisi;
  /** By sender. Who fills it from outside the core replaces a side's map, so that the ranking notices. */
  top: PerSisi<Peta<Sumbangan>>;
  /** The same of those who give while a result shows: it counts for the next round. */
  topNanti: PerSisi<Peta<Sumbangan>>;
  namaTurunKuat: string | null;
  akun: AkunTangga;
  sinema: SinemaTangga | null;
  /** When the last full cutscene ended. */
  sinemaAkhir: number;
  /** Each side's pushes in this burst of cutscene gifts. */
  sinemaN: PerSisi;
  /** When the last cutscene gift came. */
  sinemaLalu: number;
  antre: Record<string, AntreanLajur>;

  // The classic core leaves these four as they begin and keeps them out of its snapshots.
  roster: Peta<EntriRosterM>;
  versi: VersiTangga;
  podium: PodiumRondeM | null;
  /** Seconds of domination that each side still had at the last result. */
  kuasaiBawa: PerSisi;
}

export type PotretInti = Omit<KeadaanInti, MedanMelayang> & Partial<Pick<KeadaanInti, MedanMelayang>>;
type MedanMelayang = 'roster' | 'versi' | 'podium' | 'kuasaiBawa';

/** One entry of the gift bus. The classic core reads `kind`, the melayang core `km`, `kg` and `tp`. */
export interface GiftMasuk {
  kind?: string;
  km?: string;
  koin?: number;
  kg?: number;
  tp?: string;
  n?: number;
  per?: Readonly<Peta<Partial<Pengirim>>>;
  /** Who sent the pushes that `per` does not name. */
  by?: string;
  ev?: string;
  av?: string;
}

export interface HasilTerima
  extends Pick<DorongTangga, 'id' | 'tier' | 'koin' | 'tangga' | 'n' | 'nama' | 'sinema' | 'km' | 'tingkat' | 'kg'> {
  /** The lane, and the pushes that now wait in it. */
  aksi: string;
  antre: number;
}

export interface StatusTangga {
  fase: 'main' | 'puncak' | JenisHasil;
  ronde: number;
  win: number;
  pos: number;
  /** The walls' HP. */
  t1: number;
  t2: number;
  hitung: number;
  streak: number;
  naik: number;
  turun: number;
  adu: 0 | 1;
  versi?: 'melayang';
  kuasaiNaik?: number;
  kuasaiTurun?: number;
}

export interface HasilRondeTangga {
  hasil: JenisHasil;
  ronde: number;
  win: number;
  streak: number;
  durasi: number;
  /** Who broke wall 2. */
  penentu: string | null;
  /** The sender of the most steps. */
  mvp: Record<Tim, { nama: string; m: number } | null>;
  top: Record<Tim, Omit<Peringkat, 't'>[]>;
  versi?: 'melayang';
  podium?: Omit<PodiumPendukung, 'av'>[];
  podiumTim?: Record<Tim, Omit<PodiumPendukung, 'av' | 'tim'>[]>;
  kuasaiBawa?: PerSisi;
}

export interface OpsiInti {
  aturan?: unknown;
  /** The record into which the core writes its fields; it leaves the others alone. */
  S?: object;
  jalur?: JalurTangga;
}

export interface IntiTangga {
  readonly S: KeadaanInti;
  readonly J: JalurTangga;
  on: Pemancar['on'];
  /** Null for an action that this version does not have. */
  terimaGift(gift: GiftMasuk): HasilTerima | null;
  langkah(dt: number, input?: Partial<InputKendali> | null): void;
  lompat(): boolean;
  terapkanGeser(tangga: number, naikDominan?: boolean): void;
  rondeBaru(): void;
  /** Places the host and returns the step on which he then stands. */
  ke(tangga: number): number;
  resetPenuh(): void;
  atur(ubah: object): AturanTangga;
  status(): StatusTangga;
  panjat(on: boolean): void;
  setTembok(nomor: NomorTembok, hp: number): void;
  setWin(win: unknown): void;
  potret(): PotretInti;
  /** False, with nothing changed, for what is no snapshot of this version. */
  dariPotret(potret: unknown): boolean;
  /** Seconds until the countdown wins; infinity when none runs. */
  sisaHitung(): number;
  /** A full cutscene pauses the game. */
  readonly jeda: boolean;
  lewatiSinema(): void;
  /** Steps still to come: running, about to hit, and queued. */
  tertunda(): number;
  /** The waiting pushes of each lane that has some. */
  antrean(): Record<string, number>;
  rampArus(arus: Arus, tick: number): number;
  /** A side's five best senders of the round by coins. It is kept up as gifts come, so a frame may ask for it. */
  teratas(sisi: Sisi): readonly Readonly<Peringkat>[];
}
