/*
 * Builds the tools that the scenes share: sprays of particles, pools of flakes and clods, rings on
 * the ground, and small helpers for counts and places. Sprays draw on one budget for a frame, so
 * many scenes at once cannot flood the particle system. The frame has an order: awalFrame refills
 * the budget, the scenes then run and spend it, and update moves the flakes and rings afterwards,
 * including those just started.
 */
import { DodecahedronGeometry, type Object3D, Shape, ShapeGeometry } from 'three';
import type { Kualitas } from '../../../runtime/jembatan/jembatan-aktif';
import type { Partikel, Warna3 } from '../../../runtime/tiga-d/partikel';
import type { KeadaanZombi } from '../../inti';
import {
  acakTengah,
  bersihkanKualitasZombi,
  buatKolamSerpih,
  buatSemburan,
  cacheGeometri,
  deret,
  geometriCincinTanah,
  type KolamSerpih,
  nilaiKualitas,
  pasangMesh,
  type SemburanZombi,
  WARNA_PARTIKEL_ZOMBI,
  warnaPartikel,
} from '../../kit';
import { KURVA_ZOMBI } from '../kurva';
import type { KonteksAksiZombi } from '../tipe';
import { bahanGumpal, bahanSerpihDaun, buatBahanCincin, URUTAN_CAHAYA } from './model/bahan';

interface PresetSemprot {
  /** Metres round the point, and m/s round the velocity. */
  sebar: number;
  goyah: number;
  umur: number;
  /** The same for every particle. */
  rupa: Partikel;
}

/**
 * Copies rupa, so each preset owns the record that semprot later overwrites. Both colours are the
 * same, so a particle keeps its colour for life.
 */
const preset = (sebar: number, goyah: number, umur: number, warna: Warna3, rupa: Partikel): PresetSemprot => ({
  sebar,
  goyah,
  umur,
  rupa: { ...rupa, c0: warna, c1: warna },
});

/** Chili powder, a sneeze, stink haze, straw dust and pollen. */
const PS = {
  bubuk: preset(0.25, 0.7, 0.7, WARNA_PARTIKEL_ZOMBI.cabai, { s0: 0.12, s1: 0.45, a: 0.75, drag: 1.4, grav: -0.2 }),
  bersin: preset(0.45, 1.8, 1.1, warnaPartikel('#ffc4a0'), { s0: 0.7, s1: 2.1, a: 0.75, drag: 2.2, grav: -0.3 }),
  kabut: preset(0.8, 0.6, 1.8, WARNA_PARTIKEL_ZOMBI.limau, { s0: 0.7, s1: 1.9, a: 0.3, drag: 0.8, grav: -0.15 }),
  jerami: preset(1.2, 1.4, 0.9, warnaPartikel('#e8c860', 1.1), { s0: 0.2, s1: 0.55, a: 0.7, drag: 1.2, grav: 2 }),
  serbuk: preset(1, 0.5, 2.6, warnaPartikel('#d8e86a', 1.35), { s0: 0.13, s1: 0.08, a: 0.85, drag: 0.6, grav: 0.25 }),
};

/** What the manager hands to every scene. All places are world places. */
export interface AlatAksiKebun {
  readonly ctx: KonteksAksiZombi;
  readonly S: KeadaanZombi;
  readonly kual: Kualitas;
  /** The quality's factor on particles. */
  readonly kali: number;
  readonly sembur: SemburanZombi;
  readonly PS: typeof PS;
  /** Leaf flakes; clods and crumbs. */
  readonly daun: KolamSerpih;
  readonly gumpal: KolamSerpih;
  /**
   * The count is used as given, without the quality factor, and may be cut short by the frame's
   * budget.
   */
  semprot(
    kolam: 'smoke' | 'dust' | 'sparks',
    n: number,
    x: number,
    y: number,
    z: number,
    vx: number,
    vy: number,
    vz: number,
    preset: PresetSemprot,
  ): void;
  /** A ring that spreads over the ground. */
  riak(x: number, z: number, jari?: number, umur?: number): void;
  /** The place across the road that the game's camera follows. */
  kamX(): number;
  /** A count of particles at this quality. */
  jml(n: number): number;
  /** How many particles this frame owes at a rate a second; `a` keeps the fraction. */
  laju(akum: { a: number }, perDetik: number, dt: number): number;
  /** The roadside slot, 0 to 2, of the next deferred prop. */
  ambilSlot(): number;
}

