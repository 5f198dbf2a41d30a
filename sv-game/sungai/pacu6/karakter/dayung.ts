// The paddle, and the rowing clips that are made for it.
import {
  type AnimationClip,
  AnimationMixer,
  Bone,
  CylinderGeometry,
  Group,
  MathUtils,
  Quaternion,
  SphereGeometry,
  Vector3,
} from 'three';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import { pasangMesh } from '../../bersama/dunia/alat';
import type { Karakter } from './karakter';
import type { SetKarakter } from './set';
import { ikDuaTulang, putarTulang, rekamKlip } from './tulang';

/**
 * buatKlipDayung finds the paddle by this name through tulang, which also returns objects that are
 * no bones.
 */
export const NAMA_DAYUNG = 'dayung';
/** Metres: the paddle's length, and from the top grip to the lower hand. */
const UKURAN_DAYUNG = { panjang: 1.45, genggam: 0.52 };

/** Part of the stroke, lean, top grip and blade tip, in the character's own frame. */
const POSE_DAYUNG = [
  [0, 0.5, 0.02, 1.02, 0.42, -0.78, -0.2, 0.98],
  [0.18, 0.42, 0, 1, 0.32, -0.8, -0.26, 0.66],
  [0.42, 0.04, -0.06, 0.98, -0.06, -0.78, -0.22, -0.48],
  [0.56, -0.04, -0.08, 1.04, -0.14, -0.74, 0.1, -0.58],
  [0.8, 0.24, -0.02, 1.14, 0.2, -0.74, 0.24, 0.4],
  [1, 0.5, 0.02, 1.02, 0.42, -0.78, -0.2, 0.98],
];

/**
 * Takes x from 0 to 1; beyond 1 no row matches. At 0.3 the rows 0.18 and 0.42 are blended half and
 * half, so the lean is 0.23. The first and last rows are equal, which closes the loop.
 */
function poseDayung(x: number) {
  const i = POSE_DAYUNG.findIndex(([t], k) => k > 0 && t >= x);
  const [dari, ke] = [POSE_DAYUNG[i - 1], POSE_DAYUNG[i]];
  const s = MathUtils.smoothstep(x, dari[0], ke[0]);
  const nilai = dari.map((awal, k) => MathUtils.lerp(awal, ke[k], s));
  return { condong: nilai[1], pangkal: new Vector3().fromArray(nilai, 2), ujung: new Vector3().fromArray(nilai, 5) };
}

/** It hangs down from its top grip. */
export function buatDayung(warna = '#d9a35a'): Group {
  const dayung = Object.assign(new Group(), { name: NAMA_DAYUNG });
  const gagang = 0.7 * UKURAN_DAYUNG.panjang;
  pasangMesh(dayung, new CylinderGeometry(0.018, 0.022, gagang, 5), bahanStandar('#8a5a2b', { roughness: 0.7 }), [
    0,
    -gagang / 2,
    0,
  ]);
  // The blade's centre is 0.25 below the shaft's end and its half length is 0.31, so the two
  // overlap by 6 cm.
  pasangMesh(dayung, new SphereGeometry(1, 6, 6).scale(0.075, 0.31, 0.015), bahanStandar(warna, { roughness: 0.6 }), [
    0,
    -gagang - 0.25,
    0,
  ]).userData.peran = 'bilah';
  for (const bagian of dayung.children) bagian.castShadow = true;
  return dayung;
}

/** One stroke on the right (1) or the left (-1), over a seated clip. The paddle must be a child of the character. */
export function buatKlipDayung(
  set: SetKarakter,
  { obj, tulang }: Karakter,
  sisi: 1 | -1,
  dasar = 'setir',
): AnimationClip {
  const klipDasar = set.klip.find(({ name }) => name === dasar);
  if (!klipDasar) throw new Error(`no clip ${dasar} to row on`);
  const mixer = new AnimationMixer(obj);
  mixer.clipAction(klipDasar).play();
  // A step of zero seconds still applies the clip's first frame, whose bone rotations are stored
  // next as the seated pose.
  mixer.update(0);
  const duduk = new Map<Bone, Quaternion>();
  obj.traverse((anak) => anak instanceof Bone && duduk.set(anak, anak.quaternion.clone()));
  const dayung = tulang(NAMA_DAYUNG);
  // The table is in the character's frame, while the arms are aimed with world points; arah turns
  // directions to match.
  const hadap = obj.getWorldQuaternion(new Quaternion());
  const arah = (x: number, y: number, z: number) => new Vector3(x, y, z).applyQuaternion(hadap);
  const raih = (tangan: 'l' | 'r', sasaran: Vector3, kutub: Vector3) =>
    ikDuaTulang(tulang(`upperarm_${tangan}`), tulang(`lowerarm_${tangan}`), tulang(`hand_${tangan}`), sasaran, kutub);

  function pose(bagian: number) {
    // Every sample starts again from the seated pose; otherwise the spine's turns would pile up
    // from one to the next.
    for (const [satu, putar] of duduk) satu.quaternion.copy(putar);
    const { condong, pangkal, ujung } = poseDayung(bagian);
    // The shares add up to 1: a lean of 0.5 bends the three spine bones by 0.225, 0.175 and 0.1.
    for (const [i, bobot] of [0.45, 0.35, 0.2].entries())
      putarTulang(tulang(`spine_0${i + 1}`), arah(1, 0, 0), bobot * condong);
    putarTulang(tulang('spine_02'), arah(0, 1, 0), -sisi * 0.18 * (condong + 0.1));
    // The table describes a stroke on the right; changing the sign of x mirrors it.
    pangkal.x *= sisi;
    ujung.x *= sisi;
    // d is ujung itself, changed in place. The paddle's rotation must be set while it has unit
    // length, because the lower hand's target is then built in the same vector.
    const d = ujung.sub(pangkal).normalize();
    dayung.position.copy(pangkal);
    dayung.quaternion.setFromUnitVectors(new Vector3(0, -1, 0), d);
    raih(
      sisi > 0 ? 'r' : 'l',
      obj.localToWorld(d.multiplyScalar(UKURAN_DAYUNG.genggam).add(pangkal)),
      arah(-sisi, -0.6, -0.6),
    );
    // The other hand takes the top grip. This comes last because localToWorld overwrites pangkal
    // with its world position.
    raih(sisi > 0 ? 'l' : 'r', obj.localToWorld(pangkal), arah(0.6 * sisi, -0.8, -0.4));
  }

  // A skeleton without one of these bones is recorded without its position track.
  const posisi = ['root', 'pelvis'].map(tulang).filter(Boolean);
  const klip = rekamKlip(sisi > 0 ? 'dayungKanan' : 'dayungKiri', {
    tulang: [...duduk.keys()],
    posisi,
    benda: [dayung],
    pose,
  });
  // Releases the character from this mixer, so that the clip for the other side can start with its
  // own.
  mixer.stopAllAction().uncacheRoot(obj);
  return klip;
}
