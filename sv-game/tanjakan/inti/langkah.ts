/*
 * Advances the round by one fixed time step. Each step ages the phase first, then the timers, adds
 * up the pushes, works out whether the car may be driven, burns fuel, lets the pushes flow, moves
 * the car and finally counts the hold past the finish. The parts hand results on through S, G and
 * a few variables of the closure, so their order matters. The closing lines copy what the view
 * needs into G.st.
 */
import { jepit } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN, DASAR_TANJAKAN, FISIKA_MOBIL, HITUNG_AKHIR, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import type { EfekInti, KaitTampilan, KeadaanMobil, Lintasan, OpsiInti, RuangInti } from '../tipe';
import type { AliranDorong } from './dorong';
import { type KendaliMobil, type LingkunganMobil, langkahMobil } from './mobil';
import type { AlurRonde } from './ronde';

/** Fuel that a can on the road holds. */
export const BENSIN_JERIKEN = 25;

const DETIK_SIAP = 3;
/** The tug of all pushes together is shown up to this strength. */
const BATAS_TARIK = 45;
/** The car counts as past a line once its rear half is. */
export const SETENGAH_MOBIL = 2.1;
/**
 * The share of grip, engine power and top speed that mud leaves.
 */
const LICIN = 1 - (AKSI_TANJAKAN.lumpur.lambat ?? 0);
const MESIN_NITRO = AKSI_TANJAKAN.nitro.mesin ?? 1;

export interface BagianLangkah {
  G: RuangInti;
  L: KaitTampilan;
  /**
   * Read anew in each step, so the caller changes gas and rem in place.
   */
  input: OpsiInti['input'];
  aliran: AliranDorong;
  alur: AlurRonde;
  effects: EfekInti;
}

/** Length of the final countdown of a hold, s. */
export const detikAkhir = (nilai: unknown): number => jepit(Math.round(Number(nilai) || HITUNG_AKHIR.detik), 1, 10);

