// A runner in his lane, between the layers of what pushes and holds him.
import type { Tim } from '../../../../shared/tim';
import { perTim } from '../../../../shared/tim';
import { type Ctx, gambarElipsLomba, taruhLomba } from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../../../mesin/tetapan';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import * as Tokoh from '../../tokoh';
import { gambarDorongDuaKubu, gambarDorongTungguDuaKubu, gambarKapalDorong, type OpsiDorong } from '../benda/dorong';
import { gambarGarisLaju, pecahan } from '../benda/efek';
import { gambarTahanDuaKubu, gerobakDiBelakang, type LapisTahan, type OpsiTahan } from '../benda/tahan';
import type { KonteksDuaKubuKualibelanga as Konteks, PoseDuaKubu } from '../konteks';
import { berupaGelembung, LAJUR_DUAKUBU_KUALIBELANGA as LAJUR, TINGGI_PELARI_DUAKUBU, xDiPanggung } from '../tetapan';
import { masihMenahan } from '../visual';
import { type Ekspresi, ekspresiKeadaan, LONCAT_SEFASE, POSE_TAHAN, poseDorong, tinggiLoncat } from './pose';

/**
 * Reused for each drawing: gambarSosok writes mood, hands, lid, shape and clock into it first, and
 * only the ribbon and `kibar` stay as set here.
 */
const kuali: Tokoh.PosePelari = { pita: WARNA.maju.utama, kibar: 1 };
const belanga: Tokoh.PoseSaingan = { pita: WARNA.mundur.utama };
const opsiDorong = perTim(
  (tim): OpsiDorong => ({ tim, dur: 0, hop: 0, fase: 0, tinggi: TINGGI_PELARI_DUAKUBU[tim], angkat: 0 }),
);
const opsiTahan = perTim((tim): OpsiTahan => ({ tim, dxMaks: 0, tinggi: TINGGI_PELARI_DUAKUBU[tim], angkat: 0 }));

const poseAwal = (tim: Tim): PoseDuaKubu => ({
  ...{ x: 0, y: 0, sk: 1, kaki: 0, a: null, tk: 0, ditahan: false, angkat: 0, hop: 0, tahan: [], dxMaks: 0 },
  tinggi: TINGGI_PELARI_DUAKUBU[tim],
  mentah: { x: 0, y: 0, sk: 1, kaki: 0 },
});

/** The rival's own moods, on the hero's face. */
function ekspresiKuali(ekspresi: Ekspresi): Tokoh.EkspresiPelari {
  if (ekspresi === 'kesal') return 'tekad';
  return ekspresi === 'sombong' || ekspresi === 'pamer' || ekspresi === 'tawa' ? 'bangga' : ekspresi;
}

/**
 * Picks the sack's shape from the height and progress of one hop. In a race the squash near the
 * ground wins over the phase: with a peak of 24, phase 0.02 is 1.5 high and gives 'mampat', while
 * phase 0.1 is 7.4 high and gives 'tinggi'.
 */
function bentukLoncat(hop: number, fase: number, lomba: boolean): Tokoh.BentukKarung {
  if (lomba && hop < 2.5) return 'mampat';
  if (fase < 0.22) return 'tinggi';
  return fase < 0.6 ? 'regang' : 'tegak';
}

/** One layer of all that holds a runner, with the origin at his foot. */
export function gambarLapisTahan(ctx: Ctx, tim: Tim, pose: PoseDuaKubu, lapis: LapisTahan, t: number) {
  const opsi = opsiTahan[tim];
  opsi.dxMaks = pose.dxMaks;
  // Turns the height back into the runner's own units, since the layers are drawn under his scale:
  // the result is the hop plus the lift of his push.
  opsi.angkat = (pose.kaki - pose.y) / pose.sk;
  for (const satu of pose.tahan) gambarTahanDuaKubu(ctx, satu, lapis, t, opsi);
}

/**
 * Fills the team's lasting pose record, which the cinema's light and the giver's plate read too.
 * The returned `gaya` is poseDorong's single record, so it must be used up before the next call
 * for either team.
 */
function catatPose({ inti, S, V, vis }: Konteks, tim: Tim, pose: PoseDuaKubu) {
  const { kaki, skala } = LAJUR[tim];
  pose.ditahan = inti.ditahan(tim);
  pose.tahan = vis.tahanAktif(tim);
  // A held runner has no running push, so tier 0 follows, and with it no lift, zigzag or shake.
  pose.a = pose.ditahan ? null : vis.dorongAktif(tim);
  pose.tk = pose.a?.tingkat ?? 0;
  const gaya = poseDorong(pose.tk, vis.umur(pose.a), pose.a?.dur ?? 0, tim);
  // Tiers above 7 shake him, more with each step: 8 by at most 0.96 and 10 by at most 2.88 stage
  // units.
  const getar = Math.max(0, pose.tk - 7) * 0.6 * 1.6 * Math.sin(47 * S.now);
  pose.hop = pose.ditahan ? 0 : tinggiLoncat(pose.tk, V.hop[tim], S.fase === 'lomba');
  pose.angkat = gaya.angkat * skala;
  pose.x = xDiPanggung(tim, V) + gaya.zigzag + getar;
  pose.y = kaki - pose.hop * skala - pose.angkat;
  pose.sk = skala;
  pose.kaki = kaki;
  // Free room on his right, ending 64 short of the stage's width and divided by his scale, as what
  // holds him is drawn in his own units.
  pose.dxMaks = (LEBAR_PANGGUNG_LOMBA - 64 - pose.x) / skala;
  return gaya;
}

