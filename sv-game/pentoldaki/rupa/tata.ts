import { saringReal } from '../../shared/bersih/saring';

export const KAMERA_PENTOLDAKI = {
  /** Metres in view: the width in portrait, the height in landscape. */
  tegakK: 9.4,
  datarK: 8,
  /** Where the cart stands, as a share of the width, and the ground line, of the height. */
  tegakX: 0.585,
  datarX: 0.55,
  tegakY: 0.5,
  datarY: 0.5,
  /** Follow rate a second, to which the cart's speed adds. */
  ikut: 4,
  /** The strongest zoom, and the cart's place in it. */
  dekat: 1.18,
  dekatTemu: 0.6,
  /** The metre that it looks at when the cart lies in the pond. */
  akhirKolam: -5.9,
} as const;

export const TATA_LAYAR_PENTOLDAKI = {
  /** Of the top space: the most, that which shrinks nothing yet, and that from which the HUD takes its narrow form. */
  atasMaks: 0.35,
  atasBebas: 0.12,
  atasSempit: 0.15,
  /** How fast the scene shrinks with the top space, and how far. */
  susut: 1.2,
  skalaMin: 0.72,
  /** Share of the play band by which the ground line rises at the smallest scale. */
  angkatTanah: 0.08,
  unitDatar: 1.45,
  /** HUD units above the play band. */
  pita: 43.5,
  pitaSempit: 33,
  /** The play band's bottom, as a share of the height. */
  bawahTegak: 0.73,
  bawahDatar: 0.68,
} as const;

/** Lengths are pixels. */
export interface TataPentoldaki {
  /** Share of the height that the streamer keeps free at the top. */
  atas: number;
  /** Landscape. */
  datar: boolean;
  /** Scale of scene and HUD under the top space. */
  sAtas: number;
  sempit: boolean;
  /** The HUD's unit. */
  u: number;
  /** The edges of the play band and the ground line at the camera's focus, from the top of the screen. */
  pitaAtas: number;
  pitaBawah: number;
  tanah: number;
}

/** Places the play band on a screen; the camera and the HUD both go by it. */
export function hitungTataPentoldaki(w: number, h: number, ruangAtas: unknown = 0): TataPentoldaki {
  const TATA = TATA_LAYAR_PENTOLDAKI;
  const atas = saringReal(ruangAtas, 0, TATA.atasMaks, 0);
  const datar = w > h;
  const sAtas = Math.max(TATA.skalaMin, 1 - Math.max(0, atas - TATA.atasBebas) * TATA.susut);
  const sempit = atas > TATA.atasSempit;
  const unitDasar = (Math.min(w, (h * 9) / 16) / 100) * (datar ? TATA.unitDatar : 1);
  const u = unitDasar * sAtas;
  const pitaAtas = atas * h + u * (sempit ? TATA.pitaSempit : TATA.pita);
  const pitaBawah = h * (datar ? TATA.bawahDatar : TATA.bawahTegak);

  // The ground keeps the share of the band that it has without a top space.
  const pitaDasar = unitDasar * TATA.pita;
  const fokus = h * (datar ? KAMERA_PENTOLDAKI.datarY : KAMERA_PENTOLDAKI.tegakY);
  const angkat = ((1 - sAtas) / (1 - TATA.skalaMin)) * TATA.angkatTanah;
  const bagian = (fokus - pitaDasar) / Math.max(1, pitaBawah - pitaDasar) - angkat;
  return { atas, datar, sAtas, sempit, u, pitaAtas, pitaBawah, tanah: pitaAtas + bagian * (pitaBawah - pitaAtas) };
}
