/*
 * Runs a train along the road by one number, the offset geser of the locomotive from the zombie,
 * which geserKereta derives from the time. pilihMobil turns an offset into the place and heading
 * of a car in mobil, and the functions that place wheels, bulbs and riders read that shared
 * record. They also share the counters in terpakai, which gerak clears before the locomotive, the
 * cars and the gate fill the pools in turn. The particles come last, as they choose cars of their
 * own and overwrite mobil.
 */
import { Group, MeshBasicMaterial, type Vector3 } from 'three';
import { campur } from '../../../../shared/kurva';
import { buatInstans, buatKerumunMini, WARNA_PARTIKEL_ZOMBI, warnaPartikel } from '../../../kit';
import { kitariDapur, sekali, sisiLapang } from '../../bantu';
import type { KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI, kemajuan } from '../../kurva';
import { buangSemua, buatKameraLapar, halus, keluar, loncat, mantul, masuk, takNol } from '../gerak';
import * as model from '../model';
import { pasangModel, pasangSalinan, type TabelTitik, WARNA } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, cos, min, atan, floor, random, PI } = Math;
const { amber, laparTerang, merahMuda } = WARNA_PARTIKEL_ZOMBI;
/**
 * The train has 12 cars at g 0 and reaches this limit at g 2. The instance pools below are sized
 * by it.
 */
const GERBONG_MAKS = 16;
const PENUMPANG_MAKS = 32;
const BOHLAM_GAPURA = 15;
const PESTA = { mulai: 3.5, selesai: 6 };

/**
 * Multiplying the x values and the orbit angles by sisi mirrors the whole set of shots. The later
 * ones take their origin from acuan.
 */
const kunciKamera = (sisi: number, acuan: (hasil: Vector3) => Vector3): KunciKamera[] => [
  { t0: 0, t1: 1.2, pos0: [0.8 * sisi, 1.3, -6], pos1: [0.8 * sisi, 1.3, -6.5], lihat0: [0.8 * sisi, 0.2, 10] },
  {
    acuan,
    t0: 1.2,
    t1: 2.4,
    pos0: [8.5 * sisi, 6, 4],
    pos1: [8.5 * sisi, 6, -0.5],
    lihat0: [1.6 * sisi, 0.8, 3],
    lihat1: [1.6 * sisi, 0.8, -1],
    kurva: KURVA_ZOMBI.linear,
  },
  { acuan, t0: 2.4, t1: 3.5, pos0: [0.8 * sisi, 4, -17], pos1: [0.8 * sisi, 4.5, -20], lihat0: [sisi, 1.5, -5] },
  { acuan, t0: 3.5, t1: 6, orbit: { r: 10, y: 6.5, a0: 0.9 * sisi, a1: 2.2 * sisi }, lihat0: [1.5 * sisi, 1, -8] },
];

/** How far the locomotive is behind the zombie: it comes up, passes, takes the gate, parties, drops back and runs off. */
function geserKereta(t: number, lama: number): number {
  // A positive offset is behind the zombie, a negative one ahead. Each stretch begins with the
  // value at which the one before ends (1, -1.5, -13, -19); if a pair differs, the train jumps.
  if (t < 1.2) return campur(24, 1, keluar(t, 0, 1.2));
  if (t < 2.4) return campur(1, -1.5, kemajuan(t, 1.2, 2.4));
  if (t < PESTA.mulai) return campur(-1.5, -13, halus(t, 2.4, PESTA.mulai));
  if (t < PESTA.selesai) return campur(-13, -19, kemajuan(t, PESTA.mulai, PESTA.selesai));
  // The inner blend drops back from -19 to -4, and the outer one carries the result to -26 in the
  // last 1.2 seconds.
  return campur(campur(-19, -4, halus(t, PESTA.selesai, 7.5)), -26, masuk(t, lama - 1.2, lama));
}

/**
 * The first car is 1.55 behind the locomotive and the others follow at 1.18, so car 3 is at 5.09.
 */
const jarakGerbong = (i: number) => 1.55 + 1.18 * i;
/** The lights come on one after another. */
const menyala = (nomor: number, t: number) => t > 0.12 + 0.018 * nomor;

