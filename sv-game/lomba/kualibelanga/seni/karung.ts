// The sack, and what else the two runners' art sets share.
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { ambilMilik } from '../../../shared/bersih/saring';
import { type Ctx, taruhLomba } from '../../mesin/kanvas';
import { gambarSpriteLomba } from '../../mesin/seni';
import { PALET_KUALIBELANGA } from '../palet';
import type { BentukKarung, PoseKarung, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, gambarBagian, SKALA_LOGIS_LOMBA, spriteTermuat, warnaiSpriteLomba } from './aset';
import { type BagianRig, type DefinisiRig, KEADAAN_KARUNG, RIG_KUALIBELANGA, SKALA_PELARI_LOMBA } from './rig';

export const keadaanKarung = (rig: DefinisiRig, keadaan: BentukKarung) =>
  ambilMilik(rig.karung, keadaan) ?? rig.karung.tegak;

/** The sack's whole frame or its front layer, with the ribbon in a colour. */
export function spriteKarungLomba(rig: DefinisiRig, keadaan: BentukKarung, depan: boolean, warna: string) {
  const karung = keadaanKarung(rig, keadaan);
  return warnaiSpriteLomba(depan ? karung.depan : karung.bingkai, karung.topeng, warna);
}

/** The masks are not needed: without one the ribbon stays grey. */
export const karungLengkapLomba = ({ karung }: DefinisiRig): boolean =>
  KEADAAN_KARUNG.every((keadaan) => spriteTermuat([karung[keadaan].bingkai, karung[keadaan].depan]));

export function gambarKarung(ctx: Ctx, rig: DefinisiRig, keadaan: BentukKarung, depan: boolean, warna: string) {
  gambarSpriteLomba(ctx, spriteKarungLomba(rig, keadaan, depan, warna), 0, 0, SKALA_LOGIS_LOMBA);
}

const pegangan: [number, number] = [0, 0];

/** Where a hand holds the lip in a state; `sisi` above 0 is the right one. Overwritten by the next call. */
function posisiPeganganKarung(rig: DefinisiRig, keadaan: BentukKarung, sisi: number): Titik {
  const { pos } = sisi > 0 ? rig.tanganPegang.kanan : rig.tanganPegang.kiri;
  const bibir = sisi > 0 ? 'bibirKanan' : 'bibirKiri';
  const kini = ATLAS_KUALIBELANGA[keadaanKarung(rig, keadaan).bingkai];
  const tegak = ATLAS_KUALIBELANGA[rig.karung.tegak.bingkai];
  for (let i = 0; i < 2; i++) {
    const geser = kini.titik[bibir][i] - kini.pivot[i] - (tegak.titik[bibir][i] - tegak.pivot[i]);
    pegangan[i] = pos[i] + geser * SKALA_LOGIS_LOMBA;
  }
  return pegangan;
}

/** A hand on the lip; `rapat` below 1 pulls it towards the middle. */
export function gambarPegangan(ctx: Ctx, rig: DefinisiRig, keadaan: BentukKarung, sisi: number, rapat = 1) {
  const { bingkai, putar, cermin } = sisi > 0 ? rig.tanganPegang.kanan : rig.tanganPegang.kiri;
  const letak = posisiPeganganKarung(rig, keadaan, sisi);
  gambarBagian(ctx, bingkai, letak[0] * rapat, letak[1], SKALA_LOGIS_LOMBA, putar, cermin);
}

/** A part at its place in the rig, moved with the body, and turned and lowered further as it is told. */
export function gambarBagianRig(ctx: Ctx, { bingkai, pos, putar = 0 }: BagianRig, geser: Titik, goyang = 0, turun = 0) {
  gambarBagian(ctx, bingkai, pos[0] + geser[0], pos[1] + geser[1] + turun, SKALA_LOGIS_LOMBA, putar + goyang);
}

/** What the page lays a runner out by. */
export const ukuranRig = ({ tinggiTotal, hidung }: DefinisiRig) => ({
  skala: SKALA_PELARI_LOMBA,
  tinggi: tinggiTotal * SKALA_PELARI_LOMBA,
  hidung: hidung[0] * SKALA_PELARI_LOMBA,
});

function gambar(ctx: Ctx, { pita = PALET_KUALIBELANGA.kuali, keadaan = 'tegak' }: PoseKarung) {
  taruhLomba(ctx, 0, 0, SKALA_PELARI_LOMBA);
  gambarKarung(ctx, RIG_KUALIBELANGA.kuali, keadaan, false, pita);
  gambarKarung(ctx, RIG_KUALIBELANGA.kuali, keadaan, true, pita);
  ctx.restore();
}

/** The sack with nobody in it. */
export const buatSeniKarung = (): SeniKualibelanga<'karung'> | null =>
  karungLengkapLomba(RIG_KUALIBELANGA.kuali) ? { gambar } : null;
