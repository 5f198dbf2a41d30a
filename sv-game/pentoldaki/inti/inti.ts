/*
 * Owns the state `S` and drives it through the phases `ayo`, `main`, `akhir` and `hasil`, with
 * `sinema` as a break in the race. Time moves only when the caller runs `langkah`; gifts, viewers'
 * actions and jumps come in through the other methods between steps. All of them work on one
 * shared `mesin`, where events gather until `kuras` takes them. What is kept outside `S` is not
 * part of a snapshot and has to be reset when one is loaded.
 */
import { jepitNilai } from '../../runtime/keadaan/jepit';
import { bulatkan, keRekam } from '../../shared/bersih/saring';
import { bersihkanAturanPentoldaki } from '../../shared/pentoldaki';
import { perTim } from '../../shared/tim';
import { hentikanAdu } from './adu';
import { banyakAnggota, daftarkan } from './anggota';
import { buatArus, meterBawaan, tukarMeter } from './dorong';
import { lepasTunda, unitTertunda } from './gift';
import { tekanLompat } from './host';
import { catatInteraksi } from './interaksi';
import { keadaanBaru } from './keadaan';
import { langkahLomba } from './lomba';
import { kabarkan, type Mesin, usangkanPeringkat } from './mesin';
import { buatPeringkat } from './peringkat';
import { bacaPotret } from './potret';
import { langkahAkhir, mulaiRonde, potongRonde, putuskanRonde } from './ronde';
import { sinemaHabis, susulkan, tutupSinema } from './sinema';
import { catatBesar, terimaGift } from './terima';
import { ADU_PENTOLDAKI, AYO_PENTOLDAKI, TOLERANSI } from './tetapan';
import type { IntiPentoldaki, KeadaanPentoldaki, NeracaPentoldaki, OpsiIntiPentoldaki, StatusPentoldaki } from './tipe';

/**
 * Rounded up, so that a gate with 0.2 HP left still shows 1; the tolerance keeps a rounding
 * remnant from showing as a whole point.
 */
const hpTampil = (hp: number) => Math.max(0, Math.ceil(hp - TOLERANSI));

const statusDari = (S: KeadaanPentoldaki): StatusPentoldaki => ({
  fase: S.fase,
  ronde: S.ronde,
  win: S.win,
  jarak: bulatkan(S.pos, 1),
  panjang: S.A.panjang,
  hp: hpTampil(S.hpGerbang),
  hpMax: S.hpGerbangMax,
  hpGerobak: hpTampil(S.hpGerobak),
  hpGerobakMax: S.hpGerobakMax,
  tema: S.tema,
  waktu: Math.round(S.waktu),
  raja: S.raja?.nama ?? '',
  pembeli: banyakAnggota(S, 'maju'),
  oyen: banyakAnggota(S, 'mundur'),
  adu: S.adu.on ? 1 : 0,
  sinema: S.sinema?.tim ?? '',
});

/**
 * A copy, so that later steps do not change a balance already handed out. `tertunda` is in units
 * and not yet in `mMasuk`, as held gifts become metres only on release.
 */
const neracaDari = (S: KeadaanPentoldaki): NeracaPentoldaki => ({
  ...structuredClone(S.akun),
  sisa: perTim((tim) => S.dorong.reduce((meter, dorong) => meter + (dorong.tim === tim ? dorong.m : 0), 0)),
  bawa: meterBawaan(S),
  tertunda: unitTertunda(S),
});

function atur(mesin: Mesin, aturan: unknown) {
  const { S } = mesin;
  const lama = S.A;
  // The old rules lie underneath, so a partial change leaves the rest as they were. `S.A` becomes
  // a new object, and `lama` still has the old values for the comparisons below.
  S.A = bersihkanAturanPentoldaki({ ...lama, ...keRekam(aturan) });
  // A round in which HP has been lost keeps the HP that it began with.
  if (S.A.hp !== lama.hp && S.hpGerbang === S.hpGerbangMax && S.hpGerobak === S.hpGerobakMax) {
    S.hpGerbang = S.hpGerbangMax = S.hpGerobak = S.hpGerobakMax = S.A.hp;
  }
  // Needs both sets of rules: the metres under way are scaled by the new metres per coin over the
  // old.
  if (S.A.mKoin !== lama.mKoin) tukarMeter(S, lama);
  if (S.A.barisanMaks !== lama.barisanMaks) usangkanPeringkat(mesin);
  if (!S.A.aduDorong && S.adu.on) hentikanAdu(mesin, ADU_PENTOLDAKI.jeda);
}

function mulaiLomba(mesin: Mesin) {
  const { S } = mesin;
  S.fase = 'main';
  S.faseT = 0;
  // Reported before the release, so that the start comes ahead of the `jalan` events of the held
  // gifts.
  kabarkan(mesin, { t: 'mulai', ronde: S.ronde });
  lepasTunda(mesin);
}

