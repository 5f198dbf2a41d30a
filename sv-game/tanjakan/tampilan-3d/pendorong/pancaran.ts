/*
 * Animates a pusher's model for one frame and sends out its flames, smoke, sparks, dust and
 * hearts. The returned function moves the parts first, then runs a stream for each mounting point
 * that the model has. A stream asks jatah how many particles are due, under its own key in the
 * pusher's acc, so two streams must not share a key. It then fills a record that all pushers share
 * and emits it.
 */
import { Vector3 } from 'three';
import type { Partikel } from '../../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { JENIS_LIKE } from '../../../shared/tanjakan/tabel';
import { jatah } from '../pancar';
import { lajuMobil, type Ruang3d } from '../ruang';
import { type Aktor3d, titikModel } from './aktor';

/** How fast the wheels turn, rad/s; those that leave drive backwards. */
const PUTARAN = { datang: 22, dorong: 9, pergi: -9 } as const;

// One record for each kind of particle, filled anew for each: a stream leaves no garbage.
const apiJet: Partikel = { c0: [3.4, 1.7, 0.5], c1: [1.5, 0.25, 0.05], drag: 1 };
const asapJet: Partikel = { c0: [0.6, 0.6, 0.62], c1: [0.78, 0.78, 0.8], a: 0.3, drag: 1.2, grav: -0.8 };
const asapHitam: Partikel = { c0: [0.12, 0.12, 0.12], s0: 0.6, s1: 2.4, a: 0.65, drag: 1, grav: -1.6 };
const asapKelabu: Partikel = { c0: [0.5, 0.5, 0.5], s0: 0.35, s1: 1.2, a: 0.35, drag: 1, grav: -1.2 };
const bunga: Partikel = { c0: [4, 2.6, 0.8], c1: [2, 0.4, 0.1], s0: 0.22, s1: 0.05, grav: 6 };
const debu: Partikel = { a: 0.5, drag: 1.4, grav: -0.4 };
const asmara: Partikel = { c0: [2.6, 0.6, 1.2], s0: 0.5, s1: 0.1, drag: 0.6 };

/**
 * Scratch point that titikModel overwrites; it holds good only until the next stream asks for its
 * own place.
 */
const p = new Vector3();

