import { bulatkan } from '../../shared/bersih/saring';
import type { AturanTangga } from '../../shared/tangga/aturan';
import { DAFTAR_SISI, type Sisi } from '../../shared/tangga/sisi';
import { awalRonde, TANPA_NAMA, topKosong } from './keadaan-awal';
import { cariMvp } from './peringkat';
import { diPuncak, type Ruang, TIPIS } from './ruang';
import type { HasilRondeTangga, JenisHasil, KeadaanInti, NomorTembok } from './tipe';

// A round: the host between the summit and the walls, the countdown, the result, and the next round.

function akhiriRonde({ S, beda, pancar, teratas }: Ruang, jenis: JenisHasil) {
  const arah = jenis === 'menang' ? 1 : -1;
  S.win += arah;
  S.streak = Math.sign(S.streak) === arah ? S.streak + arah : arah;
  S.rayakan = S.A.jedaHasil;
  S.rayakanJenis = jenis;
  S.hitung.aktif = false;
  const top = (sisi: Sisi) => teratas.ambil(S.top[sisi]).map((satu) => ({ ...satu, tangga: Math.round(satu.tangga) }));
  const hasil: HasilRondeTangga = {
    ...{ hasil: jenis, ronde: S.ronde, win: S.win, streak: S.streak, durasi: bulatkan(S.now - S.rondeMulai, 1) },
    penentu: jenis === 'kalah' ? S.namaTurunKuat || TANPA_NAMA : null,
    mvp: { maju: cariMvp(S.top.naik), mundur: cariMvp(S.top.turun) },
    top: { maju: top('naik'), mundur: top('turun') },
  };
  pancar(jenis, { ...hasil, ...beda.tutupRonde?.(S, hasil) });
}

/** Lets a standing wall take steps, and returns those that go past it. */
function serap(S: KeadaanInti, nomor: NomorTembok, tangga: number): number {
  const tembok = S.tembok[nomor];
  const diserap = Math.min(tangga, tembok.hp);
  tembok.hp -= diserap;
  tembok.getar = Math.min(1, tembok.getar + 0.02 * diserap);
  tembok.jebol = tembok.hp <= TIPIS;
  if (tembok.jebol) tembok.hp = 0;
  S.akun.serapTembok += diserap;
  S.gesekT = S.now;
  return tangga - diserap;
}

function kabarkanBenturan(ruang: Ruang, nomor: NomorTembok) {
  const { S, pancar } = ruang;
  const { jebol } = S.tembok[nomor];
  pancar('gesek', nomor);
  if (!jebol) return;
  pancar('jebol', nomor);
  if (nomor === 2 && S.rayakan <= 0) akhiriRonde(ruang, 'kalah');
}

/** Moves the host by so many steps. While NAIK out-pushes TURUN, nothing pulls him off the summit. */
export function terapkanGeser(ruang: Ruang, tangga: number, naikDominan = false) {
  const { S } = ruang;
  const { puncak, bawah } = S.A;
  let tujuan = S.pos + tangga;
  if (Math.abs(tujuan - Math.round(tujuan)) < 1e-7) tujuan = Math.round(tujuan) || 0;
  if (tujuan > puncak || (naikDominan && diPuncak(S))) {
    S.akun.serapPuncak += tujuan - puncak;
    tujuan = puncak;
  }
  const kenaSatu = tujuan < 1 && !S.tembok[1].jebol;
  if (kenaSatu) tujuan = 1 - serap(S, 1, 1 - tujuan);
  const kenaDua = tujuan < -bawah && !S.tembok[2].jebol;
  if (tujuan < -bawah) {
    const lolos = kenaDua ? serap(S, 2, -bawah - tujuan) : -bawah - tujuan;
    S.sisaGeser -= lolos;
    S.akun.serapBawah += lolos;
    tujuan = -bawah;
  }
  S.akun.geser += tujuan - S.pos;
  S.pos = tujuan;
  // Only now: a listener may store the round, and must find every step booked.
  if (kenaSatu) kabarkanBenturan(ruang, 1);
  if (kenaDua) kabarkanBenturan(ruang, 2);
}

/** Flows and queues go on, and what went past wall 2 hits the new wall 1. */
export function rondeBaru(ruang: Ruang) {
  const { S, beda, pancar } = ruang;
  const { sisaGeser, topNanti } = S;
  Object.assign(S, awalRonde(S.A), { top: topNanti, topNanti: topKosong() });
  for (const sisi of DAFTAR_SISI) for (const nama in topNanti[sisi]) S.koin[sisi] += topNanti[sisi][nama].koin;
  S.ronde += 1;
  S.rondeMulai = S.now;
  // Cleared first: the rest may break through both new walls and leave a rest of its own.
  S.sisaGeser = 0;
  const tambahan = beda.bukaRonde?.(S);
  if (Math.abs(sisaGeser) > TIPIS) {
    S.akun.serapBawah += sisaGeser;
    terapkanGeser(ruang, sisaGeser);
  }
  pancar('rondeBaru', { bawa: S.arus.length > 0, ...tambahan });
}

const lamaAngka = (A: AturanTangga, angka: number) => (angka <= A.lambatAkhir ? A.detikLambat : 1);

export function sisaHitung({ A, hitung }: KeadaanInti): number {
  if (!hitung.aktif) return Number.POSITIVE_INFINITY;
  const lambat = Math.min(hitung.angka, A.lambatAkhir);
  return hitung.angka - lambat + lambat * A.detikLambat - hitung.t;
}

function hitungMundur(ruang: Ruang, dt: number) {
  const { A, hitung } = ruang.S;
  if (!hitung.aktif) {
    Object.assign(hitung, { aktif: true, angka: A.hitung, t: 0, pulsa: 1 });
    ruang.pancar('hitungMulai');
    return;
  }
  hitung.t += dt;
  const lama = lamaAngka(A, hitung.angka);
  if (hitung.t < lama - TIPIS) return;
  hitung.t -= lama;
  hitung.angka -= 1;
  hitung.pulsa = 1;
  if (hitung.angka <= 0) akhiriRonde(ruang, 'menang');
  else ruang.pancar('hitung', hitung.angka);
}

export function langkahRonde(ruang: Ruang, dt: number) {
  const { S } = ruang;
  if (S.rayakan > 0) {
    S.rayakan -= dt;
    if (S.rayakan <= TIPIS) rondeBaru(ruang);
  } else if (diPuncak(S)) {
    hitungMundur(ruang, dt);
  } else if (S.hitung.aktif) {
    S.hitung.aktif = false;
    ruang.pancar('batal', S.namaTurunKuat || TANPA_NAMA);
  }
}
