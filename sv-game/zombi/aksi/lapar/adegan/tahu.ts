/*
 * Builds the tofu scene, in which one big ball hovers in front of the zombie while sparks and
 * steam mark its entry and its end. In each frame `gerak` turns the clock into a fall progress
 * `jatuh` and a size `besar`. The big ball has to be placed first, because the orbit and the
 * sprays read its position, and the last burst reads the tin's point that the same step fills in.
 */
import { Group, Vector3 } from 'three';
import { buatInstans, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { depanDapur, posisiRantang, sekali } from '../../bantu';
import { kemajuan } from '../../kurva';
import { mantul, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR, INSTANS, pasangModel } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, cos, min, PI } = Math;
const { amber, laparTerang, uap } = WARNA_PARTIKEL_ZOMBI;
const ANAK_MAKS = 8;
const LAMA_JATUH = 0.6;

/** A round tofu hovers ahead with small ones circling it, and at last drops into the lunch tin. */
export const buatTahu: PembuatAdegan = ({ zombi }, { sembur, laju }) => {
  const obj = new Group();
  const tahu = pasangModel(obj, model.tahu(), BAHAN_LAPAR.tahu());
  const anak = buatInstans(obj, model.tahuKecil(), BAHAN_LAPAR.tahu(INSTANS), ANAK_MAKS, true);
  const rantang = new Vector3();

  /** The last hover point moves on with the zombie, or a fast one would leave it behind. */
  function terbangkan({ t, lama, x, z }: KeadaanAktorLapar, jatuh: number) {
    // Hover time stops where the fall begins: at a length of 4 it stays at 3.4, so the sway does
    // not go on under the fall.
    const saat = min(t, lama - LAMA_JATUH);
    const ayun = kemajuan(saat, 0.6, 1);
    const zBebas = z - 1.6 - 0.25 * ayun * (1 + sin(1.9 * saat));
    const zTahu = depanDapur(zBebas, 0.9);
    // At the door it hovers beside his head.
    const samping = 0.35 + min(0.8, zTahu - zBebas);
    tahu.position.set(x + samping, 2.2 + 0.3 * ayun * sin(3.4 * saat), zTahu);
    posisiRantang(zombi, rantang).y -= 0.12;
    // The lerp starts from the hover point set above, so nothing adds up over frames; at half the
    // fall it is a quarter of the way to the tin and lifted by 0.5.
    tahu.position.lerp(rantang, jatuh ** 2).y += 0.5 * sin(PI * jatuh);
    tahu.rotation.set(0.2 * sin(2 * t), 1.5 * t, 0);
  }

  function edarkanAnak({ t, g, sz }: KeadaanAktorLapar, besar: number, jatuh: number) {
    const { x, y, z } = tahu.position;
    // Two balls at first and one more per join, so the sixth join fills all eight copies.
    const banyak = min(ANAK_MAKS, 2 + g);
    const jari = 0.8 * sz * (1 - jatuh);
    for (let i = 0; i < banyak; i++) {
      const sudut = 2.6 * t + (2 * PI * i) / banyak;
      const skala = besar * (0.85 + 0.15 * sin(5 * t + i)) * kemajuan(t, 0.3 + 0.05 * i, 0.6 + 0.05 * i);
      anak.taruh(
        i,
        x + jari * cos(sudut),
        y + 0.15 * sin(2 * sudut),
        z + jari * sin(sudut),
        3 * t,
        i,
        0,
        takNol(skala),
      );
    }
    anak.selesai(banyak);
  }

  function semburkan(keadaan: KeadaanAktorLapar, dt: number, jatuh: number) {
    const { t, sz } = keadaan;
    const { x, y, z } = tahu.position;
    if (sekali(keadaan, 1, true)) {
      sembur.kilau(x, y, z, 10, amber, 3);
      sembur.uap(x, y, z, 3, uap, 1, 1, 0.45);
    }
    // `laju` stands in the loop's start so that it is asked once a frame; in the condition it
    // would add to its debt at every pass.
    for (let i = t < 0.6 ? laju(keadaan, 'desis', dt, 24) : 0; i > 0; i--) {
      sembur.kilau(x, y - 0.3, z, 1, laparTerang, 1.5, 0.08);
    }
    for (let i = jatuh === 0 ? laju(keadaan, 'uap', dt, 4) : 0; i > 0; i--) {
      sembur.uap(x, y + 0.35 * sz, z + 0.1, 1, uap, 0.9 * sz, 0.9, 0.4);
    }
    // It fires at 0.9 because the actor ends the scene when `t` reaches `lama`, before this could
    // see a fall of 1.
    if (sekali(keadaan, 2, jatuh >= 0.9)) {
      sembur.kilau(rantang.x, rantang.y, rantang.z, 8, amber, 2.2, 0.14);
      sembur.uap(rantang.x, rantang.y, rantang.z, 2, uap, 0.7, 0.8, 0.4);
    }
  }

  return {
    obj,
    ukuran: { pangkat: 1, laju: 5 },
    gerak(keadaan, dt) {
      const { t, lama, sz } = keadaan;
      const jatuh = kemajuan(t, lama - LAMA_JATUH, lama);
      const besar = 1.15 * sz * mantul(t, 0, 0.6) * (1 - 0.8 * jatuh);
      terbangkan(keadaan, jatuh);
      tahu.scale.setScalar(takNol(besar));
      edarkanAnak(keadaan, besar, jatuh);
      semburkan(keadaan, dt, jatuh);
    },
    buang: anak.buang,
  };
};
