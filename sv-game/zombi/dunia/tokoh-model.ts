/*
 * Builds the zombie out of simple three.js shapes hung on joints, and hands those joints to the
 * animation in tokoh.ts. A body group under the root carries the hips, shoulders and head, and
 * each shape is offset from its joint, so turning the joint swings the whole limb. The figure
 * faces -z, so the features of the face have negative z. Tongue, sweat and stars join the head
 * only after the rest has been packed, because they are shown and hidden one by one.
 */
import {
  BoxGeometry,
  CapsuleGeometry,
  ConeGeometry,
  CylinderGeometry,
  Group,
  type Object3D,
  OctahedronGeometry,
  SphereGeometry,
  type Texture,
  TorusGeometry,
  Vector3,
} from 'three';
import { hidup, padatkan } from '../../runtime/tiga-d/padat';
import { bahanZombi, DUA_SISI, deret, gabungKeping, pasangMesh, pasangPoros, WARNA_ZOMBI } from '../kit';

const { PI } = Math;
/**
 * The way a cone points when three.js makes it; the spikes of the hair are turned from here to
 * their own direction.
 */
const ATAS = new Vector3(0, 1, 0);

const bola = (jari: number, sx = 1, sy = 1, sz = 1) => new SphereGeometry(jari, 14, 10).scale(sx, sy, sz);
/**
 * `panjang` leaves out the round ends: kapsul(0.1, 0.26) stands 0.26 + 2 * 0.1 = 0.46 high.
 */
const kapsul = (jari: number, panjang: number) => new CapsuleGeometry(jari, panjang, 6, 18);
const tabung = (atas: number, bawah: number, tinggi: number) => new CylinderGeometry(atas, bawah, tinggi, 22);
/**
 * three.js makes a torus standing upright in the xy plane; the quarter turn lays it flat around
 * the y axis.
 */
const gelang = (jari: number, tebal: number) => new TorusGeometry(jari, tebal, 6, 22).rotateX(PI / 2);

const bahanKulit = () => bahanZombi(WARNA_ZOMBI.kulit, { roughness: 0.55 });

/** The three-tier lunch tin; it hangs from its origin. */
function buatRantang(): Group {
  const rantang = new Group();
  const kaleng = bahanZombi(WARNA_ZOMBI.rantang, { metalness: 0.75, roughness: 0.28 });
  const kawat = bahanZombi('#9aa0a8', { metalness: 0.8, roughness: 0.3 });
  // The tiers are 0.09 apart and 0.085 high, which leaves a gap of 0.005; the wire ring at the
  // upper rim of each covers it.
  for (const y of [-0.27, -0.18, -0.09]) {
    pasangMesh(rantang, tabung(0.11, 0.11, 0.085), kaleng, 0, y);
    pasangMesh(rantang, gelang(0.111, 0.006), kawat, 0, y + 0.043);
  }
  pasangMesh(rantang, tabung(0.1, 0.112, 0.03), kaleng, 0, -0.03);
  // Half a ring, whose ends at y = 0 meet the tops of the two rods: these are 0.3 long around
  // -0.15, so they run from 0 to -0.3.
  pasangMesh(rantang, new TorusGeometry(0.1, 0.008, 6, 12, PI), kawat);
  for (const s of DUA_SISI) pasangMesh(rantang, new CylinderGeometry(0.007, 0.007, 0.3, 6), kawat, 0.1 * s, -0.15);
  return rantang;
}

function pasangKaki(badan: Object3D, sisi: number): Group {
  // The height of the hip fits the leg: the sandal's sole is at 0.46 - 0.43 - 0.025 = 0.005, just
  // above the ground. A change to one needs a change to the other.
  const pinggul = hidup(pasangPoros(badan, 0.15 * sisi, 0.46));
  const sandal = bahanZombi(WARNA_ZOMBI.sandal, { roughness: 0.5 });
  pasangMesh(pinggul, kapsul(0.1, 0.26), bahanKulit(), 0, -0.2);
  pasangMesh(pinggul, bola(0.085, 1, 0.6, 1.3), bahanKulit(), 0, -0.39, -0.04);
  pasangMesh(pinggul, new BoxGeometry(0.17, 0.05, 0.27), sandal, 0, -0.43, -0.04);
  return pinggul;
}

