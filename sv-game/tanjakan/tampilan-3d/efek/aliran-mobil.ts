/*
 * Emits the particles that trail the car and lays a mud puddle under it, driven by one function
 * that runs every frame. That function reads the car and its state from G, passes each wheel to
 * the effect that suits it, and compares contact and vertical speed with the previous frame to
 * notice a landing. The wetness becek carries over between frames and decides both whether wheels
 * throw mud or dust and how opaque the puddle is.
 */
import { Vector3 } from 'three';
import type { Partikel } from '../../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { jepit } from '../../../shared/bersih/saring';
import { FISIKA_MOBIL } from '../../../shared/tanjakan/tabel';
import type { KeadaanMobil, RodaMobil } from '../../tipe';
import { buatGenanganLumpur3d } from '../benda/efek';
import { jatah, WARNA_LUMPUR } from '../pancar';
import type { Ruang3d } from '../ruang';

const asap: Partikel = { c0: [0.5, 0.5, 0.5], life: 0.9, s0: 0.3, s1: 1.1, a: 0.4, drag: 0.8, grav: -1 };
const nitro: Partikel = { c0: [0.9, 2.2, 4], c1: [0.2, 0.4, 1.6], s0: 0.6, s1: 1.2 };
const lumpur: Partikel = { c0: WARNA_LUMPUR, s0: 0.6, s1: 0.35, a: 1, grav: 16 };
const debu: Partikel = { a: 0.5, s0: 0.6, s1: 2.2, drag: 1.4, grav: -0.4 };
const putih: [number, number, number] = [1, 1, 1];
const asapBan: Partikel = { c0: putih, s0: 0.7, s1: 2.6, a: 0.55, drag: 1.2, grav: -1 };

const p = new Vector3();

