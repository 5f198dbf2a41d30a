/*
 * Supplies two effects for a horn blast, instanced rings and a cloud of points, both with fixed
 * pools that are reused in turn. A call to tiup revives entries and update moves and fades them,
 * so nothing shows until tiup has been called. Rings are packed to the front and drawn by count;
 * notes keep their slots and are hidden by turning black. The caller runs update in each frame and
 * kosongkan before a new run.
 */
import {
  AdditiveBlending,
  BufferAttribute,
  BufferGeometry,
  Color,
  DynamicDrawUsage,
  type Object3D,
  Points,
  PointsMaterial,
  Vector3,
} from 'three';
import { acakAntara } from '../../../../shared/acak';
import { campur } from '../../../../shared/kurva';
import { buatInstans, deret } from '../../../kit';
import { halus, keluar, takNol } from '../gerak';
import { BAHAN_LAPAR, cincinBus, teksturNot, WARNA } from '../model';

// What the bus's horns blow out.

const { sin, cos, min, max, floor, random, PI } = Math;
const CINCIN_MAKS = 6;
const UMUR_CINCIN = 1.8;
const NOT_MAKS = 48;
const UMUR_NOT = 1.3;

/** Rings of sound that fly ahead and sink to the zombie's height. */
export function buatCincinBunyi(induk: Object3D) {
  const gambar = buatInstans(induk, cincinBus(), BAHAN_LAPAR.cincin(), CINCIN_MAKS);
  // An age equal to the full lifetime means dead, so the pool starts out empty.
  const semua = deret(CINCIN_MAKS, () => ({ umur: UMUR_CINCIN, jari: 0, asal: new Vector3() }));
  const [muda, tua, warna] = [new Color(WARNA.utama), new Color('#f07a14'), new Color()];
  const tengah = new Vector3();
  let berikut = 0;

  return {
    buang: gambar.buang,
    kosongkan() {
      for (const cincin of semua) cincin.umur = UMUR_CINCIN;
    },
    tiup(asal: Vector3, jari: number) {
      // Takes the slots in a circle, so a seventh ring replaces the oldest one.
      const cincin = semua[berikut++ % CINCIN_MAKS];
      cincin.umur = 0;
      cincin.jari = jari;
      // Copied because the caller reuses one vector for its blasts; a kept reference would drag
      // older rings along.
      cincin.asal.copy(asal);
    },
    update(dt: number, xZombi: number, besar: number, mata: Vector3) {
      let hidup = 0;
      for (const cincin of semua) {
        cincin.umur += dt;
        const bagian = cincin.umur / UMUR_CINCIN;
        if (bagian >= 1) continue;
        const { asal } = cincin;
        const jari = takNol((cincin.jari + keluar(bagian, 0, 1)) * besar);
        // Reaches the zombie's current x at half its life, 0.9 s, and so follows a change of lane.
        // The height settles at 1.15 sooner, after 0.72 s.
        const x = campur(asal.x, xZombi, min(1, 2 * bagian));
        const y = campur(asal.y, 1.15, keluar(bagian, 0, 0.4));
        const z = asal.z - 15 * cincin.umur;
        // A ring that passes the camera would white out the picture.
        const tampak = halus(mata.distanceTo(tengah.set(x, y, z)), 1.5, 4.5);
        // Dims with age as well as with nearness to the camera: full from 4.5 away, dark at 1.5.
        warna.lerpColors(muda, tua, bagian).multiplyScalar(1.15 * (1 - bagian) * tampak);
        gambar.warnai(hidup, warna.r, warna.g, warna.b);
        gambar.taruh(hidup++, x, y, z, 0, 0, 0, jari, jari, 0.6 * jari);
      }
      gambar.selesai(hidup);
    },
  };
}

/** Music notes, as one cloud of points. */
export function buatNotMusik(induk: Object3D) {
  // Both buffers are rewritten in each update, hence the usage hint for frequent changes.
  const [letak, cat] = deret(2, () =>
    new BufferAttribute(new Float32Array(3 * NOT_MAKS), 3).setUsage(DynamicDrawUsage),
  );
  const geometri = new BufferGeometry().setAttribute('position', letak).setAttribute('color', cat);
  const bahan = new PointsMaterial({
    map: teksturNot(),
    size: 0.6,
    vertexColors: true,
    transparent: true,
    blending: AdditiveBlending,
    depthWrite: false,
  });
  const awan = new Points(geometri, bahan);
  // The points move without the geometry's bounding sphere being recomputed, so culling by it
  // could drop visible notes.
  awan.frustumCulled = false;
  awan.renderOrder = 20;
  induk.add(awan);
  const palet = [WARNA.terang, WARNA.utama, WARNA.merahMuda, WARNA.kuning].map((warna) =>
    new Color(warna).multiplyScalar(1.6),
  );
  const semua = deret(NOT_MAKS, () => ({ sisa: 0, warna: palet[0], posisi: new Vector3(), laju: new Vector3() }));
  let berikut = 0;

  return {
    kosongkan() {
      for (const not of semua) not.sisa = 0;
    },
    tiup(asal: Vector3, jari: number, banyak: number) {
      for (let i = 0; i < banyak; i++) {
        const not = semua[berikut++ % NOT_MAKS];
        // Spreads the notes evenly round a circle, with up to 0.4 radians of chance. For 10 notes
        // the even step is about 0.63.
        const sudut = (2 * PI * i) / banyak + 0.4 * random();
        not.sisa = UMUR_NOT;
        not.warna = palet[floor(random() * palet.length)];
        not.posisi.set(1.6 * jari * cos(sudut), 1.6 * jari * sin(sudut), -0.5).add(asal);
        not.laju.set(2.2 * cos(sudut), 2.2 * sin(sudut) + 1.2, -acakAntara(6, 10));
      }
    },
    update(dt: number) {
      for (let i = 0; i < NOT_MAKS; i++) {
        const not = semua[i];
        const { posisi, laju, warna } = not;
        // A spent note stays at 0 and goes on moving, which costs nothing visible.
        not.sisa = max(0, not.sisa - dt);
        const terang = not.sisa / UMUR_NOT;
        laju.y -= 1.5 * dt;
        posisi.addScaledVector(laju, dt);
        letak.setXYZ(i, posisi.x, posisi.y, posisi.z);
        // With additive blending black adds no light, so the falling brightness fades a note out
        // without an opacity of its own.
        cat.setXYZ(i, warna.r * terang, warna.g * terang, warna.b * terang);
      }
      letak.needsUpdate = cat.needsUpdate = true;
    },
    buang() {
      geometri.dispose();
      bahan.dispose();
    },
  };
}
