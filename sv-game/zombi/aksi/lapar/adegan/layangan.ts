/*
 * Flies a kite ahead of the zombie, hooks the lunch tin with its string, and lets friends' kites
 * and three mini zombies join in. geserLayangan gives the path as an offset from the zombie, and
 * terbangkan turns it into the kite's matrix, from which tail and string take their fixing points.
 * The later steps of gerak depend on earlier ones: the chasers need geser, and the sparks need
 * rantang and the tail's nodes. Several vectors are shared scratch space, so the order of calls in
 * gerak matters.
 */
import { Group, type Object3D, Vector3 } from 'three';
import { campur } from '../../../../shared/kurva';
import { buatInstans, buatKerumunMini, buatTali, deret, pasangMesh, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { jepitJalan, posisiRantang, sekali } from '../../bantu';
import type { KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan } from '../../kurva';
import { buangSemua, buatKameraLapar, halus, keluar, loncat, mantul, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, INSTANS, pasangModel, WARNA } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min, abs, atan2, hypot, floor, random, PI } = Math;
const { amber, laparTerang, uap } = WARNA_PARTIKEL_ZOMBI;
const RUAS_EKOR = 14;
/** The seconds at which the string drops and at which it has caught the lunch tin. */
const TALI_JATUH = 1.5;
const TERSANGKUT = 1.8;
const LAMA_LEPAS = 0.6;
/** The kites that joins bring, from the zombie. */
const TEMAN = [new Vector3(3.5, 8.5, -10), new Vector3(-4.5, 10, -14)];

const KAMERA: readonly KunciKamera[] = [
  { t0: 0, t1: 1.5, pos0: [-1, 1.7, 9], pos1: [-0.8, 1.6, 7.5], lihat0: [-1.6, 4.6, -7], lihat1: [-0.9, 3.6, -7] },
  { t0: 1.5, t1: 3, pos0: [2.8, 1.7, 2.8], pos1: [2.2, 1.3, 2.2], lihat0: [0.3, 0.9, -0.5], kurva: KURVA_ZOMBI.keluar },
  { t0: 3, t1: 5, orbit: { r: 6, y: 2.8, a0: 0.6, a1: -0.6 }, lihat0: [-0.8, 3.6, -4] },
];

/** Where the kite is, from the zombie: it swoops in, hangs, leads the way and flies off. */
function geserLayangan(t: number, lama: number, hasil: Vector3): Vector3 {
  // Three progress values drive the path: the swoop until 1.5 s, the move to the lead between 5
  // and 5.8 s, and the departure in the last 0.6 s.
  const tukik = keluar(t, 0, TALI_JATUH);
  const pimpin = halus(t, 5, 5.8);
  const pergi = kemajuan(t, lama - LAMA_LEPAS, lama);
  // The sway is eased from one stretch to the next; a step in it would make the kite jump.
  const bebas = halus(t, 1.2, 1.8);
  // Sideways sway goes from 0 to 0.8 by 1.8 s, to 1.5 by 3.3 s, and back to 0.8 by 5.8 s.
  const goyang = 0.8 * bebas + 0.7 * (halus(t, 2.7, 3.3) - pimpin);
  // Without sway the offset is (-1, 6, -6) when the swoop ends and about (-0.4, 4.2, -9.5) in the
  // lead. The sine term bends the swoop sideways and is 0 at both ends, so it leaves them in
  // place.
  return hasil.set(
    campur(-8, -1, tukik) + 2 * sin(PI * tukik) + 0.6 * pimpin + goyang * sin(1.3 * t),
    campur(14, 6, tukik) +
      0.5 * halus(t, 1.6, 2.4) -
      2.3 * pimpin +
      (0.4 * bebas - 0.1 * pimpin) * sin(1.7 * t) +
      7 * pergi ** 2,
    campur(-8, -6, tukik) - 3.5 * pimpin - 7 * pergi,
  );
}

