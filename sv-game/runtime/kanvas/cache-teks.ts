import { luruskanEkor } from '../../shared/bersih/nama';
import { buatPermukaan } from './permukaan';
import { tulisTeksGradien } from './teks';

/** A colour, or the colours of a gradient from top to bottom. */
export type IsiTeks = string | readonly string[];

export interface OpsiTeks<Huruf extends string> {
  huruf?: Huruf;
  /** A wider text is drawn smaller, down to 10 px. */
  maksW?: number;
  /** Colour and width of the outline; the width is 0.24 of the size unless given, and 0 takes the shadow with it. */
  garis?: string;
  tebal?: number;
  /** A second, white outline of this width, between the first and the letters. */
  tebalPutih?: number;
  bayang?: boolean;
  align?: 'left' | 'center' | 'right';
}

export interface SetelanCacheTeks<Huruf extends string> {
  /** The game's fonts, and the one that a text has when it names none. */
  huruf: Readonly<Record<Huruf, { bobot: number; keluarga: string }>>;
  bawaan: NoInfer<Huruf>;
  garis: string;
  /** Longer texts are always painted directly. */
  panjangMaks?: number;
  /** How often a text has to be seen within 1.5 s to get a picture; more than once keeps running numbers out. */
  kemunculan?: number;
}

interface Rupa {
  font: string;
  px: number;
  isi: IsiTeks;
  garis: string;
  tebal: number;
  tebalPutih: number;
  bayang: boolean;
}

/** A text in one look: first only counted, later with its picture. */
interface Entri extends Rupa {
  dilihat: number;
  sejak: number;
  gambar: HTMLCanvasElement | null;
}

const PX_MIN = 10;
const PX_MAKS = 150;
/** Pictures have twice the stage's resolution, so that they stay sharp on a scaled canvas. */
const RAPAT = 2;
const GAMBAR_MAKS = 700;
const CATATAN_MAKS = 3000;
/** So many pictures are made in one frame; a page of new names takes several. */
const [GAMBAR_SEJENDELA, JENDELA_MS] = [12, 16];
const INGAT_MS = 1500;
const TANPA_OPSI = {};

function isiSama(a: IsiTeks, b: IsiTeks): boolean {
  if (a === b) return true;
  if (typeof a === 'string' || typeof b === 'string' || a.length !== b.length) return false;
  for (let i = 0; i < a.length; i++) if (a[i] !== b[i]) return false;
  return true;
}

const rupaSama = (a: Rupa, b: Rupa) =>
  a.font === b.font &&
  a.tebal === b.tebal &&
  a.tebalPutih === b.tebalPutih &&
  a.garis === b.garis &&
  a.bayang === b.bayang &&
  isiSama(a.isi, b.isi);

const tepi = ({ tebal }: Rupa) => Math.ceil(tebal / 2) + 3;
const garisTengah = (rupa: Rupa) => tepi(rupa) + 0.7 * rupa.px;

function lukis(ctx: CanvasRenderingContext2D, tulisan: string, x: number, y: number, rupa: Rupa) {
  const teks = luruskanEkor(tulisan);
  ctx.save();
  ctx.textAlign = 'left';
  tulisTeksGradien(ctx, teks, x, y, rupa.px, rupa.isi, rupa.garis, rupa.tebal, rupa.bayang, rupa.font);
  if (rupa.tebalPutih)
    tulisTeksGradien(ctx, teks, x, y, rupa.px, rupa.isi, '#FFFFFF', rupa.tebalPutih, false, rupa.font);
  ctx.restore();
}

function buatGambar(teks: string, lebar: number, rupa: Rupa): HTMLCanvasElement {
  const tinggi = Math.ceil(1.4 * rupa.px) + (rupa.bayang ? Math.ceil(0.07 * rupa.px) : 0);
  const ctx = buatPermukaan(RAPAT * (lebar + 2 * tepi(rupa)), RAPAT * (tinggi + 2 * tepi(rupa)));
  ctx.scale(RAPAT, RAPAT);
  lukis(ctx, teks, tepi(rupa), garisTengah(rupa), rupa);
  return ctx.canvas;
}

function dalam<K, V>(peta: Map<K, V>, kunci: K, nilai: V): V {
  peta.set(kunci, nilai);
  return nilai;
}

/**
 * A game's outlined texts. Painting one takes two strokes and two fills, so a text that stays is painted once and
 * stamped from then on; looking it up builds no key and allocates nothing.
 */
