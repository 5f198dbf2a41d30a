/*
 * Draws the crane from the state that the rules keep: a fixed rail, a carriage that moves along
 * it, the sacks and the aim. The still parts are built once; `update` then reads the crane's state
 * every frame and writes positions, visibility and sack matrices. It holds on to the state object
 * and the two sack lists it was given, so these have to be changed in place and never replaced.
 */
import { BoxGeometry, CylinderGeometry, InstancedMesh, MeshBasicMaterial, Object3D, PlaneGeometry } from 'three';
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js';
import { bahanStandar, buatTeksturKanvas, pasangBayangan } from '../../../runtime/tiga-d/kit';
import { pasangGrup, pasangMesh, satukan } from '../../bersama/dunia/alat';
import { type DerekBendungan, KAIT_Y, KAIT_Z, type KarungDerek, MENDARAT_MAKS } from '../inti/derek';
import { MIRING_MUKA, mukaBendungan } from '../tetapan';
import { bahanBaja, bahanKarung, bentukKarung } from './karung';

/** More than the quickest rules can have in the air beside those that lie. */
const KARUNG_MAKS = MENDARAT_MAKS + 24;

/** What holds an end of the rail on the hillside: a block with a mast, whose stays carry the beam. */
function bangunPangkal(rel: Object3D, sisi: number) {
  const x = 18 * sisi;
  const beton = bahanStandar('#B9AE9C', { roughness: 0.9 });
  const kuning = bahanStandar('#F2A91C', { roughness: 0.4, metalness: 0.3 });
  pasangMesh(rel, new RoundedBoxGeometry(2.6, 3, 2.6, 2, 0.2), beton, [x, 11.9, 0.2]);
  pasangMesh(rel, new BoxGeometry(0.5, 0.9, 1), kuning, [x - 1.5 * sisi, 12.7, 0.2]);
  for (const z of [-0.7, 1.1]) pasangMesh(rel, new BoxGeometry(0.26, 3.4, 0.26), bahanBaja(), [x, 14.8, z]);
  pasangMesh(rel, new CylinderGeometry(0.5, 0.5, 2.1, 16), kuning, [x, 16.3, 0.2], [Math.PI / 2, 0, 0]);
  // Each stay runs from the mast's top at 16.3 down to the beam at 12.7, a drop of 3.6, and meets
  // it 4 or 8 inwards. Its middle is therefore at 14.5 and half that distance from the mast;
  // `sisi` mirrors the tilt.
  for (const jauh of [4, 8]) {
    const panjang = Math.hypot(jauh, 3.6);
    const miring = sisi * Math.atan2(jauh, -3.6);
    pasangMesh(
      rel,
      new CylinderGeometry(0.06, 0.06, panjang, 6),
      bahanBaja(),
      [x - (sisi * jauh) / 2, 14.5, 0.2],
      [0, 0, miring],
    );
  }
}

function bangunRel(induk: Object3D) {
  const rel = pasangGrup(induk);
  pasangMesh(rel, new BoxGeometry(36, 0.28, 0.5), bahanBaja(), [0, 12.6, 0.2]);
  for (const sisi of [-1, 1]) {
    pasangMesh(rel, new BoxGeometry(0.4, 2.8, 0.4), bahanBaja(), [17.5 * sisi, 11.2, 0.2]);
    bangunPangkal(rel, sisi);
  }
  satukan(rel);
}

function bangunKereta(induk: Object3D) {
  // The parts are placed around x = 0, so that `update` can move the whole carriage by setting its
  // `x` to that of the state.
  const kereta = pasangGrup(induk);
  const kuning = bahanStandar('#F2A91C', { roughness: 0.4, metalness: 0.3 });
  const kaca = bahanStandar('#9FD8F5', { roughness: 0.1 });
  pasangMesh(kereta, new RoundedBoxGeometry(1.6, 0.9, 1.1, 2, 0.16), kuning, [0, 12.15, 0.2]);
  // The arm reaches from the carriage's middle at z = 0.2 out to `KAIT_Z`, so its length and
  // centre follow the hook if that constant changes.
  pasangMesh(kereta, new RoundedBoxGeometry(0.4, 0.4, KAIT_Z - 0.2, 2, 0.08), kuning, [0, 12.1, (KAIT_Z + 0.2) / 2]);
  for (const x of [-0.5, 0.5]) {
    pasangMesh(kereta, new BoxGeometry(0.38, 0.36, 0.04), kaca, [x, 12.25, 0.75]);
    pasangMesh(kereta, new CylinderGeometry(0.22, 0.22, 0.62, 12), bahanBaja(), [x, 12.85, 0.2], [Math.PI / 2, 0, 0]);
  }
  pasangMesh(kereta, new BoxGeometry(0.5, 0.35, 0.5), bahanBaja(), [0, 11.75, KAIT_Z]);
  pasangMesh(kereta, new CylinderGeometry(0.035, 0.035, 4.6, 6), bahanBaja(), [0, 9.45, KAIT_Z]);
  return satukan(kereta);
}

