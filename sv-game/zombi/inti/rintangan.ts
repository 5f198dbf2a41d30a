/*
 * Settles what a zombie meets on one step along the road. A step is the stretch from `dari` to
 * `ke`, open at its start and closed at its end, so steps that join never decide the same edge
 * twice. Outcomes go into timers and flags on the shared state `S` and, as events, into `S.ev`.
 */
import { LAJU_ZOMBI } from '../../shared/zombi/aksi';
import { BONUS_ZOMBI, RINTANGAN_ZOMBI, type RintanganLintasan, ROMBONGAN_ZOMBI } from './lintasan';
import type { KeadaanZombi, RintanganRonde } from './tipe';

const SEPARUH_ZOMBI = 0.35;
const JANGKAU_BONUS = 0.8;
/** The animals set out so that a walking zombie meets them in mid-road. */
const PICU_ROMBONGAN = (LAJU_ZOMBI * ROMBONGAN_ZOMBI.mulai) / ROMBONGAN_ZOMBI.laju;
const UJUNG_ROMBONGAN = 6.6;
/** Pushed back this far before an obstacle, the zombie meets it again. */
const JARAK_ULANG = 2;

/** Whether a zombie at x reaches into one of the obstacle's spans. */
export function menutupi({ tutup }: RintanganLintasan, x: number): boolean {
  for (const rentang of tutup) {
    // Bare touching is no hit. With a span from 1.5 to 2, x = 1 reaches 1.35 and misses, while x =
    // 1.2 reaches 1.55 and hits.
    if (x + SEPARUH_ZOMBI > rentang[0] && x - SEPARUH_ZOMBI < rentang[1]) return true;
  }
  return false;
}

export function jalankanRombongan(S: KeadaanZombi, dt: number) {
  for (const r of S.rintangan) {
    if (r.jenis !== 'rombongan') continue;
    if (S.pos >= r.z - PICU_ROMBONGAN) r.jalan = true;
    if (r.jalan && Math.abs(r.rx) < UJUNG_ROMBONGAN) r.rx -= r.sisi * ROMBONGAN_ZOMBI.laju * dt;
  }
}

function menabrak(S: KeadaanZombi, r: RintanganRonde): boolean {
  if (r.jenis === 'rombongan') {
    const { panjang, mulai } = ROMBONGAN_ZOMBI;
    return Math.abs(S.x - r.rx) < panjang / 2 + SEPARUH_ZOMBI && Math.abs(r.rx) <= mulai;
  }
  if (r.jenis === 'palang' && S.y >= RINTANGAN_ZOMBI.palang.tinggi - 0.05) return false;
  return menutupi(r, S.x);
}

function kenaRintangan(S: KeadaanZombi, r: RintanganRonde) {
  const { jenis, i } = r;
  r.kena = true;
  S.lolosBeruntun = 0;
  // The streak is already lost here. The cushion spares the zombie only the stop or the slowdown,
  // and one hit uses it up, whatever time it had left.
  if (S.bantal > 0) {
    S.bantal = 0;
    S.ev.push({ t: 'mental', jenis, i });
    return;
  }
  const akibat = RINTANGAN_ZOMBI[jenis];
  if ('henti' in akibat) {
    S.henti = Math.max(S.henti, akibat.henti);
    // Metres over seconds: 1.5 m in 0.5 s would give a speed of 3.
    S.mundurLaju = akibat.mundur / akibat.henti;
  } else {
    const diarungi = akibat.dalam * (S.diUdara ? 0.3 : 1);
    S.lambat = akibat.lambat;
    S.lambatSisa = 'lama' in akibat ? akibat.lama : diarungi / (LAJU_ZOMBI * akibat.lambat) + akibat.sesudah;
  }
  S.ev.push({ t: 'kena', jenis, i });
}

function lintasi(S: KeadaanZombi, r: RintanganRonde) {
  const { jenis, i } = r;
  r.lewat = true;
  if (S.matiRintangan > 0 || S.pegas > 0) {
    r.tersapu = true;
    S.ev.push({ t: 'sapu', jenis, i });
  } else if (menabrak(S, r)) kenaRintangan(S, r);
  else S.ev.push({ t: 'lolos', jenis, i, beruntun: ++S.lolosBeruntun });
}

/** Decides every obstacle whose front edge the zombie has crossed on its way from `dari` to `ke`. */
export function periksaRintangan(S: KeadaanZombi, dari: number, ke: number) {
  for (const r of S.rintangan) {
    const muka = r.z - RINTANGAN_ZOMBI[r.jenis].dalam / 2 - (r.jenis === 'rombongan' ? 0.6 : 0);
    // With the front edge at 50, the obstacle is armed again only below 48, so a small push back
    // does not decide it twice.
    if (r.lewat && ke < muka - JARAK_ULANG) {
      r.lewat = r.kena = r.tersapu = r.jalan = false;
      r.rx = r.sisi * ROMBONGAN_ZOMBI.mulai;
    } else if (!r.lewat && dari < muka && muka <= ke) lintasi(S, r);
  }
}

export function periksaBonus(S: KeadaanZombi, dari: number, ke: number) {
  for (const bonus of S.bonus) {
    if (bonus.diambil || bonus.z <= dari || bonus.z > ke || Math.abs(S.x - bonus.x) > JANGKAU_BONUS) continue;
    const { jenis, i } = bonus;
    bonus.diambil = true;
    // The kind is also the name of its timer in `S`. A second bonus restarts the time and does not
    // add to it.
    S[jenis] = BONUS_ZOMBI[jenis].lama;
    if (jenis === 'pegas') {
      S.diUdara = false;
      S.vy = 0;
    }
    S.ev.push({ t: 'bonus', jenis, i });
  }
}
