// Si Kuali from his parts.

import { DERAJAT } from '../../../runtime/kanvas/jalur';
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { ambilMilik } from '../../../shared/bersih/saring';
import { type Ctx, taruhLomba } from '../../mesin/kanvas';
import { gambarKeringatLomba, gambarSpriteLomba, sudutArahLomba, titikSpriteLomba } from '../../mesin/seni';
import { PALET_KUALIBELANGA } from '../palet';
import type { BentukKarung, PosePelari, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, gambarBagian, keluargaTermuat, SKALA_LOGIS_LOMBA as LOGIS, tintSpriteLomba } from './aset';
import { gambarBagianRig, gambarKarung, gambarPegangan, karungLengkapLomba, keadaanKarung, ukuranRig } from './karung';
import { type KeadaanKarung, RIG_KUALIBELANGA, SKALA_PELARI_LOMBA } from './rig';

const RIG = RIG_KUALIBELANGA.kuali;
/** Free hands sit on this circle round the middle of the body. */
const JARI_BAHU = 73.3;
/** How far each tail of the head tie swings, in degrees. */
const KIBAR_EKOR = [12, 15];
/**
 * These are used as signs, to mirror x and angles, and as the side of a held lip, where above 0
 * means right. They have to stay 1 and -1.
 */
const DEKAT = 1;
const JAUH = -1;

type TanganBebas = `kuali.tangan-${'kepal' | 'buka' | 'jempol'}`;

/** Which way a hand points as it is drawn. */
function arahAsal(id: TanganBebas): number {
  // The thumb frame counts as pointing straight up. Its ujung lies about 77 degrees up from the
  // pivot, so measuring it like the others would tilt the hand.
  const { pivot, titik } = ATLAS_KUALIBELANGA[id];
  return id === 'kuali.tangan-jempol' ? -90 : sudutArahLomba(pivot, titik.ujung);
}

/** A hand at the angle `letak` on the body that points towards `arah`; the far one mirrors both. */
function tanganBebas(
  ctx: Ctx,
  id: TanganBebas,
  geser: Titik,
  sisi: number,
  letak: number,
  arah: number,
  centong = false,
) {
  // Angles are in degrees with y growing downwards, so a negative one is above the middle: -32
  // puts the hand about 62 out and 39 up. The side flips x only.
  const x = RIG.badanPusat[0] + geser[0] + sisi * JARI_BAHU * Math.cos(letak * DERAJAT);
  const y = RIG.badanPusat[1] + geser[1] + JARI_BAHU * Math.sin(letak * DERAJAT);
  // Turns the hand by what is lacking from its drawn direction: a thumb wanted at -78 and drawn at
  // -90 turns by 12. The far hand is mirrored, so its turn changes sign as well.
  const putar = sisi * (arah - arahAsal(id));
  gambarBagian(ctx, id, x, y, LOGIS, putar, sisi === JAUH);
  if (!centong) return;
  const tangan = ATLAS_KUALIBELANGA[id];
  // The ladle hangs on the fingertip of the turned hand. The point is found without mirroring,
  // which holds because the ladle is only asked for in the near hand.
  const ujung = titikSpriteLomba(tangan, tangan.titik.ujung, x, y, LOGIS, putar);
  gambarBagian(ctx, 'ui.centong', ujung[0] - 4, ujung[1] - 6, LOGIS * 1.05, 16);
  // The hand is drawn again over the ladle, so that it seems to grip the handle.
  gambarBagian(ctx, id, x, y, LOGIS, putar);
}

/** One hand of the poses in which both are off the sack; false for any other pose. */
function tanganLepas(ctx: Ctx, { tangan, pegang, t = 0 }: PosePelari, geser: Titik, sisi: number): boolean {
  // In pompa the side sets the sign of the swing, so the arms move against each other: with the
  // sine at 1 the near hand points to 12 and the far one to -52.
  switch (tangan) {
    case 'angkat':
      tanganBebas(ctx, 'kuali.tangan-kepal', geser, sisi, -32, -64, sisi === DEKAT && pegang === 'centong');
      return true;
    case 'pompa':
      tanganBebas(ctx, 'kuali.tangan-kepal', geser, sisi, -12, -20 + sisi * 32 * Math.sin(18 * t));
      return true;
    case 'buka':
      tanganBebas(ctx, 'kuali.tangan-buka', geser, sisi, -18, -56 - sisi * 18 * Math.sin(14 * t));
      return true;
    default:
      return false;
  }
}

function tanganDepan(ctx: Ctx, pose: PosePelari, geser: Titik) {
  // The answer depends on the pose alone, not on the side. So when the far hand was drawn free
  // behind the body, this ends here too, and no hand appears twice.
  if (tanganLepas(ctx, pose, geser, DEKAT)) return;
  const { tangan, keadaan = 'tegak' } = pose;
  const rapat = tangan === 'peluk' ? 0.6 : 1;
  gambarPegangan(ctx, RIG, keadaan, JAUH, rapat);
  if (tangan === 'jempol') tanganBebas(ctx, 'kuali.tangan-jempol', geser, DEKAT, -14, -78);
  else gambarPegangan(ctx, RIG, keadaan, DEKAT, rapat);
}