/** A party train full of dancing mini zombies races past the zombie and through a bamboo gate. */
export const buatOdong: PembuatAdegan = (ctx, { sembur, laju }) => {
  const obj = new Group();
  // One material for the bulbs of both train and gate, so a single colour change in gerak makes
  // them pulse together.
  const pijar = new MeshBasicMaterial();
  const loko = pasangModel(obj, model.loko());
  const gapura = pasangModel(obj, model.gapura());
  const gerbong = pasangSalinan(obj, model.gerbong(), GERBONG_MAKS, true, [
    WARNA.merahMuda,
    WARNA.ungu,
    WARNA.terang,
    WARNA.utama,
  ]);
  const roda = pasangSalinan(obj, model.roda(0.2, 0.1), 4 + 2 * GERBONG_MAKS, true);
  // Room for 4 bulbs on the locomotive, 4 on each car and the 15 of the gate: 83 in all. Longer
  // bulb tables in the model need a larger sum.
  const bohlam = buatInstans(obj, model.bohlam(), pijar, 4 + 4 * GERBONG_MAKS + BOHLAM_GAPURA);
  const penumpang = buatKerumunMini(obj, PENUMPANG_MAKS);
  const konfeti = [laparTerang, merahMuda, warnaPartikel(WARNA.ungu, 1.4), amber];
  const garisTengah = (hasil: Vector3) => hasil.set(0, 0, -ctx.S.pos);
  // The side is baked into the keys, so both cameras are built in advance and kamera picks one
  // after mulai has chosen the side.
  const kameraKiri = buatKameraLapar(ctx, kunciKamera(-1, garisTengah));
  const kameraKanan = buatKameraLapar(ctx, kunciKamera(1, garisTengah));
  /** The car that is being placed, and the copies placed so far in this frame. */
  const mobil = { x: 0, z: 0, arah: 0, besar: 1 };
  const terpakai = { roda: 0, bohlam: 0, penumpang: 0 };
  let sisi = 1;
  let liuk = 0;
  let zLoko = 0;
  let sudutRoda = 0;

  function pilihMobil(z: number, geser: number) {
    mobil.z = z + geser;
    // Inside this function keluar is the sideways detour round the kitchen and hides the easing of
    // the same name.
    const keluar = kitariDapur(mobil.z);
    mobil.x = sisi * (2 + keluar) + liuk * sin(0.42 * geser);
    // The heading is the arctangent of the slope of x along z: the exact derivative of the sine,
    // plus the change of the detour over one unit.
    mobil.arah = atan(0.42 * liuk * cos(0.42 * geser) + sisi * (kitariDapur(mobil.z + 1) - keluar));
  }
  // Together with duniaZ this scales a point of the car, turns it about the vertical axis and
  // moves it to the car's place. Instances need this done by hand because they aren't children of
  // a car.
  const duniaX = (x: number, z: number) => mobil.x + mobil.besar * (x * cos(mobil.arah) + z * sin(mobil.arah));
  const duniaZ = (x: number, z: number) => mobil.z + mobil.besar * (z * cos(mobil.arah) - x * sin(mobil.arah));

  function pasangRoda(letak: TabelTitik) {
    for (const titik of letak) {
      const x = duniaX(titik[0], titik[1]);
      roda.taruh(
        terpakai.roda++,
        x,
        0.2 * mobil.besar,
        duniaZ(titik[0], titik[1]),
        sudutRoda,
        mobil.arah,
        0,
        mobil.besar,
      );
    }
  }

  function pasangBohlam(letak: TabelTitik, y: number, t: number) {
    for (const titik of letak) {
      // The running count doubles as the bulb's number, so the lights spread from the locomotive
      // backwards; bulb 50 comes on after 1.02 seconds. Later numbers light later still, so the
      // loop can stop at the first dark one.
      if (!menyala(terpakai.bohlam, t)) return;
      bohlam.taruh(
        terpakai.bohlam++,
        duniaX(titik[0], titik[1]),
        y * mobil.besar,
        duniaZ(titik[0], titik[1]),
        0,
        0,
        0,
        mobil.besar,
      );
    }
  }

  function naikkanPenumpang(x: number, t: number) {
    const i = terpakai.penumpang++;
    const y = (0.6 + 0.04 * loncat(8 * t + i)) * mobil.besar;
    penumpang.taruh(i, duniaX(x, 0), y, duniaZ(x, 0), mobil.arah, 0.75 * mobil.besar, 0, 0.22 * sin(7 * t + 1.3 * i));
  }

  function jalankanLoko({ t, z }: KeadaanAktorLapar, geser: number) {
    pilihMobil(z, geser);
    // Distance divided by the wheel radius gives the angle. mulai sets zLoko 24 behind the zombie,
    // where geserKereta starts, so the wheels don't spin wildly in the first frame.
    sudutRoda += (mobil.z - zLoko) / 0.2;
    zLoko = mobil.z;
    loko.position.set(mobil.x, 0.02 * loncat(6 * t), mobil.z);
    loko.rotation.y = mobil.arah;
    loko.scale.setScalar(mobil.besar);
    pasangRoda(model.RODA_LOKO);
    pasangBohlam(model.BOHLAM_LOKO, 1.53, t);
  }

  function jalankanGerbong({ t, g, z }: KeadaanAktorLapar, geser: number, banyak: number) {
    const orang = min(PENUMPANG_MAKS, 12 + 4 * g);
    for (let i = 0; i < banyak; i++) {
      const angguk = 0.02 * loncat(6 * t + 0.8 * i);
      pilihMobil(z, geser + jarakGerbong(i));
      gerbong.taruh(i, mobil.x, angguk, mobil.z, 0, mobil.arah, 0, mobil.besar);
      pasangRoda(model.RODA_GERBONG);
      pasangBohlam(model.BOHLAM_GERBONG, 1.64 + angguk, t);
      // With no more riders than cars, one sits in the middle of each. Otherwise they sit in pairs
      // from the front: at g 1, 16 riders fill the first 8 of 14 cars. The total is even, so a
      // pair never exceeds it.
      if (orang <= banyak) naikkanPenumpang(0, t);
      else if (terpakai.penumpang < orang) {
        naikkanPenumpang(-0.21, t);
        naikkanPenumpang(0.21, t);
      }
    }
    // The bulbs aren't closed off here, because the gate still adds its own to the same pool.
    gerbong.selesai(banyak);
    roda.selesai(terpakai.roda);
    penumpang.selesai(terpakai.penumpang);
  }

  function tegakkanGapura({ t, lama }: KeadaanAktorLapar) {
    const tinggi = mantul(t, 0, 0.6) * (1 - masuk(t, lama - 1.5, lama - 0.5));
    gapura.visible = tinggi >= 0.01;
    gapura.scale.y = takNol(tinggi);
    for (let i = 0; gapura.visible && i < BOHLAM_GAPURA && menyala(2 * i, t); i++) {
      // The half step centres the bulbs on the arch, from 6 to 174 degrees, so none lies at its
      // very foot.
      const sudut = ((i + 0.5) / BOHLAM_GAPURA) * PI;
      // The height is multiplied by tinggi because the bulbs aren't children of the gate and must
      // follow its growth themselves.
      bohlam.taruh(terpakai.bohlam++, 3.5 * cos(sudut), (4.1 + 1.47 * sin(sudut)) * tinggi, gapura.position.z + 0.1);
    }
  }

  function semburkan(keadaan: KeadaanAktorLapar, dt: number, geser: number, banyak: number, pesta: boolean) {
    const { t, g, z } = keadaan;
    for (let i = pesta ? laju(keadaan, 'konfeti', dt, 14 + 2 * g) : 0; i > 0; i--) {
      pilihMobil(z, geser + jarakGerbong(floor(random() * banyak)));
      sembur.kilau(mobil.x, 1.8, mobil.z, 1, konfeti[floor(random() * konfeti.length)], 2.4, 0.2);
    }
    for (let i = laju(keadaan, 'debu', dt, 5); i > 0; i--) {
      // A random distance along the train, not a car number, spreads the dust over its full
      // length.
      pilihMobil(z, geser + random() * jarakGerbong(banyak));
      sembur.debu(mobil.x, 0.1, mobil.z, 1, 1);
    }
    if (sekali(keadaan, 1, t >= 2.4)) sembur.kilau(0, 4.6, gapura.position.z, 10, laparTerang, 2.6, 0.22);
    if (sekali(keadaan, 2, t >= PESTA.mulai)) ctx.rend.pulseBloom(0.4);
  }

  return {
    obj,
    kamera: () => (sisi < 0 ? kameraKiri : kameraKanan),
    mulai({ z }) {
      sisi = sisiLapang(ctx.S);
      // The gate is placed once, 12 ahead of the start, and stays there while the zombie runs
      // towards it.
      gapura.position.z = z - 12;
      zLoko = z + 24;
    },
    gerak(keadaan, dt) {
      const { t, lama, g, ada } = keadaan;
      const geser = geserKereta(t, lama);
      const banyak = min(GERBONG_MAKS, 12 + 2 * g);
      const pesta = t >= PESTA.mulai && t < PESTA.selesai;
      // The snaking swells and fades around the party, so the cars slide into the curve and out of
      // it.
      liuk = 0.5 * halus(t, PESTA.mulai, 4) * (1 - halus(t, PESTA.selesai, 6.5));
      mobil.besar = takNol(ada * (1 - 0.5 * kemajuan(t, lama - 1.2, lama - 0.4)));
      terpakai.roda = terpakai.bohlam = terpakai.penumpang = 0;
      jalankanLoko(keadaan, geser);
      jalankanGerbong(keadaan, geser, banyak);
      tegakkanGapura(keadaan);
      bohlam.selesai(terpakai.bohlam);
      // During the party the brightness swings between 0.24 and 1, 1.6 times a second; otherwise
      // it rests at 0.9.
      pijar.color.setRGB(1.35, 0.85, 0.32).multiplyScalar(pesta ? 0.62 + 0.38 * cos(2 * PI * 1.6 * t) : 0.9);
      semburkan(keadaan, dt, geser, banyak, pesta);
    },
    buang: buangSemua(gerbong, roda, bohlam, penumpang, { buang: () => pijar.dispose() }),
  };
};
