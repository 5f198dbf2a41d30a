import type { BusGift, EntriBusGift } from '../runtime/bus-gift';
import type { MesinSuara } from '../shared/suara/mesin';
import type { FINISH_GAYA, TEMA_ARENA } from '../shared/tanjakan/tabel';
import type { Tim } from '../shared/tim';
import type { MenangDitinggal } from './inti/tipe-menang';
import type { PotretTanjakan } from './inti/tipe-potret';
import type {
  AlasanMenang,
  DataHasil,
  FaseMomen,
  FaseRonde,
  HasilRonde,
  HudTanjakan,
  KabarGift,
  KartuAdu,
  KeadaanAdu,
  KeadaanHud,
  KeadaanJoin,
  KeadaanPapan,
  MvpTim,
  PemenangMomen,
  TarikTim,
} from './tipe-hud';
import type {
  AksiTunda,
  AktorPendorong,
  AntrePendorong,
  Dorongan,
  EntriTertunda,
  Golongan,
  PerTim,
  PetaPengirim,
  SlotPendorong,
} from './tipe-pendorong';

/** What the synthesizer, the sample mixer and the 2D view's layer all can do. */
type SuaraInti = Pick<MesinSuara, 'bunyi' | 'atur' | 'mesin' | 'musik' | 'gemuruh' | 'kendaraan'>;

export type TemaArena = (typeof TEMA_ARENA)[number];
export type GayaFinish = (typeof FINISH_GAYA)[number];

/** The road of a round; lengths in world metres. */
export interface Lintasan {
  /** Road height at x. */
  h(x: number): number;
  /** Slope at x. */
  dh(x: number): number;
  panjang: number;
  finish: number;
  /** End of the road beyond the finish line. */
  ujung: number;
  tembok: number;
  /** Height of the level run-out. */
  level: number;
  seed: number;
}

export interface RodaMobil {
  /** Position along the car. */
  lx: number;
  /** Spring compression, m. */
  comp: number;
  kontak: boolean;
  cx: number;
  cy: number;
  /** Turn angle for drawing. */
  putar: number;
  selip: boolean;
  /** Speed of the contact point along the road. */
  vt: number;
}

/** The streamer's car; the wheels are rear, then front. */
export interface KeadaanMobil {
  x: number;
  y: number;
  /** Body angle, positive with the nose up. */
  a: number;
  vx: number;
  vy: number;
  w: number;
  roda: RodaMobil[];
  /** Wheels that touch the ground. */
  kontak: number;
  /** Rests against the start wall. */
  ditembok: boolean;
  terbalikT: number;
  selipT: number;
}

export interface Jeriken {
  x: number;
  ambil: boolean;
}

/** The rules as the core uses them. */
export interface AturanInti {
  hpTembok: number;
  tahanFinish: number;
  jedaHasil: number;
  finish: string;
  targetWin: number;
  panjangArena: number;
  meterKoin: number;
  /** km/h, like `kmjMaks`. */
  lajuMaks: number;
  kmjMaks: number;
  meterLike: number;
  likeMaksKoin: number;
  akhirDetik?: number;
}

/** A team's gift pushes: flow speed, planned end in game time, metres left after the last step. */
export interface TangkiDorong {
  v: number;
  akhir: number;
  isi: number;
}

/** Unfinished pushes on their way into the next round. */
export interface BawaanRonde {
  pushes: Dorongan[];
  slot: SlotPendorong[];
}

export interface KeadaanRonde {
  fase: FaseRonde;
  faseT: number;
  hasil: HasilRonde;
  ronde: number;
  win: number;
  bensin: number;
  hp: number;
  hpMax: number;
  /** The start wall is broken. */
  jebol: boolean;
  aturan: AturanInti;
  finishT: number;
  detikAkhir: number;
  pushes: Dorongan[];
  tangki: PerTim<TangkiDorong>;
  likeJatah: PerTim<number> & { d: number };
  tarik: TarikTim;
  netA: number;
  vGeser: number;
  lajuTertahan: boolean;
  nitroS: number;
  kejutS: number;
  lumpurS: number;
  perisaiS: number;
  diterapkan: number;
  masuk: number;
  simpan: EntriTertunda[];
  bawa: BawaanRonde | null;
  antreBus: EntriBusGift[];
  dataHasil: DataHasil | null;
  jarakMaks: number;
  targetCapai: boolean;
  ditahan: boolean;
  burnout: boolean;
  netral: boolean;
}

