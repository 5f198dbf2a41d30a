// What lies over the picture of a WIN gift.
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { gambarAvatar } from '../../kanvas/gambar/avatar';
import type { LayarEfek } from '../efek/tipe';
import { type Ctx, HURUF_TEKS_2D, jalurKotakBulat, tulisTeks } from '../kuas';
import { DETIK_PUNCAK_WIN, type EntriVideoWin, LAMA_VIDEO_WIN } from './antre';

/**
 * The looks of both teams, along with the sound and the confetti colours that the running scene
 * takes from here.
 */
export const RUPA_WIN = {
  maju: {
    warna: '#36B35A',
    gelap: '#1F6B3A',
    muda: '#BFF5C9',
    besar: '#FFE14A',
    garis: '#6B3A00',
    miring: -0.05,
    tanda: 'WIN +',
    nama: 'Tim Maju',
    lanjut: 'LANJUT · WIN naik',
    suara: 't2MomenWinPlus',
    konfeti: ['#FFD23F', '#36B35A', '#FFFFFF', '#FF7A2F', '#3FA9F5'],
  },
  mundur: {
    warna: '#8E44C9',
    gelap: '#4A1D6E',
    muda: '#E6C8FF',
    besar: '#FF8A8A',
    garis: '#3A0A3A',
    miring: 0.05,
    tanda: 'WIN −',
    nama: 'Tim Mundur',
    lanjut: 'LANJUT · WIN turun',
    suara: 't2MomenWinMinus',
    konfeti: ['#B05CC8', '#E2463A', '#FFFFFF', '#FFD23F', '#7A3FB0'],
  },
} as const;

/**
 * Paints the path that is already laid, so the caller must draw the shape first. The fill, stroke
 * and line width stay set afterwards.
 */
function pelat(ctx: Ctx, isi: string, garis: string, tebal: number) {
  ctx.fillStyle = isi;
  ctx.fill();
  ctx.strokeStyle = garis;
  ctx.lineWidth = tebal;
  ctx.stroke();
}

function gambarPengirim(ctx: Ctx, { W, H }: LayarEfek, { tim, n, nama, av, per }: EntriVideoWin, t: number) {
  const rupa = RUPA_WIN[tim];
  const w = Math.min(0.62 * W, 430);
  // The plate slides in during the first 0.35 seconds, from -44 to 16.
  const x = 16 - 60 * (1 - jepitSatu(t / 0.35));
  const y = H * (H >= W ? 0.2 : 0.24);
  const pengirim = nama.replace(/^@/, '') || 'Penonton';
  // The one named is not counted again: three givers show as one name and "+2".
  const lain = per.size > 1 ? ` · +${per.size - 1} pengirim` : '';
  // 80 on the left for the avatar and 16 on the right stay free of text.
  const opsi = { align: 'left', garis: '#120c1c', maksW: w - 96, font: HURUF_TEKS_2D } as const;
  jalurKotakBulat(ctx, x, y, w, 74, 18);
  pelat(ctx, 'rgba(14,10,24,0.86)', rupa.warna, 4);
  gambarAvatar(ctx, pengirim, av, x + 40, y + 37, 28, { tebal: 4, garis: rupa.warna });
  tulisTeks(ctx, pengirim, x + 80, y + 26, 24, '#fff', opsi);
  tulisTeks(ctx, `${rupa.tanda}${n} · ${rupa.nama}${lain}`, x + 80, y + 53, 16, rupa.muda, opsi);
}

function gambarKataBesar(ctx: Ctx, { W, H }: LayarEfek, { tim, n }: EntriVideoWin, u: number) {
  const { tanda, besar, garis, miring } = RUPA_WIN[tim];
  const ukuran = Math.round(Math.min(0.26 * W, 0.16 * H, 200));
  // `u` is seconds since the climax. The words grow from 0.4 to 1.25 in a quarter of a second,
  // then shrink by 1.2 a second and stay at 1 from about 0.46 on.
  const skala = u < 0.25 ? 0.4 + (0.85 * u) / 0.25 : 1.25 - Math.min(0.25, 1.2 * (u - 0.25));
  ctx.save();
  ctx.transform(skala, 0, 0, skala, W / 2, 0.36 * H);
  ctx.rotate(miring);
  tulisTeks(ctx, `${tanda}${n}`, 0, 0, ukuran, besar, { garis, garisTebal: 0.14 * ukuran, maksW: 0.92 * W });
  ctx.restore();
}

function gambarStatus(ctx: Ctx, { W, H }: LayarEfek, { tim }: EntriVideoWin, jeda: boolean) {
  const teks = jeda ? 'JEDA ADIL · video berjalan' : RUPA_WIN[tim].lanjut;
  const y = H * (H >= W ? 0.62 : 0.86);
  // The font must be set before measuring, or the plate would be sized for whatever was drawn
  // last.
  ctx.font = `bold 17px ${HURUF_TEKS_2D}`;
  const w = ctx.measureText(teks).width + 34;
  // A corner radius of half the height gives the plate round ends.
  jalurKotakBulat(ctx, (W - w) / 2, y - 17, w, 34, 17);
  pelat(ctx, jeda ? 'rgba(26,18,40,0.88)' : RUPA_WIN[tim].gelap, '#FFD23F', 2.5);
  tulisTeks(ctx, teks, W / 2, y, 17, '#FFE9A8', { font: HURUF_TEKS_2D, maksW: w - 20 });
}

/**
 * The alpha is set once here and the three painters inherit it, so the texts fade together with
 * the picture under them.
 */
export function gambarTulisanWin(ctx: Ctx, R: LayarEfek, entri: EntriVideoWin, t: number, alfa: number) {
  ctx.save();
  ctx.globalAlpha = alfa;
  gambarPengirim(ctx, R, entri, t);
  if (t >= 3.55) gambarKataBesar(ctx, R, entri, t - DETIK_PUNCAK_WIN);
  // Once the video's time is over, the plate changes from the pause to the news that play goes on.
  gambarStatus(ctx, R, entri, t < LAMA_VIDEO_WIN);
  ctx.restore();
}

function gambarTengah(ctx: Ctx, { W, H }: LayarEfek, video: HTMLVideoElement, skala: number) {
  const w = skala * video.videoWidth;
  const h = skala * video.videoHeight;
  ctx.drawImage(video, (W - w) / 2, (H - h) / 2, w, h);
}

/** The videos are upright: on a wide canvas one stands before a dimmed copy of itself. */
export function gambarVideo(ctx: Ctx, R: LayarEfek, video: HTMLVideoElement, alfa: number) {
  const { W, H } = R;
  // The scale at which the video covers the canvas, with the excess cut off at the edges. The
  // video's size must be known by now, since it is 0 before the metadata has loaded.
  const penuh = Math.max(W / video.videoWidth, H / video.videoHeight);
  ctx.save();
  ctx.globalAlpha = alfa;
  // On a 1600 by 900 canvas a 1080 by 1920 video covers at about 1.48 as the dim copy, and stands
  // in front at 0.47, some 506 wide and 900 high. An upright or square canvas gets the covering
  // picture alone.
  if (W > H) {
    ctx.fillStyle = 'rgba(8,10,20,0.82)';
    ctx.fillRect(0, 0, W, H);
    ctx.globalAlpha = 0.35 * alfa;
    gambarTengah(ctx, R, video, penuh);
    ctx.globalAlpha = alfa;
  }
  gambarTengah(ctx, R, video, W > H ? H / video.videoHeight : penuh);
  ctx.restore();
}