/** A chain of ribbons that trails in the wind. */
function buatEkor(induk: Object3D) {
  const pita = buatInstans(induk, model.ekor(), BAHAN_LAPAR.ekor(), RUAS_EKOR, false, [
    WARNA.terang,
    WARNA.utama,
    WARNA.merahMuda,
    WARNA.ungu,
  ]);
  const simpul = deret(RUAS_EKOR, () => new Vector3());
  const arah = new Vector3();
  return {
    buang: pita.buang,
    // Hands out the node itself and not a copy, so callers should just read it.
    simpulAcak: () => simpul[floor(random() * RUAS_EKOR)],
    gantung({ x, y, z }: Vector3) {
      // Lays the tail out below the kite at the start; otherwise it would be dragged over from
      // where the last run left it.
      for (let i = 0; i < RUAS_EKOR; i++) simpul[i].set(x, y - 1.3 - 0.42 * i, z + 0.1 * i);
    },
    kibarkan(ujung: Vector3, { t, sz, ada }: KeadaanAktorLapar, dt: number) {
      for (let i = 0; i < RUAS_EKOR; i++) {
        // Works from the top down: a node hangs on the one above, which must already have its new
        // position.
        const atas = i > 0 ? simpul[i - 1] : ujung;
        arah.subVectors(simpul[i], atas);
        // Adds flutter, weight and wind to the old direction, then sets the length back to 0.42 *
        // sz. The ribbon can bend but not stretch: at sz = 1 its 14 links measure 5.88.
        arah.set(arah.x + 1.8 * sin(3 * t + 0.7 * i) * dt, arah.y - 3 * dt, arah.z + 2.7 * dt).setLength(0.42 * sz);
        simpul[i].addVectors(atas, arah);
        const { x, y, z } = arah;
        pita.taruh(
          i,
          atas.x + x / 2,
          atas.y + y / 2,
          atas.z + z / 2,
          atan2(-z, -y),
          0,
          atan2(x, hypot(y, z)),
          takNol(sz * ada),
        );
      }
      pita.selesai(RUAS_EKOR);
    },
  };
}

