import { denganElipsis } from '../../../../sv-game/shared/bersih/nama';
import { formatAngka } from '../../../inti/dasar/angka';
import type { Gifter } from '../hitung';

// The picture that a streamer shares after a live: the three viewers who gave most, in the colours of the theme.

const LEBAR_KARTU_MVP = 1080;
const TINGGI_KARTU_MVP = 1350;

/** A file that is made here, not one of the pictures that come with the page. */
const BERKAS = { nama: ['kartu-mvp', 'png'].join('.'), jenis: 'image/png' };
const HURUF = "'Plus Jakarta Sans', system-ui, sans-serif";
const HURUF_TAMPIL = "'Chakra Petch', 'Plus Jakarta Sans', sans-serif";

export interface DataKartuMvp {
  game: { name: string /** Address of the card picture, "" without one. */; kartu: string };
  /** When the live was. */
  kapan: string;
  /** At most three, the best first. */
  juara: readonly Gifter[];
  /** Address of the brand's logo. */
  merek: string;
}

const angkaKartu = formatAngka;

// ---------------------------------------------------------------- what it is drawn with

type WarnaKartu = Record<'bg' | 'card2' | 'line' | 'text' | 'text2' | 'dim' | 'accentText', string>;

/** The theme's colours; a missing one is taken from the page's own background or text. */
function warnaTema(): WarnaKartu {
  const akar = getComputedStyle(document.documentElement);
  const { backgroundColor, color } = getComputedStyle(document.body);
  const warna = (nama: string, cadangan: string) => akar.getPropertyValue(nama).trim() || cadangan;
  return {
    bg: warna('--bg', backgroundColor),
    card2: warna('--card-2', backgroundColor),
    line: warna('--line', color),
    text: warna('--text', color),
    text2: warna('--text-2', color),
    dim: warna('--dim', color),
    accentText: warna('--accent-text', color),
  };
}

const muatHuruf = (): Promise<unknown> =>
  Promise.all([document.fonts.load(`800 96px ${HURUF}`), document.fonts.load(`700 48px ${HURUF_TAMPIL}`)]).catch(
    () => {},
  );

/** The picture once it can be drawn, null when it cannot. */
async function muatGambar(alamat: string): Promise<HTMLImageElement | null> {
  if (!alamat) return null;
  const gambar = new Image();
  gambar.decoding = 'async';
  return new Promise((jawab) => {
    gambar.onload = () => jawab(gambar);
    gambar.onerror = () => jawab(null);
    gambar.src = alamat;
  });
}

/** Fetches ahead what the picture needs: browsers share only for a short time after a tap. */
export const siapkanKartuMvp = ({ game, merek }: Pick<DataKartuMvp, 'game' | 'merek'>): Promise<unknown> =>
  Promise.all([muatHuruf(), muatGambar(game.kartu), muatGambar(merek)]);

/** The text as far as it fits into the width in the context's font. */
function potongTeksLebar(ctx: Pick<CanvasRenderingContext2D, 'measureText'>, teks: string, lebar: number): string {
  const muat = (isi: string) => ctx.measureText(isi).width <= lebar;
  if (muat(teks)) return teks;
  const huruf = [...teks];
  while (huruf.length > 1) {
    huruf.pop();
    if (muat(denganElipsis(huruf.join('')))) break;
  }
  return denganElipsis(huruf.join(''));
}

// ---------------------------------------------------------------- drawing

const KIRI = 84;
const KANAN = LEBAR_KARTU_MVP - KIRI;
const LEBAR_ISI = KANAN - KIRI;
const TINGGI_GAMBAR = 608;
const AWAL_PUDAR = Math.round(TINGGI_GAMBAR * 0.35);

interface OpsiTulis {
  font: string;
  warna: string;
  /** Cut to this width. */
  lebar?: number;
  rata?: CanvasTextAlign;
}

type Ctx = CanvasRenderingContext2D;

function tulis(ctx: Ctx, teks: string, x: number, y: number, { font, warna, lebar, rata = 'left' }: OpsiTulis): void {
  ctx.font = font;
  ctx.fillStyle = warna;
  ctx.textAlign = rata;
  ctx.fillText(lebar === undefined ? teks : potongTeksLebar(ctx, teks, lebar), x, y);
}

function garis(ctx: Ctx, y: number, warna: string): void {
  ctx.fillStyle = warna;
  ctx.fillRect(KIRI, y, LEBAR_ISI, 2);
}

/** The game's picture across the top, fading into the background. */
function gambarPita(ctx: Ctx, gambar: HTMLImageElement, bg: string): void {
  const skala = Math.max(LEBAR_KARTU_MVP / gambar.naturalWidth, TINGGI_GAMBAR / gambar.naturalHeight);
  const [lebar, tinggi] = [gambar.naturalWidth * skala, gambar.naturalHeight * skala];
  ctx.save();
  ctx.beginPath();
  ctx.rect(0, 0, LEBAR_KARTU_MVP, TINGGI_GAMBAR);
  ctx.clip();
  ctx.drawImage(gambar, (LEBAR_KARTU_MVP - lebar) / 2, (TINGGI_GAMBAR - tinggi) / 2, lebar, tinggi);
  ctx.fillStyle = bg;
  for (let y = AWAL_PUDAR; y < TINGGI_GAMBAR; y += 2) {
    ctx.globalAlpha = Math.min(1, ((y - AWAL_PUDAR) / (TINGGI_GAMBAR - AWAL_PUDAR)) ** 1.6);
    ctx.fillRect(0, y, LEBAR_KARTU_MVP, Math.min(2, TINGGI_GAMBAR - y));
  }
  ctx.restore();
}

