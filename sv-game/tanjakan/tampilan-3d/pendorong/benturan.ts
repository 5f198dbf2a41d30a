/*
 * Turns the contact between a pusher and the car into shake, light, particles, sound and a shouted
 * word. A single impact goes through bentur, the grinding after it through gesek; where the shield
 * stops the pusher, both answer with blue sparks and leave the rest out. Impacts add to a shared
 * load from which redam derives the factor that shrinks the bursts. That load falls only through
 * reda, which therefore has to be called as time passes, or the effects stay small.
 */
import type { Partikel } from '../../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { AKSI_TANJAKAN, tingkatAksi } from '../../../shared/tanjakan/tabel';
import { keLayar, lajuMobil, type Ruang3d } from '../ruang';
import type { Aktor3d } from './aktor';

/** The word that an impact shouts, by the tier of the pusher. */
const KATA_BENTURAN = ['', '', 'BRAK!', 'BRAK!', 'BRUAK!', 'DUAR!'];
/**
 * The pieces of debris take these in turn by i % 3, so a fourth colour would not be picked.
 */
const WARNA_PUING = {
  bantuan: [0x2f9e57, 0x1f6b3a, 0x2b2b2b],
  musuh: [0xc8261d, 0x8a1a12, 0x2b2b2b],
} as const;
/**
 * Least time on G.t between two slow motions; the first has no wait, as lambatT starts at minus
 * infinity.
 */
const JEDA_LAMBAT = 4;
/** In front of the vehicles, where the viewer sees it. */
const Z_DEPAN = 1.3;

const biru: Partikel = { c0: [0.8, 2.2, 4], c1: [0.2, 0.6, 1.8], s0: 0.3, s1: 0.06, drag: 1, grav: 9, z: Z_DEPAN };
const kobar: Partikel = { c0: [3.6, 2.2, 0.9], c1: [1.6, 0.35, 0.05], z: Z_DEPAN };
const percik: Partikel = { c0: [4, 2.9, 1.3], c1: [2, 0.5, 0.1], s0: 0.26, s1: 0.06, drag: 0.8, grav: 18 };
const debu: Partikel = { a: 0.6, drag: 1.8, grav: -0.3 };
const asap: Partikel = { c0: [0.3, 0.28, 0.27], c1: [0.55, 0.54, 0.53], a: 0.5, drag: 1.2, grav: -1.4 };
const api: Partikel = { c0: [3.4, 2, 0.7], c1: [1.5, 0.25, 0.05], drag: 2.4, grav: -2, z: Z_DEPAN };

