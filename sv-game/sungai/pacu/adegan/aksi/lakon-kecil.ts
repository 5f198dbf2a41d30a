// The scenes of the three lower tiers.
import { BufferGeometry, Group, Line, LineBasicMaterial, MathUtils, Mesh, SphereGeometry, Vector3 } from 'three';
import { bahanStandar } from '../../../../runtime/tiga-d/kit';
import { type Lakon, naikkan, type Panggung } from './panggung';
import { sebar } from './percikan';
import { buatGendangPacu, buatJaringPacu, buatLayanganPacu, buatMeriamBambuPacu, SKALA_LAYANGAN } from './properti';

const { PI, sin, abs, min, max } = Math;

/**
 * Cheers for whichever boat `tim` names; a higher `kuat` asks for sparkles more often.
 */
export const lakonSorak = (P: Panggung): Lakon => ({
  benda: [],
  mulai() {
    P.bunyi('sorak', { pendek: true });
    P.bunyi('kilau');
  },
  langkah({ tim, kuat, anchor }) {
    const { x, tengah } = P[tim];
    P.sorak();
    if (P.sesekali(30 * kuat)) P.kilau(x, 2.2, tengah + sebar(24), 2);
    anchor.set(x, 3, tengah);
  },
});

export function lakonLayang(P: Panggung): Lakon {
  const layang = buatLayanganPacu();
  const tali = new Line(
    new BufferGeometry().setFromPoints([new Vector3(), new Vector3(1, 1, 1)]),
    new LineBasicMaterial({ color: '#F8F1DF' }),
  );
  const K = P.kawan;
  return {
    benda: [layang, tali],
    mulai: () => P.bunyi('angin'),
    langkah({ t, anchor }, a) {
      // Stays 0 until `a` passes 0.82 and reaches 7.2 at the end: the kite climbs by that much and
      // drifts ahead by half of it.
      const lepas = 40 * max(0, a - 0.82);
      layang.scale.setScalar(max(0.01, SKALA_LAYANGAN * min(1, t / 0.4)));
      layang.position.set(
        K.x - 3 + 0.8 * sin(1.3 * P.T),
        7.5 + 0.5 * sin(2.1 * P.T) + lepas,
        K.haluan - 6 - 0.5 * lepas,
      );
      layang.rotation.set(-0.25, 0.25, 0.15 * sin(1.8 * P.T));
      tali.position.set(K.x, 1.3, K.haluan + 0.4);
      // The line runs from (0, 0, 0) to (1, 1, 1), so the difference between its ends serves as
      // its scale. With the kite at 7.5, y is 7.5 - 1.3 - 1.6 = 4.6, and the string ends at 5.9,
      // under the kite's middle.
      tali.scale.subVectors(layang.position, tali.position).y -= 1.6;
      naikkan(K, 'pitch', 0.03);
      if (P.sesekali(8)) P.ciprat(K.x, 0, K.haluan + 1, 0.8);
      anchor.copy(layang.position).y += 2.4;
    },
  };
}

export function lakonGendang(P: Panggung): Lakon {
  const gendang = buatGendangPacu();
  const L = P.lawan;
  let ketukan = -1;
  return {
    benda: [gendang],
    mulai() {
      ketukan = -1;
      // Nine beats from 0 to 1.36 s, the first of each three accented.
      for (let i = 0; i < 9; i++) P.bunyi('gendang', { tunda: 0.17 * i, aksen: i % 3 === 0 });
    },
    langkah({ t, anchor }) {
      gendang.position.set(L.x, 2.9 + 0.25 * abs(sin(2.9 * PI * t)), L.tengah - 2);
      gendang.rotation.y = 0.6 * t;
      // The whole part of 2.9t changes just when the sine above is 0, so a ripple starts each time
      // the drum touches its lowest point. The -1 from `mulai` gives one in the first frame too.
      if (Math.floor(2.9 * t) !== ketukan) P.riak(L.x, L.tengah, 9, 1);
      ketukan = Math.floor(2.9 * t);
      anchor.set(L.x, 4.8, L.tengah - 2);
    },
  };
}

const WAKTU_TEMBAK = [0.35, 1.05, 1.75];
/**
 * As long as the gap between shots: the ball fired at 0.35 lands at 1.05, when the next one
 * leaves. The last lands at 2.45.
 */
const LAMA_PELURU = 0.7;

