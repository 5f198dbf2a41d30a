// The scenes of the flood team.
import { Vector3 } from 'three';
import { pasangGrup } from '../../bersama/dunia/alat';
import { buatHujan } from '../dunia/hujan';
import { buatAwan, buatOmbak, buatPetir } from './bentuk';
import { halus, lewat, type PembuatLakon } from './lakon';

/**
 * Sizes and timing that set a shower, a downpour and the storm's sky apart; `dur` is in seconds.
 */
interface RupaHujan {
  dur: number;
  deras: boolean;
  /** Of the cloud and of the rain: half their width, and how many puffs and streaks. */
  awan: readonly [number, number];
  garis: readonly [number, number];
}

/**
 * Takes the look first and returns a scene maker, so each call of that maker builds its own cloud
 * and rain.
 */
const lakonHujan =
  ({ dur, deras, awan: [lebarAwan, gumpal], garis: [lebar, banyak] }: RupaHujan): PembuatLakon =>
  (P, grup, label) => {
    const awan = buatAwan(P, lebarAwan, gumpal, deras);
    const air = buatHujan({
      ...{ banyak, warna: '#BFE0FF', laju: 24, dasar: -17, tinggi: 17 },
      letak: () => [P.ac(-lebar, lebar), P.ac(-17, 0), P.ac(-1.5, 1.5)],
      garis: [-0.12, -0.9, 0],
    });
    air.mesh.position.y = -0.5;
    // `letak` is the group's live position: writing to it in `mulai` moves cloud and rain
    // together.
    const { position: letak } = pasangGrup(grup, [0, 18, -12]).add(awan, air.mesh);
    return {
      dur,
      mulai(c) {
        // Spreads the places over -7 to 7 by c: for c = 2, 15.4 % 14 = 1.4 gives x = -5.6.
        letak.x = -7 + ((7.7 * c) % 14);
        label.set(letak.x, 21.5, -12);
        P.bunyi('hujanSuara', { deras });
      },
      update({ t, dt, ketuk }) {
        // Fades in over the first third of a second and out over the last 0.4 s. With dur 2.2, t =
        // 2 gives 2.5 * 0.2 = 0.5.
        const pekat = Math.max(0, Math.min(1, 3 * t, 2.5 * (dur - t)));
        awan.material.opacity = pekat;
        air.mesh.material.opacity = 0.55 * pekat;
        air.turun(dt);
        for (let i = 0; i < ketuk; i++) {
          if (Math.random() < 0.6)
            P.sembur(letak.x + P.ac(-3, 3), P.dunia.air + 0.05, P.ac(-13.5, -10.5), 2, 0.2, 0.3, 0);
        }
      },
    };
  };

export const hujan = lakonHujan({ dur: 2.2, deras: false, awan: [3, 14], garis: [2.6, 120] });
export const hujanDeras = lakonHujan({ dur: 3, deras: true, awan: [4, 20], garis: [3.6, 260] });

export const badai: PembuatLakon = (P, grup, label) => {
  // The storm reuses the rain scene in the same group, so its own `mulai` and `update` must pass
  // their calls on, or the sky would stay invisible.
  const langit = lakonHujan({ dur: 4.6, deras: true, awan: [16.8, 56], garis: [15.12, 700] })(P, grup, label);
  const petir = buatPetir(P, new Vector3(4, 18, -12), new Vector3(2, 10.5, -2));
  const kapal = pasangGrup(grup.add(petir));
  P.pakai('kapalIkan', kapal);
  return {
    dur: langit.dur,
    mulai(c, n) {
      langit.mulai(c, n);
      P.bunyi('guntur', { tunda: 0.3 });
    },
    update(saat) {
      const { t } = saat;
      langit.update(saat);
      // Two flashes, from 0.3 to 0.45 s and from 0.6 to 0.72 s.
      petir.visible = (t >= 0.3 && t < 0.45) || (t >= 0.6 && t < 0.72);
      if (lewat(saat, 0.3)) P.dunia.kilat();
      // The ship rides the water but not below 7.5, and after 3 s it sinks by 1.5 a second: 2.4
      // lower at t = 4.6.
      kapal.position.set(5, Math.max(P.dunia.air - 1.2, 7.5) - 1.5 * Math.max(0, t - 3), -46 + 41 * halus(t, 0, 2));
      kapal.rotation.set(-0.08 + 0.05 * Math.sin(3 * t), -0.3, 0.08 * Math.sin(2 * t));
      // The lines below are the impact at 2 s, when the approach has ended at z = -46 + 41 = -5.
      if (!lewat(saat, 2)) return;
      P.sembur(5, 10.6, -0.5, 320, 1.2, 4, 2.5);
      P.guncang(0.6);
      P.bunyi('benturan', { T: 4 });
    },
  };
};

export const ombak: PembuatLakon = (P, grup, label) => {
  const gulung = buatOmbak(3.4, 18, P.dunia.normalAir);
  grup.add(gulung);
  let x = 0;
  return {
    dur: 3.4,
    mulai(c) {
      x = -6 + ((7.1 * c) % 12);
      P.bunyi('ombak');
    },
    update(saat) {
      const { t } = saat;
      const d = halus(t, 0, 2.4);
      gulung.position.set(x, Math.max(P.dunia.air - 0.4, 8), -70 + 66 * d);
      // Grows from half to full height, which it reaches shortly before the run ends, once 1.1 * d
      // passes 1.
      gulung.scale.y = 0.5 + 0.5 * Math.sin((Math.PI / 2) * Math.min(1, 1.1 * d));
      gulung.material.opacity = 1 - halus(t, 2.6, 3.4);
      gulung.material.normalMap?.offset.set(0, -t);
      // `copy` returns the label, so the 5 is added to a fresh position and does not pile up.
      label.copy(gulung.position).y += 5;
      if (!lewat(saat, 2.4)) return;
      P.sembur(x, 10.5, 0, 260, 1.1, 6, 2.5);
      P.guncang(0.25);
      P.bunyi('ciprat');
    },
  };
};

export const tsunami: PembuatLakon = (P, grup, label) => {
  const gulung = buatOmbak(9, 44, P.dunia.normalAir);
  grup.add(gulung);
  return {
    dur: 4.6,
    mulai() {
      P.bunyi('ombak', { besar: true });
      P.bunyi('benturan', { T: 5, tunda: 2.4 });
    },
    update(saat) {
      const { t } = saat;
      // Runs from z = -130 to -2 in 3 s, the moment at which the splashes below go off.
      gulung.position.set(0, Math.max(P.dunia.air - 0.6, 4), -130 + 128 * halus(t, 0, 3));
      gulung.material.opacity = 1 - halus(t, 3.4, 4.4);
      gulung.material.normalMap?.offset.set(0, -t);
      label.copy(gulung.position).y += 11;
      if (!lewat(saat, 3)) return;
      // Five splashes, at x = -14, -7, 0, 7 and 14.
      for (let x = -14; x <= 14; x += 7) P.sembur(x, 10.8, 0, 260, 1.6, 4, 4);
      P.guncang(1.2);
    },
  };
};
