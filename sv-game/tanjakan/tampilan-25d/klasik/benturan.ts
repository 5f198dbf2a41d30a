// Contact made physical: streaks and dust at speed, and sparks where bumpers grind. Stepped with the core.
import { type Proyeksi, RENDER_25 } from '../../kanvas';
import type { KeadaanRonde, RuangInti } from '../../tipe';
import type { Host25 } from './host';
import { acakRentang, type OpsiPartikel, type Partikel25 } from './partikel';

/** Live particles allowed in each group. */
export const KUOTA_BENTURAN = {
  rendah: { woosh: 12, bemper: 18 },
  sedang: { woosh: 24, bemper: 36 },
  tinggi: { woosh: 40, bemper: 60 },
} as const;

/** m/s. */
const BATAS_WOOSH = { ambang: 2.5, maks: 16 };
/** Faster than this, the car was put somewhere else. */
const LAJU_LONCAT = 150;
const MAKS_TITIK_TEMU = 6;

/**
 * How strongly speed shows, from 0 at 2.5 m/s or less to 1 at 16 m/s or more, in either direction:
 * 9.25 m/s gives 6.75 / 13.5 = 0.5.
 */
const hitungKuatWoosh = (laju: number): number =>
  Math.min(1, Math.max(0, Math.abs(laju) - BATAS_WOOSH.ambang) / (BATAS_WOOSH.maks - BATAS_WOOSH.ambang));

const GORES: OpsiPartikel = { layar: true, umur: 0.3, grav: 0, drag: 0, grup: 'woosh' };
const DEBU_JALAN: OpsiPartikel = { umur: 0.55, ukuran: 10, ukuran1: 28, warna: '#D9CDB4', grup: 'woosh' };
const PERCIK: OpsiPartikel = { warna: '#FFD35A', grup: 'bemper' };
const DEBU: OpsiPartikel = { ukuran: 9, ukuran1: 26, warna: '#CDBF9F', a: 0.4, grup: 'bemper' };
const ASAP: OpsiPartikel = { ukuran: 10, ukuran1: 30, warna: '#9A9A9E', grup: 'bemper' };
const API: OpsiPartikel = { ukuran1: 4, warna: '#FFE9A8', a: 0.55, grup: 'bemper' };

export interface OpsiPartikelBenturan {
  G: RuangInti;
  S: KeadaanRonde;
  host: Host25;
  partikel: Partikel25;
  pendorong?: { titikTemu?(): readonly { u: number; maju: boolean }[] };
  /** These three follow the view unless given. */
  kuota?(): { woosh: number; bemper: number };
  proj?(): Proyeksi;
  layar?(): { W: number; H: number };
}

/**
 * Derives the car's speed from its position at every step, then lets three emitters run in turn:
 * streaks and road dust, grinding at the start or finish, and sparks where rows meet. They share
 * what is left of the two quotas, so grinding comes before the meeting points when bumper
 * particles run short.
 */
