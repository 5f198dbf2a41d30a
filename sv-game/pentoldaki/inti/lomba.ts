/*
 * Moves the cart by one time step and settles what that costs the two ends of the course.
 * `langkahLomba` lets host and pushes run first, which fills `arus` with each team's metres and
 * coins, and adds them to the cart's own speed for a wished position. What lies beyond an end is
 * charged to its HP, and the position is clamped to the course. Obstacles between the old and the
 * new position are met after that, judged by the sweep time set earlier in the same step, and the
 * push duel comes last.
 */
import { jepit } from '../../shared/bersih/saring';
import { langkahAdu } from './adu';
import { type ArusTim, alirkanDorong } from './dorong';
import { lajuSendiri, langkahHost } from './host';
import { RINTANGAN_PENTOLDAKI } from './lintasan';
import { kabarkan, type Mesin } from './mesin';
import { ALIRAN_DORONG_PENTOLDAKI, AMBANG_HP_PENTOLDAKI, TOLERANSI } from './tetapan';
import type { KeadaanPentoldaki, PerTim, PoseHostPentoldaki, RintanganPentoldaki, UjungPentoldaki } from './tipe';

const MEDAN_HP = {
  gerbang: { hp: 'hpGerbang', maks: 'hpGerbangMax' },
  gerobak: { hp: 'hpGerobak', maks: 'hpGerobakMax' },
} as const;

/** Less than this is what rounding leaves of an end whose every HP was paid for. */
const HP_HABIS = 1e-6;
/** Metres that the cart must fall back below an obstacle to meet it again. */
const JARAK_ULANG = 2;

/** The metres of a team's pushes that go `lebih` beyond the end cost that end their coins. */
function hantam(mesin: Mesin, sisi: UjungPentoldaki, lebih: number, { meter, koin }: ArusTim) {
  if (lebih <= 0 || koin <= 0) return;
  const { S } = mesin;
  const { hp, maks } = MEDAN_HP[sisi];
  const sebelum = S[hp];
  // With 4 m for 2 coins and 1 m beyond the end, 0.5 HP go. The cap matters when the cart's own
  // movement adds to the overshoot: an end never loses more than the coins of this step.
  const sisa = sebelum - koin * Math.min(1, lebih / meter);
  S[hp] = sisa <= HP_HABIS ? 0 : sisa;
  // Books the HP really lost: 5 coins against a last HP count as 1.
  S.akun.hp[sisi] += sebelum - S[hp];
  for (const p of AMBANG_HP_PENTOLDAKI) {
    const batas = p * S[maks] + HP_HABIS;
    // Reports a threshold in the step that crosses it, so one heavy step can report several. Of
    // 300 HP, 0.6 is reached at 180.
    if (sebelum > batas && S[hp] <= batas) kabarkan(mesin, { t: 'ambang', sisi, p });
  }
}

/** The speed that the cart has without pushes in this step. */
function gerakSendiri(S: KeadaanPentoldaki, dt: number, ditahan: boolean): number {
  const { host } = S;
  if (host.henti > 0) {
    // A rest within the tolerance counts as over, so rounding does not add a step to the stop.
    host.henti = host.henti - dt > TOLERANSI ? host.henti - dt : 0;
    return -host.mundurLaju;
  }
  // Pushes of `mundur` hold the host where he is, and at the gate he waits. A knock-back, handled
  // above, goes on regardless of both.
  return ditahan || S.pos >= S.A.panjang ? 0 : lajuSendiri(S);
}

function poseHost({ host, pos, A }: KeadaanPentoldaki, ditahan: boolean): PoseHostPentoldaki {
  if (host.udara) return 'lompat';
  if (host.henti > 0) return 'macet';
  if (ditahan) return 'tertahan';
  return pos >= A.panjang ? 'gerbang' : 'jalan';
}

function lintasi(mesin: Mesin, rintangan: RintanganPentoldaki) {
  const { S } = mesin;
  const { jenis, i, z } = rintangan;
  const { tinggi, henti, mundur } = RINTANGAN_PENTOLDAKI[jenis];
  // Set whatever the outcome, so the obstacle is not met again before the cart has dropped far
  // enough below it.
  rintangan.lewat = true;
  // Sweeping comes before the height check: during a push and shortly after it the host need not
  // jump.
  if (S.matiRintangan > TOLERANSI) {
    rintangan.tersapu = true;
    kabarkan(mesin, { t: 'sapu', jenis, i, z });
  } else if (S.host.y >= tinggi - TOLERANSI) {
    kabarkan(mesin, { t: 'lolos', jenis, i, z, beruntun: ++S.lolosBeruntun });
  } else {
    rintangan.kena = true;
    S.lolosBeruntun = 0;
    // A second hit never shortens a stop that is still running.
    S.host.henti = Math.max(S.host.henti, henti);
    S.host.mundurLaju = mundur / henti;
    kabarkan(mesin, { t: 'kena', jenis, i, z });
  }
}

function periksaRintangan(mesin: Mesin, dari: number) {
  const { rintangan: semua, pos } = mesin.S;
  for (const rintangan of semua) {
    if (!rintangan.lewat) {
      // Open at the start and closed at the end: a step from 23.9 to 24 meets the obstacle at 24,
      // the next one from 24 does not. Moving backwards meets nothing.
      if (dari < rintangan.z && rintangan.z <= pos) lintasi(mesin, rintangan);
    } else if (pos < rintangan.z - JARAK_ULANG) rintangan.lewat = rintangan.kena = rintangan.tersapu = false;
  }
}

/** One step of the race. `arus` is a scratch record. */
export function langkahLomba(mesin: Mesin, dt: number, arus: PerTim<ArusTim>) {
  const { S } = mesin;
  const { maju, mundur } = arus;
  S.waktu += dt;
  langkahHost(mesin, dt);
  alirkanDorong(S, dt, arus);
  S.matiRintangan = maju.jalan || mundur.jalan ? ALIRAN_DORONG_PENTOLDAKI.sesudah : Math.max(0, S.matiRintangan - dt);

  const dari = S.pos;
  const ke = dari + maju.meter - mundur.meter + gerakSendiri(S, dt, mundur.jalan) * dt;
  hantam(mesin, 'gerbang', ke - S.A.panjang, maju);
  hantam(mesin, 'gerobak', -ke, mundur);
  S.pos = jepit(ke, 0, S.A.panjang);
  // Taken from the clamped position, so a cart pressed against an end has speed 0.
  S.vMaju = (S.pos - dari) / dt;
  S.host.keadaan = poseHost(S, mundur.jalan);

  periksaRintangan(mesin, dari);
  langkahAdu(mesin, dt, arus);
}
