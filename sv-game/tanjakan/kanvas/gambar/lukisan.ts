// Texts, avatars and panels of the overlays: painted once, and afterwards only copied.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { luruskanEkor } from '../../../shared/bersih/nama';
import { ambilGayaHud } from '../../../shared/tanjakan/gaya-hud';
import { catatCache } from '../aset';
import { RENDER_25 } from '../render';
import { gambarAvatar, muatAvatar } from './avatar';
import { gambarTeks, lupakanUkuranTeks, type OpsiTeks, singkatTeks, ukurTeks } from './teks';

/** A painted picture and its size in drawing units. */
export interface Lukisan {
  img: HTMLCanvasElement;
  w: number;
  h: number;
}

interface Entri {
  lukisan: Lukisan;
  rak: Map<string, Entri[]>;
  kunci: string;
  ciri: readonly unknown[];
  dipakai: number;
}

const LUKISAN_MAKS = 160;
const semua: Entri[] = [];
let giliran = 0;
let pxs = 0;
let kulit = '';
let pengukur: Ctx | undefined;

function buang(entri: Entri) {
  const sisa = entri.rak.get(entri.kunci)?.filter((satu) => satu !== entri);
  if (sisa?.length) entri.rak.set(entri.kunci, sisa);
  else entri.rak.delete(entri.kunci);
  semua.splice(semua.indexOf(entri), 1);
}

function buangSemua() {
  while (semua.length) buang(semua[0]);
}

/** What was painted at another resolution, in another skin or in a stand-in font is painted again. */
function segarkan() {
  if (pxs === RENDER_25.pxs && kulit === ambilGayaHud()) return;
  if (!pxs) {
    catatCache('lukisan', () => semua.reduce((byte, { lukisan: { img } }) => byte + 4 * img.width * img.height, 0));
    document.fonts?.addEventListener('loadingdone', () => {
      lupakanUkuranTeks();
      buangSemua();
    });
  }
  pxs = RENDER_25.pxs;
  kulit = ambilGayaHud();
  buangSemua();
}

/** Paints in drawing units on a new canvas of the view's resolution. */
export function lukisKanvas(w: number, h: number, lukis: (ctx: Ctx) => unknown): Lukisan {
  const skala = RENDER_25.pxs;
  const ctx = buatPermukaan(w * skala, h * skala);
  ctx.scale(skala, skala);
  lukis(ctx);
  return { img: ctx.canvas, w: ctx.canvas.width / skala, h: ctx.canvas.height / skala };
}

/** Keeps a painter's pictures by its arguments. All painters share one store, which drops what was used longest ago. */
export function cacheKanvas<A = void, B = void, C = void, D = void>(
  lukis: (kunci: string, a: A, b: B, c: C, d: D) => Lukisan,
): (kunci: string, a: A, b: B, c: C, d: D) => Readonly<Lukisan> {
  const rak = new Map<string, Entri[]>();

  function tambah(kunci: string, ciri: readonly unknown[], lukisan: Lukisan) {
    if (semua.length >= LUKISAN_MAKS) buang(semua.reduce((tua, satu) => (satu.dipakai < tua.dipakai ? satu : tua)));
    const entri = { lukisan, rak, kunci, ciri, dipakai: giliran++ };
    rak.set(kunci, [...(rak.get(kunci) ?? []), entri]);
    semua.push(entri);
    return lukisan;
  }

  return (kunci, a, b, c, d) => {
    segarkan();
    const calon = rak.get(kunci);
    for (let i = 0; calon && i < calon.length; i++) {
      const { ciri } = calon[i];
      if (ciri[0] !== a || ciri[1] !== b || ciri[2] !== c || ciri[3] !== d) continue;
      calon[i].dipakai = giliran++;
      return calon[i].lukisan;
    }
    return tambah(kunci, [a, b, c, d], lukis(kunci, a, b, c, d));
  };
}

