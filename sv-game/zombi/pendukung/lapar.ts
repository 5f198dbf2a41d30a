/*
 * Draws a team as mini runners that hold a formation, give way to obstacles and gather at the
 * finish. `isi` matches runners by name, so one who changes rank keeps his place and clocks. Each
 * `update` eases the shared gait, collects the obstacles nearby, then steers and draws the runners
 * one by one. `letak` is a single vector used for them all, so a runner must be finished with it
 * before the next is placed.
 */
import { Color, Vector3 } from 'three';
import { campur } from '../../shared/kurva';
import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import { jepitJalan, rintanganDepan } from '../aksi/bantu';
import { KURVA_ZOMBI, kemajuanKurva } from '../aksi/kurva';
import type { KonteksAksiZombi } from '../aksi/tipe';
import type { KeadaanZombi, RintanganRonde } from '../inti';
import { buatKerumunMini, WARNA_PARTIKEL_ZOMBI } from '../kit';
import {
  BATAS_SISI,
  beriJalan,
  FORMASI_LAPAR,
  FORMASI_PINTU,
  hindari,
  kumpulkanRintangan,
  tinggiLompat,
  tujuanFormasi,
} from './formasi';
import {
  awalSorak,
  type BarisanPendukung,
  kejar,
  LAMA_MUNCUL,
  LAMA_SORAK,
  MAKS_PENDUKUNG_ZOMBI,
  type PanggungPendukung,
  PIN_SETIM,
} from './tipe';

const { sin, abs, PI } = Math;

const WARNA_KAOS_PENDUKUNG = ['#ffffff', '#ffe8cc', '#dff2ff', '#fff2b0', '#ece0ff', '#dcffe2', '#ffe2ef'];

/**
 * Gives a name the same shirt colour each time, whatever its rank. `| 0` keeps the sum within 32
 * bits. For 'a' it is 7 * 31 + 97 = 314, and 314 % 7 = 6 picks the last colour.
 */
function hashNamaZombi(nama: string): number {
  let hash = 7;
  for (let i = 0; i < nama.length; i++) hash = (hash * 31 + nama.charCodeAt(i)) | 0;
  return abs(hash);
}

/** Height of the bounce in metres, its rad/s, and the lean (negative is forwards). */
const GAYA = {
  ditahan: { pantul: 0.05, laju: 17, condong: -0.05 },
  didorong: { pantul: 0.2, laju: 12.5, condong: -0.22 },
  lari: { pantul: 0.12, laju: 9, condong: -0.12 },
  akhir: { pantul: 0.1, laju: 10, condong: -0.06 },
  menang: { pantul: 0.24, laju: 8, condong: 0 },
  kalah: { pantul: 0.02, laju: 3, condong: 0 },
  siap: { pantul: 0.045, laju: 6, condong: 0 },
};

/**
 * The order decides: the round's phase comes before any push, and when both teams push, Kebun's
 * gait wins.
 */
function pilihGaya(S: KeadaanZombi) {
  if (S.fase === 'akhir') return GAYA.akhir;
  if (S.fase === 'hasil') return S.hasil?.pemenang === 'lapar' ? GAYA.menang : GAYA.kalah;
  if (S.fase !== 'main') return GAYA.siap;
  if (S.dorongKebun) return GAYA.ditahan;
  return S.dorongLapar ? GAYA.didorong : GAYA.lari;
}

interface Pelari {
  nama: string;
  av: string;
  /** x on the road, z from the zombie. */
  x: number;
  dz: number;
  besar: number;
  fase: number;
  umur: number;
  sorak: number;
  cermin: boolean;
  /** Its puff of dust is still to come. */
  baru: boolean;
}

const besarUrutan = (urutan: number) => (urutan === 0 ? 0.9 : 0.75);

/**
 * A newcomer starts at his rank's own place, kept on the road. The random phase stops the team
 * from stepping in unison.
 */
function buatPelari(urutan: number, xZombi: number): Omit<Pelari, 'nama' | 'av'> {
  const { x, z } = FORMASI_LAPAR[urutan];
  const letak = { x: jepitJalan(xZombi + x, BATAS_SISI), dz: z, besar: besarUrutan(urutan) };
  return { ...letak, fase: 2 * PI * Math.random(), umur: 0, sorak: LAMA_SORAK, cermin: false, baru: true };
}