export function buatPartikelBenturan({
  G,
  S,
  host,
  partikel,
  pendorong,
  kuota = () => KUOTA_BENTURAN[RENDER_25.kualitas] ?? KUOTA_BENTURAN.sedang,
  proj = () => RENDER_25.proj,
  layar = () => RENDER_25,
}: OpsiPartikelBenturan) {
  const a = { x: 0, y: 0 };
  const b = { x: 0, y: 0 };
  const sisa = { woosh: 0, bemper: 0 };
  let xLalu: number | undefined;
  let laju = 0;
  let goresN = 0;
  let debuT = 0;
  let gesekN = 0;
  let temuT = 0;

  const sekitar = (jarak: number) => acakRentang(-jarak, jarak);

  function gores(x0: number, kuat: number, arah: number) {
    const { W, H } = layar();
    const x = acakRentang(0, W);
    const y = acakRentang(0.14 * H, H);
    host.jangkar('atap', a);
    // A streak that would cross the car's roof is dropped. It uses up its turn but none of the
    // quota. The test has to come before the next line, which overwrites a.
    if (Math.abs(x - a.x) < 0.17 * W && Math.abs(y - a.y) < 0.1 * H) return;
    proj().keLayar(x0, 0, 0, a);
    proj().keLayar(x0 + 1, 0, 0, b);
    // Two road points a metre apart give the road's direction on the screen. Dividing by their
    // distance makes the streak's speed independent of the zoom: 900 * 1.5 = 1350 at strength 0.5,
    // against the car's motion.
    const cepat = (-arah * 900 * (1 + kuat)) / Math.hypot(b.x - a.x, b.y - a.y);
    const butir = partikel.pancar('hujan', GORES);
    butir.x = x;
    butir.y = y;
    butir.vx = (b.x - a.x) * cepat;
    butir.vy = (b.y - a.y) * cepat;
    butir.a = 0.16 + 0.22 * kuat;
    butir.tebal = 1.2 + 1.6 * kuat;
    sisa.woosh--;
  }

  function melaju(dt: number, x: number) {
    const kuat = hitungKuatWoosh(laju);
    const arah = Math.sign(laju);
    if (!kuat) {
      goresN = 0;
      return;
    }
    // The fraction carries over between steps, so the rate does not depend on dt: at strength 0.5
    // it is 24 a second, and steps of 0.01 s add 0.24 each, which makes the first streak at the
    // fifth step.
    for (goresN += dt * (6 + 36 * kuat); goresN >= 1 && sisa.woosh > 0; goresN--) gores(x, kuat, arah);
    debuT += dt;
    if (debuT <= 0.09 || kuat <= 0.2 || sisa.woosh <= 0) return;
    debuT = 0;
    // Dust rises at the trailing end: the rear when driving forward, the front when rolling back.
    const debu = partikel.pancarDi('debu', DEBU_JALAN, arah > 0 ? host.belakangU() : host.depanU(), sekitar(0.9), 0.2);
    debu.du = -arah * (2 + 4 * kuat);
    debu.dz = acakRentang(0.2, 0.8);
    debu.a = 0.3 * kuat + 0.1;
  }

  // Throws one particle off a bumper: a spark in 50% of cases, dust in 22%, smoke in 16% and flame
  // in 12%. arah is 1 at the front and -1 at the rear, so all of them fly away from the car. tekan
  // only speeds up the sparks.
  function serpih(u: number, arah: number, tekan: number, akhir: boolean) {
    const z = 0.35 + host.z();
    const r = Math.random();
    if (r < 0.5) {
      const p = partikel.pancarDi('percik', PERCIK, u + 0.1 * arah, sekitar(0.7), z);
      p.du = arah * acakRentang(0.5, 3.5) * (0.6 + tekan);
      p.dv = sekitar(2);
      p.dz = acakRentang(1, 3.2);
      p.umur = acakRentang(0.25, 0.5);
      p.uk0 = p.uk1 = acakRentang(5, 9);
      p.warna = Math.random() < 0.5 ? '#FFB03B' : '#FFE27A';
    } else if (r < 0.72) {
      const p = partikel.pancarDi('debu', DEBU, u, sekitar(0.8), 0.15);
      p.du = arah * acakRentang(0.3, 1.6);
      p.dz = acakRentang(0.4, 1.2);
      p.umur = acakRentang(0.5, 0.9);
    } else if (r < 0.88) {
      const p = partikel.pancarDi('asap', ASAP, u, sekitar(0.6), z + 0.1);
      p.du = arah * acakRentang(0.2, 1);
      p.dz = acakRentang(0.5, 1.2);
      p.umur = acakRentang(0.7, 1.1);
      p.a = akhir ? 0.4 : 0.3;
    } else {
      const p = partikel.pancarDi('api', API, u + 0.05 * arah, sekitar(0.4), z);
      p.du = arah * acakRentang(0, 1.2);
      p.dz = acakRentang(0.3, 1);
      p.umur = acakRentang(0.15, 0.3);
      p.uk0 = acakRentang(12, 20);
    }
  }

  /** While the car is against the start zone or in the finish zone. */
  function menggesek(dt: number) {
    const diStart = host.belakangU() < (G.batasStart ?? 0.6) + 1.6;
    // Without a track the finish is infinitely far away, so only a running finish timer can count.
    const diFinis = S.finishT > 0 || host.depanU() > (G.track?.finish ?? Number.POSITIVE_INFINITY) - 1.2;
    if (!diStart && !diFinis) {
      gesekN = 0;
      return;
    }
    // The last three seconds of the hold. A hold time of 0 or none counts as 10, which puts the
    // start of it at finishT 7.
    const akhir = S.finishT > 0 && (S.aturan.tahanFinish || 10) - S.finishT <= 3;
    const tekan = Math.abs(laju) < 1.2 ? 1 : 0.5;
    // Pairs a second: 18 when almost standing, 14 when moving, and 1.8 times that at the end, so
    // up to 32.4. A pair takes two places in the quota, hence the test for more than 1.
    for (gesekN += dt * (10 + 8 * tekan) * (akhir ? 1.8 : 1); gesekN >= 1 && sisa.bemper > 1; gesekN--) {
      serpih(host.depanU(), 1, tekan, akhir);
      serpih(host.belakangU(), -1, tekan, akhir);
      sisa.bemper -= 2;
    }
  }

  function bertemu(dt: number) {
    temuT += dt;
    if (temuT <= 0.16 || !pendorong?.titikTemu) return;
    temuT = 0;
    const temu = pendorong.titikTemu();
    // A quota already used up, even a negative one, simply gives no sparks.
    for (let i = 0; i < Math.min(temu.length, MAKS_TITIK_TEMU, sisa.bemper); i++) {
      const p = partikel.pancarDi('percik', PERCIK, temu[i].u, sekitar(0.6), 0.45);
      p.du = (temu[i].maju ? -1 : 1) * acakRentang(0, 1.5);
      p.dv = sekitar(1.5);
      p.dz = acakRentang(1, 2.6);
      p.umur = acakRentang(0.2, 0.4);
      p.uk0 = p.uk1 = acakRentang(4, 7);
    }
  }

  return {
    perbarui(dt: number) {
      // Also keeps a dt of 0 or NaN out of the division below.
      if (!G.car || !(dt > 0)) return;
      const { x } = G.car;
      const kini = (x - (xLalu ?? x)) / dt;
      xLalu = x;
      // A jump of 2 m in 0.01 s would be 200 m/s, so the speed drops to 0 instead of setting off a
      // burst of streaks.
      laju = Math.abs(kini) > LAJU_LONCAT ? 0 : laju + (kini - laju) * Math.min(1, 8 * dt);
      // Checked only after the position is noted, so a new round does not begin with the distance
      // covered since the last one.
      if (S.fase !== 'main') return;
      // Counted afresh from the live particles at each step. It can be negative after the quality
      // is lowered, and then nothing is added until enough have died.
      sisa.woosh = kuota().woosh - partikel.jumlahGrup('woosh');
      sisa.bemper = kuota().bemper - partikel.jumlahGrup('bemper');
      melaju(dt, x);
      menggesek(dt);
      bertemu(dt);
    },
  };
}