/** Flags for the views, rewritten every step. */
export interface TandaInti {
  roket: number;
  /** Units of storm pushes. */
  badai: number;
  nitro: boolean;
  perisai: boolean;
  lumpur: boolean;
  gas: boolean;
  burnout: boolean;
}

export interface PayloadHasil {
  hasil: HasilRonde;
  ronde: number;
  win: number;
  mvp: PerTim<{ nama: string; m: number } | null> & { tJ: number; tM: number };
  /** Why a win mode ended the round. */
  alasan?: AlasanMenang;
}

/** What a win-mode layer answers to the core. */
export interface LapisMenang {
  readonly aktifF: () => boolean;
  /** Keeps a restored round from ending by a rule that the settings have not confirmed yet. */
  readonly tahanPulih: boolean | 'timer' | 'dinding';
  tahanAkhir(apa: 'tembok' | 'finish'): boolean;
  tekanFinis(meter: number): void;
}

/** The record that the core, its parts and the view share. Views may add members of their own. */
export interface RuangInti {
  hud: Partial<HudTanjakan>;
  suara: SuaraInti | null;
  /** Game time, s. */
  t: number;
  perisai: boolean;
  st: TandaInti;
  S: KeadaanRonde;
  /** World metres a display metre. */
  FISIK: number;
  skala(): number;
  D(): number;
  /** Display metres of an action. */
  meterAksi(kind: string, n: number, koin?: number): number;
  likeDibuang: number;
  /** How often the WIN target was reached in play; one that a reload or new rules find reached is no news. */
  juara: number;
  /** m/s; 0 means no cap. */
  lajuNyataMaks(): number;
  tim: Record<string, Golongan>;
  timDari(kind: string): Golongan;
  apply(kind: string, n: number, names?: readonly string[], koin?: number, av?: string): Dorongan | null;
  hantam(g: Golongan, tingkat: number, kuat?: number): void;
  /** The four exist from the first `pasangLintasan` on. */
  track?: Lintasan;
  car?: KeadaanMobil;
  tema?: TemaArena;
  jeriken: Jeriken[];
  /** For the views: calls to make after drawing. */
  setelahGambar: (() => void)[];
  /** A view holds the start countdown while it loads. */
  tahanSiap?: boolean;
  /** Slow motion for so many real seconds; the page's loop provides it. */
  gerakLambat?(skala: number, detik: number): void;
  panas?: boolean;
  diluruskan?: number;
  badaiDatang: number;
  batasStart?: number;
  tahanAkhir?(apa: 'tembok' | 'finish'): boolean;
  tekanFinis?(meter: number): void;
  __caraMenang?: LapisMenang[];
  /** How a round in play is won, as a layer left it that was switched off; the one that comes on goes on with it. */
  menangDitinggal?: MenangDitinggal;
  perangSisa?: boolean;
  /** The view counts the final seconds itself. */
  hitungSendiri?: boolean;
  /** A view keeps a pusher arriving while this is true. */
  tahanTiba?(aktor: AktorPendorong): boolean;
  timJoin?: KeadaanJoin | null;
  onHasil?(payload: PayloadHasil): void;
}

export interface MomenAdu {
  fase: FaseMomen;
  t: number;
  /** Display metres. */
  skor: PerTim<number>;
  kartu: KartuAdu[];
  menang: PemenangMomen;
  bonus: number;
}

export interface GiftAdu {
  by: string;
  kind: string;
  n: number;
  ev: string;
  t: number;
}

