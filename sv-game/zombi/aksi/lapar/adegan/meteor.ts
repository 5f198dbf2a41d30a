/*
 * Builds the falling meatball scene once and then poses it in each frame from the scene time t, so
 * positions and sizes are set afresh, not added up. mulai fixes the start point in the sky and the
 * crater in world space, and gerak poses the meatball before any of its particles. That order
 * matters because semburJatuh emits from the position that jatuhkan has just written. At MENDARAT
 * gerak changes from the trail of the fall to the bursts at the crater, while the babies, the wave
 * and the bowl wait for their own times.
 */
import { DoubleSide, Group, MeshStandardMaterial, Vector3 } from 'three';
import { buatAcak } from '../../../../runtime/tiga-d/kit';
import { acakSekitar } from '../../../../shared/acak';
import { campur } from '../../../../shared/kurva';
import {
  buatInstans,
  DUA_SISI,
  deret,
  nilaiKualitas,
  pasangMesh,
  pasangPoros,
  WARNA_PARTIKEL_ZOMBI,
  warnaPartikel,
} from '../../../kit';
import { jepitJalan, sekali } from '../../bantu';
import type { KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan } from '../../kurva';
import { buangSemua, buatKameraLapar, halus, keluar, loncat, mantul, masuk, pegas, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, INSTANS, pasangModel } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min, abs, round, PI } = Math;
const { amber, uap } = WARNA_PARTIKEL_ZOMBI;
const MENDARAT = 1.3;
const PECAH = 2.3;

/**
 * The first two shots aim with offsets that mulai also uses: -3, 35, -25 for the sky point, and -5
 * and 8 for the crater. Change them together, or the camera looks past the meatball.
 */
const KAMERA: readonly KunciKamera[] = [
  {
    t0: 0,
    t1: MENDARAT,
    pos0: [6, 30, 22],
    pos1: [5, 14, 18],
    lihat0: [-3, 35, -25],
    lihat1: [-5, 3, 8],
    kurva: KURVA_ZOMBI.masuk,
    samping: 0.2,
  },
  // It stays until the meatball has opened.
  { t0: MENDARAT, t1: 2.8, pos0: [4, 2, 17], lihat0: [-5, 1.8, 8], samping: 0.2 },
  { t0: 2.8, t1: 3.7, pos0: [1.5, 0.8, 3], pos1: [1.2, 0.8, 1], lihat0: [0, 0.6, -8], kurva: KURVA_ZOMBI.linear },
  { t0: 3.7, t1: 5, pos0: [-4, 2, 6], pos1: [-4, 6, 7], lihat0: [0, 1.2, 0] },
  { t0: 5, t1: 8, orbit: { r: 7, y: 3.5, a0: -0.8, a1: 0.9 }, lihat0: [0, 1.2, -1] },
];

/**
 * The dice are rolled once, when the scene is built, so a baby keeps its lane and birth time from
 * frame to frame. With acak between 0 and 1, sebar spans -2.7 to 2.7, depan 2 to 10 and lahir 2.3
 * to 3.2 seconds. The fields draw from one sequence, so reordering them changes the whole layout.
 */
function undiAnak(banyak: number) {
  const acak = buatAcak(499);
  return deret(banyak, () => ({
    sebar: 2.7 * (2 * acak() - 1),
    depan: 2 + 8 * acak(),
    lahir: PECAH + 0.9 * acak(),
    ragam: acak(),
  }));
}