function lanjutkanLomba(mesin: Mesin) {
  // Taken before the scene is closed, because `susulkan` needs it after the held gifts have been
  // released.
  const { sinema } = mesin.S;
  tutupSinema(mesin);
  lepasTunda(mesin);
  if (sinema) susulkan(mesin, sinema);
}

/** The rounds of the climb, with round 1 begun. It has no clock of its own, draws nothing, and reports by events. */
export function buatIntiPentoldaki({
  aturan,
  otomatisPaksa = false,
  pintar = false,
}: OpsiIntiPentoldaki = {}): IntiPentoldaki {
  const S = keadaanBaru(bersihkanAturanPentoldaki(aturan));
  const versi = perTim(() => 0);
  const mesin: Mesin = { S, kejadian: [], otomatisPaksa, pintar, versi, kabarBesar: [], pengirim: new Map() };
  const peringkat = buatPeringkat(mesin);
  // One object for all steps; `alirkanDorong` clears it before writing, so nothing adds up from
  // step to step.
  const arus = buatArus();
  // Unlike `S.tahan`, this lives outside the state, so loading a snapshot leaves it as it is.
  let ditahan = false;
  mulaiRonde(mesin, 1);

  function langkah(dt: number) {
    S.now += dt;
    S.faseT += dt;
    switch (S.fase) {
      case 'ayo':
        // `faseT` runs on while the start is held, so once the hold ends after the full wait, the
        // race begins with the next step.
        if (S.faseT >= AYO_PENTOLDAKI - TOLERANSI && !ditahan) mulaiLomba(mesin);
        break;
      case 'main':
        langkahLomba(mesin, dt, arus);
        // The gate is looked at first: if both run out of HP in the same step, the round goes to
        // `maju`.
        if (S.hpGerbang <= 0) putuskanRonde(mesin, 'maju');
        else if (S.hpGerobak <= 0) putuskanRonde(mesin, 'mundur');
        break;
      case 'sinema':
        if (sinemaHabis(S)) lanjutkanLomba(mesin);
        break;
      case 'akhir':
        langkahAkhir(mesin, dt);
        break;
      case 'hasil':
        // The results stay up as long as `S.tahan` is set, however long ago the pause ran out.
        if (S.faseT >= S.A.jedaHasil - TOLERANSI && !S.tahan) mulaiRonde(mesin, S.ronde + 1);
    }
  }

  function dariPotret(potret: unknown): boolean {
    // An unreadable snapshot ends here, before anything has been changed.
    const pulihan = bacaPotret(potret);
    if (!pulihan) return false;
    // Written into the same object, since `mesin`, the ranking and the caller all hold a reference
    // to it; a new object would leave them on the old race.
    Object.assign(S, pulihan);
    // Pending big gifts, known senders and the ranking's memory belong to the state just replaced.
    mesin.kabarBesar = [];
    mesin.pengirim.clear();
    peringkat.lupakan();
    return true;
  }

  return {
    S,
    langkah,
    dariPotret,
    terima: (daftar) => terimaGift(mesin, daftar),
    interaksi: (masuk) => catatInteraksi(mesin, masuk),
    daftarkan: (tim, n, anggota) => daftarkan(mesin, tim, n, anggota),
    lompat: (t) => tekanLompat(mesin, t),
    barisan: peringkat.barisan,
    besar: (kabar) => catatBesar(mesin, kabar),
    rondeBaru: () => potongRonde(mesin),
    atur: (baru) => atur(mesin, baru),
    tertunda: () => unitTertunda(S),
    akun: () => neracaDari(S),
    status: () => statusDari(S),
    tahan(on) {
      S.tahan = on;
      return on;
    },
    tahanMulai(on) {
      ditahan = on;
    },
    winManual(tambah) {
      S.win += Math.round(jepitNilai(tambah));
    },
    resetWin() {
      S.win = 0;
    },
    setOtomatis(on, semua = false) {
      // Being forced, the mode outlasts a key press. No `otomatis` event is sent for this change.
      mesin.otomatisPaksa = S.host.otomatis = on;
      // Set anew with each call: without `semua`, the jump goes back to its share of the
      // obstacles.
      mesin.pintar = semua;
    },
    setel({ pos, hpGerbang, hpGerobak }) {
      // Position and HP stay within the current course and the round's own maximum, which may
      // differ from `S.A.hp` after a change of rules.
      S.pos = jepitNilai(pos, S.pos, 0, S.A.panjang);
      S.hpGerbang = jepitNilai(hpGerbang, S.hpGerbang, 0, S.hpGerbangMax);
      S.hpGerobak = jepitNilai(hpGerobak, S.hpGerobak, 0, S.hpGerobakMax);
    },
    // Emptied in place and handed over, so each event is given out once; null spares the caller an
    // empty list.
    kuras: () => (mesin.kejadian.length > 0 ? mesin.kejadian.splice(0) : null),
  };
}
