import type { ambilLetakWidget, LETAK_BAWAAN_3D } from '../shared/tanjakan/bawaan';
import type { ItemPanduan } from '../shared/tanjakan/panduan';
import type { OverlayTanjakan } from '../shared/tanjakan/setelan';
import type { Tim } from '../shared/tim';
import type { Golongan, PerTim } from './tipe-pendorong';

export type FaseRonde = 'siap' | 'main' | 'hasil';
export type HasilRonde = '' | 'menang' | 'kalah';
export type AlasanMenang = '' | 'zonaStart' | 'tembokFinis';
export type ArahLayar = 'tegak' | 'datar';
export type LetakWidget = ReturnType<typeof ambilLetakWidget>;

/** The tug of both teams: their accelerations, their pushes, and whether the engine drives. */
export interface TarikTim {
  maju: number;
  mundur: number;
  nMaju: number;
  nMundur: number;
  gas: boolean;
}

export interface BarisPapan {
  nama: string;
  /** Display metres, rounded. */
  m: number;
  av: string;
}

/** The contributor board: each team's first five, and both totals in display metres. */
export interface KeadaanPapan extends PerTim<BarisPapan[]> {
  /** Counts since the live began instead of since the round began. */
  live: boolean;
  tJ: number;
  tM: number;
}

export type FaseMomen = 'intro' | 'duel' | 'hasil';
export type PemenangMomen = Tim | 'seri' | '';

/** The gift with which a team enters a duel moment. */
export interface KartuAdu {
  tim: Tim;
  by: string;
  kind: string;
  n: number;
  ev: string;
  t?: number;
}

export interface KeadaanMomen {
  fase: FaseMomen;
  t: number;
  /** Whole seconds left of the duel. */
  sisa: number;
  /** Share of the duel that has passed. */
  p: number;
  sJ: number;
  sM: number;
  kartu: readonly KartuAdu[];
  menang: PemenangMomen;
  bonus: number;
}

/** The duel as the HUD shows it; metres are display metres. */
export interface KeadaanAdu {
  on: boolean;
  lv: number;
  /** Forward share of the strength, 0 to 1. */
  fm: number;
  mJ: number;
  mM: number;
  /** Each side's strongest kind that is pushing, and its strongest sender. */
  kJ: string;
  kM: string;
  nJ: string;
  nM: string;
  /** Strength that the next heat level still needs. */
  butuh: number;
  momen: KeadaanMomen | null;
}

export interface AnggotaTim {
  nama: string;
  av?: string;
}

/** The teams that viewers join, as the service sends them. */
export interface KeadaanJoin extends Partial<PerTim<{ n?: number; akhir?: AnggotaTim[] }>> {
  on?: boolean;
  cara?: {
    komentar?: boolean;
    kataMaju?: string;
    kataMundur?: string;
    giftMaju?: string;
    giftMundur?: string;
    imgMaju?: string;
    imgMundur?: string;
  };
  baru?: { id?: string | number; tim?: Tim; nama?: string; av?: string; cara?: string } | null;
}

/** What the HUD is fed every frame; lengths are world metres. */
export interface KeadaanHud {
  fase: FaseRonde;
  faseT: number;
  win: number;
  targetWin: number;
  jarak: number;
  panjang: number;
  hp: number;
  hpMax: number;
  /** World metres a display metre. */
  skala: number;
  bensin: number;
  /** km/h, negative backwards. */
  laju: number;
  /** Top of the speed gauge, km/h. */
  lajuMaks: number;
  finishT: number;
  tahan: number;
  nitroS: number;
  perisaiS: number;
  lumpurS: number;
  ditembok: boolean;
  gas: boolean;
  tarik: TarikTim;
  adu: KeadaanAdu | null;
  papan: KeadaanPapan | null;
  /** Car variant that the view shows. */
  mobil: string;
  tim: KeadaanJoin | null;
  ditahan: boolean;
}

export interface MvpTim {
  nama: string;
  av: string;
  /** World metres. */
  m: number;
  nGift: number;
  /** The event id that the sender used most, and its units. */
  ev: string;
  evN: number;
  /** The next up to six senders. */
  lain: BarisPapan[];
}

/** The result of a round; metres are world metres. */
export interface DataHasil extends PerTim<MvpTim | null> {
  ronde: number;
  tJ: number;
  tM: number;
  /** Duel moments that each team won. */
  aduJ: number;
  aduM: number;
  berikut: { ronde: number; tema: string };
  jeda: number;
  /** The win mode's own rule that ended the round. */
  alasan?: AlasanMenang;
}

