// Joints of the figures that are put together from frames.
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';

/** A design's place in a list of `jumlah`, whatever its number. */
export const nomorDesain = (desain: number, jumlah: number) => ((Math.trunc(desain) % jumlah) + jumlah) % jumlah || 0;

/** Where a joint comes to lie from its frame's pivot, when the frame is scaled and turned. */
export const sendiX = (sendi: Titik, skala: number, sudut: number) =>
  skala * (sendi[0] * Math.cos(sudut) - sendi[1] * Math.sin(sudut));
export const sendiY = (sendi: Titik, skala: number, sudut: number) =>
  skala * (sendi[0] * Math.sin(sudut) + sendi[1] * Math.cos(sudut));

/** The hip sinks as the stride widens. */
export const tinggiPinggul = (tungkai: number, sudutA: number, sudutB: number, sudutMin: number) =>
  tungkai * Math.cos(Math.max(Math.abs(sudutA), Math.abs(sudutB), sudutMin));
