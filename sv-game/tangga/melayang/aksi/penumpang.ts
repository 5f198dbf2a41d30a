import type { Ctx } from '../../seni/kanvas';
import { keadaanMelayang } from '../keadaan';
import { gambarPenonton, type OpsiPenonton, SKALA_PENONTON } from '../penonton/sosok';

/** How a supporter rides: he sits, or stands in one of the cheering poses. */
export interface Penumpang {
  x: number;
  y: number;
  pose: 'duduk' | 'bersorak' | 'melompat';
  cermin: boolean;
}

const opsi: OpsiPenonton = { tim: 'naik', k: 0.8 * SKALA_PENONTON, tanpaNama: true, nama: '', t: 0 };

/** The NAIK supporters that are shown, the best first. */
const pendukungNaik = () => keadaanMelayang.penontonM.naik;

/** Draws the supporter of this rank, if the team has one. */
export function gambarPenumpang(ctx: Ctx, nomor: number, t: number, { x, y, pose, cermin }: Penumpang) {
  const pendukung = pendukungNaik()[nomor];
  if (!pendukung) return;
  opsi.nama = pendukung.nama;
  opsi.av = pendukung.av;
  opsi.mahkota = pendukung.mahkota;
  opsi.pose = pose;
  opsi.jangkar = pose === 'duduk' ? 'duduk' : 'kaki';
  opsi.cermin = cermin;
  opsi.fase = nomor;
  opsi.t = t;
  gambarPenonton(ctx, x, y, opsi);
}
