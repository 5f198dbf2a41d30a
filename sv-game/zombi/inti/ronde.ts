/*
 * Takes the state `S` through a round, from its setup over the main phase to its result. Pushes
 * cut off by the end move from `S.dorong` and `S.antreJeda` into `S.tundaDorong`, and
 * `lepasSisaDorong` puts them back to work in a later main phase, once `S.ayoTahan` has run out.
 */
import { podiumTimDariDaftar } from '../../shared/aturan/penonton';
import { DAFTAR_TIM_ZOMBI, TIM_ZOMBI, type TimZombi } from '../../shared/zombi';
import { tambahDorong } from './dorong';
import { hitungMundur } from './gerak';
import { lepasTunda } from './gift';
import { kartuJalan, tanpaKartu } from './jeda';
import { keadaanRonde, perTim, TANPA_JEDA } from './keadaan';
import { teratasZombi } from './nama';
import type { KeadaanZombi } from './tipe';

/** Seconds into the main phase at which the pushes left from the last round go on. */
const TAHAN_SISA = 1.6;

export function mulaiRonde(S: KeadaanZombi, ronde: number, otomatis: boolean) {
  Object.assign(S, keadaanRonde(ronde, S.aturan.hp));
  // Comes after the copy of the fresh round state, so that the copy cannot overwrite the caller's
  // choice.
  S.otomatis = otomatis;
  S.mvpV++;
  S.ev.push({ t: 'ronde', ronde, pola: S.pola });
}

export function mulaiMain(S: KeadaanZombi) {
  S.fase = 'main';
  S.t = 0;
  S.ev.push({ t: 'mulai', ronde: S.ronde });
  lepasTunda(S);
  S.ayoTahan = S.tundaDorong.length > 0 ? TAHAN_SISA : 0;
}

/** What viewers have paid for is not lost with the round. */
export function simpanSisaDorong(S: KeadaanZombi) {
  for (const { kind, m, buru } of S.dorong.splice(0)) {
    S.tundaDorong.push({ ...tanpaKartu(kind, m, 1), ...(buru > 0 && { buru }) });
  }
  S.tundaDorong.push(...S.antreJeda.splice(0));
  Object.assign(S, TANPA_JEDA);
}

export function lepasSisaDorong(S: KeadaanZombi, dt: number) {
  if (S.tundaDorong.length === 0 || S.ayoTahan <= 0) return;
  S.ayoTahan = hitungMundur(S.ayoTahan, dt);
  if (S.ayoTahan > 0) return;
  // The list is emptied in one go, so the guard at the top ends later calls until new leftovers
  // come.
  const sisa = S.tundaDorong.splice(0);
  for (const { kind, m, buru } of sisa) tambahDorong(S, kind, m, buru);
  kartuJalan(S, sisa);
}

export function akhiriRonde(S: KeadaanZombi, pemenang: TimZombi) {
  S.fase = 'akhir';
  S.t = 0;
  S.win += TIM_ZOMBI[pemenang].arah;
  S.dorongLapar = S.dorongKebun = false;
  simpanSisaDorong(S);
  // `t` is the viewer's place in the team's map, which keeps the order of arrival. It starts at 0
  // for each team, so the first viewers of both teams share t = 0.
  const pendukung = DAFTAR_TIM_ZOMBI.flatMap((tim) =>
    [...S.mvp[tim]].map(([nama, koin], t) => ({ nama, koin, t, tim: TIM_ZOMBI[tim].golongan })),
  );
  S.hasil = {
    pemenang,
    ronde: S.ronde,
    win: S.win,
    waktu: S.waktu,
    mvp: perTim((tim) =>
      teratasZombi(S.mvp[tim], 3).map(([nama, koin]) => ({ nama, koin, m: Math.round(S.mvpM[tim].get(nama) ?? 0) })),
    ),
    podium: podiumTimDariDaftar(pendukung),
    juara: pemenang === 'lapar' && S.win >= S.aturan.winTarget,
  };
  S.ev.push({ t: 'akhir', hasil: S.hasil });
}