export function buatCacheTeks<Huruf extends string>(setelan: SetelanCacheTeks<Huruf>) {
  const { huruf, bawaan, panjangMaks = 60, kemunculan = 1 } = setelan;
  const namaFont = new Map<Huruf, Map<number, string>>();
  const lebarTeks = new Map<string, Map<string, number>>();
  const entri = new Map<string, Entri[]>();
  /** The oldest first. */
  let bergambar: Entri[] = [];
  const rupa: Rupa = { font: '', px: 0, isi: '', garis: '', tebal: 0, tebalPutih: 0, bayang: true };
  let pengukur: CanvasRenderingContext2D | undefined;
  let catatan = 0;
  let awalJendela = Number.NEGATIVE_INFINITY;
  let dibuat = 0;
  let dilewati = 0;

  /** The text for a context's `font`. */
  function font(px: number, jenis: Huruf = bawaan): string {
    const menurutPx = namaFont.get(jenis) ?? dalam(namaFont, jenis, new Map<number, string>());
    const ada = menurutPx.get(px);
    if (ada) return ada;
    catatan++;
    return dalam(menurutPx, px, `${huruf[jenis].bobot} ${px}px ${huruf[jenis].keluarga}`);
  }

  /** Forgets all but the texts that have a picture. */
  function rapikan() {
    namaFont.clear();
    lebarTeks.clear();
    for (const [teks, daftar] of entri) {
      const sisa = daftar.filter(({ gambar }) => gambar);
      if (sisa.length) entri.set(teks, sisa);
      else entri.delete(teks);
    }
    catatan = 0;
  }

  function ukur(teks: string, px: number, jenis: Huruf = bawaan): number {
    if (catatan > CATATAN_MAKS) rapikan();
    const nama = font(px, jenis);
    const menurutTeks = lebarTeks.get(nama) ?? dalam(lebarTeks, nama, new Map<string, number>());
    const ada = menurutTeks.get(teks);
    if (ada !== undefined) return ada;
    pengukur ??= buatPermukaan(4, 4);
    pengukur.font = nama;
    catatan++;
    return dalam(menurutTeks, teks, pengukur.measureText(teks).width);
  }

  function cariEntri(teks: string): Entri {
    const daftar = entri.get(teks) ?? dalam<string, Entri[]>(entri, teks, []);
    for (let i = 0; i < daftar.length; i++) if (rupaSama(daftar[i], rupa)) return daftar[i];
    const isi = typeof rupa.isi === 'string' ? rupa.isi : [...rupa.isi];
    const baru = { ...rupa, isi, dilihat: 0, sejak: Number.NEGATIVE_INFINITY, gambar: null };
    daftar.push(baru);
    catatan++;
    return baru;
  }

  function layakDibuat(satu: Entri): boolean {
    const kini = performance.now();
    if (kini - satu.sejak > INGAT_MS) {
      satu.sejak = kini;
      satu.dilihat = 0;
    }
    if (++satu.dilihat < kemunculan) return false;
    if (kini - awalJendela > JENDELA_MS) {
      awalJendela = kini;
      dibuat = 0;
    }
    return ++dibuat <= GAMBAR_SEJENDELA;
  }

  /** The picture of a text in the present look; null while it is to be painted directly. */
  function ambilGambar(teks: string, lebar: number): HTMLCanvasElement | null {
    if (rupa.px > PX_MAKS || teks.length > panjangMaks) return null;
    const satu = cariEntri(teks);
    if (satu.gambar || dilewati || !layakDibuat(satu)) return satu.gambar;
    if (bergambar.length >= GAMBAR_MAKS) for (const tua of bergambar.splice(0, GAMBAR_MAKS / 4)) tua.gambar = null;
    bergambar.push(satu);
    satu.gambar = buatGambar(teks, lebar, satu);
    return satu.gambar;
  }

  /** Writes a text with its middle line at y, and returns its width. The context is left as it was. */
  function tulis(
    ctx: CanvasRenderingContext2D,
    teks: string,
    x: number,
    y: number,
    px: number,
    isi: IsiTeks,
    opsi: OpsiTeks<Huruf> = TANPA_OPSI,
  ): number {
    if (!teks) return 0;
    const { huruf: jenis, maksW, align } = opsi;
    const penuh = maksW ? ukur(teks, px, jenis) : 0;
    rupa.px = Math.round(2 * (maksW && penuh > maksW ? Math.max(PX_MIN, (px * maksW) / penuh) : px)) / 2;
    rupa.font = font(rupa.px, jenis);
    rupa.isi = isi;
    rupa.garis = opsi.garis ?? setelan.garis;
    rupa.tebal = opsi.tebal ?? 0.24 * rupa.px;
    rupa.tebalPutih = opsi.tebalPutih ?? 0;
    rupa.bayang = opsi.bayang !== false;
    const lebar = ukur(teks, rupa.px, jenis);
    const kiri = align === 'left' ? x : x - (align === 'right' ? lebar : lebar / 2);
    const gambar = ambilGambar(teks, lebar);
    if (!gambar) lukis(ctx, teks, kiri, y, rupa);
    else ctx.drawImage(gambar, kiri - tepi(rupa), y - garisTengah(rupa), gambar.width / RAPAT, gambar.height / RAPAT);
    return lebar;
  }

  /** Runs a warm-up of glyphs: nothing that it writes is kept. */
  function tanpaCache<T>(kerja: () => T): T {
    dilewati++;
    try {
      return kerja();
    } finally {
      dilewati--;
    }
  }

  /** For when fonts have arrived: what was measured and painted with a stand-in is wrong now. */
  function kosongkan() {
    entri.clear();
    bergambar = [];
    rapikan();
  }

  return { tulis, ukur, font, tanpaCache, kosongkan };
}
