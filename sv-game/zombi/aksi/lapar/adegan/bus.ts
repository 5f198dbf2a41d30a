/*
 * Drives one bus up behind the zombie, past it and away, with horn blasts that throw out rings and
 * notes. In a frame kemudikan settles the bus's front edge in depan first; blasts and dust then
 * read that value. denyut jumps to 1 at a blast and fades, swelling the horns, while tiupBerikut
 * holds the second of the next blast. mulai resets the state that one run would otherwise hand to
 * the next.
 */
import { Group, MeshBasicMaterial, Vector3 } from 'three';
import { acakAntara, acakSekitar } from '../../../../shared/acak';
import { campur } from '../../../../shared/kurva';
import { buatInstans, pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { jepitJalan, kitariDapur, sekali, sisiLapang } from '../../bantu';
import type { KunciKamera } from '../../jalur-kamera';
import { KURVA_ZOMBI } from '../../kurva';
import { buangSemua, buatKameraLapar, halus, keluar, loncat, masuk, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, INSTANS, LETAK_CORONG, pasangModel, pasangSalinan, RODA_BUS } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';
import { buatCincinBunyi, buatNotMusik } from './klakson';

const { sin, min, max, abs, round } = Math;
const PANJANG = 11;
const TIUP_PERTAMA = 2.5;
/** Without a pause no camera looks back at the bus, which overtakes so many seconds earlier. */
const TANPA_JEDA = 3.7;

/**
 * Positions are offsets, and sisi mirrors the last shot alone, so that it looks from the side
 * opposite to the one the bus overtakes on.
 */
const kunciKamera = (sisi: number): KunciKamera[] => [
  { t0: 0, t1: 1.3, pos0: [-1, 0.6, -3.6], lihat0: [0.4, 2, 9] },
  { t0: 1.3, t1: 2.5, pos0: [5.5, 3.6, 2], pos1: [5, 7, 3], lihat0: [0, 3.6, 7.5] },
  { t0: 2.5, t1: 4, pos0: [0.3, 2.7, 4.6], pos1: [0.2, 2.3, 3.4], lihat0: [0, 1.4, -6], kurva: KURVA_ZOMBI.keluar },
  { t0: 4, t1: 7, pos0: [-3.6 * sisi, 6.8, 19], pos1: [-3.2 * sisi, 5.2, 12], lihat0: [0, 1.4, -3] },
];

/** How far the bus's front is behind the zombie: it comes up, honks, closes in, overtakes and drives away. */
function geserBus(t: number, lama: number): number {
  // Positive values lie behind the zombie, negative ones ahead. The stretches share their end
  // values, 6.5 at 4 s, 2.6 at 6.3 s and -8 at 7 s, and must keep doing so or the bus would jump.
  if (t < 4) return campur(40, 6.5, keluar(t, 0, 1.3));
  if (t < 6.3) return campur(6.5, 2.6, halus(t, 4, 5));
  return t < 7 ? campur(2.6, -8, masuk(t, 6.3, 7)) : campur(-8, -45, masuk(t, 7, lama));
}

/** A bus drives up behind the zombie, blasts it on with its roof horns, and overtakes. */
export const buatBus: PembuatAdegan = (ctx, { sembur, laju }) => {
  const obj = new Group();
  const bus = pasangPoros(obj);
  // Belongs to this scene because its colour changes with time; buang disposes of it.
  const lampu = new MeshBasicMaterial({ color: 0 });
  pasangModel(bus, model.bus(), BAHAN_LAPAR.bus());
  pasangMesh(bus, model.lampuBus(), lampu);
  const roda = pasangSalinan(bus, model.roda(0.55, 0.4), RODA_BUS.length, true);
  const corong = buatInstans(bus, model.corong(), BAHAN_LAPAR.dua(INSTANS), LETAK_CORONG.length);
  const cincin = buatCincinBunyi(obj);
  const not = buatNotMusik(obj);
  const kameraKiri = buatKameraLapar(ctx, kunciKamera(-1));
  const kameraKanan = buatKameraLapar(ctx, kunciKamera(1));
  const asal = new Vector3();
  let sisi = 1;
  let tiupBerikut = 0;
  let denyut = 0;
  let dahulu = 0;
  let sudutRoda = 0;
  /** World z of the bus's front and of the zombie, as the last frame had them. */
  let depan = 0;
  let zLalu = 0;

  /** Holds the bus behind a camera that it would run through. The camera is still that of the last frame. */
  function hindariKamera(x: number, geser: number): number {
    const mata = ctx.camera.position;
    // Measured against the zombie's z of the last frame, since the camera still stands where that
    // frame put it.
    const geserMata = mata.z - zLalu;
    const segaris = abs(mata.x - x) < 2.2;
    // The bus reaches from geser to geser + 11, with a margin of 0.8 at both ends. With the camera
    // 5 behind the zombie and geser = 2.6, the span is 1.8 to 14.4, so the front is held back at
    // 6.
    return segaris && geserMata > geser - 0.8 && geserMata < geser + PANJANG + 0.8 ? geserMata + 1 : geser;
  }

  function kemudikan({ t, lama, x, z, ada }: KeadaanAktorLapar, getar: number) {
    // dahulu moves the bus ahead on its own clock. With 3.7 the change of lane starts at t = 2.3
    // instead of 6; lama is shifted equally below, so the drive still ends with the scene.
    const menyalip = halus(t + dahulu, 6, 6.5);
    const lajur = campur(jepitJalan(x, 1.7), 2.25 * sisi, menyalip);
    const depanBaru = z + hindariKamera(lajur, geserBus(t + dahulu, lama + dahulu));
    // Inside this method the name keluar is this sideways shift and hides the imported easing
    // function.
    const keluar = sisi * menyalip * kitariDapur(depanBaru);
    // Distance divided by the wheel radius gives radians: 0.55 towards negative z turns the wheels
    // by -1. depan must still hold the old value here, so it is overwritten afterwards.
    sudutRoda += (depanBaru - depan) / 0.55;
    depan = depanBaru;
    zLalu = z;
    // The model is placed by its middle, hence half the length behind the front edge.
    bus.position.set(lajur + keluar + getar * 0.015 * sin(61 * t), 0.02 * loncat(9 * t), depan + PANJANG / 2);
    bus.rotation.z = getar * 0.004 * sin(47 * t);
    bus.scale.setScalar(takNol(ada));
    for (let i = 0; i < RODA_BUS.length; i++) roda.taruh(i, RODA_BUS[i][0], 0.55, RODA_BUS[i][1], sudutRoda);
    roda.selesai(RODA_BUS.length);
    // The base colour is set afresh in each frame because multiplyScalar changes it in place;
    // otherwise the dimming would pile up.
    lampu.color.setRGB(1.6, 1.25, 0.75).multiplyScalar(halus(t, 0.2, 0.9));
  }

  function tiup(keadaan: KeadaanAktorLapar) {
    // From 6 s on the sound starts near the zombie, as the bus is then pulling past it.
    const dariAtap = keadaan.t < 6;
    const jari = dariAtap ? 0.5 : 0.8;
    if (dariAtap) asal.set(bus.position.x, 3.7, depan + 0.9);
    else asal.set(keadaan.x, 1.2, keadaan.z + 1.2);
    cincin.tiup(asal, jari);
    // Fewer notes when sembur.kali is low, but at least 3: a factor of 1 gives 10, and 0.1 gives
    // 3.
    not.tiup(asal, jari, max(3, round(10 * sembur.kali)));
    denyut = 1;
    // Added to the planned second and not to t, so a late frame does not push back the rest.
    // Blasts fall due at 2.5, 3, 3.5, 4.3, 5.1 and so on.
    tiupBerikut += tiupBerikut < 3.4 ? 0.5 : 0.8;
    if (!sekali(keadaan, 1, true)) return;
    ctx.rend.pulseBloom(0.4);
    sembur.nyala(bus.position.x, 3.8, depan, 30, 0.35);
  }

  function denyutkanCorong({ t, g }: KeadaanAktorLapar) {
    const banyak = min(LETAK_CORONG.length, 5 + g);
    for (let i = 0; i < banyak; i++) {
      const lebar = 1 + 0.18 * denyut * sin(70 * t + i);
      corong.taruh(i, LETAK_CORONG[i][0], 3.6, LETAK_CORONG[i][1], 0, 0, 0, lebar, lebar, 1 + 0.3 * denyut);
    }
    corong.selesai(banyak);
  }

  return {
    obj,
    ukuran: { pangkat: 1, laju: 4 },
    kamera: () => (sisi < 0 ? kameraKiri : kameraKanan),
    mulai({ z }) {
      sisi = sisiLapang(ctx.S);
      tiupBerikut = TIUP_PERTAMA;
      denyut = 0;
      dahulu = ctx.S.jeda > 0 ? 0 : TANPA_JEDA;
      // Gives the first wheel step a distance from behind the zombie instead of from the last
      // run's end.
      depan = z + 45;
      zLalu = z;
      cincin.kosongkan();
      not.kosongkan();
    },
    gerak(keadaan, dt) {
      const { t, lama, x, sz } = keadaan;
      const getar = Number(t >= 1.3 && t < TIUP_PERTAMA);
      kemudikan(keadaan, getar);
      // Stays at 1 while the bus shakes, and after a blast falls to 0 in a third of a second.
      denyut = max(getar, denyut - 3 * dt);
      if (t >= tiupBerikut && t < lama - 0.5) tiup(keadaan);
      denyutkanCorong(keadaan);
      cincin.update(dt, x, sz, ctx.camera.position);
      not.update(dt);
      // Dust rises between 2 and 10 behind the front edge, which lies within the bus's length of
      // 11.
      for (let i = laju(keadaan, 'debu', dt, 6); i > 0; i--) {
        sembur.debu(
          bus.position.x + acakSekitar(1.2),
          0.1,
          depan + acakAntara(2, 10),
          1,
          1,
          WARNA_PARTIKEL_ZOMBI.debu,
          0.9,
        );
      }
    },
    buang: buangSemua(roda, corong, cincin, not, { buang: () => lampu.dispose() }),
  };
};
