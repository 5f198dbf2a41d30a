// The pictures of a special move, each with what is painted in its place.
import { jalurElips, SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { BERKAS_JURUS } from '../../../shared/tanjakan/jurus';
import type { Tim } from '../../../shared/tim';
import { gradienBulat } from '../../kanvas/gambar/cahaya';
import type { EfekVideo } from '../efek/efek-video';
import type { LayarEfek } from '../efek/tipe';
import { type Ctx, mintaGambar2d, tarikGaris } from '../kuas';

const berkas = (nama: string) => `wilayah/${nama}.webp`;

/**
 * Three of the names come from the shared table; the strike's picture is named here by the caller.
 */
const rupa = (tim: Tim, serang: string) => ({
  potret: berkas(BERKAS_JURUS[tim].potret),
  tokoh: berkas(BERKAS_JURUS[tim].jurus),
  kubah: berkas(BERKAS_JURUS[tim].kubah),
  serang: berkas(serang),
});

/** Each figure is drawn facing its team's direction. */
export const RUPA_JURUS = {
  maju: {
    ...rupa('maju', 'efek-tebas'),
    arah: 1,
    warna: { label: '#7CFFC4', nyala: '#7CFFC4', badan: '#173a2c', mata: '#9BF7C8', tebas: '#B8FFE0' },
    pendar: gradienBulat([
      [0, 'rgba(120,255,200,0.05)'],
      [0.85, 'rgba(120,255,200,0.35)'],
      [1, 'rgba(120,255,200,0)'],
    ]),
  },
  mundur: {
    ...rupa('mundur', 'efek-tangan'),
    arah: -1,
    warna: { label: '#FF8A3A', nyala: '#FF6A1A', badan: '#2a0c08', mata: '#FF7A1A', tebas: '#FF7A1A' },
    pendar: gradienBulat([
      [0, 'rgba(255,90,20,0.05)'],
      [0.85, 'rgba(255,90,20,0.4)'],
      [1, 'rgba(255,90,20,0)'],
    ]),
  },
} as const;

/**
 * Both teams share this picture, so it stands outside the table above.
 */
export const BERKAS_RETAK = berkas('retak-layar');

/**
 * What the painters need from the scene that runs them. `waktu` is a function, so one object made
 * at the start keeps giving the present time.
 */
export interface PentasJurus {
  R: LayarEfek;
  efekVideo?: EfekVideo | null;
  /** The move's own clock. */
  waktu(): number;
}

/**
 * Lays the cracks over the canvas, moved towards the side where the team's figure stands.
 */
export function gambarRetak(ctx: Ctx, { W, H }: LayarEfek, tim: Tim, alfa: number) {
  if (alfa <= 0) return;
  const gambar = mintaGambar2d(BERKAS_RETAK);
  ctx.save();
  ctx.globalAlpha = alfa;
  if (gambar) {
    // The larger ratio makes the picture cover both sides, plus a tenth. A 500 by 500 picture on a
    // 1000 by 500 canvas gets 2.2 and becomes 1100 by 1100; with arah 1 it then moves 120 to the
    // left.
    const skala = 1.1 * Math.max(W / gambar.width, H / gambar.height);
    const w = skala * gambar.width;
    const h = skala * gambar.height;
    // Screen blending lets the black parts of the picture leave the canvas as it was.
    ctx.globalCompositeOperation = 'screen';
    ctx.drawImage(gambar, (W - w) / 2 - 0.12 * W * RUPA_JURUS[tim].arah, (H - h) / 2 - 0.1 * H, w, h);
  } else {
    // With no picture, 14 white lines run out from one point at even angles, each as long as the
    // canvas is wide.
    for (let i = 0; i < 14; i++) {
      const sudut = (SEPUTARAN * i) / 14;
      tarikGaris(ctx, W / 2, 0.4 * H, W / 2 + W * Math.cos(sudut), 0.4 * H + W * Math.sin(sudut), '#FFFFFF', 2);
    }
  }
  ctx.restore();
}

/**
 * Paints the dome around (x, y) and then its video on top. Both the full-screen scene and the road
 * view use it, so place, size and alpha come from the caller, and a dome too small or too faint to
 * see costs nothing.
 */
export function gambarKubah(
  ctx: Ctx,
  pentas: PentasJurus,
  tim: Tim,
  x: number,
  y: number,
  skala: number,
  alfa: number,
) {
  if (skala <= 0.01 || alfa <= 0.01) return;
  const { W, H } = pentas.R;
  const lebar = 1.25 * W * skala;
  const gambar = mintaGambar2d(RUPA_JURUS[tim].kubah);
  ctx.save();
  ctx.globalAlpha = alfa;
  if (gambar) {
    const tinggi = (lebar * gambar.height) / gambar.width;
    ctx.globalCompositeOperation = 'screen';
    // The point (x, y) lies 82% of the way down the picture, so most of the dome rises above it.
    ctx.drawImage(gambar, x - lebar / 2, y - 0.82 * tinggi, lebar, tinggi);
  } else {
    // The transform makes the dome's radius 1 and its centre the origin. The arc from PI to 0 then
    // runs over the top and leaves the upper half.
    ctx.transform(0.55 * lebar, 0, 0, 0.55 * lebar, x, y);
    ctx.fillStyle = RUPA_JURUS[tim].pendar(ctx);
    ctx.beginPath();
    ctx.arc(0, 0, 1, Math.PI, 0);
    ctx.fill();
  }
  ctx.restore();

  const { video } = BERKAS_JURUS[tim];
  const rasio = pentas.efekVideo?.rasio(video);
  // No player, or no ratio yet, means no video. This must come before the divisions by `rasio`
  // below.
  if (!rasio) return;
  const h = 1.05 * H * skala;
  // `rasio` is height over width, so the width is h / rasio. The video follows `x` but stays
  // centred on the canvas's height, whatever `y` is.
  pentas.efekVideo?.gambar(ctx, video, pentas.waktu(), x - h / rasio / 2, (H - h) / 2, h / rasio, h, 0.85 * alfa);
}

/** The figure, `h` high, with its feet at (x, y). */
export function gambarFigur(ctx: Ctx, tim: Tim, x: number, y: number, h: number, alfa: number) {
  const { tokoh, warna } = RUPA_JURUS[tim];
  const gambar = mintaGambar2d(tokoh);
  ctx.save();
  ctx.globalAlpha = alfa;
  if (gambar) {
    const w = (h * gambar.width) / gambar.height;
    ctx.drawImage(gambar, x - w / 2, y - h, w, h);
  } else {
    ctx.fillStyle = warna.badan;
    jalurElips(ctx, x, y - 0.45 * h, 0.18 * h, 0.45 * h);
    ctx.fill();
    ctx.fillStyle = warna.mata;
    ctx.fillRect(x - 0.06 * h, y - 0.86 * h, 0.12 * h, 0.03 * h);
  }
  ctx.restore();
}

/** A wind slash or a lava hand, `w` wide around (x, y). Both pictures point right. */
export function gambarSerangan(ctx: Ctx, tim: Tim, x: number, y: number, w: number, alfa: number) {
  const { serang, warna, arah } = RUPA_JURUS[tim];
  const gambar = mintaGambar2d(serang);
  ctx.save();
  ctx.globalAlpha = alfa;
  // Moves the origin to the strike's centre and, with arah -1, mirrors it. Picture and arc can
  // then both be drawn pointing right.
  ctx.transform(arah, 0, 0, 1, x, y);
  if (gambar) {
    const h = (w * gambar.height) / gambar.width;
    ctx.drawImage(gambar, -w / 2, -h / 2, w, h);
  } else {
    ctx.strokeStyle = warna.tebas;
    ctx.lineWidth = 4;
    ctx.beginPath();
    ctx.arc(0, 0, 0.4 * w, -0.8, 0.8);
    ctx.stroke();
  }
  ctx.restore();
}
