/*
 * Advances the game by one tick on the shared state S. Due events run first and may start flows,
 * then input is read, the flows and the hop move the position, and the tug between the sides is
 * judged from the rates just summed. Finished flows leave only after that, and each lane then gets
 * its chance to launch, so the order of the calls matters. While a cutscene holds the game, only
 * the clock, the pulse and the cutscene itself go on.
 */
import { jepit } from '../../shared/bersih/saring';
import { dekati } from '../../shared/kurva';
import type { PerSisi } from '../../shared/tangga/sisi';
import { sisiLajur } from '../lajur';
import { ADU_LEPAS_MIN, ADU_PADAM } from '../tetapan';
import { type Arus, langkahArus } from './arus';
import { langkahHop, langkahInput, seretDiTapak } from './host';
import { cobaLuncur, jalankanAcara } from './luncur';
import { langkahRonde, terapkanGeser } from './ronde';
import { LAJU_HALUS, type Ruang, TIPIS } from './ruang';
import { langkahJeda } from './sinema';
import type { InputKendali, KeadaanInti, TembokTangga } from './tipe';

/** Fills in each side's steps that are still to come: running, about to hit, and queued. */
export function hitungTertunda(S: KeadaanInti, keluar: PerSisi): PerSisi {
  // The record is reused, so old sums must go before the adding starts.
  keluar.naik = keluar.turun = 0;
  for (const { sisi, sisa } of S.arus) keluar[sisi] += sisa;
  for (const { jenis, g } of S.acara) if (jenis === 'kena') keluar[g.sisi] += g.jumlah;
  for (const akey in S.antre) keluar[sisiLajur(akey)] += S.antre[akey].tangga;
  return keluar;
}

/** Advances every flow, sums the sides' rates, and returns the net steps. */
function alirkan(S: KeadaanInti): number {
  let geser = 0;
  // The first falling flow takes the name even at rate 0; on a tie the earlier flow keeps it, and
  // without falling flows the last name stays.
  let turunTerkuat = Number.NEGATIVE_INFINITY;
  for (const arus of S.arus) {
    const { sisi } = arus;
    const tangga = langkahArus(arus);
    S.laju[sisi] += arus.laju;
    S.lajuNow[sisi] += arus.lajuNow;
    S.lajuRamp[sisi] += arus.lajuRamp;
    if (sisi === 'naik') {
      geser += tangga;
      S.akun.alirNaik += tangga;
      continue;
    }
    geser -= tangga;
    S.akun.alirTurun += tangga;
    if (arus.laju > turunTerkuat) {
      turunTerkuat = arus.laju;
      S.namaTurunKuat = arus.nama;
    }
  }
  return geser;
}

function gerakkan(ruang: Ruang, dt: number, diam: boolean) {
  const { S } = ruang;
  const { laju, lajuNow, lajuRamp, hop, pos } = S;
  // alirkan only adds to these rates. When the flows stand still they stay at 0, so the tug sees
  // no side pushing.
  laju.naik = laju.turun = lajuNow.naik = lajuNow.turun = lajuRamp.naik = lajuRamp.turun = 0;
  const sendiri = hop ? langkahHop(hop) : 0;
  const geser = (diam ? 0 : alirkan(S)) + sendiri;
  S.akun.host += sendiri;
  laju.host = hop ? 1 / hop.dur : 0;
  laju.net = laju.naik - laju.turun + laju.host;
  const mendarat = hop !== null && hop.k >= hop.n;
  // The hop is cleared before the shift and the event, so a listener to 'mendarat' finds none
  // running.
  if (mendarat) {
    S.hx = hop.hx1;
    S.hop = null;
  }
  if (geser !== 0) terapkanGeser(ruang, geser, laju.naik > 0 && laju.naik >= laju.turun);
  if (mendarat) ruang.pancar('mendarat', hop);
  hitungTertunda(S, S.tangki);
  if (dt <= 0) return;
  // Measured from the position before and after the shift; a tick of 0 seconds has returned above,
  // as it would divide by zero.
  S.netNow = (S.pos - pos) / dt;
  S.netHalus = dekati(S.netHalus, S.netNow, LAJU_HALUS, dt);
}

function langkahAdu({ S, pancar }: Ruang, dt: number, diam: boolean) {
  const { adu } = S;
  const { naik, turun } = S.laju;
  if (naik > 0 && turun > 0) {
    if (!adu.on) {
      Object.assign(adu, { on: true, mulai: S.now, puncakLaju: 0 });
      pancar('aduMulai');
    }
    adu.padam = 0;
    adu.puncakLaju = Math.max(adu.puncakLaju, naik + turun);
  } else if (adu.on && !diam) {
    adu.padam += dt;
    adu.on = adu.padam < ADU_PADAM - TIPIS;
    // The one-sided seconds at the end do not count towards the length that makes a tug worth
    // announcing.
    const diumumkan = !adu.on && S.now - adu.mulai - adu.padam >= ADU_LEPAS_MIN;
    if (diumumkan) pancar('aduLepas', naik > 0 ? 'naik' : turun > 0 ? 'turun' : 'seri');
  }
  // The weaker side sets the strength: a rate of 9 gives 0.5, and 99 or more gives 1.
  adu.kuat = adu.on ? jepit(Math.log10(1 + Math.min(naik, turun)) / 2, 0, 1) : 0;
}

const habis = (arus: Arus) => arus.k >= arus.n;

function buangYangHabis({ S, pancar }: Ruang) {
  if (!S.arus.some(habis)) return;
  const selesai = S.arus.filter(habis);
  S.arus = S.arus.filter((arus) => !habis(arus));
  pancar('arusSelesai', selesai);
}

/**
 * The shown value drops by four times the gap per second, but at least by 60: a gap of 100 closes
 * at 400. It stops at the real value, and a rise shows at once.
 */
function tenangkan(tembok: TembokTangga, dt: number) {
  tembok.hpVis = Math.max(tembok.hp, tembok.hpVis - Math.max(60, 4 * (tembok.hpVis - tembok.hp)) * dt);
  tembok.getar = Math.max(0, tembok.getar - 1.6 * dt);
}

/** One tick of the game. */
export function langkah(ruang: Ruang, dt: number, input?: Partial<InputKendali> | null) {
  const { S } = ruang;
  S.now += dt;
  S.hitung.pulsa = Math.max(0, S.hitung.pulsa - 2.2 * dt);
  if (S.sinema?.jeda) {
    langkahJeda(ruang, S.sinema, dt);
    return;
  }
  jalankanAcara(ruang);
  langkahInput(ruang, dt, input);

  // While a result shows, the flows stand still.
  const diam = S.rayakan > 0;
  gerakkan(ruang, dt, diam);
  langkahAdu(ruang, dt, diam);
  if (!diam) buangYangHabis(ruang);

  // Comes after the clearing of finished flows, and launches at most one entry per lane in a tick.
  for (const akey in S.antre) cobaLuncur(ruang, akey);
  seretDiTapak(S, dt);
  langkahRonde(ruang, dt);
  tenangkan(S.tembok[1], dt);
  tenangkan(S.tembok[2], dt);
}