/** The duel's live state. */
export interface StAdu {
  aktif: boolean;
  lv: number;
  lvTampil: number;
  turunT: number;
  /** Intensity for the views, 0 to 1. */
  I: number;
  fm: number;
  fmHalus: number;
  total: number;
  m: PerTim<number>;
  pengirim: PerTim<Map<string, number>>;
  terakhir: PerTim<GiftAdu | null>;
  besar: PerTim<number>;
  momen: MomenAdu | null;
  momenT: number;
  menangRonde: PerTim<number>;
  detikLalu: number;
  /** The 3D view's own, kept out of snapshots. */
  acc: Record<string, number>;
  ringT: number;
}

export interface AduKuat {
  gift(kind: string, n: number, names: readonly string[], ev: string, koin?: number): void;
  update(dt: number): void;
  keadaan(): KeadaanAdu;
  atur(aturan: Record<string, unknown>): void;
  reset(): void;
  mulaiMomen(): void;
  readonly st: StAdu;
  readonly aturan: { aduKuat: boolean; momenAdu: boolean; bonusAdu: number };
}

/** Senders of a gift with the event id that brought it. */
export type PengirimPapan = Record<string, { n: number; ev?: string; av?: string }>;

/** [team, name, display metres, units, order stamp, avatar, units by event id] */
export type BarisPotretPapan = [Tim, string, number, number, number, string, Record<string, number>];
export interface SeparuhPapan {
  o: BarisPotretPapan[];
  /** Metres of the entries that the rows leave out. */
  sisa: PerTim<number>;
}
export interface PotretPapan {
  ronde: SeparuhPapan;
  live: SeparuhPapan;
  urutan: number;
  modeLive: boolean;
}

export interface PapanPendorong {
  gift(kind: string, pengirim: PengirimPapan | null, koin?: number): void;
  suka(tim: Tim, nama: string, meter: number, n: number, av?: string): void;
  keadaan(): KeadaanPapan;
  mvp(): PerTim<MvpTim | null> & { tJ: number; tM: number };
  resetRonde(): void;
  potret(): PotretPapan;
  pulihkan(potret: PotretPapan): void;
  atur(live: unknown): void;
}

/** Routes one drained gift: notices, credit, then a pusher, a delayed effect or an effect at once. */
export type PicuAksi = (
  kind: string,
  n: number,
  names?: readonly string[],
  ev?: string,
  per?: PengirimPapan | null,
  siapa?: PetaPengirim | null,
  diam?: boolean,
  koin?: number,
) => void;

export interface PengelolaAktor {
  readonly aktor: readonly AksiTunda[];
  trigger: PicuAksi;
  update(dt: number): void;
  tertunda(): EntriTertunda[];
  bersihkan(): EntriTertunda[];
  count(): number;
}

export interface EfekInti {
  trigger: PicuAksi;
  /** Clears delayed actions and pushers and returns their pending gifts. */
  bersihkan(): EntriTertunda[];
  tertunda(): EntriTertunda[];
  count(): number;
  adu: AduKuat;
  papan: PapanPendorong;
  readonly aktor: readonly AksiTunda[];
  /** Live pushers by kind. */
  kendaraan(): Record<string, number>;
  pendorong: AntrePendorong;
  /** Prepares one more thing; true while more remains. */
  panaskanSatu(): boolean;
}

export interface KaitPendorong {
  muncul?(aktor: AktorPendorong): void;
  susun?(dt: number): void;
  gerak?(aktor: AktorPendorong, dt: number): void;
  tiba?(aktor: AktorPendorong, kuat: number): void;
  tambah?(aktor: AktorPendorong, kuat: number): void;
  pergi?(aktor: AktorPendorong): void;
  gerakPergi?(aktor: AktorPendorong, dt: number): void;
  lepas?(aktor: AktorPendorong): void;
  bersihkan?(): void;
  /** True keeps a pusher that is about to leave. */
  tahanPergi?(aktor: AktorPendorong): boolean;
}

export interface KaitAktor {
  mulai?(aktor: AksiTunda): void;
  ubah?(aktor: AksiTunda): void;
  kena?(aktor: AksiTunda): void;
  perbarui?(aktor: AksiTunda, dt: number): void;
  akhir?(aktor: AksiTunda): void;
  buang?(aktor: AksiTunda): void;
}

