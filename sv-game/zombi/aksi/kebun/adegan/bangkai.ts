/*
 * Runs a timed scene around one planted point: the ground cracks, a bud swells and opens, birds
 * scatter, and rings of stench spread. The flower, rings and birds are separate helpers that share
 * one group and are driven by the same scene time in each update. The group's position doubles as
 * the flower's place, which the camera, the bursts and the relocation in update all use. One-shot
 * bursts are guarded by flag bits, and the start clears these together with the ring schedule, so
 * the actor can play again.
 */
import { Color, Group, type Vector3 } from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { JARAK_LARI_ZOMBI } from '../../../../shared/zombi/aksi';
import { TANGGA_DAPUR } from '../../../dunia';
import { buatInstans, deret, pasangMesh, pasangPoros, sudutHadap, warnaPartikel } from '../../../kit';
import { sekali } from '../../bantu';
import { buatJalurKamera, type KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, muncul, takNol, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import {
  bahanBurung,
  bahanGundukan,
  bahanProp,
  bahanRetak,
  bahanSeludangDalam,
  bahanSeludangLuar,
  bahanTongkol,
  buatBahanDinding,
  URUTAN_CAHAYA,
} from '../model/bahan';
import {
  geometriDaunPangkal,
  geometriDinding,
  geometriGundukan,
  geometriRetak,
  geometriTongkol,
} from '../model/bangkai';
import { pasangProp } from '../model/pahat';
import { geometriBurung } from '../model/sawah';
import { buatSeludang } from '../model/seludang';
import { antara, kurangLebih, salahSatu, sudutAcak } from '../undi';

const { keluar } = KURVA_ZOMBI;
const { sin, cos, PI } = Math;

/** Where the flower is planted: beside the road, ahead of the zombie. */
const TEMPAT = { x: -7.2, dz: -14 } as const;
/** A push that no pause holds back sweeps the zombie away at once: the flower stays in sight, so far ahead of him. */
const TERJAUH = 42;
/** Near the door the place would lie in the house: a smaller flower breaks through the porch instead. */
const DI_TERAS = { x: 1.6, y: TANGGA_DAPUR.tinggi, z: -JARAK_LARI_ZOMBI, besar: 0.36 };
/**
 * This is both the size of the ring pool and the longest queue of booked rings.
 */
const DINDING_MAKS = 5;
const LAMA_DINDING = 2.2;
const TANAH = warnaPartikel('#5a3a22', 0.9);
const SERBUK = warnaPartikel('#d8e86a', 1.35);
const WARNA_BONGKAH = [new Color('#5a3a22'), new Color('#3e2816')];

/** `dx` leads from the zombie to the flower. */
const kunciKamera = (dx: number, bunga: Vector3): KunciKamera[] => [
  { t0: 0, t1: 1.2, pos0: [-2.4, 1.9, -5.5], pos1: [-2.7, 2, -6.4], lihat0: [dx, 0.8, TEMPAT.dz], samping: -0.2 },
  { t0: 1.2, t1: 2.5, pos0: [-1, 2, 4], pos1: [3, 6, 10], lihat0: [dx, 4, TEMPAT.dz], samping: -0.2 },
  {
    t0: 2.5,
    t1: 3.8,
    // The position is read anew on each call, so the orbit follows the flower if update moves it
    // in mid-scene.
    acuan: (titik) => titik.copy(bunga),
    orbit: { r: 15, y: 12, a0: 0.2, a1: -1.4 },
    lihat0: [0, 2.6, 0],
    samping: -0.2,
  },
  { t0: 3.8, t1: 5, pos0: [-1.2, 1.8, -2.6], pos1: [-0.9, 1.7, -2], lihat0: [0, 1.55, 0] },
  { t0: 5, t1: 10, pos0: [4.5, 3.8, 9.5], pos1: [5.5, 4.6, 12], lihat0: [-3.2, 2.4, -9] },
];

function buatBunga(grup: Group) {
  const retak = pasangMesh(grup, geometriRetak(), bahanRetak(), 0, 0.05);
  const gundukan = pasangProp(grup, geometriGundukan(), bahanGundukan());
  const bunga = pasangPoros(grup);
  // The inner and outer skins use the same geometry. One call to atur therefore reshapes both, and
  // one dispose frees it.
  const seludang = buatSeludang();
  pasangProp(bunga, seludang.geometri, bahanSeludangLuar());
  pasangMesh(bunga, seludang.geometri, bahanSeludangDalam());
  const tongkol = pasangProp(bunga, geometriTongkol(), bahanTongkol(), 0.2);
  const daun = pasangMesh(bunga, geometriDaunPangkal(), bahanProp());

  function belahTanah(t: number, ada: number) {
    const sebar = takNol(4.6 * kemajuanKurva(t, 0, 1.2, keluar) * ada);
    retak.scale.set(sebar, 1, sebar);
    const timbul = takNol(muncul(t, 0.05, 0.6));
    // While the bud swells, the mound is pushed out to 2.4 times its width but gets no higher.
    const desak = kemajuan(t, 1.2, 2.6);
    gundukan.scale.set(timbul * (1 + 1.4 * desak), timbul, timbul * (1 + 1.4 * desak));
    gundukan.position.y = -0.3 * (1 - timbul) - 0.6 * (1 - ada);
    gundukan.rotation.y = 0.3 * desak;
  }

  return {
    update(t: number, jam: number, ada: number) {
      belahTanah(t, ada);
      // The bloom wavers on its way open: 0.06 ahead at about 2.83 s, 0.06 behind at about 3.48 s,
      // and back to nothing by 3.8 s.
      const lewat = 0.06 * sin(2 * PI * kemajuan(t, 2.5, 3.8)) * (1 - kemajuan(t, 3.6, 3.9));
      const mekar = kemajuanKurva(t, 2.5, 3.5, keluar) + lewat;
      seludang.atur(mekar, jam);
      // The bud waits at about a third of full size until 1.2 s, then grows. As the scene closes,
      // ada shrinks it and also sinks it by up to 2.5 m.
      bunga.scale.setScalar(takNol(campur(0.34, 1, muncul(t, 1.2, 2.4)) * ada));
      bunga.position.y = -2 * (1 - kemajuanKurva(t, 0.1, 0.8, keluar)) - 2.5 * (1 - ada);
      bunga.rotation.y = 0.04 * sin(0.5 * jam);
      // The spike shoots up as the bloom opens; hidden in it, nobody would know the flower.
      const julang = jepitSatu(mekar);
      tongkol.scale.set(1 + 0.3 * julang, 0.92 + 1.7 * julang, 1 + 0.3 * julang);
      daun.scale.setScalar(takNol(muncul(t, 1, 1.8)));
    },
    buang: () => seludang.geometri.dispose(),
  };
}

/** Rings of stench that sweep outwards. */
function buatBau(grup: Group) {
  const semua = deret(DINDING_MAKS, () => {
    const mesh = pasangMesh(grup, geometriDinding(), buatBahanDinding());
    mesh.renderOrder = URUTAN_CAHAYA;
    return { mesh, lahir: -Infinity };
  });
  /** Rising times. */
  let jadwal: number[] = [];

  function lepas(lahir: number) {
    // Idle rings have a birth of -Infinity, so they are picked first. With none idle, the ring
    // that has been out longest starts over.
    let tertua = semua[0];
    for (const dinding of semua) if (dinding.lahir < tertua.lahir) tertua = dinding;
    tertua.lahir = lahir;
  }

  return {
    lepas,
    reset() {
      // The times must stay in ascending order, since update looks only at the first. Later
      // bookings keep to this because they are made after 4.8 s and lie 0.3 s ahead of the join.
      jadwal = [3.8, 4.3, 4.8];
      for (const dinding of semua) dinding.lahir = -Infinity;
    },
    /** A flood of joins books no more than can show. */
    pesan(saat: number) {
      if (jadwal.length < DINDING_MAKS) jadwal.push(saat);
    },
    update(t: number, boleh: number) {
      // A ring is born at its booked time and not at t. After a slow frame it therefore appears at
      // the size it should have by then.
      for (; jadwal.length > 0 && t >= jadwal[0]; jadwal.shift()) lepas(jadwal[0]);
      let tampak = 0;
      for (const dinding of semua) {
        const { mesh } = dinding;
        const bagian = (t - dinding.lahir) / LAMA_DINDING;
        // An idle ring gives an infinite fraction and fails the first test, so it uses up none of
        // the allowance. A live ring beyond the allowance is hidden and released below.
        mesh.visible = bagian < 1 && tampak++ < boleh;
        if (!mesh.visible) {
          dinding.lahir = -Infinity;
          continue;
        }
        // The radius runs from 2.5 m to 48.5 m over the 2.2 s of a ring's life.
        const jari = 2.5 + 46 * keluar(bagian);
        mesh.scale.set(jari, 2 + 0.6 * (1 - bagian), jari);
        // It fades in over the first 8 percent, about 0.18 s, so that it does not pop up, and
        // thins to nothing by the end.
        mesh.material.opacity = 0.9 * kemajuanKurva(bagian, 0, 0.08, keluar) * (1 - bagian) ** 1.3;
      }
    },
    buang() {
      for (const { mesh } of semua) mesh.material.dispose();
    },
  };
}

function buatBurungKabur(grup: Group) {
  // The birds fan out over an arc that lies mostly on the far side of the flower, and leave 0.06 s
  // apart, from 1.25 s to 1.67 s.
  const kawanan = deret(8, (i) => ({
    lahir: 1.25 + 0.06 * i,
    x: cos((i / 8 - 0.1) * PI),
    z: -sin((i / 8 - 0.1) * PI),
    laju: antara(6, 9),
    y: antara(2, 4),
    fase: sudutAcak(),
  }));
  const burung = buatInstans(grup, geometriBurung(), bahanBurung(), kawanan.length);
  return {
    update(t: number, jam: number) {
      let tampak = 0;
      for (const { lahir, x, y, z, laju, fase } of kawanan) {
        const umur = t - lahir;
        // Birds not yet risen or already gone are skipped. Since tampak counts only the drawn
        // ones, the used instances stay packed from 0.
        if (umur < 0 || umur > 2.2) continue;
        const jarak = 2 + laju * umur;
        const kepak = 1.5 * (0.3 + 0.7 * cos(24 * jam + fase));
        burung.taruh(tampak++, x * jarak, y + 2.5 * umur, z * jarak, -0.3, sudutHadap(x, z), 0, 1.5, kepak, 1.5);
      }
      burung.selesai(tampak);
    },
    buang: burung.buang,
  };
}

/** A giant corpse flower bursts from the left field and opens; birds flee, stench sweeps the land, pollen rains. */
export function buatBangkai(alat: AlatAksiKebun): AktorKebun {
  const { S, ctx, sembur } = alat;
  const grup = new Group();
  // This is the group's own vector, not a copy: setting it moves the whole flower.
  const pusat = grup.position;
  const bunga = buatBunga(grup);
  const bau = buatBau(grup);
  const burung = buatBurungKabur(grup);
  const sudah = { f: 0 };
  const serbuk = { a: 0 };
  let bauBerikut = 0;
  let tanpaJeda = false;

  function jebolTanah() {
    sembur.tanah(pusat.x, pusat.z, 30, TANAH);
    for (let i = 0; i < 10; i++) {
      const x = pusat.x + kurangLebih(1.5);
      const z = pusat.z + kurangLebih(1.5);
      const warna = salahSatu(WARNA_BONGKAH);
      alat.gumpal.emit(x, 0.4, z, kurangLebih(3), antara(4, 8), kurangLebih(3), antara(0.18, 0.34), 1.6, warna);
    }
  }

  function rekah() {
    ctx.rend?.pulseBloom(0.5);
    sembur.nyala(pusat.x, 5, pusat.z + 4, 30, 0.4, 0xffd070);
    sembur.kilau(pusat.x, 4, pusat.z, 14, SERBUK, 4, 0.2);
  }

  return buatAktorKebun(alat, 'bangkai', grup, {
    mulai() {
      const { x, dz } = TEMPAT;
      // The planned spot is 14 m ahead, so the porch is used once the zombie has less than 18 m
      // left to run.
      const diDapur = S.pos - dz > JARAK_LARI_ZOMBI - 4;
      // The porch flower takes the side opposite the zombie.
      if (diDapur) pusat.set(S.x > 0 ? -DI_TERAS.x : DI_TERAS.x, DI_TERAS.y, DI_TERAS.z);
      else pusat.set(x, 0, dz - S.pos);
      grup.scale.setScalar(diDapur ? DI_TERAS.besar : 1);
      sudah.f = serbuk.a = bauBerikut = 0;
      // Noted here and again at each join, because one push without a pause is enough to let the
      // flower be moved.
      tanpaJeda = S.jeda <= 0;
      bau.reset();
      return buatJalurKamera(ctx, kunciKamera(x - S.x, pusat));
    },
    gabung(_, { t }) {
      // Earlier joins book nothing, as the three opening rings are still to come. They can still
      // raise the number shown at once through j.g.
      if (t > 4.8) bau.pesan(t + 0.3);
      tanpaJeda ||= S.jeda <= 0;
    },
    update(dt, j, jam) {
      const { t } = j;
      // Take a start at 100 m, with the flower at z -114. Thrown back to 60 m, the zombie has its
      // limit at z -102, so the flower is moved there. It also returns to the roadside at full
      // size, in case it stood on the porch.
      if (tanpaJeda && pusat.z < -S.pos - TERJAUH) {
        pusat.set(TEMPAT.x, 0, -S.pos - TERJAUH);
        grup.scale.setScalar(1);
      }
      if (sekali(sudah, 1, true)) jebolTanah();
      if (sekali(sudah, 2, t >= 2.6)) rekah();
      bunga.update(t, jam, tutup(j, 0.5));
      // In the last 3.2 s a ring leaves about every second, outside the schedule. This comes
      // before bau.update so that the new ring shows in the same frame.
      if (t >= j.lama - 3.2 && t >= bauBerikut) {
        bau.lepas(t);
        bauBerikut = t + 1;
      }
      bau.update(t, 3 + j.g);
      burung.update(t, jam);
      for (let i = t >= 2.6 ? alat.laju(serbuk, 15, dt) : 0; i > 0; i--) {
        // Pollen falls 2 to 12 m ahead of where the zombie is now, so it stays with him even when
        // the flower is far off.
        const z = -S.pos - antara(2, 12);
        alat.semprot('sparks', 1, S.x + kurangLebih(4.5), antara(5, 7), z, 0, -1.1, 0.4, alat.PS.serbuk);
      }
    },
    buang() {
      for (const bagian of [bunga, bau, burung]) bagian.buang();
    },
  });
}