/** The fixed physics step. It runs 120 times a second and allocates nothing. */
export function buatLangkah({ G, L, input, aliran, alur, effects }: BagianLangkah) {
  const { S } = G;
  const kendali: KendaliMobil = { gas: false, rem: false };
  const datar = () => 0;
  // One record reused by all steps; gerakkanMobil fills it before the physics reads it. Its dorong
  // stays 0 here, as pushes do not go through the car's engine physics.
  const env: LingkunganMobil = {
    h: datar,
    dh: datar,
    dorong: 0,
    mesin: 1,
    cengkeram: 1,
    bensinAda: true,
    tembokAda: true,
    ujung: 0,
  };
  let badai = 0;
  // Set by hitungTarikan and read later in the same step, like badai.
  let adaMundur = false;

  /** Ages the phase; true when the round is over and the next one has begun. */
  function majukanFase(dt: number) {
    if (S.fase !== 'siap' || !G.tahanSiap) S.faseT += dt;
    if (S.fase === 'siap') {
      // One effect is warmed up per step of the countdown, until none is left.
      if (!G.panas) G.panas = !effects.panaskanSatu();
      const detik = Math.floor(S.faseT);
      // Sounds once per whole second: at 0, 1 and 2. At 3 the start sound takes over.
      if (detik !== alur.detikHitung) {
        alur.detikHitung = detik;
        if (detik < DETIK_SIAP) G.suara?.bunyi('hitung');
      }
      if (S.faseT >= DETIK_SIAP) {
        S.fase = 'main';
        S.faseT = 0;
        G.suara?.bunyi('gas');
        // Pushes carried over from the last round were held during the countdown and may flow from
        // here on.
        for (const p of S.pushes) p.tahan = false;
        alur.masukkanBawaan(false);
      }
    } else if (S.fase === 'hasil' && S.faseT >= S.aturan.jedaHasil) {
      alur.ganti();
      return true;
    }
    return false;
  }

  /** Adds up how hard each team pulls, and lets go of pushes that are done. */
  function hitungTarikan() {
    let maju = 0;
    let mundur = 0;
    let nMaju = 0;
    let nMundur = 0;
    // Pushes with metres left are moved to the front of the same array, in order, and the tail is
    // cut off after the loop, so no new array is needed.
    let tulis = 0;
    badai = 0;
    adaMundur = false;
    const { pushes, tarik } = S;
    for (const p of pushes) {
      if (p.m !== 0) pushes[tulis++] = p;
      // Likes pull backwards without taking the throttle from the driver.
      if (p.m < 0 && !adaMundur) adaMundur = !JENIS_LIKE.has(p.kind);
      // Comes after the check above, so a push stopped by the shield leaves the tug but still
      // holds the throttle.
      if (G.perisai && p.g === 'musuh') continue;
      if (p.A > 0) {
        maju += p.A * p.n;
        // A bonus adds strength but is not counted as a gift.
        if (!p.bonus) nMaju += p.n;
      } else {
        mundur -= p.A * p.n;
        nMundur += p.n;
      }
      if (p.kind === 'badai') badai += p.n;
    }
    pushes.length = tulis;
    const bersih = maju - mundur;
    // Both sides shrink by the same factor, which keeps their ratio: 120 against 30 is 90 net, so
    // the factor is 0.5 and the HUD gets 60, 15 and 45.
    const faktor = Math.abs(bersih) > BATAS_TARIK ? BATAS_TARIK / Math.abs(bersih) : 1;
    tarik.maju = maju * faktor;
    tarik.mundur = mundur * faktor;
    tarik.nMaju = nMaju;
    tarik.nMundur = nMundur;
    S.netA = bersih * faktor;
  }

  function bakarBensin(gas: boolean, panjang: number, mesin: number, dt: number) {
    // Seconds to cross the arena at top speed. For 1000 m at 60 km/h that is 60, and a full tank
    // lasts 1.1 times as long, 66 s.
    const lintas = panjang / (S.aturan.lajuMaks / 3.6);
    const jalan = gas && S.bensin > 0;
    if (jalan) S.bensin = Math.max(0, S.bensin - (DASAR_TANJAKAN.bensin / (1.1 * lintas)) * dt);
    S.tarik.gas = jalan && S.bensin > 0;
    // Added after hitungTarikan has set and capped the tug; called earlier, it would be
    // overwritten.
    if (S.tarik.gas) S.tarik.maju += (FISIKA_MOBIL.dorongMesin * mesin) / FISIKA_MOBIL.massa;
  }

  function gerakkanMobil(car: KeadaanMobil, track: Lintasan, mesin: number, dt: number) {
    const licin = S.lumpurS > 0 ? LICIN : 1;
    env.h = track.h;
    env.dh = track.dh;
    env.mesin = mesin;
    env.cengkeram = licin;
    env.bensinAda = S.bensin > 0;
    env.tembokAda = !S.jebol;
    env.batasStart = G.batasStart;
    env.ujung = track.ujung;
    env.vMaks = (S.aturan.lajuMaks / 3.6) * (S.nitroS > 0 ? 1.7 : 1) * licin;
    // langkahMobil returns a non-empty text when it has set the car upright; the time of that is
    // kept.
    if (langkahMobil(car, dt, kendali, env)) G.diluruskan = G.t;
    if (S.burnout) for (const roda of car.roda) roda.putar += 38 * dt;
  }

  /** A push with metres left keeps the car from rolling against it. */
  function tahanGulir(car: KeadaanMobil) {
    let maju = false;
    let mundur = false;
    for (const p of S.pushes) {
      p.sisa = p.m === 0 ? 0 : 1;
      if (p.m > 0) maju = true;
      else if (p.m < 0 && !G.perisai) mundur = true;
    }
    // The driver's pedals win over this hold, and after the result the car may roll freely.
    if (kendali.gas || kendali.rem || S.fase === 'hasil') return;
    if (maju && car.vx < 0) car.vx = 0;
    if (mundur && car.vx > 0) car.vx = 0;
  }

  function ambilJeriken(car: KeadaanMobil, track: Lintasan) {
    for (let i = 0; i < G.jeriken.length; i++) {
      const jeriken = G.jeriken[i];
      if (jeriken.ambil || Math.abs(car.x - jeriken.x) >= 2.4 || Math.abs(car.y - track.h(jeriken.x)) >= 4) continue;
      jeriken.ambil = true;
      // A can never overfills the tank: 90 becomes 100, not 115.
      S.bensin = Math.min(DASAR_TANJAKAN.bensin, S.bensin + BENSIN_JERIKEN);
      L.jerikenDiambil?.(i, jeriken);
    }
  }

  /** The clock of the hold past the finish line; its last seconds run slower. */
  function tahanFinis(lewat: boolean, dt: number) {
    const { tahanFinish } = S.aturan;
    const akhir = detikAkhir(S.aturan.akhirDetik);
    // One step back over the line loses the whole hold.
    if (!lewat) S.finishT = 0;
    else S.finishT += tahanFinish - S.finishT <= akhir ? dt * HITUNG_AKHIR.laju : dt;
    const detik = lewat ? Math.ceil(tahanFinish - S.finishT) : 0;
    if (detik > 0 && detik <= akhir && detik !== S.detikAkhir && !G.hitungSendiri) {
      G.suara?.bunyi('detik', { akhir: true });
    }
    S.detikAkhir = detik;
    // While tahanAkhir objects, the win is asked for again in each step.
    if (S.finishT >= tahanFinish && !G.tahanAkhir?.('finish')) alur.akhiri('menang');
  }

  return function step(dt: number) {
    if (!G.car) return;
    G.t += dt;
    // The next round has already replaced the state, so the rest of this step must not touch it.
    if (majukanFase(dt)) return;
    const { car, track, st } = G;
    if (!track) return;
    S.nitroS = Math.max(0, S.nitroS - dt);
    S.lumpurS = Math.max(0, S.lumpurS - dt);
    S.perisaiS = Math.max(0, S.perisaiS - dt);
    // Must be set before hitungTarikan and tahanGulir, which both read it.
    G.perisai = S.perisaiS > 0;
    hitungTarikan();
    S.kejutS = Math.max(0, S.kejutS - dt);
    const mesin = (S.nitroS > 0 ? MESIN_NITRO : 1) * (S.lumpurS > 0 ? LICIN : 1) * (S.kejutS > 0 ? 0.15 : 1);

    const main = S.fase === 'main';
    const { gas, rem } = input;
    const lewat = car.x - SETENGAH_MOBIL > track.finish;
    S.ditahan = main && adaMundur;
    // Throttle against a push from behind the wheel only spins the wheels, as kendali.gas stays
    // off.
    S.burnout = S.ditahan && gas && S.bensin > 0;
    kendali.gas = main && gas && !lewat && !S.ditahan;
    kendali.rem = main && rem && !lewat;
    S.netral = main && lewat;
    bakarBensin(kendali.gas, track.panjang, mesin, dt);

    if (S.fase !== 'hasil') aliran.alir(dt);
    gerakkanMobil(car, track, mesin, dt);
    // Corrects the speed that the physics has just set, so it has to follow it.
    tahanGulir(car);
    ambilJeriken(car, track);
    // Reads the phase again, since the round may have ended during this step.
    if (S.fase === 'main') tahanFinis(lewat, dt);

    S.jarakMaks = Math.max(S.jarakMaks, car.x);
    st.badai = badai;
    st.nitro = S.nitroS > 0;
    st.perisai = G.perisai;
    st.lumpur = S.lumpurS > 0;
    st.gas = S.tarik.gas;
    st.burnout = S.burnout;
  };
}
