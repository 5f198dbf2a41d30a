// Posing bones in world space, and recording the poses as a clip. All of it runs once, at start-up.
import {
  AnimationClip,
  MathUtils,
  type Object3D,
  Quaternion,
  QuaternionKeyframeTrack,
  Vector3,
  VectorKeyframeTrack,
} from 'three';

const letak = (benda: Object3D) => benda.getWorldPosition(new Vector3());

function putarDiDunia(tulang: Object3D, putar: Quaternion) {
  const dunia = putar.multiply(tulang.getWorldQuaternion(new Quaternion()));
  tulang.parent!.getWorldQuaternion(tulang.quaternion).invert().multiply(dunia);
  tulang.updateMatrixWorld(true);
}

export const putarTulang = (tulang: Object3D, sumbu: Vector3, sudut: number) =>
  putarDiDunia(tulang, new Quaternion().setFromAxisAngle(sumbu, sudut));

/** Turns a bone so that its descendant `anak` lies towards `ke`. */
function arahkanTulang(tulang: Object3D, anak: Object3D, ke: Vector3) {
  const pangkal = letak(tulang);
  putarDiDunia(
    tulang,
    new Quaternion().setFromUnitVectors(letak(anak).sub(pangkal).normalize(), ke.clone().sub(pangkal).normalize()),
  );
}

/** Bends a limb so that its end reaches for the target, with the joint towards `kutub`. */
export function ikDuaTulang(atas: Object3D, bawah: Object3D, ujung: Object3D, sasaran: Vector3, kutub: Vector3): void {
  const bahu = letak(atas);
  const a = bahu.distanceTo(letak(bawah));
  const b = letak(bawah).distanceTo(letak(ujung));
  const r = MathUtils.clamp(bahu.distanceTo(sasaran), Math.abs(a - b) + 0.001, a + b - 0.001);
  const n = sasaran.clone().sub(bahu).normalize();
  const maju = (a * a + r * r - b * b) / (2 * r);
  const keluar = kutub
    .clone()
    .addScaledVector(n, -kutub.dot(n))
    .setLength(Math.sqrt(Math.max(0, a * a - maju * maju)));
  arahkanTulang(atas, bawah, bahu.addScaledVector(n, maju).add(keluar));
  arahkanTulang(bawah, ujung, sasaran);
}

interface OpsiRekam {
  durasi?: number;
  bingkai?: number;
  /** Nodes whose rotation, whose position, and whose both are recorded. */
  tulang: Object3D[];
  posisi: Object3D[];
  benda: Object3D[];
  pose(bagian: number): void;
}

/** The last sample repeats the first, so that the clip loops. */
export function rekamKlip(
  nama: string,
  { durasi = 1, bingkai = 24, tulang, posisi, benda, pose }: OpsiRekam,
): AnimationClip {
  const jalur = (daftar: Object3D[], sifat: 'quaternion' | 'position') =>
    [...daftar, ...benda].map((simpul) => ({ simpul, sifat, nilai: [] as number[] }));
  const semua = [...jalur(tulang, 'quaternion'), ...jalur(posisi, 'position')];
  const waktu = Array.from({ length: bingkai + 1 }, (_, l) => (l / bingkai) * durasi);
  for (let l = 0; l <= bingkai; l++) {
    pose((l % bingkai) / bingkai);
    for (const { simpul, sifat, nilai } of semua) nilai.push(...simpul[sifat]);
  }
  const trek = semua.map(
    ({ simpul, sifat, nilai }) =>
      new (sifat === 'position' ? VectorKeyframeTrack : QuaternionKeyframeTrack)(
        `${simpul.name}.${sifat}`,
        waktu,
        nilai,
      ),
  );
  return new AnimationClip(nama, durasi, trek);
}