function buatRiak(scene: Object3D) {
  const semua = deret(6, () => {
    // Each ring has a material of its own, because rings of different ages need different
    // opacities.
    const mesh = pasangMesh(scene, geometriCincinTanah(), buatBahanCincin('#6fcf3f', 0.8));
    mesh.renderOrder = URUTAN_CAHAYA;
    mesh.visible = false;
    return { mesh, sisa: 0, umur: 1, jari: 1 };
  });
  let giliran = 0;

  return {
    riak(x: number, z: number, jari = 1, umur = 0.6) {
      // Takes the rings in turn, so a seventh ripple restarts the one that was started longest
      // ago, even if it still shows.
      const cincin = semua[giliran++ % semua.length];
      cincin.sisa = cincin.umur = umur;
      cincin.jari = jari;
      cincin.mesh.position.set(x, 0.03, z);
      cincin.mesh.visible = true;
    },
    update(dt: number) {
      for (const cincin of semua) {
        if (!cincin.mesh.visible) continue;
        cincin.sisa -= dt;
        // Goes from 0 to 1 over the ring's life: with 0.6 s in all and 0.3 s left it is 0.5, which
        // makes the opacity 0.4. The clamp stops a long frame from passing 1.
        const bagian = 1 - Math.max(0, cincin.sisa) / cincin.umur;
        const lebar = 0.25 + cincin.jari * KURVA_ZOMBI.keluar(bagian);
        cincin.mesh.scale.set(lebar, 1, lebar);
        cincin.mesh.material.opacity = 0.8 * (1 - bagian);
        cincin.mesh.visible = cincin.sisa > 0;
      }
    },
    bersih() {
      for (const { mesh } of semua) mesh.removeFromParent().material.dispose();
    },
  };
}

function buatSerpih(scene: Object3D, kual: Kualitas) {
  // Two mirrored curves between the lower and upper tip make a closed lens, 1 high and 0.42 wide
  // at the middle.
  const lensa = () => new Shape().moveTo(0, -0.5).quadraticCurveTo(0.42, 0, 0, 0.5).quadraticCurveTo(-0.42, 0, 0, -0.5);
  return {
    daun: buatKolamSerpih({
      scene,
      geometri: cacheGeometri('kebun:serpihDaun', () => new ShapeGeometry(lensa(), 4)),
      bahan: bahanSerpihDaun(),
      cap: nilaiKualitas(kual, [28, 48, 72]),
      pantul: 0.15,
      grav: 4.5,
      putar: 9,
    }),
    gumpal: buatKolamSerpih({
      scene,
      geometri: cacheGeometri('kebun:gumpal', () => new DodecahedronGeometry(0.5)),
      bahan: bahanGumpal(),
      cap: nilaiKualitas(kual, [16, 24, 32]),
      pantul: 0.3,
      grav: 14,
      putar: 8,
    }),
  };
}

/** The tools, and what the manager calls on them: before its scenes' frame, after it, and at its own end. */
export function buatAlatKebun(ctx: KonteksAksiZombi) {
  const { S, scene } = ctx;
  const kual = bersihkanKualitasZombi(ctx.kualitas);
  const sembur = buatSemburan(ctx);
  const { kali } = sembur;
  const { daun, gumpal } = buatSerpih(scene, kual);
  const cincin = buatRiak(scene);
  // Particles that semprot may emit in one frame, over all scenes together.
  const jatahSemprot = nilaiKualitas(kual, [16, 31, 45]);
  let sisaSemprot = jatahSemprot;
  let slot = 0;

  const alat: AlatAksiKebun = {
    ctx,
    S,
    kual,
    kali,
    sembur,
    PS,
    daun,
    gumpal,
    riak: cincin.riak,
    semprot(kolam, n, x, y, z, vx, vy, vz, { sebar, goyah, umur, rupa }) {
      // Without a particle system the spray does nothing and leaves the budget as it was.
      if (!ctx.fx) return;
      for (let i = 0; i < n && sisaSemprot > 0; i++, sisaSemprot--) {
        // The preset's record is refilled for each particle instead of making a new object. Fields
        // not set here, such as colour and size, stay as the preset gave them.
        rupa.x = x + sebar * acakTengah();
        rupa.y = y + 0.5 * sebar * acakTengah();
        rupa.z = z + sebar * acakTengah();
        rupa.vx = vx + goyah * acakTengah();
        rupa.vy = vy + goyah * acakTengah();
        rupa.vz = vz + goyah * acakTengah();
        rupa.life = umur * (1 + 0.5 * acakTengah());
        ctx.fx[kolam].emit(rupa);
      }
    },
    kamX: () => 0.7 * S.x,
    // At least 1, so a small burst does not vanish at low quality: 1 at a factor of 0.4 would
    // round to 0.
    jml: (n) => Math.max(1, Math.round(n * kali)),
    // At 14 a second, a factor of 1 and 60 frames a second, 0.233 is added a frame; the fifth
    // frame reaches 1.167, gives one particle and keeps 0.167.
    laju(akum, perDetik, dt) {
      akum.a += perDetik * kali * dt;
      const utuh = Math.floor(akum.a);
      akum.a -= utuh;
      return utuh;
    },
    // Goes 0, 1, 2 and round again without asking whether a slot is still in use.
    ambilSlot: () => slot++ % 3,
  };

  return {
    alat,
    // Must run before the scenes in each frame. Unspent budget is not carried over.
    awalFrame() {
      sembur.awalFrame();
      sisaSemprot = jatahSemprot;
    },
    update(dt: number) {
      daun.update(dt);
      gumpal.update(dt);
      cincin.update(dt);
    },
    // Ends the pools and rings made here; the particle system came with ctx and is left alone.
    bersih() {
      daun.bersih();
      gumpal.bersih();
      cincin.bersih();
    },
  };
}
