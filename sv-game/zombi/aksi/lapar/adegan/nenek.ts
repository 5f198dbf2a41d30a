/*
 * Poses a kitchen window on the house, birds, a ribbon of smell and a cheering crowd from the
 * scene time. The house can move, so bentangkan copies its position and stretches the ribbon's
 * curve from the chimney to the zombie's nose. gerak calls it first, because the window steam, the
 * rings and the sniffing read those points afterwards. The camera calls it too during the flight
 * along the ribbon. The vectors titik and arah are scratch space shared by these functions, so a
 * value in them lasts only until the next use.
 */
import {
  type BufferGeometry,
  Group,
  MeshBasicMaterial,
  type Object3D,
  PlaneGeometry,
  type Texture,
  Vector3,
} from 'three';
import { acakSekitar } from '../../../../shared/acak';
import { PUNCAK_CEROBONG } from '../../../dunia';
import {
  buatKerumunMini,
  cacheGeometri,
  DUA_SISI,
  deret,
  pasangMesh,
  pasangPoros,
  sudutHadap,
  WARNA_PARTIKEL_ZOMBI,
  warnaPartikel,
} from '../../../kit';
import { jepitJalan, posisiKepala, sekali } from '../../bantu';
import type { KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI } from '../../kurva';
import type { JalurKameraZombi, PoseKamera } from '../../tipe';
import { buangSemua, buatKameraLapar, halus, keluar, loncat, mantul, takNol } from '../gerak';
import * as model from '../model';
import { pasangSalinan, type TabelTitik } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';
import { buatLangitHangat, buatPitaAroma } from './aroma';

const { sin, min, abs, random } = Math;
const { laparTerang, merahMuda, uap } = WARNA_PARTIKEL_ZOMBI;
/** The seconds of her call, and those at which the smell sets out and arrives. */
const PANGGIL = 1.2;
const BERANGKAT = 2.4;
const TIBA = 3.8;
/** On the kitchen house; the window's point lies just before its bars. */
const PINTU = new Vector3(0, 1.7, 0);
const JENDELA = new Vector3(2.25, 2, 0.13);
/**
 * Pairs of x and z offsets from the zombie; a negative z stands ahead of it.
 */
const PENYORAK: TabelTitik = [
  [-1.3, -0.6],
  [1.3, -0.6],
  [-1.9, 0.7],
  [1.9, 0.7],
  [-0.9, -2],
];

/**
 * Start points and velocities come from the index alone, so the flock is the same each time. For
 * bird 3 with sisi 1, the start is (6.4, 5.7, -2.5) and the velocity (1.6, 3.4, 2.8), both in the
 * space of the house.
 */
const BURUNG = deret(8, (i) => {
  const sisi = DUA_SISI[i % 2];
  return {
    asal: new Vector3(2.2 + sisi * (1.5 + 0.9 * (i % 4)), 4 + 0.7 * (i % 3), -2.5 - 0.8 * (i % 3)).add(PINTU),
    laju: new Vector3(sisi * (1.6 + 0.7 * (i % 3)), 2.6 + 0.8 * (i % 2), 1 + 0.6 * (i % 4)),
  };
});

/** The shot of the roof looks low, to keep it above the card's sticker. The gap is the flight. */
const KAMERA: readonly KunciKamera[] = [
  { acuan: 'pintu', t0: 0, t1: PANGGIL, pos0: [3, 1.8, 9], pos1: [1.6, 1, 3.8], lihat0: [2.25, 0.35, 0], samping: 0.2 },
  {
    acuan: 'pintu',
    t0: PANGGIL,
    t1: BERANGKAT,
    pos0: [4.5, 3, 11],
    pos1: [5.5, 7, 16],
    lihat0: [1.6, 0.6, -3.6],
    lihat1: [2.2, 3, -4],
    samping: 0.2,
  },
  { t0: TIBA, t1: 5, pos0: [1.4, 1.8, -2.4], pos1: [0.9, 1.7, -1.8], lihat0: [0, 1.55, 0], kurva: KURVA_ZOMBI.keluar },
  { t0: 5, t1: 10, orbit: { r: 8, y: 4, a0: 2.6, a1: 5.6 }, lihat0: [0, 1.5, -1.5] },
];

/**
 * The result owns the texture and the material and frees both in buang. The plane is left alone
 * there, since it comes from the geometry cache.
 */
function pasangSiluet(induk: Object3D, bidang: BufferGeometry, map: Texture) {
  const mesh = pasangMesh(induk, bidang, new MeshBasicMaterial({ map, transparent: true, depthWrite: false }));
  mesh.renderOrder = 5;
  return {
    mesh,
    buang() {
      map.dispose();
      mesh.material.dispose();
    },
  };
}