export function lakonMeriam(P: Panggung): Lakon {
  const meriam = buatMeriamBambuPacu();
  const laras: Group = meriam.userData.laras;
  const bola = new SphereGeometry(0.45, 14, 10);
  const air = bahanStandar('#D8F1FF', {
    roughness: 0.1,
    transparent: true,
    opacity: 0.85,
    emissive: '#2A6A8A',
    emissiveIntensity: 0.4,
  });
  const peluru = WAKTU_TEMBAK.map((waktu) => ({
    waktu,
    mesh: new Mesh(bola, air),
    dari: new Vector3(),
    ditembak: false,
  }));
  const L = P.lawan;
  const sasaran = new Vector3();
  let z: number | undefined;

  // Moves a ball along an arc, u from 0 at the muzzle to 1 at the boat. The target is read anew in
  // each frame, so the ball meets a boat that has moved. Landing hides it, and as `langkah` calls
  // this for visible balls only, the splash comes once.
  function terbangkan({ mesh, dari }: (typeof peluru)[number], u: number) {
    mesh.position.lerpVectors(dari, sasaran.set(L.x, 1.4, L.tengah), u).y += 4 * sin(PI * u);
    if (u < 1) return;
    mesh.visible = false;
    P.ciprat(L.x, 0.5, L.tengah, 2.2);
    P.riak(L.x, L.tengah, 8, 1);
    naikkan(L, 'roll', 0.08);
    P.bunyi('ciprat');
  }

  return {
    benda: [meriam, new Group().add(...peluru.map(({ mesh }) => mesh))],
    mulai() {
      z = undefined;
      for (const satu of peluru) satu.ditembak = satu.mesh.visible = false;
    },
    langkah({ t, anchor }, a) {
      // The cannon stands still in the world, 9 ahead of the bow at the start, until the boat is
      // within 4; then it is pushed along. With the bow at -100 it stands at -109, and a bow at
      // -107 moves it to -111.
      z = min(z ?? L.haluan - 9, L.haluan - 4);
      meriam.position.set(L.x + 3, -0.1, z);
      meriam.rotation.y = Math.atan2(3, z - L.tengah);
      // Brings the barrel back in each frame, so the recoil of 0.6 lasts just for the frame of a
      // shot.
      laras.position.z = 0;
      for (const satu of peluru) {
        if (!satu.ditembak && t >= satu.waktu) {
          satu.ditembak = satu.mesh.visible = true;
          satu.dari.set(L.x + 2.6, 2.6, z + 1.5);
          laras.position.z = 0.6;
          P.ciprat(L.x + 2.6, 2.4, z + 1.5, 1.2);
          P.bunyi('dentum', { kecil: true });
        }
        if (satu.mesh.visible) terbangkan(satu, min(1, (t - satu.waktu) / LAMA_PELURU));
      }
      naikkan(L, 'roll', 0.06 * sin(9 * t) * (1 - a));
      anchor.set(L.x + 3, 4.2, z);
    },
  };
}

export function lakonJaring(P: Panggung): Lakon {
  const jaring = buatJaringPacu();
  const K = P.kawan;
  let mendarat = false;
  return {
    benda: [jaring],
    mulai() {
      mendarat = false;
      P.bunyi('ciprat', { tunda: 0.45 });
      P.bunyi('cicit', { tunda: 0.5 });
    },
    langkah({ t, anchor }, a) {
      // Falls from 1 to 0 in half a second and takes the net from 10.2 down to 2.2.
      const d = 1 - MathUtils.smoothstep(t, 0, 0.5);
      jaring.position.set(K.x, 2.2 + 8 * d + 30 * max(0, a - 0.8), K.haluan + 5.5);
      jaring.rotation.z = 0.03 * sin(3 * P.T);
      anchor.set(K.x, 4.2 + 8 * d, K.haluan + 5);
      // Counts as landed from about 0.43 s on; the boat is not held before that.
      if (d >= 0.05) return;
      if (!mendarat) {
        P.ciprat(K.x, 0.3, K.haluan + 3, 1.6);
        P.riak(K.x, K.haluan + 4, 7, 1);
      }
      // Keeps the splash and ripple to the first frame after landing, while pitch and shake go on.
      mendarat = true;
      naikkan(K, 'pitch', 0.05 * abs(sin(6 * t)));
      P.guncang(0.12);
    },
  };
}