function gambarSosok(D: Konteks, tim: Tim, pose: PoseDuaKubu, gaya: ReturnType<typeof poseDorong>, fase: number) {
  const { ctx, S } = D;
  const { ditahan, hop } = pose;
  const tahan = ditahan ? pose.tahan.find(masihMenahan) : undefined;
  const terjerat = tahan && POSE_TAHAN[tahan.jenis];
  const goyang = (terjerat?.goyang ?? 0) * Math.sin((terjerat?.laju ?? 0) * (tahan?.u ?? 0));
  const gigil = ditahan ? 0.05 * Math.sin(S.now * (berupaGelembung(tahan?.jenis) ? 18 : 9)) : 0;
  // What holds him decides first, then his push, then the state of the race; if nothing in the
  // list still holds him, the last two remain.
  const ekspresi = terjerat?.ekspresi ?? gaya.ekspresi ?? ekspresiKeadaan(D, tim, ditahan);
  const sosok = tim === 'maju' ? kuali : belanga;
  sosok.t = S.now;
  sosok.keadaan = ditahan ? 'mampat' : (gaya.keadaan ?? bentukLoncat(hop, fase, S.fase === 'lomba'));
  taruhLomba(ctx, 0, -hop - gaya.angkat, 1, goyang + gigil);
  if (tim === 'maju') {
    kuali.ekspresi = ekspresiKuali(ekspresi);
    kuali.tangan = terjerat?.tangan ?? gaya.tangan ?? 'pegang';
    kuali.tutupNaik = hop > 10 ? 6 : 0;
    Tokoh.gambarPelariKualibelanga(ctx, kuali);
  } else {
    belanga.ekspresi = ekspresi;
    belanga.kilau = ekspresi === 'pamer';
    belanga.angkatSutil = Number(belanga.kilau);
    Tokoh.gambarSainganKualibelanga(ctx, belanga);
  }
  ctx.restore();
}

function gambarPenunggu({ ctx, S, vis }: Konteks, tim: Tim, pose: PoseDuaKubu) {
  const dorong = vis.dorong(tim);
  if (!pose.ditahan || !dorong?.tunggu) return;
  // A cart behind him takes the near place, so the waiting push moves from 130 to 250 units back.
  const terhalang = pose.tahan.find(masihMenahan)?.jenis === 'gerobak' && gerobakDiBelakang(pose.dxMaks);
  taruhLomba(ctx, terhalang ? -250 : -130, 0, 0.75);
  gambarDorongTungguDuaKubu(ctx, dorong.tingkat, S.now, tim);
  ctx.restore();
}

/**
 * Draws from back to front with the origin at his foot on the ground, so the shadow stays down
 * while gambarSosok lifts the body. catatPose must come first, since the layers read the pose.
 */
export function gambarPelariDuaKubu(D: Konteks, tim: Tim) {
  const { ctx, inti, S, V, vis } = D;
  const t = S.now;
  V.pose[tim] ??= poseAwal(tim);
  const pose = V.pose[tim];
  const gaya = catatPose(D, tim, pose);
  const { a, tk } = pose;
  const opsi = opsiDorong[tim];
  opsi.dur = a?.dur ?? 0;
  opsi.hop = pose.hop;
  // The same product drives tinggiLoncat, so shape and height belong to the same moment of the
  // hop.
  opsi.fase = pecahan(LONCAT_SEFASE * V.hop[tim]);
  opsi.angkat = gaya.angkat;
  // The rear of the near runner's ship comes from gambarKapalBelakangMajuDuaKubu, ahead of both
  // lanes; the far one's belongs in his own stack.
  opsi.lapisKapal = tim === 'mundur' ? 'belakang' : undefined;

  taruhLomba(ctx, pose.x, pose.kaki, pose.sk);
  gambarElipsLomba(ctx, 0, 3 / pose.sk, 66, 12, 'rgba(58,36,16,.3)');
  if (!a && inti.lajuDorong(tim) > 0.5) gambarGarisLaju(ctx, tim, 1, t, 0.45);
  gambarLapisTahan(ctx, tim, pose, 'belakang', t);
  if (a) gambarDorongDuaKubu(ctx, tk, vis.umur(a), t, opsi, 'belakang');
  gambarPenunggu(D, tim, pose);
  gambarSosok(D, tim, pose, gaya, opsi.fase);
  if (a) gambarDorongDuaKubu(ctx, tk, vis.umur(a), t, opsi, 'depan');
  gambarLapisTahan(ctx, tim, pose, 'depan', t);
  ctx.restore();
}

/** The near lane's envelope is so tall that it would hide the far runner, so it comes before both lanes. */
export function gambarKapalBelakangMajuDuaKubu({ ctx, S, V, vis }: Konteks) {
  const dorong = vis.dorongAktif('maju');
  if (dorong?.tingkat !== 10) return;
  const u = vis.umur(dorong);
  taruhLomba(ctx, xDiPanggung('maju', V), LAJUR.maju.kaki, LAJUR.maju.skala);
  gambarKapalDorong(ctx, 'maju', u, S.now, poseDorong(10, u, dorong.dur, 'maju').angkat, 'belakang');
  ctx.restore();
}
