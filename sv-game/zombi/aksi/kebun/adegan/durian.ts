/*
 * Grows a branch over the zombie and drops up to three fruits, each of which hangs, falls, hits
 * the head and rolls away. A start hangs the first fruit, and joins hang more at later times. Each
 * update first moves the group to the zombie and turns the head position into the group's frame,
 * then stretches the branch, and only then moves the fruits, which depend on all of these. A hit
 * also starts or prolongs the stars round the head. Fruits switch from falling to rolling by a
 * flag set at the hit.
 */
import { Color, Group, type Mesh, Vector3 } from 'three';
import { jepit } from '../../../../runtime/tiga-d/kit';
import { deret, pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI, warnaPartikel } from '../../../kit';
import { posisiKepala, taruhDiJalur } from '../../bantu';
import { skalaJumlah } from '../../info';
import { KURVA_ZOMBI, kemajuan, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, menjelang, muncul, takNol, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanBintang, bahanKusam, bahanProp } from '../model/bahan';
import {
  geometriBintang,
  geometriDahan,
  geometriDaunDahan,
  geometriDurian,
  lengkungDahan,
  PUSAT_DAUN_DAHAN,
} from '../model/buah';
import { gambarSebagian, pasangProp } from '../model/pahat';
import { antara, kurangLebih, salahSatu } from '../undi';

const { halus, masuk, keluar } = KURVA_ZOMBI;
const { sin, cos } = Math;

/** World x of the branch's foot. */
const KAKI_DAHAN = 3.55;
const JATUH_PERTAMA = 1.05;
/** Seconds after a fruit lets go: it hits, it lands, it lies still. */
const [KENA, MENDARAT, BERHENTI] = [0.16, 0.9, 1.7];
const WARNA_DAUN = [new Color('#2f6b2a'), new Color('#5a8a3a')];
const EMAS = warnaPartikel('#ffd84a', 1.5);

interface Buah {
  i: number;
  mesh: Mesh;
  /** On the branch before it is stretched. */
  tangkai: Vector3;
  /**
   * Scene time at which it lets go; the hit follows 0.16 s later.
   */
  jatuh: number;
  kena: boolean;
  /** Where the head was at the hit. */
  tempatKena: Vector3;
}

/** The stars round a dizzy head. */
function buatPusing(grup: Group) {
  const poros = pasangPoros(grup);
  const bintang = deret(4, () => pasangMesh(poros, geometriBintang(), bahanBintang()));
  // Infinity means no spell yet: the stars stay hidden, and prolonging it changes nothing.
  let mulai = Infinity;
  let selesai = Infinity;

  function perpanjang() {
    // A spell that began at 1.21 s ends at 2.61 s. One more gift makes that 3.01 s, and 3.61 s is
    // the limit however many follow.
    selesai = Math.min(mulai + 2.4, selesai + 0.4);
  }

  return {
    perpanjang,
    reset() {
      mulai = selesai = Infinity;
    },
    pukul(t: number) {
      // A hit during a spell lengthens it; starting anew would make the stars grow in again.
      if (t >= mulai && t < selesai) return perpanjang();
      mulai = t;
      selesai = t + 1.4;
    },
    update(t: number, jam: number, kepala: Vector3) {
      poros.visible = t >= mulai && t < selesai;
      if (!poros.visible) return;
      poros.position.copy(kepala).y += 0.55;
      poros.rotation.y = 5 * t;
      // The smaller of the growing and shrinking parts wins, so the stars swell for 0.25 s and
      // fade over the last 0.25 s.
      const besar = Math.min(muncul(t, mulai, mulai + 0.25), 1 - kemajuan(t, selesai - 0.25, selesai));
      poros.scale.setScalar(takNol(1.25 * besar));
      for (let i = 0; i < bintang.length; i++) {
        const sudut = (i * Math.PI) / 2;
        bintang[i].position.set(0.36 * cos(sudut), 0.04 * sin(6 * jam + sudut), 0.36 * sin(sudut));
        bintang[i].rotation.y = 4 * jam;
      }
    },
  };
}

