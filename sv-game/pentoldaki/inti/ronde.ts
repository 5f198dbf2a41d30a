/*
 * Carries a round from its deciding blow to the next start. `putuskanRonde` freezes the race and
 * fixes the result, and `langkahAkhir` then plays countdown, burst and result by the clock
 * `akhirT`. `potongRonde` leaves any phase at once. Both ways save the unused pushes with
 * `bawaDorong` before a new round resets the state, because `mulaiRonde` reports the carried
 * metres.
 */
import { podiumTimDariDaftar } from '../../shared/aturan/penonton';
import { bulatkan } from '../../shared/bersih/saring';
import { DAFTAR_TIM, perTim, type Tim } from '../../shared/tim';
import { hentikanAdu } from './adu';
import { bawaDorong, meterBawaan } from './dorong';
import { daratkan } from './host';
import { awalRonde, hostBaru } from './keadaan';
import { kabarkan, type Mesin, usangkanPeringkat } from './mesin';
import { AKHIR_PENTOLDAKI, TOLERANSI } from './tetapan';
import type { HasilRondePentoldaki, KeadaanPentoldaki } from './tipe';

const BANYAK_MVP = 3;

export function mulaiRonde(mesin: Mesin, ronde: number) {
  const { S } = mesin;
  // Overwrites the round's fields in place, since other parts hold on to this same `S` object.
  Object.assign(S, awalRonde(S.A, ronde));
  S.host = hostBaru(mesin.otomatisPaksa, S.host.lompatT0);
  for (const tim of DAFTAR_TIM) {
    // Members stay in their teams, and just their figures for the round go back to 0.
    for (const anggota of Object.values(S.anggota[tim])) anggota.koin = anggota.m = anggota.skor = 0;
  }
  usangkanPeringkat(mesin);
  // The king keeps his title until another cat scores.
  if (S.raja && !S.anggota.mundur[S.raja.nama]) S.raja = null;
  const bawa = meterBawaan(S);
  kabarkan(mesin, { t: 'ronde', ronde, tema: S.tema, pola: S.pola, bawa: perTim((tim) => bulatkan(bawa[tim], 1)) });
}

/** Starts the next round from any phase; a round that is not decided has no winner. */
export function potongRonde(mesin: Mesin) {
  const { S } = mesin;
  bawaDorong(S);
  if (S.fase === 'sinema') {
    // Whatever `sinemaMulai` opened on the screen must be closed, even though the cinematic did
    // not finish.
    kabarkan(mesin, { t: 'sinemaSelesai', tim: S.sinema?.tim ?? '', n: 0, duel: false, batal: true });
    S.sinemaAkhir = S.now;
  }
  hentikanAdu(mesin, 0);
  // WIN is left as it stands, because only a decided round changes it.
  mulaiRonde(mesin, S.ronde + 1);
}

function susunHasil(S: KeadaanPentoldaki, pemenang: Tim): HasilRondePentoldaki {
  // Sorted by coins, and on a tie by the order number `ord`, so the key order of the record does
  // not matter.
  const pemberi = perTim((tim) =>
    Object.entries(S.koinTim[tim])
      .map(([nama, { koin, m, av, ord }]) => ({ nama, av, koin, m, t: ord, tim }))
      .filter(({ koin }) => koin > 0)
      .sort((a, b) => b.koin - a.koin || a.t - b.t),
  );
  const mvp = perTim((tim) =>
    pemberi[tim].slice(0, BANYAK_MVP).map(({ nama, av, koin, m }) => ({ nama, av, koin, m })),
  );
  // Counters and king are copied, so the result keeps its values when the next round resets the
  // state.
  return {
    pemenang,
    ronde: S.ronde,
    win: S.win,
    waktu: Math.round(S.waktu),
    koin: { ...S.koinRonde },
    mvp,
    podium: podiumTimDariDaftar([...pemberi.maju, ...pemberi.mundur]),
    mvpUtama: mvp[pemenang][0] ?? null,
    raja: S.raja && { ...S.raja },
    juara: pemenang === 'maju' && S.win >= S.A.winTarget,
  };
}

export function putuskanRonde(mesin: Mesin, pemenang: Tim) {
  const { S } = mesin;
  S.fase = 'akhir';
  S.faseT = S.akhirT = 0;
  // Must come before `susunHasil`, which reads the new WIN for the result and the title. A lost
  // round takes one away.
  S.win += pemenang === 'maju' ? 1 : -1;
  bawaDorong(S);
  hentikanAdu(mesin, 0);
  daratkan(S.host);
  S.host.henti = 0;
  S.host.keadaan = 'akhir';
  S.hasil = susunHasil(S, pemenang);
  kabarkan(mesin, { t: 'akhir', hasil: S.hasil });
}

/**
 * True in the one step that reaches `saat`: with 1 s, the step from 0.9 to 1 fires and the next
 * from 1 does not. The tolerance absorbs the rounding of summed steps.
 */
const melewati = (dari: number, ke: number, saat: number) => dari < saat - TOLERANSI && ke >= saat - TOLERANSI;

/** From the breaking blow through the countdown and the burst to the result. */
export function langkahAkhir(mesin: Mesin, dt: number) {
  const { S } = mesin;
  const { hasil, akhirT: dari } = S;
  const { hitung, brak, lama } = AKHIR_PENTOLDAKI;
  S.akhirT += dt;
  for (let i = 0; i < hitung.length; i++) {
    // Counts down: with three marks, the indices 0, 1 and 2 give 3, 2 and 1.
    if (melewati(dari, S.akhirT, hitung[i])) kabarkan(mesin, { t: 'hitung', n: hitung.length - i });
  }
  if (hasil && melewati(dari, S.akhirT, brak)) kabarkan(mesin, { t: 'brak', pemenang: hasil.pemenang });
  // The countdown and the burst above are checked first, so a step that also reaches the end does
  // not swallow them.
  if (S.akhirT < lama - TOLERANSI) return;
  S.fase = 'hasil';
  S.faseT = 0;
  if (hasil) kabarkan(mesin, { t: 'hasil', hasil });
}
