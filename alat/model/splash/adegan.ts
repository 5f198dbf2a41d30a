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
  landai,
  lerp,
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
  const ujung = model.getObjectByName('proboscis09_end_049')!.getWorldPosition(new Vector3()).toArray();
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
  // The wave's section from its back over the crest into the curl and down the face, which looks toward −z.
  const irisan = jalur([
    [0, 0, 5.2],
    [0, 2.6, 4.7],
    [0, 5.2, 3.3],
    [0, 6.2, 1.2],
    [0, 5.6, -0.7],
    [0, 4.6, -0.9],
    [0, 5, 0.4],
    [0, 4.4, 1.9],
    [0, 2.6, 2.3],
    [0, 0.9, 0.8],
    [0, 0, -3],
  ]);
  const titik = (u: number, v: number) => {
    const { y, z } = irisan.getPoint(u);
    const k = sin(PI * v) ** 0.4;
    return new Vector3(lerp(-2.6, 2.2, v), y * k, lerp(2.6, z, k));
  };
  const ombak = kisi(
    70,
    28,
    (u, v) => titik(u, Math.min(v, 0.9999)),
    (p, _n, u, v) =>
      campur(
        campur('#0a5cb8', '#3fd4ee', p.y / 5.5 + 0.1 * sin(v * 50)),
        '#fff',
        1 - landai(Math.abs(u - 0.45), 0.06, 0.14),
      ),
  );
  const buih = deret(90, () => bulat(titik(0.33 + acak() * 0.2, 0.1 + acak() * 0.8), 0.2 + acak() * 0.24, BUIH));
  const tepi = (c: number, s: number): V => [s * 0.62 * sin(PI * c) ** 0.45, 0.6 * (2 * c - 1) ** 4, (c - 0.5) * 5];
  const lambung = kisi(
    40,
    12,
    (c, v) => {
      const [x, y, z] = tepi(Math.min(c, 0.9999), 1);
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
  perahu.position.set(2.3, 1.45, -0.9);
  perahu.rotation.x = -0.2;
  return potret(kelompok(jala('ombak', [ombak, buih, kolam([0.2, 0, 1], 4.1)]), perahu), [16, 5, -8], [0, 2.8, 0]);
}

export const SPLASH: Readonly<Record<string, () => Promise<Buffer>>> = {
  'splash-gajah-3d': gajahMenyemprot,
  'splash-buaya-3d': buayaMenerkam,
  'splash-bono-3d': bonoMenggulung,
  'splash-naga-3d': nagaMeraung,
};
