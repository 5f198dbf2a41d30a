// The boat race's four great actions, staged for their splash cards with the game's own models.
import { AnimationMixer, type Object3D, type SkinnedMesh, Vector3 } from 'three';
import { buatAcak } from '../../../sv-game/shared/acak';
import {
  berona,
  bulat,
  campur,
  cos,
  deret,
  jalur,
  kisi,
  lerp,
  nilaiDi,
  PI,
  type Susunan,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
  warnai,
} from '../bahan/bentuk';
import { jala, kelompok } from '../bahan/jala';
import { animasi } from '../orang/gerak';
import { orang } from '../orang/sosok';
import { haluan } from '../pawai/jalur';
import { gajah } from '../satwa/gajah';
import { buaya } from '../satwa/kecil';
import { naga } from '../satwa/naga';
import { potret } from './potret';

const AIR = berona('#1e9ae8', '#c8f2ff');
const BUIH = berona('#bfe6fa', '#fff');

/**
 * Freezes a model at one moment of a clip. The action has to play before the time is set, or the
 * mixer has nothing to apply. `dari` lends the clips when the model carries none, and the name
 * must exist there.
 */
function berpose(model: Object3D, klip: string, detik: number, dari = model) {
  const pemutar = new AnimationMixer(model);
  pemutar.clipAction(dari.animations.find(({ name }) => name === klip)!).play();
  pemutar.setTime(detik);
  return model;
}

/** A drop that flies along an arc. */
const percik = (dari: V, arah: V, jari: number) =>
  sapu(
    deret(3, (_, t) =>
      new Vector3(...dari).addScaledVector(new Vector3(...arah), t).add(new Vector3(0, sin(PI * t) * jari, 0)),
    ),
    [jari * 0.15, jari * 0.5, jari],
    AIR,
    { sisi: 10 },
  );

/** A pool with a rim of foam and drops thrown up round it. */
function kolam([x, y, z]: V, jari: number): Susunan {
  const acak = buatAcak(2);
  // Built with radius 1 and scaled at the end, so foam and drops grow with the pool. 44 beads at
  // 0.143 radians close the ring, as 44 × 0.143 is about 2π.
  return taruh(
    [
      bulat([0, 0, 0], [1, 0.07, 1], (p) => campur('#0f74c8', '#4cc8f8', p.length()), { sisi: 32 }),
      deret(44, (i) => bulat([sin(i * 0.143), 0.02, cos(i * 0.143)], 0.05 + acak() * 0.055, BUIH)),
      deret(10, (i) => taruh(percik([0, 0.1, 1], [0, 0.18 + acak() * 0.2, 0.2], 0.05), { putar: [0, i * 0.63, 0] })),
    ],
    { di: [x, y, z], skala: jari },
  );
}

function gajahMenyemprot() {
  const model = berpose(gajah(), 'semprot', 0.05);
  // Read after the pose is set, since the clip moves the tip. The model has no parent yet, so this
  // world position also fits the water that is put beside it.
  const ujung = model.getObjectByName('proboscis09_end_049')!.getWorldPosition(new Vector3()).toArray();
  // The jets fan from −0.3 to 2 radians: the first goes up and slightly back, the last forward and
  // down.
  const semburan = deret(7, (i, t) =>
    percik(
      [0, 0, 0],
      [(i % 3) * 0.3 - 0.3, 1.15 * cos(lerp(-0.3, 2, t)), -1.15 * sin(lerp(-0.3, 2, t))],
      i % 2 ? 0.13 : 0.19,
    ),
  );
  return potret(
    kelompok(model, jala('air', [taruh(semburan, { di: ujung }), kolam([0, 0.3, 0.2], 1.9)])),
    [7.5, 3.6, -8.5],
    [0, 2.3, -0.8],
  );
}

const buayaMenerkam = () => {
  const model = buaya();
  model.rotation.x = 0.3;
  return potret(kelompok(model, jala('air', kolam([0, 0, 0.45], 1.45))), [3.4, 2.1, -4.4], [0, 0.8, -0.4]);
};

/**
 * 1.8 s of the 2.4 s clip is t 0.75, when the neck is fully up and the roar at its height.
 */
const nagaMeraung = () =>
  potret(
    kelompok(berpose(naga(), 'bangkit', 1.8), jala('air', kolam([0, 0.7, 1.4], 3.7))),
    [7.5, 7.4, 16],
    [0, 4.6, 3],
  );

