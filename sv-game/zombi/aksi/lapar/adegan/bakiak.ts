/*
 * Plays a scene in which a squad on two long boards marches up, pushes and leaves again. On each
 * frame the squad is placed first and its feet and bodies are posed next, and the dust then uses
 * the place just set. Steps follow from the scene's time alone; the only state kept between frames
 * is the number of the last step, which mulai resets.
 */
import { Group } from 'three';
import { campur } from '../../../../shared/kurva';
import { buatKerumunMini, DUA_SISI, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { jepitJalan, sekali } from '../../bantu';
import { kemajuan } from '../../kurva';
import { bukit, halus, loncat, mantul, takNol } from '../gerak';
import { bakiak, pasangModel, TALI_BAKIAK } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min, max, floor, PI } = Math;
const { debu, laparTerang } = WARNA_PARTIKEL_ZOMBI;
const LANGKAH_PER_DETIK = 4.4;

/** Mini zombies march up on one pair of long clogs and give the zombie a shove. */
export const buatBakiak: PembuatAdegan = (_ctx, { sembur }) => {
  const obj = new Group();
  const regu = pasangPoros(obj);
  const papan = DUA_SISI.map(() => pasangModel(regu, bakiak()));
  const pejalan = buatKerumunMini(regu, TALI_BAKIAK.length);
  let langkah = 0;

  function taruhRegu({ t, lama, x, z, ada }: KeadaanAktorLapar) {
    const pergi = halus(t, lama - 0.5, lama);
    // The gap shrinks from 4.2 to 1.3 in 0.8 seconds, dips by up to 0.2 for the shove, and grows
    // by 0.8 in the last half second.
    const jarak = campur(4.2, 1.3, halus(t, 0, 0.8)) - 0.2 * bukit(t, 0.8, 1.2) + 0.8 * pergi;
    regu.position.set(jepitJalan(x - 0.7 - 2.4 * pergi, 3.2), 0, z + jarak);
    regu.rotation.y = -0.32 + 0.7 * kemajuan(t, lama - 0.5, lama);
    regu.scale.setScalar(takNol(ada * mantul(t, 0, 0.3)));
  }

  function melangkah({ t, g }: KeadaanAktorLapar) {
    const fase = PI * LANGKAH_PER_DETIK * t;
    for (let i = 0; i < papan.length; i++) {
      // The boards are half a cycle apart, so one rests while the other is up.
      const angkat = 0.12 * max(0, sin(fase + i * PI));
      papan[i].position.set(0.13 * DUA_SISI[i], angkat, 0);
      papan[i].rotation.x = -angkat;
    }
    // No more walkers than straps, since each one stands at a strap's place.
    const banyak = min(TALI_BAKIAK.length, 3 + g);
    for (let i = 0; i < banyak; i++) {
      pejalan.taruh(i, 0, 0.08 + 0.08 * loncat(fase), TALI_BAKIAK[i], 0, 0.62, -0.08, 0.08 * sin(fase));
    }
    pejalan.selesai(banyak);
  }

  return {
    obj,
    mulai() {
      langkah = 0;
    },
    gerak(keadaan) {
      const { t, x, z } = keadaan;
      taruhRegu(keadaan);
      melangkah(keadaan);
      // The step number changes just as the sine above crosses zero, so the dust rises when a
      // board lands.
      if (floor(LANGKAH_PER_DETIK * t) !== langkah) sembur.debu(regu.position.x, 0.1, regu.position.z, 2, 0, debu, 0.4);
      langkah = floor(LANGKAH_PER_DETIK * t);
      if (sekali(keadaan, 1, t >= 0.95)) sembur.kilau(x, 1, z + 0.3, 6, laparTerang, 2.2);
    },
    buang: pejalan.buang,
  };
};