/** A gift as its card tells of it. The next page gets those that nobody could read before this one went. */
export interface KabarGift {
  kind: string;
  n: number;
  by: string;
  sisi: Tim;
  /** Display metres. */
  meter: number;
  /** The event that names the gift. */
  ev?: string;
  av?: string;
}

/** One name label over a pusher. */
export interface LabelOrang {
  /** Anchor in fractions of the HUD box: the label's centre and its bottom edge. */
  x: number;
  y: number;
  tim: Golongan;
  baris: readonly { nama: string; av: string; n: number }[];
  lain: number;
  aksi: string;
  n: number;
  sisa?: string;
}

export interface KotakBidang {
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface KotakWidget {
  arah: ArahLayar;
  kotak: Record<string, KotakBidang | null>;
}

export type ModeHud = 'game' | 'hud' | 'atur' | 'pratinjau';
export type TampilanHud = '3d' | '2.5d';

export interface OpsiHud {
  mode?: ModeHud;
  tampilan?: TampilanHud;
  /** When not empty, only these widgets can show. */
  hanya?: readonly string[];
  kartu?: boolean;
  satuPojok?: boolean;
  /** Size unit in pixels with `satuPojok`. */
  satuan?: number;
  nama?(kind: string, g: Golongan): string;
  gambar?(kind: string): string;
  gambarMobil?(varian: string): string;
  letak?(overlay: OverlayTanjakan, arah: ArahLayar, id: string): LetakWidget;
  onUbah?(ubahan: Record<string, LetakWidget | undefined>, arah: ArahLayar, ruang: 'letak' | 'letak25'): void;
  onPilih?(id: string): void;
  onInfo?(info: { arah: ArahLayar; kotak: Record<string, KotakBidang>; bentrok: Record<string, string> }): void;
  /** True when the view shows this splash itself. */
  splashBesar?(kind: string, n: number, names: readonly string[], g: Golongan | '', ev: string, meter: number): boolean;
  /** True when the view shows this result itself. */
  hasilSendiri?(hasil: HasilRonde, win: number, data?: DataHasil | null): boolean;
}

/** What the layout editor adds to the HUD. */
export interface EditorHud {
  setPilih(id: string): void;
  setZona(aktif: boolean): void;
  setMagnet(aktif: boolean): void;
  geser(dx: number, dy: number): void;
  jangkar(posisi: string): void;
  rapikan(): number;
}

/** The page-element HUD. Metres are world metres in `KeadaanHud` and `DataHasil`, display metres in `splash`. */
export interface HudTanjakan {
  update(keadaan: KeadaanHud): void;
  orang(id: string | number, label: LabelOrang): void;
  /** `bebas`: boxes in fractions of the screen that the labels keep clear of. */
  orangSelesai(bebas?: readonly KotakBidang[]): void;
  toast(kind: string, n: number, names?: readonly string[], g?: Golongan | ''): void;
  hasil(hasil: HasilRonde, win: number, data?: DataHasil | null): void;
  kilat(kuat?: number): void;
  ronde(nomor: number, tema: string): void;
  sorot(ev: string, n?: number, by?: string): void;
  pop(teks: string, x: number, y: number, ukuran?: number, kelas?: string): void;
  splash(
    kind: string,
    n?: number,
    names?: readonly string[] | string,
    g?: Golongan | '',
    ev?: string,
    meter?: number,
  ): void;
  winGift(delta: number, by?: string, win?: number): void;
  /** The gifts whose cards and ribbons wait, or have not been there for long enough to be read. */
  belumDibaca(): KabarGift[];
  /** Shows such a gift again, on a new page. */
  susulkan(kabar: KabarGift): void;
  targetCapai(win?: number, target?: number): void;
  segarkan(): void;
  setOverlay(overlay: unknown, items?: readonly ItemPanduan[]): void;
  setMomen(aktif: boolean): void;
  setEditor(aktif: boolean): void;
  kotakWidget(): KotakWidget;
  terapkanLetak(): void;
  keadaan(): { ronde: [nomor: number, tema: string]; hasil: [HasilRonde, number, DataHasil | null] };
  setTampilan(tampilan: string): void;
  readonly tampilan: TampilanHud;
  readonly overlay: OverlayTanjakan;
  readonly LETAK: typeof LETAK_BAWAAN_3D;
}
