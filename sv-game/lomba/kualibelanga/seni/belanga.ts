// Si Belanga from his parts.
import type { Titik } from '../../../runtime/kanvas/sprite/tipe';
import { ambilMilik } from '../../../shared/bersih/saring';
import { type Ctx, taruhLomba } from '../../mesin/kanvas';
import { gambarKilauLomba, titikSpriteLomba } from '../../mesin/seni';
import { PALET_KUALIBELANGA } from '../palet';
import type { PoseSaingan, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, gambarBagian, keluargaTermuat, SKALA_LOGIS_LOMBA as LOGIS } from './aset';
import { gambarBagianRig, gambarKarung, gambarPegangan, karungLengkapLomba, keadaanKarung, ukuranRig } from './karung';
import { RIG_KUALIBELANGA, SKALA_PELARI_LOMBA } from './rig';

const RIG = RIG_KUALIBELANGA.belanga;
const MEDALI = ATLAS_KUALIBELANGA['belanga.medali'];
const TANGAN_SUTIL = ATLAS_KUALIBELANGA['belanga.tangan-genggam-2'];

function acungSutil(ctx: Ctx, x: number, y: number) {
  // The tip is worked out with the same tilt of -8 that the hand is drawn with; change one without
  // the other and the turner leaves the fist. The hand comes last, to close over the handle.
  const ujung = titikSpriteLomba(TANGAN_SUTIL, TANGAN_SUTIL.titik.ujung, x, y, LOGIS, -8);
  gambarBagian(ctx, 'belanga.sutil-kecil', ujung[0], ujung[1], LOGIS * 1.15, -12);
  gambarBagian(ctx, 'belanga.tangan-genggam-2', x, y, LOGIS, -8);
}

/**
 * The first match wins: a raised turner above 0.5 hides the hands of 'kaget' and 'kesal'. Each
 * branch accounts for both hands, and `geser` moves the free ones along with the body.
 */
function tangan(ctx: Ctx, { t = 0, keadaan = 'tegak', ekspresi, angkatSutil = 0, lap = 0 }: PoseSaingan, geser: Titik) {
  const dx = geser[0];
  const dy = geser[1];
  if (ekspresi === 'pamer' || angkatSutil > 0.5) {
    acungSutil(ctx, dx + 96, dy - 182 + 3 * Math.sin(4 * t));
    // While he wipes, the towel takes the place of the hand that would hold the sack.
    if (lap > 0) gambarBagian(ctx, 'belanga.handuk-lap', dx + 16 + 24 * Math.sin(16 * t), dy - 192, LOGIS, -10);
    else gambarPegangan(ctx, RIG, keadaan, -1);
  } else if (ekspresi === 'kaget') {
    gambarBagian(ctx, 'belanga.tangan-buka', dx + 98, dy - 150, LOGIS, 12);
    gambarBagian(ctx, 'belanga.tangan-buka', dx - 92, dy - 150, LOGIS, -12, true);
  } else if (ekspresi === 'kesal') {
    // Added to one fist and taken from the other, so they shake in opposite directions, by 3 at
    // most.
    const getar = 3 * Math.sin(22 * t);
    gambarBagian(ctx, 'belanga.tangan-kepal', dx + 92, dy - 136 + getar, LOGIS);
    gambarBagian(ctx, 'belanga.tangan-kepal', dx - 86, dy - 136 - getar, LOGIS, 0, true);
  } else {
    gambarPegangan(ctx, RIG, keadaan, -1);
    gambarPegangan(ctx, RIG, keadaan, 1);
  }
}

function kilauMedali(ctx: Ctx, t: number, geser: Titik) {
  const { pos } = RIG.medali;
  const cakram = titikSpriteLomba(MEDALI, MEDALI.titik.cakram, pos[0] + geser[0], pos[1] + geser[1], LOGIS);
  // The glint's size pulses between 4.5 and 9.5.
  gambarKilauLomba(ctx, cakram[0] - 4, cakram[1] - 5, 7 + 2.5 * Math.sin(12 * t));
}

/**
 * Paints from back to front: the sack's two layers enclose the bowl, face and moustache, so he
 * stands inside it. The towel, medal and hands come after the front layer, and would vanish behind
 * it if drawn earlier.
 */
function gambar(ctx: Ctx, pose: PoseSaingan) {
  const { t = 0, keadaan = 'tegak', pita = PALET_KUALIBELANGA.belanga, ekspresi = 'sombong' } = pose;
  const geser = keadaanKarung(RIG, keadaan).geserBadan;
  // An expression without a face of its own in the rig gets the 'sombong' one.
  const wajah = ambilMilik(RIG.ekspresiPeta, ekspresi) ?? RIG.ekspresiPeta.sombong;
  taruhLomba(ctx, 0, 0, SKALA_PELARI_LOMBA);
  gambarKarung(ctx, RIG, keadaan, false, pita);
  gambarBagian(ctx, 'belanga.mangkuk', RIG.mangkukPusat[0] + geser[0], RIG.mangkukPusat[1] + geser[1], LOGIS);
  gambarBagian(ctx, wajah, RIG.wajah.pos[0] + geser[0], RIG.wajah.pos[1] + geser[1], LOGIS);
  gambarBagianRig(ctx, RIG.kumis, geser, 4.6 * Math.sin(5 * t));
  gambarKarung(ctx, RIG, keadaan, true, pita);
  gambarBagianRig(ctx, RIG.handuk, geser, 0, 1.5 * Math.sin(3 * t));
  gambarBagianRig(ctx, RIG.medali, geser);
  if (pose.kilau) kilauMedali(ctx, t, geser);
  // Gets the pose without the defaults filled in above. A missing `ekspresi` still ends in the
  // last branch, as 'sombong' does, unless `angkatSutil` raises the turner.
  tangan(ctx, pose, geser);
  // Undoes the placing and scaling of `taruhLomba`; an early return before this would shift
  // whatever is drawn next.
  ctx.restore();
}

/**
 * His own frames are not enough: the sack's must be there too, or he would be drawn without it.
 */
export const buatSeniBelanga = (): SeniKualibelanga<'belanga-rig'> | null =>
  keluargaTermuat('belanga.') && karungLengkapLomba(RIG) ? { ...ukuranRig(RIG), gambar } : null;
