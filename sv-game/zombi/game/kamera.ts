import { type PerspectiveCamera, Vector3 } from 'three';
import { campur } from '../../shared/kurva';
import { JARAK_LARI_ZOMBI, type TimZombi } from '../../shared/zombi/aksi';
import { type JalurKameraZombi, kemajuanKurva } from '../aksi';
import type { DuniaZombi } from '../dunia';
import type { KeadaanZombi } from '../inti';
import { acakTengah } from '../kit';

/** Vertical field of view in degrees. */
export const BIDANG_PANDANG = 50;
/** An upright picture opens up for a ride, or its sides would cut the scene. */
const BIDANG_AKSI_TEGAK = 62;
/** It also lifts the ride by this part of its height, clear of the pause's ribbon. */
const ANGKAT_AKSI = 0.05;
/** At 9:16 the crowd's ribbons lie over the buttons, and the picture is lifted off them by this part. */
const ANGKAT_RAMAI = 0.1;
const LAYAR_PENDEK = 0.51;
const LAMA_POTONG = 1.2;
/** Seconds in which the view goes over to a ride, and back. */
const LAMA_MASUK = 0.3;
const LAMA_BALIK = 0.4;
const TINGGI_PANDANG = 1000;

/** The end of a round, as far as the camera and the figure follow it. */
export interface SinemaAkhirZombi {
  pemenang: TimZombi;
  /** Seconds since the round ended. */
  t: number;
}

export interface RigKameraZombi {
  /** Drops cut and ride; the next frame jumps to the zombie. */
  lompat(): void;
  /** Adds to the shake, which is at most 1. */
  getar(kuat: number): void;
  /** A short look at the door; false while one runs. */
  potong(): boolean;
  /** Follows a scene's ride from its beginning, for at most so many seconds. */
  mulaiAksi(jalur: JalurKameraZombi | null, lama: number): void;
  /** Ends the ride, and goes back softly from one that looks along the road. */
  akhiriAksi(): void;
  /** Ends the ride at once. */
  lepasAksi(): void;
  /** `dt` is slowed with the picture, `dtNyata` is not; `adegan` scenes run. Gives the ride's share in the view, 0 to 1. */
  ikuti(dt: number, dtNyata: number, sinema: SinemaAkhirZombi | null, adegan: number): number;
}

const buatPose = () => ({ pos: new Vector3(0, 3, 6), lihat: new Vector3(), samping: 0 });

/** The ride of a scene, and the way back from its last pose. */
function buatKameraAksi() {
  const pose = buatPose();
  let jalur: JalurKameraZombi | null = null;
  let t = 0;
  let lama = 0;
  let sisaBalik = 0;

  function akhiri() {
    // From a ride that looks back at the zombie it is a cut: on the way over his head only the road would show.
    if (jalur && t > 0 && pose.lihat.z < pose.pos.z) sisaBalik = LAMA_BALIK;
    jalur = null;
  }

  return {
    pose,
    akhiri,
    mulai(baru: JalurKameraZombi | null, detik: number) {
      if (!baru) return;
      jalur = baru;
      lama = detik;
      t = sisaBalik = 0;
    },
    lepas() {
      jalur = null;
      sisaBalik = 0;
    },
    /** Gives the weight of `pose`. */
    maju(dt: number): number {
      const kini = jalur && t + dt < lama ? jalur(t + dt) : null;
      if (kini) {
        t += dt;
        pose.pos.fromArray(kini.pos);
        pose.lihat.fromArray(kini.lihat);
        pose.samping = kini.samping ?? 0;
        return kemajuanKurva(t, 0, LAMA_MASUK);
      }
      akhiri();
      sisaBalik = Math.max(0, sisaBalik - dt);
      return kemajuanKurva(sisaBalik, 0, LAMA_BALIK);
    },
  };
}