/** The body when the chili burns. */
export const badanMerah = () => tintSpriteLomba('kuali.badan', '#E21E28', 0.62);

function badan(ctx: Ctx, { merah = 0, keringat = 0, ekspresi = 'senang' }: PosePelari, geser: Titik) {
  const dx = geser[0];
  const dy = geser[1];
  const pekat = ctx.globalAlpha;
  gambarBagian(ctx, 'kuali.badan', RIG.badanPusat[0] + dx, RIG.badanPusat[1] + dy, LOGIS);
  // The red body is laid over the normal one, with merah as its strength up to 1. Belly mark and
  // face come later and keep their colours.
  if (merah > 0.02) {
    ctx.globalAlpha = pekat * Math.min(1, merah);
    gambarSpriteLomba(ctx, badanMerah(), RIG.badanPusat[0] + dx, RIG.badanPusat[1] + dy, LOGIS);
    ctx.globalAlpha = pekat;
  }
  gambarBagianRig(ctx, RIG['dekal-perut'], geser);
  // An expression without an entry in the rig falls back to the happy face.
  const wajah = ambilMilik(RIG.ekspresiPeta, ekspresi) ?? RIG.ekspresiPeta.senang;
  gambarBagian(ctx, wajah, RIG.wajah.pos[0] + dx, RIG.wajah.pos[1] + dy, LOGIS);
  if (keringat > 0.05) {
    ctx.globalAlpha = pekat * Math.min(1, keringat);
    gambarKeringatLomba(ctx, dx - 60, dy - 190);
    gambarKeringatLomba(ctx, dx + 68, dy - 182);
    ctx.globalAlpha = pekat;
  }
}

/** Saves the context and, in flight, leans it with the sack's mouth. */
function condong(ctx: Ctx, karung: KeadaanKarung) {
  // Saved even when there is no lean, so the caller owes exactly one restore in either case.
  ctx.save();
  if (karung !== RIG.karung.terbang) return;
  const { bibirTengah, miringMulut } = karung;
  ctx.translate(bibirTengah[0], bibirTengah[1]);
  ctx.rotate(miringMulut * DERAJAT);
  ctx.translate(-bibirTengah[0], -bibirTengah[1]);
}

/** In flight the tails move with the knot, lest they come off it, but they do not lean: the wind holds them. */
function ekorIkat(ctx: Ctx, karung: KeadaanKarung, t: number, kibar: number) {
  // The turn opposite to the lean cancels it: with the canvas at 10 degrees the tails get -10 and
  // only their own swing is left.
  const tegak = karung === RIG.karung.terbang ? -karung.miringMulut : 0;
  condong(ctx, karung);
  for (let i = 1; i >= 0; i--) {
    const goyang = Math.sin(9 * t + 1.3 * i) * KIBAR_EKOR[i] * kibar;
    gambarBagianRig(ctx, RIG.ikatKepala.ekor[i], karung.geserBadan, tegak + goyang);
  }
  ctx.restore();
}

/**
 * Draws from back to front: tails, whole sack, far free hand and body, then the sack's front
 * layer, which covers the body inside, and last the near hand, head tie and lid. The sack's layers
 * stay outside the lean, so each leaning group opens and closes its own.
 */
function gambar(ctx: Ctx, pose: PosePelari) {
  const { t = 0, kibar = 1, keadaan = 'tegak', pita = PALET_KUALIBELANGA.kuali, tutupNaik = 0 } = pose;
  const { ikatKepala } = RIG;
  const karung = keadaanKarung(RIG, keadaan);
  const geser = karung.geserBadan;
  taruhLomba(ctx, 0, 0, SKALA_PELARI_LOMBA);
  ekorIkat(ctx, karung, t, kibar);
  gambarKarung(ctx, RIG, keadaan, false, pita);

  condong(ctx, karung);
  tanganLepas(ctx, pose, geser, JAUH);
  badan(ctx, pose, geser);
  ctx.restore();

  gambarKarung(ctx, RIG, keadaan, true, pita);

  condong(ctx, karung);
  tanganDepan(ctx, pose, geser);
  gambarBagianRig(ctx, ikatKepala.pita, geser);
  gambarBagianRig(ctx, ikatKepala.simpul, geser);
  // The canvas is already scaled, so the lift is divided by that scale to come out in the caller's
  // units. The minus sends the lid up.
  gambarBagianRig(ctx, RIG.tutup, geser, 0, -tutupNaik / SKALA_PELARI_LOMBA);
  ctx.restore();
  ctx.restore();
}

/**
 * How far the state lifts the body, in the same units as the drawn runner. A state that lowers it
 * gives 0.
 */
const naikBadan = (keadaan: BentukKarung) =>
  Math.max(0, -keadaanKarung(RIG, keadaan).geserBadan[1]) * SKALA_PELARI_LOMBA;

export const buatSeniKuali = (): SeniKualibelanga<'kuali-rig'> | null =>
  keluargaTermuat('kuali.') && keluargaTermuat('karung.ikat-') && karungLengkapLomba(RIG)
    ? { ...ukuranRig(RIG), naikBadan, gambar }
    : null;