/** What the streamer's car leaves behind: smoke, fire, dust and mud. */
export function buatAliranMobil(G: Ruang3d) {
  const { fx, model, scene } = G;
  // Counters for jatah, one per particle name. All wheels draw on the same 'debu' and 'lumpur'
  // entries.
  const acc: Record<string, number> = {};
  const genangan = buatGenanganLumpur3d();
  genangan.visible = false;
  scene.add(genangan);
  const bahanGenangan = [genangan.material].flat()[0];
  let becek = 0;
  // Starts as if the car stood on the road, so the first frame can't count as a landing.
  let kontakLalu = 2;
  let vyLalu = 0;

  function knalpot(car: KeadaanMobil, dt: number) {
    const { lx, ly, z } = model.knalpot;
    // Smoke and flame leave along the car's own axis, so on a slope they trail behind the car and
    // not level with the horizon.
    const c = Math.cos(car.a);
    const s = Math.sin(car.a);
    if (!G.st.nitro) {
      for (let n = jatah(acc, 'asap', 12, dt); n > 0; n--) {
        model.world(lx, ly, z, p);
        asap.x = p.x;
        asap.y = p.y;
        asap.z = z;
        asap.vx = 0.5 * car.vx - 3 * c;
        asap.vy = 0.5 * car.vy - 3 * s + acakAntara(0.2, 0.8);
        fx.smoke.emit(asap);
      }
      return;
    }
    for (let n = jatah(acc, 'nitro', 90, dt); n > 0; n--) {
      model.world(lx - 0.5, ly, z, p);
      const laju = acakAntara(10, 18);
      nitro.x = p.x + acakSekitar(0.08);
      nitro.y = p.y + acakSekitar(0.08);
      nitro.z = z;
      nitro.vx = car.vx - laju * c;
      nitro.vy = car.vy - laju * s;
      nitro.life = acakAntara(0.12, 0.26);
      fx.fire.emit(nitro);
    }
  }

  /** Spinning wheels throw what lies below them backwards, rolling ones against their course. */
  function semburRoda(roda: RodaMobil, spin: boolean, dt: number) {
    // A rolling wheel throws nothing up to a speed of 4, then 2.5 more per unit, up to 35: a speed
    // of 10 gives 15. Spinning adds 50 whatever the speed, as in a burnout the car may hardly
    // move.
    const laju = (spin ? 50 : 0) + jepit(2.5 * (Math.abs(roda.vt) - 4), 0, 35);
    const basah = becek > 0.5;
    const arah = spin ? -1 : -Math.sign(roda.vt);
    for (let n = jatah(acc, basah ? 'lumpur' : 'debu', laju, dt); n > 0; n--) {
      const isi = basah ? lumpur : debu;
      isi.x = roda.cx + acakSekitar(0.2);
      isi.y = roda.cy - FISIKA_MOBIL.rodaR + 0.1;
      isi.z = acakAntara(0.6, 1.2) * (Math.random() < 0.5 ? -1 : 1);
      isi.vx = arah * acakAntara(2, spin ? 7 : 4);
      isi.vz = acakSekitar(0.8);
      if (basah) {
        isi.vy = acakAntara(2, 6);
        isi.life = acakAntara(0.4, 0.8);
        fx.dust.emit(isi);
      } else {
        isi.vy = acakAntara(0.6, 2);
        isi.life = acakAntara(0.8, 1.4);
        isi.c0 = isi.c1 = G.debu;
        fx.dust.emit(isi);
      }
    }
  }

  function bakarBan({ cx, cy }: RodaMobil, dt: number) {
    for (let n = jatah(acc, 'ban', 26, dt); n > 0; n--) {
      // asapBan.c0 is this very array, so filling it recolours the smoke; replacing the array
      // would break that link.
      putih.fill(acakAntara(0.82, 0.95));
      asapBan.x = cx - 0.3;
      asapBan.y = cy - 0.4;
      asapBan.z = acakSekitar(1);
      asapBan.vx = -acakAntara(1, 4);
      asapBan.vy = acakAntara(0.4, 1.8);
      asapBan.vz = acakSekitar(0.6);
      asapBan.life = acakAntara(1, 1.8);
      fx.smoke.emit(asapBan);
    }
  }

  /** Dust and a jolt when the car comes down from a jump. */
  function mendarat({ x, y }: KeadaanMobil) {
    // Uses the speed from the frame before touchdown. A fall at 12 gives 24 puffs and a shake of
    // 0.24; the caps are reached at 20 for the puffs and 17.5 for the shake.
    for (let n = Math.min(40, Math.round(-2 * vyLalu)); n > 0; n--) {
      debu.x = x + acakSekitar(2.2);
      debu.y = y - 1.2;
      debu.z = acakSekitar(1.4);
      debu.vx = acakSekitar(5);
      debu.vy = acakAntara(0.5, 2.5);
      debu.vz = acakSekitar(2);
      debu.life = acakAntara(0.7, 1.3);
      debu.c0 = debu.c1 = G.debu;
      fx.dust.emit(debu);
    }
    G.rig.shake(Math.min(0.35, -0.02 * vyLalu));
  }

  function gelarLumpur({ x }: KeadaanMobil, dt: number) {
    const { track } = G;
    // Moves towards 1 or 0 by a share of the gap: with a dt of 0.05 it goes 0, 0.2, 0.36. The cap
    // of 1 keeps a long frame from overshooting.
    becek += ((G.st.lumpur ? 1 : 0) - becek) * Math.min(1, 4 * dt);
    genangan.visible = becek > 0.02;
    if (!genangan.visible || !track) return;
    genangan.position.set(x, track.h(x) + 0.05, 0);
    // dh is the slope of the road, and its arctangent tilts the puddle to lie along it.
    genangan.rotation.z = Math.atan(track.dh(x));
    genangan.scale.set(3.8, 1, 1.9);
    bahanGenangan.opacity = becek;
  }

  return function perbarui(dt: number) {
    const { car, st } = G;
    if (!car) return;
    if (st.gas) knalpot(car, dt);
    for (const roda of car.roda) {
      // A burnout spins only the first wheel, even without gas; slip counts as spinning only while
      // the gas is on.
      const spin = (roda.selip && st.gas) || (st.burnout && roda === car.roda[0]);
      if (roda.kontak) semburRoda(roda, spin, dt);
    }
    if (st.burnout && car.roda[0].kontak) bakarBan(car.roda[0], dt);
    // Must come before the two assignments below, which overwrite the previous frame's values.
    // Falls at 7 or slower raise no dust.
    if (kontakLalu === 0 && car.kontak > 0 && vyLalu < -7) mendarat(car);
    kontakLalu = car.kontak;
    vyLalu = car.vy;
    gelarLumpur(car, dt);
  };
}