/** `atas` is the percentage of the picture's height that the HUD leaves free at the top. */
export function buatRigKameraZombi(
  camera: PerspectiveCamera,
  S: KeadaanZombi,
  dunia: DuniaZombi,
  atas: number,
): RigKameraZombi {
  const kini = buatPose();
  const tujuan = buatPose();
  const aksi = buatKameraAksi();
  const titik = new Vector3();
  let x = 0;
  /** 0 to 1. Among many scenes the camera rises, to see the zombie over their props. */
  let ramai = 0;
  let getar = 0;
  let sisaPotong = 0;
  let langsung = true;
  let bobotLensa = 0;

  function bidikZombi() {
    const dekat = kemajuanKurva(S.pos, JARAK_LARI_ZOMBI - 18, JARAK_LARI_ZOMBI - 2);
    const naik = ramai * (1 - dekat);
    tujuan.pos.set(x * (1 - 0.5 * dekat), 3.2 + dekat + 2.6 * naik, -S.pos + 7 + 3.2 * dekat + 1.6 * naik);
    // At the door the boards and the ribbons take the upper half.
    tujuan.lihat.set(x * (1 - dekat), 1.05 + 2.15 * dekat, -S.pos - 9 + 8.5 * dekat + 2.6 * naik);
  }

  function bidikPintu() {
    tujuan.pos.set(2.2, 0.9, 6.5).add(dunia.titikPintu(tujuan.lihat));
  }

  function bidikAkhir({ pemenang, t }: SinemaAkhirZombi) {
    if (pemenang === 'lapar') {
      const maju = kemajuanKurva(t, 2.6, 5);
      tujuan.pos.set(2.4 - 1.6 * maju, 1.9 - 0.4 * maju, 10.5 - 1.7 * maju).add(dunia.titikPintu(titik));
      // Cook and guest stand below the result's card.
      tujuan.lihat.set(0.05, 1.45 - 0.7 * maju, 0).add(titik);
    } else {
      // From across the road, along with the zombie, who staggers to the marker and falls below the banners.
      dunia.titikGerbang(titik).setY(0);
      titik.z = campur(-S.pos, titik.z, kemajuanKurva(t, 0.2, 2.8));
      tujuan.pos.set(-8.8, 3.2, -2.2).add(titik);
      tujuan.lihat.set(-1.5, 2.15, 0.25).add(titik);
    }
  }

  function dekati(dt: number, sinema: SinemaAkhirZombi | null) {
    const lepas = sinema !== null || sisaPotong > 0;
    const baruDipotong = sinema ? sinema.t < 0.45 : sisaPotong > LAMA_POTONG - 0.05;
    const jauh = lepas && Math.abs(tujuan.pos.z - kini.pos.z) > 60;
    const ikut = sinema?.pemenang === 'kebun';
    const bagian = langsung || baruDipotong || jauh || ikut ? 1 : Math.min(1, dt * (sinema ? 3 : 8));
    kini.pos.lerp(tujuan.pos, bagian);
    kini.lihat.lerp(tujuan.lihat, bagian);
    langsung = false;
    if (lepas) return;
    // At 150 m/s any lag along the road would lose the zombie.
    kini.pos.z = tujuan.pos.z;
    kini.lihat.z = tujuan.lihat.z;
  }

  /** Frames a ride between the HUD's top space and the ribbon, or beside the gift's card. */
  function aturLensa(bobot: number) {
    const pendek = camera.aspect < 1 && camera.aspect > LAYAR_PENDEK;
    const angkat = pendek ? ANGKAT_RAMAI * ramai * (1 - bobot) : 0;
    if (bobot + angkat === 0 && bobotLensa === 0) return;
    bobotLensa = bobot + angkat;
    const tegak = camera.aspect < 1 ? bobot : 0;
    const turun = Math.round((0.5 * (atas / 100) * bobot - ANGKAT_AKSI * tegak - angkat) * TINGGI_PANDANG);
    const lebar = camera.aspect * TINGGI_PANDANG;
    camera.fov = campur(BIDANG_PANDANG, BIDANG_AKSI_TEGAK, tegak);
    const samping = Math.round((tegak - bobot) * aksi.pose.samping * lebar);
    if (turun !== 0 || samping !== 0)
      camera.setViewOffset(lebar, TINGGI_PANDANG, samping, -turun, lebar, TINGGI_PANDANG);
    else camera.clearViewOffset();
  }

  return {
    mulaiAksi: aksi.mulai,
    akhiriAksi: aksi.akhiri,
    lepasAksi: aksi.lepas,
    lompat() {
      aksi.lepas();
      sisaPotong = 0;
      x = 0.7 * S.x;
      langsung = true;
    },
    getar(kuat) {
      getar = Math.min(1, getar + kuat);
    },
    potong() {
      if (sisaPotong > 0) return false;
      sisaPotong = LAMA_POTONG;
      langsung = true;
      return true;
    },
    ikuti(dt, dtNyata, sinema, adegan) {
      ramai = campur(ramai, kemajuanKurva(adegan, 2, 6), Math.min(1, dt / 0.8));
      x = campur(x, 0.7 * S.x, Math.min(1, dt / 0.25));
      if (sinema) bidikAkhir(sinema);
      else if (sisaPotong > 0) bidikPintu();
      else bidikZombi();
      dekati(dt, sinema);
      sisaPotong = Math.max(0, sisaPotong - dtNyata);
      const bobot = aksi.maju(dtNyata);
      aturLensa(bobot);
      getar = Math.max(0, getar - 1.6 * dt);
      const goyang = 0.25 * getar ** 2;
      camera.position
        .lerpVectors(kini.pos, aksi.pose.pos, bobot)
        .add(titik.set(goyang * acakTengah(), goyang * acakTengah(), 0));
      camera.lookAt(titik.lerpVectors(kini.lihat, aksi.pose.lihat, bobot));
      return bobot;
    },
  };
}
