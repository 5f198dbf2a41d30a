import { Vector3 } from 'three';
import { campur } from '../../shared/kurva';
import { type Kurva, kemajuanKurva } from './kurva';
import type { JalurKameraZombi, KonteksAksiZombi, PoseKamera, Titik3 } from './tipe';

type Geser = Readonly<Titik3>;

interface RuasKamera {
  t0: number;
  t1: number;
  kurva?: Kurva;
  /** What the offsets count from: a point that is written into the given vector, the door, or else the zombie's feet. */
  acuan?: 'pintu' | ((hasil: Vector3) => Vector3);
  lihat0: Geser;
  lihat1?: Geser;
  samping?: PoseKamera['samping'];
}

/** One shot of a ride. The camera circles its anchor (angle 0 is behind it), or moves in a straight line. */
export type KunciKamera = RuasKamera &
  ({ orbit: { a0: number; a1?: number; r: number; y: number } } | { pos0: Geser; pos1?: Geser });

function taruh(hasil: Titik3, acuan: Vector3, dari: Geser, ke: Geser, bagian: number) {
  for (let i = 0; i < 3; i++) hasil[i] = acuan.getComponent(i) + campur(dari[i], ke[i], bagian);
}

export function buatJalurKamera(
  ctx: Pick<KonteksAksiZombi, 'S' | 'dunia'>,
  kunci: readonly KunciKamera[],
): JalurKameraZombi {
  const pose: PoseKamera = { pos: [0, 0, 0], lihat: [0, 0, 0], samping: 0 };
  const titik = new Vector3();

  function cariAcuan({ acuan }: KunciKamera): Vector3 {
    if (typeof acuan === 'function') return acuan(titik);
    return acuan === 'pintu' && ctx.dunia ? ctx.dunia.titikPintu(titik) : titik.set(ctx.S.x, 0, -ctx.S.pos);
  }

  function isiPose(ruas: KunciKamera, t: number) {
    const bagian = kemajuanKurva(t, ruas.t0, ruas.t1, ruas.kurva);
    const acuan = cariAcuan(ruas);
    if ('orbit' in ruas) {
      const { a0, a1 = a0, r, y } = ruas.orbit;
      const sudut = campur(a0, a1, bagian);
      pose.pos[0] = acuan.x + Math.sin(sudut) * r;
      pose.pos[1] = acuan.y + y;
      pose.pos[2] = acuan.z + Math.cos(sudut) * r;
    } else taruh(pose.pos, acuan, ruas.pos0, ruas.pos1 ?? ruas.pos0, bagian);
    taruh(pose.lihat, acuan, ruas.lihat0, ruas.lihat1 ?? ruas.lihat0, bagian);
    pose.samping = ruas.samping ?? 0;
    return pose;
  }

  return (t) => {
    if (!(t >= 0)) return null;
    for (const ruas of kunci) if (t < ruas.t1) return isiPose(ruas, t);
    return null;
  };
}
