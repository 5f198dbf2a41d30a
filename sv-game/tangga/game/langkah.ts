/*
 * Advances the game by one tick of `dt` seconds. The core moves first and leaves the result in the
 * shared state `S`; the host, effects, splash, particles, cinema, camera and sound then follow in
 * that order, so that they all show the same tick.
 */
import { DAFTAR_SISI } from '../../shared/tangga/sisi';
import { efekAdu, efekArusBerjalan, perbaruiProyektil } from '../efek';
import { jalankanAcaraVisual } from '../efek-layar';
import { gerakHost } from '../host/gerak';
import type { InputKendali, IntiTangga } from '../inti/tipe';
import { perbaruiKamera } from '../kamera/kamera';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import { perbaruiPartikel } from '../partikel';
import { perbaruiSinema } from '../sinema';
import { perbaruiSplash } from '../splash';
import type { BedaGame } from './tipe';

const ARUS_BEREFEK_PER_LAJUR = 2;
/** By lane: the flows met so far in this tick. */
const terhitung = new Map<string, number>();

/**
 * Zeroing comes first because the map outlives the tick. With three flows in one lane the counts
 * run 0, 1, 2, and the third gets no effect.
 */
function efekSemuaArus() {
  for (const { akey } of S.arus) terhitung.set(akey, 0);
  for (const arus of S.arus) {
    const sudah = terhitung.get(arus.akey) ?? 0;
    terhitung.set(arus.akey, sudah + 1);
    if (sudah < ARUS_BEREFEK_PER_LAJUR) efekArusBerjalan(arus);
  }
}

/** Ages a list in place and drops what has had its time. */
function tuakan(daftar: { t: number; dur: number }[], dt: number) {
  let hidup = 0;
  for (const satu of daftar) {
    satu.t += dt;
    if (satu.t < satu.dur) daftar[hidup++] = satu;
  }
  daftar.length = hidup;
}

function haluskan(dt: number) {
  // The exponential makes the smoothing independent of the tick's length: two halves of `dt` close
  // the same gap as one whole.
  const kejar = 1 - Math.exp(-6 * dt);
  for (const sisi of DAFTAR_SISI) S.lajuVis[sisi] += (S.lajuNow[sisi] - S.lajuVis[sisi]) * kejar;
  S.meterA += ((S.arus.length > 0 ? 1 : 0) - S.meterA) * (1 - Math.exp(-8 * dt));
  S.getar = Math.max(0, S.getar - 2.4 * dt);
  S.kilat = Math.max(0, S.kilat - 3 * dt);
}

/** A tick from the core's step on: the rules, then all that shows them. */
export function langkahTangga(inti: IntiTangga, beda: BedaGame, dt: number, input?: InputKendali) {
  // Kept from before the core's step, so that `setelahInti` can compare them with the new values
  // in `S`.
  const { pos, ronde } = S;
  inti.langkah(dt, input);
  beda.setelahInti?.(pos, ronde);
  jalankanAcaraVisual();
  gerakHost(dt);
  beda.setelahHost?.(dt);

  efekSemuaArus();
  efekAdu();
  perbaruiSplash(dt);
  perbaruiProyektil(dt);
  perbaruiPartikel(dt);
  tuakan(S.angka, dt);
  tuakan(S.banner, dt);
  tuakan(S.panah, dt);
  tuakan(S.efek, dt);
  haluskan(dt);

  (beda.perbaruiSinema ?? perbaruiSinema)(dt);
  perbaruiKamera(dt);
  konteksTangga.suara?.perbarui(dt);
}