/** Keep one as a constant: the cache knows it by its identity. */
export interface GayaTulisan extends Pick<OpsiTeks, 'huruf' | 'garis'> {
  align?: 'left' | 'center' | 'right';
  /** The outline is the wider of `tebal` and this share of the size. With neither it is the usual one. */
  tebal?: number;
  rasio?: number;
  miring?: boolean;
  /** A text that would get smaller than this ends in "…". */
  terkecil?: number;
  /** A running number, which would wear the cache out. */
  langsung?: boolean;
}

const BIASA: GayaTulisan = {};
const opsi: OpsiTeks = {};

const tebalGaris = ({ tebal, rasio }: GayaTulisan, ukuran: number) =>
  tebal === undefined ? Math.max(3, 0.16 * ukuran) : Math.max(tebal, (rasio ?? 0) * ukuran);

function isiOpsi(gaya: GayaTulisan, ukuran: number, maksW: number, align: GayaTulisan['align']) {
  opsi.huruf = gaya.huruf;
  opsi.garis = gaya.garis;
  opsi.tebal = tebalGaris(gaya, ukuran);
  opsi.maksW = maksW;
  opsi.align = align;
  return opsi;
}

/** The picture of a text; it is as wide as the text and its padding on both sides. */
export const siapkanTeks = cacheKanvas((teks, ukuran: number, warna: string, gaya: GayaTulisan, maksW: number) => {
  pengukur ??= buatPermukaan(1, 1);
  const tepi = tebalGaris(gaya, ukuran) + 2;
  const { huruf, terkecil } = gaya;
  const utuh = luruskanEkor(teks);
  const isi = terkecil && maksW ? singkatTeks(pengukur, utuh, ukuran, huruf, (maksW * ukuran) / terkecil) : utuh;
  const w = Math.min(maksW || Number.POSITIVE_INFINITY, ukurTeks(pengukur, isi, ukuran, huruf)) + 2 * tepi;
  const h = 1.5 * ukuran + 2 * tepi;
  return lukisKanvas(w, h, (ctx) =>
    gambarTeks(ctx, isi, w / 2, h / 2, ukuran, warna, isiOpsi(gaya, ukuran, maksW, 'center')),
  );
});

/** Outlined text, vertically centred on y. Gives the width of its letters. */
export function gambarTeksCache(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  ukuran: number,
  warna = '#FFFFFF',
  gaya = BIASA,
  maksW = 0,
): number {
  if (!teks) return 0;
  const { align, miring } = gaya;
  if (gaya.langsung) return gambarTeks(ctx, teks, x, y, ukuran, warna, isiOpsi(gaya, ukuran, maksW, align));
  const { img, w, h } = siapkanTeks(teks, ukuran, warna, gaya, maksW);
  const tepi = tebalGaris(gaya, ukuran) + 2;
  if (miring) {
    ctx.save();
    ctx.transform(1, 0, -0.2, 1, 0.2 * y, 0);
  }
  ctx.drawImage(img, align === 'left' ? x - tepi : align === 'right' ? x + tepi - w : x - w / 2, y - h / 2, w, h);
  if (miring) ctx.restore();
  return w - 2 * tepi;
}

const lukisanAvatar = cacheKanvas((nama, av: string, r: number, tebal: number, garis: string) => {
  const tengah = r + tebal / 2 + 1;
  return lukisKanvas(2 * tengah, 2 * tengah, (ctx) => gambarAvatar(ctx, nama, av, tengah, tengah, r, { tebal, garis }));
});

export function gambarAvatarCache(
  ctx: Ctx,
  nama: string,
  av: string,
  x: number,
  y: number,
  r: number,
  tebal: number,
  garis = '#FFFFFF',
): void {
  const { img, w, h } = lukisanAvatar(nama, muatAvatar(av) ? av : '', r, tebal, garis);
  const tengah = r + tebal / 2 + 1;
  ctx.drawImage(img, x - tengah, y - tengah, w, h);
}
