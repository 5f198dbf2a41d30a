// The five seconds in which a special move has the whole screen.
import { campur, EASING } from '../../../runtime/kanvas/easing';
import { JURUS_WILAYAH } from '../../../shared/tanjakan/jurus';
import { gambarAvatar } from '../../kanvas/gambar/avatar';
import type { LayarEfek } from '../efek/tipe';
import { type Ctx, HURUF_TEKS_2D, mintaGambar2d, poligon, tarikGaris, tulisTeks } from '../kuas';
import { judul, type RupaNyala, tulisNyala } from '../layar/cetakan';
import type { EntriJurus } from './antre';
import { gambarFigur, gambarKubah, gambarRetak, type PentasJurus, RUPA_JURUS } from './jurus-lukis';
import { landai, landaiHalus } from './landai';

const [TERANG, GELAP] = ['#E9E9F0', '#16141C'];
const JARI_AVATAR = 22;
/** The title's band runs below the figure's face, in fractions of the height; the ribbons follow it. */
const Y_JUDUL = 0.62;
/**
 * A fixed distance in canvas units, unlike the title's height, so it does not shrink on a low
 * canvas.
 */
const JARAK_PITA = 150;

const rupaJudul = (nyala: string): RupaNyala => ({ warna: nyala, garis: '#000', tebal: 0.16, nyala, kabur: 0.24 });
const JUDUL = { maju: rupaJudul(RUPA_JURUS.maju.warna.nyala), mundur: rupaJudul(RUPA_JURUS.mundur.warna.nyala) };

/**
 * Builds the giver's block from one edge inwards. With arah 1 it starts at 0.06 W and runs right;
 * with arah -1 it starts at 0.94 W and runs left. On a canvas 1000 wide those edges are 60 and
 * 940.
 */
function gambarPengirim(ctx: Ctx, { W, H }: LayarEfek, { tim, km, by, av, n }: EntriJurus) {
  const { arah, potret, warna } = RUPA_JURUS[tim];
  const tepi = W * (0.5 - 0.44 * arah);
  // On a wide screen the figure's head would reach it.
  const atas = (H >= W ? 0.16 : 0.04) * H;
  const lebar = Math.min(0.2 * W, 150);
  const gambar = mintaGambar2d(potret);
  if (gambar)
    ctx.drawImage(gambar, arah > 0 ? tepi : tepi - lebar, atas, lebar, (lebar * gambar.height) / gambar.width);
  // The portrait's width is left free even when there is no picture to draw, so the text does not
  // jump once there is one.
  const x = tepi + arah * (lebar + 12);
  const opsi = { align: arah > 0 ? 'left' : 'right', garis: '#000', maksW: 0.55 * W } as const;
  // A name that is empty, or nothing but "@", falls back to a general word.
  const nama = by.replace(/^@/, '') || 'penonton';
  tulisTeks(ctx, JURUS_WILAYAH[km].label.toUpperCase(), x, atas + 38, 26, warna.label, opsi);
  gambarAvatar(ctx, nama, av, x + arah * JARI_AVATAR, atas + 84, JARI_AVATAR);
  const teks = n > 1 ? `${nama}  ×${n}` : nama;
  tulisTeks(ctx, teks, x + arah * (2 * JARI_AVATAR + 10), atas + 84, 20, '#FFF3C4', { ...opsi, font: HURUF_TEKS_2D });
}

/**
 * `j` runs from 0 to 1. At 0 the band has no height and the words are 1.35 times their size; at 1
 * the band is open and the words have shrunk to full fit.
 */
