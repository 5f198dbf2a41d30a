/*
 * Takes a round through 'siap', 'lomba', 'akhir' and 'hasil', and then into 'siap' of the next
 * one. langkahFase adds dt to the phase time and makes at most one phase change a call; a running
 * race goes to langkahLomba, which moves both sides, then the clock, and settles the result once
 * the clock is full. rondeBaru, paksaMulai and keSisa change the same shared state between steps.
 */
import { bulatkan, jepit } from '../../../shared/bersih/saring';
import { AMBANG_SERI, PANJANG_LINTASAN } from '../../../shared/dua-kubu';
import { DAFTAR_TIM, type Tim, timLawan } from '../../../shared/tim';
import { nolPerTim } from '../../mesin/inti/keadaan';
import { TOLERANSI } from '../../mesin/tetapan';
import { alirkan, bukaArus, jumlahLaju, siram } from './arus';
import { jamBaru, LAMA_AKHIR_DUAKUBU, LAMA_SIAP_DUAKUBU, rondeKosong, sisaTahan } from './keadaan';
import { mulaiRondePendukung, podium3, podiumTim } from './pendukung';
import { akhiriTahan, geserTahan, pasangTahan } from './tahan';
import type { HasilDuaKubu, KeadaanDuaKubu, RuangDuaKubu } from './tipe';

/** Metres by which a side must lead to be the leader. */
const BATAS_PIMPIN = 2;

function aturJam(S: KeadaanDuaKubu, jam: number) {
  S.jam = jam;
  S.rata = (jam * PANJANG_LINTASAN) / S.durasi;
}

function mulaiLomba(ruang: RuangDuaKubu) {
  const { S, pancar } = ruang;
  // Taken out first, since the assignment below replaces S.tunda with an empty one.
  const { daftar, tahan } = S.tunda;
  Object.assign(S, jamBaru(S.A), { fase: 'lomba', tunda: { daftar: [], tahan: null } });
  for (const tunggu of daftar) bukaArus(S, tunggu);
  pancar({ e: 'mulai', ronde: S.ronde, tunda: daftar.length });
  if (!tahan) return;
  if (tahan.adu) pancar({ e: 'adu', tim: tahan.penahan, nama: tahan.nama, awal: true });
  pasangTahan(ruang, tahan);
}

export function rondeBerikut(ruang: RuangDuaKubu) {
  const { S } = ruang;
  // The old lead is booked before rondeKosong sets it to 0, or selisihBuku would stop coming to 0.
  S.akun.buang += S.gap;
  S.ronde++;
  Object.assign(S, rondeKosong(S.A));
  mulaiRondePendukung(ruang);
  // Waiting pushes outlive the reset, so their metres open the new round's sent totals.
  for (const { tim, m } of S.tunda.daftar) S.kirim[tim] += m;
  ruang.pancar({ e: 'siap', ronde: S.ronde });
}

/** Metres in flight always count, also those of a held side. */
function waktuHabis(ruang: RuangDuaKubu) {
  const { S } = ruang;
  // Must come before the gap is read: it empties both sides' streams into it, and they can still
  // turn the result.
  siram(S);
  S.lajuNow = nolPerTim();
  for (const tim of DAFTAR_TIM) akhiriTahan(ruang, tim);
  aturJam(S, S.durasi);
  S.tahan = nolPerTim();
  const selisih = Math.abs(S.gap);
  const seri = selisih < AMBANG_SERI - TOLERANSI;
  const menang = seri ? null : S.gap > 0 ? 'maju' : 'mundur';
  if (menang) S.win[menang]++;
  else S.seri++;
  const hasil: HasilDuaKubu = {
    ronde: S.ronde,
    menang,
    seri,
    gap: bulatkan(S.gap, 1) || 0,
    selisih,
    win: { ...S.win },
    dorong: { ...S.dorong },
    podium: podium3(S),
    podiumTim: podiumTim(S),
    pendukung: { ...S.anggota },
  };
  Object.assign(S, { hasil, fase: 'akhir', faseT: 0 });
  ruang.pancar({ e: 'akhir', hasil });
}

