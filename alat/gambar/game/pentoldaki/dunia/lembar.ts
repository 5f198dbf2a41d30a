// Sheets and frames of drawings that are measured in centimetres.
import type { IdTemaPentoldaki } from '../../../../../sv-game/shared/pentoldaki';
import { bingkai, isiBingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { kuasPada, rona } from '../gaya';

/** Brushes for the road, and for the middle band, which is shown at about half its size. */
export const KUAS_JALAN = kuasPada(125);
export const KUAS_LATAR = kuasPada(135);

export const sentimeter = (pxm: number, rancangan: Rancangan): Bingkai =>
  bingkai({ ...rancangan, skala: pxm / 100, ciri: { pxm } });

/** A thing that stands on the origin, with room for its shadow. */
export const berdiri = (kunci: string, lebar: number, tinggi: number, gambar: () => string): Rancangan => ({
  kunci,
  kotak: [-lebar / 2, 12 - tinggi, lebar / 2, 12],
  gambar,
});

/** The air between the road and the middle band, which keeps the figures the strongest colours on the screen. */
const UDARA: Record<IdTemaPentoldaki, [warna: string, kuat: number]> = {
  kampung: ['#C4E6E0', 0.24],
  kebunteh: ['#C8E8DC', 0.22],
  pantai: ['#FFDDB8', 0.26],
  pasarmalam: ['#4A3A88', 0.06],
};

export const lembarTema = (tema: IdTemaPentoldaki, tinggi: number, pxm: number, isi: Rancangan[]): Lembar => ({
  berkas: `arena/tema-${tema}.webp`,
  awalan: `tema-${tema}.`,
  size: [2048, tinggi],
  ciri: { grup: `tema:${tema}` },
  bingkai: isi.map((satu) => sentimeter(pxm, { ...satu, gambar: () => rona(isiBingkai(satu), ...UDARA[tema]) })),
});

export const lembarArena = (nama: string, tinggi: number, isi: Bingkai[]): Lembar => ({
  berkas: `arena/${nama}.webp`,
  awalan: `${nama}.`,
  size: [2048, tinggi],
  ciri: { grup: 'arena' },
  bingkai: isi,
});
