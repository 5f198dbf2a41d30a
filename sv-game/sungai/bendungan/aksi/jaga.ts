// The scenes of the guards.
import {
  CatmullRomCurve3,
  CircleGeometry,
  CylinderGeometry,
  DoubleSide,
  MeshBasicMaterial,
  type Object3D,
  TubeGeometry,
  Vector3,
} from 'three';
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js';
import { bahanStandar, pasangBayangan } from '../../../runtime/tiga-d/kit';
import { EFEK_BENDUNGAN } from '../../../shared/bendungan';
import { jepit } from '../../../shared/bersih/saring';
import { pasangGrup, pasangMesh, sekali } from '../../bersama/dunia/alat';
import { bahanBaja, bahanKarung, bentukKarung } from '../tampilan/karung';
import { mukaBendungan } from '../tetapan';
import { buatTeksturPusaran } from './bentuk';
import { halus, lewat, type PembuatLakon } from './lakon';

export const bentukKarungPipih = sekali(() => bentukKarung(0.62));
/**
 * The block on the rope and those left on the crest share this shape, so the exchange at the drop
 * does not show.
 */
export const bentukBeton = sekali(() => new RoundedBoxGeometry(2.6, 1.3, 2.6, 2, 0.1));
export const bahanBeton = sekali(() => bahanStandar('#9B9A95', { roughness: 0.95 }));

const pasangKarung = (induk: Object3D) => pasangBayangan(pasangMesh(induk, bentukKarungPipih(), bahanKarung()));
/** A size of exactly 0 cannot be inverted. */
const besar = (benda: Object3D, skala: number) => benda.scale.setScalar(Math.max(1e-3, skala));

/**
 * Throws up to five sacks in arcs, 0.18 s apart, each one second in the air. The number is fixed
 * at the start, the targets are drawn anew for each run.
 */
export const karung: PembuatLakon = (P, grup, label) => {
  const dur = 3.2;
  const asal = new Vector3(-9, 2.5, 13);
  const lemparan = Array.from({ length: 5 }, () => ({ benda: pasangKarung(grup), ke: new Vector3() }));
  let banyak = 0;
  // Among the houses: a pile of these on the wall would hide the leaks.
  label.set(-7, 0.5, 13.5);
  return {
    dur,
    mulai(_, n) {
      banyak = n;
      // `set` runs before the argument of `setZ` is worked out, so the face of the wall is taken
      // at the new height.
      for (const { ke } of lemparan) ke.set(P.diTembok(P.ac(-7, 7)), P.ac(4, 9), 0).setZ(mukaBendungan(ke.y) + 0.2);
    },
    update(saat) {
      for (let i = 0; i < lemparan.length; i++) {
        const { benda, ke } = lemparan[i];
        // Below 0 until the sack's turn, which hides it. The fifth leaves at 0.72 s and lands at
        // 1.72 s.
        const p = Math.min(1, saat.t - 0.18 * i);
        benda.visible = i < banyak && p >= 0;
        if (!benda.visible) continue;
        benda.position.lerpVectors(asal, ke, p).y += 6 * Math.sin(Math.PI * p);
        benda.rotation.y = -3 * (1 - p) ** 2;
        // Shrinks away in the last half second, from 2.7 s on.
        besar(benda, Math.min(1, 2 * (dur - saat.t)));
        if (!lewat(saat, 1 + 0.18 * i)) continue;
        P.sembur(ke.x, ke.y, ke.z, 30, 0.4, 0.6, 1);
        P.bunyi('karung');
      }
    },
  };
};

