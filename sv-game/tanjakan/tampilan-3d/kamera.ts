import { MathUtils, type PerspectiveCamera, Vector3 } from 'three';
import { jepit } from '../../runtime/tiga-d/kit';

/** The camera that follows the car. Whoever directs it writes these fields; lengths in metres, times in seconds. */
export interface RigKamera {
  /** The point that it follows. */
  target: Vector3;
  /** Width of the world in view at the target's depth, before any factor. */
  width: number;
  /** How far it looks ahead along the road. */
  lookAhead: number;
  /** Lift of the aim, as a part of the visible height. */
  angkat: number;
  /** Height of the camera above the aim, as a part of its distance. */
  tilt: number;
  /** Shake energy, 0 to 1. */
  trauma: number;
  /** Punch: above 1 shows more of the world. */
  zoom: number;
  zoomTo: number;
  zoomUntil: number;
  /** Widens the view so that it holds a whole train of pushers. */
  muat: number;
  muatTo: number;
  /** Moves the middle of the picture along the road. */
  geser: number;
  geserTo: number;
  /** Close-up: below 1 shows less of the world. */
  dekat: number;
  dekatTo: number;
  dekatUntil: number;
  /** Overrides of the war moment: closer, higher, rolled. */
  sDekat: number;
  sTilt: number;
  sRoll: number;
  /** Smoothed place and aim. */
  pos: Vector3;
  aim: Vector3;

  shake(kuat: number): void;
  punch(zoom: number, lama: number, now: number): void;
  dekatkan(faktor: number, lama: number, now: number): void;
  /** Jumps to where it would glide. */
  snap(): void;
  update(dt: number, now: number, seketika?: boolean): void;
}

const adaSemua = (v: Vector3) => Number.isFinite(v.x) && Number.isFinite(v.y) && Number.isFinite(v.z);

/** The share of a gap that closes in `dt`. */
const bagian = (dt: number, laju: number) => 1 - Math.exp(-dt * laju);

/** A goal that is not a number would spoil the factor for good. */
const dekati = (nilai: number, tujuan: number, dt: number, laju: number) =>
  Number.isFinite(tujuan) ? nilai + (tujuan - nilai) * bagian(dt, laju) : nilai;

const derau = (now: number, a: number, b: number) =>
  0.6 * Math.sin(now * a + b) + 0.4 * Math.sin(now * a * 2.31 + 1.7 * b);

/** How fast it follows, 1/s, and how far it may trail, as a part of the picture: the car stays near the middle. */
const LAJU_IKUT = 4.5;
const TERTINGGAL_MAKS = 0.1;

/** How far the camera trails a car of this speed in a picture of this width, m. */
export const hitungTertinggal = (laju: number, lebar: number): number =>
  jepit(laju / LAJU_IKUT, -TERTINGGAL_MAKS * lebar, TERTINGGAL_MAKS * lebar);

export function buatRigKamera(kamera: PerspectiveCamera): RigKamera {
  const tujuanPos = new Vector3();
  const tujuanAim = new Vector3();

  const rig: RigKamera = {
    target: new Vector3(),
    width: 34,
    lookAhead: 0,
    angkat: 0.17,
    tilt: 0.06,
    trauma: 0,
    zoom: 1,
    zoomTo: 1,
    zoomUntil: 0,
    muat: 1,
    muatTo: 1,
    geser: 0,
    geserTo: 0,
    dekat: 1,
    dekatTo: 1,
    dekatUntil: 0,
    sDekat: 1,
    sTilt: 0,
    sRoll: 0,
    pos: new Vector3(0, 4, 40),
    aim: new Vector3(),
    shake(kuat) {
      rig.trauma = Math.min(1, rig.trauma + kuat);
    },
    punch(zoom, lama, now) {
      rig.zoomTo = Math.max(rig.zoomTo, zoom);
      rig.zoomUntil = Math.max(rig.zoomUntil, now + lama);
    },
    dekatkan(faktor, lama, now) {
      rig.dekatTo = Math.min(rig.dekatTo, faktor);
      rig.dekatUntil = Math.max(rig.dekatUntil, now + lama);
    },
    snap: () => update(1, 0, true),
    update,
  };

  /** Keeps the camera from trailing further along one axis of a picture of this size. */
  function tarik(sumbu: 'x' | 'y', ukuran: number) {
    const tertinggal = tujuanPos[sumbu] - rig.pos[sumbu];
    const lebih = tertinggal - jepit(tertinggal, -TERTINGGAL_MAKS * ukuran, TERTINGGAL_MAKS * ukuran);
    rig.pos[sumbu] += lebih;
    rig.aim[sumbu] += lebih;
  }

  function update(dt: number, now: number, seketika = false) {
    const lama = seketika ? Number.POSITIVE_INFINITY : dt;
    if (now > rig.zoomUntil) rig.zoomTo = 1;
    if (now > rig.dekatUntil) rig.dekatTo = 1;
    rig.zoom = dekati(rig.zoom, rig.zoomTo, lama, 2.2);
    rig.muat = dekati(rig.muat, rig.muatTo, lama, rig.muatTo > rig.muat ? 2.4 : 0.9);
    rig.geser = dekati(rig.geser, rig.geserTo, lama, 1.8);
    rig.dekat = dekati(rig.dekat, rig.dekatTo, lama, rig.dekatTo < rig.dekat ? 14 : 3);

    const { target, pos, aim } = rig;
    const tanV = Math.tan(MathUtils.degToRad(kamera.fov) / 2);
    const lebar = rig.width * rig.zoom * rig.muat;
    const jarak = (lebar * rig.dekat * rig.sDekat) / 2 / (tanV * kamera.aspect);
    const x = target.x + rig.lookAhead * (1 - Math.min(1, Math.abs(rig.geser) / 6)) + rig.geser;
    const y = target.y + 2 * jarak * tanV * rig.angkat;
    tujuanPos.set(x, y + jarak * (rig.tilt + rig.sTilt), target.z + jarak);
    tujuanAim.set(x, y, target.z);
    if (!adaSemua(tujuanPos)) return;

    if (seketika || !adaSemua(pos) || !adaSemua(aim)) {
      pos.copy(tujuanPos);
      aim.copy(tujuanAim);
    } else {
      pos.lerp(tujuanPos, bagian(dt, LAJU_IKUT));
      aim.lerp(tujuanAim, bagian(dt, LAJU_IKUT));
    }
    tarik('x', lebar);
    // On a steep slope a fast car would leave the picture upwards or downwards too.
    tarik('y', lebar / kamera.aspect);

    rig.trauma = Math.max(0, rig.trauma - 1.3 * dt);
    const s = rig.trauma ** 2;
    kamera.position.set(pos.x + 1.1 * s * derau(now, 37, 1), pos.y + 0.9 * s * derau(now, 41, 2), pos.z);
    kamera.lookAt(aim.x + 0.4 * s * derau(now, 29, 3), aim.y + 0.4 * s * derau(now, 33, 4), aim.z);
    kamera.rotateZ(0.035 * s * derau(now, 23, 5) + rig.sRoll);
    kamera.far = jepit(30 * jarak, 800, 6000);
    kamera.updateProjectionMatrix();
  }

  return rig;
}