export interface KaitAdu {
  mulai?(momen: MomenAdu): void;
  ledak?(momen: MomenAdu): void;
  /** `meter` are world metres. */
  bonus?(momen: MomenAdu, meter: number): void;
  lvNaik?(lv: number): void;
  reset?(): void;
}

/** What a view supplies; every member is optional and, but for `varian` and `panaskanSatu`, a notice to draw. */
export interface KaitTampilan {
  picu?(kind: string, n: number, names: readonly string[], g: Golongan, ev: string, meter: number): void;
  pendorong?: KaitPendorong;
  aktor?: KaitAktor;
  adu?: KaitAdu;
  pasangLintasan?(isi: { track: Lintasan; tema: TemaArena; gaya: GayaFinish; jeriken: Jeriken[] }): void;
  ronde?(isi: { ronde: number; tema: TemaArena }): void;
  hasil?(hasil: HasilRonde, data: DataHasil): void;
  win?(delta: number, by: string): void;
  /** The gifts whose givers the view itself has yet to name, or has named too briefly. The HUD's are its own. */
  belumDibaca?(): KabarGift[];
  /**
   * Names the giver of such a gift, which has counted and sounded, on a new page. False: not yet, it is asked again with the
   * next frame. Without this hook the HUD names them.
   */
  susulkan?(kabar: KabarGift): unknown;
  mobil?(nama: string): void;
  finish?(gaya: GayaFinish): void;
  sinematik?(on: boolean): void;
  varian?(): string;
  jerikenDiambil?(indeks: number, jeriken: Jeriken): void;
  /** Carried pushes enter a round: display metres left in each direction. */
  lanjut?(meter: PerTim<number>): void;
  pulih?(): void;
  bersihkan?(): void;
  panaskanSatu?(): boolean;
  gambar?(dt: number): void;
}

/** What the core hands to a view's hooks factory. */
export interface KonteksInti {
  G: RuangInti;
  S: KeadaanRonde;
  L: KaitTampilan;
  antre: AntrePendorong;
  adu: AduKuat;
  papan: PapanPendorong;
  aktor: PengelolaAktor;
  effects: EfekInti;
  keadaanHud(): KeadaanHud;
  gayaFinish(): GayaFinish;
  /** These exist once the factory has returned. */
  readonly car: KeadaanMobil | undefined;
  readonly track: Lintasan | undefined;
  readonly jeriken: Jeriken[];
}

export interface OpsiInti {
  input: { readonly gas: boolean; readonly rem: boolean };
  bus: BusGift;
  hud?: Partial<HudTanjakan>;
  /** The WIN counter starts at 0 and is never stored. */
  demo?: boolean;
  suara?: SuaraInti | null;
  /** Number of the first round. */
  tema?: number;
}

/** A rule update; what it holds comes from outside. */
export interface PesanAtur {
  aturan?: unknown;
  tim?: unknown;
}

export interface StatusInti {
  fase: FaseRonde;
  ronde: number;
  win: number;
  jarak: number;
  panjang: number;
  hp: number;
  hpMax: number;
  bensin: number;
  tema: string;
}

export interface IntiTanjakan {
  step(dt: number): void;
  render(dt: number): void;
  frame(dt: number): void;
  G: RuangInti;
  S: KeadaanRonde;
  effects: EfekInti;
  inti: KonteksInti;
  keadaanHud(): KeadaanHud;
  readonly car: KeadaanMobil | undefined;
  readonly track: Lintasan | undefined;
  /** Calibrated push acceleration by kind. */
  readonly A: Readonly<Record<string, number>>;
  atur(pesan: PesanAtur): void;
  status(): StatusInti;
  akhiri(hasil: string, alasan?: AlasanMenang): void;
  rondeBaru(): void;
  resetWin(): void;
  bacaSimpan(tertunda?: number): void;
  winManual(delta: number): void;
  tertunda(): number;
  potret(): PotretTanjakan | null;
  dariPotret(potret: unknown): boolean;
}