/** A giant meatball falls and cracks; its babies bounce ahead, a soup wave rises and a bowl pops up round the zombie. */
export const buatMeteor: PembuatAdegan = (ctx, { sembur, laju }) => {
  const obj = new Group();
  const bakso = pasangPoros(obj);
  // Both halves use the same model, one turned by PI to face the other. That turn sits on the mesh
  // and the opening on the hinge above it, so jatuhkan can set the hinge without losing the turn.
  const belahan = DUA_SISI.map((sisi) => {
    const engsel = pasangPoros(bakso);
    pasangModel(engsel, model.baksoBelah(), BAHAN_LAPAR.bakso()).rotation.y = sisi < 0 ? 0 : PI;
    return engsel;
  });
  const undian = undiAnak(nilaiKualitas(ctx.kualitas, [40, 80, 120]));
  const anak = buatInstans(obj, model.baksoKecil(), BAHAN_LAPAR.bakso(INSTANS), undian.length, true);
  const mangkuk = pasangModel(obj, model.mangkukBesar(), BAHAN_LAPAR.dua());
  // This material belongs to the scene and is freed in buang. It writes no depth, so the
  // see-through soup doesn't hide what is drawn behind it later, and forceSinglePass draws both
  // its sides in one go.
  const kuah = new MeshStandardMaterial({
    color: '#b06a32',
    emissive: '#3a1a08',
    transparent: true,
    opacity: 0.78,
    roughness: 0.25,
    side: DoubleSide,
    forceSinglePass: true,
    depthWrite: false,
  });
  const ombak = pasangMesh(obj, model.ombak(), kuah);
  // As a child of the wave, the foam takes over its position, tilt, width and visibility.
  pasangMesh(ombak, model.buihOmbak(), BAHAN_LAPAR.cat());
  const kamera = buatKameraLapar(ctx, KAMERA);
  const cokelat = warnaPartikel('#7a5232');
  const uapKuah = warnaPartikel('#c98a52', 1.1);
  const langit = new Vector3();
  const kawah = new Vector3();

  function jatuhkan({ t, sz }: KeadaanAktorLapar) {
    const besar = takNol(2.2 * sz * (1 - halus(t, 5, 6.5)));
    bakso.visible = besar >= 0.01;
    if (t < MENDARAT) {
      bakso.position.lerpVectors(langit, kawah, masuk(t, 0, MENDARAT));
      bakso.rotation.set(3 * t, 1.3 * t, 0);
      bakso.scale.setScalar(besar);
    } else {
      // At pulih 0 the meatball is 1.25 times as wide and 0.6 times as high as normal; at 1 both
      // factors are back to 1.
      const pulih = pegas(t, MENDARAT, PECAH);
      const lebar = besar * (1.25 - 0.25 * pulih);
      bakso.scale.set(lebar, besar * (0.6 + 0.4 * pulih), lebar);
      // The centre sits as high as the vertical scale, which keeps the underside of a model of
      // radius 1 on the ground while it is squashed. The scale must therefore be set first.
      bakso.position.set(kawah.x, bakso.scale.y, kawah.z);
      bakso.rotation.set(0, 0.6, 0);
    }
    const buka = keluar(t, PECAH, 2.9);
    for (let i = 0; i < belahan.length; i++) {
      belahan[i].position.x = 0.35 * buka * DUA_SISI[i];
      belahan[i].rotation.z = -0.7 * buka * DUA_SISI[i];
    }
  }

  function semburJatuh(keadaan: KeadaanAktorLapar, dt: number) {
    const { x, y, z } = bakso.position;
    // laju stands in the loop's initialiser, so it is asked once per frame and the loop uses up
    // the count it gave.
    for (let i = laju(keadaan, 'jejak', dt, 30); i > 0; i--) sembur.uap(x, y, z, 1, uap, 2.6, 0.3, 0.55);
    for (let i = laju(keadaan, 'bara', dt, 12); i > 0; i--) sembur.kilau(x, y, z, 1, amber, 1.5, 0.35);
  }

  function semburKawah(keadaan: KeadaanAktorLapar) {
    const { x, y, z } = kawah;
    // The condition can be plain true because gerak calls this function only from MENDARAT on. The
    // numbers given to sekali are separate bits (1, 2, 4, 8), so a new event in this scene needs a
    // bit of its own.
    if (sekali(keadaan, 1, true)) {
      // The ring first: it is left out once the frame's particles are spent.
      sembur.cincin(x, 0.5, z, 4.5, 0.6);
      sembur.tanah(x, z, 30, cokelat);
      sembur.debu(x, 0.2, z, 12, 0, cokelat, 1.8);
      sembur.nyala(x, 3, z + 2, 35, 0.4);
      ctx.rend.pulseBloom(0.5);
    }
    if (sekali(keadaan, 2, keadaan.t >= PECAH)) {
      sembur.kilau(x, y, z, 14, amber, 3.5, 0.22);
      sembur.uap(x, y + 1, z, 6, uap, 2.4, 1.2, 0.5);
    }
  }

  function tebarkanAnak({ t, lama, g, x, z, ada }: KeadaanAktorLapar) {
    // Of 80 rolled babies, 48 appear at g 0 and 68 at g 1; from g 2 on, the pool size is the
    // limit.
    const banyak = min(undian.length, round(0.6 * undian.length) + 20 * g);
    const guling = 5 * halus(t, 8, lama);
    // Counts the babies placed so far. Unborn ones are skipped, so the loop index would leave gaps
    // in the instances that selesai closes off.
    let lahir = 0;
    for (let i = 0; i < banyak; i++) {
      const { sebar, depan, lahir: saat, ragam } = undian[i];
      if (t < saat) continue;
      const loncatan = kemajuan(t, saat, saat + 1 + 0.8 * ragam);
      const jalan = KURVA_ZOMBI.keluar(loncatan);
      const besar = 0.8 + 0.5 * ragam;
      let lajur = jepitJalan(sebar + 0.3 * x);
      // A baby less than 4.5 ahead is kept 0.75 to the side of the zombie. With x 0, lane 0.3
      // becomes 0.75, and a lane equal to x goes to -0.75.
      if (depan + guling < 4.5 && abs(lajur - x) < 0.75) lajur = x + (lajur > x ? 0.75 : -0.75);
      // The hops get lower as loncatan nears 1, then a small bob takes over. Adding i keeps the
      // babies out of step.
      const tinggi =
        0.25 + (loncatan < 1 ? 0.7 * (1 - loncatan) * loncat(3 * PI * loncatan) : 0.12 * loncat(5 * t + i));
      const xAnak = campur(kawah.x + 0.25 * sebar, lajur, jalan);
      // Ahead is towards negative z. The target uses the current z, so a baby that has landed
      // keeps its distance from the running zombie.
      const zAnak = campur(kawah.z, z - depan - guling, jalan);
      anak.taruh(lahir++, xAnak, tinggi * besar, zAnak, -(30 * jalan + 3 * t + i), i, 0, takNol(besar * ada));
    }
    anak.selesai(lahir);
  }

  function naikkanOmbak(keadaan: KeadaanAktorLapar, dt: number) {
    const { t, x, z, sz } = keadaan;
    // The product lets one value serve the rise from 3.7 to 4.8 and the fall from 7 to 8.5;
    // height, tilt and steam all follow it.
    const naik = keluar(t, 3.7, 4.8) * (1 - halus(t, 7, 8.5));
    ombak.visible = naik >= 0.01;
    ombak.position.set(x, campur(-1.7, -0.5, naik), z + 3.6);
    ombak.rotation.x = campur(0.3, -0.35, naik);
    ombak.scale.x = sz;
    for (let i = naik > 0.2 ? laju(keadaan, 'ombak', dt, 8) : 0; i > 0; i--) {
      sembur.uap(x + acakSekitar(3), ombak.position.y + 1.4, z + 3.3, 1, uap, 1.6, 1, 0.45);
    }
  }

  function sajikanMangkuk(keadaan: KeadaanAktorLapar, dt: number) {
    const { t, x, z, sz, ada } = keadaan;
    const muncul = mantul(t, 3.8, 4.4) * ada;
    // The wobble grows from nothing between 5 and 5.3, so the bowl doesn't jerk when the sine is
    // already away from zero.
    const goyang = kemajuan(t, 5, 5.3);
    mangkuk.visible = muncul >= 0.01;
    mangkuk.position.set(x, 0, z);
    mangkuk.rotation.set(0.06 * goyang * sin(2.3 * t), 0.3 * t, 0.12 * goyang * sin(3.1 * t));
    mangkuk.scale.setScalar(takNol(muncul * sz));
    for (let i = muncul > 0.5 ? laju(keadaan, 'mangkuk', dt, 4) : 0; i > 0; i--) {
      sembur.uap(x + acakSekitar(0.8), 0.6, z + acakSekitar(0.8), 1, uapKuah, 0.9, 0.8, 0.35);
    }
    if (sekali(keadaan, 4, t >= 3.8)) sembur.kilau(x, 0.6, z, 12, amber, 3, 0.2);
    if (sekali(keadaan, 8, keadaan.tutup > 0)) sembur.uap(x, 0.6, z, 4, uap, 1.4, 0.8, 0.45);
  }

  return {
    obj,
    ukuran: { pangkat: 0.5, laju: 4 },
    kamera: () => kamera,
    // Both points are taken from the zombie's place at the start and stay there, so it runs on
    // while the crater is left behind.
    mulai({ x, z }) {
      langit.set(x - 3, 35, z - 25);
      kawah.set(x - 5, 2.2, z + 8);
    },
    gerak(keadaan, dt) {
      jatuhkan(keadaan);
      if (keadaan.t < MENDARAT) semburJatuh(keadaan, dt);
      else semburKawah(keadaan);
      tebarkanAnak(keadaan);
      naikkanOmbak(keadaan, dt);
      sajikanMangkuk(keadaan, dt);
    },
    buang: buangSemua(anak, { buang: () => kuah.dispose() }),
  };
};