/** A big kite swoops in, snags the lunch tin with its string and tows the zombie; mini zombies chase it. */
export const buatLayangan: PembuatAdegan = (ctx, { sembur, laju }) => {
  const obj = new Group();
  const layangan = pasangModel(obj, model.layangan(), BAHAN_LAPAR.dua());
  const teman = TEMAN.map((geser) => ({ geser, sejak: 0, mesh: pasangMesh(obj, model.layangan(), BAHAN_LAPAR.dua()) }));
  const ekor = buatEkor(obj);
  const tali = buatTali(obj, 22, BAHAN_LAPAR.tali(INSTANS));
  const lilit = pasangMesh(obj, model.lilit(), BAHAN_LAPAR.tali());
  const pengejar = buatKerumunMini(obj, 3);
  const kamera = buatKameraLapar(ctx, KAMERA);
  const [geser, pangkal, ujung, rantang] = deret(4, () => new Vector3());

  function terbangkan({ t, lama, x, z, sz, ada }: KeadaanAktorLapar, tarik: number) {
    geserLayangan(t, lama, geser);
    layangan.position.set(x, 0, z).add(geser);
    const oleng = 0.22 * sin(2 * t) + 0.6 * (1 - kemajuan(t, 0, TALI_JATUH));
    layangan.rotation.set(-0.3 - 0.15 * tarik + 0.06 * sin(2.3 * t), 0.15 * sin(0.9 * t), oleng);
    layangan.scale.setScalar(takNol(sz * ada));
    // The tail and the string read this matrix later in the same frame, before rendering would
    // refresh it.
    layangan.updateMatrix();
  }

  function ulurTali({ t, lama, sz }: KeadaanAktorLapar, tarik: number) {
    const { x, y, z } = layangan.position;
    pangkal.set(0, 0.3, 0.06).applyMatrix4(layangan.matrix);
    posisiRantang(ctx.zombi, rantang);
    // Before the drop and after the release the string hangs free, with its end 3 below the kite.
    if (t < TALI_JATUH || t >= lama - LAMA_LEPAS) {
      tali.atur(pangkal, ujung.set(x + 0.3, y - 3, z + 1 + 0.4 * sin(2 * t)), 0.15, 0.018);
    } else {
      const jatuh = keluar(t, TALI_JATUH, TERSANGKUT);
      // Slack shrinks from 0.8 to 0.12 while the string falls, and to 0.048 once it pulls.
      const kendur = campur(0.8, 0.12, jatuh) * (1 - 0.6 * tarik);
      // The end slides from the kite to the tin between 1.5 and 1.8 s, so the string seems to
      // unroll and then stays attached.
      tali.atur(pangkal, ujung.lerpVectors(pangkal, rantang, jatuh), kendur, 0.018 * sz);
    }
    lilit.visible = tarik > 0;
    lilit.position.copy(rantang).y += 0.02;
    lilit.rotation.set(PI / 2, 0, 4 * t);
    lilit.scale.setScalar(takNol(mantul(t, TERSANGKUT, 2.1)));
  }

  function terbangkanTeman({ t, g, x, z, ada }: KeadaanAktorLapar) {
    for (let i = 0; i < teman.length; i++) {
      const satu = teman[i];
      const { mesh } = satu;
      // While a kite is hidden its start time moves along with t. Testing this before visible is
      // updated makes the pop-in begin in the frame where g first allows the kite.
      if (!mesh.visible) satu.sejak = t;
      mesh.visible = g > i;
      mesh.position.set(x + 0.8 * sin(1.1 * t + i), 0.4 * sin(1.6 * t + i), z).add(satu.geser);
      mesh.rotation.set(-0.3, 0, 0.25 * sin(1.8 * t + i));
      mesh.scale.setScalar(takNol(0.5 * mantul(t, satu.sejak, satu.sejak + 0.6) * ada));
    }
  }

  function kejar({ t, x, z, ada }: KeadaanAktorLapar) {
    const banyak = t >= 3 ? 3 : 0;
    for (let i = 0; i < banyak; i++) {
      let lajur = jepitJalan(x + geser.x - 0.6 + 0.9 * (i - 1) + 0.3 * sin(2.2 * t + i));
      // Keeps the chasers at least 0.7 to the side of the zombie: with x = 0 a lane of 0.3 becomes
      // 0.7.
      if (abs(lajur - x) < 0.7) lajur = x + (lajur > x ? 0.7 : -0.7);
      // They run at 0.65 of the kite's lead, one behind the other: with the kite 6 ahead, the
      // rearmost is at -3.9 and the next two at -4.5 and -5.1.
      const depan = min(-2.6, 0.65 * geser.z) - 0.6 * i;
      pengejar.taruh(
        i,
        lajur,
        0.4 * loncat(8 * t + 2 * i),
        z + depan,
        0.5 * sin(5 * t + i),
        takNol(0.75 * mantul(t, 3, 3.4) * ada),
      );
    }
    pengejar.selesai(banyak);
  }

  function semburkan(keadaan: KeadaanAktorLapar, dt: number) {
    const { t, lama, g } = keadaan;
    const { x, y, z } = layangan.position;
    if (sekali(keadaan, 1, t >= TERSANGKUT)) {
      sembur.kilau(rantang.x, rantang.y, rantang.z, 10, amber, 2.6, 0.16);
      ctx.rend.pulseBloom(0.3);
    }
    for (let i = laju(keadaan, 'kilau', dt, 6 + 2 * g); i > 0; i--) {
      const simpul = ekor.simpulAcak();
      sembur.kilau(simpul.x, simpul.y, simpul.z, 1, laparTerang, 0.8, 0.2);
    }
    for (let i = laju(keadaan, 'angin', dt, 4); i > 0; i--) sembur.hembus(x, y - 0.5, z + 1, 1, 1, uap, 5, 2);
    if (sekali(keadaan, 2, t >= lama - LAMA_LEPAS)) sembur.kilau(rantang.x, rantang.y, rantang.z, 6, amber, 2);
  }

  return {
    obj,
    ukuran: { pangkat: 0.5, laju: 4 },
    kamera: () => kamera,
    mulai({ lama, x, z }) {
      // Uses the path at t = 0, so the tail hangs where the kite will first appear.
      ekor.gantung(ujung.set(x, 0, z).add(geserLayangan(0, lama, geser)));
      for (const { mesh } of teman) mesh.visible = false;
    },
    gerak(keadaan, dt) {
      // Is 1 from the catch until the release and 0 otherwise; it tilts the kite, tightens the
      // string and shows the loop on the tin.
      const tarik = Number(keadaan.t >= TERSANGKUT && keadaan.t < keadaan.lama - LAMA_LEPAS);
      terbangkan(keadaan, tarik);
      // Must finish before ulurTali, which uses ujung again for the string's lower end.
      ekor.kibarkan(ujung.set(0, -1.3, 0).applyMatrix4(layangan.matrix), keadaan, dt);
      ulurTali(keadaan, tarik);
      terbangkanTeman(keadaan);
      kejar(keadaan);
      semburkan(keadaan, dt);
    },
    buang: buangSemua(ekor, tali, pengejar),
  };
};
