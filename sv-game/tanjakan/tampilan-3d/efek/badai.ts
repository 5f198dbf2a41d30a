/*
 * Draws the rain, the wind-blown dust and leaves, and the lightning of a storm, all scaled by one
 * darkness value between 0 and 1. The update eases that value first, since sky, rain opacity and
 * dust rate read it in the same frame, and it stops early while the rain is too faint to show.
 * Lightning needs the storm itself, whereas darkness and rain also come before it.
 */
import { BufferAttribute, BufferGeometry, DynamicDrawUsage, LineBasicMaterial, LineSegments } from 'three';
import type { Partikel } from '../../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { jatah } from '../pancar';
import type { Ruang3d } from '../ruang';

const TETES = 700;
/** What a drop spans, from its lower left end. */
const DX = 0.45;
const DY = 0.85;
/**
 * Speeds have the slope of the drop itself, 18 / 34 = 0.45 / 0.85, so each streak lies along its
 * path. Change both pairs together.
 */
const LAJU_X = -18;
const LAJU_Y = -34;

const debu: Partikel = { drag: 0.4, s0: 0.8, s1: 2.6 };

function buatHujan() {
  const posisi = new Float32Array(6 * TETES);
  // Starts every drop far below the view, so the first step of jatuhkan sends it to a random place
  // near the camera.
  for (let i = 0; i < TETES; i++) posisi.set([0, -999, 0, DX, DY - 999, 0], 6 * i);
  const geometri = new BufferGeometry();
  const atribut = new BufferAttribute(posisi, 3).setUsage(DynamicDrawUsage);
  geometri.setAttribute('position', atribut);
  const bahan = new LineBasicMaterial({ color: 0xb8c8e8, transparent: true, opacity: 0, depthWrite: false });
  const hujan = new LineSegments(geometri, bahan);
  // Three.js would cull by a bounding sphere computed once, while the drops keep moving with the
  // camera.
  hujan.frustumCulled = false;
  hujan.renderOrder = 20;
  hujan.visible = false;
  return { hujan, posisi, atribut };
}

/** The storm: a dark sky, rain and wind in the car's face, and lightning. */
export function buatBadai(G: Ruang3d) {
  const { scene, camera, rig, fx } = G;
  const { hujan, posisi, atribut } = buatHujan();
  scene.add(hujan);
  const acc: Record<string, number> = {};
  let gelap = 0;
  let petirT = 2;

  function petir(kuat: number) {
    fx.flash((G.car?.x ?? 0) + acakAntara(-10, 20), (G.car?.y ?? 0) + 30, 10, 400 * kuat, 0.35, 0xdfe8ff);
    G.hud.kilat?.(kuat);
  }

  function jatuhkan(dt: number) {
    const { x: kameraX } = camera.position;
    for (let o = 0; o < posisi.length; o += 6) {
      let x = posisi[o] + LAJU_X * dt;
      let y = posisi[o + 1] + LAJU_Y * dt;
      if (y < rig.aim.y - 16 || x < kameraX - 40) {
        x = kameraX + acakAntara(-30, 45);
        y = rig.aim.y + acakAntara(8, 22);
        // Both ends get the same depth, which then holds until the next respawn.
        posisi[o + 2] = posisi[o + 5] = acakAntara(-8, 9);
      }
      posisi[o] = x;
      posisi[o + 1] = y;
      posisi[o + 3] = x + DX;
      posisi[o + 4] = y + DY;
    }
    atribut.needsUpdate = true;
  }

  function tiup(dt: number) {
    const { track } = G;
    if (!track) return;
    for (let n = jatah(acc, 'angin', 45 * gelap, dt); n > 0; n--) {
      const x = camera.position.x + acakAntara(5, 35);
      debu.x = x;
      debu.y = track.h(x) + acakAntara(0, 7);
      debu.z = acakSekitar(4);
      debu.vx = -acakAntara(20, 34);
      debu.vy = acakSekitar(1.5);
      debu.life = acakAntara(0.8, 1.6);
      debu.a = 0.35 * gelap;
      debu.c0 = debu.c1 = G.debu;
      fx.dust.emit(debu);
      // The step of 1 counts puffs instead of seconds: each adds a sixth of a leaf.
      if (jatah(acc, 'daun', 1 / 6, 1) === 0) continue;
      fx.debris.emit(x, debu.y, debu.z, debu.vx, acakAntara(-1, 3), acakSekitar(2), 0.12, G.daun, 2);
    }
  }

  return {
    petir,
    perbarui(dt: number) {
      const aktif = G.st.badai > 0;
      const tuju = aktif || G.t < G.badaiDatang ? 1 : 0;
      // Darkens twice as fast as it clears: with dt 0.1, 0 rises to 0.12 but 1 only falls to 0.94.
      // The cap at 1 keeps a long frame from overshooting.
      gelap += (tuju - gelap) * Math.min(1, dt * (tuju > gelap ? 1.2 : 0.6));
      G.world?.setGelap(gelap);
      hujan.material.opacity = 0.55 * gelap;
      hujan.visible = gelap > 0.01;
      if (!hujan.visible) return;
      jatuhkan(dt);
      tiup(dt);
      if (!aktif) return;
      // Runs down only during a storm, so what is left of the wait carries over to the next one.
      petirT -= dt;
      if (petirT > 0) return;
      petirT = acakAntara(1.5, 4);
      petir(1);
    },
  };
}

export type Badai = ReturnType<typeof buatBadai>;