/** Grandmother calls from the kitchen window, and the smell of her cooking flies from the chimney to the zombie's nose. */
export const buatNenek: PembuatAdegan = (ctx, { sembur, laju }) => {
  const obj = new Group();
  /** It keeps to the house, which moves while it is far away. */
  const rumah = pasangPoros(obj);
  const jendela = pasangPoros(rumah, ...JENDELA.toArray());
  const nenek = pasangSiluet(
    jendela,
    cacheGeometri('lapar:nenek', () => new PlaneGeometry(0.82, 0.78)),
    model.buatTeksturNenek(),
  );
  // The shift by half the height of 0.42 puts the top edge at the origin, so memasak swings the
  // spoon from its end and not about its middle.
  const sendok = pasangSiluet(
    jendela,
    cacheGeometri('lapar:sendok', () => new PlaneGeometry(0.16, 0.42).translate(0, -0.21, 0)),
    model.buatTeksturSendok(),
  );
  // The tiny z offset keeps the spoon just in front of the grandmother, not in the same plane.
  sendok.mesh.position.set(0.12, 0.08, 0.005);
  const burung = pasangSalinan(rumah, model.burung(), BURUNG.length);
  const penyorak = buatKerumunMini(obj, PENYORAK.length);
  const pita = buatPitaAroma(ctx.kualitas);
  const langit = buatLangitHangat();
  obj.add(pita.mesh, langit.mesh);
  // These are the curve's own control points, not copies. Writing to them in bentangkan reshapes
  // the ribbon, and hidung also serves as the nose position for mengendus.
  const { v0: cerobong, v1: naik, v2: turun, v3: hidung } = pita.kurva;
  const uapSedap = warnaPartikel('#ffa060', 1.25);
  const kameraKunci = buatKameraLapar(ctx, KAMERA);
  const pose: PoseKamera = { pos: [0, 0, 0], lihat: [0, 0, 0] };
  const titik = new Vector3();
  const arah = new Vector3();

  function bentangkan() {
    // Without a world the house stays where it was last put.
    if (ctx.dunia) rumah.position.copy(ctx.dunia.rumah.position);
    cerobong.addVectors(rumah.position, PUNCAK_CEROBONG);
    posisiKepala(ctx.zombi, hidung).add(arah.set(0, -0.02, -0.36));
    const jarak = abs(hidung.z - cerobong.z);
    // The arch grows with the distance. At 40 it is 10, so the first handle lies (8.2, 10, 12)
    // from the chimney and the second (4.8, 7, -12) from the nose, which makes the smell come in
    // from the front.
    const lengkung = 6 + 0.1 * jarak;
    naik.set(7 + 0.03 * jarak, lengkung, 0.3 * jarak).add(cerobong);
    turun.set(4 + 0.02 * jarak, 0.7 * lengkung, -0.3 * jarak).add(hidung);
  }

  const kamera: JalurKameraZombi = (t) => {
    // This window must match the gap in KAMERA between BERANGKAT and TIBA, where no key covers the
    // time.
    if (!(t >= BERANGKAT && t < TIBA)) return kameraKunci(t);
    // Refreshing the curve here frees the shot from whether gerak has already run in this frame.
    bentangkan();
    // The share runs from 0.06 to 0.84, so even the aim point, 0.12 further on, stays within the
    // curve at 0.96.
    const bagian = 0.06 + 0.78 * halus(t, BERANGKAT, TIBA);
    // Two points 0.02 apart give the direction of travel. Afterwards titik still holds the nearer
    // one, from which the camera steps 7 back and 3.2 up.
    pita.titik(bagian + 0.02, arah).sub(pita.titik(bagian, titik));
    titik.addScaledVector(arah.normalize(), -7).y += 3.2;
    // The position must be written out before the next line reuses titik for the aim. The same
    // pose object is returned each time, so its content changes with the next call in flight.
    titik.toArray(pose.pos);
    pita.titik(bagian + 0.12, titik).toArray(pose.lihat);
    return pose;
  };

  function memasak(keadaan: KeadaanAktorLapar, dt: number) {
    const { t, lama } = keadaan;
    jendela.scale.setScalar(takNol(halus(t, 0, 0.3) * (1 - halus(t, lama - 1, lama - 0.2))));
    sendok.mesh.rotation.z = 0.5 + 0.5 * sin(5.5 * t);
    // Plain addition gives the world point because bentangkan moves the house but never turns or
    // scales it.
    const { x, y, z } = titik.addVectors(rumah.position, JENDELA);
    for (let i = t < BERANGKAT ? laju(keadaan, 'uap', dt, 5) : 0; i > 0; i--) {
      sembur.uap(x + acakSekitar(0.3), y + 0.4, z + 0.2, 1, uap, 0.9, 0.8, 0.45);
    }
    for (let i = t < PANGGIL ? laju(keadaan, 'desis', dt, 10) : 0; i > 0; i--) {
      sembur.kilau(x, y - 0.25, z + 0.15, 1, laparTerang, 0.6, 0.08);
    }
  }

  function memanggil(keadaan: KeadaanAktorLapar) {
    const { x, y, z } = titik.addVectors(rumah.position, PINTU);
    for (let i = 0; i < 3; i++) {
      // Bits 1, 2 and 4 mark the three rings, due at 1.2, 1.6 and 2 seconds. The flash and the
      // bloom below go with the first ring alone.
      if (!sekali(keadaan, 1 << i, keadaan.t >= PANGGIL + 0.4 * i)) continue;
      sembur.cincin(x + 1, y + 2.6, z + 0.8, 4.5 + i, 0.9, '#ffb347');
      if (i > 0) continue;
      ctx.rend.pulseBloom(0.6);
      sembur.nyala(x, y + 2, z + 3, 40, 0.5);
    }
  }

  function terbangkanBurung(t: number) {
    // The birds are shown for six seconds; outside that time a count of 0 is passed to selesai.
    const banyak = t >= PANGGIL && t < PANGGIL + 6 ? BURUNG.length : 0;
    for (let i = 0; i < banyak; i++) {
      const { asal, laju: terbang } = BURUNG[i];
      const { x, y, z } = titik.copy(asal).addScaledVector(terbang, t - PANGGIL);
      burung.taruh(i, x, y, z, 0, sudutHadap(terbang.x, terbang.z), 0, 2.2, 2.2 * sin(16 * t + 1.7 * i), 2.2);
    }
    burung.selesai(banyak);
  }

  function alirkanAroma(keadaan: KeadaanAktorLapar, dt: number) {
    const { t, lama, g, sz } = keadaan;
    const panjang = keluar(t, BERANGKAT, TIBA);
    // Whichever fade comes first wins. With lama 10 the ribbon thins out from 8.8 to 9.9; in a
    // long scene it is gone at 12.8.
    const pekat = min(1 - halus(t, lama - 1.2, lama - 0.1), 1 - halus(t, 11.4, 12.8));
    const { uPanjang, uTebal, uWaktu, uAlfa } = pita.uniforms;
    pita.mesh.visible = panjang >= 0.005 && pekat > 0.01;
    uPanjang.value = takNol(panjang);
    uTebal.value = 0.6 * sz;
    // After 5 seconds the flow runs 1.6 times as fast. Both branches give 5 at that moment, so the
    // pattern doesn't jump; at 6 the value is 6.6.
    uWaktu.value = t > 5 ? 5 + 1.6 * (t - 5) : t;
    uAlfa.value = 0.92 * pekat;
    for (let i = panjang > 0.02 && pekat > 0.3 ? laju(keadaan, 'kilau', dt, 12 + 3 * g) : 0; i > 0; i--) {
      // Scaling the random share by panjang keeps the sparkles on the part of the ribbon that has
      // already been drawn out.
      const { x, y, z } = pita.titik(random() * panjang, titik);
      sembur.kilau(x + acakSekitar(0.4), y + acakSekitar(0.4), z, 1, random() < 0.5 ? laparTerang : merahMuda, 1, 0.28);
    }
  }

  function mengendus(keadaan: KeadaanAktorLapar, dt: number) {
    const { x, y, z } = hidung;
    // Bit 8 is the next one free after the rings. The condition is plain true since gerak calls
    // this only between TIBA and 5.
    if (sekali(keadaan, 8, true)) {
      sembur.kilau(x, y, z - 0.1, 14, merahMuda, 2.6, 0.18);
      sembur.kilau(x, y, z - 0.1, 10, laparTerang, 2.6, 0.18);
      ctx.rend.pulseBloom(0.6);
    }
    for (let i = laju(keadaan, 'endus', dt, 6); i > 0; i--) {
      sembur.uap(x + acakSekitar(0.15), y, z - 0.3, 1, uapSedap, 0.4, 0.3, 0.4);
    }
  }

  function bersorak({ t, x, z, ada }: KeadaanAktorLapar) {
    const banyak = t >= 5 ? PENYORAK.length : 0;
    const besar = takNol(0.75 * mantul(t, 5, 5.4) * ada);
    for (let i = 0; i < banyak; i++) {
      // The lane is clamped after the offset is added, so a zombie at the edge of the road doesn't
      // push its crowd off it.
      const lajur = jepitJalan(x + PENYORAK[i][0], 3.4);
      penyorak.taruh(i, lajur, 0.45 * loncat(7 * t + 1.9 * i), z + PENYORAK[i][1], 0.6 * sin(3 * t + i), besar);
    }
    penyorak.selesai(banyak);
  }

  return {
    obj,
    ukuran: { pangkat: 0.5, laju: 4 },
    kamera: () => kamera,
    gerak(keadaan, dt) {
      const { t, lama } = keadaan;
      bentangkan();
      memasak(keadaan, dt);
      memanggil(keadaan);
      terbangkanBurung(t);
      alirkanAroma(keadaan, dt);
      if (t >= TIBA && t < 5) mengendus(keadaan, dt);
      bersorak(keadaan);
      // The sky moves with the camera, so no shot can leave it behind.
      langit.mesh.position.copy(ctx.camera.position);
      langit.uniforms.uKuat.value = 0.42 * halus(t, 0, 1.2) * (1 - halus(t, lama - 1.5, lama - 0.2));
    },
    buang: buangSemua(nenek, sendok, burung, penyorak, pita, langit),
  };
};