function gambarJudul(ctx: Ctx, { W, H }: LayarEfek, { tim, km }: EntriJurus, j: number) {
  const y = Y_JUDUL * H;
  // The shared text must hold ": " between its heading and its name, or `nama` is undefined. The
  // split drops the separator, so the colon is put back when the heading is drawn.
  const [kepala, nama] = JURUS_WILAYAH[km].jurus.split(': ');
  poligon(ctx, 'rgba(8,6,10,0.82)', -20, y - 70 * j, W + 20, y - 90 * j, W + 20, y + 80 * j, -20, y + 96 * j);
  ctx.save();
  ctx.translate(W / 2, y);
  ctx.rotate(-0.04);
  ctx.scale(1.35 - 0.35 * j, 1.35 - 0.35 * j);
  tulisTeks(ctx, `${kepala}:`, 0, -36, Math.min(56, 0.08 * W), '#fff', judul('#000', 10));
  tulisNyala(ctx, nama, 0, 26, Math.min(86, 0.12 * W), 0.94 * W, JUDUL[tim]);
  ctx.restore();
}

function gambarPitaWaktu(ctx: Ctx, { W, H }: LayarEfek, masuk: number) {
  const y = Y_JUDUL * H + JARAK_PITA;
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.save();
    // The two ribbons slide in from opposite sides and end at the centre, one 26 above `y` and one
    // 26 below, with light and dark swapped.
    ctx.translate(W / 2 + sisi * (1 - EASING.outCubic(masuk)) * W, y + 26 * sisi);
    ctx.rotate(-0.06);
    ctx.fillStyle = sisi < 0 ? TERANG : GELAP;
    ctx.fillRect(-0.55 * W, -24, 1.1 * W, 48);
    tulisTeks(ctx, 'WAKTU BERHENTI', 0, 0, 34, sisi < 0 ? GELAP : TERANG);
    ctx.restore();
  }
  tarikGaris(ctx, -10, y + 12, W + 10, y - 30, 'rgba(255,255,255,0.9)', 3);
}

/**
 * Draws the whole scene from the move's clock alone, so any `t` gives its own picture. The crack
 * flashes first, the figure enters from 0.4, the dome grows from 1.2, the title comes at 2.4 and
 * the ribbons at 3.1.
 */
export function gambarLayarJurus(ctx: Ctx, pentas: PentasJurus, entri: EntriJurus) {
  const { R } = pentas;
  const { W, H } = R;
  const { tim } = entri;
  const { arah } = RUPA_JURUS[tim];
  const t = pentas.waktu();
  const sisa = 1 - landai(t, 4.4, 5);
  ctx.save();
  ctx.globalAlpha = 0.55 * landai(t, 0, 0.4) * sisa;
  ctx.fillStyle = 'rgb(6,4,10)';
  ctx.fillRect(0, 0, W, H);
  ctx.globalAlpha = 1;
  // The three painters below set globalAlpha themselves and do not multiply it, so the closing
  // fade `sisa` has to go into the value they are given.
  gambarRetak(ctx, R, tim, landai(t, 0, 0.15) * (1 - landai(t, 1.4, 2)));
  const besar = 1.1 * landaiHalus(t, 1.2, 2.6);
  gambarKubah(ctx, pentas, tim, W * (0.5 - 0.2 * arah), 0.62 * H, besar, landai(t, 1.2, 1.6) * sisa);
  const masuk = landaiHalus(t, 0.4, 1.3);
  // With arah 1 the figure's centre moves from -0.3 W to 0.28 W; with arah -1 it comes from 1.3 W
  // to 0.72 W.
  const x = W * (0.5 - arah * campur(0.8, 0.22, masuk));
  gambarFigur(ctx, tim, x, 0.86 * H, Math.min(0.62 * H, 1.25 * W), masuk * sisa);

  ctx.globalAlpha = 1 - landai(t, 4.3, 4.8);
  // The upper bound is the moment when the alpha set above reaches 0.
  if (t > 2.4 && t < 4.8) gambarJudul(ctx, R, entri, landaiHalus(t, 2.4, 2.9));
  if (t > 3.1 && t < 4.8) gambarPitaWaktu(ctx, R, landai(t, 3.1, 3.4));
  ctx.globalAlpha = landai(t, 0.6, 1) * (1 - landai(t, 4.4, 4.9));
  gambarPengirim(ctx, R, entri);
  ctx.restore();
}