/** A branch grows over the zombie from the right and drops its fruit on its head. */
export function buatDurian(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  const lengkung = lengkungDahan();
  const dahan = pasangPoros(grup);
  const kayu = pasangProp(dahan, geometriDahan(), bahanKusam());
  const daun = pasangProp(dahan, geometriDaunDahan(), bahanProp());
  lengkung.getPointAt(PUSAT_DAUN_DAHAN, daun.position);
  const semua = [0.96, 0.8, 0.68].map((bagian, i): Buah => {
    const mesh = pasangProp(grup, geometriDurian(), bahanProp());
    return { i, mesh, tangkai: lengkung.getPointAt(bagian), jatuh: 0, kena: false, tempatKena: new Vector3() };
  });
  const pusing = buatPusing(grup);
  /** In the group's frame. */
  const kepala = new Vector3();
  // Scratch vector shared by the functions below; its value holds only until the next use.
  const titik = new Vector3();
  let jatuhTerakhir = 0;

  function gantungkan(jatuh: number) {
    // A hidden fruit is a free one. Once all three are in use, a further join drops nothing.
    const buah = semua.find(({ mesh }) => !mesh.visible);
    if (!buah) return;
    buah.mesh.visible = true;
    buah.kena = false;
    buah.jatuh = jatuhTerakhir = jatuh;
  }

  function hantam(buah: Buah, t: number) {
    buah.kena = true;
    // A copy is needed, as kepala is rewritten each frame while the roll has to start from where
    // the hit took place.
    buah.tempatKena.copy(kepala);
    // The numbers are taken out here because the loop below reuses titik for the leaves.
    const { x, y, z } = titik.copy(kepala).add(grup.position);
    sembur.kilau(x, y + 0.55, z, 6, EMAS, 3, 0.14);
    sembur.debu(x, 1.2, z, 6, 0, WARNA_PARTIKEL_ZOMBI.debu, 0.6);
    sembur.nyala(x, y + 1, z + 1, 18, 0.25, 0xffd070);
    if (buah.i === 0) alat.ctx.rend?.pulseBloom(0.3);
    for (let i = 0; i < 6; i++) {
      // Points on the curve are unstretched, so they need the branch's scale before they are moved
      // into the world.
      lengkung.getPointAt(antara(0.55, 0.95), titik).multiply(dahan.scale).add(grup.position);
      alat.daun.emit(
        titik.x,
        titik.y,
        titik.z,
        kurangLebih(0.75),
        0.5,
        kurangLebih(0.75),
        0.15,
        2.2,
        salahSatu(WARNA_DAUN),
      );
    }
    pusing.pukul(t);
  }

  /** It hangs, shakes and falls. `lepas` is the time since it let go. */
  function sebelumKena({ i, mesh, tangkai, jatuh }: Buah, t: number, besar: number, tumbuh: number) {
    const lepas = t - jatuh;
    mesh.position.copy(tangkai).multiply(dahan.scale).y -= 0.55;
    if (lepas >= 0) {
      // The fraction stays below 1, since gerakkanBuah turns the fruit over to the hit once KENA
      // has passed. The target rises with the fruit's size so that it meets the top of the head.
      mesh.position.lerp(titik.copy(kepala).setY(kepala.y + 0.42 + 0.4 * besar), masuk(lepas / KENA));
      return 1;
    }
    mesh.rotation.set(0, t, 0.25 * sin(9 * t) * kemajuan(lepas, -0.4, 0));
    const lahir = i === 0 ? 0.45 : jatuh - 0.6;
    // The fruit cannot outgrow its branch: it reaches full size only when the branch is at least
    // five sixths grown.
    return muncul(t, lahir, lahir + 0.3) * Math.min(1, 1.2 * tumbuh);
  }

  /** It bounces off the head and rolls to the right of the view. */
  function sesudahKena({ i, mesh, tempatKena, jatuh }: Buah, j: KeadaanAktorKebun, dt: number, besar: number) {
    const lepas = j.t - jatuh;
    const lambung = kemajuanKurva(lepas, KENA, MENDARAT, keluar);
    // The bounce covers 60 percent of the way and the roll on the ground the other 40.
    const jauh = 0.6 * lambung + 0.4 * kemajuanKurva(lepas, MENDARAT, BERHENTI, keluar);
    // The goal is tied to the camera and worked out each frame, so the fruit ends at the right of
    // the view even if the zombie moves sideways. The 0.6 m step keeps the fruits apart.
    titik.set(alat.kamX() + 2.15 - S.x, 0, tempatKena.z - 1.6 - 0.6 * i);
    mesh.position.lerpVectors(tempatKena, titik, jauh);
    // Height above rest is an arc. With the head at 1.6 it starts at 2, peaks near 2.18 at a
    // lambung of about 0.22, and is 0 on landing.
    const udara = (tempatKena.y + 0.4 + 4 * 0.9 * lambung) * (1 - lambung);
    // Once landed, the fruit sinks into the ground as the scene nears its end.
    mesh.position.y = 0.42 * besar + udara - (lepas >= MENDARAT ? 0.9 * menjelang(j, 0.9, 0.1) : 0);
    mesh.rotation.set(0, 0, mesh.rotation.z - dt * (lepas < BERHENTI ? 6 : 0.6));
  }

  function gerakkanBuah(buah: Buah, j: KeadaanAktorKebun, dt: number, tumbuh: number) {
    const besar = skalaJumlah(j.n) * (buah.i === 0 ? 1 : 0.85);
    // The hit is tested before the path is chosen, so the fruit starts its bounce in the same
    // frame.
    if (!buah.kena && j.t - buah.jatuh >= KENA) hantam(buah, j.t);
    let ada = 1;
    if (buah.kena) sesudahKena(buah, j, dt, besar);
    else ada = sebelumKena(buah, j.t, besar, tumbuh);
    buah.mesh.scale.setScalar(takNol(besar * ada * tutup(j)));
  }

  return buatAktorKebun(alat, 'durian', grup, {
    ekor: 1.1,
    mulai() {
      for (const { mesh } of semua) mesh.visible = false;
      gantungkan(JATUH_PERTAMA);
      pusing.reset();
      sembur.tanah(KAKI_DAHAN, -S.pos - 0.7, 8);
    },
    gabung(_, { t }) {
      // The latest of three times wins. A join at 0.2 s waits until 1.65 s, 0.6 s after the first
      // fruit; a join at 3 s drops at 3.45 s.
      gantungkan(Math.max(t + 0.45, jatuhTerakhir + 0.6, JATUH_PERTAMA));
      pusing.perpanjang();
    },
    update(dt, j, jam) {
      taruhDiJalur(grup, S);
      // World position minus the group's, so the group must already have been moved this frame.
      posisiKepala(alat.ctx.zombi, kepala).sub(grup.position);
      // The group travels with the zombie while the foot stays at the roadside, so the branch is
      // stretched to bridge the gap. At S.x 0.35 the scale is 1; at -2.8 it would be 1.98 and is
      // held at 1.95.
      dahan.scale.x = jepit((KAKI_DAHAN - S.x) / 3.2, 0.45, 1.95);
      // It grows in 0.7 s and draws back near the end by the same value, which also takes the
      // leaves with it.
      const tumbuh = kemajuanKurva(j.t, 0, 0.7, keluar) * (1 - halus(menjelang(j, 1.1, 0.2)));
      gambarSebagian(kayu.geometry, tumbuh);
      daun.scale.setScalar(takNol(muncul(tumbuh, 0.6, 1) * tutup(j)));
      daun.rotation.z = 0.02 * sin(2.3 * j.t);
      for (const buah of semua) if (buah.mesh.visible) gerakkanBuah(buah, j, dt, tumbuh);
      pusing.update(j.t, jam, kepala);
    },
  });
}
