/*
 * Subtracts a frame's pivot from its table pixels and multiplies by one shared scale. Points and
 * boxes go through the same sum, so they stay aligned with each other.
 */
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import type { Titik } from '../../../mesin/pentas';
import { SKALA_LEMBAR_PACU3 } from '../../seni/tata';
import { type BarisBingkaiAksi, BINGKAI_AKSI_PACU3, type BingkaiAksi, type TitikAksi } from './tabel';

// A frame's measures in stage units from its pivot. They hold whether or not its picture is loaded.

const SKALA = SKALA_LEMBAR_PACU3.aksi;

const titikDari = hafalkan((bingkai: BingkaiAksi, nama: string): Titik => {
  const { pivot, titik }: BarisBingkaiAksi = BINGKAI_AKSI_PACU3[bingkai];
  // For the head of 'onjai-lenting' this is (40.3 - 48.6, 19.1 - 169.3), or (-8.3, -150.2) before
  // scaling; negative y is above the pivot.
  return { x: (titik[nama][0] - pivot[0]) * SKALA, y: (titik[nama][1] - pivot[1]) * SKALA };
});

/**
 * The inner lookup takes any string and would throw on an unknown point, so this typed form admits
 * only names the frame has.
 */
export const titikBingkaiAksiPacu3 = <B extends BingkaiAksi>(bingkai: B, nama: TitikAksi<B>): Readonly<Titik> =>
  titikDari(bingkai, nama);

export const kotakBingkaiAksiPacu3 = hafalkan((bingkai: BingkaiAksi) => {
  const { pivot, size } = BINGKAI_AKSI_PACU3[bingkai];
  return { x0: -pivot[0] * SKALA, y0: -pivot[1] * SKALA, w: size[0] * SKALA, h: size[1] * SKALA };
});