function gambarJuara(ctx: Ctx, { nama, koin, gift }: Gifter, warna: WarnaKartu): void {
  tulis(ctx, nama, KIRI, 760, { font: `800 104px ${HURUF}`, warna: warna.text, lebar: LEBAR_ISI });
  // Who only donated has coins in the game and no gift.
  const jumlah = `${angkaKartu(koin)} koin${gift > 0 ? ` · ${angkaKartu(gift)} gift` : ''}`;
  tulis(ctx, jumlah, KIRI, 836, { font: `700 50px ${HURUF_TAMPIL}`, warna: warna.text2 });
}

function gambarTempat(ctx: Ctx, { nama, koin }: Gifter, tempat: number, warna: WarnaKartu): void {
  const y = 900 + 128 * (tempat - 2);
  const dasar = y + 72;
  garis(ctx, y, warna.line);
  ctx.fillStyle = warna.card2;
  ctx.beginPath();
  ctx.arc(KIRI + 34, dasar - 14, 34, 0, 2 * Math.PI);
  ctx.fill();
  const angka = { warna: warna.text2, rata: 'center' } as const;
  tulis(ctx, String(tempat), KIRI + 34, dasar - 1, { ...angka, font: `700 36px ${HURUF_TAMPIL}` });
  tulis(ctx, nama, KIRI + 96, dasar, { font: `700 46px ${HURUF}`, warna: warna.text, lebar: LEBAR_ISI - 380 });
  const jumlah = { font: `700 42px ${HURUF_TAMPIL}`, warna: warna.text2, rata: 'right' } as const;
  tulis(ctx, `${angkaKartu(koin)} koin`, KANAN, dasar, jumlah);
}

function gambarKaki(ctx: Ctx, { game, kapan }: DataKartuMvp, logo: HTMLImageElement | null, warna: WarnaKartu): void {
  const dasar = TINGGI_KARTU_MVP - 92;
  const lebar = LEBAR_ISI - 420;
  garis(ctx, dasar - 70, warna.line);
  tulis(ctx, game.name, KIRI, dasar, { font: `800 42px ${HURUF}`, warna: warna.text, lebar });
  tulis(ctx, kapan, KIRI, dasar + 44, { font: `600 32px ${HURUF}`, warna: warna.dim, lebar });
  tulis(ctx, 'Sorvani', KANAN, dasar + 18, { font: `800 40px ${HURUF}`, warna: warna.text2, rata: 'right' });
  if (logo) ctx.drawImage(logo, KANAN - ctx.measureText('Sorvani').width - 72, dasar - 34, 56, 56);
}

/** Draws the card; the result is a PNG. */
async function gambarKartuMvp(data: DataKartuMvp): Promise<Blob> {
  const warna = warnaTema();
  await muatHuruf();
  const [gambar, logo] = await Promise.all([muatGambar(data.game.kartu), muatGambar(data.merek)]);
  const kanvas = document.createElement('canvas');
  kanvas.width = LEBAR_KARTU_MVP;
  kanvas.height = TINGGI_KARTU_MVP;
  const ctx = kanvas.getContext('2d');
  if (!ctx) throw new Error('kartu_gagal');
  ctx.fillStyle = warna.bg;
  ctx.fillRect(0, 0, LEBAR_KARTU_MVP, TINGGI_KARTU_MVP);
  if (gambar) gambarPita(ctx, gambar, warna.bg);
  tulis(ctx, 'MVP LIVE INI', KIRI, 640, { font: `700 44px ${HURUF_TAMPIL}`, warna: warna.accentText });
  const [juara, ...lain] = data.juara;
  if (juara) gambarJuara(ctx, juara, warna);
  for (const [i, satu] of lain.slice(0, 2).entries()) gambarTempat(ctx, satu, i + 2, warna);
  gambarKaki(ctx, data, logo, warna);
  const isi = await new Promise<Blob | null>((jawab) => kanvas.toBlob(jawab, BERKAS.jenis));
  if (!isi) throw new Error('kartu_gagal');
  return isi;
}

// ---------------------------------------------------------------- sharing

const buatBerkas = (isi: BlobPart): File => new File([isi], BERKAS.nama, { type: BERKAS.jenis });

/** The device has a share sheet that takes pictures. */
export function bisaBagikanBerkas(): boolean {
  try {
    return typeof navigator.share === 'function' && navigator.canShare({ files: [buatBerkas(new Uint8Array(1))] });
  } catch {
    return false;
  }
}

/** Hands the card to the share sheet; false when the streamer closed it. */
export async function bagikanKartuMvp(data: DataKartuMvp, title: string): Promise<boolean> {
  const files = [buatBerkas(await gambarKartuMvp(data))];
  try {
    await navigator.share({ files, title });
    return true;
  } catch (galat) {
    if (galat instanceof DOMException && galat.name === 'AbortError') return false;
    throw galat;
  }
}