/** Tim Lapar's supporters: mini zombies that run in formation round the zombie. */
export function buatBarisanLapar(
  { scene, S, camera }: Pick<KonteksAksiZombi, 'scene' | 'S' | 'camera'>,
  panggung: PanggungPendukung,
): BarisanPendukung {
  const kerumun = buatKerumunMini(scene, MAKS_PENDUKUNG_ZOMBI);
  const { badan, kemeja } = kerumun;
  badan.mesh.castShadow = kemeja.mesh.castShadow = panggung.bayangan;
  const rintangan: RintanganRonde[] = [];
  const gaya = { ...GAYA.siap };
  const letak = new Vector3();
  let semua: Pelari[] = [];
  let langkah = 0;

  function kemudikan(pelari: Pelari, urutan: number, adaRintangan: boolean, dt: number) {
    // The formation gives the wish and `hindari` then corrects it, at the metre where the runner
    // really is: `dz` is negative in front, so -6 means six metres past `S.pos`.
    const tujuan = hindari(tujuanFormasi(pelari, urutan, S.x, adaRintangan), S.pos - pelari.dz, rintangan);
    // At sixty frames a second a rate of 4 closes a fifteenth of the gap each frame, so a runner
    // glides sideways and never jumps to a new goal.
    pelari.x = kejar(pelari.x, tujuan, 4, dt);
    pelari.dz = kejar(pelari.dz, FORMASI_LAPAR[urutan].z, 7.5, dt);
    pelari.besar = kejar(pelari.besar, besarUrutan(urutan), 7.5, dt);
    pelari.umur += dt;
    pelari.sorak += dt;
  }

  /** Into `letak`, before its cheer. */
  function cariLetak(pelari: Pelari, urutan: number, pantul: number) {
    // Between these metres the place on the road blends into the place at the kitchen.
    const tiba = kemajuanKurva(S.pos, 884, 894);
    const pintu = FORMASI_PINTU[urutan];
    const x = campur(pelari.x, pintu.x, tiba);
    const diJalan = S.pos - beriJalan(pelari.dz, pelari.x - S.x);
    // The kitchen's steps stand in the middle.
    const meter = Math.min(abs(x) < 1.15 ? 898 : 899.05, campur(diJalan, JARAK_LARI_ZOMBI + pintu.meter, tiba));
    // The larger of the two, not the sum, so a hop replaces the running bounce.
    letak.set(x, Math.max(pantul * gaya.pantul, tinggiLompat(meter, rintangan)), -meter);
  }

  function gambar(pelari: Pelari, urutan: number) {
    const fase = langkah + pelari.fase;
    cariLetak(pelari, urutan, abs(sin(fase)));
    // The clock starts a little below 0, and until it passes 0 the runner does not cheer yet.
    const sorak = pelari.sorak > 0 && pelari.sorak < LAMA_SORAK ? pelari.sorak / LAMA_SORAK : 0;
    letak.y += 0.45 * abs(sin(2 * PI * sorak));
    // A ride's low camera passes between them; one that stood before it would fill the picture.
    const ruang = kemajuanKurva(camera.position.distanceTo(letak), 1.6, 2.8);
    const ada = ruang * kemajuanKurva(pelari.umur, 0, LAMA_MUNCUL, KURVA_ZOMBI.mantul);
    // The floor keeps the scale off zero, since a matrix with zero scale has no inverse.
    const besar = pelari.besar * Math.max(0.001, ada);
    // Stretches and squashes with each step, by up to 3.5 per cent in the lively gaits and 1.4 in
    // the calm ones.
    const tinggi = besar * (1 + 0.07 * (abs(sin(fase)) - 0.5) * (gaya.pantul > 0.08 ? 1 : 0.4));
    const { x, y, z } = letak;
    const goyang = 0.3 * sin(4 * PI * sorak);
    badan.taruh(urutan, x, y, z, gaya.condong, goyang, 0.07 * sin(fase / 2), besar, tinggi, besar);
    // Must match the body's line above in every number, or the shirt would slip off the body.
    kemeja.taruh(urutan, x, y, z, gaya.condong, goyang, 0.07 * sin(fase / 2), besar, tinggi, besar);

    // The puff waits for the first drawn frame, because only then is the runner's place in the
    // world known.
    if (pelari.baru) {
      pelari.baru = false;
      panggung.sembur.debu(x, 0.1, z, 6, 0, WARNA_PARTIKEL_ZOMBI.debu, 0.6);
      panggung.sembur.kilau(x, 0.6, z, 5, WARNA_PARTIKEL_ZOMBI.laparTerang, 2.2, 0.12);
    }
    if (urutan === 0) panggung.mahkotai(badan, 0, 0.965, 0.01, 2);
    if (urutan >= PIN_SETIM) return;
    const pin = panggung.pin('lapar', urutan, pelari);
    pin.tampil = Math.min(1, ada);
    pin.pos.set(x, y + 1.04 * tinggi + (urutan === 0 ? 0.17 * besar : 0) + 0.25, z);
  }

  return {
    isi(daftar) {
      // Names are the keys. If two runners share one, the later one's state serves both, but the
      // spread below still gives each his own record.
      const lama = new Map(semua.map((pelari) => [pelari.nama, pelari]));
      semua = daftar.map((entri, urutan) => {
        const { r, g, b } = new Color(WARNA_KAOS_PENDUKUNG[hashNamaZombi(entri.nama) % WARNA_KAOS_PENDUKUNG.length]);
        // Colours belong to the copy, not to the runner, so they are set again whenever the ranks
        // are filled.
        kemeja.warnai(urutan, r, g, b);
        // The entry comes last, so its picture replaces the old one while position, size and
        // clocks carry over and ease towards the new rank.
        return { ...(lama.get(entri.nama) ?? buatPelari(urutan, S.x)), ...entri };
      });
    },
    update(dt) {
      const tujuan = pilihGaya(S);
      gaya.pantul = kejar(gaya.pantul, tujuan.pantul, 5, dt);
      gaya.laju = kejar(gaya.laju, tujuan.laju, 5, dt);
      gaya.condong = kejar(gaya.condong, tujuan.condong, 5, dt);
      // Summed up step by step, so that a change of pace does not make the legs jump, as
      // multiplying the total time by a new rate would.
      langkah += dt * gaya.laju;
      kumpulkanRintangan(S, rintangan);
      const adaRintangan = S.fase === 'main' && rintanganDepan(S, 12) !== null;
      for (let urutan = 0; urutan < semua.length; urutan++) {
        kemudikan(semua[urutan], urutan, adaRintangan, dt);
        gambar(semua[urutan], urutan);
      }
      kerumun.selesai(semua.length);
    },
    sorak() {
      for (const pelari of semua) pelari.sorak = awalSorak();
    },
    bersih: kerumun.buang,
  };
}