export const tukang: PembuatLakon = (P, grup, label) => {
  const dur = 2.6;
  const berang = pasangGrup(grup);
  P.pakai('berang', berang);
  const bekal = pasangKarung(grup);
  let x = 0;
  return {
    dur,
    mulai(c) {
      // Steps of 6.7, wrapped at 14, spread successive places over the wall: a `c` of 1, 2 and 3
      // gives -0.3, 6.4 and -0.9.
      x = P.diTembok(-7 + ((6.7 * c) % 14));
      bekal.position.set(x + 1.7, 10.45, 1.2);
      label.set(x, 14.6, 0.6);
      P.dunia.nyalaKayu();
      P.bunyi('palu');
    },
    update({ t, dt }) {
      // The wall may break away under him.
      const ada = P.diTembok(x) === x ? Math.min(1, 4 * t, 3 * (dur - t)) : 0;
      berang.position.set(x, 10.3 + 0.35 * Math.abs(Math.sin(9 * t)), 1.2);
      berang.rotation.x = 0.15 * Math.sin(18 * t);
      besar(berang, 1.25 * ada);
      besar(bekal, 0.8 * ada);
      // Six puffs a second at common frame rates: going from 0.30 to 0.35 s passes from 1 to 2 and
      // sets one off. A long frame still gives just one.
      if (Math.floor(6 * t) > Math.floor(6 * (t - dt))) P.sembur(x + P.ac(-1, 1), 10.6, 0.8, 6, 0.25, 0.4, 0);
    },
  };
};

export const pompa: PembuatLakon = (P, grup, label) => {
  const dur = EFEK_BENDUNGAN.pompa.detik + 2.4;
  // The lane behind the houses, and the gap between them.
  const [z, henti] = [6.8, 0.5];
  const truk = pasangGrup(grup);
  truk.rotation.y = Math.PI;
  P.pakai('truk', truk);
  // Height and depth of the hose, from the truck over the crest down into the reservoir; its x
  // stays the same throughout.
  const jalur = [
    [2.3, z - 0.5],
    [11.8, mukaBendungan(11.8) + 0.6],
    [11.2, -2],
    [7, -6],
  ].map(([y, dalam]) => new Vector3(henti + 0.9, y, dalam));
  const bentuk = new TubeGeometry(new CatmullRomCurve3(jalur), 40, 0.18, 8);
  const selang = pasangBayangan(pasangMesh(grup, bentuk, bahanStandar('#2E3946', { roughness: 0.6 })));
  return {
    dur,
    mulai: () => P.bunyi('pompa'),
    update({ t, ketuk }) {
      // Drives from 20 to 0.5 in the first second, and on to 20.5 in the last 1.2 s.
      const x = 20 - (20 - henti) * halus(t, 0, 1) + 20 * halus(t, dur - 1.2, dur);
      // The hose has a fixed shape and place, so it may show only while the truck stands still,
      // and not over a broken wall.
      selang.visible = t > 1 && t < dur - 1.2 && !P.runtuh;
      truk.position.set(x, selang.visible ? 0.03 * Math.sin(40 * t) : 0, z);
      label.set(x, 6.5, z);
      // The amount follows the sixtieths that have begun, so the jet is equally dense at any frame
      // rate; with none begun, nothing is sprayed.
      if (selang.visible) P.sembur(x + 2, 2.3, z, 12 * ketuk, 0.7, 0.2, -0.5);
    },
  };
};

