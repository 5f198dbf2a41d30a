/*
 * Draws the deadlock of a war. Each update eases K towards 1 while W is above 0.4 and the car
 * hardly moves, and K sets the size, brightness and pace of the glow, its rings, the lightning and
 * the bursts of sparks. The core is built once, on first need or in panaskan, and afterwards only
 * shown and hidden. guncang shares K and the clock jam with update, so the car shakes only while K
 * is high enough to show.
 */
import { AdditiveBlending, Group, Sprite, SpriteMaterial, type Texture, Vector3 } from 'three';
import { buatTeksturKanvas } from '../../../runtime/tiga-d/kit';
import type { Partikel } from '../../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { teksturPendar } from '../adu/tekstur';
import { lajuMobil, type Ruang3d } from '../ruang';
import { buatPetir } from './petir';

/** Below this speed neither side wins, m/s. */
const LAJU_BUNTU = 2.5;
/** From this strength on it shows. */
const TERLIHAT = 0.02;

const percik: Partikel = { c0: [4, 3.2, 1.6], c1: [2, 0.6, 0.15], s0: 0.28, s1: 0.06, drag: 0.8, grav: 12 };

const teksturCincin = () =>
  buatTeksturKanvas(128, 128, (ctx) => {
    ctx.lineWidth = 7;
    ctx.setLineDash([26, 14]);
    ctx.strokeStyle = 'rgba(255,255,255,0.9)';
    ctx.beginPath();
    ctx.arc(64, 64, 56, 0, 2 * Math.PI);
    ctx.stroke();
    ctx.lineWidth = 2;
    // The dash pattern stays set on the context, so it must be cleared for the inner ring to be
    // solid.
    ctx.setLineDash([]);
    ctx.strokeStyle = 'rgba(255,255,255,0.5)';
    ctx.beginPath();
    ctx.arc(64, 64, 44, 0, 2 * Math.PI);
    ctx.stroke();
  });

function buatInti() {
  const sprite = (map: Texture, color: number, urut: number) => {
    // Each sprite gets a material of its own, since rotation and opacity live there; the two rings
    // share only their texture.
    const bahan = new SpriteMaterial({ map, color, transparent: true, depthWrite: false, fog: false });
    bahan.blending = AdditiveBlending;
    const hasil = new Sprite(bahan);
    hasil.renderOrder = urut;
    return hasil;
  };
  const panas = teksturPendar(128, [
    [0, '#ffffff'],
    [0.18, 'rgba(255,246,200,0.95)'],
    [0.45, 'rgba(255,180,70,0.55)'],
    [0.75, 'rgba(255,110,40,0.18)'],
    [1, 'rgba(255,110,40,0)'],
  ]);
  const cincin = teksturCincin();
  const pendar = sprite(panas, 0xffffff, 26);
  const dalam = sprite(cincin, 0xfff0c0, 25);
  const luar = sprite(cincin, 0xffb060, 25);
  // The order counts: update strikes the first from the rear, the second from the front and the
  // third over the whole length.
  const petir = [0x9fff9a, 0xff9a8a, 0xffffff].map(buatPetir);
  const grup = new Group().add(pendar, dalam, luar, ...petir);
  return { grup, pendar, dalam, luar, petir };
}

