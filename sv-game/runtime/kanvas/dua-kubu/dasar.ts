/*
 * Merges a game's options with defaults once and returns the drawing tools that the other pieces
 * share. All text goes through the `tulis` that the game hands in, while pictures come from the
 * avatar loader or, until one is there, from a face made from the name. The tools keep no state of
 * their own between frames; only the measuring canvas is shared by the whole module.
 */
import { fmtAngka } from '../../../shared/angka';
import { perTim, type Tim } from '../../../shared/tim';
import { isiGaris } from '../isi-garis';
import { ambilAvatar } from './avatar';
import { EMAS, EMAS_TERANG, gradasiTegak, kotak } from './goresan';
import type { Ctx, Foto, OpsiTampilDuaKubu, OpsiTulis, PaletTim, PerTim, WarnaTeks } from './tipe';
import { buatKanvas, latarNama, wajahNama } from './wajah';

const PALET: PerTim<PaletTim> = {
  maju: { a: '#FF7A1A', b: '#FFB347', c: '#9A3F00' },
  mundur: { a: '#3E86E0', b: '#8EC9FF', c: '#123A6B' },
};
const LABEL: PerTim<string> = { maju: 'MAJU', mundur: 'MUNDUR' };

export interface OpsiAvatar {
  foto?: Foto;
  nama: string;
  /** Colour and width of the ring. */
  cincin?: string;
  tebal?: number;
}

/** What every piece draws with: the teams' looks and words, the text drawer, and the small ornaments. */
export type DasarTampil = ReturnType<typeof buatDasar>;

/**
 * Undefined until the first measurement; null means that no canvas could be made, and this is not
 * tried again.
 */
let kanvasUkur: ReturnType<typeof buatKanvas> | undefined;

function ukurTeks(teks: string, px: number, huruf: 'judul' | 'teks' = 'judul'): number {
  if (kanvasUkur === undefined) kanvasUkur = buatKanvas(4);
  // A rough width without a canvas: 10 characters at 20 px count as 110.
  if (!kanvasUkur) return teks.length * px * 0.55;
  const { ctx } = kanvasUkur;
  ctx.font =
    huruf === 'teks'
      ? `800 ${px}px "Plus Jakarta Sans", system-ui, sans-serif`
      : `400 ${px}px "Lilita One", "Arial Black", sans-serif`;
  return ctx.measureText(teks).width;
}

/** A picture that can be drawn now; drawing a broken one would throw. */
const siapDigambar = (foto: CanvasImageSource) => !('naturalWidth' in foto) || (foto.complete && foto.naturalWidth > 0);

export function buatDasar(opsi: OpsiTampilDuaKubu) {
  // The one option without a substitute, so its absence shows at once and not in the first frame.
  if (typeof opsi?.tulis !== 'function') throw new Error('createTampilDuaKubu: tulis wajib');
  const { garis = '#42170E', ikon, lebarTeks = ukurTeks } = opsi;
  // Merged colour by colour, so a game may replace a single one and keep the team's others.
  const P = perTim((tim) => ({ ...PALET[tim], ...opsi.palet?.[tim] }));
  const label = perTim((tim) => opsi.label?.[tim] ?? LABEL[tim]);
  // Built from the final label, so a changed word carries over: MAJU gives "Tim Maju".
  const TIM = perTim(
    (tim) => opsi.tim?.[tim] ?? `Tim ${label[tim].charAt(0).toUpperCase()}${label[tim].slice(1).toLowerCase()}`,
  );
  const PELARI = perTim((tim) => opsi.pelari?.[tim] ?? `SI ${label[tim]}`);

  const fmt = (nilai: unknown): string => fmtAngka(Number(nilai));

  function tulis(ctx: Ctx, teks: string, x: number, y: number, px: number, gaya: OpsiTulis, warna: WarnaTeks = '#fff') {
    opsi.tulis(ctx, teks, x, y, px, warna, gaya);
  }

  // An address is asked for again at each drawing, which is how a finished download replaces the
  // face made from the name.
  function gambarFoto(foto: Foto | undefined, nama: string): CanvasImageSource | null {
    if (typeof foto === 'string') return ambilAvatar(foto) ?? wajahNama(nama);
    return foto && siapDigambar(foto) ? foto : wajahNama(nama);
  }

  function avatar(ctx: Ctx, x: number, y: number, r: number, { foto, nama, cincin = '#fff', tebal }: OpsiAvatar) {
    const gambar = gambarFoto(foto, nama);
    if (gambar) ctx.drawImage(gambar, x - r, y - r, 2 * r, 2 * r);
    ctx.beginPath();
    ctx.arc(x, y, r, 0, Math.PI * 2);
    // The ring comes last and covers the picture's rim. Without a picture the same circle is
    // filled with the name's background. Its width is 5.76 at r = 48, and never under 2.5 by
    // default.
    isiGaris(ctx, gambar ? null : latarNama(nama), tebal ?? Math.max(2.5, r * 0.12), cincin);
  }

  /** A crown that stands on `y`. */
  function mahkota(ctx: Ctx, x: number, y: number, s = 1) {
    ctx.beginPath();
    ctx.moveTo(x - 12 * s, y);
    ctx.lineTo(x - 14 * s, y - 14 * s);
    ctx.lineTo(x - 6 * s, y - 7 * s);
    ctx.lineTo(x, y - 17 * s);
    ctx.lineTo(x + 6 * s, y - 7 * s);
    ctx.lineTo(x + 14 * s, y - 14 * s);
    ctx.lineTo(x + 12 * s, y);
    ctx.closePath();
    isiGaris(ctx, EMAS, 2.5, garis);
  }

  /** A pill in a team's colours around a short text. */
  function pil(ctx: Ctx, x: number, y: number, teks: string, tim: Tim, px = 22) {
    // The padding is 0.6 of the size on either side, and the radius is half the height: at 22 px
    // the pill is 33 high with a radius of 16.5.
    const w = lebarTeks(teks, px) + 1.2 * px;
    const { a, b } = P[tim];
    kotak(ctx, x - w / 2, y - 0.8 * px, w, 1.5 * px, 0.75 * px, gradasiTegak(ctx, y - px, y + px, b, a), 3, garis);
    tulis(ctx, teks, x, y - 1, px, { tebal: 0.2 * px });
  }

  /** A burst of rays, 0.8 s long. */
  function kilau(ctx: Ctx, x: number, y: number, umur: number) {
    const n = umur / 0.8;
    // Written as a negation so that NaN draws nothing either.
    if (!(n >= 0 && n <= 1)) return;
    ctx.save();
    // Multiplied, not set, so that a fade of the caller stays in force. At 0.4 s the rays are half
    // as strong and run from 45 to 66 px.
    ctx.globalAlpha *= 1 - n;
    ctx.beginPath();
    for (let i = 0; i < 8; i++) {
      const [cos, sin] = [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)];
      ctx.moveTo(x + cos * 30 * (1 + n), y + sin * 30 * (1 + n));
      ctx.lineTo(x + cos * 44 * (1 + n), y + sin * 44 * (1 + n));
    }
    isiGaris(ctx, null, 3, EMAS_TERANG);
    ctx.restore();
  }

  return { P, LABEL: label, TIM, PELARI, garis, ikon, lebarTeks, fmt, tulis, avatar, mahkota, pil, kilau };
}