function gerakkanSisi(S: KeadaanDuaKubu, tim: Tim, detik: number) {
  // A step may be part held, part free. With a speed of 10, a step of 0.1 s and 0.04 s of hold
  // left, the side loses 0.4 m of lead to its rival, then runs 0.6 m and lets its pushes flow for
  // 0.06 s.
  const tertahan = Math.min(detik, sisaTahan(S, tim));
  const rugi = S.laju * tertahan;
  S.akun.geser[timLawan(tim)] += rugi;
  S.gap += tim === 'maju' ? -rugi : rugi;
  const bebas = detik - tertahan;
  S.lajuNow[tim] = 0;
  if (bebas <= TOLERANSI) return;
  S.jarak[tim] += S.laju * bebas;
  // Read before alirkan, which drops the streams that run dry in this step.
  S.lajuNow[tim] = jumlahLaju(S, tim);
  alirkan(S, tim, bebas);
}

function perbaruiPemimpin({ S, pancar }: RuangDuaKubu) {
  const dulu = S.pemimpin;
  // Within 2 m the old leader stays, so a close race does not flicker: 2.5 makes 'maju' leader, -1
  // changes nothing, -2.1 passes the lead to 'mundur' and sends 'salip'. The first leader of a
  // round is not announced.
  if (Math.abs(S.gap) > BATAS_PIMPIN) S.pemimpin = S.gap > 0 ? 'maju' : 'mundur';
  if (dulu && S.pemimpin && S.pemimpin !== dulu) pancar({ e: 'salip', tim: S.pemimpin });
}

/** Whole seconds that are left of the race. */
export const sisaDetik = (S: KeadaanDuaKubu): number => Math.max(0, Math.ceil(S.durasi - S.jam - TOLERANSI));

function langkahLomba(ruang: RuangDuaKubu, dt: number) {
  const { S } = ruang;
  // The last step is cut to the time left: at 59.95 of 60 s, a dt of 0.1 counts as 0.05.
  const detik = jepit(S.durasi - S.jam, 0, dt);
  // Both sides move on the old clock, because sisaTahan measures holds against S.jam.
  for (const tim of DAFTAR_TIM) gerakkanSisi(S, tim, detik);
  aturJam(S, S.jam + detik);
  for (const tim of DAFTAR_TIM) if (sisaTahan(S, tim) === 0) akhiriTahan(ruang, tim);
  perbaruiPemimpin(ruang);
  const n = sisaDetik(S);
  // hitungN holds the number sent last, so a second is announced once, however many steps fall
  // into it.
  if (n > 0 && n <= S.A.hitungAkhir && n !== S.hitungN) {
    S.hitungN = n;
    ruang.pancar({ e: 'hitung', n });
  }
  if (S.jam >= S.durasi - TOLERANSI) waktuHabis(ruang);
}

export function langkahFase(ruang: RuangDuaKubu, dt: number) {
  const { S } = ruang;
  S.faseT += dt;
  const t = S.faseT + TOLERANSI;
  if (S.fase === 'lomba') langkahLomba(ruang, dt);
  else if (S.fase === 'siap' && t >= LAMA_SIAP_DUAKUBU) mulaiLomba(ruang);
  else if (S.fase === 'hasil' && t >= S.A.jedaHasil) rondeBerikut(ruang);
  else if (S.fase === 'akhir' && t >= LAMA_AKHIR_DUAKUBU) {
    S.fase = 'hasil';
    S.faseT = 0;
    if (S.hasil) ruang.pancar({ e: 'hasil', hasil: S.hasil });
  }
}

/** A running race only gets a fresh clock: what the viewers paid for stays. */
export function rondeBaru(ruang: RuangDuaKubu) {
  const { S } = ruang;
  const lanjut = S.fase === 'lomba';
  if (lanjut) {
    // Holds end at a clock time, so they go back by the old S.jam before jamBaru clears it.
    for (const tim of DAFTAR_TIM) geserTahan(S, tim, -S.jam);
    Object.assign(S, jamBaru(S.A));
  } else if (S.fase === 'siap') S.faseT = 0;
  else rondeBerikut(ruang);
  ruang.pancar({ e: 'rondeBaru', lanjut, ronde: S.ronde });
}

export function paksaMulai(ruang: RuangDuaKubu) {
  if (ruang.S.fase === 'lomba') return;
  if (ruang.S.fase !== 'siap') rondeBerikut(ruang);
  mulaiLomba(ruang);
}

export function keSisa(S: KeadaanDuaKubu, detik: number): boolean {
  // Only forwards: in a 60 s race, 10 s left means clock 50, which is refused at 55. Holds shift
  // along and keep their remaining time.
  const tujuan = jepit(S.durasi - detik, 0, S.durasi);
  if (S.fase !== 'lomba' || !(tujuan > S.jam)) return false;
  for (const tim of DAFTAR_TIM) geserTahan(S, tim, tujuan - S.jam);
  aturJam(S, tujuan);
  S.hitungN = 0;
  return true;
}
