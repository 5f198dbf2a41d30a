/*
 * Stands a glass beside the zombie, drains it through a straw and leaves it behind while ice and
 * drops fall from the runner. gerak works out the glass's transform and the level of the tea
 * first, because the floating ice, the straw and the bubbles depend on them. SELESAI_MINUM splits
 * the run: before it semburMinum works next to the glass, after it semburLari works at the zombie.
 * Straw and sparkle both find the head through posisiKepala and share titik as a scratch vector.
 */
import { Group, Quaternion, Vector3 } from 'three';
import { acakAntara, acakSekitar } from '../../../../shared/acak';
import { campur } from '../../../../shared/kurva';
import { buatInstans, buatKolamSerpih, pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { posisiKepala, sekali } from '../../bantu';
import { kemajuan } from '../../kurva';
import { halus, mantul, takNol } from '../gerak';
import * as model from '../model';
import { BAHAN_LAPAR } from '../model';
import type { KeadaanAktorLapar, PembuatAdegan } from '../tipe';

const { sin, cos, min, max, PI } = Math;
const { amber, debu } = WARNA_PARTIKEL_ZOMBI;
const ES_MAKS = 12;
/** The second at which the zombie leaves the glass behind. */
const SELESAI_MINUM = 1.8;
const ATAS = new Vector3(0, 1, 0);

/** A giant iced tea: the straw finds the zombie's mouth, the tea drains, and it runs on shedding ice. */
export const buatEsteh: PembuatAdegan = ({ zombi }, { sembur, laju }) => {
  const obj = new Group();
  const gelas = pasangPoros(obj);
  const teh = pasangMesh(gelas, model.teh(), BAHAN_LAPAR.teh(), 0, 0.06);
  const es = buatInstans(gelas, model.es(), BAHAN_LAPAR.es(), ES_MAKS);
  teh.castShadow = true;
  // Lower orders are drawn first: tea, then ice, then the glass around them, so that the contents
  // show through it.
  teh.renderOrder = 1;
  es.mesh.renderOrder = 2;
  pasangMesh(gelas, model.gelas(), BAHAN_LAPAR.kaca()).renderOrder = 3;
  // The fixed lower part starts at 0.35 and is stretched by 1.5, which brings it to 1.85. There
  // the movable upper part has its pivot, so the two look like one bent straw.
  pasangMesh(gelas, model.sedotan(), BAHAN_LAPAR.sedotan(), 0.07, 0.35, 0.02).scale.y = 1.5;
  const sedotan = pasangMesh(gelas, model.sedotan(), BAHAN_LAPAR.sedotan(), 0.07, 1.85, 0.02);
  const lemparan = buatKolamSerpih({
    scene: obj,
    geometri: model.es(),
    bahan: BAHAN_LAPAR.es(),
    cap: 18,
    pantul: 0.4,
    grav: 12,
    putar: 8,
    jari: 0.075,
  });
  const titik = new Vector3();
  const keMulut = new Quaternion();

  function apungkanEs({ t, g }: KeadaanAktorLapar, permukaan: number) {
    const banyak = min(ES_MAKS, 6 + 2 * g);
    for (let i = 0; i < banyak; i++) {
      // Three radii, 0.09, 0.145 and 0.2, with a turn of 2.4 radians from cube to cube, keep the
      // ice spread out.
      const jari = 0.09 + 0.055 * (i % 3);
      // The lower limit keeps cubes off the bottom once the tea is low: at a level of 0.332 the
      // third cube would sit at 0.012 and is lifted to 0.14, before the bobbing is added.
      const y = max(0.14, permukaan - 0.08 - 0.12 * (i % 4)) + 0.02 * sin(3 * t + i);
      es.taruh(i, jari * cos(2.4 * i), y, jari * sin(2.4 * i), 0.7 * t + i, i, 0.5 * t);
    }
    es.selesai(banyak);
  }

  function arahkanSedotan(t: number) {
    // Rises to 1 between 0.35 and 0.7 s and returns to 0 between 1.5 and 1.85 s, so the straw lets
    // go just after the tea is drained.
    const ulur = halus(t, 0.35, 0.7) * (1 - halus(t, 1.5, 1.85));
    posisiKepala(zombi, titik);
    // Turns a point a little below and in front of the head into glass space and measures it from
    // the straw's pivot. The glass must already have its position and scale for this frame.
    gelas.worldToLocal(titik.set(titik.x, titik.y - 0.14, titik.z - 0.3)).sub(sedotan.position);
    // The length has to be read before normalize in the next statement reduces titik to a length
    // of 1.
    sedotan.scale.y = campur(0.5, titik.length(), ulur);
    sedotan.quaternion.identity().slerp(keMulut.setFromUnitVectors(ATAS, titik.normalize()), ulur);
  }

  function semburMinum(keadaan: KeadaanAktorLapar, dt: number, besar: number, permukaan: number) {
    const { t, sz } = keadaan;
    const { x, z } = gelas.position;
    if (sekali(keadaan, 1, true)) {
      sembur.debu(x, 0.1, z, 5, 0, debu, 0.6);
      sembur.kilau(x, 0.7 * sz, z, 6, amber, 2.4);
    }
    for (let i = laju(keadaan, 'embun', dt, 4); i > 0; i--) {
      const sudut = acakSekitar(PI);
      const jari = 0.3 * besar;
      sembur.kilau(x + jari * cos(sudut), acakAntara(0.3, 1.4) * besar, z + jari * sin(sudut), 1, amber, 0.25, 0.07);
    }
    // Bubbles run for the same 0.5 to 1.4 s in which the tea sinks, and start at 0.6 of its
    // height.
    for (let i = t >= 0.5 && t < 1.4 ? laju(keadaan, 'gelembung', dt, 10) : 0; i > 0; i--) {
      const jari = 0.15 * besar;
      sembur.kilau(x + acakSekitar(jari), 0.6 * permukaan * besar, z + acakSekitar(jari), 1, amber, 0.45, 0.06);
    }
    if (sekali(keadaan, 2, t >= 1.4)) {
      posisiKepala(zombi, titik);
      sembur.kilau(titik.x, titik.y, titik.z, 14, amber, 3.2, 0.2);
    }
  }

  function semburLari(keadaan: KeadaanAktorLapar, dt: number) {
    const { x, z, g } = keadaan;
    // Limited to the pool's capacity of 18, so one long frame does not ask for more pieces than it
    // can hold.
    for (let i = min(18, laju(keadaan, 'es', dt, 6 + g, 1)); i > 0; i--) {
      const ukuran = acakAntara(0.7, 1.1);
      lemparan.emit(
        x + acakSekitar(0.3),
        0.35,
        z + 0.35,
        acakSekitar(1),
        acakAntara(2, 3.5),
        acakAntara(1.5, 3),
        ukuran,
        1.4,
      );
    }
    for (let i = laju(keadaan, 'tetes', dt, 8); i > 0; i--) sembur.kilau(x, 0.5, z + 0.4, 1, amber, 1.2, 0.1);
    for (let i = laju(keadaan, 'debu', dt, 6); i > 0; i--) sembur.debu(x, 0.1, z, 1, 1);
  }

  return {
    obj,
    ukuran: { pangkat: 1, laju: 5 },
    mulai: lemparan.kosongkan,
    gerak(keadaan, dt) {
      const { t, x, z, sz, ada, tutup } = keadaan;
      const muncul = mantul(t, 0, 0.4);
      const besar = takNol(sz * ada * muncul);
      // After 1.8 s the position is no longer written, so the glass stays on the road while the
      // zombie runs on.
      if (t < SELESAI_MINUM) gelas.position.set(x + 0.62 + 0.33 * sz, 0, z - 0.5);
      // Height has its own floor of 0.05, so the glass begins as a flat disc and not as a point.
      gelas.scale.set(besar, takNol(sz * ada * max(0.05, muncul)), besar);
      gelas.rotation.z = t > 1.4 ? 0.08 * sin(28 * (t - 1.4)) * (1 - kemajuan(t, 1.4, 1.9)) : 0;
      teh.scale.y = 1 - 0.8 * halus(t, 0.5, 1.4);
      // Follows the tea's scale from its base at 0.06: a full glass gives 1.42, and the final
      // scale of 0.2 gives 0.332.
      const permukaan = 0.06 + 1.36 * teh.scale.y;
      apungkanEs(keadaan, permukaan);
      arahkanSedotan(t);
      if (t < SELESAI_MINUM) semburMinum(keadaan, dt, besar, permukaan);
      else if (tutup === 0) semburLari(keadaan, dt);
      // Flags are powers of two; 1 and 2 are taken by semburMinum, so this event uses 4.
      if (sekali(keadaan, 4, tutup > 0)) sembur.debu(gelas.position.x, 0.1, gelas.position.z, 6, 0, debu, 0.7);
      lemparan.update(dt);
    },
    buang() {
      es.buang();
      lemparan.bersih();
    },
  };
};