function bangunPenanda(induk: Object3D) {
  const map = buatTeksturKanvas(256, 256, (ctx) => {
    ctx.arc(128, 128, 104, 0, 2 * Math.PI);
    // The dark edge keeps it apart from the logs and from the overflow.
    for (const [strokeStyle, lineWidth] of [
      ['#2A1606', 42],
      ['#FFD23F', 24],
    ]) {
      // `stroke()` draws the ring, which remains the context's current path, since stroking a
      // `Path2D` does not replace it. The first pass is 42 wide and the second 24, which leaves a
      // dark edge of 9 on either side.
      Object.assign(ctx, { strokeStyle, lineWidth }).stroke();
      ctx.stroke(new Path2D('M24 128H72M184 128H232M128 24V72M128 184V232'));
    }
  });
  // No depth test: the logs stand out of the face by different amounts, and would cut it up.
  const bahan = new MeshBasicMaterial({
    map,
    transparent: true,
    depthWrite: false,
    depthTest: false,
    toneMapped: false,
    fog: false,
  });
  const penanda = pasangMesh(induk, new PlaneGeometry(2.6, 2.6), bahan, [0, 0, 0], [MIRING_MUKA, 0, 0]);
  // Above the 2 of the leaks' jets, so the aim is drawn over them.
  penanda.renderOrder = 3;
  return { penanda, bahan };
}

/** Draws the crane, its sacks and its aim. */
export function buatGambarDerek(induk: Object3D, { S, jatuh, mendarat }: DerekBendungan) {
  bangunRel(induk);
  const kereta = bangunKereta(induk);
  const bentuk = bentukKarung(0.8);
  const gantung = pasangBayangan(pasangMesh(kereta, bentuk, bahanKarung(), [0, KAIT_Y, KAIT_Z]));
  const karung = pasangBayangan(new InstancedMesh(bentuk, bahanKarung(), KARUNG_MAKS));
  // The instances move every frame, while three.js would cull by a bounding sphere that it does
  // not renew by itself, and sacks in view could vanish.
  karung.frustumCulled = false;
  induk.add(karung);
  const { penanda, bahan } = bangunPenanda(induk);
  const pose = new Object3D();

  function taruh({ x, y, z }: KarungDerek, putar: number, miring: number) {
    // `count` is also the next free index. Sacks beyond the capacity are left out, as their
    // matrices would have no room in the buffer.
    if (karung.count === KARUNG_MAKS) return;
    pose.position.set(x, y, z);
    pose.rotation.set(0, putar, miring);
    pose.updateMatrix();
    karung.setMatrixAt(karung.count++, pose.matrix);
  }

  function update(jam: number) {
    kereta.visible = penanda.visible = S.hidup;
    kereta.position.x = S.x;
    // The sack on the hook shows only while `slot` is above 0.
    gantung.visible = S.slot > 0;
    gantung.rotation.x = 0.05 * Math.sin(1.7 * jam);
    const { target } = S;
    const denyut = Math.sin(8 * jam);
    // With a target the marker lies just in front of it and pulses between 0.94 and 1.06 in size
    // and 0.7 and 1 in opacity. Without one it waits small and faint below the crane, at a height
    // of 4.5 on the face.
    if (target) penanda.position.set(target.x, target.y, target.z + 0.08);
    else penanda.position.set(S.x, 4.5, mukaBendungan(4.5) + 0.08);
    penanda.scale.setScalar(target ? 1 + 0.06 * denyut : 0.8);
    bahan.opacity = target ? 0.85 + 0.15 * denyut : 0.22;
    // The list is written anew each frame. Falling sacks go first, so if room runs out it is lying
    // ones that are missing.
    karung.count = 0;
    // A falling sack turns by up to 2.4 radians over its fall; halfway it has turned 1.2.
    for (const satu of jatuh) taruh(satu, satu.putar + 2.4 * Math.min(1, satu.t / satu.lama), 0);
    for (const satu of mendarat) taruh(satu, satu.putar, 0.4 * (satu.putar - 0.5));
    // Without this flag three.js would not upload the new matrices.
    karung.instanceMatrix.needsUpdate = true;
  }

  // Hands out the marker's own position, not a copy: it moves with the next `update`, and a caller
  // must not change it. Null while the crane is stopped or has no target.
  return { update, titikBidik: () => (S.hidup && S.target ? penanda.position : null) };
}
