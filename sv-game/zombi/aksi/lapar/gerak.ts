import { type Object3D, Vector3 } from 'three';
import { arahBezier2, sudutHadap, titikBezier2 } from '../../kit';
import { jepitJalan } from '../bantu';
import { buatJalurKamera, type KunciKamera } from '../jalur-kamera';
import { KURVA_ZOMBI, type Kurva, kemajuanKurva } from '../kurva';
import type { JalurKameraZombi, KonteksAksiZombi } from '../tipe';

const dalamRuas = (kurva: Kurva) => (t: number, a: number, b: number) => kemajuanKurva(t, a, b, kurva);

// The curves over the stretch of t from a to b.
export const halus = dalamRuas(KURVA_ZOMBI.halus);
export const masuk = dalamRuas(KURVA_ZOMBI.masuk);
export const keluar = dalamRuas(KURVA_ZOMBI.keluar);
export const mantul = dalamRuas(KURVA_ZOMBI.mantul);
export const pegas = dalamRuas(KURVA_ZOMBI.pegas);
export const bukit = dalamRuas(KURVA_ZOMBI.bukit);

/** A scale of 0 would leave a matrix that cannot be inverted. */
export const takNol = (skala: number): number => Math.max(0.001, skala);

/** Hops of height 1. */
export const loncat = (fase: number): number => Math.abs(Math.sin(fase));

/** One `buang` for several things. */
export const buangSemua =
  (...semua: { buang(): void }[]) =>
  () => {
    for (const satu of semua) satu.buang();
  };

/** Drives a vehicle along curves over the ground, and counts its metres for the wheels. */
export function buatKemudi(kendaraan: Object3D) {
  const dari = new Vector3();
  const lewat = new Vector3();
  const ke = new Vector3();
  const arah = new Vector3();
  const terakhir = new Vector3();
  let meter = 0;
  kendaraan.rotation.order = 'YXZ';

  return {
    mulai(x: number, z: number) {
      terakhir.set(x, 0, z);
    },
    /** At the part `u` of the curve through three points, facing its way. */
    belok(x0: number, z0: number, x1: number, z1: number, x2: number, z2: number, u: number) {
      titikBezier2(dari.set(x0, 0, z0), lewat.set(x1, 0, z1), ke.set(x2, 0, z2), u, kendaraan.position);
      arahBezier2(dari, lewat, ke, u, arah);
      kendaraan.rotation.y = sudutHadap(arah.x, arah.z);
    },
    lurus(x: number, z: number) {
      kendaraan.position.set(x, 0, z);
      kendaraan.rotation.y = 0;
    },
    /** The angle of a wheel of that radius; once a frame, before the vehicle is lifted off the road. */
    putarRoda(jari: number): number {
      meter += terakhir.distanceTo(kendaraan.position);
      terakhir.copy(kendaraan.position);
      return -meter / jari;
    },
  };
}

/** Keeps a low camera over the road, clear of fences and palms, and out of the ground. */
function jepitKameraLapar(jalur: JalurKameraZombi): JalurKameraZombi {
  return (t) => {
    const pose = jalur(t);
    if (pose && pose.pos[1] < 2.6) {
      pose.pos[0] = jepitJalan(pose.pos[0], 3);
      pose.pos[1] = Math.max(0.35, pose.pos[1]);
    }
    return pose;
  };
}

export const buatKameraLapar = (ctx: KonteksAksiZombi, kunci: readonly KunciKamera[]): JalurKameraZombi =>
  jepitKameraLapar(buatJalurKamera(ctx, kunci));