/** The core of a war that neither side wins: a crackling knot of light on the car, which shakes in it. */
export function buatBentrok(G: Ruang3d) {
  const { model, fx, rig, rend } = G;
  let inti: ReturnType<typeof buatInti> | undefined;
  let K = 0;
  let jam = 0;
  let petirT = 0;
  let ledakT = 0;
  let ledakan = 0;
  const tengah = new Vector3();
  const belakang = new Vector3();
  const depan = new Vector3();

  function siapkan() {
    if (inti) return inti;
    inti = buatInti();
    G.scene.add(inti.grup);
    return inti;
  }

  function ledakkan() {
    fx.ring(tengah.x, tengah.y, 1.4, 2.5 + 4 * K, 0.45, 0xfff0c0);
    // From about 14 sparks up to 40; K = 0.5 gives 27. Odd and even n fly to opposite sides.
    for (let n = Math.round(14 + 26 * K); n > 0; n--) {
      percik.x = tengah.x;
      percik.y = tengah.y;
      percik.z = 1.3;
      percik.vx = lajuMobil(G) + (n % 2 ? 1 : -1) * acakAntara(4, 11 + 8 * K);
      percik.vy = acakAntara(-1, 7);
      percik.vz = acakSekitar(2);
      percik.life = acakAntara(0.3, 0.8);
      fx.sparks.emit(percik);
    }
    rig.shake(0.08 + 0.18 * K);
    rend.pulseBloom(0.25 + 0.3 * K);
    if (ledakan++ % 2 === 0) G.suara?.bunyi('benturan', { T: 2 });
  }

  return {
    update(dt: number, W: number) {
      const buntu = W > 0.4 && G.S.fase === 'main' && Math.abs(lajuMobil(G)) < LAJU_BUNTU;
      const lalu = K;
      K += ((buntu ? 1 : 0) - K) * (1 - Math.exp((buntu ? -3 : -2.5) * dt));
      if (K < TERLIHAT) {
        // Hides only on the frame in which K falls below the limit. Hiding on every frame would
        // also catch the group that panaskan has just built, before it was drawn.
        if (inti && lalu >= TERLIHAT) inti.grup.visible = false;
        return;
      }
      const { grup, pendar, dalam, luar, petir } = siapkan();
      grup.visible = true;
      jam += dt;
      model.world(0.05, 0.75, 0, tengah);
      const F = (2.2 + 2.6 * K) * (1 + 0.12 * Math.sin(18 * jam));
      pendar.position.set(tengah.x, tengah.y, 1.5);
      pendar.scale.set(F, 0.8 * F, 1);
      pendar.material.opacity = 0.55 + 0.45 * K;
      dalam.position.set(tengah.x, tengah.y, 1.45);
      luar.position.copy(dalam.position);
      dalam.scale.setScalar(1.3 * F);
      luar.scale.setScalar(1.75 * F);
      dalam.material.rotation += 3.1 * dt;
      luar.material.rotation -= 2.2 * dt;
      dalam.material.opacity = 0.35 + 0.4 * K;
      luar.material.opacity = 0.7 * dalam.material.opacity;

      petirT -= dt;
      if (petirT <= 0) {
        // The wait shrinks from almost 0.13 seconds for a weak core to 0.05 at K = 1, so the bolts
        // flicker faster.
        petirT = 0.05 + 0.08 * (1 - K);
        model.world(-2.4, 0.45, 0, belakang);
        model.world(2.5, 0.45, 0, depan);
        const tebal = 0.04 + 0.05 * K;
        const liar = 0.9 + 1.4 * K;
        petir[0].sambar(belakang, tengah, tebal, liar);
        petir[1].sambar(depan, tengah, tebal, liar);
        petir[2].sambar(belakang, depan, tebal, liar);
      }
      ledakT -= dt;
      if (ledakT > 0) return;
      // At K = 0.5 the next burst comes after 0.425 seconds, at K = 1 after 0.3. The countdown
      // stands still while the core is hidden.
      ledakT = 0.55 - 0.25 * K;
      ledakkan();
    },
    /** Shakes the car's model, which the next frame puts back into its place. */
    guncang() {
      if (K < TERLIHAT) return;
      const { position, rotation } = model.root;
      position.x += (0.07 * Math.sin(41 * jam) + 0.1 * Math.sin(7 * jam)) * K;
      // The absolute value lets the car hop up but never sink below its place.
      position.y += 0.035 * Math.abs(Math.sin(57 * jam)) * K;
      rotation.z += 0.012 * Math.sin(31 * jam) * K;
    },
    reset() {
      K = 0;
      if (inti) inti.grup.visible = false;
    },
    /** Builds the core and lets it be drawn once, too small to be seen. */
    panaskan() {
      if (inti) return false;
      const { grup } = siapkan();
      // The renderer skips hidden objects, so the group stays visible but tiny, and sits at the
      // car to be in view.
      grup.scale.setScalar(1e-4);
      grup.position.copy(model.root.position);
      // update gives the children world positions, so the group has to return to scale 1 and the
      // origin before the core shows.
      G.setelahGambar.push(() => {
        grup.visible = false;
        grup.scale.setScalar(1);
        grup.position.set(0, 0, 0);
      });
      return true;
    },
  };
}
