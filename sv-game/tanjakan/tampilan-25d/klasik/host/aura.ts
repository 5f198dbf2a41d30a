/*
 * Both effects are worked out from the clock and the values passed in, with nothing kept between
 * frames. The bubble is an ellipse sized by the car's length, and the lines slide back along the
 * road's direction from the roof.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// What is drawn around the host car: the shield's bubble and the speed lines.
import { type Ctx, jalurElips } from '../../../../runtime/kanvas/jalur';
import {
  ADEGAN_25,
  isiBergaris,
  PX_PER_M,
  RENDER_25,
  SUDUT_JALAN,
  type TitikLayar,
  VEKTOR_U,
  VEKTOR_Z,
} from '../../../kanvas';

/** One half of the bubble; the car goes between the two. `sisa` are the shield's seconds left. */
export function gambarPerisai(ctx: Ctx, tanah: TitikLayar, panjang: number, sisa: number, depan: boolean): void {
  const { zoom } = RENDER_25.proj;
  // The bubble pulses between half and full strength and fades in its last 0.6 s: 0.3 s left
  // halves it.
  const kuat = jepitSatu(sisa / 0.6) * (0.75 + 0.25 * Math.sin(6 * RENDER_25.waktu));
  ctx.save();
  ctx.globalAlpha *= kuat * (depan ? 0.35 : 0.18);
  const y = tanah.y - 1.2 * VEKTOR_Z.y * zoom;
  jalurElips(ctx, tanah.x, y, ((panjang * PX_PER_M) / 2 + 26) * zoom, 64 * zoom, SUDUT_JALAN / 2);
  isiBergaris(ctx, depan ? 'rgba(127,216,255,0.18)' : 'rgba(127,216,255,0.3)', depan ? 3 * zoom : 0, '#7FD8FF');
  ctx.restore();
}

export function gambarGarisLaju(ctx: Ctx, atap: TitikLayar): void {
  const { diam } = ADEGAN_25;
  if (diam < 0.06) return;
  const { zoom } = RENDER_25.proj;
  const dx = (VEKTOR_U.x / PX_PER_M) * zoom;
  const dy = (VEKTOR_U.y / PX_PER_M) * zoom;
  ctx.save();
  ctx.lineCap = 'round';
  for (let i = 0; i < Math.round(16 * diam); i++) {
    const fase = (RENDER_25.waktu * (2.4 + ((1.7 * i) % 1)) + ((3.1 * i) % 1)) % 1;
    const mundur = (3.2 * fase - 0.9) * 46;
    const panjang = (22 + 30 * ((7.7 * i) % 1)) * diam;
    const x = atap.x - dx * mundur;
    const y = atap.y - dy * mundur + (((5.3 * i) % 1) - 0.2) * 78 * zoom;
    ctx.globalAlpha = (1 - fase) * 0.55 * diam;
    ctx.beginPath();
    ctx.moveTo(x, y);
    ctx.lineTo(x - dx * panjang, y - dy * panjang);
    isiBergaris(ctx, '', (1.5 + 1.5 * ((2.9 * i) % 1)) * zoom, '#FFFFFF');
  }
  ctx.restore();
}
