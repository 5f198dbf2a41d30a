/*
 * Steers a scooter in beside the zombie, keeps it there and steers it away, with wheels, rider and
 * wagons attached to it as children. In each frame kemudikan sets its path and guncangkan adds
 * shaking, size and mirroring. semburkan follows, because it turns points of the scooter into
 * world points for smoke and nuts. mulai picks the side for the whole ride and must run first, as
 * the path and the mirroring depend on it.
 */
import { Group, Vector3 } from 'three';
import { acakAntara, acakSekitar } from '../../../../shared/acak';
import { campur } from '../../../../shared/kurva';
import { buatKerumunMini, buatKolamSerpih, pasangPoros, WARNA_PARTIKEL_ZOMBI, warnaPartikel } from '../../../kit';
import { sekali } from '../../bantu';
import { buangSemua, buatKemudi, halus, keluar, loncat, masuk, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, pasangModel, pasangSalinan, RODA_SKUTER } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, min } = Math;
const GANDENGAN_MAKS = 3;
const TIBA = 0.9;
const LAMA_PERGI = 0.7;

/** A junk scooter with a sidecar rides beside the zombie and sheds nuts; joins hitch wagons to it. */
export const buatSkuter: PembuatAdegan = (_ctx, { sembur, laju }) => {
  const obj = new Group();
  const skuter = pasangPoros(obj);
  pasangModel(skuter, model.skuter());
  const roda = pasangSalinan(skuter, model.roda(0.2, 0.1), RODA_SKUTER.length);
  const gandengan = pasangSalinan(skuter, model.gerbongRongsok(), GANDENGAN_MAKS);
  const pengendara = buatKerumunMini(skuter, 1);
  // The nuts live in obj, not in the scooter, so once shed they fly freely and don't follow its
  // movements.
  const mur = buatKolamSerpih({
    scene: obj,
    geometri: model.mur(),
    bahan: BAHAN_LAPAR.logam(),
    cap: 10,
    pantul: 0.45,
    grav: 14,
    putar: 14,
    jari: 0.04,
  });
  const kemudi = buatKemudi(skuter);
  const asap = warnaPartikel('#9a8f86', 1.05);
  const titik = new Vector3();
  let sisi = -1;

  function kemudikan({ t, lama, x, z }: KeadaanAktorLapar) {
    // After arriving, the scooter closes in from 1.25 to 1.05 beside the zombie.
    const xIring = x + sisi * campur(1.25, 1.05, halus(t, TIBA, 1.3));
    const zIring = z + 0.55;
    // The curve starts at the point mulai gave to kemudi and ends at the escort place, where the
    // straight ride takes over without a jump. The last branch starts from that same place.
    if (t < TIBA) kemudi.belok(x + 4.5 * sisi, z + 4, x + 1.5 * sisi, z + 3, xIring, zIring, keluar(t, 0, TIBA));
    else if (t < lama - LAMA_PERGI) kemudi.lurus(xIring, zIring);
    else kemudi.belok(xIring, zIring, xIring, zIring - 1.2, x + 3.8 * sisi, z - 0.6, masuk(t, lama - LAMA_PERGI, lama));
    // The radius 0.2 is that of the wheel model and of its height above the ground; change all
    // three together. The angle is asked for after the steering of this frame.
    const sudut = kemudi.putarRoda(0.2);
    for (let i = 0; i < RODA_SKUTER.length; i++)
      roda.taruh(i, RODA_SKUTER[i][0], 0.2, RODA_SKUTER[i][1], sudut + 0.7 * i);
    roda.selesai(RODA_SKUTER.length);
  }

  function guncangkan({ t, lama, sz, ada }: KeadaanAktorLapar) {
    // The shaking is three times as strong on the straight ride as while arriving or leaving.
    const guncang = 0.03 * loncat(14 * t) * (t >= TIBA && t < lama - LAMA_PERGI ? 1.5 : 0.5);
    const besar = takNol(0.85 * sz * ada);
    skuter.position.y = guncang;
    skuter.rotation.x = 0.015 * sin(9 * t);
    skuter.rotation.z = 0.02 * sin(7 * t);
    // Mirrored on the right, so that the sidecar is always next to the zombie.
    skuter.scale.set(-sisi * besar, besar, besar);
    pengendara.taruh(0, 0, 0.62 + guncang, -0.1, 0, 0.75, -0.05);
    pengendara.selesai(1);
  }

  function tarikGandengan({ t, g }: KeadaanAktorLapar) {
    // One wagon per step of g, up to three.
    const banyak = min(GANDENGAN_MAKS, g);
    for (let i = 0; i < banyak; i++) {
      const liuk = 2.5 * t + i;
      // These are coordinates of the scooter, so the wagons are mirrored with it. The third hangs
      // 3.95 behind its origin, and each turns slightly ahead of its own sway.
      gandengan.taruh(i, 0.12 * sin(liuk), 0.03 * loncat(11 * t + i), 2.05 + 0.95 * i, 0, 0.12 * sin(liuk + 0.6));
    }
    gandengan.selesai(banyak);
  }

  function semburkan(keadaan: KeadaanAktorLapar, dt: number) {
    const { t, lama, g } = keadaan;
    const { x, z } = skuter.position;
    for (let i = laju(keadaan, 'knalpot', dt, 3 + g); i > 0; i--) {
      // Going through the scooter's transform keeps the smoke at the exhaust on whichever side it
      // rides.
      skuter.localToWorld(titik.set(0.27, 0.36, 1.66));
      sembur.uap(titik.x, titik.y, titik.z, 1, asap, 0.9, 0.5, 0.6);
    }
    for (let i = laju(keadaan, 'debu', dt, 4); i > 0; i--) sembur.debu(x, 0.1, z + 1.1, 1, 1);
    // Nuts fall only on the straight ride, from 1.3 seconds until the departure begins.
    for (let i = t >= 1.3 && t < lama - LAMA_PERGI ? laju(keadaan, 'mur', dt, 1.3, 1) : 0; i > 0; i--) {
      skuter.localToWorld(titik.set(acakSekitar(0.2), 0.6, acakSekitar(0.8)));
      mur.emit(titik.x, titik.y, titik.z, acakSekitar(0.6), acakAntara(1.8, 2.8), acakAntara(1.6, 2.6), 1, 1.6);
    }
    if (sekali(keadaan, 1, t >= 1.25)) {
      sembur.kilau(keadaan.x + 0.3 * sisi, 0.6, keadaan.z + 0.4, 6, WARNA_PARTIKEL_ZOMBI.laparTerang, 2.2);
    }
    if (sekali(keadaan, 2, keadaan.tutup > 0)) sembur.uap(x, 0.4, z + 0.8, 3, asap, 1.1, 0.6, 0.55);
  }

  return {
    obj,
    ukuran: { pangkat: 0.4, laju: 5 },
    mulai({ x, z }) {
      // The scooter rides on the left, unless the zombie is further left than -1.2; then it takes
      // the right.
      sisi = x < -1.2 ? 1 : -1;
      kemudi.mulai(x + 4.5 * sisi, z + 4);
      // Clears nuts that may still be lying about from an earlier run.
      mur.kosongkan();
    },
    gerak(keadaan, dt) {
      kemudikan(keadaan);
      guncangkan(keadaan);
      tarikGandengan(keadaan);
      semburkan(keadaan, dt);
      // Nuts shed in this frame are already in the pool and take part in this step.
      mur.update(dt);
    },
    buang: buangSemua(roda, gandengan, pengendara, { buang: mur.bersih }),
  };
};
