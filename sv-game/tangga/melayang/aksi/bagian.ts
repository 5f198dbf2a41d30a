import type { SpriteTangga } from '../../aset/atlas';
import { ambilSprite } from '../../aset/pemuat';
import type { TitikGambar } from '../../jalur';
import type { Ctx } from '../../seni/kanvas';
import { gambarSpriteTangga, type Jangkar, type OpsiSprite, titikJangkar, titikSpriteTangga } from '../../seni/sprite';

// An action is drawn from the parts `aksi.<action>.<part>`, each placed by one of its named points.

interface OpsiLetak extends OpsiSprite, TitikGambar {}

/** Where and how a part is put. Every method changes the record and returns it. */
export interface Letak {
  readonly opsi: OpsiLetak;
  /** The part's point that comes to lie there; its pivot otherwise. */
  pada(jangkar: Jangkar): Letak;
  cermin(ya: boolean): Letak;
  putar(radian: number): Letak;
  /** A factor on the part's own scale. */
  kali(k: number): Letak;
  pekat(alpha: number): Letak;
}

const opsi: OpsiLetak = { x: 0, y: 0 };

const letak: Letak = {
  opsi,
  pada(jangkar) {
    opsi.jangkar = jangkar;
    return letak;
  },
  cermin(ya) {
    opsi.cermin = ya;
    return letak;
  },
  putar(radian) {
    opsi.sudut = radian;
    return letak;
  },
  kali(k) {
    opsi.sx = opsi.sy = k;
    return letak;
  },
  pekat(alpha) {
    opsi.alpha = alpha;
    return letak;
  },
};

/** Begins a placement. There is only one record, so that a frame allocates none: it holds until the next call. */
export function di(x: number, y: number): Letak {
  opsi.x = x;
  opsi.y = y;
  return letak.pada('pivot').cermin(false).putar(0).kali(1).pekat(1);
}

const ID_BAGIAN: Record<string, Record<string, string>> = {};

export function ambilBagian(aksi: string, bagian: string): SpriteTangga | null {
  ID_BAGIAN[aksi] ??= {};
  ID_BAGIAN[aksi][bagian] ??= `aksi.${aksi}.${bagian}`;
  return ambilSprite(ID_BAGIAN[aksi][bagian]);
}

/** False when the part is not loaded. */
export const gambarBagian = (ctx: Ctx, aksi: string, bagian: string, { opsi }: Letak) =>
  gambarSpriteTangga(ctx, ambilBagian(aksi, bagian), opsi.x, opsi.y, opsi);

const pasangan: [number, number] = [0, 0];

/** Fills `hasil` with where a point of the part lands; with the placement's own point when the part is not loaded. */
export function titikBagian(
  aksi: string,
  bagian: string,
  titik: string,
  { opsi }: Letak,
  hasil: TitikGambar,
  indeks = 0,
) {
  const sprite = ambilBagian(aksi, bagian);
  opsi.indeksTitik = indeks;
  if (sprite) titikSpriteTangga(sprite, titik, opsi.x, opsi.y, opsi, pasangan);
  hasil.x = sprite ? pasangan[0] : opsi.x;
  hasil.y = sprite ? pasangan[1] : opsi.y;
  return hasil;
}

/** A part that is stretched between two of its points. */
export interface Rentang {
  aksi: string;
  bagian: string;
  pangkal: string;
  ujung: string;
}

/** Turns and scales the part so that its two points land on `dari` and `ke`. */
export function gambarRentang(ctx: Ctx, rentang: Rentang, dari: TitikGambar, ke: TitikGambar, cermin = false) {
  const sprite = ambilBagian(rentang.aksi, rentang.bagian);
  if (!sprite) return;
  const pangkal = titikJangkar(sprite, rentang.pangkal);
  const ujung = titikJangkar(sprite, rentang.ujung);
  const dx = (ujung[0] - pangkal[0]) * (cermin ? -1 : 1);
  const dy = ujung[1] - pangkal[1];
  const k = jarak(dari, ke) / (Math.hypot(dx, dy) * (sprite.logis ?? 1));
  const sudut = arah(dari, ke) - Math.atan2(dy, dx);
  gambarBagian(ctx, rentang.aksi, rentang.bagian, di(dari.x, dari.y).pada(pangkal).cermin(cermin).putar(sudut).kali(k));
}

export const jarak = (dari: TitikGambar, ke: TitikGambar) => Math.hypot(ke.x - dari.x, ke.y - dari.y);
export const arah = (dari: TitikGambar, ke: TitikGambar) => Math.atan2(ke.y - dari.y, ke.x - dari.x);

/** The frame of a cycle that is shown at this time. */
export const bergilir = (bingkai: readonly string[], t: number, perDetik: number) =>
  bingkai[Math.floor(t * perDetik) % bingkai.length];