/** A figure in the orange team's clothes, which the game itself would dye. */
function awak(klip: string, detik: number, di: V, tutup: 'ikat' | 'tanjak') {
  const sosok = orang({ tutup, samping: true, perhiasan: tutup === 'tanjak' });
  const { geometry, skeleton } = sosok.getObjectByName('tubuh') as SkinnedMesh;
  // Counts vertices along with `warnai`, which must call back once for each one and in order. The
  // first bone of a vertex gives its colour; head and hand are tested first, so a name that fits
  // both patterns becomes skin.
  let i = 0;
  warnai(geometry, () => {
    const { name } = skeleton.bones[geometry.attributes.skinIndex.getX(i++)];
    return /Head|hand/.test(name) ? '#e0a070' : /spine|arm/.test(name) ? '#ff8a1f' : '#2b2b38';
  });
  sosok.position.set(...di);
  sosok.rotation.y = 2.1;
  return berpose(sosok, klip, detik, animasi());
}

function bonoMenggulung() {
  const acak = buatAcak(6);
  // The wave is one thick curl that rises out of the pool and rolls over toward −z.
  const gulung: V[] = [
    [0, -0.6, 2.3],
    [0, 2.4, 3.2],
    [0, 5, 2.6],
    [0, 6.3, 0.7],
    [0, 6, -1.2],
    [0, 4.9, -1.7],
    [0, 4.5, -0.9],
  ];
  // One radius for each point of `gulung`, from the foot to the tip.
  const tebal = [2.6, 1.55, 1.15, 0.95, 0.75, 0.5, 0.2];
  const ombak = sapu(gulung, tebal, (p, _n, _u, v) => campur('#0a5cb8', '#5fe0f5', p.y / 7 + 0.2 * sin(v * 14 * PI)), {
    ruas: 50,
    sisi: 56,
  });
  const { position } = ombak.attributes;
  // The foot reaches below the pool, so everything under 0 is pressed flat onto its surface.
  for (let i = 0; i < position.count; i++) position.setY(i, Math.max(0, position.getY(i)));
  const buih = deret(150, (_, t) => {
    const u = lerp(0.36, 1, t);
    // Crossing the tangent with −x points away from the hollow of the curl: where the wave rises
    // straight up, this is +z, its back.
    const luar = jalur(gulung)
      .getTangent(u)
      .cross(new Vector3(-1, 0, 0));
    const keliling = (acak() * 2 - 1) * lerp(0.4, 2.6, t);
    // The curve lies in the plane x 0, so `luar` has no x of its own. Cosine along it and sine
    // along x make a unit vector, which the radius then stretches to the skin.
    const di = luar
      .multiplyScalar(cos(keliling))
      .setX(sin(keliling))
      .multiplyScalar(nilaiDi(tebal, u))
      .add(jalur(gulung).getPoint(u));
    return bulat(di, 0.16 + acak() * 0.22, BUIH);
  });
  // The boat's edge for c from 0 to 1: 0.62 out and level in the middle, closing to a point and
  // rising 0.6 at both ends. A negative sine under this fractional power would give NaN, so
  // callers keep c just below 1.
  const tepi = (c: number, s: number): V => [s * 0.62 * sin(PI * c) ** 0.45, 0.6 * (2 * c - 1) ** 4, (c - 0.5) * 5];
  const lambung = kisi(
    40,
    12,
    (c, v) => {
      const [x, y, z] = tepi(Math.min(c, 0.9999), 1);
      // v sweeps half an ellipse from one edge under the keel to the other; amidships v 0.5 lies
      // 0.62 × 1.1 = 0.68 deep.
      return [-x * cos(PI * v), y - sin(PI * v) * x * 1.1, z];
    },
    (_p, _n, u, v) => (Math.abs(v - 0.5) > 0.3 && Math.round(u * 40) % 3 === 0 ? '#ffcf33' : '#b8281c'),
  );
  const perahu = kelompok(
    jala('perahu', [
      lambung,
      sepasang((s) =>
        sapu(
          deret(12, (_, t) => tepi(t * 0.9999, s)),
          0.08,
          '#ffcf33',
        ),
      ),
      taruh(haluan(), { di: [0, -1, 12.4] }),
    ]),
    awak('tari', 0.3, [0, -0.05, -1.3], 'tanjak'),
    awak('lompat', 0.02, [0, -0.4, -0.05], 'ikat'),
    awak('lompat', 0.1, [0, -0.5, 1.2], 'ikat'),
  );
  perahu.position.set(2.2, 1.25, -1);
  // Crew and hull share this group and tilt as one, with the +z end up.
  perahu.rotation.x = -0.2;
  return potret(kelompok(jala('ombak', [ombak, buih, kolam([0.2, 0, 1], 4.1)]), perahu), [16, 5, -8], [0, 2.8, 0]);
}

/**
 * Holds functions, not pictures, so a scene is built when its entry is called.
 */
export const SPLASH: Readonly<Record<string, () => Promise<Buffer>>> = {
  'splash-gajah-3d': gajahMenyemprot,
  'splash-buaya-3d': buayaMenerkam,
  'splash-bono-3d': bonoMenggulung,
  'splash-naga-3d': nagaMeraung,
};