/** What happens where a pusher meets the car. */
export function buatBenturan(G: Ruang3d) {
  const { fx, rig } = G;
  // Load of recent impacts. Each reads its factor before adding its own share, so of ten full ones
  // in the same instant five burst at 1, four at 0.6 and the last at 0.3.
  let beban = 0;
  let lambatT = Number.NEGATIVE_INFINITY;

  /** Bursts shrink when many pushers arrive at once. */
  const redam = () => (beban > 8 ? 0.3 : beban > 4 ? 0.6 : 1);

  const kenaPerisai = ({ tim }: Aktor3d) => G.perisai && tim === 'musuh';

  function percikPerisai({ hadap }: Aktor3d, x: number, y: number, banyak: number) {
    for (let i = 0; i < banyak; i++) {
      biru.x = x;
      biru.y = y + acakSekitar(0.9);
      // At car speed 10 and hadap 1 the sparks start between -1 and 7: slower than the car, so
      // they drift back over the pusher.
      biru.vx = lajuMobil(G) - hadap * acakAntara(3, 11);
      biru.vy = acakAntara(-1, 6);
      biru.vz = acakSekitar(3);
      biru.life = acakAntara(0.25, 0.6);
      fx.sparks.emit(biru);
    }
  }

  function debui(x: number, y: number, banyak: number) {
    for (let i = 0; i < banyak; i++) {
      debu.x = x + acakSekitar(0.8);
      debu.y = y + acakAntara(0, 0.4);
      debu.z = acakSekitar(1.4);
      debu.vx = 0.5 * lajuMobil(G) + acakSekitar(4.5);
      debu.vy = acakAntara(0.6, 3);
      debu.vz = acakSekitar(2);
      debu.life = acakAntara(0.6, 1.3);
      debu.s0 = 0.7;
      debu.s1 = acakAntara(1.8, 3);
      debu.c0 = debu.c1 = G.debu;
      fx.dust.emit(debu);
    }
  }

  /** Sparks fly back over the pusher, away from the car. */
  function percikkan({ hadap }: Aktor3d, x: number, y: number, banyak: number, cepat: number) {
    for (let i = 0; i < banyak; i++) {
      const laju = acakAntara(4, cepat);
      const naik = acakAntara(0.1, 1.2);
      percik.x = x;
      percik.y = y + acakSekitar(0.4);
      percik.z = acakAntara(-0.6, Z_DEPAN);
      percik.vx = 0.6 * lajuMobil(G) - hadap * laju * Math.cos(naik);
      percik.vy = laju * Math.sin(naik);
      percik.vz = acakSekitar(2.5);
      percik.life = acakAntara(0.3, 0.75);
      fx.sparks.emit(percik);
    }
  }

  function kobarkan(x: number, y: number, lama: number, s0: number, s1: number) {
    kobar.x = x;
    kobar.y = y;
    // The glow has the car's full speed and stays at the point of contact, while dust, smoke and
    // debris get only 0.5 or 0.6 of it and fall behind.
    kobar.vx = lajuMobil(G);
    kobar.life = lama;
    kobar.s0 = s0;
    kobar.s1 = s1;
    fx.fire.emit(kobar);
  }

  function puingkan({ tim, hadap }: Aktor3d, x: number, y: number, banyak: number) {
    for (let i = 0; i < banyak; i++) {
      const vx = 0.6 * lajuMobil(G) - hadap * acakAntara(2, 9);
      const warna = WARNA_PUING[tim][i % 3];
      fx.debris.emit(
        x,
        y,
        acakSekitar(0.9),
        vx,
        acakAntara(4, 10),
        acakAntara(-2, 4),
        acakAntara(0.12, 0.3),
        warna,
        2.4,
      );
    }
  }

  function asapi(x: number, y: number, banyak: number) {
    for (let i = 0; i < banyak; i++) {
      asap.x = x + acakSekitar(0.5);
      asap.y = y;
      asap.z = acakSekitar(0.8);
      asap.vx = 0.5 * lajuMobil(G) + acakSekitar(1.5);
      asap.vy = acakAntara(0.8, 2);
      asap.life = acakAntara(1, 1.8);
      asap.s0 = 1;
      asap.s1 = 3.2;
      fx.smoke.emit(asap);
    }
  }

  /** Fire in a half-fan, up and back over the pusher. */
  function kipaskan({ hadap }: Aktor3d, x: number, y: number, banyak: number) {
    for (let i = 0; i < banyak; i++) {
      // Between 0 and pi the sine is not negative, so no flame starts downwards; the extra 3
      // against hadap leans the fan over the pusher.
      const sudut = Math.PI * Math.random();
      const laju = acakAntara(7, 18);
      api.x = x;
      api.y = y;
      api.vx = 0.6 * lajuMobil(G) + laju * Math.cos(sudut) - 3 * hadap;
      api.vy = laju * Math.sin(sudut);
      api.vz = acakSekitar(2);
      api.life = acakAntara(0.3, 0.6);
      api.s0 = 1.2;
      api.s1 = 2.6;
      fx.fire.emit(api);
    }
  }

  // From k = 1 on, the pusher counts as arrived. A smaller k scales down shake, dust and sparks,
  // sounds one tier lower and stops before the ring, the debris, the slow motion and the word.
  function bentur(a: Aktor3d, k: number) {
    const { kind, tim, s, m } = a;
    const x = a.slot.ujungX;
    const alas = m.position.y;
    const y = alas + 0.9 * s;
    if (kenaPerisai(a)) {
      G.model.shieldHit();
      percikPerisai(a, x, y, 24);
      return;
    }
    const tiba = k >= 1;
    const h = tingkatAksi(kind);
    // Weight from 0 to 1 on a logarithmic scale, so that big gifts do not drown the small ones: a
    // total push of 9 gives 1 / 3.2 = 0.31, one of 999 gives 0.94, and from about 1584 on it stays
    // at 1. A kind without a row in the table weighs 0.
    const berat = Math.min(1, Math.log10(1 + Math.abs(AKSI_TANJAKAN[kind]?.dorong ?? 0) * a.n) / 3.2);
    const r = redam();
    beban += tiba ? 1 : 0.4;
    if (h > 0) {
      G.suara?.bunyi('benturan', { T: tiba ? h : Math.max(1, h - 1) });
      kobarkan(x, y, 0.16 + 0.02 * h, (1.4 + 0.75 * h) * s * r, (2.6 + 1.1 * h) * s * r);
      fx.flash(x, y + 1, Z_DEPAN + 1, (20 + 22 * h) * r, 0.18 + 0.03 * h, 0xffd8a0);
    }
    // Tier 5 at full weight and k = 1 gives 0.08 + 0.3 + 0.45 = 0.83, so the cap matters only for
    // a larger k.
    rig.shake(Math.min(0.95, (0.08 + 0.3 * berat + 0.09 * h) * k * r));
    debui(x, alas, Math.round((10 + 22 * berat) * k * r));
    percikkan(a, x, y, Math.round((8 + 9 * h + 14 * berat) * k * r), 9 + 3.5 * h);
    if (!tiba) return;
    if (h >= 2) fx.ring(x, y, Z_DEPAN, (1.2 + 1.05 * h) * s, 0.3 + 0.05 * h, 0xffffff);
    if (h >= 3) {
      puingkan(a, x, y, Math.round((h - 2) * 5 * r));
      asapi(x, y, Math.round(3 * r));
    }
    if (h >= 5) kipaskan(a, x, y, Math.round(36 * r));
    // Under load the effects that take hold of the whole picture are left out: slow motion, zoom
    // and word.
    if (r < 1) return;
    if (h >= 5 && G.t - lambatT > JEDA_LAMBAT) {
      lambatT = G.t;
      G.gerakLambat?.(0.35, 0.4);
    }
    if (h >= 3) rig.dekatkan(1 - 0.025 * (h - 2), 0.35, G.t);
    if (!KATA_BENTURAN[h]) return;
    // The answer of keLayar is one shared record, so it is used up here before anybody asks again.
    const layar = keLayar(G.camera, x, y);
    G.hud.pop?.(KATA_BENTURAN[h], layar.x, layar.y - 0.06, 0.75 + 0.13 * h, tim);
  }

  return {
    redam,
    kenaPerisai,
    bentur,
    reda(dt: number) {
      // One full impact is forgotten in 0.3 s, and the load stops at zero.
      beban = Math.max(0, beban - dt / 0.3);
    },
    /** The grinding between a pusher and the car. */
    gesek(a: Aktor3d) {
      const x = a.slot.ujungX;
      const y = a.m.position.y + 0.9 * a.s;
      if (kenaPerisai(a)) {
        if (Math.random() < 0.5) G.model.shieldHit();
        percikPerisai(a, x, y, 8);
        return;
      }
      // Tier 0 grinds like tier 1. Grinding reads the load but adds nothing to it.
      const h = Math.max(1, tingkatAksi(a.kind));
      const r = redam();
      if (!a.slot.tUdara) debui(x, a.m.position.y, 2);
      kobarkan(x, y, acakAntara(0.08, 0.14), (0.7 + 0.18 * h) * r, (0.5 + 0.12 * h) * r);
      percikkan(a, x, y, Math.max(1, Math.round((1 + 0.8 * h) * r)), 7);
    },
  };
}
