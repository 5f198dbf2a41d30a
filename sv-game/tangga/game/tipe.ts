import type { BusGift, EntriBusGift } from '../../runtime/bus-gift';
import type { Kualitas } from '../../runtime/jembatan/jembatan-aktif';
import type { TugasPemanasan } from '../../runtime/kanvas/pemanasan';
import type { LaporanAset } from '../../runtime/kanvas/sprite/kabar';
import type { PesanAksi, PesanTim } from '../../runtime/sambungan';
import type { Rekam } from '../../shared/bersih/saring';
import type { tambahBanner } from '../hud/banner';
import type { HudTangga } from '../hud/elemen';
import type { GiftMasuk, IntiTangga, StatusTangga } from '../inti/tipe';
import type { TitikGambar } from '../jalur';
import type { KeadaanTangga } from '../keadaan';
import type { KendaliTangga } from '../kendali';
import type { PresetKualitas } from '../kualitas';
import type { Ctx } from '../seni/kanvas';
import type { SuaraTangga } from '../suara/tipe';
import type { ProyektilTangga } from '../tipe-visual';
import type { Skenario } from '../uji/skenario';

export interface OpsiGame {
  kanvas: HTMLCanvasElement;
  bus: BusGift;
  antarmuka?: HudTangga | null;
  kendali?: KendaliTangga | null;
  suara?: SuaraTangga | null;
  /** Starts the repeating demo at once. */
  demo?: boolean;
  kualitas?: string;
  /** Keeps the WIN counter in local storage; true unless told. */
  simpanWin?: boolean;
  aturan?: object;
}

/** A viewer's action on its way to the gift bus. */
export type AksiGame = Partial<Pick<PesanAksi, 'kind' | 'n' | 'by' | 'ev' | 'av' | 'koin' | 'km' | 'kg' | 'tp'>>;

export type Lukis = (ctx: Ctx, t: number) => void;

/** A version's layers of the frame, from back to front. All are in screen units unless they are "in the world". */
export interface LapisVersi {
  /** In the world: all that lies behind the host. */
  dunia: Lukis;
  /** `guncang` is this frame's shake. */
  setelahDunia?(ctx: Ctx, t: number, guncang: Readonly<TitikGambar>): void;
  splash: Lukis;
  /** Draws each of the cutscene's two flights by calling `lukis(ctx, t)`. */
  bungkusSinema?(lukis: Lukis, ctx: Ctx, t: number): void;
  /** In the world: the host with what is right behind and before him. */
  host: Lukis;
  proyektil(ctx: Ctx, prop: ProyektilTangga): void;
  /** Over the HUD's boxes, under the flow ribbons. */
  setelahKotak?: Lukis;
  /** The flow ribbons, where they are not drawn as they come. */
  pita?: Lukis;
  adu: Lukis;
  /** Over the controls hint, under the countdown and the banners. */
  setelahPetunjuk?: Lukis;
  /** Over the cutscene's banner, under the flash. */
  palingAtas?: Lukis;
}

/** The test panel's lines, in this order. */
export type BarisStat = Record<'tangga' | 'arus' | 'tangki' | 'tembok' | 'gift' | 'partikel' | 'sinema', string>;

/** A viewer who has joined a team or changed sides. */
export type AnggotaBaru = NonNullable<PesanTim['baru']>;

/** All in which the two versions' games differ. */
export interface BedaGame {
  /** Puts an action into the bus under the version's key; false for one that the version does not know. */
  masukkan(bus: BusGift, aksi: AksiGame): boolean;
  /** What the key of an entry says of its action; null drops the entry. */
  bacaKunci(entri: EntriBusGift): Pick<GiftMasuk, 'kind' | 'km' | 'koin' | 'kg' | 'tp'> | null;
  /**
   * Every team message, after its join settings were taken. `baru` is set unless the last notice was the same; one that
   * comes with the page's `pertama` message is old news and is not announced.
   */
  terimaTim(pesan: PesanTim, baru: AnggotaBaru | null, pertama: boolean): void;

  /** In the tick: right after the core's step, and right after the host's motion. */
  setelahInti?(posSebelum: number, rondeSebelum: number): void;
  setelahHost?(dt: number): void;
  /** In place of the cutscene's plain step. */
  perbaruiSinema?(dt: number): void;

  lapis: LapisVersi;
  /** The version's own warm-up jobs, and the glyphs of its labels with their sizes. */
  pemanasan: { tugas?(ctx: Ctx): TugasPemanasan[]; huruf: string; ukuran: readonly number[] };
  /** The lines that differ from the common ones. */
  stat?(baris: Readonly<BarisStat>): Partial<BarisStat>;
}

export interface GameTangga<Inti extends IntiTangga = IntiTangga> {
  /** Both are the engine's state. */
  readonly G: KeadaanTangga;
  readonly S: KeadaanTangga;
  readonly inti: Inti;
  readonly skenario: Skenario;
  /** Is told of every entry of the bus once the core has it. */
  onGift: ((entri: EntriBusGift) => void) | null;
  onKualitas: ((preset: Readonly<PresetKualitas>) => void) | null;

  /** Nothing reaches the core before the next `serap`. False for an unknown action. */
  kirimAksi(aksi: AksiGame): boolean;
  kirim(kind: string, n?: number, by?: string, ev?: string, av?: string, koin?: number, kg?: number): boolean;
  serap(): void;
  step(dt: number): void;
  render(): void;
  /** Runs so many seconds at once, then draws a frame. */
  maju(detik?: number): StatusTangga;

  /** The core's round, and who still has to be read. */
  potret(): object;
  dariPotret: Inti['dariPotret'];
  /** Puts the picture where a restore has put the core, and says so in a banner. */
  pulihVisual(judul?: string, baris?: string): void;

  ukur(): void;
  /** Takes an index or a name, and answers with the level in force. */
  setKualitas(level: unknown): Kualitas;
  /** Without a report the load has timed out. */
  setelahMuat(laporan?: LaporanAset | null): void;
  pemanasan(): Promise<void>;

  atur(pesan: Rekam): void;
  setOverlay(overlay: unknown, items?: unknown): void;
  setCara(cara: Rekam): void;
  setTim(pesan: PesanTim): void;
  koinPenonton(nama: string, koin: unknown): void;

  status(): StatusTangga;
  tertunda(): number;
  rondeBaru(): void;
  ke(tangga: number): number;
  resetPenuh(): void;
  resetWin(): void;
  bacaSimpan(): void;
  winManual(delta: number): void;
  banner: typeof tambahBanner;
  statPanel(): string;
}
