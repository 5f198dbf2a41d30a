import { tabelKunci } from '../../../shared/bersih/saring';
import {
  type ElemenHudLomba,
  type KatalogLomba,
  KIND_TINGKAT,
  type KindLomba,
  LIKE,
  type TierLomba,
} from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { RupaHud } from '../hud/rupa';
import type { KualitasLomba } from '../tetapan';

// A game's look as the engine needs it: constant data, in stage units.

/** The colours of plates and letters; a game's palette has its world's colours beside them. */
export type PaletLomba = Readonly<
  Record<'pelat' | 'pelatTipis' | 'garis' | 'emas' | 'emasTerang' | 'emasTua' | 'putih' | 'krem' | 'kremRedup', string>
>;
export type WarnaTim = Readonly<Record<'utama' | 'terang' | 'gelap' | 'teks', string>>;

/** The teams as the guide and the tester call them. */
export type KelompokAksi = 'bantuan' | 'musuh';

export interface InfoAksi {
  g: KelompokAksi;
  sisi: Tim;
  nama: string;
  pendek: string;
  meter: number;
  koin: number;
  tier: TierLomba | 0;
  like: boolean;
  glyph: string;
  aksen: string | null;
}

export interface PresetKualitas {
  nama: KualitasLomba;
  /** Particles at most. */
  partikel: number;
  /** The largest pixel ratio of the canvas. */
  dpr: number;
  /** The pictures to load. */
  aset: KualitasLomba;
}

export interface Titik {
  x: number;
  y: number;
}

export interface AngkaHitung extends Titik {
  px: number;
  /** Where it makes way for side cards and for a big splash. */
  saatSamping?: TempatSingkir;
  saatSplash?: TempatSingkir;
}

interface TempatSingkir extends Titik {
  sk: number;
  /** The lowest place to which the room above the HUD may push it. */
  yMaks?: number;
}

export interface TataLomba {
  /** The top banner, centred at `y`. */
  spanduk: { y: number; w: number; h: number };
  /** The final phase's count above 3; the ready count and the last three seconds. */
  angkaHitung: AngkaHitung;
  angkaHitungBesar: AngkaHitung;
  /** The result card's plate, its title, the first row of its two middle parts, and its last line. */
  kartuHasil: Record<'x0' | 'x1' | 'y0' | 'y1' | 'yJudul' | 'pxJudul' | 'yMalam' | 'yPenentu' | 'yBerikut', number>;
  /** Cards and the photo finish move down with the room above the HUD. */
  kartuIkutRuang: boolean;
  /** A mini card's size, each team's column, and how many it holds. */
  kolomMini: { w: number; h: number } & Record<Tim, { x: number; y0: number; y1: number }>;
  maksKartuMini: number;
  /** A side card's size by tier; for each team the top of its captions, in line with its column, and its sticker's foot. */
  kartuSedang: { ukuran: Record<2 | 3, number> } & Record<Tim, { yKeterangan: number; yKaki: number }>;
  /** As shares of the stage: where big splashes stand and a flash from below ends, their caption, a duel's star. */
  garisSplash: number;
  /** Two captions stand `berdua` from where a single one does; the width is in stage units. */
  labelSplash: Titik & { w: number; berdua: readonly [number, number] };
  yDuel: number;
}

export interface RupaLomba {
  /** The id in addresses and storage keys. */
  game: string;
  palet: PaletLomba;
  warnaTim: Readonly<Record<Tim, WarnaTim>>;
  info: Readonly<Record<string, InfoAksi>>;
  /** By `INDEKS_KUALITAS_LOMBA`. */
  preset: readonly PresetKualitas[];
  letakHud: readonly ElemenHudLomba[];
  teks: {
    labelTim: Readonly<Record<Tim, string>>;
    /** Who races for each team. */
    namaPelari: Readonly<Record<Tim, string>>;
    judulPanduan: Readonly<Record<KelompokAksi, string>>;
    /** A chain's titles by its length. */
    gelar: Readonly<Record<number, string>>;
  };
  tata: TataLomba;
  hud: RupaHud;
  /** The seed of the effects' chance. */
  benihVisual: number;
  kamera: {
    /** Where the camera starts, and where it comes to rest: on the streamer's runner. */
    fokus: Titik;
    diam: Titik;
    /** Heights of the focus in an overtake, a photo finish and a clash; with null a clash keeps the resting focus. */
    ySalip: number;
    yFoto: number;
    yAdu: number | null;
    zoom: Readonly<Record<'dasar' | 'dekat' | 'adu' | 'salip' | 'finale' | 'foto' | 'piala', number>>;
  };
}

export const URUT_PANDUAN_LOMBA: Readonly<Record<KelompokAksi, readonly KindLomba[]>> = {
  bantuan: [...KIND_TINGKAT.maju, LIKE.maju],
  musuh: [...KIND_TINGKAT.mundur, LIKE.mundur],
};

/** A catalogue as the presentation reads it. */
export function infoAksiLomba(katalog: KatalogLomba): Readonly<Record<string, InfoAksi>> {
  const info = tabelKunci<InfoAksi>({});
  for (const [kind, { golongan, label, pendek, meter, koin, tingkat, khusus, glyph, aksen }] of Object.entries(
    katalog,
  )) {
    const g = golongan === 'maju' ? 'bantuan' : 'musuh';
    info[kind] = { g, sisi: golongan, nama: label, pendek, meter, koin, tier: tingkat, like: !!khusus, glyph, aksen };
  }
  return info;
}