/** Moves the parts of a pusher's model, and lets it smoke, burn and raise dust. */
export function buatPancaran(G: Ruang3d) {
  const { fx } = G;

  function gerakkanBagian(a: Aktor3d, dt: number) {
    const { m, fase, urut } = a;
    // The angle is summed up frame by frame, so a change of phase changes the speed of the wheels
    // without a jump in their position.
    a.putar += PUTARAN[fase] * dt;
    m.putar?.(a.putar);
    m.lari?.(G.t * (fase === 'datang' ? 1 : 0.85));
    m.trek?.(0.04 * a.putar);
    m.goyang?.(G.t);
    if (!m.api) return;
    // Flicker between 0.73 and 0.97, and 0.15 longer while pushing; urut shifts the sine so that
    // neighbours do not flicker in step.
    const kobar = 0.85 + 0.12 * Math.sin(60 * G.t + urut) + (fase === 'dorong' ? 0.15 : 0);
    for (const api of m.api) api.scale.y = kobar;
  }

  // Sets the place only and returns the same record; speed, life and the rest are up to the
  // caller.
  function taruh(partikel: Partikel, titik: Vector3, acak = 0) {
    partikel.x = titik.x + acakSekitar(acak);
    partikel.y = titik.y + acakSekitar(acak);
    partikel.z = titik.z + acakSekitar(acak);
    return partikel;
  }

  function semburJet(a: Aktor3d, nozzle: Vector3, laju: number, dt: number) {
    // Scale raises the rate only up to 2: a model at scale 3 still gets 140 a second.
    const n = jatah(a.acc, 'jet', 70 * Math.min(2, a.s), dt);
    if (n === 0) return;
    titikModel(a, nozzle, p);
    // While it arrives, laju is 0, so the way comes from the run-up: D = 70 in a tunda of 2 is 35
    // m/s, or 0.58 m in a frame of 1/60 s.
    const jalan = dt * (a.fase === 'datang' ? (a.hadap * a.d.D) / a.tunda : laju);
    for (let i = 0; i < n; i++) {
      taruh(apiJet, p, 0.12);
      // Spread over the way since the last frame, or a fast jet would leave a string of beads.
      apiJet.x = p.x - jalan * Math.random();
      apiJet.vx = laju - a.hadap * acakAntara(12, 22);
      apiJet.vy = acakSekitar(1.2);
      apiJet.life = acakAntara(0.16, 0.3);
      apiJet.s0 = 0.9 * a.s;
      apiJet.s1 = 1.9 * a.s;
      fx.fire.emit(apiJet);
      // A third of a puff is due for each flame, so about one flame in three leaves smoke.
      if (jatah(a.acc, 'jejak', 1 / 3, 1) === 0) continue;
      taruh(asapJet, p, 0.2);
      asapJet.vx = 0.3 * laju - a.hadap * acakAntara(5, 9);
      asapJet.vy = acakSekitar(0.6);
      asapJet.life = acakAntara(1.2, 2.2);
      asapJet.s0 = 0.8 * a.s;
      asapJet.s1 = 3 * a.s;
      fx.smoke.emit(asapJet);
    }
  }

  function asapi(a: Aktor3d, knalpot: Vector3, laju: number, dt: number) {
    const asap = a.m.asapHitam ? asapHitam : asapKelabu;
    for (let n = jatah(a.acc, 'asap', a.m.asapHitam ? 16 : 8, dt); n > 0; n--) {
      taruh(asap, titikModel(a, knalpot, p), 0.05);
      asap.vx = 0.5 * laju - a.hadap * acakAntara(1, 2.5);
      asap.vy = acakAntara(0.4, 1.4);
      asap.life = acakAntara(0.9, 1.6);
      fx.smoke.emit(asap);
    }
  }

  function percikSumbu(a: Aktor3d, sumbu: Vector3, laju: number, dt: number) {
    for (let n = jatah(a.acc, 'sumbu', 60, dt); n > 0; n--) {
      taruh(bunga, titikModel(a, sumbu, p));
      bunga.vx = laju + acakSekitar(2.5);
      bunga.vy = acakAntara(1, 4);
      bunga.vz = acakSekitar(2);
      bunga.life = acakAntara(0.15, 0.35);
      fx.sparks.emit(bunga);
    }
  }

  function debui(a: Aktor3d, roda: Vector3, laju: number, dt: number) {
    const rapat = (a.fase === 'dorong' ? 22 : 12) * Math.min(2, a.s);
    for (let n = jatah(a.acc, 'debu', rapat, dt); n > 0; n--) {
      taruh(debu, titikModel(a, roda, p), 0.15);
      debu.vx = 0.4 * laju - a.hadap * acakAntara(1.5, 4);
      debu.vy = acakAntara(0.5, 1.8);
      debu.vz = acakSekitar(0.8);
      debu.life = acakAntara(0.7, 1.3);
      // The colour belongs to the round, so it is read from G each time and not fixed in the
      // record.
      debu.c0 = debu.c1 = G.debu;
      debu.s0 = 0.6 * a.s;
      debu.s1 = 2.2 * a.s;
      fx.dust.emit(debu);
    }
  }

  // Hearts start around the model's origin, not at a mounting point, so pitch and scale do not
  // move them.
  function hatikan({ m, acc }: Aktor3d, laju: number, dt: number) {
    for (let n = jatah(acc, 'hati', 10, dt); n > 0; n--) {
      asmara.x = m.position.x + acakSekitar(0.5);
      asmara.y = m.position.y + 1.2 + acakSekitar(0.4);
      asmara.z = 0.3 + acakSekitar(0.4);
      asmara.vx = laju + acakSekitar(0.8);
      asmara.vy = acakAntara(1, 2.4);
      asmara.life = acakAntara(0.4, 0.8);
      fx.fire.emit(asmara);
    }
  }

  return function pancarkan(a: Aktor3d, dt: number, diUdara = a.slot.tUdara) {
    gerakkanBagian(a, dt);
    // A crowd still turns its wheels; only the particles are saved.
    if (a.ramai) return;
    const { nozzle, knalpot, sumbu, rodaBelakang } = a.m;
    // Only a pusher at work moves with the car; for the others the particles start from a base
    // speed of 0.
    const laju = a.fase === 'dorong' ? lajuMobil(G) : 0;
    if (nozzle) semburJet(a, nozzle, laju, dt);
    if (knalpot) asapi(a, knalpot, laju, dt);
    if (sumbu) percikSumbu(a, sumbu, laju, dt);
    if (rodaBelakang && !diUdara) debui(a, rodaBelakang, laju, dt);
    if (JENIS_LIKE.has(a.kind)) hatikan(a, laju, dt);
  };
}