/** The clothes, and the arms in their sleeves; gives the two shoulders. */
function pasangTubuh(badan: Object3D, batik: Texture): Group[] {
  const celana = bahanZombi(WARNA_ZOMBI.celana, { roughness: 0.8 });
  // White, because the material's colour multiplies its map and would tint the batik.
  const kemeja = bahanZombi('#ffffff', { map: batik, roughness: 0.78 });
  // Stretched while it still stands upright: the turn by `rotateZ` below makes y the width, so
  // 1.08 widens the waist and 0.85 flattens it from front to back.
  const pinggang = kapsul(0.29, 0.06).scale(1, 1.08, 0.85);
  pasangMesh(badan, pinggang.rotateZ(PI / 2), celana, 0, 0.5);
  pasangMesh(badan, kapsul(0.3, 0.2).scale(1.08, 1, 0.86), kemeja, 0, 0.76);
  pasangMesh(badan, gelang(0.15, 0.04), kemeja, 0, 1);
  return DUA_SISI.map((s) => {
    // The trouser leg hangs on the body and not on the hip, so it keeps still while the leg swings
    // inside it.
    pasangMesh(badan, tabung(0.125, 0.135, 0.2), celana, 0.15 * s, 0.39);
    const bahu = hidup(pasangPoros(badan, 0.35 * s, 0.93));
    // The slant at rest; `ayunkanTangan` in tokoh.ts overwrites it on each update, with the same
    // 0.18 when the zombie is not tired.
    bahu.rotation.z = 0.18 * s;
    pasangMesh(bahu, tabung(0.11, 0.12, 0.16), kemeja, 0, -0.06);
    pasangMesh(bahu, kapsul(0.075, 0.24), bahanKulit(), 0, -0.2);
    pasangMesh(bahu, bola(0.085), bahanKulit(), 0, -0.37);
    return bahu;
  });
}

function pasangWajah(kepala: Object3D) {
  const hitam = bahanZombi('#111111', { roughness: 0.3 });
  const putih = bahanZombi('#ffffff', { roughness: 0.25 });
  const pipi = bahanZombi(WARNA_ZOMBI.pipi, { transparent: true, opacity: 0.6 });
  pasangMesh(kepala, new SphereGeometry(0.36, 32, 22).scale(1, 1.1, 0.95), bahanKulit());
  for (const s of DUA_SISI) {
    pasangMesh(kepala, bola(0.07, 0.6, 1, 0.8), bahanKulit(), 0.35 * s, -0.02, 0.02);
    pasangMesh(kepala, bola(0.068, 1, 1.15, 0.6), putih, 0.13 * s, 0.03, -0.32);
    pasangMesh(kepala, bola(0.04), hitam, 0.13 * s, 0.025, -0.36);
    // The tilt is mirrored by `s`, which brings the inner ends of both brows down into a frown.
    pasangMesh(kepala, new CapsuleGeometry(0.014, 0.07, 3, 6).rotateZ(PI / 2 + 0.15 * s), hitam, 0.13 * s, 0.14, -0.33);
    pasangMesh(kepala, bola(0.05, 1, 0.6, 0.3), pipi, 0.21 * s, -0.08, -0.3);
  }
  pasangMesh(kepala, bola(0.06, 1.3, 0.55, 0.4), bahanZombi('#7a2a2a'), 0, -0.15, -0.33);
}

