import { titikJangkar } from '../../runtime/kanvas/sprite/letak';
import { tabelKunci } from '../../shared/bersih/saring';
import type { Sisi } from '../../shared/tangga/sisi';
import type { SpriteTangga } from '../aset/atlas';
import { ambilSprite, spriteTanpaGambar } from '../aset/pemuat';

interface UkuranPahlawan {
  /** The share of the screen's height that it fills at full size. */
  tinggi: number;
  /** The widths of its light outline and of the dark one around that, in canvas units at that size. */
  garis: readonly [dalam: number, luar: number];
}

/** A figure that faces the viewer and stands on the screen's bottom edge. Its points are in the sprite's units. */
export interface PahlawanDepan extends UkuranPahlawan {
  jenis: 'depan';
  sprite: string;
  /** Its picture is cut off at this edge, which must stay outside the screen. */
  tepi?: 'kiri' | 'kanan';
  /** The share of its height by which it is sunk. */
  turun?: number;
  wajah: readonly number[];
  lempar: readonly number[];
}

/** A figure seen from the side, in a pose before its throw and one after. `lempar` names a point of both. */
export interface PahlawanSamping extends UkuranPahlawan {
  jenis: 'samping';
  sprite: string;
  spriteB: string;
  lempar: string;
}

export type Pahlawan = PahlawanDepan | PahlawanSamping;

/** By lane key. It holds the classic lanes; the melayang version adds its own when it starts. */
// biome-ignore format: a table
export const PAHLAWAN = tabelKunci<Pahlawan | undefined>({
  naik1: { jenis: 'depan', sprite: 'naik.naik1-balon-peri.pahlawan', wajah: [171, 390], lempar: [230, 115], tinggi: 0.5, garis: [12, 4.5] },
  // Any lower, and his face is behind the name plate.
  naik2: { jenis: 'samping', sprite: 'naik.naik2-sepatu-pegas.samping-A', spriteB: 'naik.naik2-sepatu-pegas.samping-B-tanpa-lemparan', lempar: 'tanganLempar', tinggi: 0.68, garis: [11, 4.5] },
  naik3: { jenis: 'depan', sprite: 'naik.naik3-jimat-angin.pahlawan', wajah: [259, 192], lempar: [162, 90], tinggi: 0.575, garis: [12, 4.5] },
  naik4: { jenis: 'depan', sprite: 'naik.naik4-roket-langit.pahlawan', tepi: 'kiri', wajah: [461, 284], lempar: [699, 238], tinggi: 0.54, garis: [13, 4.5] },
  turun1: { jenis: 'samping', sprite: 'turun.turun1.monyet-samping-A', spriteB: 'turun.turun1.monyet-samping-B-tanpa-kulit', lempar: 'tanganLempar', tinggi: 0.48, garis: [11, 4.5] },
  turun2: { jenis: 'samping', sprite: 'turun.turun2.badak-samping-A', spriteB: 'turun.turun2.badak-samping-B', lempar: 'cula', tinggi: 0.4, garis: [11, 4.5] },
  turun3: { jenis: 'depan', sprite: 'turun.turun3.bayang-pahlawan', turun: 0.05, wajah: [164, 190], lempar: [39, 324], tinggi: 0.575, garis: [12, 4.5] },
  turun4: { jenis: 'depan', sprite: 'turun.turun4.naga-pahlawan', tepi: 'kanan', wajah: [230, 170], lempar: [52, 285], tinggi: 0.54, garis: [13, 4.5] },
});

/** A figure wider than this many times its height leans on its side's edge. */
const RASIO_LEBAR = 1.4;

/** Gives a further lane its hero, from the frame's points `wajah` and `lempar`. Without the frame it gets none. */
export function tambahPahlawan(lajur: string, sisi: Sisi, sprite: string) {
  const bingkai = spriteTanpaGambar(sprite);
  if (!bingkai) return;
  const tepiSisi = sisi === 'naik' ? 'kiri' : 'kanan';
  PAHLAWAN[lajur] = {
    ...{ jenis: 'depan', sprite, tepi: bingkai.w > RASIO_LEBAR * bingkai.h ? tepiSisi : undefined },
    ...{ wajah: titikJangkar(bingkai, 'wajah'), lempar: titikJangkar(bingkai, 'lempar') },
    ...{ tinggi: bingkai.data?.tinggi ?? 0.45, garis: [12, 4.5] },
  };
}

/** The hero's picture before or after its throw; null while it is not loaded. */
export const spritePahlawan = (pahlawan: Pahlawan, poseB: boolean): SpriteTangga | null =>
  ambilSprite(poseB && pahlawan.jenis === 'samping' ? pahlawan.spriteB : pahlawan.sprite);

export function adaSeniPahlawan(lajur: string): boolean {
  const pahlawan = PAHLAWAN[lajur];
  return Boolean(pahlawan && spritePahlawan(pahlawan, false) && spritePahlawan(pahlawan, true));
}
