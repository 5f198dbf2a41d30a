/*
 * Watches the queued pushes for moments when both teams still have metres to push, and stages them
 * with camera, black bars, sparks, dust, sound and a title. Each update turns the queue into a yes
 * or no, and W follows that answer smoothly between 0 and 1. W then drives the camera, the
 * particles, the music level and the core in `bentrok`. The shake in setelahModel uses the
 * strength that the latest update left.
 */
import { Vector3 } from 'three';
import type { Partikel } from '../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../shared/acak';
import { FISIKA_MOBIL, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import type { Tim } from '../../shared/tim';
import type { StAdu } from '../tipe';
import { jatah } from './pancar';
import { lajuMobil, type Ruang3d } from './ruang';
import { buatBentrok } from './war/bentrok';
import { buatJudulPerang } from './war/judul';

/** Times in seconds. */
const LAMA_MULAI = 0.5;
const LAMA_LEPAS = 1.2;
const JEDA_JUDUL = 20;
const JEDA_LAMBAT = 8;
/**
 * Start value for both clocks: at time 0 the gap is already 99 seconds, so the first war is not
 * held back.
 */
const BELUM = -99;

const percik: Partikel = { c0: [4, 2.8, 1], c1: [2, 0.5, 0.1], s0: 0.26, s1: 0.06, drag: 0.6, grav: 14 };
const debu: Partikel = { s0: 0.6, s1: 2.4, a: 0.5, drag: 1.4, grav: -0.4 };

export interface SinemaPerang3d {
  update(dt: number): void;
  /** After the car's model has moved. */
  setelahModel(): void;
  /** Anything but false switches it on. */
  atur(on: unknown): void;
  /** The music intensity that the war asks for, 0 for none. */
  lvMusik(): number;
  reset(): void;
  /** Prepares what the first war shows; false when it is ready. */
  panaskan(): boolean;
}

/** Turns the moments in which both teams push at once into cinema. The title gives way to the duel's own, in `adu`. */
export function buatSinemaPerang3d(G: Ruang3d, adu: Pick<StAdu, 'momen'>): SinemaPerang3d {
  const { rig, rend, fx, model, S } = G;
  const bentrok = buatBentrok(G);
  const judul = buatJudulPerang();
  const acc: Record<string, number> = {};
  const titik = new Vector3();
  const sisa: Record<Tim, number> = { maju: 0, mundur: 0 };
  const puncak: Record<Tim, number> = { maju: 0, mundur: 0 };
  const terkuat: Record<Tim, string> = { maju: '', mundur: '' };
  let on = true;
  let W = 0;
  let perang = false;
  let perangT = 0;
  let lepasT = 0;
  let judulT = BELUM;
  let lambatT = BELUM;
  /** The bumper that sparked last. */
  let sisi = 1;

  /** The metres that each team still has to push, and who gave its largest push. */
  function timbang() {
    sisa.maju = sisa.mundur = puncak.maju = puncak.mundur = 0;
    for (const { m, g, kind, bonus, by } of S.pushes) {
      // Pushes of zero metres, bonuses and the kinds in JENIS_LIKE do not make a war, nor do those
      // of 'musuh' while G.perisai is set.
      if (m === 0 || bonus || JENIS_LIKE.has(kind) || (g === 'musuh' && G.perisai)) continue;
      const tim = g === 'musuh' ? 'mundur' : 'maju';
      const meter = Math.abs(m);
      sisa[tim] += meter;
      // On a tie the earlier push keeps its place: with 5, 3 and 5 metres the team has 13 left,
      // and the first sender is named.
      if (meter <= puncak[tim]) continue;
      puncak[tim] = meter;
      terkuat[tim] = by;
    }
    return sisa.maju > 0 && sisa.mundur > 0;
  }

  function umumkan() {
    perang = true;
    // judulT stays as it is on this path, so the 20 seconds count from the last title shown, not
    // from the last war.
    if (adu.momen || G.t - judulT <= JEDA_JUDUL) {
      G.suara?.bunyi('benturan', { T: 3 });
      return;
    }
    judulT = G.t;
    judul.tampilkan(terkuat.maju, terkuat.mundur);
    G.suara?.bunyi('momen');
    rig.shake(0.35);
    rend.pulseBloom(0.45);
    if (G.t - lambatT <= JEDA_LAMBAT) return;
    lambatT = G.t;
    G.gerakLambat?.(0.45, 0.8);
  }

  function hitungPerang(dt: number) {
    const boleh = on && S.fase === 'main';
    const kini = boleh && timbang();
    if (kini) {
      perangT += dt;
      lepasT = 0;
    } else {
      // While play goes on, a gap of up to 1.2 seconds only halts perangT, and the war continues
      // without a second announcement.
      lepasT += dt;
      if (lepasT > LAMA_LEPAS) perangT = 0;
    }
    if (kini && !perang && perangT >= LAMA_MULAI) umumkan();
    // Active from the first frame of overlap, so the picture starts to close in before the
    // announcement at 0.5 seconds.
    const aktif = boleh && perangT > 0;
    if (!aktif) perang = false;
    return aktif;
  }

  function percikkan(dt: number) {
    const laju = lajuMobil(G);
    for (let n = jatah(acc, 'percik', 26 * W, dt); n > 0; n--) {
      sisi = -sisi;
      model.world(sisi > 0 ? model.bemper[0] : -model.bemper[1], 0.3, 0, titik);
      percik.x = titik.x;
      percik.y = titik.y + acakSekitar(0.4);
      percik.z = acakAntara(-0.4, 1.2);
      percik.vx = laju + sisi * acakAntara(1, 5);
      percik.vy = acakAntara(2, 7);
      percik.vz = acakSekitar(2);
      percik.life = acakAntara(0.3, 0.7);
      fx.sparks.emit(percik);
    }
    for (let n = jatah(acc, 'debu', 14 * W, dt); n > 0; n--) {
      acc.roda = 1 - (acc.roda ?? 0);
      const roda = G.car?.roda[acc.roda];
      if (!roda) return;
      debu.x = roda.cx;
      debu.y = roda.cy - FISIKA_MOBIL.rodaR;
      debu.z = acakSekitar(1.2);
      debu.vx = acakSekitar(3);
      debu.vy = acakAntara(0.6, 2.2);
      debu.life = acakAntara(0.7, 1.4);
      debu.c0 = debu.c1 = G.debu;
      fx.dust.emit(debu);
    }
  }

  /** Closer, lower and rolled a little, between black bars. */
  function arahkan(dt: number) {
    // Full after 6 seconds. At 3 seconds and W = 1, sDekat is 1 - (0.04 + 0.04) = 0.92; its lowest
    // is 0.88.
    const P = Math.min(1, perangT / 6);
    rig.sDekat = 1 - W * (0.04 + 0.08 * P);
    rig.sTilt = -0.035 * W;
    rig.sRoll = 0.035 * W * Math.sin(0.45 * G.t);
    if (W > 0.3) rig.shake(0.12 * W * dt);
    rend.sinema(W, W * (G.camera.aspect < 1 ? 0.055 : 0.085));
  }

  return {
    update(dt) {
      const aktif = hitungPerang(dt);
      if (adu.momen) judul.hapus();
      // The exponential keeps the easing independent of the frame rate. From 0, an active war
      // brings W to about 0.89 after one second; the way back runs at half that rate.
      W += ((aktif ? 1 : 0) - W) * (1 - Math.exp(-dt * (aktif ? 2.2 : 1.1)));
      // Easing down never quite arrives, so the rest is cut off to bring the bars and the camera
      // exactly to neutral.
      if (W < 0.002) W = 0;
      arahkan(dt);
      if (W > 0.2) percikkan(dt);
      bentrok.update(dt, W);
    },
    setelahModel: bentrok.guncang,
    atur(nyala) {
      on = nyala !== false;
    },
    lvMusik: () => (W > 0.5 ? 3 : W > 0.1 ? 2 : 0),
    reset() {
      perang = false;
      perangT = W = 0;
      rig.sDekat = 1;
      rig.sTilt = rig.sRoll = 0;
      rend.sinema(0, 0);
      bentrok.reset();
      judul.hapus();
    },
    panaskan: bentrok.panaskan,
  };
}