/** A cap, and 34 spikes on a spiral that point away from the head. */
function pasangRambut(kepala: Object3D) {
  const rambut = bahanZombi(WARNA_ZOMBI.rambut, { roughness: 0.45 });
  pasangMesh(kepala, new SphereGeometry(0.34, 24, 14).scale(0.98, 0.5, 0.96), rambut, 0, 0.2, 0.04);
  // The crown of the head rises above the cap, and would show bald between the spikes.
  const ubun = new SphereGeometry(0.372, 24, 8, 0, 2 * PI, 0, 1.22).rotateX(0.42);
  // The same stretch as the head's, on a radius of 0.372 against 0.36, keeps this shell just
  // outside the skin. It was tipped backwards before the stretch, so it still follows the head's
  // shape and leaves the forehead free.
  pasangMesh(kepala, ubun.scale(1, 1.1, 0.95), rambut);
  for (let i = 0; i < 34; i++) {
    const sudut = (i / 34) * 2 * PI * 3.1;
    // Falls from 1 for the first spike to about 0.56 for the last, while `jari` grows from 0.45 to
    // about 0.69: the spiral starts near the crown and winds down and outwards. The factor 0.85
    // keeps the root's argument above zero.
    const tinggi = 0.25 + 0.75 * Math.sqrt(1 - (0.85 * i) / 34);
    const jari = 1 - 0.55 * tinggi;
    const [x, y, z] = [0.33 * Math.cos(sudut) * jari, 0.1 + 0.28 * tinggi, 0.3 * (Math.sin(sudut) * jari + 0.12)];
    const duri = pasangMesh(kepala, new ConeGeometry(0.09, 0.26, 7), rambut, x, y, z);
    // `setFromUnitVectors` needs vectors of length 1. The added 0.6 and 0.2 lift the spikes and
    // lean them to the back.
    duri.quaternion.setFromUnitVectors(ATAS, new Vector3(2 * x, 2 * y + 0.6, 2 * z + 0.2).normalize());
  }
}

const TEMPAT_KERINGAT = [
  [0.3, 0.12, 0.05],
  [-0.31, 0.05, 0.1],
  [0.22, 0.25, 0.18],
];
/** Brings the drops out onto the skin. */
const KELUAR_KULIT = 1.14;

/** What shows only at times: tongue, sweat and stars. */
function pasangTanda(kepala: Object3D) {
  const tetes = TEMPAT_KERINGAT.map(([x, y, z]) =>
    bola(0.03, 1, 1.5, 1).translate(x * KELUAR_KULIT, y * KELUAR_KULIT, z * KELUAR_KULIT),
  );
  // Four stars a quarter turn apart, 0.32 from the middle. As one geometry they spin and vanish
  // together.
  const kerlip = deret(4, (k) => new OctahedronGeometry(0.06).translate(0.32, 0, 0).rotateY((k * PI) / 2));
  const air = bahanZombi('#bfe8ff', { transparent: true, opacity: 0.85, roughness: 0.1 });
  const emas = bahanZombi('#ffd84a', { emissive: '#664400', roughness: 0.4 });
  const tanda = {
    lidah: pasangMesh(kepala, bola(0.035, 1, 0.6, 1), bahanZombi('#e66f78'), 0.02, -0.19, -0.33),
    keringat: pasangMesh(kepala, gabungKeping(tetes), air),
    bintang: pasangMesh(kepala, gabungKeping(kerlip), emas, 0, 0.15, -0.55),
  };
  // The stars show only while the zombie lies on its back: their ring is level above its face then.
  tanda.bintang.rotation.x = -PI / 2;
  // Hidden until `update` in tokoh.ts, which sets the visibility of all three on each call.
  for (const mesh of Object.values(tanda)) {
    mesh.visible = false;
    mesh.castShadow = true;
  }
  return tanda;
}

/** The zombie and its joints, left before right. Its eighty parts are drawn in two calls. */
export function buatModelTokoh(batik: Texture) {
  const obj = new Group();
  const badan = hidup(pasangPoros(obj));
  const pinggul = DUA_SISI.map((sisi) => pasangKaki(badan, sisi));
  const bahu = pasangTubuh(badan, batik);
  const rantang = buatRantang();
  rantang.position.y = -0.38;
  bahu[1].add(rantang);
  const kepala = hidup(pasangPoros(badan, 0, 1.36));
  pasangWajah(kepala);
  pasangRambut(kepala);
  // Has to come before `pasangTanda`, which runs in the return below, so that its meshes stay
  // separate and can be switched on their own.
  padatkan(obj);
  return { obj, badan, pinggul, bahu, rantang, kepala, ...pasangTanda(kepala) };
}
