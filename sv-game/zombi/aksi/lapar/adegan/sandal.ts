/*
 * Drops two sandals beside the zombie's feet, lets them step in turn, and draws speed lines and
 * sparks behind them. gerak works out one strength, kuat, that switches the lines and the trail on
 * and off together. The sandals are posed before the particles, since semburJejak reads their
 * positions. Apart from the foot counter kaki, the poses and lines depend on the current state
 * alone.
 */
import { Group } from 'three';
import { acakSekitar } from '../../../../shared/acak';
import { buatInstans, DUA_SISI, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { sekali } from '../../bantu';
import { kemajuan } from '../../kurva';
import { bukit, halus, masuk, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, pasangModel } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min, max, floor, random, PI } = Math;
const { amber, debu, laparTerang } = WARNA_PARTIKEL_ZOMBI;
const GARIS_MAKS = 10;
const MENDARAT = 0.45;

/** Two big sandals tumble down to the zombie's feet and sprint with it. */
export const buatSandal: PembuatAdegan = (_ctx, { sembur, laju }) => {
  const obj = new Group();
  const sepasang = DUA_SISI.map(() => pasangModel(obj, model.sandal()));
  const garis = buatInstans(obj, model.garis(), BAHAN_LAPAR.garis(), GARIS_MAKS);
  let kaki = 0;

  function taruhSandal({ t, lama, x, z, sz, ada }: KeadaanAktorLapar, i: number) {
    const sisi = DUA_SISI[i];
    const { position, rotation, scale } = sepasang[i];
    scale.setScalar(takNol(1.7 * sz * ada));
    position.set(x + sisi * 0.5 * sz, 0.01, z - 0.05);
    // Position and rotation are reset here in each frame, so the additions in the branches below
    // can't pile up.
    rotation.set(0, sisi * 0.12, 0);
    if (t < MENDARAT) {
      // What is left of the fall, from 1 to 0. The tumbling angles are multiplied by it, so the
      // sandal is level when it lands.
      const sisa = 1 - t / MENDARAT;
      position.y += 3 * (1 - masuk(t, 0, MENDARAT));
      rotation.set(9 * sisa * sisi, rotation.y, 5 * sisa);
    } else if (t < lama - 0.8) {
      // The shift of PI puts the two sandals in opposite phase. Negative steps tilt the sandal but
      // don't push it into the ground.
      const langkah = sin(22 * t + i * PI);
      position.y += 0.06 * max(0, langkah);
      rotation.x = 0.12 * langkah;
    } else if (sisi > 0) {
      // At the end one sandal is kicked up and back while the other keeps its resting pose. Its
      // full turn of 2 PI brings it back to the angle it started from.
      const tendang = bukit(t, lama - 0.8, lama - 0.4);
      position.y += tendang;
      position.z += 1.3 * tendang;
      rotation.x = 2 * PI * kemajuan(t, lama - 0.8, lama - 0.4);
    }
  }

  function tarikGaris({ t, g, x, z, sz }: KeadaanAktorLapar, kuat: number) {
    // Six lines at g 0, ten from g 2 on. At zero strength the count is 0 and the pool is emptied.
    const banyak = kuat > 0 ? min(GARIS_MAKS, 6 + 2 * g) : 0;
    for (let i = 0; i < banyak; i++) {
      // Each line slides back and starts again 2.2 times a second, and 0.29 per index staggers
      // them. It thins out as it goes, so the restart isn't noticed.
      const fase = (2.2 * t + 0.29 * i) % 1;
      const tebal = kuat * (1 - fase) + 0.01;
      const samping = DUA_SISI[i % 2] * (0.38 + ((0.37 * i) % 0.5));
      const panjang = (1.3 + ((0.53 * i) % 1.2)) * sz;
      garis.taruh(i, x + samping, 0.25 + ((0.61 * i) % 1.25), z + 0.6 + 2.6 * fase, 0, 0, 0, tebal, tebal, panjang);
    }
    garis.selesai(banyak);
  }

  function semburKilat(keadaan: KeadaanAktorLapar, dt: number) {
    const { x, z, sz } = keadaan;
    for (let i = laju(keadaan, 'kilat', dt, 45); i > 0; i--) {
      const bagian = random();
      // Eighths of the width alternate between low and high, which gives a jagged bolt: 0.3 falls
      // in eighth 2 and gives 0.08, 0.4 falls in eighth 3 and gives 0.32.
      const y = floor(8 * bagian) % 2 ? 0.32 : 0.08;
      sembur.kilau(x + 1.2 * sz * (bagian - 0.5), y, z - 0.1 + acakSekitar(0.15), 1, laparTerang, 0.8, 0.14);
    }
  }

  function semburJejak(keadaan: KeadaanAktorLapar, dt: number) {
    for (let i = laju(keadaan, 'debu', dt, 10); i > 0; i--) sembur.debu(keadaan.x, 0.1, keadaan.z, 1, 1);
    for (let i = laju(keadaan, 'jejak', dt, 24); i > 0; i--) {
      // Sparks alternate between the sandals, even from one frame to the next, because kaki
      // outlives the call.
      kaki = 1 - kaki;
      const { x, z } = sepasang[kaki].position;
      sembur.kilau(x, 0.05, z + 0.35, 1, kaki ? amber : laparTerang, 0.6, 0.16);
    }
  }

  return {
    obj,
    ukuran: { pangkat: 0.6, laju: 5 },
    gerak(keadaan, dt) {
      const { t, lama, x, z } = keadaan;
      // The smaller of the two ramps counts: up from 1 to 1.25 seconds, down from 0.7 to 0.4
      // before the end.
      const kuat = min(halus(t, 1, 1.25), 1 - kemajuan(t, lama - 0.7, lama - 0.4));
      taruhSandal(keadaan, 0);
      taruhSandal(keadaan, 1);
      tarikGaris(keadaan, kuat);
      if (sekali(keadaan, 1, t >= MENDARAT)) {
        sembur.debu(x, 0.1, z, 8, 0, debu, 0.6);
        sembur.kilau(x, 0.2, z, 6, laparTerang, 2.5);
      }
      if (t >= 0.5 && t < 1) semburKilat(keadaan, dt);
      if (kuat > 0) semburJejak(keadaan, dt);
      if (sekali(keadaan, 2, keadaan.tutup > 0)) sembur.debu(x, 0.1, z, 6, 0, debu, 0.5);
    },
    buang: garis.buang,
  };
};