export const heli: PembuatLakon = (P, grup, label) => {
  const badan = pasangGrup(grup);
  // In this order the tilt about z comes after the turn about y, and so keeps to the group's axis
  // whichever way the nose points.
  badan.rotation.order = 'ZYX';
  let rotor: Object3D | undefined;
  P.pakai('heli', badan, (model) => {
    rotor = model.getObjectByName('rotor');
    const kabur = new MeshBasicMaterial({
      color: '#DFE6EE',
      transparent: true,
      opacity: 0.12,
      depthWrite: false,
      side: DoubleSide,
      forceSinglePass: true,
    });
    const y = rotor?.getWorldPosition(new Vector3()).y ?? 0;
    // 11 is the size at which the helicopter is loaded, so the blurred disc has to change with it.
    pasangMesh(badan, new CircleGeometry(0.47 * 11, 32), kabur, [0, y, 0], [-Math.PI / 2, 0, 0]);
  });
  // Moved so that its upper end is the origin: the position is then where the rope hangs, and the
  // y scale is its length.
  const tali = pasangMesh(grup, new CylinderGeometry(0.05, 0.05, 1, 6).translate(0, -0.5, 0), bahanBaja());
  const beton = pasangBayangan(pasangMesh(grup, bentukBeton(), bahanBeton()));
  let x = 0;
  return {
    dur: 5,
    mulai(c) {
      x = P.diTembok(-6 + ((5.3 * c) % 12));
      P.bunyi('heli');
    },
    update(saat) {
      const { t } = saat;
      const datang = halus(t, 0, 1.6);
      const turun = halus(t, 1.6, 2.6);
      const pergi = halus(t, 3.3, 5);
      const rendah = 1.2 * Math.sin(Math.PI * jepit((t - 1.6) / 1.7, 0, 1));
      // `set` answers the position itself, so `letak` is the live vector; the label and the load
      // below follow it.
      const letak = badan.position.set(-45 + (x + 45) * datang + 50 * pergi, 16 - rendah + 6 * pergi, -3 - 8 * pergi);
      const oleng = -0.18 * (1 - halus(t, 1.2, 1.8)) + 0.2 * halus(t, 3.3, 3.8);
      badan.rotation.set(0, Math.PI / 2 - 0.9 * Math.sin(Math.PI * jepit((t - 1.4) / 2.2, 0, 1)), oleng);
      if (rotor) rotor.rotation.y = 54 * t;
      label.copy(letak).y += 3.2;

      beton.visible = t < 2.6;
      // Hangs 3 below the helicopter, then swings to the crest. At 2.6 s it is at `x`, 10.55 and
      // 0.2, just where `taruhBeton` puts the lasting block.
      beton.position.set(letak.x, letak.y - 3 + (13.55 - letak.y) * turun, letak.z + 3.2 * turun);
      const dy = letak.y - beton.position.y;
      const dz = beton.position.z - letak.z;
      tali.position.copy(letak).y += 0.4;
      tali.rotation.x = -Math.atan2(dz, dy);
      // After the drop the rope is wound up by 12 a second; the lower bound keeps the scale off 0.
      tali.scale.y = Math.max(0.01, Math.hypot(dy, dz) - 12 * Math.max(0, t - 2.6));
      if (!lewat(saat, 2.6)) return;
      // `x` was chosen at the start; if the wall has broken there since, no block is left behind.
      P.taruhBeton(x);
      P.sembur(x, 10.55, 0.2, 120, 0.7, 1.4, 1.5);
      P.dunia.nyalaKayu();
      P.bunyi('karung');
      // Strength 3 is the sack of the streamer's crane.
      P.bunyi('benturan', { T: 2 });
    },
  };
};

export const kapalSedot: PembuatLakon = (P, grup, label) => {
  const dur = EFEK_BENDUNGAN.kapalSedot.detik + 2.5;
  const kapal = pasangGrup(grup);
  P.pakai('kapalSedot', kapal);
  const bahan = new MeshBasicMaterial({ map: buatTeksturPusaran(), transparent: true, depthWrite: false });
  // Pressed to an oval that ends at the wall: the full disc would reach out over the valley.
  const alas = pasangGrup(grup, [-4, 0, -12]);
  // The squeeze sits on the parent, so the oval stays put while the disc turns inside it. Its near
  // edge is at -12 + 11.4 = -0.6.
  alas.scale.z = 11.4 / 16;
  const pusaran = pasangMesh(alas, new CircleGeometry(16, 40).rotateX(-Math.PI / 2), bahan);
  return {
    dur,
    mulai() {
      P.bunyi('klakson');
      P.bunyi('pompa', { tunda: 0.8 });
    },
    update({ t, ketuk }) {
      const { air } = P.dunia;
      const pergi = halus(t, dur - 1.4, dur);
      // Comes from -60, works at 2 and leaves for 62. It floats with the water but does not sink
      // below 6.5.
      const { x } = kapal.position.set(-60 + 62 * halus(t, 0, 1.8) + 60 * pergi, Math.max(air - 1.6, 6.5), -16);
      label.copy(kapal.position).y += 12;
      alas.position.y = air + 0.06;
      pusaran.rotation.y = -3.6 * t;
      bahan.opacity = Math.min(1, 0.8 * t) * (1 - pergi);
      // Spray starts shortly before the ship has come to rest and ends as soon as it begins to
      // leave.
      if (t < 1.2 || pergi > 0) return;
      for (let i = 0; i < ketuk; i++)
        P.sembur(x + P.ac(-8, 8), Math.max(air, 9) + 0.1, P.ac(-12, -8), 8, 0.7, 0.8, 0.5);
    },
  };
};
